/*
 * Dresses the machine and declares it as a bundle of sheet, theme, builder and layout. The builder
 * calls the Add methods, and those here create scene objects, animations and sounds and store them
 * in fields of SlotMachine1017 for later use. Several clip lengths are read from timing fields of
 * the machine, so a change there carries over to the animation. Positions on the reels derive from
 * the cabinet's layout, and sorting orders decide what covers what.
 */
namespace Pelmora.Content.S1017;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1017;

/// <summary>Viking Voyage: compasses set the course, and the longship sails from island to island.</summary>
public static partial class Looks1017
{
    /// <summary>
    /// Height of the gauge on the canvas and length of its bar. The compass and the map button are
    /// placed from half the width, at x = -328 and x = 340.
    /// </summary>
    const float GaugeY = 166, GaugeWidth = 580;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1017>(Sheet1017.Sheet, new Theme("Viking Voyage")
    {
        Scenery = Scenery.Winter,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Rigging,
        Frame = FrameStyle.Wood,
        OwnGround = Fjord1017.PaintBoards,
        OwnScenery = Fjord1017.Paint,
        FeatureTint = Color.Hex("4a14b0b0"),
        HasLargeSymbols = true,
        Letters = LetterSet.Carved,
        Plate = PlateShape.Disc,
        Typeface = Typeface.Brush,
        Mood = Mood.Heroic,
        Main = Color.Hex("24587e"),
        Accent = Color.Hex("ffb83a"),
        Hero = "Chief",
        Icons = new()
        {
            ["Chief"] = "polar-bear + horned-helmet@hat",
            ["Horn"] = "postal-horn",
            ["Mead"] = "beer-mug",
            ["Hammer"] = "hammer:silver",
            ["Thunder Hammer"] = "hammer:gold",
            ["Mountain"] = "snow-capped-mountain",
        },
        Stones = new() { ["Thunder Hammer"] = Tone.Blue },
    }, cabinet =>
    {
        cabinet.BoxTitle(cabinet.Canvas).At(0, 66).Scaled(0.82f);
        cabinet.Machine.Child<Transform>("longship").At(545, -90).Swaying(3, 3.4f).Sprite(Art1017.Ship(168), SortingOrders.Background + 1).Floating(5, 2.6f);
        AddGauge(cabinet);
        AddBonusIcon(cabinet);
        AddIntro(cabinet);
        AddStorm(cabinet);
        AddWilds(cabinet);
        AddMap(cabinet);
        cabinet.AddLook(Sheet1017.Scatter, SymbolVisualType.Etc2, Pose.Still);
        cabinet.Item.Child<ReelEffectSymbolTrigger>("lost hopes").onSymbolCanceled.BindValue(cabinet.Machine, nameof(SlotMachine1017.OnReelEffectSymbolCanceled));
        cabinet.AddStartPopup<FreeSpinPopup1017>(SlotMachine1017.POPUP_FREE_SPIN, "FREE SPINS", card =>
        {
            card.Caption.Content = "EVERY WILD FILLS ITS REEL";
            card.Popup.freeSpinCountAddText = card.Number.Label("100", 150).Sized(200, 170).Tinted(Color.White.WithAlpha(0.6f)).Twinkling(0, 1.2f);
        });
    }, layout => layout with { Cell = new(146, 122), Center = new(0, -48) });

