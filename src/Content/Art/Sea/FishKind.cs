namespace Pelmora.Content;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;

/// <summary>One kind of fish or swimmer: its build, its colours and its page in the book.</summary>
/// <param name="Size">Its length without the tail, in units of the sea.</param>
public sealed record FishKind(int Id, string Name, float Size, BodyShape Shape, Coat Coat, string Story)
{
    public SeaItemType Type => Id is > 100 and < 120 ? SeaItemType.s : SeaItemType.f;

    /// <summary>Those of grade 1 come to eat, those of grade 3 are too big to be called, and others give way to them.</summary>
    public int Grade => Size < 0.7f ? 1 : Size < 1.5f ? 2 : 3;

    public float Eye { get; init; } = Shape.isSmooth ? 0.017f : 0.046f;

    /// <summary>Drifts about between short swims.</summary>
    public bool IsNomad { get; init; }

    /// <summary>The fish that it likes to race.</summary>
    public int? Playmate { get; init; }
}

/// <summary>The colours of a kind: back, side, belly, fins and their edges, and the marks over them.</summary>
public sealed class Coat(string colors, params Mark[] marks)
{
    readonly Vector3[] tones = [.. colors.Split(' ').Select(Shading.Rgb)];

    public Vector3 Back => tones[0];
    public Vector3 Side => tones[1];
    public Vector3 Belly => tones[2];
    public Vector3 Fin => tones[3];
    public Vector3 Edge => tones[4];

    public Vector3 Marked(Vector3 color, SkinPoint at)
    {
        foreach (Mark mark in marks)
            color = mark(color, at);
        return color;
    }
}

/// <summary>A point on a fish as seen from the side.</summary>
/// <param name="Along">0 at the nose, 1 at the root of the tail.</param>
/// <param name="Up">1 on the back, -1 on the belly, and beyond that on a fin.</param>
public readonly record struct SkinPoint(float Along, float Height, float Up)
{
    public bool IsFin => MathF.Abs(Up) > 1;
}

public delegate Vector3 Mark(Vector3 color, SkinPoint at);
