namespace Keltro.User;

using System.Reflection;
using Nibo;
using Pelmora.Engine;

public delegate void NumericLongDelegate(long value);

/// <summary>
/// The client's one copy of the player's state: the balances themselves, and an item for each feature. The items are
/// made anew when the account changes, so nobody may keep one.
/// </summary>
public static class MyInfo
{
    public const int POSITION_LOBBY_OCEAN = 1;
    public const int POSITION_LOBBY_SLOT = 2;

    static readonly List<IDisposable> subInfoList = [];

    /// <summary>The user id; empty before the login.</summary>
    public static string ID = "";

    /// <summary>Seconds between two looks for other players' great wins; 0 for none.</summary>
    public static float broadcastPollingTime;

    /// <summary>Seconds between two looks for a maintenance.</summary>
    public static float notiCheckPollingTime;

    /// <summary>The time stamp by which the player's last great win is known to the others.</summary>
    public static long myWinNotiTimeStamp;

    public static long registedTimeStmap;

    /// <summary>How often the player has spun, in all games together.</summary>
    public static long spins;

    static long coin;
    static long pearl;
    static long ticket;
    static long level;

    static MyInfo() => World.Beginning += Forget;

    public static event NumericLongDelegate? OnCoinsChanged;

    public static event NumericLongDelegate? OnPearlsChanged;

    public static event NumericLongDelegate? OnTicketsChanged;

    public static event NumericLongDelegate? OnLevelChanged;

    public static MyUpdateInfo UpdateInfo { get; set; } = null!;

    public static MySpinQuest SpinQuest { get; set; } = null!;

    public static MyQuestClam QuestClam { get; set; } = null!;

    public static MyOcean Ocean { get; set; } = null!;

    public static MyOceanBonus OceanBonus { get; set; } = null!;

    public static MyCasinoBonus CasinoBonus { get; set; } = null!;

    public static MyTutorial Tutorial { get; set; } = null!;

    public static MySettings Settings { get; set; } = null!;

    public static MyChallenge Challenge { get; set; } = null!;

    public static MyBooster Booster { get; set; } = null!;

    public static MyProfile Profile { get; set; } = null!;

    public static MyShop Shop { get; set; } = null!;

    public static MyAlarms Alarms { get; set; } = null!;

    public static MyAdsReward AdsReward { get; set; } = null!;

    public static MySlotGame SlotGame { get; set; } = null!;

    public static MyDeal Deal { get; set; } = null!;

    public static MyVipClass VipClass { get; set; } = null!;

    public static MyMissionPassProduct MissionPassProduct { get; set; } = null!;

    public static MyMissionPassLevelProduct MissionPassLevelProduct { get; set; } = null!;

    public static MyDailyMission DailyMission { get; set; } = null!;

    public static MyClamHarvest ClamHarvest { get; set; } = null!;

    public static MyTidorBlitz TidorBlitz { get; set; } = null!;

    public static MyMissionPass MissionPass { get; set; } = null!;

    public static MyRewardsCenter RewardsCenter { get; set; } = null!;

    public static MyPiggyBank PiggyBank { get; set; } = null!;

    public static long Coin
    {
        get => coin;
        set => Set(ref coin, value, OnCoinsChanged);
    }

    public static long Pearl
    {
        get => pearl;
        set => Set(ref pearl, value, OnPearlsChanged);
    }

    public static long Ticket
    {
        get => ticket;
        set => Set(ref ticket, value, OnTicketsChanged);
    }

    public static long Level
    {
        get => level;
        set => Set(ref level, value, OnLevelChanged);
    }

    public static double CurrentXP { get; set; }

    /// <summary>The experience at which the current level began.</summary>
    public static double BaseXP { get; set; }

    /// <summary>The experience at which the next level begins.</summary>
    public static double NextXP { get; set; }

    /// <summary>The device id by which the server knows a guest.</summary>
    public static string UUID { get; set; } = "";

    public static string AssetBundleFileName { get; set; } = "";

    /// <summary>Where the player is: one of the lobbies, else the id of the slot.</summary>
    public static int Position { get; set; }

    /// <summary>How many midnights the account has seen, by the game's own zone.</summary>
    public static int PlayDays =>
        (AppService.ToCST(GlobalTime.Instance.GetTimeStamp()) - AppService.ToCST(registedTimeStmap).Date).Days;

