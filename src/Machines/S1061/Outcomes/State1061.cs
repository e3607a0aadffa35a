namespace Pelmora.Server.Machines;

using static Pelmora.Contract.Sheet1061;

public sealed class State1061 : MachineState
{
    /// <summary>Purple, red, blue. They are for show.</summary>
    public int[] Levels { get; set; } = new int[PotCount];

    public Gauge Lanterns { get; set; } = new();

    /// <summary>The pots of the link that runs, as bits.</summary>
    public int BurstPots { get; set; }

    /// <summary>The coins that each locked row still takes, from the top.</summary>
    public int[] Locks { get; set; } = new int[LockedRows];

    /// <summary>By cell.</summary>
    public Dictionary<int, HeldCoin> Board { get; set; } = [];

    /// <summary>The coin whose worth each firecracker of the last respin has added, by its cell.</summary>
    public Dictionary<int, int> Firecrackers { get; set; } = [];

    /// <param name="Value">Its coins, its jackpot from -1, or the symbol on which its wheel stops.</param>
    /// <param name="Added">By upgrades.</param>
    /// <param name="Prize">What its jackpot or wheel has won, once it is paid.</param>
    public sealed record HeldCoin(long Value, long Added = 0, long Prize = 0);
}
