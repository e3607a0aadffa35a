/*
 * Follows a SlotMachineInfo through the data that changes it: EnterData on opening, BetData for a
 * bet, SpinData for a spin and ChoiceData for a pick. The model keeps state between calls and
 * compares a new record with what came before, so the order of the calls decides the flags. For
 * the table of series, Read turns the left half of a line into a SpinData, and Tell puts the
 * model's state into the words of the right half. The other tests set up single records and read
 * bets, paylines, strips and the like directly.
 */
namespace Pelmora.Tests;

using SlotGame;
using SlotGame.Machine;

/// <summary>
/// Rules that the series pin down: spins played are all minus left, so 4/5 reads as 1/5, and Extra2
/// appears because the total rose from 3 to 5. LinkMore appears when played plus left grows, as
/// from 1/2 to 2/3. Outside free spins, respins of kind 1 are credited one by one, while those of
/// kind 2 pile up until the end. FreeEnd waits for respins or link respins begun on the last free
/// spin, and FreeStart waits for running link respins.
/// </summary>
public class StateModelTests
{
    /// <summary>
    /// One record a line: the win, and what it says about free spins (left/all, "!" when they start), respins (kind, "!"
    /// when they start) and link respins (played/left); then what the model makes of it. A total with "+" isn't credited yet.
    /// </summary>
    public static readonly TheoryData<string, string> Series = new()
    {
        { "free spins", """
            win 50 free 3/3!      > FreeStart Free 0/3 total 50
            win 10 free 2/3       > Free 1/3 total 10+
            win 0  free 1/3       > Free 2/3 total 10+
            win 20 free 0/3       > FreeEnd 3/3 total 30
            win 7                 > total 7
            """ },
        { "free spins that win nothing", """
            win 0 free 2/2!       > FreeStart Free 0/2 total 0
            win 0 free 1/2        > Free 1/2 total 0+
            win 0 free 0/2        > FreeEnd 2/2 total 0
            """ },
        { "a single free spin that wins nothing", """
            win 50 free 1/1!      > FreeStart Free 0/1 total 50
            win 0  free 0/1       > FreeEnd 1/1 total 0
            """ },
        { "respins paid together whose last one starts free spins", """
            win 100 respin 2!     > RespinStart Respin total 100+
            win 200 respin 2      > Respin total 300+
            win 50  free 1/1!     > FreeStart Free RespinEnd 0/1 total 350
            win 20  free 0/1      > FreeEnd 1/1 total 20
            """ },
        { "free spins that begin anew, and become more", """
            win 50 free 2/2!      > FreeStart Free 0/2 total 50
            win 10 free 1/2       > Free 1/2 total 10+
            win 5  free 3/3!      > FreeStart FreeRestart Free 0/3 total 15+
            win 0  free 4/5       > Free Extra2 1/5 total 15+
            win 1  free 3/5       > Free 2/5 total 16+
            win 0  free 2/5       > Free 3/5 total 16+
            win 0  free 1/5       > Free 4/5 total 16+
            win 2  free 0/5       > FreeEnd 5/5 total 18
            """ },
        { "respins paid one by one", """
            win 5  respin 1!      > RespinStart Respin total 5
            win 10 respin 1       > Respin total 10
            win 20                > RespinEnd total 20
            win 1                 > total 1
            """ },
        { "respins paid together", """
            win 5  respin 2!      > RespinStart Respin total 5+
            win 0  respin 2       > Respin total 5+
            win 20                > RespinEnd total 25
            win 1                 > total 1
            """ },
        { "respins paid together after free spins that won nothing", """
            win 0  free 1/1!      > FreeStart Free 0/1 total 0
            win 0  free 0/1       > FreeEnd 1/1 total 0
            win 0  respin 2!      > RespinStart Respin total 0+
            win 20                > RespinEnd total 20
            """ },
        { "respins paid together within free spins", """
            win 0  free 2/2!           > FreeStart Free 0/2 total 0
            win 3  free 1/2 respin 2!  > Free RespinStart Respin 1/2 total 3+
            win 4  free 1/2            > Free RespinEnd 1/2 total 7+
            win 5  free 0/2            > FreeEnd 2/2 total 12
            """ },
        { "a respin on the last free spin", """
            win 1  free 1/1!           > FreeStart Free 0/1 total 1
            win 2  free 0/1 respin 1!  > Free RespinStart Respin 1/1 total 2+
            win 3  free 0/1            > FreeEnd RespinEnd 1/1 total 5
            """ },
        { "link respins that bring free spins, which wait for the link's end", """
            win 5  link 0/3 free 4/4!  > LinkStart Link 0/4 total 5
            win 0  link 1/2            > Link total 0
            win 0  link 2/3            > Link LinkMore total 0
            win 90 link 3/0 free 4/4!  > FreeStart Free LinkEnd 0/4 total 90
            win 6  free 3/4            > Free 1/4 total 6+
            win 0  free 2/4            > Free 2/4 total 6+
            win 1  free 1/4            > Free 3/4 total 7+
            win 0  free 0/4            > FreeEnd 4/4 total 7
            """ },
        { "link respins on the last free spin", """
            win 0  free 1/1!           > FreeStart Free 0/1 total 0
            win 2  free 0/1 link 0/3   > Free LinkStart Link 1/1 total 2+
            win 0  free 0/1 link 1/2   > Free Link 1/1 total 2+
            win 40 free 0/1 link 2/0   > FreeEnd LinkEnd 1/1 total 42
            """ },
    };

