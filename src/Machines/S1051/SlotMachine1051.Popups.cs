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

    protected override IEnumerator OpenFreespinPopup() => IsSuperFreeSpin ? OpenSuperFreeSpinPopup() : OpenFreeSpinPopup();

    protected override IEnumerator OpenExtraSpinPopup() => OpenFreeSpinRetriggerPopup();

    protected override IEnumerator OpenResultWinPopup() => OpenFreeSpinResultPopup();

    PopupObject<T>? Open<T>(string name, Action<T> fill) where T : PopupBehaviour =>
        RequestPopup<T>(slotAssets, name, true)?.OnInitialize(fill).SetBackgroundAlpha(0, true).Cache();

    IEnumerator OpenMiniSlotStartPopup()
    {
        PopupObject<MiniSlotStartPopup1051>? request = Open<MiniSlotStartPopup1051>(POPUP_MINISLOT_START, popup => popup.Open(this, miniSlotFeature.miniSlotCount, true, false));
        isPopupClose = request is null;
        request?.Async().OnError(() => isPopupClose = true);
        while (!isPopupClose)
            yield return null;
    }

    IEnumerator OpenMiniSlotResultPopup()
    {
        yield return Open<ResultWinPopup>(POPUP_MINISLOT_RESULT, popup => popup.Initialize(miniSlotFeatureWinCoin, EnableAutoClose, null))?.WaitForStartClosing();
    }

    IEnumerator OpenFreeSpinPopup() =>
        WaitForClose(Open<FreeSpinStartPopup1051>(POPUP_FREESPIN_START, popup => popup.Open(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true)));

    IEnumerator OpenSuperFreeSpinPopup() =>
        WaitForClose(Open<SuperFreeSpinStartPopup1051>(POPUP_SUPER_FREESPIN_START, popup => popup.Open(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true)));

    IEnumerator OpenFreeSpinRetriggerPopup() =>
        WaitForClose(Open<FreeSpinPopup>(POPUP_FREESPIN_RETRIGGER, popup => popup.Initialize(Info.ExtraSpinCount < 1 ? freespinRetriggerCount : Info.ExtraSpinCount, EnableAutoClose, useVibrate, true)));

    IEnumerator OpenFreeSpinResultPopup() => WaitForClose(Open<ResultWinPopup>(POPUP_FREESPIN_RESULT, popup => popup.Initialize(Info.TotalWinCoins, EnableAutoClose, null)));

    IEnumerator OpenRapidJackpotPopup(int jackpotGrade, long winCoins, Action? shareCallback, WinSoundInfo? winSoundInfo) =>
        WaitForClose(Open<RapidJackpotPopup1051>(POPUP_RAPID_JACKPOT, popup =>
        {
            popup.Open(jackpotGrade, winCoins, EnableAutoClose, shareCallback, useVibrate, winSoundInfo);
            popup.ShowParts(Info.SpinResult.GetJackpotCoins(jackpotGrade), winCoins);
        }));

    IEnumerator OpenDiamondJackpotPopup(int currentMiniSlotIndex, long winCoins, Action? shareCallback, WinSoundInfo? winSoundInfo) =>
        WaitForClose(Open<DiamondJackpotPopup1051>(POPUP_DIAMOND_JACKPOT, popup => popup.Open(currentMiniSlotIndex, winCoins, EnableAutoClose, shareCallback, useVibrate, winSoundInfo)));
}
