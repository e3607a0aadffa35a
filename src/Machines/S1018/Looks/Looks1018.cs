/*
 * Describes the look of the S1018 machine as one content bundle: a theme, a builder that runs over
 * the cabinet, and a change to the layout. The builder calls an Add method for each feature, which
 * makes objects, clips and sounds and stores what the machine needs in its fields. Several clip
 * and flight times are read from the machine's own fields, so that pictures and logic keep step.
 * The order of calls matters where one step reads what another has stored, as AddSidePanel does
 * with pickBonus. MakeFlyer serves both the keys and the sparks of the wilds.
 */
namespace Pelmora.Content.S1018;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1018;
using static SlotGame.Machine.S1018.SlotMachine1018;

/// <summary>Totem Thunder: a camp on the prairie under a thunderstorm, where keys open spirit boxes and birds wake the totems.</summary>
public static partial class Looks1018
{
    /// <summary>
    /// The red pole stands at 398 on the same canvas, so panel and pole would cover each other if
    /// both were shown.
    /// </summary>
    const float PanelX = 396;

    /// <summary>
    /// Icons and Stones share their keys, so a renamed symbol has to be changed in both.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1018>(Sheet1018.Sheet, new Theme("Totem Thunder")
    {
        Scenery = Scenery.West,
        Time = TimeOfDay.Dusk,
        Weather = Weather.Embers,
        Shape = CabinetShape.Posts,
        Frame = FrameStyle.Wood,
        OwnGround = Prairie1018.PaintBlanket,
        OwnScenery = Prairie1018.Paint,
        FeatureTint = Color.Hex("7a10b0a0"),
        HasLargeSymbols = true,
        Letters = LetterSet.Jewels,
        Plate = PlateShape.Arch,
        Typeface = Typeface.Brush,
        Mood = Mood.Desert,
        Main = Color.Hex("0f7f86"),
        Accent = Color.Hex("ff8a3a"),
        Hero = "Totem",
        Icons = new()
        {
            ["Bison"] = "bison:bust",
            ["Drum"] = "long-drum",
            ["Thunderbird"] = "eagle",
            ["Rain Bird"] = "eagle:ice",
            ["Fire Bird"] = "eagle:gold",
            ["Storm"] = "cloud-with-lightning",
            ["Key"] = "old-key:gold",
        },
        Stones = new() { ["Thunderbird"] = Tone.Green, ["Rain Bird"] = Tone.Blue, ["Fire Bird"] = Tone.Red, ["Key"] = Tone.Purple },
    }, cabinet =>
    {
        SlotMachine1018 machine = cabinet.Machine;
        machine.reelGroupDefalutPosY = 0;

        // What lies below sticky wilds is drawn by chance, and not kept.
        machine.MayLack(Proofs.SamePicture);
        // Sets the extra interval from the default, so a default of 0.5 gives 0.7.
        foreach (ReelGroup.ReelInfo info in machine.reelGroup.reelInfoList)
            info.stopIntervalExtra1 = info.stopIntervalDefault * 1.4f;

        // What belongs to the cabinet moves across with it.
        Transform carried = cabinet.AddCanvas(cabinet.Item, SortingOrders.Display).Transform;
        // Takes the layout's shift back out: with the centre at (-85, -36), the title goes to (85,
        // 36) on the carried canvas.
        cabinet.BoxTitle(carried).At(-cabinet.Layout.Center.X, -cabinet.Layout.Center.Y);
        AddWeather(cabinet.Background);
        AddIntro(cabinet, carried);
        AddBoxes(cabinet, carried);
        // Has to follow AddBoxes, because it writes factorText and winText into the pickBonus made
        // there.
        AddSidePanel(cabinet);
        AddKeys(cabinet);
        AddTotems(cabinet);
        cabinet.AddLook(Sheet1018.Scatter, SymbolVisualType.Etc1, Pose.Appear);
        ReelEffectSymbolTrigger landings = cabinet.Item.Child<ReelEffectSymbolTrigger>("storms");
        landings.onSymbolAppeared.BindValue(machine, nameof(machine.ScatterSymbolAppear));
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = "WILDS STICK AND WAKE THE TOTEMS");
        cabinet.AddPopup(new Cards(cabinet.Theme, false, cabinet.Sheet).ExtraSpins(SlotMachine.POPUP_NAME_EXTRA, cabinet.Sheet.FindSymbol(Sheet1018.BlueWild)));
    }, layout => layout with { Cell = new(126, 126), Center = new(-85, -36) });

    /// <summary>Lightning over the rocks, now on one side and now on the other, and a fire between the tents.</summary>
    static void AddWeather(SpriteRenderer prairie)
    {
        // Both strikes share a loop of 9 seconds. They start at 1.5 and 6, which is 4.5 apart both
        // within a round and across its end, so the sides alternate evenly.
        const float Round = 9;
        const int Order = SortingOrders.Background + 1;
        foreach ((float x, float start, int shape) in (ReadOnlySpan<(float, float, int)>)[(585, 1.5f, 0), (-600, 6, 1)])
        {
            Transform strike = prairie.Child<Transform>("strike").At(x, 150);
            SpriteRenderer flash = strike.Light(Art.Glow(), Color.Hex("c8b0ff"), 420, Order).At(0, 60);
            SpriteRenderer bolt = strike.Sprite(BoltParts.DrawFork(shape, Color.Hex("8a7aff")), Order + 1).Turned(-90 + shape * 14);
            strike.Animate(new Clip("Strike", Round).Along(flash, AnimatedProperty.Alpha, Flicker(start)).Along(bolt, AnimatedProperty.Alpha, Flicker(start)).Loops());
        }
        Transform fire = prairie.Child<Transform>("fire").At(-500, -196);
        fire.Light(Art.Glow(), Color.Hex("ff8a2a"), 190, Order).Twinkling(0.55f, 0.7f);
        fire.Sprite(Art.Icon("wood", 62), Order + 1).At(0, -22);
        SpriteRenderer flame = fire.Sprite(Art.Icon("fire", 66), Order + 2).At(0, 6);
        // Both tracks end on the value they begin with, so the loop has no jump.
        fire.Animate(new Clip("Burn", 0.9f).Along(flame, AnimatedProperty.ScaleY, (0, 1), (0.2f, 1.14f), (0.4f, 0.94f), (0.65f, 1.1f), (0.9f, 1))
            .Along(flame, AnimatedProperty.RotationZ, (0, -3), (0.45f, 4), (0.9f, -3)).Loops());

        // Dark until start, then two peaks, then dark to the end of the round. A start of 1.5
        // peaks at 1.54 and 1.7 and is dark again at 2.1. The keys stay in order of time only
        // while start + 0.6 is below Round.
        static (float, float)[] Flicker(float start) =>
            [(0, 0), (start, 0), (start + 0.04f, 1), (start + 0.14f, 0.25f), (start + 0.2f, 1), (start + 0.6f, 0), (Round, 0)];
    }

    /// <summary>In the empty window, lightning strikes the totem.</summary>
    static void AddIntro(Cabinet<SlotMachine1018> cabinet, Transform carried)
    {
        RectTransform intro = carried.Box("intro").Hidden();
        // Sets the length of the clip. It has to be at least 1.25 if the words are to finish
        // growing, at 1, before the fade begins at end - 0.25.
        float end = cabinet.Machine.introTime;
        Image flash = intro.Glow(Color.Hex("9fe8ff"), 620), totem = intro.Picture(Art.Icon("totem", 300)).At(0, 20);
        Image[] bolts = [intro.Picture(Art.Icon("high-voltage", 220)).At(-200, 50), intro.Picture(Art.Icon("high-voltage:flip", 220)).At(200, 50)];
        Text words = intro.Title($"COLLECT {Sheet1018.Goal} KEYS", 50).At(0, -150);
        Clip clip = new Clip("Strike", end).Scale(totem, 0, 1, Ease.OutBack, 0, 0.5f).Scale(words, 0, 1, Ease.OutBack, 0.7f, 1).Fade(intro, 1, 0, start: end - 0.25f);
        foreach (Image part in bolts.Append(flash))
            clip.Along(part, AnimatedProperty.Alpha, (0.5f, 0), (0.56f, 1), (0.7f, 0.2f), (0.8f, 1), (end, 0.5f));
        intro.Animate(clip);
        // Plays when the intro is enabled, half a second late, to meet the first flicker of the
        // bolts at 0.5.
        intro.Sound(Sounds.Lightning).With(thunder => thunder.delay = 0.5f).triggerType = SlotGame.Sound.AudioTriggerType.OnEnable;
        cabinet.Machine.introObject = intro.SceneObject;
    }

    /// <summary>The prize above, and below it the gauge of keys, which shutters close for the pick.</summary>
    static void AddSidePanel(Cabinet<SlotMachine1018> cabinet)
    {
        SlotMachine1018 machine = cabinet.Machine;
        RectTransform panel = cabinet.Canvas.Box("side panel").At(PanelX, machine.sideUIDefaultPosY), body = panel.Box("body").At(0, -40);
        body.Board(cabinet.Theme, 152, 440);
        Image light = body.Glow(cabinet.Theme.Accent, 300).At(0, 140), box = body.Picture(Art1018.Box(Tone.Coral, false)).At(0, 168);
        body.Label("BOX PRIZE", 22).At(0, 100);
        body.Picture(Art.Well(), 126, 46).At(0, 66);
        machine.bonusCoinsText = body.Number("0", 32).At(0, 66, 112, 38);
        RectTransform gauge = body.Box("gauge").At(0, -84);
        // A lying bar turned by 90 degrees: its length of 190 becomes the height of the gauge.
        Image fill = gauge.Box("upright").At(0, 24).Turned(90).GaugeBar(190, 64, Tone.Gold);
        machine.bonusSlider = fill.AsSlider();
        Image key = gauge.Picture(Art.Icon("old-key:gold", 84)).At(0, 20);
        machine.bonusParticleTarget = key.Transform;
        machine.bonusKeyValueText = gauge.Label("50/50", 32).At(0, -90, 120, 38);
        // Shares the gauge's place, so the clips below keep at least one of the two faded out.
        RectTransform sum = body.Box("sum").At(0, -70);
        sum.Label("YOUR BOXES", 20).At(0, 84);
        machine.pickBonus.factorText = sum.Title("X 13", 54).At(0, 42, 124, 60);
        sum.Label("BOX WIN", 20).At(0, -22);
        sum.Picture(Art.Well(), 126, 46).At(0, -56);
        machine.pickBonus.winText = sum.Number("999.9K", 32).At(0, -56, 112, 38);
        // Close and open are the bridges between two held states. Close starts with the gauge
        // shown and ends with it gone and the light on, which is where the pick bonus clip takes
        // over; open leads back to the gauge.
        machine.bonusSideUIAnimator = panel.Animate(
            Panel("Rest", 0.1f, true),
            Panel(TRIGGER_PICK_KEY_COLLECT, 0.5f, true).Pulse(key, 1.5f).Pulse(box, 1.15f),
            new Clip(TRIGGER_PICK_CLOSE, 0.4f).Fade(gauge, 1, 0).Fade(sum, 0, 0).Fade(light, 0, 1),
            Panel(TRIGGER_PICK_BONUS, 0.9f, false).Pulse(box, 1.15f).Loops(),
            new Clip(TRIGGER_PICK_OPEN, 0.4f).Fade(gauge, 0, 1).Fade(sum, 0, 0).Fade(light, 1, 0));

        // Holds one state for the whole clip, since each fade starts and ends alike: collecting
        // shows the gauge at 1 and keeps sum and light at 0, picking does the opposite.
        Clip Panel(string name, float seconds, bool isCollecting)
        {
            float shown = isCollecting ? 1 : 0;
            return new Clip(name, seconds).Fade(gauge, shown, shown).Fade(sum, 1 - shown, 1 - shown).Fade(light, 1 - shown, 1 - shown);
        }
    }

    static void AddKeys(Cabinet<SlotMachine1018> cabinet)
    {
        SlotMachine1018 machine = cabinet.Machine;
        // The shake takes its length from the machine's highlight delay, so changing that delay
        // changes both.
        cabinet.AddLook(Sheet1018.Key, SymbolVisualType.Etc1, Pose.Shake, seconds: machine.bonusHighlightDelayTime);
        cabinet.AddLook(Sheet1018.Key, SymbolVisualType.Etc2, Pose.Dim);
        machine.bonusParticleRoot = machine.Child<Transform>("flying keys");
        machine.bonusParticlePool = machine.Child<Transform>("spare keys").SceneObject;
        machine.bonusParticleReference = MakeFlyer(machine, machine.bonusParticleMoveTime);
        machine.bonusParticleReference.Sprite(Art.Icon("old-key:gold", 92), SortingOrders.Effect + 1).Turning(0.6f);
        machine.bonus_key_out_sound = machine.Sound(Sounds.Pop);
        machine.bonus_key_particle_sound = machine.Sound(Sounds.Fly);
        machine.bonus_gauge_close_sound = machine.Sound(Sounds.Slam);
        machine.bonus_gauge_open_sound = machine.Sound(Sounds.Unlock);
    }

    /// <summary>
    /// Makes a hidden flyer with a trail of sparks, which callers store as the reference for their
    /// particles. They pass the flight time and add what is seen at its head, one sorting order
    /// above the trail.
    /// </summary>
    static CurveMovement MakeFlyer(Component parent, float seconds)
    {
        CurveMovement flyer = parent.Child<CurveMovement>("flyer").Hidden();
        flyer.duration = seconds;
        flyer.animationCurve = Curves.Ease(Ease.InOutQuad);
        Particles trail = flyer.Sparkles(36, 36, 110);
        // Sparks stay where they were shed and so form a trail; in local space they would move
        // along with the flyer.
        trail.useWorldSpace = true;
        trail.startLifetime = new FloatRange(0.3f, 0.5f);
        trail.startSize = new FloatRange(36, 70);
        trail.SortingOrder = SortingOrders.Effect;
        return flyer;
    }
}
