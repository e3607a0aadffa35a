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

    protected override IEnumerator OpenFreespinPopup() => OpenFreespinPopup(expandPay.GetBonusSymbolID(), Info.FreespinTotalCount);

    protected override IEnumerator OpenFreespinPopup(string name, int freeSpinCount)
    {
        // Here the name is that of the chosen symbol: there is only one start popup.
        isPopupClose = false;
        Request<FreespinPopup1075>(POPUP_FREESPIN)?
            .OnInitialize(popup => popup.Open(this, name, freeSpinCount, holdType == HoldType.Off, useVibrate, true))
            .OnError(() => isPopupClose = true)
            .Async();
        while (!isPopupClose)
            yield return null;
    }

    protected override IEnumerator OpenExtraSpinPopup() => OpenExtraSpinPopup(Info.ExtraSpinCount);

    protected override IEnumerator OpenResultWinPopup() => OpenFreespinResultPopup(Info.TotalWinCoins, Info.FreespinTotalCount);

    IEnumerator OpenExtraSpinPopup(int extraSpinCount) =>
        WaitForClose(Request<ExtraSpinPopup>(POPUP_EXTRA_SPIN)?.OnInitialize(popup => popup.Initialize(extraSpinCount, true, useVibrate, muteBgmWhenExtraPopupOpens)));

    IEnumerator OpenFreespinResultPopup(long coins, int totalSpinCount) =>
        WaitForClose(Request<FreespinResultPopup1075>(POPUP_FREESPIN_RESULT)?.OnInitialize(popup => popup.Open(coins, totalSpinCount, true, null)));

    PopupObject<T>? Request<T>(string name) where T : PopupBehaviour => RequestPopup<T>(slotAssets, name, true)?.SetBackgroundAlpha(PopupDim, true).Cache();
}
