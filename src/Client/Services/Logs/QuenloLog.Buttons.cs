/*
 * Builds reports of button presses from the caller's arguments and the player's state in MyInfo,
 * read when the report is built. A report starts with CommonLog, which adds the uid, and ends with
 * Send, after which the log goes back to the pool and must not be touched. Menus that need only
 * type and level share Button; those that also tell place and VIP standing share SendWithVip.
 */
namespace Keltro;

using Keltro.Lobby;
using Keltro.User;

/// <summary>Reports of pressed buttons.</summary>
partial class QuenloLog
{
    public void ButtonInbox(int btnType) => Button("inbox", btnType);

    public void ButtonLobbyMenu(int btnType) => Button("lobby_menu", btnType);

    public void ButtonSeaMenu(int btnType) => Button("sea_menu", btnType);

    public void ButtonInventory(int btnType) => Button("inventory", btnType);

    public void ButtonCasinoLobby(int btnType) => Button("casino_lobby", btnType);

    public void ButtonSeaDetails(int btnType) =>
        CommonLog("button", "sea_details")
            .Append("btn_type", btnType)
            .Append("level", Level)
            .Append("sea_id", MyInfo.Ocean.CurrentSeaID)
            .Send();

    /// <summary>
    /// The slot ID goes out as the text that MyInfo holds, and the name is empty when no preset
    /// matches it.
    /// </summary>
    public void ButtonSlot(int btnType) =>
        CommonLog("button", "slot")
            .Append("btn_type", btnType)
            .Append("slotid", CurrentSlot)
            .Append("slotnm", GetSlotName(CurrentSlot))
            .Append("level", Level)
            .Append("vip_point", VipPoint)
            .Append("vip_level", VipLevel)
            .Send();

    public void ButtonFishInfo(int fishID) => CommonLog("button", "fish_info").Append("fish_id", fishID).Send();

    public void ButtonFishStore(int btnType, int itemID) =>
        CommonLog("button", "fish_store")
            .Append("btn_type", btnType)
            .Append("level", Level)
            .Append("sea_id", MyInfo.Ocean.CurrentSeaID)
            .Append("item_id", itemID)
            .Send();

    public void ButtonMissionPass(int btnType) => SendWithVip("button", "mission_pass", btnType);

    public void ButtonMissionPassBuy(int btnType) => SendWithVip("button", "mission_pass_buy", btnType);

    public void RollingBannerClick(LobbyRollingBannerType location)
    {
        // Append overwrites: the uid that CommonLog set as a number becomes the text of the ID,
        // but keeps its place in front.
        GameLog.Log log = CommonLog("button", "rolling_touch")
            .Append("uid", UserID)
            .Append("level", Level)
            .Append("location", location.ToString())
            .Append("vip_level_bf", VipLevel)
            .Append("coin_af", Coins);
        // Only this kind of banner gets the two slot items. They must be added before Send, as the
        // log may serve another report afterwards.
        if (location == LobbyRollingBannerType.Slot)
        {
            // An ID that can't be read as a number becomes 0.
            int slotID = ToNumber(MyInfo.Tutorial.tutorialSlotID);
            log.Append("slotnm", GetSlotName(slotID)).Append("slotid", slotID);
        }
        log.Send();
    }

    void Button(string detailID, int btnType) =>
        CommonLog("button", detailID).Append("btn_type", btnType).Append("level", Level).Send();

    /// <summary>
    /// The log ID is a parameter because PopupAllowPush uses this for "popup" as well.
    /// </summary>
    void SendWithVip(string logID, string detailID, int btnType) =>
        CommonLog(logID, detailID)
            .Append("btn_type", btnType)
            .Append("level", Level)
            .Append("position", Position)
            .Append("vip_point", VipPoint)
            .Append("vip_level", VipLevel)
            .Send();
}
