namespace Pelmora.Engine;

/// <summary>What clips change below one object. Each child is looked up once, and clips that change the same share a channel.</summary>
sealed class AnimatedTree(Transform root)
{
    readonly List<AnimatedObject> objects = [];
    readonly List<AnimatedChannel> channels = [];
    readonly List<BoundClip> clips = [];

    public List<AnimatedObject> Objects => objects;

    /// <summary>Something that was found has been destroyed since.</summary>
    public bool IsStale
    {
        get
        {
            foreach (AnimatedObject known in objects)
                if (known.IsGone)
                    return true;
            return false;
        }
    }

    public BoundClip Bind(AnimationClip clip)
    {
        foreach (BoundClip known in clips)
            if (known.Clip == clip)
                return known;
        BoundClip bound = new(clip, this);
        clips.Add(bound);
        return bound;
    }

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

    /// <summary>Takes in everything below the root, whether a clip changes it or not.</summary>
    public void FindAll() => FindAll(root, "");

    /// <summary>Takes back what clips have changed, as far as nobody else has changed it since.</summary>
    public void Restore()
    {
        for (int i = channels.Count - 1; i >= 0; i--)
            channels[i].Restore();
    }

    void FindAll(Transform parent, string path)
    {
        foreach (Transform child in parent.Children)
        {
            string childPath = path + child.SceneObject.Name;
            objects.Add(new AnimatedObject(child, childPath));
            FindAll(child, childPath + "/");
        }
    }

    AnimatedObject? FindObject(string path)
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
}
