namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>A picture still to be drawn. Its name stands for all that it depends on: two of the same name are drawn once.</summary>
/// <param name="Width">In units of the reference screen, like everything that is drawn into it.</param>
public sealed record Picture(string Name, float Width, float Height, Action<SKCanvas> Draw)
{
    /// <summary>Whether this thread only notes drawing commands for a digest.</summary>
    [field: ThreadStatic]
    internal static bool IsNoted { get; private set; }

    /// <summary>The edges that keep their size when it is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>0 to 1 from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Pixels for each unit, so that it stays sharp in a large window.</summary>
    public float Density { get; init; } = 1.5f;

    /// <summary>Without any transparency, like a background; it gets a texture of its own.</summary>
    public bool IsOpaque { get; init; }

    /// <summary>Fills any length without a seam, so it gets a texture of its own as well.</summary>
    public bool Repeats { get; init; }

    /// <summary>Seen from near and far, so it gets a whole texture of its own, with smaller copies.</summary>
    public bool Mipmaps { get; init; }

    /// <summary>Drawn by the recipes of this folder, whose code has a version of its own.</summary>
    internal bool IsRecipe { get; init; }

    /// <summary>What decides on the result beside the name and the recipes.</summary>
    internal string Signature => FormattableString.Invariant(
        $"{Name} {Width} {Height} {Border} {Pivot} {Density} {IsOpaque} {Repeats} {Mipmaps} {(IsRecipe ? "" : Fingerprint().ToString())}");

    /// <summary>
    /// A digest of the drawing commands. Noting them takes a fraction of the time of drawing, and tells exactly whether an edit,
    /// wherever it was made, has touched this picture.
    /// </summary>
    ContentHash Fingerprint()
    {
        using SKPictureRecorder recorder = new();
        bool wasNoted = IsNoted;
        IsNoted = true;
        try { Draw(recorder.BeginRecording(SKRect.Create(Width, Height))); }
        finally { IsNoted = wasNoted; }
        using SKPicture commands = recorder.EndRecording();
        using SKData data = commands.Serialize();
        return ContentHash.Of(data.AsSpan());
    }

    internal int PixelWidth => (int)MathF.Ceiling(Width * Density);

    internal int PixelHeight => (int)MathF.Ceiling(Height * Density);

    /// <summary>The sprite as it will be, for templates to refer to.</summary>
    internal Sprite Promise() =>
        Place(new Texture(PixelWidth, PixelHeight, null) { Name = Name }, new Rect(0, 0, PixelWidth, PixelHeight), Vector4.Zero);

    /// <summary>The sprite on the texture that holds the picture.</summary>
    internal Sprite Place(Texture texture, Rect area, Vector4 margin) =>
        new(texture, area, Pivot, 100 * Density, Border * Density) { Name = Name, Margin = margin };
}
