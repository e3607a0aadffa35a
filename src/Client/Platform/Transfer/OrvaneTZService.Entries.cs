namespace orvane.Client.TZService;

using orvane.Client.Util;

using Code = Result.ErrorCode;
using State = OrvaneTZServiceState;

partial class OrvaneTZService
{
    /// <summary>By one of a phone's channels, or the former publisher's own login.</summary>
    public static void TransferToOrvane(Platform platform, Action<OrvaneTZTransferResult> callback)
    {
        InitTZData();
        if (platform == Platform.IosGoogle)
        {
            Util.LoginPlatformForTZ = platform;
            new TransferRun(callback).ConfirmLastPlayer();
        }
        else if (GetTargetClass(platform) is IOrvaneTZService channel)
        {
            Util.TZPlayerInfo = new();
            Util.LoginPlatformForTZ = platform;
            new MobileTransfer(channel, GetTargetClass(platform) as IOrvaneTZLogService, callback).Begin();
        }
        else
            callback(OrvaneTZTransferResult.Of(Code.ThisAPINotSupportOnTargetPlatform));
    }

    /// <summary>By the PC portal. Without a token its page is shown.</summary>
    public static void TransferToOrvane(Platform platform, Action<OrvaneTZTransferResult> callback, string? token)
    {
        if (BeginWithPortal(platform, callback) is { } portal)
            new PortalTransfer(portal, callback).Begin(token);
    }

    public static void TransferToOrvane(Platform platform, Action<OrvaneTZTransferResult> callback, string id, string password)
    {
        if (BeginWithPortal(platform, callback) is { } portal)
            new PortalTransfer(portal, callback).Begin(id, password);
    }

    /// <summary>Links a channel of the former publisher to the account that is logged in.</summary>
    public static void LinkPlatform(Platform platform, Action<OrvaneTZTransferResult> callback)
    {
        if (platform == Platform.Palqo || GetTargetClass(platform) is not IOrvaneTZService channel)
        {
            callback(OrvaneTZTransferResult.Of(Code.ThisAPINotSupportOnTargetPlatform, State.Fail));
            return;
        }
        BeginLink(platform);
        TransferRun run = new(callback);
        channel.FakeLogin(run.Step(Code.TZServiceLoginFail, State.Fail, () => run.Link("", "1", channel.GetLinkInfo, channel.LinkPlatform)));
    }

    /// <summary>The same with the PC portal.</summary>
    public static void LinkPlatform(Platform platform, Action<OrvaneTZTransferResult> callback, string? token)
    {
        if (platform != Platform.Palqo)
        {
            callback(OrvaneTZTransferResult.OfPlatform(Code.ThisAPINotSupportOnTargetPlatform));
            return;
        }
        BeginLink(platform);
        OrvaneTZPalqo portal = (OrvaneTZPalqo)GetTargetClass(platform)!;
        TransferRun run = new(callback);
        portal.FakeLogin(run.AfterPortalLogin(() => run.Link(TransferCalls.Portal, "3", portal.GetLinkInfo, portal.LinkPlatform)), token);
    }

    static OrvaneTZPalqo? BeginWithPortal(Platform platform, Action<OrvaneTZTransferResult> callback)
    {
        if (platform != Platform.Palqo)
        {
            callback(OrvaneTZTransferResult.Of(Code.ThisAPINotSupportOnTargetPlatform, State.Fail));
            return null;
        }
        InitTZData();
        Util.TZPlayerInfo = new();
        Util.LoginPlatformForTZ = platform;
        return (OrvaneTZPalqo?)GetTargetClass(platform);
    }

    static void BeginLink(Platform platform)
    {
        InitTZData();
        Util.TZPlayerInfo = new();
        Util.LinkPlatformForTZ = platform;
    }
}