    /// <summary>Makes every item anew and drops all listeners; the balances stay until the server's next word.</summary>
    public static void Initialize()
    {
        Dispose();
        foreach (IDisposable subInfo in subInfoList)
            subInfo.Dispose();
        subInfoList.Clear();
        Position = POSITION_LOBBY_OCEAN;
        UpdateUuid();
        UpdateInfo = CreateSubItem<MyUpdateInfo>();
        SpinQuest = CreateSubItem<MySpinQuest>();
        QuestClam = CreateSubItem<MyQuestClam>();
        Ocean = CreateSubItem<MyOcean>();
        OceanBonus = CreateSubItem<MyOceanBonus>();
        CasinoBonus = CreateSubItem<MyCasinoBonus>();
        Tutorial = CreateSubItem<MyTutorial>();
        Settings = CreateSubItem<MySettings>();
        Challenge = CreateSubItem<MyChallenge>();
        Booster = CreateSubItem<MyBooster>();
        Profile = CreateSubItem<MyProfile>();
        Shop = CreateSubItem<MyShop>();
        Alarms = CreateSubItem<MyAlarms>();
        AdsReward = CreateSubItem<MyAdsReward>();
        SlotGame = CreateSubItem<MySlotGame>();
        Deal = CreateSubItem<MyDeal>();
        VipClass = CreateSubItem<MyVipClass>();
        MissionPassProduct = CreateSubItem<MyMissionPassProduct>();
        MissionPassLevelProduct = CreateSubItem<MyMissionPassLevelProduct>();
        DailyMission = CreateSubItem<MyDailyMission>();
        ClamHarvest = CreateSubItem<MyClamHarvest>();
        TidorBlitz = CreateSubItem<MyTidorBlitz>();
        MissionPass = CreateSubItem<MyMissionPass>();
        RewardsCenter = CreateSubItem<MyRewardsCenter>();
        PiggyBank = CreateSubItem<MyPiggyBank>();
    }

    public static void Dispose()
    {
        OnCoinsChanged = null;
        OnPearlsChanged = null;
        OnTicketsChanged = null;
        OnLevelChanged = null;
    }

    /// <summary>Makes an item that lives until the next <see cref="Initialize"/>.</summary>
    public static T CreateSubItem<T>() where T : IDisposable, new()
    {
        T subInfo = new();
        subInfoList.Add(subInfo);
        return subInfo;
    }

    public static void UpdateUuid() => UUID = Nibo.Device.GetUUID();

    public static void Update(UserData? data)
    {
        if (data is null)
            return;
        Coin = data.coin - CasinoBonus.UnseenPresents(RewardType.coin);
        Pearl = data.pearl - CasinoBonus.UnseenPresents(RewardType.pearl);
        Ticket = data.ticket - CasinoBonus.UnseenPresents(RewardType.ticket);
        spins = data.spins;
        Update(data.level);
        Booster.Update(data);
        Alarms.Update(data);
        VipClass.Update(data.vip_class);
        VipClass.UpdateResetTimeStamp(data.vip_reset_ts);
    }

    public static void Update(LevelData? data)
    {
        if (data is null)
            return;
        Level = data.current;
        CurrentXP = data.xp;
        BaseXP = data.xp_base;
        NextXP = data.next_xp;
    }

    public static void Update(GetAssetFileData? data) => AssetBundleFileName = data?.asset_file ?? "";

    public static void Update(Lobby.SlotListData? data, string order) => SlotGame.Update(order, data);

    public static void Update(TutorialSlotData? data)
    {
        Tutorial.tutorialSlotID = data?.slotid is null or "" or "0" ? MyTutorial.DEFAULT_TUTORIAL_SLOT_ID : data.slotid;
        Tutorial.backToSlotAfterSwimmerTuto = data?.back_to_slot_after_swimmer_tuto == 1;
    }

    static void Set(ref long held, long value, NumericLongDelegate? changed)
    {
        if (held == value)
            return;
        held = value;
        changed.Tell(listener => listener(value));
    }

    static void Forget()
    {
        Dispose();
        subInfoList.Clear();
        ID = UUID = AssetBundleFileName = "";
        broadcastPollingTime = notiCheckPollingTime = 0;
        myWinNotiTimeStamp = registedTimeStmap = spins = 0;
        coin = pearl = ticket = level = 0;
        CurrentXP = BaseXP = NextXP = 0;
        Position = 0;
        foreach (PropertyInfo item in typeof(MyInfo).GetProperties())
            if (item.PropertyType.IsAssignableTo(typeof(IDisposable)))
                item.SetValue(null, null);
    }
}
