namespace Pelmora.Desktop;

using Pelmora.Content;
using Pelmora.Engine;

/// <summary>The other end of a <see cref="DrawingProcess"/>: draws each bundle that it is told to.</summary>
static class DrawingWork
{
    const long PlentyOfMemory = 400 << 20;

    public static int Run()
    {
        TextWriter answers = TextWriter.Synchronized(Console.Out);
        // Whoever has asked tries again after a failure, and then says what is wrong.
        Log.ToConsole = false;
        SystemLibraries.ArrangeMemory();
        SystemLibraries.KeepLargeBlocks();
        ContentStore store = new(ContentStore.UsualFolder);
        DrawingDesk desk = new((bundle, workers) => Build(store, bundle, workers), (bundle, isDone) => answers.WriteLine($"{(isDone ? DrawingProcess.Done : DrawingProcess.Failed)}{bundle}"));
        desk.Open(Environment.ProcessorCount);
        while (Console.ReadLine() is { Length: > 1 } line)
            desk.Take(line[1..], (Haste)(line[0] - '0'));
        SystemLibraries.EndAtOnce();
        return 0;
    }

    static bool Build(ContentStore store, string bundle, Workers workers)
    {
        try { return store.Build(bundle, workers); }
        catch (Exception) { return false; }
        finally
        {
            // Getting it back from the system takes time that drawing needs.
            if (Environment.WorkingSet > PlentyOfMemory)
            {
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
                SystemLibraries.GiveBackFreedMemory();
            }
        }
    }
}
