/*
 * Draws one coupon slot of the shop and reports clicks on it. Setup writes the texts and stores
 * the slot number and callback, then SetState records the state, plays its animation and decides
 * whether a click counts. An empty slot needs only SetState, so what an earlier Setup left behind
 * stays in place until the next one.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;

public enum CouponPresetState
{
    On = 0,
    Off = 1,
    Empty = 2,
}

/// <summary>Shows one coupon.</summary>
public class CouponPreset : Component
{
    const string TARGET_MESSAGE_ALL = "FOR ANY PURCHASE";
    const string TARGET_MESSAGE_ABOVE = "FOR {0} OR ABOVE";

    [Plays(nameof(CouponPresetState.On), nameof(CouponPresetState.Off), nameof(CouponPresetState.Empty))]
    public Animator? animator;

    public Button? button;
    public Text targetAllText;
    public Text targetAboveText;
    public Text? bonusText;

    /// <summary>Takes the bonus where there is no <see cref="bonusText"/>.</summary>
    public Text? bonusTextLegacy;

    public SceneObject countContainer;
    public Text countText;
    public Text? timeText;

    Action<int>? onClick;

    public CouponPresetState State { get; private set; }

    /// <summary>Its slot in the shop.</summary>
    public int index { get; private set; }

    /// <summary>
    /// A target of "all" fills the first text, one that starts with "above" fills the second with
    /// the amount, and any other leaves both blank.
    /// </summary>
    public void Setup(int index, string target, string? targetValueCurrency, int bonus, int count, Action<int>? onClick)
    {
        this.onClick = onClick;
        this.index = index;
        if (onClick is not null && button.Exists())
        {
            // Setup runs again whenever the slots are refilled. Without the removal a single click
            // would arrive twice, choosing the coupon and at once putting it back.
            button.clicked.Remove(OnClick);
            button.clicked.Add(OnClick);
        }
        targetAllText.Content = target == "all" ? TARGET_MESSAGE_ALL : "";
        targetAboveText.Content = target.StartsWith("above", StringComparison.Ordinal) ? StringUtils.Format(TARGET_MESSAGE_ABOVE, targetValueCurrency ?? "") : "";
        UpdateBonusText($"{bonus}%");
        countContainer.SetActive(count > 1);
        countText.Content = $"{count}";
    }

    public void SetState(CouponPresetState state)
    {
        State = state;
        // A trigger that the animator has not used yet would otherwise still fire after the new
        // one.
        animator.OrNull()?.ResetAllTriggers();
        // The enum member's name is the trigger's name, so renaming one means renaming the other.
        animator.OrNull()?.SetTrigger(state.ToString());
        countContainer.SetActive(state != CouponPresetState.Empty);
    }

    public void UpdateTime(long remainingSec) => timeText.OrNull()?.Content = remainingSec < 1 ? "TIME'S UP" : remainingSec.ToSummaryDHMS("");

    public void UpdateBonusText(string text) => (bonusText.OrNull() ?? bonusTextLegacy.OrNull())?.Content = text;

    public void OnClick()
    {
        if (State != CouponPresetState.Empty)
            onClick?.Invoke(index);
    }
}
