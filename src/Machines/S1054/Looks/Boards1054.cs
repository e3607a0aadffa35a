/*
 * Builds the boards and signs around the reels and hands them to the machine. Add is the way in;
 * each method it calls lays out one board or sign, stores it in a field of cabinet.Machine and
 * gives it its clips if it moves. The clip names are the triggers that the display classes fire,
 * so a name must change on both sides at once. The machine's extraDataManager has to be set before
 * Add runs, because the bonus board takes it over.
 */
namespace Pelmora.Content.S1054;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1054;

/// <summary>The boards beside the reels, and the signs that lie over them for a moment.</summary>
static class Boards1054
{
    const float SideX = 384, Width = 164, CounterY = 66;

    public static void Add(Cabinet<SlotMachine1054> cabinet)
    {
        AddSuperBonus(cabinet);
        AddCounters(cabinet);
        AddWaitingLink(cabinet);
        AddToolTip(cabinet);
        AddSuperIntro(cabinet);
    }

    /// <summary>
    /// Coming and Going carry the trigger names of Display1054, so that the boards using them open
    /// and close in the same way.
    /// </summary>
    static Clip Coming(Component board) => new Clip(Display1054.ANIM_TRIGGER_APPEAR, 0.35f).Scale(board, 0, 1, Ease.OutBack);

    static Clip Going(Component board) => new Clip(Display1054.ANIM_TRIGGER_DISAPPEAR, 0.25f).Scale(board, 1, 0, Ease.InBack);

