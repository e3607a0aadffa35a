/*
 * Reports choices made in popups and the outcome of reward ads. Notices and events share
 * Announcement, which hands back an unsent log so that each can add its own items before Send; the
 * two ad reports differ only in their detail ID and share RewardAd. Offers go under the log ID
 * "button" and ads under "reward", not "popup". PopupOffer sends a bonus of "25%" as the number
 * 25, but one that is no whole number, such as "2.5%", as 0.
 */
namespace Keltro;

using System.Globalization;

/// <summary>Reports of what was chosen in popups.</summary>
partial class QuenloLog
{
    public void PopupBackButton(int btnType) => CommonLog("popup", "back_button").Append("btn_type", btnType).Send();

    public void PopupAllowPush(int btnType) => SendWithVip("popup", "allow_push", btnType);

    /// <summary>
    /// The review count goes out as text, straight from KeltroPrefs. A null is turned into empty
    /// text because Append's value may not be null.
    /// </summary>
    public void PopupStar(int btnType) =>
        CommonLog("popup", "star")
            .Append("btn_type", btnType)
            .Append("level", Level)
            .Append("position", Position)
            .Append("review_times", KeltroPrefs.GetRemoteValue("rate_open_cnt", "1") ?? "")
            .Append("vip_point", VipPoint)
            .Append("vip_level", VipLevel)
            .Send();

    /// <param name="packBonus">As it is told to the player, such as "25%".</param>
    public void PopupOffer(string packType, int packID, string packBonus, string productID) =>
        CommonLog("button", "offer_popup")
            .Append("pack_type", packType)
            .Append("pack_id", packID)
            .Append("pack_bonus", ToNumber(packBonus.Replace("%", "")))
            .Append("product_id", productID)
            .Append("position", Position)
            .Append("slotnm", PositionName)
            .Append("vip_point", VipPoint)
            .Append("vip_level", VipLevel)
            .Send();

    /// <param name="executeType">Where the button leads.</param>
    /// <param name="executeDetail">The slot, when it leads to one.</param>
    public void NoticeButton(int buttonType, uint popupID, int executeType, int executeDetail) =>
        Announcement("notice_button", buttonType, executeType, executeDetail).Append("popupID", popupID).Send();

    /// <inheritdoc cref="NoticeButton"/>
    public void EventButton(int buttonType, uint eventID, int executeType, int executeDetail, string winType, long winCount) =>
        Announcement("event_button", buttonType, executeType, executeDetail)
            .Append("win_type", winType)
            .Append("mission", winCount)
            .Append("eventid", eventID)
            .Send();

    public void RewardAdOpen(string startTime, string endTime, int adType, long coinBefore, long coinEarn, long coinAfter) =>
        RewardAd("ad_open", startTime, endTime, adType, coinBefore, coinEarn, coinAfter);

    public void RewardAdPopOpen(string startTime, string endTime, int adType, long coinBefore, long coinEarn, long coinAfter) =>
        RewardAd("ad_pop_open", startTime, endTime, adType, coinBefore, coinEarn, coinAfter);

    /// <summary>
    /// Here "position" says where the button leads, not where the player is as in other reports.
    /// Only when the target is a slot is executeDetail looked up as a slot ID; otherwise "slotnm"
    /// is empty, so the key is there in both cases. The caller has to call Send, or nothing goes
    /// out.
    /// </summary>
    GameLog.Log Announcement(string detailID, int buttonType, int executeType, int executeDetail) =>
        CommonLog("popup", detailID)
            .Append("button_type", buttonType)
            .Append("level", Level)
            .Append("coin_af", Coins)
            .Append("vip_level", VipLevel)
            .Append("position", executeType)
            .Append("slotnm", executeType == (int)TargetToMove.Slot ? GetSlotName(executeDetail) : "");

    /// <summary>
    /// Times and coin amounts are sent as the caller gives them: nothing checks that the coins
    /// before and the coins earned add up to the coins after. Only the level is read from MyInfo.
    /// </summary>
    void RewardAd(string detailID, string startTime, string endTime, int adType, long coinBefore, long coinEarn, long coinAfter) =>
        CommonLog("reward", detailID)
            .Append("start_dt", startTime)
            .Append("end_dt", endTime)
            .Append("ad_type", adType)
            .Append("coin_bf", coinBefore)
            .Append("coin_ch", coinEarn)
            .Append("coin_af", coinAfter)
            .Append("level", Level)
            .Send();
}
