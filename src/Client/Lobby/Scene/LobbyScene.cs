/*
 * Starts the slot lobby with the slots in their latest sort order, records players who return, and
 * allows going back only while no popup is open and the lobby is in Execute and takes touches.
 */
namespace Keltro.Lobby;

using System.Globalization;
using Keltro.User;
using SlotGame.Popup;

/// <summary>The lobby where the player picks a slot.</summary>
public class LobbyScene : BaseLobbyScene
{
    const string KEY_VISITING_DAYS = "visiting_days";

    public LobbyManager lobbyManager;

    public override bool CanBack() =>
        PopupSystem.Instance.Count == 0 && lobbyManager is { Interactable: true, CurrentState: LobbyManager.State.Execute };

    public override void GoBack() => lobbyManager.GoBack();

    protected override void Start()
    {
        base.Start();
        LogLoginDay();
        lobbyManager.Initialize(MyInfo.SlotGame.GetSlotDatas(MyInfo.SlotGame.LatestSort));
    }

    /// <summary>Tells once for each of the two days after the first that the player has come back.</summary>
    static void LogLoginDay()
    {
        if (KeltroPrefs.GetRemoteValue(KEY_VISITING_DAYS, "0") is not { } stored)
            return;
        int days = MyInfo.PlayDays;
        // With "1" stored, a second start on day 1 ends here. Text that isn't a number counts as
        // not logged yet.
        if (int.TryParse(stored, CultureInfo.InvariantCulture, out int logged) && logged == days)
            return;
        // Stored for other days too: day 3 replaces "2", but logs nothing.
        KeltroPrefs.SetRemoteValue(KEY_VISITING_DAYS, days.ToString(CultureInfo.InvariantCulture));
        if (days == 1)
        {
            KeltroGameLog.Attribution.D1login();
            KeltroGameLog.Analytics.D1login();
        }
        else if (days == 2)
        {
            KeltroGameLog.Attribution.D2login();
            KeltroGameLog.Analytics.D2login();
        }
    }
}
