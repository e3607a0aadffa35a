namespace Keltro.Game;

using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Which bets the player can choose, and how they are changed.</summary>
partial class GameManager
{
    const int ButtonBetUp = 6;
    const int ButtonBetDown = 7;
    const int ButtonPayTable = 11;

    /// <summary>The highest bet of a level, by its place in the list of bets.</summary>
    public int CalcMaxTotalBetIndex(long userLevel)
    {
        int open = Array.FindIndex(betExtendLevels, level => level > userLevel);
        return Math.Max(0, (open < 0 ? betExtendLevels.Length : open) - 1);
    }

    /// <summary>Until the answer is there no spin begins: the server would charge one bet for it, and the machine another.</summary>
    public void BetRequest(long totalBet, Action? onComplete)
    {
        enalbleBetRequest = false;
        slotMachine.Pause();
        NetworkSystem.HTTPRequester.GameBet(slotID, totalBet, response =>
        {
            if (IsDestroyed)
                return;
            slotMachine.Resume();
            if (IsSuccess(response) && response.data is { } betData)
                TakeBet(betData);
            else
                WarnOfNetwork(response);
            onComplete?.Invoke();
        });
    }

    public void OnPrevTotalBetHandler()
    {
        if (enalbleBetRequest && !slotMachine.IsFirstTotalBet() && !slotMachine.AutoSpin)
            BetRequest(slotMachine.GetPrevTotalBet(), null);
    }

    /// <summary>Tells how high the highest bet is, or which level opens a higher one.</summary>
    public void OnMaxBetButtonClicked()
    {
        SlotMachineInfo info = slotMachine.Info;
        int last = info.GetTotalBetCount() - 1;
        if (info.MaxTotalbetIndex < last)
            gameUI.BetNotice.ShowLevelLock(Array.Find(betExtendLevels, level => level > MyInfo.Level));
        else
            gameUI.MaxBetNotice.Show(info.GetTotalBet(last));
    }

    public void OnPayTableButtonClicked()
    {
        KeltroGameLog.Quenlo.ButtonSlot(ButtonPayTable);
        Popups.Paytable(slotID, slotMachine.Info.OrientationType == SlotGame.SlotOrientationType.Landscape);
    }

    void OnTotalBetChangeHandler(long totalBet)
    {
        if (!enalbleBetRequest || slotMachine.AutoSpin)
            return;
        long current = slotMachine.GetCurrentTotalBet();
        if (totalBet != current)
            KeltroGameLog.Quenlo.ButtonSlot(totalBet > current ? ButtonBetUp : ButtonBetDown);
        BetRequest(totalBet, null);
    }

    void TakeBet(BetData betData)
    {
        if (slotMachine.CurrentState == SlotMachineState.IDLE)
            enalbleBetRequest = true;
        slotMachine.SetBet(betData);
        if (betData.unlock_level > 0)
            gameUI.BetNotice.ShowLevelLock(betData.unlock_level);
    }
}
