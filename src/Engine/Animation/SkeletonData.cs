namespace Pelmora.Engine;

/// <summary>A figure of parts with named animations and skins: a template whose parts the animations move.</summary>
public sealed class SkeletonData : DataAsset
{
    /// <summary>The parts below one object, sprites in the units of the world. In a user interface they are drawn as its graphics.</summary>
    public SceneObject? parts;
    public List<AnimationClip> animations = [];
    public List<SkeletonSkin> skins = [];

    readonly HashSet<string> missed = [];
    SceneObject? interfaceParts;

    /// <summary>Null for an unknown name, which is noted once.</summary>
    internal AnimationClip? Find(string name)
    {
        foreach (AnimationClip animation in animations)
            if (animation.Name == name)
                return animation;
        if (missed.Add(name))
            Log.Warning($"The figure {Name} has no animation \"{name}\"");
        return null;
    }

    internal SceneObject? PartsFor(bool inInterface)
    {
        if (!inInterface || !parts.Exists())
            return parts.OrNull();
        return interfaceParts ??= FigurePart.MakeInterfaceParts(parts);
    }

    protected internal override void Release()
    {
        parts?.DestroyNow();
        interfaceParts?.DestroyNow();
    }
}

/// <summary>Which parts belong to a skin, by their names. Parts of no skin always show.</summary>
[AuthoredRecord]
public sealed class SkeletonSkin
{
    public string name = "";
    public List<string> parts = [];
}
