namespace Keltro.User;

/// <summary>How far a mission has come, what it will bring, and what the last one has brought.</summary>
public abstract class BaseQuest : IDisposable
{
    public long Current { get; private set; }

    public long Max { get; private set; }

    /// <summary>What the mission will bring.</summary>
    public long Coin { get; private set; }

    public long Pearl { get; private set; }

    public long Ticket { get; private set; }

    /// <summary>What the last finished mission has brought.</summary>
    public long RewardCoin { get; private set; }

    public long RewardPearl { get; private set; }

    public long RewardTicket { get; private set; }

    public bool IsCompelte { get; private set; }

    public void Dispose()
    {
    }

    protected void SetProgress(long current, long goal)
    {
        Current = current;
        Max = goal;
        IsCompelte = current == goal && goal > 0;
    }

    protected void SetReward(long coin, long pearl, long ticket) => (Coin, Pearl, Ticket) = (coin, pearl, ticket);

    /// <summary>The mission was paid, and the next one begins.</summary>
    protected void Finish(long coin, long pearl, long ticket, long nextGoal)
    {
        (RewardCoin, RewardPearl, RewardTicket) = (coin, pearl, ticket);
        SetProgress(0, nextGoal);
    }
}
