namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Tweens of values that code keeps itself, and what is done to running ones from outside.</summary>
public static class Tweens
{
    public static Tween To(Func<float> get, Action<float> set, float end, float duration) => To(get, set, end, duration, Mix.Float);

    public static Tween To(Func<long> get, Action<long> set, long end, float duration) => To(get, set, end, duration, Mix.Long);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) => To(get, set, end, duration, Mix.Vector2);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) => To(get, set, end, duration, Mix.Vector3);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration) => To(get, set, end, duration, Mix.Color);

    /// <summary>Calls back after so many seconds of game time.</summary>
    public static Tween Delay(float seconds, Action? action = null)
    {
        Tween tween = new Waiting(seconds);
        return action is null ? tween : tween.OnComplete(action);
    }

    /// <summary>Ends every tween of a target, or with an id, where it is or at its end. An object stands for all of its components.</summary>
    public static void Kill(object? targetOrId, bool complete = false)
    {
        IReadOnlyList<Tween> all = TweenSystem.All;
        for (int i = 0; i < all.Count && targetOrId is not null; i++)
            if (IsMeant(all[i], targetOrId))
                all[i].Kill(complete);
    }

    /// <summary>Jumps to the end of every tween of a target, or with an id.</summary>
    public static void Complete(object? targetOrId)
    {
        IReadOnlyList<Tween> all = TweenSystem.All;
        for (int i = 0; i < all.Count && targetOrId is not null; i++)
            if (IsMeant(all[i], targetOrId))
                all[i].Complete();
    }

    public static bool IsTweening(object? targetOrId)
    {
        IReadOnlyList<Tween> all = TweenSystem.All;
        for (int i = 0; i < all.Count && targetOrId is not null; i++)
            if (all[i].IsPlaying && IsMeant(all[i], targetOrId))
                return true;
        return false;
    }

    static bool IsMeant(Tween tween, object key) => !tween.IsOver && tween.Owner is null && tween.BelongsTo(key);

    static Tween To<T>(Func<T> get, Action<T> set, T end, float duration, Func<T, T, float, T> mix) =>
        new ValueTween<(Func<T> Get, Action<T> Set), T>((get, set), static o => o.Get(), static (o, value) => o.Set(value), mix, end, duration, null);

    sealed class Waiting(float duration) : Tween(null, duration)
    {
        private protected override void Show(float share) { }
    }
}
