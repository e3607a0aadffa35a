/*
 * Builds the templates and flights that FairyCircleEffector1016 and the machine play. AddRings
 * makes a hidden ring and two hidden spells for the effector to copy into its pools, and two
 * fairies with flight clips. Clip names come from the trigger constants of the game code, and
 * flight lengths from its duration fields, so picture and waiting time agree. LiftWord adds words
 * that are sorted above the rings.
 */
namespace Pelmora.Content.S1016;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1016;

/// <summary>The rings, the fairy's flights, and the spells on symbols.</summary>
partial class Looks1016
{
    /// <summary>Rings stay bright while a spell darkens the reels.</summary>
    const int RingOrder = SortingOrders.Dim + 2;

    static void AddRings(Cabinet<SlotMachine1016> cabinet, Vector2 window)
    {
        SlotMachine1016 machine = cabinet.Machine;
        FairyCircleEffector1016 effector = machine.fairyCircleEffector = machine.Child<FairyCircleEffector1016>("rings");
        effector.reelGruop = machine.reelGroup;
        effector.magicEffectSFX = effector.Sound(Sounds.Fly);
        effector.circlePoolRoot = effector.Child<Transform>("spare rings").SceneObject;
        effector.enchatEffectPoolRoot = effector.Child<Transform>("spells");
        effector.circleTemplate = MakeRing(effector, cabinet.Layout.Cell.Y);
        effector.enchatEffectTemplate = MakeSpell(effector, Color.Hex("ffe88a"), 0.7f);
        effector.unEnchatEffectTemplate = MakeSpell(effector, Color.Hex("b08aff"), 1.2f);

        // Measured from the middle of the window. With a height of 600 and cells of 200, low is
        // 200 - 300 = -100, the upper edge of the bottom row.
        float edge = window.X / 2, low = cabinet.Layout.Cell.Y - window.Y / 2;
        (Transform sowing, Transform sower) = MakeFlight(cabinet.Item, "sowing");
        // Hidden because StartBurst switches it on for a flight and off afterwards. The durations
        // are read here once, so a later change of the effector's fields won't alter the clips.
        effector.magicEffect = sowing.Hidden().Animate(
            new Clip("Rest").Hide(sower),
            Flight(FairyCircleEffector1016.TRIGGER_ADDCIRCLE, effector.magicEffectDuration, sower, new(-edge, low - 40), new(edge, low)),
            Flight(FairyCircleEffector1016.TRIGGER_INTRO, effector.introEffectDuration, sower, new(edge, low), new(-edge, -low)));
        (Transform trail, Transform leader) = MakeFlight(cabinet.Item, "magic trail");
        // This root stays switched on, so its flight has to lead back to Rest, which hides the
        // fairy.
        machine.magicTrail = trail.Animate(
            new Clip("Rest").Hide(leader),
            Flight(SlotMachine1016.ShowTrail, machine.choiceTransitionDuration, leader.Scaled(1.7f), new(-edge, 2 * low), new(edge, -2 * low)).Then("Rest"));
    }

    /// <summary>
    /// The root carries the animator and stays in place while the clips move the fairy below it, so
    /// callers need both.
    /// </summary>
    static (Transform Root, Transform Fairy) MakeFlight(Component parent, string name)
    {
        Transform root = parent.Child<Transform>(name), fairy = root.Child<Transform>("fairy");
        fairy.Light(Art.Glow(), Color.Hex("9dffc8"), 220, SortingOrders.Effect);
        fairy.Sprite(Art.Icon(Fairy, 140), SortingOrders.Effect + 1).Swaying(8, 0.4f);
        Particles dust = fairy.Sparkles(60, 110, 55).At(0, -30);
        // Dust stays where it was shed instead of moving with the fairy, which makes it a trail.
        dust.useWorldSpace = true;
        dust.startColor = dust.otherStartColor = Color.Hex("ffe88a");
        dust.startSize = new FloatRange(16, 38);
        dust.SortingOrder = SortingOrders.Effect;
        return (root, fairy);
    }

    /// <summary>
    /// The fairy grows and shrinks within 0.12 seconds at either end: in a flight of 1 second she
    /// has full size from 0.12 to 0.88. The keys stay in order only if the flight lasts longer than
    /// 0.24.
    /// </summary>
    static Clip Flight(string name, float seconds, Transform fairy, Vector2 from, Vector2 to) => new Clip(name, seconds).Show(fairy)
        .Move(fairy, from, to, Ease.InOutSine).Along(fairy, AnimatedProperty.Scale, (0, 0), (0.12f, 1), (seconds - 0.12f, 1), (seconds, 0));

