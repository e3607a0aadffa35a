/*
 * Writes a value as JSON by its run-time type. Lists, tables and records call Write again for what
 * they hold, so nesting needs no extra code; anything that is neither plain nor a collection is
 * treated as a record.
 */
namespace Pelmora.Contract;

using System.Collections;
using System.Text.Json;

internal static class ValueWriter
{
    public static void Write(Utf8JsonWriter writer, object? value)
    {
        // The order matters: a string is also IEnumerable, and so is a dictionary, so both must be
        // caught before the list case. Otherwise a text would be taken apart into characters.
        switch (value)
        {
            case null: writer.WriteNullValue(); break;
            case string text: writer.WriteStringValue(text); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            case byte number: writer.WriteNumberValue(number); break;
            case int number: writer.WriteNumberValue(number); break;
            case uint number: writer.WriteNumberValue(number); break;
            case long number: writer.WriteNumberValue(number); break;
            case ulong number: writer.WriteNumberValue(number); break;
            case float number: writer.WriteNumberValue(number); break;
            case double number: writer.WriteNumberValue(number); break;
            case IDictionary table: WriteTable(writer, table); break;
            case IEnumerable list: WriteList(writer, list); break;
            default: WriteRecord(writer, value); break;
        }
    }

    private static void WriteTable(Utf8JsonWriter writer, IDictionary table)
    {
        writer.WriteStartObject();
        foreach (DictionaryEntry entry in table)
        {
            // Keys must be strings; any other type fails at this cast. Unlike in a record, a null
            // value is written out.
            writer.WritePropertyName((string)entry.Key);
            Write(writer, entry.Value);
        }
        writer.WriteEndObject();
    }

    private static void WriteList(Utf8JsonWriter writer, IEnumerable list)
    {
        writer.WriteStartArray();
        // Nulls are written too, so the other elements keep their index.
        foreach (object? value in list)
            Write(writer, value);
        writer.WriteEndArray();
    }

    private static void WriteRecord(Utf8JsonWriter writer, object record)
    {
        writer.WriteStartObject();
        // The run-time type counts, so fields added by a derived class are written as well.
        foreach (RecordField field in RecordField.Of(record.GetType()))
        {
            if (field.Get(record) is not { } value)
                continue;
            writer.WritePropertyName(field.Key);
            Write(writer, value);
        }
        writer.WriteEndObject();
    }
}
