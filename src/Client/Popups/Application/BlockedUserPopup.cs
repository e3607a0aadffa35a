namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Tells a player that the account is blocked. There is no way on from here but out of the game.</summary>
public class BlockedUserPopup : PopupBackable
{
    public Text textVersion;
    public Text textUserID;

    public void Initialize()
    {
        textVersion.Content = $"VERSION: {AppService.GetAppVersion()}";
        textUserID.Content = $"USER ID: {MyInfo.ID}";
    }

    public void CopyUserID() => MyInfo.ID.CopyToClipboard();

    public void SendEmailOpenURL() => AppService.SendEmailToSupport("");

    public override void GoBack()
    {
        if (!PopupSystem.Instance.IsOpen<ExitAppPopup>())
            Popups.ExitApp();
    }

    /// <summary>The scenes, which listen to the key otherwise, don't while the game loads.</summary>
    protected override void Update()
    {
        if (Input.WasBackPressed)
            BackButtonSystem.Instance.Back();
    }
}
