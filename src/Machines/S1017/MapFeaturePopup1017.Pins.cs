/*
 * Shows the pin's progress through three lists indexed by stage: path animators, pin animators and
 * pin skeletons. SetupPins must come first, as it brings them to their base state. PinPointEffect
 * then sets the stages, starts a second routine for the current one and remembers the stage, so
 * that a repeated look can skip the effect. Depending on btnOpen, that routine leaves the pin
 * standing before the stage or moves it on.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The pin's way from stage to stage.</summary>
partial class MapFeaturePopup1017
{
    public const string PIN_TRIGGER_BASE = "base", PIN_TRIGGER_MOVE = "move", PIN_TRIGGER_STOP = "stop";
    public const string PIN_SKELETON_INTRO = "1_intro", PIN_SKELETON_INTRO_LOOP = "2_intro_loop", PIN_SKELETON_COMPLETE = "3_complete";
    public const string PIN_SKELETON_OUTRO_LOOP = "4_outtro_loop", PIN_SKELETON_OUTRO = "5_outtro";

    public Animator[] pinAnimator = [];
    public Animator[] pathAnimator = [];
    public SkeletonGraphic[] pinSkeleton = [];
    public float mapPinChangeTime = 1.7f;
    public float pinIntroDuration = 0.6f;
    public float pinIntroDelayTime = 0.8f;
    public float pinIntroSoundDelayTime = 0.45f;
    public float pinIntroSoundIconDelayTime = 0.3f;
    public float pinCompleteDuration = 0.7f;
    public float pinOutroDuration = 1.1f;
    public SoundPlayer mapOldPinSound;
    public SoundPlayer mapNewPinSound;
    public SoundPlayer mapIconSound;

    /// <summary>The stage that the pin was last shown on.</summary>
    int prevStageIndex = -1;

    void SetupPins()
    {
        foreach (Animator animator in pathAnimator.Concat(pinAnimator))
        {
            // The map is switched off between looks; the kept state lets the pins stand right when
            // a look at the same stage skips the effect.
            animator.keepsState = true;
            animator.SetTrigger(PIN_TRIGGER_BASE);
        }
        foreach (SkeletonGraphic pin in pinSkeleton)
            pin.Initialize(true);
    }

    IEnumerator PinPointEffect(int stageIndex, bool btnOpen)
    {
        // For stage 3, stages 0 and 1 stop, 3 gets its own routine and 4 onwards go back to base.
        // Stage 2 matches no branch because CurrentStage handles it.
        for (int i = 0; i < pathAnimator.Length; i++)
        {
            if (i < stageIndex - 1)
                SetStage(i, PIN_TRIGGER_STOP);
            else if (i == stageIndex)
                StartRoutine(CurrentStage(i, btnOpen));
            else if (i > stageIndex)
                SetStage(i, PIN_TRIGGER_BASE);
        }
        // Waits a set time and not for the stage's routine, which runs beside it: by the default
        // values a move from an earlier stage takes 1.1 + 0.45 + 0.8 + 0.6 = 2.95 seconds.
        yield return Wait.Seconds(mapPinChangeTime);
        prevStageIndex = stageIndex;
    }

    void SetStage(int stageIndex, string trigger)
    {
        pathAnimator[stageIndex].SetTrigger(trigger);
        pinAnimator[stageIndex].SetTrigger(trigger);
    }

    IEnumerator CurrentStage(int stageIndex, bool btnOpen)
    {
        int prev = stageIndex - 1;
        if (prev >= 0)
        {
            pathAnimator[prev].SetTrigger(PIN_TRIGGER_STOP);
            pinAnimator[prev].SetTrigger(PIN_TRIGGER_MOVE);
        }
        pathAnimator[stageIndex].SetTrigger(PIN_TRIGGER_MOVE);
        // This method is no iterator itself: the triggers above fire within the call, and only the
        // chosen routine is spread over time.
        return btnOpen ? StandBefore(stageIndex) : MoveTo(stageIndex);
    }

    IEnumerator StandBefore(int stageIndex)
    {
        // Stage 0 has no pin before it, so only its base trigger is left.
        if (stageIndex > 0)
        {
            pinSkeleton[stageIndex - 1].SetAnimation(0, PIN_SKELETON_COMPLETE, false);
            yield return Wait.Seconds(pinCompleteDuration);
            mapNewPinSound.Play();
            pinSkeleton[stageIndex - 1].SetAnimation(0, PIN_SKELETON_OUTRO_LOOP, true);
        }
        pinAnimator[stageIndex].SetTrigger(PIN_TRIGGER_BASE);
    }

    IEnumerator MoveTo(int stageIndex)
    {
        if (stageIndex > 0)
        {
            mapOldPinSound.Play();
            pinSkeleton[stageIndex - 1].SetAnimation(0, PIN_SKELETON_OUTRO, false);
            yield return Wait.Seconds(pinOutroDuration);
        }
        pinSkeleton[stageIndex].SetAnimation(0, PIN_SKELETON_INTRO, false);
        pinAnimator[stageIndex].SetTrigger(PIN_TRIGGER_MOVE);
        if (IsPickStage(stageIndex))
        {
            yield return Wait.Seconds(pinIntroSoundIconDelayTime);
            mapIconSound.Play();
            // Waits out the rest, 0.45 - 0.3 = 0.15 seconds, so both branches take equally long.
            // The icon delay must not be the longer one.
            yield return Wait.Seconds(pinIntroSoundDelayTime - pinIntroSoundIconDelayTime);
        }
        else
        {
            yield return Wait.Seconds(pinIntroSoundDelayTime);
            mapNewPinSound.Play();
        }
        yield return Wait.Seconds(pinIntroDelayTime);
        pinSkeleton[stageIndex].SetAnimation(0, PIN_SKELETON_INTRO_LOOP, true);
        yield return Wait.Seconds(pinIntroDuration);
    }
}
