namespace Pelmora.DevTools;

/// <summary>To the lobby, and twice to the same machine. The chapters are the ways there, for a host that takes the time.</summary>
sealed class Visits(Traveller player) : Journey(player)
{
    const int Machine1012 = 1012;

    public override void Run()
    {
        Hand.ClosesOffers = true;
        Player.Host.BeginChapter("lobby");
        LogInAsGuest();
        foreach (string visit in (ReadOnlySpan<string>)["first_visit", "later_visit"])
        {
            Player.Host.BeginChapter("");
            FindCard(Machine1012);
            Player.Host.BeginChapter(visit);
            Enter(Machine1012);
            Player.Host.BeginChapter("");
            GoHome();
        }
    }
}
