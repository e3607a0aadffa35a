/*
 * Builds the popups that hand out or list rewards of the mission pass, and the one that announces
 * a new pass level. Each bundle holds a delegate that makes a popup from its template, lays out
 * its parts, ties its buttons to the popup's own methods and adds it to the bundle at the end. The
 * reward popups fill their fields with collectors, item patterns and named animations, and leave
 * it to the popup to decide what to show and when. Blue stands for free rewards and purple for
 * those of the pass.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The popups that show rewards of the pass and of the point event.</summary>
public static class PassRewards
{
    /// <summary>
    /// One popup serves several occasions, which differ in the ribbon at the top.
    /// </summary>
    public static readonly ContentBundle Reward = new("popup_missionpassreward", bundle =>
    {
        MissionPassRewardPopup popup = Template.Ui<MissionPassRewardPopup>();
        RectTransform content = popup.Box("stage").At(0, -14).LargerIfUpright(1.15f).Box("content");
        content.Rays(MissionParts.Warm, 900);
        RectTransform titles = content.Box("titles").At(0, 226);
        // Indexed by the number of the TitleType, so the order must follow the enum. A type
        // numbered 4 or more would throw while the popup is being built.
        string[] names = ["FREE REWARDS", "PASS REWARDS", "BLITZ REWARD", "MISSION CLEARED!"];
        // The ribbons lie on top of one another. Each is stored with its type, so the popup can
        // find the right one without relying on the order.
        popup.titleInfoList = [.. Enum.GetValues<MissionPassRewardPopup.TitleType>().Select(type => new MissionPassRewardPopup.TitleInfo
        {
            type = type,
            view = titles.Ribbon(names[(int)type], 600).SceneObject,
        })];
        content.Sparkles(900, 360, 14);
        // The cells are 144 by 180 and the items put into them 112 by 130, which leaves a margin
        // around each item.
        popup.rewardGrid = content.Grid(144, 180, MissionPassRewardPopup.REWARD_GRID_ROW_COUNT, 14).At(0, 0);
        popup.collectButton = content.Button("COLLECT", Tone.Green, 300).At(0, -250).Click(popup.CollectAll);
        popup.benefitButton = content.Button("SEE ALL", Tone.Blue, 200).At(340, -250).Click(popup.OpenSeeMorePopup);
        // The two item patterns are told apart by position: blue comes first and purple second.
        // Swapping them would swap the colours of the rewards.
        popup.rewardItemCollector = popup.Collector(popup.rewardGrid, popup.RewardItem(112, 130, ground: Tone.Blue), popup.RewardItem(112, 130, ground: Tone.Purple));
        popup.rewardItemCollector.openInterval = 0.1f;
        // Wait holds the content at zero alpha, so nothing is seen before Open plays. Collect
        // starts to close at 0.4 of 0.7 seconds, which leaves the first part for the rewards to
        // fly off.
        Animator animator = popup.Animate(
            new Clip("Wait", 0.1f).Fade(content, 0, 0), new Clip("Open", 0.4f).PopsIn(content), new Clip("Collect", 0.7f).PopsOut(content, 0.4f));
        popup.openAnimation = animator.Playing("Open");
        popup.collectAnimation = animator.Playing("Collect");
        popup.commonSound = popup.Sound(Sounds.Collect);
        popup.missionClearSound = popup.Sound(Sounds.LevelUp);
        bundle.Add(popup);
    });

    /// <summary>
    /// Sets the free rewards, which can be collected now, above those that a pass would add. Lane
    /// builds both halves, so they keep the same layout.
    /// </summary>
    public static readonly ContentBundle FreeReward = new("popup_missionpassfreereward", bundle =>
    {
        MissionPassFreeRewardPopup popup = Template.Ui<MissionPassFreeRewardPopup>();
        Image window = popup.Stage("", Scenery.Palace, 1100, 620);
        RectTransform title = window.Box("title").Pinned(Side.Top);
        title.Ribbon("YOUR REWARDS", 560);
        RectTransform free = window.Box("free").At(0, 128);
        RectTransform bonus = window.Box("bonus").At(0, -150);
        (popup.freeRewardItemContainer, popup.freeBenefitButton) = Lane(free, "READY NOW", Tone.Blue, popup.OpenFreeSeeMorePopup);
        (popup.bonusRewardItemContainer, popup.bonusBenefitButton) = Lane(bonus, "WITH A PASS, THESE TOO", Tone.Purple, popup.OpenBonusSeeMorePopup);
        // CollectAll is tied to the button in the free lane, while the button in the bonus lane
        // opens the purchase popup.
        popup.collectButton = free.Button("COLLECT", Tone.Green, 260).At(0, -92).Click(popup.CollectAll);
        popup.unlockButton = bonus.Button("UNLOCK THE PASS", Tone.Gold, 340).At(0, -92).Click(popup.OpenPurchasePopup);

        // The counters that the rewards fly to come in its place.
        Animator animator = window.Animate(
            new Clip("Open", 0.6f).PopsIn(bonus, 0.2f), new Clip("Collect", 0.4f).Fade(bonus, 1, 0.25f).Fade(title, 1, 0).Pulse(free, 1.05f));
        // Open brings in the bonus lane alone, after 0.2 seconds, so the free rewards are seen
        // first. Collect fades out the title, dims the bonus lane to a quarter and pulses the free
        // lane.
        popup.openAnimation = animator.Playing("Open");
        popup.collectFreeAnimation = animator.Playing("Collect");
        popup.commonSound = popup.Sound(Sounds.Collect);
        bundle.Add(popup);

        (SimpleRewardItemCollector, Button) Lane(RectTransform lane, string title, Tone tone, Action seeMore)
        {
            // The glass comes first so that the title, the items and the button lie over it.
            // Places are relative to the lane, which lets the same numbers serve both halves.
            lane.Glass(1020, 220).At(0, 14);
            lane.Title(title, 26).At(0, 102);
            // The row is both the layout and the parent of the rewards, and the tone colours the
            // ground of each item.
            SimpleRewardItemCollector collector = popup.Collector(lane.Row(26).At(0, 18), popup.RewardItem(84, 108, ground: tone));
            collector.openInterval = 0.08f;
            // The collector comes first and the button second, in the order in which the callers
            // above take the pair apart.
            return (collector, lane.Button("SEE ALL", Tone.Blue, 190).Scaled(0.8f).At(410, -92).Click(seeMore));
        }
    });

    /// <summary>
    /// Lists rewards without handing them out: the items are made with opens set to false, and
    /// there is no button to collect them.
    /// </summary>
    public static readonly ContentBundle SeeMore = new("popup_missionpassseemore", bundle =>
    {
        MissionPassSeeMorePopup popup = Template.Ui<MissionPassSeeMorePopup>();
        Image window = popup.Stage("", Scenery.Palace, 1060, 580);
        // The three ribbons share one place and all start hidden, so no title is seen until the
        // popup turns one on.
        popup.titleFreePass = window.Ribbon("FREE REWARDS", 560).Hidden().SceneObject;
        popup.titleMissionPass = window.Ribbon("ALL REWARDS", 560).Hidden().SceneObject;
        popup.titleMissionPassBenefit = window.Ribbon("PASS REWARDS", 560).Hidden().SceneObject;
        popup.rewardItemRoot = window.RewardShelf(980, 470);
        // These two items are hidden and differ only in colour, one for each kind of reward on the
        // shelf.
        popup.freeRewardItemRef = window.RewardItem(92, 116, opens: false, Tone.Blue).Hidden();
        popup.bonusRewardItemRef = window.RewardItem(92, 116, opens: false, Tone.Purple).Hidden();
        bundle.Add(popup);
    });

    public static readonly ContentBundle LevelUp = new("popup_missionpass_levelup", bundle =>
    {
        MissionPassLevelUpPopup popup = Template.Ui<MissionPassLevelUpPopup>();
        RectTransform content = popup.Box("content");
        content.Rays(MissionParts.Warm, 800).At(0, 10);
        content.Sparkles(600, 400, 24);
        RectTransform medal = content.Box("medal").At(0, 10);
        // LevelLook makes the medal's level display, returns the toggle that controls it and hands
        // out its text. That text also becomes messageText, so the message is written on the medal
        // itself.
        popup.levelVisibleToggle = medal.Picture(Art.RoundButton(Tone.Gold, "", 240), 240, 240).LevelLook(240, out Text level);
        popup.messageText = level;
        content.Box("title").At(0, 190).Ribbon("PASS LEVEL UP!", 560);
        popup.okButton = content.Button("OK", Tone.Green, 240).At(0, -190);
        // The medal has an animator of its own and pops in from 0.2 to 0.5 seconds, a little after
        // the clip starts.
        popup.openAnimation = medal.Animate(new Clip("Open", 0.7f).PopsIn(medal, 0.2f, 0.5f)).Playing("Open");
        // The sound is bound to the object being enabled, so it plays when the popup appears and
        // needs no call.
        popup.Sound(Sounds.LevelUp).triggerType = AudioTriggerType.OnEnable;
        popup.Opening(content);
        bundle.Add(popup);
    });
}
