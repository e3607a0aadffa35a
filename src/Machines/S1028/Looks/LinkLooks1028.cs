/*
 * Builds the scene objects of the link and wires them to its components, so that LinkFeature1028
 * finds its fields filled. Add creates the feature, dresses the symbols and makes the flights,
 * outro, panel and intro, with the other methods as its helpers. Names of clips, triggers and
 * shapes have to match the constants in the components, since the animations are found by them.
 */
namespace Pelmora.Content.S1028;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1028;
using SlotGame.UI;

/// <summary>The link's symbols, cells, counters and flights.</summary>
static class LinkLooks1028
{
    public static void Add(Cabinet<SlotMachine1028> cabinet)
    {
        SlotMachine1028 machine = cabinet.Machine;
        LinkFeature1028 link = machine.linkFeature = cabinet.Item.Child<LinkFeature1028>("link").Hidden();
        link.mainReelGroup = machine.reelGroup;
        link.linkReelGroup = cabinet.AddReplayCells(link, cabinet.Sheet.Sets[1]);
        link.pot = machine.pot;
        (link.firstStopInterval, link.stopInterval, link.AbsorbDelay) = (0.6f, 0.2f, 0.25f);
        (link.absorbMoveDuration, link.absorbInterval, link.resultbMoveDuration) = (0.65f, 0.4f, 0.6f);
        link.jackpotHUD = machine.GetComponentInChildren<JackpotHUD>(true)!.SceneObject.GetOrAddComponent<CanvasGroup>();
        // One container per row in the order of the rows, because SetStickyCoinSymbol picks it by
        // cell / columns.
        link.stickyContainers = [.. Enumerable.Range(0, Sheet1028.Rows).Select(row => link.Child<Transform>($"row {row}"))];
        link.linkDimPanel = Looks1028.Dim(cabinet, "absorbing dim");
        // The stock from which InitState replaces symbols that do not belong on the link's board.
        link.normalSymbols = [.. cabinet.Sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None).Select(symbol => symbol.Key)];
        foreach (SymbolSheet sheet in cabinet.Sheet.Symbols.Where(symbol => symbol.Kinds is SymbolKinds.None or SymbolKinds.Link))
        {
            Symbol symbol = cabinet.Symbol(sheet.Id);
            // Normal symbols get the dimmed look as well as the link's own, but only the latter go
            // on to AddValue.
            symbol.Look(SymbolVisualType.Etc5, symbol.Transform.FindChild("Disable")!.GetComponent<SpriteRenderer>()!);
            if (symbol.isLink)
                AddValue(cabinet, symbol, sheet.Id);
        }
        link.absorbPoolRoot = link.Child<Transform>("absorb flights").SceneObject;
        link.linkResultFxPoolRoot = link.Child<Transform>("result flights").SceneObject;
        // Hidden patterns, from which Setup makes the pools under the two roots above.
        link.linkBnsFxTemplate = Flight<LinkBnsFx1028>(link);
        link.linkResultFxTemplate = Flight<LinkCountFX1028>(link);
        AddResultSpark(link);

        // The lanterns fly before the wipe, which hides how the reels come back.
        Wipe wipe = cabinet.AddWipe("outro", leadsToFreeSpins: false);
        wipe.Root.Animate(wipe.Pass("Pass"), wipe.Rest());
        link.linkOutro = wipe.Root.Hidden().Add<LinkOutro1028>();
        link.linkOutro.linkOutroPtcs = [Looks1028.Swarm(link.linkOutro, Looks1028.Lantern, 70, 220, 1100, SortingOrders.Effect + 60)];
        // Just after the wipe has shut, so that ExitState swaps the reels where nobody sees it.
        link.linkOutroSwitchTime = Wipe.Shut + 0.05f;
        AddPanel(cabinet, link);

