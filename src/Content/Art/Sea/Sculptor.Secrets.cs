/*
 * Models the treasure pieces, a chest, a clam and a shrine, with piece.Growth telling which of two
 * states to build. The methods add slabs and balls to the shared clay, which Model hands back
 * after running one of them. A slab's function gets a place, with y counted up from the foot, and
 * answers with a depth and a colour, or null where there is no clay.
 */
namespace Pelmora.Content;

using System.Numerics;
using static System.MathF;
using static Shading;

/// <summary>What holds a sea's treasure, before and after its story.</summary>
sealed partial class Sculptor
{
    void Chest()
    {
        const float Rim = 165;
        bool isOpen = piece.Growth == Growth.OpenChest;
        Vector3 gold = Rgb("ffc838");
        clay.Slab((x, y) =>
        {
            float aside = Abs(x - 200), up = Max(0, (y - Rim) / (isOpen ? 190 : 115));
            // The half-width shrinks from 170 to 130 as up goes from 0 to 1. When the chest is
            // open, the vault turns negative above the rim, which hollows the lid.
            float inside = up >= 1 ? 0 : 130 + 40 * Sqrt(1 - up * up) - aside, vault = 80 * Sqrt(Unit(1 - up * up)) * (isOpen && up > 0 ? -1 : 1) + Min(inside, 14);
            if (inside <= 0)
                return null;
            // The lock is tested before the gold bands, since it overlaps the one at the rim and
            // the first return wins.
            if (Length(aside, y - Rim + 26) < 30)
                return Length(aside * 1.6f, y - Rim + 28) < 12 ? (100, foot * 0.2f) : (115, gold);
            if (inside < 20 || Abs(aside - 85) < 13 || Abs(y - Rim + 4) < 11)
                return (vault + 9, gold);
            return (vault + 4 * Ramp(0, 4, y % 38), Mix(foot, tip, Clouds(x / 60, y / 4)));
        });
        for (int coin = 0; coin < 120 && isOpen; coin++)
        {
            // The heap peaks in the middle: coins reach 75 above the rim at aside 0 and 15 at
            // either end.
            float aside = Between(-1, 1);
            clay.Ball(new Vector3(200 + aside * 135, Rim + Between(4, 75 - 60 * aside * aside), Between(20, 50)), 17, gold * Between(0.9f, 1.2f), 0.6f);
        }
    }

    void Clam()
    {
        const float Middle = 280, HalfWidth = 250, Lip = 140, Gap = 9;
        Vector3 mantle = Rgb("f04890");
        clay.Slab((x, y) => y < Lip + Wave(x) - Gap ? Valve(x, y, 135) : null);
        if (piece.Growth == Growth.Clam)
        {
            clay.Slab((x, y) => y > Lip + Wave(x) + Gap ? Valve(x, y, 150) : null);
            clay.Slab((x, y) => Abs(x - Middle) < HalfWidth - 14 && Abs(y - Lip - Wave(x)) <= Gap ? (60, mantle) : null);
            return;
        }
        clay.Slab((x, y) =>
        {
            float rib = Cos(Atan2(x - Middle, y - 40) * 17), reach = Length((x - Middle) / (HalfWidth - 12), (y - 225) / 200) / (0.97f + 0.03f * rib);
            return reach > 1 ? null : (reach * reach * 50 + rib * 7 * reach - 110, reach > 0.9f ? foot : Mix(Rgb("e8489c"), Rgb("ffd0e8"), reach * reach) * 1.1f);
        });
        clay.Ball(new Vector3(Middle, Lip + 12, -170), HalfWidth - 30, mantle * 1.3f, 0.27f);

        // The 4.5 is the same as in Valve, so that the ribs meet the waves of the lip.
        static float Wave(float x) => 20 * Cos((x - Middle) / HalfWidth * 4.5f * PI);

        // Its ribs run together towards the hinge.
        (float, Vector3)? Valve(float x, float y, float height)
        {
            float aside = (x - Middle) / HalfWidth, up = (y - Lip) / height, rest = 1 - aside * aside - up * up;
            float rib = Cos(aside / Sqrt(Max(0.05f, 1 - up * up * 0.8f)) * 4.5f * PI);
            return rest <= 0 ? null : (60 + Sqrt(rest) * (110 + 16 * rib) + 2 * Sin(up * 30), Mix(foot, tip, 0.55f + 0.45f * rib - Abs(up) * 0.3f));
        }
    }

    /// <summary>A crescent moon on a pillar.</summary>
    void Shrine()
    {
        const float Middle = 220, MoonY = 425;
        Block(Middle, 200, 0, 60, 130);
        Block(Middle, 150, 60, 110, 110);
        Column(Middle, 70, 110, 240);
        Block(Middle, 110, 232, 275, 90);
        Weather(0.12f);
        Vector3 moon = piece.Growth == Growth.LitShrine ? Rgb("ffe070") * 1.5f : foot * 0.85f;
        // Weather sets the moss colour, so this has to come after it.
        clay.Moss = null;
        // A disc of radius 160 less one of 132 set 62 higher leaves a crescent that opens upwards.
        // At the bottom it is 90 thick, so inside peaks at 45 and the depth at about 147.
        clay.Slab((x, y) => Min(160 - Length(x - Middle, y - MoonY), Length(x - Middle, y - MoonY - 62) - 132) is > 0 and var inside ? (100 + 7 * Sqrt(inside), moon) : null);
        if (piece.Growth == Growth.Shrine)
            clay.Slab((x, y) => 1 - Abs(x - Middle) / 58 - Abs(y - MoonY - 5) / 78 is > 0 and var inside ? (100 + inside * 60, Rgb("4058b0")) : null);
    }
}
