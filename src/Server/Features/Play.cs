namespace Pelmora.Server.Features;

using Pelmora.Server.Machines;
using Pelmora.Server.Requests;

/// <summary>A spin, choice or other action that a machine has just decided, for the features that count what is played.</summary>
/// <param name="Bet">What the action cost and counts for, or 0 when it came by itself.</param>
public readonly record struct Play(Call Call, SheetMachine Machine, Round Round, long Bet);
