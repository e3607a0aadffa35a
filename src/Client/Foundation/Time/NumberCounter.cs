namespace SlotGame;

using System.Collections;
using System.Globalization;
using Pelmora.Engine;

/// <summary>Counts numbers up and down over a time. Each count has an id, and a new one under it replaces the old.</summary>
public sealed class NumberCounter : SceneSingleton<NumberCounter>
{
    readonly Dictionary<string, Info> infoList = [];
    uint randomIdIndex;

    /// <summary>Reports the first value before it returns, and exactly the end value as the last.</summary>
    public void Run(string id, long start, long end, float duration, EasingFunction.Ease ease, Action<long>? onUpdate, Action? onComplete = null)
    {
        Kill(id, false);
        Info info = new(end, onUpdate, onComplete);
        if (duration <= 0)
        {
            info.Complete();
            return;
        }
        infoList[id] = info;
        StartRoutine(Count(id, info, start, duration, ease));
    }

    /// <summary>A count that nobody will replace.</summary>
    public void Run(long start, long end, float duration, EasingFunction.Ease ease, Action<long>? onUpdate, Action? onComplete = null)
    {
        randomIdIndex = randomIdIndex == uint.MaxValue - 1 ? 0 : randomIdIndex + 1;
        Run(string.Create(CultureInfo.InvariantCulture, $"rid_{randomIdIndex}"), start, end, duration, ease, onUpdate, onComplete);
    }

    /// <summary>The one count that belongs to an object.</summary>
    public void Run(SceneObject id, long start, long end, float duration, EasingFunction.Ease ease, Action<long>? onUpdate, Action? onComplete = null) =>
        Run(IdOf(id), start, end, duration, ease, onUpdate, onComplete);

    /// <param name="complete">Whether the count jumps to its end and calls back, or just stops.</param>
    public void Kill(string id, bool complete)
    {
        if (infoList.Remove(id, out Info? info) && complete)
            info.Complete();
    }

    public void Kill(SceneObject id, bool complete) => Kill(IdOf(id), complete);

    public void KillAll(bool complete)
    {
        Info[] killed = [.. infoList.Values];
        infoList.Clear();
        if (!complete)
            return;
        foreach (Info info in killed)
            info.Complete();
    }

    static string IdOf(SceneObject target) => target.InstanceId.ToString(CultureInfo.InvariantCulture);

    IEnumerator Count(string id, Info info, long start, float duration, EasingFunction.Ease ease)
    {
        double difference = start - info.End;
        for (float t = 0; t < duration;)
        {
            t += Clock.Delta;
            double eased = EasingFunction.Evaluate(ease, 0, 1, Math.Min(t / duration, 1));
            info.OnUpdate?.Invoke(start - (long)(eased * difference));
            yield return null;
            if (infoList.GetValueOrDefault(id) != info)
                yield break;
        }
        Kill(id, true);
    }

    sealed class Info(long end, Action<long>? onUpdate, Action? onComplete)
    {
        public long End => end;

        public Action<long>? OnUpdate => onUpdate;

        public void Complete()
        {
            onUpdate?.Invoke(end);
            onComplete?.Invoke();
        }
    }
}
