namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>
/// The machines that can be played. A sheet is enough for one; a class "Outcomes" and its number takes over where a machine needs more.
/// </summary>
public sealed class MachineCatalogue(IEnumerable<SheetMachine> all)
{
    static readonly Dictionary<int, Type> outcomes = Match(typeof(SheetMachine).Assembly.GetTypes(), MachineSheets.All);

    readonly SortedDictionary<int, SheetMachine> machines = new(all.ToDictionary(machine => machine.Sheet.Id));

    public IReadOnlyCollection<SheetMachine> All => machines.Values;

    public SheetMachine? Find(int id) => machines.GetValueOrDefault(id);

    public static SheetMachine Make(MachineSheet sheet) =>
        outcomes.TryGetValue(sheet.Id, out Type? own) ? (SheetMachine)Activator.CreateInstance(own, sheet)! : new SheetMachine(sheet);

    /// <summary>The outcome classes among the types, by the number of their sheet. Bases that several machines share are abstract.</summary>
    /// <exception cref="InvalidOperationException">One is named after no sheet, so its machine would silently play without it.</exception>
    public static Dictionary<int, Type> Match(IEnumerable<Type> types, IEnumerable<MachineSheet> sheets) => types
        .Where(type => type.IsSubclassOf(typeof(SheetMachine)) && !type.IsAbstract)
        .ToDictionary(type => sheets.FirstOrDefault(sheet => type.Name == $"Outcomes{sheet.Id}")?.Id
            ?? throw new InvalidOperationException($"{type.Name} matches no sheet: an outcome class is called Outcomes and the number of its machine"));
}
