namespace Keltro.Lobby;

using Keltro.User;
using Pelmora.Engine;

/// <summary>Shown while there is nothing to promote; it leads to the machine that newcomers begin with.</summary>
public sealed class LobbyRollingBannerSlotItem : LobbyRollingBannerBaseItem
{
    public override void OnClick()
    {
        base.OnClick();
        if (!string.IsNullOrEmpty(MyInfo.Tutorial.tutorialSlotID))
            SceneObject.FindFirst<LobbyManager>()?.PlayGame(MyInfo.Tutorial.tutorialSlotID);
    }

    public override bool IsValid() => isValid;
}
