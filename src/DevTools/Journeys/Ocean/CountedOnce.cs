/*
 * Checks that rewards and purchases count once on the client when the server has booked them but
 * the answer is lost, or when ReadBalances fetches the new sums before the game has shown them.
 * Run plays one player through the scenes in a fixed order: login, rewards in the lobby, a gift at
 * a machine, then the sea, where the rest takes place. The scenes alter the server's books to make
 * a reward due, catch the moment between booking and showing, and compare the sums afterwards.
 * Later scenes need the place and the books that earlier ones leave, such as the fish from WinFish
 * that EarnStoryReward finds.
 */
namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.StandIns;

/// <summary>
/// Answers are lost although the server has booked what was asked, and the balances are read anew while something is on its way.
/// Everything still counts once, and what is gone isn't offered again.
/// </summary>
sealed class CountedOnce(Traveller player) : SeaKeeper(player)
{
    const int AllTries = 9, Slot = 1008, BeforeFirstStep = 250, DaysAway = 8;

    /// <summary>
    /// Looked up at each use, so no view from before a restart is held on to.
    /// </summary>
    static FeedView Food => Manager.OceanLobby.FeedView;

    public override ServerOptions Arrange(ServerOptions usual)
    {
        usual = base.Arrange(usual);
        // Both copies are needed: the inner one switches on a single feature and keeps the others
        // as the base class arranged them.
        return usual with { Features = usual.Features with { WelcomeBack = true } };
    }

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Seas.At(1).Life.Change(Small, 5);
        newcomer.Seas.At(1).StoryPoints = BeforeFirstStep;
        // The glass counts as just cleaned, so EarnStoryReward can enter the sea without wiping
        // it.
        newcomer.Seas.CleanedAt = Beginning.ToUnixTimeSeconds();
        // Last seen eight days before the beginning, which is what brings the presents for coming
        // back.
        newcomer.Bonuses.SeenAt = Beginning.AddDays(-DaysAway).ToUnixTimeSeconds();
        newcomer.Bonuses.DailyBonusDay = 0;
    }

    public override void Run()
    {
        ComeBackAfterDays();
        LoseChest();
        OpenChest();
        TakeFreeCoins();
        HurryAwayWithFreeCoins();
        TakeGiftAtMachine();
        WinFish();
        EarnStoryReward();
        Feed();
        FeedWithoutNews();
        TurnWheel();
        LoseFeeding();
        ReadBeforePurchaseIsSent();
    }

    /// <summary>The game hears of the presents, and has to begin anew before it shows them.</summary>
    void ComeBackAfterDays()
    {
        Doing = "presents for coming back, and the bonus of the day";
        Server.Faults.Add(new(FaultKind.LoseRequest, "coupon", AllTries));
        Player.Press("PLAY AS GUEST", LoadingTime);
        Player.Await("the error", () => Player.CanPress("RELOAD"), LoadingTime);
        // Cleared before RELOAD, so that the second start gets its answer about the presents.
        Server.Faults.Clear();
        Press("RELOAD");
        Player.Await("the welcome", () => SceneObject.FindFirst<WelcomeBackPopup>() is not null, LoadingTime);
        // The bonus follows at once.
        long coins = ReadOnServer(books => books.Coins);
        Press(AwaitPopup<WelcomeBackPopup>().collectButton);
        AwaitClosed<WelcomeBackPopup>();
        // The server had booked the presents before the button was pressed, so the sum read then
        // is already the full one. With 1000 booked, the client must show 1000 and not add the
        // presents again.
        Player.Check("the coins with the presents", coins, MyInfo.Coin);
        DailyBonusPopup bonus = AwaitPopup<DailyBonusPopup>();
        Player.Await("the gift", () => bonus.animator.State == "Gift", Patience);
        // The bonus is booked but not yet collected on screen, so this reading may already contain
        // it.
        ReadBalances();
        CollectDailyBonus("1", looks: false);
    }

    void LoseChest()
    {
        Doing = "a chest whose answer is lost";
        // With no key to spare there is only one chest to open, so the button must be dead once
        // the server has booked it.
        ChangeOnServer(books => books.Bonuses.GoldKeys = 0);
        GoldChestPanel chest = OpenRewards().GetComponentInChildren<GoldChestPanel>()!;
        Server.Faults.Add(new(FaultKind.LoseAnswer, "golden_reward", AllTries));
        Press(chest.openButton);
        DismissError("chest-lost");
        Player.Check("another chest", false, chest.openButton.Interactable);
        CheckWallet();
        PressCross<RewardsCenterPopup>();
    }

    void OpenChest()
    {
        Doing = "a chest that stands open";
        ChangeOnServer(books => books.Bonuses.GoldKeys = 1);
        Press(OpenRewards().GetComponentInChildren<GoldChestPanel>()!.openButton);
        RewardViewPopup view = AwaitPopup<RewardViewPopup>();
        Player.Await("what is in it", () => view.GetComponentInChildren<RewardViewItem>() is not null, Patience);
        // The contents are on show but the popup hasn't closed, so the new sums arrive ahead of
        // the usual counting.
        ReadBalances();
        Press(view.closeButton);
        AwaitClosed<RewardViewPopup>();
        CheckWallet();
        PressCross<RewardsCenterPopup>();
    }

    /// <summary>They are claimed, but what comes next is lost. Closing the center brings them.</summary>
    void TakeFreeCoins()
    {
        Doing = "free coins that can't be shown";
        Button collect = OpenRewards().GetComponentInChildren<FreeCoinsPanel>()!.openButton;
        // The fault hits the question that follows the claim and not the claim itself, so the
        // coins are booked.
        Server.Faults.Add(new(FaultKind.LoseAnswer, "reward_center", AllTries));
        Press(collect);
        AwaitPopup<ErrorPopup>();
        ReadBalances();
        DismissError("free-coins-unseen");
        AwaitClosed<RewardsCenterPopup>();
        CheckWallet();
    }

    void HurryAwayWithFreeCoins()
    {
        Doing = "free coins that come late";
        // TakeFreeCoins has just used them up; zero makes them due again.
        ChangeOnServer(books => books.Bonuses.FreeCoinsAt = 0);
        HurryAwayAfter(OpenRewards().GetComponentInChildren<FreeCoinsPanel>()!.openButton);
        CheckWallet();
        PressCross<RewardsCenterPopup>();
    }

    void TakeGiftAtMachine()
    {
        Doing = "the gift of a link, at a machine";
        Enter(Slot);
        DeviceLinks.Open("pelmora://fanpage?link_key=welcome");
        Button collect = AwaitPopup<RewardViewPopup>().collectButton;
        // The button can be pressed only once the gift has arrived, and the balances are read in
        // the gap before the press.
        Player.Await("the gift", () => collect.Interactable, Patience);
        ReadBalances();
        Press(collect);
        AwaitClosed<RewardViewPopup>();
        CheckWallet();
    }

    void WinFish()
    {
        Doing = "fish from a machine";
        // The catch is booked directly, without a spin. Going home makes the lobby show it: with
        // nothing else in the catch, the badge reads "2".
        ChangeOnServer(books => books.Seas.Catch.Change(Small, 2));
        GoHome();
        Player.Check("the number at the way to the sea", $"{ReadOnServer(books => books.Seas.Catch.Total)}", SceneObject.FindFirst<AqualiumDisplay>()!.badgeText.Content);
    }

    void EarnStoryReward()
    {
        Doing = "the story's reward";
        GoToSea();
        // Fewer coins on the client than on the server means that the reward is booked and not yet
        // shown. The balances must be read in just this gap, and the second AwaitSea lets the
        // showing finish.
        AwaitSea(isThere: () => MyInfo.Coin < ReadOnServer(books => books.Coins));
        ReadBalances();
        AwaitSea();
        CheckSea();
    }

    void Feed()
    {
        Doing = "coins for feeding, while the fish eat";
        BringFood();
        Press("FEED");
        Player.Await("the food", () => Food.CurrentState == FeedViewState.FeedFood, Patience);
        ReadBalances();
        AwaitMeal();
    }

    void FeedWithoutNews()
    {
        Doing = "coins for feeding, before the meal";
        BringFood();
        // Looking for food asks "ocean_bonus" as well. The fault is added only when the food is
        // ready, or it would strike that question and not the one after feeding.
        Player.Await("the food is there", () => Food.CurrentState == FeedViewState.Ready, Patience);
        Server.Faults.Add(new(FaultKind.LoseAnswer, "ocean_bonus", AllTries));
        Press("FEED");
        AwaitPopup<ErrorPopup>();
        ReadBalances();
        DismissError("fed-without-news");
        AwaitMeal();
    }

    /// <summary>
    /// Wait is the state after the meal. The wallet is compared only then, since coins may still be
    /// on their way while the fish eat.
    /// </summary>
    void AwaitMeal()
    {
        Player.Await("the fish have eaten", () => Food.CurrentState == FeedViewState.Wait, LoadingTime);
        CheckWallet();
    }

    void TurnWheel()
    {
        Doing = "the wheel after a film";
        AdsRewardPopup wheel = Open<AdsRewardPopup>("FREE COINS");
        Player.Await("the wheel stops", () => wheel.collectButton.Interactable, LoadingTime);
        ReadBalances();
        Press(wheel.collectButton);
        Player.Await("the next film", () => wheel.closeButton.ActiveInHierarchy, Patience);
        CheckWallet();
        PressCross<AdsRewardPopup>();
    }

    void BringFood()
    {
        // The server has to know first that the meal is due, because Check asks it at once.
        ChangeOnServer(books => books.Seas.FedAt = 0);
        Food.SetState(FeedViewState.Check);
    }

    void LoseFeeding()
    {
        Doing = "feeding whose answer is lost";
        BringFood();
        // Can be added before the food is ready, unlike in FeedWithoutNews, because looking for
        // food doesn't send the claim.
        Server.Faults.Add(new(FaultKind.LoseAnswer, "ocean_bonus_claim", AllTries));
        Press("FEED");
        DismissError("feeding-lost");
        // Leaves time for the feeding to start again, which it must not do: the server has booked
        // the meal, so the view has to stay at Wait.
        Player.Pass(3);
        Player.Check("what the fish do", FeedViewState.Wait, Food.CurrentState);
        CheckWallet();
    }

    void ReadBeforePurchaseIsSent()
    {
        Doing = "fish that are bought and not yet sent";
        Open<FishStorePopup>("STORE");
        OpenFish(Small);
        Buy(2);
        (long, long) left = (MyInfo.Coin, MyInfo.Pearl);
        // The server doesn't know of the purchase and reports the old sums. If it says 1000 and
        // the two fish cost 200, the client must go on showing 800.
        ReadBalances();
        Player.Pass(3);
        Player.Check("what is left", left, (MyInfo.Coin, MyInfo.Pearl));
        // The first cross leaves the fish and the second the store; after that the sea is compared
        // with the server.
        PressStoreCross();
        PressStoreCross();
        AwaitSea();
        CheckSea();
    }
}
