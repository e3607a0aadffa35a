/*
 * Builds the objects of the bingo round and hands them to LinkFeature1024 and the machine. Add
 * creates the link object first, since the later steps hang their parts under it, fill its fields
 * and read its durations. AddMeter makes the ladder in the last column, AddMultiplier the popup
 * with the final factor, and AddEffects the trails, markers and strokes. Clips and triggers take
 * their names from the feature's constants, which keeps the animations and the code that starts
 * them in step. DrawCoin paints the coin symbol for the theme and shares DrawRibbon with the plate
 * under a coin's worth.
 */
namespace Pelmora.Content.S1024;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1024;

/// <summary>The bingo's cells, strokes and markers, and the ladder of multipliers in the piper's place.</summary>
static class Bingo1024
{
    public static void Add(Cabinet<SlotMachine1024> cabinet)
    {
        SlotMachine1024 machine = cabinet.Machine;
        Vector2 cell = cabinet.Layout.Cell;
        LinkFeature1024 link = machine.linkFeature = cabinet.Item.Child<LinkFeature1024>("link").Hidden();
        link.reelGroup = cabinet.AddReplayCells(link, cabinet.Sheet.Sets[1], false);
        // The last cell shows all of the piper.
        ((RectTransform)link.reelGroup.reelInfoList[^1].reel.Transform.Parent!.Parent!).SizeDelta = cell * new Vector2(1, 2 * Sheet1024.Rows - 1) * Placing.Unit;
        link.mouseSkeletonControl = machine.mouseSkeleton;
        // One holder per row, in row order, because RootOf uses the row number as the index.
        link.stickyRoots = [.. Enumerable.Range(0, Sheet1024.Rows).Select(row => link.Child<Transform>($"row {row}"))];
        link.bingoLineSound = link.Sound(Sounds.LevelUp);
        link.blockUISound = link.Sound(Sounds.PopupOpen);
        link.blockUIEndSound = link.Sound(Sounds.PopupClose);
        // Adds one flag and keeps those already set on the machine.
        machine.paylineIgnoreType |= SlotMachine.PaylineIgnoreType.Feature2;
        machine.linkFeatureSymbolPool = cabinet.Symbols;
        machine.bingoSign = Looks1024.AddSign(cabinet, "BINGO WIN", Looks1024.Cheese, out machine.bingoWinText);
        NumberBoard found = cabinet.AddNumberBoard(machine.bingoSign.Transform.GetChild(0), "COINS FOUND", "0", 52, 420);
        link.foundBoard = found.Root.SceneObject;
        link.foundText = found.Number;
        // With loop and playOnAwake off, the coins wait until they are started and then rise as
        // one burst of 0.9 seconds.
        machine.particleCoin = Looks1024.Rising(machine, Art.Coin(110), 1300, 130, 120, 1300, 0.9f, SortingOrders.Effect).At(0, -420).With(coins =>
        {
            coins.loop = coins.playOnAwake = false;
            coins.duration = 0.9f;
        });

        Symbol coin = cabinet.Symbol(Sheet1024.Coin);
        WorldText worth = coin.AddCoinLabels<CoinVisual>(0.85f).coinText!.At(0, -24);
        // The plate lies one sorting step below the number, so the worth stays readable on it.
        worth.Sprite(Art.Draw(new Picture("piper-coin-plate", 92, 38, c => DrawRibbon(c, SKRect.Create(2, 2, 88, 34), Shades.Of(Tone.Blue)))), worth.SortingOrder - 1, "plate");
        // LinkFeature1024 passes Etc3 to HideBelowCopy for the main symbol that lies under a
        // sticky copy.
        coin.Look(SymbolVisualType.Etc3, coin.Child<Transform>("held"));
        cabinet.AddLooks(Sheet1024.Coin, SymbolVisualType.Etc4, Pose.Shake);
        // LinkFeature1024 sets Etc5 on a coin that sticks after a respin and Etc7 on one that
        // replaces a wild, so both need the appearing pose.
        foreach (SymbolVisualType look in (ReadOnlySpan<SymbolVisualType>)[SymbolVisualType.Etc5, SymbolVisualType.Etc6, SymbolVisualType.Etc7])
            cabinet.AddLooks(Sheet1024.Coin, look, Pose.Appear);

        Canvas front = cabinet.AddFrontCanvas(link);
        front.sortingOrder = SortingOrders.Display + 1;
        // The picture is fully transparent but still takes hits, which makes the whole board a
        // button for stopping the cells early. StopSpin ignores a press outside the respins.
        Image touch = front.Picture(Art.White(), cell.X * Sheet1024.Columns, cell.Y * Sheet1024.Rows).Tinted(Color.White.WithAlpha(0));
        touch.HitTarget = true;
        touch.Add<Button>().Click(link.StopSpin).Aside();
        // Two cells right of the centre is the last of five columns, the piper's place. The
        // multiplier popup goes half a cell to the left, which is the middle of the other four:
        // columns -2 to 1 average -0.5.
        AddMeter(link, front.Box("meter").At(2 * cell.X, 0), cell);
        AddMultiplier(cabinet, link, front.Box("multiplier").At(-cell.X / 2, 0));
        AddEffects(cabinet, link);
    }

