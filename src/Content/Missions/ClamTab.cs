/*
 * Builds the clam harvest tab and gives its ClamHarvestPanel four layers: the entrance with a
 * silver and a gold board, the picking layer from ClamBed, the pickaxe shop and the messages. Only
 * the entrance starts visible; the panel and its layers switch the others. Add creates them from
 * back to front, so the shop and the messages cover the play below them. The builders here fix the
 * look and wire the clicks, and store the parts and animations in the fields of the components.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The clam harvest: a bed in the kelp, with its entrance, its shop and its messages.</summary>
static class ClamTab
{
    public static ClamHarvestPanel Add(Component window, MissionPassPopup hub, RectTransform screen)
    {
        ClamHarvestPanel panel = window.Tab<ClamHarvestPanel>("clams", Scenery.Kelp, 0.15f);
        panel.entranceLayer = Entrance(panel);
        // The screen goes along because the collected rewards are handled on it and not inside
        // this tab.
        panel.pickingLayer = ClamBed.Add(panel, screen);
        panel.purchaseLayer = Shop(panel);
        panel.messageLayer = Message(panel);
        // The help button and the cross come after the layers, to lie above an open veil.
        panel.infoButton = panel.Help(panel.OpenInfo);
        panel.closeButton = panel.Cross(hub.OnCloseButtonClicked);
        return panel;
    }

    static ClamHarvestPanelEntranceLayer Entrance(Component panel)
    {
        ClamHarvestPanelEntranceLayer layer = panel.Child<ClamHarvestPanelEntranceLayer>("entrance");
        layer.Box("title").At(-280, 264).MovedIfUpright(-30, MissionParts.UprightHeadY, 1.6f).Headline("CLAM HARVEST", "ffd04a", "0c8a78", 440, 92);
        // Two faces, told apart by name, share one place. Each has its own clock: the conditional
        // ref picks the field that Countdown writes its text to.
        layer.timeVisibleToggle = layer.Choice(["Wait", "InProgress"], (box, name) =>
        {
            box.Glass(350, 58).At(-64, 0);
            box.Label(name == "Wait" ? "BEGINS IN" : "ENDS IN", 24).At(-168, 0);
            box.Countdown(out name == "Wait" ? ref layer.startRemainingTimeText : ref layer.endRemainingTimeText, "00d 00h 00m", 22);
        }).At(280, 256).MovedIfUpright(70, 516, 1.4f);
        // The boards come before the animator because its clips act on the two play buttons they
        // pass out.
        layer.silverClamBoard = Board(layer, ClamHarvestClamType.silver, out RectTransform silver).At(-256, -46).MovedIfUpright(0, 180, 1.08f);
        layer.goldClamBoard = Board(layer, ClamHarvestClamType.gold, out RectTransform gold).At(256, -46).MovedIfUpright(0, -390, 1.08f);
        // One animator drives both buttons: ButtonOn brings in silver at 0.2 and gold at 0.3,
        // ButtonOnImmed shows them without the pop, and ButtonOff holds them at 0.
        layer.animator = layer.Animate(
            new Clip("ButtonOff", 0.1f).Holds(silver, 0).Holds(gold, 0),
            new Clip("ButtonOn", 0.7f).PopsIn(silver, 0.2f).PopsIn(gold, 0.3f),
            new Clip("ButtonOnImmed", 0.1f).Holds(silver).Holds(gold));

        layer.rewardItemPoolRoot = layer.Box("pool");
        SimpleRewardItem item = layer.rewardItemRef = layer.RewardItem(70, 86, opens: false).Hidden();
        // As in the picking layer, the clips touch only the body. Dimmed holds it at 0.45, so a
        // reward in that state stays faintly visible.
        Transform body = item.Transform.GetChild(0);
        item.animator = item.Animate(new Clip("Wait", 0.1f).Fade(body, 0, 0), new Clip("Normal", 0.4f).PopsIn(body), new Clip("Dimmed", 0.1f).Holds(body, 0.45f));
        return layer;
    }

    static ClamHarvestPanelClamBoard Board(Component layer, ClamHarvestClamType type, out RectTransform play)
    {
        ClamHarvestPanelClamBoard board = layer.Child<ClamHarvestPanelClamBoard>($"{type}").Sized(492, 500);
        // On an upright screen the board becomes wide and flat: the bed goes to the left half
        // (-234), and title, count, rewards and button go to the right (216).
        board.Glass(492, 500).SizedIfUpright(940, 500);
        RectTransform bed = board.Box("bed").At(0, 90).MovedIfUpright(-234, -16, 1.45f);
        Image light = bed.Rays(type == ClamHarvestClamType.gold ? MissionParts.Warm : Color.Hex("cfe6ff"), 380).At(0, -10);
        // The open clam is drawn at 200 and the shut one at 250, because its raised shell fills
        // more of the picture. Of 256, the open shells take 190 and the shut ones 154, so both
        // come out about 150 high.
        board.clamStateVisbleToggle = bed.Choice(["Close", "Open"], (box, name) => box.Clam(type, name == "Open" ? 200 : 250, name == "Open")).At(0, 6);
        board.Title($"{type} clam".ToUpperInvariant(), 40).At(0, 210).MovedIfUpright(216, 180, 1.25f);
        board.Amount(RewardArt.Icon(ClamArt.PickaxeOf(type)), "00", out board.pickaxText, 32).At(174, 20).MovedIfUpright(216, 84, 1.25f);
        board.rewardLayoutGroup = board.Row(6, "rewards").At(0, -76).MovedIfUpright(216, -36).RectTransform;
        // Keeps a long row of rewards inside the board, which is 492 wide.
        board.rewardLayoutGroup.Add<WidthLimit>().width = 460;

        // The button hides these words while the harvest runs; they wait until it has had the time to appear.
        RectTransform foot = board.Box("foot").At(0, -190).MovedIfUpright(216, -164, 1.25f);
        Text closed = foot.Label("NOT IN SEASON", 26).At(0, 2).Tinted(Color.Hex("a5c8e6"));
        // The button's ButtonOn clip is over after 0.7 seconds, while these words begin to show at
        // 1.2 and are full at 1.5.
        closed.Animate(new Clip("Wait", 1.5f).Fade(closed, 0, 1, start: 1.2f));
        play = foot.Box("play");
        Button button = play.Button("LET'S PLAY", Tone.Green, 290).Click(board.PlayClick);
        board.buttonText = button.Caption();
        // The clam can be tapped as well as the button, and both lead to PlayClick. They are
        // listed together so that the board can treat them alike.
        board.playButtons = [button, bed.TouchArea("clam", 240, 200).Click(board.PlayClick)];
        // Normal shows the rays and lets the clam beat in a loop; Dimmed takes the rays away.
        board.animator = board.Animate(
            new Clip("Normal", 2.4f).Show(light).Pulse(board.clamStateVisbleToggle, 1.06f).Loops(), new Clip("Dimmed", 0.1f).Hide(light));
        return board;
    }

    static ClamHarvestPanelPurchaseLayer Shop(Component panel)
    {
        ClamHarvestPanelPurchaseLayer layer = panel.Box("purchase").Hidden().Add<ClamHarvestPanelPurchaseLayer>();
        // The layer's own delay before it opens, in addition to the 0.25 seconds of the Open clip.
        layer.layerOpenDelay = 0.6f;
        layer.Veil();
        RectTransform counter = layer.Box("counter").MovedIfUpright(0, 0, 1.12f);
        counter.Title("OUT OF PICKAXES?", 56).At(0, 246);
        counter.Label("THE PRIZE IS IN ONE OF THE CLAMS THAT ARE LEFT", 24).At(0, 194);
        // Each card has its own texts, button and animations, so one can be bought and collected
        // while the others stay.
        layer.pickaxCards = [Card(counter), Card(counter), Card(counter)];
        layer.closeAnimation = layer.Animate(new Clip("Open", 0.25f).Fade(layer, 0, 1), new Clip("Close", 0.3f).Fade(layer, 1, 0)).Playing("Close");
        return layer;
    }

    static ClamHarvestPanelPickaxCard Card(Component layer)
    {
        ClamHarvestPanelPickaxCard card = layer.Item<ClamHarvestPanelPickaxCard>("card", 290, 400).At(0, -56);
        // The clips scale this body; the card around it keeps its size and place.
        RectTransform body = card.Box("body");
        body.Picture(Art.Panel(Tone.Teal), 290, 400);
        body.Rays(MissionParts.Warm, 280).At(0, 70);
        card.pickaxVisibleToggle = body.Choice<ClamHarvestClamType>((box, type) => box.Icon(ClamArt.PickaxeOf(type), 180).Swaying()).At(0, 76);
        body.Label("x", 44).At(-26, -56);
        // Aligned to the left right after the "x", so a longer number grows away from it.
        card.countText = body.Number("00", 64).Left().At(-8, -54);
        card.buyButton = body.Button("$ 9.99", Tone.Green, 230).At(0, -140).Click(card.Buy);
        // The price is the button's own caption, so it is changed through this text.
        card.priceText = card.buyButton.Caption();
        // Wait holds the body at scale 0, which keeps the card out of sight until Start pops it
        // in.
        Animator animator = card.Animate(new Clip("Wait", 0.1f).Scale(body, 0, 0), new Clip("Start", 0.4f).PopsIn(body), new Clip("Collect", 0.4f).PopsOut(body, 0.1f));
        card.startAnimation = animator.Playing("Start");
        card.collectAnimation = animator.Playing("Collect");
        return card;
    }

    static ClamHarvestPanelMessageLayer Message(Component panel)
    {
        ClamHarvestPanelMessageLayer layer = panel.Child<ClamHarvestPanelMessageLayer>("message").Hidden();
        layer.Veil();
        // The seat takes the upright scale and the sign inside takes the pop, so the animation
        // cannot undo the scale.
        RectTransform sign = layer.Box("seat").MovedIfUpright(0, 0, 1.35f).Box("sign");
        sign.Picture(Art.Popup(Tone.Teal), 720, 220).Icon("hourglass-not-done", 120).At(-260, 4).Swaying();
        // Only ReturnLater has words of its own; another message type says that the harvest is
        // over.
        layer.messageVisibleToggle = sign.Choice<ClamHarvestPanelMessageType>((box, type) =>
            box.Title(type == ClamHarvestPanelMessageType.ReturnLater ? "THE CLAMS ARE STILL\nGROWING. COME BACK SOON!" : "THIS HARVEST\nIS OVER!", 38)).At(60, 4);
        layer.openAnimation = layer.Animate(new Clip("Open", 2.2f).PopsIn(sign)).Playing("Open");
        return layer;
    }
}
