namespace Keltro.Lobby;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The menus of the aquarium.</summary>
public class OceanLobby : Component
{
    public void Show(bool animation)
    {
    }

    public void OpenGame() => Keltro.Scene.SceneSystem.LoadLobby();

    public void OpenFishStoreInTutorial(FishStorePopupTabIndex tab) => Popups.FishStore(tab, true).Async().Cache();

    public PopupObject<StoryMapPopup> OpenOcean(int chapterIndex) =>
        Popups.StoryMap(chapterIndex, null, null, null).Async().Cache();
}
