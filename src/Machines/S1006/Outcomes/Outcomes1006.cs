/*
 * Adds this machine's two rules to the classic outcomes: what wins jackpot 0, and that Seven holds
 * its reel.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1006;

public sealed class Outcomes1006(MachineSheet sheet) : ClassicOutcomes<MachineState>(sheet)
{
    protected override int JackpotOn(int left, int center, int right) => (left, center, right) is (Wings, Seven, Wings) ? 0 : -1;

    protected override bool Holds(int symbol) => symbol == Seven;
}
