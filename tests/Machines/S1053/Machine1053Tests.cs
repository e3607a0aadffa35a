/*
 * Plays machine 1053, whose spins mark the cells of a bingo card and whose full lines lead to a
 * wheel, mini games and jackpots. Most tests press spin with a scenario, wait for a named state
 * and compare three accounts of the same win: the record's extra data, the card or its reward
 * panel, and the bar. Restarts are placed in the middle of a bingo, a mini game or free spins to
 * see that the client picks up where it was. Other tests change the bet, since card, gauge and
 * bombs depend on it. Helpers at the end read the card, find the lit cells and change the bet
 * through the bar.
 */
namespace Pelmora.Tests;

using System.Globalization;
using System.Numerics;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1053;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

public sealed class Machine1053Tests : GamePlayTest
{
    SlotMachine1053 Bingo => (SlotMachine1053)Machine;

    /// <summary>
    /// Cells are counted row by row, five to a row. Cell 7 would reach 2, 6, 8 and 12, but 12 is
    /// the middle and drops out. Cell 9 is at the right edge, so 10, which starts the next row, is
    /// not its neighbour.
    /// </summary>
    [Theory]
    [InlineData(7, false, new[] { 2, 6, 8 })]
    [InlineData(0, true, new[] { 1, 5, 6 })]
    [InlineData(9, true, new[] { 3, 4, 8, 13, 14 })]
    public void Bombs_spread_neither_to_the_middle_nor_over_the_edge(int cell, bool withCorners, int[] neighbours) =>
        Assert.Equal(neighbours, Sheet1053.NeighboursOf(cell, withCorners));

    [Theory, InlineData(true), InlineData(false)]
    public void Popups_shake_as_the_player_has_set_it(bool isOn)
    {
        EnterAndWait("1053");
        // The setting has to be in place before the popup opens.
        MyInfo.Settings.Vibrate = isOn;
        Bingo.popupManager.OpenMiniGameStartPopup(MiniGameType.Red);
        Assert.True(Host.RunUntil(() => PopupSystem.Instance.IsOpen<FeaturePopup>(), 10));
        Transform popup = SceneObject.FindFirst<FeaturePopup>()!.Transform;
        Vector3 rest = popup.Position;
        // RunUntil tells whether the popup left its rest within 0.3 seconds. With the setting off
        // the timeout is the expected answer.
        Assert.Equal(isOn, Host.RunUntil(() => popup.Position != rest, 0.3));
    }

    [Fact]
    public void Each_bet_keeps_its_card_over_a_restart()
    {
        EnterAndWait("1053");
        // The empty card serves twice: to prove that the drops have marked something, and as the
        // card which the other bet must show.
        string[] empty = ReadCard();
        long bet = Machine.GetCurrentTotalBet();
        Spin(IdOf(Sheet1053.Drops));
        string[] marked = ReadCard();
        Assert.NotEqual(empty, marked);

        // The lowest bet has no bet below it, so the next higher one is taken there and the
        // previous one elsewhere.
        Bet(Machine.IsFirstTotalBet() ? Machine.GetNextTotalBet() : Machine.GetPrevTotalBet());
        Assert.Equal(empty, ReadCard());
        StartAnew();
        EnterAndWait("1053");
        // After the restart the bet is set explicitly, because the player had left at the other
        // one.
        Bet(bet);
        Assert.Equal(marked, ReadCard());
    }

