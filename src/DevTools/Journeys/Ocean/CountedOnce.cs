namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.Popup;

/// <summary>
/// Answers are lost although the server has booked what was asked, and the balances are read anew while something is on its way.
/// Everything still counts once, and what is gone isn't offered again.
/// </summary>
sealed class CountedOnce(Traveller player) : SeaKeeper(player)
{
    const int AllTries = 9, Slot = 1008, BeforeFirstStep = 250;

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Seas.At(1).Life.Change(Small, 5);
        newcomer.Seas.At(1).StoryPoints = BeforeFirstStep;
        newcomer.Seas.CleanedAt = Beginning.ToUnixTimeSeconds();
    }

    public override void Run()
    {
        LogInAsGuest();
        LoseChest();
        WinFish();
        EarnStoryReward();
        LoseFeeding();
        ReadBeforePurchaseIsSent();
    }

    void LoseChest()
    {
        Doing = "a chest whose answer is lost";
        GoldChestPanel chest = OpenRewards().GetComponentInChildren<GoldChestPanel>()!;
        Server.Faults.Add(new(FaultKind.LoseAnswer, "golden_reward", AllTries));
        Press(chest.openButton);
        DismissError("chest-lost");
        Player.Check("another chest", false, chest.openButton.Interactable);
        CheckWallet();
        PressCross<RewardsCenterPopup>();
    }

    void WinFish()
    {
        Doing = "fish from a machine";
        Enter(Slot);
        ChangeOnServer(books => books.Seas.Catch.Change(Small, 2));
        GoHome();
        Player.Check("the number at the way to the sea", $"{ReadOnServer(books => books.Seas.Catch.Total)}", SceneObject.FindFirst<AqualiumDisplay>()!.badgeText.Content);
    }

    void EarnStoryReward()
    {
        Doing = "the story's reward";
        GoToSea();
        AwaitSea(isThere: () => MyInfo.Coin < ReadOnServer(books => books.Coins));
        ReadBalances();
        AwaitSea();
        CheckSea();
    }

    void LoseFeeding()
    {
        Doing = "feeding whose answer is lost";
        ChangeOnServer(books => books.Seas.FedAt = 0);
        FeedView view = Manager.OceanLobby.FeedView;
        view.SetState(FeedViewState.Check);
        Server.Faults.Add(new(FaultKind.LoseAnswer, "ocean_bonus_claim", AllTries));
        Press("FEED");
        DismissError("feeding-lost");
        Player.Pass(3);
        Player.Check("what the fish do", FeedViewState.Wait, view.CurrentState);
        CheckWallet();
    }

    void ReadBeforePurchaseIsSent()
    {
        Doing = "fish that are bought and not yet sent";
        Open<FishStorePopup>("STORE");
        OpenFish(Small);
        Buy(2);
        (long, long) left = (MyInfo.Coin, MyInfo.Pearl);
        ReadBalances();
        Player.Pass(3);
        Player.Check("what is left", left, (MyInfo.Coin, MyInfo.Pearl));
        PressStoreCross();
        PressStoreCross();
        AwaitSea();
        CheckSea();
    }

    static void ReadBalances() => PopupSystem.Instance.StartRoutine(Balances.CatchUp());
}
