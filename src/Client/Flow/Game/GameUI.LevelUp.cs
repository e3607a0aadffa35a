namespace Keltro.Game;

using System.Collections;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using UnlockType = GameUnlockController.UnlockType;

/// <summary>All that a new level brings, one thing after the other, while the machine rests.</summary>
partial class GameUI
{
    /// <summary>Seconds after the banner; the second when a goal has been reached with the level.</summary>
    public float levelUpDuration = 0.8f;
    public float levelUpWithFeatureDuration = 1.5f;

    /// <summary>Seconds for the spin quest when it is reached at the same time.</summary>
    public float levelUpQuestSpinDuration = 1.5f;

    /// <summary>Seconds before the reward of a daily mission, while the banner is still read. After popups it comes sooner.</summary>
    public float dailyRewardOpenDelay = 3;

    /// <summary>Seconds before each announcement.</summary>
    public float unlockDelay = 1;
    public float totalGrowthDelay = 0.5f;

    /// <summary>Seconds that a notice about bets is left alone.</summary>
    public float betNoticeDuration = 2;

    /// <summary>Seconds before the popup of a new VIP class, on top of those before all popups.</summary>
    public float vipLevelUpDelay = 1;
    public float openPopupDelay = 0.5f;

    bool hasBetNotice;

    public void LevelUp(
        long level, long levelUpBonus, VipClassType vipClassType, long levelUpVipPoint, string? unlockSlotID, string? unlockFishID,
        bool unlockAnybet, bool unlockMaxBet, RandomBonusData? randomBonus, GrowthData? growthData) =>
        StartRoutine(LevelUpRoutine(
            level, levelUpBonus, vipClassType, levelUpVipPoint, unlockSlotID, unlockFishID, unlockAnybet || unlockMaxBet, randomBonus,
            growthData is { IsValid: true } ? growthData : null));

    IEnumerator LevelUpRoutine(
        long level, long levelUpBonus, VipClassType vipClassType, long levelUpVipPoint, string? unlockSlotID, string? unlockFishID,
        bool unlockBet, RandomBonusData? randomBonus, GrowthData? growth)
    {
        TopUI.LevelHUD.SetLevel(level);
        PauseMachine(true);
        // Whoever left now would never see the rest, which comes only once.
        SetInteractable(false);
        if (growth is not null)
            yield return ShowGrowth(level, levelUpBonus, growth);
        else
            TopUI.LevelHUD.ShowLevelUP(level, levelUpBonus, vipClassType, levelUpVipPoint, randomBonus);

        hasBetNotice = unlockBet;
        if (unlockBet)
            betNoticePanel.ShowUnlock();
        if (MyInfo.VipClass.ConsumeLevelUp())
            yield return ShowVipLevelUp();
        if (growth is not null)
            yield return ShowShopGrowth(growth.shop);

        yield return ShowGoals(MyInfo.DailyMission.DisplayInfo?.ConsumeJustUnlockState() ?? false);
        yield return CheckReward(growth is null ? dailyRewardOpenDelay : RewardDelay);

        // Nobody is sent to the shop while his bonus is on its way.
        while (!slotMachine.HasEnoughCoinsForSpin() && HasUnbookedRewards)
            yield return null;
        PauseMachine(false);
        SetInteractable(true);
        yield return AnnounceUnlocks(unlockSlotID, unlockFishID);
    }

    IEnumerator ShowGrowth(long level, long levelUpBonus, GrowthData growth)
    {
        yield return Wait.Seconds(totalGrowthDelay);
        yield return Popups.TotalGrowth(
            level, levelUpBonus, growth.shop, growth.daily, growth.free, growth.feed, growth.chest, growth.congrat).WaitForClose();
    }

    IEnumerator ShowVipLevelUp()
    {
        yield return WaitForBetNotice();
        yield return Wait.Seconds(vipLevelUpDelay + openPopupDelay);
        yield return Popups.VipLevelUpRoutine(false, false);
    }

    IEnumerator ShowShopGrowth(int percent)
    {
        yield return WaitForBetNotice();
        yield return Wait.Seconds(openPopupDelay);
        bool goesShopping = false;
        yield return Popups.ShopGrowth(percent, () => goesShopping = true).WaitForClose();
        if (!goesShopping)
            yield break;
        yield return Popups.Shop(ShopProductItemType.Coin).Cache().WaitForClose();
        yield return OfferSystem.Instance.OpenShop(null);
    }

    /// <summary>The first to ask waits; then the notice has been read.</summary>
    IEnumerator WaitForBetNotice()
    {
        if (!hasBetNotice)
            yield break;
        hasBetNotice = false;
        yield return Wait.Seconds(betNoticeDuration);
    }

    IEnumerator ShowGoals(bool hasMissionPassUnlocked)
    {
        bool hasGoal = gameChallenge.needUpdate;
        yield return Wait.Seconds(hasGoal ? levelUpWithFeatureDuration : levelUpDuration);
        foreach (QuestClamBanner clam in root.GetComponentsInChildren<QuestClamBanner>())
            clam.LevelUP();
        if ((hasGoal || hasMissionPassUnlocked) && spinQuestBanner.UpdateQuest() == SpinQuestBanner.QuestUpdateResult.Complete)
            yield return Wait.Seconds(levelUpQuestSpinDuration);
        if (hasGoal)
        {
            gameChallenge.LevelUp();
            while (gameChallenge.IsBusy)
                yield return null;
        }
        if (hasMissionPassUnlocked)
            yield return ShowMissionPassOpen();
    }

    /// <param name="unlockFishID">"f,12" for a fish; anything else before the comma is a swimmer.</param>
    IEnumerator AnnounceUnlocks(string? unlockSlotID, string? unlockFishID)
    {
        if (!string.IsNullOrEmpty(unlockSlotID))
        {
            yield return Wait.Seconds(unlockDelay);
            unlockController.Unlock(UnlockType.Slot, unlockSlotID);
        }
        if (string.IsNullOrEmpty(unlockFishID))
            yield break;
        yield return Wait.Seconds(unlockDelay);
        if (unlockFishID.Split(',') is [var kind, var id])
            unlockController.Unlock(kind == "f" ? UnlockType.Fish : UnlockType.Swimmer, id);
    }
}
