namespace Pelmora.Contract;

public class BackendCall
{
    /// <summary>From the <see cref="SessionReply"/>; empty before the login.</summary>
    public string ticket = "";
}

public class BackendReply
{
    /// <summary>One of <see cref="BackendCodes"/>.</summary>
    public int code;

    public string message = "";
}

public class RegisterCall : BackendCall
{
    public string name = "";
    public string password = "";
    public string display_name = "";
}

public class LoginCall : BackendCall
{
    public string name = "";
    public string password = "";
}

public class IdentityCall : BackendCall
{
    /// <summary>The name of the service, such as "Device" or "Google".</summary>
    public string kind = "";

    /// <summary>What a device calls itself. Every other kind has to bring a <see cref="token"/>.</summary>
    public string id = "";

    /// <summary>Issued by that service for the player.</summary>
    public string token = "";

    /// <summary>Which portal it is, among those that speak OpenID Connect.</summary>
    public string connection = "";

    /// <summary>Told with a device.</summary>
    public string model = "";
    public string system = "";

    /// <summary>Whether a login makes the account when there is none yet.</summary>
    public bool create;
}

public class LinkNameCall : LoginCall
{
    public string email = "";
}

public class DisplayNameCall : BackendCall
{
    public string display_name = "";
}

public class DataCall : BackendCall
{
    /// <summary>Data that only the maker writes, instead of the player's own.</summary>
    public bool publisher;

    public string[] keys = [];
    public string[] values = [];
}

public class StatisticsCall : BackendCall
{
    public string[] keys = [];
    public int[] values = [];
}

public class StatisticsReply : BackendReply
{
    public string[] keys = [];
    public int[] values = [];
}

public class PushTokenCall : BackendCall
{
    public string token = "";
}

public class ScriptCall : BackendCall
{
    public string name = "";

    /// <summary>The script's parameters.</summary>
    public string[] keys = [];
    public string[] values = [];
}

public class ScriptReply : BackendReply
{
    /// <summary>Absent when the script gives nothing back.</summary>
    public string? result;
}

public class EventCall : BackendCall
{
    public string name = "";

    /// <summary>A JSON text.</summary>
    public string body = "";
}

public class SessionReply : BackendReply
{
    public string player_id = "";

    /// <summary>Proves the login, here and to the game server.</summary>
    public string ticket = "";

    /// <summary>Whether this call has made the account.</summary>
    public bool is_new;

    /// <summary>Unix seconds of the login before this one, or 0.</summary>
    public long last_login;
}

public class AccountReply : BackendReply
{
    public string player_id = "";
    public string name = "";
    public string display_name = "";
    public string email = "";

    /// <summary>Two letters each.</summary>
    public string country = "";

    public string continent = "";
    public LinkedIdentity[] links = [];
}

public class LinkedIdentity
{
    public string kind = "";
    public string id = "";
}

public class DataReply : BackendReply
{
    public string[] keys = [];
    public string[] values = [];
}

public class CatalogueReply : BackendReply
{
    public CatalogueItem[] items = [];
}

public class CatalogueItem
{
    public string id = "";
    public string name = "";

    /// <summary>Hundredths of <see cref="currency"/>.</summary>
    public int price;

    public string currency = "";
}

public class PayCall : BackendCall
{
    public string item = "";
}

public class ReceiptReply : BackendReply
{
    /// <summary>The purchase as a JSON text, which goes to the game server as it stands.</summary>
    public string receipt = "";

    public string signature = "";

    /// <summary>Stands in the receipt, too.</summary>
    public string order_id = "";
}

public class OrdersReply : BackendReply
{
    public ReceiptReply[] orders = [];
}

public class ConfirmCall : BackendCall
{
    public string order_id = "";
}

public class ValidateCall : BackendCall
{
    public string receipt = "";

    /// <summary>Empty where the receipt is the store's whole one, which holds its signature.</summary>
    public string signature = "";

    /// <summary>Hundredths of <see cref="currency"/>.</summary>
    public long price;

    public string currency = "";
}
