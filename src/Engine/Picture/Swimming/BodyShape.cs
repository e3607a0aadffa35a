namespace Pelmora.Engine;

using static System.MathF;

/// <summary>A fin along the back or the belly, between two places of the body.</summary>
/// <param name="Peak">Where it is highest, as a share of its length.</param>
public record struct BodyFin(float From, float To, float Height, float Peak);

/// <summary>
/// The outline of a swimming body. Places along it run from 0 at the nose to 1 at the root of the tail, and that length is the unit of all
/// other measures.
/// </summary>
[AuthoredRecord]
public sealed class BodyShape
{
    /// <summary>The skin is a square: the flank from back to belly, below it the upright fins as seen from the side, at last a side fin.</summary>
    public const int SkinSize = 512, FlankTop = 8, FlankRows = 192, FinsTop = 208, FinsRows = 240, SideFinTop = 448, SideFinWidth = 128;

    /// <summary>No fin begins before this place.</summary>
    public const float FinsBegin = 0.1f;

    public float halfHeight = 0.2f;
    public float halfWidth = 0.08f;
    public float thickestAt = 0.4f;

    /// <summary>0.5 for a round head, 1 for a pointed one.</summary>
    public float pointedness = 0.6f;

    /// <summary>How long a beak or sword is, and how thick beside the head that would be there.</summary>
    public float beakLength, beakShare = 1;

    public float tailLength = 0.26f;
    public float tailHeight = 0.17f;

    /// <summary>How deep the tail is notched; below 0 it is rounded.</summary>
    public float tailFork;

    public BodyFin backFin, bellyFin;
    public float sideFinLength = 0.2f;

    /// <summary>Without scales, and with stiff fins, like sharks and whales.</summary>
    public bool isSmooth;

    /// <summary>The tail lies flat and beats up and down.</summary>
    public bool hasFlukes;

    public float Length => 1 + tailLength + 0.02f;

    /// <summary>How far the fins reach above and below the spine.</summary>
    public float Reach => Max(tailHeight, halfHeight + Max(backFin.Height, bellyFin.Height)) + 0.02f;

    public float HalfHeightAt(float place) => halfHeight * Profile(place);

    public float HalfWidthAt(float place) =>
        halfWidth * (place < thickestAt ? Pow(Profile(place), 0.85f) : Profile(place) * (1 - (hasFlukes ? 0 : 0.85f) * Ramp(0.6f, 1, place)));

    /// <summary>How far the fin's edge lies from the spine there; 0 outside the fin.</summary>
    public float FinEdge(BodyFin fin, float place)
    {
        if (place <= fin.From || place >= fin.To)
            return 0;
        float along = (place - fin.From) / (fin.To - fin.From), behind = (along - fin.Peak) / (1 - fin.Peak);
        bool isSickle = fin.Peak < 0.45f;
        float share = along < fin.Peak ? Pow(Sin(along / fin.Peak * PI / 2), isSickle && !isSmooth ? 0.7f : 1.1f)
            : isSickle ? Pow(1 - behind, fin.Height > 0.17f ? 2.2f : 0.5f)
            : Sqrt(Max(0, 1 - behind * behind));
        return HalfHeightAt(Min(place, 1)) + fin.Height * share;
    }

    /// <summary>0 at one value, 1 at the other, and smooth between them.</summary>
    public static float Ramp(float from, float to, float value)
    {
        float share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    float Profile(float place)
    {
        if (place < thickestAt)
        {
            float toThickest = 1 - place / thickestAt;
            float beak = beakLength > 0 ? float.Lerp(beakShare, 1, Ramp(beakLength * 0.45f, beakLength, place)) : 1;
            return beak * Pow(Max(0, 1 - toThickest * toThickest), pointedness);
        }
        float taper = Max(0, Cos(Min(1, (place - thickestAt) / (1 - thickestAt)) * PI / 2));
        return float.Lerp(Min(isSmooth ? 0.2f : 0.5f, 0.05f / halfHeight), 1, Pow(taper, 1.25f) * (1 - 0.35f * Ramp(0.7f, 1, place)));
    }
}
