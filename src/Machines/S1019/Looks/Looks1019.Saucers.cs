/*
 * Builds the laser that widens over the reels, the opening title and the two saucers behind the
 * cabinet. Each Add method makes its objects, describes their movement in clips, and stores the
 * resulting animators on the machine or the laser, which drive them later by trigger and state
 * names. Beam and DrawCone paint the two kinds of light.
 */
namespace Pelmora.Content.S1019;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1019;
using static SlotGame.Machine.S1019.SlotMachine1019;

/// <summary>The saucer with the laser, and the fleet behind the cabinet.</summary>
partial class Looks1019
{
    const float ConeHeight = 260;

    /// <summary>Over one reel at first; each "up" spreads the beam over the next.</summary>
    static void AddLaser(Cabinet<SlotMachine1019> cabinet)
    {
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, cabinet.Sheet.MainSet.Rows);
        ExpandingLazer1019 laser = cabinet.Machine.expandingLazer = cabinet.Item.Child<ExpandingLazer1019>("laser").Hidden();
        Transform middle = laser.Child<Transform>("middle");
        SpriteRenderer beam = middle.Light(Beam(reel), Color.White, reel.X, SortingOrders.Frame + 2).Twinkling(0.7f, 0.14f);
        // Only the beam goes under this transform, so the scaling widens it but not the saucer or
        // the sparks, which just travel with the middle.
        Transform width = middle.Child<Transform>("width");
        beam.Transform.SetParent(width, false);
        SpriteRenderer saucer = middle.Sprite(Art.Icon(Saucer, 150), SortingOrders.Effect).At(0, reel.Y / 2 + 34);
        Particles sparks = middle.Sparkles(reel.X * 1.6f, reel.Y, 40);
        sparks.startColor = sparks.otherStartColor = cabinet.Theme.Accent;
        sparks.SortingOrder = SortingOrders.Frame + 3;
        laser.startPtcs = [sparks];
        laser.hideDuration = 0.45f;
        // The saucer comes down from 200 above while the beam opens over the first reel.
        laser.anim = laser.Animate(Spread(1).Move(saucer, new(0, 200), default), Spread(2), Spread(3));
        AnimatorController steps = laser.anim.Controller!;
        steps.parameters.Add(new() { name = ExpandingLazer1019.UpTrigger, kind = ParameterKind.Trigger });
        // Makes Over1 to Over2 and Over2 to Over3, so each trigger takes one step and Over3 is the
        // last.
        for (int reels = 1; reels < 3; reels++)
            steps.transitions.Add(new() { from = $"Over{reels}", to = $"Over{reels + 1}", conditions = [new() { parameter = ExpandingLazer1019.UpTrigger, mode = ConditionMode.If }] });

