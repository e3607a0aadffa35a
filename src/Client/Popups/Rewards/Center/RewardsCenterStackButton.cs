/*
 * Shows a gauge of stacked items and a count of what is ready. UpdateContent sets both and picks
 * the animation. The count is written at once on the first showing or when no animation is due;
 * otherwise the animation calls OnCountShown when it gets there.
 */
namespace Keltro.Popup;

using Nibo.System;
using Pelmora.Engine;
using SlotGame;

public enum RewardsCenterStackButtonState
{
    None = 0,
    Stack = 1,
    Collect = 2,
}

/// <summary>A row of slots that, when full, becomes something to collect.</summary>
[Plays("Stack", "Collect", "StackToCollect", "CollectToStack", "More", Calls = [nameof(OnStackMerged), nameof(OnCountShown)])]
public class RewardsCenterStackButton : RewardsCenterButton
{
    const long Unknown = -1;

    public RewardsCenterStackGauge stackGauge;
    public Text countText;

    readonly CountState countState = new(Unknown);

    public EnumState<RewardsCenterStackButtonState> ButtonState { get; } = new();

    public void UpdateContent(int stack, long count, RewardsCenterStackButtonState state)
    {
        ButtonState.Set(state);
        countState.Set(count);
        bool hasGrown = count > countState.PrevValue;
        // Must be set before Value, whose setter reads it. With 5 slots and a grown count, a stack
        // of 5 shows 5 lit slots until Trim empties them; on the first showing the previous count
        // is Unknown, and the row appears empty at once.
        stackGauge.IsInProgress = countState.PrevValue != Unknown && hasGrown;
        stackGauge.Value = stack;
        collectButton.Interactable = state == RewardsCenterStackButtonState.Collect;
        if (ButtonState.IsStateChanged)
        {
            if (ButtonState.PrevState == RewardsCenterStackButtonState.None)
                OnCountShown();
            // AnimDuration is read after Value has set it; the delay lets a new slot light up
            // first.
            Play(TransitionOf(ButtonState), stackGauge.AnimDuration);
        }
        else if (state == RewardsCenterStackButtonState.Collect && hasGrown)
        {
            Play("More", stackGauge.AnimDuration);
        }
        else
        {
            OnCountShown();
        }
    }

    public void OnStackMerged() => stackGauge.Trim();

    public void OnCountShown() => countText.Content = countState.CurrValue.ToSingleUnit();

    protected override void OnDisable()
    {
        base.OnDisable();
        // The next showing starts from None and Unknown again.
        ButtonState.Set(RewardsCenterStackButtonState.None);
        countState.Set(Unknown);
    }
}
