namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>
/// Where a player left a machine. It is kept in the player's file; machines with a memory of their own add properties to a
/// class derived from it.
/// </summary>
public class MachineState
{
    /// <summary>The bet that the player has chosen.</summary>
    public long Bet { get; set; }

    /// <summary>The server's time in milliseconds, for machines that go by it; null where they are played without a clock.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public long? Now { get; set; }

    /// <summary>The average bet at which the present series is played, or 0.</summary>
    public long SeriesBet { get; set; }

    /// <summary>Spins that the player paid for.</summary>
    public long SpinCount { get; set; }

    /// <summary>What the reels show, row by row from the top left.</summary>
    public int[] Cells { get; set; } = [];

    /// <summary>What the further windows show.</summary>
    public int[][] WindowCells { get; set; } = [];

    /// <summary>Symbols that are paid in place of what the reels show, until the series ends.</summary>
    public StickyCells Sticky { get; set; } = [];

    /// <summary>The wins of a series that is paid at its end. The client books them then, too.</summary>
    public long Held { get; set; }

    public int FreeTotal { get; set; }

    public int FreeLeft { get; set; }

    public int FreeMultiplier { get; set; } = 1;

    /// <summary>Whether free spins that are won wait for the end of a link.</summary>
    public bool FreeWaits { get; set; }

    /// <summary>Whether the player still has to choose between kinds of free spins.</summary>
    public bool MustChoose { get; set; }

    public int Choice { get; set; } = -1;

    /// <summary>The action that the player has to send before the next spin; empty when there is none.</summary>
    public string OpenAction { get; set; } = "";

    public int RespinsLeft { get; set; }

    public int LinkLeft { get; set; }

    public int LinkPlayed { get; set; }

    /// <summary>What each cell of a link holds, in coins; 0 where nothing has landed yet.</summary>
    public long[] LinkCoins { get; set; } = [];

    /// <summary>What each cell of a link shows.</summary>
    public int[] LinkCells { get; set; } = [];

    /// <summary>The grades of the jackpots that a link holds, by their cell.</summary>
    public Dictionary<int, int> LinkJackpots { get; set; } = [];

    /// <summary>The grid that a link covers, shown again after it.</summary>
    public int[] CellsBelowLink { get; set; } = [];

    /// <summary>Whether the client last got the strips of free spins.</summary>
    public bool SeesFreeStrips { get; set; }

    /// <summary>The set whose strips the client last got.</summary>
    public string SeenSet { get; set; } = "main";

    /// <summary>By jackpot grade: how far the pot has grown since it was last won, in total bets.</summary>
    public double[] PotGrowth { get; set; } = [];

    /// <summary>The coins that have fed it and weren't won yet.</summary>
    public double[] PotCoins { get; set; } = [];

    /// <summary>Paid spins, and what they cost: the average bet is reckoned from them.</summary>
    public long AveragedSpins { get; set; }

    public long AveragedBets { get; set; }

    /// <summary>What is still to come of a scenario.</summary>
    public List<ScenarioStep> ScenarioSteps { get; set; } = [];

    /// <summary>Whether free spins are being played, the wait for their last respins included.</summary>
    public bool IsInFreeSpins => FreeTotal > 0 && !FreeWaits;

    /// <summary>Whether no spin can be played before the player has answered.</summary>
    public bool WaitsForPlayer => MustChoose || OpenAction != "";

    /// <summary>Whether the next spins come by themselves and cost nothing, or an answer is due; the bet is fixed until then.</summary>
    public bool IsInSeries => FreeTotal > 0 || RespinsLeft > 0 || LinkLeft > 0 || WaitsForPlayer;

    /// <summary>What wins are reckoned by.</summary>
    public long BetInForce => SeriesBet > 0 ? SeriesBet : Bet;

    public long AverageBet => AveragedSpins == 0 ? Bet : AveragedBets / AveragedSpins;
}
