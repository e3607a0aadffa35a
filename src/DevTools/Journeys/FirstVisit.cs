namespace Pelmora.DevTools;

using SlotGame.Machine;

/// <summary>What a newcomer sees in his first minutes, with a win to remember.</summary>
sealed class FirstVisit(Traveller player) : Journey(player)
{
    const int Machine1012 = 1012, MegaWin = 4;

    public override void Run()
    {
        Player.Await("the title", () => Player.CanPress("PLAY AS GUEST"), 30);
        Player.Look("title", 1);
        LogInAsGuest();
        Player.Look("lobby", 2);
        Enter(Machine1012);
        Player.Look("machine", 1);
        PressSpin(MegaWin);
        Player.Await("the win is celebrated", () => Machine.CurrentState == SlotMachineState.HIT_BIGWIN, 30);
        Player.Look("win", 3);
        AwaitEnd("the win ends");
        CheckCoins();
        GoHome();
        Player.Look("lobby-again", 1);
    }
}
