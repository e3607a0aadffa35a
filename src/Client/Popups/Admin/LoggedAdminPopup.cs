namespace Keltro.Popup;

/// <summary>A popup of the operator, who learns whether the player has followed it or closed it.</summary>
public abstract class LoggedAdminPopup : BaseAdminPopup
{
    protected const int ButtonExecute = 1, ButtonClose = 2;

    public override void Execute()
    {
        SendLog(ButtonExecute);
        base.Execute();
    }

    public void OnCloseButtonClicked()
    {
        SendLog(ButtonClose);
        Close();
    }

    public override void GoBack() => OnCloseButtonClicked();

    protected abstract void SendLog(int buttonType);
}
