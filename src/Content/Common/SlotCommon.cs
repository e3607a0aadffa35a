namespace Pelmora.Content;

using SlotGame;
using SlotGame.UI;

/// <summary>What all machines share: their bars, and the popups for wins and features.</summary>
public static class SlotCommon
{
    public static readonly ContentBundle Bundle = new("slot_common", bundle =>
    {
        foreach (bool upright in (ReadOnlySpan<bool>)[false, true])
        {
            bundle.Add(new MachineBar<BottomUI>(MachineUiType.General, upright, Tone.Deep).Bar);
            bundle.Add(new MachineBar<BottomUI>(MachineUiType.Classic, upright, Tone.Red).Bar);
            for (int grade = 0; grade < 4; grade++)
                bundle.Add(WinPopups.BigWin(grade, upright));
            bundle.Add(WinPopups.Jackpot(upright));
            bundle.Add(FeaturePopups.ResultWin(upright));
            bundle.Add(FeaturePopups.ResultLose(upright));
        }
        bundle.Add(FeaturePopups.FreeSpins());
        bundle.Add(FeaturePopups.ExtraSpins());
    })
    { After = "vip_bonus_badge" };
}
