namespace Keltro.Game;

using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using SlotGame.Machine;

/// <summary>
/// The machine's questions to the server. None is asked twice: what became of it shows when the player comes back from the
/// lobby, where a failure leads.
/// </summary>
partial class GameManager
{
    const string WARNING_MSG_NETWORK = "Please move to the lobby\nand select a slot again.";

    bool enableLeaveRequest;

    public void SpinRequest(Action<SpinData> onComplete)
    {
        isLevelUp = false;
        NetworkSystem.HTTPRequester.GameSpin(slotID, slotMachine.Info.BuyFeatureValue ?? "", CheatInfo.symbols, CheatInfo.cheatkey, response =>
        {
            if (IsDestroyed)
                return;
            if (!IsSuccess(response) || response.data is not { } spin)
            {
                WarnOfNetwork(response);
                return;
            }
            try { TakeNews(response); }
            catch (Exception e) { Log.Exception(e, this, "the news that came with a spin"); }
            gameUI.RandomBonus.Collect(response.random_bonus, () => onComplete(spin));
        });
    }

    /// <summary>The outcome of the spin; from here on the machine does the rest.</summary>
    public void StopSpin(SpinData spinData) => slotMachine.StopSpin(spinData);

    public void ChoiceRequest(int choice, Action<ChoiceData> onComplete) =>
        NetworkSystem.HTTPRequester.GameChoice(slotID, choice, CheatInfo.cheatkey, response =>
        {
            if (IsDestroyed)
                return;
            if (!IsSuccess(response) || response.data is null)
            {
                WarnOfNetwork(response);
                return;
            }
            onComplete(response.data);
            UpdateMissionData(response.ts, response.daily_quest, response.tidor_blitz_mission);
        });

    public void Choice(ChoiceData choiceData) => slotMachine.Choice(choiceData);

    public void UpdateMissionData(long timeStamp, DailyMissionData? dailyQuest, TidorBlitzMissionSpinData? mission)
    {
        MyInfo.DailyMission.Update(timeStamp, dailyQuest);
        MyInfo.TidorBlitz.Update(true, timeStamp, mission);
        RenewMissions(latestSpinResp, dailyQuest, mission);
    }

    /// <summary>Tells the others of a great win. The missions that come back are newer than those of the spin.</summary>
    public void SendBigWinEvent(WinGrade winGrade, long bet, long winCoin, Action? onComplete)
    {
        if (winGrade < WinGrade.Big)
        {
            onComplete?.Invoke();
            return;
        }
        GameSpinResponse? spin = latestSpinResp;
        NetworkSystem.HTTPRequester.SlotBigWin(slotID, $"{winGrade}".ToLowerInvariant(), bet, winCoin, response =>
        {
            if (IsSuccess(response))
                RenewMissions(spin, response.daily_quest, response.tidor_blitz_mission);
            onComplete?.Invoke();
        });
    }

    /// <summary>Once, when the player goes.</summary>
    public void LeaveRequest()
    {
        if (!enableLeaveRequest)
            return;
        enableLeaveRequest = false;
        NetworkSystem.HTTPRequester.GameLeave(slotID);
    }

    /// <summary>The machine rests until the answer is there, and for good when there is none.</summary>
    void OnSpecialRequestHandler(string act)
    {
        slotMachine.Pause();
        int cheat = CheatInfo.cheatkey;
        CheatInfo.cheatkey = -1;
        NetworkSystem.HTTPRequester.GameSpecial(slotID, act, cheat, response => TakeSpecial(response, slotMachine.Resume));
    }

    void OnKenoSpecialRequestHandler(int[] extras) =>
        NetworkSystem.HTTPRequester.KenoSpecial(slotID, extras, response =>
        {
            if (!IsDestroyed && (!IsSuccess(response) || response.data is null))
                (slotMachine as Keno)?.GiveUpPick();
            TakeSpecial(response, null);
        });

    void TakeSpecial(GameSpecialResponse response, Action? resume)
    {
        if (IsDestroyed)
            return;
        if (!IsSuccess(response) || response.data is null)
        {
            Popups.Error(response.error ?? "", ErrorPopup.ActionType.Lobby);
            return;
        }
        resume?.Invoke();
        slotMachine.SetSpecial(response.data);
        UpdateMissionData(response.ts, response.daily_quest, response.tidor_blitz_mission);
    }

    /// <summary>Everything that a spin tells besides its outcome. A record may be missing.</summary>
    void TakeNews(GameSpinResponse response)
    {
        latestSpinResp = response;
        MyInfo.spins++;
        MyInfo.SpinQuest.Update(response.spin_quest);
        MyInfo.QuestClam.Update(response.quest_clam);
        MyInfo.Challenge.Update(response.challenge);
        MyInfo.PiggyBank.Update(response.piggy_bank);
        MyInfo.myWinNotiTimeStamp = response.noti?.ts ?? 0;
        UpdateMissionDisplay(response.daily_quest);
        if (response.level is not { } level)
            return;
        isLevelUp = level.levelup_bonus >= 1 && level.current > MyInfo.Level;
        if (isLevelUp)
            slotMachine.Info.MaxTotalbetIndex = CalcMaxTotalBetIndex(level.current);
        MyInfo.VipClass.Gain(level.vip_point, level.vip_class);
        LogMilestones(level.current);
    }

    /// <summary>The missions of a spin are shown when the machine rests again, and would take the place of what has been told since.</summary>
    static void RenewMissions(GameSpinResponse? spin, DailyMissionData? dailyQuest, TidorBlitzMissionSpinData? mission)
    {
        if (spin is null)
            return;
        spin.daily_quest = dailyQuest;
        spin.tidor_blitz_mission = mission;
        UpdateMissionDisplay(dailyQuest);
    }

    static void UpdateMissionDisplay(DailyMissionData? dailyQuest)
    {
        if (dailyQuest is not null)
            MyInfo.DailyMission.DisplayInfo?.Update(dailyQuest.curr == dailyQuest.all);
    }

    void WarnOfNetwork(ClientResponse response) => OpenWarningPopup(WARNING_MSG_NETWORK, WarningPopup.ActionType.Lobby, response.error);

    static bool IsSuccess(ClientResponse response) => response is { isSuccess: true, ret: 0 };
}
