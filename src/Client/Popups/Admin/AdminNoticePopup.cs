/*
 * Shows an operator's notice and, when its target is a slot, keeps the new-slot records in
 * MyInfo.SlotGame up to date. Opening counts a view, and following the notice marks the slot as
 * entered.
 */
namespace Keltro.Popup;

using Keltro.User;

/// <summary>A notice of the operator.</summary>
public class AdminNoticePopup : LoggedAdminPopup
{
    const int EnteredByPopup = 1;

    AdminNoticeData data = new();

    bool IsAboutSlot => data.target1 == (int)TargetToMove.Slot;

    string SlotID => $"{data.target2}";

    public void Open(AdminNoticeData data, Action<bool>? onExecute, Action<bool>? onComplete)
    {
        this.data = data;
        Open(data.ver, data.btn, data.img, data.is_time_remaining_visible, data.end_ts, onExecute, onComplete);
        if (!IsAboutSlot)
            return;
        MyInfo.SlotGame.IncreaseNewSlotPopupViewCount((int)data.id, SlotID);
        // The view has just been counted, so 1 means the first one. With another count or no
        // record, the log entry and the save below are left out.
        if (MyInfo.SlotGame.GetNewSlotInfo((int)data.id) is not { popupViewCount: 1 } first)
            return;
        KeltroGameLog.Quenlo.NewSlotPopupFirstView(first.popupID, first.slotID);
        MyInfo.SlotGame.SaveNewSlotInfoList();
    }

    protected override void SendLog(int buttonType)
    {
        KeltroGameLog.Quenlo.NoticeButton(buttonType, data.id, data.target1, data.target2);
        if (buttonType != ButtonExecute || !IsAboutSlot)
            return;
        // Comes before SetNewSlotEnter, because only records not yet marked as entered are logged,
        // each with its own view counts.
        foreach (NewSlotInfo info in MyInfo.SlotGame.GetNewSlotInfoListForValidPopupID(SlotID).Where(info => !info.isEnter))
            KeltroGameLog.Quenlo.NewSlotFirstEnter(SlotID, EnteredByPopup, info.popupID, info.popupViewCount, info.posterViewCount);
        MyInfo.SlotGame.SetNewSlotEnter(SlotID);
        MyInfo.SlotGame.SaveNewSlotInfoList();
    }
}
