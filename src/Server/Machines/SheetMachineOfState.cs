namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Outcomes with a memory of their own. Its public properties with setters are kept in the player's file.</summary>
public abstract class SheetMachine<TState>(MachineSheet sheet) : SheetMachine(sheet)
    where TState : MachineState, new()
{
    public sealed override MachineState NewState() => new TState();

    protected static TState Own(MachineState state) => (TState)state;

    protected static TState Own(Round round) => (TState)round.State;
}
