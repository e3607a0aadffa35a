/*
 * Leads the player through the daily bonus. Open resets the popup and starts OpenRoutine, which
 * claims the bonus, fills the texts, waits for the open animation and moves the animator on. From
 * there the animation drives the class: its calls lock the next button, add part after part to the
 * total and bring up the VIP badge and the collect button. Collect then starts CollectRoutine,
 * which sends the coins off and closes the popup. Next and Collect do nothing while claimData is
 * null.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.CustomYield;
using SlotGame.Popup;

/// <summary>Claims the bonus of the day, shows its parts one by one, and adds them up.</summary>
public partial class DailyBonusPopup : PopupBackable, IRewardShow
{
    public const string ANIM_NEXT = "Next";
    const int Coins = 20;
    const float BottomBarTime = 0.3f;

    public Button nextButton;
    public Button collectButton;

    [Plays(ANIM_NEXT, Calls = [nameof(OnOpenAnimationEnd), nameof(TotalAnimBegin), nameof(AddReward), nameof(ShowVipBonusBadge)])]
    public Animator animator;
    public RectTransform vipBonusBadgePosition;
    public AnimatorParser collectButtonShowAnimation;
    public SoundPlayer pickaxSound;
    public float nextDelay = 0.5f;
    public float sumTextDuration = 0.35f;
    public EasingFunction.Ease sumEase = EasingFunction.Ease.Linear;
    public float collectTextDuration = 0.4f;
    public EasingFunction.Ease collectEase = EasingFunction.Ease.Linear;

    readonly List<RewardInfo> additionalRewardInfos = [];

    /// <summary>From nothing to the whole bonus: after the gift, the streak, the fish and the VIP class.</summary>
    long[] totals = [];
    float lastNextTime;
    int addCount;
    DailyBonusClaimResponse? claimData;
    TopUI? topUI;
    GameBottomUI? bottomUI;
    VipBonusBadge? vipBonusBadge;
    SimpleWaitForDone waitForOpen = new();
    bool isCollected;

    public bool RunAsFake { get; set; }

    public bool HasUnbookedReward => claimData is not null;

    public virtual void Open()
    {
        Reset();
        StartRoutine(OpenRoutine());
    }

    public void Next()
    {
        // Drops presses that come less than nextDelay after the last step, or after Reset, which
        // sets the same clock.
        if (claimData is null || Clock.Now - lastNextTime < nextDelay)
            return;
        animator.SetTrigger(ANIM_NEXT);
        lastNextTime = Clock.Now;
    }

    public void Collect()
    {
        if (isCollected || claimData is null)
            return;
        // Stays set until the next Reset, so that a second press or a back key can't start the
        // routine again.
        isCollected = true;
        StartRoutine(CollectRoutine());
    }

    /// <summary>
    /// Between TotalAnimBegin and ShowCollectButton both buttons are off, so the popup can't be
    /// left while the sum adds up.
    /// </summary>
    public override bool CanBack() => (nextButton.Interactable || collectButton.Interactable) && base.CanBack();

    /// <summary>
    /// Doesn't close the popup but does what the button that is due would do, so that going back
    /// still leads to the collecting.
    /// </summary>
    public override void GoBack()
    {
        if (collectButton.Interactable)
            Collect();
        else if (nextButton.Interactable)
            Next();
    }

    public override void Close()
    {
        BorrowedParts.Return(ref topUI);
        BorrowedParts.Return(ref bottomUI);
        BorrowedParts.Return(ref vipBonusBadge);
        base.Close();
    }

    public void OnOpenAnimationEnd() => waitForOpen.Done();

    public void TotalAnimBegin() => nextButton.Interactable = false;

    /// <summary>Adds the next part to the grand total.</summary>
    public void AddReward()
    {
        // With 5 totals there are 4 steps: the first counts from totals[0] to totals[1], the
        // fourth from totals[3] to totals[4], and a fifth call does nothing.
        if (addCount + 1 >= totals.Length)
            return;
        totalBonus.Play(totals[addCount], totals[addCount + 1], sumTextDuration, sumEase, "", "");
        if (addCount == 0)
            totalBonusAdditionalRewardText.Play();
        addCount++;
    }

    public void ShowVipBonusBadge()
    {
        // The badge gets AddReward and ShowCollectButton as callbacks. Without a badge that can
        // open, the collect button has to be brought up directly, or the player would be stuck.
        if (vipBonusBadge is { CanOpen: true })
            vipBonusBadge.Show(sumTextDuration, AddReward, ShowCollectButton);
        else
            ShowCollectButton();
    }

    protected override void Awake()
    {
        base.Awake();
        nextButton.clicked.Add(Next);
        collectButton.clicked.Add(Collect);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // A new one for each enabling, so that the end of an earlier open animation doesn't count
        // for this one.
        waitForOpen = new();
    }

    void Reset()
    {
        animator.ResetAllTriggers();
        lastNextTime = Clock.Now;
        collectButton.Interactable = false;
        nextButton.Interactable = true;
        addCount = 0;
        isCollected = false;
        SetupNumberPlayers();
        topUI = TopUISetup.CoinBonusStyle(Transform);
        topUI.Show(false);
        bottomUI = GameBottomUISystem.Instance.Get(Transform);
        bottomUI.Reset();
        vipBonusBadge = VipBonusBadgeSystem.Instance.Get(vipBonusBadgePosition);
    }

    void ShowCollectButton()
    {
        collectButton.Interactable = true;
        collectButtonShowAnimation.SetTrigger();
    }

    IEnumerator OpenRoutine()
    {
        yield return LoadDailyBonusClaim();
        if (claimData is null)
            yield break;
        Fill(claimData);
        yield return waitForOpen;
        Next();
        pickaxSound.Play();
    }

    IEnumerator LoadDailyBonusClaim()
    {
        // Still null after a failure, which tells OpenRoutine to stop; the popup closes together
        // with the warning.
        claimData = null;
        IRequest<DailyBonusClaimResponse> request = RunAsFake ? FakeHttpRequester.Instance.DailyBonusClaim() : NetworkSystem.HTTPRequester.DailyBonusClaim();
        yield return request.Take(reply => claimData = reply, CloseByError);
    }

    void CloseByError(string message) =>
        Popups.Warning(message, WarningPopup.ActionType.None, WarningPopup.TitleType.Network, "", useCloseButton: false).OnClose(Close);

    IEnumerator CollectRoutine()
    {
        IRequest<CasinoBonusResponse> request = NetworkSystem.HTTPRequester.CasinoBonus();
        bool isAnswered = false;
        // Runs beside the effects and notes when the answer arrives, so that the indicator is left
        // out if it came before the coins had landed.
        StartRoutine(NoteAnswer());
        collectButton.Interactable = false;
        Next();
        CollectAllTexts();
        vipBonusBadge!.Hide();
        bottomUI!.Setup(additionalRewardInfos);
        if (bottomUI.IsActive)
        {
            bottomUI.Show();
            yield return Wait.Seconds(BottomBarTime);
            RewardThrow flights = new(topUI!, bottomUI, MyInfo.VipClass.Type, RunAsFake);
            foreach (RewardInfo reward in additionalRewardInfos)
                flights.FlightOf(reward.type, reward.value)?.InvokeEffect(totalBonusAdditionalRewardText.Transform.FlatPosition());
        }
        // Has to come after Next, which does nothing without claimData. From here on
        // HasUnbookedReward is false.
        claimData = null;
        yield return RewardThrow.Coins(topUI!, totals[^1], Coins).InvokeEffect(totalBonus.Transform.FlatPosition());
        if (!isAnswered)
            yield return request.WaitBehindIndicator();
        // Handled after the coin flight; the popup closes with or without success.
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
        Close();

        IEnumerator NoteAnswer()
        {
            yield return request.WaitForResponse();
            isAnswered = true;
        }
    }
}
