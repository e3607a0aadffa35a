namespace Pelmora.Contract;

/// <summary>
/// The accounts of the games' maker. Every call is a POST of one of the records beside this file to
/// "/backend/TITLE/CALL", and is answered by a <see cref="BackendReply"/> with HTTP status 200, whatever came of it.
/// </summary>
public static class BackendRoutes
{
    /// <summary><see cref="RegisterCall"/>: a new account; <see cref="SessionReply"/>.</summary>
    public const string Register = "register";

    /// <summary><see cref="LoginCall"/>: <see cref="SessionReply"/>.</summary>
    public const string Login = "login";

    /// <summary><see cref="IdentityCall"/>: log in with what another service knows the player by; <see cref="SessionReply"/>.</summary>
    public const string LoginWith = "login_with";

    /// <summary><see cref="IdentityCall"/>: let the account be found by that identity too.</summary>
    public const string Link = "link";

    /// <summary><see cref="IdentityCall"/>, of which only kind and connection count.</summary>
    public const string Unlink = "unlink";

    /// <summary><see cref="LinkNameCall"/>: give an account that came in by another way a name and a password.</summary>
    public const string LinkName = "link_name";

    /// <summary><see cref="DisplayNameCall"/>.</summary>
    public const string DisplayName = "display_name";

    /// <summary><see cref="BackendCall"/>: <see cref="AccountReply"/>.</summary>
    public const string Account = "account";

    /// <summary><see cref="DataCall"/> with keys only, none for all: <see cref="DataReply"/>.</summary>
    public const string ReadData = "read_data";

    /// <summary><see cref="DataCall"/>. An empty value removes its key.</summary>
    public const string WriteData = "write_data";

    /// <summary><see cref="StatisticsCall"/>.</summary>
    public const string WriteStatistics = "write_statistics";

    /// <summary><see cref="BackendCall"/>: all of them; <see cref="StatisticsReply"/>.</summary>
    public const string ReadStatistics = "read_statistics";

    /// <summary><see cref="PushTokenCall"/>: where notifications for the player can be sent.</summary>
    public const string RegisterPush = "register_push";

    /// <summary><see cref="ScriptCall"/>: runs one of the maker's scripts; <see cref="ScriptReply"/>.</summary>
    public const string Script = "script";

    /// <summary><see cref="EventCall"/>: taken and forgotten.</summary>
    public const string Event = "event";

    /// <summary><see cref="BackendCall"/>: what the store of this server sells; <see cref="CatalogueReply"/>.</summary>
    public const string Catalogue = "catalogue";

    /// <summary><see cref="PayCall"/>: the player has agreed to the price; <see cref="ReceiptReply"/>. No money is taken.</summary>
    public const string Pay = "pay";

    /// <summary><see cref="BackendCall"/>: what was paid and not yet confirmed; <see cref="OrdersReply"/>.</summary>
    public const string OpenOrders = "open_orders";

    /// <summary><see cref="ConfirmCall"/>: the goods have come, so the store forgets the order.</summary>
    public const string Confirm = "confirm";

    /// <summary><see cref="ValidateCall"/>: whether a receipt is real. Each is taken once.</summary>
    public const string Validate = "validate";

    public static string PathOf(string title, string call) => $"/backend/{title}/{call}";
}

/// <summary>Why a call failed.</summary>
public static class BackendCodes
{
    public const int Success = 0;

    /// <summary>This and the next are the client's own: the server can't be reached, or its reply can't be read.</summary>
    public const int ConnectionError = 2;
    public const int JsonParseError = 3;

    /// <summary>The call can't be read, or lacks something.</summary>
    public const int InvalidParameters = 1000;

    /// <summary>With the message "User not found", upon which the game registers.</summary>
    public const int UserNotFound = 1001;

    public const int WrongPassword = 1003;
    public const int InvalidEmail = 1005;
    public const int EmailNotAvailable = 1006;
    public const int NameNotAvailable = 1009;
    public const int AlreadyLinked = 1011;
    public const int NotLinked = 1014;
    public const int InvalidReceipt = 1021;
    public const int ReceiptUsed = 1022;

    /// <summary>The game would hand out nothing for this item now.</summary>
    public const int NotForSale = 1046;

    public const int UnknownItem = 1047;
    public const int NotLoggedIn = 1074;

    /// <summary>The service that the token names has not issued it.</summary>
    public const int InvalidToken = 1013;
    public const int UnknownScript = 1136;
    public const int FacebookApiError = 1143;
    public const int GoogleSignInCancelled = 1332;

    static readonly Dictionary<string, int> byName = typeof(BackendCodes).GetFields()
        .Where(field => field.IsLiteral).ToDictionary(field => field.Name, field => (int)field.GetRawConstantValue()!);

    /// <summary>The number itself for a code without a name.</summary>
    public static string NameOf(int code) => byName.FirstOrDefault(known => known.Value == code).Key ?? $"{code}";

    /// <summary>A code by its name or its number; 0 when the text is neither.</summary>
    public static int Read(string text) => int.TryParse(text, out int code) ? code : byName.GetValueOrDefault(text);
}
