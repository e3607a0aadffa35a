/*
 * Builds the looks of the piñata blocks. AddBlocks goes through PinataBlocks.Kinds and gives each
 * kind's symbol one or two animated figures from AddBlock, a dark opened panel and a hidden text
 * for coins. AddBlock puts a figure together from a Fringes panel, a beast and a flash. ShakeTime
 * and GrowTime are shared with AddLink, which sets the feature's waits from them, so clips and
 * game steps stay in time.
 */
namespace Pelmora.Content.S1042;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1042;
using SkiaSharp;

/// <summary>Piñatas of every size: a panel of paper fringes, with the beast in its middle.</summary>
partial class Parade1042
{
    const float ShakeTime = 0.5f, GrowTime = 0.7f;

    const string GoldenBeast = "paper-donkey:gold + crown@40,12,36,0";

    static readonly Tone[] fringeTones = [Tone.Pink, Tone.Gold, Tone.Teal, Tone.Purple, Tone.Coral];

    /// <summary>The colours of a panel; an opened one is dark, for numbers to stand on.</summary>
    enum Paper
    {
        Bright,
        Golden,
        Opened,
    }

    static Sprite Fringes(Vector2 size, Paper paper) => Art.Draw(new Picture($"fringes-{size.X}x{size.Y}-{paper}", size.X, size.Y, c =>
    {
        const float Band = 24, Strip = 13;
        Shades rim = Shades.Of(Tone.Gold);
        SKRect box = new SKRect(0, 0, size.X, size.Y).Grown(-5);
        using SKPath outline = Shapes.Rounded(box, 18);
        c.Draw(outline, Ink.Around(rim.Edge, 9));
        c.Within(outline, () =>
        {
            // From the bottom row up, so that each row's strips hang over the top of the row
            // below. Odd rows start half a strip to the left, at -6.5, which staggers the gaps.
            for (int row = (int)(size.Y / Band); row >= 0; row--)
            {
                Shades band = paper == Paper.Golden ? Shades.Of(Ink.Rgb(row % 2 == 0 ? "ffc21a" : "f08a00")) : Shades.Of(fringeTones[row % fringeTones.Length]);
                float top = row * Band - 8;
                c.Box(new SKRect(0, top, size.X, top + Band + 4), 0, Ink.Fill(band.Dark));
                for (float x = row % 2 * -Strip / 2; x < size.X; x += Strip)
                    c.Box(new SKRect(x, top - 6, x + Strip - 1.5f, top + Band + 9), 6, Ink.Down(top, top + Band + 9, band.Dark, band.Main, band.Light));
            }
        });
        if (paper == Paper.Opened)
            c.Box(box.Grown(-11), 12, Ink.Round(box.MidX, box.MidY, Math.Max(size.X, size.Y) * 0.6f, Ink.Rgb("7a1c78"), Ink.Rgb("26062e")));
        c.Draw(outline, Ink.Line(rim.Light, 4.5f));
    })
    { Density = size.X > 300 ? 1 : 1.5f });

    Vector2 SizeOf(PinataKind kind) => Cell * new Vector2(kind.Columns, kind.Rows);

    /// <summary>From the top left cell, on which a block's symbol lies.</summary>
    Vector2 MiddleOf(PinataKind kind) => (SizeOf(kind) - Cell) * new Vector2(0.5f, -0.5f);

