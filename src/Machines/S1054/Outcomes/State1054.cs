namespace Pelmora.Server.Machines;

public sealed class State1054 : MachineState
{
    public PerBet<FrameBoard> Boards { get; set; } = [];

    public FrameBoard FreeBoard { get; set; } = new();

    /// <summary>How often free spins have been won.</summary>
    public Gauge Hearts { get; set; } = new();

    /// <summary>Gold clovers towards the next multiplier.</summary>
    public int Gold { get; set; }

    /// <summary>The frames of the base game have won a link, which comes after the free spins of the same spin.</summary>
    public bool LinkWaits { get; set; }

    /// <summary>What the reels show under the frames.</summary>
    public int[] Below { get; set; } = [];

    public int[] BeforeFreeSpins { get; set; } = [];

    public sealed class FrameBoard
    {
        public int Spins { get; set; }

        public long Mask { get; set; }

        /// <summary>What the frames last stopped on, in the order of their cells.</summary>
        public int[] Results { get; set; } = [];
    }
}
