/*
 * Describes how one slot machine looks: its theme, its tall wild symbol, its win counter and two
 * waving flags. Bundle joins the theme with a set-up step that receives the cabinet, fills in the
 * machine's fields and calls the builders below. Unroll gives the tall wild its landing and
 * winning looks, using the art that DrawTallWild paints through the theme's drawings. AddCounter
 * returns an animator steered by triggers, and AddFlag cuts the picture from DrawFlag into strips
 * that move on their own.
 */
namespace Pelmora.Content.S1001;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1001;
using SlotGame.Sound;

/// <summary>Banner Knights: a tournament before the castle. Full reels unroll the banner of the lion.</summary>
public static class Looks1001
{
    /// <summary>
    /// With 28 slices of a flag 336 high, each strip is 12 high. More slices bend more smoothly but
    /// add a picture and a sprite each.
    /// </summary>
    const int Slices = 28;
    const float FlagWidth = 150, FlagHeight = 336;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1001>(Sheet1001.Sheet, new Theme("Banner Knights")
    {
        Scenery = Scenery.Castle,
        Time = TimeOfDay.Day,
        Frame = FrameStyle.Stone,
        Plate = PlateShape.Shield,
        Setting = LogoSetting.Flared,
        Mood = Mood.Heroic,
        Main = Color.Hex("a3243b"),
        Accent = Color.Hex("ffd04a"),
        Hero = "Knight",
        Icons = new() { ["Knight"] = "knight", ["Swords"] = "crossed-swords", ["Banner"] = "fleur-de-lis", ["Castle"] = "castle:gold", ["Lion"] = "lion + crown@hat" },
        Drawings = new() { ["Lion"] = DrawTallWild },
    }, cabinet =>
    {
        SlotMachine1001 machine = cabinet.Machine;
        (machine.stackedWildSymbolID, machine.stackedWildSymbolTargetID) = ($"{Sheet1001.TallWild}", $"{Sheet1001.Banner}");
        machine.onStackedWildHit.Bind(machine.Sound(Sounds.WildLand), nameof(SoundPlayer.Play));
        Unroll(cabinet, cabinet.Symbol(Sheet1001.TallWild));
        machine.allWinsEffect = AddCounter(cabinet);
        cabinet.AddMascot("knight", isRight: false, 160, pedestal: 130);
        cabinet.AddMascot("trophy", isRight: true, 150, pedestal: 130);
        // Built at 150 by 336 and shown at half size, one on either side at the same distance from
        // the middle.
        machine.flagSkeletons =
        [
            AddFlag(machine, "red flag", "c4203c", "lion").At(-432, -20).Scaled(0.5f), AddFlag(machine, "blue flag", "2450b8", "crown").At(432, -20).Scaled(0.5f),
        ];
    });