    static void AddGauge(Cabinet<SlotMachine1017> cabinet)
    {
        SlotMachine1017 machine = cabinet.Machine;
        RectTransform row = cabinet.Canvas.Box("gauge").At(0, GaugeY);
        row.Board(cabinet.Theme, 720, 58);
        RectTransform gauge = row.Box("voyage");
        Image fill = gauge.GaugeBar(GaugeWidth, 32, Tone.Teal);
        machine.bonusSlider = fill.AsSlider();
        fill.Sprite = Art.Fill(Tone.Teal);
        fill.Type = ImageType.Sliced;
        gauge.Label("COLLECT COMPASSES TO SET SAIL", 19).At(0, 1);
        // Pinned to the right edge of the fill, so the ship sails along as the fill grows.
        fill.Picture(Art1017.Ship(58)).Pinned(Side.Right, 26, 12).Swaying(5, 2);
        Image compass = gauge.Picture(Art.Icon("compass", 68)).At(-GaugeWidth / 2 - 38, 2);
        Image flash = gauge.Glow(Color.Hex("fff0a0")).Sized(900, 190);
        machine.bonusPos = compass.Transform;
        // Rest loops, swings the compass by 8 degrees each way and holds the flash at 0. GaugeFull
        // turns the compass three times (1080 degrees), flashes three times and hands back to
        // Rest. Its last flash key is at 1.6 seconds, so bonusFullEffectTime must not be shorter.
        machine.bonusFullEffectAnimator = gauge.Animate(
            new Clip("Rest", 3).Fade(flash, 0, 0).Along(compass, AnimatedProperty.RotationZ, (0, -8), (1.5f, 8), (3, -8)).Loops(),
            new Clip("GaugeFull", machine.bonusFullEffectTime).Turn(compass, 0, -1080, Ease.InOutCubic).Pulse(gauge, 1.08f)
                .Along(flash, AnimatedProperty.Alpha, (0, 0), (0.2f, 1), (0.5f, 0.3f), (0.8f, 1), (1.1f, 0.3f), (1.3f, 1), (1.6f, 0)).Then("Rest"));
        // The title lies over the gauge at the same place, so it starts hidden.
        machine.bonusFreeMode = row.Title("EVERY WILD FILLS ITS REEL", 32).At(0, 1).Breathing().Hidden().SceneObject;
        Button map = row.RoundButton("", Tone.Gold, 84).At(GaugeWidth / 2 + 50, 6).Click(machine.OnClickedBtn_MapFeature).Aside();
        map.Picture(Art.Icon("treasure-map", 58)).At(0, 6).Swaying();
        map.Label("MAP", 20).At(0, -26);
        machine.bonusButton = map.SceneObject;
        machine.bonusSound = machine.Sound(Sounds.Fly);
        machine.bonusSound.volume = 0.25f;
        machine.bonusGaugePullSound = machine.Sound(Sounds.LevelUp);
        machine.vikingSigSound = machine.Sound(Sounds.FreeSpinsStart);
    }

    static void AddBonusIcon(Cabinet<SlotMachine1017> cabinet)
    {
        SlotMachine1017 machine = cabinet.Machine;
        machine.bonusSymbolID = $"{Sheet1017.Compass}";
        machine.bonusIconRoot = machine.Child<Transform>("flying compasses");
        machine.bonusIconPool = machine.Child<Transform>("spare compasses").SceneObject;
        BonusIcon1017 icon = machine.bonusIconReference = machine.Child<BonusIcon1017>("compass").Hidden();
        icon.curveMovement = icon.Add<CurveMovement>();
        icon.curveMovement.animationCurve = Curves.Ease(Ease.InOutQuad);
        icon.Sprite(Art.Icon("compass", 92), SortingOrders.Effect + 1);
        Particles trail = icon.Sparkles(40, 40, 30);
        // World space leaves the sparkles where they were born, so they form a trail behind the
        // moving compass. They are drawn under the compass, and the hit flash above it.
        trail.useWorldSpace = true;
        trail.SortingOrder = SortingOrders.Effect;
        Transform parts = SceneObject.Blueprint("hit").Transform;
        SpriteRenderer flash = Shine(parts.Sprite(Art.Glow()), "fff0a0");
        icon.skeletonAnimation = (SkeletonAnimation)new Figure("hit", parts).Moves(new Clip("hit", 0.4f).Scale(flash, 1, 4).Fade(flash, 1, 0)).PutInto(icon, SortingOrders.Effect + 2);
    }

