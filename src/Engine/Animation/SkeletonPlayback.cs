namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Plays named animations of a figure on tracks; later tracks win.</summary>
[Tracked]
public abstract partial class SkeletonPlayback : Component
{
    public SkeletonData? data;
    public string initialAnimation = "";
    public bool initialLoop = true;

    /// <summary>Empty for the first one.</summary>
    public string initialSkin = "";
    public float timeScale = 1;

    /// <summary>Multiplied with the colours of all parts.</summary>
    public Color color = Color.White;

    /// <summary>-1 mirrors the figure.</summary>
    public float scaleX = 1;

    /// <summary>The object that holds the parts. As an authored field it leads a copy to its own, to be replaced.</summary>
    [Authored] SceneObject? figure;
    readonly List<TrackEntry?> tracks = [];
    AnimatedTree? tree;
    SkeletonData? shown;
    string skin = "";
    Color tint;
    bool isMoved;

    /// <summary>Counts what begins and ends on the tracks, since listeners may do either.</summary>
    int moves;

    /// <summary>Raised for every event of a playing animation, with its method name as the event's name.</summary>
    public event Action<string>? EventRaised;

    /// <summary>What plays on each track; null until the figure exists, which is at the latest when its object is active.</summary>
    public IReadOnlyList<TrackEntry?>? State => tree is null ? null : tracks;

    /// <summary>The skin whose parts are shown beside those of none.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            skin = value;
            ShowSkin();
        }
    }

    private protected abstract bool IsInInterface { get; }

    /// <summary>What plays on a track, or has ended there last; null when nothing has.</summary>
    public TrackEntry? Current(int track) => track >= 0 && track < tracks.Count ? tracks[track] : null;

    /// <summary>Replaces what plays on the track. An unknown name does nothing and answers with an entry that has ended.</summary>
    public TrackEntry SetAnimation(int track, string name, bool loop)
    {
        if (MakeEntry(name, loop) is not { } entry)
            return Nothing(name);
        while (tracks.Count <= track)
            tracks.Add(null);
        Begin(track, entry);
        return entry;
    }

    /// <summary>Plays an animation after the last one of the track; one that loops is left at the end of its round.</summary>
    /// <param name="delay">Seconds between the two.</param>
    public TrackEntry AddAnimation(int track, string name, bool loop, float delay = 0)
    {
        Initialize(false);
        if (Current(track) is not { } last)
            return SetAnimation(track, name, loop);
        if (MakeEntry(name, loop) is not { } entry)
            return Nothing(name);
        entry.Delay = MathF.Max(0, delay);
        while (last.next is not null)
            last = last.next;
        last.Append(entry);
        return entry;
    }

    /// <summary>Ends what plays and waits there; the pose stays.</summary>
    public void ClearTrack(int track)
    {
        if (Current(track) is null)
            return;
        tracks[track] = null;
        moves++;
    }

    public void ClearTracks()
    {
        for (int i = 0; i < tracks.Count; i++)
            ClearTrack(i);
    }

    /// <summary>Makes the figure from its data, or, if asked to overwrite, puts it back to what it was at first.</summary>
    public void Initialize(bool overwrite)
    {
        bool isMade = tree is { IsStale: false } && shown == data;
        if (isMade && !overwrite || SceneObject.World is null || !data.Exists())
            return;
        if (!isMade)
            MakeFigure();
        tracks.Clear();
        moves++;
        tree!.Restore();
        Skin = initialSkin;
        if (initialAnimation.Length > 0)
            SetAnimation(0, initialAnimation, initialLoop);
    }

    /// <summary>Lets time pass and shows the pose at once; 0 seconds only show it.</summary>
    public void Advance(float seconds)
    {
        Initialize(false);
        if (tree is null)
            return;
        for (int track = 0; track < tracks.Count && stepping is null; track++)
            if (tracks[track] is { } entry)
                Step(track, entry, MathF.Max(0, seconds * timeScale * entry.TimeScale));
        ShowPose();
    }

    protected internal override void Awake() => Initialize(false);

    protected internal override void OnEnable()
    {
        if (tree is not null)
            ShowPose();
    }

    void MakeFigure()
    {
        figure.OrNull()?.DestroyNow();
        shown = data;
        figure = new SceneObject("Figure", Transform) { Layer = SceneObject.Layer };
        if (data!.PartsFor(IsInInterface) is { } parts)
            parts.Copy(figure.Transform).Name = parts.Name;
        foreach (Transform part in figure.GetComponentsInChildren<Transform>(true))
            part.SceneObject.Layer = SceneObject.Layer;
        tree = new AnimatedTree(figure.Transform.ChildCount > 0 ? figure.Transform.GetChild(0) : figure.Transform);
        tree.FindAll();
        tint = Color.White;
    }

    void ShowSkin()
    {
        if (tree is null || shown is null || shown.skins.Count == 0)
            return;
        SkeletonSkin worn = shown.skins.Find(s => s.name == skin) ?? shown.skins[0];
        foreach (AnimatedObject part in tree.Objects)
        {
            string name = part.Transform.SceneObject.Name;
            part.MayShow = worn.parts.Contains(name) || !shown.skins.Exists(s => s.parts.Contains(name));
        }
    }

    void ShowPose()
    {
        if (isMoved)
        {
            isMoved = false;
            foreach (TrackEntry? entry in tracks)
                entry?.bound!.Show(entry.clock.PoseTime);
        }
        if (tint != color)
        {
            tint = color;
            foreach (AnimatedObject part in tree!.Objects)
                part.Tint = color;
        }
        float unit = IsInInterface ? 100 : 1;
        Vector3 scale = new(scaleX * unit, unit, unit);
        if (figure!.Transform.LocalScale != scale)
            figure.Transform.LocalScale = scale;
    }
}

/// <summary>A figure among the sprites of the world. It is drawn as one, at one place in the drawing order.</summary>
public sealed class SkeletonAnimation : SkeletonPlayback
{
    public string sortingLayer = "Default";
    public int sortingOrder;

    private protected override bool IsInInterface => false;
}

/// <summary>A figure in a user interface.</summary>
[NeedsRectTransform]
public sealed class SkeletonGraphic : SkeletonPlayback
{
    private protected override bool IsInInterface => true;
}
