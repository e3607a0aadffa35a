/*
 * Builds the scene, theme and popups of the Hercules cabinet around a SlotMachine1046. Bundle
 * hands Cabinet a theme, a setup step and a layout; the setup step creates the "shaken" root,
 * moves the main reels under it and then calls the Add methods in turn. Those make scene objects,
 * canvas boxes and popups, and store many of them in fields of the machine, which is how the game
 * code reaches them. The jackpot reel hangs under the same root, so the root must exist before
 * AddJackpotReel runs.
 */
namespace Pelmora.Content.S1046;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1046;
using SlotGame.Popup;
using SlotGame.UI;
using static SlotGame.Machine.S1046.SlotMachine1046;

/// <summary>Trials of Hercules: a marble temple at dusk, and four monsters along a road.</summary>
public static partial class Looks1046
{
    const string Hero = "hercules", Temple = "classical-building";
    /// <summary>
    /// The reel centre serves both the layout and the omens in AddSigns, so a change moves both
    /// together. DisplayY is the height that the jackpot title is placed from: 142 - 8 = 134.
    /// </summary>
    const float ReelsX = -74, ReelsY = -78, DisplayY = 142;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1046>(Sheet1046.Sheet, new Theme("Trials of Hercules")
    {
        Scenery = Scenery.Olympus,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Temple,
        Frame = FrameStyle.Marble,
        Ground = ReelGround.Velvet,
        Letters = LetterSet.Gilded,
        Typeface = Typeface.Regal,
        Mood = Mood.Heroic,
        Main = Color.Hex("a8341c"),
        Accent = Color.Hex("ffd86a"),
        Hero = Hero,
        Icons = new()
        {
            ["Boar"] = Monsters[0].Icon,
            ["Bull"] = Monsters[1].Icon,
            ["Lion"] = Monsters[2].Icon,
            ["Hydra"] = Monsters[3].Icon,
            ["Hercules"] = Hero,
            ["Temple"] = Temple,
            ["Thunderbolt"] = "high-voltage",
            ["Grand"] = "trophy",
            ["Mega"] = "trophy:amethyst",
            ["Major"] = "trophy:sapphire",
            ["Minor"] = "trophy:jade",
        },
        Drawings = new() { ["Grand"] = Art1046.DrawGrandOnSquare },
        Without = Unasked.Wipe | Unasked.SecondLook | Unasked.Signal,
    }, cabinet =>
    {
        SlotMachine1046 machine = cabinet.Machine;
        machine.jackpotWinType = JackpotWinType.ExcludeHitWin;
        machine.includeFeatureToLineWin = true;
        // The four flags carry the numbers 1 to 4 under which Outcomes1046.Hunt pays the bounties,
        // as monster + 1.
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1 | SlotMachine.PaylineIgnoreType.Feature2 | SlotMachine.PaylineIgnoreType.Feature3 | SlotMachine.PaylineIgnoreType.Featuer4;
        machine.skipRepeatWinningSingleLineWithoutPos = true;
        machine.saveSymbolsBeforeFreespins = false;
        Transform root = machine.Child<Transform>("shaken");
        machine.slotMachineRoot = root.SceneObject;
        cabinet.Item.Transform.SetParent(root, false);
        AddJackpotReel(cabinet, root);
        AddJackpotLocks(cabinet);
        AddBackgrounds(cabinet);
        AddSigns(cabinet);
        AddHunt(cabinet);
        AddQuest(cabinet);
        AddPopups(cabinet);
        machine.AddFreeJingles();
    }, layout => layout with { Cell = new(132, 112), Center = new(ReelsX, ReelsY) });

    /// <summary>
    /// Has to be a property: the initializer of Bundle reads it, and a static field declared after
    /// Bundle would still be null then. The order gives the monster index, from 0 for the boar to 3
    /// for the hydra.
    /// </summary>
    static (string Name, string Icon, Tone Tone)[] Monsters =>
        [("THE BOAR", "boar", Tone.Green), ("THE BULL", "ox", Tone.Blue), ("THE LION", "lion", Tone.Purple), ("THE HYDRA", "hydra", Tone.Red)];

    static Color Gold => Color.Hex("ffd24a");

