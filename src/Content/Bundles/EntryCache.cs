/*
 * Stores a list of bundle entries as one file: an 8-byte checksum, then the number of entries,
 * then path, kind, length and bytes of each. Write builds this in memory, saves it and then
 * deletes files that differ from it only in what follows the last hyphen of the name. Read
 * verifies the checksum before it parses anything, so Read and Write must agree on the order of
 * fields.
 */
namespace Pelmora.Content;

using System.Numerics;
using System.Runtime.InteropServices;
using Pelmora.Engine;

/// <summary>Keeps finished entries of bundles on disk. Files are called "name-hash"; a new one replaces those of the same name.</summary>
class EntryCache(string folder)
{
    const int HeaderLength = 8;

    /// <summary>Null when there is no such file, or a damaged one.</summary>
    public List<BundleEntry>? Read(string name)
    {
        // The length is tested first, since the checksum can't be taken from fewer than eight
        // bytes.
        if (SafeFile.Read(Path.Combine(folder, name)) is not { Length: > HeaderLength } all || Sum(all.AsSpan(HeaderLength)) != BitConverter.ToUInt64(all))
            return null;
        using BinaryReader input = new(new MemoryStream(all, HeaderLength, all.Length - HeaderLength));
        BundleEntry[] entries = new BundleEntry[input.ReadInt32()];
        for (int i = 0; i < entries.Length; i++)
        {
            (string path, string kind, int length) = (input.ReadString(), input.ReadString(), input.ReadInt32());
            // The data is a window into the file's array, not a copy, so one entry that is kept
            // holds the whole array in memory. Stream positions start after the header, hence the
            // added HeaderLength.
            entries[i] = new BundleEntry(path, kind, all.AsMemory(HeaderLength + (int)input.BaseStream.Position, length));
            // Slicing doesn't move the reader, so the data has to be skipped by hand.
            input.BaseStream.Position += length;
        }
        return [.. entries];
    }

    public void Write(string name, IReadOnlyCollection<BundleEntry> entries)
    {
        using MemoryStream file = new(HeaderLength + entries.Sum(entry => entry.Data.Length + 2 * entry.Path.Length + 64));
        // Leaves room for the checksum, which is known only when the rest is written.
        file.Position = HeaderLength;
        using BinaryWriter output = new(file);
        output.Write(entries.Count);
        foreach (BundleEntry entry in entries)
        {
            output.Write(entry.Path);
            output.Write(entry.Kind);
            output.Write(entry.Data.Length);
            output.Write(entry.Data.Span);
        }
        output.Flush();
        // The buffer may be longer than what was written, and its spare end must reach neither
        // checksum nor file.
        Span<byte> all = file.GetBuffer().AsSpan(0, (int)file.Length);
        BitConverter.TryWriteBytes(all, Sum(all[HeaderLength..]));
        try
        {
            SafeFile.Write(Path.Combine(folder, name), all);
            string stem = name[..(name.LastIndexOf('-') + 1)];
            // For "win-12" the stem is "win-". The pattern also finds "win-big-77", but its last
            // hyphen is at 7, not at 3, so it stays.
            foreach (string other in Directory.EnumerateFiles(folder, stem + "*").Select(f => Path.GetFileName(f)))
                if (other != name && other.LastIndexOf('-') == stem.Length - 1)
                    File.Delete(Path.Combine(folder, other));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Built content can't be kept: {e.Message}");
        }
    }

    /// <summary>Finds damage, at the speed of reading.</summary>
    static ulong Sum(ReadOnlySpan<byte> data)
    {
        // Starting from the length makes runs of zeros of different lengths differ.
        ulong sum = (ulong)data.Length;
        foreach (ulong part in MemoryMarshal.Cast<byte, ulong>(data))
            sum = (BitOperations.RotateLeft(sum, 23) ^ part) * 0x9e3779b97f4a7c15;
        // The cast above leaves out an incomplete group of eight: of 21 bytes, the last five are
        // added here one by one.
        foreach (byte rest in data[(data.Length & ~7)..])
            sum = (BitOperations.RotateLeft(sum, 23) ^ rest) * 0x9e3779b97f4a7c15;
        return sum;
    }
}
