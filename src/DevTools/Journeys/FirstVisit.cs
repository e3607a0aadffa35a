/*
 * Shows the main places once, with a picture at each, and checks coins and sea on the way. Prepare
 * fills the newcomer's books before the first login, and Run then goes from the title through
 * lobby, machine, shop and sea back to the lobby.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.UI;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.Machine;

/// <summary>A short walk past what everybody sees: lobby, machine with a win to remember, shop and sea.</summary>
sealed class FirstVisit(Traveller player) : SeaKeeper(player)
{
    const int Machine1012 = 1012, MegaWin = 4, Kinds = 6, FishOfAKind = 2;

    /// <summary>
    /// Otherwise Usual would switch off the missions, the pass, the point event and the clam
    /// harvest.
    /// </summary>
    protected override bool MeetsMissions => true;

    public override ServerOptions Arrange(ServerOptions usual) => usual;

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Missions.CountedLevel = newcomer.Level;
        newcomer.Missions.KnowsOpening = true;
        newcomer.Seas.CleanedAt = newcomer.Seas.FedAt = Now.ToUnixTimeSeconds();
        // Six kinds from Small on, two of each, add 12 fish to the first sea.
        for (int kind = Small; kind < Small + Kinds; kind++)
            newcomer.Seas.At(1).Life.Change(kind, FishOfAKind);
    }

    public override void Run()
    {
        Hand.ClosesOffers = true;
        Player.Await("the title", () => Player.CanPress("PLAY AS GUEST"), LoadingTime);
        Player.Look("title", 1);
        LogInAsGuest();
        Player.Look("lobby", 2);
        VisitMachine();
        Press(SceneObject.FindFirst<TopUI>()!.shopButton.GetComponentInChildren<Button>()!);
        AwaitPopup<ShopPopup>();
        Player.Look("shop", 2.5);
        PressCross<ShopPopup>();
        GoToSea();
        AwaitSea();
        Player.Look("sea", 3);
        CheckSea();
        GoToLobby();
        Player.Look("lobby-again", 1);
    }

    void VisitMachine()
    {
        Enter(Machine1012);
        Player.Look("machine", 1);
        // PressSpin returns while the reels still turn. Spin would wait for the end, and the
        // celebration would be over before its picture.
        PressSpin(MegaWin);
        Player.Await("the win is celebrated", () => Machine.CurrentState == SlotMachineState.HIT_BIGWIN, LoadingTime);
        Player.Look("win", 3);
        AwaitEnd("the win ends");
        CheckCoins();
        GoHome();
    }
}
