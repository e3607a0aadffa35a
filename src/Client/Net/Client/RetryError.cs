namespace Keltro.Net.Client;

/// <summary>What can go wrong on the way to the server and back. Each kind is retried on its own count.</summary>
public enum RetryError
{
    None = 0,
    NetworkOrHttp = 1,
    JsonParsing = 2,
}
