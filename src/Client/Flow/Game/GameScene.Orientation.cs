namespace Keltro.Game;

using SlotGame;
using SlotGame.Popup;
using Orientation = SlotGame.ScreenSystem.Orientation;

/// <summary>Some popups lie flat or stand upright whatever the machine does; the screen turns for them, and back.</summary>
partial class GameScene
{
    /// <summary>How the screen was before each of them.</summary>
    readonly Dictionary<PopupBehaviour, Orientation> lastOrientations = [];

    void OnPopupOpen(PopupBehaviour popup)
    {
        Orientation current = ScreenSystem.Instance.CurrentOrienation;
        Orientation needed = popup.orientation switch
        {
            PopupOrientationType.LandscapeOnly => Orientation.Landscape,
            PopupOrientationType.PortraitOnly => Orientation.Portrait,
            _ => current,
        };
        if (needed == current)
            return;
        lastOrientations[popup] = current;
        Turn(needed);
    }

    void OnPopupClose(PopupBehaviour popup)
    {
        if (lastOrientations.Remove(popup, out Orientation before))
            Turn(before);
    }

    static void Turn(Orientation orientation)
    {
        if (orientation == Orientation.Landscape)
            ScreenSystem.Instance.SetLandscape();
        else if (orientation == Orientation.Portrait)
            ScreenSystem.Instance.SetPortrait();
    }
}
