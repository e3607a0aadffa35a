namespace Keltro.Lobby;

/// <summary>What a page of the lobby's banner tells about.</summary>
public enum LobbyRollingBannerType
{
    Update = 0,
    Notice = 1,
    Sale = 2,
    Coupon = 3,
    Offer = 4,
    Event = 5,
    Slot = 6,
}
