/*
 * Checks how a group of five reels starts, holds back, joins, pauses and lands its reels. A test
 * usually gets a turning group from CreateSpinning, lands it with Stop and compares the visible
 * symbols with AssertShows. Stop drives the frames itself and leaves its timings in the ordered
 * and slowed fields, so these may be read only after it has returned. A window reads from main
 * symbol 2 down to 0: a reel on stop 4 shows "7 6 5".
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

public class ReelGroupTests : GameTest
{
    /// <summary>When each reel was told to stop, and when it began to slow down, in seconds.</summary>
    readonly double[] ordered = new double[TestMachine.Columns], slowed = new double[TestMachine.Columns];

    /// <summary>
    /// After two seconds of spinning the first reel is told to stop at once. Each later one is told
    /// 0.25 seconds after the reel before it began to slow down, and reel 3 waits its extra 0.5 on
    /// top, which makes 0.75. Rounding to twentieths of a second hides differences of a frame.
    /// </summary>
    [Fact]
    public void ReelsStopOneAfterAnotherOnTheirStops()
    {
        ReelGroup reels = CreateSpinning(2);
        reels.SetExtraStopDelayTime(3, 0.5f);
        Stop(reels, 4, 5, 6, 7, 8);
        AssertShows(reels, "7 6 5", "8 7 6", "9 8 7", "10 9 8", "11 10 9");
        Assert.Equal(0, ordered[0], 0.05);
        Assert.Equal([0.25, 0.25, 0.75, 0.25], Enumerable.Range(1, 4).Select(i => Math.Round((ordered[i] - slowed[i - 1]) * 20) / 20));
    }

    /// <summary>
    /// The 0.1 seconds already spun count towards the wait of 0.25, which leaves 0.15.
    /// </summary>
    [Fact]
    public void TheFirstReelWaitsLessTheLongerTheSpinHasLasted()
    {
        ReelGroup reels = CreateSpinning(0.1);
        Stop(reels, 0, 1, 2, 3, 4);
        Assert.Equal(0.15, ordered[0], 0.035);
    }

    /// <summary>
    /// The second StartSpin comes while the group is busy and must add nothing, neither reels nor
    /// another "True". Reels start in the order of their index, not of the list. Stops are then
    /// sent to all five, but the reels at rest ignore theirs and go on showing "3 2 1".
    /// </summary>
    [Fact]
    public void OnlyTheListedReelsStart()
    {
        ReelGroup reels = TestMachine.CreateReels();
        reels.OnSpinStateChange.Add(busy => Story.Add(busy));
        reels.OnStateStart.Add(e => Story.Add($"{e.reelIndex}{e.state}"));
        Host.Step(2);
        Story.Take();
        reels.StartSpin([3, 1]);
        reels.StartSpin();
        Host.Step(2);
        Assert.Equal("True 1Wind 1Spin 3Wind 3Spin", Story.Take());
        Assert.Equal([1, 3], Enumerable.Range(0, 5).Where(reels.ContainsReelIndexOnSpin));
        Stop(reels, 0, 1, 2, 3, 4);
        Assert.False(reels.IsBusy);
        AssertShows(reels, "3 2 1", "4 3 2", "3 2 1", "6 5 4", "3 2 1");
    }

    /// <summary>
    /// Only reel 2 has an interval of the chosen type, yet reels 3 and 4 are held back with it,
    /// because a reel doesn't start before those in front of it.
    /// </summary>
    [Fact]
    public void StartIntervalsHoldReelsBack()
    {
        ReelGroup reels = TestMachine.CreateReels(r => r.reelInfoList[2].startIntervalExtra2 = 0.4f);
        reels.intervalType = ReelGroup.IntervalType.Extra2;
        Host.Step(2);
        reels.StartSpin();
        Host.Run(0.3);
        Assert.Equal("True True False False False", Spinning(reels));
        Host.Run(0.2);
        Assert.Equal("True True True True True", Spinning(reels));
    }

    /// <summary>
    /// The extra delay of 10 seconds holds back even the first reel until ignoreInterval is set;
    /// then all of them get their order within two frames. The flag clears itself once the group
    /// has landed, so it has to be set anew for each spin.
    /// </summary>
    [Fact]
    public void AQuickStopWaitsForNobody()
    {
        ReelGroup reels = CreateSpinning(1);
        reels.SetExtraStopDelayTime(10);
        reels.StopSpin([.. Enumerable.Range(0, 5).Select(i => new ReelStopInfo(0, i, i, 0))]);
        Host.Run(0.5);
        Assert.False(reels.GetReel(0)!.StopFlag);
        reels.ignoreInterval = true;
        Host.Step(2);
        Assert.All(reels.reelInfoList, info => Assert.True(info.reel.StopFlag));
        Assert.True(Host.RunUntil(() => !reels.IsBusy, 2));
        Assert.False(reels.ignoreInterval);
        AssertShows(reels, "3 2 1", "4 3 2", "5 4 3", "6 5 4", "7 6 5");
    }

    /// <summary>
    /// No frame passes between start and stop. The 0.2 seconds after landing would reveal a start
    /// that was carried out late, and the stop moves on by one each round so that a reel that never
    /// turned would show the wrong symbol.
    /// </summary>
    [Fact]
    public void AStopRightAfterTheStartIsKept()
    {
        ReelGroup reels = TestMachine.CreateReels();
        Host.Step(2);
        for (int i = 0; i < 5; i++)
        {
            reels.StartSpin();
            reels.ignoreInterval = true;
            Stop(reels, i, i + 1, i + 2, i + 3, i + 4);
            Host.Run(0.2);
            Assert.False(reels.IsBusy || reels.IsSpinning);
            Assert.Equal($"{i + 3}", reels.GetReel(0)!.GetMainSymbol(2).id);
        }
    }

    /// <summary>
    /// The ten records hold stops 0 to 4 for item count 0 and 5 to 9 for item count 1. Asking for 1
    /// must pick the second five, so reel 0 lands on 5 and shows "8 7 6".
    /// </summary>
    [Fact]
    public void OnlyTheRecordsOfItsOwnItemCount()
    {
        ReelGroup reels = CreateSpinning(1);
        reels.StopSpin([.. Enumerable.Range(0, 10).Select(i => new ReelStopInfo(i / 5, i % 5, i, 0))], 1);
        Assert.True(Host.RunUntil(() => !reels.IsBusy));
        AssertShows(reels, "8 7 6", "9 8 7", "10 9 8", "11 10 9", "12 11 10");
    }

    /// <summary>
    /// Reel 3 is already taken, so the second set is refused as a whole and reel 4 stays single.
    /// The 0.3 seconds of reel 2 hold back its entire set, and the three get their stop in the same
    /// frame. A set is removed only when all its members are named, in whatever order.
    /// </summary>
    [Fact]
    public void JoinedReelsStartAndStopTogether()
    {
        ReelGroup reels = TestMachine.CreateReels(r => r.reelInfoList[2].startIntervalDefault = 0.3f);
        Host.Step(2);
        reels.AddReelSet([1, 2, 3]);
        reels.AddReelSet([3, 4]);
        Assert.False(reels.IsReelSet(4));
        reels.StartSpin();
        Host.Run(0.2);
        Assert.Equal("True False False False False", Spinning(reels));
        Host.Run(0.2);
        Assert.Equal("True True True True True", Spinning(reels));
        Stop(reels, 0, 1, 2, 3, 4);
        Assert.Equal((ordered[1], ordered[1]), (ordered[2], ordered[3]));
        AssertShows(reels, "3 2 1", "4 3 2", "5 4 3", "6 5 4", "7 6 5");

        reels.RemoveReelSet([1, 2]);
        Assert.True(reels.IsReelSet(1));
        reels.RemoveReelSet([3, 2, 1]);
        Assert.False(reels.IsReelSet(1));
    }

    /// <summary>
    /// The big reel doesn't initialize itself, so it gets its strip and its Initialize call by hand
    /// before it joins. It was added last and is therefore the last one found among the children.
    /// The final argument of AddReelSet names the reel whose stop it takes: reel 2 gets stop 6, so
    /// the big reel shows "9 8 7" while reels 1 and 2 never move.
    /// </summary>
    [Fact]
    public void ASubstituteSpinsInPlaceOfOthers()
    {
        ReelGroup reels = TestMachine.CreateReels(r =>
            TestMachine.AddReel<VerticalReel>(r.Transform, r.GetReel(0)!.symbolPool, 3).autoInitialize = BaseReel.InitializeType.None);
        BaseReel big = reels.GetComponentsInChildren<BaseReel>()[^1];
        big.reelStrip.Setup(TestMachine.Strip.Split(','));
        big.Initialize();
        Host.Step(2);
        reels.AddReelSet([1, 2], new ReelGroup.ReelInfo { reel = big }, 2);
        reels.StartSpin();
        Host.Run(0.5);
        Assert.Equal("True False False True True", Spinning(reels));
        Assert.True(big.IsSpinning);
        reels.PauseSpins = true;
        float place = big.GetMainSymbol(0).Transform.LocalPosition.Y;
        Host.Step(3);
        Assert.Equal(place, big.GetMainSymbol(0).Transform.LocalPosition.Y);
        reels.PauseSpins = false;
        Stop(reels, 4, 5, 6, 7, 8);
        Assert.Equal("9 8 7", TestMachine.Window(big));
        AssertShows(reels, "7 6 5", "3 2 1", "3 2 1", "10 9 8", "11 10 9");
    }

    /// <summary>
    /// The second group has its order from the beginning, but passes it on only after the first has
    /// come to rest. Stop steps the host, so both groups move on while it waits.
    /// </summary>
    [Fact]
    public void AGroupWaitsForTheOneBeforeIt()
    {
        ReelGroup first = CreateSpinning(1), second = CreateSpinning(1);
        second.PrecedingReelGroup = first;
        second.StopSpin([new(0, 0, 0, 0)]);
        Host.Run(1);
        Assert.False(second.GetReel(0)!.StopFlag);
        Stop(first, 0, 1, 2, 3, 4);
        Host.Run(0.3);
        Assert.True(second.GetReel(0)!.StopFlag);
    }

    /// <summary>
    /// A stop ordered during the pause is kept and carried out afterwards.
    /// </summary>
    [Fact]
    public void PausedReelsStandStill()
    {
        ReelGroup reels = CreateSpinning(1);
        reels.PauseSpins = true;
        float y = reels.GetReel(0)!.GetSymbol(2).Transform.LocalPosition.Y;
        reels.StopSpin([.. Enumerable.Range(0, 5).Select(i => new ReelStopInfo(0, i, i, 0))]);
        Host.Run(2);
        Assert.Equal(y, reels.GetReel(0)!.GetSymbol(2).Transform.LocalPosition.Y);
        reels.PauseSpins = false;
        Assert.True(Host.RunUntil(() => !reels.IsBusy));
        AssertShows(reels, "3 2 1", "4 3 2", "5 4 3", "6 5 4", "7 6 5");
    }

    /// <summary>
    /// Only one interval of about 0.25 seconds is left for reel 4; the four reels at rest before it
    /// add none.
    /// </summary>
    [Fact]
    public void ReelsThatDidntSpinNeedNoPause()
    {
        ReelGroup reels = TestMachine.CreateReels(r => r.useIntervalForSpinningReelOnly = true);
        Host.Step(2);
        reels.StartSpin([4]);
        Host.Run(1);
        Stop(reels, 0, 1, 2, 3, 4);
        Assert.InRange(ordered[4], 0.2, 0.35);
    }

    /// <summary>
    /// Switching off ends the spin at once, without a frame in between, and must leave nothing
    /// behind that disturbs the next one.
    /// </summary>
    [Fact]
    public void AGroupThatIsSwitchedOffIsAtRest()
    {
        ReelGroup reels = CreateSpinning(1);
        reels.SceneObject.SetActive(false);
        Assert.False(reels.IsBusy);
        reels.SceneObject.SetActive(true);
        Host.Step(2);
        reels.StartSpin();
        Host.Run(0.5);
        Stop(reels, 4, 5, 6, 7, 8);
        AssertShows(reels, "7 6 5", "8 7 6", "9 8 7", "10 9 8", "11 10 9");
    }

    /// <summary>
    /// Bits 0 and 1 of the first pay mark reels 0 and 1 in the top row. The second pay would mark
    /// reel 2, but its feature is ignored, so that symbol is disabled like the others. Each reel
    /// rests on stop 0 and shows "2" once, in row 1: hence a count of 5, row 1 from HitSymbol, and
    /// -1 for an id that isn't in view.
    /// </summary>
    [Fact]
    public void HelpersSetTheLooksOfWins()
    {
        ReelGroup reels = TestMachine.CreateReels();
        ReelGroupHelper helper = new(reels);
        SpinResult result = new(JackpotWinType.Normal);
        result.SetData(new SpinData { pays = [new() { line = 1, pos = 0b11 }, new() { pos = 0b100, feature = 1 }] }, 100, 1, 5, 3, false);
        helper.HitAllSymbols(result, SlotMachine.PaylineIgnoreType.Feature1, disableOtherSymbols: true);
        IEnumerable<SymbolVisualType> topRow = reels.reelInfoList.Select(info => info.reel.GetMainSymbol(2).currentVisual.visualType);
        Assert.Equal("Hit Hit Disable Disable Disable", string.Join(' ', topRow));
        helper.SetVisualSymbolsByID("2", SymbolVisualType.Idle);
        Assert.Equal(SymbolVisualType.Idle, reels.GetReel(4)!.GetMainSymbol(1).currentVisual.visualType);
        Assert.Equal((5, 1, -1), (helper.GetCountBySymbolID("2"), helper.HitSymbol(0, "2"), helper.HitSymbol(0, "9")));
    }

    ReelGroup CreateSpinning(double seconds)
    {
        ReelGroup reels = TestMachine.CreateReels();
        Host.Step(2);
        reels.StartSpin();
        Host.Run(seconds);
        return reels;
    }

    /// <summary>Lands the reels, each on its own stop, and notes when they were told to.</summary>
    void Stop(ReelGroup reels, params int[] stops)
    {
        reels.StopSpin([.. stops.Select((stop, i) => new ReelStopInfo(0, i, stop, 0))]);
        // A time of -1 means that it hasn't happened; a reel that wasn't spinning keeps it.
        Array.Fill(ordered, -1);
        Array.Fill(slowed, -1);
        for (double time = 0; reels.IsBusy; time += HeadlessHost.FrameLength)
        {
            for (int i = 0; i < reels.Column; i++)
            {
                BaseReel reel = reels.GetReel(i)!;
                // The state is read before the frame is stepped, so an order given at once counts
                // as time 0. Only the first sighting is kept.
                if (ordered[i] < 0 && reel.StopFlag && reel.IsBusy)
                    ordered[i] = time;
                if (slowed[i] < 0 && reel.CurrentState == ReelState.Slowdown)
                    slowed[i] = time;
            }
            // Ends the loop with a failure if the reels don't land within 20 seconds of game time.
            Assert.InRange(time, 0, 20);
            Host.Step();
        }
    }

    static string Spinning(ReelGroup reels) => string.Join(' ', reels.reelInfoList.Select(info => info.reel.IsSpinning));

    static void AssertShows(ReelGroup reels, params string[] windows) =>
        Assert.Equal(windows, reels.reelInfoList.Select(info => TestMachine.Window(info.reel)));
}
