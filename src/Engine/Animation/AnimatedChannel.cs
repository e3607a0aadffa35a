namespace Pelmora.Engine;

/// <summary>One value that clips change, and what it was before any of them did.</summary>
sealed class AnimatedChannel(AnimatedObject target, AnimatedProperty property, string materialName)
{
    const float Tolerance = 1e-3f;

    bool isTouched;
    float rest;
    float written;

    public bool IsSwitch => property == AnimatedProperty.Active;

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
