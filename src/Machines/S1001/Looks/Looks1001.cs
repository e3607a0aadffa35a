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
    }, cabinet =>
    {
        SlotMachine1001 machine = cabinet.Machine;
        (machine.stackedWildSymbolID, machine.stackedWildSymbolTargetID) = ($"{Sheet1001.TallWild}", $"{Sheet1001.Banner}");
        machine.onStackedWildHit.Bind(machine.Sound(Sounds.WildLand), nameof(SoundPlayer.Play));
        Unroll(cabinet, cabinet.Symbol(Sheet1001.TallWild));
        machine.allWinsEffect = AddCounter(cabinet);
        machine.flagSkeletons =
        [
            AddFlag(machine, "red flag", "c4203c", "lion").At(-432, -20).Scaled(0.5f), AddFlag(machine, "blue flag", "2450b8", "crown").At(432, -20).Scaled(0.5f),
        ];
    });

    /// <summary>The tall symbol lies on the middle of its reel, and comes down like a banner from above.</summary>
    static void Unroll(Cabinet<SlotMachine1001> cabinet, Symbol wild)
    {
        Vector2 cell = cabinet.Layout.Cell;
        foreach (SpriteRenderer part in wild.GetComponentsInChildren<SpriteRenderer>(true))
            part.SortingOrder += 3;
        for (int i = 0; i < wild.Transform.ChildCount; i++)
            wild.Transform.GetChild(i).LocalPosition -= new Vector3(0, cell.Y * Placing.Unit, 0);

        Sprite picture = Art.Draw(new Picture("lion-banner", cell.X, 3 * cell.Y, c => DrawTallWild(c, cell.X, 3 * cell.Y)));
        Look("Idle").Sprite = Look("Hit/picture").Sprite = Look("Disable").Tinted(Color.Hex("7a7aa0")).Sprite = picture;
        Transform banner = wild.Child<Transform>("Banner");
        SpriteRenderer cloth = banner.Sprite(picture, SortingOrders.Symbol + 5, "cloth"), flash = banner.Sprite(picture, SortingOrders.Symbol + 6, "flash");
        cloth.MaskInteraction = flash.MaskInteraction = MaskInteraction.VisibleInside;
        flash.SharedMaterial = LightParts.Shining();
        banner.Animate(new Clip("Unroll", 0.75f)
            .Move(cloth, new(0, 3 * cell.Y), new(0, 0), Ease.OutBounce, 0, 0.5f)
            .Along(flash, AnimatedProperty.Alpha, (0, 0), (0.28f, 0), (0.34f, 1), (0.75f, 0)));
        wild.WithoutLook(SymbolVisualType.Appear).Look(SymbolVisualType.Appear, banner);

        SpriteRenderer Look(string path) => wild.Transform.FindChild(path)!.GetComponent<SpriteRenderer>()!;
    }

    static void DrawTallWild(SKCanvas c, float width, float height)
    {
        Shades gold = Shades.Of(Tone.Gold), purple = Shades.Of(Tone.Purple);
        SKRect cloth = new(5, 3, width - 5, height - 4);
        c.Box(cloth, 12, Ink.Down(0, height, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Box(cloth.Grown(-6), 8, Ink.Fill(gold.Edge));
        c.Box(cloth.Grown(-8), 7, Ink.Shade(Ink.Across(0, 0, width, 0, purple.Dark, purple.Main, purple.Light, purple.Main, purple.Dark)));
        for (int row = 0; row < 7; row++)
            for (int column = row % 2; column < 4; column += 2)
                Things.Picture(c, "fleur-de-lis", SKRect.Create(20 + column * 30, 18 + row * 54, 22, 30));
        c.Disc(width / 2, 100, 64, Ink.Fill(gold.Dark));
        c.Disc(width / 2, 99, 60, Ink.Round(width / 2, 80, 80, gold.Shine, gold.Light, gold.Main));
        c.Disc(width / 2, 99, 52, Ink.Round(width / 2, 90, 60, purple.Main, purple.Edge));
        Things.Picture(c, "lion", SKRect.Create(width / 2 - 56, 40, 112, 112));
        for (int i = 0; i < 4; i++)
        {
            using SKPath letter = Lettering.Fit($"{"WILD"[i]}", SKRect.Create(width / 2 - 34, 182 + i * 49, 68, 42));
            c.Draw(letter, Ink.Line(gold.Edge, 10));
            c.Draw(letter, Ink.Down(182 + i * 49, 224 + i * 49, gold.Shine, gold.Light, gold.Main));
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
        Text[] numbers = [.. Enumerable.Range(2, Highest - 1).Select(number => body.Title($"X{number}", 92).At(148, 6, 160, 104).Hidden())];
        Image flash = body.Glow(Color.Hex("fff0b0"), 300).At(148, 6);

        List<Clip> clips = [new Clip("Off", 1).Along(body, AnimatedProperty.Scale, (0, 0))];
        for (int i = 0; i < numbers.Length; i++)
        {
            Text number = numbers[i];
            clips.Add(new Clip($"X{i + 2}", 0.6f).Show(number)
                .Scale(body, i == 0 ? 0.3f : 1.12f, 1, Ease.OutBack, 0, 0.3f)
                .Scale(number, 2.4f, 1, Ease.OutCubic, 0, 0.25f).Fade(flash, 1, 0, Ease.OutQuad));
            clips.Add(new Clip($"After X{i + 2}", 0.5f).Show(number).Scale(body, 1, 0, Ease.InBack).Along(flash, AnimatedProperty.Alpha, (0, 0)));
        }
        Animator animator = counter.Animate([.. clips]);
        AnimatorController steps = animator.Controller!;
        steps.parameters.AddRange([new() { name = "Next", kind = ParameterKind.Trigger }, new() { name = "End", kind = ParameterKind.Trigger }]);
        for (int number = 1; number <= Highest; number++)
        {
            string from = number == 1 ? "Off" : $"X{number}";
            if (number < Highest)
                steps.transitions.Add(Way(from, "Next", $"X{number + 1}"));
            if (number > 1)
                steps.transitions.Add(Way(from, "End", $"After X{number}"));
        }
        return animator;

        static AnimatorTransition Way(string from, string trigger, string to) =>
            new() { from = from, to = to, conditions = [new() { parameter = trigger, mode = ConditionMode.If }] };
    }

    /// <summary>A long flag, cut into strips that swing one after another.</summary>
    static SkeletonAnimation AddFlag(Component machine, string name, string color, string emblem)
    {
        const float Time = 1.6f, Strip = FlagHeight / Slices;
        Transform parts = SceneObject.Blueprint(name).Transform;
        Clip wave = new Clip("wave", Time).Loops();
        for (int i = Slices - 1; i >= 0; i--)
        {
            int strip = i;
            SpriteRenderer cloth = parts.Sprite(Art.Draw(new Picture($"flag-{color}-{i}", FlagWidth, Strip + 2, c =>
            {
                c.Translate(0, -strip * Strip);
                DrawFlag(c, Ink.Rgb(color), emblem);
            })), Slices - i, $"strip {i}").At(0, FlagHeight / 2 - (i + 0.5f) * Strip);
            float swing = 0.085f * MathF.Pow(i / (Slices - 1f), 1.3f);
            wave.Along(cloth, AnimatedProperty.PositionX, [.. Enumerable.Range(0, 9).Select(step =>
                (step * Time / 8, swing * MathF.Sin(MathF.Tau * (step / 8f - i * 0.055f))))]);
        }
        return (SkeletonAnimation)new Figure(name, parts).Moves(wave).PutInto(machine, SortingOrders.Frame + 1);
    }

    static void DrawFlag(SKCanvas c, SKColor color, string emblem)
    {
        Shades gold = Shades.Of(Tone.Gold);
        const float Left = 14, Right = FlagWidth - 14, Top = 12, Bottom = FlagHeight - 6, Notch = FlagHeight - 52;
        using SKPath cloth = Shapes.Svg(FormattableString.Invariant($"M{Left},{Top} H{Right} V{Bottom} L{FlagWidth / 2},{Notch} L{Left},{Bottom} Z"));
        c.Draw(cloth, Ink.Shade(Ink.Across(Left, 0, Right, 0, color.Darker(0.35f), color.Lighter(0.1f), color.Darker(0.2f), color.Lighter(0.16f), color.Darker(0.35f))));
        c.Draw(cloth, Ink.Line(gold.Dark, 8));
        c.Draw(cloth, Ink.Line(gold.Light, 4));
        c.Disc(FlagWidth / 2, 128, 47, Ink.Fill(gold.Main));
        c.Disc(FlagWidth / 2, 128, 42, Ink.Fill(color.Darker(0.45f)));
        Things.Picture(c, emblem, new SKRect(FlagWidth / 2 - 34, 94, FlagWidth / 2 + 34, 162));
        c.Box(new SKRect(2, 2, FlagWidth - 2, 16), 7, Ink.Down(2, 16, gold.Shine, gold.Main, gold.Dark));
    }
}
