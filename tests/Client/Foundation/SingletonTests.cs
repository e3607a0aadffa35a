/*
 * Covers the kinds of singleton: scene services under a shared root, services found in the scene,
 * canvas layers and plain objects. The tests follow an instance from its first request through
 * release or destruction to its replacement, and check that quitting forbids new ones until a
 * restart. The small nested classes exist to give each base class a concrete type.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;

public class SingletonTests : GameTest
{
    [Fact]
    public void ServicesShareOneKeptRootAndAreMadeAnewWhenGone()
    {
        Service first = Service.Instance;
        // Moving Other to the front shows that a service is not found by its place under the root.
        Other.Instance.Transform.SetAsFirstSibling();
        Assert.Same(first, Service.Instance);
        Assert.Equal(2, Assert.Single(SceneObject.FindAll<Transform>(), t => t.Name == "SingletonObjects").ChildCount);

        first.Release();
        Assert.False(Service.IsActive);
        Assert.NotSame(first, Service.Instance);

        // Destroying the root takes its services along. InstanceOrNull only looks, while Instance
        // builds both the service and the root again.
        Service.Instance.Transform.Root.SceneObject.DestroyNow();
        Assert.Null(Service.InstanceOrNull);
        Assert.True(Service.Instance.Exists());
        Assert.Equal("SingletonObjects", Service.Instance.Transform.Root.Name);
    }

    [Fact]
    public void NothingIsMadeOnceTheProgramEndsAndAllIsForgottenForTheNextRun()
    {
        Service service = Service.Instance;
        Plain plain = Plain.Instance;
        Host.Quit();
        // After quitting, an existing service is still handed out; once it is destroyed, null
        // comes back instead of a new one.
        Assert.Same(service, Service.Instance);
        service.SceneObject.DestroyNow();
        Assert.Null(Service.Instance);
        Assert.Null(Located.Instance);

        Restart();
        Assert.False(Service.IsActive);
        Assert.NotNull(Service.Instance);
        Assert.NotSame(plain, Plain.Instance);
        Assert.NotNull(Located.Instance);
    }

    [Fact]
    public void AServiceThatAsksForItselfWhileItIsMadeIsToldSo()
    {
        Assert.True(Circular.Instance.Exists());
        // Awake asks for Instance before the outer request has returned. That must end in one
        // reported error, not in endless creation.
        Assert.Contains("while it is being made", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void ALocatedServiceIsTakenFromTheScene()
    {
        Located placed = New<Located>("placed");
        New<Located>("second");
        Assert.Same(placed, Located.Instance);

        foreach (Located located in SceneObject.FindAll<Located>())
            located.SceneObject.DestroyNow();
        // With none left in the scene, one is made and named after its type.
        Assert.Equal("(singleton) " + typeof(Located).FullName, Located.Instance.Name);
    }

    /// <summary>
    /// The window is 4:3 and a unit is 100 pixels. Matching the height gives 720 / 100 / 2 = 3.6;
    /// matching the width gives 12.8 units across, so 12.8 / (4 / 3) / 2 = 4.8.
    /// </summary>
    [Theory]
    [InlineData(ScreenMatchMode.Expand, 3.6f, CanvasMatchMode.Expand, 1)]
    [InlineData(ScreenMatchMode.Height, 3.6f, CanvasMatchMode.WidthOrHeight, 1)]
    [InlineData(ScreenMatchMode.Width, 4.8f, CanvasMatchMode.WidthOrHeight, 0)]
    public void ALayerIsBuiltOnce(ScreenMatchMode match, float halfHeight, CanvasMatchMode scaling, float weight)
    {
        Host.SetScreenSize(960, 720);
        Layers.Define(30, "Top");
        Layer layer = Layer.Instance;
        layer.Initialize("Top", 1280, 720, match, 100, 50);
        // A second Initialize must change nothing, so the expected values below are those of the
        // first.
        layer.Initialize("Other", 100, 100, match, 1, 1);

        Assert.Equal((halfHeight, 1 << 30, 50f), (MathF.Round(layer.Camera.HalfHeight, 4), layer.Camera.Mask, layer.Camera.Depth));
        Assert.Equal(("Top", "Top", 30), (layer.DefaultLayer, layer.Canvas.sortingLayer, layer.Canvas.SceneObject.Layer));
        CanvasScaler scaler = layer.Canvas.GetComponent<CanvasScaler>()!;
        Assert.Equal((scaling, weight), (scaler.matchMode, scaler.matchWidthOrHeight));
        Assert.Equal(2, layer.Transform.ChildCount);

        layer.Interactable = false;
        Assert.False(layer.Canvas.GetComponent<HitTester>()!.Enabled);
    }

    public class Service : SceneSingleton<Service>;

    public class Other : SceneSingleton<Other>;

    public class Circular : SceneSingleton<Circular>
    {
        protected override void Awake() => Instance.Release();
    }

    public class Located : LocatedSingleton<Located>;

    public class Layer : CanvasSingleton<Layer>;

    public class Plain : Singleton<Plain>
    {
        /// <summary>
        /// The private constructor keeps others from making one and rules out a new() constraint,
        /// so the base has to reach it another way.
        /// </summary>
        Plain() { }
    }
}
