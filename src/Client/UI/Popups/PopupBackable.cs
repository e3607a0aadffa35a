namespace SlotGame.Popup;

/// <summary>A popup that the back key closes while it is the newest thing that listens to the key.</summary>
public class PopupBackable : PopupBehaviour
{
    public bool allowBackButton = true;

    public virtual bool CanBack() => allowBackButton;

    public virtual void GoBack() => Close();

    protected override void OnEnable() { }

    protected override void OnDisable() { }
}
