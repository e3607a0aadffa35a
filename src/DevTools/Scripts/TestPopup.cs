/*
 * Lays out a scene with a hidden panel and a button, and loads the fish at the start while the
 * loading indicator is up. Open shows the panel whenever the button is pressed, whether or not the
 * loading has ended.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Pelmora.Content;
using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>Loads the fish behind the loading indicator, for a popup that shows some and lies in the scene.</summary>
public sealed class TestPopup : Component
{
    public static readonly TestScene Layout = TestScene.Of<TestPopup>("Loads the fish, and shows a popup that lies in the scene", (scene, desk) =>
    {
        Image panel = desk.Stage.Picture(Art.Panel(), 560, 160).At(0, -220).Hidden();
        panel.Label("THE FISH ARE LOADED");
        scene.target = panel.SceneObject;
        desk.Button("OPEN", scene.Open);
    }) with
    { OpensPopups = false };

    public SceneObject target;

    public void Open() => target.SetActive(true);

    protected override void Start() => StartRoutine(LoadFish());

    static IEnumerator LoadFish()
    {
        Popups.ShowLoading(true);
        // Yielding the load keeps the indicator up until the load has ended.
        yield return new ABFishLoadingItem().Load(null, _ => { });
        Popups.HideLoading();
    }
}
