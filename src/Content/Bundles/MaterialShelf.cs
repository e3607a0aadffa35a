/*
 * Makes the entries of a material once and afterwards reads them from a file. Get derives the
 * file's name from the bundle and a hash of code version and signature, so a change in either
 * leads to another name and the material is made again. Write puts a digest before the entries and
 * Read checks it; a missing or damaged file therefore only costs the time of making them anew.
 */
namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Keeps finished pictures and sounds on disk, since making them is what takes long in a build.</summary>
sealed class MaterialShelf(string folder)
{
    const int DigestLength = 16;

    public List<BundleEntry> Get(Material material)
    {
        string path = Path.Combine(folder, $"{material.Bundle}-{ContentHash.Of(System.Text.Encoding.UTF8.GetBytes(CodeVersion.OfMaterial + material.Signature))}");
        if (SafeFile.Read(path) is { } kept && Read(kept) is { } entries)
            return entries;
        entries = material.Make();
        ContentStore.Replace(path, Write(entries));
        return entries;
    }

    static byte[] Write(List<BundleEntry> entries)
    {
        using MemoryStream file = new();
        // The first 16 bytes stay free for the digest, which covers all that follows it.
        file.Position = DigestLength;
        using BinaryWriter output = new(file);
        output.Write(entries.Count);
        foreach (BundleEntry entry in entries)
        {
            output.Write(entry.Path);
            output.Write(entry.Kind);
            output.Write(entry.Data.Length);
            output.Write(entry.Data);
        }
        output.Flush();
        byte[] all = file.ToArray();
        ContentHash.Of(all.AsSpan(DigestLength)).Write(all);
        return all;
    }

    /// <summary>Null when the file is damaged.</summary>
    static List<BundleEntry>? Read(byte[] all)
    {
        // Too short a file has to be turned away first, as slicing it would throw.
        if (all.Length < DigestLength || ContentHash.Of(all.AsSpan(DigestLength)) != ContentHash.Read(all))
            return null;
        using BinaryReader input = new(new MemoryStream(all, DigestLength, all.Length - DigestLength));
        BundleEntry[] entries = new BundleEntry[input.ReadInt32()];
        // Arguments are evaluated from left to right, which matches the order in which Write puts
        // them down. ReadBytes copies, so entries don't hold on to the file's array.
        for (int i = 0; i < entries.Length; i++)
            entries[i] = new BundleEntry(input.ReadString(), input.ReadString(), input.ReadBytes(input.ReadInt32()));
        return [.. entries];
    }
}
