/*
 * Gives the machine's special symbols their looks: the link's bubbles, the star and the wand, the
 * empty cell and the wilds that cover two or three rows. AddSymbols chooses the builder for each
 * symbol; AddBubble and AddTallWild assemble a figure from drawn sprites, give it named clips and
 * tie each visual type of the symbol to one of them. Orb draws the glass ball that the pot, the
 * pick and the cards use too. A clip's name has to match the name given to Plays, since the two
 * are joined only by that text.
 */
namespace Pelmora.Content.S1048;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1048;
using SkiaSharp;

/// <summary>The bubbles on the reels, the stars and wands, and the tall wilds.</summary>
partial class Grotto1048
{
    /// <summary>
    /// Above the dimming layer, so the bubbles stay bright while the rest of the reels is darkened.
    /// </summary>
    const int BubbleOrder = SortingOrders.Dim + 2;

    /// <summary>A glossy ball of glass, filled with a colour or, when white, almost clear.</summary>
    static Sprite Orb(Tone tone, float size) => Orb(tone, size, tone == Tone.White ? 0.3f : 1);

    /// <summary>
    /// The ball is drawn on a field of 100 by 100 and scaled to the size asked for. Tone, size and
    /// fill are all in the name, so that balls which differ in any of them have different names.
    /// White borrows the shades of blue, because a low fill needs some colour to be seen.
    /// </summary>
    static Sprite Orb(Tone tone, float size, float fill) => Art.Draw(new Picture($"magic-bubble-{tone}-{size}-{fill}", size, size, c =>
    {
        Shades s = Shades.Of(tone == Tone.White ? Tone.Blue : tone);
        c.Scale(size / 100);
        c.Disc(50, 50, 47, Ink.Round(50, 56, 52, s.Dark.Fade(fill), s.Dark.Fade(fill), s.Main.Fade(fill), s.Light));
        c.Disc(50, 50, 47, Ink.Line(Ink.Across(10, 10, 90, 90, SKColors.White, Ink.Rgb("8affec"), Ink.Rgb("ff9ae8"), SKColors.White), 3));
        c.Oval(50, 84, 24, 7, Ink.Fill(s.Shine.Fade(0.6f)).Soft(3));
        using SKPath gleam = Shapes.Svg("M14 42 Q18 14 46 9 Q50 13 44 18 Q26 24 21 43 Q16 47 14 42 Z");
        c.Draw(gleam, Ink.Fill(SKColors.White.Fade(0.85f)));
        c.Disc(74, 22, 3.5f, Ink.Fill(SKColors.White.Fade(0.8f)));
    }));

    Sprite TallPanel(int rows) => Art.Draw(new Picture($"wizard-panel-{rows}", Cell.X, Cell.Y * rows, c =>
    {
        Shades rim = Shades.Of(Tone.Gold);
        SKRect box = new SKRect(0, 0, Cell.X, Cell.Y * rows).Grown(-1);
        c.Box(box, 12, Ink.Down(0, box.Bottom, rim.Shine, rim.Main, rim.Dark));
        c.Box(box.Grown(-6), 8, Ink.Down(0, box.Bottom, Ink.Rgb("2a1078"), Ink.Rgb("1c8cc8"), Ink.Rgb("6affe0")));
        // Scatters seven rings for each row without chance, so the panel comes out the same each
        // time. The remainders spread them: x is 20, 73, 30 for the first three and stays within
        // 20 to 115, the radius runs from 4 to 11, and the height grows evenly.
        for (int i = 0; i < rows * 7; i++)
            c.Disc(20 + i * 53 % 96, 20 + i * (box.Bottom - 40) / (rows * 7), 4 + i * 5 % 8, Ink.Line(SKColors.White.Fade(0.45f), 1.8f));
    }));

    void AddSymbols()
    {
        // The ready looks are taken off first, so that only the figure made in AddBubble remains.
        foreach (SymbolSheet sheet in Sheet.Symbols.Where(symbol => symbol.Is(SymbolKinds.Link)))
            AddBubble(cabinet.Symbol(sheet.Id).WithoutLooks(), sheet);
        foreach (int id in (int[])[Sheet1048.Star, Sheet1048.Magic])
        {
            Symbol symbol = cabinet.Symbol(id);
            SkeletonAnimation figure = symbol.AddFigure(Art.Symbol(Theme, Sheet.FindSymbol(id)!, Cell), (picture, flash) =>
                [new Clip("appear", 0.5f).Rocking(picture, 8, 1.2f).Flaring(flash), new Clip(SlotMachine1048.IdleAnimation, 2).Rocking(picture, 2, 1.04f).Flaring(flash, 0.25f)]);
            symbol.Plays(figure, SlotMachine1048.appearVisual, "appear").Plays(figure, SlotMachine1048.idleLoopVisual, FigureLook.Looped(SlotMachine1048.IdleAnimation));
        }

        Symbol empty = cabinet.Symbol(Sheet1048.Empty), tall = cabinet.Symbol(Sheet1048.TallWild).WithoutLooks();
        // The empty cell gets a child with nothing in it as its spinning look, so it has a look
        // but shows no picture.
        empty.Look(SymbolVisualType.Spin, empty.Child<Transform>("Spin"));
        tall.isBlank = false;
        tall.isWild = true;
        // Both heights go onto the same symbol, the one of two rows first, so that order gives
        // each visual type its first and second look.
        foreach (int rows in (int[])[2, 3])
            AddTallWild(tall, rows);
    }

