/*
 * Describes the look of the wheel machine as a content bundle: a theme, a layout, and a callback
 * that builds the scene and fills the machine's fields. The callback first sets up the common
 * root, then adds view, wheel, jackpots, sign, lights and popups, and last the sounds. The wedges
 * are worked out once from the sheet, and wheel, jackpot list and result popup rely on their
 * order. Camera moves and wheel clips are timed to match, though they are set in different
 * methods.
 */
namespace Pelmora.Content.S1050;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1050;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Starlight Wheel: a fairground at night, with the great wheel rising behind the reels.</summary>
public static partial class Looks1050
{
    const float WheelSize = 620, WheelY = 120, Rise = 450, JackpotsY = 152;

    /// <summary>
    /// Jackpot tones are picked by the wedge's jackpot number, so each number used there needs an
    /// entry. The wedge tones repeat instead.
    /// </summary>
    static readonly Tone[] jackpotTones = [Tone.Red, Tone.Purple, Tone.Blue], wedgeTones = [Tone.Teal, Tone.Pink, Tone.Deep, Tone.Coral];

    /// <summary>
    /// A jackpot number of 0 or more makes a jackpot wedge, a negative one a wedge of credits. From
    /// 500 credits on it is gold; below that, the wedge at index 5 takes tone 5 % 4 = 1, pink.
    /// Static fields are set in the order written, so the tones have to stand above this, and this
    /// above Bundle.
    /// </summary>
    static readonly Wedge[] wedges = [.. Sheet1050.Wedges.Select((wedge, i) => wedge.Jackpot >= 0
        ? new Wedge(Sheet1050.Sheet.Jackpots[wedge.Jackpot].Name.ToUpperInvariant(), jackpotTones[wedge.Jackpot], "glowing-star")
        : new Wedge($"{wedge.Credits}", wedge.Credits >= 500 ? Tone.Gold : wedgeTones[i % wedgeTones.Length]))];

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1050>(Sheet1050.Sheet, new Theme("Starlight Wheel")
    {
        Scenery = Scenery.Fairground,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Arch,
        Frame = FrameStyle.Neon,
        Ground = ReelGround.Stars,
        Typeface = Typeface.Script,
        Wild = Badge.Aura,
        HasLargeSymbols = true,
        Mood = Mood.Bright,
        Main = Color.Hex("7a1ca8"),
        Accent = Color.Hex("ffd84a"),
        Hero = "ferris-wheel + glowing-star@right",

        // An amount on the scatters would give the wheel away; the sign tells those of the lines.
        Without = Unasked.Anticipation | Unasked.LineAmounts,
        Icons = new() { ["Star"] = "glowing-star", ["Jackpot"] = "crown" },
        Stones = new() { ["Popcorn"] = Tone.Blue, ["Lollipop"] = Tone.Pink },
    }, cabinet =>
    {
        SlotMachine1050 machine = cabinet.Machine;
        machine.portraitTransform = machine.Child<Transform>("portrait");
        // The common root for reels, canvas, wheel and beam, so that moving or scaling it takes
        // them all along. AddWheel needs it to be set.
        machine.machineRoot = machine.portraitTransform.Child<Transform>("machine");
        cabinet.Item.Transform.SetParent(machine.machineRoot, false);
        cabinet.Canvas.Transform.SetParent(machine.machineRoot, false);
        cabinet.AddAnticipation(SymbolKinds.Scatter, 3);
        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        machine.reelEffectSymbolLoop = machine.reelEffect.GetComponent<ReelEffectSymbolLoop>()!;
        machine.paylineSortingGroup = cabinet.Item.GetComponentInChildren<Paylines>(true)!.Add<SortingGroup>();
        machine.paylineSortingGroup.sortingOrder = machine.paylineOrderAll;
        AddView(cabinet);
        AddWheel(cabinet);
        AddJackpots(cabinet);
        AddSign(cabinet);
        AddLights(cabinet);
        AddPopups(cabinet);
        machine.spinSFXList = [machine.Sound(Sounds.Whoosh), machine.Sound(Sounds.Fly), machine.Sound(Sounds.Flip)];
        machine.introSfxList = [machine.Sound(Sounds.Magic), machine.Sound(Sounds.LevelUp)];
        machine.wheelIntroVoiceSfxList = [machine.Sound(Sounds.Magic), machine.Sound(Sounds.LevelUp)];
        machine.wheelOutroSFX = machine.Sound(Sounds.Transition);
        machine.jackpotLockSFX = machine.Sound(Sounds.Slam);
        machine.jackpotUnlockSFX = machine.Sound(Sounds.Unlock);
    }, layout => layout with { Cell = new(180, 120), Center = new(0, -170) });

