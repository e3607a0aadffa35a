/*
 * Reads a JSON object into a new record: each key is matched to a field, which then reads the
 * value itself. The reader must stand on the opening brace and is left on the closing one.
 */
namespace Pelmora.Contract;

using System.Text.Json;

internal sealed class RecordShape<T> : Shape<T>
    where T : class, new()
{
    private readonly RecordField[] fields = RecordField.Of(typeof(T));

    public override T Empty => new();

    public override T Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw WireException.Unexpected(reader.TokenType, "object");

        var record = new T();
        int next = 0;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            RecordField? field = Find(ref reader, ref next);
            reader.Read();
            // An unknown key's value is skipped whole, nested objects included. A null is passed
            // over, so the field keeps its value.
            if (field == null)
                reader.Skip();
            else if (reader.TokenType != JsonTokenType.Null)
                field.Read(record, ref reader);
        }
        return record;
    }

    /// <summary>Keys mostly come in the order of the fields, so the search goes on where the last one ended.</summary>
    private RecordField? Find(ref Utf8JsonReader reader, ref int next)
    {
        for (int tried = 0; tried < fields.Length; tried++)
        {
            RecordField field = fields[next];
            // With fields a, b, c and keys a, c, the second search tries b, then c, and wraps to
            // a. An unknown key costs one full round and ends where it began.
            next = next + 1 == fields.Length ? 0 : next + 1;
            if (reader.ValueTextEquals(field.Key.EncodedUtf8Bytes))
                return field;
        }
        return null;
    }
}
