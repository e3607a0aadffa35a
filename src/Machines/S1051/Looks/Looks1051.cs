/*
 * Builds the look of machine S1051. Bundle joins the sheet to a theme, a routine that dresses the
 * cabinet and a change of layout. The routine sets the machine's own fields first, then runs the
 * Add methods, which make scene objects, give them clips and hand them to the machine through its
 * fields. The sky, the reel group and the side panel share the clip names Normal, FreeSpin and
 * those in miniTriggers, so the same trigger brings all three into the same scene. MiniSlots1051
 * adds the diamonds and their machines.
 */
namespace Pelmora.Content.S1051;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1051;
using SlotGame.Popup;
using SlotGame.UI;
using static Pelmora.Content.S1051.Art1051;

/// <summary>Big Buck Lodge: a ladder of bucks beside the reels, five diamonds above them, and a row of campfires as the gauge.</summary>
public static class Looks1051
{
    const string Buck = "deer:bust", GoldenBuck = "deer:bust:gold";
    /// <summary>
    /// LadderX is the middle of everything in the side column: crest, ladder, spin counter and
    /// host.
    /// </summary>
    const float LadderX = -350, GaugeY = 206;

    /// <summary>
    /// All three lead to the same mini slot scene. The animators of sky, reels and side panel each
    /// make one clip per name, so a name added here reaches all of them.
    /// </summary>
    static readonly string[] miniTriggers = ["MiniSlot", "MiniSlotNotIntro", "FreeSpinMiniSlot"];

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1051>(Sheet1051.Sheet, new Theme("Big Buck Lodge")
    {
        Scenery = Scenery.Village,
        Wipe = WipeStyle.Curtain,
        OwnScenery = Woods1051.Paint,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Posts,
        Frame = FrameStyle.Wood,
        Entrance = Entrance.Doors,
        Ground = ReelGround.Planks,
        Typeface = Typeface.Western,
        Letters = LetterSet.Wood,
        HasLargeSymbols = true,
        Weather = Weather.Leaves,
        Mood = Mood.Bright,
        Main = Color.Hex("2a6a34"),
        Accent = Gold,
        Seed = 51,
        Hero = "deer:bust + gem-stone@right",
        Without = Unasked.SecondLook,
        Icons = new()
        {
            ["Bear"] = "bear",
            ["Wolf"] = "wolf",
            ["Owl"] = "owl",
            ["Beaver"] = "beaver",
            ["Squirrel"] = "chipmunk",
            ["Pine"] = "evergreen-tree",
            ["Lodge"] = "hut",
            ["Diamond"] = "gem-stone",
            ["Buck"] = Buck,
            ["Wild Buck"] = GoldenBuck,
            ["Mini Wild"] = "gem-stone",
            ["Red Seven"] = "seven",
            ["Blue Seven"] = "seven:sapphire",
            ["Gold Seven"] = "seven:gold",
            ["Bell"] = "bell",
            ["Acorn"] = "chestnut",
        },
    }, cabinet =>
    {
        SlotMachine1051 machine = cabinet.Machine;
        machine.includeFeatureToLineWin = true;
        machine.jackpotHitDelayTime = 1.4f;

        // Three and four bucks are shown and counted like lines.
        machine.MayLack(Proofs.Total);
        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        // The sound player sits on the same object as the reel effect, which must therefore be
        // found first.
        machine.sfxLongSpin = machine.reelEffect.GetComponent<ReelEffectSoundPlayer>()!.soundPlayer;
        cabinet.WhenState(SlotMachineState.SPIN_END, machine.PlayReelStopSound);
        cabinet.Events.OnStateChange.BindValue(machine, nameof(machine.OnStateChangeEnableSpinButtonHandler));
        machine.AddFreeJingles();
        AddSymbolLooks(cabinet);
        AddScenes(cabinet);
        AddSide(cabinet);
        AddGauge(cabinet);
        AddSuperIntro(cabinet);
        MiniSlots1051.Add(cabinet);
        AddPopups(cabinet);
    }, layout => layout.WithCell(Sheet1051.Sheet.Sets[1], 104, 88) with { Cell = new(128, 110), Center = new(122, -78) });

