namespace Pelmora.Engine;

using System.Collections.Concurrent;
using System.Reflection;

/// <summary>The classes that stored content may name. Nothing else is ever created from data.</summary>
public static class AuthoredTypes
{
    static readonly ConcurrentDictionary<string, Type> byName = new();

    static AuthoredTypes() => Register(typeof(AuthoredTypes).Assembly);

    /// <summary>Makes the assembly's components and data assets known.</summary>
    public static void Register(Assembly assembly)
    {
        foreach (Type type in assembly.GetTypes())
            if (!type.IsAbstract && !type.ContainsGenericParameters && (type.IsSubclassOf(typeof(Component)) || type.IsSubclassOf(typeof(DataAsset))))
                byName[type.FullName!] = type;
    }

    public static Type? Find(string name) => byName.GetValueOrDefault(name);

    internal static string NameOf(Type type) =>
        type.FullName is { } name && byName.ContainsKey(name) ? name : throw new InvalidOperationException($"{type} is not registered, so stored content can't name it");
}
