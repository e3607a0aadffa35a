/*
 * Builds the item that the reward view shows for one reward. Add makes a shared body with its
 * glow, sparkles and clips, and puts two alternatives inside it: AddThing for ordinary rewards and
 * AddFish for fish. Both write the parts they make into the fields of the item, and the fish side
 * starts hidden. Since the clips move only the body, they serve both sides alike.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>What comes out of a box or chest.</summary>
static class RewardViewItems
{
    const float Width = 276;
    const float PictureSize = 210;

    public static RewardViewItem Add(Component parent)
    {
        RewardViewItem item = parent.Item<RewardViewItem>("item", Width, 400);
        RectTransform body = item.Box("body", Width, 400);
        body.Glow(RewardParts.WarmLight, 420).At(0, 40).Twinkling(0.6f);
        item.effectStartPos = body.Box("middle").At(0, 40);
        AddThing(item, body.Box("thing"));
        AddFish(item, body.Box("fish"));
        body.Sparkles(240, 220, 5).At(0, 50);
        item.anim = item.Animate(
            new Clip("Wait", 0.1f).Fade(body, 0, 0),
            new Clip("Open", 0.55f).Scale(body, 0.15f, 1, Ease.OutBack).Move(body, new(0, -90), Vector2.Zero).Fade(body, 0, 1, end: 0.12f),
            new Clip("Collect", 0.4f).Scale(body, 1, 0.3f, Ease.InBack).Fade(body, 1, 0, start: 0.2f));
        // Plays on the same animator as the other clips, so it has to be taken after the animator
        // is made.
        item.openAnimation = item.anim.Playing("Open");
        return item;
    }

    static void AddThing(RewardViewItem item, RectTransform thing)
    {
        item.notFishItem = thing.SceneObject;
        // The callback runs for each reward type and fills that type's box. VIP points get a
        // second toggle inside theirs, one emblem for each class, which is why a field is set from
        // in here; none keeps an empty box.
        item.rewardVisibleToggle = thing.Choice<RewardType>((box, kind) =>
        {
            if (kind == RewardType.vip_point)
                item.vipClassVisibleToggle = box.VipEmblems(PictureSize);
            else if (kind == RewardType.coin)
                box.Picture(RewardArt.Hoard(260), 240, 240).At(0, 14);
            else if (kind != RewardType.none)
                box.Picture(RewardArt.Icon(kind, PictureSize));
        }).At(0, 40).Floating();
        // The text has 232 by 58 units on a plate 272 wide; wrapping lets a long value go on to a
        // second line instead of running off the plate.
        Text value = item.valueText = thing.Picture(Art.Plate(), Width - 4, 92).At(0, -108).Number("1,000 COINS", 32).At(0, 3, Width - 44, 58);
        value.Wrap = true;

        item.additionalVipPoint = thing.Picture(Art.Pill(Tone.Purple), 220, 46).At(0, -176).RectTransform;
        item.additionalVipClassVisibleToggle = item.additionalVipPoint.VipEmblems(64).At(-100, 2);
        item.additionalVipPointText = item.additionalVipPoint.Label("100", 26).At(18, 1, 160, 34);
    }

    static void AddFish(RewardViewItem item, RectTransform fish)
    {
        item.fishItem = fish.Hidden().SceneObject;
        RectTransform known = fish.Box("known");
        // On shows the bubble with title, model, points and story button; off shows a hoard in
        // their place, for a fish that isn't known.
        item.knownFishToggle = fish.Add<VisibleToggle>();
        item.knownFishToggle.onTarget = known.SceneObject;
        item.knownFishToggle.offTarget = fish.Picture(RewardArt.Hoard(260), 300, 300).At(0, 66).Breathing().SceneObject;

        known.Picture(Art.Bubble(260), 270, 270).At(0, 44).Breathing();
        item.fishTitle = known.Title("Clownfish", 42).At(0, 200, 520, 54);
        item.fishRoot = known.Box("model").At(0, 44);
        item.itemRotator = known.Child<TouchCatcher>("turning").At(0, 44, 260, 220).Add<UIDragRotator>();
        item.itemRotator.resetOnEnd = true;
        known.Amount(SeaParts.Heart, "99,999", out item.fishPointText, 24).At(0, -66);
        item.storyButton = known.RoundButton("info", Tone.Blue, 56).At(128, 134);

        // Hangs on fish and not on known, so the extra coins can be seen whichever way the toggle
        // stands.
        Image plate = fish.Picture(Art.Plate(), 380, 78).At(0, -132);
        plate.Picture(Art.Coin(), 70, 70).At(-168, 3);
        item.fishAdditionalCoin = plate.RectTransform;
        item.fishAdditionalCoinNumberPlayer = plate.Counter("1,000,000", 42, 290, 0.35f).At(18, 3);
        // The very text that the counter writes to; Counter has set it before it returns, so it
        // isn't null here.
        item.fishAdditionalCoinText = item.fishAdditionalCoinNumberPlayer.text!;
    }
}
