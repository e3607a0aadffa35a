namespace SlotGame.Popup;

/// <summary>A popup that the back key closes while it is the newest thing that listens to the key.</summary>
public class PopupBackable : PopupBehaviour, IBackable
{
    public bool allowBackButton = true;

    string IBackable.name => Name;

    public virtual bool CanBack() => allowBackButton;

    public virtual void GoBack() => Close();

    protected override void OnEnable() => BackButtonSystem.Instance.Add(this);

    protected override void OnDisable() => BackButtonSystem.Instance.Remove(this);
}
