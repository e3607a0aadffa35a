namespace orvane.Client.TZService;

using orvane.Client.Util;
using Pelmora.Contract;

using Map = Dictionary<string, string>;
using State = OrvaneTZServiceState;
using URLS = orvane.Client.Util.Util.OrvaneURLS;

/// <summary>The questions to the former publisher's service and the maker's transfer server. A reply that can't be read comes as null.</summary>
static class TransferCalls
{
    /// <summary>Ends the names of the calls that are about the PC portal.</summary>
    public const string Portal = "Palqo";

    static string Device => Escape(OrvaneTZService.Player.TZDeviceID);

    /// <summary>Keeps the token for the calls that follow; answers whether it got one, or null without a reply.</summary>
    public static void GetDeviceToken(Action<bool?> done) => Get($"{URLS.TZServiceURL}players/{Device}/deviceKeys/{Device}/accessToken", Headers(), reply =>
    {
        string? token = DataOf(reply)?.GetValueOrDefault("accessToken");
        if (token is not null)
            OrvaneTZService.TempToken = token;
        done(reply is null ? null : token is not null);
    });

    /// <summary>Keeps what the former publisher called the player. That it never knew him is no failure.</summary>
    public static void GetTZOrigin(string channel, string? channelId, Action<bool> done)
    {
        Map headers = Headers();
        headers["AccessToken"] = OrvaneTZService.TempToken ?? "";
        Get($"{URLS.TZServiceURL}channels/{channel}/channelKeys/{Escape(channelId)}?playerId={Device}", headers, reply =>
        {
            string? player = DataOf(reply)?.GetValueOrDefault("playerId");
            if (player is not null)
                OrvaneTZService.Player.TZPID = player;
            done(player is not null || (reply?.GetValueOrDefault("errorCode"), reply?.GetValueOrDefault("errorMessage")) is ("404", "Not Found"));
        });
    }

    public static void GetUserInfo(string form, Map about, Action<State> done) => Post($"GetMobileUserInfo{form}/", about, (reply, _) =>
    {
        string? idToken = reply?.GetValueOrDefault("idToken");
        State state = CodeOf(reply) switch
        {
            "1" => State.TransferAlready,
            "2" when idToken is not null => State.TransferNotYet,
            "3" => State.TransferNeeded,
            "4" => State.NewlyCreated,
            _ => State.Fail,
        };
        if (state == State.TransferNotYet)
            OrvaneTZService.TempIDToken = idToken;
        done(state);
    });

    /// <summary>Gets a device token first.</summary>
    public static void CheckLink(string form, Map about, Action<State> done) => GetDeviceToken(hasToken =>
    {
        about["orvane_PID"] = Util.BackendPlayerID ?? "";
        if (hasToken != true)
            done(State.Fail);
        else
            Post($"CheckEnableLink{form}", about, (reply, _) => done(CodeOf(reply) switch
            {
                "1" => State.LinkAvailable,
                "2" => State.TransferNotYet,
                "3" => State.TransferAlready,
                "4" => State.TransferNeeded,
                "5" => State.LinkAlready,
                "6" => State.NewlyCreated,
                _ => State.Fail,
            }));
    });

    public static void GetMasterId(string form, string? accessToken, Action<Map?> done) => Post($"GetMasterOpenID{form}", new()
    {
        ["AccessToken"] = accessToken ?? "",
        ["mid"] = OrvaneTZService.Player.TZPID ?? "",
        ["TZ_PlayerId"] = OrvaneTZService.Player.TZDeviceID ?? "",
    }, (reply, _) => done(reply));

    /// <summary>Answers whether it is done, and with the reply's text.</summary>
    public static void UpdateChannelInfo(string form, OrvaneTZTransferResult link, Action<bool, string> done) => Post($"UpdateMobileUserChannelInfo{form}", new()
    {
        ["AccessToken"] = link.AccessToken ?? "",
        ["TZ_PlayerId"] = link.TZ_PlayerID ?? "",
        ["TZ_ChannelCode"] = link.TZ_ChannelCode ?? "",
        ["orvane_PID"] = link.orvane_PID ?? "",
        ["Ctype"] = link.Ctype ?? "",
        ["Sid"] = link.Sid ?? "",
        ["sendcode"] = link.sendcode,
        ["Sub_Sid"] = link.Sub_Sid ?? "",
    }, (reply, text) => done(CodeOf(reply) == "1", text));

    public static void GetAgreement(OrvaneTZTransferResult player, Action<bool> done) =>
        Get($"{URLS.TZAgreementURL}?playerId={Escape(player.TZ_OriginPID)}&gameCode={Escape(player.GameCode)}&type=migration", null,
            reply => done(reply?.GetValueOrDefault("errorCode") == "0"));

    public static void ConvertId(string to, string id, Action<OrvaneTZPIDResult>? done) =>
        Get($"{URLS.TZTransferURL}/api/PIDCoverter/{to}/{Escape(BackendService.TitleId)}/{Escape(id)}", null, reply =>
        {
            Result.ErrorCode code = reply?.GetValueOrDefault("errorcode") == "1" ? Result.ErrorCode.Success : Result.ErrorCode.Fail;
            done?.Invoke(new(code, Result.Error_TZService + (int)code, reply?.GetValueOrDefault("errormessage"))
            {
                PID = code == Result.ErrorCode.Success ? reply!.GetValueOrDefault("pid") : null,
            });
        });

    /// <summary>The backend's player is the one who is logged in from then on.</summary>
    public static void LogIn(IdentityCall who, Action<SessionReply> done) => BackendService.Call<SessionReply>(BackendRoutes.LoginWith, who, reply =>
    {
        if (reply.code == BackendCodes.Success)
            Util.BackendPlayerID = reply.player_id;
        done(reply);
    });

    public static void Link(IdentityCall who, Action<BackendReply> done) => BackendService.Call(BackendRoutes.Link, who, done);

    public static string? CodeOf(Map? reply) => reply?.GetValueOrDefault("ResultCode");

    static void Post(string call, Map body, Action<Map?, string> done)
    {
        body.TryAdd("AccessToken", OrvaneTZService.TempToken ?? "");
        body["GameCode"] = OrvaneTZService.GetTZGameCode();
        body["TitleID"] = BackendService.TitleId;
        OrvaneHttp.MakeApiCall(OrvaneHttp.Mode.Post, $"{URLS.TZTransferURL}/api/{call}", null, body, text => done(JsonTexts.TryParse(text, out _), text));
    }

    static void Get(string url, Map? headers, Action<Map?> done) =>
        OrvaneHttp.MakeApiCall(OrvaneHttp.Mode.Get, url, headers, null, text => done(JsonTexts.TryParse(text, out _)));

    static Map Headers() => new() { ["Accept"] = "application/json", ["GameCode"] = OrvaneTZService.GetTZGameCode() };

    static Map? DataOf(Map? reply) => reply?.GetValueOrDefault("errorCode") == "0" ? JsonTexts.TryParse(reply.GetValueOrDefault("resultData", ""), out _) : null;

    static string Escape(string? value) => Uri.EscapeDataString(value ?? "");
}