    /// <summary>The tall symbol lies on the middle of its reel, and comes down like a banner from above.</summary>
    static void Unroll(Cabinet<SlotMachine1001> cabinet, Symbol wild)
    {
        Vector2 cell = cabinet.Layout.Cell;
        // Done before the cloth, flash and light are added, so those keep exactly the orders given
        // to them below.
        foreach (SpriteRenderer part in wild.GetComponentsInChildren<SpriteRenderer>(true))
            part.SortingOrder += 3;
        // Moves the symbol's parts down by one cell. Cell sizes are in layout units, hence the
        // factor for local positions.
        for (int i = 0; i < wild.Transform.ChildCount; i++)
            wild.Transform.GetChild(i).LocalPosition -= new Vector3(0, cell.Y * Placing.Unit, 0);

        SymbolPictures art = Art.Symbol(cabinet.Theme, Sheet1001.Sheet.FindSymbol(Sheet1001.TallWild)!, cell);
        Transform banner = wild.Child<Transform>("Banner");
        SpriteRenderer cloth = banner.Sprite(art.Idle, SortingOrders.Symbol + 5, "cloth"), flash = banner.Sprite(art.Appear, SortingOrders.Symbol + 6, "flash");
        // Confines both to the masked area, so the cloth isn't seen outside it while it comes down
        // from three cells above.
        cloth.MaskInteraction = flash.MaskInteraction = MaskInteraction.VisibleInside;
        flash.SharedMaterial = LightParts.Shining();
        // The cloth lands at 0.3 s. The flash stays dark until 0.28 s, peaks at 0.34 s just after
        // the landing, and is gone when the clip ends.
        banner.Animate(new Clip("Unroll", 0.75f)
            .Move(cloth, new(0, 3 * cell.Y), new(0, 0), Ease.InQuad, 0, 0.3f)
            .Along(flash, AnimatedProperty.Alpha, (0, 0), (0.28f, 0), (0.34f, 1), (0.75f, 0)));
        // The former look is taken away first, so that only the banner plays when the symbol
        // lands.
        wild.WithoutLook(SymbolVisualType.Appear).Look(SymbolVisualType.Appear, banner);

        // Something so tall may not tilt or grow: it would cover its neighbours.
        Transform won = wild.Child<Transform>("Won");
        won.Sprite(art.Idle, SortingOrders.WinningSymbol + 2, "cloth");
        SpriteRenderer light = won.Sprite(art.Appear, SortingOrders.WinningSymbol + 3, "light");
        light.SharedMaterial = LightParts.Shining();
        // The light begins and ends at zero, so the loop shows no jump, and it rests from 0.7 s to
        // the end of each second.
        won.Animate(new Clip("Shine", 1).Along(light, AnimatedProperty.Alpha, (0, 0), (0.22f, 0.32f), (0.7f, 0), (1, 0)).Loops());
        wild.WithoutLook(SymbolVisualType.Hit).Look(SymbolVisualType.Hit, won);
    }

