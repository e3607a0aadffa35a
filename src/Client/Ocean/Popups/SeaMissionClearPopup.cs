namespace Keltro.Popup;

using SlotGame;
using SlotGame.Popup;

/// <summary>Celebrates the star of a finished chapter.</summary>
public class SeaMissionClearPopup : PopupBehaviour
{
    public VisibleToggle titleVisibleToggle;

    public void Initialize(int starCount) => titleVisibleToggle.TurnOnByIndexInMultiple(starCount - 1);
}
