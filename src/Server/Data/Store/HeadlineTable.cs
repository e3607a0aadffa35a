namespace Pelmora.Server.Data.Store;

/// <summary>What can come up unasked when a player enters the lobby.</summary>
public enum Headline
{
    Notice,
    Event,
    Coupon,
    Offer,
    Sale,
}

/// <summary>Which of them has its turn on each day of the game's week. The days of the sales are those of <see cref="SaleTable"/>.</summary>
public static class HeadlineTable
{
    public static Headline On(DayOfWeek day) => day switch
    {
        _ when Array.Exists(SaleTable.All, sale => sale.From == day) => Headline.Sale,
        DayOfWeek.Monday => Headline.Event,
        DayOfWeek.Tuesday => Headline.Coupon,
        DayOfWeek.Friday => Headline.Notice,
        _ => Headline.Offer,
    };
}
