namespace Keltro.LoadingScreen;

using System.Collections;
using Pelmora.Engine;

/// <summary>Gets the next scene ready, which then waits for leave to take over.</summary>
public sealed class SceneLoadingItem(string sceneName, int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    /// <summary>No scene comes any further by itself.</summary>
    const float Ready = 0.9f;

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        SceneLoad load = Scenes.Load(sceneName, activate: false);
        while (load.Progress < Ready)
        {
            onProgress?.Invoke((int)(load.Progress * 100));
            yield return null;
        }
        // A scene that waits isn't done: this one can't be had.
        if (load.IsDone)
            yield break;
        result.sceneAsyncOperation = load;
        result.success = true;
    }
}
