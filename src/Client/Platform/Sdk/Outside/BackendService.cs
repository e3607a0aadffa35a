namespace orvane.Client;

using System.Text;
using Keltro.Net;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The way to the maker's accounts. Every call is answered once, in a later frame, whatever happens.</summary>
public static class BackendService
{
    /// <summary>The backend's own code for a server that can't be reached or understood.</summary>
    public const int ConnectionError = BackendCodes.ConnectionError;

    const int TIMEOUT = 10;

    static string ticket = "";

    static BackendService() => World.Beginning += Forget;

    /// <summary>The game's name with the maker.</summary>
    public static string TitleId => ServerSettings.Current.TitleId;

    /// <summary>For payment pages, which act for the player. Never to be logged.</summary>
    internal static string Ticket => ticket;

    /// <param name="route">One of <see cref="BackendRoutes"/>.</param>
    public static void Call<T>(string route, BackendCall call, Action<T>? done = null) where T : BackendReply, new()
    {
        call.ticket = ticket;
        Post(BackendRoutes.PathOf(TitleId, route), call, done);
    }

    public static void RunScript(string name, Dictionary<string, string> parameters, Action<ScriptReply> done) =>
        Call(BackendRoutes.Script, new ScriptCall { name = name, keys = [.. parameters.Keys], values = [.. parameters.Values] }, done);

    /// <summary>Keeps a text with the player's account, and answers whether that worked.</summary>
    public static void WriteData(string key, string? value, Action<bool> done) =>
        Call<BackendReply>(BackendRoutes.WriteData, new DataCall { keys = [key], values = [value ?? ""] }, reply => done(reply.code == BackendCodes.Success));

    /// <summary>Goes on with a session that another of the maker's services has opened.</summary>
    public static void Resume(string sessionTicket) => ticket = sessionTicket;

    /// <summary>For whatever else the same server answers in the same way.</summary>
    public static void Post<T>(string path, BackendCall call, Action<T>? done) where T : BackendReply, new()
    {
        WebRequest request = new(ServerSettings.Current.BackendServer + path)
        {
            Method = "POST",
            Timeout = TIMEOUT,
            Body = Encoding.ASCII.GetBytes(Wire.Write(call)),
            Headers = { ["Content-Type"] = "application/json" },
        };
        Web.Send(request, exchange =>
        {
            T reply = Read<T>(exchange);
            if (reply is SessionReply { code: BackendCodes.Success } session)
                ticket = session.ticket;
            done?.Invoke(reply);
        });
    }

    /// <summary>Logs out. The backend itself isn't told.</summary>
    public static void Forget() => ticket = "";

    /// <summary>Code and message in one text.</summary>
    public static string Describe(BackendReply error) => string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{error.code}: {error.message}");

    static T Read<T>(WebExchange exchange) where T : BackendReply, new()
    {
        if (!exchange.IsSuccess)
            return new T { code = ConnectionError, message = exchange.Error };
        try
        {
            return Wire.Read<T>(Encoding.UTF8.GetString(exchange.Body));
        }
        catch (WireException e)
        {
            return new T { code = ConnectionError, message = e.Message };
        }
    }
}
