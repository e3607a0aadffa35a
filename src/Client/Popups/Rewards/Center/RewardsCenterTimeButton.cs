/*
 * Shows the seconds left and plays an animation when it moves between Time and Collect. The caller
 * decides the state; it isn't derived from the seconds here.
 */
namespace Keltro.Popup;

using Nibo.System;
using Pelmora.Engine;
using SlotGame;

public enum RewardsCenterTimeButtonState
{
    None = 0,
    Time = 1,
    Collect = 2,
}

/// <summary>Counts down until there is something to collect.</summary>
[Plays("Time", "Collect", "TimeToCollect", "CollectToTime")]
public class RewardsCenterTimeButton : RewardsCenterButton
{
    public Text timeRemainingText;

    public EnumState<RewardsCenterTimeButtonState> ButtonState { get; } = new();

    public override void Init()
    {
        base.Init();
        timeRemainingText.Content = "";
    }

    public void UpdateContent(long remainingSeconds, RewardsCenterTimeButtonState state)
    {
        timeRemainingText.Content = Math.Max(0, remainingSeconds).ToSummaryDHMS("");
        ButtonState.Set(state);
        collectButton.Interactable = state == RewardsCenterTimeButtonState.Collect;
        // A tick from 10 to 9 seconds keeps the state at Time, so just the text changes.
        if (ButtonState.IsStateChanged)
            Play(TransitionOf(ButtonState));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The next update then starts from None and plays "Time" or "Collect" instead of a
        // transition.
        ButtonState.Set(RewardsCenterTimeButtonState.None);
    }
}
