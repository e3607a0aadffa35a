namespace Keltro.Net;

using Keltro.Net.Client;

/// <summary>Numbers made-up replies, since missions take only a reply that is newer than the last.</summary>
public static class FakeResponseTimeStamper
{
    static long ts = 1;

    public static T New<T>() where T : ClientResponse, new() => new() { ts = ts++ };

    public static T New<T>(Action<T> fill) where T : ClientResponse, new()
    {
        T response = New<T>();
        fill(response);
        return response;
    }
}
