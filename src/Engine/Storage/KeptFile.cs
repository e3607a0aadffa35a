namespace Pelmora.Engine;

using System.Security.Cryptography;

/// <summary>
/// A small file that can't be made again, such as a key. It is readable by its owner alone, and has a copy with a digest beside it.
/// The copy is written first, so a sound copy is never older than the file.
/// </summary>
public sealed class KeptFile(string path)
{
    public const string CopyEnding = ".copy";

    string CopyPath => path + CopyEnding;

    /// <summary>Where the damaged file was put when the last <see cref="Read"/> found nothing to replace it with.</summary>
    public string? LostAt { get; private set; }

    /// <summary>Mends each of the two files from the other. Null when there is neither, or when both are damaged.</summary>
    /// <param name="isWhole">Judges a file that isn't the same as a sound copy.</param>
    /// <exception cref="StorageException">One of them can't be read just now; nothing was changed.</exception>
    public byte[]? Read(Func<byte[], bool> isWhole)
    {
        byte[]? file = SafeFile.ReadIfPresent(path);
        byte[]? copy = SafeFile.ReadIfPresent(CopyPath);
        byte[]? copied = ContentOf(copy);
        LostAt = null;
        if (file is not null && copied is not null && file.SequenceEqual(copied))
            return file;
        byte[]? good = copied ?? (file is not null && isWhole(file) ? file : null);
        string? copyAside = copy is not null && copied is null ? SafeFile.PutAside(CopyPath, copy) : null;
        // A program that was killed between the two writes leaves a whole file, which is only older than its copy.
        string? fileAside = file is not null && !isWhole(file) ? SafeFile.PutAside(path, file) : null;
        if (good is not null)
        {
            Write(good);
            return good;
        }
        LostAt = fileAside ?? copyAside;
        if (LostAt is not null)
            Delete();
        return null;
    }

    /// <exception cref="StorageException">It can't be written.</exception>
    public void Write(byte[] data)
    {
        SafeFile.Write(CopyPath, [.. SHA256.HashData(data), .. data], isPrivate: true);
        SafeFile.Write(path, data, isPrivate: true);
    }

    /// <exception cref="StorageException">One of them stays.</exception>
    public void Delete()
    {
        SafeFile.Delete(path);
        SafeFile.Delete(CopyPath);
    }

    static byte[]? ContentOf(byte[]? copy) =>
        copy is { Length: >= SHA256.HashSizeInBytes } && copy[SHA256.HashSizeInBytes..] is var data && copy.StartsWith(SHA256.HashData(data)) ? data : null;
}
