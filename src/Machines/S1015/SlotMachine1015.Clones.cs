/*
 * Reveals twin reels during a spin and keeps them together until they stop. ShowCloneEffect reads
 * the reels from the spin's extras, adds one clone at a time with frames, tags, sound and zoom,
 * and finally joins them into a reel set. The reel state handlers then use that set to hide the
 * frames and choose the stop sound. cloneReelIndexList carries the state between these steps:
 * ShowCloneEffect only adds to it, so ClearReelSet must have emptied it before the next twins.
 */
namespace SlotGame.Machine.S1015;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The clones join one after the other, each with more ado than the last.</summary>
partial class SlotMachine1015
{
    [AuthoredRecord]
    public sealed class CloneReelZoomInEffect
    {
        /// <summary>
        /// A factor on the root's original size, not on its present one, so successive zooms don't
        /// add up.
        /// </summary>
        public float ratio = 1.04f;
        public float inTime = 0.6f;
        public Ease inEase = Ease.OutCubic;
        public float outTime = 0.4f;
        public Ease outEase = Ease.OutBack;
    }

    public CloneReelEffect cloneReelEffect;

    /// <summary>One for each reel. They stay when the frames have gone, to tell why reels match.</summary>
    public CloneReelEffectItem[] twinTags = [];

    /// <summary>By the number of reels that are alike.</summary>
    public float cloneReelDelay2 = 0.4f, cloneReelDelay3 = 1, cloneReelDelay4 = 1.5f, cloneReelDelay5 = 3;
    public CloneReelZoomInEffect cloneReelZoom3 = new(), cloneReelZoom4 = new(), cloneReelZoom5 = new();
    public SoundPlayer cloneReelAppearedSFX, cloneReelAcc3, cloneReelAcc4, cloneReelAcc5;
    public SoundPlayer reelStopSFX, cloneReelStopSFX3, cloneReelStopSFX4, cloneReelStopSFX5;

    /// <summary>
    /// Reel indexes from 0, the source first and then the clones in order of joining.
    /// </summary>
    readonly List<int> cloneReelIndexList = [];
    SoundPlayer? currentAccSfxPlayer;

    public int GetCloneReelCount() => cloneReelIndexList.Count;

    /// <summary>
    /// Two or more extras must be different reel numbers from 1 to the number of columns: 3 2 4
    /// passes on five reels, while 3 3 or 0 1 is refused. Fewer than two mean no twins and go on to
    /// the base check.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        spinData?.extras is { Length: > 1 } reels && (reels.Any(reel => reel < 1 || reel > reelGroup.Column) || reels.Distinct().Count() < reels.Length)
            ? $"reels {string.Join(' ', reels)} can't be cloned"
            : base.FindFault(spinData);

    IEnumerator ShowCloneEffect()
    {
        if (Info.GetExtrasCount() < 2)
            yield break;
        // Extras count reels from 1 and the lists here from 0, so 3 2 4 becomes 2, 1, 3, with reel
        // 2 as the source.
        int[] reels = [.. Info.extras.Select(number => (int)number - 1)];
        cloneReelIndexList.Add(reels[0]);
        foreach (int clone in reels[1..])
        {
            cloneReelIndexList.Add(clone);
            reelGroup.CloneReel(Info.SpinResult, reels[0], clone);
            cloneReelEffect.Show(cloneReelIndexList);
            cloneReelIndexList.ForEach(HideReelShadow);
            // All tags shown so far move up a grade with each clone, since the grade index is the
            // count less one.
            cloneReelIndexList.ForEach(reel => twinTags[reel].Show(GetCloneReelCount() - 1));
            // The count includes the source, so the first clone makes 2. With the default delays,
            // five twins wait 0.4 + 1 + 1.5 + 3 = 5.9 seconds in all.
            yield return GetCloneReelCount() switch
            {
                2 => Announce(cloneReelAppearedSFX, null, cloneReelDelay2),
                3 => Announce(cloneReelAcc3, cloneReelZoom3, cloneReelDelay3),
                4 => Announce(cloneReelAcc4, cloneReelZoom4, cloneReelDelay4),
                _ => Announce(cloneReelAcc5, cloneReelZoom5, cloneReelDelay5),
            };
        }
        // The reels become a set once the last clone has joined; from then on IsReelSet holds for
        // them.
        SetReelSet(cloneReelIndexList);
        currentAccSfxPlayer?.Stop();
    }

    /// <summary>
    /// Sound and zoom start at once, and the caller yields the returned wait to make the pause.
    /// </summary>
    Wait Announce(SoundPlayer sound, CloneReelZoomInEffect? zoom, float pause)
    {
        currentAccSfxPlayer?.Stop();
        currentAccSfxPlayer = sound;
        sound.Play();
        if (zoom is not null)
        {
            // The zoom of the previous clone may still be running and would fight over the same
            // scale.
            Tweens.Kill(root);
            root.TweenScale(originalRootSize * zoom.ratio, zoom.inTime).SetEase(zoom.inEase)
                .OnComplete(() => root.TweenScale(originalRootSize, zoom.outTime).SetEase(zoom.outEase));
        }
        return Wait.Seconds(pause);
    }

    void HideTwinTags()
    {
        foreach (CloneReelEffectItem tag in twinTags)
            tag.Hide(true);
    }

    void HideCloneEffect() => cloneReelEffect.Hide(true);

    void SetReelSet(List<int> list) => reelGroup.AddReelSet(list);

    /// <summary>
    /// The set is removed before the list is emptied, because the group needs the indexes to find
    /// it. An empty list means that no set was made.
    /// </summary>
    void ClearReelSet(List<int> list)
    {
        if (list.Count > 0)
            reelGroup.RemoveReelSet(list);
        list.Clear();
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // The first twin to slow down hides the frames for all of them.
        if (change.state == ReelState.Slowdown && reelGroup.IsReelSet(change.reelIndex))
            HideCloneEffect();
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown)
            PlayReelStopSFX(change.reelIndex);
    }

    void PlayReelStopSFX(int reelIndex)
    {
        // Reels outside the set count as 0 and get the ordinary sound, and so do two twins. Each
        // twin asks for its sound as it stops.
        SoundPlayer sound = (reelGroup.IsReelSet(reelIndex) ? GetCloneReelCount() : 0) switch
        {
            3 => cloneReelStopSFX3,
            4 => cloneReelStopSFX4,
            5 => cloneReelStopSFX5,
            _ => reelStopSFX,
        };
        sound.Play();
    }
}
