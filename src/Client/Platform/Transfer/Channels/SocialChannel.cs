namespace orvane.Client.TZService;

using orvane.Client.Info;
using Pelmora.Contract;

using Map = Dictionary<string, string>;

/// <summary>What the channels of the social network and the games service do alike.</summary>
/// <param name="number">The former publisher's for the channel.</param>
/// <param name="type">The transfer server's name for it.</param>
public abstract class SocialChannel(string number, string type) : IOrvaneTZService
{
    protected static TZPlayerInfo Player => OrvaneTZService.Player;

    /// <summary>What the channel has called the player towards the former publisher.</summary>
    protected abstract string? ChannelId { get; }

    /// <summary>What it calls him towards the maker.</summary>
    protected virtual string? LinkId => ChannelId;

    protected virtual string? SubId => null;

    public abstract void FakeLogin(Action<bool> callback);

    public void GetTransferInfoFromCID(Action<OrvaneTZServiceState> callback)
    {
        Action<bool> then(Action next) => isSuccess =>
        {
            if (isSuccess)
                next();
            else
                callback(OrvaneTZServiceState.Fail);
        };
        LoginToTZService(then(() => TransferCalls.GetTZOrigin(number, ChannelId, then(() => TransferCalls.GetUserInfo("", About(ChannelId), callback)))));
    }

    public void LoginToTZService(Action<bool> callback) => TransferCalls.GetDeviceToken(hasToken => callback(hasToken == true));

    public virtual void LinkToMasterID(Action<OrvaneTZTransferResult> callback) => TransferCalls.Link(CurrentIdentity(), reply =>
    {
        OrvaneTZTransferResult linked = OrvaneTZTransferResult.Succeeded(ChannelId, type);
        linked.TZ_ChannelCode = number;
        if (reply.code == BackendCodes.Success)
            StoreChannelId(_ => callback(linked));
        else
            callback(reply.code == BackendCodes.AlreadyLinked ? linked : MasterFailure(reply));
    });

    public void CreateOrvane(Action<bool> callback) => GetIdentity(who => TransferCalls.LogIn(who, reply =>
    {
        if (reply.code == BackendCodes.Success)
            StoreChannelId(_ => callback(true));
        else
            callback(false);
    }));

    public void GetTZPIDFromCID(Action<OrvaneTZTransferResult> callback) => callback(Describe(ChannelId, null));

    public void GetLinkInfo(Action<OrvaneTZServiceState> callback)
    {
        Map about = About(LinkId);
        if (SubId is not null)
            about["Sub_Sid"] = SubId;
        TransferCalls.CheckLink("", about, callback);
    }

    public void LinkPlatform(Action<OrvaneTZTransferResult> callback) => GetIdentity(who => TransferCalls.Link(who, reply =>
    {
        if (reply.code == BackendCodes.Success)
            StoreChannelId(_ => callback(Describe(LinkId, SubId)));
        else
            callback(OrvaneTZTransferResult.Of(reply));
    }));

    protected virtual IdentityCall CurrentIdentity() => Identities.FaceBook();

    /// <summary>With a proof that hasn't been used yet, where that matters.</summary>
    protected virtual void GetIdentity(Action<IdentityCall> done) => done(CurrentIdentity());

    /// <summary>Keeps <see cref="ChannelId"/> with the account.</summary>
    protected virtual void StoreChannelId(Action<bool> done) => done(true);

    protected virtual OrvaneTZTransferResult MasterFailure(BackendReply error) => OrvaneTZTransferResult.Of(Result.ErrorCode.TZCannotLinkMaster);

    Map About(string? id) => new() { ["Stype"] = "social", ["Sid"] = id ?? "", ["TZ_PlayerID"] = Player.TZDeviceID ?? "", ["TZ_ChannelCode"] = number, ["Ctype"] = type };

    OrvaneTZTransferResult Describe(string? id, string? subId)
    {
        OrvaneTZTransferResult result = OrvaneTZTransferResult.Succeeded(id, type);
        result.Sub_Sid = subId;
        result.TZ_ChannelCode = number;
        result.TZ_OriginPID = Player.TZPID;
        result.orvane_MID = OrvaneTZService.mID;
        result.TitleID = BackendService.TitleId;
        return result;
    }
}