    /// <summary>The longship crosses the reels: with the machine's name on entering, and whenever the gauge is full.</summary>
    static void AddIntro(Cabinet<SlotMachine1017> cabinet)
    {
        // High enough to cover the flying compass, whose parts reach Effect + 2.
        const int Order = SortingOrders.Effect + 10;
        SlotMachine1017 machine = cabinet.Machine;
        Transform intro = machine.Child<Transform>("intro").Hidden(), parts = SceneObject.Blueprint("voyage").Transform;
        machine.intro = intro.SceneObject;
        machine.introDimm = intro.Sprite(Art.White(), Order).Sized(2400, 2400).Tinted(Color.Hex("03102ea0"));
        // Starts fully clear, as the clips set its alpha: it stays at 0 in the intro clip and
        // reaches 0.65 in the gauge clip. The separate introDimm is not touched by either.
        SpriteRenderer night = parts.Sprite(Art.White()).Sized(2400, 2400).Tinted(Color.Hex("03102e00"));
        Transform ship = parts.Child<Transform>("ship").At(0, -70);
        Shine(ship.Sprite(Art.Glow(), 1), "7de8ff").Scaled(6);
        ship.Sprite(Art1017.Ship(440), 3);
        ship.Sprite(Art.Icon(cabinet.Theme.HeroIcon, 130), 4).At(6, 54);
        SpriteRenderer name = parts.Sprite(Art.Logo(cabinet.Theme, 640, 170), 4, "name").At(0, 190), call = parts.Sprite(Art1017.Sign("SET SAIL!", 620, 150), 4, "call").At(0, 190);
        machine.introAnimation = (SkeletonAnimation)new Figure("voyage", parts)
            .Moves(Cross("intro", machine.introWaitingTime, name, call, 0), Cross("gauge", machine.bonusIntroTime, call, name, 0.65f)).PutInto(intro, Order + 1);

        // The ship glides in until 0.7 seconds, drifts across the middle and leaves in the last
        // 0.6; with end = 3 it drifts from 0.7 to 2.4. Late keys are counted back from end and
        // must stay in order after the early ones. The turn is the tightest, with keys at 1.2 and
        // end - 0.5, so end must exceed 1.7 seconds.
        Clip Cross(string clip, float end, Component shown, Component hidden, float dark) => new Clip(clip, end).Fade(hidden, 0, 0).Fade(shown, 1, 1)
            .Along(night, AnimatedProperty.Alpha, (0, 0), (0.3f, dark), (end - 0.25f, dark), (end, 0))
            .Along(ship, AnimatedProperty.PositionX, (0, -11), (0.7f, -0.3f), (end - 0.6f, 0.3f), (end, 11))
            .Along(ship, AnimatedProperty.RotationZ, (0, 8), (0.7f, -4), (1.2f, 4), (end - 0.5f, -3), (end, 8))
            .Along(shown, AnimatedProperty.Scale, (0, 0), (0.3f, 0), (0.6f, 1.12f), (0.8f, 1), (end - 0.3f, 1), (end, 0));
    }

    /// <summary>In free spins the sky flickers.</summary>
    static void AddStorm(Cabinet<SlotMachine1017> cabinet)
    {
        Transform storm = cabinet.Machine.Child<Transform>("storm");
        // One order above the longship, so the lightning falls over the ship too.
        SpriteRenderer flash = Shine(storm.Sprite(Art.Glow(), SortingOrders.Background + 2), "bfe8ff").At(0, 300).Scaled(16).Hidden();
        // On stays dark for 3.4 seconds, flashes twice, first to 0.8 and then to 0.6, and starts
        // over after 4.4.
        cabinet.Machine.backgroundAnimator = storm.Animate(
            new Clip("Off").Hide(flash),
            new Clip("On", 4.4f).Show(flash).Along(flash, AnimatedProperty.Alpha, (0, 0), (3.4f, 0), (3.46f, 0.8f), (3.6f, 0.1f), (3.7f, 0.6f), (4.4f, 0)).Loops());
        cabinet.Machine.bgObjectlist = [storm, cabinet.Body];
    }

