/*
 * Queues the news it is given and tells them one after another from a single routine. Announce
 * fills the queue and starts ShowNotices unless it is running; ShowNotice opens the panel, waits
 * for a press or the end of its time, and leaves a press to Clap, which asks the server and
 * credits the bonus through Earn. SetupNotice has to run first, because it connects the panel's
 * OnCollect to collectNoti, the field in which ShowNotice looks for the press.
 */
namespace Keltro.Game;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The notices, one at a time, and the player's applause.</summary>
partial class WinBroadcast
{
    /// <summary>Shown at the button when the applause doesn't get through.</summary>
    public SceneObject failureEffect;
    public WinNoti winNoti;
    public float winNotiShowDuration = 0.5f;
    public float winNotiHideDuration = 0.5f;

    /// <summary>Seconds that a notice stays open.</summary>
    public float winNotiWaitDuration = 4;

    /// <summary>After the applause.</summary>
    public float winNotiCollectDelay = 0.3f;

    readonly Queue<NotiData> notiDatas = new();
    NotiData? collectNoti;
    Routine? telling;
    TopUI? topUI;

    void SetupNotice()
    {
        winNoti.SceneObject.SetActive(false);
        winNoti.OnCollect += data => collectNoti = data;
        failureEffect.SetActive(false);
        topUI = SceneObject.FindFirst<TopUI>();
    }

    void Announce(NotiData[] news)
    {
        foreach (NotiData data in news)
            notiDatas.Enqueue(data);
        // A finished routine counts as none. News that come while one runs are only queued, and
        // its loop picks them up; those that come while the component is inactive wait for a later
        // call.
        if (telling is null or { IsDone: true } && IsActiveAndEnabled && notiDatas.Count > 0)
            telling = StartRoutine(ShowNotices());
    }

    IEnumerator ShowNotices()
    {
        while (notiDatas.Count > 0)
        {
            // The wait stands before Dequeue, so a notice stays in the queue until there is room
            // for it.
            yield return Wait.While(() => MustWait() || IsApplauding);
            yield return ShowNotice(notiDatas.Dequeue());
        }
    }

    IEnumerator ShowNotice(NotiData data)
    {
        collectNoti = null;
        winNoti.Interactable = false;
        winNoti.Set(data);
        winNoti.SceneObject.SetActive(true);
        winNoti.Open();
        yield return Wait.Seconds(winNotiShowDuration);

        winNoti.Interactable = true;
        // Without a press collectNoti?.ts is null and matches no time stamp, so the notice stays
        // until its time is up or MustWait cuts it short.
        for (float time = 0; time < winNotiWaitDuration && collectNoti?.ts != data.ts && !MustWait(); time += Clock.Delta)
            yield return null;
        if (collectNoti?.ts == data.ts)
            yield return Clap(data);

        winNoti.Interactable = false;
        winNoti.Close();
        yield return Wait.Seconds(winNotiHideDuration);
        winNoti.SceneObject.SetActive(false);
    }

    IEnumerator Clap(NotiData data)
    {
        Vector3 start = winNoti.CollectButton.Transform.Position;
        IRequest<ClapResponse> request = RunAsFake
            ? FakeHttpRequester.Instance.Clap(data.uid, data.ts)
            : NetworkSystem.HTTPRequester.Clap(data.uid, data.ts);
        yield return request.WaitForResponse();
        if (!request.isSuccess)
        {
            failureEffect.Transform.Position = start;
            // Switched off first, so that an effect still active from an earlier failure is
            // activated anew.
            failureEffect.SetActive(false);
            failureEffect.SetActive(true);
            yield break;
        }
        Earn(request.data?.data?.bonus ?? 0, new Vector2(start.X, start.Y));
        yield return Wait.Seconds(winNotiCollectDelay);
    }

    void Earn(long bonus, Vector2 start)
    {
        // With a bar the bonus is added when the first coin arrives, without one at once; either
        // way it is added whole.
        if (topUI.OrNull() is { } bar)
            EffectSystem.Instance.Coin(
                start, bar.GetCoinIconPosition(), bar.GetCoinIcon(),
                onComplete: _ => bar.CoinIconAnimation(), onFirstArrived: () => MyInfo.Coin += bonus);
        else
            MyInfo.Coin += bonus;
    }
}
