/*
 * Draws reward icons, chests, coin heaps, framed scenes and a glass panel in code, and returns
 * them as sprites through Art.Draw. Icon, Chest and Hoard go through Square, which scales the
 * canvas so that their drawings can use a field of 100 whatever the final size. Scene and Glass
 * draw in their own pixels instead. Each picture's name carries every argument that changes the
 * drawing, so a new argument belongs in the name as well.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The pictures of everything that a player can be given.</summary>
public static class RewardArt
{
    /// <summary>The drawings below are made on a field of this size.</summary>
    const float Field = 100;

    static readonly Shades gold = Shades.Of(Tone.Gold);
    static readonly Shades obsidian = new(Ink.Rgb("e9c8ff"), Ink.Rgb("7b52c4"), Ink.Rgb("40267a"), Ink.Rgb("1d0f40"), Ink.Rgb("09031c"));

    /// <summary>A kind of reward. Fish and VIP points get a general picture; their own come from the fish and the class.</summary>
    public static Sprite Icon(RewardType kind, float size = 128) => Square($"reward-{kind}", size, c => DrawIcon(c, kind));

    /// <summary>The golden or the obsidian chest.</summary>
    public static Sprite Chest(bool isEpic, bool isOpen, float size) => Square($"rewardchest-{isEpic}-{isOpen}", size, c => DrawChest(c, isEpic, isOpen));

    /// <summary>A mountain of coins with a few stones in it.</summary>
    public static Sprite Hoard(float size) => Square("hoard", size, c =>
    {
        // The heap comes first because the stones and twinkles are meant to lie on top of it.
        Heap(c, rows: 5, coin: 24);
        c.Inset(8, 66, 24, k => Treasures.Gem(k, Tone.Red));
        c.Inset(66, 64, 26, k => Treasures.Gem(k, Tone.Teal));
        c.Inset(40, 74, 20, k => Treasures.Pearl(k, 50, 50, 44, Tone.White));
        Treasures.Twinkle(c, 58, 24, 11);
        Treasures.Twinkle(c, 26, 54, 8);
    });

    /// <summary>A painted place in a golden frame, for a window or a card.</summary>
    /// <param name="shade">How much darker its lower part gets, so that words can stand there.</param>
    public static Sprite Scene(Scenery place, float width, float height, float shade = 0.55f, int seed = 0) =>
        Art.Draw(new Picture($"scene-{place}-{width}x{height}-{shade}-{seed}", width, height, c =>
        {
            const float Radius = 34;
            // The margins, widest at the bottom with 10, leave room for the soft shadow, which is
            // the same box moved down by 5.
            SKRect box = new(6, 4, width - 6, height - 10);
            c.Box(box.Moved(0, 5), Radius, Ink.Fill(Ink.Night.Fade(0.55f)).Soft(3));
            c.Box(box, Radius, Ink.Fill(gold.Edge));
            // Each inner box loses as much radius as it loses at its sides, which keeps the
            // corners parallel. The gold shows from 2 to 8 inside the edge, and the painted window
            // starts at 10.
            c.Box(box.Grown(-2), Radius - 2, Ink.Down(box.Top, box.Bottom, gold.Shine, gold.Light, gold.Main, gold.Dark, gold.Main));
            c.Box(box.Grown(-8), Radius - 8, Ink.Fill(gold.Edge));
            using SKPath window = Shapes.Rounded(box.Grown(-10), Radius - 10);
            c.Within(window, () =>
            {
                // Saving and restoring keeps canvas changes made while drawing the place from
                // reaching the darkening that follows.
                c.Save();
                Places.Draw(c, new Theme("rewards") { Scenery = place, Seed = seed }, width, height);
                c.Restore();
                // With the default shade of 0.55 the night colour goes from about 0.19 at the top
                // through 0.25 to 0.55 at the bottom.
                c.Box(box, 0, Ink.Down(box.Top, box.Bottom, Ink.Night.Fade(shade * 0.35f), Ink.Night.Fade(shade * 0.45f), Ink.Night.Fade(shade)));
                // Half of this line falls outside the window and is clipped, so what remains is a
                // soft shadow along the inner edge.
                c.Draw(window, Ink.Line(Ink.Night.Fade(0.6f), 12).Soft(6));
            });
            foreach (float x in (ReadOnlySpan<float>)[box.Left + 13, box.Right - 13])
                foreach (float y in (ReadOnlySpan<float>)[box.Top + 13, box.Bottom - 13])
                    Treasures.Pearl(c, x, y, 9, Tone.White);
        }));

    /// <summary>Dark glass to write on in front of a scene, to be sliced.</summary>
    public static Sprite Glass() => Art.Draw(new Picture("glass", 72, 72, c =>
    {
        // The corners end at 2 + 22 = 24, inside the border of 28, so slicing never stretches
        // them. Only the middle 72 - 56 = 16 is stretched.
        SKRect box = new(2, 2, 70, 70);
        c.Box(box, 22, Ink.Down(2, 70, Ink.Rgb("0a2a6a", 0.78f), Ink.Rgb("04123c", 0.84f)));
        c.Box(box.Grown(-1), 21, Ink.Line(Ink.Across(0, 2, 0, 70, Ink.Rgb("bfeaff", 0.75f), Ink.Rgb("5cc8ff", 0.25f)), 2));
    })
    { Border = new Vector4(28) });

    static Sprite Square(string name, float size, Action<SKCanvas> draw) => Art.Draw(new Picture($"{name}-{size}", size, size, c =>
    {
        c.Scale(size / Field);
        draw(c);
    }));

    static void DrawIcon(SKCanvas c, RewardType kind)
    {
        switch (kind)
        {
            case RewardType.coin:
                Heap(c, rows: 3, coin: 40);
                Treasures.Twinkle(c, 64, 20, 12);
                break;
            case RewardType.pearl:
                Treasures.Pearl(c, 50, 36, 25, Tone.Pink);
                Treasures.Pearl(c, 29, 64, 24, Tone.White);
                Treasures.Pearl(c, 70, 66, 22, Tone.White);
                break;
            case RewardType.ticket:
                c.Inset(4, 0, 80, k => Treasures.Ticket(k, Tone.Gold));
                c.Inset(12, 16, 86, k => Treasures.Ticket(k, Tone.Coral));
                break;
            case RewardType.golden or RewardType.obsidian:
                DrawChest(c, kind == RewardType.obsidian, false);
                break;
            case RewardType.xp_booster:
                c.Inset(2, 0, 92, k => Treasures.Star(k, Tone.Teal));
                Stamp(c, "XP", new SKRect(31, 37, 65, 61), Shades.Of(Tone.White));
                Doubled(c);
                break;
            case RewardType.pearl_booster:
                c.Inset(24, 0, 72, k => Treasures.Ticket(k, Tone.Coral));
                Treasures.Pearl(c, 34, 58, 28, Tone.White);
                Doubled(c);
                break;
            case RewardType.s_pickaxe or RewardType.g_pickaxe:
                Pickaxe(c, kind == RewardType.g_pickaxe);
                break;
            case RewardType.coin_s_pickaxe or RewardType.coin_g_pickaxe:
                c.Inset(14, 0, 84, k => Pickaxe(k, kind == RewardType.coin_g_pickaxe));
                c.Inset(2, 36, 62, k => Heap(k, rows: 2, coin: 56));
                break;
            case RewardType.weekly_point:
                Treasures.Star(c, Tone.Gold);
                break;
            case RewardType.mp_point or RewardType.mp_point_boost:
                Treasures.Star(c, Tone.Purple);
                if (kind == RewardType.mp_point_boost)
                    c.Inset(48, 46, 52, k => Things.Icon(k, "rocket"));
                break;
            case RewardType.vip_point:
                Things.Vip(c, (int)VipClassType.gold);
                break;
            default:
                // A kind without a case or a name here gets the wrapped gift instead of an error.
                // RewardType.rand, shown in the MissionPass help, is drawn this way.
                Things.Icon(c, kind switch
                {
                    RewardType.fish => "tropical-fish",
                    RewardType.blitz_point => "high-voltage",
                    RewardType.lounge_point => "tropical-drink",
                    _ => "wrapped-gift",
                });
                break;
        }
    }

    static void DrawChest(SKCanvas c, bool isEpic, bool isOpen)
    {
        using SKPaint darker = new() { ColorFilter = isEpic && !isOpen ? Colors.Adjust(1.1f, 0.8f) : null };
        // The filter applies to the layer as a whole when it is restored, and only a closed epic
        // chest has one. The gem and its disc are drawn afterwards and keep their full colours.
        c.SaveLayer(darker);
        Treasures.Chest(c, isOpen, isEpic ? Tone.Purple : Tone.Gold);
        c.Restore();
        if (!isEpic)
            return;
        // On an open chest the disc and the gem both sit 7 lower, so the two offsets must change
        // together.
        c.Disc(50, isOpen ? 62 : 55, 13, Ink.Fill(obsidian.Edge));
        c.Inset(38, isOpen ? 51 : 44, 24, k => Treasures.Gem(k, Tone.Teal));
    }

    /// <summary>Coins in rows that get shorter towards the top, the lowest in front.</summary>
    static void Heap(SKCanvas c, int rows, float coin)
    {
        // Spreads the lowest row over the field with 3 free on each side. Five rows of 24 give
        // (100 - 6 - 24) / 4 = 17.5 across and 12.6 up, so coins overlap. There must be at least
        // two rows, because of the division by rows - 1.
        float across = (Field - 6 - coin) / (rows - 1);
        float up = across * 0.72f;
        for (int row = 0; row < rows; row++)
            for (int i = 0; i <= row; i++)
            {
                // A fixed pattern of four turns from 0 to 0.33, so the heap looks uneven but is
                // the same on each drawing. Row 2, coin 1 gives 11 % 4 = 3, hence 0.33.
                float turn = (row * 3 + i * 5) % 4 * 0.11f;
                c.Inset((Field - coin) / 2 + (i - row / 2f) * across, Field - 8 - coin - (rows - 1 - row) * up, coin, k => Treasures.Coin(k, turn));
            }
    }

    static void Pickaxe(SKCanvas c, bool isGold)
    {
        Shades metal = isGold ? gold : Shades.Of(Tone.Grey);
        new Relief { Edge = 2.6f, EdgeColor = metal.Edge }.Draw(c, k =>
        {
            // The handle, head and collar below have the coordinates of an upright tool. Turning
            // first tilts them together around the centre of the field.
            k.RotateDegrees(38, 50, 50);
            k.Box(new SKRect(45, 18, 55, 98), 4, Ink.Shade(Ink.Across(45, 0, 55, 0, Ink.Rgb("e8a060"), Ink.Rgb("8a4418"))));
            using SKPath head = Shapes.Svg("M8 42 Q22 12 50 12 Q78 12 92 42 Q72 28 50 29 Q28 28 8 42 Z");
            k.Draw(head, Ink.Down(12, 40, SKColors.White, metal.Light, metal.Main));
            k.Box(new SKRect(41, 8, 59, 33), 4, Ink.Down(8, 33, metal.Shine, metal.Main, metal.Dark));
        });
        Treasures.Twinkle(c, 44, 14, 10);
    }

    /// <summary>
    /// Covers the lower right of the field, so it has to be called after the rest of the icon is
    /// drawn.
    /// </summary>
    static void Doubled(SKCanvas c)
    {
        Controls.Badge(c, new SKRect(54, 54, 96, 94), Tone.Red);
        Stamp(c, "2x", new SKRect(62, 64, 88, 84), gold);
    }

    static void Stamp(SKCanvas c, string words, SKRect box, Shades shades)
    {
        using SKPath letters = Lettering.Fit(words, box);
        // The outline goes first so that the filled letters cover its inner part.
        c.Draw(letters, Ink.Around(shades.Edge, 5));
        c.Draw(letters, Ink.Down(box.Top, box.Bottom, shades.Shine, shades.Light, shades.Main));
    }
}
