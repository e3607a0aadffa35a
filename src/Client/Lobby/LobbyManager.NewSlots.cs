namespace Keltro.Lobby;

using Keltro.Tutorial;
using Keltro.User;
using SlotGame.Popup;

/// <summary>Keeps count of how the player meets new slots.</summary>
partial class LobbyManager
{
    const int EnteredByLobby = 2;

    /// <summary>The slots whose cards came into sight since the last count, and still are.</summary>
    readonly HashSet<string> activeSlotCardIds = [];

    public void OnSlotCardActivationChanged((SlotListView.SlotCardActivationType type, string slotID) card)
    {
        if (card.type == SlotListView.SlotCardActivationType.On)
            activeSlotCardIds.Add(card.slotID);
        else
            activeSlotCardIds.Remove(card.slotID);
    }

    void WatchSlotCards(bool isOn)
    {
        gameLobby.SlotListView.onSlotCardActivationChanged.Remove(OnSlotCardActivationChanged);
        if (isOn)
            gameLobby.SlotListView.onSlotCardActivationChanged.Add(OnSlotCardActivationChanged);
    }

    /// <summary>Cards that rush past wait until the list rests. What has come up behind a popup doesn't count at all.</summary>
    void CountSlotCardViews()
    {
        if (activeSlotCardIds.Count == 0 || TutorialSystem.Instance.IsInPlay || !gameLobby.SlotListView.IsStop())
            return;
        MySlotGame slots = MyInfo.SlotGame;
        foreach (string slotID in activeSlotCardIds)
        {
            if (PopupSystem.Instance.Count > 0 || !slots.CheckAndCreateNewSlotInfo(slotID))
                continue;
            slots.IncreaseNewSlotPosterViewCount(slotID);
            if (slots.GetNewSlotInfo(slotID)!.posterViewCount != 1)
                continue;
            KeltroGameLog.Quenlo.NewSlotPosterFirstView(slotID);
            slots.SaveNewSlotInfoList();
        }
        activeSlotCardIds.Clear();
    }

    void LogNewSlotEnter()
    {
        MySlotGame slots = MyInfo.SlotGame;
        foreach (NewSlotInfo info in slots.GetNewSlotInfoListForValidPopupID(selectedSlotID))
            if (!info.isEnter)
                KeltroGameLog.Quenlo.NewSlotFirstEnter(selectedSlotID, EnteredByLobby, info.popupID, info.popupViewCount, info.posterViewCount);
        slots.SetNewSlotEnter(selectedSlotID);
        slots.SaveNewSlotInfoList();
    }
}
