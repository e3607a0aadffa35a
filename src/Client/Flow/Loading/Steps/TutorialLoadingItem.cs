/*
 * Loads the tutorial's assets, which makes up the first half of the progress, and then asks the
 * server for the tutorial's slot. Only a failure of the assets fails the step.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Tutorial;
using Keltro.User;

/// <summary>Gets the tutorial ready, skips what the player is past, and asks on which slot it plays.</summary>
public sealed class TutorialLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        bool? success = null;
        // The answer frees the loop below. SyncAll runs after a failed load too.
        TutorialSystem.Instance.LoadAssets(answer =>
        {
            success = answer;
            MyInfo.Tutorial.SyncAll();
        });
        while (success is null)
            yield return null;
        onProgress?.Invoke(50);
        if (!success.Value)
        {
            result.error = "Tutorial load faield";
            yield break;
        }
        IRequest<TutorialSlotResponse> request = NetworkSystem.HTTPRequester.TutorialSlot();
        yield return request.WaitForResponse();
        // Without a slot id there is nothing to hand on. Neither that nor a failed request keeps
        // the step from succeeding.
        if (request.isSuccess && !string.IsNullOrEmpty(request.data?.data?.slotid))
            NetworkSystem.HTTPHandler.Do(request.data);
        result.success = true;
    }
}
