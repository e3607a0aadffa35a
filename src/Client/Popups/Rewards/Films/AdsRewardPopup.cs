/*
 * Runs rounds of watching an ad, spinning the wheel and collecting coins, as steps in a queue
 * whose states share their names with the routines below. Open queues Reset, LoadNext and Watch; a
 * completed ad queues LoadClaim and Spin; Collect queues the payment, LoadNext and Check, which
 * offers the next round. An ad that isn't loaded or isn't completed leads to NoAds and Check
 * instead. MyInfo.AdsReward carries the reward and the availability from step to step.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Nibo.Popup;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;
using State = AdsRewardPopupState;

/// <summary>An ad turns a wheel of coins, for as long as the server has ads to give.</summary>
public class AdsRewardPopup : PopupBackable, IRewardShow
{
    const AdsPlacement Placement = AdsPlacement.RewardKey;
    const int AdType = 1;
    const float StoppingTime = 0.25f;
    const float CountUpTime = 0.5f;

    public CameraDisabler cameraDisabler;
    [Plays("Start", "Stop", "NoAds", "Button")] public Animator rootAnimator;
    public AnimatorParser openAnimation;
    public AnimatorParser closeAnimation;
    public StyledText titleValueText;
    public Text machineValueText;
    public VisibleToggle buttonVisibleToggle;
    public Button collectButton;
    public Button repeatButton;
    public SceneObject repeatDisabledButton;
    public SceneObject closeButton;
    public SceneObject noAdsPanel;
    public SoundPlayer coinSFX;
    public float spinDuration = 3;
    public float titleValueCountingTime = 1.4f;
    public float noAdsDuration = 4;

    readonly StateQueue<State> stateQueue;
    TopUI? topUI;
    int rewardIndex;
    GameLogInfo gameLogInfo = new("", 0);

    /// <summary>The queue rests while an ad plays.</summary>
    bool isWatching;

    public AdsRewardPopup() => stateQueue = new(this);

    public bool RunAsFake { get; set; }

    /// <summary>
    /// Covers three spans: the wheel turns, the stopped wheel waits for the button, and the coins
    /// fly.
    /// </summary>
    public bool HasUnbookedReward => collectButton.Interactable || stateQueue.CurrentState is State.Spin or State.Collect;

    public void Open()
    {
        topUI ??= TopUISetup.CoinBonusStyle(Transform);
        stateQueue.Reset();
        Queue(State.Reset, State.LoadNext, State.Watch);
    }

    public void Collect()
    {
        if (!collectButton.Interactable)
            return;
        collectButton.Interactable = false;
        // Collect goes before LoadNext, since both use MyInfo.AdsReward: the flight reads its
        // Reward, and the load updates it.
        Queue(State.Collect, State.LoadNext, State.Check);
    }

    public void Repeat()
    {
        repeatButton.Interactable = false;
        // Needs no LoadNext: the one queued by Open or Collect still holds, as no claim has
        // followed it.
        Queue(State.Reset, State.Watch);
    }

    public void NoAds()
    {
        // TryExit also empties the queue. Check may wait for an ad without end, and would hold up
        // whatever is queued behind it.
        if (TryExit())
            Queue(State.NoAds, State.Check);
    }

    public override void Close()
    {
        if (!TryExit())
            return;
        // Coins that the wheel has stopped on are the player's, also if he leaves without them.
        if (collectButton.Interactable)
            Queue(State.Collect);
        collectButton.Interactable = false;
        // Queued behind a Collect, if there is one, so that the popup closes after the coins have
        // flown.
        Queue(State.Release);
    }

    /// <summary>Stops a notice, or the wait for the next ad.</summary>
    /// <returns>False in the middle of an ad, the wheel or a payment, which can't be left.</returns>
    public bool TryExit()
    {
        // The states alone don't tell that an ad is playing, because WatchRoutine ends as soon as
        // the ad is shown and leaves the queue idle. A stopped wheel that waits for the button is
        // idle too, which is why Close gets through and can still pay.
        if (isWatching || stateQueue.CurrentState is not (State.None or State.Check or State.NoAds))
            return false;
        stateQueue.Reset();
        return true;
    }

    public override bool CanBack() => !Popups.IsLoading();

    void Queue(params ReadOnlySpan<State> states)
    {
        foreach (State state in states)
            stateQueue.Add(state);
    }

    void OpenErrorPopup(string text)
    {
        // Drops the steps behind the failed one, and leaves the queue idle so that TryExit lets
        // Close through.
        stateQueue.Reset();
        Popups.Error(text, ErrorPopup.ActionType.None).Async().OnClose(Close);
    }

    void OnAdsStateChanged(AdsPlacement placement, AdsState state)
    {
        if (state is not (AdsState.Completed or AdsState.FailedToShow or AdsState.Skipped or AdsState.Unknown))
            return;
        isWatching = false;
        if (state == AdsState.Completed)
            Queue(State.LoadClaim, State.Spin);
        else
            Queue(State.NoAds, State.Check);
    }

    IEnumerator ResetRoutine()
    {
        closeButton.SetActive(false);
        // Also hides a notice that TryExit has cut short before NoAdsRoutine could do so.
        noAdsPanel.SetActive(false);
        collectButton.Interactable = false;
        buttonVisibleToggle.TurnOff();
        yield return null;
    }

    IEnumerator LoadNextRoutine()
    {
        IRequest<AdsNextResponse> request = RunAsFake ? FakeHttpRequester.Instance.AdsNext() : NetworkSystem.HTTPRequester.AdsNext();
        yield return request.Take(reply => MyInfo.AdsReward.Update(reply.data), OpenErrorPopup);
    }

    IEnumerator WatchRoutine()
    {
        // Taken before the ad, for the log entry that LoadClaimRoutine writes afterwards.
        gameLogInfo = new(AppService.Now(), MyInfo.Coin);
        if (!MyInfo.AdsReward.Available)
        {
            // Nobody should watch an ad that the server won't pay for.
            Queue(State.Check);
        }
        else if (AdsSystem.Instance.IsLoaded(Placement))
        {
            // Set before Show, so that a callback during that call would clear it and not be
            // overwritten.
            isWatching = true;
            AdsSystem.Instance.Show(Placement, OnAdsStateChanged);
        }
        else
        {
            Queue(State.NoAds, State.Check);
        }
        yield break;
    }

    IEnumerator LoadClaimRoutine()
    {
        IRequest<AdsClaimResponse> request = RunAsFake ? FakeHttpRequester.Instance.AdsClaim() : NetworkSystem.HTTPRequester.AdsClaim();
        yield return request.WaitBehindIndicator();
        // A reply without data counts as a failure too. The error resets the queue, and so the
        // Spin behind this step is dropped.
        if (!request.isSuccess || request.data!.data is not { } claim)
        {
            OpenErrorPopup(request.ErrorText());
            yield break;
        }
        MyInfo.AdsReward.Update(claim);
        // The first claim of this object is logged as RewardAdOpen, later ones as RewardAdPopOpen;
        // Open doesn't set the counter back.
        if (rewardIndex++ == 0)
            KeltroGameLog.Quenlo.RewardAdOpen(gameLogInfo.startTime, AppService.Now(), AdType, gameLogInfo.coinBefore, claim.reward, claim.coin);
        else
            KeltroGameLog.Quenlo.RewardAdPopOpen(gameLogInfo.startTime, AppService.Now(), AdType, gameLogInfo.coinBefore, claim.reward, claim.coin);
    }

    IEnumerator SpinRoutine()
    {
        // The state is read before "Start" is triggered. Unless it is "Button", the open animation
        // comes on top: if that takes 1 second, the wait is 4 seconds instead of 3.
        float seconds = spinDuration + (rootAnimator.State == "Button" ? 0 : openAnimation.Duration);
        rootAnimator.SetTrigger("Start");
        if (!cameraDisabler.IsOn)
            cameraDisabler.On();
        yield return Wait.Seconds(seconds);

        long reward = MyInfo.AdsReward.Reward;
        machineValueText.Content = reward.ToKMB(0, false, 1, true);
        buttonVisibleToggle.TurnOnByNameInMultiple("Collect");
        collectButton.Interactable = true;
        rootAnimator.SetTrigger("Stop");
        yield return Wait.Seconds(StoppingTime);
        titleValueText.CountUp(reward, CountUpTime);
        coinSFX.Play();
    }

    IEnumerator CollectRoutine()
    {
        topUI!.Show(true);
        yield return Wait.Seconds(RewardCounting.BarTime);
        titleValueText.SetNumber(0, true, titleValueCountingTime, EasingFunction.Ease.Linear);
        yield return RewardThrow.Coins(topUI, MyInfo.AdsReward.Reward).InvokeEffect(titleValueText.Transform.FlatPosition());
        topUI.Hide(true);
    }

    IEnumerator CheckRoutine()
    {
        if (!MyInfo.AdsReward.Available)
        {
            buttonVisibleToggle.TurnOnByNameInMultiple("BackToHome");
            yield break;
        }
        closeButton.SetActive(true);
        buttonVisibleToggle.TurnOnByNameInMultiple("Repeat");
        // Looks again every frame until an ad is loaded, then ends with the button on, so the
        // queue is free for Repeat.
        while (true)
        {
            repeatButton.Interactable = AdsSystem.Instance.IsLoaded(Placement);
            repeatDisabledButton.SetActive(!repeatButton.Interactable);
            if (repeatButton.Interactable)
                yield break;
            yield return null;
        }
    }

    IEnumerator NoAdsRoutine()
    {
        // After a skipped ad nobody else asks for the next one.
        if (!AdsSystem.Instance.IsLoaded(Placement))
            AdsSystem.Instance.Load();
        closeButton.SetActive(true);
        rootAnimator.SetTrigger("NoAds");
        titleValueText.Content = "0";
        noAdsPanel.SetActive(true);
        yield return Wait.Seconds(noAdsDuration);
        noAdsPanel.SetActive(false);
    }

    IEnumerator ReleaseRoutine()
    {
        cameraDisabler.Off();
        closeAnimation.SetTrigger();
        yield return closeAnimation.WaitForDuration(0);
        // Waits for the close animation, as the popup is still on screen until then.
        BorrowedParts.Return(ref topUI);
        base.Close();
    }

    /// <summary>What the log needs to know of the time before an ad.</summary>
    sealed record GameLogInfo(string startTime, long coinBefore);
}
