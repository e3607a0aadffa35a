namespace Nibo;

using global::System.Collections;
using Pelmora.Engine;
using SlotGame;

/// <summary>The game server's clock, which all times left are counted by. It goes on by itself between the server's replies.</summary>
public sealed class GlobalTime : SceneSingleton<GlobalTime>
{
    /// <summary>So many seconds more by the device's clock than by the steady one are a sleep.</summary>
    const double ShortestSleep = 10;

    readonly BoundEvent<long> updated = new();
    long tempTimeStamp;
    /// <summary>When the last server time came, by the steady clock.</summary>
    double takenAt;
    bool needSync;
    bool isStart;

    /// <summary>Once a second, with the new server time.</summary>
    public event Action<long> onUpdate
    {
        add => updated.Add(value);
        remove => updated.Remove(value);
    }

    /// <summary>
    /// The computer may have slept, which halts the steady clock of some systems: only the server knows the time now. Also told when the
    /// device's clock is put forward.
    /// </summary>
    public event Action? onSleepSuspected;

    /// <summary>The server's time in Unix seconds; 0 before its first reply.</summary>
    public long timeStamp { get; private set; }

    public long GetTimeStamp() => timeStamp;

    /// <summary>The seconds from now to a server time, 0 when it has passed.</summary>
    public long SecondDiff(long to) => Math.Max(0, to - timeStamp);

    /// <summary>Takes the time of a reply. The first one is visible at once, later ones with the next tick.</summary>
    public void SetTimeStamp(long ts)
    {
        if (ts == tempTimeStamp)
            return;
        tempTimeStamp = ts;
        takenAt = Clock.RealNow;
        needSync = true;
        if (isStart)
            return;
        isStart = true;
        StartTimer();
    }

    public void StartTimer()
    {
        StopAllRoutines();
        StartRoutine(Tick());
    }

    /// <summary>Halts the clock; new server times don't start it again.</summary>
    public void StopTime() => StopAllRoutines();

    /// <summary>Halts the clock until the next new server time.</summary>
    public void Dispose()
    {
        isStart = false;
        StopAllRoutines();
    }

    /// <summary>
    /// Counts by the steady clock, so that neither a suspended program nor a changed device clock puts it wrong. It never runs ahead
    /// of the server, which would refuse what seems to be due here.
    /// </summary>
    IEnumerator Tick()
    {
        timeStamp = tempTimeStamp;
        needSync = false;
        double due = Clock.RealNow + 1;
        double ahead = AheadOfSteadyClock();
        while (true)
        {
            yield return Wait.RealSeconds((float)(due - Clock.RealNow));
            long passed = 1 + (long)(Clock.RealNow - due);
            due += passed;
            timeStamp = needSync ? tempTimeStamp + (long)(Clock.RealNow - takenAt) : timeStamp + passed;
            needSync = false;
            updated.Invoke(timeStamp);
            double before = ahead;
            ahead = AheadOfSteadyClock();
            if (ahead - before >= ShortestSleep)
                onSleepSuspected?.Invoke();
        }
    }

    static double AheadOfSteadyClock() => Clock.UtcNow.ToUnixTimeMilliseconds() / 1000.0 - Clock.RealNow;
}
