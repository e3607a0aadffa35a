/*
 * Shows the road in a popup, either standing still through Play or as a walk from one step to
 * another that closes the popup when it is done. A walk sets questHUD to its starting step at
 * once, leaves its routine in waitingPlay, and Update starts that routine on the first frame it
 * runs. The close button is shown by Play and hidden for walks, which end after autoCloseTime.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The whole road, to be looked at or walked.</summary>
public sealed class QuestMapPopup1046 : PopupBehaviour
{
    /// <summary>The sound of a walk begins this long before its first step ends.</summary>
    const float SoundLead = 0.25f;

    public QuestHUD1046 questHUD;
    public SceneObject closeButton;
    public float moveStartDelay = 1;
    public SoundPlayer freeSFX;
    public SoundPlayer bonusFreeSFX;

    Mode mode;

    /// <summary>A popup is told what to play before it is shown, and can't start routines until then.</summary>
    IEnumerator? waitingPlay;

    public enum Mode
    {
        Normal = 0,
        Free = 1,
        BonusFree = 2,
        Reset = 3,
    }

    public void Play(int chapter, int step)
    {
        mode = Mode.Normal;
        Initialize(chapter, step, true);
    }

    public void PlayForFreeGame(int startChapter, int startStep, int endChapter, int endStep, float moveInterval, float autoCloseTime) =>
        Initialize(Mode.Free, startChapter, startStep, endChapter, endStep, moveInterval, autoCloseTime);

    public void PlayForBonusFreeGame(int startChapter, int startStep, int endChapter, int endStep, float moveInterval, float autoCloseTime) =>
        Initialize(Mode.BonusFree, startChapter, startStep, endChapter, endStep, moveInterval, autoCloseTime);

    public void PlayForReset(int startChapter, int startStep, int endChapter, int endStep, float moveInterval, float autoCloseTime) =>
        Initialize(Mode.Reset, startChapter, startStep, endChapter, endStep, moveInterval, autoCloseTime);

    public override void Close()
    {
        // A walk that is cut short must not reach its own Close later. When the walk itself calls
        // this, nothing is lost, because Close is its last statement.
        StopAllRoutines();
        base.Close();
    }

    protected override void Update()
    {
        // The routine is dropped after it is started, or the next frame would start it again.
        if (waitingPlay is not null)
            StartRoutine(waitingPlay);
        waitingPlay = null;
    }

    void Initialize(int chapter, int step, bool useCloseButton)
    {
        questHUD.SetChapter(0, 0);
        questHUD.SetChapter(chapter, step);
        closeButton.SetActive(useCloseButton);
    }

    void Initialize(Mode walk, int startChapter, int startStep, int endChapter, int endStep, float moveInterval, float autoCloseTime)
    {
        mode = walk;
        Initialize(startChapter, startStep, false);
        // Walk is an iterator, so this call only builds it: no delay runs and mode isn't read
        // until Update starts it.
        waitingPlay = Walk();

        IEnumerator Walk()
        {
            yield return Wait.Seconds(moveStartDelay);
            // With a moveInterval of 1 the sound comes after 0.75 seconds, counted from the start
            // of the walk. A reset plays neither sound.
            if (mode != Mode.Reset)
                (mode == Mode.BonusFree ? bonusFreeSFX : freeSFX).PlayWithDelay(moveInterval - SoundLead);
            yield return questHUD.SetChapter(startChapter, startStep, QuestStepState.Clear, endChapter, endStep, moveInterval, mode == Mode.Reset);
            if (mode == Mode.Reset)
                questHUD.ChangeState(endChapter, endStep, QuestStepState.ClearAndProgress, true);
            yield return Wait.Seconds(autoCloseTime);
            Close();
        }
    }
}
