/*
 * Opens the mission hub on the daily missions with a staged step, remaining time and weekly
 * points. Most buttons build one mission, load it as the answer and open the hub. The two that let
 * time run out stage a queue through OpenInTurn, and only the first press of either does so. The
 * public fields supply the progress and the times, so changing them affects the next press.
 */
namespace Pelmora.DevTools;

using System.Collections;
using System.Globalization;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame.Popup;

public sealed class TestDailyMissionPanel : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestDailyMissionPanel>("The daily missions in the mission hub", (scene, desk) =>
    {
        desk.Button("FIRST STEP", scene.OpenDailyMissionPopup, "1");
        desk.Button("LAST STEP", scene.OpenDailyMissionPopup, "5");
        desk.Button("ALL DONE", scene.OpenDailyMissionPopup, "0");
        desk.Button("NEXT STEP", scene.OpenDailyMissionPopup_NextStep, 3);
        desk.Button("DAY ENDS", scene.OpenDailyMissionPopup_MissionTimeout);
        desk.Button("WEEK ENDS", scene.OpenDailyMissionPopup_PointTimeout);
        desk.Button("WEEK RUNS", scene.OpenWeeklyPointPopup, nameof(DailyMissionPointState.InProgress));
        desk.Button("WEEK IS FULL", scene.OpenWeeklyPointPopup, nameof(DailyMissionPointState.Collect));
        desk.Button("WEEK IS DONE", scene.OpenWeeklyPointPopup, nameof(DailyMissionPointState.Complete));
    }) with
    { Watch = 13 };

    /// <summary>
    /// Soon and Later are seconds. Giving one to the day and the other to the week decides which of
    /// the two runs out first.
    /// </summary>
    const int DaySteps = 5, Unlocked = 2, UnlockLevel = 60, Soon = 10, Later = 20;
    const float BeforeProgress = 0.5f;

    public bool setup = true;
    public long itemRemainingSec = 60, itemCurr = 25, itemAll = 100;
    public long pointRemainingSec = 300, pointCurr = 25, pointAll = 100;

    /// <summary>Of the two ends of time, only the one that is pressed first is staged.</summary>
    bool loadOnce;

    static MissionDataMaker Maker => MissionDataMaker.Instance;

    /// <param name="step">What is no number is the step after the last.</param>
    public void OpenDailyMissionPopup(string step)
    {
        Load(Mission(int.TryParse(step, CultureInfo.InvariantCulture, out int number) ? number : 0, itemRemainingSec, pointRemainingSec));
        OpenDailyMissionHub();
    }

    public void OpenDailyMissionPopup_NextStep(int prevStep)
    {
        MyInfo.DailyMission.Update(prevStep);
        Load(Mission(prevStep, itemRemainingSec, pointRemainingSec));
        // The hub takes no input, so that nobody can leave the tab before the step has moved on.
        PopupObject<MissionPassPopup> hub = OpenDailyMissionHub(interactable: false);
        // Waits for the opening, because the routine needs the popup itself and GetPopup has to
        // return it by then.
        hub.OnOpen(() => StartRoutine(NextStepRoutine(hub.GetPopup()!)));
    }

    /// <summary>
    /// The week ends after 10 seconds and the day after 20, so the week's end is seen alone. The
    /// upper bound is left out, which gives steps 0 to 4.
    /// </summary>
    public void OpenDailyMissionPopup_PointTimeout() => OpenInTurn(Mission(Chance.Range(0, DaySteps), Later, Soon));

    public void OpenDailyMissionPopup_MissionTimeout()
    {
        DailyMissionData nextDay = Mission(1, itemRemainingSec, 0);
        // Mission would start the new day with the progress of the field, 25 by default. Setting
        // it to 0 makes the day begin afresh, and the week gets no end time.
        nextDay.curr = nextDay.weekly_end_ts = 0;
        OpenInTurn(Mission(Chance.Range(0, DaySteps), Soon, Later), nextDay);
    }

    /// <param name="step">A state of the week's points, by name or number.</param>
    public void OpenWeeklyPointPopup(string step)
    {
        // Text that is neither a name nor a number falls back to a week in progress.
        DailyMissionPointState state = Enum.TryParse(step, out DailyMissionPointState named) ? named : DailyMissionPointState.InProgress;
        // The added 1 includes the last step, so this draws from 0 to 5.
        DailyMissionData mission = Mission(Chance.Range(0, DaySteps + 1), itemRemainingSec, pointRemainingSec);
        mission.n = (int)state;
        // Points can only be collected when the week is full, so the default 25 of 100 is raised
        // to 100 to fit the state.
        if (state == DailyMissionPointState.Collect)
            mission.weekly_curr = pointAll;
        Load(mission);
        OpenDailyMissionHub();
    }

    protected override void Start()
    {
        // Switched off, nothing is loaded here, and the buttons rely on what is loaded already.
        if (setup)
            StartRoutine(SetupAndLoad(
                new LoginLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.FishBookList(), LoadingRequests.CasinoBonus(), LoadingRequests.SeaMine(),
                LoadingRequests.SeaStory(), new ABFishLoadingItem(), new ABFishIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem()));
    }

    static MissionPassData Pass() => Maker.NewMissionPass(1, 100, 500, 300);

    static void Load(DailyMissionData mission) => Maker.LoadMissionResponse(Pass(), mission, TestPointRewardCount.CountRandom);

    static PopupObject<MissionPassPopup> OpenDailyMissionHub(bool interactable = true) => MissionHub.OpenAsFake(MissionPassPopupTab.DailyMission, interactable);

    static IEnumerator NextStepRoutine(MissionPassPopup hub)
    {
        // Half a second in which the old step can be seen before it moves on.
        yield return Wait.Seconds(BeforeProgress);
        yield return hub.UpdateProgressiveContent(MissionPassPopupTab.DailyMission, UpdateSpecificContentType.Mission);
    }

    /// <summary>
    /// Both ends are counted from the moment of this call, so build a mission just before it is
    /// loaded. The state is 0 here, and OpenWeeklyPointPopup sets its own afterwards.
    /// </summary>
    DailyMissionData Mission(int step, long daySeconds, long weekSeconds) => Maker.NewDailyMission(
        Unlocked, UnlockLevel, step, itemCurr, itemAll, FakeTime.Now + daySeconds,
        [.. FakeRewardDataMaker.Instance.GetMissionPassPoints(DaySteps)], pointCurr, pointAll, FakeTime.Now + weekSeconds, 0);

    void OpenInTurn(params DailyMissionData[] answers)
    {
        if (!loadOnce)
            Maker.LoadMissionResponse(Pass(), new Queue<DailyMissionData>(answers), null, null);
        // Nothing in this class resets it. A later press opens the hub with whatever answer is
        // staged by then.
        loadOnce = true;
        OpenDailyMissionHub();
    }
}
