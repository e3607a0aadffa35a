/*
 * Sends a click to the store when no popup image is set and otherwise shows the update popup;
 * IsValid holds without a condition.
 */
namespace Keltro.Lobby;

using Keltro.User;

public sealed class LobbyRollingBannerUpdateItem : LobbyRollingBannerBaseItem
{
    public override void OnClick()
    {
        base.OnClick();
        if (string.IsNullOrEmpty(MyInfo.UpdateInfo.PopupImageURL))
            AppService.OpenStore();
        else
            StartRoutine(AdminNewUpdateSystem.Instance.ShowSingle());
    }

    public override bool IsValid() => true;
}
