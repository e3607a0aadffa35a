namespace Pelmora.Engine;

using System.Diagnostics;

/// <summary>Keeps a second program of the same kind out of a folder. The system ends the lock with the process, however that ends.</summary>
public sealed class FolderLock : IDisposable
{
    /// <summary>A program that was killed may take a moment to be gone.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    readonly FileStream held;

    /// <param name="user">Who uses the folder, such as "game"; different users don't exclude each other.</param>
    /// <exception cref="StorageException">Another has the folder, or it can't be written.</exception>
    public FolderLock(string folder, string user)
    {
        string path = Path.Combine(folder, $"{user}.lock");
        try
        {
            Directory.CreateDirectory(folder);
            held = Take(path);
        }
        catch (IOException e) when (IsTaken(e))
        {
            throw new StorageException($"Another {user} is running on the data folder {folder}; close it, or choose another folder with --data.", e);
        }
        catch (Exception e) when (StorageException.IsCause(e))
        {
            throw new StorageException($"The data folder {folder} can't be written; mend that, or choose another with --data. {e.Message}", e);
        }
    }

    public void Dispose() => held.Dispose();

    static FileStream Take(string path)
    {
        for (long start = Stopwatch.GetTimestamp(); ;)
            try { return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None); }
            catch (IOException e) when (IsTaken(e) && Stopwatch.GetElapsedTime(start) < patience) { Thread.Sleep(50); }
    }

    /// <summary>"Would block" as Linux and macOS say it, and the sharing violation of Windows.</summary>
    internal static bool IsTaken(Exception e) => e.HResult is 11 or 35 or unchecked((int)0x80070020);
}
