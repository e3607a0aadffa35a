/*
 * Adds respins near the end of PlayReels, if the state shows no series by then, either for a newly
 * filled wild reel or by chance on a paid spin.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Single spins that follow by themselves.</summary>
public partial class SheetMachine
{
    protected virtual void StartRespins(Round round)
    {
        if (Sheet.Respins is { } respins && !round.State.IsInSeries && StartsRespins(round, respins))
            BeginRespins(round, respins.Spins);
    }

    protected virtual bool StartsRespins(Round round, RespinSheet respins) =>
        respins.HoldsWildReels ? HasNewWildReel(round) : round.Kind == RoundKind.Paid && round.Happens(Scenario.Respins, respins.Chance);

    /// <summary>Starts respins, or makes running ones last longer.</summary>
    protected static void BeginRespins(Round round, int spins)
    {
        // Play has already taken off the current respin, so with 1 left and 3 granted the count
        // goes to 0, then 3.
        round.State.RespinsLeft += spins;
        round.StartsRespins = round.Kind != RoundKind.Respin;
        round.Mark(Scenario.Respins);
    }
}
