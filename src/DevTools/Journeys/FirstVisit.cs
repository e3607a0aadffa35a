namespace Pelmora.DevTools;

using SlotGame.Machine;

/// <summary>What a newcomer sees in his first minutes, with a win to remember.</summary>
sealed class FirstVisit(Traveller player) : Journey(player)
{
    const int Machine1012 = 1012, MegaWin = 4;

    public override void Run()
    {
        Player.Await("the title", () => Player.CanPress("PLAY AS GUEST"), 30);
        Player.Pass(1);
        Player.Look("title");
        LogInAsGuest();
        Player.Pass(2);
        Player.Look("lobby");
        Enter(Machine1012);
        Player.Pass(1);
        Player.Look("machine");
        PressSpin(MegaWin);
        Player.Await("the win is celebrated", () => Machine.CurrentState == SlotMachineState.HIT_BIGWIN, 30);
        Player.Pass(3);
        Player.Look("win");
        AwaitEnd("the win ends");
        CheckCoins();
        GoHome();
        Player.Pass(1);
        Player.Look("lobby-again");
    }
}
