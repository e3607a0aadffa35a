/*
 * Builds reports from the caller's arguments and the player's present state. CommonLog takes a log
 * from GameLog's pool and puts the uid in it, the public methods append their items in the order
 * in which they are sent, and Send hands the log over and returns it to the pool when its callback
 * runs. The static properties read MyInfo afresh at each use, so a report shows the state at the
 * time it was built. GetSlotName and ToNumber fall back to empty text and 0, so an unknown slot
 * doesn't stop a report.
 */
namespace Keltro;

using System.Globalization;
using Keltro.User;
using SlotGame;

/// <summary>
/// One report for each thing that players do and somebody wants to know. The screens decide when; names and order of
/// the keys belong to the service that reads them.
/// </summary>
public partial class QuenloLog
{
    static string UserID => MyInfo.ID;

    static int Position => MyInfo.Position;

    static long Level => MyInfo.Level;

    static long Coins => MyInfo.Coin;

    static long VipPoint => MyInfo.VipClass.Xp;

    static int VipLevel => (int)MyInfo.VipClass.Type;

    static string CurrentSlot => MyInfo.SlotGame.currentSlotID;

    /// <summary>
    /// Outside the two lobbies the position is taken as a slot's ID and looked up; a value that
    /// matches no slot gives empty text.
    /// </summary>
    static string PositionName => Position switch
    {
        MyInfo.POSITION_LOBBY_OCEAN => "sea",
        MyInfo.POSITION_LOBBY_SLOT => "lobby",
        _ => GetSlotName(Position),
    };

    /// <summary>
    /// The first step of a report. An ID such as "12345" goes out as the number 12345, and one that
    /// can't be read as a number goes out as 0. Whoever calls this should end with Send or Abort,
    /// since those return the log to the pool.
    /// </summary>
    public GameLog.Log CommonLog(string logID, string detailID) =>
        GameLog.New(logID, detailID)
            .Append("uid", long.TryParse(UserID, CultureInfo.InvariantCulture, out long id) ? id : 0);

    public void AccountJoin() => CommonLog("account", "join").Send();

    public void AccountLink(string startTime, int startType, string endTime, int endType, int endResult) =>
        CommonLog("account", "link")
            .Append("start_dt", startTime)
            .Append("start_type", startType)
            .Append("end_dt", endTime)
            .Append("end_type", endType)
            .Append("end_result", endResult)
            .Send();

    public void AccountNameEdit() => CommonLog("account", "name_edit").Append("now", AppService.Now()).Send();

    public void AccountProfileSave() => CommonLog("account", "profile_save").Append("now", AppService.Now()).Send();

    public void AccountProfileEdit() => CommonLog("account", "profile_edit").Append("now", AppService.Now()).Send();

    public void SystemOption() => SystemOption(-1, 0);

    public void SystemOption(int optionType, int value) =>
        CommonLog("system", "option")
            .Append("option_type", optionType)
            .Append("option_value", value)
            .Append("position", Position)
            .Append("slotnm", PositionName)
            .Send();

    public void TutorialStep(int stepID) => CommonLog("tutorial", "step").Append("tutorial_step", stepID).Send();

    public void TutorialSeaStep(int stepID) => CommonLog("tutorial", "sea_step").Append("tutorial_sea_step", stepID).Send();

    /// <param name="uri">What was loaded.</param>
    public void ResourcesDownload(string uri, float elapsedTime, string state) =>
        CommonLog("resources", "resources_download")
            .Append("path", uri)
            .Append("sec", elapsedTime)
            .Append("state", state)
            .Append("slotnm", PositionName)
            .Append("position", Position)
            .Send();

    public void PushTracking(int id) =>
        CommonLog("push", "push_tracking")
            .Append("push_id", id)
            .Append("level", Level)
            .Append("vip_point", VipPoint)
            .Append("vip_level", VipLevel)
            .Send();

    /// <summary>
    /// Empty both while the preset list is null and when it has no such slot.
    /// </summary>
    static string GetSlotName(int slotID) => MyInfo.SlotGame.SlotPresetList?.Find(slotID)?.name ?? "";

    static string GetSlotName(string slotID) => GetSlotName(ToNumber(slotID));

    /// <summary>
    /// Gives 0 for "12a", for empty text and for a number beyond int, so the result doesn't tell a
    /// real 0 from unreadable text.
    /// </summary>
    static int ToNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
