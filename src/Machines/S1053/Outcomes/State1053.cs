namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1053;

public sealed class State1053 : MachineState
{
    public PerBet<Card1053> Cards { get; set; } = [];

    /// <summary>The card of mega and super free spins, while they run.</summary>
    public Card1053? FreeCard { get; set; }

    public int GaugeStep { get; set; }

    /// <summary>Null until free spins are won.</summary>
    public StepFund? Fund { get; set; }

    /// <summary>A bingo whose mini games are still being played.</summary>
    public Bingo1053? OpenBingo { get; set; }

    public Card1053 CardInPlay() => FreeCard ?? Cards.Of(this);
}

public sealed class Bingo1053
{
    public long Total { get; set; }
    public List<long> WheelPrizes { get; set; } = [];

    /// <summary>By grade, what its first win in this bingo paid.</summary>
    public long[] JackpotPrizes { get; set; } = new long[WonJackpots.Length];

    /// <summary>The cells whose games are still to be finished, in the order in which they pay.</summary>
    public List<int> GameCells { get; set; } = [];

    /// <summary>What the finished games won, by their cell.</summary>
    public Dictionary<int, long> GameWins { get; set; } = [];

    public MiniGameRun1053 Run { get; set; } = new();
    public int[] CellsBelow { get; set; } = [];
}

public sealed class MiniGameRun1053
{
    public int Colour { get; set; }
    public int Played { get; set; }
    public int Left { get; set; }
    public long Win { get; set; }
    public bool MustFill { get; set; }
    public int[] Cells { get; set; } = [];

    /// <summary>Red: one to each spin. Purple: one to each cell.</summary>
    public List<long> Multiples { get; set; } = [];

    public List<long> Coins { get; set; } = [];
}
