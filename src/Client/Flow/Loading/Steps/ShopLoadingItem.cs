/*
 * Fetches the shop and hands the reply to the common handler, but only for players who have
 * completed the PlaySlot chapter.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Tutorial;
using Keltro.User;

/// <summary>The shop stays closed until the player has learnt to play.</summary>
public sealed class ShopLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        // Leaving the shop out isn't a failure, so the step succeeds without a request.
        if (!MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot))
        {
            result.success = true;
            yield break;
        }
        IRequest<ShopResponse> request = NetworkSystem.HTTPRequester.Shop();
        yield return request.WaitForResponse();
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
        else
            result.error = request.data?.error;
        // Set last, after the handler has dealt with a good reply.
        result.success = request.isSuccess;
    }
}
