namespace Pelmora.Engine;

/// <summary>Shows one clip after another on an object, and blends them where asked.</summary>
sealed class ClipStage(Transform root)
{
    AnimatedTree tree = new(root);
    BoundClip? clip;

    /// <summary>The clip that the current one blends out.</summary>
    BoundClip? leaving;
    ClipClock clock;
    float blendTime;
    float blendLength;

    public float NormalizedTime => clock.NormalizedTime;

    public float Time => clock.PoseTime;

    public bool HasEnded => clock.HasEnded;

    public bool IsBlending => blendTime < blendLength;

    /// <summary>Takes back what clips have changed, as far as nobody else has changed it since.</summary>
    public void Restore()
    {
        tree.Restore();
        clip = leaving = null;
    }

    /// <summary>Shows the first pose at once. Its events come with the first step of time.</summary>
    public void Begin(AnimationClip? next, float blend, float start = 0)
    {
        if (tree.IsStale)
        {
            tree = new AnimatedTree(root);
            clip = leaving = null;
        }
        leaving?.Settle(clip, 1);
        leaving = clip;
        clip = next.Exists() ? tree.Bind(next) : null;
        if (leaving == clip)
            leaving = null;
        blendTime = 0;
        blendLength = leaving is null ? 0 : blend;
        clock = new ClipClock(next.OrNull(), next is { loop: true }, start);
        leaving?.Leave();
        clip?.Begin();
        Show();
    }

    /// <summary>Lets time pass. False when a listener began another clip or made an end of it.</summary>
    public bool Advance(float seconds, float clipSpeed, IClipListener listener)
    {
        if (!clock.Advance(seconds * MathF.Max(0, clipSpeed), listener))
            return false;
        blendTime += seconds;
        Show();
        return true;
    }

    /// <summary>Showing or hiding objects can begin another clip, so nothing is read after that.</summary>
    void Show()
    {
        float share = IsBlending ? blendTime / blendLength : 1, time = clock.PoseTime;
        BoundClip? last = leaving, current = clip;
        if (share >= 1)
            leaving = null;
        last?.Settle(current, share);
        current?.Show(time, share);
    }
}
