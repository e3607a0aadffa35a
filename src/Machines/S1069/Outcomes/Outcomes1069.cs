/*
 * Hands the sheet to PiggyOutcomes and adds no rules of its own.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;

public sealed class Outcomes1069(MachineSheet sheet) : PiggyOutcomes(sheet);
