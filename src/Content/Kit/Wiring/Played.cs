namespace Pelmora.Content;

using System.Reflection;
using Pelmora.Engine;

/// <summary>What code will ask an animator or figure for by name, as far as fields and <see cref="PlaysAttribute"/> tell.</summary>
static class Played
{
    static readonly string[] endings = ["Trigger", "Animation", "AnimationName", "Parameter"];

    /// <summary>The names for what lies in a field: those declared, and those in texts beside it that are called like it.</summary>
    public static IEnumerable<string> NamesFor(FieldRef reference)
    {
        foreach (PlaysAttribute declared in reference.Field.GetCustomAttributes<PlaysAttribute>())
            foreach (string name in declared.Names)
                yield return name;
        FieldInfo[] fields = [.. AuthoredFields.Of(reference.Holder.GetType()).All.Select(f => f.Info)];
        FieldInfo[] players = [.. fields.Where(f => IsPlayer(f.FieldType))];
        foreach (FieldInfo text in fields.Where(f => f.FieldType == typeof(string) && endings.Any(e => f.Name.EndsWith(e, StringComparison.OrdinalIgnoreCase))))
            if (players.MaxBy(p => SharedStart(p.Name, text.Name)) == reference.Field && text.GetValue(reference.Holder) is string names)
                foreach (string name in names.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                    yield return name;
    }

    public static IEnumerable<string> CallsFor(FieldRef reference) => reference.Field.GetCustomAttributes<PlaysAttribute>().SelectMany(p => p.Calls);

    public static bool IsPlayer(Type type) => type == typeof(Animator) || type.IsAssignableTo(typeof(SkeletonPlayback));

    public static bool Knows(object player, string name) => player switch
    {
        Animator { Controller: { } controller } => controller.states.Exists(s => s.name == name) || controller.parameters.Exists(p => p.name == name),
        SkeletonPlayback { data: { } data } => data.animations.Exists(a => a.Name == name),
        _ => false,
    };

    static int SharedStart(string a, string b)
    {
        int length = 0;
        while (length < Math.Min(a.Length, b.Length) && a[length] == b[length])
            length++;
        return length;
    }
}
