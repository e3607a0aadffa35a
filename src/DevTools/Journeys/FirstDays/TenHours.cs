namespace Pelmora.DevTools;

using Pelmora.Contract;

/// <summary>The same forty days with enough play to open the last machine, which holds the server's tables to their pace.</summary>
[LongJourney]
sealed class TenHours(Traveller player) : ManyDays(player)
{
    protected override int MinutesOnFirstDay => 60;

    protected override int MinutesADay => 17;

    public override void Run()
    {
        base.Run();
        Doing = "";
        double[] firstHour = [0, .. HoursToLevel.Values.Where(hours => hours < 1), 1];
        double average = 60.0 / (firstHour.Length - 1);
        Player.Check($"{average:0.0} minutes to a new level in the first hour are few", true, average < 4);

        // Whoever has bad luck bets less for a while, and waits longer.
        double longestWait = 60 * firstHour.Zip(firstHour[1..], (from, to) => to - from).Max();
        Player.Check($"{longestWait:0} minutes without a new level in the first hour are no wall", true, longestWait < 15);
        double last = HoursToLevel.GetValueOrDefault(MachineSheets.All.Max(sheet => sheet.UnlockLevel));
        Player.Check($"{last:0.0} hours to the last machine are about ten", true, last is > 6 and < 14);
    }
}