    /// <summary>The coin as it waits on the reels. In a bingo, its worth stands on the ribbon's place.</summary>
    public static void DrawCoin(SKCanvas c)
    {
        // The shapes run past the 0 to 100 square: the disc spans -9 to 109 and the ribbon -8 to
        // 108. Shrinking the ribbon by 8 on each side leaves the word a box from 0 to 100 across
        // and 70 to 90 down.
        SKRect ribbon = new(-8, 62, 108, 98);
        Plates.Draw(c, PlateShape.Disc, new SKRect(-9, -9, 109, 109), Shades.Of(Tone.Gold), Shades.Of(Tone.Green), hasRays: false);
        Things.Picture(c, Looks1024.Cheese, SKRect.Create(14, -2, 72, 72));
        DrawRibbon(c, ribbon, Shades.Of(Tone.Red));
        using SKPath word = Lettering.Fit("BINGO", ribbon.Grown(-8));
        c.Draw(word, Ink.Fill(Ink.Rgb("fff4c0")));
    }

    static void DrawRibbon(SKCanvas c, SKRect box, Shades ground)
    {
        // The narrow light line goes over the wide dark one, so (5 - 2.6) / 2 = 1.2 of the dark
        // edge shows on either side of it.
        c.Box(box, 12, Ink.Down(box.Top, box.Bottom, ground.Main, ground.Dark));
        c.Box(box, 12, Ink.Line(Shades.Of(Tone.Gold).Edge, 5));
        c.Box(box, 12, Ink.Line(Shades.Of(Tone.Gold).Light, 2.6f));
    }

    static void AddMeter(LinkFeature1024 link, RectTransform meter, Vector2 cell)
    {
        // Height of one rung. The ladder grows upwards from -162, so one line lights the lowest
        // rung and two lines the one at -104.
        const float Rung = 58;
        meter.Picture(Art.Panel(Tone.Green), cell.X, cell.Y * Sheet1024.Rows);
        meter.Title("BINGO", 27).At(0, 177, 100, 30);
        Image[] lights = [.. Sheet1024.Multipliers.Select((factor, i) =>
        {
            RectTransform rung = meter.Box($"rung {i}").At(0, -162 + i * Rung);
            rung.Picture(Art.Well(), cell.X - 16, Rung - 4);
            // Comes before the two labels so that they are drawn over the lit plate.
            Image light = rung.Picture(Art.Plate(Tone.Gold), cell.X - 8, Rung + 2).Named("light").Hidden();
            rung.Label($"X{factor}", 30).At(0, 8, 90, 32);
            rung.Label(i == 0 ? "1 LINE" : $"{i + 1} LINES", 14).At(0, -15, 90, 16);
            return light;
        })];
        // There is a clip for each possible number of lines, even where that number exceeds the
        // rungs, so the trigger value finds its clip in either case.
        link.multiplierAnimator = meter.Animate(
        [
            new Clip("Open", 0.4f).ShowOnly(lights).Scale(meter, 0.3f, 1, Ease.OutBack).Fade(meter, 0, 1),
            .. Enumerable.Range(1, Sheet1024.BingoLines.Length).Select(Step),
            new Clip(LinkFeature1024.MULTIPLIER_TRIGGER_END, 0.4f).Fade(meter, 1, 0),
        ]);

        Clip Step(int lines)
        {
            // Turns a count that starts at 1 into an index and stops at the top rung: with six
            // rungs, 2 lines light index 1, and both 6 and 8 lines light index 5.
            Image light = lights[Math.Min(lines, lights.Length) - 1];
            return new Clip($"Lines {lines}", 0.5f).ShowOnly(lights, light).Pulse(light.Transform.Parent!, 1.4f).When(LinkFeature1024.MULTIPLIER_TRIGGER_UP, lines);
        }
    }

