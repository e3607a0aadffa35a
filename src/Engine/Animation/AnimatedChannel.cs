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
            written = value;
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

/// <summary>What clips change below one object. Each child is looked up once, and clips that change the same share a channel.</summary>
sealed class AnimatedTree(Transform root)
{
    readonly List<AnimatedObject> objects = [];
    readonly List<AnimatedChannel> channels = [];

    public IReadOnlyList<AnimatedObject> Objects => objects;

    /// <summary>Something that was found has been destroyed since.</summary>
    public bool IsStale => objects.Exists(static o => o.IsGone);

    /// <summary>Null for a track whose child isn't there.</summary>
    public AnimatedChannel? Find(AnimationTrack track)
    {
        if (FindObject(track.path) is not { } target)
            return null;
        foreach (AnimatedChannel known in channels)
            if (known.Is(target, track))
                return known;
        AnimatedChannel channel = new(target, track.property, track.materialName);
        channels.Add(channel);
        return channel;
    }

    public AnimatedObject? FindObject(string path)
    {
        foreach (AnimatedObject known in objects)
            if (known.Path == path)
                return known;
        if ((path.Length == 0 ? root : root.FindChild(path)) is not { } transform)
            return null;
        AnimatedObject found = new(transform, path);
        objects.Add(found);
        return found;
    }

    public void Restore()
    {
        for (int i = channels.Count - 1; i >= 0; i--)
            channels[i].Restore();
    }
}
