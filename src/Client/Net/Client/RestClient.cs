namespace Keltro.Net.Client;

using System.Collections;
using System.Globalization;
using System.Text;
using Nibo;
using Pelmora.Contract;
using Pelmora.Engine;

using Body = Dictionary<string, object>;

/// <summary>Every exchange with the game server goes through it: one JSON text out, one record back, and tries again when the way fails.</summary>
public sealed partial class RestClient : Component
{
    /// <summary>Seconds for a whole exchange.</summary>
    public const int DEFAULT_TIMEOUT = 10;

    public const int DEFAULT_RETRY = 3;

    /// <summary>Seconds before a request is sent again.</summary>
    public const float DEFAULT_INTERVAL = 1f / 3f;

    /// <summary>Seconds.</summary>
    const int FAR_BEHIND = 60;

    /// <summary>The same for all tries of one request, so that the server carries it out once.</summary>
    const string REQUEST_ID = "X-Request-Id";

    static int claims;

    readonly Body defaultMessageDic = [];

    static RestClient() => World.Beginning += () => claims = 0;

    /// <summary>Something is on its way that may change the balances, perhaps for the second time.</summary>
    public static bool IsClaiming => claims > 0;

    /// <summary>From now on every body carries it, whatever the body itself says.</summary>
    public void AddDefaultMessage(string key, object value) => defaultMessageDic[key] = value;

    public void RemoveDefaultMessage(string key) => defaultMessageDic.Remove(key);

    public void ClearDefaultMessages() => defaultMessageDic.Clear();

    /// <param name="afterLoss">What there is to do before the request counts as done, when no answer could be had.</param>
    public Request<T> Post<T>(string uri, Body body, Action<T>? onComplete, int timeOut, int retry, Func<IEnumerator>? afterLoss = null)
        where T : ClientResponse, new() => Send(uri, body, "POST", onComplete, timeOut, retry, afterLoss);

    public Request<T> Post<T>(string uri, Body body, int timeOut, int retry) where T : ClientResponse, new() =>
        Post<T>(uri, body, null, timeOut, retry);

    public Request<T> Get<T>(string uri, Action<T>? onComplete, int timeOut, int retry) where T : ClientResponse, new() =>
        Send(uri, null, "GET", onComplete, timeOut, retry);

    public Request<T> Get<T>(string uri, int timeOut, int retry) where T : ClientResponse, new() =>
        Get<T>(uri, null, timeOut, retry);

    public Request<T> Put<T>(string uri, Body body, Action<T>? onComplete, int timeOut, int retry) where T : ClientResponse, new() =>
        Send(uri, body, "PUT", onComplete, timeOut, retry);

    public Request<T> Put<T>(string uri, Body body, int timeOut, int retry) where T : ClientResponse, new() =>
        Put<T>(uri, body, null, timeOut, retry);

    public Request<T> Delete<T>(string uri, Action<T>? onComplete, int timeOut, int retry) where T : ClientResponse, new() =>
        Send(uri, null, "DELETE", onComplete, timeOut, retry);

    public Request<T> Delete<T>(string uri, int timeOut, int retry) where T : ClientResponse, new() =>
        Delete<T>(uri, null, timeOut, retry);

    /// <summary>The body is written at once; its table may be used for the next request.</summary>
    public Request<T> Send<T>(
        string uri, Body? body, string method, Action<T>? onComplete, int timeOut, int retry, Func<IEnumerator>? afterLoss = null)
        where T : ClientResponse, new()
    {
        foreach ((string key, object value) in defaultMessageDic)
            body?[key] = value;
        WebRequest request = new(uri)
        {
            Method = method,
            Timeout = timeOut,
            Body = body is null ? null : Encoding.ASCII.GetBytes(Wire.Write(body)),
            Headers =
            {
                ["Content-Type"] = "application/json",
                ["Cache-Control"] = "max-age=0, no-cache, no-store",
                ["Pragma"] = "no-cache",
                [REQUEST_ID] = Guid.NewGuid().ToString("N"),
            },
        };
        RequestInfo<T> info = new();
        StartRoutine(Exchange(request, info, onComplete, retry, afterLoss));
        return new Request<T>(info);
    }

    /// <summary>Sets the clock by which all times left are counted. A reply without a time leaves it alone.</summary>
    public void UpdateServerTime(long ts)
    {
        if (ts > 0)
            GlobalTime.Instance?.SetTimeStamp(ts);
    }

    IEnumerator Exchange<T>(WebRequest request, RequestInfo<T> info, Action<T>? onComplete, int retry, Func<IEnumerator>? afterLoss)
        where T : ClientResponse, new()
    {
        claims += afterLoss is null ? 0 : 1;
        Dictionary<RetryError, int> retryCounts = [];
        WebExchange exchange;
        T reply;
        RetryError error;
        while (true)
        {
            exchange = Web.Send(request);
            yield return exchange;
            reply = Read<T>(exchange, out error);
            if (error == RetryError.None || ConsumeRetryCount(retryCounts, error, retry) < 0)
                break;
            yield return Wait.RealSeconds(DEFAULT_INTERVAL);
        }
        reply.statusCode = exchange.StatusCode;
        if (error == RetryError.None && TellsTime(reply, retryCounts.Count > 0))
            UpdateServerTime(reply.ts);
        claims -= afterLoss is null ? 0 : 1;
        try { onComplete?.Invoke(reply); }
        catch (Exception e) { Log.Exception(e, this, $"the answer to a request for {typeof(T).Name}"); }
        if (error != RetryError.None && afterLoss is not null)
            yield return StartRoutine(afterLoss());
        info.Complete(reply);
    }

    /// <summary>
    /// Whoever asks again may get the first answer, with the time of then, and news of missions can be stamped ahead. The clock goes
    /// by these only when it is far behind.
    /// </summary>
    static bool TellsTime(ClientResponse reply, bool wasSentAgain) =>
        (!wasSentAgain && reply is not IMissionNews) || reply.ts > GlobalTime.Instance?.timeStamp + FAR_BEHIND;

    /// <summary>What is left of the tries for this kind of error, below 0 when they are used up.</summary>
    static int ConsumeRetryCount(Dictionary<RetryError, int> retryCounts, RetryError error, int retry) =>
        retryCounts[error] = retryCounts.GetValueOrDefault(error, retry) - 1;

    static T Read<T>(WebExchange exchange, out RetryError error) where T : ClientResponse, new()
    {
        error = RetryError.NetworkOrHttp;
        if (!exchange.IsSuccess)
            return new T { ret = 1, error = exchange.Error == "" ? "Network Error" : exchange.Error };
        try
        {
            string text = Encoding.UTF8.GetString(exchange.Body);
            T reply = Wire.Read<T>(text);
            reply.isSuccess = true;
            reply.rawData = text;
            error = RetryError.None;
            return reply;
        }
        catch (WireException e)
        {
            Log.Warning($"A reply can't be read as {typeof(T).Name}: {e.Message}");
            error = RetryError.JsonParsing;
            string message = string.Create(CultureInfo.InvariantCulture, $"Json parsing error ({exchange.StatusCode})");
            return new T { ret = 1, error = message, rawData = "", isSuccess = true };
        }
    }
}
