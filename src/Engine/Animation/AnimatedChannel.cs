namespace Pelmora.Engine;

/// <summary>One value that clips change, and what it was before any of them did.</summary>
sealed class AnimatedChannel(AnimatedObject target, AnimatedProperty property, string materialName)
{
    const float Tolerance = 1e-3f;

    bool isTouched;
    float rest;
    float written;

    public float Value
    {
        get => target.Read(property, materialName);
        set
        {
            if (target.IsGone)
                return;
            if (!isTouched)
            {
                isTouched = true;
                rest = Value;
            }
            written = AnimatedObject.Fit(property, value);
            target.Write(property, materialName, value);
        }
    }

    public bool Is(AnimatedObject target, AnimationTrack track) => target == Target && track.property == property && track.materialName == materialName;

    AnimatedObject Target => target;

    /// <summary>A value on the way from one to another; turns take the shortest way, and switches have none.</summary>
    public float Between(float from, float to, float share) => property switch
    {
        _ when share >= 1 => to,
        AnimatedProperty.Active => to,
        AnimatedProperty.RotationX or AnimatedProperty.RotationY or AnimatedProperty.RotationZ => from + Angles.Difference(from, to) * share,
        _ => from + (to - from) * share,
    };

    /// <summary>Takes back what clips have done, unless somebody else has changed the value since.</summary>
    public void Restore()
    {
        if (!isTouched || target.IsGone)
            return;
        isTouched = false;
        if (MathF.Abs(Value - written) < Tolerance)
            target.Write(property, materialName, rest);
    }
}