        Clip Spread(int reels)
        {
            // The clips last as long as the wait that Up returns, so set upDuration before they
            // are made. The middle moves half a reel for each reel gained, which keeps the left
            // edge still: in Over2 the width goes from 1 to 2 and the centre from 0 to half a
            // reel, so the edge stays half a reel left of the start.
            float end = laser.upDuration, step = reel.X * Placing.Unit / 2;
            return new Clip($"Over{reels}", end).Along(width, AnimatedProperty.ScaleX, (0, reels - 1), (end, reels))
                .Along(middle, AnimatedProperty.AnchoredX, (0, Math.Max(0, reels - 2) * step), (end, (reels - 1) * step));
        }
    }

    /// <summary>The name rises with the cabinet, and comes to rest after it.</summary>
    static void AddIntro(Cabinet<SlotMachine1019> cabinet)
    {
        SlotMachine1019 machine = cabinet.Machine;
        // The moment the cabinet stands still. The title hides itself 0.12 s before it, and the
        // clip of the name runs 0.6 s past it, so that the bounce ends last.
        float arrival = machine.rootMoveDelay + machine.rootMoveDuration;
        machine.introTitleAnimator = cabinet.AddOpeningTitle("LASERS MAKE GIANT SYMBOLS", arrival - 0.1f, (title, clip) => clip.Call(arrival - 0.12f, title.Add<AutoDeactivator1019>().Deactive));
        RectTransform top = cabinet.AddCanvas(cabinet.Item, SortingOrders.Display).Box("top");
        // Takes the layout's centre off again, to undo the offset of the cabinet.
        RectTransform name = cabinet.BoxTitle(top).At(-cabinet.Layout.Center.X, -cabinet.Layout.Center.Y);
        machine.topAnimator = top.Animate(new Clip("Rest"), new Clip(TRANSITION_INTRO, arrival + 0.6f).Move(name, new(0, 160), default, Ease.OutBounce, arrival - 0.1f));
    }

    /// <summary>Saucers hover on both sides. They fire in the intro, and all through free spins, when they dart about too.</summary>
    static void AddFleet(Cabinet<SlotMachine1019> cabinet)
    {
        const int Order = SortingOrders.Background + 4;
        Sprite cone = Art.Draw(new Picture("saucer-cone", 180, ConeHeight, DrawCone));
        Transform sky = cabinet.Machine.Child<Transform>("sky"), fleet = sky.Child<Transform>("fleet");
        // Both ships add their tracks to these same clips, so the animators can be made only after
        // the loop.
        Clip hover = new("Hover", 4), dart = new("Dart", 1.2f), rest = new("Rest"), flash = new(TRANSITION_INTRO, 1.2f), fire = new("Fire", 0.5f);
        foreach (Vector2 place in (ReadOnlySpan<Vector2>)[new(-520, -20), new(530, 10)])
        {
            Transform ship = fleet.Child<Transform>("ship").At(place.X, place.Y), body = ship.Child<Transform>("body");
            // The cone is placed by its middle, so half its height is taken off as well: -40 - 130
            // = -170 puts its top at -40, under the saucer.
            SpriteRenderer beam = body.Sprite(cone, Order, "beam").At(-12, -40 - ConeHeight / 2);
            body.Sprite(Art.Icon(Saucer, 130), Order + 1);
            // -1 on the left and 1 on the right, so one ship rises while the other sinks. The
            // looping tracks end on the value they start with, or the ships would jump.
            float side = MathF.Sign(place.X);
            hover.Along(body, AnimatedProperty.AnchoredY, (0, 0), (2, 0.2f * side), (4, 0)).Along(body, AnimatedProperty.RotationZ, (0, -4), (2, 4), (4, -4));
            dart.Along(body, AnimatedProperty.AnchoredY, (0, 0), (0.6f, 0.4f * side), (1.2f, 0)).Along(body, AnimatedProperty.RotationZ, (0, -16), (0.6f, 16), (1.2f, -16));
            rest.Fade(beam, 0, 0);
            flash.Along(beam, AnimatedProperty.Alpha, (0, 0), (0.1f, 1), (0.9f, 1), (1.2f, 0));
            fire.Along(beam, AnimatedProperty.Alpha, (0, 0.6f), (0.25f, 1), (0.5f, 0.6f));
        }
        // One animator drives the light and the other the movement, so the beams can fire whether
        // the ships hover or dart.
        cabinet.Machine.bgAnimator = sky.Animate(rest, flash, fire.Loops().While(TRANSITION_ISFREE));
        cabinet.Machine.bgMoveAnimator = fleet.Animate(hover.Loops(), dart.Loops().While(TRANSITION_TRANCE));
    }

    static Sprite Beam(Vector2 size) => Art.Draw(new Picture($"laserbeam-{size.X}", size.X, size.Y, c =>
    {
        SKColor green = Ink.Rgb("6aff3a");
        c.Box(SKRect.Create(size.X, size.Y), 0, Ink.Down(0, size.Y, green.Fade(0.55f), green.Fade(0.14f), green.Fade(0.3f)));
        for (float y = 8; y < size.Y; y += 22)
            c.Box(SKRect.Create(0, y, size.X, 2), 0, Ink.Fill(green.Fade(0.3f)));
        foreach (float x in (ReadOnlySpan<float>)[0, size.X - 3])
            c.Box(SKRect.Create(x, 0, 3, size.Y), 0, Ink.Fill(Ink.Rgb("f0ffd0")));
    }));

    /// <summary>Widens from the saucer's engine, and fades before it ends.</summary>
    static void DrawCone(SKCanvas c)
    {
        SKColor green = Ink.Rgb("4dff2e");
        // Three rays lie over each other, from wide and faint to narrow and strong, which makes
        // the middle brightest. The widest reaches 84 to each side of 90, so 6 of the 180 stay
        // free at each edge for the blur.
        foreach ((float top, float bottom, float strength) in (ReadOnlySpan<(float, float, float)>)[(16, 84, 0.35f), (12, 58, 0.45f), (6, 26, 0.6f)])
        {
            using SKPath ray = Shapes.Traced($"M{90 - top} 0 H{90 + top} L{90 + bottom} {ConeHeight} H{90 - bottom}Z");
            c.Draw(ray, Ink.Down(0, ConeHeight, green.Lighter(0.5f).Fade(strength), green.Fade(strength), green.Fade(0)).Soft(3));
        }
    }
}
