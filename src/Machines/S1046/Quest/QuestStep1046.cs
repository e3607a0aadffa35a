/*
 * Keeps the state of one step and shows it in two ways: by switching two objects and by sending a
 * number to the animator. SetState sends the number if it is forced or differs from
 * currentTrigger, which remembers the last one sent.
 */
namespace SlotGame.Machine.S1046;

using Pelmora.Engine;

public enum QuestStepState
{
    None = 0,
    Clear = 1,
    Progress = 2,
    ClearAndProgress = 3,
}

/// <summary>One step of the road.</summary>
public sealed class QuestStep1046 : Component
{
    public const string TRIGGER_NAME = "State";
    /// <summary>
    /// These numbers don't follow QuestStepState: Clear is 1 there but 3 here, so a state must go
    /// through the switch in SetState and can't be cast.
    /// </summary>
    public const int TRIGGER_NONE = 0, TRIGGER_PROGRESS = 1, TRIGGER_PROGRESS_AND_CLEAR = 2, TRIGGER_CLEAR = 3;

    [Plays(TRIGGER_NAME)] public Animator? animator;
    public SceneObject? clearObject;
    public SceneObject? progressObject;

    int currentTrigger = -1;

    public QuestStepState State { get; private set; }

    public Transform CachedTransform => Transform;

    public void SetState(QuestStepState state, bool force)
    {
        State = state;
        // ClearAndProgress turns both objects off, which leaves it to the animator to show.
        clearObject?.SetActive(state == QuestStepState.Clear);
        progressObject?.SetActive(state == QuestStepState.Progress);
        int trigger = state switch
        {
            QuestStepState.Clear => TRIGGER_CLEAR,
            QuestStepState.Progress => TRIGGER_PROGRESS,
            QuestStepState.ClearAndProgress => TRIGGER_PROGRESS_AND_CLEAR,
            _ => TRIGGER_NONE,
        };
        if (force || trigger != currentTrigger)
            animator?.SetInt(TRIGGER_NAME, currentTrigger = trigger);
    }

    /// <summary>An animator forgets what it was told while it was hidden.</summary>
    protected override void OnEnable()
    {
        SetState(State, true);
        // No trigger is -1, so the next SetState sends its number even if the state hasn't
        // changed.
        currentTrigger = -1;
    }
}
