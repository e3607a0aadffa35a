namespace Pelmora.Server.Requests;

using Keltro.Net.Client;

/// <summary>Who answers which request. Features that are closed have their answers in <see cref="Closed"/>.</summary>
static class RequestTable
{
    /// <summary>Asked before the login, whatever session they carry.</summary>
    public static readonly IReadOnlyDictionary<string, Func<ServerContext, Request, ClientResponse>> BeforeLogin =
        new Dictionary<string, Func<ServerContext, Request, ClientResponse>>
        {
            ["target"] = StartRequests.Target,
            ["get_asset_file"] = StartRequests.AssetFile,
            ["noti_check"] = StartRequests.Maintenance,
            ["version"] = StartRequests.Version,
            ["server_info"] = StartRequests.Info,
            ["register"] = StartRequests.Register,
            ["login"] = StartRequests.Login,
        };

    /// <summary>Asked by a player who is logged in, and only read.</summary>
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Reading = new Dictionary<string, Func<Call, ClientResponse>>
    {
        ["user_get"] = PlayerRequests.ReadSettings,
        ["profile"] = PlayerRequests.Profile,
        ["vip_class_list"] = PlayerRequests.VipClasses,
        ["slot_list"] = LobbyRequests.SlotList,
        ["tutorial_slot"] = LobbyRequests.TutorialSlot,
        ["check_bet"] = SlotRequests.SuggestBets,
        ["leave"] = SlotRequests.Leave,
        ["clear"] = SlotRequests.Clear,
        ["claps"] = SocialRequests.Claps,

        // These leave the player as he is, and their answers must not be remembered in his file: they can hold a password.
        ["fb_connect"] = Features.Social.Connections.ConnectFacebook,
        ["apple_connect"] = Features.Social.Connections.ConnectApple,
        ["fb_disconnect"] = Features.Social.Connections.DisconnectFacebook,
    };

    /// <summary>Asked by a player who is logged in; the player's file is saved before the answer goes out.</summary>
    public static readonly IReadOnlyDictionary<string, Func<Call, ClientResponse>> Changing = new Dictionary<string, Func<Call, ClientResponse>>
    {
        ["user_core"] = PlayerRequests.Core,
        ["user_set"] = PlayerRequests.WriteSetting,
        ["profile_set"] = PlayerRequests.ChangeProfile,
        ["user_delete"] = PlayerRequests.Delete,
        ["enter"] = SlotRequests.Enter,
        ["bet"] = SlotRequests.Bet,
        ["spin"] = SlotRequests.Spin,
        ["choice"] = SlotRequests.Choose,
        ["special"] = SlotRequests.Act,
        ["win_event"] = SlotRequests.Celebrate,
        ["notis"] = SocialRequests.News,
        ["clap"] = SocialRequests.Clap,
    };
}
