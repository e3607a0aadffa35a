namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Nibo.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>What a screen needs to show rewards and hand them over.</summary>
public static class RewardParts
{
    internal static readonly Color WarmLight = Color.Hex("ffd98a");

    extension(Component parent)
    {
        /// <summary>An item for any kind of reward: its picture over its value.</summary>
        /// <param name="size">Of the picture. The item is a third higher.</param>
        /// <param name="width">Values in words need about twice the size.</param>
        /// <param name="opens">Unseen until it gets "Open", and gone after "Collect", as a collector has it.</param>
        /// <param name="ground">The colour of a card behind it; without one it stands in its own light.</param>
        public SimpleRewardItem RewardItem(float size = 120, float width = 0, bool opens = true, Tone? ground = null)
        {
            width = width > 0 ? width : size * 1.25f;
            float height = size * 1.34f;
            SimpleRewardItem item = parent.Child<SimpleRewardItem>("reward").Sized(width, height);
            RectTransform body = item.Box("body", width, height);
            Image back = ground is { } tone ? body.Picture(Art.Panel(tone), width + 10, height + 18) : body.Glow(WarmLight, size * 1.8f).At(0, size * 0.17f);
            item.bg = back.SceneObject;
            item.startPosTransform = body.Box("icons", size, size).At(0, size * 0.17f);
            AddIcons(item, item.startPosTransform, size);
            AddValue(item, body.Box("value", width, size * 0.32f).At(0, -size * 0.5f));
            if (!opens)
                return item;
            item.animator = item.Animate(
                new Clip("Wait", 0.1f).Fade(body, 0, 0),
                new Clip(SimpleRewardItemCollector.TRIGGER_OPEN, 0.45f).Scale(body, 0.2f, 1, Ease.OutBack).Fade(body, 0, 1, end: 0.12f).Then("Idle"),
                new Clip("Idle", 2.2f).Pulse(item.startPosTransform, 1.06f).Loops(),
                new Clip(SimpleRewardItemCollector.TRIGGER_COLLECT, 0.55f).Pulse(body, 1.2f, 0, 0.4f).Fade(body, 1, 0, start: 0.3f));
            return item;
        }

        /// <summary>One emblem for each VIP class, named after it.</summary>
        public VisibleToggle VipEmblems(float size) => parent.Choice<VipClassType>((box, kind) => box.Picture(Art.Vip((int)kind, size), size, size));

        /// <summary>A number in gold that code, or its own showing, counts up.</summary>
        public SetNumberPlayerTM Counter(string widest, float size, float width, float seconds = 0.6f)
        {
            SetNumberPlayerTM counter = parent.Styled(widest, size, Fonts.Title, Fonts.Gold).Sized(width, size * 1.25f).Add<SetNumberPlayerTM>();
            counter.text = counter.GetComponent<StyledText>();
            counter.duration = seconds;
            return counter;
        }

        /// <summary>Claimed coins that spring up here and fly to a counter.</summary>
        /// <param name="screen">As large as the screen, for a borrowed top bar.</param>
        public CoinCollectedEffect CoinCollected(RectTransform screen, float size = 56)
        {
            CoinCollectedEffect effect = parent.Child<CoinCollectedEffect>("collected coins");
            RectTransform body = effect.Box("body");
            body.Glow(WarmLight, size * 6);
            body.Picture(Art.Plate(), size * 4, size * 1.5f);
            effect.rewardCoinText = body.Number("999.9M", size).At(0, 2, size * 3.3f, size * 1.2f);
            RectTransform burst = effect.Box("burst").Hidden();
            burst.Burst(18, 700);
            burst.Sound(Sounds.CoinShower).triggerType = AudioTriggerType.OnEnable;
            effect.rootTransform = screen;
            effect.rewardStartPosTransform = body;
            effect.coinEffectAnimation = effect.Animate(
                new Clip("Wait", 0.1f).Fade(body, 0, 0).Hide(burst),
                new Clip("Collected", 1.9f).Show(burst).Scale(body, 0.3f, 1, Ease.OutBack, 0, 0.3f)
                    .Along(body, AnimatedProperty.Alpha, (0, 0), (0.1f, 1), (1.2f, 1), (1.5f, 0)).Then("Wait")).Playing("Collected");
            return effect;
        }

        internal StyledText Styled(string words, float size, Font font, TextStyle style)
        {
            StyledText text = parent.Child<StyledText>("text");
            text.Content = words;
            text.Font = font;
            text.Style = style;
            text.FontSize = size;
            text.Wrap = false;
            text.HitTarget = false;
            return text;
        }
    }

    /// <summary>Lets a popup or panel hand over rewards. Call it last, so that the borrowed bars lie over everything.</summary>
    /// <param name="screen">As large as the screen: the popup itself, usually.</param>
    /// <param name="layout">A row or grid for the items.</param>
    /// <param name="items">One for all rewards, or one for each skin index.</param>
    public static SimpleRewardItemCollector Collector(this Component screen, Component layout, params SimpleRewardItem[] items)
    {
        SimpleRewardItemCollector collector = screen.Box("collector").Filling().Add<SimpleRewardItemCollector>();
        collector.itemPoolRoot = collector.Box("item pool");
        collector.uiRoot = collector.Box("bars").Filling();
        collector.layoutGroup = layout.RectTransform;
        collector.rewardItemType = items.Length == 1 ? ItemType.Single : ItemType.Multiple;
        collector.itemRef = items[0];
        collector.itemRefList.items = items;
        collector.openSfx = collector.Sound(Sounds.Pop);
        collector.openSoundType = OpenSoundType.PlayPerItem;
        collector.openInterval = 0.18f;
        foreach (SimpleRewardItem item in items)
            item.Hidden();
        return collector;
    }

