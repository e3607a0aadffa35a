/*
 * Plays complete spins against scripted outcomes and compares everything the machine tells, in
 * order: its states and, between them, payments, shown wins, modes and credits. Spin queues the
 * outcomes it is given, and one call plays on through the free spins or respins that they bring.
 * The balance at the end is compared as well, since a story can look right while a win is credited
 * twice. RoutingMachine and LateReels reach into protected parts of the machine to test the choice
 * of the next state and an early answer.
 */
namespace Pelmora.Tests;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What a spin does, state by state and event by event.</summary>
public class MachineFlowTests : MachineTest
{
    /// <summary>
    /// The dots stand for the uninterrupted run of states from SpinUpdate to ResultStart, which are
    /// listed by name in ALostSpinGoesThroughEveryState.
    /// </summary>
    const string Start = "SpinStart total:0/0 win:0/0 pay:100 ...";

    [Fact]
    public void ALostSpinGoesThroughEveryState()
    {
        Open<SlotMachine>();
        Assert.Equal("total:0/0 mode:Regular Enter Idle", PlayOn());
        List<string> ended = [];
        Machine.OnStateEnd.Add(ended.Add);
        Assert.Equal($"{Start} ResultEnd earn:0 Idle", Spin(Win(0)));
        Assert.Equal(
            "IdleState SpinStartState SpinUpdateState SpinPreStopState SpinStopState SpinEndState ResultStartState ResultEndState",
            string.Join(' ', ended));
        // From 10,000 coins the bet of 100 is taken once.
        Assert.Equal((1, 9900L), (Table.ShownGrids, Table.Coins));
    }

    /// <summary>
    /// The bet is 100, so the wins are 3, 5, 10, 30, 50 and 100 times the bet. From ten times on,
    /// HitBigwin takes the place of HitNormal, with a window that opens and closes before the win
    /// is counted up.
    /// </summary>
    [Theory]
    [InlineData(300, "HitNormal win:300/1.3Normal total:300/1.3 win:300/0Normal total:300/0")]
    [InlineData(500, "HitNormal win:500/5Mini total:500/5 win:500/0Mini total:500/0")]
    [InlineData(1000, "HitBigwin open:Big close:Big win:1000/1.3Big total:1000/1.3 win:1000/0Big total:1000/0")]
    [InlineData(3000, "HitBigwin open:Huge close:Huge win:3000/1.3Huge total:3000/1.3 win:3000/0Huge total:3000/0")]
    [InlineData(5000, "HitBigwin open:Mega close:Mega win:5000/1.3Mega total:5000/1.3 win:5000/0Mega total:5000/0")]
    [InlineData(10000, "HitBigwin open:Epic close:Epic win:10000/1.3Epic total:10000/1.3 win:10000/0Epic total:10000/0")]
    public void EachGradeOfWinIsShownInItsWay(long coins, string shown)
    {
        Open<SlotMachine>();
        PlayOn();
        Assert.Equal($"{Start} Hit {shown} ResultEnd earn:{coins} Idle", Spin(Win(coins)));
        Assert.Equal(9900 + coins, Table.Coins);
    }

    [Theory]
    [InlineData(5, "HitJackpot jackpot:2 win:4000/1.3 total:4000/1.3 win:4000/0 total:4000/0")]
    [InlineData(1, "HitBigwin open:Huge close:Huge win:4000/1.3Huge total:4000/1.3 win:4000/0Huge total:4000/0")]
    public void AJackpotIsShownAsOneUpToTheMachinesGrade(int enabledJackpotGrade, string shown)
    {
        Open<SlotMachine>(author: m => m.enabledJackpotGrade = enabledJackpotGrade);
        PlayOn();
        List<string> jackpots = [];
        Machine.OnChangeJackpotCoins.Add(e => jackpots.Add($"{e.coins}{(e.isReset ? "!" : "")}"));
        // Jackpot 2 counts as one if the machine's grade is 5; at grade 1 the same 4000 coins are
        // shown as a Huge win, forty times the bet.
        SpinData spin = Win(4000);
        spin.pays![0].jp = 2;
        spin.progs = [1001, 2001, 3000];
        Assert.Equal($"{Start} Hit {shown} ResultEnd earn:4000 Idle", Spin(spin));
        // Counted from zero, jackpot 2 is the third: it shows the 4000 that were won instead of
        // its 3000 until all three are reset.
        Assert.Equal("1001 2001 4000 1001! 2001! 3000!", string.Join(' ', jackpots));
    }

