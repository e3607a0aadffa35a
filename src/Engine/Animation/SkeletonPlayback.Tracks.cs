/*
 * Moves a track's entry through time and hands over to the entry queued behind it. Step advances
 * the clock, which reports passed events to Hear, then tells of a completed round and begins the
 * next entry when its time has come. Listeners may change the tracks meanwhile, so Step compares
 * the moves counter before handing over.
 */
namespace Pelmora.Engine;

partial class SkeletonPlayback : IClipListener
{
    /// <summary>The entry whose time passes at the moment.</summary>
    TrackEntry? stepping;

    bool IClipListener.Hear(AnimationEvent passed)
    {
        try { EventRaised?.Invoke(passed.method); }
        catch (Exception e) { Log.Exception(e, this, $"the event \"{passed.method}\" of a figure"); }
        // False once a listener has taken the entry off its track; Step then drops the rest of the
        // step.
        return tracks.Contains(stepping);
    }

    TrackEntry? MakeEntry(string name, bool loop)
    {
        // Must come first, since it sets the data that is searched below.
        Initialize(false);
        if (shown?.Find(name) is { } clip)
            return new TrackEntry { Clip = clip, Loop = loop };
        Misses.Note(this, "animation", name);
        return null;
    }

    static TrackEntry Nothing(string name) => new() { Clip = new AnimationClip { Name = name, length = 0 } };

    /// <summary>The pose is made anew from what the figure is at rest, so that nothing of the last animation stays behind.</summary>
    void Begin(int track, TrackEntry entry)
    {
        tracks[track] = entry;
        moves++;
        tree!.Restore();
        entry.clock = new ClipClock(entry.Clip, entry.Loop);
        entry.bound = tree.Bind(entry.Clip);
        entry.bound.Begin();
        isMoved = true;
    }

    void Step(int track, TrackEntry entry, float seconds)
    {
        int move = moves;
        int ends = entry.clock.Ends;
        // A finished entry that does not loop keeps its pose, but its time still runs on towards
        // the hand-over.
        if (entry.Loop || ends == 0)
        {
            isMoved = true;
            stepping = entry;
            bool goesOn = entry.clock.Advance(seconds, this);
            stepping = null;
            if (!goesOn)
                return;
            if (entry.clock.Ends > ends)
                Tell(entry);
        }
        entry.Time += seconds;
        if (move != moves || entry.next is not { } next || entry.Time < entry.handOver - ClipClock.Tolerance)
            return;
        // With a hand-over at 1 and a time of 1.25, the next entry starts 0.25 seconds in; one
        // long step can thus pass several entries.
        float late = entry.Time - entry.handOver;
        Begin(track, next);
        Step(track, next, MathF.Max(0, late));
    }

    void Tell(TrackEntry entry)
    {
        try { entry.RaiseCompleted(); }
        catch (Exception e) { Log.Exception(e, this, $"the end of the animation \"{entry.Name}\""); }
    }
}