    static void AddJackpotReel(Cabinet<SlotMachine1046> cabinet, Transform root)
    {
        SlotMachine1046 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(Sheet1046.JackpotReel), cell = cabinet.Layout.Cell;
        machine.jackpotReelGroup = cabinet.AddFollower(Sheet1046.JackpotReel, out Transform place);
        machine.jackpotReelGroup.reelInfoList[0].stopIntervalDefault = 0.25f;
        place.SetParent(root, false);
        cabinet.AddLandingSounds(machine.jackpotReelGroup);
        machine.jackpotReelBG = place.FindChild("ground")!;
        // One cell in size, so it marks the middle of the three rows, the one that
        // Outcomes1046.PayJackpots reads as Column[1]. It lies two orders above the reel ground,
        // which would otherwise cover it.
        machine.jackpotReelBG.Sprite(Art.White(), SortingOrders.ReelGround + 2, "pay row").Sized(cell.X, cell.Y).Tinted(Gold.WithAlpha(0.3f));
        machine.jackpotIndicatorL = Indicator(-1, "next");
        machine.jackpotIndicatorR = Indicator(1, "back");
        machine.jackpotIndicatorSpinOrder = SortingOrders.Frame + 6;
        machine.jackpotDelayTime = 0.6f;
        machine.jackpotHitDelayTime = 1.4f;

        ReelEffect effect = machine.jackpotReelEffect = place.Child<ReelEffect>("anticipation");
        effect.reelGroup = machine.jackpotReelGroup;
        effect.type = ReelEffectType.NONE;
        effect.presets.Add(new() { template = effect.AnticipationLight(cabinet.Theme, window, 720), duration = 2.2f, hideDelay = AnticipationParts.FarewellTime });
        effect.AddSound(0);

        // The reel is placed in scene units and the title on the canvas, so the x position is
        // divided by Placing.Unit; the extra 4 shifts the title slightly to the right.
        RectTransform title = cabinet.Canvas.Box("jackpot title").At(place.LocalPosition.X / Placing.Unit + 4, DisplayY - 8);
        Image light = title.Glow(Gold).Sized(260, 150), board = title.Board(cabinet.Theme, 144, 66);
        board.Title("JACKPOT", 24).At(0, 10, 116, 28);
        board.Label("REEL", 17).At(0, -13);
        // The three clips answer to values of one parameter, ANIM_STATE_JACKPOT_TITLE. Idle takes
        // the light to 0 in no time, so leaving Spin or Hit puts it out; those two loop.
        machine.jackpotTitle = title.AnimateFromRest(
            new Clip("Idle").Fade(light, 0, 0).When(ANIM_STATE_JACKPOT_TITLE, ANIM_STATE_JACKPOT_TITLE_IDLE),
            new Clip("Spin", 0.25f).Fade(light, 1, 0.2f).Pulse(board, 1.05f).Loops().When(ANIM_STATE_JACKPOT_TITLE, ANIM_STATE_JACKPOT_TITLE_SPIN),
            new Clip("Hit", 0.6f).Fade(light, 1, 1).Pulse(board, 1.2f).Loops().When(ANIM_STATE_JACKPOT_TITLE, ANIM_STATE_JACKPOT_TITLE_HIT));

        // Index gives grades 0 to 3, which count through the tones here, the symbol ids from Grand
        // on, and Sheet.Jackpots. Red is therefore Grand and green is grade 3; reordering one of
        // them means reordering the others.
        foreach ((int grade, Tone tone) in new[] { Tone.Red, Tone.Purple, Tone.Blue, Tone.Green }.Index())
        {
            Symbol symbol = cabinet.Symbol(Sheet1046.Grand + grade);
            symbol.Wears(Art1046.JackpotShield(cabinet.Sheet.Jackpots[grade].Name.ToUpperInvariant(), tone));
            // The look-up of "Appear" runs after WithoutLook, so the child has to remain on the
            // symbol; it then serves as Etc1 instead.
            symbol.WithoutLook(SymbolVisualType.Appear).Look(SymbolVisualType.Etc1, symbol.Transform.FindChild("Appear")!);
        }

        // Side is -1 or 1, so with a cell 132 wide the signs stand at -74 and 74, which is 8
        // beyond the cell's edges.
        SpriteRenderer Indicator(int side, string sign) =>
            place.Sprite(Art.RoundButton(Tone.Gold, sign, 34, Press.Normal), SortingOrders.Frame + 2).At(side * (cell.X / 2 + 8), 0);
    }

