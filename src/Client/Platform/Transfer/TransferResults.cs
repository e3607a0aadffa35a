namespace orvane.Client.TZService;

using Pelmora.Contract;

/// <summary>How a transfer or a link is answered.</summary>
public class OrvaneTZTransferResult : Result
{
    public string? AccessToken;
    public string? GameCode;

    /// <summary>What the channel calls the player.</summary>
    public string? Sid;
    public string? TitleID;
    public string? TZ_PlayerID;
    public string? TZ_ChannelCode;
    public string? TZ_OriginPID;
    public string? TZ_ChannelKey;
    public string? orvane_PID;
    public string? orvane_MID;
    public string? Ctype;
    public string Stype = "social";

    /// <summary>By which way it has ended.</summary>
    public string sendcode = "-1";
    public string? Sub_Sid;
    public OrvaneTZServiceState ServiceState = OrvaneTZServiceState.None;

    public OrvaneTZTransferResult()
    {
    }

    public OrvaneTZTransferResult(ErrorCode code, int detailCode, string? message) : base(code, detailCode, message)
    {
    }

    /// <param name="named">Gives detail and message, where they are those of another code.</param>
    internal static OrvaneTZTransferResult Of(ErrorCode code, OrvaneTZServiceState state = OrvaneTZServiceState.None, ErrorCode? named = null) =>
        new(code, Error_TZService + (int)(named ?? code), $"{named ?? code}") { ServiceState = state };

    internal static OrvaneTZTransferResult OfPlatform(ErrorCode code) => new(code, Error_Orvane + (int)code, $"{code}");

    internal static OrvaneTZTransferResult Of(BackendReply error) => new(ErrorCode.Fail, Error_Backend + error.code, error.message);

    /// <summary>A channel's success, with what all of them tell.</summary>
    internal static OrvaneTZTransferResult Succeeded(string? sid, string? type) => new(ErrorCode.Success, Error_Orvane, nameof(ErrorCode.Success))
    {
        AccessToken = OrvaneTZService.TempToken,
        GameCode = OrvaneTZService.GetTZGameCode(),
        TZ_PlayerID = OrvaneTZService.Player.TZDeviceID,
        orvane_PID = Util.Util.BackendPlayerID,
        Sid = sid,
        Ctype = type,
    };
}

/// <summary>What one publisher calls a player of the other.</summary>
public class OrvaneTZPIDResult(Result.ErrorCode code, int detailCode, string? message) : Result(code, detailCode, message)
{
    public string? PID;
}

/// <summary>A player's id for one app of a business at the social network.</summary>
public class OrvaneFB
{
    public string? id;
    public OrvaneFBApp? app;
}

public class OrvaneFBApp
{
    public string? name;
    public string? id;
    public string? category;
    public string? link;
}
