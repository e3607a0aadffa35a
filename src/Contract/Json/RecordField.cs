/*
 * Ties a public instance field to its JSON key and moves values in and out by reflection. Of finds
 * the fields of a type and caches them; RecordShape uses them for reading and ValueWriter for
 * writing, so both sides share the same keys.
 */
namespace Pelmora.Contract;

using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

/// <summary>A field of a record with its key, looked up once per type.</summary>
internal sealed class RecordField
{
    private static readonly ConcurrentDictionary<Type, RecordField[]> known = new();

    private readonly FieldInfo field;
    private Shape? shape;

    private RecordField(FieldInfo field)
    {
        this.field = field;
        Key = JsonEncodedText.Encode(field.Name, AsciiEncoder.Instance);
    }

    public JsonEncodedText Key { get; }

    /// <summary>The fields in the order of their declaration, those of the base class first.</summary>
    public static RecordField[] Of(Type type) => known.GetOrAdd(type, Find);

    public object? Get(object record) => field.GetValue(record);

    public void Read(object record, ref Utf8JsonReader reader)
    {
        // Looked up at the first read and not in the constructor, so a record type that contains
        // itself doesn't send the lookup round in circles.
        shape ??= Shape.Of(field.FieldType);
        try
        {
            field.SetValue(record, shape.ReadObject(ref reader));
        }
        catch (Exception e) when (WireException.Covers(e))
        {
            throw WireException.Within(field.Name, e);
        }
    }

    private static RecordField[] Find(Type type)
    {
        // WireException.Covers doesn't include this exception, so an unfit type isn't reported as
        // broken text.
        if (!type.IsClass || type.GetConstructor(Type.EmptyTypes) == null)
            throw new NotSupportedException($"{type} is no record that can travel.");

        var fields = new List<RecordField>();
        for (Type? level = type; level != null; level = level.BaseType)
        {
            // Each level gives just its own fields, and inserting at 0 puts the base class in
            // front. Reflection promises no order, hence the sort by token.
            var own = level.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly);
            fields.InsertRange(0, own.OrderBy(field => field.MetadataToken).Select(field => new RecordField(field)));
        }
        return fields.ToArray();
    }
}
