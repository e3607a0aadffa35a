/*
 * Turns a Sculpture, a kind of growth with its colours, into a clay model. Model picks the method
 * for the growth, which adds balls, rods and slabs to the one clay of the instance, mostly
 * roughens it, and leaves it for Model to return. Places are in the units of Sculpture.Size, with
 * y counted up from the foot and larger z nearer the viewer. Chance comes from one seeded
 * sequence, so the order of the calls that draw from it shapes the result. A second call of Model
 * would add the piece again to the same clay.
 */
namespace Pelmora.Content;

using System.Numerics;
using static System.MathF;
using static Shading;

/// <summary>
/// Size and Model both end in a default, so a value they don't list becomes a chest in a picture of
/// 640 by 640.
/// </summary>
public enum Growth
{
    Rock,
    Branch,
    Fan,
    Brain,
    Tubes,
    Anemone,
    Wreck,
    Column,
    Temple,
    Chest,
    OpenChest,
    Clam,
    OpenClam,
    Shrine,
    LitShrine,
}

/// <summary>Something that stands on the sea bed, in two colours: at its foot and at its tips.</summary>
public sealed record Sculpture(Growth Growth, string Foot, string Tip, string Moss = "8fd08a")
{
    /// <summary>
    /// The modelling methods use fixed places made for these sizes, such as 320 for the middle of
    /// the default width, so change both together.
    /// </summary>
    public (int Width, int Height) Size => Growth switch
    {
        Growth.Rock => (1024, 640),
        Growth.Brain => (512, 320),
        Growth.Wreck => (1400, 1000),
        Growth.Column => (320, 1000),
        Growth.Temple => (1200, 900),
        Growth.Chest or Growth.OpenChest => (400, 400),
        Growth.Clam or Growth.OpenClam => (560, 440),
        Growth.Shrine or Growth.LitShrine => (440, 600),
        _ => (640, 640),
    };
}

/// <summary>Models rocks, corals and ruins.</summary>
sealed partial class Sculptor(Sculpture piece)
{
    const float GunDeck = 205;

    readonly Clay clay = new(piece.Size.Width, piece.Size.Height);
    /// <summary>
    /// The tip colour, read as a hexadecimal number, is the seed: the same piece comes out alike
    /// each time, and another tip colour also changes the shape.
    /// </summary>
    readonly Random random = new(Convert.ToInt32(piece.Tip, 16));
    readonly Vector3 foot = Rgb(piece.Foot), tip = Rgb(piece.Tip);

    /// <summary>Those of the galleon's gun deck, from stern to bow, in shares of its picture.</summary>
    public static IEnumerable<Vector2> Portholes => Enumerable.Range(1, 9).Select(i => i * 130f + 35).Select(x => new Vector2(x / 1400, (GunDeck + Sheer(x)) / 1000));

    public Clay Model()
    {
        Action model = piece.Growth switch
        {
            Growth.Rock => Rock,
            Growth.Branch => Branch,
            Growth.Fan => () => Twig(new Vector3(320, 0, 0), 0, 62, 13, 0, 7),
            Growth.Brain => Brain,
            Growth.Tubes => Tubes,
            Growth.Anemone => Anemone,
            Growth.Wreck => Wreck,
            Growth.Column => BrokenColumn,
            Growth.Temple => Temple,
            Growth.Clam or Growth.OpenClam => Clam,
            Growth.Shrine or Growth.LitShrine => Shrine,
            _ => Chest,
        };
        model();
        return clay;
    }

    /// <summary>
    /// Takes the next number of the sequence, so an added, dropped or moved call changes what is
    /// drawn after it.
    /// </summary>
    float Between(float low, float high) => float.Lerp(low, high, random.NextSingle());

    void Rock()
    {
        for (int i = 0; i < 46; i++)
        {
            // Boulders pile into a peak: a centre may lie up to 490 high in the middle, but only
            // 50 at either side.
            float aside = Between(-1, 1), y = Between(20, 490 - Abs(aside) * 440);
            clay.Ball(new Vector3(512 + aside * 370, y, Between(0, 50) - y * 0.4f), Between(55, 135), Mix(foot, tip, Between(0, 1)), Between(0.62f, 0.85f));
        }
        Weather(1);
    }

    void Weather(float depth)
    {
        clay.Moss = Rgb(piece.Moss);
        // Depth scales the coarse relief, which reaches 36.7 at a depth of 1 and about 4.4 at
        // 0.12. The fine grain of 1.6 stands outside it and stays the same.
        clay.Roughen((x, y) => depth * (Clouds(x / 60, y / 42) * 26 + Clouds(x / 21, y / 16) * 8 + Min(0.3f, Cells(x / 26, y / 22).Nearest) * 9) + Clouds(x / 6, y / 6) * 1.6f);
    }

    void Branch()
    {
        Twig(new Vector3(320, 0, 0), 0, 76, 30, 0, 4);
        clay.Roughen((x, y) => -Cells(x / 8, y / 8).Nearest * 2.2f);
    }

