/*
 * Lets tests check what the engine draws, and in which order, without a window. DrawingRecorder
 * stands in as the world's graphics and keeps a Call for each Draw, along with the views that were
 * set. DrawingTest installs it, adds a camera and offers helpers that build sprites, canvases and
 * images named after their textures. A test builds its scene, calls Frame to run one step and
 * compares the returned Story, in which those names appear.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

/// <summary>Takes the place of a window and notes what it is asked to draw.</summary>
sealed class DrawingRecorder : IGraphics
{
    public sealed record Call(string What, Vertex[] Quads, DrawState State, RenderTexture? Target)
    {
        /// <summary>
        /// Starts from the largest float so that the first vertex replaces it; a call without
        /// vertices would return that start value.
        /// </summary>
        public Vector2 Min => Quads.Aggregate(new Vector2(float.MaxValue), (m, v) => Vector2.Min(m, new Vector2(v.Position.X, v.Position.Y)));

        public Vector2 Max => Quads.Aggregate(new Vector2(float.MinValue), (m, v) => Vector2.Max(m, new Vector2(v.Position.X, v.Position.Y)));

        /// <summary>0 to 255.</summary>
        public int Alpha => (int)(Quads[0].Color >> 24);
    }

    /// <summary>
    /// Remembered between calls because Draw isn't told its target; each Call notes the one set
    /// last.
    /// </summary>
    RenderTexture? target;

    public List<Call> Calls { get; } = [];

    public List<Rect> Views { get; } = [];

    /// <summary>The names of the drawn textures in their order; masks in brackets.</summary>
    public string Story => string.Join(' ', Calls.Select(c => c.State.MaskMode == MaskMode.Write ? $"[{c.What}]" : c.What));

    /// <summary>Counts alone, so that a test of memory doesn't measure the notes.</summary>
    public bool IsDeaf { get; set; }

    public void Forget()
    {
        Calls.Clear();
        Views.Clear();
    }

    public void SetTarget(RenderTexture? next) => target = next;

    public void SetView(Rect viewport, in Matrix4x4 worldToClip)
    {
        if (!IsDeaf)
            Views.Add(viewport);
    }

    public void Clear(Color color) { }

    public void ClearMasks() { }

    public void Draw(ReadOnlySpan<Vertex> quads, in DrawState state)
    {
        if (!IsDeaf)
            Calls.Add(new Call(state.Texture?.Name ?? "plain", quads.ToArray(), state, target));
    }

    /// <summary>
    /// Blank pixels of four bytes each, enough for callers that depend on the length alone.
    /// </summary>
    public byte[] ReadPixels(RenderTexture? source, int x, int y, int width, int height) => new byte[width * height * 4];
}

/// <summary>A world with one camera whose drawing is recorded.</summary>
public abstract class DrawingTest : EngineTest
{
    protected DrawingTest()
    {
        // Has to come before anything is drawn; the base constructor has already made the Host.
        Host.World.Graphics = Recorder;
        Camera = NewCamera("camera", 0);
    }

    private protected DrawingRecorder Recorder { get; } = new();

    protected Camera Camera { get; }

    protected static Camera NewCamera(string name, float depth)
    {
        Camera camera = new SceneObject(name).AddComponent<Camera>();
        // Set back along Z so that pictures near z = 0 lie in front of it.
        camera.Transform.Position = new Vector3(0, 0, -100);
        camera.Depth = depth;
        return camera;
    }

    /// <summary>A white square of one unit, or 100 in a user interface.</summary>
    protected static Sprite NewSprite(string name)
    {
        byte[] pixels = new byte[100 * 100 * 4];
        // 255 in all four channels is opaque white, so a recorded colour comes from the renderer's
        // tint and not from the texture.
        pixels.AsSpan().Fill(255);
        return new Sprite(new Texture(100, 100, pixels) { Name = name }, new Rect(0, 0, 100, 100));
    }

    protected static SpriteRenderer Draw(string name, Transform? parent = null, int order = 0, float z = 0, string layer = "Default")
    {
        SpriteRenderer picture = new SceneObject(name, parent).AddComponent<SpriteRenderer>();
        picture.Transform.LocalPosition = new Vector3(0, 0, z);
        (picture.Sprite, picture.SortingOrder, picture.SortingLayer) = (NewSprite(name), order, layer);
        return picture;
    }

    protected Canvas NewCanvas(string name = "canvas", int order = 0, Transform? parent = null)
    {
        Canvas canvas = new SceneObject(name, parent, true).AddComponent<Canvas>();
        canvas.sortingOrder = order;
        // A canvas without a parent gets the camera and the scaler; a nested one is left to its
        // parent's.
        if (parent is null)
        {
            canvas.camera = Camera;
            canvas.SceneObject.AddComponent<CanvasScaler>();
            // Lays the canvas out now, so that a test can place children before the first step.
            Canvas.ForceUpdate();
        }
        return canvas;
    }

    protected static Image DrawImage(string name, Transform parent, float x = 0, float y = 0, float size = 100)
    {
        Image image = new SceneObject(name, parent, true).AddComponent<Image>();
        image.Sprite = NewSprite(name);
        (image.RectTransform.AnchoredPosition, image.RectTransform.SizeDelta) = (new Vector2(x, y), new Vector2(size));
        return image;
    }

    protected string Frame()
    {
        // Forgetting first limits the story to this one step.
        Recorder.Forget();
        Host.Step();
        return Recorder.Story;
    }
}
