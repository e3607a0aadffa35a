namespace Pelmora.Content.S1038;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1038;

/// <summary>The statue that fills the middle reel, and the multipliers of its nudges.</summary>
partial class Looks1038
{
    static void AddStatue(Cabinet<SlotMachine1038> cabinet, Transform window)
    {
        SlotMachine1038 machine = cabinet.Machine;
        Vector2 size = WindowOf(Sheet1038.MiddleReel).Size, below = new(0, -size.Y);
        StatueOfLiberty1038 sol = machine.sol = window.Child<StatueOfLiberty1038>("statue");
        sol.appearTime = 0.8f;
        sol.syncLimitDistance = size.Y * Placing.Unit;
        sol.delegateSymbol = sol.Child<Symbol>("delegate");
        sol.delegateSymbol.id = $"{Sheet1038.Statue}";
        foreach (SymbolVisualType type in (ReadOnlySpan<SymbolVisualType>)[SymbolVisualType.Idle, SymbolVisualType.Hit, SymbolVisualType.Disable])
            sol.delegateSymbol.Look(type, sol.delegateSymbol.Child<Transform>($"{type}"));

        Transform parts = SceneObject.Blueprint("statue").Transform;
        SpriteRenderer body = parts.Sprite(StatuePicture(size), 0, "body");
        SpriteRenderer torch = body.Light(Art.Rays(), Color.Hex("ffe07a"), 190, 1).At(-34, 178), flash = body.Sprite(StatuePicture(size), 2, "flash");
        flash.SharedMaterial = LightParts.Shining();
        SpriteRenderer[] signs = [.. StatueOfLiberty1038.availableMultipliers.Select(factor => body.Sprite(FactorPicture(factor), 3, $"x{factor}").At(0, -164).Scaled(0.56f))];
        Figure figure = new Figure("statue", parts).Moves(new Clip("idle").Hide(body));
        foreach ((int factor, SpriteRenderer sign) in StatueOfLiberty1038.availableMultipliers.Zip(signs))
        {
            figure.Moves(
                Standing("appear", 0.8f).Move(body, below, default, Ease.OutCubic, end: 0.5f).Scale(sign, 0, 1, Ease.OutBack, 0.45f).Along(flash, AnimatedProperty.Alpha, (0.4f, 0), (0.5f, 0.7f), (0.8f, 0)),
                Standing("hit", 2).Turn(torch, 0, -120, Ease.Linear).Along(sign, AnimatedProperty.Scale, (0, 1), (0.3f, 1.15f), (1, 1), (1.3f, 1.15f), (2, 1))
                    .Along(flash, AnimatedProperty.Alpha, (0, 0), (0.3f, 0.4f), (1, 0), (1.3f, 0.4f), (2, 0)),
                Standing("stop", 0.1f).Scale(sign, 1, 1).Fade(flash, 0, 0));

            Clip Standing(string name, float seconds) => new Clip($"{name}{factor}", seconds).Show(body).ShowOnly(signs, sign);
        }
        sol.skeleton = (SkeletonAnimation)figure.PutInto(sol, SortingOrders.WinningSymbol + 8);
        sol.skeleton.initialLoop = false;
        machine.nudgeCurve = Curves.Ease(Ease.OutBack);
        machine.wildLongAppear = machine.Sound(Sounds.LevelUp);

        machine.multiplierPoolRoot = machine.Child<Transform>("multipliers").SceneObject;
        MultiplierFX1038 effect = machine.multiplierTemplate = machine.Child<MultiplierFX1038>("multiplier").Hidden();
        effect.animDuration = 0.6f;
        effect.m2 = Flash(2);
        effect.m3 = Flash(3);
        effect.m4 = Flash(4);
        effect.m5 = Flash(5);
        effect.m10 = Flash(Sheet1038.WholeStatue);

        Animator Flash(int factor)
        {
            SpriteRenderer sign = effect.Sprite(FactorPicture(factor), SortingOrders.Effect, $"x{factor}").Hidden();
            return sign.Animate(new Clip("Flash", effect.animDuration).Scale(sign, 0.2f, 1.1f, Ease.OutBack, end: 0.25f).Fade(sign, 1, 0, start: 0.45f));
        }
    }

    static Sprite FactorPicture(int factor) => Art.Draw(new Picture($"liberty-factor-{factor}", 220, 220, c =>
    {
        Shades red = Shades.Of(Tone.Red), gold = Shades.Of(Tone.Gold);
        using SKPath star = Shapes.Star(110, 110, 102, 14, 0.8f), words = Lettering.Fit($"X{factor}", new SKRect(36, 62, 184, 158));
        c.Draw(star, Ink.Around(gold.Light, 8));
        c.Draw(star, Ink.Round(110, 110, 102, red.Light, red.Main, red.Dark));
        CardLetters.Jewel(c, words, Shades.Of(Tone.White), gold);
    }));

    /// <summary>From torch to pedestal, on a field of 132 x 460.</summary>
    static Sprite StatuePicture(Vector2 size) => Art.Draw(new Picture("liberty-statue", size.X, size.Y, c =>
    {
        Shades copper = Shades.Of(Ink.Rgb("46c8a8")), stone = Shades.Of(Ink.Rgb("b8a890")), gold = Shades.Of(Tone.Gold);
        c.Box(new SKRect(0, 0, size.X, size.Y), 4, Ink.Down(0, size.Y, Ink.Rgb("14206e"), Ink.Rgb("5a34a8"), Ink.Rgb("ff6a6a"), Ink.Rgb("ffc86a")));
        c.Disc(70, 150, 66, Ink.Round(70, 150, 66, SKColors.White.Fade(0.7f), SKColors.White.Fade(0)));
        Part("M22 352 H110 V366 H102 L110 440 H124 V460 H8 V440 H22 L30 366 H22 Z", stone);
        Part("M27 84 H38 L44 140 L62 176 L42 200 L29 150 Z", copper);
        Part("M58 172 Q72 166 88 174 Q104 184 102 220 L104 352 H32 Q42 280 40 196 Z", copper);
        Part("M50 140 L38 124 L56 132 L52 108 L66 127 L73 100 L79 127 L94 108 L89 132 L108 124 L95 140 Z", copper);
        Part("M58 140 Q73 128 88 140 Q90 172 73 176 Q56 172 58 140 Z", copper);
        Part("M94 196 L122 204 L112 256 L84 248 Z", copper);
        Part("M102 236 Q108 258 90 262 Q78 258 84 246 Z", copper);
        Part("M18 70 H47 L42 82 H37 L35 104 H30 L28 82 H23 Z", gold);
        Part("M33 24 Q36 40 44 48 Q50 66 33 69 Q14 66 23 48 Q30 42 33 24 Z", Shades.Of(Ink.Rgb("ffa81a")));
        using SKPath folds = Shapes.Svg("M90 180 Q66 222 42 232 M86 206 Q68 250 41 266 M54 268 L46 348 M68 256 L64 348 M82 266 L80 348 M94 272 V348 M64 150 h5 M77 150 h5 M73 152 v8 M69 166 h8 M58 141 Q73 134 88 141");
        c.Draw(folds, Ink.Line(copper.Edge.Fade(0.7f), 1.8f));

        void Part(string outline, Shades s)
        {
            using SKPath path = Shapes.Svg(outline);
            c.Draw(path, Ink.Around(s.Edge, 4));
            c.Draw(path, Ink.Shade(Ink.Across(path.Bounds.Left, 0, path.Bounds.Right, 0, s.Shine, s.Light, s.Main, s.Dark)));
        }
    }));
}
