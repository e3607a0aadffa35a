/*
 * Assembles the reward view popup out of three layers: the stage with boxes and chests, the items
 * in front of it, and the buttons over both. The bundle's callback makes them in that order, and
 * each helper stores what it builds in fields of the popup. RewardViewBoxes is kept in a local
 * until its Animate has given the popup its animator. The bars come after the content, so that
 * they lie over it.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Nibo.UI;
using Pelmora.Engine;

/// <summary>The dark stage on which boxes and chests are opened.</summary>
public static class RewardViews
{
    const float ButtonY = -262;

    /// <summary>Also fits on a screen that stands upright, where everything is larger.</summary>
    const float RowWidth = 1110;

    public static readonly ContentBundle Bundle = new("popup_rewardview", bundle =>
    {
        RewardViewPopup popup = Template.Ui<RewardViewPopup>();
        RectTransform root = popup.Box("root").Filling();
        // Covers the screen and takes the touches, so that they don't reach what lies behind the
        // popup.
        root.Picture(Art.White(), "night").Filling(-40).Tinted(Color.Hex("050a2ef6")).HitTarget = true;
        RectTransform content = root.Box("content");
        RewardViewBoxes boxes = new(popup, content.Box("stage").LargerIfUpright(1.6f));
        // Grows less than the other layers on an upright screen because the row is so wide: 1110
        // times 1.15 is about 1277, while 1.6 would make it 1776.
        AddItems(popup, content.Box("front", 1280, 720).LargerIfUpright(1.15f));
        AddButtons(popup, content.Box("controls").LargerIfUpright(1.6f));
        popup.uiRoot = root.Box("bars").Filling();
        popup.animator = boxes.Animate();
        // Time enough to read the name of a fish that the player has never seen.
        popup.autoCollectDelay = 2.8f;
        popup.OpensAfterLoading(root, content);
        bundle.Add(popup);
    });

    /// <summary>A sign that no ad can be had just now.</summary>
    internal static SceneObject NoFilmSign(this Component parent, float y)
    {
        // Starts hidden, and the object is handed back so that the caller can keep it and show it
        // when needed.
        Image sign = parent.Picture(Art.Balloon(), 560, 84).Named("no film").At(0, y).Hidden();
        sign.Picture(Art.Icon("clapper-board", 64), 56, 56).At(-232, 4);
        sign.Centred("No video was watched to the end.\nPlease try again in a moment.", 440, 60, 22).At(30, 2).Tinted(Color.Hex("0a2468"));
        sign.Animate(new Clip("Show").Scale(sign, 0.6f, 1, Ease.OutBack));
        return sign.SceneObject;
    }

    static void AddItems(RewardViewPopup popup, RectTransform front)
    {
        popup.itemHolder = front.Box("holder").At(0, 14);
        popup.itemLayoutGroup = popup.itemHolder.Row(0, "items").RectTransform;
        // Keeps the row inside the room. Four items of 276 take 1104 of the 1110 units; a fifth
        // makes 1380, which fits only at about 0.8 of the size.
        ScaleFitter fitter = popup.itemHolder.Add<ScaleFitter>();
        fitter.container = front.Box("room", RowWidth, 400);
        fitter.items.Add(popup.itemLayoutGroup);
        popup.itemPoolRoot = front.Box("item pool");
        popup.rewardItemTemplate = RewardViewItems.Add(front);
        popup.vipBonusBadgePosition = popup.itemHolder.Box("badge").At(310, -100);
        popup.storyView = front.FishStory(820, 250);

        RectTransform label = front.Box("purchase").At(0, 262).Hidden();
        label.Word("THANK YOU!", Tone.Gold, Tone.Purple, 62);
        popup.labelPurchase = label.Animate(new Clip("Show").Fade(label, 0, 1), new Clip("Collect").Fade(label, 1, 0));
    }

    static void AddButtons(RewardViewPopup popup, RectTransform controls)
    {
        RectTransform buttons = controls.Box("buttons");
        // Reaches the controls under buttons. The no-film sign hangs on controls instead, so
        // fading this group leaves it as it is.
        popup.buttonCanvasGroup = buttons.GetComponent<CanvasGroup>()!;
        popup.collectButton = buttons.Button("COLLECT", Tone.Green, 280).At(0, ButtonY).Click(popup.Collect);
        // Appearing moves the button into a new holder that takes over its position, and sets the
        // button itself to 0, 0. The button must therefore be placed before this call; a later At
        // would count from the holder.
        popup.collectButtonShowAnimation = popup.collectButton.Appearing();
        popup.closeButton = buttons.RoundButton("close", Tone.Red, 64).At(290, 210).OnBackKey(popup.OnCloseClick).Hidden();
        popup.infoButton = buttons.RoundButton("info", Tone.Blue, 64).At(-290, 210).Click(popup.OnInfoButtonClick).Hidden();
        popup.openButtonToggle = buttons.Choice<RewardViewPopup.OpenButtonType>((box, kind) => AddOpenButton(popup, box, kind)).At(0, -226).Hidden();
        popup.openButtonToggle.Breathing(0.04f, 1.4f);
        popup.noAdsObject = controls.NoFilmSign(-310);
    }

    /// <summary>
    /// Runs for each kind of open button and fills that kind's box. A kind added to the enum would
    /// land in the default branch and overwrite buyOpenButton and openPriceText, so it needs a case
    /// of its own.
    /// </summary>
    static void AddOpenButton(RewardViewPopup popup, RectTransform box, RewardViewPopup.OpenButtonType kind)
    {
        switch (kind)
        {
            case RewardViewPopup.OpenButtonType.NormalButton:
                popup.normalOpenButton = box.Button("OPEN ANOTHER", Tone.Green, 340);
                popup.openCountText = box.CountBadge(160, 32);
                break;
            case RewardViewPopup.OpenButtonType.AdsButton:
                box.Title("ONE MORE CHEST", 32).At(0, 62);
                popup.adsOpenButton = box.Button("WATCH AND OPEN", Tone.Purple, 360).Add<AdsRewardButton>();
                box.Picture(Art.Icon("clapper-board", 64), 68, 68).At(-180, 10).Swaying(8, 1.6f);
                break;
            default:
                popup.buyOpenButton = box.Button("$99.99", Tone.Green, 260);
                // The price is written into the button's own caption; true lets the search find it
                // even while it is inactive.
                popup.openPriceText = popup.buyOpenButton.GetComponentInChildren<Text>(true)!;
                box.Title("ONE MORE CHEST", 32).At(0, 62);
                break;
        }
    }
}
