namespace Pelmora.DevTools;

using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Players;

/// <summary>The account of the test scenes. It is new at every start, and has come far enough for everything to be open.</summary>
public static class Tester
{
    const int Level = 80;

    public static void Receive(Player newcomer)
    {
        Welcome.SkipLessons(newcomer);
        Journey.SpareOffers(newcomer);
        Progress.Raise(newcomer, Level);
        newcomer.Coins = 250_000_000;
        newcomer.Pearls = 20_000;
        newcomer.Tickets = 30;
        newcomer.Bonuses.EpicOpened = ChestTable.EpicForTopDollar;
    }
}
