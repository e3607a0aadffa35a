namespace Pelmora.Content;

/// <summary>What all machines share: their bars, and the popups for wins and features.</summary>
public static class SlotCommon
{
    public static readonly ContentBundle Bundle = new("slot_common", bundle =>
    {
        bundle.Add(MachineBars.Landscape());
        foreach (bool upright in (ReadOnlySpan<bool>)[false, true])
        {
            for (int grade = 0; grade < 4; grade++)
                bundle.Add(WinPopups.BigWin(grade, upright));
            bundle.Add(WinPopups.Jackpot(upright));
            bundle.Add(FeaturePopups.ResultWin(upright));
            bundle.Add(FeaturePopups.ResultLose(upright));
        }
        bundle.Add(FeaturePopups.FreeSpins());
        bundle.Add(FeaturePopups.ExtraSpins());
    });
}
