namespace Keltro.User;

/// <summary>Which mission pass the player has, and which are on sale.</summary>
public class MyMissionPassProduct : IDisposable
{
    const float ValueOfPass = 1000;

    MissionPassProductType latestPurchasedPass;
    bool initOnce;

    public MissionPassProductType PrevState { get; private set; }

    public MissionPassProductType State { get; private set; }

    public HashSet<MissionPassProductType> PurchasedPass { get; } = [];

    public List<MissionPassProductInfo> VisibleInfos { get; } = [];

    /// <summary>How many times its price the pass is worth.</summary>
    public int UptoValue { get; private set; }

    public bool HasPurchasedPass => IsStateAbove(MissionPassProductType.MissionPass);

    public bool HasMissionPassOrBoostPass => State is MissionPassProductType.MissionPass or MissionPassProductType.BoostPass;

    public void Update(MissionPassData? data)
    {
        if (data is null)
            return;
        MissionPassBuyItemData? buy = data.buy;
        PrevState = State;
        State = buy switch
        {
            { superpass: true } => MissionPassProductType.SuperPass,
            { boostpass: true } => MissionPassProductType.BoostPass,
            { missionpass: true } => MissionPassProductType.MissionPass,
            _ => MissionPassProductType.FreePass,
        };
        UpdatePrevStateOnce();
        if (State > PrevState)
            latestPurchasedPass = State;

        PurchasedPass.Clear();
        if (HasPurchasedPass)
            PurchasedPass.Add(State);
        UptoValue = buy?.missionpass_price > 0 ? (int)(ValueOfPass / buy.missionpass_price) : 0;
        VisibleInfos.Clear();
        VisibleInfos.AddRange((buy?.items ?? []).Select(item => new MissionPassProductInfo(item)));
    }

    /// <summary>What the player had when the game began is no purchase.</summary>
    public void UpdatePrevStateOnce()
    {
        if (!initOnce)
            PrevState = State;
        initOnce = true;
    }

    public bool IsState(MissionPassProductType type) => State == type;

    /// <summary>Whether the player's pass is that one or includes it.</summary>
    public bool IsStateAbove(MissionPassProductType type) => State >= type;

    public MissionPassProductInfo? GetFirstInfo() => VisibleInfos.FirstOrDefault();

    /// <summary>Tells once which pass was bought.</summary>
    public MissionPassProductType ConsumeLatestPurchasedPass()
    {
        MissionPassProductType consumed = latestPurchasedPass;
        latestPurchasedPass = MissionPassProductType.FreePass;
        return consumed;
    }

    /// <summary>The better passes turn mission points into boosted ones.</summary>
    public RewardType RewardFilter(RewardType rewardType) =>
        rewardType == RewardType.mp_point && IsStateAbove(MissionPassProductType.BoostPass) ? RewardType.mp_point_boost : rewardType;

    public void Dispose()
    {
    }
}
