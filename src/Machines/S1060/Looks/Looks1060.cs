/*
 * Puts together the look of the machine: theme, sounds, board, panels and effects. Bundle holds
 * the theme and a builder, which sets fields of the machine and then calls the Add methods; each
 * makes a part of the cabinet and connects it. The clips made here link the look to the running
 * game, because they are started by the names that the machine and its parts define. Some also
 * call back, as the ladder's clips do to move the step of RaLadder1060.
 */
namespace Pelmora.Content.S1060;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1060;

/// <summary>Sun of Ra Keno: the last number is the sun's, which climbs an obelisk of multipliers.</summary>
public static partial class Looks1060
{
    const string Pharaoh = "pharaoh + sun@behind", Sun = "sun";

    static readonly Color sunlight = Color.Hex("ffc83a");

    public static readonly ContentBundle Bundle = KenoCabinet.Bundle<SlotMachine1060>(Sheet1060.Sheet, new Theme("Sun of Ra Keno")
    {
        Scenery = Scenery.Desert,
        Time = TimeOfDay.Day,
        Frame = FrameStyle.Gold,
        Entrance = Entrance.Slabs,
        Mood = Mood.Desert,
        Main = Color.Hex("a85a14"),
        Accent = Color.Hex("4ae0ff"),
        Hero = Pharaoh,
        Icons = new() { ["Ra Ball"] = Sun, ["Spots"] = "bullseye" },
    }, Board1060.Style, (cabinet, keno) =>
    {
        SlotMachine1060 machine = cabinet.Machine;
        // The ! relies on AddMusic(true) giving a tune for the free games.
        machine.freeBGM = keno.AddMusic(true).free!;
        machine.pickSFX = machine.Sound(Sounds.Toggle);
        machine.pickComSFX = machine.Sound(Sounds.Pop).With(sound => sound.volume = 0.5f);
        machine.matchSFX = machine.Sound(Sounds.Coin);
        // The card that follows has the jingle.
        machine.freeStartSFX = machine.Sound(Sounds.Magic);
        machine.resultOpenTime = 0.09f;
        // One ball is seen sooner than three.
        machine.scatterHitAnimationTime = 0.8f;
        keno.AddLook(KenoBlockVisualType.Etc1, Tone.Red);
        keno.AddLook(KenoBlockVisualType.Etc2, Tone.Gold, Sun);
        keno.AddLook(KenoBlockVisualType.Etc3, Tone.Red, Sun, true);
        keno.AddPanels<KenoUI1060, PayTable1060, HotCold1060>();
        KenoWinPopupBall1060 ball = keno.AddPopupBall<KenoWinPopupBall1060>();
        // Hidden from the start, because KenoWinPopupBall1060 shows this part only when it plays a
        // multiplier. The animator sits on the very object that becomes multiHitBall, so the ball
        // has to be active for its animation to be seen.
        ball.multiHitBallAnim = KenoCabinet.AddParadeLook(ball, Tone.Purple, out ball.multiText).Hidden();
        ball.multiHitBall = ball.multiHitBallAnim.SceneObject;
        AddCover(machine, keno);
        keno.AddMessage<RollingMessage1060>(RollingMessage1060.FLASH_TRIGGER_NAME, out _);
        AddLadder(machine, keno);
        AddTrail(machine, keno.Window);
        AddWinPanel(cabinet, keno);
        AddPopups(cabinet);
    });

