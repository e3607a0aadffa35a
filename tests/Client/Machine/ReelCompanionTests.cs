/*
 * Checks a reel bent into a drum and the components that can stand beside a reel: spin presets,
 * the group layout and the wiggle. The tests of those components hand TestMachine.CreateReels a
 * callback that adds the part, then look the part or its effect up in the group they get back. The
 * drum's bending and landing tests start from CreateDrum, which swaps the group's first reel for a
 * VerticalReel3D.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The drum, and what can stand beside a reel.</summary>
public class ReelCompanionTests : GameTest
{
    /// <summary>
    /// The front of the drum is a quarter circle of radius 5 each way, so s is an arc length:
    /// 3.926991 is 5·π/4, which gives 45 degrees, y = 5·sin 45° and z = 5 - 5·cos 45°. Past a
    /// quarter turn (7.853982) the line runs straight back: one unit more adds 1 to z and leaves y
    /// and the turn alone. CalculatePositionY must undo the bend on both stretches.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(7.853982f, 5, 5, 90)]
    [InlineData(8.853982f, 5, 6, 90)]
    [InlineData(-7.853982f, -5, 5, 270)]
    [InlineData(-9.853982f, -5, 7, 270)]
    [InlineData(3.926991f, 3.535534f, 1.464466f, 45)]
    public void ADrumBendsTheLineOfItsSymbols(float s, float y, float z, float turn)
    {
        VerticalReel3D drum = CreateDrum();
        Symbol symbol = drum.GetSymbol(0);
        drum.SetSymbolLocalPosition(symbol, s);
        Assert.Equal(0, Vector3.Distance(new Vector3(0, y, z), symbol.Transform.LocalPosition), 0.0001f);
        Assert.Equal(0, Angles.Difference(turn, symbol.Transform.Euler.X), 0.01f);
        Assert.Equal(s, drum.CalculatePositionY(symbol.Transform.LocalPosition), 0.0001f);
    }

    /// <summary>
    /// Stops 0, 5 and 10 follow spins of 1, 1.05 and 1.1 seconds, so the order comes at different
    /// points of the turn. Main symbol 2 lies two places past the stop and ids count from 1, hence
    /// stop + 3; stop 10 runs over the end of the strip of 12 and shows "1".
    /// </summary>
    [Fact]
    public void ADrumLandsOnItsStop()
    {
        VerticalReel3D drum = CreateDrum();
        for (int stop = 0; stop < 12; stop += 5)
        {
            drum.StartSpin();
            Host.Run(1 + stop * 0.01);
            drum.StopSpin(stop);
            Assert.True(Host.RunUntil(() => !drum.IsBusy));
            Assert.Equal($"{stop + 3 - (stop > 9 ? 12 : 0)}", drum.GetMainSymbol(2).id);
        }
    }

    /// <summary>
    /// The order is set to 7 beforehand so that NONE can be seen to leave it alone.
    /// </summary>
    [Theory]
    [InlineData(VerticalReel3D.SortingOrderType.DESCENDING, -12)]
    [InlineData(VerticalReel3D.SortingOrderType.ASCENDING, -18)]
    [InlineData(VerticalReel3D.SortingOrderType.NONE, 7)]
    public void SymbolsOfADrumAreDrawnByTheirHeight(VerticalReel3D.SortingOrderType type, int order)
    {
        Symbol symbol = TestMachine.CreateSymbol("1");
        symbol.visualGroups[0].elements[0].sortingOrder = 7;
        VerticalReel3D.SetSortingOrder(type, symbol, 2.5f);
        Assert.Equal(order, symbol.visualGroups[0].elements[0].sortingOrder);
    }

    /// <summary>
    /// Only the spin section of the preset is enabled, so its speed of 40 reaches the reel while
    /// its bounceDuration of 9 must not. Index 1 lies past the single preset and changes nothing.
    /// </summary>
    [Fact]
    public void PresetsChangeOnlyTheirSections()
    {
        ReelGroup reels = TestMachine.CreateReels(r =>
        {
            VerticalReelSpinTranstion presets = r.GetReel(0)!.SceneObject.AddComponent<VerticalReelSpinTranstion>();
            presets.settings.Add(new() { enableSpin = true, spinSpeed = 40, bounceDuration = 9 });
        });
        VerticalReel reel = (VerticalReel)reels.GetReel(0)!;
        VerticalReelSpinTranstion presets = reel.GetComponent<VerticalReelSpinTranstion>()!;
        presets.Set(1);
        Assert.Equal(15, reel.spinSpeed);
        presets.Set(0);
        Assert.Equal((40, 0.3f), (reel.spinSpeed, reel.bounceDuration));
        presets.SetDefault();
        Assert.Equal(15, reel.spinSpeed);
    }

    /// <summary>
    /// With 0 columns the five reels form one centred row, 1.6 apart. With 2 columns they fill rows
    /// from the top, and the fifth stays in the left column instead of being centred.
    /// </summary>
    [Theory]
    [InlineData(0, "-3.2,0 -1.6,0 0,0 1.6,0 3.2,0")]
    [InlineData(2, "-0.8,3.5 0.8,3.5 -0.8,0 0.8,0 -0.8,-3.5")]
    public void LaysReelsOut(int columns, string places)
    {
        ReelGroup reels = TestMachine.CreateReels(r =>
        {
            VerticalReelGroupLayout layout = r.SceneObject.AddComponent<VerticalReelGroupLayout>();
            (layout.reelColumn, layout.spaceY, layout.onlyEditorMode, layout.reelOffsets) = (columns, 0.5f, false, [new Vector3(0, 0, 2)]);
        });
        Host.Step(3);
        IEnumerable<Vector3> found = reels.reelInfoList.Select(info => info.reel.Transform.LocalPosition);
        Assert.Equal(places, string.Join(' ', found.Select(place => FormattableString.Invariant($"{place.X:0.###},{place.Y:0.###}"))));
        Assert.Equal(2, reels.GetReel(0)!.Transform.LocalPosition.Z);
    }

    /// <summary>
    /// The object has to keep still before the spin, then stay within 0.5 of its authored x. The
    /// set keeps distinct places only, so at least 10 of them prove real movement.
    /// </summary>
    [Fact]
    public void WigglesWhileTheReelTurns()
    {
        ReelGroup reels = TestMachine.CreateReels(r =>
        {
            VerticalReelWiggle wiggle = r.GetReel(0)!.SceneObject.AddComponent<VerticalReelWiggle>();
            wiggle.targetObjects = [new SceneObject("Glow", r.Transform).Transform];
            wiggle.targetObjects[0].LocalPosition = new Vector3(5, 1, 0);
        });
        Transform glow = reels.Transform.FindChild("Glow")!;
        Host.Step(2);
        Assert.Equal(5, glow.LocalPosition.X);
        reels.StartSpin();
        HashSet<float> places = [];
        for (int i = 0; i < 60; i++)
        {
            Host.Step();
            places.Add(glow.LocalPosition.X);
            Assert.InRange(glow.LocalPosition.X, 4.5f, 5.5f);
        }
        Assert.InRange(places.Count, 10, 60);
    }

    VerticalReel3D CreateDrum()
    {
        // The new reel borrows the symbol pool of the plain one, so it is added before that one is
        // destroyed.
        ReelGroup reels = TestMachine.CreateReels(r =>
        {
            BaseReel plain = r.GetReel(0)!;
            r.reelInfoList[0].reel = TestMachine.AddReel<VerticalReel3D>(r.Transform, plain.symbolPool, 3);
            plain.SceneObject.DestroyNow();
        });
        Host.Step(2);
        return (VerticalReel3D)reels.GetReel(0)!;
    }
}
