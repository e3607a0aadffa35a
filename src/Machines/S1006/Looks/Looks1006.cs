/*
 * Builds the cabinet of machine 1006 from its sheet, a theme and a layout. The callback in Bundle
 * sets the machine's timings and sounds, then calls the Add methods, which draw the parts and hand
 * them to the fields of SlotMachine1006. The machine later shows, hides and animates these parts
 * by itself, so the names of clips here have to match those it plays.
 */
namespace Pelmora.Content.S1006;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1006;
using static Pelmora.Contract.Sheet1006;

/// <summary>Cherry Chrome: a hot rod of a cabinet, with beating wings and a band of running lights.</summary>
public static class Looks1006
{
    /// <summary>
    /// The centres of the two side columns. Panels, pedestals, jackpot and free spin sign share
    /// them, so that each column stays in line.
    /// </summary>
    const float LeftX = -350, RightX = 412;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1006>(Sheet, new Theme("Cherry Chrome")
    {
        Scenery = Scenery.Harbour,
        OwnScenery = Pier1006.Paint,
        OwnGround = Pier1006.PaintLacquer,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Drums,
        Frame = FrameStyle.Silver,
        Mood = Mood.Funky,
        Typeface = Typeface.Script,
        Ground = ReelGround.Dark,
        Plate = PlateShape.None,
        Wild = Badge.Diamond,
        Main = Color.Hex("c4182e"),
        Accent = Color.Hex("7de8ff"),
        Hero = "cherries + wing:silver@wings",
        Icons = new() { ["Grand"] = "cherries + wing:silver@wings", ["Chrome Seven"] = "seven", ["Flag"] = "chequered-flag" },
        Without = Unasked.Anticipation,
    }, cabinet =>
    {
        SlotMachine1006 machine = cabinet.Machine;
        machine.reelEffect = cabinet.AddLineAnticipation(2.4f, Wings, Seven);
        foreach (ReelGroup.ReelInfo reel in machine.reelGroup.reelInfoList.Skip(1))
            reel.stopIntervalExtra1 = 0.3f;
        // The Extra1 intervals count only while IdleState chooses them, which it does in free
        // spins. The first reel gets a longer one than the others.
        machine.reelGroup.reelInfoList[0].stopIntervalExtra1 = 0.7f;
        machine.respinAppearedSFX = machine.Sound(Sounds.Slam);
        machine.respinStartSFX = machine.Sound(Sounds.Transition);
        (machine.jackpotDelayTime, machine.jackpotHitDelayTime) = (0.3f, 2);
        // The same spot as the arch of stars in AddPanels; move both together.
        cabinet.MoveJackpot(LeftX, 150);

        // The upper edge of the reels belongs to the respin's plate.
        cabinet.Canvas.GetComponentInChildren<FreeSpinSign>(true)!.At(RightX, 82).Scaled(0.82f);
        cabinet.AddPaintwork(Shades.Of(Ink.Rgb("d80a2c")));
        AddFrames(cabinet);
        AddRespinLight(cabinet);
        AddFlags(cabinet);
        AddRunningLights(cabinet);
        AddPanels(cabinet);
        machine.frameAnimationLeft = AddWing(machine, -1);
        machine.frameAnimationRight = AddWing(machine, 1);
    }, layout => layout with { Cell = new(124, 112), Center = new(0, -68) });

    /// <summary>
    /// Makes the three tubes of light around the reels, of which SetReelVisual shows one at a time,
    /// and the ring of bulbs. The tubes share size and place and differ in colour and beat.
    /// </summary>
    static void AddFrames(Cabinet<SlotMachine1006> cabinet)
    {
        SlotMachine1006 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(Sheet.MainSet);
        (machine.normalReel, machine.highlightReel, machine.scatterReel) = (Tube("normal", "1a7aff", 3), Tube("highlight", "ff3a3a", 0.3f), Tube("scatter", "ffd24a", 0.2f));
        Transform dots = cabinet.Item.Child<Transform>("dots");
        SpriteRenderer[] bulbs = cabinet.BulbsAround(dots, Color.Hex("ff6a6a"));
        // All three clips drive the same bulbs. The chase takes 1.8 seconds at rest and 0.27 in a
        // spin, so it runs between six and seven times as fast.
        machine.reelDotAnimator = dots.Animate(new Clip("Idle", 1.8f).Chasing(bulbs), new Clip("Spin", 0.27f).Chasing(bulbs), new Clip("Hit", 0.35f).Flashing(bulbs));

        SceneObject Tube(string name, string color, float beat) =>
            cabinet.Item.Halo(SortingOrders.Frame + 1).Named(name).Sized(window.X + 76, window.Y + 76).Tinted(Color.Hex(color).WithAlpha(0.6f)).Twinkling(0.5f, beat).SceneObject;
    }