    [Theory]
    [MemberData(nameof(Series))]
    public void FlagsAndTotalsFollowTheRecords(string _, string series)
    {
        SlotMachineInfo info = Create();
        info.SetData(new EnterData { bets = [100] });
        // A stacked total comes back inside a later one, so adding it would count coins twice;
        // only totals that aren't stacked are credited. In the first series that makes 50 + 30 + 7
        // = 87, equal to the wins 50 + 10 + 0 + 20 + 7.
        long won = 0, credited = 0;
        foreach (string line in series.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            SpinData record = Read(line[..line.IndexOf('>')]);
            info.SetData(record, 1, 5, 3, false);
            Assert.Equal(line[(line.IndexOf('>') + 2)..], Tell(info));
            won += record.pays![0].pay;
            credited += info.IsStackedTotalWin ? 0 : info.TotalWinCoins;
        }
        Assert.Equal(won, credited);
    }

    [Fact]
    public void AMachineOpensWhereThePlayerLeftIt()
    {
        SlotMachineInfo info = Create();
        // Entering amid free spins gives Free without FreeStart, and free_coin seeds the stacked
        // total, so the next win of 20 makes 320 and not 20.
        info.SetData(new EnterData { bets = [100], free_remained = 5, free_total = 10, free_coin = 300, choice = 2 });
        Assert.Equal("Free 5/10 total 300+", Tell(info));
        Assert.Equal(2, info.SelectedChoice);
        info.SetData(Read("win 20 free 4/10"), 1, 5, 3, false);
        Assert.Equal("Free 6/10 total 320+", Tell(info));
    }

    [Fact]
    public void AChoiceStartsFreeSpins()
    {
        SlotMachineInfo info = Create();
        info.SetData(new EnterData { bets = [100] });
        info.SetData(new SpinData { free_choice = 1 }, 1, 5, 3, false);
        Assert.True(info.IsFreeChoiceStart);
        // The choice gives only a total, so all 8 spins lie ahead. Extras are read by an index
        // from zero: 1 gives 5.
        info.Update(new ChoiceData { free_total = 8, choice = 1, extras = [4, 5] });
        Assert.Equal("FreeStart Free 0/8 total 0", Tell(info));
        Assert.Equal((false, true, 1, 5L), (info.IsFreeChoiceStart, info.IsFreeChoiceEnd, info.SelectedChoice, info.GetChoiceExtraValue(1)));
    }

    [Fact]
    public void BetsAndBenefits()
    {
        SlotMachineInfo info = Create();
        Assert.Equal(0, info.CurrentTotalBet);
        info.SetData(new EnterData { bets = [100, 200, 500], benefit_ranges = [3, 6, 9], paylines = [31, 992] });
        info.SetData(new BetData { bet = 200 });
        Assert.Equal((1, 200L, 100L, 2), (info.TotalBetIndex, info.CurrentTotalBet, info.CurrentLineBet, info.MaxTotalbetIndex));
        info.MaxTotalbetIndex = 7;
        Assert.Equal(2, info.MaxTotalbetIndex);
        // A bet that isn't in the list falls back to the first one, 100.
        info.SetData(new BetData { bet = 999 });
        Assert.Equal(100, info.CurrentTotalBet);
        info.SetAverageTotalBet(150);
        Assert.Equal(150, info.CurrentTotalBet);
        // The grade is the number of bounds reached, the bound itself included: 8 has reached 3
        // and 6, so 2. The next line goes the other way: grade 1 starts at 3, and grade 0 at 0.
        Assert.Equal([0, 1, 2, 3], new[] { 2, 3, 8, 9 }.Select(info.GetBenefitGrade));
        Assert.Equal([0, 3, 9], new[] { 0, 1, 3 }.Select(info.GetBenefitMinIndex));
    }

