/*
 * Defines the look of the machine and builds its scene. Bundle joins the sheet, theme and layout
 * with Build, which fills a cabinet's machine by calling the Add methods here and in the
 * neighbouring classes. These pass results on through fields of the machine, so their order
 * matters: the link must exist before the reel groups are listed and before AddJackpots hangs its
 * display on it. AddPopups registers the start, result and jackpot popups under the names that the
 * machine defines.
 */
namespace Pelmora.Content.S1061;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1061;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Panda Pots: a panda and three pots on a pagoda's roof. In the link the reels grow up to where they stood.</summary>
public static class Looks1061
{
    /// <summary>
    /// Heights shared with Link1061, so that its boards and signs line up with the title and the
    /// bar at the foot.
    /// </summary>
    internal const float TitleY = 452, FootY = -372;

    const float JackpotY = 378, GaugeY = 100;
    const string Lantern = "red-paper-lantern";

    /// <summary>
    /// Must stay above Bundle: static fields are initialised in the order in which they are
    /// written, and Bundle reads this one for its accent.
    /// </summary>
    internal static readonly Color Gold = Color.Hex("ffd04a");

    /// <summary>
    /// Stones takes in the symbols that have a jackpot grade or belong to a pot; the icons are
    /// matched by symbol name. Link cells are 85 high against 102 on the main reels, so that more
    /// rows fit on the screen.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1061>(Sheet1061.Sheet, new Theme("Panda Pots")
    {
        Scenery = Scenery.Bamboo,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Pagoda,
        Frame = FrameStyle.Jade,
        Ground = ReelGround.Dark,
        Typeface = Typeface.Brush,
        Letters = LetterSet.Wood,
        Weather = Weather.Leaves,
        Mood = Mood.Eastern,
        Main = Color.Hex("2c8a3c"),
        Accent = Gold,
        Seed = 61,
        Hero = "panda + ingot@right",
        Without = Unasked.SecondLook | Unasked.Wipe | Unasked.Anticipation,
        Stones = Sheet1061.Sheet.Symbols.Where(symbol => symbol.Jackpot >= 0 || Sheet1061.PotOf(symbol.Id) > 0).ToDictionary(symbol => symbol.Name, Symbols1061.ToneOf),
        Icons = new()
        {
            ["Panda"] = "panda",
            ["Tiger"] = "tiger-face",
            ["Crane"] = "swan",
            ["Teapot"] = "teapot",
            ["Fan"] = "folding-hand-fan",
            ["Bamboo"] = "pine-decoration",
            ["Wild"] = "ingot",
            ["Key"] = "old-key:gold",
            ["Firecracker"] = "firecracker",
        },
    }, Build, layout => layout.WithCell(Sheet1061.Sheet.Sets[1], 128, 85).WithReels<VerticalReel1061>(Sheet1061.Sheet.Sets[1]) with { Cell = new(128, 102), Center = new(0, -141) });

    /// <summary>A touch of the reels spins them.</summary>
    internal static SpinPanel AddSpinPanel(Cabinet<SlotMachine1061> cabinet, float y, Vector2 window)
    {
        // The height goes into the name, which tells the panel of the main reels from that of the
        // link.
        Button panel = cabinet.Canvas.PictureButton(Art.White()).Named($"spin panel {y}").At(0, y, window.X, window.Y);
        // The picture is invisible but remains as the area to touch. Without a transition, the
        // button's states do not tint it.
        panel.targetGraphic!.Color = Color.White.WithAlpha(0);
        panel.transition = ControlTransition.None;
        return panel.Add<SpinPanel>();
    }

    static void Build(Cabinet<SlotMachine1061> cabinet)
    {
        SlotMachine1061 machine = cabinet.Machine;
        // Created first, because ExtraInfo1061 and later steps take a reference to it.
        machine.linkSymbolManager = machine.Child<LinkSymbolManager1061>("link symbols");
        machine.Add<ExtraInfo1061>().linkSymbolManager = machine.linkSymbolManager;
        machine.feed = machine.reelGroup.GetComponent<ReelStripFeed>()!;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1;
        machine.linkHitDelayTime = 3.2f;
        // Has to be set before Link1061.Add, which works out the timing of its coin flights from
        // it.
        machine.linkResultCoinIntervalTime = 0.24f;
        machine.dimmedSymbolData.onColor = Color.Hex("66748499");
        machine.normalBGM = machine.MachineMusic(Sounds.Music(cabinet.Theme));
        machine.linkBGM = machine.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Bonus));
        machine.superLinkBGM = machine.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Feature));
        machine.spinPanel = AddSpinPanel(cabinet, cabinet.Layout.Center.Y, cabinet.Layout.SizeOf(cabinet.Sheet.MainSet)).SceneObject;

        Transform normal = machine.Child<Transform>("base game");
        machine.normalFeature = normal.SceneObject;
        // Body and ground move under one parent, so switching normalFeature off hides them
        // together with the rest of the base game.
        foreach (Transform part in (Transform[])[cabinet.Body, cabinet.Item.Transform.FindChild("ground")!])
            part.SetParent(normal, true);
        // Takes off the title's own offset within its box, so the title itself ends up at 456:
        // with an offset of 30 the box goes to 426.
        cabinet.BoxTitle(cabinet.AddCanvas(normal, SortingOrders.Display)).At(0, TitleY + 4 - cabinet.Title.RectTransform.AnchoredPosition.Y);
        cabinet.Title.Scaled(0.8f);

        Symbols1061.Add(cabinet);
        Pots1061.Add(cabinet, normal);
        // Stored on the machine at once, since the next line and AddJackpots read it from there.
        machine.linkFeature = Link1061.Add(cabinet);
        // The order is fixed by the index constants of LinkSymbolManager1061: main reels at 0,
        // link cells at 1.
        machine.linkSymbolManager.featureReelGroups = [machine.reelGroup, machine.linkFeature.reelGroup];
        AddSkies(cabinet);
        AddJackpots(cabinet);
        AddGauge(cabinet);
        AddPopups(cabinet);
    }

    /// <summary>A link is played at dusk, the super link at night among rising lanterns.</summary>
    static void AddSkies(Cabinet<SlotMachine1061> cabinet)
    {
        Transform skies = cabinet.Machine.Child<Transform>("skies"), feast = cabinet.Machine.Child<Transform>("feast"), lights = feast.Child<Transform>("lights").Hidden();
        // The normal clip shows nothing, which leaves the cabinet's day background in view. The
        // other two each lay their sky one step above it.
        cabinet.Machine.machineBG = skies.AnimateFromRest(
            new Clip(SlotMachine1061.TRIGGER_NORMAL), Sky(SlotMachine1061.TRIGGER_LINK, TimeOfDay.Dusk), Sky(SlotMachine1061.TRIGGER_SUPER_LINK, TimeOfDay.Night));
        // Five lanterns on each side, from 270 down to -290. The swaying time grows from 1.6 to
        // 2.4, so they do not move in step.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 5; i++)
                lights.Sprite(Art.Icon(Lantern, 52), SortingOrders.Frame + 1).At(side * 338, 270 - i * 140).Swaying(8, 1.6f + i * 0.2f);
        // Takes the fourth place in the bar at the foot, opposite the power sign at -265.
        Transform sign = lights.Child<Transform>("sign").At(265, FootY);
        sign.Sprite(Art.Plate(Tone.Gold), SortingOrders.Display + 1).Sized(270, 76).Scaled(0.5f);
        sign.Letters("SUPER LINK", 22, SortingOrders.Display + 2, Fonts.White).At(0, 1, 116, 26);
        cabinet.Machine.animatorBG = feast.AnimateFromRest(new Clip(SlotMachine1061.TRIGGER_NORMAL), new Clip(SlotMachine1061.TRIGGER_SUPER_LINK).Show(lights));

        // Repaints the same theme at another time of day. The sky starts hidden, and only its own
        // clip shows it.
        Clip Sky(string trigger, TimeOfDay time) => new Clip(trigger).Show(
            skies.Sprite(Art.Background(cabinet.Theme with { Time = time }, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), SortingOrders.Background + 1, trigger)
                .With(sky => sky.Add<Backdrop>()).Hidden());
    }

    static void AddJackpots(Cabinet<SlotMachine1061> cabinet)
    {
        SlotMachine1061 machine = cabinet.Machine;
        // Searches inactive children too, so the plates are found even while they are hidden.
        JackpotHUD plates = machine.GetComponentInChildren<JackpotHUD>(true)!.At(0, JackpotY);
        // Two sets of covers lie over the same plates, with different words for the base game and
        // the link; the link's set starts hidden.
        machine.normalJakcpotHUD = AddLocks("locks", "RAISE BET");
        machine.linkJakcpotHUD = AddLocks("link locks", "LOCKED").Hidden();
        machine.linkFeature.jackpotHUD = plates.Add<JackpotHUD1061>();
        // Keeps the order of the cabinet's plates, so an index stands for the same jackpot in both
        // lists.
        machine.linkFeature.jackpotHUD.jackpotObj = [.. cabinet.JackpotPlates.Select(plate =>
        {
            Image light = plate.Glow(Gold.WithAlpha(0), 1).Sized(260, 140);
            // Seven keys 0.2 apart run 0, 1, 0, 1, 0, 1, 0: three flashes that end dark at 1.2
            // seconds, just as the clip does.
            return plate.Animate(new Clip("rest"), new Clip(JackpotHUD1061.TRIGGER_HIT, 1.2f).Pulse(plate, 1.25f)
                .Along(light, AnimatedProperty.Alpha, [.. Enumerable.Range(0, 7).Select(i => (i * 0.2f, i % 2 * 1f))]).Then("rest"));
        })];

        BenefitJackpotHUD AddLocks(string name, string words)
        {
            BenefitJackpotHUD locks = plates.Box(name).Add<BenefitJackpotHUD>();
            // One cover for each benefit range, beginning with the first plate; plates beyond that
            // number are never covered.
            locks.itemList = [.. cabinet.JackpotPlates.Take(cabinet.Sheet.BenefitRanges.Length).Select(plate =>
            {
                Button cover = locks.PictureButton(Art.Pill()).At(plate.RectTransform.AnchoredPosition.X, -8, 122, 30).Aside();
                cover.Picture(Art.Icon("locked", 30)).At(-48, 3);
                cover.Label(words, 17).At(12, 0, 84, 22);
                return new BenefitJackpotHUD.Item { button = cover, useSceneObject = true, sceneObjectInfo = new() { offList = [cover.SceneObject] } };
            })];
            return locks;
        }
    }

    static void AddGauge(Cabinet<SlotMachine1061> cabinet)
    {
        SuperBonus1061 gauge = cabinet.Machine.superBonusUI = cabinet.Canvas.Box("gauge").At(0, GaugeY).Add<SuperBonus1061>();
        Image board = gauge.Board(cabinet.Theme, 660, 62), flare = board.Glow(Gold.WithAlpha(0), 1).Sized(800, 150);
        // Only the lit part of each lamp is kept, in order, so the gauge can fill by switching
        // these on.
        gauge.gauge = [.. board.Box("lanterns").At(-62, 0).GaugeLamps(Sheet1061.GaugeSteps, Lantern, Gold, 440, 38).Select(lamp => lamp.On)];
        Text prize = board.Title("SUPER LINK", 25).At(246, 1, 126, 32);
        // The gauge stands at 100 and the reels' centre at -141, so an offset of -241 puts the
        // banner over the middle of the reels.
        Image banner = gauge.Board(cabinet.Theme, 620, 140).At(0, cabinet.Layout.Center.Y - GaugeY).Hidden();
        banner.Title("SUPER LINK!", 84).Sized(540, 96).Breathing(0.05f, 0.6f);
        // Both clips go back to rest by themselves. The banner is hidden there, so it is in view
        // only during the 2.4 seconds of the super clip.
        gauge.mainAnim = gauge.AnimateFromRest(
            new Clip("rest"), new Clip("get", 0.6f).Fade(flare, 0.7f, 0).Pulse(prize, 1.15f).Then("rest"),
            new Clip("super", 2.4f).Show(banner).Scale(banner, 0.2f, 1, Ease.OutBack, 0, 0.35f).Fade(flare, 1, 0).Pulse(prize, 1.4f).Then("rest"));
        // A touch of the cover goes to the gauge's own handler, and the text for the bet is handed
        // over so that the gauge can fill it in.
        GaugeLock cover = new(board, 620, 46, "SUPER LINK AT A BET OF");
        cover.Button.Click(gauge.OnClickedBtn);
        gauge.lockBetText = cover.Bet;
        gauge.lockViewAnim = cover.Animate();
    }

    static void AddPopups(Cabinet<SlotMachine1061> cabinet)
    {
        cabinet.AddStartPopup<LinkStartPopup1061>(SlotMachine1061.LINK_START_POPUP, "PANDA LINK", card =>
        {
            LinkStartPopup1061 popup = card.Popup;
            // The card's own number is hidden, but its parent stays in use as the medal, on which
            // each combination of pots puts its own number of spins.
            Transform medal = card.Number.Hidden().Transform.Parent!;
            popup.activeObjs = [medal.Label("SPINS", 34).At(0, -68).SceneObject];
            popup.superUI = card.Front.Title("ALL THREE POTS!", 54).At(0, -428, 600, 64).Breathing(0.06f, 0.8f).SceneObject;
            // Each number from 1 to AllPots is a set of pot flags, so there is one entry for every
            // combination but the empty one. Its targets are the row of pots and the number of
            // spins, which is PurpleSpins whenever purple is among them.
            popup.displayInfoList = [.. Enumerable.Range(1, Sheet1061.AllPots).Select(pots => new LinkStartPopup1061.PotDisplayInfo
            {
                purple = (pots & Sheet1061.Purple) != 0,
                red = (pots & Sheet1061.Red) != 0,
                blue = (pots & Sheet1061.Blue) != 0,
                targets = [ShowPots(card.Front, pots), medal.Number($"{((pots & Sheet1061.Purple) != 0 ? Sheet1061.PurpleSpins : Sheet1061.Spins)}", 140).At(0, 18).SceneObject],
            })];
            AddCoins(cabinet, card.Front);
            card.Button.Click(popup.Close);
            // OnTransition is called 0.3 seconds into the opening clip, once the card is partly in
            // view.
            card.Open.Call(0.3f, popup.OnTransition);
            card.AutoCloser.duration = 4;
        });
        cabinet.AddResultPopup<LinkResultPopup1061>(SlotMachine1061.LINK_RESULT_POPUP, "LINK WIN", card =>
        {
            card.Popup.anim = card.Animator;
            card.Popup.GetComponent<SingleCount>()!.wasCounted = true;
            card.Open.Call(0.3f, card.Popup.OnTransition);
        });
        cabinet.AddJackpotPopup<JackpotPopup1061>(SlotMachine1061.JACKPOT_POPUP, card =>
        {
            JackpotPopup1061 popup = card.Popup;
            popup.anim = card.Animator;
            popup.jackpotCoin = card.Number;
            popup.autoCloseDuration = 5;
            // The spread makes a collection of its own, with the grades in the card's order.
            popup.jackpotObjects = [.. card.Grades.targets];
            card.Open.Call(0.1f, popup.SetCoinCounting);
            // The clip takes its name and length from the popup, so the pulse lasts as long as the
            // popup's closeTime.
            card.States.Add(new Clip(JackpotPopup1061.ANIM_CLOSE, popup.closeTime).Pulse(card.Number, 1.2f));
            card.Button.Click(popup.OnClickedBtn);
        });
    }

    /// <summary>What a coin is worth depends on the bet, so these bear ingots.</summary>
    static void AddCoins(Cabinet<SlotMachine1061> cabinet, RectTransform front)
    {
        // Takes the coin whose id comes just before the first jackpot coin. The with expression
        // makes a copy, so clearing the text leaves the sheet's own symbol as it was.
        SymbolSheet coin = cabinet.Sheet.FindSymbol(Sheet1061.JackpotCoin - 1)! with { Text = "" };
        Sprite blank = Art.Symbol(cabinet.Theme, coin, cabinet.Layout.Cell).Idle;
        foreach (string side in (string[])["left", "right"])
        {
            Transform place = front.FindChild(side)!;
            // Hides what the card placed there first; the coin is added afterwards as a further
            // child, so it stays visible.
            place.GetChild(0).Hidden();
            Image picture = place.Picture(blank).Scaled(1.6f).Breathing(0.06f, 1.3f);
            picture.Picture(Art.Icon("ingot", 62)).At(0, 2);
        }
    }

    static SceneObject ShowPots(Component front, int pots)
    {
        RectTransform row = front.Box($"pots {pots}").At(0, -214);
        int[] shown = Pots1061.In(pots);
        foreach ((int place, int pot) in shown.Index())
        {
            // Centres the row for any number of pots, 220 apart: one stands at 0, two at -110 and
            // 110, three at -220, 0 and 220.
            float x = (place - (shown.Length - 1) / 2f) * 220;
            row.Picture(Pots1061.Vessel(pot), 120, 100).At(x, 12).Swaying(5, 1.2f);
            row.Label(Pots1061.Powers[pot], 34).At(x, -52, 200, 40);
        }
        return row.SceneObject;
    }
}
