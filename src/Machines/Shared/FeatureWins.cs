namespace SlotGame.Machine;

using System.Collections;

public static class FeatureWins
{
    /// <summary>Celebrates what the spin's feature has won, by its size, and counts it onto the bar.</summary>
    public static IEnumerator HitFeatureWin(this SlotMachine machine)
    {
        long win = machine.Info.SpinResult.WinCoinsFeature, total = machine.Info.TotalWinCoins;
        WinGrade grade = SlotMachineUtils.GetWinGrade(win, machine.Info.CurrentTotalBet);
        return machine.IsBigWin(grade) ? machine.HitBigwin(grade, win, total, false) : machine.HitNormal(grade, win, total, false);
    }
}
