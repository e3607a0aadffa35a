namespace orvane.Client.TZService;

/// <summary>One way to sign in that the former publisher had. Every operation answers once.</summary>
public interface IOrvaneTZService
{
    /// <summary>Signs in to the channel alone.</summary>
    void FakeLogin(Action<bool> callback);

    void GetTransferInfoFromCID(Action<OrvaneTZServiceState> callback);

    void LoginToTZService(Action<bool> callback);

    /// <summary>Links the channel to the master account, which is logged in.</summary>
    void LinkToMasterID(Action<OrvaneTZTransferResult> callback);

    /// <summary>Logs in to the backend by the channel, with a new account if need be.</summary>
    void CreateOrvane(Action<bool> callback);

    void GetTZPIDFromCID(Action<OrvaneTZTransferResult> callback);

    void GetLinkInfo(Action<OrvaneTZServiceState> callback);

    void LinkPlatform(Action<OrvaneTZTransferResult> callback);
}

/// <summary>Tells the maker how far a transfer has come.</summary>
public interface IOrvaneTZLogService
{
    void SendTZLog20();

    void SendTZLog40(OrvaneTZTransferResult result);

    void SendTZLog50(OrvaneTZTransferResult result, Action<bool>? callback);

    void SendTZLog60(OrvaneTZTransferResult result);

    void SendTZLog62(OrvaneTZTransferResult result);
}
