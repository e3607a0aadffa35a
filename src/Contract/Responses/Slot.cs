/*
 * Carries the replies of the slot machines: the list, entering, betting, spinning, choices and
 * quest claims. A spin reply brings the machine's result together with quests, level, news and
 * piggy bank, so one exchange can update many parts of the client. Replies marked IMissionNews
 * take part in the rule that only mission progress newer in whole seconds is accepted.
 */
namespace Keltro.Net.Client;

using SlotGame.Machine;

/// <summary>Answers "slot_list".</summary>
public class SlotListResponse : ClientResponse
{
    public Lobby.SlotListData? data;
}

/// <summary>Answers "enter".</summary>
public class GameEnterResponse : GameResponse
{
    public EnterData? data;
    public SpinQuestData? spin_quest;
    public DailyMissionData? daily_quest;
    public QuestClamData? quest_clam;
    public ChallengeData? challenge;
    /// <summary>
    /// Holds just curr, all and an index, not the mission itself; its text and rewards are in
    /// TidorBlitzMissionData.
    /// </summary>
    public TidorBlitzMissionSpinData? tidor_blitz_mission;
}

/// <summary>Answers "bet".</summary>
public class GameBetResponse : GameResponse
{
    public BetData? data;
}

/// <summary>Answers "spin".</summary>
public class GameSpinResponse : GameResponse, IMissionNews
{
    public SpinData? data;
    public SpinQuestData? spin_quest;
    public DailyMissionData? daily_quest;
    public TidorBlitzMissionSpinData? tidor_blitz_mission;
    public QuestClamData? quest_clam;
    /// <summary>
    /// The same record as in UserData; its growth can be null, and GrowthData.IsValid needs at
    /// least one count above 0.
    /// </summary>
    public LevelData? level;
    public ChallengeData? challenge;
    /// <summary>
    /// Gives only the time of the newest great win; the wins themselves come as NotiData in
    /// NotiResponse.
    /// </summary>
    public SpinNotiData? noti;
    /// <summary>
    /// LevelData has a random_bonus too, so a spin reply has two places where one can arrive.
    /// </summary>
    public RandomBonusData? random_bonus;
    public PiggyBankStateData? piggy_bank;
}

/// <summary>Answers "choice".</summary>
public class GameChoiceResponse : GameResponse, IMissionNews
{
    public ChoiceData? data;
    public DailyMissionData? daily_quest;
    public TidorBlitzMissionSpinData? tidor_blitz_mission;
}

/// <summary>Answers "special".</summary>
public class GameSpecialResponse : GameResponse, IMissionNews
{
    public SpecialData? data;
    public DailyMissionData? daily_quest;
    public TidorBlitzMissionSpinData? tidor_blitz_mission;
}

/// <summary>Answers "win_event".</summary>
public class WinEventResponse : ClientResponse, IMissionNews
{
    public DailyMissionData? daily_quest;
    public TidorBlitzMissionSpinData? tidor_blitz_mission;
}

/// <summary>Answers "check_bet".</summary>
public class CheckBetResponse : ClientResponse
{
    public CheckBetData? data;
}

/// <summary>Answers "spin_quest_claim".</summary>
public class CollectSpinQuestResponse : ClientResponse
{
    /// <summary>
    /// Describes the next quest in full, with its rewards and step.
    /// </summary>
    public SpinQuestCollectData? data;
}

/// <summary>Answers "quest_claim".</summary>
public class QuestClamCollectResponse : ClientResponse
{
    /// <summary>
    /// Names only the next mission and its goal, without the next rewards that SpinQuestCollectData
    /// has.
    /// </summary>
    public QuestClamCollectData? data;
}
