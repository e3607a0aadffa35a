namespace Pelmora.Desktop;

using Keltro;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>The folder with the player's data, taken for this run. A game and the server that it plays on may share one.</summary>
sealed class DataFolder : IDisposable
{
    readonly List<FolderLock> locks = [];

    /// <exception cref="StorageException">Another program has it, or it or one of its files isn't to be had.</exception>
    public DataFolder(bool forGame, bool forServer)
    {
        if (forGame)
            locks.Add(new FolderLock(Folders.Root, "game"));
        if (forServer)
            locks.Add(new FolderLock(Folders.Root, "server"));
        CheckWriting();
        SafeFile.RemoveUnfinished(Folders.Root);
        if (forGame)
            LocalData.Open();
    }

    /// <summary>Makes this run that of somebody new, whose data goes when it ends. Only the built content is shared with the player.</summary>
    public static void UseThrowaway()
    {
        Environment.SetEnvironmentVariable(ContentStore.FolderVariable, ContentStore.UsualFolder);
        DirectoryInfo data;
        try { data = Directory.CreateTempSubdirectory("pelmora-journey-"); }
        catch (Exception e) when (StorageException.IsCause(e)) { throw new StorageException($"The folder for temporary files can't be written; name another in the variable TMPDIR. {e.Message}", e); }
        Folders.Root = data.FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => data.Delete(true);
    }

    public void Dispose() => locks.ForEach(held => held.Dispose());

    /// <summary>Else a full disk would be noticed somewhere in the login.</summary>
    static void CheckWriting()
    {
        string probe = Path.Combine(Folders.Root, $"probe-{Environment.ProcessId}");
        try { SafeFile.Write(probe, [0]); }
        catch (StorageException e) { throw new StorageException($"The data folder {Folders.Root} can't be written; mend that, or choose another with --data. {e.InnerException?.Message}", e); }
        SafeFile.Delete(probe);
    }
}
