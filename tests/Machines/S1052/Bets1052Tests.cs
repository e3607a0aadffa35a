/*
 * Checks what machine 1052 keeps when the bet changes or the player leaves: the gauge's lock, the
 * held medals and the reels between its features. Each test turns the visible things into text
 * with Shown, ShownIn or Held, changes the bet or restarts, and compares the text again. Bets go
 * through Settle, which lets the client come to rest first. The last test follows the shade over
 * the bar's spin button while the wheel waits for its own button.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.DevTools;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Machine.S1052;
using SlotGame.UI;

public sealed class Bets1052Tests : GamePlayTest
{
    SlotMachine1052 Summit => (SlotMachine1052)Machine;

    protected override bool ClosesOffers => true;

    [Fact]
    public void A_low_bet_locks_the_gauge_and_the_medals_come_back_with_their_bet()
    {
        EnterAndWait("1052");
        // Inactive children are searched too, as the lock may be hidden at this moment.
        Button gaugeLock = Summit.superBonusHUD.lockViewAnim.GetComponentInChildren<Button>(true)!;
        Settle(() => Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(Sheet1052.UnlockBet)));
        Spin(Array.Find(Sheet1052.Sheet.Scenarios, row => row.Name == Sheet1052.Sticky)!.Id);
        string medals = Held();
        // With no medals held, the comparisons below would be between empty texts and prove
        // nothing.
        Assert.NotEqual("", medals);

        Settle(() => Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(0)));
        // At the lowest bet two things must hold together: the lock can be touched, and the medals
        // of the other bet are gone from the reels.
        Assert.Equal((true, ""), (Traveller.CanTouch(gaugeLock), Held()));

        // A press on the lock itself must bring back the unlocking bet, and with it the same
        // medals, values and badges.
        Settle(gaugeLock.clicked.Invoke);
        Assert.Equal((Sheet1052.UnlockBet, false, medals), (Machine.Info.TotalBetIndex, Traveller.CanTouch(gaugeLock), Held()));
    }

    [Fact]
    public void Who_leaves_between_a_link_and_its_free_spins_finds_the_reels_as_they_were()
    {
        EnterAndWait("1052");
        PressSpin(Array.Find(Sheet1052.Sheet.Scenarios, row => row.Name == Sheet1052.LinkAndFree)!.Id);
        // The end of the link is awaited first, so that the free spin start seen next is the one
        // that follows the link.
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "LinkRespinEndState", 400));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "FreespinStartState", 60));
        string left = Shown();
        StartAnew();
        Enter("1052");
        // The feature must be Free straight from the return, before a free spin has changed the
        // reels.
        Assert.True(Host.RunUntil(() => Summit.FeatureState == SlotMachine1052.FeatureKind.Free, 60));
        Assert.Equal(left, Shown());
        WaitForPlayer(900);
        CheckCoins();
    }

    [Theory, InlineData("late link"), InlineData("super link")]
    public void Who_comes_back_into_a_link_finds_the_reels_of_the_free_spins_after_it_as_they_were(string scenario)
    {
        EnterAndWait("1052");
        Settle(() => Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(Sheet1052.UnlockBet)));
        PressSpin(Array.Find(Sheet1052.Sheet.Scenarios, row => row.Name == scenario)!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.LINK_RESPIN_SCATTER, 900));
        // The reels are noted while the link is being announced, before its respins replace them.
        // The player leaves once the first respin has been counted.
        string left = ShownIn(InPlay());
        Assert.True(Host.RunUntil(() => Machine.Info.LinkRespinCurrentCount == 1, 60));
        StartAnew();
        Enter("1052");
        Assert.True(Host.RunUntil(() => Summit is { FeatureState: SlotMachine1052.FeatureKind.Link or SlotMachine1052.FeatureKind.SuperLink }, 60));
        // The link is played to its end after the return; only then do the reels of the free spins
        // come back and can be compared.
        Assert.True(Host.RunUntil(() => Summit.FeatureState is SlotMachine1052.FeatureKind.Free or SlotMachine1052.FeatureKind.SuperFree, 400));
        Host.Run(0.2);
        Assert.Equal(left, ShownIn(InPlay()));
        WaitForPlayer(900);
        CheckCoins();

        // Super free spins have a reel group of their own. The choice is made at each call,
        // because the feature in play differs between the moments of reading.
        ReelGroup InPlay() => Summit.FeatureState == SlotMachine1052.FeatureKind.SuperFree ? Summit.superFreeFeature.reelGroup : Machine.reelGroup;
    }

    [Fact]
    public void While_the_wheel_waits_for_its_own_button_the_bars_is_dark()
    {
        EnterAndWait("1052");
        Settle(() => Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(Sheet1052.UnlockBet)));
        TakeHandsOff();
        LockShade shade = Bar.GetSpinButton().GetComponent<LockShade>()!;
        PressSpin(Array.Find(Sheet1052.Sheet.Scenarios, row => row.Name == Sheet1052.Super)!.Id);
        Assert.True(Host.RunUntil(() => Summit.wheelBonus is { SceneObject.ActiveInHierarchy: true, spinButton.Interactable: true }, 60));
        Host.Run(2);
        // After two seconds the shade must have reached its full strength, not just have begun to
        // fade in.
        Assert.Equal(shade.strength, shade.shade.Color.A);

        Summit.wheelBonus.spinButton.clicked.Invoke();
        // The button goes dead in the same call, with no host time between, so a second press
        // cannot follow.
        Assert.False(Summit.wheelBonus.spinButton.Interactable);
        Assert.True(Host.RunUntil(() => Summit.FeatureState == SlotMachine1052.FeatureKind.SuperFree, 60));
        Host.Run(0.1);
        Assert.Equal(0, shade.shade.Color.A);
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1052.Sheet.UnlockLevel);

    void Settle(Action change)
    {
        change();
        // The condition can never be met, so this runs for the full two seconds and the result is
        // ignored. It gives the change time to begin before the wait for the player, which might
        // otherwise end at once.
        Host.RunUntil(() => false, 2);
        WaitForPlayer();
    }

    string Shown() => ShownIn(Machine.reelGroup);

    static string ShownIn(ReelGroup reels) => string.Join(' ', ReelCell.AllOf(reels).Select(cell => cell.Shown.id));

    /// <summary>
    /// The entries are sorted, so two readings agree whatever order the manager lists its symbols
    /// in. Each has the form reel/row=value(badges).
    /// </summary>
    string Held() => string.Join(' ', Summit.stickyManager.GetStickySymbols()
        .Select(held => $"{held.ReelIndex}/{held.MainSymbolIndex}={held.symbol.GetValue()}({held.symbol.GetBadgeCount()})").Order());
}
