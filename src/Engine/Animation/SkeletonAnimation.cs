namespace Pelmora.Engine;

/// <summary>A figure of parts with named animations and skins: a template whose parts the animations move.</summary>
public sealed class SkeletonData : DataAsset
{
    /// <summary>The parts, as a tree of sprites or images; the same for figures in the world and in interfaces.</summary>
    public SceneObject? parts;
    public List<AnimationClip> animations = [];
    public List<SkeletonSkin> skins = [];
}

/// <summary>Which parts belong to a skin, by their names. Parts of no skin always show.</summary>
[AuthoredRecord]
public sealed class SkeletonSkin
{
    public string name = "";
    public List<string> parts = [];
}

/// <summary>An animation on a track.</summary>
public sealed class TrackEntry
{
    public required AnimationClip Clip { get; init; }

    public string Name => Clip.Name;

    public bool Loop { get; init; }

    public float Delay { get; internal set; }

    /// <summary>Seconds since it began, loops included.</summary>
    public float Time { get; internal set; }

    public float Duration => Clip.length;

    /// <summary>It has reached its end at least once.</summary>
    public bool IsComplete => Time >= Clip.length;

    public event Action? Completed;

    internal void RaiseCompleted() => Completed?.Invoke();
}

/// <summary>Plays named animations of a figure on tracks; later tracks win.</summary>
[Tracked]
public abstract partial class SkeletonPlayback : Component
{
    public SkeletonData? data;
    public string initialAnimation = "";
    public bool initialLoop = true;
    public string initialSkin = "";
    public float timeScale = 1;
    public Color color = Color.White;

    /// <summary>Raised for every event of a playing animation, with its method name as the event's name.</summary>
    public event Action<string>? EventRaised;

    private protected void RaiseEvent(string name) => EventRaised?.Invoke(name);
}

/// <summary>A figure among the sprites of the world.</summary>
public sealed class SkeletonAnimation : SkeletonPlayback
{
    public string sortingLayer = "Default";
    public int sortingOrder;
}

/// <summary>A figure in a user interface.</summary>
[NeedsRectTransform]
public sealed class SkeletonGraphic : SkeletonPlayback;
