/*
 * Checks which of the four mission icons is shown, for how long, and which may take part at all.
 * GiveMissions fills the player's data first, then MakeGroup builds a manager that reads it in
 * Setup and starts turning with Unlock. After that the tests let time pass and ask Shown. With the
 * durations used here a full round of the daily and the event icon lasts about 13 seconds, and the
 * 30 second loops therefore see each participant more than once.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>How the mission icons beside a machine take turns.</summary>
public sealed class MissionIconTests : HudTest
{
    const string Slot = "1012";

    /// <summary>
    /// Opens the daily missions and sets up both kinds for the machine in Slot. A step of 0 means
    /// that no daily mission is left, and hasEvent false gives an empty event list. Progress counts
    /// up to 4, so an eventProgress of 4 is a reached event mission. The seconds say when the daily
    /// mission runs out.
    /// </summary>
    static void GiveMissions(int step = 1, int eventProgress = 1, bool hasEvent = true, int seconds = 900)
    {
        MyInfo.DailyMission.Update(Now, new DailyMissionData { is_unlock = 2, step = step, mission = "spin", curr = 1, all = 4, daily_end_ts = Now + seconds });
        MyInfo.SlotGame.currentSlotID = Slot;
        MyInfo.TidorBlitz.Update(Now, new TidorBlitzData
        {
            mission_end_ts = Now + 900,
            mission = hasEvent ? [new TidorBlitzMissionData { slotid = int.Parse(Slot), mission = "spin", curr = eventProgress, all = 4 }] : [],
        });
        MyInfo.TidorBlitz.FindLatestMissionSpinIndex();
    }

    /// <summary>Its icons are listed in the order of their types, which nothing may rely on.</summary>
    static MissionIconManager MakeGroup(Transform? parent = null)
    {
        MissionIconManager group = Make<MissionIconManager>(made =>
        {
            made.missionIcons = [Icon<MissionPassIcon>(made), Icon<DailyMissionIcon>(made), Icon<ClamHarvestIcon>(made), Icon<TidorBlitzIcon>(made)];
            // An entry without a state is the usual duration. Once the event mission is reached,
            // the daily icon stays 2 seconds instead of 5 and the event's icon 4 instead of 8.
            made.dailyMissionDurations = [new() { duration = 5 }, new() { state = MissionIconManagerState.FullOfTidorBlitz, duration = 2 }];
            made.tidorBlitzDurations = [new() { duration = 8 }, new() { state = MissionIconManagerState.FullOfTidorBlitz, duration = 4 }];
        }, parent);
        group.Setup();
        group.Show(false);
        group.Unlock();
        return group;
    }

    static T Icon<T>(Component group) where T : Component, new() => new SceneObject(typeof(T).Name, group.Transform, rect: true).AddComponent<T>();

    /// <summary>
    /// Also asserts that exactly one icon is opaque and that it is the active one. If no icon is
    /// active the comparison fails too, so a test that goes on has a real type.
    /// </summary>
    static MissionIconType? Shown(MissionIconManager group)
    {
        BaseMissionIcon? active = group.GetActiveMissionIcon();
        Assert.Equal([active], group.MissionIcons.Where(icon => icon.CanvasGroup.alpha == 1));
        return active?.Type;
    }

    [Fact]
    public void Icons_take_turns_and_stay_as_long_as_they_may()
    {
        GiveMissions();
        MissionIconManager group = MakeGroup();
        Assert.Equal(MissionIconType.DailyMission, Shown(group));
        // The daily icon has its 5 seconds: it is there at 4.5 and gone at 6. The event's icon has
        // 8 from then on, so it is still seen at 13 and has given way at 15.
        Host.Run(4.5);
        Assert.Equal(MissionIconType.DailyMission, Shown(group));
        Host.Run(1.5);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));
        Host.Run(7);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));
        Host.Run(2);
        Assert.Equal(MissionIconType.DailyMission, Shown(group));
    }

    [Fact]
    public void An_icon_that_plays_something_keeps_its_time_and_one_that_asks_comes_at_once()
    {
        GiveMissions();
        MissionIconManager group = MakeGroup();
        BaseMissionIcon daily = group.GetIcon(MissionIconType.DailyMission);
        Host.Run(1);
        // A busy icon holds its place, here for 20 seconds instead of 5. When it is released it
        // still has time left, as only 1 second was used up before, so it is there 2 seconds
        // later.
        daily.SetActive(true, false);
        Host.Run(20);
        Assert.Equal(MissionIconType.DailyMission, Shown(group));
        daily.SetActive(false, false);
        Host.Run(2);
        Assert.Equal(MissionIconType.DailyMission, Shown(group));

        BaseMissionIcon blitz = group.GetIcon(MissionIconType.TidorBlitz);
        // With true as the second argument the icon does not wait for its turn but is shown within
        // 0.1 seconds.
        blitz.SetActive(true, true);
        Host.Run(0.1);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));
    }

    /// <summary>
    /// In the last row neither mission exists, but one icon must remain, and that is the daily one.
    /// The names are sorted by enum value, not by when they were seen.
    /// </summary>
    [Theory]
    [InlineData(1, true, "DailyMission TidorBlitz")]
    [InlineData(0, true, "TidorBlitz")]
    [InlineData(1, false, "DailyMission")]
    [InlineData(0, false, "DailyMission")]
    public void Only_missions_that_belong_to_the_machine_take_part(int step, bool hasEvent, string seen)
    {
        GiveMissions(step, hasEvent: hasEvent);
        MissionIconManager group = MakeGroup();
        HashSet<MissionIconType?> shown = [];
        for (int i = 0; i < 30; i++)
        {
            shown.Add(Shown(group));
            Host.Run(1);
        }
        Assert.Equal(seen, string.Join(' ', shown.Order()));
    }

    /// <summary>
    /// "&gt;4&lt;" is the mission's goal between two tags of the styled text. In the last row the
    /// event mission is already at 4 of 4, so there is nothing left to announce.
    /// </summary>
    [Theory]
    [InlineData(1, false, 1, true)]
    [InlineData(0, false, 1, false)]
    [InlineData(0, true, 1, true)]
    [InlineData(0, true, 4, false)]
    public void Only_a_mission_that_is_still_to_be_done_is_told_as_the_next(int step, bool hasEvent, int eventProgress, bool isTold)
    {
        GiveMissions(step, eventProgress, hasEvent);
        MissionIconManager group = MakeGroup();
        Host.Run(1);
        Assert.Equal(isTold, group.MissionIcons.Any(icon => icon.NextMissionText.Content.Contains(">4<")));
    }

    [Fact]
    public void A_reached_event_mission_changes_how_long_icons_stay()
    {
        GiveMissions(eventProgress: 4);
        MissionIconManager group = MakeGroup();
        // The group learns of the reached mission through the icon's update. The daily icon then
        // leaves after 2 seconds, so the event's is there at 2.5, when the usual 5 would not yet
        // be over.
        group.GetIcon(MissionIconType.TidorBlitz).UpdateInfo(false);
        Host.Run(2.5);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));
    }

    [Fact]
    public void The_last_daily_mission_leaves_its_place_to_the_event()
    {
        GiveMissions();
        MissionIconManager group = MakeGroup();
        Host.Run(1);
        group.GetIcon(MissionIconType.DailyMission).OnRemove!();
        Host.Run(30);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));
        // The last icon left cannot be removed: it stays although its mission is gone.
        group.GetIcon(MissionIconType.TidorBlitz).OnRemove!();
        Host.Run(1);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));
    }

    [Fact]
    public void Nothing_turns_before_the_missions_are_open()
    {
        MyInfo.DailyMission.Update(Now, new DailyMissionData { is_unlock = 0, unlock = 10, step = 1, all = 1 });
        // MakeGroup calls Unlock, but that has no effect while is_unlock is 0. It takes the new
        // data and another Unlock to bring the group into play.
        MissionIconManager group = MakeGroup();
        Host.Run(1);
        Assert.False(group.IsInPlay());

        MyInfo.DailyMission.Update(Now + 5, new DailyMissionData { is_unlock = 2, unlock = 10, step = 1, all = 1 });
        Assert.True(MyInfo.DailyMission.DisplayInfo!.ConsumeJustUnlockState());
        group.Unlock();
        Assert.True(group.IsInPlay());
        group.SceneObject.SetActive(false);
        Assert.False(group.IsInPlay());
    }

    [Fact]
    public void Missions_can_run_out_while_the_icons_show_what_the_hub_has_changed()
    {
        GiveMissions(seconds: 2);
        MissionIconManager group = MakeGroup();
        group.checkTimeout = true;
        // The mission ran out after 2 seconds, but the icon's own 5 are not over, so an update at
        // this point must leave it standing.
        Host.Run(2.5);
        group.GetIcon(MissionIconType.DailyMission).OnUpdate!();
        Assert.Equal(MissionIconType.DailyMission, Shown(group));
    }

    [Theory]
    [InlineData(2, "DailyMission TidorBlitz", "7")]
    [InlineData(0, "TidorBlitz", "4")]
    public void A_reached_mission_gives_way_to_the_next_or_to_the_event(int nextStep, string seen, string told)
    {
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        GiveMissions();
        MissionIconManager group = MakeGroup();
        Host.Run(6);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));

        // The reward starts while the event's icon is shown, and the next mission arrives while it
        // runs. Step 2 brings a goal of 7, which is then told. Step 0 brings none, so the event's
        // 4 is told and the daily icon drops out of the turns.
        Routine reward = group.StartRoutine(group.DailyMissionIcon.GetReward(group.IsInPlay, group.GetActiveMissionIcon));
        MyInfo.DailyMission.Update(Now + 9, new DailyMissionData { is_unlock = 2, step = nextStep, mission = "spin", all = 7, daily_end_ts = Now + 900 });
        Host.Run(2);
        TakeErrors();
        Assert.True(reward.IsDone);
        Assert.Contains($">{told}<", group.DailyMissionIcon.NextMissionText.Content);
        HashSet<MissionIconType?> shown = [];
        for (int i = 0; i < 30; i++)
        {
            shown.Add(Shown(group));
            Host.Run(1);
        }
        Assert.Equal(seen, string.Join(' ', shown.Order()));
    }

    /// <summary>Else the machine would wait for the icon's turn for ever.</summary>
    [Fact]
    public void A_new_day_s_mission_that_is_reached_takes_its_place_beside_the_event_again()
    {
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        GiveMissions(step: 0);
        MissionIconManager group = MakeGroup();
        Host.Run(1);
        Assert.Equal(MissionIconType.TidorBlitz, Shown(group));

        // The daily icon was out of the turns, and the new mission is already at 4 of 4. GetReward
        // needs the icon to be the active one, so the icon has to rejoin and come forward at once.
        MyInfo.DailyMission.Update(Now + 9, new DailyMissionData { is_unlock = 2, step = 1, mission = "spin", curr = 4, all = 4, daily_end_ts = Now + 900 });
        Routine reward = group.StartRoutine(group.DailyMissionIcon.GetReward(group.IsInPlay, group.GetActiveMissionIcon));
        Host.Run(0.1);
        Assert.Equal(MissionIconType.DailyMission, Shown(group));
        Host.Run(2);
        TakeErrors();
        Assert.True(reward.IsDone);
    }

    /// <summary>
    /// The event's icon comes first only if the player has come for it and the machine has an event
    /// mission; otherwise the daily icon does.
    /// </summary>
    [Theory]
    [InlineData(true, true, MissionIconType.TidorBlitz)]
    [InlineData(true, false, MissionIconType.DailyMission)]
    [InlineData(false, true, MissionIconType.DailyMission)]
    public void Who_has_come_for_the_event_sees_its_icon_first(bool hasCome, bool hasEvent, MissionIconType first)
    {
        GiveMissions(hasEvent: hasEvent);
        SceneObject bar = new("bar", rect: true);
        bar.SetActive(false);
        bar.AddComponent<BottomUI>();
        MissionIconManager group = MakeGroup(bar.Transform);
        MyInfo.TidorBlitz.UpdateMissionClicked(hasCome);
        // The first Setup, in MakeGroup, ran before the click was noted, so the choice has to be
        // made again.
        group.Setup();
        Assert.Equal(first, group.MissionIcons.Single(icon => icon.CanvasGroup.alpha == 1).Type);
    }

    [Fact]
    public void In_a_lobby_one_icon_is_chosen()
    {
        GiveMissions();
        // No durations are given and Unlock is not called, so nothing turns by itself: Switch
        // alone decides, and the group is never in play.
        MissionIconManager group = Make<MissionIconManager>(made => made.missionIcons =
            [Icon<MissionPassIcon>(made), Icon<DailyMissionIcon>(made), Icon<ClamHarvestIcon>(made), Icon<TidorBlitzIcon>(made)]);
        group.Setup();
        foreach (MissionIconType type in Enum.GetValues<MissionIconType>())
        {
            group.GetIcon(type).Switch(false);
            Assert.Equal((type, false), (Shown(group), group.IsInPlay()));
        }
    }
}
