/*
 * Builds two popup bundles, one for the prizes of a fulfilled mission and of the full weekly
 * gauge, and one that announces the daily missions. The reward popup holds a weekly and a mission
 * panel, both hidden at first, and Clips gives both the same prize row, COLLECT button and basic
 * clips. Mission adds a second window that follows the prizes and closes the popup. Clips also
 * adds parts to the window it is given, so it must run just once per panel.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The popups of a fulfilled daily mission, and of their unlocking.</summary>
public static class DailyRewards
{
    /// <summary>
    /// Measured from the middle of a window: one 460 high ends at -230, so its button is centred 70
    /// above the lower edge.
    /// </summary>
    const float ButtonY = -160;

    public static readonly ContentBundle Reward = new("popup_dailymission_reward", bundle =>
    {
        DailyMissionRewardPopup popup = Template.Ui<DailyMissionRewardPopup>();
        popup.uiRoot = popup.Box("ui").Filling();
        popup.rewardOpenSound = popup.Sound(Sounds.LevelUp);
        popup.itemOpenInterval = 0.45f;
        popup.itemRewardPanel = Mission(popup);

        DailyMissionPointRewardPanel week = popup.pointRewardPanel = popup.uiRoot.Box("week").Filling().Hidden().Add<DailyMissionPointRewardPanel>();
        RectTransform content = week.Box("content").At(-140, 0);
        Image window = content.Scenic("WEEKLY PRIZE!", Scenery.Palace, 860, 460);
        window.Title("THE GAUGE IS FULL", 40).At(0, 140);
        week.collectAnimation = week.Animate(Clips(week, content, window, popup)).Playing("Collect");
        bundle.Add(popup);
    });

    public static readonly ContentBundle Unlock = new("popup_dailyquest_unlock", bundle =>
    {
        DailyQuestUnlockPopup popup = Template.Ui<DailyQuestUnlockPopup>();
        Image window = popup.Stage("DAILY MISSIONS", Scenery.Lagoon, 760, 480);
        window.Rays(MissionParts.Warm, 340).At(0, 70);
        window.Icon("bullseye", 170).At(0, 70).Breathing();
        window.Title("FIVE NEW ONES EVERY DAY!", 40).At(0, -60);
        window.Button("LET'S GO!", Tone.Green, 280).At(0, ButtonY).Click(popup.Close);
        bundle.Add(popup);
    });

    static DailyMissionItemRewardPanel Mission(DailyMissionRewardPopup popup)
    {
        DailyMissionItemRewardPanel panel = popup.uiRoot.Box("mission").Filling().Hidden().Add<DailyMissionItemRewardPanel>();
        RectTransform content = panel.Box("content");
        Image window = content.Scenic("WELL DONE!", Scenery.Lagoon, 760, 460);
        window.Title("MISSION", 40).At(-130, 140);
        panel.stepText = window.Picture(Art.RoundButton(Tone.Coral, "", 64), 64, 64).At(-12, 140).Label("5", 36).At(0, 3);
        window.Title("COMPLETE", 40).At(124, 140);

        RectTransform next = panel.Box("next");
        Image farewell = next.Scenic("WHAT A DAY!", Scenery.Lagoon, 760, 460);
        // The lambda runs for both names and compares with "more", so a change to that name in the
        // list alone would give both boxes the trophy.
        panel.nextTitleVisibleToggle = farewell.Choice(["more", "finished"], (box, name) =>
        {
            box.Rays(MissionParts.Warm, 320);
            box.Icon(name == "more" ? "bullseye" : "trophy", 170).Breathing();
        }).At(0, 66);
        panel.nextMissionText = farewell.Label("You finished all quests for today.", 34).At(0, -66);
        RectTransform holder = farewell.Box("button").At(0, ButtonY);
        panel.continueButtonGroup = holder.Group();
        panel.continueButton = holder.Button("OK", Tone.Green, 260).Click(popup.Close);
        panel.continueText = panel.continueButton.Caption();

        // The shared clips know nothing of the second window, so both are made to hide next and
        // show content here. Without that, a replay after Next would start with the wrong window.
        // Next reports "next" at 0.4 s, just as its pop ends.
        Animator animator = panel.Animate([
            .. Clips(panel, content, window, popup).Select(clip => clip.Hide(next).Show(content)),
            new Clip("Next", 0.5f).Hide(content).Show(next).PopsIn(next).Call(0.4f, nameof(panel.OnAnimationEvent), "next"),
            new Clip("Continue", 0.2f).Hide(content).Fade(next, 1, 0)]);
        panel.collectAnimation = animator.Playing("Collect");
        panel.nextAnimation = animator.Playing("Next");
        panel.continueAnimation = animator.Playing("Continue");
        return panel;
    }

    /// <summary>Adds the row of rewards and its button, and returns how they come and go.</summary>
    static Clip[] Clips(BaseDailyMissionRewardPanel panel, RectTransform content, Image window, DailyMissionRewardPopup popup)
    {
        // The sizes follow from the window: 760 wide gives a glass of 690 and a row limit of 660,
        // and the weekly 860 gives 790 and 760.
        Image glass = window.Glass(window.RectTransform.Size.X - 70, 200).At(0, -6);
        HorizontalLayout row = window.Row(14).At(0, -6);
        row.Add<WidthLimit>().width = glass.RectTransform.Size.X - 30;
        panel.itemCollector = panel.Collector(row, panel.RewardItem(116));
        RectTransform holder = window.Box("button").At(0, ButtonY);
        panel.collectButtonGroup = holder.Group();
        panel.collectButton = holder.Button("COLLECT", Tone.Green, 300).Click(popup.Collect);
        // Open reports "rewardOpen" at 0.1 s, while the window still grows, and "reward" at 0.4 s,
        // when it has its full size. Collect waits 0.4 s and then shrinks the window until 0.65 s,
        // so the clip mustn't become shorter than that.
        return
        [
            new Clip("Open", 0.5f).PopsIn(content).Call(0.1f, nameof(panel.OnAnimationEvent), "rewardOpen").Call(0.4f, nameof(panel.OnAnimationEvent), "reward"),
            new Clip("Collect", 0.7f).PopsOut(content, 0.4f),
        ];
    }
}
