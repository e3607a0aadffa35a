namespace SlotGame.Machine;

using System.Collections;

/// <summary>How a pick or a step of a map ends.</summary>
public static class FeatureEnding
{
    /// <summary>Shows the spin's feature win as a normal or big win. The bar counts on to all that the spin has won.</summary>
    public static IEnumerator PresentFeatureWin(this SlotMachine machine)
    {
        long win = machine.Info.SpinResult.WinCoinsFeature, total = machine.Info.TotalWinCoins;
        WinGrade grade = SlotMachineUtils.GetWinGrade(win, machine.Info.CurrentTotalBet);
        return machine.IsBigWin(win) ? machine.HitBigwin(grade, win, total, false) : machine.HitNormal(grade, win, total, false);
    }
}