    static void AddRespinLight(Cabinet<SlotMachine1006> cabinet)
    {
        const int Order = SortingOrders.Frame + 6;
        // One reel of three rows: with cells of 124 by 112 it is 124 by 336, which puts the two
        // plates at 164 and -164, just inside its ends.
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, 3);
        Transform light = cabinet.Item.HeldLight(cabinet.Theme, reel).Hidden();
        foreach ((string words, int side) in (ReadOnlySpan<(string, int)>)[("RESPIN", 1), ("HELD", -1)])
            light.Sprite(Art.Plate(Tone.Red), Order).At(0, side * (reel.Y / 2 - 4), 150, 46).Letters(words, 30, Order + 1).Breathing(0.08f, 0.5f);
        // Stays hidden until the machine starts a respin, and is hidden again at the end of the
        // spin.
        cabinet.Machine.respinReel = light.SceneObject;
    }

    /// <summary>The start of a race, for the free spins.</summary>
    static void AddFlags(Cabinet<SlotMachine1006> cabinet)
    {
        RectTransform start = cabinet.Canvas.Box("race start").At(0, -206).Hidden();
        Image car = start.Picture(Art.Icon("racing-car", 170)).At(0, 24);
        car.Sparkles(160, 40, 40).At(70, -40);
        // The car crosses from right to left and is transparent for an instant at both ends, so it
        // neither pops up nor vanishes abruptly. The machine hides the scene after BlankHitTime,
        // also 2 seconds; a longer race would be cut off.
        Clip race = new Clip("Race", 2).Move(car, new(420, 0), new(-420, 0), Ease.InQuad).Along(car, AnimatedProperty.Alpha, (0, 0), (0.2f, 1), (1.8f, 1), (2, 0));
        // The box grows while the picture inside it sways, so the two movements don't write to the
        // same object.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            race.Scale(start.Box($"flag {side}").At(side * 236, 290).With(pole => pole.Picture(Art.Icon(side < 0 ? "chequered-flag:flip" : "chequered-flag", 130)).Swaying(22, 0.4f)), 0, 1, Ease.OutBack, end: 0.3f);
        start.Animate(race);
        cabinet.Machine.blankHit = start.SceneObject;
    }

    static void AddRunningLights(Cabinet<SlotMachine1006> cabinet)
    {
        const float Width = 384, Height = 14;
        SlotMachine1006 machine = cabinet.Machine;
        // The picture has to join up with itself, because the shader scrolls it. The 32 lights, 12
        // apart, fill the width of 384 exactly.
        SpriteRenderer band = cabinet.Item.Sprite(Art.Draw(new Picture("led-band", Width, Height, c =>
        {
            c.Box(new SKRect(0, 0, Width, Height), 0, Ink.Fill(Ink.Night));
            // Lights come in groups of eight that brighten from 1/8 to full, in alternating
            // colours. That makes two whole colour cycles in the picture, so no seam shows where
            // it repeats.
            for (int i = 0; i < 32; i++)
                c.Disc(i * 12 + 6, Height / 2, 5, Ink.Fill(Ink.Rgb(i / 8 % 2 == 0 ? "7de8ff" : "ff5a6a").Fade((i % 8 + 1) / 8f)));
        })
        { Repeats = true }), SortingOrders.Frame + 1, "led").At(0, 202);
        band.SharedMaterial = new Material { Shader = "scroll" };
        (machine.lineLED, machine.lineLedRegularSpeed, machine.lineLedFreeSpeed) = (band, 0.25f, 1);
        // The machine sets the speed only when the reel mode changes, so the band needs its first
        // value here. Free spins run it four times as fast.
        band.SharedMaterial.SetFloat("_Speed", machine.lineLedRegularSpeed);
    }

    /// <summary>
    /// The words on the panels are fixed text. The 10 free spins and both doublings repeat numbers
    /// of Sheet1006, and the rows of symbols repeat its rules, so a change there has to be made
    /// here as well.
    /// </summary>
    static void AddPanels(Cabinet<SlotMachine1006> cabinet)
    {
        Image left = cabinet.Canvas.GlassPanel(cabinet.Theme, "JACKPOT LINE", 224, 170).At(LeftX, 26);
        Row(left, Wings, Seven, Wings);
        left.Label("ON ANY LINE", 20).At(0, -48);
        Image free = cabinet.Canvas.GlassPanel(cabinet.Theme, "10 FREE SPINS", 224, 170).At(LeftX, -150);
        Row(free, Flag, Flag, Flag);
        free.Label("ALL WINS X2", 20).At(0, -48);
        Image held = cabinet.Canvas.GlassPanel(cabinet.Theme, "RESPIN", 220, 270).At(RightX, -60);
        cabinet.SymbolPicture(held, Seven, 0.95f).At(0, 26).Breathing();
        held.Label("LAND IT DEAD CENTER", 18).At(0, -50, 180, 26);
        held.Title("WILD PAYS X2", 22).At(0, -84, 176, 30);
        cabinet.AddPedestal(LeftX, -222, 110);
        cabinet.AddPedestal(RightX, -183, 110);

        Transform parts = SceneObject.Blueprint("jackpot frame").Transform;
        // Five stars in an arch, with i from -2 to 2: the sizes are 26, 32, 38, 32, 26 and the
        // heights 44, 53, 56, 53, 44.
        SpriteRenderer[] stars = [.. Enumerable.Range(-2, 5).Select(i => parts.Sprite(Art.Star(Tone.White, 38 - Math.Abs(i) * 6)).At(i * 32 - 12, 56 - i * i * 3))];
        Clip idle = new Clip("idle", 2.5f).Loops(), win = new Clip("win", 0.6f).Loops();
        foreach ((int i, SpriteRenderer star) in stars.Index())
        {
            // Here i runs from 0 to 4, so the stars pulse one after the other; the last ends at
            // 1.8 of 2.5 seconds, which leaves a pause. The turn from 0 to 0 sets them upright
            // again after the win clip has turned them.
            idle.Pulse(star, 1.3f, i * 0.3f, i * 0.3f + 0.6f).Turn(star, 0, 0);
            win.Pulse(star, 1.7f).Turn(star, 0, 144, Ease.Linear);
        }
        cabinet.Machine.jackpotFrame = (SkeletonGraphic)new Figure("jackpot frame", parts).Moves(idle, win).PutInto(cabinet.Canvas).At(LeftX, 150);

        void Row(Component panel, params int[] symbols)
        {
            // Places the symbols at -63, 0 and 63, which is centred for three of them.
            foreach ((int i, int id) in symbols.Index())
                cabinet.SymbolPicture(panel, id, 0.48f).At((i - 1) * 63, -2);
        }
    }

    /// <summary>
    /// Builds one wing, with side -1 for the left and 1 for the right. Place, offset and angles are
    /// multiplied by it, so the two beat as mirror images.
    /// </summary>
    static SkeletonAnimation AddWing(SlotMachine1006 machine, int side)
    {
        Transform parts = SceneObject.Blueprint("wing").Transform, joint = parts.Child<Transform>("joint");
        joint.Sprite(Art.Icon(side < 0 ? "wing:silver:flip" : "wing:silver", 120), 0).At(side * 40, 26);
        // Starts and ends at 0, so a replay doesn't jump. The machine replays it every 4.6 seconds
        // by default, which leaves the wings still for 3.
        Clip beat = new Clip("idle", 1.6f).Along(joint, AnimatedProperty.RotationZ, (0, 0), (0.3f, side * 22), (0.6f, side * -12), (0.9f, side * 18), (1.6f, 0));
        return (SkeletonAnimation)new Figure($"wing {side}", parts).Moves(beat).PutInto(machine, SortingOrders.Frame - 1).At(side * 212, 186);
    }
}
