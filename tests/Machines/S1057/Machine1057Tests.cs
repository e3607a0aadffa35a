/*
 * Checks the orbs of machine 1057 on its screen, with spins that bring the link feature. An orb's
 * value joins the text it shows and its factor of the bet, and ReadOrbs gathers these values from
 * the reels so that they can be compared before and after a change of bet. The other tests stop
 * inside the feature to look at the spin button and the skip flag.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Machine.S1057;

public sealed class Machine1057Tests : GamePlayTest
{
    [Fact]
    public void Orbs_on_the_reels_follow_the_bet()
    {
        EnterAndWait("1057");
        Spin(Array.Find(Sheet1057.Sheet.Scenarios, row => row.Name == Scenario.Link)!.Id);
        string[] before = ReadOrbs();
        Assert.NotEmpty(before);
        Bar.OnBetUpButtonClick();
        WaitForPlayer();
        long bet = Machine.Info.CurrentTotalBet;
        // The part behind the separator is the factor, the part before it the text. At a bet of
        // 5,000, factor 3 must read as the amount 15,000.
        Assert.All(ReadOrbs(), text => Assert.Equal(CoinTexts.Amount(bet * int.Parse(text.Split(CoinVisual1057.SPLIT)[1])), text.Split(CoinVisual1057.SPLIT)[0]));
        Assert.NotEqual(before, ReadOrbs());
    }

    [Fact]
    public void The_stop_button_is_dark_while_orbs_are_collected()
    {
        EnterAndWait("1057");
        PressSpin(Array.Find(Sheet1057.Sheet.Scenarios, row => row.Name == Scenario.Link)!.Id);
        Assert.True(Host.RunUntil(() => SceneObject.FindAll<ThunderEffect1057>().Exists(bolt => bolt.IsActiveAndEnabled), 120));
        Assert.False(Bar.GetSpinButtonInteractable());
        WaitForPlayer(400);
    }

    [Fact]
    public void A_tap_on_the_celebrating_orbs_leaves_the_count_of_their_sum_alone()
    {
        EnterAndWait("1057");
        // Repeats the link spin until a tap has really set the skip flag. The flag must be down
        // again at the end of the feature in every pass, else it would cut the count short.
        for (bool isTapped = false; !isTapped;)
        {
            PressSpin(Array.Find(Sheet1057.Sheet.Scenarios, row => row.Name == Scenario.Link)!.Id);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == "LinkFeatureStartState", 60));
            Host.Run(1);
            Bar.OnSpinButtonClick();

            // Only after a line win there is something to skip.
            isTapped = Machine.skipResult;
            Assert.True(Host.RunUntil(() => Machine.CurrentState == "LinkFeatureEndState", 200));
            Host.Step();
            Assert.False(Machine.skipResult);
            WaitForPlayer();
        }
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1057.Sheet.UnlockLevel);

    /// <summary>
    /// Coins without the separator are passed over, because they have no factor for the caller to
    /// parse.
    /// </summary>
    string[] ReadOrbs() =>
    [
        .. Machine.ReelGroup.reelInfoList
            .SelectMany(info => Enumerable.Range(0, info.reel.AllSymbolsLength).Select(index => info.reel.GetSymbol(index)))
            .Where(symbol => symbol.id == SlotMachine1057.SYMBOL_COIN && symbol.Value.Contains(CoinVisual1057.SPLIT)).Select(symbol => symbol.Value),
    ];
}