    /// <summary>A banner on a golden rod, from the middle of a square of 100 over the whole reel.</summary>
    static void DrawTallWild(SKCanvas c)
    {
        const float Half = 71, Top = -190, Bottom = 190, Letter = 47;
        Shades gold = Shades.Of(Tone.Gold), purple = Shades.Of(Tone.Purple);
        // Puts the origin in the middle of the square. The frame then reaches 71 to each side and
        // 190 up and down, far beyond the square, to cover the whole reel.
        c.Translate(50, 50);
        SKRect frame = new(-Half, Top, Half, Bottom), cloth = frame.Grown(-8);
        // The boxes are painted from the outside in, each a little smaller than the last, so that
        // a thin rim of the earlier one remains as an edge.
        c.Box(frame, 12, Ink.Fill(gold.Edge));
        c.Box(frame.Grown(-1.5f), 11, Ink.Down(Top, Bottom, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Box(cloth.Grown(1.5f), 7, Ink.Fill(gold.Edge));
        SKColor[] folds = [purple.Edge, purple.Dark, purple.Main, purple.Dark, purple.Main, purple.Dark, purple.Edge];
        c.Box(cloth, 6, Ink.Shade(Ink.Across(-Half, 0, Half, 0, folds)));
        c.Box(cloth.Grown(-6), 3, Ink.Line(gold.Main.Fade(0.8f), 2));
        // Two columns mirrored about the middle: the 16 wide pictures are centred at -46 and 46,
        // in rows starting at 8, 54, 100 and 146.
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            for (int row = 0; row < 4; row++)
                Things.Picture(c, "fleur-de-lis", SKRect.Create(side * 46 - 8, 8 + row * 46, 16, 22));

        c.Oval(0, -102, 62, 74, Ink.Round(0, -102, 74, gold.Light.Fade(0.75f), gold.Main.Fade(0.25f), gold.Main.Fade(0)));
        new Relief { Edge = 3, EdgeColor = purple.Edge, Light = 2.5f, Shade = 5, Shadow = 4 }
            .Draw(c, k => Things.Picture(k, "lion + crown@50,6,50", SKRect.Create(-65, -176, 130, 150)));
        for (int i = 0; i < 4; i++)
        {
            // Letters start 49 apart, at -16, 33, 82 and 131, and are 42 high, which leaves a gap
            // of 7 for their outlines.
            float top = -16 + i * (Letter + 2);
            using SKPath letter = Lettering.Fit(Lettering.Capitals($"{"WILD"[i]}", Typeface.Regal), SKRect.Create(-44, top, 88, Letter - 5), face: Typeface.Regal);
            // The widest outline goes first, since each later pass covers the inner part of the
            // one before.
            c.Draw(letter, Ink.Around(gold.Shine, 11));
            c.Draw(letter, Ink.Around(purple.Edge, 8));
            c.Draw(letter, Ink.Down(top, top + Letter, SKColors.White, gold.Light, gold.Main));
        }
    }

    /// <summary>One step further for each covered reel: X2 to X6.</summary>
    static Animator AddCounter(Cabinet<SlotMachine1001> cabinet)
    {
        const int Highest = 6;
        RectTransform counter = cabinet.Canvas.Box("all wins", 560, 130).At(cabinet.Layout.Center.X, 236);
        RectTransform body = counter.Box("body", 560, 130);
        Image rays = body.Rays(Color.Hex("ffb43a").WithAlpha(0.7f), 420);
        body.Picture(Art.Plate(Tone.Red), 560, 112);
        body.Label("ALL WINS", 50).At(-86, 4, 270, 70);
        // Range takes a start and a count, so this makes the five titles X2 to X6; index i holds
        // the number i + 2.
        Text[] numbers = [.. Enumerable.Range(2, Highest - 1).Select(number => body.Title($"X{number}", 92).At(148, 6, 160, 104).Hidden())];
        Image flash = body.Glow(Color.Hex("fff0b0"), 300).At(148, 6);

        // At scale 0 the body with all its parts is invisible.
        List<Clip> clips = [new Clip("Off", 1).Along(body, AnimatedProperty.Scale, (0, 0))];
        for (int i = 0; i < numbers.Length; i++)
        {
            Text number = numbers[i];
            // The first number opens the counter from 0.3 of its size. Later ones find it already
            // open, so the body only gives a small bump from 1.12.
            clips.Add(new Clip($"X{i + 2}", 0.6f).Show(number)
                .Scale(body, i == 0 ? 0.3f : 1.12f, 1, Ease.OutBack, 0, 0.3f)
                .Scale(number, 2.4f, 1, Ease.OutCubic, 0, 0.25f).Fade(flash, 1, 0, Ease.OutQuad));
            // There is one closing clip for each number, so that the number reached stays visible
            // while the body shrinks. The flash is held at zero meanwhile.
            clips.Add(new Clip($"After X{i + 2}", 0.5f).Show(number).Scale(body, 1, 0, Ease.InBack).Along(flash, AnimatedProperty.Alpha, (0, 0)));
        }
        Animator animator = counter.Animate([.. clips]);
        AnimatorController steps = animator.Controller!;
        steps.parameters.AddRange([new() { name = "Next", kind = ParameterKind.Trigger }, new() { name = "End", kind = ParameterKind.Trigger }]);
        // Next leads from Off to X2 and on to X6, which has no further step. End leaves from any
        // shown number, but not from Off. The names must match those of the clips above.
        for (int number = 1; number <= Highest; number++)
        {
            string from = number == 1 ? "Off" : $"X{number}";
            if (number < Highest)
                steps.transitions.Add(Way(from, "Next", $"X{number + 1}"));
            if (number > 1)
                steps.transitions.Add(Way(from, "End", $"After X{number}"));
        }
        return animator;

        // The step is taken when the given trigger is set.
        static AnimatorTransition Way(string from, string trigger, string to) =>
            new() { from = from, to = to, conditions = [new() { parameter = trigger, mode = ConditionMode.If }] };
    }

    /// <summary>A long flag, cut into strips that swing one after another.</summary>
    static SkeletonAnimation AddFlag(Component machine, string name, string color, string emblem)
    {
        const float Time = 1.6f, Strip = FlagHeight / Slices;
        Transform parts = SceneObject.Blueprint(name).Transform;
        Clip wave = new Clip("wave", Time).Loops();
        // Goes from the bottom strip to the top one. Sorting orders run from 1 at the bottom to 28
        // at the top, so each strip lies over the one below it.
        for (int i = Slices - 1; i >= 0; i--)
        {
            // A for loop has a single variable for all its rounds, so the drawing function needs
            // its own copy to keep the right strip if it runs later.
            int strip = i;
            // Each picture is 2 higher than its strip and overlaps the next, which keeps gaps from
            // opening as they swing. The whole flag is drawn every time, shifted up so that only
            // this strip falls inside the picture.
            SpriteRenderer cloth = parts.Sprite(Art.Draw(new Picture($"flag-{color}-{i}", FlagWidth, Strip + 2, c =>
            {
                c.Translate(0, -strip * Strip);
                DrawFlag(c, Ink.Rgb(color), emblem);
            })), Slices - i, $"strip {i}").At(0, FlagHeight / 2 - (i + 0.5f) * Strip);
            // The top strip hangs still at 0 and the swing grows downwards to 0.085 at the last;
            // strip 9, a third of the way, gets about 0.02.
            float swing = 0.085f * MathF.Pow(i / (Slices - 1f), 1.3f);
            // Nine keys, 0.2 s apart, cover one full turn, so the last equals the first and the
            // loop closes. Each strip lags the one above by 0.055 of a turn, about 0.09 s, which
            // makes the wave run down the cloth.
            wave.Along(cloth, AnimatedProperty.PositionX, [.. Enumerable.Range(0, 9).Select(step =>
                (step * Time / 8, swing * MathF.Sin(MathF.Tau * (step / 8f - i * 0.055f))))]);
        }
        // The machine's field takes skeleton animations, so the figure made of strips is cast to
        // one; any other type would fail here.
        return (SkeletonAnimation)new Figure(name, parts).Moves(wave).PutInto(machine, SortingOrders.Frame + 1);
    }

    /// <summary>
    /// Paints the entire flag in its full size, with the origin at its upper left corner. The lower
    /// edge is notched: its middle lies at 284, 46 above the two tips at 330.
    /// </summary>
    static void DrawFlag(SKCanvas c, SKColor color, string emblem)
    {
        Shades gold = Shades.Of(Tone.Gold);
        const float Left = 14, Right = FlagWidth - 14, Top = 12, Bottom = FlagHeight - 6, Notch = FlagHeight - 52;
        using SKPath cloth = Shapes.Svg(FormattableString.Invariant($"M{Left},{Top} H{Right} V{Bottom} L{FlagWidth / 2},{Notch} L{Left},{Bottom} Z"));
        // Darker and lighter shades alternate across the width to suggest folds.
        c.Draw(cloth, Ink.Shade(Ink.Across(Left, 0, Right, 0, color.Darker(0.35f), color.Lighter(0.1f), color.Darker(0.2f), color.Lighter(0.16f), color.Darker(0.35f))));
        c.Draw(cloth, Ink.Line(gold.Dark, 8));
        c.Draw(cloth, Ink.Line(gold.Light, 4));
        c.Disc(FlagWidth / 2, 128, 47, Ink.Fill(gold.Main));
        c.Disc(FlagWidth / 2, 128, 42, Ink.Fill(color.Darker(0.45f)));
        Things.Picture(c, emblem, new SKRect(FlagWidth / 2 - 34, 94, FlagWidth / 2 + 34, 162));
        // The rod comes last because it has to cover the upper edge of the cloth, which starts at
        // 12, behind the rod's span from 2 to 16.
        c.Box(new SKRect(2, 2, FlagWidth - 2, 16), 7, Ink.Down(2, 16, gold.Shine, gold.Main, gold.Dark));
    }
}