    /// <summary>
    /// Grows a twig ball by ball, then calls itself for the shoots until generation reaches
    /// generations. With 4 that makes 1 + 4 + 8 + 16 + 32 = 61 twigs. The angle is measured from
    /// upright.
    /// </summary>
    void Twig(Vector3 at, float angle, float length, float radius, int generation, int generations)
    {
        const float Step = 1.5f, Thinning = 0.785f, Spread = 0.59f;
        float forwards = Between(-0.5f, 0.5f), curl = Between(-0.3f, 0.3f) - angle * 0.25f;
        for (float grown = 0; grown < 1; grown += Step / length)
        {
            angle += curl * Step / length;
            at += new Vector3(Sin(angle), Cos(angle), forwards) * Step;
            clay.Ball(at, radius * float.Lerp(1, Thinning, grown), Mix(foot, tip, Pow((generation + grown) / (generations + 1), 1.8f)));
        }
        int shoots = generation == generations ? 0 : generation == 0 ? 4 : 2;
        // Shoots fan out evenly about the twig's last angle, a pair at -0.295 and 0.295 before
        // chance is added. They start with the radius at which the twig ended, so the joint shows
        // no step.
        for (int i = 0; i < shoots; i++)
            Twig(at, angle + (i - (shoots - 1) / 2f) * Spread + Between(-0.15f, 0.15f), length * Between(0.7f, 0.95f) * (generation == 0 ? 1.7f : 1), radius * Thinning, generation + 1, generations);
    }

    void Brain()
    {
        clay.Ball(new Vector3(256, 50, 0), 235, tip, 0.95f);
        clay.Roughen((x, y) => Abs(Sin(Clouds(x / 52, y / 46) * 15 + x / 30)) * 9);
    }

    void Tubes()
    {
        for (int i = 0; i < 8; i++)
        {
            float lean = (i - 3.5f) * 0.12f + Between(-0.05f, 0.05f), length = Between(250, 560) - Abs(lean) * 300, radius = Between(34, 46);
            // Shorter tubes stand further forward, at 150 for a length of 250 against -36 for 560,
            // so that tall ones don't hide them.
            Vector3 at = new(320 + lean * 260, 0, 300 - length * 0.6f);
            for (float grown = 0; grown < 1; grown += 2 / length)
            {
                at += new Vector3(Sin(lean * (1.6f - grown)), 1, 0) * 2;
                clay.Ball(at, radius * (0.7f + 0.3f * grown + 0.03f * Sin(grown * length / 14)), Mix(foot, tip, grown), 0.5f);
            }
            clay.Ball(at + new Vector3(0, 0, 25), radius * 0.8f, foot * 0.3f, 0.42f);
            for (float around = 0; around < Tau; around += 0.04f)
                clay.Ball(at + new Vector3(Cos(around) * radius * 0.9f, Sin(around) * radius * 0.42f, 58), 8, Mix(tip, Vector3.One, 0.3f));
        }
        clay.Roughen((x, y) => Min(0.35f, Cells(x / 12, y / 12).Nearest) * 5);
    }

    void Anemone()
    {
        for (int i = 0; i < 130; i++)
        {
            float lean = Between(-1.35f, 1.35f), forwards = Between(-1, 1), curl = Between(-0.6f, 0.9f), length = Between(170, 300) * (1 - Max(0, forwards) * 0.5f);
            Vector3 at = new(320 + lean * 55, 20, forwards * 40);
            for (float grown = 0; grown < 1; grown += 2 / length)
            {
                float angle = lean * (1 - 0.4f * grown) + curl * grown * grown;
                at += new Vector3(Sin(angle), Cos(angle), forwards * 0.5f) * 2;
                // The tip swells again: the radius falls from 11 to 8.3 at 0.9 of the length and
                // is back at 11 at the end.
                clay.Ball(at, 11 - 3 * grown + 3 * Ramp(0.9f, 1, grown), Mix(foot, tip, Pow(grown, 2.5f)));
            }
        }
    }

    /// <summary>A galleon that lies with its bow raised.</summary>
    void Wreck()
    {
        clay.Slab(Hull);
        foreach ((Vector3 step, Vector3 top) in (ReadOnlySpan<(Vector3, Vector3)>)[(new(640, 250, 0), new(540, 970, 0)), (new(980, 300, 0), new(925, 690, 0))])
            clay.Rod(step, top, 15, foot);
        clay.Rod(new Vector3(370, 770, 30), new Vector3(760, 850, 30), 10, tip);
        clay.Rod(new Vector3(1200, 410, 0), new Vector3(1385, 560, 0), 11, foot);
        clay.Rod(new Vector3(545, 930, -10), new Vector3(1340, 525, -10), 3, tip);
        clay.Rod(new Vector3(545, 930, -10), new Vector3(170, 440, -10), 3, tip);
        Vector3 canvas = Rgb("e8e0c0");
        // The slope of 0.205 is that of the yard, 80 up over 390 along, so the sail hangs from it.
        // Noise frays the lower edge and tears holes.
        clay.Slab((x, y) => 770 + (x - 370) * 0.205f - y is > 0 and var below && Abs(x - 565 - below * 0.14f) < 180 && below < 110 + 190 * Clouds(x / 38, 3) && Clouds(x / 45, y / 45) < 0.8f
            ? (30 + 9 * Sin(x / 17 + below / 60), canvas) : null);
        Weather(0.12f);
    }

