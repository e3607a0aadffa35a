/*
 * Keeps the operator's notices and shows those that belong to a place: ocean, lobby or slot.
 * SetData stores the list, the three Show methods for places go through ShowPlacementNotice, and
 * FindDatas picks what is due. shownPlacements remembers which places had their turn until
 * Initialize or one of the Clear methods forgets it. The player's own refusals are kept apart in
 * toggled, which outlasts the visit. Each way of showing ends in the private Show, whose returned
 * object tells when the popups are done.
 */
namespace Keltro;

using Keltro.Popup;
using Keltro.User;
using Nibo;
using SlotGame;
using SlotGame.CustomYield;

/// <summary>The operator's notices, each shown once a visit at its place.</summary>
public class AdminNoticeSystem : SceneSingleton<AdminNoticeSystem>
{
    const string KEY_TOGGLED_LIST = "k_ntc_tg_l";

    readonly WaitForComplete waitForComplete = new();
    readonly DontShowSetting toggled = new(KEY_TOGGLED_LIST);

    /// <summary>The places whose notices have been shown in this visit.</summary>
    readonly HashSet<PlacementType> shownPlacements = [];
    AdminNoticeData[] dataList = [];

    public enum PlacementType
    {
        Ocean = 1,
        Lobby = 2,
        Slot = 3,
    }

    public bool HasData => dataList.Length > 0;

    /// <summary>Samples for developers' scenes.</summary>
    public static AdminNoticeData[] CreateTestDatas()
    {
        // Each sample ends a day after it is made. The detail matters for a slot target, where
        // SetData turns it into the slot's ID.
        static AdminNoticeData sample(uint id, PlacementType place, TargetToMove target, int detail = 0) => new()
        {
            id = id,
            pos = (int)place,
            target1 = (int)target,
            target2 = detail,
            btn = "GO",
            img = $"{Net.ServerSettings.Current.GameServer}/pictures/notice-shop.png",
            end_ts = GlobalTime.Instance.GetTimeStamp() + (long)TimeSpan.FromDays(1).TotalSeconds,
            is_popup_visible = true,
        };
        return
        [
            sample(1, PlacementType.Ocean, TargetToMove.Shop), sample(2, PlacementType.Ocean, TargetToMove.Grow), sample(3, PlacementType.Ocean, TargetToMove.None),
            sample(10, PlacementType.Slot, TargetToMove.Shop), sample(11, PlacementType.Slot, TargetToMove.None),
            sample(101, PlacementType.Lobby, TargetToMove.Inbox), sample(100, PlacementType.Lobby, TargetToMove.Slot, 1042),
        ];
    }

    /// <summary>
    /// Starts a new visit: every place may show its notices again, while the list and the refusals
    /// stay.
    /// </summary>
    public void Initialize() => shownPlacements.Clear();

    public void SetData(AdminNoticeData[]? datas)
    {
        AdminNoticeData[] told = [.. (datas ?? []).OfType<AdminNoticeData>()];
        foreach (AdminNoticeData data in told)
            if (data.target1 == (int)TargetToMove.Slot)
                MyInfo.SlotGame.CheckAndCreateNewSlotInfo((int)data.id, $"{data.target2}");
        // A pos outside PlacementType, such as 4, matches no place and is dropped.
        dataList = [.. told.Where(data => Enum.IsDefined((PlacementType)data.pos))];
        toggled.Load();
    }

    public List<AdminNoticeData> GetAllDatas() => [.. dataList];

    /// <summary>Whether the notice holds now.</summary>
    public bool IsValidData(AdminNoticeData? data) => NoticeSequence.IsRunning(data);

    /// <summary>Their times don't count here: what the server lists is current.</summary>
    public List<AdminNoticeData> FindDatas(PlacementType placement, bool ignoreDontShow, bool ignoreFlag) => IsDue(placement, ignoreFlag)
        ? [.. dataList.Where(data => data.pos == (int)placement && (ignoreDontShow || !toggled.Hides(data.id)) && data.is_popup_visible)]
        : [];

    public WaitForComplete ShowOceanNotice(bool ignoreDontShow, bool ignoreFlag, Action? onComplete) =>
        ShowPlacementNotice(PlacementType.Ocean, ignoreDontShow, ignoreFlag, onComplete);

    public WaitForComplete ShowLobbyNotice(bool ignoreDontShow, bool ignoreFlag, Action? onComplete) =>
        ShowPlacementNotice(PlacementType.Lobby, ignoreDontShow, ignoreFlag, onComplete);

    public WaitForComplete ShowSlotNotice(bool ignoreDontShow, bool ignoreFlag, Action? onComplete) =>
        ShowPlacementNotice(PlacementType.Slot, ignoreDontShow, ignoreFlag, onComplete);

    /// <summary>
    /// Shows the notice whatever its flags, place or refusals, and doesn't mark the place as shown.
    /// </summary>
    public WaitForComplete ShowSingleNotice(AdminNoticeData data) => Show([data], null);

    public void ClearOceanFlag() => shownPlacements.Remove(PlacementType.Ocean);

    public void ClearLobbyFlag() => shownPlacements.Remove(PlacementType.Lobby);

    public void ClearSlotFlag() => shownPlacements.Remove(PlacementType.Slot);

    /// <summary>
    /// ignoreFlag lets a place show again although it had its turn; ignoreDontShow is separate and
    /// concerns the player's refusals.
    /// </summary>
    bool IsDue(PlacementType placement, bool ignoreFlag) => ignoreFlag || !shownPlacements.Contains(placement);

    WaitForComplete ShowPlacementNotice(PlacementType placement, bool ignoreDontShow, bool ignoreFlag, Action? onComplete)
    {
        // Picked before the place is marked, because IsDue would otherwise find the mark and
        // return nothing. The copy is final here, so the mark can't change it.
        AdminNoticeData[] datas = [.. FindDatas(placement, ignoreDontShow, ignoreFlag)];
        // While no notices have been set the place isn't marked, so a call that comes too early
        // doesn't use up its turn. With a list, it is marked even if none of it belongs to this
        // place.
        if (HasData)
            shownPlacements.Add(placement);
        return Show(datas, onComplete);
    }

    WaitForComplete Show(AdminNoticeData[] datas, Action? onComplete)
    {
        // The caller's callback runs before the wait is released, so whoever waits finds its
        // effects in place.
        void finish()
        {
            onComplete?.Invoke();
            waitForComplete.Done();
        }
        // Must precede both branches, since an empty list finishes before this method returns.
        waitForComplete.Ready();

        // The lobby asks in every frame.
        if (datas.Length == 0)
            finish();
        else
            StartRoutine(NoticeSequence.Show(datas, (data, onExecute, onClose) => Popups.AdminNotice(data, onExecute, onClose).WaitForClose(), toggled, finish));
        return waitForComplete;
    }
}
