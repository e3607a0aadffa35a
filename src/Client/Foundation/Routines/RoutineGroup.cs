namespace SlotGame;

using System.Collections;
using System.Runtime.CompilerServices;
using Pelmora.Engine;

/// <summary>Routines that run on one host, in turn or side by side, and that others can wait for as one.</summary>
public sealed class RoutineGroup : IWaitable
{
    static readonly ConditionalWeakTable<Component, RoutineGroup> caches = [];

    readonly Component host;
    readonly List<ChildRoutine> childRoutines = [];
    Action? onComplete;
    bool isDone;

    /// <summary>Stands for the run in progress, so that a run notices when it has been ended from inside one of its children.</summary>
    object? run;
    Routine? process;

    RoutineGroup(Component host) => this.host = host;

    public bool IsRunning => run is not null && !HasProcessEnded;

    /// <summary>Until the first run has ended. A run whose host was switched off has ended too.</summary>
    public bool KeepWaiting => !isDone && !HasProcessEnded;

    bool HasProcessEnded => process is { IsDone: true };

    /// <summary>The host's cached group, or a new one.</summary>
    public static RoutineGroup Create(Component host) => caches.TryGetValue(host, out RoutineGroup? cached) ? cached : new RoutineGroup(host);

    /// <summary>The same with nothing but these routines in it; what a cached group was doing stops.</summary>
    public static RoutineGroup Create(Component host, params IEnumerator[] routines)
    {
        RoutineGroup group = Create(host).Clear();
        foreach (IEnumerator routine in routines)
            group.Add(routine);
        return group;
    }

    /// <summary>The same with nothing but these routines in it; what a cached group was doing stops.</summary>
    public static RoutineGroup Create(Component host, params Func<IEnumerator>[] routines)
    {
        RoutineGroup group = Create(host).Clear();
        foreach (Func<IEnumerator> routine in routines)
            group.Add(routine);
        return group;
    }

    /// <summary>Adds a routine that can run once.</summary>
    public RoutineGroup Add(IEnumerator routine) => Add(() => routine);

    /// <summary>Adds a routine that is made anew for each run.</summary>
    public RoutineGroup Add(Func<IEnumerator> routineFunc)
    {
        childRoutines.Add(new ChildRoutine(host, routineFunc));
        return this;
    }

    public RoutineGroup Add(Action? action)
    {
        return Add(Call);

        IEnumerator Call()
        {
            action?.Invoke();
            yield break;
        }
    }

    /// <summary>Makes this the group that <see cref="Create(Component)"/> answers for the host.</summary>
    public RoutineGroup Cache()
    {
        caches.AddOrUpdate(host, this);
        return this;
    }

    /// <summary>Sets what the end of the next finished run calls, once.</summary>
    public RoutineGroup OnComplete(Action? callback)
    {
        onComplete = callback;
        return this;
    }

    /// <summary>Runs the children in turn, those added meanwhile included, and forgets them.</summary>
    public RoutineGroup Sequence() => Start(RunSequence);

    /// <summary>Runs the children side by side and keeps them for another run.</summary>
    public RoutineGroup Parallel(Action? onComplete = null) => OnComplete(onComplete).Start(RunParallel);

    /// <summary>Stops and forgets the children and lets go whoever waits. The completion callback stays for the next run.</summary>
    public RoutineGroup Clear()
    {
        run = null;
        isDone = true;
        foreach (ChildRoutine child in childRoutines)
            child.Stop();
        childRoutines.Clear();
        process?.Stop();
        process = null;
        return this;
    }

    RoutineGroup Start(Func<object, IEnumerator> steps)
    {
        if (IsRunning)
            return this;
        if (!host.Exists() || !host.IsActiveAndEnabled)
            return childRoutines.Count > 0 ? Clear() : this;
        object self = run = new object();
        isDone = false;
        process = null;
        Routine started = host.StartRoutine(steps(self));
        if (run == self)
            process = started;
        return this;
    }

    IEnumerator RunSequence(object self)
    {
        for (int i = 0; i < childRoutines.Count; i++)
        {
            Routine child = childRoutines[i].Start();
            if (run != self)
            {
                child.Stop();
                yield break;
            }
            yield return child;
        }
        childRoutines.Clear();
        Finish();
    }

    IEnumerator RunParallel(object self)
    {
        foreach (ChildRoutine child in childRoutines.ToArray())
        {
            Routine started = child.Start();
            if (run != self)
            {
                started.Stop();
                yield break;
            }
        }
        yield return Wait.While(() => childRoutines.Exists(child => child.IsRunning));
        Finish();
    }

    void Finish()
    {
        run = null;
        process = null;
        isDone = true;
        Action? callback = onComplete;
        onComplete = null;
        callback?.Invoke();
    }

    sealed class ChildRoutine(Component host, Func<IEnumerator> routineFunc)
    {
        Routine? running;

        public bool IsRunning => running is { IsDone: false };

        public Routine Start() => IsRunning ? running! : running = host.StartRoutine(routineFunc());

        public void Stop() => running?.Stop();
    }
}
