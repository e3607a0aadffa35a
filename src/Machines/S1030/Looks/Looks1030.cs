/*
 * Puts the game together from its sheet, a theme and a function that dresses the cabinet. That
 * function sets the machine's timings and sounds and calls one helper each for the landings, the
 * symbols, the frames with the safe, the alarm and the popups. The helpers build objects and store
 * them in fields of the machine or its safe, which use them during play. Names of clips and popups
 * come from constants of the game classes, so both sides stay in step.
 */
namespace Pelmora.Content.S1030;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1030;

/// <summary>Crack the Safe: the safe stands on the cabinet, and a hammer breaks the pigs below it.</summary>
public static partial class Looks1030
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1030>(Sheet1030.Sheet, new Theme("Crack the Safe")
    {
        Scenery = Scenery.Vault,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Temple,
        Frame = FrameStyle.Silver,
        Ground = ReelGround.Slate,
        Letters = LetterSet.Neon,
        Typeface = Typeface.Future,
        HasLargeSymbols = true,
        OwnScenery = Bank1030.Paint,
        Mood = Mood.Funky,
        Main = Color.Hex("1c5a7a"),
        Accent = Color.Hex("ffd04a"),
        FeatureTint = Color.Hex("160e98c0"),
        Hero = "safe + pig-face@right",
        Icons = new() { ["Diamond"] = "gem-stone", ["Banknote"] = "dollar-banknote", ["Torch"] = "flashlight", ["Pig"] = PinkPig, ["Key"] = "old-key:gold" },
        Stones = new() { ["Pig"] = Tone.Purple, ["Safe"] = Tone.Red, ["Key"] = Tone.Green },
    }, cabinet =>
    {
        SlotMachine1030 machine = cabinet.Machine;
        machine.jackpotWinType = JackpotWinType.Feature;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1 | SlotMachine.PaylineIgnoreType.Feature2;
        // The delays and times here belong to the machine's bonus, while the length of the
        // hammer's blow is set by BlowTime.
        machine.bonusStartDelay = 0.6f;
        machine.bonusIntroDelay = 0.9f;
        machine.bonusTimes = [0.6f, 0.6f, 0.7f, 1.2f, 1.3f, 1.6f];
        machine.coins = cabinet.AddCoinFlights(0.3f);

        // More would push the lowest row behind the bar.
        machine.bonusZoomScale = 1.02f;
        machine.bonusBigZoomScale = 1.05f;

        // The safe stays open with its total until the next spin.
        machine.MayLack(Proofs.Total);
        WatchLandings(cabinet);
        DressSymbols(cabinet);
        AddFrames(cabinet);
        AddAlarm(cabinet);
        AddPopups(cabinet);
        machine.sfxAppearBonusSymbol = machine.Sound(Sounds.Coin);
        machine.sfxChangeBonusSymbols = machine.Sound(Sounds.Alarm);
        // The first sound waits for the short blow over a pink pig, the other two for the longer
        // one over a golden pig.
        machine.sfxCollectBonus1 = Blow(Sounds.Slam, false);
        machine.sfxCollectBonus2 = Blow(Sounds.Boom, true);
        machine.sfxCollectBonus3 = Blow(Sounds.Lightning, true);
        machine.sfxBonusWin = machine.Sound(Sounds.LevelUp);

        // The delay is the moment at which the hammer lands in the breaking clip. Both read
        // BlowTime, so picture and sound move together when it changes.
        SlotGame.Sound.SoundPlayer Blow(SoundClip clip, bool isGolden) => machine.Sound(clip).With(sound => sound.delay = BlowTime(isGolden));
    }, layout => layout with { Cell = new(142, 114), Center = new(0, -84) });

    static void WatchLandings(Cabinet<SlotMachine1030> cabinet)
    {
        SlotMachine1030 machine = cabinet.Machine;
        cabinet.AddAnticipation(SymbolKinds.Bonus, Sheet1030.NeededPigs, false).duration = 1.4f;

        // A pig's winning looks would give a value away.
        ReelEffectSymbolLoop loop = machine.GetComponentInChildren<ReelEffectSymbolLoop>()!;
        loop.items = [.. loop.items.Where(item => item.targetSymbolID != machine.bonusSymbolID)];
        // Bound by method name, with nameof so that a renamed OnSymbolAppeared is noticed when
        // building.
        machine.Child<ReelEffectSymbolTrigger>("landings").onSymbolAppeared.BindValue(machine, nameof(machine.OnSymbolAppeared));
    }

    static void AddFrames(Cabinet<SlotMachine1030> cabinet)
    {
        SlotMachine1030 machine = cabinet.Machine;
        // The reels with all that belongs to the cabinet's item hang under this one, and what lies
        // on the canvas hangs under the crest. The machine gets both as its bonus frames, so
        // anything that should go along with them has to be placed under one of the two.
        Transform reels = machine.Child<Transform>("frame");
        RectTransform crest = cabinet.Canvas.Box("frame");
        cabinet.Item.Transform.SetParent(reels, false);
        machine.bonusFrames = [new() { target = reels }, new() { target = crest, isCanvasElement = true }];

        // A little larger than the screen, so that its edges stay out of sight.
        machine.bg = machine.Child<Transform>("distance");
        cabinet.Background.Transform.SetParent(machine.bg.Child<Transform>("margin").Scaled(1.04f), false);
        cabinet.Title.Hidden();
        crest.Picture(Art.Logo(cabinet.Theme, 260, 130)).At(-270, 185).Floating(3);
        // The parent of the first plate is moved, not the plate alone, so at least one jackpot
        // plate has to exist.
        cabinet.JackpotPlates[0].Transform.Parent!.At(262, 208).SetParent(crest, false);
        // The 1,000 is plain text and does not follow a change in the rules.
        crest.Label("FOR 1,000 IN THE SAFE", 19).At(262, 164, 230, 26);
        cabinet.Canvas.GetComponentInChildren<FreeSpinSign>(true)!.At(-262, 113).Transform.SetParent(crest, false);
        // The safe is stored in the machine before AddSafe fills in its texts, animator and
        // sounds.
        AddSafe(machine.bonusHUD = crest.Box("safe").At(0, 186).Add<BonusHUD1030>(), cabinet);
    }

    static void AddSafe(BonusHUD1030 safe, Cabinet<SlotMachine1030> cabinet)
    {
        // The width of the open door as a share of its full one. Being negative, it folds the door
        // over to the far side of the hinge, where about 43 of its 196 units show.
        const float Ajar = -0.22f;

        // The dark of the bonus lifts from the reels while they start.
        System.Numerics.Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        // The night is a child of the safe but has to cover the reels, so the safe's own height is
        // taken off: -84 - 186 puts it at -270. It starts clear and only the closing clip makes it
        // dark.
        Image night = safe.Picture(Art.White(), window.X, window.Y).Named("night").At(0, cabinet.Layout.Center.Y - safe.RectTransform.AnchoredPosition.Y).Tinted(Color.Hex("0c0820").WithAlpha(0));
        Image body = safe.Picture(Art1030.Body(), "body"), shine = body.Glow(Color.Hex("ffc83a"), 220);
        safe.bonusHudText = body.Number("1,000", 58).At(0, 14, 176, 66);
        safe.worthText = body.Number("= 1,000,000", 26).At(0, -36, 170, 32);
        // The hinge lies on the door's left edge and the door half a width to its right. So the
        // shut door is centred on the body, and scaling the hinge in X folds it about that edge.
        RectTransform hinge = body.Box("hinge").At(-Art1030.DoorWidth / 2, 0);
        // The handle is a child of the door and folds away with it.
        Image handle = hinge.Picture(Art1030.Door()).At(Art1030.DoorWidth / 2, 0).Picture(Art1030.Handle());
        // Opening turns the handle for 0.5 seconds while the door holds still, then folds it until
        // 0.9. Closing starts at Ajar, where opening ended, so the door does not jump. It also
        // sets the body back to scale 1, in case the pulse of SumEnd was cut short, and Handle
        // clears the night for the same reason.
        safe.bonusHudAnimator = safe.Animate(
            new Clip("Shut").Fade(shine, 0, 0),
            new Clip(BonusHUD1030.Handle, 0.5f).Turn(handle, 0, -120, Ease.OutBack).Along(hinge, AnimatedProperty.ScaleX, (0, 1), (0.5f, 1)).Fade(night, 0, 0),
            new Clip(BonusHUD1030.Opening, 1).Turn(handle, 0, -360, Ease.InOutQuad, 0, 0.5f).Along(hinge, AnimatedProperty.ScaleX, (0, 1), (0.5f, 1), (0.9f, Ajar)).Fade(shine, 0, 0.6f),
            new Clip(BonusHUD1030.Closing, 0.4f).Along(hinge, AnimatedProperty.ScaleX, (0, Ajar), (0.4f, 1)).Fade(shine, 0.6f, 0).Scale(body, 1, 1).Fade(night, 0.65f, 0, Ease.InOutQuad),
            new Clip(BonusHUD1030.SumEnd, 0.6f).Pulse(body, 1.22f).Fade(shine, 1, 0.6f));
        safe.sfxOpenSafe = safe.Sound(Sounds.ChestOpen);
        safe.sfxCloseSafe = safe.Sound(Sounds.Slam);
        // BonusHUD1030 chooses between these two by the size of the total.
        safe.sfxCountCoin1 = safe.Sound(Sounds.Coin);
        safe.sfxCountCoin2 = safe.Sound(Sounds.Collect);
    }

    static void AddAlarm(Cabinet<SlotMachine1030> cabinet)
    {
        // Hidden when built and handed to the machine as its bonusEffect, with both lamps under
        // one object so that they go on and off together.
        Transform alarm = cabinet.Item.Child<Transform>("alarm").Hidden();
        // The lamps mirror each other about the middle, each with its rays one layer behind it.
        foreach (float x in (ReadOnlySpan<float>)[-430, 430])
        {
            alarm.Light(Art.Rays(), Color.Hex("ff4a30"), 280, SortingOrders.Frame + 2).At(x, 60).Turning(1.6f);
            alarm.Sprite(Art.Icon("police-car-light", 100), SortingOrders.Frame + 3).At(x, 60).Breathing(0.08f, 0.5f);
        }
        cabinet.Machine.bonusEffect = alarm.SceneObject;
    }

    static void AddPopups(Cabinet<SlotMachine1030> cabinet)
    {
        // The 6 in this line is fixed text, while the anticipation takes its count from
        // Sheet1030.NeededPigs; a change there has to be made here too.
        cabinet.AddPopup(Notice<BasePopup1030>(SlotMachine1030.POPUP_INTRO, "CRACK THE SAFE", 2.6f, Sounds.Transition,
            (_, sign) => sign.Label("6 PIGS OPEN THE SAFE", 42).Sized(620, 56)));
        cabinet.AddPopup(Notice<BasePopup1030>(SlotMachine1030.POPUP_BONUS, "SAFE BONUS", 2, Sounds.FreeSpinsStart,
            (_, sign) => sign.Label("EVERY PIG PAYS INTO THE SAFE", 38).Sized(620, 56)));
        // The fill function also stores the number in coinText, which Open(long) writes to, so
        // this popup cannot do without it.
        cabinet.AddPopup(Notice<JackpotPopup1030>(SlotMachine1030.POPUP_JACKPOT, "THE SAFE IS FULL!", 3, Sounds.CoinShower,
            (popup, sign) => popup.coinText = sign.Number("100,000,000,000", 68).Sized(620, 80)));

        // Builds the common parts of the three popups: backdrop, rays, safe, two pigs, plaque and
        // title. The fill function then adds the line below the title, and gets the typed popup so
        // that it can set fields of its own.
        T Notice<T>(string name, string title, float seconds, SoundClip sound, Action<T, Component> fill) where T : BasePopup1030, new()
        {
            T popup = Template.Ui<T>(name);
            popup.duration = seconds;
            // BasePopup1030 remembers this alpha of 0.8 at the first opening and fades in to it.
            // The picture is far larger than the stage, so that no edge shows.
            popup.bg = popup.Picture(Art.White(), 2400, 1400).Tinted(Color.Hex("03102e").WithAlpha(0.8f));
            RectTransform stage = popup.Box("stage");
            stage.Rays(cabinet.Theme.Accent, 520).At(0, 110);
            stage.Picture(Art.Icon("safe", 250)).At(0, 110);
            stage.Picture(Art.Icon(PinkPig, 170)).At(-230, 70).Swaying(8, 0.9f);
            stage.Picture(Art.Icon(GoldenPig, 170)).Tinted(Gilding).At(230, 70).Swaying(8, 1.1f);
            Image sign = stage.Picture(ThemeArt.Plaque(cabinet.Theme), 760, 210).At(0, -115);
            stage.Word(title, cabinet.Theme.Bright, 92, 720).At(0, -62);
            fill(popup, sign.Box("line").At(0, -42));
            // The sound starts when the popup is enabled, so nothing has to call it.
            popup.Sound(sound).triggerType = SlotGame.Sound.AudioTriggerType.OnEnable;
            // The stage shrinks in the last 0.3 seconds, just while the backdrop fades out by its
            // default bgFadeOutTime. With 2.6 seconds both begin at 2.3 and end together. The
            // times must rise, so seconds has to be more than 0.7.
            stage.Animate(new Clip("Show", seconds).Along(stage, AnimatedProperty.Scale, (0, 0), (0.25f, 1.08f), (0.4f, 1), (seconds - 0.3f, 1), (seconds, 0)));
            return popup;
        }
    }
}
