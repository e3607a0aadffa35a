/*
 * Interferes with running machines by pressing the button again, pausing, taking away coins or
 * letting a state fail, and checks that they still come to rest with the right payments. The tests
 * open a machine, bring it to rest with PlayOn, queue outcomes in Table.Answers and compare what
 * Story has gathered since it was last taken. FeatureMachine and StubbornMachine override states
 * to measure time or to fail on demand. Many checks depend on the exact state in which a call
 * arrives, so the tests first run until that state is reached.
 */
namespace Pelmora.Tests;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What can hold a machine up, hurry it, or bring it out of step.</summary>
public class MachineControlTests : MachineTest
{
    [Fact]
    public void TheSpinButtonStopsTheReels()
    {
        Open<SlotMachine>(author: m => m.forceStopReelTimeRate = 2);
        PlayOn();
        double patient = TimeOfSpin(false), stopped = TimeOfSpin(true);
        Assert.InRange(patient, 1.8, 2.6);
        Assert.InRange(stopped, 0.3, 0.8);
        // Two spins showed two grids, and the hurry lasted for one spin only: both flags are down
        // again and can't speed up the next.
        Assert.Equal((2, false, false), (Table.ShownGrids, Machine.IsForceStop, Machine.reelGroup.ignoreInterval));

        double TimeOfSpin(bool stop)
        {
            Machine.StartSpin();
            float from = Clock.Now;
            // After four frames the spin is under way, so another StartSpin asks for a stop and
            // not for a new spin.
            Host.Step(4);
            if (stop)
                Machine.StartSpin();
            Assert.Equal(stop, Machine.IsForceStop);
            PlayOn();
            return Clock.Now - from;
        }
    }

    [Fact]
    public void TheSpinButtonStillStopsWhileTheLastReelLands()
    {
        Open<SlotMachine>();
        PlayOn();
        Machine.StartSpin();
        Host.Step(4);
        // This is the short time in which no reel spins any more but the group is still busy with
        // the landing. A press must count as a stop here too, and must not leave ignoreInterval
        // set.
        Assert.True(Host.RunUntil(() => Machine.reelGroup is { IsSpinning: false, IsBusy: true }, 5));
        Machine.StartSpin();
        Assert.True(Machine.IsForceStop);
        Assert.EndsWith("Idle", PlayOn());
        Assert.False(Machine.reelGroup.ignoreInterval);
    }

