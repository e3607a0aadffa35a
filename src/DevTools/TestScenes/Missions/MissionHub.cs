namespace Pelmora.DevTools;

using Keltro.Popup;
using SlotGame.Popup;

public static class MissionHub
{
    /// <summary>Opens the hub on a tab, with the answers that the fake requester holds.</summary>
    public static PopupObject<MissionPassPopup> OpenAsFake(MissionPassPopupTab tab, bool interactable = true)
    {
        PopupObject<MissionPassPopup>? hub = null;
        return hub = Popups.MissionPass(tab, true, interactable, () => hub!.GetPopup()!.RunAsFake = true).Async().Cache();
    }
}
