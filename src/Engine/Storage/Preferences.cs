/*
 * Keeps the values in a dictionary, which Save packs into one file when something has changed.
 * Reads and changes go through Values, which loads the file first if nothing is loaded or the
 * folder is now another. The beginning of a world drops the dictionary, so the next use reads the
 * file again; changes not saved by then are gone.
 */
namespace Pelmora.Engine;

using System.Text;

/// <summary>Small values that outlive the program, under keys of any characters. Saved at the end of the frame that changed them.</summary>
public static class Preferences
{
    const uint Magic = 0x31505250;

    static Dictionary<string, string>? values;
    /// <summary>
    /// Save writes here rather than to FilePath, so values never land in a folder that was chosen
    /// after they were loaded.
    /// </summary>
    static string? loadedFrom;
    static bool changed;

    static Preferences() => World.Beginning += () => values = null;

    static string FilePath => Path.Combine(Folders.Persistent, "preferences");

    static Dictionary<string, string> Values
    {
        get
        {
            if (values is null || loadedFrom != FilePath)
                Load();
            return values!;
        }
    }

    /// <summary>Reads them from their file; otherwise that happens at their first use.</summary>
    /// <exception cref="StorageException">The file is there, but can't be read just now.</exception>
    public static void Load()
    {
        values = Parse(SafeFile.ReadIfPresent(FilePath));
        loadedFrom = FilePath;
        changed = false;
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string Get(string key, string missing = "") => Values.GetValueOrDefault(key, missing);

    /// <summary>
    /// A text that is no whole number gives the same answer as an absent key.
    /// </summary>
    public static int Get(string key, int missing) => int.TryParse(Get(key), out int value) ? value : missing;

    public static void Set(string key, string value)
    {
        // Setting the same value again causes no write.
        if (Values.TryGetValue(key, out string? old) && old == value)
            return;
        Values[key] = value;
        changed = true;
    }

    public static void Set(string key, int value) => Set(key, value.ToString(System.Globalization.CultureInfo.InvariantCulture));

    /// <summary>
    /// The |= keeps an earlier unsaved change when the key isn't there.
    /// </summary>
    public static void Delete(string key) => changed |= Values.Remove(key);

    public static void DeleteAll()
    {
        changed |= Values.Count > 0;
        Values.Clear();
    }

    public static void Save()
    {
        if (!changed || values is null)
            return;
        // Cleared before the write, so one that fails is tried again only after another change,
        // not at the next call.
        changed = false;
        try { SafeFile.Write(loadedFrom!, Pack(values), isPrivate: true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"Preferences can't be saved: {e.Message}"); }
    }

    /// <summary>
    /// Magic, number of pairs, then each text as its length and its characters: a single pair "hp"
    /// and "10" takes 4 + 4 + 8 + 8 = 24 bytes.
    /// </summary>
    static byte[] Pack(Dictionary<string, string> values)
    {
        using MemoryStream buffer = new();
        using BinaryWriter output = new(buffer);
        output.Write(Magic);
        output.Write(values.Count);
        foreach ((string key, string value) in values)
        {
            Write(output, key);
            Write(output, value);
        }
        output.Flush();
        return buffer.ToArray();
    }

    static Dictionary<string, string> Parse(byte[]? data)
    {
        // Filled pair by pair outside the try, so the pairs before a damaged place survive the
        // exception.
        Dictionary<string, string> read = [];
        if (data is null)
            return read;
        try
        {
            using BinaryReader input = new(new MemoryStream(data));
            if (input.ReadUInt32() != Magic)
                throw new InvalidDataException("unknown form");
            // The key is read before the value, as C# evaluates the index first; of equal keys the
            // last one wins.
            for (int count = input.ReadInt32(); count > 0; count--)
                read[ReadText(input)] = ReadText(input);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or ArgumentException)
        {
            Log.Warning($"Preferences are damaged, what could be read is kept: {e.Message}");
            // The damaged bytes are kept aside before the file is replaced with the pairs that
            // could be read.
            SafeFile.PutAside(FilePath, data);
            SafeFile.Write(FilePath, Pack(read), isPrivate: true);
        }
        return read;
    }

    /// <summary>UTF-16 as it is, since keys may hold characters that no other form carries over.</summary>
    static void Write(BinaryWriter output, string text)
    {
        output.Write(text.Length);
        // As a number, because BinaryWriter refuses a lone surrogate given as a char.
        foreach (char c in text)
            output.Write((ushort)c);
    }

    static string ReadText(BinaryReader input)
    {
        int length = input.ReadInt32();
        // Keeps a damaged length from reserving huge memory. It compares characters with bytes, so
        // a smaller excess passes, but then hits the end of the stream, which Parse catches as
        // well.
        if (length < 0 || length > input.BaseStream.Length)
            throw new InvalidDataException("impossible length");
        StringBuilder text = new(length);
        for (; length > 0; length--)
            text.Append((char)input.ReadUInt16());
        return text.ToString();
    }
}
