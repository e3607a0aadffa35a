/*
 * Reports all-in bets, the first sight and first entry of new slots, and visits to the TidorBlitz
 * event. The methods don't check that something happens for the first time; they send at every
 * call, so callers have to keep count. TidorBlitz begins the event reports with the items they
 * share and leaves sending to its callers.
 */
namespace Keltro;

using Keltro.User;

/// <summary>Reports of what happens around slots.</summary>
partial class QuenloLog
{
    /// <summary>
    /// The balance is read at the moment of the call, so it depends on the caller whether the bet
    /// has already been taken off.
    /// </summary>
    public void SlotAllIn(long totalBet) =>
        CommonLog("slot", "all_in")
            .Append("coin_af", Coins)
            .Append("bet_ch", totalBet)
            .Append("slotid", CurrentSlot)
            .Append("slotnm", GetSlotName(CurrentSlot))
            .Append("level", Level)
            .Send();

    /// <summary>
    /// The slot ID goes out as given, while the name is looked up by its number. Text that is no
    /// number is looked up as 0.
    /// </summary>
    public void NewSlotPopupFirstView(int popupID, string slotID) =>
        CommonLog("popup", "new_slot_popup_first_view")
            .Append("popupid", popupID)
            .Append("level", Level)
            .Append("coin_af", Coins)
            .Append("vip_level", VipLevel)
            .Append("slotid", slotID)
            .Append("slotnm", GetSlotName(slotID))
            .Send();

    public void NewSlotPosterFirstView(string slotID) =>
        CommonLog("poster", "new_slot_poster_first_view")
            .Append("level", Level)
            .Append("coin_af", Coins)
            .Append("vip_level", VipLevel)
            .Append("slotid", slotID)
            .Append("slotnm", GetSlotName(slotID))
            .Send();

    /// <summary>
    /// The popup and both view counts are the caller's; nothing here ties them to the first-view
    /// reports above.
    /// </summary>
    public void NewSlotFirstEnter(string slotID, int enterType, int popupID, int popupViewCount, int posterViewCount) =>
        CommonLog("slot", "new_slot_first_enter")
            .Append("slotid", slotID)
            .Append("slotnm", GetSlotName(slotID))
            .Append("enter_type", enterType)
            .Append("popupid", popupID)
            .Append("slot_popup_view_count", popupViewCount)
            .Append("poster_view_count", posterViewCount)
            .Append("vip_level", VipLevel)
            .Append("level", Level)
            .Append("coin_af", Coins)
            .Send();

    public void TidorBlitzTab() =>
        TidorBlitz("tidorblitz_visit").Append("vip_level", VipLevel).Append("coin_af", Coins).Send();

    /// <summary>
    /// The slot ID is sent as a number here, but as text in the new-slot reports.
    /// </summary>
    public void TidorBlitzGo(int slotID, int slotOrder, int difficulty, string mission) =>
        TidorBlitz("tidorblitz_go")
            .Append("slotnm", GetSlotName(slotID))
            .Append("slot_order", slotOrder)
            .Append("difficulty", difficulty)
            .Append("mission_contents", mission)
            .Append("slotid", slotID)
            .Send();

    /// <summary>
    /// Replaces the numeric uid from CommonLog with the ID as text, which keeps its place in front.
    /// The caller adds what else it needs and must call Send.
    /// </summary>
    GameLog.Log TidorBlitz(string detailID) =>
        CommonLog("systemevent", detailID)
            .Append("uid", UserID)
            .Append("level", Level)
            .Append("season", MyInfo.TidorBlitz.Season)
            .Append("day", MyInfo.TidorBlitz.Day);
}
