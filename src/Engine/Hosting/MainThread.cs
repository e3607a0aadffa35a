namespace Pelmora.Engine;

using System.Collections.Concurrent;

/// <summary>
/// Brings results of other threads to the game's own, at the start of a later frame than the call that asked.
/// </summary>
public static class MainThread
{
    sealed class Inbox
    {
        public readonly ConcurrentQueue<Action> Waiting = new();
        public readonly SemaphoreSlim Arrived = new(0);
        public int InFlight;
        public double NextDelay;
    }

    static readonly System.Runtime.CompilerServices.ConditionalWeakTable<World, Inbox> inboxes = new();

    static Inbox Own => inboxes.GetOrCreateValue(World.Current ?? throw new InvalidOperationException("No world runs on this thread"));

    /// <summary>
    /// Does the work on another thread and hands its result over in a later frame. A driven clock stands still
    /// meanwhile, so tests see the same times however long the work takes.
    /// </summary>
    public static void Run<T>(Func<Task<T>> work, Action<T?, Exception?> done)
    {
        Inbox inbox = Own;
        double due = inbox.NextDelay > 0 ? Clock.RealNow + inbox.NextDelay : 0;
        inbox.NextDelay = 0;
        Interlocked.Increment(ref inbox.InFlight);
        Task.Run(async () =>
        {
            T? result = default;
            Exception? failure = null;
            try { result = await work().ConfigureAwait(false); }
            catch (Exception e) { failure = e; }
            inbox.Waiting.Enqueue(() => RunAt(due, () => done(result, failure)));
            Interlocked.Decrement(ref inbox.InFlight);
            inbox.Arrived.Release();
        });
    }

    /// <summary>Runs the action at the start of the next frame.</summary>
    public static void Post(Action action) => Own.Waiting.Enqueue(action);

    /// <summary>Holds the next result back for so many seconds of the game's clock: a slow line, also where the clock is driven.</summary>
    public static void DelayNext(double seconds) => Own.NextDelay = seconds;

    /// <summary>Waits until nothing is in flight any more; false when that takes longer than the limit.</summary>
    internal static bool WaitForAll(TimeSpan limit)
    {
        Inbox inbox = Own;
        DateTime end = DateTime.UtcNow + limit;
        while (Volatile.Read(ref inbox.InFlight) > 0)
            if (!inbox.Arrived.Wait(TimeSpan.FromMilliseconds(50)) && DateTime.UtcNow > end)
                return false;
        return true;
    }

    internal static void Deliver()
    {
        Inbox inbox = Own;
        for (int count = inbox.Waiting.Count; count > 0 && inbox.Waiting.TryDequeue(out Action? action); count--)
        {
            try { action(); }
            catch (Exception e) { Log.Exception(e, null, "an answer from another thread"); }
        }
    }

    static void RunAt(double due, Action action)
    {
        if (Clock.RealNow >= due)
            action();
        else
            Post(() => RunAt(due, action));
    }
}
