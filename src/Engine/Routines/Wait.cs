namespace Pelmora.Engine;

/// <summary>What a routine can yield. Waits hold no state: one may be kept, and yielded by several routines at a time.</summary>
public abstract class Wait
{
    Wait() { }

    /// <summary>Until the next frame; yielding null means the same.</summary>
    public static readonly Wait Frame = new NextFrame();

    /// <summary>Until this frame is drawn.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    /// <summary>Game time, which stands still while the time scale is 0.</summary>
    public static Wait Seconds(float seconds) => new Timed(seconds, false);

    public static Wait RealSeconds(float seconds) => new Timed(seconds, true);

    public static IWaitable Until(Func<bool> condition) => new Condition(condition, false);

    public static IWaitable While(Func<bool> condition) => new Condition(condition, true);

    internal sealed class NextFrame : Wait;

    internal sealed class FrameEnd : Wait;

    internal sealed class Timed(float seconds, bool real) : Wait
    {
        public float Length => seconds;
        public bool Real => real;
    }

    sealed class Condition(Func<bool> condition, bool waitsWhile) : IWaitable
    {
        public bool KeepWaiting => condition() == waitsWhile;
    }
}
