namespace SlotGame.Machine.S1010;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The clock's position, which runs on in real time between the server's records.</summary>
public sealed class GoldenTime1010 : Component
{
    /// <summary>A golden mode and the position within it, in milliseconds.</summary>
    public readonly record struct ModeTimeInfo(float startTime, float endTime, float current, GoldenMode mode)
    {
        public float GetProgress() => startTime == endTime ? 0 : Math.Clamp((current - startTime) / (endTime - startTime), 0, 1);

        public float GetRemainTime() => Math.Max(0, endTime - current);

        public override string ToString() => $"start: {startTime} end: {endTime}, current: {current} progress: {GetProgress()} remain: {GetRemainTime()}";
    }

    public delegate void GoldenTimeEvent(GoldenTime1010 time);

    const long GOLDEN_FIRST = Sheet1010.GoldenStart, SUPER_GOLDEN = Sheet1010.SuperStart, GOLDEN_END = Sheet1010.Hour, MAX_MILLISECONDS = Sheet1010.Hour;
    const int MillisPerSecond = 1000, SecondsPerMinute = 60;

    Wait timeInterval;
    Routine? ticking;
    long lastSeconds, nextLimit;

    /// <summary>How much further the server lets the clock run without another spin.</summary>
    long runningTimeLeft;

    public event GoldenTimeEvent? OnChange, OnSecondTick, OnTimeAdded;

    public long currentSecond { get; private set; }

    public long currentMilliSeconds { get; private set; }

    public bool IsPause { get; private set; } = true;

    public static long ConvertMilliToSeconds(long milliSeconds) => milliSeconds / MillisPerSecond;

    /// <summary>From the range A to B into the range C to D.</summary>
    public static float Remap(float x, float A, float B, float C, float D, bool withInRange)
    {
        float mapped = (x - A) / (B - A) * (D - C) + C;
        return withInRange ? Math.Clamp(mapped, C, D) : mapped;
    }

    /// <summary>Minutes and seconds within the hour.</summary>
    public static string ConveretDigitalTime(long seconds) => $"{seconds / SecondsPerMinute % SecondsPerMinute:00}:{seconds % SecondsPerMinute:00}";

    /// <param name="interval">Seconds between two ticks.</param>
    public void Init(long millisecond, float interval)
    {
        Pause();
        timeInterval = Wait.Seconds(interval);
        currentMilliSeconds = millisecond;
        currentSecond = ConvertMilliToSeconds(millisecond);
        lastSeconds = currentSecond;
        UpdateNextLimit();
    }

    public void UpdateNextLimit()
    {
        if (currentMilliSeconds is >= 0 and < GOLDEN_END)
            nextLimit = Sheet1010.LimitAfter(currentMilliSeconds);
    }

    public void Pause()
    {
        IsPause = true;
        ticking?.Stop();
    }

    public void Resume()
    {
        if (!IsPause)
            return;
        IsPause = false;
        runningTimeLeft = Sheet1010.RunningTime;
        ticking = StartRoutine(Tick());
    }

    /// <summary>Until a record or the end of a pause it moves only by what scatters bring, which may still be on their way.</summary>
    public void StandStill() => runningTimeLeft = 0;

    public void SetMilliTime(long milliTime, bool ignorePause)
    {
        if (IsPause && !ignorePause)
            return;
        currentMilliSeconds = milliTime > MAX_MILLISECONDS ? milliTime - MAX_MILLISECONDS : milliTime;
        lastSeconds = currentSecond;
        currentSecond = ConvertMilliToSeconds(currentMilliSeconds);
        OnChange?.Invoke(this);
        if (currentSecond != lastSeconds)
            OnSecondTick?.Invoke(this);
    }

    public void SyncTime(long serverMilliTime)
    {
        runningTimeLeft = Sheet1010.RunningTime;
        SetMilliTime(serverMilliTime, true);
    }

    public void AddMilliTime(long milliTime, bool ignorePause) => SetMilliTime(currentMilliSeconds + milliTime, ignorePause);

    /// <summary>No further than to the start of the next mode.</summary>
    public void AddScatterTime(long milliSecond)
    {
        long target = Math.Min(nextLimit, currentMilliSeconds + milliSecond);
        if (IsPause || target <= currentMilliSeconds)
            return;
        SetMilliTime(target, false);
        OnTimeAdded?.Invoke(this);
    }

    public bool IsGoldenTime() => currentMilliSeconds is >= GOLDEN_FIRST and < SUPER_GOLDEN;

    public bool IsSuperTime() => currentMilliSeconds is >= SUPER_GOLDEN and < GOLDEN_END;

    public GoldenMode GetCurrentMode() => IsGoldenTime() ? GoldenMode.Golden : IsSuperTime() ? GoldenMode.Super : GoldenMode.Normal;

    public ModeTimeInfo GetModeTimeInfo(long offsetMilliSeconds = 0)
    {
        float current = currentMilliSeconds + offsetMilliSeconds;
        return IsGoldenTime() ? new(GOLDEN_FIRST, SUPER_GOLDEN, current, GoldenMode.Golden)
            : IsSuperTime() ? new(SUPER_GOLDEN, GOLDEN_END, current, GoldenMode.Super)
            : new(0, 0, current, GoldenMode.None);
    }

    /// <summary>Of the minute hand, against the clock: from 360 down to 1.</summary>
    public float GetClockAngle() => 360 - Remap(currentMilliSeconds, 0, MAX_MILLISECONDS, 0, 359, true);

    public string GetTimeString() => ConveretDigitalTime(currentSecond);

    IEnumerator Tick()
    {
        double last = Clock.RealNow;
        while (true)
        {
            yield return timeInterval;
            long elapsed = (long)((Clock.RealNow - last) * MillisPerSecond), step = Math.Min(elapsed, runningTimeLeft);
            last += elapsed / (double)MillisPerSecond;
            runningTimeLeft -= step;
            AddMilliTime(step, false);
        }
    }
}
