/*
 * Opens the machine's three popups for free spins: start, extra spins and result. Each is a
 * routine that holds its caller until the popup is done; the start popup is waited for through
 * isPopupClose, the other two through WaitForClose. The Test methods open the same popups with
 * made-up numbers.
 */
namespace SlotGame.Machine.S1075;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

partial class SlotMachine1075
{
    public const string POPUP_FREESPIN = "FreespinPopup1075", POPUP_EXTRA_SPIN = "ExtraSpinPopup1075", POPUP_FREESPIN_RESULT = "FreespinResultPopup1075";

    const float PopupDim = 0.75f;
    const int TestSpins = 10;

    /// <summary>The start popup has shown the chosen symbol.</summary>
    [NotAuthored]
    public bool isPopupClose;

    public void TestFreespinStartPopup(string symbolID) => StartRoutine(OpenFreespinPopup(symbolID, TestSpins));

    public void TestExtraSpinPopup() => StartRoutine(OpenExtraSpinPopup(TestSpins));

    public void TestFreespinResultPopup() => StartRoutine(OpenFreespinResultPopup(999999999, TestSpins));

    protected override IEnumerable<string> OwnPopups => [POPUP_FREESPIN, POPUP_EXTRA_SPIN, POPUP_FREESPIN_RESULT];

    /// <summary>
    /// The id comes from expandPay, so SetupBonusSymbol must have run before; FreespinStartState
    /// calls it ahead of its base.
    /// </summary>
    protected override IEnumerator OpenFreespinPopup() => OpenFreespinPopup(expandPay.GetBonusSymbolID(), Info.FreespinTotalCount);

    protected override IEnumerator OpenFreespinPopup(string name, int freeSpinCount)
    {
        // Here the name is that of the chosen symbol: there is only one start popup.
        isPopupClose = false;
        // An error raises the flag as well, or a popup that fails to load would hold the machine
        // in the loop below for good.
        OpenOwnPopup<FreespinPopup1075>(POPUP_FREESPIN, popup => popup.Open(this, name, freeSpinCount, holdType == HoldType.Off, useVibrate, true), PopupDim)?
            .OnError(() => isPopupClose = true)
            .Async();
        while (!isPopupClose)
            yield return null;
    }

    protected override IEnumerator OpenExtraSpinPopup() => OpenExtraSpinPopup(Info.ExtraSpinCount);

    /// <summary>
    /// Shows the total win and the count of all free spins, not those of the last spin.
    /// </summary>
    protected override IEnumerator OpenResultWinPopup() => OpenFreespinResultPopup(Info.TotalWinCoins, Info.FreespinTotalCount);

    IEnumerator OpenExtraSpinPopup(int extraSpinCount) =>
        WaitForClose(OpenOwnPopup<ExtraSpinPopup>(POPUP_EXTRA_SPIN, popup =>
            popup.Initialize(extraSpinCount, true, useVibrate, muteBgmWhenExtraPopupOpens), PopupDim));

    IEnumerator OpenFreespinResultPopup(long coins, int totalSpinCount) =>
        WaitForClose(OpenOwnPopup<FreespinResultPopup1075>(POPUP_FREESPIN_RESULT, popup => popup.Open(coins, totalSpinCount, true, null), PopupDim));
}
