/*
 * Builds the tall statue inside the middle reel's window, with its clips, and the sign that
 * flashes as a nudge steps. AddStatue makes one figure whose clips are named by action and factor,
 * puts it into machine.sol as its skeleton, then fills the machine's multiplierTemplate with a
 * hidden animator per factor. FactorPicture draws the star for both, so a factor looks the same on
 * the statue and in the flash. AddStatue needs the window that AddPyramid returns, and WindowOf
 * for its size.
 */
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
        // The statue is as tall as the window, so a shift by one window height, below, puts it
        // just out of sight under the lower edge.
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
        // The signs keep the order of availableMultipliers, because the loop below pairs the two
        // by position with Zip.
        SpriteRenderer[] signs = [.. StatueOfLiberty1038.availableMultipliers.Select(factor => body.Sprite(FactorPicture(factor), 3, $"x{factor}").At(0, -164).Scaled(0.56f))];
        Figure figure = new Figure("statue", parts).Moves(new Clip("idle").Hide(body));
        foreach ((int factor, SpriteRenderer sign) in StatueOfLiberty1038.availableMultipliers.Zip(signs))
        {
            // Factor 3 gets the clips appear3, hit3 and stop3. In appear3 the statue has risen
            // after 0.5 of the 0.8 seconds, its sign pops up from 0.45 on, and the flash peaks at
            // the moment it stands. The 0.8 has to match sol.appearTime.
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
        // Set before the Flash calls, which read it for the length of their clips;
        // MultiplierFX1038 waits the same time before it reports completion.
        effect.animDuration = 0.6f;
        effect.m2 = Flash(2);
        effect.m3 = Flash(3);
        effect.m4 = Flash(4);
        effect.m5 = Flash(5);
        // MultiplierFX1038.Play picks m10 for the factor 10, so the sign drawn here is right only
        // while WholeStatue is 10.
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

    static Sprite StatuePicture(Vector2 size) => Art.Draw(new Picture("liberty-statue", size.X, size.Y, c =>
    {
        // Sky, halo and figure are painted from back to front. In the picture y grows downwards,
        // so the dark blue is at the top.
        c.Box(new SKRect(0, 0, size.X, size.Y), 4, Ink.Down(0, size.Y, Ink.Rgb("14206e"), Ink.Rgb("5a34a8"), Ink.Rgb("ff6a6a"), Ink.Rgb("ffc86a")));
        c.Disc(70, 150, 66, Ink.Round(70, 150, 66, SKColors.White.Fade(0.7f), SKColors.White.Fade(0)));
        Liberty1038.Draw(c);
    }));
}