    /// <summary>The camera's ways, and what goes along with it.</summary>
    static void AddView(Cabinet<SlotMachine1050> cabinet)
    {
        SlotMachine1050 machine = cabinet.Machine;
        // The moves upwards give a height; the two that look down give none and leave moveY at its
        // default.
        machine.introLookUp = new() { moveY = 2.4f, moveDuration = 0.01f };
        machine.introLookDown = new() { moveDelay = 0.5f, moveDuration = 1.1f };
        // Its 1.3 seconds are also the length of the wheel's Start clip, as the 0.9 of
        // wheelLookDown are that of its Idle clip. Change them in pairs, or wheel and camera drift
        // apart.
        machine.wheelLookUp = new() { moveY = 5.05f, moveDuration = 1.3f };
        machine.wheelMoveWithScaleUp = new() { moveY = 5.32f, moveDuration = 0.6f };
        machine.wheelLookDown = new() { moveDuration = 0.9f };
        machine.wheelScaleUp = new() { scale = 1.1f };
        machine.resultEndDuration = 0.2f;

        CameraFollower view = machine.Child<CameraFollower>("view");
        // The background, the dark edge and the sky hang on the view, so they go along with it
        // rather than with the machine's root.
        cabinet.Background.Transform.SetParent(view.Transform, false);
        Canvas screen = view.Box("screen", 720, 1280).Scaled(Placing.Unit).Add<Canvas>();
        // Five below the reels' ground but above the great wheel, which is at ten below, so the
        // dark edge falls on the wheel and not on the reels.
        screen.sortingOrder = SortingOrders.ReelGround - 5;
        // The colour is given opaque twice and then transparent, so it stays solid at first and
        // fades out only further down.
        machine.topVignetting = screen.Picture(Art.Draw(new Picture("vignette", 8, 128, c =>
            c.DrawPaint(Ink.Down(0, 128, Ink.Rgb("0c0428"), Ink.Rgb("0c0428"), Ink.Rgb("0c0428", 0))))), 1400, 520).At(0, 660).Tinted(Color.White.WithAlpha(0.6f));

        Transform sky = view.Child<Transform>("sky");
        SpriteRenderer rays = sky.Light(Art.Rays(), cabinet.Theme.Accent.WithAlpha(0.6f), 1500, SortingOrders.Background + 5).At(0, WheelY).Hidden();
        // A full turn in 16 seconds ends where it began, so the loop shows no jump.
        machine.machineBgAnim = sky.AnimateFromRest(new Clip("Rest"), new Clip("Shine", 16).Show(rays).Turn(rays, 0, -360, Ease.Linear).Loops().While("Win"));
    }

