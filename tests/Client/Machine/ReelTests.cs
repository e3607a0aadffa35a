/*
 * Checks a single vertical reel: that it lands exactly on its stop under many settings, tells its
 * states in order, and copes with pauses, failing listeners and being switched off. CreateReel
 * builds a whole group and returns its first reel, which the tests then drive directly instead of
 * through the group. AssertRestsOn makes the final comparison of symbols and positions with the
 * strip.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

public class ReelTests : GameTest
{
    /// <summary>
    /// Each row gives a name for the failure message, a change made to the reel while it is set up,
    /// the nudge and the change in the number of symbols passing. The zero durations and the speed
    /// of 400 are there to make a state end within a frame or symbols pass several at a time.
    /// </summary>
    public static TheoryData<string, Action<VerticalReel>, int, int> Motions => new()
    {
        { "as authored", _ => { }, 0, 0 },
        { "upwards", reel => reel.reverse = true, 0, 0 },
        { "nudged up", _ => { }, 2, 0 },
        { "nudged down", _ => { }, -1, 0 },
        { "nudged at once", reel => reel.nudgeMovingAtOnce = true, -3, 0 },
        { "nudged upwards spinning", reel => reel.reverse = true, 2, 0 },
        { "more symbols passing", _ => { }, 0, 3 },
        { "fewer symbols passing", _ => { }, 0, -1 },
        { "far fewer symbols passing", _ => { }, 0, -4 },
        { "more symbols passing upwards", reel => reel.reverse = true, 0, 2 },
        { "drawn back first", reel => (reel.windRelativeY, reel.windDuration) = (0.8f, 0.2f), 0, 0 },
        { "landing far beyond", reel => reel.slowdownRelativeY = -1.7f, 0, 0 },
        { "without landing time", reel => reel.slowdownDuration = 0, 0, 0 },
        { "without bounce time", reel => reel.bounceDuration = 0, 0, 0 },
        { "without nudge time", reel => (reel.nudgeDuration, reel.nudgeInterval) = (0, 0), 2, 0 },
        { "without any time", reel => reel.slowdownDuration = reel.bounceDuration = reel.accelerationTime = 0, 0, 0 },
        { "very fast", reel => reel.spinSpeed = 400, 0, 0 },
        { "other sizes", reel => (reel.symbolSize, reel.symbolPosOffset, reel.subSymbolsLength) = (new(2, 0.7f), new(1, 3), 4), 1, 1 },
    };

    /// <summary>
    /// The spin lasts 0.3 seconds plus 0.013 for each place of the stop, so the orders reach the
    /// reel between different symbols. Whatever the nudge, the reel must end on the stop itself.
    /// With fewer symbols passing, the ids of the hidden rows aren't compared.
    /// </summary>
    [Theory]
    [MemberData(nameof(Motions))]
    public void LandsOnItsStop(string motion, Action<VerticalReel> author, int nudge, int passing)
    {
        VerticalReel reel = CreateReel(author);
        for (int stop = 0; stop < reel.reelStrip.Length; stop += 5)
        {
            reel.StartSpin();
            Host.Run(0.3 + stop * 0.013);
            reel.SetPassStripCount(passing);
            reel.StopSpin(stop, nudge, 0);
            Assert.True(Host.RunUntil(() => !reel.IsBusy), motion);
            Host.Step();
            AssertRestsOn(reel, stop, hiddenRows: passing >= 0);
        }
    }

    /// <summary>
    /// The first wait proves that the reel starts at all; without it the second would succeed on a
    /// reel that never moved. The half second at the end shows that it doesn't start again.
    /// </summary>
    [Fact]
    public void LandsWhenItIsStoppedBeforeItHasStarted()
    {
        VerticalReel reel = CreateReel();
        reel.StartSpin();
        reel.StopSpin(7, 0, 0);
        Assert.True(Host.RunUntil(() => reel.IsBusy));
        Assert.True(Host.RunUntil(() => !reel.IsBusy));
        Host.Run(0.5);
        AssertRestsOn(reel, 7);
        Assert.False(reel.IsBusy);
    }

    /// <summary>
    /// The speed changes once before the stop and once in the middle of slowing down, followed by a
    /// pause there. None of this may shift the place of landing.
    /// </summary>
    [Fact]
    public void LandsThroughPausesAndChangesOfSpeed()
    {
        VerticalReel reel = CreateReel();
        reel.StartSpin();
        Host.Run(0.4);
        reel.SetTimeSpeedRate(3);
        Host.Run(0.2);
        reel.StopSpin(4, 0, 0.2f);
        Assert.True(Host.RunUntil(() => reel.CurrentState == ReelState.Slowdown));
        reel.SetTimeSpeedRate(0.4f);
        Host.Run(0.1);
        reel.pause = true;
        float y = reel.GetSymbol(2).Transform.LocalPosition.Y;
        Host.Run(1);
        Assert.Equal(y, reel.GetSymbol(2).Transform.LocalPosition.Y);
        reel.pause = false;
        Assert.True(Host.RunUntil(() => !reel.IsBusy));
        AssertRestsOn(reel, 4);
    }

    /// <summary>
    /// The stop is remembered while keepSpinning holds the reel in Spin, and is carried out when
    /// the flag is cleared.
    /// </summary>
    [Fact]
    public void SpinsOnWhileItIsKeptSpinning()
    {
        VerticalReel reel = CreateReel();
        reel.StartSpin();
        reel.keepSpinning = true;
        Host.Run(0.2);
        reel.StopSpin(3, 0, 0);
        Host.Run(2);
        Assert.Equal(ReelState.Spin, reel.CurrentState);
        reel.keepSpinning = false;
        Assert.True(Host.RunUntil(() => !reel.IsBusy));
        AssertRestsOn(reel, 3);
    }

    /// <summary>
    /// The first StopSpin meets a reel at rest and must leave no trace. Nudge is told even when the
    /// nudge is 0. ForceSpinToIdle goes from Spin to Idle without the states of landing.
    /// </summary>
    [Fact]
    public void TellsItsStatesInTurn()
    {
        VerticalReel reel = CreateReel();
        reel.OnStateStart.Add(state => Story.Add(state));
        reel.StopSpin(3, 0, 0);
        reel.StartSpin();
        Host.Run(0.2);
        reel.StopSpin(3, 0, 0);
        Host.Run(2);
        Assert.Equal("Wind Spin Slowdown Bounce Nudge Stop Idle", Story.Take());

        reel.OnStateEnd.Add(state => Story.Add("-" + state));
        reel.StartSpin();
        Host.Run(0.2);
        Story.Take();
        reel.ForceSpinToIdle();
        Host.Run(1);
        Assert.Equal("-Spin Idle", Story.Take());
    }

    /// <summary>
    /// At full speed the reel moves 15 / 60 = 0.25 a frame, negative because it runs downwards. The
    /// frame that reached Spin counts too, so 11 more make 12 frames or 0.2 seconds of the 0.36 it
    /// takes to accelerate: about -0.139. An override of 6 applies from the next frame, without
    /// acceleration: 6 / 60 = 0.1.
    /// </summary>
    [Fact]
    public void AcceleratesToItsSpeed()
    {
        VerticalReel reel = CreateReel();
        reel.StartSpin();
        Assert.True(Host.RunUntil(() => reel.CurrentState == ReelState.Spin));
        Host.Step(11);
        Assert.Equal(-15 / 60f * 0.2f / 0.36f, reel.DeltaSpeed, 0.0001f);
        Host.Run(0.3);
        Assert.Equal(-15 / 60f, reel.DeltaSpeed, 0.0001f);
        reel.SetOverrideSpinData(new OverrideSpinData { spinSpeed = 6 });
        Host.Step();
        Assert.Equal(-0.1f, reel.DeltaSpeed, 0.0001f);
    }

    /// <summary>
    /// The listener throws at every state, yet the reel has to run through them all and the errors
    /// must still be reported.
    /// </summary>
    [Fact]
    public void AListenerThatFailsDoesntStopTheReel()
    {
        VerticalReel reel = CreateReel();
        reel.OnStateStart.Add(state => throw new InvalidOperationException("Enough"));
        reel.StartSpin();
        Host.Run(0.2);
        reel.StopSpin(3, 0, 0);
        Assert.True(Host.RunUntil(() => !reel.IsBusy));
        AssertRestsOn(reel, 3);
        Assert.NotEmpty(TakeErrors());
    }

    /// <summary>
    /// The reel rests as soon as it is switched off, doesn't resume when it is switched on again,
    /// and can then be started as usual.
    /// </summary>
    [Fact]
    public void AReelThatIsSwitchedOffComesToRest()
    {
        VerticalReel reel = CreateReel();
        reel.StartSpin();
        Host.Run(0.5);
        reel.SceneObject.SetActive(false);
        Assert.False(reel.IsBusy);
        reel.SceneObject.SetActive(true);
        Host.Run(0.5);
        Assert.False(reel.IsBusy);
        reel.StartSpin();
        Host.Run(0.5);
        Assert.True(reel.IsSpinning);
    }

    /// <summary>
    /// Five seconds of spinning come first, so that what is allocated only once isn't counted. The
    /// average over 600 frames may reach 200 bytes for the whole group. The counter covers the
    /// current thread only, so the test relies on the host running its frames there.
    /// </summary>
    [Fact]
    public void SpinsWithoutGarbage()
    {
        ReelGroup group = TestMachine.CreateReels();
        Host.Step();
        group.StartSpin();
        Host.Run(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Host.Step(600);
        long perFrame = (GC.GetAllocatedBytesForCurrentThread() - before) / 600;
        Assert.InRange(perFrame, 0, 200);
    }

    /// <summary>
    /// The author's changes are made while the group is being built; two frames then pass before
    /// the reel is used.
    /// </summary>
    VerticalReel CreateReel(Action<VerticalReel>? author = null)
    {
        ReelGroup group = TestMachine.CreateReels(g => author?.Invoke((VerticalReel)g.GetReel(0)!));
        Host.Step(2);
        return (VerticalReel)group.GetReel(0)!;
    }

    /// <summary>
    /// Hidden symbols lie on both sides of the window, so symbol SubSymbolsHalfLength is the one
    /// that shows the stop, and those before it show lower indexes, which go round the strip at
    /// stop 0. Positions are compared for the hidden symbols as well, even when their ids are not.
    /// </summary>
    static void AssertRestsOn(VerticalReel reel, int stop, bool hiddenRows = true)
    {
        for (int i = 0; i < reel.AllSymbolsLength; i++)
        {
            if (hiddenRows || reel.IsMainSymbol(i))
                Assert.Equal(reel.reelStrip.GetID(stop + i - reel.SubSymbolsHalfLength), reel.GetSymbol(i).id);
            Assert.Equal(reel.GetSymbolLocalPositionY(i) + reel.symbolPosOffset.Y, reel.GetSymbol(i).Transform.LocalPosition.Y, 0.0001f);
        }
    }
}
