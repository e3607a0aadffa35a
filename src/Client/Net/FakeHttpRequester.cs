/*
 * Plays the server for screens in test mode. Request methods take a prepared reply and hand it to
 * FakeLoad, which returns an unfinished request at once and starts Answer to complete it after the
 * delay. A screen can therefore use the callback or wait on the request, as it would with a real
 * one. Prepare the members before the call, since a later change doesn't reach a request that is
 * already under way.
 */
namespace Keltro.Net;

using System.Collections;
using Keltro.Net.Client;
using Pelmora.Engine;

/// <summary>Answers the requests of screens in test mode, with what a test scene has put into its members before.</summary>
public partial class FakeHttpRequester : FakeService<FakeHttpRequester>
{
    /// <summary>
    /// In seconds. The wait keeps a reply from arriving inside the call that asked for it, so
    /// screens go through their waiting state.
    /// </summary>
    readonly float fakeDelay = 0.1f;

    public Func<MissionResponse?>? LoadedMissionResponse { get; set; }

    public Func<NotiResponse?>? LoadedNotiResponse { get; set; }

    public Func<long, long, ClapResponse?>? LoadedClapResponse { get; set; }

    public OfferResponse? LoadedOfferResponse { get; set; }

    public VipResetResponse? LoadedVipReset { get; set; }

    public FakeRequest<MissionResponse> Mission(Action<MissionResponse?>? onComplete = null) =>
        FakeLoad(LoadedMissionResponse?.Invoke(), onComplete);

    public FakeRequest<NotiResponse> Noti(Action<NotiResponse?>? onComplete = null) =>
        FakeLoad(LoadedNotiResponse?.Invoke(), onComplete);

    public FakeRequest<ClapResponse> Clap(long uid, long ts, Action<ClapResponse?>? onComplete = null) =>
        FakeLoad(LoadedClapResponse?.Invoke(uid, ts), onComplete);

    public FakeRequest<OfferResponse> Offer(Action<OfferResponse?>? onComplete = null) => FakeLoad(LoadedOfferResponse, onComplete);

    public FakeRequest<VipResetResponse> VipReset(Action<VipResetResponse?>? onComplete = null) => FakeLoad(LoadedVipReset, onComplete);

    /// <summary>
    /// The reply is loaded before the routine starts, because UpdateData turns a missing one into a
    /// failure. A given reply is marked as successful with ret 0 whatever the scene wrote there, so
    /// only null plays a failure.
    /// </summary>
    FakeRequest<T> FakeLoad<T>(T? response, Action<T?>? onComplete) where T : ClientResponse, new()
    {
        FakeRequest<T> request = new();
        request.LoadResponse(response);
        StartRoutine(Answer(request, onComplete));
        return request;
    }

    IEnumerator Answer<T>(FakeRequest<T> request, Action<T?>? onComplete) where T : ClientResponse, new()
    {
        yield return Wait.Seconds(fakeDelay);
        request.UpdateData();
        // UpdateData must have run, as isSuccess and data are empty until then. On failure the
        // callback gets null, while the request itself keeps a reply whose error names the missing
        // type.
        onComplete?.Invoke(request.isSuccess ? request.data : null);
    }
}
