namespace Pelmora.Server.Features.Store;

using Pelmora.Server.Features.Bonuses;

/// <summary>What a player has of this room, as a part of the player's file.</summary>
public sealed class StoreState
{
    /// <summary>The payments that were taken, none of which counts twice.</summary>
    public HashSet<string> Orders { get; set; } = [];

    /// <summary>When the player last bought something.</summary>
    public long BoughtAt { get; set; }

    public VipYear VipYear { get; set; } = new();

    /// <summary>When the shop gives coins for nothing again.</summary>
    public long BonusAt { get; set; }

    /// <summary>By item: the latest time that it was offered.</summary>
    public Dictionary<string, OfferRun> Offers { get; set; } = [];

    /// <summary>Tells the offers apart, of which none has an old id.</summary>
    public int LastOffer { get; set; }

    /// <summary>By item.</summary>
    public Dictionary<string, DailyCount> Boosters { get; set; } = [];

    public List<HeldCoupon> Coupons { get; set; } = [];

    /// <summary>By their ids in the table: the day on which coupons were last taken.</summary>
    public Dictionary<int, long> CouponDays { get; set; } = [];

    /// <summary>Coins in the piggy bank on top of what is in a new one.</summary>
    public long Saved { get; set; }

    /// <summary>When the piggy bank became full, or 0.</summary>
    public long PiggyFullAt { get; set; }

    public List<Message> Messages { get; set; } = [];

    /// <summary>The latest gifts whose time is over. They come back when it was the clock that was wrong.</summary>
    public List<Message> OverMessages { get; set; } = [];

    public long LastMessage { get; set; }

    /// <summary>By their ids in the table: the day on which messages last came.</summary>
    public Dictionary<int, long> MessageDays { get; set; } = [];

    /// <summary>The links of the fan page that were followed.</summary>
    public HashSet<string> FanPageKeys { get; set; } = [];

    /// <summary>The event whose wins are counted.</summary>
    public long WinEvent { get; set; }

    public int Wins { get; set; }
}
