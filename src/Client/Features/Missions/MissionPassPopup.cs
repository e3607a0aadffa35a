namespace Keltro.Popup;

using System.Collections;
using SlotGame.Popup;

/// <summary>The mission hub with its four tabs.</summary>
public class MissionPassPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    public void Open(MissionPassPopupTab tab, bool openingSync, bool interactable)
    {
    }

    /// <summary>Shows what has changed on a tab, loads the missions again and closes the hub.</summary>
    public IEnumerator UpdateProgressiveContent(MissionPassPopupTab tab, UpdateSpecificContentType contentType)
    {
        yield break;
    }
}
