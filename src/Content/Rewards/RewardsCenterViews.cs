/*
 * Builds the rewards center and the popup that explains its chests. Center puts four cards in a
 * row, each made by Card and then given its own button and extras. A card that waits for time gets
 * a TimeButton, one that is paid for with chests a StackButton. Both of these switch between a
 * waiting and a ready box through clips from Change, and Animate hands the clips to the button. On
 * each card the treasure picture and the button below it call the same Collect.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The treasury in the wreck: a card for each thing that can be collected.</summary>
public static class RewardsCenterViews
{
    const float Width = 1240;
    const float Height = 570;
    /// <summary>
    /// Four cards and three gaps of 12 take 1172 of the window's 1240 units, which leaves 34 on
    /// either side.
    /// </summary>
    const float CardWidth = 284;
    const float CardHeight = 440;
    const float ButtonY = -164;

    public static readonly ContentBundle Center = new("popup_rewardscenter", bundle =>
    {
        RewardsCenterPopup popup = Template.Ui<RewardsCenterPopup>();
        RectTransform root = popup.Box("root").Filling();
        root.Shade();
        RectTransform content = root.Box("content").At(0, -40);
        Image window = content.SceneWindow(popup, "REWARDS", Scenery.Wreck, Width, Height);
        window.RoundButton("info", Tone.Blue, 64).Pinned(Side.TopLeft, -14, 14).Click(popup.OpenInfo);
        HorizontalLayout row = window.Row(12, "cards").At(0, -14);
        popup.chestOpener = popup.Add<ChestOpener>();
        // The order here is the order in the row, since each call adds its card as it runs. Only
        // the free coins need root: their effect wants something as large as the screen.
        popup.contentPanels = [FreeCoins(row, root), GoldChest(row), EpicChest(row), Offers(row)];
        popup.OpensAfterLoading(root, content);
        bundle.Add(popup);
    });

    public static readonly ContentBundle Info = new("popup_rewardscenter_info", bundle =>
    {
        RewardsCenterInfoPopup popup = Template.Ui<RewardsCenterInfoPopup>();
        popup.Shade();
        RectTransform content = popup.Box("content").At(0, -16);
        Image window = content.SceneWindow(popup, "CHESTS", Scenery.Trench, 1000, 500);
        window.Title("ONE CHEST LEADS TO THE NEXT", 40).At(0, 160);
        // The 5 is written out here and in the words on the card, while the slots there follow
        // MyRewardsCenter.STACK_COUNT_OF_EPIC_CHEST. Change them together.
        window.Way(290, (Art.Icon("alarm-clock", 160), "FREE ON A TIMER"), (RewardArt.Chest(false, false, 160), "OPEN 5 GOLDEN"), (RewardArt.Chest(true, false, 160), "GET 1 OBSIDIAN"));
        window.Picture(RewardArt.Glass(), 840, 96).At(0, -156)
            .Centred("Free coins and a golden chest come back by themselves. Obsidian chests hold many times more.", 780, 76, 26);
        popup.Opening(content);
        bundle.Add(popup);
    });

    /// <summary>Darkens the screen behind a popup whose opener doesn't, and takes its touches.</summary>
    internal static Image Shade(this Component screen) =>
        screen.Picture(Art.White(), "shade").Filling(-40).Tinted(Color.Hex("030a28dc")).With(shade => shade.HitTarget = true);

    /// <summary>A card whose treasure sleeps, or hops in its own light while it can be had.</summary>
    internal static T Card<T>(Component row, string title, string words, Tone tone, Sprite treasure, bool hopsOnce = false) where T : BaseRewardsCenterContentPanel, new()
    {
        T card = row.Child<T>(title).Sized(CardWidth, CardHeight);
        card.Picture(Art.Panel(tone), CardWidth, CardHeight);
        card.Picture(RewardArt.Glass(), CardWidth - 28, 250).At(0, 28);
        // Made before the treasure, so that the rays lie behind it.
        RectTransform light = card.Box("light").At(0, 50);
        light.Rays(Color.Hex("ffe9a0d0"), 290);
        light.Sparkles(220, 180, 5);
        card.Picture(Art.Shadow(), 200, 44).At(0, -36);
        // The clips move this stand and not the button in it, so the picture and the area to press
        // hop together.
        RectTransform stand = card.Box("treasure").At(0, 54);
        // Without a transition of its own, the button leaves the look of the treasure to the
        // clips.
        card.openButton = stand.PictureButton(treasure).With(button => button.transition = ControlTransition.None);
        card.Title(title, 34).At(0, 184, CardWidth - 36, 44);
        card.Label(words, 20).At(0, -72, CardWidth - 50, 28);
        // The hop is over after 0.55 of the 1.7 seconds and the treasure then rests, so a looped
        // clip gives one hop every 1.7 seconds. The light stays on throughout.
        Clip hop = new Clip("Collectable", 1.7f).Fade(light, 1, 1).Pulse(stand, 1.1f, 0, 0.55f)
            .Along(stand, AnimatedProperty.RotationZ, (0, 0), (0.1f, 6), (0.24f, -6), (0.38f, 4), (0.55f, 0));
        // With hopsOnce the card falls back to Idle after one hop, and its light goes out;
        // otherwise it hops until another clip is played.
        Animator animator = card.Animate(new Clip("Idle", 3).Fade(light, 0, 0).Pulse(stand, 1.03f).Loops(), hopsOnce ? hop.Then("Idle") : hop.Loops());
        card.idleAnimation = animator.Playing("Idle");
        card.collectableAnimation = animator.Playing("Collectable");
        return card;
    }

    static FreeCoinsPanel FreeCoins(Component row, RectTransform screen)
    {
        FreeCoinsPanel card = Card<FreeCoinsPanel>(row, "FREE COINS", "AGAIN AND AGAIN", Tone.Teal, RewardArt.Hoard(200), hopsOnce: true);
        card.openButton.Click(card.Collect);
        card.timeButton = TimeButton(card, "COLLECT", card.Collect);
        // The effect sits on the card, where the coins spring up, but is given the whole screen as
        // its root.
        card.coinCollectedEffect = card.CoinCollected(screen).At(0, 40);
        return card;
    }

    static GoldChestPanel GoldChest(Component row)
    {
        GoldChestPanel card = Card<GoldChestPanel>(row, "GOLDEN CHEST", "FULL OF SURPRISES", Tone.Coral, RewardArt.Chest(false, false, 200));
        card.openButton.Click(card.Collect);
        card.timeButton = TimeButton(card, "OPEN", card.Collect);
        card.countText = card.CountBadge(96, 120);
        // The parent of the text, so that the number and what it stands on can be shown or hidden
        // as one.
        card.countObject = card.countText.Transform.Parent!.SceneObject;
        return card;
    }

    static EpicChestPanel EpicChest(Component row)
    {
        EpicChestPanel card = Card<EpicChestPanel>(row, "OBSIDIAN CHEST", "FOR 5 GOLDEN CHESTS", Tone.Purple, RewardArt.Chest(true, false, 200));
        card.openButton.Click(card.Collect);
        // The slots show what the chest costs, small golden chests, as many as the constant says.
        card.stackButton = StackButton(card, MyRewardsCenter.STACK_COUNT_OF_EPIC_CHEST, RewardArt.Chest(false, false, 64), card.Collect);
        return card;
    }

    static TopDollarBonusPanel Offers(Component row)
    {
        TopDollarBonusPanel card = Card<TopDollarBonusPanel>(row, OfferGame.Title, "FOR 3 OBSIDIAN CHESTS", Tone.Blue, Art.Icon("money-bag", 170));
        card.openButton.Click(card.Collect);
        card.stackButton = StackButton(card, MyRewardsCenter.STACK_COUNT_OF_TOP_DOLLAR_BONUS, RewardArt.Chest(true, false, 64), card.Collect);
        Button button = card.stackButton.collectButton;
        // StackButton writes "OPEN" on each button it makes, so the caption can only be changed
        // afterwards.
        button.Caption().Content = "PLAY";
        // Fades the button alone. The clips of the stack button scale the box around it, so the
        // two animators don't fight over one property.
        Animator pressing = button.Animate(new Clip("Normal", 0.1f).Fade(button, 1, 1), new Clip("Pressed", 0.2f).Fade(button, 1, 0.6f));
        card.collectButtonNormalAnimation = pressing.Playing("Normal");
        card.collectButtonPressedAnimation = pressing.Playing("Pressed");
        return card;
    }

    static RewardsCenterTimeButton TimeButton(Component card, string words, Action collect)
    {
        RewardsCenterTimeButton button = card.Box("time button").At(0, ButtonY + 8).Add<RewardsCenterTimeButton>();
        RectTransform time = button.Box("time");
        time.Countdown(out button.timeRemainingText, size: 32);
        RectTransform ready = button.Box("ready");
        button.collectButton = ready.Button(words, Tone.Green, 240).Click(collect);
        // The two clips of 0.02 seconds set a state at once, for a card that is just being shown;
        // the other two play the change from one state to the other.
        Animate(button, Change("Time", ready, time, 0.02f), Change("Collect", time, ready, 0.02f), Change("TimeToCollect", time, ready), Change("CollectToTime", ready, time));
        return button;
    }

    /// <summary>Slots that fill with a picture, over a button that comes when they are full.</summary>
    internal static RewardsCenterStackButton StackButton(Component card, int slots, Sprite picture, Action collect)
    {
        RewardsCenterStackButton button = card.Box("stack button").At(0, ButtonY).Add<RewardsCenterStackButton>();
        button.stackGauge = button.Row(4, "slots").At(0, 46).Add<RewardsCenterStackGauge>();
        // Needs at least one slot: the next line reads the first animator and would throw on an
        // empty list.
        button.stackGauge.stackAnimators = [.. Enumerable.Range(0, slots).Select(_ => Slot(button.stackGauge, picture))];
        // Taken from the first slot only; the slots are built alike, so its clip is as long as the
        // others.
        button.stackGauge.offToOnAnimation = button.stackGauge.stackAnimators[0].Playing(RewardsCenterStackGauge.OFF_TO_ON_TRIGGER);
        RectTransform waiting = button.Box("waiting").At(0, -12);
        waiting.Label("FILL THE ROW", 24);
        RectTransform ready = button.Box("ready").At(0, -14);
        button.collectButton = ready.Button("OPEN", Tone.Green, 260).Scaled(0.86f).Click(collect);
        button.countText = ready.CountBadge(104, 18);
        // The first two clips set a state at once, the next two play the change, and the last
        // pulses a button that is already there when the row has been filled once more.
        Animate(button, Change("Stack", ready, waiting, 0.02f), Change("Collect", waiting, ready, 0.02f), Change("CollectToStack", ready, waiting),
            Merging(Change("StackToCollect", waiting, ready)), Merging(new Clip("More", 0.4f).Pulse(ready, 1.2f)));
        return button;

        // Adds two calls to a clip, both within its 0.4 seconds. In StackToCollect the ready box
        // appears at 0.15, so OnCountShown comes just before it and OnStackMerged after it.
        Clip Merging(Clip clip) => clip.Call(0.1f, button.OnCountShown).Call(0.3f, button.OnStackMerged);
    }

    /// <summary>
    /// The knob stays as the empty slot and only the picture on it is scaled. The filling clip
    /// drops it from 2.4 to 1, the size that "On" holds, so going on to "On" makes no jump.
    /// </summary>
    static Animator Slot(Component row, Sprite picture)
    {
        RectTransform slot = row.Box("slot", 46, 46);
        slot.Picture(Art.Knob(Tone.Deep), 46, 46);
        Image filled = slot.Picture(picture, 44, 44).At(0, 2);
        return slot.Animate(
            new Clip("Off", 0.1f).Scale(filled, 0, 0),
            new Clip("On", 0.1f).Scale(filled, 1, 1),
            new Clip(RewardsCenterStackGauge.OFF_TO_ON_TRIGGER, 0.4f).Scale(filled, 2.4f, 1, Ease.OutBack));
    }

    /// <summary>
    /// Under 0.1 seconds the boxes are swapped at once. The scale is still set to 1, because an
    /// animated change leaves the box it hides at 0.1. With 0.4 seconds, the old box shrinks until
    /// 0.15, the two are swapped, and the new one grows until the end. The swap is fixed at 0.15,
    /// so an animated change has to last longer than that.
    /// </summary>
    static Clip Change(string name, RectTransform from, RectTransform to, float seconds = 0.4f) => seconds < 0.1f
        ? new Clip(name, seconds).Hide(from).Show(to).Scale(to, 1, 1)
        : new Clip(name, seconds).Scale(from, 1, 0.1f, Ease.InBack, 0, 0.15f).Hide(from, 0.15f).Show(to, 0.15f).Scale(to, 0.1f, 1, Ease.OutBack, 0.15f);

    static void Animate(RewardsCenterButton button, params Clip[] clips)
    {
        button.animator = button.Animate(clips);
        // Keeps the order of the clips, so an index into animations depends on the order in which
        // the caller lists them. The animator must be set first, as each entry plays on it.
        button.animations = [.. clips.Select(clip => button.animator.Playing(clip.Name))];
    }
}
