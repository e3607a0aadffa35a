namespace Pelmora.Desktop;

using Pelmora.Content;
using Pelmora.Engine;

/// <summary>The other end of a <see cref="DrawingProcess"/>: draws each bundle that it is told to, as many at a time as are wanted.</summary>
static class DrawingWork
{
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
        try { return store.Build(bundle); }
        catch (Exception) { return false; }
        finally
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
            SystemLibraries.GiveBackFreedMemory();
        }
    }
}
