/*
 * Feeds the sum of the free spins to the inherited count, which runs on totalWinText as its
 * Counter.
 */
namespace SlotGame.Machine.S1065;

using SlotGame.UI;

/// <summary>Ends free spins with their sum.</summary>
public sealed class FreeEndPopup1065 : CountingPopup1065
{
    public SetNumberPlayer totalWinText;

    protected override SetNumberPlayer Counter => totalWinText;

    public void SetTotalWin(long win) => StartRoutine(CountTo(win));
}
