namespace Pelmora.Server.Machines;

public sealed class State1052 : MachineState
{
    /// <summary>The medals of the base game.</summary>
    public PerBet<MedalBoard> Boards { get; set; } = [];

    /// <summary>Those of free spins and links, by their cell.</summary>
    public Dictionary<int, Medal> FeatureMedals { get; set; } = [];

    public Gauge Gauge { get; set; } = new();

    /// <summary>The wedge of the outer ring while super free spins run; otherwise -1.</summary>
    public int Pattern { get; set; } = -1;

    public int InnerWedge { get; set; } = -1;

    /// <summary>What the reels show again after a feature.</summary>
    public int[] BaseCells { get; set; } = [];

    public sealed class MedalBoard
    {
        public Dictionary<int, Medal> Medals { get; set; } = [];

        /// <summary>What all badges show.</summary>
        public int Count { get; set; }
    }

    /// <param name="Step">Spins that it has been held for.</param>
    /// <param name="Wheel">Where its wheel stops, once it is paid.</param>
    public sealed record Medal(int Symbol, int Step = 0, long Wheel = 0, long Jackpot = 0);
}
