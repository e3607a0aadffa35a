namespace Pelmora.Server.Features.Bonuses;

using Pelmora.Server.Data.Bonuses;

/// <summary>How often something was done on one day of the game's calendar.</summary>
public sealed class DailyCount
{
    public long Day { get; set; }

    public int Count { get; set; }

    public int At(long time) => GameDay.Of(time) == Day ? Count : 0;

    public void Add(long time)
    {
        Count = At(time) + 1;
        Day = GameDay.Of(time);
    }
}
