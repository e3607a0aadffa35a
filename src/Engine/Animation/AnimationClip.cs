namespace Pelmora.Engine;

/// <summary>What a track of a clip changes.</summary>
public enum AnimatedProperty
{
    PositionX, PositionY, PositionZ,
    AnchoredX, AnchoredY,
    RotationX, RotationY, RotationZ,
    ScaleX, ScaleY, ScaleZ,

    /// <summary>Both x and y.</summary>
    Scale,
    Width, Height,

    /// <summary>Of a group, graphic, sprite, text or figure, whichever the object has first.</summary>
    Alpha,
    Red, Green, Blue,
    FillAmount,

    /// <summary>0 hides the object, anything above shows it.</summary>
    Active,

    /// <summary>A value of the renderer's material, named by the track.</summary>
    MaterialValue,
}

[AuthoredRecord]
public sealed class AnimationTrack
{
    /// <summary>The child that is moved, "a/b" from the animated object down; empty for the object itself.</summary>
    public string path = "";
    public AnimatedProperty property;
    public string materialName = "";
    public Curve curve = new();

    /// <summary>Adds to the value that the object had when the clip began.</summary>
    public bool relative;
}

/// <summary>A method of a component on the animated object that is called at a time of a clip.</summary>
[AuthoredRecord]
public sealed class AnimationEvent
{
    public float time;
    public string method = "";

    /// <summary>A text, a number, or nothing.</summary>
    public object? argument;

    /// <summary>Whether it has been noted that nobody has the method.</summary>
    internal bool isMissed;
}

public sealed class AnimationClip : DataAsset
{
    public float length = 1;
    public bool loop;

    /// <summary>When looping, every other round runs backwards.</summary>
    public bool backAndForth;
    public List<AnimationTrack> tracks = [];
    public List<AnimationEvent> events = [];
}
