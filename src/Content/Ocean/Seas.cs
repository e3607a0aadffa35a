/*
 * Holds the three seas as data, together with the methods that furnish them. A plan gives colours,
 * sculptures, residents and a secret, and names the LayOut method that SeaBundles.Sea calls with a
 * new SeaBed. Each LayOut method places what is particular to its sea and calls Foreground for the
 * near edge. In their tables x runs across and z into the distance. Treasure and Music are
 * functions, so their pictures and sounds are not asked for until a bundle is built.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The seas, in the order of the map. Their middle stays open, since small fish vanish before bright corals.</summary>
public static class Seas
{
    /// <summary>
    /// Created once and kept, which SeaStory relies on when it compares a plan with Reef to decide
    /// on the whales. The landmark is the secret's clam in its open form and the same colours, so a
    /// change to one usually calls for the same change to the other.
    /// </summary>
    public static SeaPlan Reef { get; } = new()
    {
        Id = 1,
        Mission = "Fill the reef with fish, so that Marina's lost calf finds his way home.",
        Intro = "Marina the whale is looking for her calf. A reef full of color would show him the way!",
        Water = Color.Hex("0894db"),
        Light = Color.Hex("bffff2"),
        Sand = Color.Hex("f4ecb8"),
        Shadow = Color.Hex("1c78b4"),
        Rocks = [new(Growth.Rock, "6a6f9c", "8a86a8"), new(Growth.Rock, "5f7398", "958aa0")],
        Corals =
        [
            new(Growth.Branch, "e0306a", "ffc8c0"), new(Growth.Anemone, "18a88a", "d8ffc0"), new(Growth.Tubes, "e06a10", "ffd84a"), new(Growth.Fan, "7a24b8", "f08cff"),
            new(Growth.Branch, "f07818", "ffeea0"), new(Growth.Brain, "c8e06a", "c8e06a"), new(Growth.Fan, "b01848", "ff6a6a"), new(Growth.Anemone, "e0408a", "ffe8f4"),
            new(Growth.Tubes, "5a28b0", "d08cff"), new(Growth.Brain, "ff9c8a", "ff9c8a"), new(Growth.Branch, "6a3ae0", "b8e8ff"),
        ],
        Weed = ("0c7a58", "a8ec5a"),
        Layout = LayOutReef,
        Residents = [(102, 2), (7, 7)],
        Landmark = new(Growth.OpenClam, "9a68d0", "ffeef8"),
        Secret = (new(Growth.Clam, "9a68d0", "ffeef8"), Growth.OpenClam, 1),
        Treasure = () => Art.Pearl(128),
        TreasureHeight = 22,
        Music = () => Sounds.AquariumMusic,
    };

    /// <summary>
    /// SpillsCoins makes SeaStory add the coin fountain. The scale of 0.95 applies to the pictures
    /// of the chest alone: the crown hangs from their unscaled parent, so its 150 pixels stay the
    /// same if the scale is changed.
    /// </summary>
    public static SeaPlan Wreck { get; } = new()
    {
        Id = 2,
        Mission = "Bring life back to the old galleon, and its captain's chest will open.",
        Intro = "A galleon sleeps in the kelp. Its chest only opens for a merry crew!",
        Water = Color.Hex("0aa39a"),
        Light = Color.Hex("f0ffb0"),
        Sand = Color.Hex("e8d898"),
        Shadow = Color.Hex("146c6c"),
        Rocks = [new(Growth.Rock, "5c6460", "8c8870", "a8c848"), new(Growth.Rock, "66605c", "94846c", "88c050")],
        Corals =
        [
            new(Growth.Tubes, "c84810", "ffb030"), new(Growth.Anemone, "e05818", "fff0b0"), new(Growth.Fan, "c02020", "ff9050"), new(Growth.Brain, "e8b048", "e8b048"),
            new(Growth.Branch, "b82878", "ffb0d8"), new(Growth.Anemone, "7838c0", "f0d0ff"),
        ],
        Weed = ("2c6818", "d8dc48"),
        Layout = LayOutWreck,
        Residents = [(101, 2), (5, 7)],
        Landmark = new(Growth.Wreck, "6c4020", "b07c44", "88b848"),
        Secret = (new(Growth.Chest, "7c3c18", "c07434"), Growth.OpenChest, 0.95f),
        Treasure = () => Art.Icon("crown", 128),
        TreasureHeight = 150,
        SpillsCoins = true,
        Music = () => Sounds.GalleonMusic,
    };

    /// <summary>
    /// The first two residents are groups of one, so they circle in opposite directions, 2 radians
    /// apart in their rounds; the seven of kind 3 form group 2 and go the way of the first.
    /// Lamplight replaces the default and also tints the halo behind the shrine.
    /// </summary>
    public static SeaPlan Ruins { get; } = new()
    {
        Id = 3,
        Mission = "Gather enough fish to wake the moon jewel of the sunken city.",
        Intro = "This city's lights went out long ago. Only the jellyfish remember them.",
        Water = Color.Hex("2c34a8"),
        Light = Color.Hex("a0f0ff"),
        Sand = Color.Hex("c8b0f0"),
        Shadow = Color.Hex("20247c"),
        Rocks = [new(Growth.Rock, "403c84", "645ca4", "48d8d0"), new(Growth.Rock, "38447c", "5868a8", "58b8f0")],
        Corals =
        [
            new(Growth.Branch, "1868e0", "90ffff"), new(Growth.Anemone, "c020c8", "ffd0ff"), new(Growth.Tubes, "1880a8", "70ffd8"), new(Growth.Brain, "d070ff", "d070ff"),
            new(Growth.Fan, "d028a0", "ffa0e8"), new(Growth.Anemone, "1878e0", "c0ffff"),
        ],
        Weed = ("283ca0", "60f0e0"),
        Layout = LayOutRuins,
        Residents = [(108, 1), (105, 1), (3, 7)],
        Landmark = new(Growth.Temple, "b898b8", "ffe6c0", "40d0b8"),
        Secret = (new(Growth.Shrine, "b898b8", "ffe6c0", "40d0b8"), Growth.LitShrine, 0.95f),
        Treasure = () => Art.Gem(Tone.White, 128),
        TreasureHeight = 95,
        Lamplight = Color.Hex("80f0ff"),
        Music = () => Sounds.SunkenCityMusic,
    };

    /// <summary>
    /// Each read builds a new list around the same three plans. Bundles and thumbnails are made by
    /// walking it, so a sea that is missing here gets neither.
    /// </summary>
    public static IReadOnlyList<SeaPlan> All => [Reef, Wreck, Ruins];

    static void LayOutReef(SeaBed bed, SeaPlan plan)
    {
        // Rows are x, z, width and number of corals. The nearest banks, at z 2.2 and 1.4, keep to
        // x -6.5 and 6.6 and carry nine corals each; those closer to the middle stand back at z 6,
        // 11 and 20, which leaves the front open.
        foreach ((float x, float z, float width, int corals) in (ReadOnlySpan<(float, float, float, int)>)
            [(-14, 17, 15, 5), (13.5f, 16, 16, 5), (1.5f, 20, 8, 4), (-8.6f, 10, 9.5f, 7), (9.2f, 9, 8, 6), (2.6f, 11, 3.6f, 4), (-6.5f, 2.2f, 6.2f, 9), (6.6f, 1.4f, 5.4f, 9), (-2.2f, 6, 2.4f, 4)])
            bed.Reef(x, z, width, corals);
        Foreground(bed, plan);
        foreach ((float x, float z, float height) in (ReadOnlySpan<(float, float, float)>)[(-7.4f, 3, 6.2f), (7.6f, 2.4f, 5.4f), (-4.2f, 7.5f, 3.6f), (5, 7, 4.2f), (-0.2f, 14, 3)])
            bed.Weed(x, z, height, 6);
        bed.Jellyfish("ff8ad8", 4.6f, 1.3f, 0.5f, 0.75f);
        bed.Jellyfish("ff8ad8", 5.9f, 0.9f, 2, 0.55f);
    }

    static void LayOutWreck(SeaBed bed, SeaPlan plan)
    {
        // The galleon comes first because its lamps are fixed to the picture that Landmark
        // returns.
        SwayingPicture galleon = bed.Landmark(3.2f, 7.6f, 12.5f);
        foreach (Vector2 porthole in Sculptor.Portholes)
            bed.Lamp(galleon, porthole, 1.3f);
        foreach ((float x, float z, float width, int corals) in (ReadOnlySpan<(float, float, float, int)>)
            [(-12, 17, 14, 3), (15, 14, 12, 3), (-7.5f, 8.5f, 6, 4), (-6.8f, 1.6f, 4.8f, 6), (7, 2, 4.4f, 6), (-2.4f, 6.8f, 2.4f, 3)])
            bed.Reef(x, z, width, corals);
        Foreground(bed, plan);
        // Rows are x, z and height. The weed is 8 to 11 tall except for the last, which stands in
        // front of the galleon at z 6.8 and would cover it if it were as tall.
        foreach ((float x, float z, float height) in (ReadOnlySpan<(float, float, float)>)
            [(-6.6f, 2.6f, 8), (-5.6f, 6, 8.5f), (-8.8f, 5, 9), (7.8f, 2.8f, 8), (9.6f, 6.5f, 9), (-4.4f, 13, 10), (-9, 15, 11), (12, 12, 11), (6, 6.8f, 2.6f)])
            bed.Weed(x, z, height, 5);
        bed.Spring(4.2f, 7);
    }

    static void LayOutRuins(SeaBed bed, SeaPlan plan)
    {
        // Copies the temple's colours and changes only the growth, so the columns follow when the
        // landmark is recoloured.
        Sculpture column = plan.Landmark with { Growth = Growth.Column };
        SwayingPicture temple = bed.Landmark(0, 9.5f, 10.5f);
        bed.Lamp(temple, new Vector2(0.5f, 0.84f), 4);
        // A lamp's place is given as shares of its picture. These four mirror each other about the
        // middle at 0.5: 0.325 with 0.675, and 0.14 with 0.86.
        foreach (float share in (ReadOnlySpan<float>)[0.325f, 0.675f, 0.14f, 0.86f])
            bed.Lamp(temple, new Vector2(share, 0.69f), 1.8f);
        // Rows are x, z, width and tilt. SeaStory times a lamp by its index in bed.Lamps, so
        // changing the order of the Lamp calls can change which one lights first.
        foreach ((float x, float z, float width, float tilt) in (ReadOnlySpan<(float, float, float, float)>)
            [(-5.6f, 3, 1.7f, 4), (6, 3.4f, 1.5f, -9), (-7.6f, 8.5f, 1.8f, 0), (8.2f, 9, 1.9f, 3), (-11, 15, 2.2f, -12), (12.5f, 16, 2.2f, 0)])
            bed.Lamp(bed.Column(column, x, z, width, tilt), new Vector2(0.5f, 1), 2);
        foreach ((float x, float z, float width, int corals) in (ReadOnlySpan<(float, float, float, int)>)
            [(-15, 18, 14, 3), (15, 19, 14, 3), (-6.9f, 1.6f, 4.8f, 7), (7, 1.4f, 4.6f, 7), (-5.4f, 8.2f, 3.2f, 4), (5.4f, 8.2f, 3.4f, 4)])
            bed.Reef(x, z, width, corals);
        Foreground(bed, plan);
        bed.Weed(-7.9f, 3.4f, 5, 6);
        bed.Weed(8.2f, 4, 5.5f, 6);
        (float, float, float)[] jellies = [(-4.1f, 0.9f, 0.5f), (-3.4f, 2.1f, 5), (4.3f, 0.7f, 0), (4.6f, 2.4f, 5.5f), (-8, 2.9f, 9), (2.6f, 2.7f, 8)];
        // Colours alternate by index, three jellyfish of each, so moving or inserting a row
        // recolours the ones after it.
        foreach ((int i, (float x, float y, float z)) in jellies.Index())
            bed.Jellyfish(i % 2 == 0 ? "70f0ff" : "ff90f0", x, y, z, 0.8f, light: 0.42f);
    }

    /// <summary>Small things along the near edge, which frame the view.</summary>
    static void Foreground(SeaBed bed, SeaPlan plan)
    {
        (float X, float Z)[] places = [(5.1f, -1.1f), (3.5f, -0.1f), (-5.1f, -0.9f), (2.9f, 2.5f), (-6.6f, -0.6f), (-2.5f, 0.9f), (6.7f, -0.7f), (-3.6f, 0.2f)];
        foreach ((int i, (float x, float z)) in places.Index())
        {
            // The remainder lets a short list fill all eight places: with six corals, places 6 and
            // 7 repeat corals 0 and 1, while the reef's eleven leave the last three out. The list
            // must not be empty, as the remainder by zero would throw.
            Sculpture coral = plan.Corals[i % plan.Corals.Length];
            // Brain corals get 0.9 where the other growths get 1.7.
            bed.Stand(coral, x, z, coral.Growth == Growth.Brain ? 0.9f : 1.7f);
        }
        bed.Weed(1.9f, 3.2f, 1.2f, 6);
        bed.Weed(-1.9f, 1.4f, 0.9f, 6);
        bed.Weed(-5.9f, -1.3f, 2.4f, 4);
        bed.Spring(-4.4f, 0.6f);
        bed.Spring(4.7f, 0.6f);
    }
}
