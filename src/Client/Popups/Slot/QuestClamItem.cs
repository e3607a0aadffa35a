/*
 * Shows one reward of QuestClamPopup: Set stores type and amount while the item is still hidden,
 * and turning the item on starts the count.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame.UI;
using Ease = SlotGame.EasingFunction.Ease;

/// <summary>One kind of reward with its amount, which counts up once the item shows.</summary>
public class QuestClamItem : Component
{
    public Text text;
    public float textDuration = 0.6f;
    public SceneObject coinIcon;
    public SceneObject pearlIcon;
    public SceneObject ticketIcon;
    [Plays("Claim")] public Animator animator;

    public QuestClamPopup.CurrencyType CurrencyType { get; private set; }

    public long Value { get; private set; }

    /// <summary>
    /// Has to come before the item is enabled, because OnEnable reads Value. The 0 written here is
    /// what the text shows until the count starts.
    /// </summary>
    public void Set(QuestClamPopup.CurrencyType currencyType, long value)
    {
        (CurrencyType, Value) = (currencyType, value);
        coinIcon.SetActive(currencyType == QuestClamPopup.CurrencyType.Coin);
        pearlIcon.SetActive(currencyType == QuestClamPopup.CurrencyType.Pearl);
        ticketIcon.SetActive(currencyType == QuestClamPopup.CurrencyType.Ticket);
        text.SetNumber(0, true);
    }

    public void ClaimAnimation() => animator.SetTrigger("Claim");

    /// <summary>
    /// Runs only when the item goes from hidden to shown, so activating one that is already visible
    /// doesn't restart the count.
    /// </summary>
    protected override void OnEnable() => text.SetNumber(Value, true, textDuration, Ease.Linear);
}
