/*
 * Builds the small windows around a sea: the offer of an own sea, the arrival of a new one, a star
 * won, the collected fish, and the captain's mission talk with its banner. The four bundle fields
 * each hold a callback that makes a popup from its template, draws its pieces, stores them in the
 * popup's fields and adds it to the bundle last. Mission and Banner need a SeaPlan, so they are
 * methods that return what they build. New and Clear share Celebration, and Clear draws its stars
 * with AddStar.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The small popups about seas and their stories.</summary>
public static class SeaPopups
{
    public static readonly ContentBundle Unlock = new("popup_unlocksea", bundle =>
    {
        UnlockSeaPopup popup = Template.Ui<UnlockSeaPopup>();
        Image window = popup.Window("YOUR OWN SEA!", 820, 500);
        RectTransform view = window.Picture(RewardArt.Scene(Scenery.Reef, 740, 250, 0.1f)).At(0, 55).RectTransform;
        // The index spreads the three fish: x is -20, 115 and 250, while y alternates between -35
        // and 35. The last argument grows with it too, so they don't float in step.
        foreach ((int i, int id) in ((int[])[18, 2, 8]).Index())
            view.Picture(SeaParts.Fish(id)).At(-20 + i * 135, i % 2 * 70 - 35).Scaled(0.85f).Floating(8, 2.4f + i * 0.4f);
        GuideFigure.PutInto(view.Box("captain").At(-240, 5).Scaled(0.85f)).initialAnimation = GuideFigure.Talk;
        window.Words("Ahoy again, sailor! I have a reef that needs a keeper, and your first fish is on me.", 700, 70, 25).At(0, -108);
        window.Button("CHECK IT OUT", Tone.Green, 320).At(0, -188).Click(popup.OnCheckItOutButtonClicked);
        bundle.Add(popup);
    });

    public static readonly ContentBundle New = new("popup_newsea", bundle =>
    {
        NewSeaPopup popup = Template.Ui<NewSeaPopup>();
        RectTransform content = Celebration(popup);
        content.Headline("A NEW SEA!", "ffe052", "1156c2", 600, 130).At(0, 240);
        // The box itself floats, so a thumbnail put into it later moves along without an animation
        // of its own.
        popup.thumbnailRoot = content.Box("thumbnail").At(0, 20).Floating(6).SceneObject;
        popup.seaNameText = content.Title("", 44).At(0, -160, 500, 56);
        popup.goButton = content.Button("GO!", Tone.Green, 260).At(0, -245).Click(popup.Go).SceneObject;
        bundle.Add(popup);
    });

    public static readonly ContentBundle Clear = new("popup_seamissionclear", bundle =>
    {
        SeaMissionClearPopup popup = Template.Ui<SeaMissionClearPopup>();
        RectTransform content = Celebration(popup);
        // The order counts: the index of a title is also the index of the star just won. Titles
        // must differ, since Array.IndexOf finds the first match.
        string[] titles = ["FIRST STAR!", "SECOND STAR!", "MISSION CLEARED!"];
        popup.titleVisibleToggle = content.Choice(titles, (box, title) =>
        {
            box.Headline(title, "ffe052", "c9233a", 720, 140).At(0, -130);
            for (int i = 0; i < MyOcean.MAX_STARS; i++)
                AddStar(box, i, Array.IndexOf(titles, title));
        });
        popup.Add<PopupAutoCloser>().duration = 3;
        bundle.Add(popup);
    });

    public static readonly ContentBundle Collection = new("popup_seastorycollection", bundle =>
    {
        SeaStoryCollectionPopup popup = Template.Ui<SeaStoryCollectionPopup>();
        Image window = popup.Window("NEW ARRIVALS", 860, 440, canClose: false);
        popup.content = window.SceneObject;
        window.Picture(Art.Well(Tone.Teal), 690, 190).At(0, 50);
        popup.listView = window.List<RecyclerListView>(670, 180, 0, sideways: true).At(0, 50);
        // GoPrev comes first and GoNext second; the popup gets them as a plain array, so their
        // order is the only thing that tells them apart here.
        popup.arrows =
        [
            window.RoundButton("back", Tone.Blue, 56).At(-372, 50).Click(popup.GoPrev).SceneObject,
            window.RoundButton("next", Tone.Blue, 56).At(372, 50).Click(popup.GoNext).SceneObject,
        ];
        SeaStoryCollectionItem card = popup.refrenceListItem = window.Item<SeaStoryCollectionItem>("card", 160, 170);
        card.thumbnail = card.Box("swim").At(0, 14).Floating(5).Picture(SeaParts.Fish(1));
        card.countText = card.Label("x888", 30).At(0, -68);
        // Width and text offset follow the scale, so a grade is defined by one number: 1.2 gives a
        // width of 222 and an offset of 12.
        card.gradeInfoList = [.. ((float[])[1.05f, 1.2f, 1.35f]).Select(scale => new SeaStoryCollectionItem.GradeInfo { scale = scale, width = 185 * scale, countTextOffsetX = 10 * scale })];
        window.Amount(Art.Fish(3, 64), "8,888", out popup.totalCountText).At(-130, -80);
        popup.collectEffectStartPos = window.Amount(SeaParts.Heart, "8,888", out popup.totalPointText).At(130, -80).Transform;
        popup.collectButton = window.Button("LET THEM IN", Tone.Green, 300).At(0, -158).Click(popup.Collect);
        bundle.Add(popup);
    });

    /// <summary>What a sea's story is about, told by the captain.</summary>
    internal static SeaMissionPopup Mission(SeaPlan plan)
    {
        SeaMissionPopup popup = Template.Ui<SeaMissionPopup>();
        Image window = popup.Window(MySea.MakeName(plan.Id), 880, 520, canClose: false);
        GuideFigure.PutInto(window.Box("captain").At(-292, 60).Scaled(0.88f)).initialAnimation = GuideFigure.Talk;
        window.Picture(Art.Balloon(), 560, 130).At(110, 115).RectTransform.Said(plan.Intro, 24);
        window.Words(plan.Mission, 540, 70, 24).At(110, 0);
        // The foot is a component on the window itself. It gets the reward text, both roots and
        // both buttons by reference; no click handler is attached to the buttons here.
        SeaMissionPopupButton foot = window.Add<SeaMissionPopupButton>();
        RectTransform pay = window.Box("pay").At(0, -95);
        pay.Label("THE STORY PAYS", 26).At(-170, 0);
        pay.Amount(Art.Coin(), "88,888,888", out foot.rewardText, 36).At(110, 0);
        foot.progressRoot = pay.SceneObject;
        // Lies at the same height as the pay box and starts hidden, because the two are
        // alternatives and would overlap if both were shown.
        foot.completeRoot = window.Title("MISSION COMPLETE!", 44).At(0, -95).Hidden().SceneObject;
        foot.detailButton = window.Button("DETAILS", Tone.Blue, 240).At(-135, -190);
        foot.closeButton = window.Button("OK", Tone.Green, 240).At(135, -190);
        return popup;
    }

    internal static SeaMissionBanner Banner(SeaPlan plan)
    {
        SeaMissionBanner banner = Template.Ui<SeaMissionBanner>(112, 112);
        banner.OrbButton(plan.Treasure(), "REPLAY").Click(banner.OnClick).Sparkles(100, 100, 3);
        return banner;
    }

    /// <summary>
    /// Rays and sparkles go in before the caller adds its own pieces to the returned box, which
    /// keeps them behind. The sound starts on enabling, so no caller has to play it.
    /// </summary>
    static RectTransform Celebration(PopupBehaviour popup)
    {
        RectTransform content = popup.Box("content");
        content.Rays(SeaParts.Sunlight.WithAlpha(0.55f), 900);
        content.Sparkles(900, 520, 22);
        popup.Sound(Sounds.LevelUp).triggerType = AudioTriggerType.OnEnable;
        popup.Opening(content);
        return content;
    }

    /// <summary>The newest star drops into its place.</summary>
    static void AddStar(RectTransform parent, int index, int newest)
    {
        // The empty place is drawn in any case. Index 0, 1 and 2 give x -200, 0 and 200, with the
        // middle star 40 higher and the outer ones tilted by 12 and -12; the layout is made for
        // three stars.
        Image place = parent.Picture(Art.Star(Tone.Deep, 190)).At((index - 1) * 200, index == 1 ? 110 : 70).Turned((1 - index) * 12);
        if (index > newest)
            return;
        // A child of its empty place, so it takes over position and tilt and covers it exactly.
        Image star = place.Picture(Art.Star(Tone.Gold, 190), "won");
        // Stars won earlier lie still and only the newest moves. With newest 1, star 0 is plain
        // gold, star 1 drops from 3.5 times its size after 0.4 seconds, and star 2 has already
        // returned as an empty place.
        if (index == newest)
            place.Animate(new Clip("Drop", 1).Fade(star, 0, 1, start: 0.4f, end: 0.55f).Scale(star, 3.5f, 1, Ease.OutBounce, start: 0.4f).Turn(star, 140, 0, start: 0.4f));
    }
}
