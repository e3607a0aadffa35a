namespace orvane.Client.Util;

using System.Collections;
using System.Globalization;
using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The platform's own way to the maker's web services. It neither tries again nor gives up by itself.</summary>
public sealed partial class OrvaneHttp : LocatedSingleton<OrvaneHttp>
{
    bool debugOnce;

    public enum Mode
    {
        Get = 0,
        Post = 1,
        Put = 2,
    }

    /// <summary>Asks for an address. The answer is the reply's text whatever its status, and empty when none came.</summary>
    /// <param name="form">Sent in place of everything else.</param>
    public static void MakeApiCall(
        Mode mode,
        string url,
        IReadOnlyDictionary<string, string>? headers,
        IReadOnlyDictionary<string, string>? body,
        Action<string>? resultCallback,
        object? customData = null,
        IReadOnlyDictionary<string, string>? form = null)
    {
        WebRequest request = form is null
            ? new(url) { Method = mode.ToString().ToUpperInvariant(), Body = body is null ? null : Encoding.UTF8.GetBytes(Wire.Write(body)) }
            : new(url) { Method = "POST", Body = Encoding.ASCII.GetBytes(PageLinks.WriteQuery(form)) };
        request.Headers["Content-Type"] = form is null ? "application/json" : "application/x-www-form-urlencoded";
        if (form is null)
            foreach ((string name, string value) in headers ?? new Dictionary<string, string>())
                request.Headers[name] = value;
        Web.Send(request, exchange => resultCallback?.Invoke(TextOf(exchange)));
    }

    /// <summary>A plain question. An HTTP error answers with its status as a text.</summary>
    public static IEnumerator Get(string url, Action<string>? resultCallback)
    {
        WebExchange exchange = Web.Send(new WebRequest(url));
        yield return exchange;
        resultCallback?.Invoke(
            exchange.IsSuccess || exchange.StatusCode == 0 ? TextOf(exchange) : exchange.StatusCode.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>False the first time.</summary>
    public bool ConsumeDebugOnce()
    {
        bool consumed = debugOnce;
        debugOnce = true;
        return consumed;
    }

    static string TextOf(WebExchange exchange) => Encoding.UTF8.GetString(exchange.Body);
}
