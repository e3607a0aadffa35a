/*
 * Holds waiting routines in two pairs of lists, one for RunFrame and one for RunEndOfFrame. Each
 * of these swaps its pair and goes through the list it took, while routines that wait again, or
 * aren't ready, are added to the other; so no list changes while it is gone through. Routine calls
 * the Wait methods from its own Run, and is called back here.
 */
namespace Pelmora.Engine;

using System.Collections;

/// <summary>Resumes the routines of one world, in the order in which they began to wait.</summary>
sealed class RoutineRunner(World world)
{
    List<Routine> waiting = [];
    List<Routine> resuming = [];
    List<Routine> waitingForEnd = [];
    List<Routine> resumingAtEnd = [];

    public static Routine Start(Component owner, IEnumerator steps, string? methodName)
    {
        if (!owner.SceneObject.ActiveInHierarchy || owner.IsDestroyed)
            return Routine.Ended;
        Routine routine = new(owner, owner.SceneObject.World!.Routines, steps, methodName);
        (owner.routines ??= []).Add(routine);
        // Runs up to the first wait before Start returns. It has to be in the owner's list by
        // then, as a routine that ends at once removes itself from it.
        routine.Run();
        return routine;
    }

    public void WaitFrame(Routine routine) => Enqueue(routine, RoutineWait.Frame);

    public void WaitTime(Routine routine, float seconds, bool real)
    {
        routine.until = (real ? world.Time.RealNow : world.Time.Now) + seconds;
        Enqueue(routine, real ? RoutineWait.RealTime : RoutineWait.Time);
    }

    public void WaitCondition(Routine routine, IWaitable condition)
    {
        routine.condition = condition;
        Enqueue(routine, RoutineWait.Condition);
    }

    public void WaitEndOfFrame(Routine routine)
    {
        routine.wait = RoutineWait.EndOfFrame;
        waitingForEnd.Add(routine);
    }

    public void RunFrame()
    {
        (waiting, resuming) = (resuming, waiting);
        foreach (Routine routine in resuming)
        {
            if (routine.IsDone)
                continue;
            // A wait begun in frame 7 ends in frame 8 at the earliest, even one of 0 seconds.
            // IsReady may ask a condition that stops the routine, hence the second look at IsDone
            // before it is put back.
            if (routine.sinceFrame < world.Time.Frame && IsReady(routine))
                routine.Run();
            else if (!routine.IsDone)
                waiting.Add(routine);
        }
        resuming.Clear();
    }

    public void RunEndOfFrame()
    {
        (waitingForEnd, resumingAtEnd) = (resumingAtEnd, waitingForEnd);
        foreach (Routine routine in resumingAtEnd)
            if (!routine.IsDone)
                routine.Run();
        resumingAtEnd.Clear();
    }

    /// <summary>
    /// A condition that throws counts as fulfilled, so its routine goes on instead of failing again
    /// each frame.
    /// </summary>
    public static bool IsStillWaiting(IWaitable condition)
    {
        try { return condition.KeepWaiting; }
        catch (Exception e)
        {
            Log.Exception(e, null, $"a routine's wait for {condition.GetType().Name}");
            return false;
        }
    }

    void Enqueue(Routine routine, RoutineWait wait)
    {
        routine.wait = wait;
        routine.sinceFrame = world.Time.Frame;
        waiting.Add(routine);
    }

    bool IsReady(Routine routine)
    {
        switch (routine.wait)
        {
            case RoutineWait.Time:
                // The slack absorbs rounding: 0.1f is slightly more than 0.1 as a double, and a
                // clock at 0.1 would otherwise miss by a frame.
                return world.Time.Now >= routine.until - 1e-6;
            case RoutineWait.RealTime:
                return world.Time.RealNow >= routine.until - 1e-6;
            case RoutineWait.Condition:
                return !IsStillWaiting(routine.condition!);
            default:
                return true;
        }
    }
}
