namespace orvane.Client.Util;

using System.Collections;
using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;

partial class OrvaneHttp
{
    /// <summary>Logs that wait for the first frame; null from then on, when they are sent at once.</summary>
    static List<OrvaneHttpContainer>? HttpCallQueue = [];

    static OrvaneHttp() => World.Beginning += () => HttpCallQueue = [];

    /// <summary>Sends a log to one of the maker's collectors.</summary>
    public static void MakeApiCall(
        string apiEndpoint,
        string baseUrl,
        string logID,
        string detailID,
        IReadOnlyDictionary<string, object> map,
        Action<string>? resultCallback,
        object? customData = null)
    {
        string text = new OrvaneHttpRequests { I_LogID = logID, I_LogDetailID = detailID, I_LogDes = Wire.Write(map) }.ToString();
        string? language = Util.GetTwoLetterLanguageCode?.ToLowerInvariant(), country = Util.GetTwoLetterCountryCode;
        OrvaneHttpContainer container = new()
        {
            ApiEndpoint = apiEndpoint,
            FullUrl = baseUrl + apiEndpoint,
            CustomData = customData,
            Request = text,
            Payload = Encoding.UTF8.GetBytes(text),
            RequestHeaders =
            {
                ["Content-Type"] = "application/json",
                ["Orvane-Accept-Language"] = $"{language}-{country}",
                ["X-Orvane-Language"] = language ?? "",
                ["X-Orvane-Country"] = country ?? "",
                ["logkey"] = Util.QuenloLogKey ?? "",
            },
        };
        container.InvokeSuccessCallback = () => resultCallback?.Invoke(container.Result);
        Instance.debugOnce = true;
        if (HttpCallQueue is null)
        {
            Instance.StartRoutine(Instance.Post(container));
            return;
        }
        HttpCallQueue.RemoveAll(waiting => waiting.ApiEndpoint == apiEndpoint);
        HttpCallQueue.Add(container);
    }

    protected override void Update()
    {
        if (HttpCallQueue is not { } waiting)
            return;
        HttpCallQueue = null;
        foreach (OrvaneHttpContainer container in waiting)
            StartRoutine(Post(container));
    }

    IEnumerator Post(OrvaneHttpContainer container)
    {
        WebRequest request = new(container.FullUrl) { Method = "POST", Body = container.Payload };
        foreach ((string name, string value) in container.RequestHeaders)
            if (name != "" && value != "")
                request.Headers[name] = value;
        container.HttpState = HttpRequestState.Sent;
        WebExchange exchange = Web.Send(request);
        yield return exchange;
        container.HttpState = exchange.IsSuccess ? HttpRequestState.Received : HttpRequestState.Error;
        container.Result = TextOf(exchange);
        try { container.InvokeSuccessCallback?.Invoke(); }
        catch (Exception e) { Log.Warning($"The answer to a log was not taken: {e.Message}"); }
    }
}
