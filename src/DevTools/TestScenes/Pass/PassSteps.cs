namespace Pelmora.DevTools;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;

static class PassSteps
{
    /// <summary>Gives the player the missions that the fake requester holds.</summary>
    /// <param name="onLoaded">Not called when there is no good answer.</param>
    public static IEnumerator LoadMission(Action? onLoaded = null)
    {
        FakeRequest<MissionResponse> request = FakeHttpRequester.Instance.Mission();
        yield return request.WaitForResponse();
        if (!request.isSuccess)
            yield break;
        NetworkSystem.HTTPHandler.Do(request.data!);
        onLoaded?.Invoke();
    }

    public static void LoadMissionResponse(this MissionDataMaker maker, Keltro.MissionPassData pass, Keltro.DailyMissionData? daily = null) =>
        maker.LoadMissionResponse(pass, daily, null, (Keltro.TidorBlitzData?)null);
}
