namespace Pelmora.Server.Machines;

/// <summary>What a player might answer to a machine that waits: a choice by its index, or an action by its name.</summary>
public sealed record PendingAction(string Act, int Choice = 0)
{
    /// <summary>The name that a choice goes by.</summary>
    public const string Choose = "choice";

    /// <summary>What is sent along with an action.</summary>
    public int[] Extras { get; init; } = [];
}
