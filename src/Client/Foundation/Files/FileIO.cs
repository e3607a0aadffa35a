namespace SlotGame.IO;

using System.Text;
using System.Text.Json;
using Pelmora.Engine;

/// <summary>
/// Keeps small files of the game beside its data folder: some text, or one record under its type's name. What can't be
/// read counts as missing. Writing answers whether it worked; if not, the old file stays.
/// </summary>
public static class FileIO
{
    const int LongestInvalidFile = 5;

    static readonly JsonSerializerOptions recordForm = new() { IncludeFields = true };

    public static bool IsFileValid(string fileName)
    {
        FileInfo file = new(PathOf(fileName));
        return file.Exists && file.Length > LongestInvalidFile;
    }

    public static void DeleteFile(string fileName)
    {
        if (File.Exists(PathOf(fileName)))
            new KeptFile(PathOf(fileName)).Delete();
    }

    public static bool WriteStringToFile(string str, string fileName) => Write(fileName, str + "\n");

    /// <summary>The first line only.</summary>
    public static string? ReadStringFromFile(string fileName) => Read(fileName) is { } text ? new StringReader(text).ReadLine() : null;

    public static bool WriteSerializeClassToFile<T>(T data, string fileName) where T : class => Write(fileName, Pack(data));

    public static T? ReadSerializeClassFromFile<T>(string fileName) where T : class =>
        Read(fileName) is { } text ? Unpack<T>(text, fileName) : null;

    public static bool WriteSerializeClassToFileWithBase64<T>(T data, string fileName) where T : class =>
        Write(fileName, Convert.ToBase64String(Encoding.UTF8.GetBytes(Pack(data))));

    public static T? ReadSerializeClassFromFileWithBase64<T>(string fileName) where T : class
    {
        string text = Read(fileName) ?? "";
        byte[] decoded = new byte[text.Length];
        return Convert.TryFromBase64String(text, decoded, out int length) ? Unpack<T>(Encoding.UTF8.GetString(decoded, 0, length), fileName) : null;
    }

    /// <summary>For a record that can't be made again: only a missing file counts as missing, and a damaged one is mended from its copy.</summary>
    /// <param name="lostAt">Where the damaged file was put, when the record is gone.</param>
    /// <exception cref="StorageException">The file is there, but can't be read just now.</exception>
    public static T? ReadKeptRecord<T>(string fileName, Func<T, bool> isWhole, out string? lostAt) where T : class
    {
        T? RecordIn(byte[] data) => Unpack<T>(Encoding.UTF8.GetString(data), fileName);

        KeptFile file = new(PathOf(fileName));
        byte[]? kept = file.Read(data => RecordIn(data) is { } record && isWhole(record));
        lostAt = file.LostAt;
        return kept is null ? null : RecordIn(kept);
    }

    /// <exception cref="StorageException">It can't be written.</exception>
    public static void WriteKeptRecord<T>(T data, string fileName) where T : class => new KeptFile(PathOf(fileName)).Write(Encoding.UTF8.GetBytes(Pack(data)));

    static string PathOf(string fileName) => Path.Combine(Path.GetDirectoryName(Folders.Persistent)!, fileName);

    static string? Read(string fileName) => SafeFile.Read(PathOf(fileName)) is { } data ? Encoding.UTF8.GetString(data) : null;

    static bool Write(string fileName, string text)
    {
        try
        {
            SafeFile.Write(PathOf(fileName), Encoding.UTF8.GetBytes(text));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The file {fileName} can't be written: {e.Message}");
            return false;
        }
    }

    static string Pack<T>(T data) where T : class => $"{typeof(T).FullName}\n{JsonSerializer.Serialize(data, recordForm)}";

    static T? Unpack<T>(string text, string fileName) where T : class
    {
        string start = typeof(T).FullName + "\n";
        if (!text.StartsWith(start, StringComparison.Ordinal))
            return null;
        try { return JsonSerializer.Deserialize<T>(text.AsSpan(start.Length), recordForm); }
        catch (JsonException e)
        {
            Log.Warning($"The file {fileName} is damaged: {e.Message}");
            return null;
        }
    }
}
