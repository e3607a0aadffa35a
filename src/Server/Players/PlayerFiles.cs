namespace Pelmora.Server.Players;

using System.Text.Encodings.Web;
using System.Text.Json;
using Pelmora.Engine;

/// <summary>
/// One file for each player, and a copy of it. Every change is in both before it is answered, so that a server that is killed at any
/// moment goes on where its last answer was. A change adds a line (see <see cref="PlayerLog"/>), which is much quicker than replacing
/// the file; that happens only when it has grown long.
/// </summary>
public sealed class PlayerFiles(string folder)
{
    const int MaxLength = 1 << 20;

    public static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly Dictionary<long, Player> loaded = [];
    readonly Dictionary<long, string> untoldLosses = [];

    readonly DiskQueue disk = new();

    /// <summary>The files that this server has written itself, so that they end with a whole line.</summary>
    readonly Dictionary<string, long> lengths = [];

    public int Count => Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json").Length : 0;

    /// <summary>Null when there is no such player, or nothing is left of one.</summary>
    /// <exception cref="StorageException">A file is there, but can't be read just now.</exception>
    public Player? Find(long id) => loaded.GetValueOrDefault(id) ?? Load(id);

    /// <summary>What <see cref="Find"/> couldn't bring back, in words for the player; once.</summary>
    public string? TakeLoss(long id) => untoldLosses.Remove(id, out string? sentence) ? sentence : null;

    /// <exception cref="StorageException">The state before it holds.</exception>
    public void Save(Player player)
    {
        player.Revision++;
        player.KnowsUsualBets = true;
        byte[] line = PlayerLog.LineOf(player);
        Append(PathOf(player.Id), line);
        disk.Add(PathOf(player.Id));
        loaded[player.Id] = player;
        // The change is made, so it has to be answered, with or without its copy.
        try { Append(CopyOf(player.Id), line); }
        catch (StorageException e) { Log.Warning(e.Message); }
    }

    /// <summary>Drops what was changed since the last <see cref="Save"/>.</summary>
    public void Revert(Player player) => loaded.Remove(player.Id);

    public void Delete(Player player)
    {
        Revert(player);
        Remove(CopyOf(player.Id));
        Remove(PathOf(player.Id));
    }

    Player? Load(long id)
    {
        Stored? file = Stored.Read(PathOf(id), id);
        Stored? copy = Stored.Read(CopyOf(id), id);
        Stored[] found = [.. new[] { file, copy }.OfType<Stored>()];
        if (found.MaxBy(stored => stored.Revision) is not { } newest)
            return null;
        bool isCut = file is not null && copy is not null && IsCut(file, copy);
        // The file is written before its copy: where it is behind, it has lost its end.
        Stored[] damaged = [.. found.Where(stored => stored.Log.IsDamaged || (isCut && stored.Log.IsTorn) || (stored == file && IsBehind(stored)))];
        string[] asides = [.. damaged.Select(stored => SafeFile.PutAside(stored.Path, stored.Text))];
        Player? player = newest.Log.Latest;
        bool hasLostMoves = isCut || found.All(stored => stored.Log.IsDamaged || IsBehind(stored));
        if (hasLostMoves)
        {
            untoldLosses[id] = player is null
                ? $"Your saved game was damaged, so you start over with new coins. The old file is kept as {asides[0]}"
                : $"Your saved game was damaged, so your last moves are lost. You still have {player.Coins:N0} coins. The old file is kept as {asides[0]}";
            Log.Warning($"Player {id} is told: {untoldLosses[id]}");
        }
        foreach (Stored stored in damaged)
            lengths.Remove(stored.Path);
        if (player is null)
        {
            Array.ForEach(found, stored => Remove(stored.Path));
            return null;
        }
        if (!player.KnowsUsualBets)
            Progress.FinishLevel(player);
        if (damaged.Length > 0)
            Save(player);
        return loaded[id] = player;

        bool IsBehind(Stored stored) => stored.Revision < newest.Revision;
    }

    /// <summary>
    /// A server that is killed tears at most one of the two: the file behind a state that the copy has too, or the copy of one that the
    /// file has whole. Whatever else is torn was answered, and then lost with the power.
    /// </summary>
    static bool IsCut(Stored file, Stored copy) =>
        file.Log.IsTorn ? copy.Log.IsTorn || copy.Revision < file.Revision : copy.Log.IsTorn && file.Revision <= copy.Revision;

    void Append(string path, byte[] line)
    {
        // Forgotten while it is written: after a failure the file may end with half a line.
        if (lengths.Remove(path, out long length) && length <= MaxLength && File.Exists(path))
        {
            SafeFile.Append(path, line);
        }
        else
        {
            length = 0;
            SafeFile.Write(path, line, isPrivate: true);
        }
        lengths[path] = length + line.Length;
    }

    void Remove(string path)
    {
        lengths.Remove(path);
        SafeFile.Delete(path);
    }

    string PathOf(long id) => Path.Combine(folder, $"{id}.json");

    string CopyOf(long id) => PathOf(id) + KeptFile.CopyEnding;

    sealed record Stored(string Path, byte[] Text, PlayerLog Log)
    {
        public long Revision => Log.Latest?.Revision ?? -1;

        public static Stored? Read(string path, long id) => SafeFile.ReadIfPresent(path) is { } text ? new Stored(path, text, PlayerLog.Read(text, id)) : null;
    }
}
