/*
 * Runs the star meter and the exchange of room between it and the reels. Counts go to
 * superBonusHUD either at once or star by star, with a sound where one is due.
 * SetupReelTransitions records the places of reels and meter, and TransitionFold and
 * TransitionExpand then move both through PlayTransition. SetupSuperBonus picks the first of the
 * two states, so it has to come after the places are recorded.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The meter of stars, which gives its room to the reels during a normal free game.</summary>
partial class SlotMachine1041
{
    /// <summary>
    /// Ten stars also make a free game super, as UpdateSuperFreeValue compares with this maximum.
    /// </summary>
    const int MAX_SUPERBONUS_COUNT = 10, EXTRA_SUPERBONUS_INDEX = 0;

    public SuperBonusHUD1041 superBonusHUD;
    public float superBonusSequenceCountingDelay = 0.3f;
    public float superBonusSequenceCountingInterval = 0.3f;
    public float superBonusSequenceTitleInterval = 0.3f;
    public float superBonusSequenceTitleAfterDelay = 0.2f;
    public TransitionInfo reelGroupTransitionInfo = new();
    public SuperBonusTransitionInfo superBonusTransitionInfo = new();
    public SoundPlayer superBonusAddSFX;
    public SoundPlayer superBonusMaxSFX;

    int SuperBonusCount => (int)Info.GetExtraValue(EXTRA_SUPERBONUS_INDEX);

    public IEnumerator UpdateSuperBonusCountWithDelay(float delay, int count, bool immediately, bool playSound)
    {
        yield return Wait.Seconds(delay);
        UpdateSuperBonusCount(count, immediately, playSound, true);
    }

    public void TransitionExpand(bool immediately) => StartRoutine(TransitionExpand(0, immediately));

    void SetupSuperBonus()
    {
        UpdateSuperBonusCount(true);
        // A super free game keeps the meter expanded, so IsSuperFree has to be settled before this
        // runs.
        if (Info.IsFreespin && !IsSuperFree)
            TransitionFold(true);
        else
            TransitionExpand(true);
    }

    void UpdateSuperBonusCount(bool immediately) => UpdateSuperBonusCount(SuperBonusCount, immediately, true, true);

    void UpdateSuperBonusCount(int count, bool immediately, bool playSound, bool playTitleAnimation)
    {
        // An immediate update is silent even with playSound set, and so is a count of 0. Counts 1
        // to 9 play superBonusAddSFX, 10 and above superBonusMaxSFX.
        if (count > 0 && !immediately && playSound)
            (count < MAX_SUPERBONUS_COUNT ? superBonusAddSFX : superBonusMaxSFX).Play();
        superBonusHUD.SetCount(count, !immediately, playTitleAnimation);
    }

    /// <summary>
    /// SuperBonusCount is read at the call, not after the delay, so a change in between isn't
    /// shown.
    /// </summary>
    IEnumerator UpdateSuperBonusCountWithDelay(float delay) => UpdateSuperBonusCountWithDelay(delay, SuperBonusCount, false, true);

    IEnumerator WaitForUpdateSuperBonusCount() => WaitForUpdateSuperBonusCount(SuperBonusCount);

    IEnumerator WaitForUpdateSuperBonusCount(int superBonusCount)
    {
        yield return Wait.Seconds(superBonusSequenceCountingDelay);
        // A count of 3 lights 1, 2 and 3 with two intervals between them; the pause after the last
        // star is the title's. With 0 the loop is skipped, and only the other pauses remain.
        for (int count = 1; count <= superBonusCount; count++)
        {
            UpdateSuperBonusCount(count, false, true, false);
            if (count < superBonusCount)
                yield return Wait.Seconds(superBonusSequenceCountingInterval);
        }
        yield return Wait.Seconds(superBonusSequenceTitleInterval);
        // Repeats the count for the title alone, straight to the HUD and so without another star
        // sound.
        superBonusHUD.SetCount(superBonusCount, true, true);
        yield return Wait.Seconds(superBonusSequenceTitleAfterDelay);
    }

    /// <summary>
    /// Has to run while reels and meter still stand at their authored places. After a fold it would
    /// record the folded place as the expanded one.
    /// </summary>
    void SetupReelTransitions()
    {
        SuperBonusTransitionInfo meter = superBonusTransitionInfo;
        reelGroupTransitionInfo.StandAt(reelGroup.Transform);
        reelGroupTransitionInfo.fold.destination = Vector2.Zero;
        meter.StandAt(superBonusHUD.Transform);
        // A meter at X -3 with a freeMoveDistance of 2 folds to X -1, at the same height.
        meter.fold.destination = meter.expand.destination + new Vector2(meter.freeMoveDistance, 0);
        superBonusHUD.SetTitleSortingOrder(Info.IsFreespin ? meter.flodTitleOrder : meter.expandTitleOrder);
    }

    static void PlayTransition(Transform target, TransitionItem item, bool immediately, Action? onComplete)
    {
        Vector3 place = new(item.destination, 0), scale = new(item.scale, 1);
        Tweens.Kill(target);
        if (immediately)
        {
            target.LocalPosition = place;
            target.LocalScale = scale;
            onComplete?.Invoke();
            return;
        }
        // Only the move carries onComplete; both tweens share item.duration, so one callback is
        // enough.
        target.TweenLocalMove(place, item.duration).SetEase(item.moveEase).OnComplete(() => onComplete?.Invoke());
        target.TweenScale(scale, item.duration).SetEase(item.scaleEase);
    }

    void TransitionFold(bool immediately)
    {
        SuperBonusTransitionInfo meter = superBonusTransitionInfo;
        PlayTransition(reelGroupTransitionInfo.target, reelGroupTransitionInfo.fold, immediately, null);
        PlayTransition(meter.target, meter.fold, immediately, null);
        // The sorting orders change as the fold begins, whereas TransitionExpand changes them
        // after its move. The meter thus keeps its fold orders during both moves.
        superBonusHUD.SetTitleSortingOrder(meter.flodTitleOrder);
        superBonusHUD.SetStarSortingOrder(meter.foldStarOrder);
    }

    /// <summary>
    /// Being an iterator, it does nothing until a routine runs it. With a delay of 0 it goes
    /// through in a single step.
    /// </summary>
    IEnumerator TransitionExpand(float delay, bool immediately)
    {
        SuperBonusTransitionInfo meter = superBonusTransitionInfo;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        PlayTransition(reelGroupTransitionInfo.target, reelGroupTransitionInfo.expand, immediately, null);
        PlayTransition(meter.target, meter.expand, immediately, () =>
        {
            superBonusHUD.SetTitleSortingOrder(meter.expandTitleOrder);
            superBonusHUD.SetStarSortingOrder(meter.expandStarOrder);
        });
    }

    [AuthoredRecord]
    public sealed class TransitionItem
    {
        /// <summary>
        /// SetupReelTransitions overwrites this for both the expanded and the folded place;
        /// durations, curves and scales stay as authored.
        /// </summary>
        public Vector2 destination;
        public float duration = 0.5f;
        public Curve moveEase = Curve.EaseInOut();
        public Vector2 scale = Vector2.One;
        public Curve scaleEase = Curve.EaseInOut();
    }

    [AuthoredRecord]
    public class TransitionInfo
    {
        [NotAuthored]
        public Transform target;
        public TransitionItem expand = new();
        public TransitionItem fold = new();

        /// <summary>Where it was authored is its expanded place.</summary>
        internal void StandAt(Transform moved)
        {
            target = moved;
            expand.destination = new Vector2(moved.LocalPosition.X, moved.LocalPosition.Y);
        }
    }

    public sealed class SuperBonusTransitionInfo : TransitionInfo
    {
        public float freeMoveDistance = 2;
        public int expandTitleOrder = -5;
        public int flodTitleOrder = -19;
        public int expandStarOrder = 10;
        public int foldStarOrder = -20;
    }
}
