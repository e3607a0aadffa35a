/*
 * Asks the server about the version, hands the reply to the common handler and then shows the
 * update prompt for a forced update. A failed request ends the step before that.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;

/// <summary>Stops players whose program is too old for the server.</summary>
public sealed class VersionCheckLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        IRequest<VersionResponse> request = NetworkSystem.HTTPRequester.Version();
        yield return request.WaitForResponse();
        if (!request.isSuccess)
        {
            result.error = request.data?.error;
            yield break;
        }
        NetworkSystem.HTTPHandler.Do(request.data!);
        result.success = true;
        // Success is already set, but the step doesn't end until Show does, which can hold the
        // player here.
        yield return AdminNewUpdateSystem.Instance.Show(MyUpdateInfo.UpdateState.Force);
    }
}