    static void AddWheel(Cabinet<SlotMachine1050> cabinet)
    {
        SlotMachine1050 machine = cabinet.Machine;
        WheelBonus1050 bonus = machine.wheel = machine.machineRoot.Child<WheelBonus1050>("great wheel");
        // Wheel, rays and coins hang on this one transform, so the clips below need to move just
        // it and the logo.
        Transform lift = bonus.Child<Transform>("lift").At(0, WheelY);
        // The orders stack from the back: rays at 12 below the reels' ground, coins at 11, the
        // wheel at 10 and the beam at 9.
        PrizeWheel wheel = new(lift, WheelSize, wedges, "glowing-star", order: SortingOrders.ReelGround - 10);
        SpriteRenderer rays = lift.Light(Art.Rays(), Color.Hex("ff6fd0"), 1250, SortingOrders.ReelGround - 12).Turning(14).Hidden();
        Particles coins = lift.CoinFountain(50, 1250).Hidden();
        coins.SortingOrder = SortingOrders.ReelGround - 11;
        // Another logo, made below, takes its place, because that one has to rise with the wheel.
        cabinet.Logo.Hidden();

        // Between the jackpots and the roof, pieces of its wedges would look out.
        machine.machineRoot.Sprite(ThemeArt.Plaque(cabinet.Theme), SortingOrders.ReelGround - 9, "beam").At(0, JackpotsY - 16, 690, 96);

        // Above the wheel, where it has to fit between the banners.
        SpriteRenderer logo = bonus.Sprite(Art.Logo(cabinet.Theme, 350, 84), SortingOrders.Frame + 6, "logo").At(0, 484);
        // The logo rises 498 where the wheel rises 450, so the gap between them grows by 48.
        Vector2 up = new(0, Rise), above = new(0, 498);

        bonus.wheel = wheel.Outer.Wheel;
        bonus.wheelSpriteList = wheel.Outer.Wedges;

        // Slow enough to read the wedges.
        bonus.wheelIdleSpin = 0.015f;
        bonus.variations = [PrizeWheel.Variation(0.6f, 2, 2.6f), PrizeWheel.Variation(0.8f, 3, 2.8f), PrizeWheel.Variation(0.7f, 3, 3)];
        // One sound for each variation, at the same index, with a pitch of 1, 0.9 and 0.8.
        bonus.wheelVariationSfxList = [.. bonus.variations.Select((_, i) => bonus.Sound(Sounds.Anticipation).With(sound => sound.pitch = 1 - 0.1f * i))];
        bonus.wheelStopNormalVoiceSfxList = [bonus.Sound(Sounds.LevelUp), bonus.Sound(Sounds.Win(Content.WinGrade.Mini))];
        bonus.wheelStopJackpotVoiceSfxList = [bonus.Sound(Sounds.Alarm), bonus.Sound(Sounds.Win(Content.WinGrade.Big))];
        // Start lifts the wheel, Spin and the two results hold it there, and Idle lowers it and
        // passes on to Rest.
        bonus.anim = bonus.AnimateFromRest(
            new Clip("Rest"),
            // Along with the camera: a wheel that runs ahead of it crosses the name.
            new Clip("Start", 1.3f).Move(lift, default, up, Ease.InOutSine).Move(logo, default, above, Ease.InOutSine),
            Raised(new Clip("Spin")),
            Raised(wheel.Result("DpResult", 0.6f)),
            Raised(wheel.Result("JackpotResult", 0.7f, 0.25f)).Show(coins),
            new Clip("Idle", 0.9f).Move(lift, up, default, Ease.InOutSine).Move(logo, above, default, Ease.InOutSine).Then("Rest"));
        // The index is taken before the filter, so it is the place on the wheel. Filtering first
        // would number the jackpots 0, 1, 2 instead.
        machine.wheelJackpotInfos = [.. Sheet1050.Wedges.Select((wedge, i) => new SlotMachine1050.WheelJackpotInfo { wheelIndex = i, value = wedge.Jackpot }).Where(info => info.value >= 0)];

        // Moving from up to up holds wheel and logo in the raised place for the length of the
        // clip, and the rays shine with it.
        Clip Raised(Clip clip) => clip.Move(lift, up, up).Move(logo, above, above).Show(rays);
    }

    static void AddJackpots(Cabinet<SlotMachine1050> cabinet)
    {
        SlotMachine1050 machine = cabinet.Machine;

        // Narrow enough to stay on the screen when the machine grows towards a wedge.
        JackpotHUD jackpots = machine.GetComponentInChildren<JackpotHUD>(true)!.At(0, JackpotsY);
        // Multiplied rather than set, so a scale that the HUD already has is kept in proportion.
        jackpots.Transform.LocalScale *= 0.91f;
        BenefitJackpotHUD locks = jackpots.AddLocks();
        foreach (BenefitJackpotHUD.Item item in locks.itemList)
        {
            // The items stay silent; the machine has its own jackpotLockSFX and jackpotUnlockSFX
            // and is told of changes through the binding below.
            item.useSound = false;
            item.button.Aside();
        }
        locks.onValueChanged.BindValue(machine, nameof(machine.OnBenefitJackpotChanged));
        Clip start = new Clip("WheelStart", 1.2f).Then("Rest");
        List<Clip> won = [];
        // The same index serves popups, plates and the sheet's jackpots, so the three have to be
        // in the same order, with a plate and a jackpot for each popup.
        for (int grade = 0; grade < SlotMachine1050.JackpotPopups.Length; grade++)
        {
            Image plate = cabinet.JackpotPlates[grade], light = plate.Glow(cabinet.Theme.Accent.WithAlpha(0), 100).Sized(330, 170);
            string name = cabinet.Sheet.Jackpots[grade].Name;
            // The plates pulse in turn, overlapping by half: from 0.2 to 0.7, 0.45 to 0.95 and 0.7
            // to 1.2 seconds. The third ends with the clip, so a further grade would need a longer
            // one.
            start.Pulse(plate, 1.25f, 0.2f + 0.25f * grade, 0.7f + 0.25f * grade);
            // The condition bears the jackpot's name from the sheet, so renaming a jackpot there
            // also changes what has to be set to start this clip.
            won.Add(new Clip($"{name} won", 0.4f).Pulse(plate, 1.12f).Along(light, AnimatedProperty.Alpha, (0, 0.1f), (0.2f, 0.8f), (0.4f, 0.1f)).Loops().While(name));
        }
        machine.jackpotHudAnimator = jackpots.AnimateFromRest([new Clip("Rest"), start, .. won]);
    }

