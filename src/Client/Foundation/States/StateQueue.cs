namespace Nibo.System;

using global::System.Collections;
using Pelmora.Engine;

/// <summary>
/// Runs states one after another: the state Load runs the host's routine LoadCoroutine. A routine may queue further
/// states or jump to another one. An inactive host halts the queue until the next <see cref="Reset"/> or <see cref="Set"/>.
/// </summary>
/// <param name="host">Has a routine for each state, with or without a parameter.</param>
/// <param name="keepLatestState">The last state stays the current one when the queue has run dry.</param>
public sealed class StateQueue<T>(Component host, bool keepLatestState = false) where T : struct, Enum
{
    static readonly T? none = Enum.TryParse("None", out T value) ? value : null;

    readonly Queue<(T State, object? Param)> waiting = new();
    readonly Dictionary<T, T> replacers = [];

    /// <summary>Stands for the run in progress, so that a run notices when it has been replaced from inside one of its states.</summary>
    object? run;
    Routine? stateRoutine;

    /// <summary>The state that runs, or None. Before the first one it is the enum's zero value.</summary>
    public T CurrentState { get; private set; }

    /// <summary>Queues a state; on an idle queue it starts before this returns. An inactive host takes none.</summary>
    public void Add(T state, object? param = null)
    {
        if (!host.Exists() || !host.IsActiveAndEnabled)
            return;
        if (replacers.Remove(state, out T target))
            state = target;
        waiting.Enqueue((state, param));
        if (run is null)
            host.StartRoutine(Run(run = new object()));
    }

    /// <summary>Drops whatever runs or waits, and starts the state now.</summary>
    public void Set(T state, object? param = null)
    {
        Reset();
        Add(state, param);
    }

    /// <summary>The next time that one state is queued, the other takes its place.</summary>
    public void AddSubstitute(T originState, T targetState) => replacers[originState] = targetState;

    /// <summary>Whether the state waits or is the current one, even if nothing runs.</summary>
    public bool Contains(T state)
    {
        if (EqualityComparer<T>.Default.Equals(CurrentState, state))
            return true;
        foreach ((T queued, _) in waiting)
            if (EqualityComparer<T>.Default.Equals(queued, state))
                return true;
        return false;
    }

    /// <summary>Ends everything. A state that calls this itself runs on to its next wait.</summary>
    public void Reset()
    {
        run = null;
        waiting.Clear();
        stateRoutine?.Stop();
        stateRoutine = null;
        if (!keepLatestState && none is { } idle)
            CurrentState = idle;
    }

    IEnumerator Run(object self)
    {
        while (waiting.TryDequeue(out (T State, object? Param) next))
        {
            CurrentState = next.State;
            Routine started = Start(next.State.ToString(), next.Param);
            if (run != self)
            {
                started.Stop();
                yield break;
            }
            stateRoutine = started;
            yield return started;
            if (run != self)
                yield break;
        }
        Reset();
    }

    Routine Start(string state, object? param) =>
        host.StartRoutine(Members.FindStateRoutine(host.GetType(), state) ?? state + "Coroutine", param);
}