    /// <summary>From -1 at the stern to 1 at the bow.</summary>
    static float Along(float x) => (x - 690) / 590;

    /// <summary>How far the planks rise towards the ends of the hull.</summary>
    static float Sheer(float x) => Along(x) * (60 + 70 * Along(x));

    (float, Vector3)? Hull(float x, float y)
    {
        // Up is measured from the sheer line, which lies at 10 at the stern and 130 at the bow, so
        // decks, ports and planks follow its curve.
        float along = Along(x), up = y - Sheer(x);
        float deck = along < -0.55f ? 430 : along > 0.66f ? 330 : 275;
        if (up > deck || along < -0.86f - up / 3400 || along > 0.62f + 0.36f * Sqrt(Unit(up / 330)))
            return null;
        float bulge = 60 + 90 * Sqrt(Unit(1 - along * along * 0.9f)) * Sqrt(Unit(0.15f + up / 200));
        // The remainder centres ports at x = 165, 295 and so on, the same places that Portholes
        // works out, so change both together. High in the stern a second row sits at 355.
        float port = Length((x + 30) % 130 - 65, up - (along < -0.55f && up > 290 ? 355 : GunDeck));
        // Openings are tested before the gilt bands and planks, so that they cut through both.
        // Floor gives the breach a straight step at each row of planks.
        if (port < 20 || Length((x - 800) / 1.5f, up - 70) < 45 + 50 * Clouds(x / 70, Floor(up / 30) * 3))
            return (bulge - 40, foot * 0.15f);
        if (port < 28 || Abs(up - deck + 12) < 12 || Abs(up - 150) < 7)
            return (bulge + 10, Rgb("d8a848"));
        int plank = (int)Floor(up / 30);
        // Adding 300 keeps the remainder positive where up is below zero: -10 gives 20. Hash gives
        // one shade to a whole board, 210 long and shifted from row to row.
        return (bulge + 5 * Ramp(0, 4, (up + 300) % 30), Mix(foot, tip, Hash(plank, (int)(x / 210 + plank * 0.4f))));
    }

    void BrokenColumn()
    {
        Column(160, 92, 0, 960);
        Block(160, 140, 0, 90, 110);
        Block(160, 130, 900, 960, 110);
        Weather(0.2f);
    }

    void Temple()
    {
        foreach (float x in (ReadOnlySpan<float>)[170, 390, 810, 1030])
        {
            Column(x, 52, 120, 580);
            Block(x, 74, 548, 584, 70);
        }
        for (int step = 0; step < 3; step++)
            Block(600, 590 - step * 36, step * 46, step * 46 + 46, 140 - step * 30);
        Block(600, 530, 584, 660, 80);
        clay.Slab((x, y) => 230 - Abs(x - 600) * 0.41f - (y - 660) is > 0 and var inside && y >= 660 && x < 930 + 90 * Clouds(y / 30, 1)
            ? Length(x - 600, y - 755) < 48 ? (95, Rgb("ffd060")) : (inside < 34 || y < 684 ? 100 : 70, tip) : null);
        Weather(0.2f);
    }

    /// <summary>
    /// Asin turns the place across into an angle round the shaft, so the flutes crowd together
    /// towards the sides. Top also divides y for the colour, so it must not be zero.
    /// </summary>
    void Column(float middle, float radius, float bottom, float top) => clay.Slab((x, y) => (x - middle) / radius is > -1 and < 1 and var aside && y >= bottom && y < top
        ? (radius * Sqrt(1 - aside * aside) - radius * 0.07f * Abs(Sin(Asin(aside) * 7)) - 5 * Ramp(6, 0, y % 170), Mix(foot, tip, y / top)) : null);

    /// <summary>
    /// The added 1 counts the row at bottom as inside while top is left out, so stacked blocks meet
    /// without a slit. Twice the bottom shifts the joints between courses, by 92 from one temple
    /// step to the next.
    /// </summary>
    void Block(float middle, float halfWidth, float bottom, float top, float depth) => clay.Slab((x, y) =>
        Min(halfWidth - Abs(x - middle), Min(y - bottom + 1, top - y)) is > 0 and var inside ? (depth + Min(inside, 12) - 5 * Ramp(5, 0, (x + bottom * 2) % 190), Mix(foot, tip, 0.7f)) : null);
}
