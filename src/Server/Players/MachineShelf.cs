namespace Pelmora.Server.Players;

using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Pelmora.Engine;
using Pelmora.Server.Machines;

/// <summary>
/// A player's memories of the machines. Only the one that is being played is taken apart; the others lie in their written form,
/// and one that can't be read any more costs no more than itself.
/// </summary>
[JsonConverter(typeof(Converter))]
public sealed class MachineShelf
{
    readonly SortedDictionary<int, byte[]> written = [];
    int openId;
    MachineState? open;

    /// <summary>Whether the player has been at a machine.</summary>
    public bool Has(int machine) => written.ContainsKey(machine) || (open is not null && openId == machine);

    /// <summary>The memory of a machine, to be changed; a fresh one at the first visit.</summary>
    public MachineState Open(SheetMachine machine)
    {
        if (open is not null && openId == machine.Sheet.Id)
            return open;
        if (open is not null)
            written[openId] = Write(open);
        open = Look(machine);
        openId = machine.Sheet.Id;
        written.Remove(openId);
        return open;
    }

    /// <summary>The memory of a machine, only to be read.</summary>
    public MachineState Look(SheetMachine machine)
    {
        if (open is not null && openId == machine.Sheet.Id)
            return open;
        MachineState state = machine.NewState();
        if (written.TryGetValue(machine.Sheet.Id, out byte[]? text))
            try
            {
                state = (MachineState)JsonSerializer.Deserialize(text, state.GetType(), PlayerFiles.Json)!;
            }
            catch (JsonException e)
            {
                Log.Warning($"A memory of machine {machine.Sheet.Id} can't be read: {e.Message}");
            }
        machine.Complete(state);
        return state;
    }

    static byte[] Write(MachineState state) => JsonSerializer.SerializeToUtf8Bytes(state, state.GetType(), PlayerFiles.Json);

    sealed class Converter : JsonConverter<MachineShelf>
    {
        public override MachineShelf Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            MachineShelf shelf = new();
            using JsonDocument document = JsonDocument.ParseValue(ref reader);
            foreach (JsonProperty machine in document.RootElement.EnumerateObject())
                shelf.written[int.Parse(machine.Name)] = Encoding.UTF8.GetBytes(machine.Value.GetRawText());
            return shelf;
        }

        public override void Write(Utf8JsonWriter writer, MachineShelf shelf, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach ((int id, byte[] text) in shelf.written)
            {
                writer.WritePropertyName(id.ToString());
                writer.WriteRawValue(text, skipInputValidation: true);
            }
            if (shelf.open is { } state)
            {
                writer.WritePropertyName(shelf.openId.ToString());
                JsonSerializer.Serialize(writer, state, state.GetType(), options);
            }
            writer.WriteEndObject();
        }
    }
}