    static void AddSymbolLooks(Cabinet<SlotMachine1051> cabinet)
    {
        cabinet.AddLook(Sheet1051.Scatter, SymbolVisualType.Etc1, Pose.Glow);
        cabinet.AddLook(Sheet1051.Buck, SymbolVisualType.Etc1, Pose.Win);
        // The wild buck's Etc1 look is given the plain buck to show, unlike the other looks here,
        // which name no second symbol.
        cabinet.AddLook(Sheet1051.WildBuck, SymbolVisualType.Etc1, Pose.Win, shows: cabinet.Sheet.FindSymbol(Sheet1051.Buck));
        cabinet.AddLook(Sheet1051.MiniWild, SymbolVisualType.Etc1, Pose.Win);

        Symbol diamond = cabinet.Symbol(Sheet1051.Diamond);
        diamond.isExtra = true;
        Transform setting = diamond.Child<Transform>("Etc1");
        // DiamondSymbol1051 looks for the SortingGroup on trailVisual itself, so the group must be
        // on this very object and not on the sprite below it. It starts at 4, and
        // ScatterSortingOrder takes it down to 2.
        setting.Add<SortingGroup>().sortingOrder = DiamondSymbol1051.BASE_ORDER;
        setting.Sprite(Art.Icon("gem-stone:silver", 84)).Tinted(Color.White.WithAlpha(0.5f)).MaskInteraction = MaskInteraction.VisibleInside;
        diamond.Look(SymbolVisualType.Etc1, setting).Add<DiamondSymbol1051>().trailVisual = setting.SceneObject;
    }

    /// <summary>Free spins are played at dusk, mini slots at night and in the place of the reels.</summary>
    static void AddScenes(Cabinet<SlotMachine1051> cabinet)
    {
        SlotMachine1051 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        Transform skies = machine.Child<Transform>("skies");
        // The cabinet's own background moves in beside the two new skies, so that one animator on
        // their parent can switch between all three.
        cabinet.Background.Transform.SetParent(skies, false);
        SpriteRenderer Sky(TimeOfDay time) =>
            skies.Sprite(Art.Background(cabinet.Theme with { Time = time }, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), SortingOrders.Background, $"{time}").With(sky => sky.Add<Backdrop>()).Hidden();
        // Scene picks by position in this array: 0 is the cabinet's own hour, 1 dusk, 2 night.
        Component[] all = [cabinet.Background, Sky(TimeOfDay.Dusk), Sky(TimeOfDay.Night)];
        Particles glitter = skies.Sparkles(1280, 720, 70).Hidden();
        glitter.SortingOrder = SortingOrders.Background + 2;
        Clip Scene(string name, int sky) => new Clip(name, 0.8f).ShowOnly(all, all[sky]).During(glitter, Moments.Never);
        // AddSpin names no sky, so it plays over the one that is showing. Its glitter ends at 0.75
        // of 0.8 seconds, so none is left on when the clip is over.
        machine.backgroundAnimator = skies.Animate([Scene("Normal", 0), Scene("FreeSpin", 1), .. miniTriggers.Select(name => Scene(name, 2)), new Clip("AddSpin", 0.8f).During(glitter, 0, 0.75f)]);

        Transform light = cabinet.Item.Child<Transform>("free light").Hidden();
        // The halo is 84 wider and taller than the reel window, which leaves 42 to glow past each
        // edge.
        light.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(Color.Hex("ff9a3a")).Twinkling(0.45f, 1.4f);
        cabinet.AddFeatureGround(light);
        machine.freeGameReelBackground = light.SceneObject;

        SpriteRenderer flash = cabinet.Item.Halo(SortingOrders.Frame + 2).Sized(window.X + 84, window.Y + 84).Tinted(Gold).Hidden();
        Clip Flash(string name) => new Clip(name, 0.6f).During(flash, 0, 0.55f).Fade(flash, 1, 0);
        // Hiding the flash here clears one that a change of scene has cut short. For the mini
        // slots the reel group is off throughout, as their painted face takes its place.
        Clip Reels(string name, bool isShown) => new Clip(name).During(machine.reelGroup, isShown ? 0 : Moments.Never).Hide(flash);
        machine.reelGroupAnimator = cabinet.Item.Animate([Reels("Normal", true), Reels("FreeSpin", true), .. miniTriggers.Select(name => Reels(name, false)), Flash("Hit"), Flash("AddSpin")]);
    }