    static void AddWilds(Cabinet<SlotMachine1017> cabinet)
    {
        SlotMachine1017 machine = cabinet.Machine;
        // The size of one whole reel: one cell wide and all rows high. With three rows and cells
        // of 146 by 122 that is 146 by 366. The middle then lies at -122, one cell below the top
        // cell, and the picture's upper edge at 61 meets that of the top cell.
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, Sheet1017.Sheet.MainSet.Rows);

        // The tall wild hangs from the top cell of its reel.
        float middle = -cabinet.Layout.Cell.Y;
        Sprite picture = Art1017.TallWild(reel);
        machine.wildSymbolTargetID = $"{Sheet1017.TallWild}";
        cabinet.AddLook(Sheet1017.Wild, SymbolVisualType.Etc2, Pose.Win);
        Symbol wild = cabinet.Symbol(Sheet1017.TallWild);
        // Two copies of one picture: the masked one is cut off at the edge of the mask, and the
        // unmasked one is drawn at the order of the winning symbols.
        SpriteRenderer tall = wild.Sprite(picture, SortingOrders.Symbol + 4, "tall").At(0, middle), hit = wild.Sprite(picture, SortingOrders.WinningSymbol, "tall hit").At(0, middle);
        tall.MaskInteraction = MaskInteraction.VisibleInside;
        Shine(hit.Sprite(picture, SortingOrders.WinningSymbol + 1), "ffffff80").Twinkling(0, 0.5f);
        // The covered look is a transform without a sprite, so a symbol in that state draws
        // nothing.
        wild.Look(SymbolVisualType.Etc1, hit).Look(SymbolVisualType.Etc3, tall).Look(SymbolVisualType.Etc4, wild.Child<Transform>("covered"));

        machine.wildEffectPool = machine.Child<Transform>("thunder").SceneObject;
        WildEffect1017 effect = machine.wildEffectReference = machine.Child<WildEffect1017>("thunder reel").Hidden();
        effect.wildEffect = effect.HeldLight(cabinet.Theme, reel).At(0, middle).SceneObject;
        SpriteRenderer falling = effect.Sprite(picture, SortingOrders.WinningSymbol, "falling");
        falling.MaskInteraction = MaskInteraction.VisibleInside;
        effect.wildAppear = falling.SceneObject;
        // The fall starts one reel height above its goal: with three rows it goes from 244 to
        // -122, and the mask hides the picture until it enters. The ground is the reel's lower
        // edge, at -305.
        effect.appearStartPos = effect.Child<Transform>("start").At(0, middle + reel.Y);
        effect.appearEndPos = effect.Child<Transform>("end").At(0, middle);
        effect.particlePos = effect.Child<Transform>("ground").At(0, middle - reel.Y / 2);
        // The delay plus the movement, which is the moment when the falling picture arrives. It is
        // read from the effect, so the effect has to exist first.
        machine.wildChangeTime = effect.wildEffectDelayTime + effect.wildEffectMoveTime;
        machine.wildDropSound = machine.Sound(Sounds.Boom);
        machine.wildFrameSound = machine.Sound(Sounds.Lightning);

        Transform impact = machine.wildParticleReference = machine.Child<Transform>("impact").Hidden();
        Particles sparks = impact.Sparkles(reel.X, 20, 0);
        sparks.bursts = [new(0, 40)];
        sparks.startSpeed = new FloatRange(120, 420);
        sparks.spread = 80;
        sparks.SortingOrder = SortingOrders.Effect;
        SpriteRenderer glow = Shine(impact.Sprite(Art.Glow(), SortingOrders.Effect), "7de8ff");
        impact.Animate(new Clip("Burst", 0.6f).Scale(glow, 1, 4).Fade(glow, 1, 0));
    }

    /// <summary>
    /// Turns a sprite into a light by material and tint, and returns it so that calls can be
    /// chained. An eight-digit colour carries its alpha in the last two digits.
    /// </summary>
    static SpriteRenderer Shine(SpriteRenderer part, string color)
    {
        part.SharedMaterial = LightParts.Shining();
        return part.Tinted(Color.Hex(color));
    }
}
