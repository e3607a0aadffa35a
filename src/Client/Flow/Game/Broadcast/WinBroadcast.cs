namespace Keltro.Game;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using ChallengeType = Keltro.User.MyChallenge.ChallengeType;

/// <summary>
/// News of other players' great wins while a machine is played, and their applause for the player's own. It opens with the
/// challenge of that name.
/// </summary>
public partial class WinBroadcast : Component
{
    /// <summary>Seconds before the first look, when the challenge has just been reached.</summary>
    const float DelayAfterChallenge = 10;

    /// <summary>Seconds before the first look.</summary>
    public float firstDelay = 5;

    MyChallenge? challenge;
    MySettings? settings;
    bool isBroadcastAlarmOn;

    /// <summary>Seconds towards the next look.</summary>
    float pollingGauge;
    float period;

    /// <summary>True while the player watches something that no news may cover.</summary>
    public Func<bool> MustWait { get; set; } = () => false;

    /// <summary>Something can be seen, or is about to.</summary>
    public bool IsBusy => IsApplauding || winNoti.SceneObject.ActiveSelf;

    /// <summary>Set by test scenes: nobody asks the server.</summary>
    public bool RunAsFake { get; set; }

    protected override void Start()
    {
        SetupNotice();
        SetupCongrats();
        challenge = MyInfo.Challenge;
        if (RunAsFake || challenge.GetState(ChallengeType.Broadcast) == MyChallenge.State.Completed)
            StartRoutine(Poll(firstDelay));
        else
            challenge.onChange += OnChallengeChange;
    }

    protected override void OnDestroy()
    {
        if (challenge is not null)
            challenge.onChange -= OnChallengeChange;
        if (settings is not null)
            settings.onBroadcastAlarm -= SetAlarm;
    }

    void OnChallengeChange(ChallengeType type, MyChallenge.State state)
    {
        if (type != ChallengeType.Broadcast || state != MyChallenge.State.CompleteNow)
            return;
        challenge!.onChange -= OnChallengeChange;
        StartRoutine(Poll(DelayAfterChallenge));
    }

    IEnumerator Poll(float delay)
    {
        period = MyInfo.broadcastPollingTime;
        if (period <= 0)
            yield break;
        yield return Wait.Seconds(delay);

        settings = MyInfo.Settings;
        SetAlarm(settings.BroadcastAlarm);
        settings.onBroadcastAlarm += SetAlarm;
        while (true)
        {
            if (pollingGauge >= period)
            {
                pollingGauge %= period;
                AskForNews();
            }
            yield return null;
            if (isBroadcastAlarmOn && !MustWait())
                pollingGauge += Clock.Delta;
        }
    }

    /// <summary>Switched on, the news come at once.</summary>
    void SetAlarm(bool isOn)
    {
        isBroadcastAlarmOn = isOn;
        pollingGauge = isOn ? period : 0;
    }

    void AskForNews()
    {
        if (RunAsFake)
            FakeHttpRequester.Instance.Noti(OnNews);
        else
            NetworkSystem.HTTPRequester.Noti(OnNews);
    }

    void OnNews(NotiResponse? response)
    {
        if (!IsDestroyed && response is { isSuccess: true, ret: 0, data: { } news })
            Announce(news);
    }
}
