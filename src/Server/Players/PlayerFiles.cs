namespace Pelmora.Server.Players;

using System.Text.Encodings.Web;
using System.Text.Json;
using Pelmora.Engine;

/// <summary>
/// One file for each player. Every change is in it before it is answered, so that a server that is killed at any moment goes on
/// where its last answer was. The file holds one state a line, of which the last whole one counts: adding a line is much
/// quicker than replacing the file, which happens only when it has grown long.
/// </summary>
public sealed class PlayerFiles(string folder)
{
    const int MaxLength = 1 << 20;

    public static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly Dictionary<long, Player> loaded = [];

    /// <summary>The files that this server has written itself, so that they end with a whole line.</summary>
    readonly Dictionary<long, long> lengths = [];

    public Player? Find(long id)
    {
        if (loaded.TryGetValue(id, out Player? known))
            return known;
        if (SafeFile.Read(PathOf(id)) is not { } text)
            return null;
        if (ReadLast(text) is { } player)
            return loaded[id] = player;
        Log.Error($"The file of player {id} is damaged and was put aside");
        File.Move(PathOf(id), PathOf(id) + ".damaged", true);
        return null;
    }

    public void Save(Player player)
    {
        byte[] line = [.. JsonSerializer.SerializeToUtf8Bytes(player, Json), (byte)'\n'];
        long length = lengths.GetValueOrDefault(player.Id);
        if (length is 0 or > MaxLength)
        {
            length = 0;
            SafeFile.Write(PathOf(player.Id), line);
        }
        else
        {
            File.AppendAllBytes(PathOf(player.Id), line);
        }
        loaded[player.Id] = player;
        lengths[player.Id] = length + line.Length;
    }

    /// <summary>Drops what was changed since the last <see cref="Save"/>.</summary>
    public void Revert(Player player)
    {
        loaded.Remove(player.Id);
        lengths.Remove(player.Id);
    }

    public void Delete(Player player)
    {
        Revert(player);
        File.Delete(PathOf(player.Id));
    }

    static Player? ReadLast(ReadOnlySpan<byte> text)
    {
        while (text.LastIndexOf((byte)'\n') is >= 0 and int end)
        {
            text = text[..end];
            try
            {
                return JsonSerializer.Deserialize<Player>(text[(text.LastIndexOf((byte)'\n') + 1)..], Json);
            }
            catch (JsonException e)
            {
                Log.Warning($"The last state of a player can't be read, the one before it is taken: {e.Message}");
            }
        }
        return null;
    }

    string PathOf(long id) => Path.Combine(folder, $"{id}.json");
}