    [Theory]
    [InlineData(Sheet1053.Chain)]
    [InlineData("two red games")]
    [InlineData("two blue games")]
    [InlineData(Sheet1053.CrossedGame)]
    public void A_bingo_that_is_left_in_its_second_game_counts_up_to_what_it_pays(string scenario)
    {
        EnterAndWait("1053");
        PressSpin(IdOf(scenario));
        // Two waits are needed. The second alone would be met at once if the value had not yet
        // come to 1, and the player would leave before the second game.
        Assert.True(Host.RunUntil(() => Bingo.extraManager.extra.miniGameNext == 1, 400));
        Assert.True(Host.RunUntil(() => Bingo.extraManager.extra.miniGameNext != 1, 400));
        StartAnew();
        Enter("1053");
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "BingoEndState", 400));
        // The panel and the lit cells are filled separately, so each is checked against the paid
        // total. Both have to include what was won before the player left.
        Assert.Equal(Bingo.extraManager.extra.totalWinBingoFeature, Bingo.bingoFeature.bingoReward.rewardPanel.coins);
        Assert.Equal(Bingo.extraManager.extra.totalWinBingoFeature, ListLitCells().Sum(lit => lit.Cell.GetCoins()));
        WaitForPlayer();
        CheckCoins();
    }

    [Theory]
    [InlineData(Sheet1053.WheelSpin, 1)]
    [InlineData(Sheet1053.CrossedGame, 1)]
    [InlineData(Sheet1053.FullPurple, 1)]
    [InlineData(Sheet1053.Chain, 1)]
    [InlineData(Sheet1053.GameAndScatters, 3)]
    public void The_bar_shows_at_all_times_what_a_bingo_and_its_games_have_won(string scenario, int leastBingos)
    {
        EnterAndWait("1053");
        Text bingoWin = Bingo.bingoFeature.bingoReward.rewardPanel.coinTextArray[0];
        Text gameWin = Machine.GetComponentInChildren<MiniGameWinPanel1053>(true)!.coinsText;
        List<string> faults = [];
        string state = "";
        long before = 0, most = 0;
        int bingos = 0;
        bool isInBingo = false;
        PressSpin(IdOf(scenario));
        // Look stands first in the condition and returns true in all cases, so the bar is
        // inspected at each check until the player can spin again.
        Assert.True(Host.RunUntil(() => Look() && IsWaiting, 2_000));
        // Faults are collected instead of asserted on the spot, and the first five are enough to
        // read.
        Assert.Equal([], faults.Take(5));
        // The checks lie inside a bingo, so too few bingos would mean that little or nothing was
        // examined.
        Assert.InRange(bingos, leastBingos, 99);

        bool Look()
        {
            // A bar that is hidden or still fading counts as showing 0, since the player cannot
            // read a sum there.
            long onBar = Bar.winCoinsRoot is { SceneObject.ActiveInHierarchy: true, alpha: 1 } ? Bar.GetTotalWinCoins() : 0;
            if (state != Machine.CurrentState)
            {
                // Here the variable still holds the state that has just been left. When the end of
                // a bingo is over, the bar must stand at exactly its former sum plus the bingo's
                // total.
                if (state == "BingoEndState")
                {
                    bingos++;
                    isInBingo = false;
                    Note(onBar == before + Bingo.extraManager.extra.totalWinBingoFeature);
                }

                state = Machine.CurrentState;
                if (state == "BingoStartState")
                {
                    isInBingo = true;
                    // The sum at the start is the base for the later comparisons, and also the
                    // first high-water mark.
                    before = most = onBar;
                    // The wins of the lines must already be on the bar when the bingo begins, or
                    // they would be mixed up with its own.
                    Note(onBar >= ((SlotMachineInfo1053)Machine.Info).LinePayTotalWin);
                }
            }

            if (!isInBingo)
                return true;

            // Two counts that run side by side can be a coin apart.
            long won = bingoWin.GetNumber() + (gameWin.SceneObject.ActiveInHierarchy ? gameWin.GetNumber() : 0);
            // The bar may neither fall below its highest sum so far nor lag behind the panels.
            // With 500 before, 300 in the bingo and 200 in the game it must show 999 or more.
            Note(onBar >= Math.Max(most, before + won - 1));
            most = Math.Max(most, onBar);
            // Once both counts have come to rest, the coin of tolerance no longer applies. The
            // panel can show a sum such as "1,200+300", so its parts are read one by one and
            // added: 500 before makes 2,000 on the bar.
            if (bingoWin.SceneObject.ActiveInHierarchy && !bingoWin.IsCounting() && !Bar.totalWinCoins.IsCounting())
                Note(onBar == before + bingoWin.Content.Split('+', StringSplitOptions.RemoveEmptyEntries).Sum(part => long.Parse(part, NumberStyles.Number, CultureInfo.InvariantCulture)));
            return true;

            void Note(bool isRight)
            {
                if (!isRight)
                    faults.Add($"{state}: {onBar} on the bar, {before} before, {bingoWin.GetNumber()} in the bingo, {gameWin.GetNumber()} in the game");
            }
        }
    }

    /// <param name="game">The mini game that he leaves, counted from the spin on. The last one of them lies in free spins.</param>
    [Theory]
    [InlineData(Sheet1053.Chain, 2)]
    [InlineData(Sheet1053.GameAndScatters, 3)]
    public void Who_comes_back_into_a_mini_game_finds_his_wins_on_the_bar(string scenario, int game)
    {
        EnterAndWait("1053");
        long before = 0;
        int games = 0;
        Machine.OnStateChange.Add(state =>
        {
            // Each bingo sets the base anew, so the value kept is that of the bingo in which the
            // chosen game lies.
            before = state == "BingoStartState" ? Bar.GetTotalWinCoins() : before;
            games += state == "MiniGameStartState" ? 1 : 0;
        });
        PressSpin(IdOf(scenario));
        // The player leaves while the reels of the chosen game are stopping, in the midst of its
        // play.
        Assert.True(Host.RunUntil(() => games == game && Machine.CurrentState == SlotMachineState.SPIN_STOP, 1_500));
        long won = Bar.GetTotalWinCoins();
        // There must be coins from before the bingo and more won within it, so that losing either
        // part would be noticed.
        Assert.InRange(before, 1, won - 1);
        StartAnew();
        Enter("1053");
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 60));
        // The sum may have grown by the first spin after the return, but it must not be smaller
        // than what the player saw on leaving.
        Assert.InRange(Bar.GetTotalWinCoins(), won, long.MaxValue);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "BingoEndState", 400));
        // The total is worked out while the end state lasts, and the bar is read once it is over,
        // when the counting must be finished.
        long total = before + Bingo.extraManager.extra.totalWinBingoFeature;
        Assert.True(Host.RunUntil(() => Machine.CurrentState != "BingoEndState", 60));
        Assert.Equal(total, Bar.GetTotalWinCoins());
        WaitForPlayer(900);
    }

    [Theory]
    [InlineData(Sheet1053.CrossedGame, CellType.MiniGame)]
    [InlineData(Sheet1053.Super, CellType.DirectPay)]
    [InlineData(Sheet1053.Super, CellType.Wheel)]
    public void Where_lines_cross_the_lit_cells_still_add_up_to_what_the_bingo_has_paid(string scenario, CellType crossing)
    {
        EnterAndWait("1053");
        bool hasCrossed = false;
        List<(long Paid, long Shown)> bingos = [];
        Machine.OnStateChange.Add(state =>
        {
            if (state != "BingoEndState")
                return;
            (Cell1053 Cell, int Lines)[] lit = ListLitCells();
            // A crossing is a cell on more than one full line. Types are flags and can be
            // combined, so one of them is tested for rather than the whole value.
            hasCrossed |= Array.Exists(lit, cell => cell.Lines > 1 && cell.Cell.CurrentType.HasFlag(crossing));
            bingos.Add((Bingo.extraManager.extra.totalWinBingoFeature, lit.Sum(cell => cell.Cell.GetCoins())));
        });
        // The scenario does not bring the wanted crossing each time, so up to ten spins are made
        // and the loop stops at the first one.
        for (int i = 0; i < 10 && !hasCrossed; i++)
            Spin(IdOf(scenario));
        Assert.True(hasCrossed);
        // Bingos seen on the way without such a crossing are checked too.
        Assert.All(bingos, bingo => Assert.Equal(bingo.Paid, bingo.Shown));
    }

    [Fact]
    public void Who_comes_back_into_a_bingo_finds_in_its_lit_cells_what_they_have_paid()
    {
        EnterAndWait("1053");
        (Bingo.extraManager.extra.wheelResultSymbolIDs[0], Bingo.extraManager.extra.wheelResultSymbolIDs[1]) = (500, 700);
        foreach (Cell1053 cell in Bingo.bingoFeature.cellGroup.cellList)
        {
            // Cells are emptied first, so that marks already on the card cannot complete further
            // lines.
            cell.RemoveSymbol();
            // Rows 0 and 2 and column 2 are filled, which makes three lines with two crossings.
            // The wheel's target is left out, as it gets its coins from the two wheel results set
            // above.
            if (cell.coordinate != BingoFeature1053.WHEEL_TARGET && (cell.coordinate.Row is 0 or 2 || cell.coordinate.Column == 2))
                cell.InitializeBingoSymbol(new(BingoSymbolType.None, 100), false);
        }

        Bingo.StartRoutine(Bingo.bingoFeature.BingoRewardStart(Bingo.bingoFeature.Inspect(1), true));
        // Three lines of five cells are 15 payments, and the wheel's cell takes two of them: 13 ×
        // 100 + 500 + 700 = 2,500. No host time passes after the routine is started, so the sum
        // must be there from its first step.
        Assert.Equal(13 * 100 + 500 + 700, Bingo.bingoFeature.bingoReward.rewardPanel.coins);
        // A cell on two lines shows both payments: 2 × 100 for the ordinary one, 500 + 700 for the
        // wheel.
        Assert.Equal([(2, 200), (2, 1_200)], ListLitCells().Where(lit => lit.Lines > 1).Select(lit => (lit.Lines, lit.Cell.GetCoins())).Order());
    }

    [Fact]
    public void The_wheel_stops_at_what_it_pays()
    {
        EnterAndWait("1053");
        WheelFeature1053 wheel = Bingo.bingoFeature.bingoReward.wheelFeature;
        for (int i = 0; i < 4; i++)
        {
            PressSpin(IdOf(Sheet1053.WheelSpin));
            // The wheel must first be seen turning; waiting only for it to be still would be met
            // before it starts.
            Assert.True(Host.RunUntil(() => wheel.reelGroup.IsBusy, 60));
            Assert.True(Host.RunUntil(() => !wheel.reelGroup.IsBusy, 60));
            Symbol shown = wheel.reelGroup.GetReel(0)!.GetMainSymbol(0);
            // The result may stand for the symbol's id or for its value, so either match is
            // accepted.
            Assert.Contains($"{Bingo.extraManager.extra.wheelResultSymbolIDs[0]}", new[] { shown.id, shown.Value });
            WaitForPlayer(900);
        }
    }

    [Fact]
    public void In_free_spins_a_bingo_puts_its_own_win_above_the_bar_and_clears_the_one_before()
    {
        EnterAndWait("1053");
        PressSpin(IdOf(Sheet1053.BingoAndScatters));
        // The spin that wins the free spins can have a bingo as well, so the condition excludes it
        // and waits for one inside the series.
        Assert.True(Host.RunUntil(() => Machine.Info.IsFreespin && !Machine.Info.IsFreespinStart && Machine.CurrentState == "BingoStartState", 900));
        // A win of 100 is put above the bar by hand, so that there is surely something for the
        // bingo to clear.
        Machine.DispatchWinCoins(100, 0, WinGrade.Normal, true);
        Assert.True(Bar.currentWinCoins.SceneObject.ActiveInHierarchy);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "BingoState", 20));
        Assert.False(Bar.currentWinCoins.SceneObject.ActiveInHierarchy);
        // The line above the bar must come back, now with the total of this bingo alone and not
        // the 100.
        Assert.True(Host.RunUntil(() => Bar.currentWinCoins.SceneObject.ActiveInHierarchy, 200));
        Assert.Equal(Bingo.extraManager.extra.totalWinBingoFeature, Bar.currentWinCoins.GetNumber());
        WaitForPlayer(1_500);
    }

    [Fact]
    public void A_jackpot_stands_on_its_plate_until_the_game_before_it_is_over()
    {
        const int Mini = 4;
        EnterAndWait("1053");
        JackpotHUD plates = Bingo.GetComponentInChildren<JackpotHUD>(true)!;
        PressSpin(IdOf(Sheet1053.Chain));
        Assert.True(Host.RunUntil(() => Bingo.miniGameFeature.CurrentMiniGame is not null, 400));
        // The jackpot is part of the record from the start, though it belongs to the game after
        // the one now in play.
        long won = Bingo.extraManager.extra.progressiveJackpotCoinsArray[Mini];
        Assert.Equal(won, plates.GetCoins(Mini));
        Assert.True(Host.RunUntil(() => Bingo.extraManager.extra.miniGameNext == 1, 400));
        // The moment before the second game begins is the last at which the plate must still hold
        // the won sum.
        Assert.Equal(won, plates.GetCoins(Mini));
        Assert.True(Host.RunUntil(() => Bingo.extraManager.extra.miniGameNext != 1, 400));
        // After that the plate has to start again below what was won, but not at zero.
        Assert.InRange(plates.GetCoins(Mini), 1, won - 1);
        WaitForPlayer(400);
    }

    [Fact]
    public void What_is_heard_while_a_mini_game_counts_ends_with_the_count()
    {
        const float Seconds = 0.5f;
        EnterAndWait("1053");
        MiniGameWinPanel1053 panel = Machine.GetComponentInChildren<MiniGameWinPanel1053>(true)!;
        panel.Reward(1000, Seconds, true);
        // Single throws unless exactly one sound is in play, so the sound found here must be the
        // one of the count.
        SoundPlayer count = panel.winSoundPlayer.GetComponentsInChildren<SoundPlayer>().Single(sound => sound.IsInPlay());
        // The run is 0.4 seconds longer than the count, to leave the sound time to end.
        Host.Run(Seconds + 0.4f);
        Assert.False(count.IsInPlay());
    }

    [Fact]
    public void Free_spins_that_were_won_with_a_mini_game_come_after_it_even_if_the_player_has_left()
    {
        EnterAndWait("1053");
        PressSpin(IdOf(Sheet1053.GameAndScatters));
        Assert.True(Host.RunUntil(() => Bingo.miniGameFeature.CurrentMiniGame is not null, 400));
        // The scatters have fallen with the game, yet the series must not be open while the game
        // is still running.
        Assert.False(Machine.Info.IsFreespin);
        StartAnew();
        Enter("1053");
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "BingoEndState", 400));
        // BingoEndState is awaited first, so the start of the free spins has to come after the
        // whole bingo even when the player returns in the middle.
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "FreespinStartState", 100));
        WaitForPlayer(900);
        CheckCoins();
    }

    [Fact]
    public void Free_spins_go_on_when_more_are_won_with_a_game_in_the_last_one()
    {
        EnterAndWait("1053");
        PressSpin(IdOf(Sheet1053.GameAndScatters));
        int ends = 0;
        long total = 0;
        Machine.OnStateChange.Add(state =>
        {
            // Free spins that closed and opened again would give more than one end, even if the
            // number of spins were right.
            ends += state == "FreespinEndState" ? 1 : 0;
            // The highest total is kept, as the counter can be different once the series is over.
            total = Math.Max(total, Machine.Info.FreespinTotalCount);
        });
        WaitForPlayer(1_500);
        Assert.Equal(1, ends);
        // The total has to reach at least 8 + 5 + 5 = 18.
        Assert.InRange(total, 8 + 5 + 5, 40);
        CheckCoins();
    }

    [Fact]
    public void Below_its_bet_the_gauge_is_locked_and_free_spins_are_ordinary_ones()
    {
        EnterAndWait("1053");
        Bet(Machine.Info.GetTotalBet(0));
        Assert.True(Bingo.superBonusHUD.IsLock);
        PressSpin(IdOf(Scenario.FreeSpins));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "FreespinEndState", 900));
        // Of the three signs only the first may show, the one for ordinary free spins.
        Assert.Equal([true, false, false], Bingo.baseFeature.freeSigns.Select(sign => sign.ActiveInHierarchy));
        Assert.False(Bingo.IsSuperStep());
        WaitForPlayer();

        Bingo.ChangeTotalBetForUnlock();
        Assert.True(Host.RunUntil(() => !Bingo.superBonusHUD.IsLock, 10));
        Assert.Equal(Bingo.ThresholdBet, Machine.GetCurrentTotalBet());
        // Free spins won while the gauge was locked must not have moved it, so it opens at step 0.
        Assert.Equal(0, Bingo.extraManager.extra.superBonusStep);
    }

    [Fact]
    public void On_coming_back_the_arrow_stands_on_its_step_and_it_hides_from_a_mini_game()
    {
        EnterAndWait("1053");
        PressSpin(IdOf(Scenario.FreeSpins));
        // The free spins are played to the end before the restart, so that the gauge has moved on
        // by then.
        WaitForPlayer(900);
        StartAnew();
        EnterAndWait("1053");
        SuperBonusHUD1053 gauge = Bingo.superBonusHUD;
        int step = Bingo.extraManager.extra.superBonusStep;
        // The step must be past the start, or an arrow that had been reset would look right, and
        // short of the super step.
        Assert.InRange(step, 1, Sheet1053.SuperStep - 1);
        Assert.True(gauge.arrow.SceneObject.ActiveInHierarchy);
        // The world position is compared, because the arrow and the step's target may hang under
        // different parents.
        Assert.Equal(gauge.gauge.GetStep(step).target.Position.X, gauge.arrow.Transform.Position.X, 0.01f);

        PressSpin(IdOf("two red games"));
        Assert.True(Host.RunUntil(() => Bingo.miniGameFeature.CurrentMiniGame is not null, 400));
        // During the game only the arrow's tip is asked about, and it must be back once the player
        // can spin again.
        Assert.False(gauge.arrow.tip.ActiveInHierarchy);
        WaitForPlayer(900);
        Assert.True(gauge.arrow.tip.ActiveInHierarchy);
    }

    [Fact]
    public void At_another_bet_the_bombs_promise_its_coins_and_the_locked_gauge_hides_its_arrow()
    {
        EnterAndWait("1053");
        // Free spins move the gauge off its start, so that the arrow has a step to point at.
        Spin(IdOf(Scenario.FreeSpins));
        // Bombs do not fall in each spin, so plain spins are made until at least one lies on the
        // reels.
        while (ListBombs().Length == 0)
            Spin();
        Assert.True(Bingo.superBonusHUD.arrow.tip.ActiveInHierarchy);
        long bet = Machine.GetCurrentTotalBet(), lowest = Machine.Info.GetTotalBet(0);
        long[] coins = ListBombs();
        Bet(lowest);
        // Bombs change with the ratio of the bets. If the bet were 10 times the lowest, a bomb of
        // 50,000 would have to show 5,000.
        Assert.Equal(coins.Select(each => each / (bet / lowest)), ListBombs());
        Assert.False(Bingo.superBonusHUD.arrow.tip.ActiveInHierarchy);
        Bet(bet);
        Assert.True(Host.RunUntil(() => Bingo.superBonusHUD.arrow.tip.ActiveInHierarchy, 5));

        // Who clicks quickly locks it again while it opens.
        Bingo.superBonusHUD.Lock(bet);
        Machine.StartRoutine(Bingo.superBonusHUD.Unlock());
        // The second lock falls while the opening is still under way. After a second the arrow
        // must be hidden, so the routine may not bring it back when it ends.
        Bingo.superBonusHUD.Lock(bet);
        Host.Run(1);
        Assert.False(Bingo.superBonusHUD.arrow.tip.ActiveInHierarchy);

        long[] ListBombs() => [.. Bingo.baseFeature.GetBombSymbolInfos().Values.Select(reel => reel.GetMainSymbol(0).GetComponent<DirectPaySymbol1053>()!.GetDirectPay())];
    }

    [Theory, InlineData(Sheet1053.Mega), InlineData(Sheet1053.Super)]
    public void Who_comes_back_into_great_free_spins_finds_bombs_that_pay_by_their_bet(string scenario)
    {
        EnterAndWait("1053");
        Spin(IdOf(Scenario.FreeSpins));
        // The gauge gets its first share at one bet and the great free spins are won at another,
        // which makes their average bet differ from the bet chosen on the bar.
        Bet(Machine.GetPrevTotalBet());
        PressSpin(IdOf(scenario));
        // The player leaves within the free spins, after at least one has been played and with a
        // bomb in sight, so that there are bombs to restore.
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.RESULT_END, Info: { IsFreespin: true, FreespinCurrentCount: > 0 } } && ListBombs().Length > 0, 900));
        StartAnew();
        Enter("1053");
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START }, 60));
        // If both bets were equal, bombs that wrongly pay by the bar's bet would pass unnoticed.
        Assert.NotEqual(Machine.Info.CurrentTotalBet, Machine.Info.GetTotalBet(Machine.Info.TotalBetIndex));
        // The check that follows would pass on an empty list.
        Assert.NotEmpty(ListBombs());
        Assert.All(ListBombs(), bomb => Assert.Equal(Bingo.directdPayManager.GetDirectPay(bomb.id), bomb.GetComponent<DirectPaySymbol1053>()!.GetDirectPay()));

        Symbol[] ListBombs() => [.. Bingo.baseFeature.GetBombSymbolInfos().Values.Select(reel => reel.GetMainSymbol(0))];
    }

    [Fact]
    public void A_bingo_leaves_the_times_of_other_wins_alone()
    {
        EnterAndWait("1053");
        // Durations are taken before the spin and must be exactly the same afterwards: a bingo
        // that sets one for its own count has to put it back.
        float[] times = ReadTimes();
        Spin(IdOf(Sheet1053.Chain));
        Assert.Equal(times, ReadTimes());

        float[] ReadTimes() => [.. Bingo.winSoundPlayer!.jukeboxes.SelectMany(box => box.infos).Select(jingle => jingle.duration)];
    }

    [Fact]
    public void Lines_of_a_card_go_with_it()
    {
        EnterAndWait("1053");
        BingoEffectManager1053 lights = Bingo.bingoFeature.bingoEffectManager;
        lights.ExpectLine(0, default);
        Assert.Single(ListLines());
        Bingo.bingoFeature.ClearBingoBoard();
        // The lines must be gone as soon as the board is cleared, with no host time in between.
        Assert.Empty(ListLines());
        Host.Run(2);
        // After clearing, the same line can be announced again and must appear once, so nothing of
        // the former one may block or double it.
        lights.ExpectLine(0, default);
        Assert.Single(ListLines());

        IEnumerable<ExpectEffect1053> ListLines() => lights.GetComponentsInChildren<ExpectEffect1053>(false);
    }

    [Fact]
    public void A_line_that_a_lucky_drop_has_brought_to_four_marks_is_announced()
    {
        EnterAndWait("1053");
        BingoFeature1053 card = Bingo.bingoFeature;
        int expected = 0, announced = 0;
        Machine.OnStateChange.Add(state =>
        {
            if (announced > 0)
                return;
            // The count is read at the state change after the result in which the lines were
            // found, which gives the announcement time to appear. This branch has to stand before
            // the search, or a later result could replace the expected number.
            if (expected > 0)
                announced = card.bingoEffectManager.GetComponentsInChildren<ExpectEffect1053>(false).Count;
            else if (state == SlotMachineState.RESULT_START && Bingo.baseFeature.GetBombSymbolInfos().Count == 0 && card.Inspect(1) is { resultType: BingoResult.ResultType.Expect } result)
                expected = result.expectBingoLineIndexList.Count(line => card.ListRandomCells().Intersect(Sheet1053.BingoLines[line]).Any());
        });
        // Not each drop brings a line to four marks, so the spins go on until one does, up to 40.
        // Results with bombs are left out, and only lines that hold a randomly dropped cell are
        // counted.
        for (int i = 0; i < 40 && expected == 0; i++)
            Spin(IdOf(Sheet1053.Drops));
        Assert.NotEqual(0, expected);
        Assert.Equal(expected, announced);
    }

    static int IdOf(string scenario) => Array.Find(Sheet1053.Sheet.Scenarios, row => row.Name == scenario)!.Id;

    /// <summary>The cells of the full lines, with the number of lines that cross there.</summary>
    (Cell1053 Cell, int Lines)[] ListLitCells() => [.. Bingo.bingoFeature.Inspect(1).matchedBingoBoardInfo.Values
        .SelectMany(line => line).CountBy(cell => cell).Select(cell => (Bingo.bingoFeature.GetCell(cell.Key), cell.Value))];

    /// <summary>
    /// Type, coins and jackpot grade are joined for each cell, so two cards are equal only if they
    /// agree in all three.
    /// </summary>
    string[] ReadCard() => [.. Bingo.bingoFeature.cellGroup.cellList.Select(cell => $"{cell.CurrentType} {cell.GetCoins()} {cell.GetJackpotGrade()}")];

    void Bet(long bet)
    {
        // The change goes through the bar's event, as it does for a player, and the machine takes
        // it over later; hence the wait until it reports the new bet.
        Bar.OnTotalBetChange.Invoke(bet);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == bet, 10));
        WaitForPlayer();
    }
}
