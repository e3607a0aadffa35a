namespace Keltro.Game;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>What a spin has changed besides the coins: missions, quests, and rewards that are due.</summary>
partial class GameUI
{
    /// <summary>Seconds before the missions are told to be open.</summary>
    public float missionPassOpenDelay = 1.5f;

    const float AfterMissionPassOpen = 0.25f;
    const float RewardDelay = 1;

    readonly List<Routine> missionIconRoutines = [];

    /// <summary>The server has paid what is still shown, and the machine may go on meanwhile.</summary>
    public bool HasUnbookedRewards => TopUI.LevelHUD.levelUpView.HasCoins || spinQuestBanner.IsCollecting || Balances.IsRewardComing;

    public void UpdateMissionIcons()
    {
        foreach (BaseMissionIcon icon in missionIconManager.MissionIcons)
            icon.UpdateInfo(false);
    }

    /// <summary>The machine is idle again after a spin.</summary>
    public void UpdateSpinResult(bool isLevelUp, GameSpinResponse spinResp)
    {
        MyInfo.DailyMission.Update(spinResp.ts, spinResp.daily_quest);
        MyInfo.TidorBlitz.Update(true, spinResp.ts, spinResp.tidor_blitz_mission);
        RefreshMissionIcons();
        WinCongrats(MyInfo.myWinNotiTimeStamp);
        if (isLevelUp && spinResp.level is { } level)
        {
            SetXP(level.xp_base, level.xp, level.next_xp, false);
            LevelUp(
                level.current, level.levelup_bonus, MyInfo.VipClass.Type, level.vip_point,
                unlockSlotID: level.unlock_slot, unlockFishID: level.unlock_swimmer, unlockAnybet: level.any_bet, unlockMaxBet: level.max_bet > 0,
                randomBonus: level.random_bonus, growthData: level.growth);
            return;
        }
        spinQuestBanner.UpdateQuest();
        StartRoutine(CheckReward(RewardDelay));
    }

    /// <summary>Hands over the reward of a daily mission that is reached. The machine rests meanwhile.</summary>
    public IEnumerator CheckReward(float delay)
    {
        bool wasInteractable = SetInteractable(false);
        PauseMachine(true);
        if (MyInfo.DailyMission.DisplayInfo is { Progress: >= 1, unlockState: FeatureDisplayUnlockState.Unlock })
            yield return ClaimReward(delay);
        PauseMachine(false);
        SetInteractable(wasInteractable);
    }

    /// <summary>The missions have just opened.</summary>
    public IEnumerator ShowMissionPassOpen()
    {
        yield return Wait.Seconds(missionPassOpenDelay);
        yield return Popups.MissionPassOpen().Async().WaitForClose();
        yield return Wait.Seconds(AfterMissionPassOpen);
        yield return LoadMissions();

        MyInfo.TidorBlitz.FindLatestMissionSpinIndex();
        BaseMissionIcon icon = missionIconManager.GetIcon(MissionIconType.DailyMission);
        yield return icon.UnlockRoutine();
        icon.UpdateInfo(false);
        yield return Popups.MissionPass(MissionPassPopupTab.MissionPass, false, true).Async().Cache().WaitForClose();
        missionIconManager.Unlock();
    }

    IEnumerator ClaimReward(float delay)
    {
        yield return Wait.Seconds(delay);
        // The reward waits for the icon's turn, and the player for the reward.
        if (!missionIconManager.IsInPlay())
            missionIconManager.Unlock();
        yield return missionIconManager.DailyMissionIcon.GetReward(missionIconManager.IsInPlay, missionIconManager.GetActiveMissionIcon);
    }

    static IEnumerator LoadMissions()
    {
        Popups.ShowLoading(true);
        IRequest<MissionResponse> request = NetworkSystem.HTTPRequester.Mission();
        yield return request.WaitForResponse();
        Popups.HideLoading();
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
    }

    /// <summary>Refreshes of the spin before may still be waiting to be seen.</summary>
    void RefreshMissionIcons()
    {
        foreach (Routine routine in missionIconRoutines)
            routine.Stop();
        missionIconRoutines.Clear();
        foreach (BaseMissionIcon icon in missionIconManager.MissionIcons)
            missionIconRoutines.Add(StartRoutine(icon.UpdateInfoRoutine()));
    }
}
