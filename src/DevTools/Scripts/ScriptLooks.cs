/*
 * Builds a small page or world around each test script and collects the templates in one bundle,
 * whose name is the first half of the scene names. Pages come from Page, which adds a hint; worlds
 * come from Template.World or a blueprint, and Stage gives some of them a camera and something to
 * look at. Each builder makes the parts that its script works on and assigns them to the script's
 * public fields, so a script that gains a required field needs it set here.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro.Lobby;
using Nibo;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Something for each small script to work on: <c>--scene test_scripts/ListViewTest</c>.</summary>
public static class ScriptLooks
{
    public static readonly ContentBundle Bundle = new("test_scripts", bundle =>
    {
        // A script gets a scene from this bundle only if its builder is called here. The array is
        // typed as Component because the builders return different types.
        foreach (Component template in (Component[])[Percentage(), States(), Ring(), Link(), IdleTimer(), Lists(), Counter(), Paths(), FreeCamera(), Orbit()])
            bundle.Add(template);
    });

    static T Page<T>(string hint) where T : Component, new() => Template.Ui<T>().With(page => page.Label(hint).At(0, 320));

    static TestUpdatingFloat Percentage() => Page<TestUpdatingFloat>("Each press adds half a hundredth").With(page =>
    {
        page.presecuredValueText = page.Number("100.00%", 72);
        page.Button("ADD").At(0, -120).Click(page.Do);
    });

    static StateQueueTest States() => Page<StateQueueTest>("A queues B (1 s) and C (5 s)").With(page => page.Button("RUN").Click(page.Run));

    /// <summary>
    /// EffectRotate sits on the ring, whose Image it looks up on its own object, so the page is
    /// built on a CanvasGroup and has to be given the script's name by hand.
    /// </summary>
    static Transform Ring() => Page<CanvasGroup>("Hold the right arrow").With(page => page.Picture(Art.Icon("ring-buoy", 300)).Named("ring").With(ring =>
    {
        // A faint copy that isn't filled, so the whole ring can be seen while the fill is at 0.
        page.Picture(ring.Sprite!, "empty").Tinted(Color.White.WithAlpha(0.2f));
        ring.Type = ImageType.Filled;
        ring.FillAmount = 0;
        // EffectRotate finds this child by its name in Start, so the two strings must stay the
        // same.
        ring.Picture(Art.Star(), "EndEffect");
        ring.Add<EffectRotate>();
    })).Named(nameof(EffectRotate)).Transform;

    static DeepLinkHanlder Link() => Page<DeepLinkHanlder>("A link is shown for three seconds").With(page =>
    {
        // The empty words provide the Text that MakePopup looks for among the popup's children.
        page.GoPopup = page.Picture(Art.Panel(), 800, 120).With(panel => panel.Words("", 760, 100)).Hidden().SceneObject;
        page.Button("RECEIVE").At(0, -160).Click(page.OnReceiveDeeplink, "pelmora://fanpage?link_key=welcome");
    });

    static TestNoActionTimer IdleTimer() => Page<TestNoActionTimer>("Touch nothing for ten seconds").With(page =>
    {
        page.noActionTimer = page.Add<NoActionTimer>();
        page.noActionTimer.onTimeout.Bind(page.Title("TIME IS UP").Hidden().SceneObject, nameof(SceneObject.SetActive), true);
        // Has nothing to show and needs no fields, so it can share this page.
        page.Add<TestGeneralKMB>();
    });

    static ListViewTest Lists() => Page<ListViewTest>("Q and W step; A slows down, S ends that").With(page =>
    {
        page.listViewHor = page.List<ListView>(800, 140, sideways: true).At(-180, 120);
        page.listViewHorRec = page.List<RecyclerListView>(800, 140, sideways: true).At(-180, -120);
        page.listViewVer = page.List<ListView>(280, 560).At(420, -20);
        // Must be set before Item is called below, because Item puts its templates in here.
        RectTransform templates = page.Templates();
        page.itemHor1 = Item(140, 140);
        page.itemVer1 = Item(280, 90);

        RectTransform Item(float width, float height) => templates.Patch(ToolParts.Lit).Sized(width, height).With(item => item.Caption("", 36)).RectTransform;
    });

    static NumberCounterTest Counter() => Page<NumberCounterTest>("T counts, Y breaks off, U completes").With(page => page.shown = page.Number("1000", 72));

    static BezierEffectTest Paths() => Template.World<BezierEffectTest>().With(world =>
    {
        world.Letters("V, B and N let coins fly").At(0, 320);
        world.effect_1_startPos = world.Sprite(Art.Chest(true)).At(-300, -180).Transform;
        world.effect_1_endPos = world.Sprite(Art.Star()).At(380, 220).Transform;
        world.effect_1_follower_ref = world.Child<Transform>("follower").With(coin => coin.Sprite(Art.Coin(48), 1).Turning()).Hidden();
    });

    /// <summary>
    /// The camera scripts sit on the camera and not on the root, so the root is a plain object that
    /// is named after one of them.
    /// </summary>
    static Transform FreeCamera() => SceneObject.Blueprint(nameof(CameraMovement)).Transform.With(world =>
    {
        Camera camera = Stage(world, "W, A, S, D and the mouse");
        camera.Add<CameraMovement>();
        camera.Add<CameraRotation>();
        Canvas canvas = world.Box("canvas").Add<Canvas>();
        canvas.camera = camera;
        canvas.planeDistance = 1;
        canvas.Add<HitTester>();
        canvas.Button("PICTURE").Pinned(Side.Bottom, 0, 20).Click(camera.Add<CameraScreenshot>().TakeScreenshot);
        // The star starts level with the pearl. At 45 degrees and an unchanged distance it ends up
        // about 0.71 of that distance across and as much above.
        TestAngleToRatio raised = world.Add<TestAngleToRatio>();
        raised.source = world.Sprite(Art.Pearl()).At(-300, 0).Transform;
        raised.target = world.Sprite(Art.Star()).At(-150, 0).Transform;
        // A pitch of 80 is beyond the script's limit of 30, which gives it something to ease back.
        world.Add<TestAngleLimit>().targetObject = world.Sprite(Art.Coin(128)).At(300, 0).Transform.With(coin => coin.LocalEuler = new Vector3(80, 0, 0));
    });

    static OceanCameraTest Orbit() => Template.World<OceanCameraTest>().With(world =>
    {
        world.oceanCamera = Stage(world, "Q, A, S, V, D, F, G").Add<OceanCamera>();
        world.target = world.Sprite(Art.Star()).At(200, 0).Transform;
    });

    /// <summary>A camera with depth in front of the showroom's, and something to look at.</summary>
    static Camera Stage(Component world, string hint)
    {
        world.Letters(hint).At(0, 160);
        world.Sprite(Art.Chest(false));
        Camera camera = world.Child<Camera>("camera");
        camera.Orthographic = false;
        camera.Depth = 1;
        camera.Background = Color.Hex("0a3a6e");
        camera.Transform.LocalPosition = new Vector3(0, 0, -6);
        return camera;
    }
}
