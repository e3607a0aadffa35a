namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>A player's marks, and what his draws have brought lately.</summary>
public sealed class KenoState : MachineState
{
    /// <summary>A newcomer finds some, so that he can play at once.</summary>
    public int[] Marks { get; set; } = [7, 14, 23, 38, 45, 56, 62, 79];

    /// <summary>For each number from 1: how often it was drawn, recent draws counting most.</summary>
    public int[] Heat { get; set; } = new Dice(0).Shuffled(Enumerable.Range(0, KenoSheet.Numbers));

    /// <summary>The last balls of the latest draws, the newest first.</summary>
    public int[] LastBalls { get; set; } = [];

    /// <summary>How far the multiplier of free spins has climbed, from 1; 0 outside of them.</summary>
    public int Step { get; set; }
}
