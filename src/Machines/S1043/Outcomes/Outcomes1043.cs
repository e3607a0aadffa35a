/*
 * Takes its outcomes wholly from PiggyOutcomes, using the sheet it is given.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;

public sealed class Outcomes1043(MachineSheet sheet) : PiggyOutcomes(sheet);
