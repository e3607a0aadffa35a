namespace Pelmora.Server.Data.Seas;

/// <summary>Coins for feeding the fish and for wiping the glass of the aquarium. All are those of level 1.</summary>
public static class CareTable
{
    public const long Feed = 50_000, Clean = 150_000;

    /// <summary>Seconds until the fish are hungry again. The client's gauge counts on an hour.</summary>
    public const int FeedPause = 3_600;

    /// <summary>Seconds until the glass is dirty again.</summary>
    public const int CleanPause = 8 * 3_600;
}
