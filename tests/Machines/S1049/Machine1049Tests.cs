/*
 * Checks machine 1049 on two levels: the strip and nudge helpers and the server's rounds are
 * called directly, while the other tests play through the client that GamePlayTest hosts. A played
 * test enters the machine, asks for a scenario by its id, lets host time pass and compares what
 * the screen objects hold with the feature info or the spin's record. Tests of the map and the
 * tower go through EnterWithMap first, because the map is locked until the bet has been changed.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using SlotGame.Machine;
using SlotGame.Machine.S1049;
using static SlotGame.Machine.S1049.SlotMachine1049;

public sealed class Machine1049Tests : GamePlayTest
{
    SlotMachine1049 Vaults => (SlotMachine1049)Machine;

    [Theory]
    [InlineData(VaultBonusType.Grand, 0, "Grand:D:4"), InlineData(VaultBonusType.Grand, 4, "Grand:G:0"), InlineData(VaultBonusType.Mini, 0, "Mini:I:3")]
    [InlineData(VaultBonusType.DP, 1500, "DP:1.5K:1500"), InlineData(VaultBonusType.DP, 1000, "DP:1K:1000"), InlineData(VaultBonusType.ExtraSpin, 3, "ExtraSpin:+3:3")]
    public void A_bonus_travels_on_the_strip(VaultBonusType type, long raw, string written)
    {
        // One pair of values is sent both ways. The text is type, short label and raw number, so a
        // DP of 1500 becomes "DP:1.5K:1500". The same text behind an "x" has to be read as None,
        // so a match somewhere inside a longer value is not enough.
        BonusVaultSymbolInfo1049 bonus = FeatureInfo1049.ReadBonus(type, raw);
        Assert.Equal(written, ConvertVaultBonusToReelStripValue(bonus));
        Assert.Equal(bonus, ConvertReelStripValueToVaultBonus(written));
        Assert.Equal(VaultBonusType.None, ConvertReelStripValueToVaultBonus($"x{written}").vaultBonusType);
    }

    /// <summary>
    /// The nudge is the signed way from the stop to the first 41, which lies at index 2. Stop 0
    /// gives 2, stop 4 gives 2 - 4 = -2, and stop 11 goes round the end of the 12 entries: 11 + 3 =
    /// 14, which is index 2 again.
    /// </summary>
    [Theory, InlineData(0, 2), InlineData(2, 0), InlineData(4, -2), InlineData(11, 3)]
    public void A_stack_nudges_by_what_it_lacks(int stop, int nudge) =>
        Assert.Equal(nudge, FeatureInfo1049.CountNudge("1,2,41,41,41,41,41,41,3,4,5,6".Split(','), stop));

    [Fact]
    public void The_map_is_walked_past_its_last_step_with_a_tower_on_every_fifth()
    {
        Outcomes1049 outcomes = new(Sheet1049.Sheet);
        MachineState state = outcomes.NewState(BetTable.Amounts[Sheet1049.OpenBet]);
        Dice dice = new(1);
        // The header has no increment, because a round without a map pay is skipped and must not
        // count as a step. Going to Steps + 1 takes in the return to the start.
        for (int step = 1; step <= Sheet1049.Steps + 1;)
        {
            Round round = new(state, dice);
            outcomes.Play(round);
            if (!round.Pays.Exists(pay => pay.feature == Sheet1049.MapPay))
                continue;
            // At step Steps the remainder is 0, so the map has to be back at its start, and the
            // round after that stands at 1. The tower goes by the same step number, before the
            // remainder is taken.
            Assert.Equal((step % Sheet1049.Steps, step % 5 == 0), (Sheet1049.MapStep.In(round.Record.extras), Sheet1049.TowerItems.In(round.Record.extras) > 0));
            step++;
        }
    }

    [Fact]
    public void The_map_keeps_its_place_and_prizes_over_a_restart()
    {
        EnterWithMap();
        Spin(IdOf("prize step"));
        Spin();
        // The prize is read before StartAnew, so that the map is compared with what the client
        // knew before the restart.
        string prize = FeatureInfo1049.ToKmbForMegaBonus(Vaults.CurrentFeatureInfo.MapFeatureWinCoins);
        StartAnew();
        EnterAndWait("1049");
        Vaults.mapHUD.OpenBonusMap();
        Host.Run(1);
        BonusMap1049 map = Vaults.bonusMap;
        // The indicator hangs under the item it marks, so its parent tells the place on the map.
        Assert.Same(map.Items[1].Transform, map.indicator.Transform.Parent);
        Assert.Equal(prize, map.Items[1].resultText!.Content);
        // The map is closed in two ways, by its own button and by the back button, and both must
        // leave the machine waiting for the player.
        map.closeButtonList[0].clicked.Invoke();
        Host.Run(1);
        Assert.True(!map.SceneObject.ActiveSelf && IsWaiting);
        Vaults.mapHUD.OpenBonusMap();
        Host.Run(1);
        SlotGame.BackButtonSystem.Instance.Back();
        Host.Run(1);
        Assert.True(!map.SceneObject.ActiveSelf && IsWaiting);
    }

    /// <summary>The last case touches nothing.</summary>
    [Theory, InlineData(0), InlineData(2), InlineData(-1)]
    public void The_tower_ends_on_what_was_paid_whatever_is_touched(int place)
    {
        EnterWithMap();
        Spin(IdOf("mega bonus"));
        PressSpin();
        MegaBonusGame1049 game = Vaults.megaBonusGame;
        Assert.True(Host.RunUntil(() => game.IsPlaying, 120));
        TakeHandsOff();
        Machine.holdType = SlotMachine.HoldType.Off;
        // With -1 the game is hidden, shown and played afresh from the same floors.
        // ElementAtOrDefault(-1) then finds no item on any floor, so nothing is clicked and the
        // tower has to end by itself.
        if (place < 0)
        {
            game.Hide();
            game.Show(0);
            game.Play(true, Vaults.CurrentFeatureInfo.MegaBonusFloorInfoList);
        }
        // The condition also acts: at each check it clicks the item at this place on the first
        // floor where it can be touched, then reports whether the game is over. Floors with fewer
        // items give null and are passed over.
        Assert.True(Host.RunUntil(() =>
        {
            game.floorInfoList.Select(floor => floor.itemList.ElementAtOrDefault(place)).FirstOrDefault(item => item?.button.Interactable == true)?.OnClick();
            return !game.IsPlaying;
        }, 120));
        Host.Run(0.1);
        Assert.Equal($"{Vaults.CurrentFeatureInfo.MapFeatureWinCoins:N0}", game.coinText.Content);
    }

    [Fact]
    public void Reels_stand_on_the_record_after_their_nudges()
    {
        EnterAndWait("1049");
        int nudges = 0;
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.RESULT_START)
                return;
            // Nudged reels are added up over all results that the spin runs through. Without the
            // count the test would also pass if no reel had been nudged.
            nudges += Vaults.GetCurrentReelGroup().reelInfoList.Count(info => info.reel.NudgeCount != 0);
            Assert.Equal(Machine.Info.GetSyms()!.Select(id => $"{id}"), Vaults.GetCurrentReelGroup().ListShown().Select(symbol => symbol.id));
        });
        Spin(IdOf(Sheet1049.PurpleSpins));
        Assert.True(nudges >= 2);
    }

    static int IdOf(string scenario) => Array.Find(Sheet1049.Sheet.Scenarios, row => row.Name == scenario)!.Id;

    /// <summary>A lock that is touched asks for the bet that opens it.</summary>
    void EnterWithMap()
    {
        EnterAndWait("1049");
        // The lock opens some time after the bet has changed, so the helper waits for it and then
        // for the machine to be ready to spin.
        Vaults.mapHUD.ChangeTotalBetForUnlock();
        Assert.True(Host.RunUntil(() => !Vaults.mapHUD.IsLock, 5));
        WaitForPlayer();
    }
}
