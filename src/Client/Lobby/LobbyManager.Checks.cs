namespace Keltro.Lobby;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>
/// What may be due while the player looks at the lobby. The checks run in their order, frame after frame, as long as no popup is
/// open. Each gives what is to be waited for, or nothing when nothing is due; whatever it does, its condition has to be gone
/// afterwards.
/// </summary>
partial class LobbyManager
{
    const float BeforeUnlock = 0.25f;
    const string QuestsUpdated = "Daily quests have been updated.\nEnjoy new Daily quests.";

    static bool openClamHarvestOnce;

    readonly Dictionary<CheckOnceState, bool> checkOnceStates = [];
    Func<object?>[]? checks;
    bool isInSeason;
    Routine? nextSeason;
    bool hasVipOpenFailed;
    bool hasVipKickOffFailed;

    /// <summary>What is done at most once in a visit.</summary>
    public enum CheckOnceState
    {
        PendingPurchase = 0,
        CasinoBonus = 1,
        ShowAdminEvent = 2,
        VipResetNotice = 3,
        ShowNewUpdate = 4,
    }

    Func<object?>[] Checks => checks ??=
    [
        TryPendingPurchase,
        CheckDeepLinkReward,
        CheckVipLevelUp,
        CheckNewUpdate,
        CheckDailyBonus,
        CheckAdminSale,
        CheckCoupon,
        CheckGameLobbyOffer,
        CheckLobbyNotice,
        CheckAdminEvent,
        CheckLobbyDeepLinkReward,
        LoadCasinoBonusOnce,
        CheckMissionPassEnd,
        CheckMissionPassOpen,
        CheckVipOpen,
        CheckDailyMissionProgress,
        CheckClamHarvestOpen,
        CheckVipResetNotice,
        CheckVipResetKickOff,
    ];

    static bool IsTeaching => TutorialSystem.Instance.IsInPlay;

    public void SetCheckOnceState(CheckOnceState state, bool value) => checkOnceStates[state] = value;

    /// <summary>Tells once that the check is still to be made.</summary>
    public bool ConsumeCheckOnceState(CheckOnceState state)
    {
        bool isDue = checkOnceStates.GetValueOrDefault(state);
        checkOnceStates[state] = false;
        return isDue;
    }

    /// <summary>
    /// A slot that the player has chosen meanwhile comes before events and what follows them, and nothing is due behind a loading
    /// screen.
    /// </summary>
    IEnumerator RunChecks()
    {
        foreach (Func<object?> check in Checks)
        {
            if (LoadingScreenSystem.Instance.IsLoading)
                yield break;
            bool givesWayToSlot = check == CheckAdminEvent || check == CheckLobbyDeepLinkReward;
            if (givesWayToSlot && currentState != State.Execute)
                yield break;
            if (check() is { } due)
                yield return due;
        }
        CountSlotCardViews();
    }

    object? TryPendingPurchase() =>
        currentState == State.Execute && PurchaseSystem.Instance.GetPendingPurchases().Count > 0 && ConsumeCheckOnceState(CheckOnceState.PendingPurchase)
            ? FinishPurchases()
            : null;

    object? CheckDeepLinkReward() => currentState == State.Execute ? CheckLobbyDeepLinkReward() : null;

    object? CheckVipLevelUp()
    {
        if (!IsTeaching)
            gameLobby.BottomUI.VipIcon.Show(false);
        return null;
    }

    object? CheckNewUpdate() =>
        !IsTeaching && ConsumeCheckOnceState(CheckOnceState.ShowNewUpdate) && AdminNewUpdateSystem.Instance.IsRecommendation
            ? AdminNewUpdateSystem.Instance.Show(MyUpdateInfo.UpdateState.Recommendation)
            : null;

    object? CheckDailyBonus() => !IsTeaching && MyInfo.CasinoBonus.ConsumeDailyBonusReady() ? Popups.DailyBonus().Async().WaitForClose() : null;

    object? CheckAdminSale() => !IsTeaching && AdminSaleSystem.Instance.HasData ? AdminSaleSystem.Instance.Show() : null;

    object? CheckCoupon() =>
        !IsTeaching && currentState == State.Execute && CouponSystem.Instance is { HasData: true, CheckOnce: false } ? ShowCoupons() : null;

