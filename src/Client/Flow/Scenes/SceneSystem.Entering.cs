namespace Keltro.Scene;

using System.Collections;
using Keltro.Effect;
using Pelmora.Engine;

/// <summary>Tells scenes when the player sees them and when he leaves, which isn't when they are made and destroyed.</summary>
partial class SceneSystem
{
    public const string ENTER_SCENE_METHOD = "OnSceneEnter";
    public const string EXIT_SCENE_METHOD = "OnSceneExit";

    /// <summary>The loading screen has gone, and no scene has heard of it yet.</summary>
    static bool broadcastSceneEnter;

    static void OnLoadStartHandler()
    {
        broadcastSceneEnter = false;
        BoradcastSceneExit();
        LoadScene(LoadingScene);
    }

    static void OnLoadEndHandler()
    {
        broadcastSceneEnter = true;
        BoradcastSceneEnter(skipFirstFrame: false);
    }

    static void OnSceneLoaded(string name)
    {
        // What has begun to fly while the loading screen came in would be booked on top of the balances that are read next.
        if (name == LoadingScene)
            EffectSystem.Instance.Clear();
        onSceneLoaded?.Invoke();
        if (broadcastSceneEnter)
            BoradcastSceneEnter(skipFirstFrame: true);
    }

    static void BoradcastSceneEnter(bool skipFirstFrame)
    {
        if (SceneObject.FindFirst<BaseScene>() is not { } scene)
            return;
        broadcastSceneEnter = false;
        if (skipFirstFrame)
            scene.StartRoutine(EnterNextFrame(scene));
        else
            scene.SceneObject.Broadcast(ENTER_SCENE_METHOD);
    }

    static void BoradcastSceneExit() => SceneObject.FindFirst<BaseScene>()?.SceneObject.Broadcast(EXIT_SCENE_METHOD);

    static IEnumerator EnterNextFrame(BaseScene scene)
    {
        yield return null;
        scene.SceneObject.Broadcast(ENTER_SCENE_METHOD);
    }
}