    [Theory]
    [InlineData(300, true)]
    [InlineData(0, false)]
    public void AMachineAtRestIsOnlyDarkBehindItsWins(long coins, bool staysDark)
    {
        Open<SlotMachine>(author: m =>
        {
            DimPanel panel = m.SceneObject.AddComponent<DimPanel>();
            panel.targetList = [new SceneObject("dim", m.Transform).AddComponent<SpriteRenderer>()];
        });
        PlayOn();
        SpriteRenderer dim = Machine.GetComponentInChildren<DimPanel>(true)!.targetList[0];
        Machine.OnStateChange.Add(state =>
        {
            // As a feature does for its sum.
            if (state == SlotMachineState.RESULT_END)
                Machine.ShowDimPanel();
        });
        Spin(Win(coins));
        Host.Run(1);
        Assert.Equal(staysDark, dim.Color.A > 0);
    }

    [Fact]
    public void FreeSpinsAreCreditedAtTheirEnd()
    {
        Open<SlotMachine>();
        PlayOn();
        // The numbers are the win, the free spins left and their total. The third outcome raises
        // the total from 2 to 4, which leads to Extraspin.
        string story = Spin(Free(200, 2, 2, true), Free(0, 1, 2), Free(300, 2, 4), Free(0, 1, 4), Free(900, 0, 4));
        Assert.Equal(
            $"{Start} Hit HitNormal win:200/1.3Normal total:200/1.3 win:200/0Normal total:200/0 "
            + "Scatter FreespinStart win:0/0 mode:Free free:0/2 ResultEnd earn:200 Idle free:1/2 "
            + "SpinStart total:0/0 win:0/0 ... ResultEnd Idle free:2/2 "
            + "SpinStart win:0/0 ... Hit HitNormal win:300/1.3Normal total:300/1.3 win:300/0Normal total:300/0 "
            + "Scatter Extraspin free:2/4 win:0/0 ResultEnd Idle free:3/4 "
            + "SpinStart win:0/0 ... ResultEnd Idle free:4/4 "
            + "SpinStart win:0/0 ... Hit HitNormal win:900/5Mini total:1200/5 win:900/0Mini total:1200/0 "
            + "FreespinEnd open:Big close:Big mode:Regular ResultEnd earn:1200 Idle",
            story);
        // Only the first spin is paid for. Its own win of 200 is credited at once, while 300 and
        // 900 are credited together as 1200 at the end, which makes 1400. That sum is twelve times
        // the bet, so a Big window opens although no single win was big.
        Assert.Equal((5, 10_000 - 100 + 1400L), (Table.ShownGrids, Table.Coins));
    }

    [Fact]
    public void TheTotalOfASeriesStaysWhenTheAnswerComesBeforeTheReelsStart()
    {
        Open<LateReels>();
        PlayOn();
        // The cut removes what was told before the first SpinStart, so three parts remain, one for
        // each spin.
        string[] spins = Spin(Free(0, 2, 2, true), Free(300, 1, 2), Free(900, 0, 2)).Split("SpinStart")[1..];
        // The paid spin and the first free spin reset the total. The last must not, as the 300 won
        // before it still belongs to the series.
        Assert.Equal([true, true, false], spins.Select(spin => spin.Contains("total:0/0")));
    }

