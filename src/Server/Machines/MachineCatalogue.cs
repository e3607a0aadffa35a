namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>
/// The machines that can be played. A sheet is enough for one; a class "Machine" and its number, in this namespace, takes over
/// where a machine needs more.
/// </summary>
public sealed class MachineCatalogue(IEnumerable<MachineSheet> sheets)
{
    readonly SortedDictionary<int, SheetMachine> machines = new(sheets.ToDictionary(sheet => sheet.Id, Make));

    public IReadOnlyCollection<SheetMachine> All => machines.Values;

    public SheetMachine? Find(int id) => machines.GetValueOrDefault(id);

    public static SheetMachine Make(MachineSheet sheet) =>
        Type.GetType($"{typeof(SheetMachine).Namespace}.Machine{sheet.Id}") is { } own
            ? (SheetMachine)Activator.CreateInstance(own, sheet)!
            : new SheetMachine(sheet);
}