    static void AddJackpotLocks(Cabinet<SlotMachine1046> cabinet)
    {
        // Searches inactive children too, and needs the plates to exist already. The locks go in a
        // box under the plates, and each cover copies the x position of its plate.
        JackpotHUD plates = cabinet.Machine.GetComponentInChildren<JackpotHUD>(true)!.At(0, 220);
        cabinet.BoxTitle(cabinet.Canvas).At(-ReelsX, 72);
        BenefitJackpotHUD locks = cabinet.Machine.benefitJackpotHUD = plates.Box("locks").Add<BenefitJackpotHUD>();
        locks.itemList = [.. cabinet.JackpotPlates.Select(plate =>
        {
            Button cover = locks.PictureButton(Art.Pill()).At(plate.RectTransform.AnchoredPosition.X, -9, 140, 28);
            cover.Picture(Art.Icon("locked", 30)).At(-56, 3);
            cover.Label("RAISE BET", 17).At(12, 0, 100, 22);
            return new BenefitJackpotHUD.Item { button = cover, useSceneObject = true, sceneObjectInfo = new() { offList = [cover.SceneObject] } };
        })];
        cabinet.Machine.jackpotOnSFX = locks.Sound(Sounds.Unlock);
    }

    /// <summary>The hunt goes on by night.</summary>
    static void AddBackgrounds(Cabinet<SlotMachine1046> cabinet)
    {
        SlotMachine1046 machine = cabinet.Machine;
        Vector2 screen = cabinet.Layout.Screen, window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        Transform skies = machine.Child<Transform>("skies");
        SpriteRenderer night = skies.Sprite(Art.Background(cabinet.Theme with { Time = TimeOfDay.Night }, screen.X, screen.Y), SortingOrders.Background + 1, "night").Hidden();
        night.Add<Backdrop>();
        machine.bgAnimator = skies.Animate(new Clip(ANIM_HASH_BG_NORMAL).Hide(night), new Clip(ANIM_HASH_BG_FREE).Show(night));
        machine.reelBgRegular = cabinet.Item.Transform.FindChild("ground")!.SceneObject;
        Transform free = cabinet.Item.Child<Transform>("night ground").Hidden();
        // One strip, a cell wide, for each column. Subtracting 2 centres a row of five: column 0
        // lands at -264, column 2 at 0 and column 4 at 264. Another number of columns would need
        // another offset.
        for (int reel = 0; reel < cabinet.Sheet.MainSet.Columns; reel++)
            free.Sprite(Art.ReelGround(cabinet.Theme with { Ground = ReelGround.Stars, Main = Color.Hex("34288a") }, window with { X = cabinet.Layout.Cell.X }), SortingOrders.ReelGround)
                .At((reel - 2) * cabinet.Layout.Cell.X, 0);
        machine.reelBgFree = free.SceneObject;
    }

