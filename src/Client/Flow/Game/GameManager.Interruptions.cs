namespace Keltro.Game;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>What comes between the player and the machine. The machine rests until the last of it is over.</summary>
partial class GameManager
{
    const float RewardDelay = 0.1f;

    /// <summary>Seconds between two looks for the reward of a link.</summary>
    const float DeepLinkInterval = 1;

    /// <summary>So many times the bet puts a player in the mood to rate the game.</summary>
    const long RateusMultiple = 30;

    /// <summary>An answer that may have changed them was lost.</summary>
    bool hasStaleBalances;

    /// <summary>The greatest that nothing has been offered after yet.</summary>
    long bigWinToFollow;

    /// <summary>With the error, if there is one, small below the message.</summary>
    public void OpenWarningPopup(string message, WarningPopup.ActionType actionType, string? error)
    {
        slotMachine.Pause();
        if (!string.IsNullOrEmpty(error))
            message = StringUtils.Format("{0}\n<color=#07356F><size=20>({1})</color></size>", message, error);
        Popups.Warning(message, actionType, WarningPopup.TitleType.Network, "", false);
    }

    public bool CanRateus(long coins) => coins >= slotMachine.GetCurrentTotalBet() * RateusMultiple && RateusPopup.CanOpen;

    /// <summary>The server's sum has what a running spin pays, and would be counted twice before the spin is over.</summary>
    public void CatchUpWithBalances()
    {
        hasStaleBalances = true;
        StartRoutine(ReadStaleBalances());
    }

    /// <summary>
    /// The sum also has what is still being celebrated, and whoever celebrates holds the machine until that is booked. If the next
    /// spin comes first, the end of that one is the next occasion.
    /// </summary>
    IEnumerator ReadStaleBalances()
    {
        while (hasStaleBalances && slotMachine.CurrentState == SlotMachineState.IDLE && (slotMachine.IsPause() || gameUI.HasUnbookedRewards))
            yield return null;
        if (!hasStaleBalances || slotMachine.CurrentState != SlotMachineState.IDLE)
            yield break;
        hasStaleBalances = false;
        yield return Interrupt(Balances.Read(() => gameUI.HasUnbookedRewards));
    }

    /// <summary>The news after entering, one after the other. Then the player can play.</summary>
    IEnumerator BeginPlay()
    {
        yield return ShowNotices();
        if (!TutorialSystem.Instance.IsInPlay && !VipOpenPopup.IsOpened)
            yield return Interrupt(Popups.VipOpenRoutine());
        if (!TutorialSystem.Instance.IsInPlay && MyInfo.DailyMission.DisplayInfo?.ConsumeJustUnlockState() == true)
            yield return Interrupt(gameUI.ShowMissionPassOpen());
        yield return gameUI.CheckReward(RewardDelay);
        gameUI.SetInteractable(true);
    }

    IEnumerator ShowNotices()
    {
        if (!TutorialSystem.Instance.IsInPlay && AdminNoticeSystem.Instance.HasData)
        {
            slotMachine.Pause();
            AdminNoticeSystem.Instance.ShowSlotNotice(false, false, slotMachine.Resume);
        }
        while (slotMachine.pauseStateTransition)
            yield return null;
    }

    /// <summary>The player can't afford the bet.</summary>
    void OnMoreCoins()
    {
        LogFirstAllin();
        KeltroGameLog.Quenlo.SlotAllIn(slotMachine.GetCurrentTotalBet());
        gameUI.BetNotice.ShowCoinLock();
        StartRoutine(Interrupt(OfferCoins()));
    }

    static IEnumerator OfferCoins()
    {
        OfferSystem.WaitForOffer offer = OfferSystem.Instance.OpenAllin(null);
        yield return offer;
        if (!offer.Purchased)
            yield return Popups.Shop(ShopProductItemType.Coin).Cache().WaitForClose();
    }

    void FollowBigWin(long coins)
    {
        bigWinToFollow = Math.Max(bigWinToFollow, coins);
        if (slotMachine.CurrentState == SlotMachineState.IDLE)
            FollowBigWin();
    }

    /// <summary>Offers and questions wait until the machine rests: none comes between a win and its feature, or between free spins.</summary>
    void FollowBigWin()
    {
        if (bigWinToFollow == 0 || slotMachine.Info is { IsFreespin: true } or { IsRespin: true } or { IsLinkRespin: true })
            return;
        StartRoutine(Interrupt(OfferAfterBigWin(bigWinToFollow)));
        bigWinToFollow = 0;
    }

    IEnumerator OfferAfterBigWin(long coins)
    {
        // What a new level brings comes first, or one popup would lie on the other.
        while (!gameUI.canvasGroup.interactable)
            yield return null;
        long bet = slotMachine.GetCurrentTotalBet();
        OfferSystem.WaitForOffer offer = OfferSystem.Instance.OpenBigwin(bet == 0 ? 0 : coins / bet, null);
        yield return offer;
        if (!offer.Purchased && CanRateus(coins))
            yield return Popups.Rateus().WaitForClose();
    }

    IEnumerator Interrupt(IEnumerator steps)
    {
        slotMachine.Pause();
        yield return steps;
        slotMachine.Resume();
    }

    static IEnumerator WatchDeepLinks()
    {
        while (true)
        {
            yield return Wait.Seconds(DeepLinkInterval);
            // On the way out the next scene claims it: the balances that are read before would have it, and its view would book it again.
            if (DeepLinkReward.Fanpage.HasReward && !TutorialSystem.Instance.IsInPlay && !LoadingScreenSystem.Instance.IsLoading)
                yield return DeepLinkReward.Fanpage.WaitForClaim();
        }
    }
}
