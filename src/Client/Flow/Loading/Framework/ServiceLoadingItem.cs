namespace Keltro.LoadingScreen;

using System.Collections;

/// <summary>A step that one service does by itself, and that fails with words of its own.</summary>
public abstract class ServiceLoadingItem(string failure, int weight, Action<Result>? onComplete) : BaseLoadingItem(weight, onComplete)
{
    public sealed override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        bool? success = null;
        Begin(answer => success = answer, onProgress);
        while (success is null)
            yield return null;
        result.success = success.Value;
        if (!result.success)
            result.error = failure;
    }

    protected abstract void Begin(Action<bool> onDone, Action<int>? onProgress);

    /// <summary>For services that tell their progress as a share.</summary>
    protected static Action<float>? Percent(Action<int>? onProgress) => onProgress is null ? null : share => onProgress((int)(share * 100));
}