    /// <summary>Lets a popup that loads first spring open with its root, once that shows.</summary>
    /// <param name="content">What grows; the rest of the root only fades.</param>
    public static void OpensAfterLoading(this PreLoadingPopup popup, RectTransform root, RectTransform content)
    {
        popup.root = root.SceneObject;
        popup.canvasGroup = root.GetComponent<CanvasGroup>();
        PopupAnimator opener = popup.Add<PopupAnimator>();
        opener.animator = root.Animate(
            new Clip("Open", 0.35f).Scale(content, 0.7f, 1, Ease.OutBack).Fade(root, 0, 1, end: 0.15f),
            new Clip("Close", 0.2f).Scale(content, 1, 0.8f, Ease.InBack).Fade(root, 1, 0));
        opener.onCloseState.Bind(popup.Sound(Sounds.PopupClose), nameof(SoundPlayer.Play));
        root.Sound(Sounds.PopupOpen).triggerType = AudioTriggerType.OnEnable;
    }

    /// <summary>A button that isn't seen until the returned animation is played, and then keeps asking to be pressed.</summary>
    public static AnimatorParser Appearing(this Button button)
    {
        RectTransform holder = button.Transform.Parent!.Box("appearing", 0, 0);
        holder.AnchoredPosition = button.RectTransform.AnchoredPosition;
        button.Transform.SetParent(holder, false);
        button.At(0, 0);
        return holder.Animate(
            new Clip("Wait", 0.1f).Scale(holder, 0, 0),
            new Clip("Show", 0.35f).Scale(holder, 0.2f, 1, Ease.OutBack).Then("Idle"),
            new Clip("Idle", 1.4f).Pulse(holder, 1.06f).Loops(),
            new Clip("Hide", 0.2f).Scale(holder, 1, 0, Ease.InBack)).Playing("Show");
    }

    static void AddIcons(SimpleRewardItem item, Component icons, float size)
    {
        float drawn = size > 128 ? 200 : 128;
        item.coin = Icon(RewardType.coin);
        item.coin.SetActive(true);
        item.random = Icon(RewardType.rand);
        item.pearl = Icon(RewardType.pearl);
        item.ticket = Icon(RewardType.ticket);
        item.golden = Icon(RewardType.golden);
        item.obsidian = Icon(RewardType.obsidian);
        item.xpBooster = Icon(RewardType.xp_booster);
        item.pearlBooster = Icon(RewardType.pearl_booster);
        item.silverPickaxe = Icon(RewardType.s_pickaxe);
        item.goldPickaxe = Icon(RewardType.g_pickaxe);
        item.weeklyPoint = Icon(RewardType.weekly_point);
        item.coinGoldPickaxe = Icon(RewardType.coin_g_pickaxe);
        item.coinSilverPickaxe = Icon(RewardType.coin_s_pickaxe);
        item.mpPoint = Icon(RewardType.mp_point);
        item.mpPointBoost = Icon(RewardType.mp_point_boost);
        item.blitzPoint = Icon(RewardType.blitz_point);
        item.vipClassVisibleToggle = icons.VipEmblems(drawn).Scaled(size / drawn).Hidden();
        item.vipClass = item.vipClassVisibleToggle.SceneObject;

        FishRewardDisplay fish = item.fishRewardDisplay = Icon(RewardType.fish).AddComponent<FishRewardDisplay>();
        fish.fishImage = fish.GetComponent<Image>();
        fish.baseFishImageSize = size;
        fish.fishImageSizeMuitiples = [0.85f, 1, 1.1f];

        SceneObject Icon(RewardType kind) => icons.Picture(RewardArt.Icon(kind, drawn), size, size).Named($"{kind}").Hidden().SceneObject;
    }

    static void AddValue(SimpleRewardItem item, RectTransform line)
    {
        float width = line.Size.X;
        float height = line.Size.Y;
        line.Picture(Art.Pill(), width, height).PixelsPerUnitMultiplier = 48 / height;
        item.valueText = line.Number("1M", height * 0.72f).At(0, 1, width - height * 0.6f, height * 0.9f);
        item.starValueIcon = line.Picture(SeaParts.Heart, height, height).At(-width / 2 + height * 0.2f, 1).Hidden().SceneObject;
        item.coinValueIcon = line.Picture(Art.Coin(), height, height).At(-width / 2 + height * 0.2f, 1).Hidden().SceneObject;
        item.additionalValueText = line.Label("x1", height * 0.8f).At(height * 1.1f, height * 0.95f, height * 1.8f, height).Hidden();
        item.additionalValueContainer = item.additionalValueText.SceneObject;
    }
}
