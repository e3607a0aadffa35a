namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>What the board of one keno machine is made of.</summary>
/// <param name="Name">Stands for its drawings in the names of pictures.</param>
sealed record KenoStyle(string Name)
{
    /// <summary>Of numbers that nothing has happened to.</summary>
    public required Shades Idle { get; init; }

    /// <summary>Draws the ground of a number in some colours, and brighter for one that something has happened to.</summary>
    public required Action<SKCanvas, SKRect, Shades, bool> Tile { get; init; }

    /// <summary>Draws what lies behind the whole window.</summary>
    public required Action<SKCanvas, SKRect> Ground { get; init; }

    public Tone Marked { get; init; } = Tone.Green;

    /// <summary>Of numbers that were drawn and not marked, and of their balls.</summary>
    public Tone Drawn { get; init; } = Tone.Blue;

    /// <summary>How round a tile's corners are.</summary>
    public float Corner { get; init; } = 12;

    /// <summary>Lies over numbers that don't win while others do.</summary>
    public Color Shade { get; init; } = Color.Hex("000000").WithAlpha(0.5f);

    public SKColor Digits { get; init; } = SKColors.White;

    public SKColor DigitEdge { get; init; } = Ink.Night;

    public float DigitEdgeWidth { get; init; } = 2.5f;

    /// <summary>What is built around the window.</summary>
    public CabinetShape Shape { get; init; } = CabinetShape.Plain;

    /// <summary>The machine's own column stands left of the board, and the pays right of it.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>The message line lies above the numbers, not between their halves.</summary>
    public bool HasMessageOnTop { get; init; }

    /// <summary>Who stands beside the window, if it isn't the hero.</summary>
    public string? Mascot { get; init; }

    /// <summary>How wide its pedestal is, for a mascot that can neither fly nor swim.</summary>
    public float Pedestal { get; init; }

    /// <summary>How high it jumps for joy.</summary>
    public float Leap { get; init; } = 0.4f;

    public Shades Metal { get; init; } = Shades.Of(Tone.Gold);
}
