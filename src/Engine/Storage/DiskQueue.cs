namespace Pelmora.Engine;

/// <summary>
/// Brings files to the disk while the program goes on. The system alone would take half a minute, all of which a power cut would undo;
/// to wait for the disk would hold up every answer.
/// </summary>
public sealed class DiskQueue
{
    readonly HashSet<string> waiting = [];
    bool isBusy;

    /// <summary>What is written to the file later needs another call.</summary>
    public void Add(string path)
    {
        lock (waiting)
        {
            waiting.Add(path);
            if (isBusy)
                return;
            isBusy = true;
        }
        ThreadPool.QueueUserWorkItem(_ => Work());
    }

    void Work()
    {
        while (TakeAll() is { Length: > 0 } paths)
            Array.ForEach(paths, SafeFile.Flush);
    }

    string[] TakeAll()
    {
        lock (waiting)
        {
            string[] paths = [.. waiting];
            waiting.Clear();
            isBusy = paths.Length > 0;
            return paths;
        }
    }
}
