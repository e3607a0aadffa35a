namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;

/// <summary>A step that asks the game server one thing.</summary>
/// <param name="requestFunc">Sends the request when the step's turn has come.</param>
/// <param name="handler">Takes a reply that says yes.</param>
public sealed class HTTPLoadingItem<T>(Func<IRequest<T>>? requestFunc, Action<T>? handler, int weight = 1, Action<Result>? onComplete = null)
    : BaseLoadingItem(weight, onComplete) where T : ClientResponse
{
    public override string Name => $"{base.Name} ({typeof(T).Name})";

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        if (requestFunc is null)
            yield break;
        IRequest<T> request = requestFunc();
        yield return request.WaitForResponse();
        if (!request.isSuccess)
        {
            result.error = request.data?.error;
            yield break;
        }
        handler?.Invoke(request.data!);
        result.success = true;
    }
}