    static void AddPopups(Cabinet<SlotMachine1050> cabinet)
    {
        cabinet.AddStartPopup<FeaturePopup>(SlotMachine1050.CUSTOM_POPUP_BONUS_START, "WHEEL BONUS", card =>
        {
            card.Caption.Content = "UP TO 1,000 LINE BETS, OR A JACKPOT";
            card.Button.Click(card.Popup.Close);
        });
        cabinet.AddResultPopup<BonusDPPopup1050>(SlotMachine1050.CUSTOM_POPUP_BONUS_DP, "WINNER", card =>
        {
            BonusDPPopup1050 popup = card.Popup;
            RectTransform sum = card.Front.Box("sum").At(0, -8);
            // One pair for each wedge in the order of the wheel, jackpots included, because the
            // popup picks it by stop index. They lie on the same spot, all hidden, and InitWedge
            // shows the one that has won.
            popup.wedgeObjects = [.. wedges.Select(wedge => new BonusDPPopup1050.WedgeObject
            {
                bg = sum.Picture(Art.Plate(wedge.Tone), 180, 76).At(-150, 0).Hidden().SceneObject,
                coin = sum.Label(wedge.Words, 52).At(-150, 2, 150, 60).Hidden().SceneObject,
            })];
            sum.Label("X", 48).At(-14, 0);
            sum.Label("LINE BET", 20).At(140, 28);
            // The popup's limit of 4 digits is left as it is, so 9,999 is still written out, while
            // 10,000 is shortened to thousands.
            popup.betValue = sum.Number("9,999", 50).At(140, -10, 220, 56);
            // The sum counts up only afterwards, on the bar or as a big win.
            popup.valueDelay = 0.7f;
            popup.winValueDuration = 0;
            // Taken from the popup's own delay, so that the card and the popup agree on when the
            // sum appears.
            card.Counting = popup.valueDelay;
            popup.winValue = card.Number;
            // Up to 9,999,999,999 is written out here, instead of the six digits that the popup
            // allows by default.
            popup.winValueMaxLength = 10;
            card.Button.Click(popup.Close);
            // Wedge and bet are fully visible at 0.6 seconds of the opening clip, a shorter time
            // than the 0.7 the win waits.
            card.Open.Fade(sum, 0, 1, start: 0.3f, end: 0.6f);
        });
        foreach ((int grade, string name) in SlotMachine1050.JackpotPopups.Index())
            cabinet.AddJackpotPopup<JackpotPopup1050>(name, card =>
            {
                // Leaves just the picture of this popup's grade on; the position in JackpotPopups
                // has to match that in targets.
                foreach ((int other, SceneObject scene) in card.Grades.targets.Index())
                    scene.SetActive(other == grade);
                // Removed after its targets have been read, so that it can't switch them again
                // later.
                card.Grades.DestroyComponentNow();
                card.Popup.jackpotValue = card.Number.ShowsTotal();
                // The long count needn't be waited for: the button closes the popup, and Close
                // puts the final sum in place.
                card.Popup.jackpotValueDuration = 3.5f;
                card.Button.Click(card.Popup.Close);
            });
    }
}
