namespace Pelmora.Contract;

using System.Buffers;
using System.Text;
using System.Text.Json;

/// <summary>The one door between records and JSON text, so that client and servers understand it alike.</summary>
public static class Wire
{
    /// <summary>Deep enough for every record; hostile nesting ends here instead of at the end of the stack.</summary>
    private const int MaxDepth = 64;

    private static readonly JsonReaderOptions readerOptions = new() { MaxDepth = MaxDepth };
    private static readonly JsonWriterOptions writerOptions = new() { MaxDepth = MaxDepth, Encoder = AsciiEncoder.Instance };

    /// <inheritdoc cref="Read(Type, string)"/>
    public static T Read<T>(string json)
        where T : class => (T)Read(typeof(T), json);

    /// <summary>
    /// Fills a new record: each public field takes the value of the key with exactly its name. Absent keys and
    /// nulls leave what the constructor set; other keys are ignored.
    /// </summary>
    /// <exception cref="WireException">The text is broken, or a value doesn't fit its field.</exception>
    public static object Read(Type type, string json)
    {
        Shape shape = Shape.Of(type);
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(json), readerOptions);
        try
        {
            reader.Read();
            object record = shape.ReadObject(ref reader);
            reader.Read();
            return record;
        }
        catch (Exception e) when (WireException.Covers(e))
        {
            throw WireException.Within("", e);
        }
    }

    /// <summary>
    /// Writes a record, a dictionary with text keys, a list or a plain value as pure ASCII. Fields that are null are
    /// left out.
    /// </summary>
    public static string Write(object value)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(buffer, writerOptions))
            ValueWriter.Write(writer, value);
        return Encoding.ASCII.GetString(buffer.WrittenSpan);
    }
}
