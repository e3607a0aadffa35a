/*
 * Holds the table of kinds that swim, with the builders for their bodies. An entry in All joins an
 * id, a name, a size, a shape, a coat and a story; Get finds it again by its id. The shape comes
 * from a builder such as Oval or Shark, which fills in typical proportions through Body and may
 * pass the result through Smooth and Beaked. A builder makes a new BodyShape at every call, so
 * adjusting one kind's shape leaves the others alone. The table is built once, when the class is
 * initialised.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using static Marks;

/// <summary>Everything that swims. Numbers 1 to 30 are the store's fish, 101 to 108 its swimmers; the rest come with stories or as guests.</summary>
public static class FishKinds
{
    /// <summary>
    /// Used as ids in the last two entries of the list. Both lie above 119, so FishKind.Type gives
    /// them SeaItemType.f, although their sizes of 3.7 and 1.9 put them in grade 3 with the
    /// swimmers.
    /// </summary>
    public const int Whale = 135, Calf = 136;

    /// <summary>
    /// Ids must be unique, since Get stops at the first match, and those from 101 to 119 become
    /// SeaItemType.s. Size decides the grade as well: 0.6 gives 1, 0.72 gives 2 and 1.6 gives 3, so
    /// a small change of size can change how a kind behaves. A coat needs five colours, in the
    /// order back, side, belly, fin, edge. Its marks are applied from left to right, later ones
    /// over earlier ones: on the Clown Trigger the large dot covers the spots. A Playmate must be
    /// the id of another entry.
    /// </summary>
    public static IReadOnlyList<FishKind> All { get; } =
    [
        new(1, "Mint Chromis", 0.42f, Darter(0.2f), new("12c8a0 6af8c8 e0fff4 80f0e0 e8ffff"), "Never seen alone. If one turns left, they all do, and nobody remembers who started it."),
        new(2, "Clownfish", 0.58f, Oval(0.23f, 0.11f), new("f05a08 ff7d14 ffab3c ff8a1e 1a1424", Bar(White, Black, 0.28f, 0.045f), Bar(White, Black, 0.6f, 0.055f, -0.9f), Bar(White, Black, 0.96f, 0.03f)), "Lives in an anemone and tells the same joke every day. It gets better each time."),
        new(3, "Neon Dart", 0.42f, Slim(0.125f), new("2c5a78 b8d8e8 f0f8ff bfe8ff e8ffff", Stripe("ff2a48", -0.06f, 0.06f, 0.45f), Stripe("20f4ff", 0.024f, 0.022f)), "Leaves its light on all night, so that the others find the way home."),
        new(4, "Yellow Tang", 0.6f, Disc(0.31f, 0.16f), new("ffc800 ffe016 fff280 ffe62e fff9c0"), "A slice of sunshine that fell into the water and decided to stay."),
        new(5, "Sergeant Major", 0.5f, Darter(0.23f), new("e8e040 d0f4ee ffffff 9ac8e0 e0f8ff", Bars("1c2850", 36)), "Earned every one of its stripes, and inspects the reef twice a day."),
        new(6, "Royal Gramma", 0.5f, Oval(0.17f, 0.08f), new("8a1ae0 c232f0 e884ff d060ff ffffff", Dipped("ffd21e", 0.45f, 0.62f)), "Could not choose between purple and gold, and wears both to every party."),
        new(7, "Coral Anthias", 0.46f, Lyre(0.17f), new("ff4a5a ff7a52 ffc890 ff5f9e ffd0f0"), "Dances over the reef in pink clouds from sunrise until supper."),
        new(8, "Blue Tang", 0.72f, Oval(0.28f, 0.085f, 0.2f), new("1538d8 1f62ff 4f9bff 2a6cff 101438", Saddle(Black), Dipped("ffdf1e", 0.94f, 0.98f)), "Carries a painter's palette on its side, but only ever paints in blue."),
        new(9, "Butterflyfish", 0.6f, Disc(0.32f, 0.11f), new("ffc814 fff2b0 ffffff ffc814 2a2030", Lines("e0b860", 80, 0.8f), Dot(Black, White, 0.76f, 0.1f, 0.055f), Bar(Black, White, 0.17f, 0.035f)), "The spot near its tail is a false eye. Nobody knows if it is coming or going."),
        new(10, "Domino Damsel", 0.45f, Oval(0.28f, 0.09f, 0.15f), new("10142c 202848 303a60 1c2444 58c8ff", Dot(White, "8ad0ff", 0.58f, 0.12f, 0.05f), Dot(White, "8ad0ff", 0.3f, 0.2f, 0.035f)), "Small, dark and very brave. It has chased off fish ten times its size."),
        new(11, "Polka Boxfish", 0.5f, Ball(0.27f, 0.2f), new("ffb800 ffd820 fff080 ffc830 fff8c0", Spots(Black, 9, 0.3f)), "Shaped like a package, and about as fast. It always arrives in the end.") { IsNomad = true, Eye = 0.06f },
        new(12, "Firefish", 0.5f, Pennant(0.11f, 0.3f), new("fff4c8 fffaf0 ffffff fff0b0 ff5030", Dipped("ff6a20", 0.45f, 0.75f), Dipped("b01030", 0.85f, 1.15f)), "The only fire that burns underwater. It flicks its flag when it is pleased."),
        new(13, "Bannerfish", 0.66f, Pennant(0.36f, 0.36f), new("fff0a0 fffbe8 ffffff ffe14a ffffff", Bar(Black, White, 0.29f, 0.07f, 0.3f), Bar(Black, White, 0.72f, 0.07f, 0.3f)), "Leads every parade on the reef, whether there is one or not."),
        new(14, "Flame Angel", 0.55f, Oval(0.27f, 0.09f), new("e01010 ff3a14 ff7a20 f02818 4a48ff", Bars("500a28", 48)), "So red that the corals blush when it swims by."),
        new(15, "Rainbow Wrasse", 0.66f, Slim(0.15f), new("10a860 38e088 60d8ff 9a50ff ffe040", Lines("ff58b0", 75), Dipped("2878ff", 0.3f, 0.2f)), "Swam through a rainbow once and has never washed since."),
        new(16, "Pufferfish", 0.72f, Ball(0.35f, 0.3f), new("b87828 f0c878 fffae8 ffb040 fff0c0", Spots("603818", 13, 0.22f, -0.2f)), "Takes a deep breath before it says anything, then forgets what it was.") { IsNomad = true, Eye = 0.07f },
        new(17, "Copperband", 0.66f, Snouted(0.34f), new("f4f8ff ffffff ffffff ffe8b0 ff9a20", Bar("ff8a18", "804010", 0.22f, 0.02f), Bar("ff8a18", "804010", 0.45f, 0.045f), Bar("ff8a18", "804010", 0.72f, 0.045f), Dot(Black, White, 0.75f, 0.24f, 0.035f)), "Pokes its long nose into every crack, and knows all the gossip."),
        new(18, "Sunset Veiltail", 0.62f, Veil(0.25f, 0.16f), new("fff0e0 fff8f0 ffffff ff9a4a fff0e0", Patches("ff5a14", 3)), "Everybody's first friend in the sea. It trails its silk like a bride, and brings luck.") { Eye = 0.054f },
        new(19, "Mandarin", 0.56f, Veil(0.17f, 0.11f, 0.34f), new("1060e0 18a8e8 50e8c8 2050d8 ff8a20", Maze("ff7a14")), "No two wear the same pattern, and each is sure that its own is the best.") { IsNomad = true },
        new(20, "Emperor Angel", 0.88f, Oval(0.31f, 0.095f), new("1a2fa8 2148d8 1c2c88 ffc81e 8ff0ff", Lines("ffe23a", 105, 0.22f), Bar(Black, "7fe8ff", 0.16f, 0.04f)), "Rules the reef from behind a mask, and expects you to bow."),
        new(21, "Parrotfish", 0.95f, Lyre(0.21f), new("08a0a8 20d8c0 a0f8d8 ff70b8 40e0ff", Net("ff90c8", 13), Dipped("ffe060", 0.09f, 0.06f)), "Nibbles at rocks all day. Most of the white sand down there is its work."),
        new(22, "Jewel Grouper", 1.05f, Oval(0.22f, 0.13f), new("c81830 f03a34 ff8a5a d82440 5ad8ff", Spots("6ae8ff", 15)), "Keeps all its sapphires on its coat, where it can count them.") { Eye = 0.04f },
        new(23, "Clown Trigger", 0.85f, Disc(0.27f, 0.09f), new("14142a 1c2038 14142a d8f0ff ffd820", Spots(White, 7, 0.36f), Dot("ffd820", "c8a010", 0.55f, 0.25f, 0.09f, 2), Dipped("ff9a10", 0.1f, 0.07f)), "Got dressed in the dark and started a fashion."),
        new(24, "Lionfish", 0.8f, Maned(), new("ffe8d0 fff0e0 fff8f0 f09070 fff8f0", Bars("a82818", 58), Rings("b83820", 62)), "A magnificent mane, but it has never managed to roar.") { IsNomad = true },
        new(25, "Sapphire Ring Angel", 0.82f, Disc(0.33f, 0.14f), new("0c1468 142090 1830b0 1828a0 40c8ff", Rings("e8fcff", 52)), "Someone dropped a pebble on it when it was young. The ripples never stopped."),
        new(26, "Ruby Fighter", 0.62f, Veil(0.14f, 0.08f, 0.7f), new("3018a8 5030e0 7060ff f01848 ff90c8"), "Unfolds its great red cape at the slightest excuse."),
        new(27, "Turquoise Discus", 0.78f, Ball(0.44f, 0.08f), new("c83020 e85828 f08038 d83838 50f0e8", Lines("40f0e0", 70, -0.1f)), "Round as a coin, and from the front about as thick."),
        new(28, "Lucky Koi", 1.1f, Slim(0.15f, 0.1f), new("fff8f0 ffffff ffffff fff0e8 ffd0b0", Patches("f02810", 11, 0.45f), Patches(Black, 27, 0.24f)), "Swam down a waterfall and out to sea to find you. Make a wish.") { Eye = 0.032f },
        new(29, "Moon Batfish", 0.85f, Winged(), new("8898c8 d8e4f8 ffffff a8a0e8 f0e8ff", Bar("483888", "b8b0e8", 0.17f, 0.03f), Bar("483888", "b8b0e8", 0.46f, 0.05f, -0.7f)), "Taller than it is long. On clear nights it rises to look at its namesake."),
        new(30, "Golden Dragon", 1.35f, Crested(), new("d82010 ffbe18 fff4b8 f02808 ffe060", Net("d88408", 25), Dipped("ff6a10", 0.16f, 0.08f)), "Every scale is a gold coin. It is said that they grow back.") { Eye = 0.028f },
        new(67, "Bubblegum Tang", 0.6f, Disc(0.29f, 0.2f), new("f040a8 ff88cc ffd8f0 60e0f0 ffffff", Spots(White, 11, 0.2f)), "Blows the biggest bubbles in the sea, and they are all pink."),
        new(101, "Reef Shark", 2.5f, Shark(0.105f), new("4a6484 7894b0 f4f8fc 5a7494 1c2438", Gills), "Patrols the reef all day and has never caught anyone. It only wants company."),
        new(102, "Dolphin", 2.1f, Cetacean(0.115f, 0.13f, 0.13f), new("4a86c0 7cb4e0 f8fcff 5a94c8 4878b0"), "Races the little fish for fun, and always lets them win.") { Playmate = 1 },
        new(103, "Sailfish", 2.4f, Sworded(0.09f, 0.24f), new("10308c 3878d8 f0f4ff 2848d0 70d0ff", Bars("90e0ff", 90)), "The fastest fish in the ocean. Here it is on vacation.") { Playmate = 3 },
        new(104, "Ocean Sunfish", 1.6f, Mola(), new("7890b0 b0c4d8 f0f4f8 8098b8 586c90", Spots("e8f0f8", 7, 0.2f)), "Looks as if its other half were still on the way. It doesn't mind waiting.") { Eye = 0.04f },
        new(105, "Narwhal", 2.8f, Tusked(), new("8088b0 c0c8e0 ffffff 9098c0 686c98", Spots("505880", 30, 0.3f, -0.2f), Dipped("ffe8a8", 0.2f, 0.19f)), "The unicorn of the sea. It came a long way to prove that it exists."),
        new(106, "Tiger Shark", 2.9f, Shark(0.125f), new("a87830 e0b060 fff8e8 b88438 583818", Bars("503018", 75, 4), Gills), "All stripes and teeth, but it purrs when nobody is listening."),
        new(107, "Orca", 3, Cetacean(0.15f, 0.22f), new("141a2c 1c2438 ffffff 182034 182034", Dot(White, "1c2438", 0.27f, 0.055f, 0.022f, 2.7f)), "Always dressed for dinner, and the best singer in its family."),
        new(108, "Whale Shark", 3.6f, Shark(0.13f, 0.48f), new("183c78 2c64a8 f0f8ff 20488c 183060", Spots(White, 28, 0.24f, -0.25f), Gills), "Carries the night sky on its back. The largest fish of all, and the gentlest.") { Eye = 0.012f },
        new(121, "Lime Goby", 0.45f, Pennant(0.12f, 0.16f), new("58b810 a0f030 f0ffb0 c8f850 ffffff", Stripe("186818", 0, 0.018f)), "Fresh, green and a little sour before breakfast."),
        new(122, "Midnight Veil", 0.6f, Veil(0.26f, 0.17f), new("100c28 281c50 483878 382870 b890ff", Spots("ffe890", 16, 0.14f)), "Comes out when the others sleep, and wears the stars to be seen.") { Eye = 0.062f },
        new(128, "Candy Cane", 0.48f, Darter(0.16f), new("ffffff ffffff ffffff ff6878 ffffff", Lines("f01830", 48, 1.1f)), "Looks good enough to eat, and is tired of hearing it."),
        new(129, "Frost Angel", 0.66f, Snouted(0.3f), new("70c8ff c8f0ff ffffff a0e0ff ffffff", Net(White, 8)), "Drifted in with an iceberg. The frost on its scales never melts."),
        new(133, "Violet Lyretail", 0.52f, Lyre(0.19f), new("5820c8 9050f8 d8b8ff ffd030 fff8c0", Stripe("ffe040", 0.09f, 0.014f)), "Plays a tune on its own tail when the current is right."),
        new(Whale, "Marina", 3.7f, Humpback(0.14f), new("28488c 4870b8 e8f0ff 88a8e0 e8f4ff", Pleats), "She has crossed every ocean, calling for someone. Perhaps a lively reef will bring him home.") { Eye = 0.013f },
        new(Calf, "Little Finn", 1.9f, Humpback(0.18f), new("58a0e8 90ccff ffffff b0dcff ffffff", Pleats), "Got lost chasing bubbles. He followed the colors of your fish all the way back.") { Eye = 0.028f },
    ];

    /// <summary>
    /// Searches the list from the start and throws InvalidOperationException for an id that isn't
    /// in it. The numbers have gaps: 30 and 67 exist, 31 doesn't.
    /// </summary>
    public static FishKind Get(int id) => All.First(kind => kind.Id == id);

    /// <summary>
    /// The common base of the builders. Lengths count in body lengths, from 0 at the nose to 1 at
    /// the root of the tail, so a tail of 0.34 ends at 1.34. A positive fork notches the tail, a
    /// negative one rounds its corners. Keep the tail's length and the half height above 0, because
    /// FishPainter divides by them. Side fin, beak, smoothness and flukes aren't set here; Smooth,
    /// Beaked or the builder itself adds them afterwards.
    /// </summary>
    static BodyShape Body(float height, float width, float thickestAt, float pointedness, (float Length, float Height, float Fork) tail, BodyFin back, BodyFin belly) => new()
    {
        halfHeight = height,
        halfWidth = width,
        thickestAt = thickestAt,
        pointedness = pointedness,
        tailLength = tail.Length,
        tailHeight = tail.Height,
        tailFork = tail.Fork,
        backFin = back,
        bellyFin = belly,
    };

    /// <summary>
    /// The default fork is negative and gives a rounded tail. The Blue Tang passes 0.2 instead, a
    /// shallow notch that leaves the middle of the tail at 0.8 of its length.
    /// </summary>
    static BodyShape Oval(float height, float width, float fork = -0.3f) => Body(height, width, 0.41f, 0.57f, (0.26f, 0.17f, fork), new(0.26f, 0.93f, 0.1f, 0.72f), new(0.55f, 0.93f, 0.1f, 0.65f));

    /// <summary>
    /// Varies in height alone. The fork of 0.58 ends the middle of the tail at 0.42 * 0.34, about
    /// 0.14 behind its root, while the tips reach the full 0.34.
    /// </summary>
    static BodyShape Darter(float height) => Body(height, 0.078f, 0.41f, 0.6f, (0.34f, 0.21f, 0.58f), new(0.26f, 0.88f, 0.09f, 0.75f), new(0.58f, 0.88f, 0.09f, 0.6f));

    /// <summary>
    /// The width has a default for the flat, quick kinds; the koi passes 0.1 to get a rounder body
    /// at the same height of 0.15 as the wrasse.
    /// </summary>
    static BodyShape Slim(float height, float width = 0.06f) => Body(height, width, 0.38f, 0.55f, (0.28f, 0.15f, 0.45f), new(0.4f, 0.68f, 0.1f, 0.35f), new(0.55f, 0.88f, 0.07f, 0.3f));

    /// <summary>
    /// Forked more deeply than the other scaled shapes: the middle of the tail ends at 0.35 * 0.42,
    /// about 0.15, and the tips trail on to 0.42.
    /// </summary>
    static BodyShape Lyre(float height) => Body(height, 0.08f, 0.38f, 0.58f, (0.42f, 0.22f, 0.65f), new(0.24f, 0.88f, 0.1f, 0.3f), new(0.58f, 0.86f, 0.11f, 0.5f));

    /// <summary>
    /// One number sizes both fins, the lower one a tenth smaller: 0.16 above gives 0.144 below.
    /// Snouted builds on this shape, so a change here reaches its kinds too.
    /// </summary>
    static BodyShape Disc(float height, float fin) => Body(height, 0.075f, 0.5f, 0.95f, (0.21f, 0.15f, 0.05f), new(0.27f, 0.97f, fin, 0.68f), new(0.45f, 0.97f, fin * 0.9f, 0.65f));

    /// <summary>
    /// Height and width are both free. The Pufferfish, with 0.35 and 0.3, comes out nearly round in
    /// section, the Turquoise Discus, with 0.44 and 0.08, as a flat coin.
    /// </summary>
    static BodyShape Ball(float height, float width) => Body(height, width, 0.45f, 0.5f, (0.24f, 0.14f, -0.3f), new(0.5f, 0.92f, 0.08f, 0.7f), new(0.6f, 0.92f, 0.08f, 0.7f));

    /// <summary>
    /// Two values follow from the height. Pointedness is 0.58 for the Firefish at 0.11 and 0.88 for
    /// the Bannerfish at 0.36, and the lower fin gets half the height, 0.055 and 0.18. The tall fin
    /// on the back is set on its own.
    /// </summary>
    static BodyShape Pennant(float height, float fin) => Body(height, 0.07f, 0.46f, 0.45f + height * 1.2f, (0.22f, 0.14f, 0.1f), new(0.3f, 0.96f, fin, 0.28f), new(0.5f, 0.96f, height / 2, 0.5f));

    /// <summary>
    /// The tail's height is tied to its length, so that a longer veil keeps its outline: 0.62 goes
    /// with about 0.37, and the 0.7 of the Ruby Fighter with 0.42.
    /// </summary>
    static BodyShape Veil(float height, float width, float tail = 0.62f) => Body(height, width, 0.42f, 0.5f, (tail, tail * 0.6f, 0.3f), new(0.3f, 0.9f, 0.21f, 0.55f), new(0.5f, 0.95f, 0.2f, 0.7f));

    /// <summary>
    /// The third number of both fins comes close to the half height of 0.36, so that the fins
    /// rather than the body make up the outline.
    /// </summary>
    static BodyShape Winged() => Body(0.36f, 0.06f, 0.48f, 0.7f, (0.2f, 0.2f, 0.15f), new(0.3f, 0.98f, 0.36f, 0.62f), new(0.38f, 0.98f, 0.34f, 0.6f));

    /// <summary>
    /// A Disc with a beak of 0.24. FishPainter moves the eye back to 0.95 of the beak, here to
    /// 0.228, so that it stays on the head and off the snout.
    /// </summary>
    static BodyShape Snouted(float height) => Beaked(Disc(height, 0.13f), 0.24f, 0.35f);

    static BodyShape Maned()
    {
        BodyShape shape = Body(0.19f, 0.1f, 0.36f, 0.6f, (0.3f, 0.2f, -0.3f), new(0.2f, 0.92f, 0.3f, 0.46f), new(0.3f, 0.9f, 0.2f, 0.5f));
        // Set after Body, which has no parameter for it. In the icon the fin is drawn at 0.85 of
        // this length, about 0.39, starting from 0.33 along the body.
        shape.sideFinLength = 0.46f;
        return shape;
    }

    /// <summary>With a mane along its back, and a tail like a banner.</summary>
    static BodyShape Crested()
    {
        // The tail is half as long as the body, and its fork of 0.5 ends the middle at 0.25.
        BodyShape shape = Body(0.13f, 0.08f, 0.34f, 0.55f, (0.5f, 0.32f, 0.5f), new(0.13f, 0.97f, 0.2f, 0.32f), new(0.4f, 0.96f, 0.15f, 0.62f));
        shape.sideFinLength = 0.36f;
        return shape;
    }

    /// <summary>
    /// The width follows the height: 0.13 gives about 0.12. Being smooth without flukes, the shape
    /// gets a lower tail lobe of 0.7 times the upper one in FishPainter, 0.168 against 0.24, and an
    /// eye closer to the nose. The Whale Shark passes a lower pointedness than the default.
    /// </summary>
    static BodyShape Shark(float height, float pointedness = 0.68f) =>
        Smooth(Body(height, height * 0.92f, 0.36f, pointedness, (0.27f, 0.24f, 0.68f), new(0.34f, 0.6f, 0.18f, 0.44f), new(0.72f, 0.84f, 0.05f, 0.5f)), false, 0.26f);

    /// <summary>
    /// Smooth and Beaked set different fields, so their order doesn't matter. The sword of 0.32
    /// moves the eye back to 0.304.
    /// </summary>
    static BodyShape Sworded(float height, float sail) =>
        Beaked(Smooth(Body(height, 0.05f, 0.44f, 0.6f, (0.2f, 0.22f, 0.75f), new(0.3f, 0.86f, sail, 0.46f), new(0.72f, 0.86f, 0.05f, 0.4f)), false, 0.16f), 0.32f, 0.13f);

    /// <summary>
    /// Its tail is a short stump: with a fork of -0.5 the corners end at half of the 0.12 that the
    /// middle reaches. It is smooth without flukes as well, so its lower lobe is shortened like a
    /// shark's.
    /// </summary>
    static BodyShape Mola() => Smooth(Body(0.36f, 0.1f, 0.55f, 0.5f, (0.12f, 0.22f, -0.5f), new(0.6f, 0.95f, 0.36f, 0.44f), new(0.6f, 0.95f, 0.34f, 0.44f)), false, 0.14f);

    /// <summary>
    /// The flukes keep both halves of the tail equally high. No lower fin is given. The Orca leaves
    /// the beak at 0, and the Dolphin's 0.13 is too short to move the eye, since 0.95 * 0.13 is
    /// less than the usual 0.155.
    /// </summary>
    static BodyShape Cetacean(float height, float fin, float beak = 0) =>
        Beaked(Smooth(Body(height, height * 0.88f, 0.37f, 0.56f, (0.17f, 0.2f, 0.33f), new(0.4f, 0.64f, fin, 0.44f), default), true, 0.2f), beak, 0.42f);

    /// <summary>
    /// The tusk is a very thin beak, with a share of 0.09 where the Dolphin has 0.42. It puts the
    /// eye at 0.323. Neither the back nor the belly gets a fin.
    /// </summary>
    static BodyShape Tusked() => Beaked(Smooth(Body(0.115f, 0.1f, 0.48f, 0.5f, (0.15f, 0.17f, 0.3f), default, default), true, 0.13f), 0.34f, 0.09f);

    /// <summary>
    /// Shared by the whale and her calf, who differ in height: 0.14 and 0.18. The side fins, at
    /// 0.36, are the longest of the smooth shapes.
    /// </summary>
    static BodyShape Humpback(float height) => Smooth(Body(height, height * 0.9f, 0.36f, 0.5f, (0.18f, 0.24f, 0.35f), new(0.62f, 0.78f, 0.045f, 0.44f), default), true, 0.36f);

    /// <summary>
    /// Marks a body without scales. FishPainter then leaves out scales, gill covers and fin rays,
    /// and FishKind picks a default eye of 0.017 instead of 0.046. Both read the flag when they are
    /// constructed, so it has to be set before the shape goes into a kind. Pass on the returned
    /// shape, as the builders do.
    /// </summary>
    static BodyShape Smooth(BodyShape shape, bool hasFlukes, float sideFin)
    {
        shape.isSmooth = true;
        shape.hasFlukes = hasFlukes;
        shape.sideFinLength = sideFin;
        return shape;
    }

    /// <summary>
    /// A length of 0 leaves the eye where it was. From about 0.163 on, the beak pushes the eye of a
    /// scaled or fluked kind back, because 0.95 * 0.163 reaches 0.155.
    /// </summary>
    static BodyShape Beaked(BodyShape shape, float length, float share)
    {
        shape.beakLength = length;
        shape.beakShare = share;
        return shape;
    }
}
