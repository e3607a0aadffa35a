/*
 * Checks in which order things are drawn, and what is joined, handed on or survived on the way.
 * Tests set up sprites, canvases, groups and cameras, draw a frame and compare the recorder's
 * story, the names in drawing order, with later ones lying on top. Several change one setting and
 * draw again, so a remembered order has to be renewed. The last one measures the memory of a
 * picture that doesn't change.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public sealed class DrawingOrderTests : DrawingTest
{
    /// <summary>
    /// A sprite is written as name, order and distance, with a layer if it isn't Default. They are
    /// created in the order given, which is the order that decides ties.
    /// </summary>
    [Theory]
    [InlineData("a b", "a 0 0; b 0 0", "what is equal keeps the order of the hierarchy")]
    [InlineData("b a", "a 0 0; b 0 5", "the farther one comes first")]
    [InlineData("a b", "a 0 -3; b 0 -3.05", "also close before the camera")]
    [InlineData("b a", "a 1 9; b 0 0", "the order counts before the distance")]
    [InlineData("b a c", "a -1 0; b -200 0; c 30100 50", "orders reach far to both sides")]
    [InlineData("a c b", "a 5 0; b 0 0 Front; c 6 9", "the layer counts before the order")]
    public void SpritesFollowLayerOrderAndDistance(string expected, string sprites, string rule)
    {
        SortingLayers.Define("Default", "Front");
        foreach (string[] words in sprites.Split("; ").Select(s => s.Split(' ')))
            Draw(words[0], null, int.Parse(words[1]), float.Parse(words[2], System.Globalization.CultureInfo.InvariantCulture), words.Length > 3 ? words[3] : "Default");
        // Frame runs before the message is built, so the story in it belongs to this frame.
        Assert.True(Frame() == expected, $"{rule}: {Recorder.Story}");
    }

    [Fact]
    public void InterfacesFollowTheHierarchy()
    {
        Transform canvas = NewCanvas().Transform;
        Image first = DrawImage("first", canvas);
        DrawImage("inner", first.Transform);
        DrawImage("last", canvas);
        Assert.Equal("first inner last", Frame());
        // The child moves along with its parent.
        first.Transform.SetAsLastSibling();
        Assert.Equal("last first inner", Frame());
        first.SceneObject.SetActive(false);
        Assert.Equal("last", Frame());
    }

    [Fact]
    public void CanvasesLieAmongTheSpritesByTheirOrder()
    {
        DrawImage("low", NewCanvas("low canvas", 1).Transform);
        DrawImage("high", NewCanvas("high canvas", 3).Transform);
        Draw("sprite", null, 2);
        Assert.Equal("low sprite high", Frame());
    }

    [Fact]
    public void ANestedCanvasTakesAPlaceOfItsOwnOnlyWhenItAsksForIt()
    {
        Transform canvas = NewCanvas(order: 10).Transform;
        // The order 20 has no effect until overrideSorting is set; until then the canvas is drawn
        // at its place in the hierarchy.
        Canvas nested = NewCanvas("nested", 20, canvas);
        DrawImage("in nested", nested.Transform);
        DrawImage("after", canvas);
        Assert.Equal("in nested after", Frame());
        nested.overrideSorting = true;
        Assert.Equal("after in nested", Frame());
        nested.Enabled = false;
        Assert.Equal("after", Frame());
    }

    [Fact]
    public void SpritesInACanvasLieWhereTheHierarchyPutsThemUnlessTheyHaveAnOrder()
    {
        Transform canvas = NewCanvas(order: 10).Transform;
        DrawImage("back", canvas);
        SpriteRenderer sprite = Draw("sprite", canvas);
        DrawImage("front", canvas);
        // The sprite's own order is 0, below the canvas's 10, yet it keeps its place between the
        // images. Only an order of its own, as 11 below, takes it out.
        Assert.Equal("back sprite front", Frame());
        sprite.SortingOrder = 11;
        Assert.Equal("back front sprite", Frame());
    }

    [Fact]
    public void AGroupIsDrawnAsOne()
    {
        SortingGroup group = new SceneObject("group").AddComponent<SortingGroup>();
        Draw("a", group.Transform, 100);
        Draw("b", group.Transform, -100);
        Draw("between", null, 1);
        // Inside the group the orders 100 and -100 count only against each other; towards
        // "between" the group counts as a whole, with order 0.
        Assert.Equal("b a between", Frame());
        group.sortingOrder = 2;
        Assert.Equal("between b a", Frame());
        group.Enabled = false;
        // Without the group each sprite counts by its own order: -100, 1, 100.
        Assert.Equal("b between a", Frame());
    }

    [Fact]
    public void CamerasDrawByDepthWhatTheirMasksShow()
    {
        // Masks have one bit for each layer: this camera shows layer 0 and the other layer 3, so
        // each sprite appears once.
        Camera.Mask = 1;
        Camera above = NewCamera("above", -5);
        above.Mask = 1 << 3;
        above.Viewport = new Rect(0.5f, 0, 0.5f, 1);
        Draw("near").SceneObject.Layer = 3;
        Draw("plain");
        // The lower depth, -5, is drawn first; raising it to 5 turns the order round.
        Assert.Equal("near plain", Frame());
        Assert.Equal([new Rect(640, 0, 640, 720), new Rect(0, 0, 1280, 720)], Recorder.Views);
        above.Depth = 5;
        Assert.Equal("plain near", Frame());
        above.Enabled = false;
        Assert.Equal("plain", Frame());
    }

    [Fact]
    public void PicturesAreDrawnBeforeTheScreenThatMayShowThem()
    {
        Camera inner = NewCamera("inner", 50);
        // Depth 50 alone would put this camera after the main one; its target moves it to the
        // front, as the screen may need the finished picture.
        inner.Target = new RenderTexture(64, 32);
        Draw("sprite");
        Frame();
        Assert.Equal([inner.Target, null], Recorder.Calls.Select(c => c.Target));
        Assert.Equal(new Rect(0, 0, 64, 32), Recorder.Views[0]);
    }

    [Fact]
    public void DrawingsOfOneLookShareACall()
    {
        Sprite shared = NewSprite("shared");
        for (int i = 0; i < 20; i++)
            Draw($"{i}").Sprite = shared;
        Draw("glow").Sprite = shared;
        // Additive drawing shows only as a zero opacity byte in the corners, so the glow needs no
        // call of its own.
        SceneObject.Find("glow")!.GetComponent<SpriteRenderer>()!.SharedMaterial = new Material { Additive = true };
        Assert.Equal("shared", Frame());
        // All 21 sprites, with four corners each, are in the one call.
        Assert.Equal(21 * 4, Recorder.Calls[0].Quads.Length);
        Assert.Equal(0u, Recorder.Calls[0].Quads[^1].Color >> 24);
    }

    [Fact]
    public void AMaterialOfItsOwnValuesIsHandedOn()
    {
        SpriteRenderer sprite = Draw("sprite");
        sprite.SharedMaterial = new Material { Shader = "fog" };
        MaterialOverrides own = new();
        own.SetColor("_FogColor", Color.Black);
        own.SetColor(Material.Tint, new Color(1, 0, 0, 0.5f));
        sprite.SetOverrides(own);
        Frame();
        DrawState state = Recorder.Calls[0].State;
        Assert.Equal(Color.Black, Material.Value(state.Material, state.Overrides, "_FogColor", default));
        // The tint goes into the corners, already multiplied by its opacity: red 1 * 0.5 and
        // opacity 0.5 both become 127, or 7f, with red in the lowest byte.
        Assert.Equal(0x7f00007fu, Recorder.Calls[0].Quads[0].Color);
        // The override belongs to the one renderer; the shared material must stay as it was.
        Assert.Equal(default, sprite.SharedMaterial.GetColor("_FogColor"));
    }

    [Fact]
    public void OneBrokenDrawingDoesNotSpoilThePicture()
    {
        Draw("before");
        MeshRenderer broken = new SceneObject("broken").AddComponent<MeshRenderer>();
        // The triangle points at corners 1 and 2, but there is only one, so drawing this mesh
        // fails.
        broken.mesh = new Mesh { positions = [Vector3.Zero], triangles = [0, 1, 2] };
        Draw("after");
        Assert.Equal("before after", Frame());
        Assert.Contains("broken", Assert.Single(TakeErrors()));
        // The next frame must draw the others again, so the failure left nothing half done.
        Assert.Equal("before after", Frame());
    }

    [Fact]
    public void ASteadyPictureTakesNoMemory()
    {
        Transform canvas = NewCanvas(order: 5).Transform;
        for (int i = 0; i < 50; i++)
        {
            // Orders 0 to 6 lie on both sides of the canvas's 5, so sprites and canvas have to be
            // sorted among each other.
            Draw($"sprite {i}", null, i % 7);
            DrawImage($"image {i}", canvas).SceneObject.AddComponent<ClipRect>();
        }
        Particles particles = new SceneObject("particles").AddComponent<Particles>();
        particles.rate = 100;
        Text text = new SceneObject("text", canvas, true).AddComponent<Text>();
        text.Content = "steady";
        Frame();
        // Lets the particles and the buffers reach their lasting size first, as growth at the
        // start isn't what is measured.
        Host.Step(300);
        Recorder.IsDeaf = true;
        Host.Step(10);
        // The limit comes to 200 for each of the 100 steps, so a new object for every one of the
        // hundred drawings would exceed it.
        Yardstick.AssertAllocates(100 * 200, () => Host.Step(100));
    }

    public override void Dispose()
    {
        // The layers are static; without this, "Front" would still be defined for later tests.
        SortingLayers.Define("Default");
        base.Dispose();
    }
}
