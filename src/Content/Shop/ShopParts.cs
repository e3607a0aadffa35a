namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>What the shop and its offers have in common.</summary>
static class ShopParts
{
    public static readonly Color Warm = Color.Hex("ffd98a");
    public static readonly Color Pale = Color.Hex("cfe6ff");

    extension(Component parent)
    {
        /// <summary>An amount that holds no longer.</summary>
        public Text Struck(string widest, float size, float lineWidth)
        {
            Text text = parent.Label(widest, size).Tinted(Pale);
            text.Picture(Art.White(), lineWidth, 3).Tinted(Color.Hex("ff3b4a")).Turned(4);
            return text;
        }

        /// <summary>A seal that tells how many percent more there are.</summary>
        public Image MoreSeal(Tone tone, float size, out Text percent)
        {
            Image seal = parent.Picture(ShopArt.Seal(tone, size), "more").Swaying(7, 1.8f);
            percent = seal.Number("400%", size * 0.28f).At(0, size * 0.08f, size * 0.68f, size * 0.36f);
            seal.Label("MORE", size * 0.17f).At(0, -size * 0.16f);
            return seal;
        }

        public Button PriceButton(Tone tone, float width, float size, out Text price)
        {
            Button button = parent.Button("$99.99", tone, width);
            price = button.GetComponentInChildren<Text>()!;
            price.FontSize = size;
            return button;
        }

        /// <param name="slot">The first is red, the second purple.</param>
        /// <param name="isChosen">In the shop a coupon has a time, can be chosen, and leaves an empty place.</param>
        public CouponPreset CouponSlot(int slot, bool isChosen)
        {
            const float Width = 290, Height = 104;
            CouponPreset preset = parent.Child<CouponPreset>("coupon").Sized(Width, Height);
            Image light = preset.Glow(Warm).Sized(Width * 1.6f, Height * 2.2f);
            RectTransform held = preset.Box("held", Width, Height);
            Image paper = held.Picture(ShopArt.Coupon(slot == 0 ? Tone.Red : Tone.Purple, Width, Height));
            preset.bonusText = held.Number("100%", 42).At(-40, 16, 120, 50);
            held.Label("MORE\nCOINS", 18).At(58, 16);
            float targetY = isChosen ? -19 : -22;
            preset.targetAllText = held.Label("FOR ANY PURCHASE", 18).At(0, targetY, 220, 24);
            preset.targetAboveText = held.Label("", 18).At(0, targetY, 220, 24);
            Image count = held.Picture(Art.Badge(Tone.Gold), 40, 38).At(Width / 2 - 16, Height / 2 - 12);
            preset.countContainer = count.SceneObject;
            preset.countText = count.Label("9", 21).At(0, 1, 30, 26);
            if (!isChosen)
                return preset;
            held.Countdown(out preset.timeText, "6DAYS LEFT", 15).At(0, -Height / 2 + 6);
            paper.HitTarget = true;
            preset.button = paper.Add<Button>();
            preset.button.transition = ControlTransition.None;
            Image tick = held.Picture(Art.RoundButton(Tone.Green, "check", 44)).At(-Width / 2 + 20, Height / 2 - 14);
            Image empty = preset.Picture(ShopArt.Coupon(Tone.Deep, Width, Height), "empty").Tinted(Color.Hex("ffffff70"));
            empty.Label("NO COUPON", 22).Tinted(Color.Hex("cfe6ff99"));
            preset.animator = preset.Animate(
                new Clip(nameof(CouponPresetState.Empty), 0.1f).Show(empty).Hide(held).Hide(light),
                new Clip(nameof(CouponPresetState.Off), 0.15f).Hide(empty).Show(held).Hide(light).Hide(tick).Scale(held, 0.92f, 0.92f),
                new Clip(nameof(CouponPresetState.On), 0.35f).Hide(empty).Show(held).Show(light).Show(tick).Pulse(held, 1.12f));
            return preset;
        }
    }

    /// <summary>Plays for a part that has something to add: it jumps out, or just stands there.</summary>
    public static (AnimatorParser Apply, AnimatorParser Show) Applying(this Component panel, Component part)
    {
        Animator moving = panel.Animate(new Clip("Show", 0.1f).Scale(part, 1, 1), new Clip("Apply", 0.5f).Pulse(part, 1.28f));
        return (moving.Playing("Apply"), moving.Playing("Show"));
    }

    /// <summary>A window that stays unseen until its picture has come from the server and its animator gets "Open".</summary>
    /// <param name="look">Headline, coins and layout to make do with when no picture comes.</param>
    /// <param name="dim">How dark it makes the screen behind it by itself.</param>
    /// <param name="onOpen">A method of the popup for the opening to call.</param>
    public static RectTransform PictureWindow(
        this PopupBehaviour popup, OfferPictures.Look look, float dim, Action? onOpen, out ImageLoader loader, out Animator animator)
    {
        const float width = OfferPictures.Width, height = OfferPictures.Height;
        RectTransform all = popup.Box("all").Filling(), shown = all.Box("shown").Filling();
        // The queue lets touches through beside these popups, and the lobby behind must not take them.
        shown.Picture(Art.White(), "dim").Filling(-400).Tinted(new Color(0, 0.01f, 0.08f, dim)).HitTarget = true;
        RectTransform content = shown.Box("content", width, height);
        RectTransform window = content.Box("window", width, height).LargerIfUpright(1200 / width);
        window.Rays(Color.Hex("ffd98a50"), width * 1.3f);
        Image ground = window.Picture(Art.Popup(look.Color), width - 64, height - 84).Named("ground without picture");
        ground.Rays(Warm, 520).At(-look.Side * OfferPictures.HeroX, -10);
        ground.Picture(ShopArt.Pack(look.Pack, 184), 330, 330).At(-look.Side * OfferPictures.HeroX, -20);
        ground.Title(look.Headline, 54).At(look.Side * OfferPictures.WordsX, 160, 400, 70);
        loader = window.Picture(Art.White(), "picture").Filling().Tinted(Color.Clear).Add<ImageLoader>();
        loader.image = loader.GetComponent<Image>();
        loader.image!.Type = ImageType.Simple;
        loader.useCache = true;
        window.Sparkles(width - 80, height - 80, 7);
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 2, -8).Click(popup.Close);

        Clip open = new Clip(OfferPopup.ANIM_OPEN, 0.45f).Scale(content, 0.5f, 1, Ease.OutBack).Fade(shown, 0, 1, end: 0.18f);
        animator = popup.Animate(
            new Clip("Wait", 0.1f).Fade(shown, 0, 0).Scale(content, 0.01f, 0.01f),
            onOpen is null ? open : open.Call(0.02f, onOpen),
            new Clip(OfferPopup.ANIM_CLOSE, 0.22f).Scale(content, 1, 0.7f, Ease.InBack).Fade(shown, 1, 0));
        PopupAnimator closer = popup.Add<PopupAnimator>();
        closer.playOnEnable = false;
        closer.animator = all.Animate(new Clip("Open", 0.1f).Fade(all, 1, 1).Scale(all, 1, 1), new Clip("Close", 0.2f).Fade(all, 1, 0).Scale(all, 1, 0.9f));
        closer.onCloseState.Bind(popup.Sound(Sounds.PopupClose), nameof(SlotGame.Sound.SoundPlayer.Play));
        return window;
    }
}
