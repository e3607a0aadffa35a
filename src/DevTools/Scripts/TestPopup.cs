namespace Keltro.Lobby;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>Loads the fish behind the loading indicator, for a popup that shows some and lies in the scene.</summary>
public sealed class TestPopup : Component
{
    public SceneObject target;

    public void Open() => target.SetActive(true);

    protected override void Start() => StartRoutine(LoadFish());

    static IEnumerator LoadFish()
    {
        Popups.ShowLoading(true);
        yield return new ABFishLoadingItem().Load(null, _ => { });
        Popups.HideLoading();
    }
}