    [Fact]
    public void PaylinesAreReadFromMasks()
    {
        SlotMachineInfo info = Create();
        Assert.True(info.IsAllWays());
        // A mask has one bit for each cell, five to a row from the top. Bits 0, 6 and 12 step down
        // across reels 0 to 2, and reels without a bit get -1. 31 is the whole top row, and 31744
        // = 31 << 10 the bottom one.
        info.SetData(new EnterData { paylines = [1 | 1 << 6 | 1 << 12, 31], paylines2 = [31744] });
        Assert.Equal([2, 1, 0, -1, -1], info.GetPayline(0));
        Assert.Equal([2, 2, 2, 2, 2], info.GetPayline(1));
        info.SwitchPaylines(1);
        Assert.Equal([0, 0, 0, 0, 0], info.GetPayline(0));
        info.SwitchPaylines(2);
        Assert.True(info.IsAllWays());

        // With six columns, bit 31 is cell 5 * 6 + 1: reel 1 in the bottom row. If the negative
        // int were widened with its sign, bits 32 to 35 would be set too, and reels 2 to 5 would
        // give 0 instead of -1.
        SlotMachineInfo large = new(6, 6, SlotOrientationType.Landscape, JackpotWinType.Normal);
        large.SetData(new EnterData { paylines = [int.MinValue] });
        Assert.Equal([-1, 0, -1, -1, -1, -1], large.GetPayline(0));
    }

    [Fact]
    public void ReelsWithoutAStripKeepTheirsOrTakeTheFirst()
    {
        SlotMachineInfo info = Create();
        info.SetData(new EnterData { reels = ["", "2,3", ""] });
        Assert.Equal(["2,3", "2,3", "2,3"], info.GetReels()!);
        // An empty strip now keeps what its reel had, "2,3". The next reels wait for
        // UpdateNextReels, where an empty strip takes the first of the new set, "6", and not the
        // one in use.
        info.SetData(new SpinData { reels = ["4", "", "5"], next_reels = ["6", "", "7"] }, 1, 5, 3, false);
        Assert.Equal(["4", "2,3", "5"], info.GetReels()!);
        Assert.True(info.IsReelChanged);
        info.UpdateNextReels();
        Assert.Equal(["6", "6", "7"], info.GetReels()!);
        info.UpdateNextReels();
        Assert.False(info.IsReelChanged);
        // What is restored later are the strips of the record that started the free spins, "8",
        // not the set in use before it.
        info.SetData(new SpinData { reels = ["8"], free_start = true, free_remained = 2, free_total = 2 }, 1, 5, 3, false);
        info.SetData(new SpinData { reels = ["9"], free_remained = 1, free_total = 2 }, 1, 5, 3, false);
        info.RestoreReelsBeforeFreeGames();
        Assert.Equal(["8"], info.GetReels()!);
    }

    /// <summary>
    /// A bet record that leaves extras unset changes nothing, but an empty list zeroes the values
    /// and keeps their number: [3, 4, 5] becomes three zeros. SetExtras does the same on null.
    /// </summary>
    [Fact]
    public void ExtrasOfABetStayAsManyWhenTheNextHasNone()
    {
        SlotMachineInfo info = Create();
        info.SetData(new EnterData { extras = [1, 2] });
        info.SetData(new BetData());
        Assert.Equal([1L, 2], info.extras);
        info.SetData(new BetData { extras = [3, 4, 5] });
        info.SetData(new BetData { extras = [] });
        Assert.Equal([0L, 0, 0], info.extras);
        info.SetExtras([6]);
        info.SetExtras(null);
        Assert.Equal([0L], info.extras);
    }

    [Fact]
    public void AWonJackpotIsShownAtItsWinUntilTheNextRecord()
    {
        SlotMachineInfo info = Create();
        info.SetData(new EnterData { bets = [100] });
        // ori and pay differ to show which one is used: the won entry reads 777, the win before
        // its factor of 2. jp is an index into progs, counted from zero.
        SpinData win = new() { progs = [10, 20], avg_progs = [30, 40], pays = [new() { ori = 777, pay = 1554, mul = 2, jp = 1 }] };
        info.SetData(win, 1, 5, 3, false);
        Assert.Equal([10L, 777], info.GetSuggestJackpotCoins());
        Assert.Equal([10L, 20], info.GetSuggestFinalJackpotCoins());
        info.SetAverageTotalBet(50);
        info.SetData(win, 1, 5, 3, false);
        Assert.Equal([30L, 777], info.GetSuggestJackpotCoins());
        Assert.Equal([10L, 20], info.jackpotCoins);
    }

