namespace Pelmora.Desktop;

using Pelmora.Content;
using Pelmora.Engine;

/// <summary>The other end of a <see cref="DrawingProcess"/>: draws each bundle that it is told to, one for each processor at a time.</summary>
static class DrawingWork
{
    /// <summary>With more at a time none would be ready sooner, and each takes memory.</summary>
    static readonly SemaphoreSlim processors = new(Environment.ProcessorCount);

    public static int Run()
    {
        TextWriter answers = TextWriter.Synchronized(Console.Out);
        // Whoever has asked tries again after a failure, and then says what is wrong.
        Log.ToConsole = false;
        SystemLibraries.ArrangeMemory();
        ContentStore store = new(ContentStore.UsualFolder);
        while (Console.ReadLine() is { } bundle)
            Task.Factory.StartNew(() => answers.WriteLine($"{(Build(store, bundle) ? DrawingProcess.Done : DrawingProcess.Failed)}{bundle}"), TaskCreationOptions.LongRunning);
        return 0;
    }

    static bool Build(ContentStore store, string bundle)
    {
        processors.Wait();
        try { return store.Build(bundle); }
        catch (Exception) { return false; }
        finally
        {
            processors.Release();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
            SystemLibraries.GiveBackFreedMemory();
        }
    }
}
