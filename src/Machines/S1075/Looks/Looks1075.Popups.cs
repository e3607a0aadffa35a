/*
 * Builds the popups for the start, the extra spins and the result, and above all the picker that
 * FreespinPopup1075 runs. AddPicker lays out the open book, its page with a small reel, one result
 * picture for each symbol, the sounds and the shake, and then the animation states. Those clips
 * drive the popup: their calls run its methods at set times, and its triggers pick the state by
 * name. AddPickerReel fills the reel's symbol pool and sets its lengths and speeds, leaving the
 * popup to initialize it.
 */
namespace Pelmora.Content.S1075;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1075;
using SlotGame.Sound;

/// <summary>The book in which the symbol is chosen, and the other popups.</summary>
partial class Looks1075
{
    const float PickerCell = 150;

    static void AddPopups(Cabinet<SlotMachine1075> cabinet)
    {
        cabinet.AddStartPopup<FreespinPopup1075>(SlotMachine1075.POPUP_FREESPIN, "FREE SPINS", card => AddPicker(cabinet, card));
        cabinet.AddPopup(new Cards(cabinet.Theme, false, cabinet.Sheet).ExtraSpins(SlotMachine1075.POPUP_EXTRA_SPIN));
        cabinet.AddResultPopup<FreespinResultPopup1075>(SlotMachine1075.POPUP_FREESPIN_RESULT, "YOU WON", card =>
        {
            card.Popup.spinCountText = card.AddCountSign(cabinet.Theme, "FREE SPINS");
        });
    }

    static void AddPicker(Cabinet<SlotMachine1075> cabinet, Card<FreespinPopup1075> card)
    {
        const float Ready = 0.9f;
        const string Blow = "picker";
        FreespinPopup1075 popup = card.Popup;

        // The book takes the middle, between the count and the hero.
        card.Number.Transform.Parent!.At(-400, 6);
        card.Front.Transform.FindChild("left")!.Children.First().Hidden();
        card.Front.Transform.FindChild("right")!.Children.First().At(84, -10).Sized(220, 220);
        RectTransform book = card.Front.Box("book").At(0, 4);
        book.Picture(Art1075.Book(480));
        book.Title("WHICH\nSYMBOL\nEXPANDS?", 36).At(-110, 10, 160, 170);
        RectTransform page = book.Box("page", 170, 282).At(110, 10);
        page.Add<ClipRect>();
        AddPickerReel(cabinet, popup, page);
        Image frame = book.Picture(Art1075.Cube(cabinet.Layout.Cell), 176, 156).At(110, 10).Tinted(Color.Hex("ffc83a"));
        // HitSymbol takes index id - 1, so the order by id matters, and the ids must run from 1
        // without a gap.
        popup.resultSymbolArray = [.. Choices.OrderBy(symbol => symbol.Id).Select(symbol =>
        {
            RectTransform result = book.Box("result").At(110, 10).Hidden();
            result.Rays(cabinet.Theme.Accent, 520);
            result.Burst(30, 800, Art.Sparkle(), Art.Star());
            Image shown = result.Picture(Art1075.Page(cabinet.Layout.Cell), 225, 195);
            shown.Picture(PictureOf(cabinet, symbol), 207, 180);
            return result.Animate(new Clip("Show", 0.5f).Scale(shown, 0.6f, 1, Ease.OutElastic)).SceneObject;
        })];
        card.Caption.Content = "IT FILLS ITS REELS AND PAYS ON ALL LINES";
        card.Caption.At(0, -186, 760, 42);

        popup.Child<ShakeHelper>("shakes").shakeInfoList = [new() { id = Blow, target = book, duration = 0.5f, strength = 14, vibrato = 30 }];
        popup.shakeTrigger = popup.Child<ShakeTrigger>("blow");
        popup.shakeTrigger.shakeID = Blow;
        popup.shakeTrigger.shakeOnEnable = true;
        // The trigger shakes when it is enabled, so it waits switched off until the Hit state
        // calls StartShake; StopShake switches it off again for the next time.
        popup.shakeTrigger.Enabled = false;
        popup.sfxButtonClickAndSpin = popup.Sound(Sounds.ReelRun(cabinet.Theme)).With(sound => sound.playType = SoundPlayType.Loop);
        popup.sfxExpect = popup.Sound(Sounds.Anticipation);
        popup.sfxHitAndClose = [popup.Sound(Sounds.LevelUp), popup.Sound(Sounds.Unlock), popup.Sound(Sounds.Magic)];

        // The button doesn't close this popup: it spins, and only once the popup stands.
        popup.start = null;
        popup.animator = card.Animator;
        card.Button.Click(popup.ButtonClick);
        card.Show.Lighting.During(card.Button, Moments.Never).During(book, Moments.Never);
        card.Open.During(card.Button, Ready).During(book, 0).Along(book, AnimatedProperty.ScaleX, (0.1f, 0), (0.5f, 1.06f), (0.65f, 1));
        // The name must equal the popup's trigger constant, as for the two states below. The reel
        // starts after 0.05 s and may stop from 0.9 s on, at the first target symbol that comes
        // in.
        card.States.Add(new Clip("ButtonClick", 1).Hide(card.Button).Call(0.05f, popup.SpinStart).Call(0.9f, popup.SpinStopTrigger));
        // Loops because the reel's slowdown decides how long it lasts; the popup sets Hit when the
        // reel has stopped.
        card.States.Add(new Clip("Expect", 0.3f).Pulse(frame, 1.08f).Loops());
        card.States.Add(new Clip("Hit", 2.2f).Call(0.01f, popup.HitSymbol).Call(0.01f, popup.StartShake).Call(0.5f, popup.StopShake).Call(2.1f, popup.Close));
        card.Close.Call(0.45f, popup.ClosePopup);
    }

