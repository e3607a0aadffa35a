namespace Pelmora.Server.Data.Store;

/// <summary>Notices that come up when a place is entered.</summary>
public static class NoticeTable
{
    public enum Place
    {
        Ocean = 1,
        Lobby = 2,
        Machine = 3,
    }

    /// <summary>Where the button of a notice leads.</summary>
    public enum Target
    {
        None = 0,
        Shop = 10,
        Inbox = 12,
        Url = 13,
        PiggyBank = 14,
        MissionPass = 15,
        DailyMission = 16,
        ClamHarvest = 17,
        PointEvent = 18,
        VipBenefit = 19,
        RewardsCenter = 20,
        Slot = 1000,
    }

    /// <summary>No client is older, so every one can follow the notices.</summary>
    public const string LowestClient = "0.1";

    /// <summary>Announces a new version of the game.</summary>
    public const string UpdatePicture = "notice-update";

    /// <summary>The name of the upright picture that goes with a notice's, for the lobby's banner.</summary>
    public static string BannerOf(string picture) => picture == "" ? "" : $"{picture}-banner";

    /// <param name="Id">Below the numbers of the machines: a notice about a machine goes by that, since each is news once.</param>
    /// <param name="Picture">Its name; that of a machine ends with its number.</param>
    /// <param name="IsOpen">Whether what it tells of is there.</param>
    public sealed record Row(uint Id, Place Place, Target Target, string Button, string Picture, Func<FeatureTable, bool> IsOpen)
    {
        /// <summary>Else it only stands on the lobby's banner.</summary>
        public bool PopsUp { get; init; }

        /// <summary>The page of this server that its banner leads to, without a popup between.</summary>
        public string Page { get; init; } = "";
    }

    public static readonly Row[] All =
    [
        new(1, Place.Lobby, Target.Slot, "PLAY NOW", "notice-machine", _ => true) { PopsUp = true },
        new(2, Place.Lobby, Target.RewardsCenter, "COLLECT", "notice-rewards", features => features.RewardCenter),
        new(3, Place.Ocean, Target.Shop, "GO TO SHOP", "notice-shop", features => features.Shop) { PopsUp = true },
        new(4, Place.Lobby, Target.Url, "VISIT", "notice-fans", features => features.FanPage) { Page = "/pages/fan-page" },
    ];
}
