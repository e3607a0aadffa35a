/*
 * Builds what the cabinet shows during free spins, and the animator that leads through it.
 * AddFreeSpins first makes the counter board, the badge, the intro sign and the result sign, all
 * hidden, and hands their texts and objects to the display. The clips come last, because they
 * refer to these parts. Sign gives the intro and the result the same ground, sized by the reel
 * fields and Center, so the constructor's work has to be done before.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <param name="Promise">What sets it apart, in a player's words.</param>
sealed record FreeTitle(string Name, int Spins, Color Color, string Promise);

/// <summary>What the cabinet shows of free spins: their title, their count, each win's multiplier, and their sum.</summary>
partial class MultiplierStage<T>
{
    /// <param name="titles">From the shortest free spins to the longest.</param>
    /// <param name="top">What makes way for the counter, which stands at <paramref name="counterY"/> above the reels.</param>
    /// <param name="badge">Where the multiplier of a win is shown.</param>
    /// <param name="titleDelay">Seconds between the burst of the pot and the title.</param>
    public void AddFreeSpins(FreeRespinDisplay display, FreeTitle[] titles, Transform[] top, float counterY, Vector2 badge, float titleDelay, string lockedHint)
    {
        string[] names = [.. titles.Select(title => title.Name)];
        display.slotMachine = machine;
        display.freeYouveWonSound = display.Sound(Sounds.CoinShower);
        display.freeYouveWonCutSound = display.Sound(Sounds.CountEnd);
        // The machine gets only the first of these parts, so the array can't be empty. The clips
        // made by Free hide them all.
        machine.machineTopObject = top[0].SceneObject;

        RectTransform board = cabinet.Canvas.Box("free board").At(Center.X, counterY).Hidden();
        board.Board(theme, 580, 74);
        // One box for each title, in the order of the titles, as in the intro below, so one index
        // picks the same free spins in both lists.
        display.uiTitleObject = [.. board.OneOf(names, (box, i) => box.Title(titles[i].Name, 42).At(-90, 1, 330, 50)).targets];
        RectTransform counter = board.Box("counter").At(180, 1);
        display.currentRespinText = counter.Number("20", 46).At(-50, 0, 62, 52);
        counter.Label("OF", 22);
        display.totalRespinText = counter.Number("20", 46).At(50, 0, 62, 52);

        RectTransform medal = cabinet.Canvas.Box("badge").At(badge.X, badge.Y).Hidden();
        Image rays = medal.Rays(theme.Accent, 330).Hidden();
        medal.Picture(ThemeArt.Medal(theme), 190, 190);
        medal.Label("WIN", 26).At(0, 42);
        Text open = medal.Title("X?", 70).At(0, -10);
        RectTransform factors = medal.Box("factors").Hidden();
        // The sheet's order of multiplier symbols decides which index stands for which factor. A
        // factor is hidden by itself and again by its parent: the clip "Multi" shows the parent,
        // but the one factor of the win has to be switched on besides.
        display.multiples = [.. cabinet.Sheet.Symbols.Where(symbol => symbol.Is(SymbolKinds.Multiplier)).Select(symbol =>
        {
            Text factor = factors.Title(symbol.Text, 76).At(0, -12, 124, 84);
            factor.Animate(new Clip("Show", 0.35f).Scale(factor, 2.2f, 1, Ease.OutBack));
            return factor.Hidden().SceneObject;
        })];

        RectTransform intro = Sign("intro");
        display.introTitleObjects = [.. intro.OneOf(names, (box, i) =>
        {
            box.Title($"{titles[i].Spins}", 130).At(0, 76).Breathing(0.06f, 0.9f);
            box.Word(titles[i].Name, titles[i].Color, 66, 480).At(0, -28);
            box.Label(titles[i].Promise, 28).At(0, -94, 490, 36);
        }).targets];
        Text hint = intro.Label(lockedHint, 20).At(0, -128, 480, 26).Tinted(Color.Hex("ffe07a"));

        RectTransform result = Sign("result");
        display.wonHeading = Heading("CONGRATULATIONS", "YOU'VE WON");
        display.emptyHeading = Heading("SO CLOSE", "NO WIN THIS TIME");
        display.resultCoinText = result.Number("100,000,000", 84).At(0, -72, 480, 96);

        // With normalToFreeTime at 2, titleDelay at 0.5 and titleIntroDelayTime at 3, the sign
        // comes at 2.5 and goes at 5.5 plus Wipe.Shut, which is also the length of the clip.
        float shown = machine.normalToFreeTime + titleDelay, gone = shown + machine.titleIntroDelayTime + Wipe.Shut;
        // Both intros, the count and the result's end run on by themselves. "Multi" stays for as
        // long as the flag "multi" is set, then falls back to "forcefreespin".
        machine.flexibleAnimator = machine.AnimateFromRest(
            new Clip("normal"),
            Intro("normalToFree").Hide(hint),
            Intro("normalToFreeLock").Show(hint),
            Free(new Clip("forcefreespin")),
            Free(new Clip("count", 0.3f).Pulse(counter, 1.25f)).Then("forcefreespin"),
            Free(new Clip("Multi", 0.5f).Pulse(medal, 1.15f).Show(rays).Show(factors).Hide(open)),
            Free(new Clip("freeToResult", 0.4f).Show(result).Scale(result, 0.2f, 1, Ease.OutBack)),
            Free(new Clip("resultToNormal", 0.05f)).Then("normal"))
            .Leads("forcefreespin", "Multi", "multi", true).Leads("Multi", "forcefreespin", "multi", false);

        // Both headings stand at the same place on the result and neither is hidden here, so they
        // can be read only one at a time.
        SceneObject Heading(string title, string words)
        {
            RectTransform heading = result.Box(title);
            heading.Word(title, titles[0].Color, 56, 480).At(0, 88);
            heading.Label(words, 36).At(0, 10);
            return heading.SceneObject;
        }

        Clip Intro(string name) => new Clip(name, gone).During(intro, shown).Scale(intro, 0.2f, 1, Ease.OutBack, shown, shown + 0.4f).Then("forcefreespin");

        // Each state of the free spins repeats what is shown and what makes way, so none depends
        // on the state before it.
        Clip Free(Clip clip) => top.Aggregate(clip.Show(board).Show(medal), (all, part) => all.Hide(part));
    }

    /// <summary>A board over the reels and their frames, which have nothing to tell meanwhile.</summary>
    RectTransform Sign(string name)
    {
        RectTransform sign = cabinet.Canvas.Box(name).At(Center.X, Center.Y).Hidden();
        sign.Rays(theme.Accent, 900);
        sign.Burst(40, 1100);
        sign.Board(theme, Width + 80, reel.Y + 34);
        sign.Sparkles(Width, reel.Y, 14);
        return sign;
    }
}
