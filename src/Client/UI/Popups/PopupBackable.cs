namespace SlotGame.Popup;

/// <summary>A popup that the back key closes.</summary>
public class PopupBackable : PopupBehaviour
{
    public bool allowBackButton = true;

    public virtual bool CanBack() => allowBackButton;

    public virtual void GoBack() => Close();
}
