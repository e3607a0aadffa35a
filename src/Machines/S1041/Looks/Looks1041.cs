/*
 * Builds the cabinet of machine 1041 as one static bundle, out of the sheet's rules, a theme, a
 * set-up callback and a changed layout. The callback first sets flags on the machine, then hands
 * the cabinet or its machine to one helper after another, and these hang pictures, looks, popups
 * and sounds on it. What they make is either stored in fields of SlotMachine1041 or registered
 * under a symbol id or popup name, so those ids and names tie the looks to the rules and to the
 * machine's own requests.
 */
namespace Pelmora.Content.S1041;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1041;
using SlotGame.Popup;

/// <summary>Sheriff's Gold: a rack of gold bars over each reel of the saloon, and a board of badges beside it.</summary>
public static partial class Looks1041
{
    /// <summary>How far the reels stand aside for the board of badges.</summary>
    const float Aside = 56;

    /// <summary>
    /// Icons, stones and banners are keyed by the symbol names of Sheet1041, so a symbol renamed
    /// there has to be renamed here too. The last argument copies the given layout with a cell of
    /// 138 by 116, and DressSymbols reads that size back from cabinet.Layout.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1041>(Sheet1041.Sheet, new Theme("Sheriff's Gold")
    {
        Scenery = Scenery.West,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Awning,
        Frame = FrameStyle.Brass,
        Ground = ReelGround.Paper,
        Letters = LetterSet.Suits,
        HasLargeSymbols = true,
        Typeface = Typeface.Western,
        Scatter = Badge.Medallion,
        Wild = Badge.Panel,
        Mood = Mood.Desert,
        Main = Color.Hex("147a52"),
        Accent = Color.Hex("ffd04a"),
        Hero = "Sheriff",
        Without = Unasked.Wipe | Unasked.SecondLook | Unasked.Signal,
        Icons = new()
        {
            ["Sheriff"] = "horse-face + cowboy-hat@hat",
            ["Lady"] = "woman-dancing-medium-light-skin-tone",
            ["Mustang"] = "horse",
            ["Horseshoe"] = "horseshoe:silver",
            ["Wild Hat"] = "cowboy-hat",
            ["Badge"] = "star:gold",
            ["Gold Bar"] = "gold-bars",
            ["Two Gold Bars"] = "gold-bars",
            ["Three Gold Bars"] = "gold-bars",
            ["Golden Hat"] = "cowboy-hat:gold",
            ["Golden Cactus"] = "cactus:gold",
            ["Golden Horseshoe"] = "horseshoe:gold",
            ["Golden Mustang"] = "horse:gold",
            ["Golden Lady"] = "woman-dancing-medium-light-skin-tone:gold",
            ["Golden Sheriff"] = "horse-face:gold + cowboy-hat:gold@hat",
            ["Golden Badge"] = "star:gold",
            ["Golden Bars"] = "gold-bars",
        },
        Stones = new() { ["Wild Hat"] = Tone.Teal, ["Badge"] = Tone.Blue, ["Golden Badge"] = Tone.Blue, ["Golden Bars"] = Tone.Red },
        Banners = new() { ["Golden Badge"] = "SCATTER" },
    }, cabinet =>
    {
        SlotMachine1041 machine = cabinet.Machine;

        // Golden reels go on after a free game, so its last grid stays. The big win follows the slide back.
        machine.saveSymbolsBeforeFreespins = false;
        // EndWithWin plays the big win itself, after StartFreeTransition(false) has finished and
        // if IsBigWin holds for the total.
        machine.showTotalFreeSpinBigwin = false;
        machine.AddFreeJingles();
        GatherOnReelGroup(cabinet);
        DressSymbols(cabinet);
        AddCollections(cabinet);
        AddGoldbarEffect(machine);
        AddGoldenWild(cabinet);
        AddMeter(machine);
        AddBackgrounds(cabinet);
        AddFreeGameEffects(cabinet);
        AddBetNotice(cabinet);
        AddPopups(cabinet);
        AddSounds(cabinet);
    }, layout => layout with { Cell = new(138, 116), Center = new(0, -72) });

    static void GatherOnReelGroup(Cabinet<SlotMachine1041> cabinet)
    {
        // The machine gets the parent of the shifted group as its root. The 56 units of Aside thus
        // belong to the child, and moving the root doesn't overwrite them.
        Transform group = cabinet.HangOnReelGroup().At(Aside, 0);
        cabinet.Machine.reelGroupRoot = group.Parent!;
        // The crest below takes the place of the cabinet's title. It is a child of the group, so
        // it goes wherever the reels go.
        cabinet.Title.Hidden();
        group.Sprite(Art.Crest(cabinet.Theme, 470, 90), SortingOrders.Display, "name").At(0, 310).Floating(3);
    }

    static void DressSymbols(Cabinet<SlotMachine1041> cabinet)
    {
        Vector2 cell = cabinet.Layout.Cell;
        foreach (int id in (int[])[Sheet1041.OneBar, Sheet1041.TwoBars, Sheet1041.ThreeBars])
        {
            int bars = Sheet1041.BarsOf(id);
            // The number of bars is part of the picture's name, which keeps the three drawings
            // apart. TwoBars gives bars = 2, the name "goldbars-2" and the label "2 BARS"; a
            // single bar is the one case without the plural.
            cabinet.Symbol(id).Wears(Art.Draw(new Picture($"goldbars-{bars}", cell.X, cell.Y, c => Art1041.DrawBars(c, cell, bars, bars == 1 ? "1 BAR" : $"{bars} BARS"))));
        }
        foreach (int id in (int[])[Sheet1041.Badge, Sheet1041.GoldenBadge])
        {
            // The look for Appear is taken off before another is added for the same type. The
            // plain and the golden badge get the same pose, so a badge lands alike on both kinds
            // of reel.
            cabinet.Symbol(id).WithoutLook(SymbolVisualType.Appear);
            cabinet.AddLook(id, SymbolVisualType.Appear, Pose.Appear);
        }
    }

    static void AddBetNotice(Cabinet<SlotMachine1041> cabinet)
    {
        // The view is stored in the machine as it is made and starts hidden, so it is up to the
        // machine to show it.
        BetInfoView1041 notice = cabinet.Machine.betInfoView = cabinet.Machine.reelGroup.Child<BetInfoView1041>("bet notice").At(0, 308).Hidden();
        SpriteRenderer board = notice.Sprite(Art1041.Board(600, 80, "8a2a1c"), SortingOrders.Effect);
        board.Letters("EACH BET KEEPS ITS OWN BARS AND STARS", 28, SortingOrders.Effect + 1, Fonts.White).Sized(560, 50);
        // The Close clip takes its length from the view's closeDuration while it is built here. A
        // duration set on the view after this line would no longer agree with the clip.
        notice.animator = notice.Animate(new Clip("Open").Scale(board, 0, 1, Ease.OutBack), new Clip("Close", notice.closeDuration).Scale(board, 1, 0, Ease.InBack));
    }

    static void AddPopups(Cabinet<SlotMachine1041> cabinet)
    {
        // The number and the caption are plain text that repeats FullBars, as "ONLY 2 BARS" below
        // repeats SuperBars. A change to those constants must be made here as well. The card
        // closes by its button or by the AutoCloser, whose duration is 3.
        cabinet.AddStartPopup<PopupBehaviour>(SlotMachine1041.POPUP_INTRO_1041, "GOLDEN REELS", card =>
        {
            card.Number.Content = "3";
            card.Caption.Content = "3 GOLD BARS TURN THEIR REEL WILD";
            card.Button.Click(card.Popup.Close);
            card.AutoCloser.duration = 3;
        }, Sheet1041.GoldenBars);
        cabinet.AddStartPopup<FreeSpinPopup>(SlotMachine1041.POPUP_FREE_1041, "FREE SPINS", card => InTheSky(card).Caption.Content = "MORE GOLD BARS ON EVERY REEL");
        cabinet.AddStartPopup<FreeSpinPopup>(SlotMachine1041.POPUP_SUPERFREE_1041, "SUPER FREE SPINS", card => InTheSky(card).Caption.Content = "ONLY 2 BARS TURN A REEL WILD");
        // The dusk is set on a copy of the theme, so the other popups and the cabinet keep the
        // day.
        cabinet.AddPopup(new Cards(cabinet.Theme with { Time = TimeOfDay.Dusk }, false, cabinet.Sheet).ExtraSpins(SlotMachine1041.POPUP_EXTRA_1041));
        cabinet.AddResultPopup<ResultWinPopup1041>(SlotMachine1041.POPUP_RESULTWIN_1041, "REWARD", card =>
        {
            // The shake is called 0.1 into the opening clip. ShakeTrigger1041 looks for the
            // machine in its Start and does nothing while it has none.
            InTheSky(card).Open.Call(0.1f, card.Popup.Add<ShakeTrigger1041>().Shake);
            // ResultWinPopup1041 picks one of these two when it is initialized, by whether the
            // free game was a super one, so both have to be set beforehand.
            card.Popup.normalSound = card.Fanfare;
            card.Popup.superSound = card.Popup.Sound(Sounds.Jackpot);
        });
    }

    /// <summary>The machine has slid away, and its sky is the popup's scenery.</summary>
    static Card<T> InTheSky<T>(Card<T> card) where T : PopupBehaviour, new()
    {
        card.Show.Back.GetComponentInChildren<Backdrop>(true)!.Hidden();
        return card;
    }

    static void AddSounds(Cabinet<SlotMachine1041> cabinet)
    {
        SlotMachine1041 machine = cabinet.Machine;
        machine.superFreeBGM = machine.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Bonus));
        // The pitches 1, 1.26 and 1.5 make three rising notes, close to a major chord, out of a
        // single clip. The counting sounds below use the same steps.
        machine.goldbarAppearSFX1 = Pitched(Sounds.Coin, 1);
        machine.goldbarAppearSFX2 = Pitched(Sounds.Coin, 1.26f);
        machine.goldbarAppearSFX3 = Pitched(Sounds.Coin, 1.5f);
        machine.bonusCountingSFX1 = Pitched(Sounds.Collect, 1);
        machine.bonusCountingSFX2 = Pitched(Sounds.Collect, 1.26f);
        machine.bonusCountingSFX3 = Pitched(Sounds.Collect, 1.5f);
        machine.hitSheriffSymbolSFX = Pitched(Sounds.Boom, 1.8f);
        machine.hitLadySymbolSFX = Pitched(Sounds.Magic, 1.3f);
        machine.goldbarEffectSFX = machine.Sound(Sounds.Fly);
        machine.goldenWildStartSFX = machine.Sound(Sounds.Magic);
        machine.collectionChangeSFX = machine.Sound(Sounds.Transition);
        machine.freeGameIntroSFX = machine.Sound(Sounds.Transition);
        machine.superFreeGameIntroSFX = machine.Sound(Sounds.Lightning);
        machine.freeGameOutroSFX = machine.Sound(Sounds.CoinShower);

        // The pitch is set on the player and not on the clip, which is why one clip can serve at
        // several pitches.
        SlotGame.Sound.SoundPlayer Pitched(SoundClip clip, float pitch) => machine.Sound(clip).With(sound => sound.pitch = pitch);
    }
}
