/*
 * Shows the progress of the spin quest and claims its reward from the server as soon as the gauge
 * is full. UpdateQuest moves the gauge; when that ends, the base class calls OnFull, which starts
 * CollectRoutine. TakeRewards stores the server's answer and marks the rewards as due. They then
 * reach the player's balance in one of two ways: FlyRewards adds them as the pieces arrive, and
 * BookRewards adds them at once when nothing can be shown. Both clear the mark first, so that
 * OnDisable doesn't pay a second time.
 */
namespace Keltro.Game;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Keltro.Effect;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The quest that counts spins, step after step. It hands over its rewards by itself.</summary>
public class SpinQuestBanner : QuestBanner
{
    const int Pieces = 15;
    const float LeaveDelay = 0.25f;

    /// <summary>One mark for each step.</summary>
    [Authored(Min = 1)] public SceneObject[] stepObjects = [];
    public Text missionRewardText;

    /// <summary>Where the rewards fly from.</summary>
    public RectTransform rewardStartPos;

    /// <summary>Seconds in which the banner shows the reward.</summary>
    public float collectDelay = 1.5f;

    LoadingIndicator? loading;

    /// <summary>The server has paid, and nothing has flown to the bar yet.</summary>
    bool areRewardsDue;

    /// <summary>
    /// None also stands for a banner that UpdateQuest has just brought back, even if its quest is
    /// complete.
    /// </summary>
    public enum QuestUpdateResult
    {
        None = 0,
        Progress = 1,
        Complete = 2,
    }

    protected override QuestProgress Quest
    {
        get
        {
            MySpinQuest quest = MyInfo.SpinQuest;
            return new QuestProgress(
                quest.Current, quest.Max, quest.IsCompelte, MySpinQuest.GetMissionName(quest.CurrentMission),
                MySpinQuest.GetToolTipText(quest.CurrentMission), quest.Max.ToString(CultureInfo.InvariantCulture));
        }
    }

    public override void Show(bool animation, Action? onComplete = null)
    {
        base.Show(animation, onComplete);
        UpdateCurrentProgress(0, false);
    }

    public override void OnClickHandler()
    {
        // While the request is out a click does nothing. Later in the same claim the base class
        // answers it with the tooltip.
        if (loading is null)
            base.OnClickHandler();
    }

    /// <summary>Shows what a spin has changed.</summary>
    public QuestUpdateResult UpdateQuest()
    {
        if (!IsPlaySlotDone || !MyInfo.SpinQuest.HasQuest)
            return QuestUpdateResult.None;
        if (SceneObject.ActiveInHierarchy)
        {
            UpdateCurrentProgress(gaugeDuration, true);
            return MyInfo.SpinQuest.IsCompelte ? QuestUpdateResult.Complete : QuestUpdateResult.Progress;
        }
        // A hidden banner has no gauge to watch, so it comes back with the new values already in
        // place.
        Reactivate(true);
        UpdateCurrentProgress(0, false);
        return QuestUpdateResult.None;
    }

    public void TryCollectReward()
    {
        // The quest is complete before the gauge has filled; the full face shows that the gauge
        // has arrived. The other two checks keep a second claim from starting beside the first.
        if (loading is null && !IsCollecting && MyInfo.SpinQuest.IsCompelte && fullStatus.ActiveSelf)
            Collect();
    }

    protected override void Start()
    {
        if (IsPlaySlotDone && !MyInfo.SpinQuest.HasQuest)
            Deactivate(false);
        else
            UpdateCurrentProgress(0, false);
    }

    /// <summary>A feature may hide the column in the middle of a claim, and the rest of it never comes.</summary>
    protected override void OnDisable()
    {
        // The routine that would hide the indicator doesn't go on after this.
        loading?.Hide();
        loading = null;
        if (areRewardsDue)
            BookRewards();
    }

    protected override void OnFull() => TryCollectReward();

