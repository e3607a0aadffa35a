namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A straight body as rings of corners, at one level of detail.</summary>
sealed class BodyRings
{
    public const int MostCorners = 25 * 20;

    /// <summary>Up to which length in pixels a level is used, with its rings and their corners.</summary>
    public static readonly (float Pixels, int Rings, int Around)[] Levels = [(42, 6, 6), (85, 9, 8), (200, 14, 12), (float.PositiveInfinity, 24, 20)];

    public BodyRings(BodyShape shape, int level)
    {
        (_, Count, Around) = Levels[level];
        // Rings lie close together at the nose, where the outline bends most.
        Places = [.. Enumerable.Range(0, Count + 1).Select(ring => MathF.Pow(ring / (float)Count, 1.55f))];
        Corners = [.. Places.SelectMany(place => Enumerable.Range(0, Around).Select(corner => MakeCorner(shape, place, corner * MathF.Tau / Around)))];
        BackFin = FinEdges(shape, shape.backFin);
        BellyFin = FinEdges(shape, shape.bellyFin);
    }

    /// <summary>The stretches between the rings.</summary>
    public int Count { get; }

    public int Around { get; }
    public float[] Places { get; }
    public (Vector3 Point, Vector3 Normal, Vector2 Uv)[] Corners { get; }

    /// <summary>For each ring, how high a strip has to be to hold the fin on both its sides.</summary>
    public float[] BackFin { get; }

    public float[] BellyFin { get; }

    static (Vector3, Vector3, Vector2) MakeCorner(BodyShape shape, float place, float angle)
    {
        Vector3 At(float t, float a) => new(shape.HalfWidthAt(t) * MathF.Sin(a), shape.HalfHeightAt(t) * MathF.Cos(a), t);

        float inner = Math.Clamp(place, 0.004f, 0.99f), fromBack = MathF.Min(angle, MathF.Tau - angle) / MathF.PI;
        Vector3 along = At(inner + 0.003f, angle) - At(inner - 0.003f, angle), around = At(inner, angle + 0.05f) - At(inner, angle - 0.05f);
        return (
            At(place, angle),
            place == 0 ? -Vector3.UnitZ : Vector3.Normalize(Vector3.Cross(along, around)),
            new Vector2(MathF.Min(place, 0.998f), (BodyShape.FlankTop + BodyShape.FlankRows * fromBack) / BodyShape.SkinSize));
    }

    float[] FinEdges(BodyShape shape, BodyFin fin)
    {
        float[] edges = new float[Count + 1];
        for (int ring = 0; ring <= Count; ring++)
            for (float place = Places[Math.Max(0, ring - 1)]; place <= Places[Math.Min(Count, ring + 1)]; place += 0.01f)
                edges[ring] = MathF.Max(edges[ring], shape.FinEdge(fin, place));
        return edges;
    }
}
