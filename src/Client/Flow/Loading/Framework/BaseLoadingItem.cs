namespace Keltro.LoadingScreen;

using System.Collections;

/// <summary>One step of a loading screen.</summary>
public abstract class BaseLoadingItem(int weight = 1, Action<Result>? onComplete = null)
{
    int weight = Math.Max(1, weight);

    /// <summary>Its share of the gauge, compared with the other steps; at least 1.</summary>
    public int Weight { get => weight; set => weight = Math.Max(1, value); }

    public virtual string Name => NameOf(GetType());

    /// <summary>Does the work and fills the result. What breaks off has failed.</summary>
    /// <param name="onProgress">Takes percents. Nobody asks for them before the screen shows.</param>
    public abstract IEnumerator OnLoad(Action<int>? onProgress, Result result);

    /// <summary>Does the work and tells the screen, then whoever made the step.</summary>
    public IEnumerator Load(Action<int>? onProgress, Action<Result> onLoaded)
    {
        Result result = new();
        yield return OnLoad(onProgress, result);
        if (result.success)
            onProgress?.Invoke(100);
        onLoaded(result);
        onComplete?.Invoke(result);
    }

    protected static string NameOf(Type type) => type.Name.Split('`')[0];
}
