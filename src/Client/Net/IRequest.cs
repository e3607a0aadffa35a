namespace Keltro.Net;

using System.Collections;
using Keltro.Net.Client;

/// <summary>A request in flight, whatever it asks for, so that a routine can wait for any of them.</summary>
public interface IRequest
{
    /// <summary>The exchange worked and the server said yes. Says nothing before the request is done.</summary>
    bool isSuccess { get; }

    /// <summary>The reply, also after a failure; null until then.</summary>
    ClientResponse? data { get; }

    /// <summary>Whether the exchange is over; completion callbacks have run by then.</summary>
    bool isDone { get; }

    /// <summary>Ends in the frame in which the request is done.</summary>
    IEnumerator WaitForResponse();
}

/// <summary>A request in flight with the reply it will bring; real and made-up requests look alike to a screen.</summary>
public interface IRequest<out T> : IRequest where T : ClientResponse
{
    new T? data { get; }

    ClientResponse? IRequest.data => data;
}
