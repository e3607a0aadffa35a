/*
 * Stretches one particle effect from the given reel to the last one. OnShowEffect resizes it for
 * every reel before the base shows it, so the area shrinks from the left as reels stop.
 */
namespace SlotGame.Machine.S1063;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Anticipation that spans all reels which still turn.</summary>
public sealed class ReelEffectElement1063 : ReelEffectElement
{
    public Particles particle;

    ReelGroup? reelGroup;
    VerticalReelGroupLayout? reelGroupLayout;

    public override void OnShowEffect(SceneObject target, int presetIndex, int reelIndex)
    {
        Resize(reelIndex);
        base.OnShowEffect(target, presetIndex, reelIndex);
    }

    void Resize(int reelIndex)
    {
        reelGroup ??= GetComponentInParent<ReelEffect>()!.ReelGroup;
        reelGroupLayout ??= reelGroup.GetComponent<VerticalReelGroupLayout>()!;
        BaseReel first = reelGroup.GetReel(0)!;
        float width = WidthOf(reelGroup.Column - reelIndex);
        Vector3 middle = reelGroup.Transform.Position;
        // Moves the centre right by half of what is missing: of 5 reels 100 wide without gaps, 3
        // remain, so 300 wide and 100 to the right.
        Transform.Position = new Vector3(middle.X + (WidthOf(reelGroup.Column) - width) / 2, middle.Y, 0);
        // Divided by the particles' own scale, which would otherwise enlarge the area again.
        particle.shapeSize = new Vector3(width, first.symbolSize.Y * first.mainSymbolsLength, 0) / particle.Transform.LocalScale.X;

        float WidthOf(int reels) => first.symbolSize.X * reels + reelGroupLayout.spaceX * (reels - 1);
    }
}
