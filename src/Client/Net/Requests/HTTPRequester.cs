namespace Keltro.Net;

using System.Collections;
using System.Globalization;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

using Body = Dictionary<string, object>;

/// <summary>The one place where requests to the game server are built.</summary>
public sealed partial class HTTPRequester : Component, IGameRequests
{
    readonly Body cachedBody = [];
    RestClient client;

    public void SetDefaultMessages(long userID, string sessID)
    {
        client.ClearDefaultMessages();
        client.AddDefaultMessage("userid", userID);
        client.AddDefaultMessage("sessid", sessID);
    }

    protected override void Awake() => client = SceneObject.AddComponent<RestClient>();

    /// <summary>The one table that all requests use in turn, with what every request tells.</summary>
    Body GetBody()
    {
        cachedBody.Clear();
        cachedBody["pos"] = MyInfo.Position;
        cachedBody["store"] = AppService.StoreIntValue;
        return cachedBody;
    }

    /// <summary>Keys without a value are left out.</summary>
    IRequest<T> Post<T>(string req, Action<T>? onComplete, params ReadOnlySpan<(string Key, object? Value)> keys)
        where T : ClientResponse, new() => Post(req, onComplete, RestClient.DEFAULT_RETRY, keys);

    /// <summary>For what must not happen twice, or isn't worth a second try.</summary>
    IRequest<T> PostOnce<T>(string req, Action<T>? onComplete, params ReadOnlySpan<(string Key, object? Value)> keys)
        where T : ClientResponse, new() => Post(req, onComplete, 0, keys);

    /// <summary>
    /// For what pays the player or costs him something. The server may have booked it although no answer comes, so the balances are
    /// read anew then, as soon as nothing is on its way that would count twice by it.
    /// </summary>
    IRequest<T> PostClaim<T>(string req, Action<T>? onComplete, params ReadOnlySpan<(string Key, object? Value)> keys)
        where T : ClientResponse, new() => Post(req, onComplete, RestClient.DEFAULT_RETRY, keys, Balances.CatchUp);

    IRequest<T> Post<T>(
        string req, Action<T>? onComplete, int retry, ReadOnlySpan<(string Key, object? Value)> keys, Func<IEnumerator>? afterLoss = null)
        where T : ClientResponse, new()
    {
        Body body = GetBody();
        body["req"] = req;
        foreach ((string key, object? value) in keys)
            if (value is not null)
                body[key] = value;
        return Send(body, onComplete, retry, afterLoss);
    }

    IRequest<T> Send<T>(Body body, Action<T>? onComplete, int retry, Func<IEnumerator>? afterLoss = null) where T : ClientResponse, new() =>
        client.Post(Address.API, body, onComplete, RestClient.DEFAULT_TIMEOUT, retry, afterLoss);

    static string? NotEmpty(string? text) => string.IsNullOrEmpty(text) ? null : text;

    static object? If(bool condition, object value) => condition ? value : null;

    static int Number(string slotID) => int.Parse(slotID, CultureInfo.InvariantCulture);
}
