/*
 * Puts files and a folder lock under contention and checks that calls wait for a short hold but
 * give up on a lasting one. Background tasks use or release the same path while the test thread
 * works, and they are awaited before the test ends so that their failures surface in it.
 */
namespace Pelmora.Engine.Tests;

/// <summary>Files that several threads use at once, as server and game do.</summary>
public sealed class StorageTests : EngineTest
{
    [Fact]
    public async Task A_file_can_be_replaced_and_read_while_it_is_brought_to_the_disk()
    {
        // Has to stay below 255: the byte counter would wrap to 0 after that, and the loop would
        // never end.
        const int Saves = 200;
        string file = Path.Combine(Folders.Root, "player.json");
        // The file has to exist before the tasks start, since the reader treats null as a failure.
        SafeFile.Write(file, [0]);
        using CancellationTokenSource over = new();
        Task flush = Task.Run(() => Repeat(() => SafeFile.Flush(file)));
        Task read = Task.Run(() => Repeat(() => Assert.NotNull(SafeFile.ReadIfPresent(file))));
        for (byte save = 1; save <= Saves; save++)
            SafeFile.Write(file, [save]);
        over.Cancel();
        await Task.WhenAll(flush, read);
        Assert.Equal([Saves], SafeFile.Read(file)!);

        void Repeat(Action action)
        {
            while (!over.IsCancellationRequested)
                action();
        }
    }

    /// <summary>On Windows any program can, elsewhere only those that lock it.</summary>
    [Fact]
    public async Task A_file_that_another_program_has_to_itself_is_waited_for_but_not_for_long()
    {
        string file = Path.Combine(Folders.Root, "player.json");
        SafeFile.Write(file, [1]);
        await WhileTaken(() => SafeFile.Append(file, [2]));
        await WhileTaken(() => Assert.Equal([1, 2], SafeFile.ReadIfPresent(file)!));
        await WhileTaken(() => SafeFile.Write(file, [3]));
        await WhileTaken(() => SafeFile.Delete(file));
        Assert.False(File.Exists(file));

        SafeFile.Write(file, [4]);
        // The handle stays open for the whole call, so waiting can't help and Append has to throw,
        // leaving [4] as it was.
        using (Take())
            Assert.Throws<StorageException>(() => SafeFile.Append(file, [5]));
        Assert.Equal([4], SafeFile.Read(file)!);

        FileStream Take() => new(file, FileMode.Open, FileAccess.Read, FileShare.None);

        async Task WhileTaken(Action use)
        {
            FileStream taken = Take();
            // The handle is released from another thread, because use may block this one until
            // that happens.
            Task end = Task.Delay(100).ContinueWith(_ => taken.Dispose());
            use();
            await end;
        }
    }

    [Fact]
    public async Task A_folder_is_had_as_soon_as_a_program_that_was_killed_is_gone()
    {
        FolderLock ending = new(Folders.Root, "game");
        Task end = Task.Delay(300).ContinueWith(_ => ending.Dispose());
        new FolderLock(Folders.Root, "game").Dispose();
        await end;
    }
}
