namespace Pelmora.Engine;

/// <summary>A clip with the values that it changes on one animated tree.</summary>
sealed class BoundClip
{
    readonly AnimationTrack[] tracks;
    readonly AnimatedChannel[] channels;
    readonly float[] bases;
    readonly float[] origins;

    public BoundClip(AnimationClip clip, AnimatedTree tree)
    {
        Clip = clip;
        List<(AnimationTrack, AnimatedChannel)> found = [];
        foreach (AnimationTrack track in clip.tracks)
            if (tree.Find(track) is { } channel)
                found.Add((track, channel));
        tracks = [.. found.Select(f => f.Item1)];
        channels = [.. found.Select(f => f.Item2)];
        bases = new float[tracks.Length];
        origins = new float[tracks.Length];
    }

    public AnimationClip Clip { get; }

    public bool Changes(AnimatedChannel channel) => Array.IndexOf(channels, channel) >= 0;

    /// <summary>Takes over the values from which relative tracks count and blending starts.</summary>
    public void Begin()
    {
        for (int i = 0; i < channels.Length; i++)
        {
            origins[i] = channels[i].Value;
            bases[i] = tracks[i].relative ? origins[i] : 0;
        }
    }

    /// <param name="share">How far the pose has replaced what was there when the clip began.</param>
    public void Show(float time, float share = 1)
    {
        for (int i = 0; i < channels.Length; i++)
            channels[i].Value = channels[i].Between(origins[i], bases[i] + tracks[i].curve.Evaluate(time), share);
    }

    /// <summary>Begins to give way to another clip.</summary>
    public void Leave()
    {
        for (int i = 0; i < channels.Length; i++)
            origins[i] = channels[i].Value;
    }

    /// <summary>
    /// Brings what the next clip doesn't change to where this one would have left it, so that a picture never depends on
    /// when a clip was left.
    /// </summary>
    public void Settle(BoundClip? next, float share)
    {
        for (int i = 0; i < channels.Length; i++)
            if (next is null || !next.Changes(channels[i]))
                channels[i].Value = channels[i].Between(origins[i], bases[i] + tracks[i].curve.Evaluate(Clip.length), share);
    }
}
