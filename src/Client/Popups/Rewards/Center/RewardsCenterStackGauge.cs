namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;

/// <summary>Slots that light up one by one, and begin anew when all are lit.</summary>
public class RewardsCenterStackGauge : Component
{
    public const string OFF_TO_ON_TRIGGER = "OffToOn";

    public Animator[] stackAnimators = [];
    public AnimatorParser offToOnAnimation;

    readonly Dictionary<int, RewardsCenterStackAnimState> stackAnimStates = [];

    public enum RewardsCenterStackAnimState
    {
        None = 0,
        On = 1,
        Off = 2,
    }

    public int MaxValue => stackAnimators.Length;

    /// <summary>A row has just been completed, and shows full instead of empty.</summary>
    public bool IsInProgress { get; set; }

    /// <summary>How long the slots take that the last change has lit.</summary>
    public float AnimDuration { get; private set; }

    /// <summary>Set to all that was stacked; reads as the slots that are lit.</summary>
    public int Value
    {
        get;
        set
        {
            AnimDuration = 0;
            int lit = value % MaxValue;
            bool isRowComplete = value >= MaxValue && lit == 0;
            field = IsInProgress && isRowComplete ? MaxValue : lit;
            for (int i = 0; i < MaxValue; i++)
                SetSlot(i, i < field ? RewardsCenterStackAnimState.On : RewardsCenterStackAnimState.Off);
        }
    }

    /// <summary>Empties a full row.</summary>
    public void Trim()
    {
        int lit = Value;
        IsInProgress = false;
        Value = lit;
    }

    protected override void OnDisable() => stackAnimStates.Clear();

    void SetSlot(int index, RewardsCenterStackAnimState state)
    {
        RewardsCenterStackAnimState before = stackAnimStates.GetValueOrDefault(index);
        if (state == before)
            return;
        stackAnimStates[index] = state;
        bool lightsUp = before == RewardsCenterStackAnimState.Off;
        stackAnimators[index].SetTrigger(lightsUp ? OFF_TO_ON_TRIGGER : state.ToString());
        if (lightsUp)
            AnimDuration = offToOnAnimation.Duration;
    }
}
