/*
 * Reads the plain JSON values: flags, texts, whole numbers and fractions. Each shape first checks
 * the kind of token and refuses any other, so the text "5" is never taken for a number. A number
 * must also fit its type; otherwise a WireException with an empty path is thrown, and the callers
 * add the keys on the way out.
 */
namespace Pelmora.Contract;

using System.Numerics;
using System.Text.Json;

internal sealed class FlagShape : Shape<bool>
{
    public override bool Empty => false;

    public override bool Read(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        _ => throw WireException.Unexpected(reader.TokenType, "true or false"),
    };
}

internal sealed class TextShape : Shape<string>
{
    public override string Empty => "";

    public override string Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.String)
            throw WireException.Unexpected(reader.TokenType, "text");
        return reader.GetString()!;
    }
}

internal sealed class IntegerShape<T> : Shape<T>
    where T : IBinaryInteger<T>
{
    public override T Empty => T.Zero;

    public override T Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.Number)
            throw WireException.Unexpected(reader.TokenType, "whole number");

        if (reader.TryGetInt64(out long plain))
        {
            // Saturating and converting back shows whether the value fits: for a byte, 300 becomes
            // 255, which differs from 300, so it is refused. A negative number for an unsigned
            // type becomes 0 and fails likewise.
            T value = T.CreateSaturating(plain);
            if (long.CreateSaturating(value) == plain)
                return value;
        }
        else if (reader.TryGetDecimal(out decimal number))
        {
            // Some writers send 5 as 5.0 or 5e0.
            T value = T.CreateSaturating(number);
            // The conversion cuts off fractions, so 5.0 passes as 5 while 5.5 comes back as 5 and
            // fails. Values of ulong above the range of long also come this way.
            if (decimal.CreateSaturating(value) == number)
                return value;
        }
        throw new WireException("", $"number doesn't fit into {typeof(T).Name}");
    }
}

internal sealed class FloatShape : Shape<float>
{
    public override float Empty => 0;

    public override float Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.Number)
            throw WireException.Unexpected(reader.TokenType, "number");
        // A number too large for a float, such as 1e39, can be parsed as infinity, so success
        // alone isn't enough.
        return reader.TryGetSingle(out float value) && float.IsFinite(value)
            ? value
            : throw new WireException("", "number doesn't fit into Single");
    }
}

internal sealed class DoubleShape : Shape<double>
{
    public override double Empty => 0;

    public override double Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.Number)
            throw WireException.Unexpected(reader.TokenType, "number");
        return reader.TryGetDouble(out double value) && double.IsFinite(value)
            ? value
            : throw new WireException("", "number doesn't fit into Double");
    }
}
