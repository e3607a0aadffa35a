namespace Keltro.Net;

using System.Globalization;
using Pelmora.Engine;

/// <summary>Where the servers of the game are found.</summary>
public static class Address
{
    public const string NAME = "Real";
    public const string ID_API = "api";
    public const string ID_ASSETBUNDLES = "assetbundles";

    /// <summary>Protocol, host, port and path.</summary>
    public const string URI_FORMAT = "{0}://{1}:{2}/{3}";

    static string forceURI = "";

    static Address() => World.Beginning += () => forceURI = "";

    public static string SERVER_NAME => NAME;

    /// <summary>Where the next game request goes.</summary>
    public static string API => UseForceURI ? forceURI : MakeURI(ServerSettings.Current.GameServer, ID_API);

    /// <summary>The folder above all bundles. Empty while no server is set, and then nothing can be downloaded.</summary>
    public static string CDN_ASSETBUNDLES => MakeURI(ServerSettings.Current.ContentServer, ID_ASSETBUNDLES);

    public static bool UseForceURI => forceURI != "";

    /// <summary>Sends all later game requests to this address, for as long as the program runs.</summary>
    public static void SetForceURI(string? uri)
    {
        if (string.IsNullOrEmpty(uri))
            return;
        if (Uri.TryCreate(uri, UriKind.Absolute, out Uri? address) && IsSafe(address))
            forceURI = uri;
        else
            Log.Warning($"The game server names \"{uri}\" as its new address, which can't be trusted; the old one stays");
    }

    public static string MakeURI(string protocol, string host, string port, string path) =>
        string.Format(CultureInfo.InvariantCulture, URI_FORMAT, protocol, host, port, path);

    /// <summary>Whether secrets may travel there: encrypted, or without leaving this machine.</summary>
    public static bool IsSafe(Uri address) =>
        address.IsAbsoluteUri && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));

    static string MakeURI(string server, string path) =>
        Uri.TryCreate(server, UriKind.Absolute, out Uri? root)
            ? MakeURI(root.Scheme, root.Host, root.Port.ToString(CultureInfo.InvariantCulture), path)
            : "";
}