        PickNotice notice = cabinet.Stages.PickStart(cabinet.Theme, "LANTERN LINK", "3 RESPINS. LANTERNS COLLECT THE COINS");
        LinkIntroPopup1028 intro = machine.linkIntroPopup = notice.Root.Add<LinkIntroPopup1028>();
        // The click only ends the wait in Open, which then lets the popup finish.
        intro.linkIntroButton = notice.Button.Click(intro.Close);
        // Hide is named as the trigger that Close sets. Its call at 0.39 s lies just inside the
        // 0.4 s of the clip, so it is reached before the clip ends.
        intro.anim = notice.Root.Animate(new Clip("Show").Fade(notice.Root, 0, 1),
            new Clip("Hide", 0.4f).Fade(notice.Root, 1, 0).Call(0.39f, notice.Root.Add<AnimationEventHelper1028>().LeaveOut("target").AnimataionEventTargetDeactive));
    }

    static void AddValue(Cabinet<SlotMachine1028> cabinet, Symbol symbol, int id)
    {
        LinkSymbol1028 link = symbol.Add<LinkSymbol1028>();
        link.symbol = symbol;
        // Parent of both amounts, so that one tween in Receive scales them together.
        link.fontTransform = symbol.Child<Transform>("value");
        link.coinVisual = symbol.Add<CoinVisual1028>();
        link.coinVisual.coinText1 = Label(Fonts.White);
        link.coinVisual.coinText2 = Label(Fonts.Gold);
        symbol.Add<LosingCoin>();
        // One emitter serves for landing and for receiving.
        link.appearPtc = link.absorbPtc = Looks1028.Sparks(symbol, 110);
        cabinet.AddLooks(id, SymbolVisualType.Etc1, Pose.Appear);
        cabinet.AddLooks(id, SymbolVisualType.Etc2, Pose.Shake);
        // Only lanterns receive values, so Etc4, which Receive shows, is set up for them and not
        // for the coin.
        cabinet.AddLooks(id, id == Sheet1028.Coin ? SymbolVisualType.Etc3 : SymbolVisualType.Etc4, id == Sheet1028.Coin ? Pose.Win : Pose.Glow);
        cabinet.AddLooks(id, SymbolVisualType.Etc7, Pose.Glow, Pose.Still);

        // The name is made before the label joins its parent, so the two become amount 0 and
        // amount 1.
        WorldText Label(TextStyle style) => symbol.AddCoinAmount(style).Named($"amount {link.fontTransform.Children.Count}").With(text => text.Transform.SetParent(link.fontTransform, false));
    }

    static void AddResultSpark(Component link)
    {
        LinkResultFX1028 spark = link.Child<LinkResultFX1028>("result spark").Hidden();
        spark.Light(Art.Sparkle(), Color.White, 70, SortingOrders.Effect);
        spark.trail = spark.Streak(24);
        spark.curve = spark.Add<CurveMovement>();
        // Ready picks one of these at random for each launch.
        spark.trailColors = [Streaks.Fading("ffe070", "ff5010"), Streaks.Fading("a0ffd0", "0e8a62"), Streaks.Fading("ffb0d8", "b01824")];
    }

    /// <summary>
    /// Both kinds of flight are built alike, and the type alone decides which component they carry.
    /// </summary>
    static T Flight<T>(Component link) where T : LinkBnsFx1028, new()
    {
        T flight = link.Child<T>(typeof(T).Name).Hidden();
        flight.Streak(34);
        Transform parts = SceneObject.Blueprint("shapes").Transform;
        parts.Light(Art.Glow(), Color.Hex("ffc040"), 170, 0);
        // The shapes are named BN1, BN2 and BN3 in this order, and the clips below take over their
        // names. LinkBnsFx1028 plays them by the same names, so the order of coin, gold and jade
        // must stay.
        SpriteRenderer[] shapes = [.. new[] { Art.Coin(70), Art.Icon(Looks1028.GoldLantern, 80), Art.Icon(Looks1028.JadeLantern, 80) }.Select((shape, i) => parts.Sprite(shape, 1, $"BN{i + 1}"))];
        flight.skeleton = new Figure("shapes", parts).Moves([.. shapes.Select(shape => new Clip(shape.Name, 1).ShowOnly(shapes, shape).Pulse(shape, 1.3f))]).PutInto(flight, SortingOrders.Effect);
        return flight;
    }

    /// <summary>In the place of jackpots and pot: what a gold lantern would take, the respins, and what a jade one would.</summary>
    static void AddPanel(Cabinet<SlotMachine1028> cabinet, LinkFeature1028 link)
    {
        // Stays hidden until OpenLinkUI activates it through linkUI, which sits on this panel.
        RectTransform panel = cabinet.Canvas.Box("link panel").At(0, cabinet.Top - 10).Hidden();
        link.nextAnim = Counter(-1, Looks1028.GoldLantern, "GOLD TAKES", out link.nextWin, out link.nextPtc);
        link.allAnim = Counter(1, Looks1028.JadeLantern, "JADE TAKES", out link.allWin, out link.allPtc);
        NumberBoard respins = cabinet.AddRespinCounter(panel), total = cabinet.AddSumPanel(panel, "LINK WIN", 330);
        link.totalwin = total.Number;
        // Flights of the result end on the number itself.
        link.resultMoveDest = total.Number.Transform;
        // The board's own number gives way to separate texts, one for each count, so that every
        // count can have a clip.
        respins.Number.Hidden();
        // One more than the respins, because 0 is shown too: 3 respins need the texts 0, 1, 2 and
        // 3. The index equals the number shown, which the Count clips rely on.
        Text[] counts = [.. Enumerable.Range(0, ReplayedLink.DEFAULT_SPIN_COUNT + 1).Select(count => respins.Root.Number($"{count}", 62).At(0, -11))];
        // Open starts with the full count and without the total. Total exchanges the two boards,
        // Hit and End flash the sum, and Out fades the panel.
        link.linkUI = panel.Animate(
        [
            new Clip("Open").Fade(panel, 0, 1).Show(respins.Root).Hide(total.Root).ShowOnly(counts, counts[^1]),
            .. counts.Select((count, i) => new Clip($"Count {i}", 0.4f).Fade(panel, 1, 1).ShowOnly(counts, count).Scale(count, 1.8f, 1, Ease.OutBack).When("Count", i)),
            total.Flashing(new Clip("Total", 0.5f)).Show(total.Root).Hide(respins.Root),
            total.Flashing(new Clip("Hit")),
            total.Flashing(new Clip("End", 0.6f)),
            new Clip("Out").Fade(panel, 1, 0).Call(0.29f, panel.Add<AnimationEventHelper1028>().LeaveOut("target").AnimataionEventTargetDeactive),
        ]);

        // With side -1 for left and 1 for right the two boxes mirror each other: the icon sits 104
        // outwards, caption and number 24 inwards.
        Animator Counter(int side, string icon, string caption, out Text number, out Particles sparks)
        {
            RectTransform box = panel.Box(caption).At(side * 305, -8);
            box.Picture(ThemeArt.Plaque(cabinet.Theme), 270, 92);
            box.Picture(Art.Icon(icon, 84)).At(side * 104, 0).Swaying();
            box.Label(caption, 18).At(side * -24, 20);
            number = box.Number("9.99M", 38).At(side * -24, -10, 150, 42);
            sparks = Looks1028.Sparks(box, 120);
            // Going back to Rest lets the next up trigger play the pulse again.
            return box.Animate(new Clip("Rest"), new Clip("up", 0.4f).Pulse(box, 1.15f).Then("Rest"));
        }
    }
}
