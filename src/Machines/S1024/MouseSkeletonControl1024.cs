/*
 * Picks and times the animations of the mouse from the kind of feature that is running, and drives
 * the respin counter that it holds. The state is the current kind and the one before it, from
 * which the animation names are built, so the names in the skeleton must follow the same pattern.
 * Everything plays on track 0, where a new animation takes the place of the last. Most one-off
 * animations end in RandomPlayIdle, which returns to a loop that suits the current kind.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The mouse beside the reels, which dresses for each feature and holds the count of respins. Times are in seconds.</summary>
public sealed class MouseSkeletonControl1024 : Component
{
    public const string FEATURE_JUMPOUT = "jumpout", NORMAL_JUMPUP = "jumpup", FREE_JUMPUP = "jumpup_free";
    public const string MOUSE_TRIGGER_RESPIN = "respin", MOUSE_TRIGGER_END = "end", MOUSE_TRIGGER_RESET = "reset";
    public const string MOUSE_LOOK_PIPER = "piper", MOUSE_LOOK_PIPER_IDLE = "piper_idle", MOUSE_LOOK_PIPER_FREE = "free_piper", MOUSE_LOOK_PIPER_FREE_IDLE = "free_piper_idle";
    public const string MOUSE_LOOK_SCATTER = "scatter", MOUSE_LOOK_SCATTER_FREE = "free_scatter";

    const float CounterEndTime = 0.5f;

    public static readonly string[] NORMAL_IDLE = ["idle", "idle2", "idle3"], FEATURE_IDLE = ["idle1", "idle2"];

    public SkeletonAnimation mouseSkeletonAnimation;
    [Plays(MOUSE_TRIGGER_RESET, MOUSE_TRIGGER_END)] public Animator mouseRespinAnimator;
    public float jumpoutTime = 0.5f, jumpupTime = 0.5f;
    public float featureChangeTime = 0.9f, featureChangeInterval = 0.3f;
    public float scatterTime = 1.6f, piperTime = 0.7f;
    public float respinCountSoundIntroDelayTime = 0.3f, respinCountSoundDelayTime = 0.12f, respinDownDelayTime = 0.05f;
    public SoundPlayer mouseBingoEndSound, respinCountSound;

    FeatureKind prevKind, currentKind;
    string currentIdleName = "", respinTrigger = "";

    string prevKindStringLower => prevKind.ToString().ToLowerInvariant();

    string currentKindStringLower => currentKind.ToString().ToLowerInvariant();

    public void Initialize(FeatureKind kind)
    {
        // On the first call this does nothing if the counter is still inactive, as Awake leaves
        // it.
        OffBingoLink();
        SetMouseKind(kind);
    }

    public void SetMouseKind(FeatureKind kind)
    {
        ChangeKind(kind);
        RandomPlayIdle();
    }

    public void RandomPlayIdle()
    {
        // The normal kind has three idles with plain names. Other kinds pick one of two and add
        // their own name in lower case, such as "idle2_free".
        currentIdleName = currentKind == FeatureKind.Normal ? Chance.Pick(NORMAL_IDLE) : $"{Chance.Pick(FEATURE_IDLE)}_{currentKindStringLower}";
        Play(currentIdleName, true);
    }

    public void FeatureStart(FeatureKind kind)
    {
        // The kind must change first, because the name below needs both the old and the new one.
        // From Normal to Link it is "link", from Free to Link it is "free_link".
        ChangeKind(kind);
        StartRoutine(FeatureChange(prevKind == FeatureKind.Normal ? currentKindStringLower : $"{prevKindStringLower}_{currentKindStringLower}"));
    }

    public void FeatureEnd(ReelMode reelMode)
    {
        mouseBingoEndSound.Play();
        StartRoutine(FeatureEndChange(reelMode));
    }

    public IEnumerator SetLookingPiper()
    {
        // There are piper looks for these two kinds only. In the others the routine ends at once,
        // without waiting.
        if (currentKind is not (FeatureKind.Normal or FeatureKind.Free))
            yield break;
        bool isFree = currentKind == FeatureKind.Free;
        Play(isFree ? MOUSE_LOOK_PIPER_FREE : MOUSE_LOOK_PIPER, false);
        yield return Wait.Seconds(piperTime);
        // This loop goes on until another call plays something, since the routine doesn't go back
        // to the idle by itself.
        Play(isFree ? MOUSE_LOOK_PIPER_FREE_IDLE : MOUSE_LOOK_PIPER_IDLE, true);
    }

    public IEnumerator SetLookingScatterHit()
    {
        if (currentKind is FeatureKind.Normal or FeatureKind.Free)
            Play(currentKind == FeatureKind.Free ? MOUSE_LOOK_SCATTER_FREE : MOUSE_LOOK_SCATTER, true);
        // The wait and the new idle come in every kind, even where no look was played, so a caller
        // that waits for this takes equally long.
        yield return Wait.Seconds(scatterTime);
        RandomPlayIdle();
    }

    public void OnBingoLink() => mouseRespinAnimator.SceneObject.SetActive(true);

    public void OffBingoLink()
    {
        // Without this check a counter that isn't shown would be given the end trigger and a
        // needless delayed switch-off.
        if (!mouseRespinAnimator.SceneObject.ActiveInHierarchy)
            return;
        mouseRespinAnimator.SetTrigger(MOUSE_TRIGGER_END);
        // The object stays active for half a second so that its closing animation can be seen. The
        // counter may be gone by then, hence OrNull.
        Tweens.Delay(CounterEndTime, () => mouseRespinAnimator.OrNull()?.SceneObject.SetActive(false));
    }

    public void SetBingoLinkRespinCount(int count, int beforeCount)
    {
        // The last trigger is withdrawn first, so that one not yet used up can't fire beside the
        // new one.
        if (respinTrigger != "")
            mouseRespinAnimator.ResetTrigger(respinTrigger);
        if (count != beforeCount)
            StartRoutine(RespinResetSound(count - beforeCount));
        // The full count has its own trigger, "reset". Lower counts get theirs from the number, so
        // 2 gives "respin2", and the animator needs a trigger for each.
        respinTrigger = count == LinkFeature1024.DEFAULT_RESPIN_COUNT ? MOUSE_TRIGGER_RESET : $"{MOUSE_TRIGGER_RESPIN}{count}";
        mouseRespinAnimator.SetTrigger(respinTrigger);
    }

    protected override void Awake()
    {
        mouseSkeletonAnimation.ClearTracks();
        mouseRespinAnimator.SceneObject.SetActive(false);
    }

    void Play(string animation, bool loop) => mouseSkeletonAnimation.SetAnimation(0, animation, loop);

    void ChangeKind(FeatureKind kind)
    {
        prevKind = currentKind;
        currentKind = kind;
    }

    IEnumerator FeatureChange(string animation)
    {
        yield return Wait.Seconds(featureChangeInterval);
        Play(animation, false);
        yield return Wait.Seconds(featureChangeTime);
        RandomPlayIdle();
    }

    IEnumerator FeatureEndChange(ReelMode reelMode)
    {
        Play($"{FEATURE_JUMPOUT}_{currentKindStringLower}", false);
        yield return Wait.Seconds(jumpoutTime);
        // For any other mode the kind stays as it is, and the mouse returns to the idle of the
        // feature that it just left.
        if (reelMode is ReelMode.Free or ReelMode.Regular)
        {
            ChangeKind(reelMode == ReelMode.Free ? FeatureKind.Free : FeatureKind.Normal);
            Play(reelMode == ReelMode.Free ? FREE_JUMPUP : NORMAL_JUMPUP, false);
        }
        yield return Wait.Seconds(jumpupTime);
        RandomPlayIdle();
    }

    IEnumerator RespinResetSound(int gap)
    {
        // The pause before the first tick depends on the change: 0.12 for one up, 0.05 for one
        // down, 0.3 for three either way, and none for other gaps.
        if (gap is 1 or -1 or 3 or -3)
            yield return Wait.Seconds(gap switch { 1 => respinCountSoundDelayTime, -1 => respinDownDelayTime, _ => respinCountSoundIntroDelayTime });
        // One tick sounds for each step of the count, whatever its direction: from 0 to 3 there
        // are three, from 3 to 2 there is one.
        for (int tick = 0; tick < Math.Abs(gap); tick++)
        {
            respinCountSound.Play();
            yield return Wait.Seconds(respinCountSoundDelayTime);
        }
    }
}
