namespace Pelmora.Engine;

using System.Collections.Concurrent;
using System.Text.RegularExpressions;

/// <summary>Files that are either the old or the new version, never half of one, whenever the program is killed.</summary>
public static class SafeFile
{
    const string UnfinishedEnding = ".new";

    /// <summary>With pauses of so many milliseconds that makes a second.</summary>
    const int MostTries = 100, LongestPause = 10;

    /// <summary>No write takes this long, so an unfinished file of this age belongs to no running program.</summary>
    static readonly TimeSpan longestWrite = TimeSpan.FromMinutes(5);

    /// <summary>Windows replaces no file that is open, and a slow disk may take seconds to flush one. Other files needn't wait for that.</summary>
    static readonly ConcurrentDictionary<string, Lock> flushing = [];

    /// <param name="isPrivate">Readable by its owner alone.</param>
    /// <exception cref="StorageException">The old file stays.</exception>
    public static void Write(string path, ReadOnlySpan<byte> data, bool isPrivate = false)
    {
        string aside = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}{UnfinishedEnding}";
        FileStreamOptions options = new() { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (FileStream stream = new(aside, options))
            {
                stream.Write(data);
                stream.Flush(true);
            }
            Replace(aside, path);
        }
        catch (Exception e) when (StorageException.IsCause(e))
        {
            TryDelete(aside);
            throw new StorageException($"The file {path} can't be written: {ReasonOf(e, aside)}", e);
        }
    }

    static void Replace(string aside, string path)
    {
        if (!OperatingSystem.IsWindows())
        {
            File.Move(aside, path, true);
            return;
        }
        WhenFree(() =>
        {
            lock (GateOf(path))
                File.Move(aside, path, true);
        });
    }

    /// <summary>Adds to the end of a file that is there. After a failure it ends as it did before.</summary>
    /// <exception cref="StorageException">It can't be written.</exception>
    public static void Append(string path, ReadOnlySpan<byte> data)
    {
        try
        {
            using FileStream stream = OpenShared(path, FileAccess.Write);
            long end = stream.Seek(0, SeekOrigin.End);
            try { stream.Write(data); }
            catch (IOException)
            {
                stream.SetLength(end);
                throw;
            }
        }
        catch (Exception e) when (StorageException.IsCause(e)) { throw new StorageException($"The file {path} can't be written: {ReasonOf(e, path)}", e); }
    }

    /// <summary>Waits until a file is on the disk. One that is gone meanwhile needs it no more.</summary>
    public static void Flush(string path)
    {
        try
        {
            lock (GateOf(path))
            {
                using FileStream stream = OpenShared(path, FileAccess.Write);
                stream.Flush(true);
            }
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { }
        catch (Exception e) when (StorageException.IsCause(e)) { Log.Warning($"The file {path} can't be brought to the disk: {ReasonOf(e, path)}"); }
    }

    /// <summary>For what can be made again. Null when there is no such file, or it can't be read.</summary>
    public static byte[]? Read(string path)
    {
        try { return ReadIfPresent(path); }
        catch (StorageException e)
        {
            Log.Warning(e.Message);
            return null;
        }
    }

    /// <summary>For what must not be taken for new by mistake. Null only when there is no such file.</summary>
    /// <exception cref="StorageException">It is there, but can't be read just now.</exception>
    public static byte[]? ReadIfPresent(string path)
    {
        try
        {
            using FileStream stream = OpenShared(path, FileAccess.Read);
            byte[] data = new byte[stream.Length];
            stream.ReadExactly(data);
            return data;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { return null; }
        catch (Exception e) when (StorageException.IsCause(e)) { throw new StorageException($"The file {path} can't be read: {ReasonOf(e, path)}", e); }
    }

    /// <summary>Nothing happens when there is no such file.</summary>
    /// <exception cref="StorageException">It stays.</exception>
    public static void Delete(string path)
    {
        try { WhenFree(() => File.Delete(path)); }
        catch (DirectoryNotFoundException) { }
        catch (Exception e) when (StorageException.IsCause(e)) { throw new StorageException($"The file {path} can't be removed: {ReasonOf(e, path)}", e); }
    }

    /// <summary>Keeps the content of a damaged file beside it, under a name that no earlier one has.</summary>
    /// <returns>Where it lies now.</returns>
    public static string PutAside(string path, byte[] damaged)
    {
        string aside = path + ".damaged";
        for (int number = 2; File.Exists(aside); number++)
            aside = $"{path}.damaged-{number}";
        Write(aside, damaged, isPrivate: true);
        Log.Warning($"The file {path} is damaged and was put aside as {aside}");
        return aside;
    }

    /// <summary>Removes what programs that were killed in the middle of a write have left below a folder, which may hold other people's files too.</summary>
    public static void RemoveUnfinished(string folder)
    {
        foreach (string file in Directory.EnumerateFiles(folder, "*" + UnfinishedEnding, new EnumerationOptions { RecurseSubdirectories = true }))
            if (Regex.IsMatch(Path.GetFileNameWithoutExtension(file), @"\.\d+-\d+$") && DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > longestWrite)
                TryDelete(file);
    }

    static Lock GateOf(string path) => flushing.GetOrAdd(path, static _ => new());

    /// <summary>A file can be flushed while it is read or written to.</summary>
    static FileStream OpenShared(string path, FileAccess access)
    {
        FileStream? stream = null;
        WhenFree(() => stream = new(path, FileMode.Open, access, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0));
        return stream!;
    }

    /// <summary>A virus scanner or a backup may have the file to itself, but not for long.</summary>
    static void WhenFree(Action use)
    {
        for (int tries = 1; ; tries++)
            try
            {
                use();
                return;
            }
            catch (Exception e) when (tries < MostTries && MayPass(e)) { Thread.Sleep(Math.Min(tries, LongestPause)); }
    }

    /// <summary>Windows has several answers for a file that is in use or about to go, and gives them for other reasons too.</summary>
    static bool MayPass(Exception e) => OperatingSystem.IsWindows()
        ? StorageException.IsCause(e) && e is not (FileNotFoundException or DirectoryNotFoundException)
        : FolderLock.IsTaken(e);

    /// <summary>The system's words, without naming the file a second time.</summary>
    static string ReasonOf(Exception e, string path) => e.Message.Replace($" '{path}'", "", StringComparison.Ordinal).TrimEnd(' ', ':');

    static void TryDelete(string path)
    {
        try { File.Delete(path); }
        catch (DirectoryNotFoundException) { }
        catch (Exception e) when (StorageException.IsCause(e)) { Log.Info($"{path} can't be removed: {e.Message}"); }
    }
}
