/*
 * Shows one line per card or dollar tile and counts the total up from zero. The object must be
 * active before OnPlay, because OnEnable hides the lines that OnPlay then switches on. OnPlay
 * waits until the animator calls OnClose, and leaves the closing to Leave. The total is handed in,
 * not summed from the lines.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Lists the bills of the offer that was taken, and counts up what they pay.</summary>
public sealed class TopDollarResultPopup1055 : Component
{
    [AuthoredRecord]
    public sealed class Bonus
    {
        public SceneObject bonusObject;
        public Text valueText;
    }

    const string TRIGGER_BONUS_COUNT = "BonusCount", TRIGGER_CLOSE = "Close";

    [Plays(TRIGGER_BONUS_COUNT, TRIGGER_CLOSE, Calls = [nameof(OnClose)])] public Animator anim;
    public Text winCoinText;
    public float winCoinDuration = 1.5f;
    public float closeTime = 0.4f;
    public Bonus card = new();

    /// <summary>By the number in the kind's name.</summary>
    public List<Bonus> dollars = [];

    public int kiloStartingPoint = 1;

    StringUtils.KMBOption kmbOption = StringUtils.DefaultKMBOption();
    bool isClosed;

    public IEnumerator OnPlay(List<TopDollar1055> rewards, long winCoins)
    {
        winCoinText.SetNumber(0, true);
        // Clears the close of an earlier showing, which would otherwise end this one at once.
        isClosed = false;
        // The wheel gets no line: its multiplier is already in the other tiles' values.
        List<TopDollar1055> listed = rewards.FindAll(tile => tile.TopDollarKind != TopDollar1055.Kind.Wheel);
        anim.SetInt(TRIGGER_BONUS_COUNT, listed.Count);
        foreach (TopDollar1055 tile in listed)
        {
            // Takes the index from the name, not the enum's number: Dollar_7 is 9 in the enum but
            // uses dollars[7].
            Bonus bonus = tile.IsDollar ? dollars[int.Parse(string.Concat($"{tile.TopDollarKind}".Where(char.IsAsciiDigit)))] : card;
            bonus.bonusObject.SetActive(true);
            // The card's text was already written by its result or its upgrade, so it is taken
            // over as it stands.
            bonus.valueText.Content = tile.IsDollar ? tile.DirectPay.ToKMB(kmbOption) : tile.GetRewardTextValue();
        }
        winCoinText.SetNumber(winCoins, true, winCoinDuration, EasingFunction.Ease.Linear);
        while (!isClosed)
            yield return null;
        // Whoever doesn't wait for the count still sees its end.
        winCoinText.SetNumber(winCoins, true);
        // Started but not waited for, so the caller goes on while the popup still takes closeTime
        // to vanish.
        StartRoutine(Leave());
    }

    public void OnClose() => isClosed = true;

    protected override void Awake() => kmbOption.kiloStartingPoint = kiloStartingPoint;

    protected override void OnEnable()
    {
        foreach (Bonus bonus in dollars.Append(card))
            bonus.bonusObject.SetActive(false);
    }

    /// <summary>The board goes back to its place meanwhile.</summary>
    IEnumerator Leave()
    {
        anim.SetTrigger(TRIGGER_CLOSE);
        yield return Wait.Seconds(closeTime);
        SceneObject.SetActive(false);
    }
}
