namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Util;
using Pelmora.Engine;

/// <summary>Opens a test scene in place of the game's first one, as soon as bundles can be loaded.</summary>
public sealed class TestSceneStart : Component
{
    TestScene scene;

    public static void Begin(TestScene scene)
    {
        TestSceneStart start = new SceneObject("way to the test scene").AddComponent<TestSceneStart>();
        start.SceneObject.KeepAcrossScenes();
        start.scene = scene;
        Func<string, SceneObject?> usual = Scenes.Source;
        Scenes.Source = name => name == scene.Name ? scene.Open() : usual(name);
    }

    protected override void Start() => StartRoutine(Open());

    IEnumerator Open()
    {
        yield return WaitingTitle.Show();
        LoadingScreenSystem.Instance.PreloadAndCaching(_ => { });
        yield return TestSteps.RunOnce(
            [LoadingRequests.AssetFile(), new ABManifestLoadingItem(), new ABLoadingItem(AssetBundleName.COMMON_TEXTURES), new ABLoadingItem(AssetBundleName.COMMON_FONTS)],
            error => Log.Error(error));
        // One popup leads to another, and many of them borrow these, whichever the scene is about.
        yield return TestSteps.RunOnce([TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem(), new VipBonusBadgeLoadingItem()], error => Log.Error(error));
        yield return Scenes.Load(scene.Name);
        SceneObject.Destroy();
    }
}
