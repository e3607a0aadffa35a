/*
 * Checks how the layout components adapt to the shape of the screen. The first tests cover the
 * static rules that turn width and height into an aspect and a resolution class, and compare
 * classes. The others set a screen size on the host, build a component, let a frame pass with
 * Host.Step and read the resulting transform. Sizes must be set before that step, as it is the
 * frame that applies them.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using static SlotGame.ResolutionType;

public class LayoutTests : GameTest
{
    [Theory]
    [InlineData(1920, 1080, 1.7778f, L_16_9)]
    [InlineData(2340, 1080, 2.1667f, L_IPHONE_X)]
    [InlineData(1334, 750, 1.7787f, L_IPHONE)]
    [InlineData(1280, 800, 1.6f, L_16_10)]
    [InlineData(1000, 1000, 1, L_4_3)]
    [InlineData(1080, 2400, 0.45f, P_IPHONE_X)]
    [InlineData(720, 1280, 0.5625f, P_16_9)]
    [InlineData(1536, 2048, 0.75f, P_4_3)]
    [InlineData(900, 1000, 0.9f, P_4_3)]
    [InlineData(100, 0, 0, UNKNOWN)]
    public void EveryScreenHasAClass(float width, float height, float aspect, ResolutionType type)
    {
        // The aspect is rounded to four decimals: 1334 / 750 = 1.77867 becomes 1.7787, just enough
        // to tell L_IPHONE from L_16_9 at 1.7778. A square counts as landscape, and a height of 0
        // gives aspect 0 and no class.
        Assert.Equal(aspect, ResolutionBehaviour.CalcAspect(width, height));
        Assert.Equal(type, ResolutionBehaviour.GetResolutionType(new Vector2(width, height)));
    }

    [Theory]
    [InlineData(ComparisonType.Greater, true, false, false)]
    [InlineData(ComparisonType.GreaterOrEqual, true, true, false)]
    [InlineData(ComparisonType.Equal, false, true, false)]
    [InlineData(ComparisonType.LessOrEqual, false, true, true)]
    [InlineData(ComparisonType.Less, false, false, true)]
    public void ConditionsCompareByWidth(ComparisonType comparison, bool wider, bool same, bool narrower)
    {
        ResolutionBehaviour.Condition condition = new() { resolution = L_16_9, compareType = comparison };
        Assert.Equal([wider, same, narrower], new[] { 2f, 1.7778f, 1.5f }.Select(a => ResolutionBehaviour.IsMatchedCondition(a, condition)));
        // The same answers are expected when a class is given in place of an aspect: L_IPHONE is
        // slightly wider than L_16_9, L_3_2 narrower.
        Assert.Equal([wider, same, narrower], new[] { L_IPHONE, L_16_9, L_3_2 }.Select(t => ResolutionBehaviour.IsMatchedCondition(t, condition)));
    }

    [Theory]
    [InlineData(1280, 720, false, 0, 1)]
    [InlineData(1024, 768, false, 4, 0.5f)]
    [InlineData(1536, 1000, false, 0, 1)]
    [InlineData(1536, 1000, true, 2.1759f, 0.728f)]
    [InlineData(2436, 1125, true, 0, 1)]
    public void APresetOrSomethingInBetweenIsApplied(int width, int height, bool interpolate, float x, float scale)
    {
        Host.SetScreenSize(width, height);
        ResolutionTransform element = NewTransform(L_16_9);
        element.useInterpolation = interpolate;
        element.presets = [new() { condition = new() { resolution = L_4_3, compareType = ComparisonType.LessOrEqual }, localPos = new(4, 0, 0), localScale = new(0.5f) }];
        Host.Step();
        // At 1536 x 1000 the aspect is 1.536, which lies (1.7778 - 1.536) / (1.7778 - 1.3333) =
        // 0.544 of the way from the reference to the preset. Interpolated, x is 4 * 0.544 = 2.176
        // and the scale 1 - 0.5 * 0.544 = 0.728; otherwise the element keeps its own place.
        // Screens wider than the reference are not extrapolated.
        Assert.Equal((x, scale), (element.Transform.LocalPosition.X, element.Transform.LocalScale.X), Near);

        // While the screen stays the same, even EveryFrame does not write the values again, so a
        // scale set by other code lasts until an update is forced.
        element.Transform.LocalScale = new Vector3(7);
        Host.Step();
        Assert.Equal(7, element.Transform.LocalScale.X);
        element.UpdateElement(force: true);
        Assert.NotEqual(7, element.Transform.LocalScale.X);
    }

    [Fact]
    public void WithoutPresetsTheSizeFollowsTheAspect()
    {
        ResolutionTransform element = NewTransform(L_4_3), unknown = NewTransform(UNKNOWN);
        ResolutionBehaviour.SetFixedScreenSize(1600, 1000);
        Host.Step();
        // The scale is the actual aspect over the reference one, 1.6 / 1.3333 = 1.2. An UNKNOWN
        // reference offers nothing to divide by and leaves the scale at 1.
        Assert.Equal((1.2f, 1f), (element.Transform.LocalScale.X, unknown.Transform.LocalScale.X), Near);
        // The fixed size is set through a static method, not on one element, so it has to be taken
        // back.
        ResolutionBehaviour.ClearFixedScreenSize();

        // The component does not stay on an object that has no children.
        Assert.Null(New<Childless>().GetComponent<ResolutionTransform>());
    }

    [Theory]
    [InlineData(720, 1280, 6.4f, 1, -6.4f)]
    [InlineData(960, 1280, 4.8f, 0.75f, -4.45f)]
    [InlineData(1100, 1280, 4.1891f, 0.7309f, -3.8391f)]
    public void APortraitMachineIsDrawnTogetherOnWideScreens(int width, int height, float halfHeight, float scale, float y)
    {
        Host.SetScreenSize(width, height);
        PortraitSlot slot = New<PortraitSlot>();
        slot.executeType = ExecuteType.EveryFrame;
        slot.cam = New<Camera>();
        PortraitSlot.Element reels = new() { target = new SceneObject().Transform, minPosY = -100 };
        PortraitSlot.Element corner = new() { target = new SceneObject().Transform, anchor = PortraitSlot.Anchor.TR, pivot = Vector2.One, pixelSize = new(100), offset = new(-10, -20) };
        slot.elements = [reels, corner];
        Host.Step();
        // The visible width is held at 7.2 units: 6.4 * 0.5625, 4.8 * 0.75 and 4.1891 * 0.8594
        // each give a half width of 3.6. On the two wider screens the reels sit 0.35 above the
        // lower edge.
        Assert.Equal((halfHeight, scale), (slot.cam.HalfHeight, reels.target.LocalScale.X), Near);
        Assert.Equal((0, y), (reels.target.Position.X, reels.target.Position.Y), Near);
        // At 100 pixels a unit the offset of -10 is -0.1 and is not scaled, whereas half the
        // element's width is. At scale 0.75 that makes 0.5 - 0.1 - 0.375 = 0.025.
        Assert.Equal(0.5f - 0.1f - 0.5f * scale, corner.target.Position.X, 0.001f);

        // Unlike ResolutionTransform, the slot writes its values again on an unchanged screen, so
        // the foreign scale is gone after one frame.
        reels.target.LocalScale = new Vector3(3);
        Host.Step();
        Assert.Equal(scale, reels.target.LocalScale.X, 0.001f);
    }

    [Fact]
    public void EachOrientationHasItsOwnPlace()
    {
        ScreenOrienationTransform element = new SceneObject("ui", null, rect: true).AddComponent<ScreenOrienationTransform>();
        element.isUI = true;
        element.anchorMinP = element.anchorMaxP = Vector2.Zero;
        element.anchoredPosP = new Vector2(5, 6);
        element.localScaleP = new Vector3(2);
        // One element passes through all three sizes, so it must also find its way back. The
        // square takes the landscape values, left at their defaults; one more pixel of height
        // makes it portrait.
        foreach ((int width, int height, float scale, float x) in ((int, int, float, float)[])[(720, 1280, 2, 5), (1000, 1000, 1, 0), (720, 721, 2, 5)])
        {
            Host.SetScreenSize(width, height);
            Host.Step();
            Assert.Equal((scale, x), (element.Transform.LocalScale.X, element.RectTransform.AnchoredPosition.X));
        }
    }

    static bool Near((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) < 0.001f && MathF.Abs(a.Item2 - b.Item2) < 0.001f;

    static ResolutionTransform NewTransform(ResolutionType reference)
    {
        SceneObject holder = new("holder");
        // Without this child the ResolutionTransform added next would not remain.
        _ = new SceneObject("child", holder.Transform);
        ResolutionTransform element = holder.AddComponent<ResolutionTransform>();
        element.executeType = ExecuteType.EveryFrame;
        element.referenceResolution = reference;
        return element;
    }

    public class Childless : Component
    {
        protected override void Awake() => SceneObject.AddComponent<ResolutionTransform>();
    }
}
