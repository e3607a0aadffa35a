namespace Keltro;

using System.Collections;
using System.Globalization;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>Watches for the turn of the VIP year in the lobby and at the machines, and tells the player of it.</summary>
public class VipResetNoticeSystem : CanvasSingleton<VipResetNoticeSystem>
{
    /// <summary>Seconds until the server is asked again when it had nothing to tell.</summary>
    const float Rest = 60;

    VipResetTimeViewer? timeViewer;
    Routine? checkRoutine;

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    public override void Initialize(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        base.Initialize(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);
        Scenes.Loaded -= OnSceneLoaded;
        Scenes.Loaded += OnSceneLoaded;
    }

    public void StartWatch()
    {
        StopWatch();
        GlobalTime.Instance.onUpdate += OnServerTimeStampUpdate;
    }

    public void StopWatch() => GlobalTime.InstanceOrNull?.onUpdate -= OnServerTimeStampUpdate;

    /// <summary>Waits until the screen is free. A machine rests meanwhile.</summary>
    public IEnumerator ShowVipResetNotice()
    {
        while (PopupSystem.Instance.Count > 0 || TutorialSystem.Instance.IsInPlay)
            yield return null;
        SlotMachine? machine = SceneObject.FindFirst<SlotMachine>();
        machine?.Pause();
        if (!VipResetNoticePopup.IsOpened)
            yield return Popups.VipResetNoticeRoutine(() => StopRoutine(checkRoutine));
        machine.OrNull()?.Resume();
    }

    public void ShowVipResetTime() => timeViewer ??= BuiltIn.Load<SceneObject>(nameof(VipResetTimeViewer))?.GetComponent<VipResetTimeViewer>()?.CopyObject(Canvas.Transform);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Scenes.Loaded -= OnSceneLoaded;
        StopWatch();
    }

    /// <summary>A scene that has loaded has taken the place of the one before.</summary>
    void OnSceneLoaded(string name)
    {
        if (name is SceneSystem.LobbyScene or SceneSystem.GameScene or SceneSystem.GameScenePortrait)
            StartWatch();
        else
            StopWatch();
        // The game begins anew, and a notice that was open will never be closed.
        if (name == SceneSystem.IntroScene)
            StopRoutine(checkRoutine);
    }

    void OnServerTimeStampUpdate(long ts)
    {
        long resetTime = MyInfo.VipClass.ResetTimeStamp;
        long remaining = GlobalTime.Instance.SecondDiff(resetTime);
        timeViewer.OrNull()?.UpdateTimeText(Describe(VipResetNoticePopup.IsOpened, remaining));
        // A time of 0 was never told.
        if (resetTime > 0 && remaining == 0 && !VipResetNoticePopup.IsOpened && checkRoutine is not { IsDone: false })
            checkRoutine = StartRoutine(CheckVipResetNotice());
    }

    static string Describe(bool isOpened, long remaining) => string.Create(CultureInfo.InvariantCulture,
        $"IsOpened : <color={(isOpened ? "red" : "green")}>{isOpened}</color>\nNow: {MyInfo.VipClass.Now}\nRemainingTime: {remaining.ToSummaryDHMS()}");

    IEnumerator CheckVipResetNotice()
    {
        IRequest<VipResetResponse> request = RunAsFake ? FakeHttpRequester.Instance.VipReset() : NetworkSystem.HTTPRequester.VipReset();
        yield return request.WaitForResponse();
        if (request.isSuccess)
        {
            NetworkSystem.HTTPHandler.Do(request.data!);
            if (MyInfo.VipClass.ConsumeIsReseted())
                yield return ShowVipResetNotice();
        }
        yield return Wait.Seconds(Rest);
    }
}