    /// <summary>The ladder of jackpots on a board before the left post. Free spins are counted above it; during the mini slots the buck takes its place.</summary>
    static void AddSide(Cabinet<SlotMachine1051> cabinet)
    {
        const float Pitch = 79, Beside = 28, CrestY = 226;
        SlotMachine1051 machine = cabinet.Machine;
        // Everything beside the reels hangs under this one box, so that a single animator can swap
        // the ladder, the counter and the host.
        RectTransform side = cabinet.Canvas.Box("side");
        Image crest = side.Picture(Art.Icon(GoldenBuck, 128)).At(LadderX, CrestY).Breathing();
        RectTransform ladder = side.Box("ladder");
        ladder.Picture(ThemeArt.Plaque(cabinet.Theme), 240, 446).At(LadderX, -35);
        // Keep this ahead of MiniSlots1051.Add, which makes another JackpotHUD for the diamonds;
        // until then the search cannot meet that one. The plates go under the ladder so that they
        // vanish with it.
        JackpotHUD plates = machine.GetComponentInChildren<JackpotHUD>(true)!;
        plates.Transform.SetParent(ladder, false);
        plates.At(LadderX, -52);
        // Hit is only a way through: it lasts 0.01 seconds and moves on, by the value of Grade, to
        // the looping pulse of that plate. Leads sets up those moves once the animator exists.
        List<Clip> clips = [new Clip("Idle"), new Clip("Hit", 0.01f)];
        foreach ((int grade, Image plate) in cabinet.JackpotPlates.Index())
        {
            // Grade 2 is the middle row. Grade 0 stands at 2 * 79 = 158 and grade 4 at -158.
            Text name = plate.At(0, (2 - grade) * Pitch, 218, 74).GetComponentInChildren<Text>()!.At(Beside, 17, 132, 24);
            name.FontSize = 20;
            Text amount = plates.jackpotItemList[grade].text.At(Beside, -10, 132, 36);
            amount.FontSize = 31;
            // The medal shows how many bucks this grade takes, read from the sheet so that the
            // board follows the rules.
            plate.Picture(ThemeArt.Medal(cabinet.Theme), 66, 66).At(-78, 0).Number($"{cabinet.Sheet.Jackpots[grade].Symbols}", 42).At(0, 1);
            clips.Add(new Clip($"grade {grade}", 0.5f).Pulse(plate, 1.14f).Loops());
        }
        machine.rapidJackpotAnimator = plates.AnimateFromRest([.. clips]);
        for (int grade = 0; grade < cabinet.JackpotPlates.Length; grade++)
            machine.rapidJackpotAnimator.Leads("Hit", $"grade {grade}", "Grade", grade);
        ladder.Title("BUCKS WIN", 28).At(LadderX, 164, 190, 32);

        // It takes the crest's place, 6 higher, and so the two are never shown by the same clip.
        Image counter = side.Picture(ThemeArt.Plaque(cabinet.Theme), 216, 110).At(LadderX, CrestY + 6).Hidden();
        counter.Label("FREE SPINS", 22).At(0, 25);
        counter.Label("OF", 20).At(0, -14);
        machine.countValue = counter.Number("88", 44).At(-50, -12, 64, 50);
        machine.countTotalValue = counter.Number("88", 44).At(50, -12, 64, 50);
        RectTransform host = side.Box("host").At(LadderX, -20).Hidden();
        host.Picture(Art.Icon(cabinet.Theme.HeroIcon, 220)).At(0, 26).Breathing();
        host.Board(cabinet.Theme, 204, 110).At(0, -110).Label("MINI\nSLOTS", 36).At(0, 2, 160, 84);

        // Each clip below names which of these four stay, and the others are hidden. A new part of
        // the panel has to join this list, or no clip would put it away.
        Component[] all = [ladder, crest, counter, host];
        machine.uiAnimator = side.Animate(
        [
            new Clip("Normal").ShowOnly(all, ladder, crest),
            new Clip("FreeSpin", 0.4f).ShowOnly(all, ladder, counter).Scale(counter, 0.3f, 1, Ease.OutBack),
            .. miniTriggers.Select(name => new Clip(name, 0.4f).ShowOnly(all, host).Scale(host, 0.3f, 1, Ease.OutBack)),
        ]);

        // Amber on dark bark, clear of the bar above and the gauge below.
        cabinet.Title.Sprite = Art.Logo(cabinet.Theme with { Main = Color.Hex("4a1c08"), Accent = Color.Hex("ffb020") }, 360, 58);
        // The same size as the logo is painted, so it is not stretched.
        cabinet.Title.Sized(360, 58);
        // The box is shifted by what the title's own position lacks, so the title ends up at 257
        // wherever it stood: from 300 the box goes to -43, and 300 - 43 = 257.
        cabinet.BoxTitle(cabinet.Canvas).At(0, 257 - cabinet.Title.RectTransform.AnchoredPosition.Y);
    }

