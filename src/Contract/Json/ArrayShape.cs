/*
 * Reads a JSON array element by element through the shape of its element type, which comes from
 * the shared cache in Shape.
 */
namespace Pelmora.Contract;

using System.Text.Json;

internal sealed class ArrayShape<T> : Shape<T[]>
    where T : notnull
{
    private readonly Shape<T> element = (Shape<T>)Of(typeof(T));

    public override T[] Empty => [];

    public override T[] Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw WireException.Unexpected(reader.TokenType, "array");

        var values = new List<T>();
        try
        {
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                values.Add(reader.TokenType == JsonTokenType.Null ? element.Empty : element.Read(ref reader));
        }
        catch (Exception e) when (WireException.Covers(e))
        {
            // The failing element isn't in the list yet, so the count is its index: a fault in the
            // third gives "[2]".
            throw WireException.Within($"[{values.Count}]", e);
        }
        return values.ToArray();
    }
}
