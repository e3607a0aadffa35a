/*
 * Builds the animated surroundings of the cabinet and leaves the results in fields of the machine,
 * such as reelFullCover, animTopBoard and starEffects. The dressing callback of the bundle calls
 * the four Add methods, which share the cabinet for layout, theme and parents but do not call one
 * another. They describe clips and the conditions that select them; playing them is left to
 * whoever holds the fields. The frame lights and the cover select by an integer parameter, the top
 * board has clip names alone, and the stars use both. Names and numbers of clips and parameters
 * must therefore stay in step with the machine.
 */
namespace Pelmora.Content.S1040;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine.S1040;

/// <summary>What is around and before all drums: bulbs, the cover with its teasers, the board above, and the stars.</summary>
partial class Looks1040
{
    static void AddFrameLights(Cabinet<SlotMachine1040> cabinet)
    {
        // Half the window plus 13 units, so the bulbs sit just outside its edge. The gold chain
        // runs along top and bottom, the blue one along left and right.
        Vector2 half = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet) / 2 + new Vector2(13);
        cabinet.Machine.regularFrameLight = Chain("gold bulbs", Color.Hex("ffd04a"), 24, (along, side) => new(along * (half.X - 24), side * half.Y));
        cabinet.Machine.freeFreameLight = Chain("blue bulbs", Color.Hex("50c8ff"), 12, (along, side) => new(side * half.X, along * (half.Y - 20)));

