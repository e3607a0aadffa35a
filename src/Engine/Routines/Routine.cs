/*
 * Drives a stack of iterators: Run advances the top one, pushes an iterator that it yields, and
 * pops it at its end so that the one below goes on. BeginWait hands the routine to its
 * RoutineRunner, which calls Run again once the wait is over, or adds it to the waiters of another
 * routine. It ends through Finish when the stack is empty, or through Stop; both use End, which
 * sets IsDone and takes the routine off its owner's list.
 */
namespace Pelmora.Engine;

using System.Collections;

/// <summary>
/// A running routine. Routines yielded as plain iterators run inside it and end with it; those started on their own
/// go on by themselves. Whoever waits for a routine goes on when it has ended, however it ended.
/// </summary>
public sealed class Routine : IWaitable
{
    const int StepsWithoutWaiting = 100_000;

    /// <summary>What starting on an inactive object returns.</summary>
    internal static readonly Routine Ended = new();

    readonly Component? owner;
    readonly RoutineRunner? runner;
    readonly Stack<IEnumerator> steps = new();
    List<Routine>? waiters;
    /// <summary>
    /// Tells Run that Stop was called from inside the iterator's own step; Stop has then done all
    /// the ending, so Run only leaves.
    /// </summary>
    bool stopped;

    internal long sinceFrame;
    internal double until;
    internal IWaitable? condition;
    internal RoutineWait wait;

    Routine() => IsDone = true;

    internal Routine(Component owner, RoutineRunner runner, IEnumerator first, string? methodName)
    {
        this.owner = owner;
        this.runner = runner;
        MethodName = methodName;
        steps.Push(first);
    }

    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    /// <summary>An error has broken it off, or something that ran inside it.</summary>
    public bool HasFailed { get; private set; }

    internal string? MethodName { get; }

    public void Stop()
    {
        if (IsDone)
            return;
        stopped = true;
        // A stopped routine may still stand in another's waiters; without Other as its wait,
        // Finish there passes it by.
        wait = RoutineWait.None;
        End();
        if (waiters is null)
            return;
        // Waiters aren't run inside Stop but queued, and go on in a later frame; after a normal
        // end, Finish runs them at once.
        foreach (Routine waiter in waiters)
            if (!waiter.IsDone)
                runner!.WaitFrame(waiter);
        waiters = null;
    }

    /// <summary>Goes on to the next wait, or to the end.</summary>
    internal void Run()
    {
        wait = RoutineWait.None;
        condition = null;
        for (int count = 0; ; count++)
        {
            IEnumerator top = steps.Peek();
            bool moved;
            try { moved = top.MoveNext(); }
            catch (Exception e)
            {
                Log.Exception(e, owner!, "routine " + Describe(top));
                // An error ends only the iterator that threw: the one below it goes on as after a
                // normal end, while HasFailed stays set.
                HasFailed = true;
                moved = false;
            }
            if (stopped)
                return;
            if (!moved)
            {
                steps.Pop();
                if (steps.Count == 0)
                {
                    Finish();
                    return;
                }
                continue;
            }
            // Steps are counted from 0 and finished iterators count too, so the 100,002nd step
            // without a wait is the first that can get here.
            if (count > StepsWithoutWaiting)
            {
                Log.Error($"{owner!.SceneObject.Path}: routine {Describe(top)} goes round without waiting; it gets a frame's pause");
                runner!.WaitFrame(this);
                return;
            }
            // False means that there is nothing to wait for, and the loop takes the next step in
            // the same frame.
            if (BeginWait(top))
                return;
        }
    }

    bool BeginWait(IEnumerator top)
    {
        // The order matters: a Routine is an IWaitable too, but has to be caught before that case,
        // so that its end resumes this one instead of a question each frame.
        switch (top.Current)
        {
            case null or Wait.NextFrame:
                runner!.WaitFrame(this);
                return true;
            case Wait.Timed timed:
                runner!.WaitTime(this, timed.Length, timed.Real);
                return true;
            case Wait.FrameEnd:
                runner!.WaitEndOfFrame(this);
                return true;
            case Routine other:
                if (other.IsDone)
                    return false;
                (other.waiters ??= []).Add(this);
                wait = RoutineWait.Other;
                return true;
            case IWaitable waitable:
                if (!RoutineRunner.IsStillWaiting(waitable))
                    return false;
                runner!.WaitCondition(this, waitable);
                return true;
            case IEnumerator inner:
                steps.Push(inner);
                return false;
            case var unknown:
                Log.Error($"{owner!.SceneObject.Path}: routine {Describe(top)} yields a {unknown.GetType().Name}, which nothing can wait for");
                runner!.WaitFrame(this);
                return true;
        }
    }

    void Finish()
    {
        End();
        if (waiters is null)
            return;
        // Waiters go on inside this call: if A waits for B and B for C, the end of C can carry B
        // and then A to their ends in one frame.
        List<Routine> released = waiters;
        waiters = null;
        foreach (Routine waiter in released)
            if (waiter.wait == RoutineWait.Other)
                waiter.Run();
    }

    void End()
    {
        IsDone = true;
        owner?.routines?.Remove(this);
    }

    static string Describe(IEnumerator steps)
    {
        // An iterator method's class is named like <Blink>d__5, which gives Blink; a name without
        // a leading bracket, or with nothing between the brackets, stays whole.
        string name = steps.GetType().Name;
        int end = name.IndexOf('>');
        return name.StartsWith('<') && end > 1 ? name[1..end] : name;
    }
}

/// <summary>
/// Other and EndOfFrame never reach the runner's IsReady: the first is resumed by the other
/// routine, the second from a list of its own.
/// </summary>
enum RoutineWait
{
    None,
    Frame,
    Time,
    RealTime,
    Condition,
    Other,
    EndOfFrame,
}
