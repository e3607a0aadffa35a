namespace Keltro.Game;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The applause for the player's own win, rising over the machine.</summary>
partial class WinBroadcast
{
    const int BubblesAtFirst = 8;

    /// <summary>Seconds in which rising bubbles make room for something greater.</summary>
    const float FadeTime = 0.4f;

    /// <summary>Seconds after which applause would be taken for that of a later win.</summary>
    const float Freshness = 20;

    public RectTransform winCongratsSpawnPosition;

    /// <summary>How far the bubbles are spread.</summary>
    public float winCongratsSpawnRange = 100;
    public float winCongratsMoveDistance = 1000;
    public float winCongratsMoveTime = 10;
    public Ease winCongratsMoveEase = Ease.Linear;

    /// <summary>Seconds between two bubbles.</summary>
    public float winCongratsDelayMin = 0.3f;
    public float winCongratsDelayMax = 0.6f;
    public WinCongrats winCongratsReference;
    public SceneObject winCongratsPoolRoot;
    public SoundPlayer winCongratsSound;

    SceneObjectPool<WinCongrats> winCongratsPool;
    bool isWinCongratsOn;

    /// <summary>News have the same place, and wait.</summary>
    bool IsApplauding => isWinCongratsOn || winCongratsSpawnPosition.ChildCount > 0;

    /// <summary>Shows who clapped for the win that is known under this time stamp.</summary>
    public void PlayWinCongrats(long timeStamp)
    {
        if (isWinCongratsOn)
            return;
        isWinCongratsOn = true;
        NetworkSystem.HTTPRequester.Claps(timeStamp, response =>
        {
            if (IsActiveAndEnabled && response is { isSuccess: true, ret: 0, data: { } claps })
                StartRoutine(ShowCongrats(claps));
            else
                isWinCongratsOn = false;
        });
    }

    /// <summary>Bubbles rise for longer than the player waits for his next spin.</summary>
    protected override void Update()
    {
        if (winCongratsSpawnPosition.GetComponent<CanvasGroup>() is { } applause)
            applause.alpha = Math.Clamp(applause.alpha + (MustWait() ? -1 : 1) * Clock.Delta / FadeTime, 0, 1);
    }

    void SetupCongrats()
    {
        winCongratsReference.SceneObject.SetActive(false);
        winCongratsPool = new SceneObjectPool<WinCongrats>(
            winCongratsPoolRoot, BubblesAtFirst, () => winCongratsReference.CopyObject(), autoPooling: true, autoActivating: true);
    }

    IEnumerator ShowCongrats(ClapsData[] claps)
    {
        if (claps.Length > 0)
            winCongratsSound.Play();
        float end = Clock.Now + Freshness;
        foreach (ClapsData clap in claps)
        {
            yield return Wait.Seconds(Chance.Range(winCongratsDelayMin, Math.Max(winCongratsDelayMin, winCongratsDelayMax)));
            yield return Wait.While(() => (MustWait() || winNoti.SceneObject.ActiveSelf) && Clock.Now < end);
            if (Clock.Now >= end)
                break;
            Release(clap);
        }
        yield return Wait.Seconds(winCongratsMoveTime / 2);
        isWinCongratsOn = false;
    }

    void Release(ClapsData clap)
    {
        WinCongrats bubble = winCongratsPool.Get();
        Transform place = bubble.Transform;
        place.SetParent(winCongratsSpawnPosition, false);
        bubble.Set(clap.pic, clap.url);
        float spread = Math.Abs(winCongratsSpawnRange) / 4;
        place.LocalPosition = new Vector3(Chance.Range(-spread, spread), 0, 0);
        Tweens.Kill(place);
        place.TweenLocalMoveY(winCongratsMoveDistance, winCongratsMoveTime).SetEase(winCongratsMoveEase)
            .OnComplete(() => winCongratsPool.Return(bubble));
    }
}
