namespace Pelmora.Content;

using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>What all machines share: their bars, and plain popups for wins and features, for machines that bring none of their own.</summary>
public static class SlotCommon
{
    static readonly Theme theme = new("House") { Hero = "octopus" };

    public static readonly ContentBundle Bundle = new("slot_common", bundle =>
    {
        KenoCommon.AddTo(bundle, theme);
        foreach (bool upright in (ReadOnlySpan<bool>)[false, true])
        {
            bundle.Add(new MachineBar<BottomUI>(MachineUiType.General, upright, Tone.Deep).Bar);
            bundle.Add(new MachineBar<BottomUI>(MachineUiType.Classic, upright, Tone.Red).Bar);
            Cards cards = new(theme, upright);
            foreach (PopupBehaviour popup in upright ? cards.ListWins() : cards.ListWins().Concat(cards.ListFreeSpins()))
                bundle.Add(popup);
        }
    })
    { After = "vip_bonus_badge" };
}