    protected override void SetTexts()
    {
        base.SetTexts();
        MySpinQuest quest = MyInfo.SpinQuest;
        // Steps count from 1 and marks from 0: step 3 lights mark 2, while steps 0 and 1 both
        // light mark 0. A step beyond the last mark lights none.
        for (int i = 0; i < stepObjects.Length; i++)
            stepObjects[i].SetActive(i == Math.Max(0, quest.Step - 1));
        missionRewardText.Content = Shorten(quest.Coin);
    }

    protected override IEnumerator CollectRoutine()
    {
        loading = LoadingIndicator.Get(Transform);
        loading.Show(true);
        // TakeRewards is handed to the request itself, so the answer is booked even if this
        // routine has ended by then.
        IRequest<CollectSpinQuestResponse> request = NetworkSystem.HTTPRequester.CollectSpinQuest(TakeRewards);
        yield return request.WaitForResponse();
        loading?.Hide();
        loading = null;
        if (!request.isSuccess)
        {
            Popups.Warning(request.data?.error ?? "", WarningPopup.ActionType.None, WarningPopup.TitleType.Network, "", true);
            yield break;
        }
        MySpinQuest quest = MyInfo.SpinQuest;
        animator.SetTrigger(OpenTrigger);
        yield return Wait.Seconds(collectDelay);

        animator.SetTrigger(CloseTrigger);
        // With a popup open nothing flies, and the balance rises at once.
        if (PopupSystem.Instance.Count > 0)
            BookRewards();
        else
            FlyRewards(quest);
        // TakeRewards has already put the server's new data into the quest, so this asks about the
        // next step, not the one just paid.
        if (quest.HasQuest)
        {
            revealSound.Play();
            UpdateCurrentProgress(0, false);
            yield break;
        }
        yield return Wait.Seconds(LeaveDelay);
        Deactivate(true);
    }

    void TakeRewards(CollectSpinQuestResponse response)
    {
        // The answer can come after the banner has been destroyed, or can be a refusal; neither
        // touches the quest or the balance.
        if (IsDestroyed || response is not { isSuccess: true, ret: 0 })
            return;
        MyInfo.SpinQuest.Update(response.data);
        areRewardsDue = true;
        // OnDisable ran before the rewards were due and couldn't book them, so it falls to this
        // place.
        if (!SceneObject.ActiveInHierarchy)
            BookRewards();
    }

    void BookRewards()
    {
        areRewardsDue = false;
        MySpinQuest quest = MyInfo.SpinQuest;
        MyInfo.Coin += quest.RewardCoin;
        MyInfo.Pearl += quest.RewardPearl;
        MyInfo.Ticket += quest.RewardTicket;
    }

    void FlyRewards(MySpinQuest quest)
    {
        areRewardsDue = false;
        // The amounts are read here and not when the pieces land, because the quest may have been
        // updated by then. Each balance rises with the first piece that arrives, and an amount of
        // zero sends nothing.
        Vector2 start = new(rewardStartPos.Position.X, rewardStartPos.Position.Y);
        (long coin, long pearl, long ticket) = (quest.RewardCoin, quest.RewardPearl, quest.RewardTicket);
        EffectSystem effects = EffectSystem.Instance;
        if (coin > 0)
            effects.Coin(Pieces, start, topUI.GetCoinIconPosition(), topUI.GetCoinIcon(), onFirstArrived: () => MyInfo.Coin += coin, onArrived: topUI.CoinIconAnimation);
        if (pearl > 0)
            effects.Pearl(Pieces, start, topUI.GetPearlIconPosition(), topUI.GetPearlIcon(), onFirstArrived: () => MyInfo.Pearl += pearl, onArrived: topUI.PearlIconAnimation);
        if (ticket > 0)
            effects.Ticket(Pieces, start, topUI.GetTicketIconPosition(), topUI.GetTicketIcon(), onFirstArrived: () => MyInfo.Ticket += ticket, onArrived: topUI.TicketIconAnimation);
    }
}