    [Fact]
    public void SymbolsStandForOthers()
    {
        SlotMachineInfo info = Create();
        // The list is read in pairs, and the odd 9 at the end is dropped. The second list replaces
        // the pair of 7 and leaves that of 8.
        info.SetVariableSymbols([7, 1, 8, 2, 9]);
        info.SetVariableSymbols([7, 3]);
        Assert.Equal([new("7", "3"), new("8", "2")], Enumerable.Range(0, info.GetVariableSymbolsCount()).Select(info.GetVariableSymol));
        Assert.Equal(default, info.GetVariableSymol(2));
    }

    [Fact]
    public void ABoughtFeatureIsNamedToTheServer()
    {
        SlotMachineInfo info = Create();
        info.SetData(new BetData { buy = new BuyData { unlock = 1, list = [new() { feature = "free", coin = 5000 }] } });
        Assert.Equal((true, 5000L, null), (info.IsBuyFeatureOn, info.BuyFeaturePrice, info.BuyFeatureValue));
        info.buyFeaturePurchased = true;
        Assert.Equal("free", info.BuyFeatureValue);
        // An empty list turns the feature off but leaves the old price standing, so the price
        // means something only while IsBuyFeatureOn is true.
        info.SetBuyFeature(new BuyData { list = [] });
        Assert.Equal((false, 5000L), (info.IsBuyFeatureOn, info.BuyFeaturePrice));
    }

    [Fact]
    public void SleepingReelSetsTakeNoPlaceAmongTheGrids()
    {
        SlotMachineInfo info = Create();
        // The set without syms is skipped, so [4] moves up from the third place to index 1.
        info.SetSyms([9], [new() { syms = [1, 2, 3, 10] }, new(), new() { syms = [4] }]);
        Assert.Equal([4], info.GetSymsAt(1)!);
        Assert.Null(info.GetSymsAt(2));
        Assert.Equal("01, 02, \n03, 10, \n", info.GetPrettySyms(2, 0));
    }

    static SlotMachineInfo Create() => new(5, 3, SlotOrientationType.Landscape, JackpotWinType.Normal);

    /// <summary>
    /// Words come in pairs of name and value, so an odd count would run past the end. An unknown
    /// name is passed over without an error. Each line of a series needs its win, because the
    /// caller reads pays[0].
    /// </summary>
    static SpinData Read(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        SpinData record = new();
        for (int i = 0; i < words.Length; i += 2)
        {
            int[] numbers = [.. words[i + 1].TrimEnd('!').Split('/').Select(int.Parse)];
            bool starts = words[i + 1].EndsWith('!');
            switch (words[i])
            {
                case "win":
                    record.pays = [new() { pay = numbers[0] }];
                    break;
                case "free":
                    (record.free_remained, record.free_total, record.free_start) = (numbers[0], numbers[1], starts);
                    break;
                case "respin":
                    (record.respin, record.respin_start) = (numbers[0], starts);
                    break;
                // The played ones come first here and those left second, the other way round than
                // for free spins.
                case "link":
                    (record.link_respin_cnt, record.link_respin) = (numbers[0], numbers[1]);
                    break;
            }
        }
        return record;
    }

    /// <summary>
    /// The order of this list is the word order that the table has to use. The counter appears only
    /// with a free spin total above zero.
    /// </summary>
    static string Tell(SlotMachineInfo info)
    {
        (bool, string)[] words =
        [
            (info.IsFreespinStart, "FreeStart"), (info.IsFreespinRestart, "FreeRestart"), (info.IsFreespin, "Free"),
            (info.IsFreespinEnd, "FreeEnd"), (info.IsExtraSpin, $"Extra{info.ExtraSpinCount}"),
            (info.IsRespinStart, "RespinStart"), (info.IsRespin, "Respin"), (info.IsRespinEnd, "RespinEnd"),
            (info.IsLinkRespinStart, "LinkStart"), (info.IsLinkRespin, "Link"), (info.IsExtraLinkRespin, "LinkMore"),
            (info.IsLinkRespinEnd, "LinkEnd"), (info.FreespinTotalCount > 0, $"{info.FreespinCurrentCount}/{info.FreespinTotalCount}"),
            (true, $"total {info.TotalWinCoins}{(info.IsStackedTotalWin ? "+" : "")}"),
        ];
        return string.Join(' ', words.Where(word => word.Item1).Select(word => word.Item2));
    }
}