    static void AddSuperBonus(Cabinet<SlotMachine1054> cabinet)
    {
        SuperBonusHUD1054 hud = cabinet.Machine.superBonusHUD = cabinet.Canvas.Box("super bonus").At(-SideX, cabinet.Layout.Center.Y).Add<SuperBonusHUD1054>();
        hud.extraDataManager = cabinet.Machine.extraDataManager;
        RectTransform whole = hud.Box("whole");
        Image board = whole.Board(cabinet.Theme, Width, 400);
        board.Title("SUPER", 32).At(0, 164, 120, 36);
        board.Label("FREE SPINS", 20).At(0, 138, 124, 24);
        // Clovers and hearts each get a box of their own, so that a clip can pulse one gauge
        // without the other.
        RectTransform clovers = board.Box("clovers").At(0, -14), hearts = board.Box("hearts").At(0, -122);
        hud.superGaugeArray = [.. clovers.GaugeLamps(Sheet1054.CloversOfStep, Looks1054.GoldClover, Looks1054.Gold, 96, 27).Select(lamp => lamp.On)];
        board.Label("EVERY 6TH", 18).At(0, -60, 124, 22);
        // The rows are joined top first, so the upper three hearts are 0 to 2 and the lower three
        // 3 to 5.
        hud.scatterGaugeArray = [.. ((int[])[24, -24]).SelectMany(y => hearts.Box($"row {y}").At(0, y).GaugeLamps(3, "red-heart", Color.Hex("ff5a7a"), 86, 35)).Select(lamp => lamp.On)];

        RectTransform heart = whole.Box("heart").At(0, 62), face = heart.Box("face");
        Image flare = heart.Glow(Looks1054.Gold.WithAlpha(0), 240);
        face.Picture(Art.Icon("red-heart", 122));
        RectTransform padlock = face.Box("padlock");
        // The place in this list is the value of the upgrade integer: 0 is the padlock, 1 is X1, 2
        // is X2. The titles start hidden, which leaves the padlock.
        Component[] faces = [padlock.Picture(Art.Icon("locked", 56)).At(0, 6), .. Looks1054.Multiples.Prepend("X1").Select(words => face.Title(words, 54).At(0, 6, 90, 60).Hidden())];
        // The face has an animator of its own, so the number stays as it is while the clips of the
        // board's animator run.
        hud.heartAnimator = face.Animate([.. faces.Select((shown, i) => new Clip($"face {i}").ShowOnly(faces, shown).When(SuperBonusHUD1054.ANIM_INTEGER_UPGRADE, i))]);
        // Unlocking shrinks the padlock to 0, and the lock clip brings it back to full size. In
        // the multiple clip the heart moves by SideX; as the board stands at -SideX, that takes it
        // to the middle of the screen, -384 + 384 = 0, and back. The board is hidden meanwhile, so
        // only the heart is seen.
        hud.animator = hud.AnimateFromRest(
            new Clip("Rest"), Coming(whole), Going(whole),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_GET_SCATTER, 0.5f).Pulse(hearts, 1.15f),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_GET_GOLDCLOVER, 0.4f).Pulse(clovers, 1.2f),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_UNLOCK, SuperBonusHUD1054.UnlockTime).Along(padlock, AnimatedProperty.Scale, (0, 1), (0.3f, 2), (0.65f, 0))
                .Fade(flare, 1, 0).Call(0.3f, hud.PlayUnlockSuperbonus),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_LOCK, 0.4f).Scale(padlock, 2.4f, 1, Ease.OutBack),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_UPGRADE, 0.8f).Pulse(heart, 1.8f).Fade(flare, 1, 0),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_SKIP_UPGRADE, 0.3f).Pulse(heart, 1.1f),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_SUPERHIT, 0.5f).Pulse(heart, 1.25f).Fade(flare, 0.7f, 0).Loops(),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_SUPERHIT_END),
            new Clip(SuperBonusHUD1054.ANIM_TRIGGER_MULTIPLE, 1.6f).Hide(board).Fade(flare, 1, 0)
                .Along(heart, AnimatedProperty.AnchoredX, (0, 0), (0.6f, SideX), (1.1f, SideX), (1.6f, 0)).Along(heart, AnimatedProperty.Scale, (0, 0), (0.6f, 2.6f), (1.1f, 2.8f), (1.6f, 1)));
    }

    static void AddCounters(Cabinet<SlotMachine1054> cabinet)
    {
        BaseCountHUD1054 spins = cabinet.Machine.baseCountHUD = cabinet.Canvas.Box("spin counter").At(SideX, CounterY).Add<BaseCountHUD1054>();
        Image board = spins.Board(cabinet.Theme, Width, 204);
        // Stays hidden here; the counter gets the object itself to switch on.
        spins.frameSpinLight = board.Glow(Looks1054.Gold, 200).Twinkling(0.4f, 0.7f).Hidden().SceneObject;
        board.Label("SPIN", 24).At(0, 68, 120, 28);
        spins.countText = board.Number("10", 78).At(0, 18, 110, 80);
        board.Label("FRAMES SPIN", 19).At(0, -42, 126, 22);
        board.Label("ON THE 10TH", 19).At(0, -64, 126, 22);
        spins.animator = spins.AnimateFromRest(new Clip("Rest"), Coming(board), Going(board), new Clip("Counting", 0.3f).Pulse(spins.countText, 1.35f));

        // Stands on the same spot as the spin counter, so the two must not be shown at once.
        LinkCountHUD1054 respins = cabinet.Machine.linkCountHUD = cabinet.Canvas.Box("link counter").At(SideX, CounterY).Add<LinkCountHUD1054>();
        Image plate = respins.Board(cabinet.Theme, Width, 170), flare = plate.Glow(Looks1054.Gold.WithAlpha(0), 260);
        // Agrees with the first clip, which hides the plate until the appear trigger comes.
        respins.isAppear = false;
        respins.countText = plate.Number("3", 90).At(0, 20, 100, 92);
        // Both captions lie on one spot, and InitCount shows one of them at a time.
        respins.single = plate.Label("SPIN LEFT", 23).At(0, -46, 126, 28).SceneObject;
        respins.plural = plate.Label("SPINS LEFT", 23).At(0, -46, 126, 28).SceneObject;
        respins.animator = respins.AnimateFromRest(
            new Clip("Away").Hide(plate), Coming(plate), Going(plate),
            new Clip("Counting", 0.25f).Pulse(respins.countText, 0.7f), new Clip("Recharge", 0.5f).Pulse(respins.countText, 1.5f).Fade(flare, 0.9f, 0));
    }

    static void AddWaitingLink(Cabinet<SlotMachine1054> cabinet)
    {
        Image board = cabinet.Canvas.Board(cabinet.Theme, Width, 150).At(SideX, -104).Hidden();
        board.Title("LINK WON", 30).At(0, 32, 126, 36).Breathing(0.06f, 0.9f);
        board.Label("IT FOLLOWS", 20).At(0, -6, 124, 24);
        board.Label("THESE SPINS", 20).At(0, -32, 124, 24);
        // The machine gets the bare object, as this sign has no component and is only switched on
        // and off.
        cabinet.Machine.waitingLinkSign = board.SceneObject;
    }

    static void AddToolTip(Cabinet<SlotMachine1054> cabinet)
    {
        StartToolTip1054 tip = cabinet.Machine.startToolTip = cabinet.Canvas.Box("start tip").At(0, cabinet.Layout.Center.Y).Hidden().Add<StartToolTip1054>();
        Image board = tip.Board(cabinet.Theme, 560, 220);
        // The button covers most of the board, so a click nearly anywhere on it closes the tip
        // early.
        tip.button = board.PictureButton(Art.Well()).Sized(510, 170).Click(tip.Close);
        board.Picture(Art1054.Frame(Tone.Green, cabinet.Layout.Cell)).At(-178, 0);
        board.Picture(Art.Icon(Looks1054.Clover, 80)).At(-178, 0).Breathing(0.08f, 1);
        board.Title("CLOVERS LEAVE FRAMES", 34).At(66, 42, 350, 40);
        board.Label("ON EVERY 10TH SPIN THEY", 25).At(66, -6, 350, 30);
        board.Label("SPIN FOR WILDS AND COINS", 25).At(66, -38, 350, 30);
        // The board has grown after 0.35 seconds and rests until 2.6, then the close clip follows
        // by itself. Unactive is called at 0.29, just inside the 0.3 of that clip.
        tip.animator = tip.Animate(
            new Clip("Open", 2.6f).Scale(board, 0.2f, 1, Ease.OutBack, 0, 0.35f).Then(StartToolTip1054.ANIM_TRIGGER_CLOSE),
            new Clip(StartToolTip1054.ANIM_TRIGGER_CLOSE, 0.3f).Scale(board, 1, 0, Ease.InBack).Call(0.29f, tip.Unactive));
        // The numbers are places in the controller's list of states, so the order of the two clips
        // matters: 0 stands for opening and 1 for closing.
        tip.startAnimationParser = Parser(0);
        tip.endAnimationParser = Parser(1);

        // Reads tip.animator, which must therefore be assigned before the calls above.
        SlotGame.AnimatorParser Parser(int state) => tip.Child<SlotGame.AnimatorParser>($"length {state}").With(parser =>
        {
            parser.animator = tip.animator;
            parser.animation = tip.animator.Controller!.states[state].clip;
        });
    }

    /// <summary>Acts out how four gold clovers raise the multiplier.</summary>
    static void AddSuperIntro(Cabinet<SlotMachine1054> cabinet)
    {
        const float Seconds = SlotMachine1054.SuperIntroTime;
        RectTransform intro = cabinet.Canvas.Box("super intro").At(0, cabinet.Layout.Center.Y).Hidden();
        Image board = intro.Board(cabinet.Theme, 580, 330);
        board.Title("SUPER FREE SPINS", 52).At(0, 108, 500, 60);
        board.Label("4 GOLD CLOVERS RAISE THE MULTIPLIER", 27).At(0, -108, 510, 32);
        // The last keys are counted back from the end, so a change of SuperIntroTime stretches the
        // rest in the middle and not the closing move.
        Clip show = new Clip("Show", Seconds).Along(board, AnimatedProperty.Scale, (0, 0), (0.3f, 1.05f), (0.45f, 1), (Seconds - 0.3f, 1), (Seconds, 0));
        // The clovers pop up 0.45 seconds apart: the first grows from 0.7 to 1, the fourth from
        // 2.05 to 2.35. Each sits in a box 76 to the right of the one before.
        for (int i = 0; i < Sheet1054.CloversOfStep; i++)
            show.Scale(board.Box($"clover {i}").At(-210 + i * 76, 0).With(place => place.Picture(Art.Icon(Looks1054.GoldClover, 74))), 0, 1, Ease.OutBack, 0.7f + i * 0.45f, 1 + i * 0.45f);
        Image heart = board.Picture(Art.Icon("red-heart", 156)).At(164, -4);
        // X1 shows from 0 to 2.7, after the fourth clover has grown, and X2 from 2.7 to 3.6. The
        // last index is TopMultiple - 1 because X1 is put in front; that title has no end and
        // stays until the board shrinks.
        foreach ((int i, string words) in Looks1054.Multiples.Prepend("X1").Index())
            show.During(heart.Title(words, 68).At(0, 8, 110, 74), i == 0 ? 0 : 1.8f + i * 0.9f, i == Sheet1054.TopMultiple - 1 ? Moments.Never : 2.7f + i * 0.9f);
        heart.Breathing(0.08f, 0.9f);
        intro.Animate(show);
        cabinet.Machine.superBonusIntro = intro.SceneObject;
    }
}