    static void AddGauge(Cabinet<SlotMachine1051> cabinet)
    {
        const float Width = 640, Height = 52;
        SlotMachine1051 machine = cabinet.Machine;
        Image board = cabinet.Canvas.Board(cabinet.Theme, Width, Height).At(cabinet.Layout.Center.X, GaugeY);
        // Shifting the row left by 76 makes room for the goal's label at 238.
        RectTransform row = board.Box("lamps").At(-76, 0), lights = row.Box("lights");
        GaugeLamp[] lamps = row.GaugeLamps(Sheet1051.FullGauge, "fire", Color.Hex("ff9a3a"), 430, 32);
        // The lit parts of the lamps are gathered under one parent, in lamp order, because
        // superBonusGage takes a single transform. They keep their places on the board as they
        // move.
        foreach (GaugeLamp lamp in lamps)
            lamp.On.Transform.SetParent(lights, true);
        // This box was made before the lamps, so it has to go to the end of the row to be drawn
        // over them.
        lights.SetAsLastSibling();
        machine.superBonusGage = lights;
        Text goal = board.Title("SUPER SPINS", 26).At(238, 1, 146, 32);
        machine.superBonusAnimator = board.AnimateFromRest(new Clip("Idle"), new Clip("Collect", 0.6f).Pulse(row, 1.06f), new Clip("Full", 0.6f).Pulse(goal, 1.3f).Pulse(row, 1.06f));
        // Collect goes on to Full only when Gage equals the full gauge; otherwise just the row
        // pulses.
        machine.superBonusAnimator.Leads("Collect", "Full", "Gage", Sheet1051.FullGauge);

        // At 624 by 42 the cover leaves a rim of 8 at the sides and 5 above and below, so the
        // board's frame stays in view.
        GaugeLock cover = new(board, Width - 16, Height - 10, "SUPER SPINS AT A BET OF");
        cover.Button.Click(machine.ChangeTotalBetForUnlock);
        machine.superBonusLockView = cover.Veil.Hidden().SceneObject;
        machine.unlockValueList = [cover.Bet];
        // This hangs on the board and not on the veil, so the padlock can still burst when the
        // veil is hidden.
        RectTransform effect = board.Box("unlock");
        Image padlock = effect.Picture(Art.Icon("unlocked", 60)).Hidden(), glow = effect.Glow(Gold).Sized(Width + 100, 130).Hidden();
        machine.superBonusUnlockEffect = effect.Animate(
            new Clip("Idle"), new Clip("Unlock", 0.8f).During(padlock, 0, 0.75f).During(glow, 0, 0.75f).Fade(glow, 1, 0).Fade(padlock, 1, 0, Ease.InQuad).Scale(padlock, 1, 2));
    }

    /// <summary>Golden bucks rain into the turning reels.</summary>
    static void AddSuperIntro(Cabinet<SlotMachine1051> cabinet)
    {
        // All the times below are taken from this one, so the intro keeps to the length that the
        // machine knows. It has to be more than 2, or the herd would have no time to run.
        const float End = SlotMachine1051.SuperIntroTime;
        Transform intro = cabinet.Item.Child<Transform>("super intro").Hidden(), sign = intro.Child<Transform>("sign");
        sign.Sprite(ThemeArt.Plaque(cabinet.Theme), SortingOrders.Effect + 2).Sized(560, 130);
        sign.Letters("ADDING WILD BUCKS", 54, SortingOrders.Effect + 3).At(0, 2, 490, 64);
        Particles herd = intro.CoinFountain(12, 1050).At(0, -240);
        herd.sprites = [Art.Icon(GoldenBuck, 110), Art.Coin()];
        herd.startSize = new FloatRange(70, 120);
        herd.loop = false;
        // The herd stops 2 seconds early so that the last bucks can fall out of sight.
        herd.duration = End - 2;
        herd.SortingOrder = SortingOrders.Effect;
        // The key times must rise. If End were 4, the sign would swell to 1.1 at 0.3, settle at
        // 0.5, breathe at 2, shrink from 3.5 to 3.9 and be off from 3.95.
        intro.Animate(new Clip("Intro", End).During(sign, 0, End - 0.05f)
            .Along(sign, AnimatedProperty.Scale, (0, 0), (0.3f, 1.1f), (0.5f, 1), (End / 2, 1.06f), (End - 0.5f, 1), (End - 0.1f, 0)));
        cabinet.Machine.superBonusCoinIntro = intro.SceneObject;
    }

