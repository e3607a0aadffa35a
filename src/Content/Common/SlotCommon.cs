namespace Pelmora.Content;

/// <summary>What all machines share: their bars, and the popups for wins and features.</summary>
public static class SlotCommon
{
    public static readonly ContentBundle Bundle = new("slot_common", bundle =>
    {
        bundle.Add(MachineBars.Landscape());
        foreach (bool upright in (ReadOnlySpan<bool>)[false, true])
        {
            bundle.Add(WinPopups.BigWin("BIG WIN", "CommonBigWinPopup", WinGrade.Big, upright));
            bundle.Add(WinPopups.BigWin("HUGE WIN", "CommonHugeWinPopup", WinGrade.Huge, upright));
            bundle.Add(WinPopups.BigWin("MEGA WIN", "CommonMegaWinPopup", WinGrade.Mega, upright));
            bundle.Add(WinPopups.BigWin("EPIC WIN", "CommonEpicWinPopup", WinGrade.Epic, upright));
            bundle.Add(WinPopups.Jackpot(upright));
            bundle.Add(FeaturePopups.ResultWin(upright));
            bundle.Add(FeaturePopups.ResultLose(upright));
        }
        bundle.Add(FeaturePopups.FreeSpins());
        bundle.Add(FeaturePopups.ExtraSpins());
    });
}