    [Theory]
    [InlineData(1,
        "RespinStart ResultEnd earn:100 Idle mode:RespinOnRegular SpinStart total:0/0 win:0/0 ... ResultEnd earn:0 Idle "
        + "SpinStart total:0/0 win:0/0 ... Hit HitBigwin open:Big close:Big win:1000/1.3Big total:1000/1.3 win:1000/0Big total:1000/0 "
        + "RespinEnd ResultEnd earn:1000 Idle mode:Regular")]
    [InlineData(2,
        "RespinStart ResultEnd Idle mode:RespinOnRegular SpinStart win:0/0 ... ResultEnd Idle "
        + "SpinStart win:0/0 ... Hit HitBigwin open:Big close:Big win:1000/1.3Big total:1100/1.3 win:1000/0Big total:1100/0 "
        + "RespinEnd open:Big close:Big ResultEnd earn:1100 Idle mode:Regular")]
    public void RespinsArePaidOneByOneOrTogether(int kind, string expected)
    {
        Open<SlotMachine>();
        PlayOn();
        // Kind 1 credits 100 and 1000 separately and starts each total at zero. Kind 2 carries the
        // 100 along to a total of 1100, credits it once and shows it as a big win at RespinEnd.
        // The balance is the same either way.
        string story = Spin(Respin(100, kind, true), Respin(0, kind), Respin(1000, 0));
        Assert.Equal($"{Start} Hit HitNormal win:100/1.3Normal total:100/1.3 win:100/0Normal total:100/0 {expected}", story);
        Assert.Equal(10_000 - 100 + 1100, Table.Coins);
    }

    [Fact]
    public void LinkRespinsGoByThemselves()
    {
        Open<SlotMachine>();
        PlayOn();
        // The link entries show the respins done and those left, from 0+2 to 2+0. None of the
        // respins is paid for, and the feature ends with the one that leaves nothing.
        Assert.Equal(
            $"{Start} LinkRespinScatter LinkRespinStart win:0/0 mode:LinkRespin link:0+2 ResultEnd earn:0 Idle link:1+1 "
            + "SpinStart total:0/0 win:0/0 ... ResultEnd earn:0 Idle link:2+0 "
            + "SpinStart total:0/0 win:0/0 ... Hit HitNormal win:700/5Mini total:700/5 win:700/0Mini total:700/0 "
            + "LinkRespinEnd mode:Regular ResultEnd earn:700 Idle",
            Spin(Link(0, 0, 2), Link(0, 1, 1), Link(700, 2, 0)));
    }

    [Fact]
    public void ABoughtFeatureIsPaidOnceWithItsSpin()
    {
        BuyData offer = new() { list = [new() { feature = "free", coin = 5000 }] };
        Open<SlotMachine>(bet: new BetData { bet = Bet, buy = offer });
        PlayOn();
        // The flag alone makes the resting machine start the spin, so the answers have to be
        // queued before PlayOn. The price of 5000 replaces the bet, and the free spin costs
        // nothing.
        Machine.Info.buyFeaturePurchased = true;
        Table.Answers.Enqueue(Free(0, 1, 1, true));
        Table.Answers.Enqueue(Free(0, 0, 1));
        Assert.Equal(
            "BuyFeature SpinStart total:0/0 win:0/0 pay:5000 ... Scatter FreespinStart win:0/0 mode:Free free:0/1 ResultEnd earn:0 Idle free:1/1 "
            + "SpinStart total:0/0 win:0/0 ... FreespinEnd mode:Regular ResultEnd earn:0 Idle",
            PlayOn());
    }

    [Fact]
    public void AChoiceStartsTheFreeSpins()
    {
        Open<SlotMachine>();
        PlayOn();
        Machine.OnChoice.Add(index =>
        {
            Story.Add($"choice:{index}");
            // The choice leads straight into a free spin, so the answer for that spin must be
            // waiting before the choice is accepted.
            Table.Answers.Enqueue(Free(0, 0, 1));
            Machine.Choice(new ChoiceData { free_total = 1, choice = index });
        });
        SpinData trigger = Win(0);
        trigger.free_choice = 1;
        Assert.Equal(
            $"{Start} Scatter ChoiceStart choice:0 ChoiceEnd win:0/0 mode:Free free:0/1 ResultEnd earn:0 Idle free:1/1 "
            + "SpinStart total:0/0 win:0/0 ... FreespinEnd mode:Regular ResultEnd earn:0 Idle",
            Spin(trigger));
        Machine.SetChoiceIndex(1);
        // No choice is open any more, so this one must tell nothing and leave the total at 1
        // instead of 9.
        Machine.Choice(new ChoiceData { free_total = 9 });
        Assert.Equal(("", 1), (Story.Take(), Machine.Info.FreespinTotalCount));
    }

