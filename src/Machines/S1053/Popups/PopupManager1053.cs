/*
 * Opens the machine's popups and decides how long each one holds up the game. States yield on
 * these routines: some wait until the popup has closed, while those built on WaitForSignal end as
 * soon as the popup raises isPopupClose. Initialize has to run first, since the other calls read
 * the machine, bundles and hold type that it stores. OnSlotMachineStart caches popups by name, and
 * OnSlotMachineExit drops the same names.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>Keeps and opens the machine's own popups. Each routine ends when the machine may go on.</summary>
public sealed class PopupManager1053 : Component
{
    public const string POPUP_FREESPIN_EXTRA_RESULT = "FreespinExtraResultPopup1053";
    const string LAYER_DEFAULT = "Default";
    const float ResultAlpha = 0.75f;

    /// <summary>
    /// Indexed by the mini game type minus one: red is 1 and takes entry 0, green is 4 and takes
    /// entry 3.
    /// </summary>
    public static readonly string[] miniGamePopupNameArr = ["MiniGameRedPopup1053", "MiniGamePurplePopup1053", "MiniGameBluePopup1053", "MiniGameGreenPopup1053"];

    /// <summary>
    /// By jackpot grade, from 0 for grand to 4 for mini, the same order as the jackpots in
    /// Sheet1053.
    /// </summary>
    static readonly string[] jackpotPopupNameArr =
        [nameof(JackpotGrandPopup1053), nameof(JackpotMegaPopup1053), nameof(JackpotMajorPopup1053), nameof(JackpotMinorPopup1053), nameof(JackpotMiniPopup1053)];

    static readonly string[] freespinPopupNames = [nameof(FreespinNormalPopup1053), nameof(FreespinMegaPopup1053), nameof(FreespinSuperPopup1053)];

    readonly List<string> cachedNames = [];
    SlotMachine1053 slotMachine;
    AssetBundle? commonAssets;
    AssetBundle slotAssets;
    SlotMachine.HoldType holdType;
    bool fullSizeBigwinPopup;

    /// <summary>Set by a popup that lets the machine go on before it has closed.</summary>
    public bool isPopupClose { get; set; }

    /// <summary>The player can change the setting at any time.</summary>
    bool useVibrate => slotMachine.useVibrate;

    /// <summary>
    /// True for each hold type but On. OpenFreespinPopup is stricter and lets its popup close by
    /// itself only at Off.
    /// </summary>
    bool AutoClose => holdType != SlotMachine.HoldType.On;

    public void Initialize(SlotMachine1053 machine, AssetBundle? common, AssetBundle own, SlotMachine.HoldType hold, bool fullSizeBigwin)
    {
        slotMachine = machine;
        commonAssets = common;
        slotAssets = own;
        holdType = hold;
        fullSizeBigwinPopup = fullSizeBigwin;
    }

    public IEnumerator OpenBingoBoardSignalPopup(BingoBoardSignalPopup1053.OpenType openType) =>
        Open<BingoBoardSignalPopup1053>(popup => popup.Open(openType)).SetLayer(LAYER_DEFAULT).WaitForClose();

    public IEnumerator OpenBingoMatchPopup() => WaitForSignal<BingoMatchPopup1053>(popup => popup.Open(this, AutoClose, useVibrate));

    /// <summary>
    /// Doesn't wait: MiniGameStartState builds the mini game while this popup is up.
    /// </summary>
    public void OpenMiniGameStartPopup(MiniGameType type) => Open<FeaturePopup>(popup => popup.Initialize(AutoClose, useVibrate), miniGamePopupNameArr[(int)type - 1]);

    public IEnumerator OpenJackpotPopup(int jackpotGrade, long coins)
    {
        // A grade outside 0 to 4, such as -1, finds no name, and the routine ends without a popup.
        if (jackpotPopupNameArr.ElementAtOrDefault(jackpotGrade) is not { } name)
            yield break;
        // Grand alone stops the music, so only grand has to start the bingo music again
        // afterwards.
        if (jackpotGrade == 0)
            slotMachine.StopBGM();
        yield return Open<BigWinPopup>(popup => popup.Initialize(coins, AutoClose, null, useVibrate, null), name).WaitForClose();
        if (jackpotGrade == 0)
            slotMachine.PlayBGM(FeatureType.Bingo);
    }

    public IEnumerator OpenFreespinPopup(FreespinPopupType type, int count) =>
        WaitForSignal<FreespinCountPopup1053>(popup => popup.Open(this, count, holdType == SlotMachine.HoldType.Off, useVibrate, true), freespinPopupNames[(int)type]);

    public IEnumerator OpenFreespinExtraPopup(int count) => Open<FreespinExtraPopup1053>(popup => popup.Initialize(count, AutoClose, useVibrate, true)).WaitForClose();

    /// <summary>
    /// Auto close is passed as false whatever the hold type, as it is for the special and wheel
    /// popups.
    /// </summary>
    public IEnumerator OpenSignalNormalFreespinPopup(bool isStart) => WaitForSignal<SignalNormalFreespinPopup1053>(popup => popup.Open(this, isStart, false, useVibrate));

    public IEnumerator OpenSignalSpecialFreespinPopup(bool isStart, bool isMega) =>
        WaitForSignal<SignalSpecialFreespinPopup1053>(popup => popup.Open(this, isStart, isMega, false, useVibrate));

    public IEnumerator OpenFreespinResultPopup(FreespinPopupType type, long coins) =>
        Open<FreespinResultPopup1053>(popup => popup.Open(type, coins, AutoClose, null)).SetBackgroundAlpha(ResultAlpha, true).WaitForClose();

    public IEnumerator OpenWheelSpinStartPopup() => WaitForSignal<WheelSpinStartPopup1053>(popup => popup.Open(this, false, useVibrate));

    /// <summary>
    /// The machine's own bundle goes first; a name it lacks is taken from the common bundle, which
    /// must not be null then.
    /// </summary>
    public IEnumerator OpenBigwinPopup(long winCoins, string popupName, WinSoundInfo? winSoundInfo) =>
        PopupSystem.Instance.Open<BigWinPopup>(slotAssets.ContainsAssetName(popupName) ? slotAssets : commonAssets!, popupName)!
            .OnInitialize(popup => popup.Initialize(winCoins, AutoClose, null, useVibrate, winSoundInfo))
            .SetLayer(fullSizeBigwinPopup ? null : LAYER_DEFAULT).Cache().WaitForClose();

    /// <summary>
    /// Without a name the popup is looked up by its class name, so renaming a class also changes
    /// the asset asked for.
    /// </summary>
    PopupObject<T> Open<T>(Action<T> initialize, string? name = null) where T : PopupBehaviour =>
        slotMachine.OpenOwnPopup(name ?? typeof(T).Name, initialize, dimming: 0)!;

    /// <summary>
    /// These routines share the one isPopupClose flag, so two must not overlap: the second would
    /// clear the first's signal, and one signal could end both.
    /// </summary>
    IEnumerator WaitForSignal<T>(Action<T> initialize, string? name = null) where T : PopupBehaviour
    {
        // A popup that fails, or is closed from outside, must not keep the machine waiting.
        bool isGone = false;
        // The last popup may have left the flag set; if it were not cleared before opening, the
        // loop below would end at once.
        isPopupClose = false;
        Open(initialize, name).Async().OnClose(() => isGone = true).OnError(() => isGone = true);
        while (!isPopupClose && !isGone)
            yield return null;
    }

    void OnSlotMachineStart()
    {
        Keep<BingoMatchPopup1053>();
        Keep<BingoBoardSignalPopup1053>();
        Array.ForEach(miniGamePopupNameArr, Keep<FeaturePopup>);
        Array.ForEach(jackpotPopupNameArr, Keep<BigWinPopup>);
        Array.ForEach(freespinPopupNames, Keep<FreespinCountPopup1053>);
        Keep<FreespinExtraPopup1053>();
        Keep<SignalNormalFreespinPopup1053>();
        Keep<SignalSpecialFreespinPopup1053>();
        Keep<FreespinResultPopup1053>();
        Keep<ResultWinPopup>(POPUP_FREESPIN_EXTRA_RESULT);
        Keep<WheelSpinStartPopup1053>();
    }

    /// <summary>
    /// The popup system may be gone already when the machine exits, hence InstanceOrNull.
    /// </summary>
    void OnSlotMachineExit() => cachedNames.ForEach(name => PopupSystem.InstanceOrNull?.RemoveCachedPopup(name));

    void Keep<T>(string? name = null) where T : PopupBehaviour
    {
        // The name is recorded here so that OnSlotMachineExit can remove what was cached.
        cachedNames.Add(name ?? typeof(T).Name);
        PopupSystem.Instance.AddCachedPopup<T>(slotAssets, cachedNames[^1]);
    }
}