    /// <summary>It hangs from its top cell over the wilds below.</summary>
    void AddTallWild(Symbol symbol, int rows)
    {
        Transform parts = SceneObject.Blueprint("tall").Transform, body = parts.Child<Transform>("body");
        SpriteRenderer panel = body.Sprite(TallPanel(rows), 0, "panel"), light = body.Light(Art.Glow(), Color.White.WithAlpha(0), 240, 1);
        SpriteRenderer wizard = body.Sprite(Art.Icon(Theme.Hero, 140), 2, "wizard").At(0, rows == 2 ? 30 : 10);
        // Half the panel's height is taken off, so the word stands 44 above the bottom edge at
        // either height.
        body.Sprite(LinkEffects.Words("WILD", 124, 54), 3).At(0, 44 - Cell.Y * rows / 2);
        if (rows == 3)
            body.Sprite(Art.Icon("magic-wand", 80), 2).At(8, 120);
        // The figure is moved down by half a cell for two rows and by a whole cell for three,
        // which brings the panel's top row onto the symbol's own cell.
        SkeletonAnimation figure = (SkeletonAnimation)new Figure($"tall {rows}", parts).Moves(
            new Clip("rest", 2).Rocking(wizard, 3), new Clip("merge", 0.5f).Scale(wizard, 0.4f, 1, Ease.OutBack).Flaring(light).Pulse(panel, 1.04f),
            new Clip("hit", 0.7f).Rocking(wizard, 12, 1.15f).Flaring(light, 0.7f)).PutInto(symbol, SortingOrders.Symbol + 5).At(0, (1 - rows) * Cell.Y / 2);
        symbol.Plays(figure, SymbolVisualType.Idle, FigureLook.Looped("rest")).Plays(figure, SymbolVisualType.Spin, "rest").Plays(figure, SymbolVisualType.Disable, "rest")
            .Plays(figure, SymbolVisualType.Etc2, "merge").Plays(figure, SymbolVisualType.Etc1, FigureLook.Looped("hit"));
        // The last element of the group is the one that Plays has just added for this height. The
        // search therefore has to follow the Plays above and run once for each height.
        SymbolVisualElement winning = Array.Find(symbol.visualGroups, group => group.visualType == SymbolVisualType.Etc1)!.elements[^1];
        winning.changeSortingOrder = true;
        winning.sortingOrder = SortingOrders.WinningSymbol;
    }

