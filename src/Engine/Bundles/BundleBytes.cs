namespace Pelmora.Engine;

using Microsoft.Win32.SafeHandles;

/// <summary>
/// Where an open bundle has its content: in a file, if there is one, since most of it is wanted only once and dozens of bundles are
/// open at a time; else in memory.
/// </summary>
sealed class BundleBytes
{
    readonly ReadOnlyMemory<byte> memory;
    readonly SafeFileHandle? file;

    public BundleBytes(byte[] data)
    {
        // It stays for long. Among the usual large arrays it would make the collector wait for much more garbage.
        byte[] kept = GC.AllocateUninitializedArray<byte>(data.Length, pinned: true);
        data.CopyTo(kept, 0);
        memory = kept;
    }

    public BundleBytes(SafeFileHandle file) => this.file = file;

    public static BundleBytes None { get; } = new([]);

    /// <exception cref="InvalidDataException">The file can't be read any more.</exception>
    public ReadOnlyMemory<byte> Read(int start, int length)
    {
        if (file is null)
            return memory.Slice(start, length);
        byte[] part = new byte[length];
        try
        {
            for (int read = 0; read < length;)
            {
                int more = RandomAccess.Read(file, part.AsSpan(read), start + read);
                if (more <= 0)
                    throw new InvalidDataException("The file ends too early");
                read += more;
            }
        }
        catch (Exception e) when (StorageException.IsCause(e)) { throw new InvalidDataException(e.Message, e); }
        return part;
    }
}
