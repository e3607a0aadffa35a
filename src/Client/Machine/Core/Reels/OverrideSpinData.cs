namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Another motion for a reel, for as long as a machine gives it to the reel.</summary>
[AuthoredRecord]
public sealed class OverrideSpinData
{
    [Flags]
    public enum OverrideType
    {
        Speed = 1,
        Accel = 2,
        Curve = 4,
    }

    /// <summary>Which of the values take the place of the reel's own.</summary>
    public OverrideType appliesTo = OverrideType.Speed;
    public float spinSpeed = 15;

    /// <summary>Seconds.</summary>
    public float accelerationTime = 0.36f;
    public Curve accelerationAnimationCurve = Curve.Linear();

    public bool Contains(OverrideType overrideType) => (appliesTo & overrideType) != 0;
}
