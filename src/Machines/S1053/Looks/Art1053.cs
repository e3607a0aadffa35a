/*
 * Draws the bingo card, its balls, tiles and booths and the golden trim in code. A method hands
 * Art.Draw a Picture with a name, a size and a callback, and what the callback draws later lies
 * over what it drew earlier, so the order of its lines is the order of the layers. Colours come
 * from a Tone by way of Shades. Card and LitColumn share LetterOf and the same inset, which makes
 * the lit letters fall on the printed ones.
 */
namespace Pelmora.Content.S1053;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1053;

/// <summary>The player's own card, and those of the special free spins.</summary>
enum CardFace
{
    Own,
    Mega,
    Super,
}

/// <summary>Bingo Boom's own pictures.</summary>
static class Art1053
{
    /// <summary>
    /// Matches GameIcons index by index and follows MiniGameType without its None, so these orders
    /// must change together.
    /// </summary>
    public static readonly Tone[] GameTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];
    /// <summary>
    /// Read by grade for the jackpot balls and by column for the player's own card, so it needs
    /// five entries.
    /// </summary>
    public static readonly Tone[] JackpotTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];
    public static readonly string[] GameIcons = ["rocket", "money-bag", "glowing-star", "four-leaf-clover"];

    static readonly Tone[] wheelTones = [Tone.Coral, Tone.Gold, Tone.Green, Tone.Blue, Tone.Pink];

    public static Color ColorOf(Tone tone) => Shades.Of(tone).Light.ToColor();

    public static Sprite Ball(Tone tone, float size = 66) => Art.Draw(new Picture($"bingoball-{tone}-{size}", size, size, c =>
    {
        Shades shades = Shades.Of(tone);
        float r = size / 2;
        // At the default size of 66 the radius is 33: this disc of 32 leaves a rim 2 wide around
        // the shaded disc of 30.
        c.Disc(r, r, r - 1, Ink.Fill(shades.Edge));
        c.Disc(r, r, r - 3, Ink.Round(r * 0.8f, r * 0.6f, r * 1.4f, shades.Light, shades.Main, shades.Dark));
        c.Disc(r, r, r * 0.7f, Ink.Line(shades.Shine.Fade(0.8f), size * 0.035f));
        c.Oval(r * 0.7f, r * 0.42f, r * 0.3f, r * 0.14f, Ink.Fill(SKColors.White.Fade(0.7f)));
    }));

    /// <summary>The card: sockets for the balls, each column in its colour and with its letter of the word.</summary>
    public static Sprite Card(Vector2 cell, CardFace face) => Art.Draw(new Picture($"bingocard-{face}", cell.X * 5, cell.Y * 5, c =>
    {
        Shades ground = Shades.Of(face switch { CardFace.Mega => Tone.Purple, CardFace.Super => Tone.Red, _ => Tone.Deep });
        SKRect all = new(0, 0, cell.X * 5, cell.Y * 5);
        c.Box(all, 10, Ink.Down(0, all.Bottom, ground.Main, ground.Dark));
        for (int i = 0; i < 25; i++)
        {
            // The cells run row by row: i = 7 is column 2 of row 1.
            Shades shades = Shades.Of(ColumnTone(i % 5, i / 5, face));
            SKRect box = SKRect.Create(i % 5 * cell.X, i / 5 * cell.Y, cell.X, cell.Y).Grown(-3);
            c.Box(box, 13, Ink.Fill(shades.Light));
            // Together with the 3 above this makes an inset of 5.5, which LitColumn takes off in
            // one go; change both or the letters drift apart.
            box = box.Grown(-2.5f);
            c.Box(box, 11, Ink.Round(box.MidX, box.Bottom, box.Width * 0.75f, shades.Main, shades.Dark));
            // Covers only the upper half and fades out at the middle, where a hard edge would
            // otherwise show.
            c.Box(box with { Bottom = box.MidY }, 11, Ink.Down(box.Top, box.MidY, shades.Edge.Fade(0.55f), shades.Edge.Fade(0)));
            using SKPath letter = LetterOf(i % 5, box);
            c.Draw(letter, Ink.Around(shades.Edge.Fade(0.5f), 5));
            c.Draw(letter, Ink.Down(box.Top, box.Bottom, shades.Shine, shades.Light));
        }
    }));

    /// <summary>The letters of a column of the card, alight.</summary>
    public static Sprite LitColumn(Vector2 cell, int column) => Art.Draw(new Picture($"bingolight-{column}", cell.X, cell.Y * 5, c =>
    {
        for (int row = 0; row < 5; row++)
        {
            using SKPath letter = LetterOf(column, SKRect.Create(0, row * cell.Y, cell.X, cell.Y).Grown(-5.5f));
            c.Draw(letter, Ink.Around(SKColors.White.Fade(0.8f), 8).Soft(5));
            c.Draw(letter, Ink.Fill(SKColors.White));
        }
    }));

    public static Sprite Tile(Tone tone, float width, float height, string word = "") => Art.Draw(new Picture($"bingotile-{tone}-{width}x{height}{word}", width, height, c =>
    {
        Shades shades = Shades.Of(tone);
        SKRect box = new(2, 2, width - 2, height - 2);
        c.Box(box, 10, Ink.Down(0, height, shades.Light, shades.Main, shades.Dark));
        c.Box(box.Grown(-1), 10, Ink.Line(shades.Shine.Fade(0.8f), 2));
        if (word == "")
            return;
        using SKPath letters = Lettering.Fit(word, box.Grown(-8));
        c.Draw(letters, Ink.Around(shades.Edge, 4));
        c.Draw(letters, Ink.Fill(SKColors.White));
    }));

    public static Sprite Outline(Tone tone, float width, float height) => Art.Draw(new Picture($"bingooutline-{tone}-{width}x{height}", width + 24, height + 24, c =>
    {
        Shades shades = Shades.Of(tone);
        // The picture is 24 larger than the size asked for, so the widest line, which reaches 5
        // beyond this box, has room for its blur before the picture ends.
        SKRect box = SKRect.Create(12, 12, width, height);
        c.Box(box, 14, Ink.Line(shades.Main, 10).Soft(4));
        c.Box(box, 14, Ink.Line(shades.Main, 7));
        c.Box(box, 14, Ink.Line(shades.Shine, 3));
    }));

    /// <summary>A fairground booth: a striped tent under a scalloped awning.</summary>
    public static Sprite Booth(Tone tone, Vector2 size) => Art.Draw(new Picture($"bingobooth-{tone}-{size.X}", size.X, size.Y, c =>
    {
        const float Stripe = 46;
        Shades shades = Shades.Of(tone);
        c.Box(new SKRect(0, 0, size.X, size.Y), 0, Ink.Round(size.X / 2, size.Y / 2, size.X * 0.6f, shades.Main, shades.Dark, shades.Edge));
        // The bound is a fraction: for a width of 400 it is about 8.7, so nine stripes are drawn
        // and the edge cuts the last.
        for (int i = 0; i < size.X / Stripe; i++)
        {
            c.Box(SKRect.Create(i * Stripe, 0, Stripe, size.Y), 0, Ink.Fill(Ink.Night.Fade(i % 2 * 0.16f)));
            // The boxes begin 30 above the picture, so their round tops are cut away and only the
            // round lower ends show as scallops. The shadow reaches down to 32 and the cloth to
            // 26, which leaves a dark rim of 6.
            c.Box(SKRect.Create(i * Stripe, -30, Stripe, 62), Stripe / 2, Ink.Fill(Ink.Night.Fade(0.4f)).Soft(3));
            c.Box(SKRect.Create(i * Stripe, -30, Stripe, 56), Stripe / 2, Ink.Fill(i % 2 == 0 ? SKColors.White : shades.Light));
        }
    })
    { Density = 1 });

    /// <summary>The ring in which the machine stands. It goes on below the picture; flat windows show only its edge.</summary>
    public static Sprite Ring(float width) => Art.Draw(new Picture($"bingoring-{width}", width, 200, c =>
    {
        // Below is more than the picture's height of 200, so the body's lower corners and edge
        // fall outside it.
        const float Stripe = 62, Below = 230, Rail = 30;
        Shades gold = Shades.Of(Tone.Gold), red = Shades.Of(Tone.Red);
        using SKPath body = Shapes.Rounded(new SKRect(4, 4, width - 4, Below), 16);
        c.Draw(body, Ink.Around(red.Edge, 5));
        c.Within(body, () =>
        {
            c.Box(new SKRect(0, 0, width, Below), 0, Ink.Down(0, Below, SKColors.White, Ink.Rgb("ffe4ec"), Ink.Rgb("d8a8bc")));
            // Stripes go outwards from the centre in mirrored pairs. For a width of 620, x is 279
            // and its mirror is 279 as well, then come 403 and 155.
            for (float x = width / 2 - Stripe / 2; x < width; x += 2 * Stripe)
                foreach (float left in (ReadOnlySpan<float>)[x, width - x - Stripe])
                    c.Box(SKRect.Create(left, 0, Stripe, Below), 0, Ink.Down(0, Below, red.Light, red.Main, red.Dark));
            c.Box(new SKRect(0, 0, width, Rail), 0, Ink.Down(0, Rail, gold.Shine, gold.Light, gold.Main, gold.Dark));
            for (float x = Stripe / 2; x < width; x += Stripe)
                c.Disc(x, Rail / 2 + 2, 7, Ink.Round(x - 2, Rail / 2, 9, SKColors.White, Ink.Rgb("fff6c0"), Ink.Rgb("ffb030")));
        });
    }));

    /// <summary>One side of a golden frame.</summary>
    public static Sprite Rail(float length) => Art.Draw(new Picture($"bingorail-{length}", length, 9, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        SKRect box = new(0, 0, length, 9);
        c.Box(box, 4, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.5f), 3, Ink.Shade(Ink.Across(0, 0, length, 0, gold.Main, gold.Light, gold.Shine, gold.Light, gold.Main)));
    }));

    /// <summary>
    /// The special cards are a checkerboard: column 1 and row 2 add up to 3, which is odd, and take
    /// the second tone. The own card ignores the row.
    /// </summary>
    static Tone ColumnTone(int column, int row, CardFace face) => face switch
    {
        CardFace.Mega => (column + row) % 2 == 0 ? Tone.Purple : Tone.Pink,
        CardFace.Super => (column + row) % 2 == 0 ? Tone.Red : Tone.Coral,
        _ => JackpotTones[column],
    };

    /// <summary>
    /// The column must lie between 0 and 4. The path belongs to the caller, who disposes it.
    /// </summary>
    static SKPath LetterOf(int column, SKRect box) => Lettering.Fit($"{"BINGO"[column]}", box.Grown(-15));

    public static Sprite Wheel => Art.Draw(new Picture("bingowheel", 68, 68, c =>
    {
        c.Disc(34, 34, 33, Ink.Fill(Shades.Of(Tone.Gold).Edge));
        c.Disc(34, 34, 31, Ink.Fill(Shades.Of(Tone.Gold).Light));
        // Ten slices of 36 degrees, with five tones used twice, so slices opposite each other
        // match. Their radius of 27 leaves a golden rim of 4 on the disc of 31.
        for (int i = 0; i < 10; i++)
        {
            using SKPaint paint = Ink.Fill(Shades.Of(wheelTones[i % 5]).Main);
            c.DrawArc(new SKRect(7, 7, 61, 61), i * 36, 36, true, paint);
        }

        c.Disc(34, 34, 7, Ink.Fill(SKColors.White));
    }));
}
