/*
 * Plays a day of missions from the locked icon through the unlocking at level 60 to the last
 * claim. PrepareVisit fills three queues for the chosen type: missions, claims and progress in the
 * point event. Spin raises the level and takes one entry from the first and the last of these,
 * while the claims are taken only when the icon asks for a reward. The buttons stay off once the
 * missions have run out, which ends the day.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;

public sealed class TestDailyMissionIcon : MissionIconScene
{
    public static readonly TestScene Layout = TestScene.Of<TestDailyMissionIcon>("A day of missions, spin by spin; they open at level 60", (scene, desk) =>
    {
        scene.AddBar(desk);
        scene.type = TestDailyMissionType.Count2;
        scene.missionRewardCount = TestMissionRewardCount.Count6;
        scene.levelText = desk.Stage.Number("LV. 100", 44).At(0, 90);
        desk.Button("LEVEL UP", scene.LevelUp);
        desk.Button("SPIN", scene.Spin);
    }) with
    { OpensPopups = false, Rounds = 6, Watch = 6, Shows = typeof(DailyMissionRewardPopup) };

    /// <summary>
    /// Locked and JustUnlocked are values for the same argument as the inherited Unlocked, which is
    /// 2.
    /// </summary>
    const int Locked = 0, JustUnlocked = 1, UnlockLevel = 60, WeekGoal = 100, Span = 300, BlitzPoints = 3300, BlitzGoal = 3500;

    public TestDailyMissionType type;
    public TestMissionRewardCount missionRewardCount;
    public Text levelText;

    Queue<DailyMissionData> dailyMissionQueue = [];
    Queue<DailyMissionClaimData> dailyMissionClaimQueue = [];
    Queue<TidorBlitzMissionSpinData> tidorBlitzMissionSpinDataQueue = [];

    public long DailyMissionItemEndTs { get; set; }

    public long DailyMissionPointEndTs { get; set; }

    public long ClamHarvestStartTs { get; set; }

    public long ClamHarvestEndTs { get; set; }

    protected override bool HasMoreSpins => dailyMissionQueue.Count > 0;

    public int GetItemRewardCount() => (int)missionRewardCount;

    public void LevelUp() => SetLevel(level + 1);

    /// <summary>
    /// From level 58 the first spin reaches 59 and still gets the locked mission. The second
    /// reaches 60 and takes the opening one from the queue.
    /// </summary>
    public void Spin()
    {
        LevelUp();
        if (level < UnlockLevel)
            SpinWith(LockedMission(), null);
        else
            SpinWith(dailyMissionQueue.Dequeue(), tidorBlitzMissionSpinDataQueue.Count > 0 ? tidorBlitzMissionSpinDataQueue.Dequeue() : null);
    }

    protected override void SetLevel(int value)
    {
        base.SetLevel(value);
        levelText.Content = $"LV. {value}";
    }

    /// <summary>
    /// Runs before PrepareVisit, so the clam harvest times are still 0 here unless they were set
    /// from outside.
    /// </summary>
    protected override void PrepareMissions() =>
        Maker.LoadMissionResponse(null, null, Maker.MakeClamHarvestData(ClamHarvestStartTs, ClamHarvestEndTs), NewBlitz(BlitzPoints, BlitzGoal));

    protected override void PrepareVisit()
    {
        // These times come before anything else, because the missions copy them while they are
        // built. The day ends in 300 seconds, and the harvest runs from then until 600 seconds
        // from now.
        DailyMissionItemEndTs = DailyMissionPointEndTs = ClamHarvestStartTs = FakeTime.Now + Span;
        ClamHarvestEndTs = ClamHarvestStartTs + Span;
        PrepareDailyMissionData();

        TidorBlitzData blitz = NewBlitz(BlitzPoints, BlitzGoal);
        // One value per spin from level 60 on, enough for the six spins of Count2. Shorter days
        // leave the rest unused, and Complete2 has none, so its spins send null.
        int[] progress = type == TestDailyMissionType.Complete2 ? [] : [4, 7, 10, 10, 10, 10];
        tidorBlitzMissionSpinDataQueue = new(progress.Select(curr => FirstMissionAt(blitz, curr)));
        PlayOnFirstMachine(blitz);

        PrepareResponses();
        MakeEnterResponse(LockedMission(), type == TestDailyMissionType.Complete1 ? new() : FirstMissionAt(blitz, 4));
    }

    /// <summary>
    /// Count2, traced: the opening and three spins bring step 1 to 3 of 3, and its claim gives step
    /// 2 with 50 points. Two more spins reach 2 of 2, and that claim gives 100 of 100 points, ready
    /// to collect. A type not listed leaves both queues empty.
    /// </summary>
    void PrepareDailyMissionData()
    {
        DailyMissionData[] firstStep = [Opening(1, 2), Mission(1, 1, 3), Mission(1, 2, 3), Mission(1, 3, 3)];
        (DailyMissionData[] Spins, DailyMissionClaimData[] Claims) day = type switch
        {
            TestDailyMissionType.Count1 => (firstStep, [Claim(1, Mission(0, 0, 0, WeekGoal))]),
            TestDailyMissionType.Count2 => (
                [.. firstStep, Mission(2, 1, 2, 50), Mission(2, 2, 2, 50)],
                [Claim(1, Mission(2, 0, 2, 50)), Claim(2, Mission(0, 0, 0, WeekGoal, DailyMissionPointState.Collect))]),
            TestDailyMissionType.Complete1 or TestDailyMissionType.Complete2 => ([Opening(DaySteps, 1), Mission(DaySteps, 1, 1)], [Claim(DaySteps, Mission(0, 0, 0))]),
            _ => ([], []),
        };
        dailyMissionQueue = new(day.Spins);
        dailyMissionClaimQueue = new(day.Claims);

        DailyMissionData Opening(int step, long all) => MakeDailyMissionData(JustUnlocked, step, 0, all, 0, WeekGoal, 0);

        DailyMissionClaimData Claim(int step, DailyMissionData next) => MakeDailyMissionClaimData(step, GetItemRewardCount(), next);
    }

    /// <summary>After a claim the missions are told once more as they are, and then as on the next day.</summary>
    void PrepareResponses()
    {
        // Handed to LoadMissionResponse while empty and refilled by the claims, so both must keep
        // using this one queue.
        Queue<DailyMissionData> answers = [];
        Fake.LoadedDailyMissionItemClaimResponse = () =>
        {
            if (dailyMissionClaimQueue.TryDequeue(out DailyMissionClaimData? claim))
            {
                DailyMissionData nextDay = Mission(1, 0, 3);
                // Ends one span after the current day. With the same end it would run out together
                // with the mission it follows.
                nextDay.daily_end_ts += Span;
                // Drops what an earlier claim left unread, so that the next request gets the
                // mission of this claim.
                answers.Clear();
                answers.Enqueue(claim.daily_quest);
                answers.Enqueue(nextDay);
            }
            return MakeClaimResponse(claim);
        };
        Maker.LoadMissionResponse(
            Maker.NewMissionPass(1, 0, 500, Span), answers, Maker.MakeClamHarvestData(ClamHarvestStartTs, ClamHarvestEndTs), new([NewBlitz(BlitzPoints, BlitzGoal, firstMission: 10)]));
    }

    DailyMissionData LockedMission() => MakeDailyMissionData(Locked, 0, 0, 0, 0, 0, 0);

    DailyMissionData Mission(int step, long curr, long all, long points = 0, DailyMissionPointState state = DailyMissionPointState.InProgress) =>
        MakeDailyMissionData(Unlocked, step, curr, all, points, WeekGoal, (int)state);

    DailyMissionData MakeDailyMissionData(int isUnlock, int step, long itemCurr, long itemAll, long pointCurr, long pointAll, int pointState) =>
        Maker.NewDailyMission(isUnlock, UnlockLevel, step, itemCurr, itemAll, DailyMissionItemEndTs, MissionPassPoints, pointCurr, pointAll, DailyMissionPointEndTs, pointState);
}