    /// <summary>A gate of gold with the pharaoh's statue below the message line.</summary>
    static void AddCover(SlotMachine1060 machine, KenoCabinet keno)
    {
        const float Width = KenoCabinet.BoardWidth, Height = KenoCabinet.Height;
        Image cover = keno.Window.Picture(Art.Draw(new Picture("racover", Width, Height, c =>
        {
            c.Box(SKRect.Create(Width, Height), 10, Ink.Round(Width / 2, 160, Width * 0.7f, Ink.Rgb("ffe9a0"), Ink.Rgb("e08a1c"), Ink.Rgb("5a1c08")));
            c.Draw(Shapes.Star(Width / 2, 160, 270, 20, 0.45f), Ink.Fill(SKColors.White.Fade(0.16f)));
            c.Box(SKRect.Create(Width, Height).Grown(-9), 8, Ink.Line(Ink.Rgb("1848a8"), 6));
            Things.Picture(c, "pharaoh-statue", SKRect.Create(Width / 2 - 105, 56, 210, 210));
            using SKPath name = Lettering.Fit("RA BONUS", new SKRect(50, 288, Width - 50, 383));
            // The outline comes first and the fill over it, so only the outer half of its 7 units
            // is left around the letters. The gradient runs from 288 to 383, the height of the box
            // that the name is fitted into.
            c.DrawPath(name, Ink.Around(Ink.Rgb("10205a"), 7));
            c.DrawPath(name, Ink.Down(288, 383, SKColors.White, Ink.Rgb("ffe27a"), Ink.Rgb("ff9a1a")));
        }))).At(keno.BoardX, 0);
        // DissolveEffect1060.Init copies this material and writes its threshold to the copy. Init
        // therefore has to run after this set-up and before the first Show or Hide, which would
        // find no material to write to.
        cover.Material = new Material { Shader = "dissolve" };
        cover.Material.SetColor("_EdgeColor", Color.Hex("fff2b0"));
        // Not drawn until a run takes the level below 1, when the effect's SetLevel turns the
        // image on.
        cover.Enabled = false;
        machine.boardDimmed = cover.Add<DissolveEffect1060>();
        machine.boardDimmed.img = cover;
        // Fully clear at rest. Both flare clips begin and end at 0, so none of the light is left
        // over between them.
        Image flare = keno.Window.Glow(sunlight.WithAlpha(0)).At(keno.BoardX, 0, 760, 560).Named("flare");
        machine.dimmedEffect = flare.Animate(new Clip("Rest").Fade(flare, 0, 0), Flare(SlotMachine1060.DIMMED_EFFECT_OPEN_TRIGGER_NAME, 0.8f), Flare(SlotMachine1060.DIMMED_EFFECT_CLOSE_TRIGGER_NAME, 0.4f));

        // The light comes faster than it goes: 0.25 seconds up to its strength, then 0.65 down to
        // nothing.
        Clip Flare(string name, float strength) => new Clip(name, 0.9f).Along(flare, AnimatedProperty.Alpha, (0, 0), (0.25f, strength), (0.9f, 0));
    }

    static void AddLadder(SlotMachine1060 machine, KenoCabinet keno)
    {
        const float RungHeight = 60, LowestRung = -120, SunSize = 132;
        // The plates take their tones by index, so there must be at least as many as multipliers:
        // a sixth multiplier would make tones[i] throw.
        Tone[] tones = [Tone.Teal, Tone.Blue, Tone.Purple, Tone.Pink, Tone.Red];
        RaLadder1060 ladder = keno.Window.Child<RaLadder1060>("ladder").At(keno.SideX, 0);
        Image rays = ladder.Rays(sunlight.WithAlpha(0.7f), 260).At(0, KenoCabinet.GlobeY);
        Image sun = ladder.Picture(Art.Icon(Sun, SunSize)).At(0, KenoCabinet.GlobeY).Turning(40);
        ladder.Picture(Art.Plate(Tone.Red), KenoCabinet.SideWidth - 2, 46).At(0, 182).Label("RA BONUS", 22).At(0, 1, KenoCabinet.SideWidth - 24, 30);
        RectTransform rungs = ladder.Box("rungs");
        // Each rung is 60 higher and 6 narrower than the one before: the first is 140 wide at
        // -120, and a fifth would be 116 wide at 120.
        Image[] plates = [.. Sheet1060.Multipliers.Select((_, i) => rungs.Picture(Art.Plate(tones[i]), 140 - i * 6, RungHeight).At(0, LowestRung + i * RungHeight))];
        // The lights keep the order of the plates, since RaLadder1060 takes its step less 1 as the
        // index here.
        ladder.lights = [.. plates.Select((plate, i) =>
        {
            RectTransform light = plate.Box("light").Hidden();
            light.Glow(sunlight).Sized(230, 120).Twinkling(0.5f, 0.8f);
            // With 8 more in width and 4 in height, the golden plate covers the coloured one to
            // its edges.
            light.Picture(Art.Plate(Tone.Gold), plate.RectTransform.Size.X + 8, RungHeight + 4);
            plate.Label($"{Sheet1060.Multipliers[i]}X", 34).At(0, 2);
            return light.SceneObject;
        })];
        // Hint and counter share one place, so only one may be seen at a time. The counter starts
        // hidden, and the ladder's clips swap the two.
        RectTransform hint = ladder.Box("hint").At(0, -178), counter = ladder.Box("counter").At(0, -178).Hidden();
        hint.Label("WIN WITH THE SUN", 16).At(0, 10, KenoCabinet.SideWidth - 16, 20);
        hint.Label("ON YOUR SPOT", 16).At(0, -10, KenoCabinet.SideWidth - 16, 20);
        counter.Picture(Art.Plate(Tone.Purple), 136, 54).Label("OF", 15).At(0, 1);
        machine.freeCountText = counter.Label("12", 28).At(-35, 1, 42, 34);
        machine.freeTotalText = counter.Number("12", 28).At(35, 1, 42, 34);
        machine.freeNumAni = machine.freeTotalText.Animate(new Clip("Rest"), new Clip(SlotMachine1060.FREE_NUM_UP_TRIGGER_NAME, 0.2f).Pulse(machine.freeTotalText, 1.6f));
        // The machine and the ladder hold the same animator, whose integer is the current step.
        // Opening sets it to 1 and climbing adds 1 up to the top rung, both 0.2 seconds into the
        // clip, while the sun swells. The idle clip lights the rung of a step that is already set.
        // Closing sets 0, for which ShowStep asks for index -1, and that is no rung.
        machine.raBonusMuiltiAni = ladder.ani = ladder.Animate(
            State("Rest", false),
            State(SlotMachine1060.RA_MULTI_OPEN_TRIGGER_NAME, true).Pulse(sun, 1.6f).Pulse(rungs, 1.1f).Call(0.2f, ladder.Begin),
            State(SlotMachine1060.RA_MULTI_UP_TRIGGER_NAME, true).Pulse(sun, 1.8f).Pulse(rays, 2.2f).Call(0.2f, ladder.Climb),
            State(SlotMachine1060.RA_MULTI_IDLE_TRIGGER_NAME, true).Call(0.01f, ladder.ShowStep),
            State(SlotMachine1060.RA_MULTI_CLOSE_TRIGGER_NAME, false).Call(0.01f, ladder.End)).Knowing(SlotMachine1060.RA_MULTI_STEP_INT_NAME);
        machine.raEffectTarget = sun.Transform;
        // Lowest rung first, so an index into Sheet1060.Multipliers also finds the place of its
        // plate.
        machine.raMultiStartTarget = [.. plates.Select(plate => plate.Transform)];

        // A state sets the alpha of the rungs and the visibility of both texts itself, so it looks
        // the same whichever clip ran before it.
        Clip State(string name, bool isOpen) =>
            new Clip(name, 0.7f).Fade(rungs, isOpen ? 1 : 0.85f, isOpen ? 1 : 0.85f).Show(isOpen ? counter : hint).Hide(isOpen ? hint : counter);
    }