    void AddBubble(Symbol symbol, SymbolSheet sheet)
    {
        Transform parts = SceneObject.Blueprint("bubble").Transform, body = parts.Child<Transform>("body");
        SpriteRenderer light = parts.Light(Art.Glow(), Theme.Accent.WithAlpha(0), 200, 0);
        // The first match wins, so a jackpot keeps its grade's colour and the random jackpot its
        // gold, whatever their worth. Among the rest, 0 is clear, 499 still blue and 500 already
        // coral.
        Tone tone = sheet switch { { Jackpot: > 0 } => gradeTones[sheet.Jackpot], { Id: Sheet1048.RandomJackpot } => Tone.Gold, { Worth: 0 } => Tone.White, { Worth: < 500 } => Tone.Blue, _ => Tone.Coral };
        body.Sprite(Orb(tone, 114), 1);
        if (sheet.Jackpot > 0 || sheet.Id == Sheet1048.RandomJackpot)
        {
            body.Sprite(Art.Icon("glowing-star", 58), 2).At(0, 20);
            // The random jackpot has no grade of its own to show, so it gets a question mark where
            // the others carry their number.
            body.Sprite(LinkEffects.Words(sheet.Jackpot > 0 ? $"{Sheet1048.NumberAndGrade - sheet.Jackpot}" : "?", 34, 40, Tone.White), 3).At(0, 18);
            body.Sprite(LinkEffects.Words(sheet.Jackpot > 0 ? sheet.Text : "JACKPOT", 112, 38), 3).At(0, -22);
        }

        if (sheet.Id == Sheet1048.BlankBubble)
            body.Sprite(LinkEffects.Words(sheet.Text, 84, 30, Tone.White), 2);

        // The clips below are named by i + 2, so the factors have to run upwards from 2 without a
        // gap. A further factor also needs its clip's name in the Hit looks.
        SpriteRenderer[] factors = [.. ((int[])[2, 3]).Select(factor => parts.Sprite(LinkEffects.Words($"X{factor}", 60, 44, Tone.Pink), 4).At(36, 38).Hidden())];
        SkeletonAnimation figure = (SkeletonAnimation)new Figure("bubble", parts).Moves(
        [
            new Clip("rest").Scale(body, 1, 1), Wobble(SlotMachine1048.IdleAnimation, 2.2f, 0.03f), Wobble("appear", 0.6f, 0.16f).Flaring(light), Wobble("hope", 0.4f, 0.07f).Flaring(light, 0.6f),
            Wobble("hit", 0.6f, 0.1f).Flaring(light), new Clip("get", 0.4f).Pulse(body, 1.2f).Flaring(light), Wobble("get_idle_loop", 0.7f, 0.05f).Fade(light, 0.7f, 0.7f),
            new Clip("multi", 0.6f).Pulse(body, 1.3f).Flaring(light),
            .. factors.Select((factor, i) => new Clip($"times {i + 2}", 0.5f).Show(factor).Scale(factor, 2.5f, 1, Ease.OutBack).Flaring(light)),
        ]).PutInto(symbol, BubbleOrder);

        Transform popped = symbol.Child<Transform>("popped");
        // Playing on waking makes the burst start when the symbol turns to its empty visual and
        // this child is shown.
        popped.Spray(8, 380, Art.Bubble()).playOnAwake = true;
        FigureLook idle = FigureLook.Looped(SlotMachine1048.IdleAnimation);
        // Some visuals have several looks, and their order counts: Hit has the plain loop first,
        // then times 2 and times 3. The get loop is played through ThenLooped, unlike the other
        // loops.
        symbol.Plays(figure, SymbolVisualType.Idle, "rest", idle).Plays(figure, SymbolVisualType.Spin, "rest").Plays(figure, SymbolVisualType.Disable, "rest")
            .Plays(figure, SymbolVisualType.Hit, FigureLook.Looped("hit"), "times 2", "times 3").Plays(figure, LinkFeature1048.appearVisual, "appear")
            .Plays(figure, SlotMachine1048.hitWaitVisual, FigureLook.Looped("hope")).Plays(figure, LinkFeature1048.getVisual, "get")
            .Plays(figure, LinkFeature1048.getIdleLoopVisual, FigureLook.ThenLooped("get_idle_loop")).Plays(figure, LinkFeature1048.multiVisual, "multi")
            .Plays(figure, LinkRandomReel1048.idleVisual, "rest").Plays(figure, SlotMachine1048.idleLoopVisual, idle).Plays(figure, LinkFeature1048.getHitVisual, "get")
            .Look(LinkFeature1048.emptyVisual, popped);
        // A bubble without a worth has no amount to print, so it gets no coin texts.
        if (sheet.Worth == 0)
            return;
        CoinVisual1048 coins = symbol.Add<CoinVisual1048>();
        // The amounts have a sorting group of their own, one above the bubble at rest and on the
        // winning symbols' layer during a hit.
        coins.sortingGroup = symbol.Child<SortingGroup>("coins");
        coins.idleOrder = BubbleOrder + 1;
        coins.hitOrder = SortingOrders.WinningSymbol;
        coins.coinTexts = [.. ((TextStyle[])[Fonts.White, Fonts.Gold]).Select(style => coins.sortingGroup.Letters("9.99M", 38, 0, style).Sized(96, 44).Hidden())];

        // Squashes the ball and lets it spring back: with a share of 0.16 it is 1.16 wide and 0.84
        // high after a quarter of the time, then 0.92 by 1.08, then round again. Starting and
        // ending at 1 lets it loop or give way to another clip without a jump.
        Clip Wobble(string name, float seconds, float share) => new Clip(name, seconds)
            .Along(body, AnimatedProperty.ScaleX, (0, 1), (seconds * 0.25f, 1 + share), (seconds * 0.65f, 1 - share / 2), (seconds, 1))
            .Along(body, AnimatedProperty.ScaleY, (0, 1), (seconds * 0.25f, 1 - share), (seconds * 0.65f, 1 + share / 2), (seconds, 1));
    }
}
