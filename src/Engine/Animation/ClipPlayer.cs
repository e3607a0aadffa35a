namespace Pelmora.Engine;

/// <summary>Plays named clips on its object one after the other, without states and parameters.</summary>
[Tracked]
public sealed class ClipPlayer : Component, IClipListener
{
    public const float UsualFade = 0.3f;

    public List<AnimationClip> clips = [];

    /// <summary>Plays the first clip whenever the component is switched on.</summary>
    public bool playOnEnable = true;
    List<ClipState> states = [];
    int statesFor;
    ClipStage? stage;
    ClipState? state;
    int moves;

    public IReadOnlyList<ClipState> States
    {
        get
        {
            if (statesFor != clips.Count)
            {
                statesFor = clips.Count;
                states = [.. clips.Where(c => c.Exists()).Select(c => new ClipState(c))];
            }
            return states;
        }
    }

    /// <summary>The clip of that name, or null.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (ClipState candidate in States)
                if (candidate.Name == name)
                    return candidate;
            return null;
        }
    }

    public bool IsPlaying(string name) => state is not null && state.Name == name && !stage!.HasEnded;

    /// <summary>Blends from the present pose into the clip.</summary>
    public void CrossFade(string name, float duration = UsualFade)
    {
        if (!IsActiveAndEnabled)
            return;
        if (this[name] is { } next)
            Begin(next, duration);
        else
            Log.Warning($"{this} has no clip \"{name}\"");
    }

    /// <summary>Leaves the pose as it is.</summary>
    public void Stop()
    {
        state = null;
        moves++;
    }

    protected internal override void OnEnable()
    {
        if (playOnEnable && state is null && States.Count > 0)
            Begin(States[0], 0);
    }

    protected internal override void OnDisable() => Stop();

    internal void Advance(float seconds)
    {
        if (state is not { } playing)
            return;
        if (playing.start >= 0)
            Begin(playing, 0);
        if ((stage!.IsBlending || !stage.HasEnded) && stage.Advance(seconds, playing.Speed, this))
            playing.time = stage.Time;
    }

    bool IClipListener.Hear(AnimationEvent passed)
    {
        int move = moves;
        AnimationEvents.Raise(this, passed);
        return move == moves;
    }

    void Begin(ClipState next, float fade)
    {
        state = next;
        moves++;
        stage ??= new ClipStage(Transform);
        next.time = MathF.Max(0, next.start);
        next.start = -1;
        stage.Begin(next.Clip, fade, next.time);
    }
}

/// <summary>How one clip of a <see cref="ClipPlayer"/> plays.</summary>
public sealed class ClipState
{
    internal float time;

    /// <summary>Where to begin or to go on, once that is asked for; below 0 otherwise.</summary>
    internal float start = -1;

    internal ClipState(AnimationClip clip) => Clip = clip;

    public AnimationClip Clip { get; }

    public string Name => Clip.Name;

    public float Length => Clip.length;

    public float Speed { get; set; } = 1;

    /// <summary>In seconds. Set, it moves the clip there if it plays, and lets it begin there otherwise.</summary>
    public float Time
    {
        get => start >= 0 ? start : time;
        set => start = MathF.Max(0, value);
    }
}
