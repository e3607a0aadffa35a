namespace Keltro.Popup;

using Keltro.User;
using SlotGame.Popup;

/// <summary>Presents for a player who has come back.</summary>
public class WelcomeBackPopup : PopupBackable
{
    public void Open(List<RewardInfo> rewardInfos)
    {
    }
}