    [Fact]
    public void TheSpinButtonSkipsTheResult()
    {
        Open<SlotMachine>();
        PlayOn();
        Machine.OnEnableSkip.Add(() => Story.Add("skip"));
        Table.Answers.Enqueue(Win(500));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "HitNormalState");
        // Drops what was told up to the hit, so the comparison below covers only what the skip
        // brings about.
        Story.Take();
        float from = Clock.Now;
        Machine.StartSpin();
        Assert.Equal("win:500/0Mini total:500/0 ResultEnd earn:500 Idle", PlayOn());
        Assert.InRange(Clock.Now - from, 0, 0.2);
        Assert.False(Machine.skipResult || Machine.validSkipResult);
    }

    [Fact]
    public void AResultCanBeSkippedOnlyAfterItsDelay()
    {
        Open<SlotMachine>(author: m => m.RESULT_SKIP_DELAY = 1);
        PlayOn();
        Table.Answers.Enqueue(Win(500));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "HitNormalState");
        // Comes as soon as the state begins, within the delay of one second, and is therefore
        // ignored; the press after 1.1 seconds counts.
        Machine.StartSpin();
        Assert.False(Machine.skipResult);
        Host.Run(1.1);
        Machine.StartSpin();
        Assert.True(Machine.skipResult);
        PlayOn();
    }

    [Fact]
    public void APauseHoldsReelsAndStatesUntilEverybodyHasResumed()
    {
        Open<SlotMachine>();
        PlayOn();
        Machine.StartSpin();
        Host.Run(0.3);
        Machine.Pause();
        Machine.Pause();
        // Pauses are counted: two pauses and one resume leave one in force, so the reels must not
        // move in the next five seconds.
        Machine.Resume();
        float place = Machine.reelGroup.GetReel(0)!.GetMainSymbol(0).Transform.LocalPosition.Y;
        Host.Run(5);
        Assert.Equal(place, Machine.reelGroup.GetReel(0)!.GetMainSymbol(0).Transform.LocalPosition.Y);
        Assert.True(Machine.IsPause() && Machine.machineGroup.IsSpinning);
        Machine.Resume();
        // One resume more than there were pauses; it must do no harm to the spin that goes on.
        Machine.Resume();
        Assert.EndsWith("ResultEnd earn:0 Idle", PlayOn());

        Table.Answers.Enqueue(Win(300));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "HitNormalState");
        Machine.Pause();
        Machine.Pause();
        Host.Run(5);
        Assert.Equal("HitNormalState", Machine.CurrentState);
        // Lifts both pauses at once, where Resume would have to be called twice.
        Machine.ForceResume();
        Assert.EndsWith("ResultEnd earn:300 Idle", PlayOn());
        Assert.False(Machine.IsPause());
    }

    [Fact]
    public void WithoutCoinsThereIsNoSpin()
    {
        Open<SlotMachine>();
        PlayOn();
        Table.Coins = 2 * Bet;
        // The table and the machine each keep a balance, so both have to be set to the same sum.
        Machine.SetCoins(Table.Coins);
        Machine.AutoSpin = true;
        Machine.StartSpin();
        // The coins pay for two spins. After the second none are left, so auto spin turns itself
        // off and the machine asks for more coins.
        Assert.EndsWith("earn:0 Idle more", PlayOn());
        Assert.Equal((false, 0L, 2), (Machine.AutoSpin, Table.Coins, Table.ShownGrids));
        Table.Coins = Bet - 1;
        Machine.SetCoins(Table.Coins);
        Assert.Equal("more", Spin());
    }

    /// <summary>While the machine rests, a new bet or more coins can be on their way.</summary>
    [Theory]
    [InlineData(60, 50, "pay:50")]
    [InlineData(150, 200, "more")]
    public void ASpinDuringAPauseIsPaidAsItStandsAfterwards(long coins, long newBet, string story)
    {
        Open<SlotMachine>();
        PlayOn();
        Table.Coins = coins;
        Machine.SetCoins(coins);
        // The press falls into the pause, while the bet is still 100. With 60 coins it could not
        // be paid then, but it can at the new bet of 50; with 150 coins it could, but not at 200.
        // So bet and coins must be checked after the pause.
        Machine.Pause();
        Machine.StartSpin();
        Host.Step(3);
        Assert.Equal((SlotMachineState.IDLE, ""), (Machine.CurrentState, Story.Take()));
        Machine.SetBet(new BetData { bet = newBet });
        Machine.Resume();
        Host.Step(3);
        Assert.Contains(story, PlayOn());
        // The waiting press is used up by now and must not start a second spin.
        Host.Step(3);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void AnAutoSpinThatIsStoppedDuringAPauseCostsNothing()
    {
        Open<SlotMachine>();
        PlayOn();
        Machine.Pause();
        Machine.AutoSpin = true;
        Machine.StartSpin();
        // Turning auto spin off withdraws the spin that waits for the end of the pause, so neither
        // a payment nor a state may follow. A press without auto spin would still be carried out.
        Machine.AutoSpin = false;
        Machine.Resume();
        Host.Step(3);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void SkippingAWinSkipsNothingOfTheFeatureAfterIt()
    {
        FeatureMachine machine = Open<FeatureMachine>();
        PlayOn();
        Table.Answers.Enqueue(Free(300, 5, 5, true));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "HitNormalState");
        // The press skips the display of the win only. If the skip were still in force in the next
        // state, the wait of one second in ScatterState would be cut short and featureTime would
        // come out too small.
        Machine.StartSpin();
        Assert.True(Host.RunUntil(() => machine.featureTime > 0, 5));
        Assert.Equal(1, machine.featureTime, 0.05);
    }

    /// <summary>The host offers something after a big win, and nothing may go on behind it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingGoesOnBehindWhatFollowsABigWin(bool isJackpot)
    {
        FeatureMachine machine = Open<FeatureMachine>();
        PlayOn();
        // The pause is set by the closing handler itself, so the routine has to look for it after
        // the handlers have run and before it goes on.
        Machine.OnBigWinClosed.Add(_ => Machine.Pause());
        Machine.OnJackpotClosed.Add(_ => Machine.Pause());
        Machine.StartRoutine(machine.Celebrate(isJackpot));
        Host.Run(5);
        Assert.Equal((true, false), (Machine.IsPause(), machine.hasCelebrated));
        Machine.Resume();
        Host.Step(2);
        Assert.True(machine.hasCelebrated);
    }

    [Fact]
    public void OnlyAutoSpinWaitsForTheSymbolsOfAWin()
    {
        Open<SlotMachine>(author: m => m.winCoinDuration = 0.5f);
        PlayOn();
        Assert.Equal(0.5, TimeOfHit(false), 0.05);
        // Auto spin adds half a second to the coin count of 0.5 seconds, the time that the winning
        // symbols need.
        Assert.Equal(1, TimeOfHit(true), 0.05);

        double TimeOfHit(bool auto)
        {
            Table.Answers.Enqueue(Win(300));
            Machine.StartSpin();
            Machine.AutoSpin = auto;
            Host.RunUntil(() => Machine.CurrentState == "HitNormalState");
            float from = Clock.Now;
            Host.RunUntil(() => Machine.CurrentState != "HitNormalState");
            // Turned off before PlayOn, or the machine would go on to further spins.
            Machine.AutoSpin = false;
            float time = Clock.Now - from;
            PlayOn();
            return time;
        }
    }

    [Fact]
    public void OnlyTheFirstRequestInAStateCounts()
    {
        Open<StubbornMachine>();
        Assert.Equal("total:0/0 mode:Regular Enter Idle", PlayOn());
        // Both states are asked for before the host runs, and the second is dropped. DetourState
        // asks for nothing in its first two runs, and a state that ends without naming a successor
        // is run again.
        Assert.Equal("Detour Detour Detour ResultEnd earn:0 Idle", Ask("DetourState", "ScatterState"));
    }

    [Theory]
    [InlineData("MissingState", "Missing Idle")]
    [InlineData("BrokenState", "Broken Idle")]
    [InlineData("BrokenInsideState", "BrokenInside Idle")]
    public void AStateThatBreaksOffDoesNotStopTheMachine(string state, string story)
    {
        Open<StubbornMachine>();
        PlayOn();
        // Leaves a finished win of 300 behind. The broken state must lead straight to Idle and not
        // pay that win once more, so the expected story has no "earn".
        Spin(Win(300));
        Assert.Equal(story, Ask(state));
        Assert.Single(TakeErrors());
        Assert.EndsWith("Idle", Spin());
    }

    /// <summary>
    /// Only a failure in SpinStartState lets the spin run its course, without the resets that the
    /// base state would have told. In the other cases the machine goes straight to ResultEnd. The
    /// 300 is credited in all of them.
    /// </summary>
    [Theory]
    [InlineData("SpinStartState", "SpinStart pay:100 ... Hit HitNormal win:300/1.3Normal total:300/1.3 win:300/0Normal total:300/0")]
    [InlineData("SpinUpdateState", "SpinStart total:0/0 win:0/0 pay:100 SpinUpdate")]
    [InlineData("SpinStopState", "SpinStart total:0/0 win:0/0 pay:100 SpinUpdate SpinPreStop SpinStop")]
    [InlineData("HitNormalState", "SpinStart total:0/0 win:0/0 pay:100 ... Hit HitNormal")]
    public void ASpinThatBreaksOffStillPaysItsWin(string state, string story)
    {
        StubbornMachine machine = Open<StubbornMachine>();
        PlayOn();
        machine.breaksIn = state;
        Assert.Equal(story + " ResultEnd earn:300 Idle", Spin(Win(300)));
        Assert.Single(TakeErrors());
        // The reels must have come to a halt even if the state that stops them never ran to its
        // end.
        Assert.False(machine.machineGroup.IsBusy);
        machine.breaksIn = "";
        Assert.EndsWith("Idle", Spin());
    }

    string Ask(params string[] states)
    {
        // All requests are made within one frame, so they meet the same state.
        foreach (string state in states)
            Machine.NextState(state);
        Host.Run(0.5);
        return Story.Take();
    }

    sealed class FeatureMachine : SlotMachine
    {
        [NotAuthored] public float featureTime;
        [NotAuthored] public bool hasCelebrated;

        public IEnumerator Celebrate(bool isJackpot)
        {
            yield return isJackpot ? HitJackpot(0, 5000, 5000, false, false) : HitBigwin(WinGrade.Big, 5000, 5000, false, false);
            hasCelebrated = true;
        }

        protected override IEnumerator ScatterState()
        {
            float beginning = Clock.Now;
            yield return WaitForSeconds(1);
            featureTime = Clock.Now - beginning;
            yield return base.ScatterState();
        }
    }

    sealed class StubbornMachine : SlotMachine
    {
        [NotAuthored] public string breaksIn = "";
        int rounds;

        protected override IEnumerator SpinStartState() => Break("SpinStartState") ?? base.SpinStartState();

        protected override IEnumerator SpinUpdateState() => Break("SpinUpdateState") ?? base.SpinUpdateState();

        protected override IEnumerator SpinStopState() => Break("SpinStopState") ?? base.SpinStopState();

        protected override IEnumerator HitNormalState() => Break("HitNormalState") ?? base.HitNormalState();

        /// <summary>
        /// Null means that the state should run as usual, and the ?? in the overrides then falls
        /// back to the base.
        /// </summary>
        IEnumerator? Break(string state) => state == breaksIn ? BreakAtOnce() : null;

        static IEnumerator BreakAtOnce()
        {
            // The parse throws when the routine is first advanced, not when it is created, so the
            // failure happens inside the running state.
            yield return int.Parse("broken");
        }

        /// <summary>Asks for nothing until its third run.</summary>
        IEnumerator DetourState()
        {
            if (++rounds == 3)
                NextState("ResultEndState");
            yield break;
        }

        IEnumerator BrokenState()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }

        IEnumerator BrokenInsideState()
        {
            // The same failure one level deeper: the exception rises from a nested routine and
            // must still be caught for the outer state.
            yield return BrokenState();
        }
    }
}
