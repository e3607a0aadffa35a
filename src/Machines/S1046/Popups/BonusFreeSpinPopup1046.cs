/*
 * Shows which symbols are removed: Initialize passes the common settings to the base popup, clears
 * the view and then switches on the given ids.
 */
namespace SlotGame.Popup;

using SlotGame.Machine.S1046;

/// <summary>Announces free spins with the symbols that they are played without.</summary>
public sealed class BonusFreeSpinPopup1046 : FreeSpinPopup
{
    public BonusSymbolView1046? bonusSymbolView;

    public void Initialize(string[] syms, int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        Initialize(freeSpinCount, enableAutoClose, useVibrate, muteBgm);
        // A view that was set beforehand is kept.
        bonusSymbolView ??= GetComponentInChildren<BonusSymbolView1046>(true)!;
        bonusSymbolView.SetAllSymbolsActive(false);
        foreach (string id in syms)
            bonusSymbolView.SetSymbolActive(id, true);
    }
}
