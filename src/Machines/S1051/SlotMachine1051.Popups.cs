/*
 * Opens the machine's own popups and lets the calling state wait for them. Most go through
 * WaitForClose, but the mini slot start popup is awaited through isPopupClose and the mini slot
 * result just until it starts to close. The overrides choose which popup answers the base
 * machine's requests, and the jackpot ones are called from HitJackpot. Each opener passes its
 * values in a callback that receives the popup.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The machine's eight popups.</summary>
partial class SlotMachine1051
{
    public const string POPUP_MINISLOT_START = "MiniSlotStartPopup1051", POPUP_MINISLOT_RESULT = "MiniSlotResultPopup1051";
    public const string POPUP_FREESPIN_START = "FreeSpinStartPopup1051", POPUP_SUPER_FREESPIN_START = "SuperFreeSpinStartPopup1051";
    public const string POPUP_FREESPIN_RETRIGGER = "FreeSpinRetriggerPopup1051", POPUP_FREESPIN_RESULT = "FreeSpinResultPopup1051";
    public const string POPUP_RAPID_JACKPOT = "RapidJackpotPopup1051", POPUP_DIAMOND_JACKPOT = "DiamondJackpotPopup1051";

    /// <summary>Set by the popup that announces the mini slots, as it closes.</summary>
    [NotAuthored] public bool isPopupClose;

    protected override IEnumerable<string> OwnPopups =>
    [
        POPUP_MINISLOT_START, POPUP_MINISLOT_RESULT, POPUP_FREESPIN_START, POPUP_SUPER_FREESPIN_START,
        POPUP_FREESPIN_RETRIGGER, POPUP_FREESPIN_RESULT, POPUP_RAPID_JACKPOT, POPUP_DIAMOND_JACKPOT,
    ];

    /// <summary>
    /// A full gauge at this moment decides between the two start popups.
    /// </summary>
    protected override IEnumerator OpenFreespinPopup() => IsSuperFreeSpin ? OpenSuperFreeSpinPopup() : OpenFreeSpinPopup();

    protected override IEnumerator OpenExtraSpinPopup() => OpenFreeSpinRetriggerPopup();

    protected override IEnumerator OpenResultWinPopup() => OpenFreeSpinResultPopup();

    IEnumerator OpenMiniSlotStartPopup()
    {
        PopupObject<MiniSlotStartPopup1051>? request = OpenOwnPopup<MiniSlotStartPopup1051>(POPUP_MINISLOT_START, popup =>
            popup.Open(this, miniSlotFeature.miniSlotCount, true, false), dimming: 0);
        // Without a request no popup could ever set the flag, so it starts as true and the loop
        // below is skipped.
        isPopupClose = request is null;
        // A failed popup counts as closed; otherwise the start state would wait forever.
        request?.Async().OnError(() => isPopupClose = true);
        while (!isPopupClose)
            yield return null;
    }

    IEnumerator OpenMiniSlotResultPopup()
    {
        // Continues as soon as closing starts, so the mini slots' end goes on while the popup is
        // still leaving. Without a request this waits a single frame.
        yield return OpenOwnPopup<ResultWinPopup>(POPUP_MINISLOT_RESULT, popup =>
            popup.Initialize(miniSlotFeatureWinCoin, EnableAutoClose, null), dimming: 0)?.WaitForStartClosing();
    }

    /// <summary>
    /// The scenery changes when closing starts, not when it ends, so the free spin background is in
    /// place as the popup clears.
    /// </summary>
    IEnumerator OpenFreeSpinPopup() =>
        WaitForClose(OpenOwnPopup<FreeSpinStartPopup1051>(POPUP_FREESPIN_START, popup =>
            popup.Open(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true), dimming: 0)?.OnStartClosing(ShowFreeSpinScenery));

    IEnumerator OpenSuperFreeSpinPopup() =>
        WaitForClose(OpenOwnPopup<SuperFreeSpinStartPopup1051>(POPUP_SUPER_FREESPIN_START, popup =>
            popup.Open(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true), dimming: 0)?.OnStartClosing(ShowFreeSpinScenery));

    /// <summary>
    /// Info's own number of extra spins is used when it is at least 1. Otherwise the number that
    /// RespinStartState worked out from the totals steps in: with 0 extra spins and totals of 10
    /// and 15, the popup shows 5.
    /// </summary>
    IEnumerator OpenFreeSpinRetriggerPopup() =>
        WaitForClose(OpenOwnPopup<FreeSpinPopup>(POPUP_FREESPIN_RETRIGGER, popup =>
            popup.Initialize(Info.ExtraSpinCount < 1 ? freespinRetriggerCount : Info.ExtraSpinCount, EnableAutoClose, useVibrate, true), dimming: 0));

    /// <summary>
    /// Shows Info.TotalWinCoins, whereas the mini slots' result popup shows miniSlotFeatureWinCoin.
    /// </summary>
    IEnumerator OpenFreeSpinResultPopup() => WaitForClose(OpenOwnPopup<ResultWinPopup>(POPUP_FREESPIN_RESULT, popup =>
        popup.Initialize(Info.TotalWinCoins, EnableAutoClose, null), dimming: 0));

    IEnumerator OpenRapidJackpotPopup(int jackpotGrade, long winCoins, Action? shareCallback, WinSoundInfo? winSoundInfo) =>
        WaitForClose(OpenOwnPopup<RapidJackpotPopup1051>(POPUP_RAPID_JACKPOT, popup =>
        {
            popup.Open(jackpotGrade, winCoins, EnableAutoClose, shareCallback, useVibrate, winSoundInfo);
            // Hands over the jackpot's own coins beside the whole win, so that the popup can show
            // them as parts.
            popup.ShowParts(Info.SpinResult.GetJackpotCoins(jackpotGrade), winCoins);
        }, dimming: 0));

    IEnumerator OpenDiamondJackpotPopup(int currentMiniSlotIndex, long winCoins, Action? shareCallback, WinSoundInfo? winSoundInfo) =>
        WaitForClose(OpenOwnPopup<DiamondJackpotPopup1051>(POPUP_DIAMOND_JACKPOT, popup =>
            popup.Open(currentMiniSlotIndex, winCoins, EnableAutoClose, shareCallback, useVibrate, winSoundInfo), dimming: 0));
}
