namespace Pelmora.Engine;

partial class Tween
{
    /// <summary>Frames don't add up to round numbers; what is missing less than this counts as reached.</summary>
    private protected const double Tolerance = 1e-4;

    double time;
    int pass;
    bool begun;
    bool captured;

    /// <summary>Counts every new beginning: a callback that starts the tween anew ends the move that called it.</summary>
    int lives;

    private protected Tween(object? target, float duration)
    {
        Target = target;
        this.duration = float.IsFinite(duration) ? Math.Max(0, duration) : 0;
        TweenSystem.Add(this);
    }

    public bool IsPlaying { get; private set; } = true;

    /// <summary>It has ended and can't be started again.</summary>
    public bool IsOver { get; private set; }

    public bool IsComplete { get; private set; }

    public bool KeepWaiting => !IsOver && !IsComplete && !IsAbandoned;

    /// <summary>A part of this sequence, which moves it from then on.</summary>
    internal Sequence? Owner { get; private set; }

    /// <summary>Delay and all repetitions.</summary>
    internal double FullLength => delay + duration * (double)Rounds;

    bool IsEndless => loops < 0 && duration > 0 && Owner is null;

    int Rounds => IsEndless ? int.MaxValue : Math.Max(1, loops);

    /// <summary>Nothing is left that it could move.</summary>
    internal virtual bool IsAbandoned => Target is EngineObject { IsDestroyed: true };

    public Tween Pause()
    {
        IsPlaying = false;
        return this;
    }

    /// <summary>Goes on after a pause.</summary>
    public Tween Play()
    {
        IsPlaying = !IsOver && !IsComplete;
        return this;
    }

    /// <summary>Plays it again from its beginning, delay included, with the same values.</summary>
    public Tween Restart()
    {
        if (IsOver)
            return this;
        Rewind();
        IsPlaying = true;
        return this;
    }

    /// <summary>Jumps to the end. What repeats without end finishes the round it is in.</summary>
    public void Complete()
    {
        if (IsOver || IsComplete || IsAbandoned)
            return;
        int rounds = !IsEndless ? Rounds : yoyo ? pass + 2 - pass % 2 : pass + 1;
        MoveTo(delay + duration * (double)rounds, rounds);
    }

    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        if (!IsOver)
            End();
    }

    internal virtual bool BelongsTo(object key) => ReferenceEquals(Target, key) || Equals(Id, key)
        || key is SceneObject whole && Target is Component part && part.SceneObject == whole;

    internal void Advance(double seconds)
    {
        if (IsAbandoned)
            (IsOver, IsPlaying) = (true, false);
        else if (IsPlaying)
            MoveTo(time + seconds, Rounds);
    }

    /// <summary>Puts everything to where it is so many seconds after the beginning.</summary>
    internal void MoveTo(double seconds) => MoveTo(seconds, Rounds);

    /// <summary>An error ends this tween and no other.</summary>
    void MoveTo(double seconds, int rounds)
    {
        try { Place(seconds, rounds); }
        catch (Exception e)
        {
            Log.Exception(e, Target as Component, "a tween");
            End();
        }
    }

    /// <summary>Back to the values it began with, as if it had never played.</summary>
    internal void Rewind()
    {
        lives++;
        if (begun && !IsAbandoned)
            Reset();
        begun = false;
        IsComplete = false;
        time = 0;
        pass = 0;
    }

    internal void Join(Sequence owner)
    {
        Owner = owner;
        Rewind();
    }

    /// <summary>Takes over the value that it starts from.</summary>
    private protected virtual void Capture() { }

    /// <summary>Lets start and end change places.</summary>
    private protected virtual void Turn() { }

    /// <param name="share">0 to 1, before easing.</param>
    private protected abstract void Show(float share);

    private protected virtual void Reset() => Show(0);

    /// <summary>Ends one round of several.</summary>
    private protected virtual void FinishRound(bool backwards, bool again) { }

    private protected float Eased(float share) => curve?.Evaluate(share) ?? Easing.Evaluate(ease, share, overshoot);

    void Place(double seconds, int rounds)
    {
        time = seconds;
        double local = seconds - delay;
        if (local < -Tolerance)
        {
            if (begun)
                Rewind();
            return;
        }
        int life = lives;
        if (!begun)
            Begin();
        int round = duration > 0 ? (int)Math.Min(rounds, (local + Tolerance) / duration) : rounds;
        bool ends = round >= rounds;
        if (ends)
            round = rounds - 1;
        for (; pass < round && IsSame(life); pass++)
            FinishRound(IsBackwards, !yoyo);
        if (!IsSame(life))
            return;
        pass = round;
        float share = ends ? 1 : (float)Math.Clamp(local / duration - round, 0, 1);
        Show(IsBackwards ? 1 - share : share);
        if (IsSame(life))
            updated?.Invoke();
        if (!IsSame(life))
            return;
        if (!ends)
            IsComplete = false;
        else if (!IsComplete)
            Finish();
    }

    bool IsBackwards => yoyo && pass % 2 == 1;

    bool IsSame(int life) => life == lives && !IsOver;

    void Begin()
    {
        begun = true;
        started?.Invoke();
        if (captured || IsOver)
            return;
        captured = true;
        Capture();
    }

    void Finish()
    {
        IsComplete = true;
        IsPlaying = false;
        IsOver = Owner is null && !IsKept;
        completed?.Invoke();
        if (IsOver)
            End();
    }

    void End()
    {
        IsOver = true;
        IsPlaying = false;
        Action? last = killed;
        killed = null;
        try { last?.Invoke(); }
        catch (Exception e) { Log.Exception(e, Target as Component, "the end of a tween"); }
    }
}