    void AddBlocks()
    {
        foreach (PinataKind kind in PinataBlocks.Kinds)
        {
            Symbol symbol = cabinet.Symbol(kind.Id).WithoutLooks();
            symbol.isBlank = false;
            // A block of two by two cells, each 136 by 122, has its middle at (68, -61) from its
            // top left cell; a single cell has it at (0, 0).
            Vector2 middle = MiddleOf(kind);
            // Kinds with at least LeastWithReel cells get a golden figure too. It shares the
            // merge, change and idle visuals of the link with the bright one, while rest, spin and
            // hit belong to the bright figure alone.
            SkeletonAnimation[] figures = [AddBlock(symbol, kind, Paper.Bright), .. kind.Cells < PinataBlocks.LeastWithReel ? [] : new[] { AddBlock(symbol, kind, Paper.Golden) }];
            foreach (SkeletonAnimation figure in figures)
                symbol.Plays(figure, LinkMerge1042.mergeVisual, "Grow").Plays(figure, LinkMerge1042.changeVisual, FigureLook.Looped("Shake"))
                    .Plays(figure, LinkMerge1042.idleVisual, FigureLook.Looped("Swing"));
            symbol.Plays(figures[0], SymbolVisualType.Idle, "Rest").Plays(figures[0], SymbolVisualType.Spin, "Rest").Plays(figures[0], SymbolVisualType.Disable, "Rest")
                .Plays(figures[0], SymbolVisualType.Hit, FigureLook.Looped("Dance")).Look(LinkMerge1042.emptyVisual, symbol.Child<Transform>("empty"));

            Transform opened = symbol.Child<Transform>("opened").At(middle.X, middle.Y);
            opened.Sprite(Fringes(SizeOf(kind), Paper.Opened), SortingOrders.Symbol + 2);
            opened.Spray(8 + 2 * kind.Cells, 560 + 30 * kind.Cells, Sweets).playOnAwake = true;
            symbol.Look(LinkMerge1042.coinVisual, opened);
            // A single cell lands with its bright figure here; a larger block shows the opened
            // panel, the same one that stands behind its coins.
            if (kind.Cells == 1)
                symbol.Plays(figures[0], SymbolVisualType.Appear, "Land").Plays(figures[0], LinkMerge1042.bgVisual, "Land");
            else
                symbol.Look(LinkMerge1042.bgVisual, opened);
            symbol.Add<CoinVisual>().coinText = symbol.Letters("9.99M", 42, SortingOrders.WinningSymbol).At(middle.X, middle.Y, Cell.X - 34, 50).Hidden();
        }
    }

    SkeletonAnimation AddBlock(Symbol symbol, PinataKind kind, Paper paper)
    {
        Vector2 size = SizeOf(kind);
        // swell adds 14 units to the shorter side whatever the block's size: a factor of 1.11 for
        // a side of 122, and 1.06 for 244.
        float room = MathF.Min(size.X, size.Y), swell = 1 + 14 / room;
        Transform parts = SceneObject.Blueprint("block").Transform, body = parts.Child<Transform>("body");
        body.Sprite(Fringes(size, paper), 0);
        body.Light(Art.Glow(), Color.White.WithAlpha(0.8f), room * 1.2f, 1);
        string beast = paper == Paper.Golden ? GoldenBeast : kind.Cells < PinataBlocks.LeastWithReel ? "paper-donkey" : Theme.Hero;
        // Above 140 the beast takes 84 percent of the shorter side, so 244 scales the 300 picture
        // by 0.68; otherwise the 120 picture is used at 0.9.
        SpriteRenderer pinata = body.Sprite(Art.Icon(beast, room > 140 ? 300 : 120), 2, "pinata").Scaled(room > 140 ? room * 0.84f / 300 : 0.9f);
        if (paper == Paper.Golden)
            body.Sprite(LinkEffects.Words($"X{Sheet1042.SuperMultiplier}", 110, 80, Tone.Red), 3).At(size.X / 2 - 66, 50 - size.Y / 2);
        SpriteRenderer flash = body.Sprite(Art.White(), 4, "flash").Sized(size.X - 14, size.Y - 14).Tinted(Color.White.WithAlpha(0)).Hidden();
        // Shake lasts a third of ShakeTime and is looped by AddBlocks, so three rounds fill the
        // change. The body's rocking is divided by the block's diagonal, about 2.2 for one cell
        // and 1.1 for two by two, which keeps the corners of large blocks from swinging wide.
        return (SkeletonAnimation)new Figure($"{paper} block", parts).Moves(
            new Clip("Rest").Scale(body, 1, 1),
            new Clip("Land", 0.45f).Rocking(pinata, 14, 1.3f),
            new Clip("Dance", 0.5f).Rocking(pinata, 14, 1.2f),
            new Clip("Swing", 2).Rocking(pinata, 5, 1.03f),
            new Clip("Shake", ShakeTime / 3).Rocking(body, 400 / size.Length(), 1.01f).Rocking(pinata, 12).Show(flash).Flaring(flash, 0.35f),
            new Clip("Grow", GrowTime).Pulse(body, swell, end: 0.4f).Scale(pinata, 0.4f, 1, Ease.OutBack).During(flash, 0, 0.4f).Fade(flash, 1, 0, end: 0.4f))
            .PutInto(symbol, SortingOrders.Symbol + 2).At(MiddleOf(kind).X, MiddleOf(kind).Y);
    }
}
