/*
 * Collects the machines by reflection once and keeps them sorted by id, so All lists them in
 * ascending order and Find gives null for an unknown id.
 */
namespace Pelmora.Contract;

using System.Reflection;

/// <summary>Every machine that exists: each public static sheet of this assembly, by its number.</summary>
public static class MachineSheets
{
    static readonly SortedDictionary<int, MachineSheet> byId = Collect();

    public static IReadOnlyCollection<MachineSheet> All => byId.Values;

    public static MachineSheet? Find(int id) => byId.GetValueOrDefault(id);

    static SortedDictionary<int, MachineSheet> Collect()
    {
        SortedDictionary<int, MachineSheet> found = [];
        foreach (Type type in typeof(MachineSheets).Assembly.GetTypes())
            foreach (FieldInfo field in type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
                if (field.FieldType == typeof(MachineSheet))
                {
                    MachineSheet sheet = (MachineSheet)field.GetValue(null)!;
                    // Add throws on an id that is already there, so two sheets with the same Id
                    // stop the class from initialising.
                    found.Add(sheet.Id, sheet);
                }
        return found;
    }
}
