/*
 * Shows the player's progress in the mission pass and plays the effect of a purchase once.
 * UpdateContent is the main path: it waits for a running vault animation, takes the latest
 * purchase, redraws header and list, then blocks interaction while the purchase and VIP animations
 * play. The purchase lives in fields that ForgetPurchase clears a frame later. The season's timer
 * comes in beside this, through an event that is subscribed while the panel is enabled and leads
 * to UpdateTime. Once that sets isEnd, refreshes and further ticks do nothing until Reset.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The hub's tab of the mission pass: the season, the level and the steps with their two rewards.</summary>
public partial class MissionPassPanel : BaseMissionPassContentPanel
{
    public TextGroup uptoTextGroup;
    public Text seasonText;
    public Text endsInText;
    public Button collectAllButton;
    public RectTransform missionLevelRoot;
    public Slider missionLevelGauge;
    public Text missionLevelPointText;
    public Text missionLevelText;
    public VisibleToggle levelVisibleToggle;
    public Button buyLevelsButton;
    public MissionPassUnlockButton unlockButton;
    public SceneObject tooltipCloser;
    public AnimatorParser superVaultEffectStayAnimation;
    public AnimatorParser superVaultEffectOnAnimation;
    public float vipLevelupDelay = 0.25f;

    bool isInit;
    bool isEnd;
    /// <summary>
    /// While this is set, UpdateContent holds back its redraw.
    /// </summary>
    bool waitForSuperVaultAnimEnd;
    /// <summary>
    /// FreePass stands for "nothing was just bought".
    /// </summary>
    MissionPassProductType latestPurchasedPass;
    bool isReachLevelPurchased;

    public MissionPassUnlockButton UnlockButton => unlockButton;

    /// <summary>Keeps the end of the season from closing the hub, as the tutorial needs.</summary>
    public bool HoldBeforeClose { get; set; }

    static MyMissionPass Pass => MyInfo.MissionPass;
    static MyMissionPassProduct Product => MyInfo.MissionPassProduct;

    public override void Init() => isInit = true;

    public override void Reset()
    {
        superVaultEffectStayAnimation.SetTrigger();
        isEnd = false;
    }

    public override bool Close()
    {
        // OnDisable unsubscribes too; removing a handler that is already gone does nothing, so the
        // two may run in either order.
        Pass.onEndRemainingSec -= OnEndRemainingSec;
        return true;
    }

    /// <summary>Whoever closed the hub now would miss the rewards.</summary>
    public override bool CanBack() => !IsClaiming;

    public RectTransform GetLevelRoot() => missionLevelRoot;

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        if (isEnd)
            yield break;
        if (updateType == UpdateContentType.First)
            tooltipCloser.SetActive(false);
        while (waitForSuperVaultAnimEnd)
            yield return null;
        // OnDisable ends the wait above by clearing its flag, so a panel that was hidden meanwhile
        // leaves here, before the latest purchase is consumed.
        if (!IsActiveAndEnabled)
            yield break;

        // The purchase has to be read before the header is drawn, because the unlock button picks
        // its animation by it. ForgetPurchase waits one frame, and nothing yields before
        // PurchaseAnimation is asked, so both still see the value.
        latestPurchasedPass = Product.ConsumeLatestPurchasedPass();
        StartRoutine(ForgetPurchase());
        UpdateHeader();
        UpdateItemList(updateType == UpdateContentType.First);
        // Without a purchased pass only the free rewards decide whether there is something to
        // collect.
        collectAllButton.Interactable = Product.HasPurchasedPass ? Pass.CollectEnabled : Pass.CollectFreeEnabled;
        OnListItemUpdate();
        if (MyInfo.Tutorial.IsReady(TutorialChapter.MissionPass))
            TutorialSystem.Instance.Play(TutorialChapter.MissionPass, null);
        if (Pass.IsMissionPassPopupFirstOpen)
            Pass.IsMissionPassPopupFirstOpen = false;

        // Input stays off until both the purchase animation and a VIP level-up have been shown;
        // the matching call with true ends the method.
        OnInteractable?.Invoke(false);
        if (PurchaseAnimation() is { } animation)
            yield return animation.WaitForDuration(0);
        if (MyInfo.VipClass.ConsumeLevelUp())
        {
            yield return Wait.Seconds(vipLevelupDelay);
            yield return Popups.VipLevelUpRoutine(runAsFake: false, gameBottomUiVipIcon: false);
        }
        OnInteractable?.Invoke(true);
    }

    public void OpenInfo()
    {
        if (!isEnd)
            Popups.MissionPassInfo().Async();
    }

    protected override void OnEnable() => Pass.onEndRemainingSec += OnEndRemainingSec;

    protected override void OnDisable()
    {
        Pass.onEndRemainingSec -= OnEndRemainingSec;
        waitForSuperVaultAnimEnd = false;
    }

    void UpdateHeader()
    {
        uptoTextGroup.TextValue = $"{Product.UptoValue}X";
        seasonText.Content = $"{Pass.Season}";
        // The cast comes before the division, so 30 of 120 points fills the gauge to 0.25, where
        // whole-number division would give 0.
        missionLevelGauge.Value = (float)Pass.CurrentMissionValue / Pass.GoalMissionValue;
        missionLevelPointText.Content = $"{Pass.CurrentMissionValue}/{Pass.GoalMissionValue}";
        missionLevelText.Content = $"{Pass.CurrentStep}";
        levelVisibleToggle.TurnOnByNameInMultiple(Pass.GetLevelType(Pass.CurrentStep).ToString());
        // Only the text is wanted here; a redraw must not close the hub, so the timeout is left to
        // the timer's event.
        UpdateTime(Pass.EndRemainingSec, checkTimeout: false);
        unlockButton.UpdateContent(latestPurchasedPass);
        buyLevelsButton.Interactable = MyInfo.MissionPassLevelProduct.InfoCount > 0;
    }

    /// <summary>
    /// Cases are tried from the top: a boost or super pass wins over bought levels, and bought
    /// levels win over a plain mission pass. With FreePass and no bought level the result is null,
    /// and UpdateContent plays nothing.
    /// </summary>
    AnimatorParser? PurchaseAnimation()
    {
        MissionPassNormalItem step = itemContainerRef.BasicItem;
        return latestPurchasedPass switch
        {
            MissionPassProductType.BoostPass => step.buyLevelAnimation,
            MissionPassProductType.SuperPass => step.unlockSuperPassAnimation,
            _ when isReachLevelPurchased => step.buyLevelAnimation,
            MissionPassProductType.MissionPass => step.unlockItemAnimation,
            _ => null,
        };
    }

    IEnumerator ForgetPurchase()
    {
        yield return null;
        latestPurchasedPass = MissionPassProductType.FreePass;
        isReachLevelPurchased = false;
    }

    void OnEndRemainingSec(long remainingSec)
    {
        if (!isEnd)
            UpdateTime(remainingSec, checkTimeout: true);
    }

    // A claim or purchase that is under way is seen through before the season's end closes the hub.
    void UpdateTime(long remainingSec, bool checkTimeout)
    {
        endsInText.Content = remainingSec.ToSummaryDHMS("");
        // When one of these conditions holds the hub open, isEnd stays false, so a later tick with
        // no time left can still close it.
        if (!checkTimeout || remainingSec > 0 || HoldBeforeClose || IsClaiming || IsPurchasing || Popups.IsLoading())
            return;
        isEnd = true;
        OnClose?.Invoke();
    }

    void Refresh()
    {
        if (isInit && !isEnd)
            OnRefresh?.Invoke();
    }
}