    /// <summary>A reel of pictures of the user interface, so its lengths are those of the screen.</summary>
    static void AddPickerReel(Cabinet<SlotMachine1075> cabinet, FreespinPopup1075 popup, Component page)
    {
        SymbolPool pool = popup.Child<SymbolPool>("symbols");
        Transform templates = pool.Child<Transform>("templates").Hidden();
        // The popup's strip names symbols by these ids, so each id on it needs a template here.
        // Idle and Spin share one picture, so a symbol looks the same moving and at rest.
        pool.symbolPoolInfoList = [.. Choices.Select(sheet =>
        {
            Symbol symbol = templates.Child<Symbol>(sheet.Name);
            Image picture = symbol.Picture(PictureOf(cabinet, sheet));
            symbol.id = $"{sheet.Id}";
            return new SymbolPoolInfo { id = symbol.id, referenceObject = symbol.Look(SymbolVisualType.Idle, picture).Look(SymbolVisualType.Spin, picture) };
        })];
        ReelGroup group = popup.reelGroup = page.Child<ReelGroup>("picker");
        VerticalReel reel = group.Child<VerticalReel>("reel");
        group.mainSymbolsLength = 1;
        // The one reel has index 0, which the popup uses to start and stop it.
        group.reelInfoList = [new() { reel = reel }];
        popup.reelStripFeed = group.Add<ReelStripFeed>();
        popup.reel = reel;
        // InitializeReel initializes the reel itself, after it has set the strips.
        reel.autoInitialize = BaseReel.InitializeType.None;
        reel.symbolPool = pool;
        reel.symbolSize = new Vector2(PickerCell);
        // A longer reel needs more entries in START_REEL_SYMBOL, and shifts the symbol at which
        // the stop must begin.
        reel.subSymbolsLength = 4;
        reel.spinSpeed = 10 * PickerCell;
        reel.slowdownRelativeY = -PickerCell / 6;
        reel.slowdownDuration = 1.5f;
        reel.slowdownAnimationCurve = Curves.Ease(Ease.OutCubic);
        reel.bounceAnimationCurve = Curves.Ease(Ease.InOutSine);
    }
}
