/*
 * Checks that an outcome class gets paired with its sheet, and that one without a sheet, like
 * Outcomes999, raises an error which names it.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;

public sealed class MachineCatalogueTests
{
    sealed class Outcomes999(MachineSheet sheet) : SheetMachine(sheet);

    [Fact]
    public void An_outcome_class_needs_its_sheet()
    {
        Assert.IsType<Outcomes1008>(MachineCatalogue.Make(Sheet1008.Sheet));
        InvalidOperationException problem = Assert.Throws<InvalidOperationException>(() => MachineCatalogue.Match([typeof(Outcomes999)], MachineSheets.All));
        Assert.Contains(nameof(Outcomes999), problem.Message);
    }
}