    static void AddMultiplier(Cabinet<SlotMachine1024> cabinet, LinkFeature1024 link, RectTransform place)
    {
        // The animator sits on the place and hides only this inner box, so it is not hidden along
        // with what it shows.
        RectTransform body = place.Box("body").Hidden();
        body.Rays(cabinet.Theme.Accent, 620);
        body.Picture(ThemeArt.Plaque(cabinet.Theme), 340, 230);
        body.Label("ALL COINS", 32).At(0, 66);
        // The factors lie on top of one another, and the result clips show one at a time.
        Text[] factors = [.. Sheet1024.Multipliers.Select(factor => body.Title($"X{factor}", 130).At(0, -22, 280, 134))];
        // The popup runs 0.1 seconds past the feature's own popup time. Its size settles at 0.4
        // seconds and shrinks from end - 0.25, so the popup time must stay above 0.55 for the
        // points to keep their order.
        float end = link.bingoResultPopupTime + 0.1f;
        link.bingoResultAnimator = place.Animate(
        [
            new Clip("Rest").Hide(body),
            .. Sheet1024.Multipliers.Select((factor, i) => new Clip($"{LinkFeature1024.BINGO_RESULT_TRIGGER}_{factor}", end).Show(body).ShowOnly(factors, factors[i])
                .Along(body, AnimatedProperty.Scale, (0, 0), (0.25f, 1.15f), (0.4f, 1), (end - 0.25f, 1), (end, 0)).Then("Rest")),
        ]);
    }

    static void AddEffects(Cabinet<SlotMachine1024> cabinet, LinkFeature1024 link)
    {
        Vector2 cell = cabinet.Layout.Cell;
        link.lineTrailPool = link.Child<Transform>("trails").SceneObject;
        // Hangs under the machine and not under the link object, so hiding the bingo does not hide
        // the place where the trails end.
        link.lineTrailTarget = cabinet.Machine.Child<Transform>("bingo sum").At(0, cabinet.Top - 16);
        cabinet.Machine.bingoResultLineTrailParticle = link.lineTrailTarget.Sparkles(420, 90, 70).With(sparks => sparks.SortingOrder = SortingOrders.Effect).Hidden().SceneObject;
        // A hidden template: the feature's Awake makes a pool of copies from it, as it does from
        // the marker below.
        Transform trail = link.lineTrailReference = link.Child<Transform>("trail").Hidden();
        trail.Sprite(Art.Coin(56), SortingOrders.Effect + 1);
        // Sparks in world space stay where they were born, so they form a tail behind the moving
        // coin.
        trail.Sparkles(30, 30, 110).With(sparks => sparks.useWorldSpace = true).SortingOrder = SortingOrders.Effect;

        link.bingoChancePool = link.Child<Transform>("chances").SceneObject;
        Transform marker = link.bingoChanceReference = link.Child<Transform>("chance").Hidden(), light = marker.HeldLight(cabinet.Theme, cell - new Vector2(12));
        light.Letters("BINGO?", 22, SortingOrders.Frame + 4).At(0, -30, 100, 26);
        // The closing clip lasts bingoChanceCloseTime, the same value that SetCoinSymbolStart
        // waits for, so a change to the field keeps both together.
        marker.Animate(new Clip("Open").Scale(light, 1.5f, 1, Ease.OutBack), new Clip(LinkFeature1024.BINGO_CHANCE_TRIGGER_CLOSE, link.bingoChanceCloseTime).Scale(light, 1, 0, Ease.InBack));

        link.bingoLineStrokes = [.. Sheet1024.BingoLines.Select((line, i) =>
        {
            // Uses only the first and last cell of the line, so these must be its two ends. A row
            // from index 0 to 3 runs from column -2 to 1, which puts the middle at -0.5 and the
            // angle at 0.
            Vector2 from = PlaceOf(line[0]), way = PlaceOf(line[^1]) - from, middle = from + way / 2;
            Transform stroke = link.Child<Transform>($"line {i}").At(middle.X, middle.Y).Hidden();
            // The extra 80 lets the bar reach 40 beyond the centre of each end cell.
            SpriteRenderer bar = stroke.Sprite(Art.Fill(Tone.Red), SortingOrders.WinningSymbol + 6, "bar").Sized(way.Length() + 80, 26).Turned(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
            WorldText call = stroke.Letters("BINGO!", 72, SortingOrders.Effect, Fonts.Gold).Sized(300, 80);
            stroke.Animate(new Clip("Strike", 0.75f).Scale(bar, 0, 1, Ease.OutCubic, 0, 0.25f).Along(call, AnimatedProperty.Scale, (0, 0), (0.15f, 1.15f), (0.55f, 1), (0.75f, 0)));
            return stroke.SceneObject;
        })];

        // Turns a cell number into an offset from the board's centre, with y pointing up. With
        // five columns, index 0 gives (-2, 1.5) cells, and index 6 is column 1 of row 1 and gives
        // (-1, 0.5).
        Vector2 PlaceOf(int index) => cell * new Vector2(index % Sheet1024.Columns - 2, 1.5f - index / Sheet1024.Columns);
    }
}
