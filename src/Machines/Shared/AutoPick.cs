namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Acts for a player who doesn't, on machines whose features go on by themselves.</summary>
public sealed class AutoPick
{
    Routine? waiting;

    /// <summary>In place of what was waiting. Only the hold type <c>Off</c> ever acts.</summary>
    public void Start(Component owner, SlotMachine.HoldType holdType, float seconds, Action act) => Start(owner, holdType, seconds, Once(act));

    /// <summary>The same for picks that take their time.</summary>
    public void Start(Component owner, SlotMachine.HoldType holdType, float seconds, IEnumerator picks)
    {
        Cancel();
        if (holdType == SlotMachine.HoldType.Off)
            waiting = owner.StartRoutine(After(seconds, picks));
    }

    public void Cancel() => waiting?.Stop();

    static IEnumerator After(float seconds, IEnumerator picks)
    {
        yield return Wait.Seconds(seconds);
        while (picks.MoveNext())
            yield return picks.Current;
    }

    static IEnumerator Once(Action act)
    {
        act();
        yield break;
    }
}
