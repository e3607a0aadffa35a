/*
 * Decides for the JSON writer which characters need escaping and writes the escapes. The two
 * search methods share one set of plain characters, so they agree on what may stay; what they
 * reject goes through TryEncodeUnicodeScalar, which prefers the short escapes and otherwise writes
 * UTF-16 units in hex.
 */
namespace Pelmora.Contract;

using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;

/// <summary>Keeps printable ASCII as it is and escapes everything else; half a surrogate pair becomes \uFFFD.</summary>
internal sealed unsafe class AsciiEncoder : JavaScriptEncoder
{
    public static readonly AsciiEncoder Instance = new();

    /// <summary>
    /// Codes 32 to 126, without the quote and the backslash, which would end or alter a JSON
    /// string.
    /// </summary>
    private static readonly SearchValues<char> plain = SearchValues.Create(
        Enumerable.Range(32, 95).Select(code => (char)code).Where(c => c is not ('"' or '\\')).ToArray());

    /// <summary>A character beyond the first plane takes two escapes.</summary>
    public override int MaxOutputCharactersPerInputCharacter => 12;

    /// <summary>
    /// The range check must come first: cut down to a char, 0x10041 would pass as a plain A.
    /// </summary>
    public override bool WillEncode(int unicodeScalar) =>
        unicodeScalar > char.MaxValue || !plain.Contains((char)unicodeScalar);

    public override int FindFirstCharacterToEncode(char* text, int textLength) =>
        new ReadOnlySpan<char>(text, textLength).IndexOfAnyExcept(plain);

    public override bool TryEncodeUnicodeScalar(
        int unicodeScalar, char* buffer, int bufferLength, out int numberOfCharactersWritten)
    {
        var output = new Span<char>(buffer, bufferLength);
        string? brief = unicodeScalar switch
        {
            '"' => "\\\"",
            '\\' => "\\\\",
            '\b' => "\\b",
            '\t' => "\\t",
            '\n' => "\\n",
            '\f' => "\\f",
            '\r' => "\\r",
            _ => null,
        };
        if (brief != null)
            return output.TryWrite($"{brief}", out numberOfCharactersWritten);

        Span<char> units = stackalloc char[2];
        int count = new Rune(unicodeScalar).EncodeToUtf16(units);
        return count == 1
            ? output.TryWrite(CultureInfo.InvariantCulture, $"\\u{(int)units[0]:X4}", out numberOfCharactersWritten)
            : output.TryWrite(
                CultureInfo.InvariantCulture, $"\\u{(int)units[0]:X4}\\u{(int)units[1]:X4}", out numberOfCharactersWritten);
    }
}
