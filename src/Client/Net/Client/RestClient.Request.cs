/*
 * Lets a caller follow an exchange that RestClient runs: Send gives the same RequestInfo to the
 * Exchange routine, which completes it, and to the Request, which only reads it.
 */
namespace Keltro.Net.Client;

using System.Collections;

partial class RestClient
{
    /// <summary>What the exchange writes and its handle reads.</summary>
    public sealed class RequestInfo<T> where T : ClientResponse
    {
        public T? data { get; private set; }

        public bool isDone { get; private set; }

        /// <summary>
        /// Exchange calls this last, so isDone is still false while onComplete and afterLoss run.
        /// </summary>
        public void Complete(T reply)
        {
            data = reply;
            isDone = true;
        }
    }

    /// <summary>The handle of one exchange.</summary>
    public sealed class Request<T>(RequestInfo<T> info) : IRequest<T> where T : ClientResponse
    {
        /// <summary>
        /// False until the reply is there, and for an unreadable one, which has isSuccess but a ret
        /// of 1.
        /// </summary>
        public bool isSuccess => info.data is { isSuccess: true, ret: 0 };

        public T? data => info.data;

        public bool isDone => info.isDone;

        /// <summary>
        /// Ends after failures too, so look at isSuccess afterwards.
        /// </summary>
        public IEnumerator WaitForResponse()
        {
            while (!info.isDone)
                yield return null;
        }
    }
}
