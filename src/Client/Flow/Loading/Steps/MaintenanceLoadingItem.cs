namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Nibo;
using Pelmora.Engine;

/// <summary>Keeps the player at the door while the game is closed for maintenance.</summary>
/// <param name="gaugeGroup">Hidden as long as there is nothing to wait for but the end of the maintenance.</param>
public sealed class MaintenanceLoadingItem(CanvasGroup gaugeGroup, int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        // Still hidden when the game has begun anew during the maintenance.
        gaugeGroup.alpha = 1;
        IRequest<NotiCheckResponse> request = NetworkSystem.HTTPRequester.NotiCheck();
        yield return request.WaitForResponse();
        if (!request.isSuccess)
        {
            result.error = request.data?.error;
            yield break;
        }
        result.success = true;
        MaintenanceSystem system = MaintenanceSystem.Instance;
        system.UpdateDatas(request.data!.check);
        long now = GlobalTime.Instance.GetTimeStamp();
        if (system.GetAppData() is not { } closed || now < closed.start || now >= closed.end)
            yield break;
        IEnumerator reopening = system.OpenPopup(closed)!.WaitForClose();
        system.StartWatch();
        gaugeGroup.alpha = 0;
        yield return reopening;
        gaugeGroup.alpha = 1;
        system.StopWatch();
    }
}
