/*
 * Checks displays that count down to an end time: daily missions, the clam harvest and boosters.
 * End times are set relative to Now, where the clock starts, and Host.Run moves the clock on, so
 * the time left is the given seconds minus what has run. Timeout handlers write to Story, which
 * shows when and how often an end is dealt with. Hidden, locked and put-away displays are covered
 * as well as visible ones.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Nibo;
using Pelmora.Engine;

/// <summary>Times that run out on displays, seen or not.</summary>
public sealed class CountdownTests : HudTest
{
    /// <summary>
    /// The end counts from Now, not from the current clock: 10 seconds given after a run of 4 leave
    /// 6. An isUnlock of 0 makes the mission locked.
    /// </summary>
    static void GiveDailyMission(int seconds, int isUnlock = 2, long at = Now) => MyInfo.DailyMission.Update(at, new DailyMissionData
    {
        is_unlock = isUnlock,
        unlock = 10,
        step = 1,
        mission = "spin",
        curr = 1,
        all = 4,
        daily_end_ts = Now + seconds,
    });

    /// <summary>
    /// CheckTimeout permits the timeout, and OnTimeout writes the given name, so two displays can
    /// be told apart.
    /// </summary>
    DailyMissionDisplay MakeMission(string name)
    {
        DailyMissionDisplay display = Make<DailyMissionDisplay>();
        display.nextTimeText = New<Text>("time", display.Transform);
        display.CheckTimeout = () => true;
        display.OnTimeout = () => Story.Add(name);
        return display;
    }

    [Fact]
    public void A_time_that_runs_out_unseen_is_dealt_with_when_the_display_comes_back()
    {
        Server.Replies["Mission"] = new MissionResponse();
        Host.Run(4);
        GiveDailyMission(10);
        DailyMissionDisplay display = MakeMission("over");
        display.Show(false);
        Assert.Equal("00:00:06", display.nextTimeText!.Content);

        display.SceneObject.SetActive(false);
        // The end passes while the display is hidden. Nothing is told until it is active and shown
        // again, and then once, with the time held at zero rather than negative.
        Host.Run(10);
        Assert.Equal("", Story.Take());

        display.SceneObject.SetActive(true);
        display.Show(false);
        Assert.Equal(("over", "00:00:00"), (Story.Take(), display.nextTimeText.Content));
    }

    [Fact]
    public void The_end_is_dealt_with_once_a_second_and_new_missions_are_asked_for_once()
    {
        // The reply carries clam harvest data, so its update event marks the arrival of new
        // missions in the story.
        Server.Replies["Mission"] = new MissionResponse { data = new MissionData { clam_harvest = new ClamHarvestData() } };
        Host.Run(4);
        GiveDailyMission(6);
        DailyMissionDisplay first = MakeMission("first"), second = MakeMission("second");
        MyInfo.ClamHarvest.onDisplayInfoUpdate += () => Story.Add("missions");
        first.Show(false);
        second.Show(false);
        // Two seconds were left, so both displays have just ended. They share a single request,
        // and a second later both deal with the end again without asking anew.
        Host.Run(2.5);
        Assert.Equal("missions first second", Story.Take());
        Host.Run(1);
        Assert.Equal("first second", Story.Take());

        // Data with a later end stops the repeating.
        GiveDailyMission(500, at: Now + 20);
        Host.Run(3);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void A_display_that_is_put_away_deals_with_nothing_any_more()
    {
        Server.Replies["Mission"] = new MissionResponse();
        GiveDailyMission(1);
        // The mission is over before the display is first shown, so Show deals with it at once and
        // then each second until Hide.
        Host.Run(2);
        DailyMissionDisplay display = MakeMission("over");
        display.Show(false);
        Assert.Equal("over", Story.Take());
        Host.Run(2.5);
        Assert.Equal("over over", Story.Take());

        display.Hide();
        Host.Run(3);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void A_locked_mission_counts_nothing_down()
    {
        Host.Run(4);
        GiveDailyMission(5, isUnlock: 0);
        DailyMissionDisplay display = MakeMission("over");
        display.Show(false);
        // The end passes after one of these five seconds, but a locked mission doesn't report it.
        Host.Run(5);
        Assert.Equal((true, ""), (display.IsInLock(), Story.Take()));
    }

    [Fact]
    public void The_clam_harvest_opens_when_its_time_has_come()
    {
        GiveDailyMission(500);
        MyInfo.ClamHarvest.Update(new ClamHarvestData { start_ts = Now + 5, end_ts = Now + 100 }, null);
        ClamHarvestDisplay display = Make<ClamHarvestDisplay>(made => made.animator = States(made, "Wait", "Open"));
        display.nextTimeText = New<Text>("time", display.Transform);
        display.CheckTimeout = () => true;
        display.Reset();
        display.Show(false);
        // With 2.5 seconds left the text reads 3. After 6.5 seconds in all the start has passed
        // and the animation opens by itself.
        Host.Run(2.5);
        Assert.Equal(("Wait", "00:00:03"), (display.animator.State, display.nextTimeText.Content));
        Host.Run(4);
        Assert.Equal("Open", display.animator.State);
    }

    [Fact]
    public void A_booster_that_ends_while_its_display_is_hidden_is_gone_when_that_comes_back()
    {
        MyInfo.Booster.Update(new UserData { level = new LevelData { booster_end_ts = Now + 5 } });
        BoosterHUD booster = Make<BoosterHUD>(made => made.timeText = New<Text>("time"));
        Host.Step();
        Assert.True(booster.root.ActiveSelf);

        booster.SceneObject.SetActive(false);
        Host.Run(8);
        // The root is hidden as soon as the object is active again, without a step in between.
        booster.SceneObject.SetActive(true);
        Assert.False(booster.root.ActiveSelf);

        // Uses the current time because the clock is already past Now + 5. The update alone brings
        // the root back.
        MyInfo.Booster.Update(new UserData { level = new LevelData { booster_end_ts = GlobalTime.Instance.GetTimeStamp() + 90 } });
        Assert.True(booster.root.ActiveSelf);
    }

    [Fact]
    public void A_booster_tells_its_time_and_what_it_does_in_turn()
    {
        MyInfo.Booster.Update(new UserData { level = new LevelData { booster_end_ts = Now + 500 } });
        BoosterHUD booster = Make<BoosterHUD>(made =>
        {
            made.timeText = new SceneObject("time", made.Transform, rect: true).AddComponent<Text>();
            (made.timeLoopDuration, made.boostLoopDuration) = (2, 3);
        });
        Host.Run(1.5);
        Assert.Equal("00:08:19", booster.timeText!.Content);
        // At 4.5 seconds it is the turn of the booster's effect, which lasts from 2 to 5, so the
        // text still holds the time from before. The fixed width of the text lets it be compared
        // as a range.
        Host.Run(3);
        string told = booster.timeText.Content;
        Assert.InRange(told, "00:08:17", "00:08:19");
        // At 6 seconds the time has its turn again and has moved on.
        Host.Run(1.5);
        Assert.NotEqual(told, booster.timeText.Content);
    }
}
