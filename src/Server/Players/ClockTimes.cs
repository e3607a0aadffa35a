/*
 * Reads and writes a clock step's named times as a JSON object of whole numbers. Reading also
 * takes the older bare array, whose values get their names by position, and drops whatever doesn't
 * fit, while writing only makes the object.
 */
namespace Pelmora.Server.Players;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>Times by their names, as they stand in a player's file. One that can't be read costs no more than itself.</summary>
sealed class ClockTimes : JsonConverter<Dictionary<string, long>>
{
    /// <summary>Earlier versions wrote no names, but always these times.</summary>
    static readonly string[] earlierOrder =
        ["DailyBonusDay", "SeenAt", "FreeChestAt", "ChestFilmDay", "WheelFilmDay", "FreeCoinsAt", "ShopBonusAt", "NextAsking", "FedAt", "CleanedAt"];

    /// <summary>
    /// Without this the serializer would set the property to null by itself; so a null comes to
    /// Read, which makes it an empty dictionary.
    /// </summary>
    public override bool HandleNull => true;

    public override Dictionary<string, long> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        using JsonDocument document = JsonDocument.ParseValue(ref reader);
        JsonElement written = document.RootElement;
        // Zip ends with the shorter side: an array of three values gives the first three names
        // only.
        IEnumerable<(string, JsonElement)> values = written.ValueKind switch
        {
            JsonValueKind.Object => written.EnumerateObject().Select(time => (time.Name, time.Value)),
            JsonValueKind.Array => earlierOrder.Zip(written.EnumerateArray()),
            _ => [],
        };
        Dictionary<string, long> times = [];
        // A text, 1.5 or a number too large for a long is passed over; of a name that stands
        // twice, the later value counts.
        foreach ((string name, JsonElement value) in values)
            if (value.ValueKind == JsonValueKind.Number && value.TryGetInt64(out long time))
                times[name] = time;
        return times;
    }

    public override void Write(Utf8JsonWriter writer, Dictionary<string, long> times, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        foreach ((string name, long time) in times)
            writer.WriteNumber(name, time);
        writer.WriteEndObject();
    }
}
