/*
 * Checks how the screen system fits a picture to windows of other shapes, with bars where the
 * shape exceeds set limits, and how it turns the window between upright and lying. Most tests set
 * the limits through SetUp, change the host's screen size or orientation, and step a frame,
 * because layout and turning take effect then. They read the results from camera viewports, the
 * window size and the picture rectangle. Window sizes chosen by hand get their own cases, since
 * some must survive a turn and others must be swapped.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using static SlotGame.ScreenSystem.LetterBox;

public class ScreenTests : GameTest
{
    readonly ScreenSystem screen;

    public ScreenTests() => screen = ScreenSystem.Instance;

    /// <summary>
    /// At 2400x1080 the widest allowed picture is 1080 * 19.5 / 9 = 2340, leaving 60 pixels, so 30
    /// a side and 30 / 2400 = 0.0125. Shapes exactly on a limit, such as 2340x1080 and 2048x1536,
    /// get no bars. A square counts as lying and is cut to 4:3, 750 high with 125 above and below,
    /// while 900x1000 is upright and narrowed to 750.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, BoxMode.None, 0, 0, 0, 1, 1)]
    [InlineData(2400, 1080, BoxMode.Pillar, 30, 0.0125, 0, 0.975, 1)]
    [InlineData(2340, 1080, BoxMode.None, 0, 0, 0, 1, 1)]
    [InlineData(2048, 1536, BoxMode.None, 0, 0, 0, 1, 1)]
    [InlineData(1000, 1000, BoxMode.Letter, 125, 0, 0.125, 1, 0.75)]
    [InlineData(1080, 2400, BoxMode.Letter, 30, 0, 0.0125, 1, 0.975)]
    [InlineData(900, 1000, BoxMode.Pillar, 75, 0.0833, 0, 0.8333, 1)]
    public void BarsCoverWhatTheArtWasNotMadeFor(int width, int height, BoxMode mode, float bar, float x, float y, float viewWidth, float viewHeight)
    {
        Camera camera = New<Camera>();
        camera.SceneObject.AddComponent<LetterBoxCamera>();
        Assert.False(screen.IsLetterBoxActive());
        SetUp();
        Host.SetScreenSize(width, height);
        Host.Step();

        Assert.Equal((mode, mode != BoxMode.None), (screen.GetLetterBoxMode(), screen.IsLetterBoxActive()));
        Assert.Equal(bar, screen.GetLetterBoxSingleSize(), 0.01f);
        Rect view = camera.Viewport;
        Assert.Equal(new Vector4(x, y, viewWidth, viewHeight), Round(new Vector4(view.Min, view.Width, view.Height)));
        // The bars are cameras below the screen object, so their areas and the game's view must
        // add up to the whole window, with no gap or overlap.
        float covered = screen.GetComponentsInChildren<Camera>().Sum(c => c.Viewport.Width * c.Viewport.Height);
        Assert.Equal(1, covered + viewWidth * viewHeight, 0.001f);

        Host.SetScreenSize(1280, 720);
        Host.Step();
        Assert.Equal(new Rect(0, 0, 1, 1), camera.Viewport);
    }

    [Fact]
    public void ThePictureKeepsItsOrientationInAWindowOfTheOtherShape()
    {
        Camera camera = New<Camera>();
        camera.SceneObject.AddComponent<LetterBoxCamera>();
        SetUp();
        screen.SetLandscape();
        Host.Step();
        Host.SetScreenSize(720, 1280);
        Host.Step();
        // The asked orientation wins over the window's shape: a lying picture 720 wide is 720 * 3
        // / 4 = 540 high at the 4:3 limit.
        Assert.Equal((false, BoxMode.Letter, 540), (ScreenSystem.IsShownUpright, screen.GetLetterBoxMode(), MathF.Round(camera.Viewport.Height * 1280)));

        screen.SetPortrait();
        Host.Step();
        Host.SetScreenSize(1280, 720);
        Host.Step();
        Assert.Equal((true, BoxMode.Pillar, 540), (ScreenSystem.IsShownUpright, screen.GetLetterBoxMode(), MathF.Round(camera.Viewport.Width * 1280)));
    }

    /// <summary>Such as the shop over an upright machine in a maximised window.</summary>
    [Fact]
    public void AWindowThatWasWidenedByHandStaysSoWhileThePictureLiesDownAndStandsUpAgain()
    {
        Camera camera = New<Camera>();
        camera.SceneObject.AddComponent<LetterBoxCamera>();
        SetUp();
        screen.SetPortrait();
        Host.Step();
        Host.SetScreenSize(1920, 1080);
        Host.Step();
        // Viewport and window size are kept as one text, to compare the state after the picture
        // has lain down and stood up again.
        string upright = $"{camera.Viewport} {Screen.Size}";

        screen.SetLandscape();
        Host.Step();
        // Lying down needs no turn in a window that is wide already: the size stays and the bars
        // go.
        Assert.Equal((new Rect(0, 0, 1, 1), new Vector2(1920, 1080)), (camera.Viewport, Screen.Size));
        screen.SetPortrait();
        Host.Step();
        Assert.Equal(upright, $"{camera.Viewport} {Screen.Size}");

        screen.SetLandscape();
        Host.Step();
        // This size is given while the picture lies down, so it fits the picture, and the next
        // turn swaps its sides to 640x1100.
        Host.SetScreenSize(1100, 640);
        screen.SetPortrait();
        Host.Step();
        Assert.Equal(new Vector2(640, 1100), Screen.Size);
    }

    /// <summary>An upright machine in a maximised window: what adapts to the screen's shape goes by the picture between the bars.</summary>
    [Fact]
    public void ThePictureIsWhatTheBarsLeave()
    {
        Camera camera = New<Camera>();
        camera.SceneObject.AddComponent<LetterBoxCamera>();
        SetUp();
        Assert.Equal((new Rect(0, 0, 1280, 720), ResolutionType.L_16_9), (ScreenSystem.Picture, ResolutionBehaviour.GetResolutionType()));
        screen.SetPortrait();
        Host.Step();
        Host.SetScreenSize(1920, 1080);
        Host.Step();
        // The upright picture is 1080 * 3 / 4 = 810 wide, which leaves (1920 - 810) / 2 = 555 on
        // the left.
        Assert.Equal((new Rect(555, 0, 810, 1080), ResolutionType.P_4_3), (ScreenSystem.Picture, ResolutionBehaviour.GetResolutionType()));
        Assert.Equal(camera.Aspect, ScreenSystem.Picture.Width / ScreenSystem.Picture.Height, 0.001f);
    }

    /// <summary>Such as one that fills the left half of the monitor.</summary>
    [Fact]
    public void AWindowThatWasMadeNarrowByHandStaysSoFromSceneToScene()
    {
        Vector2 narrow = new(960, 1080);
        screen.SetLandscape();
        Host.Step();
        Host.SetScreenSize(960, 1080);
        // The window was made narrow against a lying picture, so it must keep its size through
        // each of these calls, whichever way the picture goes.
        foreach (Func<Routine> enter in (Func<Routine>[])[screen.SetLandscape, screen.SetPortrait, screen.SetLandscape])
        {
            enter();
            Host.Step();
            Assert.Equal(narrow, Screen.Size);
        }

        // The game itself gives the window the same size later.
        Host.SetScreenSize(1280, 720);
        screen.SetPortrait();
        Host.Step();
        Host.SetScreenSize(960, 1080);
        // Now 960x1080 suits the upright picture, so the earlier choice of that size no longer
        // holds the window, and its sides are swapped.
        screen.SetLandscape();
        Host.Step();
        Assert.Equal(new Vector2(1080, 960), Screen.Size);
    }

    [Fact]
    public void TheCamerasOfANewSceneLeaveRoomUnlessTheyAreMarked()
    {
        SetUp();
        Host.SetScreenSize(2400, 1080);
        // The source is static and outlives the test, so it is put back even when loading fails.
        Func<string, SceneObject?> source = Scenes.Source;
        try
        {
            Scenes.Source = _ => MakeScene();
            Scenes.Load("scene");
            Assert.True(Host.RunUntil(() => Scenes.Active == "scene"));
        }
        finally { Scenes.Source = source; }
        // Inactive cameras are included in the search. The sleeping one still has its full width,
        // the marked one is left alone, and only the plain one gives way to the bars.
        Assert.Equal("sleeping 1, free 1, plain 0.975", string.Join(", ", SceneObject.Find("scene")!
            .GetComponentsInChildren<Camera>(true).Select(c => FormattableString.Invariant($"{c.Name} {MathF.Round(c.Viewport.Width, 3)}"))));
        SceneObject.Find("scene")!.Transform.FindChild("sleeping")!.SceneObject.SetActive(true);
        // One more pixel of width makes the bars be laid out anew, and this time the woken camera
        // is included.
        Host.SetScreenSize(2401, 1080);
        Host.Step();
        Assert.NotEqual(1, SceneObject.Find("sleeping")!.GetComponent<Camera>()!.Viewport.Width);

        static SceneObject MakeScene()
        {
            SceneObject scene = SceneObject.Blueprint("scene");
            foreach (string name in (string[])["sleeping", "free", "plain"])
                new SceneObject(name, scene.Transform).AddComponent<Camera>();
            scene.Transform.GetChild(0).SceneObject.SetActive(false);
            scene.Transform.GetChild(1).SceneObject.AddComponent<IgnoreLetterBox>();
            return scene;
        }
    }

    /// <summary>
    /// The height stays 720 and the width follows the window: 720 * 2400 / 1080 = 1600, and 720 *
    /// 1080 / 2400 = 324.
    /// </summary>
    [Theory]
    [InlineData(2400, 1080, 1600, 720)]
    [InlineData(1080, 2400, 324, 720)]
    public void TheResolutionFollowsTheScreensShape(int width, int height, int askedWidth, int askedHeight)
    {
        Host.SetScreenSize(width, height);
        screen.SetResolution(1280, 720, ScreenSystem.ScreenMatchMode.Height);
        // Before Initialize the request has no effect, so it is made again afterwards.
        Assert.Equal(Vector2.Zero, screen.Resolution);
        screen.Initialize(false);
        screen.SetResolution(1280, 720, ScreenSystem.ScreenMatchMode.Height);
        Assert.Equal(new Vector2(askedWidth, askedHeight), screen.Resolution);
    }

    [Fact]
    public void TheScreenTurnsAtTheEndOfTheFrameAndTheLastWordCounts()
    {
        Routine turning = screen.SetPortrait();
        // The orientation changes at once, but the window keeps its old width until the frame is
        // over.
        Assert.Equal((true, 1280), (ScreenSystem.IsPortrait, Screen.Width));
        Host.Step();
        Assert.Equal((true, 720, 1280), (turning.IsDone, Screen.Width, Screen.Height));

        screen.SetLandscape();
        screen.SetPortrait();
        Host.Step();
        Assert.Equal((true, 720), (ScreenSystem.IsPortrait, Screen.Width));
        screen.SetLandscape();
        Host.Step();
        Assert.Equal((true, 1280), (ScreenSystem.IsLandscape, Screen.Width));
    }

    /// <summary>
    /// Two limits are for lying screens and two for upright ones; shapes between 4:3 and 19.5:9, or
    /// their upright counterparts, get no bars. Initialize comes first because requests made before
    /// it can be lost.
    /// </summary>
    void SetUp()
    {
        screen.Initialize(true);
        screen.SetLetterBox(
            new(Condition.Greater, new Vector2(19.5f, 9), BoxMode.Pillar),
            new(Condition.Less, new Vector2(4, 3), BoxMode.Letter),
            new(Condition.Less, new Vector2(9, 19.5f), BoxMode.Letter),
            new(Condition.Greater, new Vector2(3, 4), BoxMode.Pillar));
    }

    /// <summary>
    /// Four decimals let fractions such as 75 / 900 match the 0.0833 in the table by plain
    /// equality.
    /// </summary>
    static Vector4 Round(Vector4 v) => new(MathF.Round(v.X, 4), MathF.Round(v.Y, 4), MathF.Round(v.Z, 4), MathF.Round(v.W, 4));
}
