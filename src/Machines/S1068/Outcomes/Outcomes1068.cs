/*
 * Enters as SheetMachine does, but while link spins are left the record also carries the grid of
 * cells below the link.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>Plays by its sheet alone.</summary>
public sealed class Outcomes1068(MachineSheet sheet) : SheetMachine(sheet)
{
    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData record = base.Enter(state, dice);
        return state.LinkLeft > 0 ? record.WithGridBelow(state.CellsBelowLink) : record;
    }
}