    object? CheckGameLobbyOffer() =>
        !IsTeaching && MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot) && !OfferSystem.Instance.GameLobbyOpened
            ? OfferSystem.Instance.OpenGameLobby(null)
            : null;

    object? CheckLobbyNotice() =>
        !IsTeaching && AdminNoticeSystem.Instance.HasData ? AdminNoticeSystem.Instance.ShowLobbyNotice(false, false, null) : null;

    object? CheckAdminEvent() =>
        !IsTeaching && ConsumeCheckOnceState(CheckOnceState.ShowAdminEvent) && AdminEventSystem.Instance.HasData ? AdminEventSystem.Instance.Show() : null;

    object? CheckLobbyDeepLinkReward() => DeepLinkReward.Fanpage.HasReward ? DeepLinkReward.Fanpage.WaitForClaim() : null;

    object? LoadCasinoBonusOnce() => !IsTeaching && ConsumeCheckOnceState(CheckOnceState.CasinoBonus) ? LoadCasinoBonus() : null;

    /// <summary>
    /// The button in the lobby doesn't ask by itself what comes after a season. It is asked until an answer comes; whoever chooses a slot
    /// meanwhile needn't wait for that.
    /// </summary>
    object? CheckMissionPassEnd()
    {
        if (MyInfo.MissionPass.EndRemainingSec > 0)
            isInSeason = true;
        else if (isInSeason && nextSeason is not { IsDone: false })
            nextSeason = StartRoutine(gameLobby.BottomUI.MissionIconManager.GetIcon(MissionIconType.MissionPass).Display!.LoadMission(() => isInSeason = false));
        return null;
    }

    object? CheckMissionPassOpen() => MyInfo.DailyMission.DisplayInfo?.ConsumeJustUnlockState() == true ? OpenMissionPass() : null;

    object? CheckVipOpen() => !IsTeaching && !hasVipOpenFailed && !VipOpenPopup.IsOpened ? OpenVip() : null;

    /// <summary>New quests take the place of finished ones: that is when progress falls although it was complete.</summary>
    object? CheckDailyMissionProgress()
    {
        if (IsTeaching || PopupSystem.Instance.Count > 0 || MyInfo.DailyMission.DisplayInfo is not { } mission)
            return null;
        // The change is asked for first, since every look uses it up.
        return mission.ConsumeCurrChange() < 0 && mission.Progress >= 1
            ? Popups.Warning(QuestsUpdated, WarningPopup.ActionType.None, WarningPopup.TitleType.None, "", false).WaitForClose()
            : null;
    }

    object? CheckClamHarvestOpen()
    {
        if (openClamHarvestOnce)
            return null;
        openClamHarvestOnce = true;
        return !IsTeaching && MyInfo.DailyMission.DisplayInfo?.unlockState == FeatureDisplayUnlockState.Unlock
            && MyInfo.ClamHarvest is { EndRemainingSec: > 0, StartRemainingSec: 0 } ? OpenMissions(MissionPassPopupTab.ClamHarvest) : null;
    }

    object? CheckVipResetNotice() =>
        !IsTeaching && ConsumeCheckOnceState(CheckOnceState.VipResetNotice) && MyInfo.VipClass.ConsumeIsReseted()
            ? VipResetNoticeSystem.Instance.ShowVipResetNotice()
            : null;

    object? CheckVipResetKickOff() => !IsTeaching && !hasVipKickOffFailed && !VipResetKickOffPopup.IsOpened ? OpenVipKickOff() : null;

    IEnumerator FinishPurchases()
    {
        Queue<PurchaseInfo> pending = PurchaseSystem.Instance.GetPendingPurchases();
        while (pending.TryDequeue(out PurchaseInfo? purchase))
            yield return PurchaseSystem.Instance.PendingPurchase(purchase.ProductInfo?.product?.storeSpecificId ?? "", purchase, true);
        if (MyInfo.VipClass.ConsumeLevelUp())
            yield return Popups.VipLevelUpRoutine(runAsFake: false, gameBottomUiVipIcon: false);
    }

    IEnumerator ShowCoupons()
    {
        yield return CouponSystem.Instance.OpenCouponPopup();
        if (CouponSystem.Instance.IsOpened)
            yield return Popups.Shop(ShopProductItemType.Coin).Async().Cache().WaitForClose();
    }

    /// <summary>Without an answer the player sees nothing of it.</summary>
    IEnumerator LoadCasinoBonus()
    {
        Popups.ShowLoading(true);
        IRequest<CasinoBonusResponse> request = NetworkSystem.HTTPRequester.CasinoBonus();
        yield return request.WaitForResponse();
        Popups.HideLoading();
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
    }

    IEnumerator OpenMissionPass()
    {
        yield return Popups.MissionPassOpen().Async().WaitForClose();
        yield return Wait.Seconds(BeforeUnlock);
        BaseMissionIcon icon = gameLobby.BottomUI.MissionIconManager.GetIcon(MissionIconType.MissionPass);
        yield return icon.UnlockRoutine();
        icon.UpdateInfo(false);
        yield return OpenMissions(MissionPassPopupTab.MissionPass);
    }

    static IEnumerator OpenMissions(MissionPassPopupTab tab) => Popups.MissionPass(tab, syncData: true, interactable: true).Async().Cache().WaitForClose();

    /// <summary>The popup itself notes that it was seen. One that couldn't be shown waits for the next visit.</summary>
    IEnumerator OpenVip()
    {
        yield return Popups.VipOpenRoutine();
        hasVipOpenFailed = !VipOpenPopup.IsOpened;
    }

    /// <inheritdoc cref="OpenVip"/>
    IEnumerator OpenVipKickOff()
    {
        yield return Popups.VipResetKickOff().Async().WaitForClose();
        hasVipKickOffFailed = !VipResetKickOffPopup.IsOpened;
    }
}
