namespace Keltro.Net;

using System.Text.Json;
using System.Text.Json.Serialization;
using Pelmora.Engine;

/// <summary>Every outside address and key in one place, so that a build or a player can turn the whole game to other servers.</summary>
public sealed class ServerSettings
{
    const string FILE_NAME = "settings.json";

    static readonly JsonSerializerOptions form = new(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter() } };

    static ServerSettings? current;

    /// <summary>What the file beside the program says, until a host changes it or puts others in its place.</summary>
    public static ServerSettings Current
    {
        get => current ??= Load(Path.Combine(AppContext.BaseDirectory, FILE_NAME));
        set => current = value;
    }

    /// <summary>Scheme, host and port. While it is empty nobody can log in.</summary>
    public string GameServer { get; set; } = "";

    public string ContentServer { get; set; } = "";

    /// <summary>Tells the platform where the maker's services are.</summary>
    public string ConfigurationServer { get; set; } = "";

    /// <summary>Keeps the maker's accounts.</summary>
    public string BackendServer { get; set; } = "";

    /// <summary>The whole address of a service that answers with the caller's own. Empty for none.</summary>
    public string PublicAddressService { get; set; } = "";

    /// <summary>The game's name with the maker.</summary>
    public string TitleId { get; set; } = "";

    /// <summary>What the platform takes while the game server hasn't named one.</summary>
    public SDKConfig.SDKType Environment { get; set; }

    public string HelpCentre { get; set; } = "";

    /// <summary>Ends with a slash; pictures of friends lie below it.</summary>
    public string SocialGraph { get; set; } = "";

    /// <summary>What stands in for the game's page in a store, where the system has none to open.</summary>
    public string StorePage { get; set; } = "";

    /// <summary>Which phone the game takes the device for. From 33 on notifications are a permission of the system.</summary>
    public int AndroidApiLevel { get; set; } = 30;

    /// <summary>The game's name with its former publisher.</summary>
    public string TransferGameCode { get; set; } = "";

    public string TransferAgreementPage { get; set; } = "";

    /// <summary>The app under which the former publisher knew its players at the social network.</summary>
    public string FacebookBusinessAppId { get; set; } = "";

    /// <summary>The social network's sign-in page for PCs, and the game's id there.</summary>
    public string FacebookDialog { get; set; } = "";

    public string FacebookPcAppId { get; set; } = "";

    public string FanPageId { get; set; } = "";

    public string FanPage { get; set; } = "";

    /// <summary>Enciphers what the device keeps. While it is empty each installation makes its own.</summary>
    public string LocalEncryptKey { get; set; } = "";

    /// <summary>Accounts that get a name and password later need some mail address; nothing is ever sent there.</summary>
    public string LinkMailDomain { get; set; } = "";

    /// <summary>Pages that the platform's web view may leave its own for.</summary>
    public string[] BrowseWebList { get; set; } = [];

    /// <summary>By which the portal's payment pages know the game.</summary>
    public string PortalGameCode { get; set; } = "";

    public string AttributionApi { get; set; } = "";

    public string AttributionSecret { get; set; } = "";

    public EnvironmentKeys Dev { get; set; } = new();

    public EnvironmentKeys Qa { get; set; } = new();

    public EnvironmentKeys Real { get; set; } = new();

    /// <summary>Turns to one server for everything.</summary>
    /// <exception cref="FormatException">With words for the player: sessions and passwords don't travel openly.</exception>
    public void MoveTo(Uri server)
    {
        if (!Address.IsSafe(server))
            throw new FormatException($"{server} can't be used: the address of a server begins with https, or leads to this machine");
        string root = server.GetLeftPart(UriPartial.Authority);
        GameServer = ContentServer = ConfigurationServer = BackendServer = root;
        PublicAddressService = root + "/address";
        HelpCentre = root;
        FanPage = root + "/pages/fan-page";
        StorePage = root + "/pages/store";
        SocialGraph = root + "/graph/";
        FacebookDialog = root + "/v8.0/dialog/oauth";
        TransferAgreementPage = root + "/orvane/html/signup/tr_agreement.html";
    }

    public static ServerSettings Load(string path)
    {
        try
        {
            return SafeFile.Read(path) is { } text ? JsonSerializer.Deserialize<ServerSettings>(text, form) ?? new() : new();
        }
        catch (JsonException e)
        {
            Log.Error($"{path} can't be read: {e.Message}");
            return new();
        }
    }

    /// <summary>What differs between the environments that a build can run in.</summary>
    public sealed class EnvironmentKeys
    {
        public string BackendSharedSettings { get; set; } = "";

        public string FacebookAppId { get; set; } = "";

        public string CloudId { get; set; } = "";

        public string AdsIosGameId { get; set; } = "";

        public string AdsAndroidGameId { get; set; } = "";
    }
}
