namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>A way for a wheel to turn and to come to rest.</summary>
public sealed class WheelVariation : DataAsset
{
    /// <summary>From 0 to 1.</summary>
    public float speed = 0.5f;
    public float accelerateTime = 1.5f;
    public Curve accelerateAnimation = Curve.Linear();
    public int decelerateSpinCount = 2;
    public float decelerateTime = 2;
    public Curve decelerateAnimation = Curve.EaseInOut();
}
