/*
 * Keeps parts sorted by start, each a tween or a call, and moves them along with its own time.
 * Show turns the eased share into seconds and goes forward or back from the time reached last,
 * giving each tween its time since its own start and running calls that are crossed. Calls may
 * restart or move the sequence while it is looping over its parts, so each move takes a number
 * from a counter and stops once that number is outdated.
 */
namespace Pelmora.Engine;

/// <summary>
/// Tweens, pauses and calls on one line of time. It belongs to what all of its tweens belong to. What is part of a sequence
/// keeps its own delay, ease, repetitions and callbacks.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<Part> parts = [];
    double now;
    float lastStart;
    int moves;

    sealed class Part
    {
        public double Start;
        public Tween? Tween;
        public Action? Call;
        /// <summary>
        /// For a tween, its full length lies behind; for a call, it has run. Going forward skips
        /// such parts.
        /// </summary>
        public bool IsPassed;
    }

    /// <summary>
    /// Linear, so that the parts' own eases are not bent a second time unless another ease is set.
    /// </summary>
    public Sequence() : base(null, 0) => ease = Ease.Linear;

    /// <summary>
    /// Once every tween in it is abandoned, so is the sequence. Calls do not count, and a sequence
    /// of calls alone goes by the base check.
    /// </summary>
    internal override bool IsAbandoned
    {
        get
        {
            if (base.IsAbandoned)
                return true;
            bool any = false;
            foreach (Part part in parts)
            {
                if (part.Tween is null)
                    continue;
                if (!part.Tween.IsAbandoned)
                    return false;
                any = true;
            }
            return any;
        }
    }

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(duration, tween);

    /// <summary>At the same time as what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    /// <param name="at">Seconds from the sequence's own beginning.</param>
    public Sequence Insert(float at, Tween tween)
    {
        // A tween that is over has nothing left to play, and a sequence inside itself would never
        // stop descending.
        if (tween.IsOver || tween == this)
            return this;
        tween.Join(this);
        Add(new Part { Start = at, Tween = tween }, tween.FullLength);
        return this;
    }

    public Sequence AppendInterval(float seconds)
    {
        // The pause counts as appended last, so a Join after it starts together with the pause.
        lastStart = duration;
        duration += Math.Max(0, seconds);
        return this;
    }

    public Sequence AppendCallback(Action action) => InsertCallback(duration, action);

    public Sequence InsertCallback(float at, Action action)
    {
        Add(new Part { Start = at, Call = action }, 0);
        return this;
    }

    /// <summary>A kept sequence goes on being of use, so it ends only when it is named itself.</summary>
    internal override bool BelongsTo(object key)
    {
        if (base.BelongsTo(key))
            return true;
        bool any = false;
        foreach (Part part in parts)
        {
            if (part.Tween is null)
                continue;
            if (IsKept || !part.Tween.BelongsTo(key))
                return false;
            any = true;
        }
        return any;
    }

    private protected override void Show(float share)
    {
        double to = (double)Eased(share) * duration;
        int move = ++moves;
        if (to >= now)
            GoForward(to, move);
        else
            GoBack(to, move);
        // A newer move or a reset has already set the time; writing here would undo it.
        if (move == moves)
            now = to;
    }

    private protected override void Reset()
    {
        moves++;
        now = 0;
        // From last to first, so that where several tweens share a value, the earliest one is
        // rewound last.
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            parts[i].IsPassed = false;
            parts[i].Tween?.Rewind();
        }
    }

    private protected override void FinishRound(bool backwards, bool again)
    {
        // Goes to the exact end first, so that parts a large step jumped over still play before
        // the reset.
        Show(backwards ? 0 : 1);
        if (again)
            Reset();
    }

    void Add(Part part, double length)
    {
        part.Start = Math.Max(0, part.Start);
        int place = parts.Count;
        // Only later starts are passed over, so parts with equal starts keep the order they were
        // added in.
        while (place > 0 && parts[place - 1].Start > part.Start)
            place--;
        parts.Insert(place, part);
        lastStart = (float)part.Start;
        duration = Math.Max(duration, (float)(part.Start + length));
    }

    /// <param name="move">A call among the parts may start the sequence anew; then the rest of this move is void.</param>
    void GoForward(double to, int move)
    {
        for (int i = 0; i < parts.Count && move == moves && !IsOver; i++)
        {
            Part part = parts[i];
            if (part.Start > to + Tolerance)
                break;
            if (part.IsPassed)
                continue;
            if (part.Tween is { } tween)
            {
                // Marked before moving, because a callback of the tween may reset the sequence,
                // and a mark set afterwards would outlive that reset.
                part.IsPassed = part.Start + tween.FullLength <= to + Tolerance;
                if (!tween.IsOver && !tween.IsAbandoned)
                    tween.MoveTo(to - part.Start);
            }
            else
            {
                part.IsPassed = true;
                part.Call!();
            }
        }
    }

    void GoBack(double to, int move)
    {
        for (int i = parts.Count - 1; i >= 0 && move == moves && !IsOver; i--)
        {
            Part part = parts[i];
            if (part.Tween is { } tween)
            {
                // Skips what had not begun and what ended before the goal. Going from 5 to 2, a
                // tween from 3 to 4 is still moved, to -1, which is before its start.
                if (part.Start > now + Tolerance || part.Start + tween.FullLength < to - Tolerance)
                    continue;
                part.IsPassed = false;
                if (!tween.IsOver && !tween.IsAbandoned)
                    tween.MoveTo(to - part.Start);
            }
            else if (part.IsPassed && part.Start > to + Tolerance)
            {
                part.IsPassed = false;
                part.Call!();
            }
        }
    }
}
