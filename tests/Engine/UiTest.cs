/*
 * Sets up a canvas with camera, scaler and hit tester for interface tests, and gives them helpers
 * to make rectangles, read their places and compare numbers. A derived test calls NewRect, New or
 * NewText, then steps the Host that it inherits. A step draws into the RecordedPicture that the
 * constructor hands to the world, where tests read corners and textures instead of pixels. Texts
 * use the font made in code, which keeps the expected numbers the same everywhere.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

/// <summary>A canvas of 1280 x 720 before its own camera.</summary>
public abstract class UiTest : EngineTest
{
    /// <summary>
    /// The test runner makes a new instance for each case, so no case sees the canvas or picture of
    /// another. The canvas is updated once before the test adds its rectangles.
    /// </summary>
    protected UiTest()
    {
        Font.Default = UiTestFont.Shared;
        Camera = new SceneObject("camera").AddComponent<Camera>();
        SceneObject root = new("canvas");
        Canvas = root.AddComponent<Canvas>();
        Canvas.camera = Camera;
        Scaler = root.AddComponent<CanvasScaler>();
        root.AddComponent<HitTester>();
        Canvas.ForceUpdate();
        Host.World.Graphics = Picture;
    }

    /// <summary>What the last frame drew.</summary>
    protected RecordedPicture Picture { get; } = new();

    protected Camera Camera { get; }

    protected Canvas Canvas { get; }

    protected CanvasScaler Scaler { get; }

    protected RectTransform NewRect(string name, float width, float height, Transform? parent = null)
    {
        // The last argument asks for a RectTransform, without which the cast would fail. Without a
        // parent the rectangle hangs on the canvas.
        RectTransform rect = (RectTransform)new SceneObject(name, parent ?? Canvas.Transform, true).Transform;
        rect.SizeDelta = new Vector2(width, height);
        return rect;
    }

    protected T New<T>(float width, float height, Transform? parent = null, float x = 0, float y = 0) where T : Component, new()
    {
        RectTransform rect = NewRect(typeof(T).Name, width, height, parent);
        // The position is relative to the middle of the parent, not to the corner that PlaceOf
        // counts from.
        rect.AnchoredPosition = new Vector2(x, y);
        return rect.SceneObject.AddComponent<T>();
    }

    protected Text NewText(string content, float width = 200, float height = 100, Transform? parent = null)
    {
        Text text = New<Text>(width, height, parent);
        text.Font = UiTestFont.Shared;
        text.FontSize = 20;
        text.Content = content;
        return text;
    }

    /// <summary>The rectangle's place in its parent from the upper left corner, as "x,y width x height".</summary>
    protected static string PlaceOf(RectTransform rect)
    {
        RectTransform parent = (RectTransform)rect.Parent!;
        // Goes through world space, so the result doesn't depend on anchors or pivots. Local y
        // grows upwards, hence YMax here and the subtraction below: in a parent of 200 x 100, the
        // corner (-90, 46) becomes "10,4". The rectangle needs a RectTransform as parent.
        Vector3 corner = parent.InverseTransformPoint(rect.TransformPoint(new Vector3(rect.Rect.XMin, rect.Rect.YMax, 0)));
        return $"{Whole(corner.X - parent.Rect.XMin)},{Whole(parent.Rect.YMax - corner.Y)} {Whole(rect.Size.X)}x{Whole(rect.Size.Y)}";

        // Rounds to tenths, so 32.5 stays. Adding 0 turns a negative zero into a plain one, which
        // would otherwise print as "-0".
        static string Whole(float value) => (MathF.Round(value * 10) / 10 + 0f).ToString(global::System.Globalization.CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// The tolerance grows with the expected number: 0.001 at 0, but 0.101 at 100.
    /// </summary>
    protected static void Near(float expected, float actual) => Assert.InRange(actual, expected - 1e-3f * (1 + MathF.Abs(expected)), expected + 1e-3f * (1 + MathF.Abs(expected)));

    protected static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 1e-3f * (1 + expected.Length()), $"expected {expected}, was {actual}");

    protected static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f * (1 + expected.Length()), $"expected {expected}, was {actual}");
}

/// <summary>Keeps the corners and textures that a frame was drawn with, and no pixels.</summary>
public sealed class RecordedPicture : IGraphics
{
    /// <summary>
    /// The corners drawn since the last SetView. What lies behind them in the array is left from
    /// earlier frames.
    /// </summary>
    int count;

    public Vertex[] Corners { get; } = new Vertex[1 << 16];

    /// <summary>
    /// A view of the live array, which the next frame overwrites.
    /// </summary>
    public ReadOnlySpan<Vertex> Drawn => Corners.AsSpan(0, count);

    /// <summary>
    /// Grows over all frames, as SetView doesn't empty it. A test that wants the textures of some
    /// frames clears it itself.
    /// </summary>
    public HashSet<Texture> Textures { get; } = [];

    /// <summary>How often the textures drawn so far were written to.</summary>
    public int TextureChanges => Textures.Sum(t => t.Version);

    public void SetTarget(RenderTexture? target) { }

    /// <summary>
    /// Each view starts the record anew, so after several views just the last one remains.
    /// </summary>
    public void SetView(Rect viewport, in Matrix4x4 worldToClip) => count = 0;

    public void Clear(Color color) { }

    public void ClearMasks() { }

    public void Draw(ReadOnlySpan<Vertex> quads, in DrawState state)
    {
        // Copies, because a span is valid only during the call. More than 65536 corners in one
        // view throw here.
        quads.CopyTo(Corners.AsSpan(count));
        count += quads.Length;
        if (state.Texture is not null)
            Textures.Add(state.Texture);
    }

    public byte[] ReadPixels(RenderTexture? source, int x, int y, int width, int height) => new byte[width * height * 4];
}
