namespace Pelmora.Engine;

using System.Numerics;

/// <summary>How the letters of a text look, beyond their face and size.</summary>
[AuthoredRecord]
public sealed class TextStyle
{
    /// <summary>Multiplied with the text's colour, from top to bottom of each line.</summary>
    public Color top = Color.White;
    public Color bottom = Color.White;
    public Color outline = Color.Clear;

    /// <summary>In units of the interface.</summary>
    public float outlineWidth;
    public Color shadow = Color.Clear;
    public Vector2 shadowOffset;
    public float shadowBlur;

    /// <summary>Extra room between letters, as a share of the size.</summary>
    public float letterSpacing;

    /// <summary>Gives every digit the same room, so that a counting number stands still.</summary>
    public bool evenDigits;
}
