/*
 * Runs the wheel from its entrance to its exit, while the caller waits on OnStart. Initialize
 * looks up the stop for the feature already won, so the spin is only for show. A pull, by the
 * player or by the countdown of auto spin, starts OnPlay; the reel's stop event then leads to
 * OnResult, which shows the prize, dresses the mouse and sets isEnded. That flag is what lets
 * OnStart finish.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The wheel in the fountain, which stops on the feature that the spin has won. Times are in seconds.</summary>
public sealed class PiperBonus1024 : Component
{
    public const string WHEEL_STATE_PULL = "Pull", WHEEL_STATE_OUT = "Out";

    const string animationState_symbol_link = "link", animationState_symbol_wild = "wild", animationState_symbol_free = "free";

    public ReelGroup reelGroup;
    [Plays(animationState_symbol_link, animationState_symbol_wild, animationState_symbol_free)] public SkeletonAnimation wheelSymbolAnimation;
    public SpriteRenderer caverMultiply;
    public Particles wheelParticle;
    public float caverMultiplyTime = 0.4f;
    public float animationTimeIn = 0.8f, animationTimeStart = 0.35f, animationTimeWheelResultStart = 0.2f, animationTimeWheelSymbol = 1.8f, animationTimeWheelOut = 0.6f;
    public float autoStartTime = 4, autoStartDelayTime = 1.2f;
    public Button pullButton;
    public SceneObject autoCount;
    public Text autoCountText;
    public MouseSkeletonControl1024 mouseSkeleton;
    public SoundPlayer fountainUpSound, fountainPullSound, fountainWinSound, fountainDownSound;

    readonly ReelStripHelper reelStripHelper = new();
    List<ReelStopInfo> reelStopInfoList = [];
    Animator wheelAnimator;
    bool isEnded;
    FeatureKind currentKind;
    Routine? autoCountRoutine;

    public IEnumerator OnStart(FeatureKind kind, bool isAutoSpin)
    {
        yield return null;
        Initialize(kind);
        fountainUpSound.Play();
        // The countdown runs beside this routine, and its first wait has to be longer than
        // animationTimeIn, 1.2 against 0.8 seconds. It gives up if the button isn't enabled by
        // then, and the wheel would wait for the player.
        if (isAutoSpin)
            autoCountRoutine = StartRoutine(AutoClickButton());
        wheelParticle.Play();
        yield return Wait.Seconds(animationTimeIn);
        pullButton.Interactable = true;
        reelGroup.enableFastSpin = true;
        yield return Wait.Until(() => isEnded);
    }

    public void OnClickBtn_Pull()
    {
        // The button's state is the guard against a second pull. It is on only between the
        // entrance and the first pull, so a click and the countdown can't both start the wheel.
        if (!pullButton.Interactable)
            return;
        // When the countdown itself makes this call, it is stopping its own routine. That is
        // harmless because the call is its last step.
        autoCountRoutine?.Stop();
        autoCountRoutine = null;
        autoCount.SetActive(false);
        pullButton.Interactable = false;
        fountainPullSound.Play();
        wheelParticle.Stop();
        StartRoutine(OnPlay());
    }

    public void StopSpin() => reelGroup.ignoreInterval = true;

    protected override void Awake()
    {
        pullButton.Interactable = false;
        autoCount.SetActive(false);
        autoCountText.Content = $"{(int)autoStartTime}";
        caverMultiply.Color = caverMultiply.Color.WithAlpha(0);
        wheelAnimator = GetComponent<Animator>()!;
        wheelParticle.Stop();
    }

    void Initialize(FeatureKind kind)
    {
        caverMultiply.TweenFade(1, caverMultiplyTime);
        wheelSymbolAnimation.Initialize(true);
        pullButton.Interactable = false;
        currentKind = kind;
        isEnded = false;
        // The strip has to be fed before the search below, which reads reel.reelStrip.
        reelGroup.GetComponent<ReelStripFeed>()!.Feed(ReelMode.Regular);
        BaseReel reel = reelGroup.GetReel(0)!;
        // The symbols on the wheel's strip are found by the name of the kind, such as "Link", so
        // the names on the strip and in FeatureKind must agree.
        List<string> stopSymbolList = [$"{kind}"];
        reelStopInfoList = [new(0, 0, reelStripHelper.FindStopIndexOnReelStrip(reel.reelStrip, stopSymbolList), 0)];
        reel.Initialize();
        // OnResult takes this handler off again. If one were left over, the next stop would run
        // the result twice.
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    IEnumerator AutoClickButton()
    {
        yield return Wait.Seconds(autoStartDelayTime);
        // The player may have pulled already, or the entrance may not be over. Either way there is
        // nothing to count down.
        if (!pullButton.Interactable)
            yield break;
        autoCount.SetActive(true);
        // For a time of 4 it shows 3, 2, 1 and 0 for a second each, so the pull comes 4 seconds
        // after the counter appears, or about 5.2 after the start.
        for (int count = (int)autoStartTime - 1; count >= 0; count--)
        {
            autoCountText.Content = $"{count}";
            yield return Wait.Seconds(1);
        }
        OnClickBtn_Pull();
    }

    IEnumerator OnPlay()
    {
        wheelAnimator.SetTrigger(WHEEL_STATE_PULL);
        yield return Wait.Seconds(animationTimeStart);
        reelGroup.StartSpin();
        // One frame passes between start and stop, so the reel is already spinning when it is told
        // where to halt.
        yield return null;
        reelGroup.StopSpin(reelStopInfoList);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // The event also reports the end of other states, and only the stop may lead to the
        // result.
        if (change.state == ReelState.Stop)
            StartRoutine(OnResult());
    }

    string GetAnimationStateByCurrentKind() => currentKind switch
    {
        FeatureKind.Free => animationState_symbol_free,
        FeatureKind.Link => animationState_symbol_link,
        FeatureKind.Wild => animationState_symbol_wild,
        _ => "",
    };

    IEnumerator OnResult()
    {
        yield return Wait.Seconds(animationTimeWheelResultStart);
        fountainWinSound.Play();
        wheelSymbolAnimation.SetAnimation(0, GetAnimationStateByCurrentKind(), false);
        // The mouse changes its kind here, while the prize is still on show, so its new look is
        // under way before the wheel leaves.
        mouseSkeleton.FeatureStart(currentKind);
        yield return Wait.Seconds(animationTimeWheelSymbol);
        wheelAnimator.SetTrigger(WHEEL_STATE_OUT);
        fountainDownSound.Play();
        caverMultiply.TweenFade(0, caverMultiplyTime);
        yield return Wait.Seconds(animationTimeWheelOut);
        reelGroup.OnStateEnd.Remove(OnReelStateEnd);
        // This comes last, because the caller goes on as soon as it is set. By then 0.2 + 1.8 +
        // 0.6 = 2.6 seconds have passed since the stop.
        isEnded = true;
    }
}
