namespace Pelmora.DevTools;

using System.Collections;
using Keltro.Scene;
using Pelmora.Engine;

/// <summary>The game's title, for ways past it that have to wait until something has been drawn or loaded.</summary>
static class WaitingTitle
{
    /// <summary>Stays on the screen until the next scene. Ends when all built-in content is there.</summary>
    public static IEnumerator Show()
    {
        const float Ready = 0.9f;
        yield return Scenes.Load(SceneSystem.SplashScene);
        // It would go on to the sign-in.
        SceneObject.FindFirst<SplashScene>()?.DestroyComponent();
        SceneLoad last = Scenes.Load(SceneSystem.LoadingScene, activate: false);
        while (last.Progress < Ready)
            yield return null;
    }
}
