namespace SlotGame.Machine.S1009;

using Pelmora.Engine;

/// <summary>How a dolphin moves forward in a leap of one length.</summary>
[AuthoredRecord]
public sealed class DolphinJumpSetting
{
    public string name = "Jump";

    /// <summary>Seconds in which it rises from the water, and dives back.</summary>
    public float preDelay = 0.2f, postDelay = 0.2f;
    public Curve curve = Curve.Linear();
}
