namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>What the player does between spins: choices, picks, offers. What they win is credited at once.</summary>
public partial class SheetMachine
{
    /// <param name="round">Of its own: a choice can win something, too.</param>
    /// <exception cref="Refusal">There is nothing to choose, or not this.</exception>
    public ChoiceData Choose(Round round, int choice)
    {
        if (!round.State.MustChoose)
            throw Refusal.NothingToChoose;
        BeginAction(round);
        ChoiceData outcome = PlayChoice(round, choice);
        EndAction(round, PendingAction.Choose, outcome.extras, outcome.free_total);
        return outcome;
    }

    /// <summary>An action that only this machine knows.</summary>
    /// <param name="round">Of its own, as for a choice.</param>
    /// <exception cref="Refusal">It doesn't know it, or not now.</exception>
    public SpecialData Act(Round round, string act, int[] extras)
    {
        BeginAction(round);
        SpecialData outcome = new() { act = act, extras = PlayAction(round, act, extras) };
        EndAction(round, act, outcome.extras, 0);
        return outcome;
    }

    /// <summary>
    /// What a player would do next, or null when the machine waits for nothing. Tests and measurements go by it: where it takes
    /// skill, this is the best play.
    /// </summary>
    public virtual PendingAction? FindPending(MachineState state, Dice dice) =>
        state.MustChoose ? new PendingAction(PendingAction.Choose, dice.Below(Math.Max(1, Sheet.FreeSpins?.Choices.Length ?? 0)))
        : state.OpenAction != "" ? new PendingAction(state.OpenAction)
        : null;

    /// <summary>
    /// How far a player has come with what many spins collect, as a number. Measurements choose their bets by it, and must gain nothing.
    /// </summary>
    public virtual int ProgressOf(MachineState state) => 0;

    /// <summary>Plays one open choice or action in the player's place, and tells whether there was one.</summary>
    public bool PlayPending(Round round)
    {
        if (FindPending(round.State, round.Dice) is not { } pending)
            return false;
        if (pending.Act == PendingAction.Choose)
            Choose(round, pending.Choice);
        else
            Act(round, pending.Act, pending.Extras);
        return true;
    }

    /// <summary>Plays the open actions that the client won't come back to, and tells what they have won.</summary>
    public long SettleForgotten(MachineState state, Dice dice)
    {
        long credit = 0;
        while (Sheet.ForgetsActions && state.OpenAction != "")
        {
            Round round = new(state, dice);
            PlayPending(round);
            credit += round.Credit;
        }
        return credit;
    }

    /// <summary>Closes <see cref="MachineState.MustChoose"/>, and brings what was chosen. It refuses before it changes anything.</summary>
    protected virtual ChoiceData PlayChoice(Round round, int choice)
    {
        MachineState state = round.State;
        if (Sheet.FreeSpins is not { } free || choice < 0 || choice >= free.Choices.Length)
            throw Refusal.NothingToChoose;
        FreeSpinChoice chosen = free.Choices[choice];
        state.MustChoose = false;
        state.Choice = choice;
        state.FreeTotal = state.FreeLeft = chosen.Spins;
        state.FreeMultiplier = chosen.Multiplier;
        return new ChoiceData { choice = choice, free_total = chosen.Spins, extras = [] };
    }

    /// <summary>
    /// Plays an action, and clears <see cref="MachineState.OpenAction"/> with the last one. It refuses before it changes anything.
    /// </summary>
    /// <returns>The extras of the reply.</returns>
    protected virtual long[] PlayAction(Round round, string act, int[] extras) => throw Refusal.UnknownAction;

    /// <summary>For an action that is only there while the machine waits for it: else it could be asked for, and paid, at will.</summary>
    protected static void RequireOpen(Round round, string act)
    {
        if (act == "" || round.State.OpenAction != act)
            throw Refusal.UnknownAction;
    }

    void BeginAction(Round round)
    {
        round.Kind = RoundKind.Action;
        round.Reels = ReelsOf(round.State);
        FollowScenario(round);
    }

    void EndAction(Round round, string act, long[]? extras, int freeSpins)
    {
        round.Act = act;
        round.Record.extras = extras;
        round.Record.free_total = freeSpins;
        round.Record.pays = [.. round.Pays];
        round.Credit = round.Win;
        CloseSeries(round.State);
        CheckGranted(round);
    }
}
