namespace Keltro.UI;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>A display of missions, which run out. When they do it asks for new ones and has its icon group rebuilt.</summary>
public abstract class BaseMissionDisplay : BaseMetaFeatureDisplay
{
    /// <summary>Seconds between two requests, whichever display sends them.</summary>
    const float LOAD_INTERVAL = 3;

    static double latestLoadTime;

    public Text? nextTimeText;

    /// <summary>Called after the display has dealt with the end of its time.</summary>
    [NotAuthored] public Action? OnTimeout;

    Routine? updateNextTimeRoutine;
    int countdowns;
    long timeoutHandledAt;

    static BaseMissionDisplay() => World.Beginning += () => latestLoadTime = 0;

    /// <summary>Whether the display may deal with the end of its time now; without it never.</summary>
    public Func<bool>? CheckTimeout { get; set; }

    /// <summary>All missions open together.</summary>
    internal static bool IsFeatureInLock => MyInfo.DailyMission.DisplayInfo is { unlockState: not FeatureDisplayUnlockState.Unlock };

    /// <summary>Counts down, in place of a countdown under way. On a hidden display nothing runs.</summary>
    /// <param name="isRewardInProgress">Then somebody else looks after the display.</param>
    /// <param name="loadMission">Asks for new missions at the end.</param>
    /// <param name="show">Shows the display anew at the end.</param>
    public void UpdateNextTime(Func<long> getRemainingSec, Text? timeText, Func<bool>? isRewardInProgress, bool loadMission, bool show)
    {
        StopUpdateNextTime();
        if (!SceneObject.ActiveInHierarchy)
            return;
        int number = countdowns;
        Routine routine = StartRoutine(CountDown(getRemainingSec, timeText, isRewardInProgress, loadMission, show));
        // A time that is over already may have begun the next countdown by now.
        if (number == countdowns)
            updateNextTimeRoutine = routine;
        else
            routine.Stop();
    }

    public void StopUpdateNextTime()
    {
        countdowns++;
        updateNextTimeRoutine?.Stop();
        updateNextTimeRoutine = null;
    }

    /// <summary>Asks for the missions, unless that was done a moment ago. A failure changes nothing.</summary>
    public IEnumerator LoadMission(Action? onLoad)
    {
        if (Clock.Now - latestLoadTime <= LOAD_INTERVAL)
            yield break;
        latestLoadTime = Clock.Now;
        IRequest<MissionResponse> request = RunAsFake ? FakeHttpRequester.Instance.Mission() : NetworkSystem.HTTPRequester.Mission();
        yield return request.WaitForResponse();
        if (!request.isSuccess)
            yield break;
        NetworkSystem.HTTPHandler.Do(request.data!);
        onLoad?.Invoke();
    }

    protected static void WriteTime(Text? text, long seconds)
    {
        if (text.Exists())
            text.Content = seconds.ToSummaryDHMS();
    }

    /// <summary>The hub opens on a tab of its own and syncs the missions first.</summary>
    protected IEnumerator OpenHub(MissionPassPopupTab tab)
    {
        PopupObject<MissionPassPopup>? popup = null;
        popup = Popups.MissionPass(tab, true, true, () => popup!.GetPopup()!.RunAsFake = RunAsFake).Async().Cache();
        yield return popup.WaitForClose();
    }

    IEnumerator CountDown(Func<long> getRemainingSec, Text? timeText, Func<bool>? isRewardInProgress, bool loadMission, bool show)
    {
        while (true)
        {
            long seconds = getRemainingSec();
            WriteTime(timeText, seconds);
            if (seconds <= 0 && GlobalTime.Instance.GetTimeStamp() != timeoutHandledAt)
            {
                while (PopupSystem.Instance.IsOpen<MissionPassPopup>())
                    yield return null;
                if (isRewardInProgress?.Invoke() == true)
                    yield break;
                if (CheckTimeout?.Invoke() == true)
                {
                    if (loadMission)
                        yield return LoadMission(null);
                    EndTime(show);
                }
            }
            yield return MyInfo.CasinoBonus.WaitForTimeUpdate(this);
        }
    }

    /// <summary>Showing begins a new countdown, which must not end at once again: once a second is enough.</summary>
    void EndTime(bool show)
    {
        timeoutHandledAt = GlobalTime.Instance.GetTimeStamp();
        if (show)
            Show(false);
        MyInfo.TidorBlitz.FindLatestMissionSpinIndex();
        OnTimeout?.Invoke();
    }
}