        Animator Chain(string name, Color color, int count, Func<float, int, Vector2> placeOf)
        {
            Transform chain = cabinet.Item.Child<Transform>(name);
            Transform[] phases = [.. Enumerable.Range(0, 3).Select(_ => chain.Child<Transform>("phase"))];
            for (int i = 0; i < 2 * count; i++)
            {
                // Spreads the bulbs from -1 to 1 along an edge, first on side 1 and then on side
                // -1. With a count of 12, bulb 0 gives -1, bulb 11 gives 11 * 2 / 11 - 1 = 1, and
                // bulb 12 starts again at -1 on the other side. A count of 1 would divide by zero.
                Vector2 place = placeOf(i % count * 2f / (count - 1) - 1, i < count ? 1 : -1);
                chain.Sprite(Art.Pearl(14), SortingOrders.Frame + 2).At(place.X, place.Y).Tinted(Color.Lerp(color, Color.Black, 0.5f));
                // The dim pearl above hangs on the chain and stays in view, while this lit one
                // belongs to one of three phases that the clips switch. Bulbs 0, 3 and 6 share a
                // phase, which makes the light seem to run.
                phases[i % phases.Length].Light(Art.Glow(), color, 52, SortingOrders.Frame + 3).At(place.X, place.Y).Sprite(Art.Pearl(30), SortingOrders.Frame + 4);
            }
            // ShowOnly without anything to show turns all three phases off, leaving the dim
            // pearls. In the star clip the phases don't take turns: all are lit for the first half
            // of its 0.24 seconds.
            return chain.Animate(
                Running("idle", 0.6f).When("type", 0), new Clip("off").ShowOnly(phases).When("type", 1), Running("tension", 0.2f).When("type", 2),
                Running("stop", 1.8f).When("type", 3), phases.Aggregate(new Clip("star", 0.24f), (clip, phase) => clip.During(phase, 0, 0.12f)).Loops().When("type", 4));

            // Gives each phase an equal third of the loop. At 0.6 seconds they are lit from 0 to
            // 0.2, 0.2 to 0.4 and 0.4 to 0.6.
            Clip Running(string state, float seconds) =>
                phases.Index().Aggregate(new Clip(state, seconds), (clip, phase) => clip.During(phase.Item, seconds * phase.Index / 3, seconds * (phase.Index + 1) / 3)).Loops();
        }
    }

    static void AddCover(Cabinet<SlotMachine1040> cabinet)
    {
        const int Order = SortingOrders.Frame + 10;
        SlotMachine1040 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        Transform cover = cabinet.Item.Child<Transform>("cover");
        Particles glint = cover.Sparkles(window.X, window.Y, 1.5f), glitter = cover.Sparkles(window.X, window.Y, 7);
        Particles stars = cover.Sparkles(window.X, window.Y, 22).With(shower => shower.sprites = [Art.Star()]);
        glint.SortingOrder = glitter.SortingOrder = stars.SortingOrder = Order;
        stars.SharedMaterial = null;
        stars.startSize = new FloatRange(40, 90);
        SpriteRenderer eyes = cover.Sprite(Art1040.Eyes(), Order), claws = cover.Sprite(Art1040.Claws(), Order);
        Transform panther = cover.Child<Transform>("panther"), nova = cover.Child<Transform>("nova");
        panther.Light(Art.Glow(), Color.Hex("ff4fc0"), 520, Order);
        panther.Sprite(Art.Icon("panther-face", 330), Order + 1);
        nova.Light(Art.Rays(), cabinet.Theme.Accent, 620, Order).Turning(3);
        nova.Sprite(Art.Icon("glowing-star", 300), Order + 1).Swaying(10, 0.6f);
        SpriteRenderer flash = cover.Sprite(Art.White(), Order).Sized(window.X, window.Y);
        // Everything a cover state can show. A new layer has to be listed here as well, or the
        // other states won't hide it.
        Component[] all = [glint, glitter, stars, flash, eyes, claws, panther, nova];
        // The second at which the flash peaks. It has to be more than 0.12, since the flash starts
        // to rise that much earlier and its keys run forward from 0.
        float lit = machine.freeSpinStartDelay * SlotMachine1040.DarkShare;
        // The teaser numbers are read from the machine now, while the clips are built, so changing
        // those fields later doesn't move the conditions. They must differ from one another and
        // from the fixed states 0 to 3.
        machine.reelFullCover = cover.Animate(
            State(0, 1, glint), State(1, 1), State(3, 1, glitter),
            State(2, 1, stars, flash).Along(flash, AnimatedProperty.Alpha, (0, 0), (lit - 0.12f, 0), (lit, 0.75f), (lit + 0.3f, 0)),
            State(machine.typeBCoverType, 2.5f, panther).Along(panther, AnimatedProperty.PositionX, (0, 3.2f), (1, 0), (1.7f, 0), (2.5f, -3.2f))
                .Along(panther, AnimatedProperty.PositionY, (0, -0.6f), (0.5f, 0.6f), (1, -0.2f), (1.7f, -0.3f), (2.1f, 0.7f), (2.5f, 0))
                .Along(panther, AnimatedProperty.Scale, (0, 0), (0.4f, 0.9f), (1.35f, 1.15f), (2.1f, 1), (2.5f, 0)),
            State(machine.typeCCoverType, 2, eyes).Along(eyes, AnimatedProperty.ScaleY, (0, 0), (0.5f, 1), (1, 1), (1.1f, 0.05f), (1.25f, 1.2f), (1.85f, 1.2f), (2, 0)),
            State(machine.typeFCoverType, 1.25f, claws).Scale(claws, 0.2f, 1.1f, Ease.OutCubic, 0, 0.15f).Fade(claws, 1, 0, Ease.InQuad, 0.3f, 0.9f).Loops(),
            State(machine.typeFreeCoverType, 3, nova).Along(nova, AnimatedProperty.Scale, (0, 0), (0.4f, 0.8f), (2.6f, 1.2f), (3, 0)));

        // Three stars gather in the dark, and circle ever faster.
        Transform gathering = cabinet.Item.Child<Transform>("gathering stars"), ring = gathering.Child<Transform>("ring");
        for (int i = 0; i < 3; i++)
            ring.Child<Transform>("arm").Turned(i * 120).Light(Art.Glow(), Color.Hex(starColors[i]), 220, Order).At(0, 120).Sprite(Art.Star(starTones[i], 128), Order + 1).Scaled(0.55f);
        // The turn eases in over 9 seconds, but the ring has shrunk to nothing at 6.4. By then it
        // has done (6.4 / 9)² of 2400 degrees, about 3.4 turns, and the fastest part is not seen.
        machine.starFreeGoodEffect = gathering.Animate(new Clip("Gather", 9).Turn(ring, 0, -2400, Ease.InQuad)
            .Along(ring, AnimatedProperty.Scale, (0, 0), (1, 1.1f), (5.5f, 1), (6.4f, 0))).SceneObject;

        Clip State(int state, float seconds, params Component[] shown) => new Clip($"cover {state}", seconds).ShowOnly(all, shown).When("state", state);
    }

    static void AddTopBoard(Cabinet<SlotMachine1040> cabinet)
    {
        RectTransform board = cabinet.Canvas.Box("top board"), name = cabinet.BoxTitle(board);
        RectTransform won = Sign("FREE SPINS!", 56), rule = Sign("STARS SPIN THEIR REELS WILD", 34);
        Component[] all = [name, won, rule];
        // These clips have no condition, so they are reached by name. The last two scale the rule
        // sign and don't choose which sign is shown, unlike the three before them.
        cabinet.Machine.animTopBoard = board.Animate(
            new Clip("Normal").ShowOnly(all, name),
            new Clip("Scatter", 0.5f).ShowOnly(all, won).Pulse(won, 1.1f).Loops(),
            new Clip("Free", 0.5f).ShowOnly(all, rule).Scale(rule, 0, 1, Ease.OutBack),
            new Clip("Disappear", 0.4f).Scale(rule, 1, 0, Ease.InBack),
            new Clip("Appear", 0.4f).Scale(rule, 0, 1, Ease.OutBack));

        // Signs are all put in the same place, so the clips must show just one at a time.
        RectTransform Sign(string words, float size)
        {
            RectTransform sign = board.Box("sign").At(0, cabinet.Top - 2);
            sign.Picture(ThemeArt.Plaque(cabinet.Theme), 840, 112).Scaled(0.78f);
            sign.Title(words, size).Sized(500, 64);
            foreach (int side in (int[])[-1, 1])
                sign.Picture(Art.Icon("glowing-star", 72)).At(side * 292, 2).Swaying(8, 1.4f);
            return sign;
        }
    }

    /// <summary>A star rises above its reel in the colour of its number, and dives into it.</summary>
    static void AddStars(Cabinet<SlotMachine1040> cabinet) => cabinet.Machine.starEffects = [.. Enumerable.Range(-2, 5).Select(reel =>
    {
        float fall = cabinet.Layout.Center.Y - cabinet.Top;
        // The reels count from -2 to 2, which puts the middle one at x = 0. Only the body moves in
        // the clips, so the place above the reel is kept for the next star.
        Transform place = cabinet.Machine.Child<Transform>("star").At(reel * cabinet.Layout.Cell.X, cabinet.Top), body = place.Child<Transform>("body");
        body.Light(Art.Glow(), Color.White, 190, SortingOrders.Effect);
        // In world space the sparks stay where they were shed, and so trail behind the diving
        // star.
        body.Sparkles(80, 80, 30).With(trail => trail.useWorldSpace = true).SortingOrder = SortingOrders.Effect;
        Component[] stars = [.. starTones.Select(tone => body.Sprite(Art.Star(tone, 128), SortingOrders.Effect + 1))];
        Animator animator = place.Animate(
        [
            new Clip("hidden").Hide(body),
            .. stars.Select((star, i) => new Clip($"color {i + 1}", 0.45f).Show(body).ShowOnly(stars, star).Scale(body, 0, 1, Ease.OutBack).Turn(body, 180, 0)),
            new Clip("end", 0.5f).Move(body, Vector2.Zero, new Vector2(0, fall), Ease.InBack, 0, 0.3f).Along(body, AnimatedProperty.Scale, (0.25f, 1), (0.35f, 1.7f), (0.5f, 0)).Hide(body, 0.49f),
        ]);
        // Colours count from 1, in the order of starTones; 0 matches none of these and leaves the
        // star hidden. The way to a colour leads from "hidden" alone, so a star that is already up
        // doesn't change when the number does.
        for (int color = 1; color <= stars.Length; color++)
            animator.Leads("hidden", $"color {color}", "color", color);
        return animator;
    })];
}
