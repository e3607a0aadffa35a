namespace Pelmora.Server.Data;

using Pelmora.Server.Backend;

/// <summary>The addresses of the maker's services, as clients ask for them at their start. All lead back to this server.</summary>
public static class AddressTable
{
    /// <summary>Pages that are called like their keys.</summary>
    static readonly string[] pages =
        ["notice", "coupon", "terms", "uppInfo", "gameguideurl", "customerserviceurl", "customerinquiryurl", "palQoWebLoginURL", "TZPCTransferURL"];

    public static Dictionary<string, string> For(Uri server, string title)
    {
        string root = server.GetLeftPart(UriPartial.Authority);
        Dictionary<string, string> addresses = pages.ToDictionary(page => page, page => $"{root}/pages/{page}");
        addresses["selfAuth"] = $"{root}/pages/selfAuth?PID=";
        addresses["vardelURL"] = $"{root}/mail";
        addresses["Tansoro2OrvaneTransfer"] = $"{root}/transfer";
        addresses["tzserviceurl"] = $"{root}/tansoro/";
        addresses["tzagreementurl"] = $"{root}/tansoro/agreements";
        addresses["palQoOpenClientID"] = title;
        addresses["openIDConnectionString"] = SignInTokens.PortalConnection;
        addresses["projectName"] = title;
        return addresses;
    }
}