    static void AddPopups(Cabinet<SlotMachine1051> cabinet)
    {
        // Popups that belong to a feature are painted in the hour of its sky: dusk for free spins,
        // night for mini slots.
        Cards dusk = At(TimeOfDay.Dusk), night = At(TimeOfDay.Night);
        cabinet.AddStartPopup<MiniSlotStartPopup1051>(SlotMachine1051.POPUP_MINISLOT_START, "MINI SLOTS", card =>
        {
            card.Popup.button = card.Button;
            card.Popup.countText = card.Number;
            card.Caption.Content = "ONE FOR EVERY REEL WITH DIAMONDS";
            card.AutoCloser.duration = 5;
        }, Sheet1051.Diamond);
        cabinet.AddPopup(night.Result<ResultWinPopup>(SlotMachine1051.POPUP_MINISLOT_RESULT, "SLOTS WIN"));
        cabinet.AddStartPopup<FreeSpinStartPopup1051>(SlotMachine1051.POPUP_FREESPIN_START, "FREE SPINS", card => card.Caption.Content = "WITH MORE WILDS");
        cabinet.AddStartPopup<SuperFreeSpinStartPopup1051>(
            SlotMachine1051.POPUP_SUPER_FREESPIN_START, "SUPER FREE SPINS", card => card.Caption.Content = "STACKS OF WILD BUCKS, AT YOUR AVERAGE BET", Sheet1051.WildBuck);
        cabinet.AddPopup(dusk.ExtraSpins(SlotMachine1051.POPUP_FREESPIN_RETRIGGER));
        cabinet.AddPopup(dusk.Result<ResultWinPopup>(SlotMachine1051.POPUP_FREESPIN_RESULT, "TOTAL WIN"));
        cabinet.AddJackpotPopup<RapidJackpotPopup1051>(SlotMachine1051.POPUP_RAPID_JACKPOT, card =>
        {
            card.Popup.jackpotGradeArr = [.. card.Grades.targets];
            card.Popup.partsText = card.Caption;
            // The fanfare is already a player; the other four are clips, and each gets a player on
            // the popup.
            card.Popup.introSoundArr = [card.Fanfare, .. new[] { Sounds.Win(Content.WinGrade.Huge), Sounds.Win(Content.WinGrade.Big), Sounds.FreeSpinsEnd, Sounds.LevelUp }.Select(clip => card.Popup.Sound(clip))];
        });
        // The copied sheet puts the diamonds' jackpots on this card alone. cabinet.Sheet is left
        // as it is, so the other cards keep the ladder of bucks.
        cabinet.AddPopup(new Cards(cabinet.Theme, false, cabinet.Sheet with { Jackpots = Sheet1051.DiamondJackpots }).Jackpot<DiamondJackpotPopup1051>(SlotMachine1051.POPUP_DIAMOND_JACKPOT, card =>
        {
            const float Swelling = 0.7f;
            card.Popup.diamondTrailList = [.. card.Grades.targets];
            // One gem for each tone, in the order of Tones, so an index here is the reel's number.
            card.Popup.diamondList = [.. Tones.Select(tone =>
            {
                Image gem = card.Front.Picture(Art.Gem(tone, 300)).At(0, 130);
                gem.Animate(new Clip("Swell", Swelling + 0.2f).Scale(gem, 0.3f, 1.3f, Ease.InQuad));
                return gem.SceneObject;
            })];
            // Called 0.7 seconds into the opening, while the Swell clip, which lasts 0.9, is still
            // growing the gem.
            card.Open.Call(Swelling, card.Popup.UpdateDiamondTrail);
        }));

        Cards At(TimeOfDay time) => new(cabinet.Theme with { Time = time }, false, cabinet.Sheet);
    }
}
