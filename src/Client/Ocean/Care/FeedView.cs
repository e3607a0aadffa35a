/*
 * Holds the outer side of the feed button: the calls that start a feeding, the waits for its end,
 * and the notices. Init must come first, because it makes the state queue that the rest relies on.
 * Setup then picks the first state from the player's bonus, and Feed starts a claim, after which
 * the state coroutines carry on by themselves. Timed notices share notiRoutine, so a new one
 * replaces the one before.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.Popup;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The feed button with its gauge and notices. Feeding drops food into the sea and brings coins, once an hour.</summary>
public partial class FeedView : Component, IRewardShow
{
    public float feedNotiDuration = 4;
    /// <summary>Feeds without asking the server.</summary>
    public bool testMode;
    public Canvas canvas;
    public Button feedButton;
    public Button feedDisabledButton;
    public SceneObject fullEffect;
    public SceneObject notiEffect;
    public Slider feedSlider;
    public VisibleToggle feedNotiVisibleToggle;
    public AnimatorParser feedNotiNeedFishAnim;
    public AnimatorParser feedNotiNeedTimeAnim;
    public Text feedRemainingTimeText;
    public Text? feedValueText;
    public RectTransform itemGainTransform;
    public Text itemGainText;
    public SoundPlayer coinSfx;
    public SoundPlayer feedSfx;

    OceanManager lobbyManager;
    Routine? notiRoutine;
    /// <summary>
    /// Null until Init. CurrentState throws before that, while the pattern in HasUnbookedReward
    /// just gives false.
    /// </summary>
    StateQueue<FeedViewState> stateQueue;

    public FeedViewState CurrentState => stateQueue.CurrentState;

    /// <summary>From the claim on: its coins may have to wait until the player has read of a lost answer.</summary>
    public bool HasUnbookedReward => stateQueue is { CurrentState: FeedViewState.ClaimBonus or FeedViewState.FeedFood or FeedViewState.GetBonus };

    static MyOceanBonus Bonus => MyInfo.OceanBonus;

    public void Init(OceanManager manager)
    {
        lobbyManager = manager;
        stateQueue = new(this, keepLatestState: true);
        SetActiveFeedButton(false);
        itemGainTransform.SceneObject.SetActive(false);
    }

    public void Setup()
    {
        // Leaves a cycle that is already under way alone, so a repeated call does no harm.
        if (CurrentState != FeedViewState.Hide)
            return;
        // Food in stock goes before the counter. Without it, a counter of 0 asks the server at
        // once, 90 waits, and a negative one such as -1 ends in EmptyBonus, which only rests.
        if (testMode)
            SetState(FeedViewState.TestReady);
        else if (Bonus.Feed > 0)
            SetState(FeedViewState.Ready, false);
        else
            SetState(Bonus.FeedRemainingSec switch { 0 => FeedViewState.Check, > 0 => FeedViewState.Wait, _ => FeedViewState.EmptyBonus });
    }

    public void SetState(FeedViewState next, object? param = null) => stateQueue.Set(next, param);

    /// <summary>
    /// Outside test mode a call counts only in Hide or Ready. A second call during the claim, the
    /// meal or the coins is dropped, so one portion isn't claimed twice.
    /// </summary>
    public void Feed()
    {
        if (testMode)
            SetState(FeedViewState.FeedFood);
        else if (CurrentState is FeedViewState.Hide or FeedViewState.Ready)
            SetState(FeedViewState.ClaimBonus);
    }

    /// <summary>Ends when the fish have eaten, or when there turns out to be no food.</summary>
    public IWaitable WaitForFeedDone() => Wait.While(() => CurrentState is FeedViewState.ClaimBonus or FeedViewState.FeedFood);

    /// <summary>
    /// None counts as not done: after an error the wait lasts until the popup's callback has set
    /// Wait.
    /// </summary>
    public IWaitable WaitForGetBonusDone() => Wait.While(() => CurrentState is FeedViewState.GetBonus or FeedViewState.None);

    public void ShowNoti()
    {
        // With food ready the notice stays up; while waiting it takes itself away after a time. In
        // other states the call does nothing.
        if (CurrentState is FeedViewState.Ready or FeedViewState.TestReady)
        {
            feedValueText?.Content = Bonus.FeedMax.ToKMB(StringUtils.GeneralKMBOption(0));
            SetFeedNotiVisible(FeedNotiType.Full, true);
        }
        else if (CurrentState == FeedViewState.Wait)
        {
            StartNotice(ShowRemaningTimeRoutine());
        }
    }

    public void ShowNotiNeedFish() => StartNotice(ShowNeedFishRoutine());

    /// <summary>
    /// The number of the type is the index in the toggle, so the order of FeedNotiType must match
    /// the order of the toggle's entries. None has no entry and turns the toggle off.
    /// </summary>
    public void SetFeedNotiVisible(FeedNotiType type, bool showNotiEffect)
    {
        if (type == FeedNotiType.None)
            feedNotiVisibleToggle.TurnOff();
        else
            feedNotiVisibleToggle.TurnOnByIndexInMultiple((int)type);
        notiEffect.SetActive(showNotiEffect);
    }

    public void SetActiveFeedButton(bool value)
    {
        feedButton.Interactable = value;
        fullEffect.SetActive(value);
        // Only full or empty. WaitRoutine writes the real share afterwards, so its Rest has to
        // come before its loop.
        feedSlider.Value = value ? 1 : 0;
        feedDisabledButton.SceneObject.SetActive(!value);
    }

    /// <summary>
    /// Parks the view in None while the popup is open, then goes to Wait, where nextQuestion still
    /// holds back the next request.
    /// </summary>
    public void OpenErrorPopup()
    {
        SetState(FeedViewState.None);
        Popups.NetworkError(ErrorPopup.ActionType.None, () =>
        {
            // The popup may outlive this view, and a destroyed one must not change state.
            if (this.Exists())
                SetState(FeedViewState.Wait);
        });
    }

    void StartNotice(IEnumerator notice)
    {
        StopRoutine(notiRoutine);
        notiRoutine = StartRoutine(notice);
    }

    IEnumerator ShowNeedFishRoutine()
    {
        SetFeedNotiVisible(FeedNotiType.NeedFish, false);
        yield return Wait.Seconds(feedNotiDuration);
        feedNotiNeedFishAnim.SetTrigger();
        yield return feedNotiNeedFishAnim.WaitForDuration(0);
        // Goes over to the Full notice, without its effect, rather than turning the notices off.
        SetFeedNotiVisible(FeedNotiType.Full, false);
    }

    IEnumerator ShowRemaningTimeRoutine()
    {
        SetFeedNotiVisible(FeedNotiType.NeedTime, false);
        yield return Wait.Seconds(feedNotiDuration);
        // Food may have come during the pause, and Ready may have put up its own notice, which
        // this routine must not take down.
        if (CurrentState != FeedViewState.Wait)
            yield break;
        feedNotiNeedTimeAnim.SetTrigger();
        yield return feedNotiNeedTimeAnim.WaitForDuration(0);
        SetFeedNotiVisible(FeedNotiType.None, false);
    }
}
