namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1062;

public sealed class State1062 : MachineState
{
    public int PotStep { get; set; }

    public CandyGrid Base { get; set; } = new();

    public CandyGrid Free { get; set; } = new();

    /// <summary>The scatter or the candy whose free games run, or 0.</summary>
    public int Series { get; set; }

    public int SeriesLeft { get; set; }

    public int SeriesTotal { get; set; }

    /// <summary>What the scatters' free games have won. Those of a candy count on the candy.</summary>
    public long ScatterWin { get; set; }

    public SmallGame? Game { get; set; }

    public CandyGrid InUse() => Series == 0 ? Base : Free;
}

/// <summary>A spin of the main reels, which is paid once all its candies have been played.</summary>
public sealed class CandyGrid
{
    public int[] Ids { get; set; } = new int[Cells];

    public long[] Pays { get; set; } = new long[Cells];

    /// <summary>The cell whose feature runs, or -1.</summary>
    public int Current { get; set; } = -1;

    /// <summary>The cells whose features are still to come, in the order in which they pop.</summary>
    public List<int> Waiting { get; set; } = [];
}

public sealed class SmallGame
{
    public int Candy { get; set; }

    public int Left { get; set; }

    public int Played { get; set; }

    /// <summary>What each cell holds; 0 where nothing has landed.</summary>
    public int[] Ids { get; set; } = new int[BoardCells];

    public long[] Pays { get; set; } = new long[BoardCells];

    public bool MustFill { get; set; }
}
