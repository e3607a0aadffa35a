namespace Pelmora.Server.Players;

using System.Text.Encodings.Web;
using System.Text.Json;
using Pelmora.Engine;

/// <summary>
/// One file for each player. It is replaced as a whole after every change, before the change is answered, so that a server
/// that is killed at any moment goes on where its last answer was.
/// </summary>
public sealed class PlayerFiles(string folder)
{
    public static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly Dictionary<long, Player> loaded = [];

    public Player? Find(long id)
    {
        if (loaded.TryGetValue(id, out Player? known))
            return known;
        if (SafeFile.Read(PathOf(id)) is not { } text)
            return null;
        try
        {
            return loaded[id] = JsonSerializer.Deserialize<Player>(text, Json)!;
        }
        catch (JsonException e)
        {
            Log.Error($"The file of player {id} is damaged and was put aside: {e.Message}");
            File.Move(PathOf(id), PathOf(id) + ".damaged", true);
            return null;
        }
    }

    /// <summary>Replaces the file. The system may write it to the disk later: only a power failure could cost the last moments.</summary>
    public void Save(Player player)
    {
        loaded[player.Id] = player;
        SafeFile.Write(PathOf(player.Id), JsonSerializer.SerializeToUtf8Bytes(player, Json), flush: false);
    }

    /// <summary>Drops what was changed since the last <see cref="Save"/>.</summary>
    public void Revert(Player player) => loaded.Remove(player.Id);

    public void Delete(Player player)
    {
        loaded.Remove(player.Id);
        File.Delete(PathOf(player.Id));
    }

    string PathOf(long id) => Path.Combine(folder, $"{id}.json");
}
