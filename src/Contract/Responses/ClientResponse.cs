namespace Keltro.Net.Client;

/// <summary>
/// The envelope of every reply. It counts as a success only when <see cref="isSuccess"/> is set and
/// <see cref="ret"/> is 0.
/// </summary>
public class ClientResponse
{
    /// <summary>Set by the client: the exchange itself worked, whatever the answer was.</summary>
    public bool isSuccess;

    /// <summary>Set by the client: the HTTP status of the last try, 0 when nothing came back.</summary>
    public long statusCode;

    /// <summary>Set by the client: the text of the reply.</summary>
    public string? rawData;

    public string? userid;
    public string? sessid;
    public long ts;
    public int ret;
    public string? error;
}

/// <summary>The envelope of the replies about machines, seas and the shop; also answers "clear".</summary>
public class GameResponse : ClientResponse
{
    public string? slotid;
}

/// <summary>A disconnected platform has nothing to tell.</summary>
public class PlatformDisconnectResponse
{
}
