namespace Keltro.User;

/// <summary>Goals that come with levels: one opens the news of great wins, the other a new sea.</summary>
public class MyChallenge : IDisposable
{
    readonly Dictionary<ChallengeType, ChallengeInfo> infos = [];

    public delegate void ChangeDelegate(ChallengeType type, State state);

    public event ChangeDelegate? onChange;

    public enum ChallengeType
    {
        None = 0,
        Broadcast = 1,
        Sea = 2,
    }

    public enum State
    {
        /// <summary>Reached some time ago.</summary>
        Completed = 0,

        /// <summary>Not offered.</summary>
        Disable = 1,
        Enable = 2,

        /// <summary>Just reached, and still to be celebrated.</summary>
        CompleteNow = 3,

        /// <summary>Celebrated. Only the client knows this state.</summary>
        CompleteEnd = 100,
    }

    /// <summary>What the last reached goal brings.</summary>
    public long RewardCoin { get; private set; }

    public void Update(ChallengeData? data)
    {
        if (data is null)
            return;
        RewardCoin = data.reward_coin;
        SetLevel(ChallengeType.Broadcast, data.noti_level);
        SetLevel(ChallengeType.Sea, data.sea_level);
        SetState(ChallengeType.Broadcast, (State)data.noti);
        SetState(ChallengeType.Sea, (State)data.sea);
    }

    public void SetState(ChallengeType type, State state)
    {
        ChallengeInfo info = GetInfo(type);
        if (info.state == state)
            return;
        info.state = state;
        onChange.Tell(listener => listener(type, state));
    }

    /// <summary>A level below 1 leaves the old one.</summary>
    public void SetLevel(ChallengeType type, int level)
    {
        if (level > 0)
            GetInfo(type).level = level;
    }

    public State GetState(ChallengeType type) => GetInfo(type).state;

    public int GetLevel(ChallengeType type) => GetInfo(type).level;

    public ChallengeInfo GetInfo(ChallengeType type)
    {
        if (!infos.TryGetValue(type, out ChallengeInfo? info))
            infos[type] = info = new ChallengeInfo();
        return info;
    }

    /// <summary>The first goal under way or just reached.</summary>
    public ChallengeType GetCurrentChallenge() =>
        Enum.GetValues<ChallengeType>().FirstOrDefault(type => GetState(type) is not (State.Disable or State.Completed));

    public void Dispose() => onChange = null;

    public class ChallengeInfo
    {
        public State state = State.Disable;

        /// <summary>The level to show with the goal.</summary>
        public int level;
    }
}
