/*
 * Builds the tab of the point event and hands its parts to the TidorBlitzPanel that runs it. Add
 * places the title, clocks and gauge, then the grid for the mission cards, one card as a pattern,
 * and last the list of point rewards, which opens over them. Gauge, Card, RewardList and Step each
 * build one component and fill its fields with the texts, toggles and animations made on the way.
 * Clips are looked up by name, so a name given to Playing has to match the Clip made beside it.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The point event: a night of neon, with a card for each machine's mission.</summary>
static class BlitzTab
{
    const float CardWidth = 196;
    const float CardHeight = 388;
    const float StepWidth = 170;

    public static TidorBlitzPanel Add(Component window, MissionPassPopup hub)
    {
        TidorBlitzPanel panel = window.Tab<TidorBlitzPanel>("blitz", Scenery.CasinoNight, 0.3f);
        panel.Box("title").At(-336, 262).MovedIfUpright(-30, MissionParts.UprightHeadY, 1.6f).Headline("TIDOR BLITZ", "7de8ff", "9a49ee", 360, 96);
        // Countdown passes its text out straight into the panel's field, while the chained calls
        // place the box around it.
        panel.Countdown(out panel.pointEndRemainingText, "7DAYS LEFT", 22).At(-336, 194).MovedIfUpright(0, 544, 1.4f);
        panel.pointGauge = Gauge(panel, panel.Box("gauge").At(150, 226).MovedIfUpright(0, 410, 1.6f));
        panel.missionItemContent = Missions(panel);
        panel.missionItemPoolRoot = panel.Box("pool");
        // A single card is made here, as the reference the panel holds next to the content box and
        // the pool.
        panel.missionItemRef = Card(panel);
        RectTransform next = panel.Box("next").At(0, -282).MovedIfUpright(0, -668, 1.4f);
        next.Label("NEW MISSIONS IN", 22).At(-96, 0);
        next.Countdown(out panel.missionEndRemainingText, "00:00:00", 22).At(84, 0);
        // Added after the grid and the gauge, so that the open list and its veil lie over them.
        panel.pointRewardTooltip = RewardList(panel);
        panel.Help(panel.OpenInfoPopup);
        panel.Cross(hub.OnCloseButtonClicked);
        return panel;
    }

    /// <summary>As many cards side by side as fit: five, or three on an upright screen.</summary>
    static RectTransform Missions(Component panel)
    {
        const float Space = 10;
        // The size decides the number of columns, because the constraint is flexible. Five cards
        // need 5 * 206 - 10 = 1020 and two rows 2 * 398 - 10 = 786; upright, three cards need 608.
        // A width below these sums would push a card onto the next row.
        GridLayout grid = panel.Child<GridLayout>("missions").Sized(Length(5, CardWidth), Length(2, CardHeight));
        grid.cellSize = new(CardWidth, CardHeight);
        grid.spacing = new(Space);
        grid.childAlign = TextAlign.MiddleCenter;
        grid.alignLastLine = true;
        grid.constraint = GridConstraint.Flexible;
        grid.At(0, -54).MovedIfUpright(0, -156, 1.16f).SizedIfUpright(Length(3, CardWidth), Length(2, CardHeight));
        return grid.RectTransform;

        // Each card counts with one space, and the space after the last is taken off again.
        static float Length(int cards, float size) => cards * (size + Space) - Space;
    }

    /// <summary>
    /// The seat carries the place and the upright scale, so what is built in here can use one fixed
    /// layout of 570 by 124.
    /// </summary>
    static TidorBlitzPointGauge Gauge(TidorBlitzPanel panel, RectTransform seat)
    {
        RectTransform box = seat.Box("points", 570, 124);
        TidorBlitzPointGauge gauge = box.Add<TidorBlitzPointGauge>();
        gauge.canvasGroup = box.Group();
        box.Picture(Art.Panel(Tone.Purple), 570, 124);
        gauge.pointGuage = box.Gauge(370, Tone.Teal, 42).At(-26, -18);
        gauge.pointText = box.Label("3500 / 3500", 25).At(-26, -17);
        box.Label("LEVEL", 25).At(-146, 28);
        gauge.stepText = box.Number("MAX", 30).Left().At(-106, 28);
        gauge.seasonText = box.Label("SEASON 000", 21).Right().At(152, 28);
        RectTransform bolt = gauge.pointIconTransform = box.Box("bolt").At(-228, -4);
        bolt.Glow(MissionParts.Warm, 150).Twinkling();
        bolt.Icon(RewardType.blitz_point, 88);
        // The clip beats the bolt itself, which is also the transform given to the gauge as
        // pointIconTransform.
        gauge.pointIconAnimator = bolt.Animate(new Clip("Idle", 0.1f), new Clip("On", 0.5f).Pulse(bolt, 1.5f));

        RectTransform chest = box.Box("chest").At(218, 4);
        Image light = chest.Rays(MissionParts.Warm, 190);
        Image shut = chest.Picture(RewardArt.Chest(false, false, 200), 112, 112);
        Image opened = chest.Picture(RewardArt.Chest(false, true, 200), 112, 112).Hidden();
        // Each chest clip names the parts it shows out of this full set, so the picture comes out
        // right whichever clip ran before.
        Component[] parts = [light, shut, opened];
        gauge.rewardIconAnimator = chest.Animate(
            new Clip("Off", 0.1f).Only(parts, shut).Scale(chest, 1, 1),
            new Clip("On", 1.4f).Only(parts, light, shut).Shakes(shut, 8).Loops(),
            new Clip("Open", 0.8f).Only(parts, light, opened).Pulse(chest, 1.6f),
            new Clip("Close", 0.3f).Only(parts, shut).Pulse(chest, 0.85f));
        gauge.rewardOpenAnimation = gauge.rewardIconAnimator.Playing("Open");
        gauge.rewardCloseAnimation = gauge.rewardIconAnimator.Playing("Close");
        gauge.rewardOpenSound = box.Sound(Sounds.ChestOpen);
        gauge.rewardCountText = box.CountBadge(262, -36);
        // The count's parent is the badge around it, so switching this object takes the badge away
        // along with the number.
        gauge.rewardCountObject = gauge.rewardCountText.Transform.Parent!.SceneObject;
        // Laid over the finished box, so a tap on any part of the gauge counts, not just one on
        // the chest.
        gauge.clickArea = box.TouchArea("touch", 570, 124).Click(panel.ClickPointReward);
        return gauge;
    }

    static TidorBlitzMissionItem Card(Component panel)
    {
        TidorBlitzMissionItem item = panel.Item<TidorBlitzMissionItem>("mission", CardWidth, CardHeight);
        // The visible card is a child of the item. The grid places the item, and the turning clips
        // scale only the child, so the two do not disturb each other.
        RectTransform card = item.Box("card");
        // Drawn first and 12 larger than the card, so that only a rim of 6 shows around the panel.
        item.selectedEffect = card.Picture(Art.Panel(Tone.Gold), CardWidth + 12, CardHeight + 12).Twinkling(0.6f).SceneObject;
        card.Picture(Art.Panel(), CardWidth, CardHeight);
        RectTransform poster = card.Box("poster", 116, 116).At(0, 122);
        poster.Glow(Color.Hex("cd8bff"), 200);
        item.slotIconText = poster.Label("1000", 26);
        // Comes after the text and so covers it while the picture is shown.
        item.slotIconImage = poster.Picture(Art.Icon("slot-machine"), 116, 116);
        item.missionText = card.Centred("", CardWidth - 20, 62, 20).At(0, 32);
        item.progressSlider = card.Gauge(CardWidth - 24, Tone.Teal, 30).At(0, -16);
        item.progressText = card.Label("100.5M/100.5M", 18).At(0, -15);
        item.rewardItemContent = card.Row(6, "rewards").At(0, -78).RectTransform;
        item.rewardItemPoolRoot = item.Box("pool");
        item.rewardItemRef = item.RewardItem(60, 80, opens: false).Hidden();
        // Builds one face for each status. The switch is used for what it adds to the box, and its
        // value is dropped; the cast gives the arms a common type. A status other than Go and
        // Collect gets the repair label and nothing to press.
        item.buttonVisibleToggle = card.Choice<TidorBlitzMissionItem.TidorBlitzMissionItemButtonStatus>((box, status) => _ = status switch
        {
            TidorBlitzMissionItem.TidorBlitzMissionItemButtonStatus.Go => box.Button("GO", Tone.Blue, 200).Click(item.GoClick),
            TidorBlitzMissionItem.TidorBlitzMissionItemButtonStatus.Collect => box.Breathing(0.06f, 1.2f).Button("COLLECT", Tone.Green, 200).Click(item.CollectClick),
            _ => (Component)box.Label("UNDER REPAIR", 28),
        }).Scaled(0.82f).At(0, -152);
        Animator animator = card.Animate(new Clip("Idle", 0.1f), Turn("Refresh", AnimatedProperty.ScaleY), Turn("Renew", AnimatedProperty.ScaleX));
        item.refreshAnimation = animator.Playing("Refresh");
        item.renewAnimation = animator.Playing("Renew");
        item.renewSound = item.Sound(Sounds.Flip);
        return item;

        // Squeezes the card to 0.02 of its height or width at 0.25 seconds and back to 1 at 0.5,
        // which looks like a card being turned over.
        Clip Turn(string name, AnimatedProperty side) => new Clip(name, 0.5f).Along(card, side, (0, 1), (0.25f, 0.02f), (0.5f, 1));
    }

    static TidorBlitzPointRewardTooltip RewardList(Component panel)
    {
        const float ListWidth = 960;
        TidorBlitzPointRewardTooltip list = panel.Child<TidorBlitzPointRewardTooltip>("rewards").Hidden();
        list.Veil();
        RectTransform window = list.Box("window", 1020, 400);
        window.Picture(Art.Popup(Tone.Purple), 1020, 400);
        // Ribbon returns the ribbon as a whole, so the text has to be fetched from inside it.
        list.levelText = window.Ribbon("LEVEL 10", 440).GetComponentInChildren<Text>()!;
        RectTransform view = window.Box("view", ListWidth, 290).At(0, -20);
        // Cuts off the steps that reach beyond the view while the list is scrolled sideways.
        view.Add<ClipRect>();
        list.listView = view.List<RecyclerListView>(ListWidth, 290, 0, sideways: true);
        // One margin is a step wide, which leaves room for one more cell beside the listed ones;
        // refRewardItemTail is built to the same width.
        list.listView.margin = new(0, 0, 0, StepWidth);
        list.refRewardItem = Step(view);
        list.refRewardItemTail = Step(view);
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 12).Click(list.Close);
        list.Animate(new Clip("Open", 0.4f).PopsIn(window));
        return list;
    }

    static TidorBlitzPointRewardItem Step(Component view)
    {
        TidorBlitzPointRewardItem step = view.Item<TidorBlitzPointRewardItem>("step", StepWidth, 290);
        // The bar spans -89 to 45 in a cell that spans -85 to 85. Its right end goes under this
        // step's badge, which begins at 28, and its left end meets the badge of the step before,
        // which ends at -86, so the bars read as one line.
        step.gaugeSlider = step.Gauge(StepWidth - 36, Tone.Teal, 26).At(-22, -104);
        step.guageObject = step.gaugeSlider.SceneObject;
        step.stepText = step.Picture(Art.RoundButton(Tone.Gold, "", 56), 56, 56).At(56, -104).Label("10", 26).At(0, 3);
        step.commonRewardItem = step.RewardItem(96, opens: false, ground: Tone.Blue).At(0, 30);
        // Stands nearly where the common reward does, larger and in another colour. Each of the
        // two has its own toggle for the marks.
        step.bigRewardItem = step.RewardItem(124, 146, opens: false, Tone.Coral).At(0, 36);
        step.commonRewardStateVisibleToggles = [Marks()];
        step.bigRewardStateVisibleToggles = [Marks()];
        return step;

        // Called once for each reward size, because a toggle owns the faces it builds. Collected
        // gets a check, Done a badge with an exclamation mark and InProgress a lock; another
        // status leaves its face empty.
        VisibleToggle Marks() => step.Choice<TidorBlitzPointRewardStatus>((box, status) =>
        {
            if (status == TidorBlitzPointRewardStatus.Collected)
                box.Picture(Art.RoundButton(Tone.Green, "check", 56), 56, 56);
            else if (status == TidorBlitzPointRewardStatus.Done)
                box.Picture(Art.Badge(), 44, 40).Breathing(0.1f, 1).Label("!", 26);
            else if (status == TidorBlitzPointRewardStatus.InProgress)
                box.Icon("locked", 40);
        }).At(52, 104);
    }
}