    static void AddTrail(SlotMachine1060 machine, Component window)
    {
        machine.raEffectRoot = window.Box("suns").SceneObject;
        RaTrail1060 trail = machine.raEffect = window.Item<RaTrail1060>("sun", 0, 0);
        trail.trans = trail.Transform;
        // The flight is 0.1 seconds shorter than raEffectMoveDuration, so the comet lands before
        // that time is over. The duration must stay above 0.1.
        trail.curveMovement = trail.Comet(machine.raEffectMoveDuration - 0.1f);
        trail.curveMovement.GetComponentInChildren<Particles>(true)!.rate = 14;
        // Rays and disc share this parent, so the clips can scale them together and still fade
        // them apart. Both the hit and the no-hit clip fade the disc away, and the trail clip
        // brings it back for the next flight.
        RectTransform body = trail.curveMovement.Box("body");
        Image rays = body.Rays(sunlight, 130);
        RectTransform disc = body.Box("disc");
        disc.Picture(Art.Icon(Sun, 76)).Turning(6);
        // At rest only its rays stay, so that the number can be read.
        trail.ani = trail.Animate(
            new Clip(RaTrail1060.RA_NO_HIT_TRIGGER_NAME, 0.7f).Scale(body, 2.2f, 0.8f, Ease.OutCubic, 0, 0.3f).Fade(disc, 1, 0, Ease.InQuad, 0.3f).Fade(rays, 1, 0.5f),
            new Clip(RaTrail1060.RA_HIT_TRIGGER_NAME, 1.2f).Along(body, AnimatedProperty.Scale, (0, 3), (0.25f, 1), (0.55f, 2.4f), (1.2f, 1.2f)).Fade(disc, 1, 0, Ease.InQuad, 0.9f).Fade(rays, 1, 1),
            new Clip(RaTrail1060.RA_TRAIL_TRIGGER_NAME, 0.7f).Along(body, AnimatedProperty.Scale, (0, 1), (0.25f, 1.9f), (0.7f, 1)).Fade(disc, 1, 1),
            new Clip(RaTrail1060.RA_DISAPPEAR_TRIGGER_NAME).Scale(body, 1, 0));
    }

    static void AddWinPanel(Cabinet<SlotMachine1060> cabinet, KenoCabinet keno)
    {
        SlotMachine1060 machine = cabinet.Machine;
        WinPanel1060 panel = machine.winPanel = keno.Window.Child<WinPanel1060>("win panel");
        // At scale 0 the panel is in the scene but out of sight, until root is scaled up.
        RectTransform root = panel.Box("panel").Scaled(0);
        panel.root = root;
        // The ! holds only as long as Box gives its object a CanvasGroup.
        panel.fading = root.GetComponent<CanvasGroup>()!;
        root.Picture(ThemeArt.Plaque(cabinet.Theme), 440, 116);
        panel.winCoinText = root.Number("100,000,000", 60).At(0, 2, 370, 72);
        // Both fields get the same value, the board's x and a height of 190 in layout units, which
        // Placing.Unit scales. A change to the layout has to reach both.
        machine.addValue = machine.winPanelAddPos = new Vector2(keno.BoardX, 190) * Placing.Unit;
        machine.winTargetAddPos = new Vector2(90, 47) * Placing.Unit;
    }
}
