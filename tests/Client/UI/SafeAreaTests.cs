/*
 * Checks that panels keep clear of notches, hand-set margins and letterbox bars, and that
 * SlotCanvasScaler gives the canvas the right size in units. Each case sets up the screen first,
 * then makes or changes a component, lets the host step and measures the result. Panels are mostly
 * measured by MarginsOf in screen pixels, whereas the scaler cases look at canvas units or at the
 * weight between width and height.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;
using Direction = SlotGame.UI.SafePanel.Direction;
using SafeMargin = SlotGame.UI.SafePanel.SafeMargin;

public sealed class SafeAreaTests : InterfaceTest
{
    /// <summary>Distances from the edges of the screen in pixels: left, bottom, right, top.</summary>
    string MarginsOf(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right, so two opposite points are
        // enough for all four margins of an upright rectangle.
        Vector3 min = Camera.WorldToScreen(corners[0]), max = Camera.WorldToScreen(corners[2]);
        return FormattableString.Invariant($"{min.X:0} {min.Y:0} {Screen.Width - max.X:0} {Screen.Height - max.Y:0}");
    }

    SafePanel NewPanel(Direction direction, bool onBothSides = true)
    {
        SafePanel panel = NewUi<SafePanel>(10, 10);
        (panel.direction, panel.onBothSides) = (direction, onBothSides);
        // The component exists before its fields are set, so a step must pass before the panel is
        // measured.
        Host.Step();
        return panel;
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2340, 1080)]
    [InlineData(1080, 1920)]
    [InlineData(1024, 768)]
    public void A_panel_keeps_clear_of_the_notch_on_every_screen(int width, int height)
    {
        Host.SetScreenSize(width, height);
        // The rectangle starts at (80, 20), reaches the right edge and ends 30 below the top,
        // which makes the margins 80 left, 20 bottom, 0 right and 30 top. With onBothSides the
        // larger of two opposite margins goes to both sides, so vertically 20 and 30 become 30 and
        // 30.
        Host.SetSafeArea(new Rect(80, 20, width - 80, height - 50));
        Assert.Equal("80 0 80 0", MarginsOf(NewPanel(Direction.Horizontal).RectTransform));
        Assert.Equal("80 0 0 0", MarginsOf(NewPanel(Direction.Horizontal, false).RectTransform));
        Assert.Equal("0 30 0 30", MarginsOf(NewPanel(Direction.Vertical).RectTransform));
        Assert.Equal("80 20 0 30", MarginsOf(NewPanel(Direction.All, false).RectTransform));
        Assert.Equal("0 0 0 0", MarginsOf(NewPanel(Direction.None).RectTransform));
    }

    [Fact]
    public void Panels_follow_the_screen_and_margins_set_by_hand()
    {
        SafePanel panel = NewPanel(Direction.Horizontal);
        Assert.Equal("0 0 0 0", MarginsOf(panel.RectTransform));
        // These margins are 40 on the left and 90 on the right. They are static and reach a panel
        // that already exists; as it still takes the larger one for both sides, it shows 90 and 90
        // until onBothSides is turned off below.
        SafePanel.SetCustomSafeArea(new SafeMargin(40, 90, 0, 0));
        Host.Step();
        Assert.Equal("90 0 90 0", MarginsOf(panel.RectTransform));
        panel.direction = Direction.All;
        panel.onBothSides = false;
        Host.SetScreenSize(1600, 720);
        Host.Step();
        Assert.Equal("40 0 90 0", MarginsOf(panel.RectTransform));
        SafePanel.SetDefaultSafeArea();
        Host.Step();
        Assert.Equal("0 0 0 0", MarginsOf(panel.RectTransform));
    }

    [Theory]
    [InlineData(80, "0.0000 1.0000")]
    [InlineData(150, "0.0250 0.9750")]
    public void Bars_around_the_picture_count_as_margins(int notch, string anchors)
    {
        Host.SetScreenSize(2000, 720);
        Host.SetSafeArea(new Rect(notch, 0, 2000 - notch, 720));
        ScreenSystem.Instance.Initialize(false);
        // A screen of 2000 by 720 is wider than the 1800 by 720 allowed, which leaves bars of 100
        // on either side. A notch of 80 lies within the bar and costs nothing; one of 150 reaches
        // 50 into the picture, and 50 / 2000 moves both anchors by 0.025.
        ScreenSystem.Instance.SetLetterBox(new ScreenSystem.LetterBox(
            ScreenSystem.LetterBox.Condition.Greater, new Vector2(1800, 720), ScreenSystem.LetterBox.BoxMode.Pillar));
        RectTransform rect = NewPanel(Direction.Horizontal).RectTransform;
        Assert.Equal(anchors, FormattableString.Invariant($"{rect.AnchorMin.X:0.0000} {rect.AnchorMax.X:0.0000}"));
    }

    [Theory]
    [InlineData(1280, 720, SlotOrientationType.Landscape, 1280, 720)]
    [InlineData(1920, 1080, SlotOrientationType.Landscape, 1280, 720)]
    [InlineData(2340, 1080, SlotOrientationType.Landscape, 1560, 720)]
    [InlineData(1024, 768, SlotOrientationType.Landscape, 1280, 960)]
    [InlineData(720, 1280, SlotOrientationType.Portrait, 720, 1280)]
    [InlineData(1080, 2340, SlotOrientationType.Portrait, 720, 1560)]
    [InlineData(1536, 2048, SlotOrientationType.Portrait, 773.7f, 1031.6f)]
    public void The_interface_of_a_machine_fits_the_screen(int width, int height, SlotOrientationType orientation, float unitsWide, float unitsHigh)
    {
        Host.SetScreenSize(width, height);
        SlotCanvasScaler scaler = Canvas.SceneObject.AddComponent<SlotCanvasScaler>();
        // Landscape takes the smaller of the two ratios to 1280 by 720: 1024 by 768 gives 0.8 and
        // 1.07, so the canvas is 1024 / 0.8 = 1280 by 960. An upright 1536 by 2048 blends 2.133
        // and 1.6 with weight 0.25 as powers, 2.133^0.75 * 1.6^0.25 = 1.985, hence 773.7 units
        // across.
        scaler.SetOrientation(orientation);
        Host.Step(2);
        Near(unitsWide, Canvas.RectTransform.Size.X, 0.1f);
        Near(unitsHigh, Canvas.RectTransform.Size.Y, 0.1f);
    }

    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(0.5625f, 0)]
    [InlineData(0.65625f, 0.125f)]
    [InlineData(0.75f, 0.25f)]
    [InlineData(1.5f, 0.25f)]
    public void Upright_the_height_counts_more_the_wider_the_screen(float aspect, float weight) =>
        Near(weight, SlotCanvasScaler.GetPortraitMatchWidthOrHeight(aspect, new Vector2(720, 1280), 0.25f), 1e-5f);

    [Fact]
    public void A_scaler_follows_the_window_and_is_gone_without_a_canvas()
    {
        SlotCanvasScaler scaler = Canvas.SceneObject.AddComponent<SlotCanvasScaler>();
        scaler.SetReferenceSize(1000, 500);
        Host.Step(2);
        Near(1000, Canvas.RectTransform.Size.X);
        Host.SetScreenSize(500, 500);
        Host.Step(2);
        Assert.Equal(new Vector2(1000, 1000), Canvas.RectTransform.Size);
        // This scaler sits on an object without a canvas and has to remove itself within one step.
        SlotCanvasScaler lost = New<SlotCanvasScaler>();
        Host.Step();
        Assert.True(lost.IsDestroyed);
    }

    /// <summary>The bars beside an upright picture change a moment after the window.</summary>
    [Fact]
    public void A_scaler_goes_by_the_picture_when_a_window_is_no_longer_maximised()
    {
        ScreenSystem.Instance.Initialize(true);
        ScreenSystem.Instance.SetLetterBox(new ScreenSystem.LetterBox(ScreenSystem.LetterBox.Condition.Greater, new Vector2(3, 4), ScreenSystem.LetterBox.BoxMode.Pillar));
        ScreenSystem.Instance.SetPortrait();
        Host.Step();
        Canvas.camera!.SceneObject.AddComponent<LetterBoxCamera>();
        SlotCanvasScaler scaler = Canvas.SceneObject.AddComponent<SlotCanvasScaler>();
        scaler.SetOrientation(SlotOrientationType.Portrait);
        // Aspects from 0.75 upward share one weight, so the turn to 1080 by 1920 and back is what
        // changes it. The expected value comes from the camera's aspect, not the window's, and
        // three steps leave time for the bars to settle first.
        foreach ((int width, int height) in ((int, int)[])[(1920, 1080), (1280, 960), (1080, 1920), (1920, 1080)])
        {
            Host.SetScreenSize(width, height);
            Host.Step(3);
            Near(SlotCanvasScaler.GetPortraitMatchWidthOrHeight(Canvas.camera.Aspect, new Vector2(720, 1280), scaler.matchWidthOrHeight_4_3), scaler.canvasScaler!.matchWidthOrHeight, 1e-4f);
        }
    }
}
