namespace Keltro;

using System.Collections;
using Keltro.Popup;
using Keltro.User;
using SlotGame;

/// <summary>Asks the player to get a newer version of the game.</summary>
public class AdminNewUpdateSystem : SceneSingleton<AdminNewUpdateSystem>
{
    static MyUpdateInfo Info => MyInfo.UpdateInfo;

    static bool IsForced => Info.State == MyUpdateInfo.UpdateState.Force;

    public bool IsRecommendation => Info.State == MyUpdateInfo.UpdateState.Recommendation;

    /// <summary>Ends at once when the player's version isn't in that state.</summary>
    public IEnumerator Show(MyUpdateInfo.UpdateState targetState)
    {
        if (Info.State == targetState && (IsForced || (IsRecommendation && Info.IsPopupVisible)))
            yield return ShowSingle();
    }

    public IEnumerator ShowSingle()
    {
        if (!string.IsNullOrEmpty(Info.PopupImageURL))
            yield return Popups.AppUpdate(IsForced, Info.PopupImageURL).WaitForClose();
    }
}
