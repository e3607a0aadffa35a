namespace orvane.Client.Util;

/// <summary>How far a log on its way to the maker is.</summary>
public enum HttpRequestState
{
    Sent = 0,
    Received = 1,
    Idle = 2,
    Error = 3,
}

/// <summary>One log on its way to the maker.</summary>
public class OrvaneHttpContainer
{
    public HttpRequestState HttpState = HttpRequestState.Idle;
    public string ApiEndpoint = "";
    public string FullUrl = "";
    public byte[] Payload = [];
    public string Request = "";
    public Dictionary<string, string> RequestHeaders = [];
    public Action? InvokeSuccessCallback;
    public string Result = "";
    public object? CustomData;
}