    static SceneObject MakeRing(Component parent, float size)
    {
        FairyCircle1016 circle = parent.Child<FairyCircle1016>("ring").Hidden();
        // The clips move and scale this child, so they don't disturb the position that AddCircle
        // gives the ring itself.
        Transform body = circle.Child<Transform>("body");
        body.Sprite(Toadstools(size + 20), RingOrder).Turning(14);
        circle.ptc = circle.Sparkles(size, size, 7);
        // Appear starts the particles when the ring is placed.
        circle.ptc.playOnAwake = false;
        circle.ptc.SortingOrder = RingOrder + 1;
        // Closing takes 0.3 seconds, well within the ring's closeDuration of 1, so it has shrunk
        // away before it returns to the pool.
        circle.animator = circle.Animate(
            new Clip(FairyCircle1016.ANIM_SHOW, 0.4f).Scale(body, 0, 1, Ease.OutBack).Move(body, new(0, -size / 2), default),
            new Clip(FairyCircle1016.ANIM_CLOSE_TRIGGER, 0.3f).Scale(body, 1, 0, Ease.InQuad).Move(body, default, new(0, size / 2), Ease.InQuad));
        return circle.SceneObject;
    }

    /// <summary>A ring goes round the picture, but behind what is written on it.</summary>
    static void LiftWord(Cabinet<SlotMachine1016> cabinet, int id)
    {
        Sprite word = Art.PiecesOf(cabinet.Theme, cabinet.Sheet.FindSymbol(id)!, cabinet.Layout.Cell).Word!;
        Transform symbol = cabinet.Symbol(id).Transform;
        // Two above the ring's picture and one above its particles. The symbol needs the children
        // Idle and Appear/picture, and its art a word.
        SpriteRenderer resting = symbol.FindChild("Idle")!.Sprite(word, RingOrder + 2, "word");
        resting.MaskInteraction = MaskInteraction.VisibleInside;
        resting.Add<LiftedWord1016>().word = resting;
        symbol.FindChild("Appear/picture")!.Sprite(word, RingOrder + 2, "word");
    }

    static SceneObject MakeSpell(Component parent, Color color, float seconds)
    {
        Transform spell = parent.Child<Transform>("spell").Hidden();
        SpriteRenderer flash = spell.Light(Art.Glow(), color, 150, SortingOrders.Effect), star = spell.Light(Art.Sparkle(), Color.White, 190, SortingOrders.Effect + 1);
        Particles dust = spell.Sparkles(130, 120, 0);
        // Ten sparks at the very start of the spell.
        dust.bursts = [new(0, 10)];
        dust.startColor = dust.otherStartColor = color;
        dust.SortingOrder = SortingOrders.Effect + 1;
        // The lengths given by AddRings, 0.7 and 1.2 seconds, end before the effector hides the
        // spell after 1 and 2.
        spell.Animate(new Clip("Cast", seconds).Fade(flash, 0.7f, 0, Ease.OutQuad).Scale(star, 1.2f, 0, Ease.OutCubic).Turn(star, 0, 180));
        return spell.SceneObject;
    }

    static Sprite Toadstools(float size) => Art.Draw(new Picture("toadstoolring", size, size, c =>
    {
        const int Count = 10;
        // The shapes below are laid out in a square of 150 and scaled to the wanted size: 300
        // would double them.
        c.Scale(size / 150);
        c.Disc(75, 75, 57, Ink.Line(Ink.Rgb("5affb0"), 11).Soft(4));
        c.Disc(75, 75, 57, Ink.Line(Ink.Rgb("eafff0"), 3.5f));
        using SKPath cap = Shapes.Svg("M63,14 Q64,2 75,2 Q86,2 87,14 Z");
        for (int i = 0; i < Count; i++)
        {
            // The turns add up on the canvas, 36 degrees each time, so one toadstool drawn at the
            // top is repeated around the ring and the tenth turn completes the circle.
            c.RotateDegrees(360f / Count, 75, 75);
            c.Box(new SKRect(71.5f, 12, 78.5f, 22), 3, Ink.Fill(Ink.Rgb("fff4dc")));
            c.Draw(cap, Ink.Around(Ink.Rgb("4a0a14"), 2));
            c.Draw(cap, Ink.Down(2, 14, Ink.Rgb("ff6a5a"), Ink.Rgb("d01830")));
            c.Disc(70, 9, 2, Ink.Fill(SKColors.White));
            c.Disc(79, 7, 2.4f, Ink.Fill(SKColors.White));
        }
    }));
}