    static void AddSigns(Cabinet<SlotMachine1046> cabinet)
    {
        SlotMachine1046 machine = cabinet.Machine;
        machine.bigwinSignEffect = Sign("flexed-biceps:gold", 0.4f, Sounds.Magic);
        machine.freegameSignEffect = Sign($"{Temple}:gold", 0.4f, Sounds.Magic);
        machine.jackpotSignEffect = Sign("high-voltage", 0.5f, Sounds.Lightning);
        machine.bigwinAfterSignEffect = Sign("amphora:gold + coin@hat", 0.5f, Sounds.CoinShower);
        machine.bonusFreeGameSighEffect = Sign("crossed-swords + fire@behind", 1, Sounds.Boom);
        // The two jackpot reel shakes join up when started together: the first ends at 1 second,
        // the stronger second runs from 1.05 to 2.15, just within the 2.2 seconds of the
        // anticipation in AddJackpotReel.
        machine.shakeInfoList =
        [
            new() { id = ShakeJackpotReel1, targetType = TargetType.JackpotReel, duration = 1, strength = 0.02f, vibrato = 30 },
            new() { id = ShakeJackpotReel2, targetType = TargetType.JackpotReel, delay = 1.05f, duration = 1.1f, strength = 0.05f, vibrato = 40 },
            new() { id = ShakeJackpotHit, strength = 0.12f, vibrato = 30 },
            new() { id = ShakeAttack, delay = 0.5f, duration = 1.4f, strength = 0.08f, vibrato = 30 },
            new() { id = Blow, duration = 0.25f, strength = 0.06f, vibrato = 30 },
        ];

        // An omen swells over the reels, and is gone by itself.
        SignEffectInfo Sign(string icon, float probability, SoundClip sound)
        {
            const float Seconds = 1.5f;
            RectTransform sign = cabinet.Stages.Box("omen").At(ReelsX, ReelsY).Hidden(), body = sign.Box("body");
            body.Rays(Gold, 620);
            Image omen = body.Picture(Art.Icon(icon, 230));
            // The omen grows from 0.2 to 1.15 of its size, while the body's alpha reaches 1 at 0.2
            // seconds, holds until 1.2 and is back at 0 at 1.5. Seconds is also the duration
            // reported below, so clip and effect stay equally long.
            sign.Animate(new Clip("Show", Seconds).During(body, 0, Seconds - 0.02f).Scale(omen, 0.2f, 1.15f, Ease.OutBack)
                .Along(body, AnimatedProperty.Alpha, (0, 0), (0.2f, 1), (Seconds - 0.3f, 1), (Seconds, 0)));
            return new() { probability = probability, duration = Seconds, effect = sign.SceneObject, sound = machine.Sound(sound) };
        }
    }

    static void AddPopups(Cabinet<SlotMachine1046> cabinet)
    {
        cabinet.AddStartPopup<FreeSpinPopup>(POPUP_FREE_1046, "FREE SPINS", card => card.Caption.Content = "THE HUNT BEGINS");
        cabinet.AddStartPopup<BonusFreeSpinPopup1046>(POPUP_FREE_BONUS_1046, "TRIAL SPINS", card =>
        {
            HorizontalLayout row = card.Front.Row(6).At(0, -180, 640, 76);
            row.Title("REMOVED", 36).Sized(190, 44);
            card.Popup.bonusSymbolView = row.Add<BonusSymbolView1046>();
            // Pictures are made from the removals of the last chapter. An id that is missing here
            // gets no picture, as SetSymbolActive passes over unknown ids. Each id must parse as a
            // number and name a symbol on the sheet.
            card.Popup.bonusSymbolView.symbols = [.. Road1046.RemovedIn(Road1046.Chapters - 1).Select(id =>
            {
                Image plate = row.Picture(Art.Panel(), 84, 76);
                plate.Picture(Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(int.Parse(id))!, cabinet.Layout.Cell).Idle, 84, 72);
                plate.Picture(Art.Icon("cross-mark", 36)).At(26, -20).Breathing(0.12f, 0.9f);
                // The symbol and its cross are children of the plate, so switching the plate
                // switches all three.
                return new BonusSymbolView1046.BonusSymbol { id = id, target = plate.SceneObject };
            })];
        });
        Cards night = new(cabinet.Theme with { Time = TimeOfDay.Night }, false, cabinet.Sheet);
        cabinet.AddPopup(night.ExtraSpins(POPUP_EXTRAS_1046));
        cabinet.AddPopup(night.Result<ResultWinPopup>(POPUP_RESULT_WIN_1046, "THE SPOILS"));
        // One visual for each target, in the order of card.Grades; JackpotPopup1046.Initialize
        // compares the position in this list with the jackpot index.
        cabinet.AddJackpotPopup<JackpotPopup1046>(POPUP_JACKPOT_1046, card =>
            card.Popup.jackpotGrade = [.. card.Grades.targets.Select(grade => new JackpotPopup1046.GradeVisual { visuals = [grade] })]);

        PopupBehaviour fire = Template.Ui<PopupBehaviour>(POPUP_FREE_BONUS_EFFECT_1046);
        fire.Glow(Color.Hex("ff5a1a")).At(0, -360, 1900, 520).Twinkling(0.6f, 0.5f);
        fire.CoinFountain(26, 800).At(0, -400).With(flames => flames.shapeSize = flames.shapeSize with { X = 1300 }).sprites = [Art.Icon("fire", 60)];
        cabinet.AddPopup(fire);
    }
}
