namespace orvane.Client.TZService;

using orvane.Client.Auth;
using orvane.Client.Util;
using orvane.Client.WebView;
using Pelmora.Contract;

using Answer = Action<OrvaneTZTransferResult>;
using Code = Result.ErrorCode;

/// <summary>The PC portal, which names a player by tokens and so has operations of its own.</summary>
public sealed class OrvaneTZPalqo
{
    const string TYPE = "palqo";

    public void FakeLogin(Answer callback, string? token)
    {
        void keep(bool refreshes)
        {
            PortalSession.StoreToken();
            if (refreshes)
                Util.OrvaneObject.StartRefresh();
            callback(OrvaneTZTransferResult.OfPlatform(Code.Success));
        }
        Util.OrvaneObject.StopRefresh();
        if (!string.IsNullOrEmpty(token))
        {
            (Util.PalqoToken, Util.PalqoIDToken) = PortalSession.Split(token);
            keep(refreshes: false);
        }
        else if (!PortalSession.IsStored)
            ShowLogin(callback, () => keep(refreshes: true));
        else
            PortalSession.Renew(PortalSession.StoredToken, "point :: OrvaneTZPalqo FakeLogin, HasKey :: True", renewal =>
            {
                if (renewal == PortalSession.Renewal.Done)
                    keep(refreshes: true);
                else
                    ShowLogin(callback, () => keep(refreshes: false));
            });
    }

    public void FakeLogin(Answer callback, string id, string password) => callback(OrvaneTZTransferResult.OfPlatform(Code.ThisAPINotSupportOnEditor));

    public void LoginPlatform(Answer callback, string id, string password) => FakeLogin(callback, id, password);

    /// <summary>It is asked even when the former publisher refuses the device.</summary>
    public void GetTransferInfoFromCID(Action<OrvaneTZServiceState> callback) => TransferCalls.GetDeviceToken(hasToken =>
    {
        if (hasToken is null)
            callback(OrvaneTZServiceState.Fail);
        else
            TransferCalls.GetUserInfo(TransferCalls.Portal, About(), callback);
    });

    public void CreateOrvane(Action<bool> callback) => LoginPlatform(result => callback(result.IsSuccess()), null);

    /// <param name="token">An id token; without one, that of the last sign-in.</param>
    public void LoginPlatform(Answer callback, string? token)
    {
        bool isGiven = !string.IsNullOrEmpty(token);
        TransferCalls.LogIn(Identities.Portal(isGiven ? token : Util.PalqoIDToken), reply =>
        {
            OrvaneTZTransferResult result = reply.code == BackendCodes.Success ? KeepPlayer() : Failure(Code.TZServiceLoginFail, reply);
            if (isGiven && result.IsSuccess())
                result.ServiceState = OrvaneTZServiceState.NewlyCreated;
            callback(result);
        });
    }

    public void LinkToMasterID(Answer callback) => TransferCalls.Link(Identities.Portal(Util.PalqoIDToken), reply => callback(reply.code switch
    {
        BackendCodes.Success => KeepPlayer(),
        BackendCodes.AlreadyLinked => DescribeOldLink(),
        _ => OrvaneTZTransferResult.Of(Code.TZCannotLinkMaster),
    }));

    public void GetLinkInfo(Action<OrvaneTZServiceState> callback)
    {
        Dictionary<string, string> about = About();
        about["TZ_PlayerID"] = OrvaneTZService.Player.TZDeviceID ?? "";
        about["TZ_ChannelCode"] = "";
        TransferCalls.CheckLink(TransferCalls.Portal, about, callback);
    }

    public void LinkPlatform(Answer callback)
    {
        void linkByPage() => ShowLogin(callback, () => Link(callback, _ => OrvaneTZTransferResult.Of(Code.TZCannotLinkMaster)));
        Util.OrvaneObject.StopRefresh();
        if (!PortalSession.IsStored)
        {
            linkByPage();
            return;
        }
        PortalSession.Renew(PortalSession.StoredToken, null, renewal =>
        {
            if (renewal == PortalSession.Renewal.Done)
                Link(callback, error => Failure(Code.TZCannotLinkMaster, error));
            else if (renewal == PortalSession.Renewal.Refused)
                linkByPage();
            else
                callback(OrvaneTZTransferResult.Of(Code.TZCannotLinkMaster));
        });
    }

    static void Link(Answer callback, Func<BackendReply, OrvaneTZTransferResult> failure) => TransferCalls.Link(Identities.Portal(Util.PalqoIDToken), reply =>
    {
        if (reply.code != BackendCodes.Success)
        {
            callback(failure(reply));
            return;
        }
        PortalSession.StoreToken();
        PortalSession.StorePlayer(Util.BackendPlayerID);
        Util.OrvaneObject.StartRefresh();
        callback(Describe(null));
    });

    static void ShowLogin(Answer callback, Action next) => PortalSession.ShowLogin((state, id, access) =>
    {
        if (state != WebState.PalqoLogin)
        {
            callback(OrvaneTZTransferResult.Of(state == WebState.Close ? Code.TZCanclePalqo : Code.TZServiceLoginFail));
            return;
        }
        Util.PalqoToken = access;
        Util.PalqoIDToken = id;
        next();
    });

    static OrvaneTZTransferResult KeepPlayer()
    {
        PortalSession.StorePlayer(Util.BackendPlayerID);
        OrvaneTZTransferResult result = Describe(TYPE);
        result.orvane_MID = OrvaneTZService.Player.TZPID;
        return result;
    }

    static OrvaneTZTransferResult DescribeOldLink()
    {
        OrvaneTZTransferResult result = Describe(TYPE);
        result.TZ_PlayerID = null;
        result.TZ_OriginPID = OrvaneTZService.Player.TZPID;
        result.orvane_MID = OrvaneTZService.mID;
        return result;
    }

    static OrvaneTZTransferResult Describe(string? type)
    {
        OrvaneTZTransferResult result = OrvaneTZTransferResult.Succeeded(Util.PalqoToken, type);
        result.TitleID = BackendService.TitleId;
        return result;
    }

    static OrvaneTZTransferResult Failure(Code code, BackendReply error) => new(code, Result.Error_TZService + error.code, error.message);

    static Dictionary<string, string> About() => new() { ["Stype"] = TYPE, ["Sid"] = Util.PalqoToken ?? "", ["Ctype"] = TYPE };
}