    [Fact]
    public void TheReelsFromBeforeFreeSpinsComeBack()
    {
        Open<SlotMachine>(author: m => m.saveSymbolsWithReels = true);
        PlayOn();
        SpinData trigger = Free(0, 2, 2, true), again = Free(0, 2, 2, true), last = Free(0, 0, 2);
        // The series is triggered again with another grid on the reels. That grid must not replace
        // the one saved at the first trigger, which is the one to come back.
        again.syms = Grid(0, 0, 0, 0, 0);
        last.reels = [.. Enumerable.Repeat("7,8,9", 5)];
        last.syms = [.. Enumerable.Repeat(7, 5), .. Enumerable.Repeat(8, 5), .. Enumerable.Repeat(9, 5)];
        Spin(trigger, Free(0, 1, 2), again, Free(0, 1, 2), last);
        Assert.Equal(trigger.syms, TestMachine.Grid(Machine.reelGroup));
        // The strip is back as well: 18 symbols long, not the three of the last free spin.
        Assert.Equal(18, Machine.reelGroup.GetReel(0)!.reelStrip.Length);
    }

    [Fact]
    public void AFeatureLeadsToTheNext()
    {
        Open<RoutingMachine>();
        // Several flags at once show which goes first: the start of a respin comes before its end,
        // and that before a link start. While a respin or link is still running, "freeEnd" leads
        // only to ResultEndState, so the free spins can't be closed too early.
        RoutingMachine machine = (RoutingMachine)Machine;
        (string flags, string state)[] table =
        [
            ("respinStart respinEnd linkStart", "RespinStartState"), ("respinEnd linkStart free", "RespinEndState"),
            ("linkStart free", "LinkRespinScatterState"), ("linkEnd freeEnd", "LinkRespinEndState"), ("choice", "ScatterState"),
            ("extra", "ScatterState"), ("free", "ScatterState"), ("freeEnd", "FreespinEndState"), ("freeEnd respin", "ResultEndState"),
            ("freeEnd link", "ResultEndState"), ("", "ResultEndState"),
        ];
        Assert.Equal(table.Select(row => row.state), table.Select(row => machine.Route(row.flags.Split(' '))));
        PlayOn();
    }

    sealed class RoutingMachine : SlotMachine
    {
        public string Route(string[] flags)
        {
            // Ten bools are passed by position, so a swapped pair would still compile; their order
            // must follow the parameters of GetStateBeforeEnd.
            return GetStateBeforeEnd(
                Has("extra"), Has("free"), Has("freeEnd"), Has("respin"), Has("choice"), Has("link"), Has("linkStart"), Has("linkEnd"),
                Has("respinStart"), Has("respinEnd"));

            bool Has(string flag) => flags.Contains(flag);
        }
    }

    /// <summary>Takes the outcome in its own way, as some machines do.</summary>
    sealed class LateReels : SlotMachine
    {
        public override void StopSpin(SpinData spinData)
        {
            // An outcome that isn't accepted changes nothing: no payment, no new data and no next
            // state.
            if (!AcceptSpin(spinData))
                return;
            PayForSpin();
            // Writes the new outcome into Info while SpinStartState is still waiting, so the base
            // state that runs afterwards must not take the new counts for those of the spin
            // before.
            Info.SetData(spinData, MachineGroup.EnabledCount, MainMachine.reelGroup.Column, MainMachine.reelGroup.mainSymbolsLength, true);
            NextState(SlotMachineState.SPIN_UPDATE);
        }

        protected override IEnumerator SpinStartState()
        {
            // Holds the reels back for half a second so that the answer arrives first.
            yield return Wait.Seconds(0.5f);
            yield return base.SpinStartState();
        }
    }
}
