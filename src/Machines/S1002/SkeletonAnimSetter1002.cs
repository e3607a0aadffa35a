/*
 * Passes animation names on to the three scrolls, one method for each scroll, and starts them
 * looping on track 0.
 */
namespace SlotGame.Machine.S1002;

using Pelmora.Engine;

/// <summary>The three scrolls that the player chooses from.</summary>
public sealed class SkeletonAnimSetter1002 : Component
{
    [Plays("10_idle", "10_over")] public SkeletonGraphic scroll_10;
    /// <summary>
    /// The animation names keep a leading zero that the field name lacks, so callers pass
    /// "08_idle".
    /// </summary>
    [Plays("08_idle", "08_over")] public SkeletonGraphic scroll_8;
    [Plays("05_idle", "05_over")] public SkeletonGraphic scroll_5;

    public void ChangeScroll_10(string animName) => scroll_10.SetAnimation(0, animName, true);

    public void ChangeScroll_8(string animName) => scroll_8.SetAnimation(0, animName, true);

    public void ChangeScroll_5(string animName) => scroll_5.SetAnimation(0, animName, true);
}
