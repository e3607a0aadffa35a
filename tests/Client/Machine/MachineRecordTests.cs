/*
 * Feeds a running machine with good and bad records for entering, spinning and betting, and checks
 * what it shows, charges and reports. A test opens a machine, lets it play on until it waits, then
 * hands it a record through Spin or SetBet and compares the story of events with the coins in
 * Table. Errors gather until TakeErrors fetches them, so a test that provokes one also counts it.
 * The small machine classes override single steps, to show that the checks still hold for machines
 * with ways of their own.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What comes from the server: taken whole, or not at all.</summary>
public class MachineRecordTests : MachineTest
{
    /// <summary>
    /// Each entry spoils a fresh, valid record in one way. The grid needs 15 cells and gets 3;
    /// jackpot 3 is asked of three amounts, whose indexes end at 2; 3 free spins are left of a
    /// total of 2.
    /// </summary>
    public static readonly TheoryData<string, Action<SpinData>> BadSpins = new()
    {
        { "a short grid", spin => spin.syms = [1, 2, 3] },
        { "an unknown symbol", spin => spin.syms![7] = 99 },
        { "an unknown symbol on a strip", spin => spin.reels = ["1,2,3", "1,99,3"] },
        { "an unknown symbol in place of another", spin => spin.vs = [5, 99] },
        { "a grid for another reel set only", spin => spin.multi_result = [new() { reels = ["1"] }] },
        { "a jackpot that isn't there", spin => (spin.pays, spin.progs) = ([new() { pay = 5, jp = 3 }], [1, 2, 3]) },
        { "a line that isn't there", spin => spin.pays = [new() { pay = 5, line = 4 }] },
        { "more free spins left than there are", spin => (spin.free_remained, spin.free_total) = (3, 2) },
    };

    [Theory]
    [MemberData(nameof(BadSpins))]
    public void ABadSpinChangesNothing(string _, Action<SpinData> spoil)
    {
        Open<SlotMachine>();
        PlayOn();
        Spin(Win(300));
        int[] before = TestMachine.Grid(Machine.reelGroup);
        SpinData bad = Win(0);
        spoil(bad);
        // Auto spin is on so that the test can see the error switch it off; otherwise the machine
        // would go on asking.
        Machine.AutoSpin = true;
        Assert.Equal("SpinStart total:0/0 win:0/0 error Idle", Spin(bad));
        Assert.Single(TakeErrors());
        Assert.Equal(before, TestMachine.Grid(Machine.reelGroup));
        // The good spin left 10,000 - 100 + 300 = 10,200 coins. The refused one must not take its
        // bet, which would leave 10,100.
        Assert.Equal((false, 10_200L), (Machine.AutoSpin, Table.Coins));
        Assert.EndsWith("ResultEnd earn:0 Idle", Spin(Win(0)));
    }

    [Fact]
    public void TheReelsComeToRestWithoutAnyResultToGoBackTo()
    {
        EnterData enter = Enter();
        // Without an earlier grid there is nothing to restore after the refused spin, yet the
        // machine must reach Idle and take the next one.
        enter.syms = null;
        Open<SlotMachine>(enter);
        PlayOn();
        Assert.Equal("SpinStart total:0/0 win:0/0 error Idle", Spin(new SpinData { syms = [1] }));
        Assert.Single(TakeErrors());
        Assert.EndsWith("ResultEnd earn:0 Idle", Spin(Win(0)));
    }

    [Fact]
    public void AMachineThatOpensOnNonsenseTakesNoSpins()
    {
        EnterData enter = Enter();
        enter.syms![0] = 77;
        Open<SlotMachine>(enter);
        Host.Run(1);
        // This spin must be ignored: the story has no SpinStart, and the error count stays at one.
        Machine.StartSpin();
        Host.Run(1);
        Assert.Equal("total:0/0 error", Story.Take());
        Assert.Single(TakeErrors());
        Assert.Equal((false, "1001"), (Machine.IsInitialized(), Machine.GetID()));
    }

    [Fact]
    public void ASingleFreeSpinThatWaitsOnEnteringIsCredited()
    {
        EnterData enter = Enter();
        enter.free_total = enter.free_remained = 1;
        Open<SlotMachine>(enter);
        // The answer has to be queued before PlayOn, because the machine starts the waiting free
        // spin by itself. No bet is taken, so 10,000 becomes 10,300.
        Table.Answers.Enqueue(Free(300, 0, 1));
        PlayOn();
        Assert.Equal(10_300, Table.Coins);
    }

    /// <summary>Takes its records by itself, and breaks off before it has shown their win.</summary>
    sealed class OwnWayMachine : SlotMachine
    {
        public override void StopSpin(SpinData spinData)
        {
            // The check comes before the payment, so a refused record costs nothing.
            if (!AcceptSpin(spinData))
                return;
            PayForSpin();
            Info.SetData(spinData, 1, TestMachine.Columns, TestMachine.Rows, false);
            NextState(SlotMachineState.SPIN_UPDATE);
        }

        protected override System.Collections.IEnumerator HitState()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void AMachineThatTakesSpinsItsOwnWayKeepsTheSafetyNet()
    {
        Open<OwnWayMachine>();
        PlayOn();
        Assert.EndsWith("error Idle", Spin(new SpinData { syms = [1] }));
        Spin(Win(300));
        // One error is the refused record, the other the exception from HitState. The win is
        // credited although its display broke off: 10,000 - 100 + 300.
        Assert.Equal((2, 10_200L), (TakeErrors().Count(), Table.Coins));
    }

    sealed class SmallGameMachine : SlotMachine
    {
        /// <summary>
        /// A grid of 9 cells is accepted as it is; for other sizes the base class decides, so later
        /// spins still need their full grid.
        /// </summary>
        protected override int CountNeededCells(ReelGroup group, int[] grid) => grid.Length == 9 ? 9 : base.CountNeededCells(group, grid);

        /// <summary>
        /// Starts the strips at their own beginning and leaves enterData unused, as its 9 cells
        /// don't fill the reels.
        /// </summary>
        protected override void ReelStripJumpToStartIndex(EnterData enterData) => machineGroup.AllReelStripsJumpToStartIndex();
    }

    [Fact]
    public void AMachineCanBeEnteredOnASmallerGridOfItsOwn()
    {
        EnterData enter = Enter();
        enter.syms = enter.syms![..9];
        Open<SmallGameMachine>(enter);
        Assert.EndsWith("Idle", PlayOn());
    }

    [Fact]
    public void ABetBringsItsSymbolsJackpotsAndSummary()
    {
        Open<SlotMachine>(author: m => (m.useLineFormatSummary, m.summary, m.summaryLines) = (true, "{0} A LINE", 20));
        PlayOn();
        Assert.Equal("5 A LINE", Machine.summary);
        List<string> told = [];
        Machine.OnTotalBetChange.Add(bet => told.Add($"{bet}"));
        Machine.OnChangeJackpotCoins.Add(e => told.Add($"{e.index}:{e.coins}{e.isReset}"));
        int[] grid = Grid(1, 2, 3, 4, 5);
        Machine.SetBet(new BetData { bet = 200, progs = [7, 8], syms = grid });
        // The bet is announced before the jackpots, and these follow in the order of their
        // indexes.
        Assert.Equal("200 0:7True 1:8True", string.Join(' ', told));
        Assert.Equal("10 A LINE", Machine.summary);
        Assert.Equal(grid, TestMachine.Grid(Machine.reelGroup));

        // The grid is too short, so the bet of 50 is refused along with it and 200 stays in force.
        Machine.SetBet(new BetData { bet = 50, syms = [1] });
        Assert.Equal((200L, "error"), (Machine.GetCurrentTotalBet(), Story.Take()));
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// The bets include 50, 100 and 200, and play begins at 100. With 60 coins the highest
    /// affordable bet is 50, with 40 there is none and the result is 0; the next and previous bets
    /// don't depend on coins.
    /// </summary>
    [Theory]
    [InlineData(300, 200, 200, 50)]
    [InlineData(60, 50, 200, 50)]
    [InlineData(40, 0, 200, 50)]
    public void TheHighestBetGoesByCoinsOrByIndex(long coins, long byCoins, long next, long previous)
    {
        Open<SlotMachine>();
        PlayOn();
        Machine.SetCoins(coins);
        Assert.Equal((byCoins, 200L), (Machine.GetMaxTotalBetForCoins(), Machine.GetMaxTotalBet()));
        Assert.Equal((next, previous), (Machine.GetNextTotalBet(), Machine.GetPrevTotalBet()));
        Machine.Info.MaxTotalbetIndex = 1;
        // With the limit at index 1 the current 100 is the maximum, but not the last bet, since
        // 200 still follows it.
        Assert.Equal((100L, true, false), (Machine.GetMaxTotalBet(), Machine.IsMaxTotalBet(), Machine.IsLastTotalBet()));
    }

    [Fact]
    public void StripsThatComeWithASpinAreInForceForItsResult()
    {
        Open<SlotMachine>();
        PlayOn();
        List<int> lengths = [];
        Machine.OnJumpReelStripChange.Add(reel => lengths.Add(reel.reelStrip.Length));
        // An empty text keeps the strip that the reel has, 18 symbols long. The grid must be found
        // on the new strips: reel 2 shows 6, 7, 5, which runs over the end of 5,6,7 to its start.
        SpinData spin = new() { reels = ["1,2,3,4", "", "5,6,7", "", ""], syms = [2, 1, 6, 1, 1, 3, 2, 7, 2, 2, 4, 3, 5, 3, 3] };
        Assert.EndsWith("Idle", Spin(spin));
        Assert.Equal([4, 18, 3, 18, 18], lengths);
        Assert.Equal([4, 18, 3, 18, 18], Machine.reelGroup.reelInfoList.Select(info => info.reel.reelStrip.Length));
    }

    [Theory]
    [InlineData(SlotMachine.UpdateNextReelType.ResultEnd)]
    [InlineData(SlotMachine.UpdateNextReelType.SpinStop)]
    public void StripsForTheNextSpinWaitForIt(SlotMachine.UpdateNextReelType type)
    {
        Open<SlotMachine>(author: m => m.updateNextReelType = type);
        PlayOn();
        SpinData spin = Win(0);
        spin.next_reels = [.. Enumerable.Repeat("7,8,9", 5)];
        Spin(spin);
        // ResultEnd puts the new strips in place once the spin is over, while SpinStop still shows
        // the old 18 symbols here. After one more spin both have them.
        Assert.Equal(type == SlotMachine.UpdateNextReelType.ResultEnd ? 3 : 18, Machine.reelGroup.GetReel(0)!.reelStrip.Length);
        Spin(new SpinData { syms = [.. Enumerable.Repeat(7, 5), .. Enumerable.Repeat(8, 5), .. Enumerable.Repeat(9, 5)] });
        Assert.Equal(3, Machine.reelGroup.GetReel(0)!.reelStrip.Length);
    }

    [Fact]
    public void AuthoredStripsShowWhatTheirSymbolsStandFor()
    {
        EnterData enter = Enter();
        (enter.reels, enter.syms, enter.vs) = (null, null, [5, 9]);
        Open<SlotMachine>(enter, author: m =>
        {
            ReelStripFeed feed = m.reelGroup.GetComponent<ReelStripFeed>()!;
            feed.presets = [new() { mode = ReelMode.Regular, symbolChunks = [.. Enumerable.Repeat("1,5,2,5,3", 5)] }];
            m.SceneObject.AddComponent<StripChooser>();
        });
        PlayOn();
        Assert.Equal("1, 9, 2, 9, 3", Machine.reelGroup.GetReel(4)!.reelStrip.GetStripString());
        // The 5s are replaced anew from the authored strip. Had the machine worked on the strip in
        // use, 1, 9, 2, 9, 3, it would have found no 5 to turn into 12.
        Spin(new SpinData { vs = [5, 12], syms = [.. Enumerable.Repeat(12, 5), .. Enumerable.Repeat(2, 5), .. Enumerable.Repeat(12, 5)] });
        Assert.Equal("1, 12, 2, 12, 3", Machine.reelGroup.GetReel(4)!.reelStrip.GetStripString());
    }

    /// <summary>What a machine with strips of its own does when it wakes.</summary>
    sealed class StripChooser : Component
    {
        void OnSlotMachineAwake() => GetComponentInChildren<ReelStripFeed>()!.Feed(ReelMode.Regular);
    }
}
