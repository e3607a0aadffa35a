namespace SlotGame.Machine.Piggy;

using Pelmora.Engine;

/// <summary>What the piggies of one id carry.</summary>
[AuthoredRecord]
public sealed class PiggySymbolInfo
{
    public string id = "";

    /// <summary>The points that it shows, unless it is a jackpot.</summary>
    public long dp;

    /// <summary>From 1 for mega to 4 for mini; 0 for a piggy with points.</summary>
    public int jackpotGrade;

    public bool IsJackpot => jackpotGrade > 0;
}
