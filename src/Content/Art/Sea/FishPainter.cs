/*
 * Turns a point of a picture into the colour of a fish. Skin serves the texture of the model and
 * Icon the lit side view; both turn (u, v) into a place on the fish and ask Flank, UprightFin or
 * SideFin for its colour. Flank starts from the coat and its marks and adds scales, gill cover,
 * mouth and eye. The fields are worked out in the constructor and don't change, so the shape must
 * be finished before a painter is made.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using static System.MathF;
using static Shading;

/// <summary>Works out the colour of each point of a kind, for the skin of its model and for its icon.</summary>
sealed class FishPainter(FishKind kind)
{
    static readonly Vector3 iris = Rgb("fff6d8"), irisTop = Rgb("e8b84a"), pupil = Rgb("080a18");
    static readonly Vector3 shadow = new(0.52f, 0.52f, 0.76f), sunlight = new(1.16f, 1.13f, 1.06f);

    readonly BodyShape shape = kind.Shape;
    readonly Coat coat = kind.Coat;
    /// <summary>
    /// A factor in the terms for fin rays: 0 turns off both their stripes and the thinning of the
    /// fin between them.
    /// </summary>
    readonly float rays = kind.Shape.isSmooth ? 0 : 1;
    readonly Vector3 eye = EyeOf(kind.Shape);

    /// <summary>Laid out as <see cref="BodyShape"/> tells.</summary>
    public Vector4 Skin(float u, float v)
    {
        float row = v * BodyShape.SkinSize;
        if (row < BodyShape.FinsTop)
            return new Vector4(Flank(u, Unit((row - BodyShape.FlankTop) / BodyShape.FlankRows) * PI), 1);
        // Spreads u from FinsBegin to the end of the tail, and the rows from Reach at the top down
        // to -Reach, so the middle row lies at height 0.
        if (row < BodyShape.SideFinTop)
            return UprightFin(float.Lerp(BodyShape.FinsBegin, shape.Length, u), shape.Reach * (1 - 2 * (row - BodyShape.FinsTop) / BodyShape.FinsRows));
        // Leaves two pixels free at both ends. Row 32 of the strip is the fin's middle line; rows
        // 2 and 62 give -1 and 1.
        return SideFin((u * BodyShape.SkinSize - 2) / (BodyShape.SideFinWidth - 4), (row - BodyShape.SideFinTop - 32) / 30);
    }

    /// <summary>The fish from the side, lit, and as large as fits into a picture of this shape.</summary>
    public Vector4 Icon(float u, float v, float aspect)
    {
        float width = Max(shape.Length, 2 * shape.Reach * aspect) * 1.03f;
        float along = (u - 0.5f) * width + shape.Length / 2, height = (0.5f - v) * width / aspect;
        if (along <= 0 || along >= shape.Length)
            return default;
        // Behind the root of the tail there is no body, and 9, like any value beyond 1, sends the
        // point to UprightFin. The Max avoids a division by 0 where the body has no height.
        float up = along < 1 ? height / Max(1e-4f, shape.HalfHeightAt(along)) : 9;
        Vector4 color = Abs(up) < 1 ? new Vector4(Lit(Flank(along, Acos(up)), up), 1) : UprightFin(along, height);

        // The side fin points back and down from behind the gills.
        Vector2 fromRoot = new Vector2(along - 0.33f, height + shape.HalfHeightAt(0.33f) * 0.35f) / (shape.sideFinLength * 0.85f);
        (float sin, float cos) = SinCos(shape.isSmooth ? 0.8f : 0.4f);
        Vector4 fin = SideFin(fromRoot.X * cos - fromRoot.Y * sin, (fromRoot.X * sin + fromRoot.Y * cos) / 0.33f);
        return Vector4.Lerp(color, fin with { W = 1 }, fin.W);
    }

    static Vector3 EyeOf(BodyShape shape)
    {
        float along = Max(shape.isSmooth && !shape.hasFlukes ? 0.12f : 0.155f, shape.beakLength * 0.95f);
        // Puts the eye on the skin: at 0.27 of the half height, an elliptical section is sqrt(1 -
        // 0.27 * 0.27), about 0.96, of its half width.
        return new Vector3(along, shape.HalfHeightAt(along) * 0.27f, shape.HalfWidthAt(along) * 0.96f);
    }

    static Vector3 Lit(Vector3 color, float up)
    {
        // Needs up between -1 and 1, or the root is NaN; Icon calls it under that condition.
        float facing = Sqrt(1 - up * up);
        return color * Mix(shadow, sunlight, (up * 0.72f + facing * 0.65f) * 0.62f + 0.45f) + new Vector3(0.16f * Pow(Unit(up * 0.58f + facing * 0.81f), 40));
    }

    /// <param name="angle">From the back to the belly.</param>
    Vector3 Flank(float along, float angle)
    {
        float up = Cos(angle), height = shape.HalfHeightAt(along) * up;
        float toBelly = shape.isSmooth ? Ramp(-0.2f, -0.36f, up + 0.06f * Sin(along * 14)) : Ramp(-0.15f, -0.85f, up);
        // The marks come before scales and gill cover, so that those shade the pattern too. The
        // eye comes last and stays free of all of them.
        Vector3 color = coat.Marked(Mix(Mix(coat.Side, coat.Back, Ramp(0.1f, 0.95f, up)), coat.Belly, toBelly), new SkinPoint(along, height, up));
        if (!shape.isSmooth)
            color *= Scales(along, angle) * GillCover(along, height, up);
        return WithEye(color * Mouth(along, height), new Vector3(along, height, shape.HalfWidthAt(along) * Sin(angle)));
    }

    float Scales(float along, float angle)
    {
        // Divides the body into 42 columns and shifts every other one by half a scale, so that the
        // scales interlock. The Ramp over along keeps the head bare up to 0.28.
        float column = Floor(along * 42), fromMiddle = Length((along * 42 - column) * 0.75f, (angle * shape.halfHeight * 30 + column * 0.5f) % 1 - 0.5f);
        return 1 + (0.05f - 0.12f * Ramp(0.45f, 0.7f, fromMiddle) * Ramp(0.9f, 0.7f, fromMiddle)) * Ramp(0.28f, 0.36f, along);
    }

    float GillCover(float along, float height, float up)
    {
        float behind = along - eye.X - 0.135f + height * height * 0.55f / shape.halfHeight;
        return 1 - 0.26f * Ramp(-0.003f, 0.002f, behind) * Ramp(0.022f, 0, behind) * Ramp(0.75f, 0.5f, Abs(up));
    }

    /// <summary>A line that curls up at its end.</summary>
    float Mouth(float along, float height)
    {
        float line = height + 0.016f + (shape.isSmooth ? along * 0.3f - along * along * 0.9f : along * 0.35f - along * along * 4.5f), end = shape.isSmooth ? 0.17f : 0.08f;
        return 1 - 0.75f * Ramp(0.007f, 0.003f, Abs(line)) * Ramp(end, end - 0.025f, along);
    }

    /// <summary>Measured in space, so that it is round on any head.</summary>
    Vector3 WithEye(Vector3 color, Vector3 point)
    {
        Vector3 offset = (point - eye) / kind.Eye;
        float distance = offset.Length();
        color = Mix(color * (1 - 0.35f * Ramp(1.35f, 1, distance)), Mix(iris, irisTop, offset.Y * 0.5f + 0.3f), Ramp(1.04f, 0.96f, distance));
        return Mix(Mix(color, pupil, Ramp(0.73f, 0.65f, distance)), Vector3.One, Ramp(0.27f, 0.18f, Length(offset.X + 0.2f, offset.Y - 0.28f)));
    }

    Vector4 UprightFin(float along, float height)
    {
        BodyFin fin = height > 0 ? shape.backFin : shape.bellyFin;
        float aside = Abs(height), edge = shape.FinEdge(fin, along), root = shape.HalfHeightAt(Min(along, 1));
        // The edge is also looked up 0.012 to either side, and the lower result plus 0.012 caps
        // it. That way a steep front or rear end gets a soft rim like the top. An edge of 0 means
        // no fin, and -1 keeps the point outside.
        float inside = edge == 0 ? -1 : Min(edge, Min(shape.FinEdge(fin, along + 0.012f), shape.FinEdge(fin, along - 0.012f)) + 0.012f) - aside;
        float outwards = (aside - root) / Max(0.02f, edge - root), ray = Sin((along - (aside - root) * 0.6f) * 170);
        if (along > 0.94f)
        {
            // A shark's lower lobe is the shorter one.
            float lobe = height < 0 && shape.isSmooth && !shape.hasFlukes ? shape.tailHeight * 0.7f : shape.tailHeight, share = aside / lobe;
            float back = (along - 1) / shape.tailLength, spread = float.Lerp(root, lobe, Sin(Unit(back) * PI / 2));
            // Share runs from 0 in the middle to 1 at a lobe's tip. A fork of 0.58 gives 0.42 and
            // 1 there, a fork of -0.3 gives 1 and 0.7.
            float end = shape.tailFork > 0 ? 1 - shape.tailFork * (1 - Pow(Unit(share), 1.5f)) : 1 + shape.tailFork * share * share;
            // Where tail and fin overlap, the one that the point lies deeper in wins, so no rim
            // shows between them.
            if (Min(spread - aside, (end - back) * shape.tailLength) is var inTail && inTail > inside)
            {
                inside = inTail;
                outwards = back / end;
                ray = Sin(Atan2(height, along - 0.85f) * 52);
            }
        }
        if (inside <= 0)
            return default;
        // The 9 stands for any value above 1: it makes SkinPoint.IsFin true, so that marks can
        // tell fin from body.
        Vector3 color = coat.Marked(Mix(height > 0 && along < 0.95f ? coat.Back : coat.Side, coat.Fin, outwards * 2.2f + 0.25f), new SkinPoint(along, height, 9));
        color = Mix(color * (1 + 0.09f * ray * rays * Unit(outwards * 2)), coat.Edge, Ramp(0.022f, 0.012f, inside) * Unit(outwards * 2));
        return new Vector4(color, Ramp(0, 0.007f, inside) * (1 - rays * Unit(outwards) * (0.2f - 0.08f * ray)));
    }

    /// <param name="outwards">0 at its root, 1 at its tip.</param>
    Vector4 SideFin(float outwards, float across)
    {
        if (outwards is <= 0 or >= 1)
            return default;
        float inside = (shape.isSmooth ? (1 - outwards * outwards) * 0.9f : Pow(outwards, 0.7f) * Sqrt(1 - Pow(outwards, 5)) * 1.15f + 0.1f) - Abs(across);
        Vector3 color = Mix(Mix(coat.Side, coat.Fin, outwards * 2), coat.Edge, Ramp(0.22f, 0.1f, inside) * outwards);
        return new Vector4(color * (1 + 0.1f * rays * Sin(Atan2(across, outwards * 2 + 0.3f) * 34)), Ramp(0, 0.07f, inside) * (1 - 0.25f * outwards * rays) * Ramp(0, 0.1f, outwards));
    }
}
