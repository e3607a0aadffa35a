namespace Pelmora.Engine;

using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

/// <summary>Marks a plain class whose public fields are authored data, so that components can hold it in theirs.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = true)]
public sealed class AuthoredRecordAttribute : Attribute;

public enum ValueKind
{
    /// <summary>Copied as it is.</summary>
    Plain,

    /// <summary>An object, component or asset; inside a copied tree it becomes its counterpart.</summary>
    Link,

    Array,
    List,

    /// <summary>A value with authored fields of its own.</summary>
    Record,
}

/// <summary>How values of one type are copied and stored.</summary>
public sealed class ValueShape
{
    static readonly ConcurrentDictionary<Type, ValueShape?> known = new();

    static readonly HashSet<Type> plainTypes =
    [
        typeof(string), typeof(decimal), typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Quaternion),
        typeof(Color), typeof(Rect), typeof(ContentHash),
    ];

    public required Type Type { get; init; }
    public required ValueKind Kind { get; init; }
    public ValueShape? Element { get; init; }

    /// <summary>Holds nothing that a copy could share with its original.</summary>
    public bool IsFlat { get; init; }

    /// <summary>Null for types that can't be authored, such as delegates, maps and run-time objects.</summary>
    public static ValueShape? Of(Type type) => known.TryGetValue(type, out ValueShape? shape) ? shape : known.GetOrAdd(type, Examine(type));

    static ValueShape? Examine(Type type)
    {
        Type bare = Nullable.GetUnderlyingType(type) ?? type;
        if (bare.IsPrimitive || bare.IsEnum || plainTypes.Contains(bare))
            return new ValueShape { Type = type, Kind = ValueKind.Plain, IsFlat = true };
        if (type == typeof(object) || type.IsInterface && !type.IsGenericType || typeof(EngineObject).IsAssignableFrom(type))
            return new ValueShape { Type = type, Kind = ValueKind.Link };
        if (type.IsArray && type.GetArrayRank() == 1)
            return Of(type.GetElementType()!) is { } element ? new ValueShape { Type = type, Kind = ValueKind.Array, Element = element } : null;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Of(type.GetGenericArguments()[0]) is { } element ? new ValueShape { Type = type, Kind = ValueKind.List, Element = element } : null;
        if (IsRecord(bare))
            return new ValueShape { Type = type, Kind = ValueKind.Record, IsFlat = bare.IsValueType && HasOnlyFlatFields(bare) };
        return null;
    }

    static bool HasOnlyFlatFields(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).All(f => Of(f.FieldType) is { IsFlat: true });

    static bool IsRecord(Type type)
    {
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) ?? false)
            return false;
        if (type.IsValueType)
            return !type.IsByRefLike;
        return !type.IsAbstract
            && (type.IsDefined(typeof(AuthoredRecordAttribute), true) || typeof(BoundEventBase).IsAssignableFrom(type))
            && type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is not null;
    }
}

/// <summary>A field whose value templates hold.</summary>
public sealed class AuthoredField(FieldInfo info, ValueShape shape)
{
    public FieldInfo Info => info;
    public ValueShape Shape => shape;
    public string Name => info.Name;
}

/// <summary>The authored fields of a component, data asset or record class, base classes first.</summary>
public sealed class AuthoredFields
{
    static readonly ConcurrentDictionary<Type, AuthoredFields> known = new();

    readonly Dictionary<string, AuthoredField> byName = [];

    AuthoredFields(Type type)
    {
        List<AuthoredField> fields = [];
        Stack<Type> line = new();
        for (Type? t = type; t is not null && t != typeof(object) && t != typeof(Component) && t != typeof(EngineObject); t = t.BaseType)
            line.Push(t);
        foreach (Type t in line)
            foreach (FieldInfo info in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (IsAuthored(info, type) && ValueShape.Of(info.FieldType) is { } shape)
                {
                    AuthoredField field = new(info, shape);
                    fields.Add(field);
                    byName[info.Name] = field;
                }
        All = [.. fields];
    }

    public AuthoredField[] All { get; }

    public static AuthoredFields Of(Type type) => known.TryGetValue(type, out AuthoredFields? fields) ? fields : known.GetOrAdd(type, new AuthoredFields(type));

    public AuthoredField? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>In a plain value every field counts; elsewhere the public ones and those that are marked.</summary>
    static bool IsAuthored(FieldInfo info, Type owner)
    {
        if (info.IsLiteral || info.IsDefined(typeof(NotAuthoredAttribute)) || typeof(Delegate).IsAssignableFrom(info.FieldType))
            return false;
        return owner.IsValueType || info.IsPublic && !info.IsInitOnly || info.IsDefined(typeof(AuthoredAttribute));
    }
}
