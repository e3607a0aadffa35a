/*
 * Opens the machine's popups as routines that a caller can wait on until the popup closes. The
 * public methods differ only in popup type, name and starting values, and all go through Open. The
 * popups are cached by name when the machine awakes and released when it exits.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Keeps the machine's four popups ready, and opens them.</summary>
public sealed class PopupManager1054 : Component
{
    public const string POPUP_FREESPIN = "FreespinPopup1054", POPUP_FREESPIN_RESULT = "FreespinResultPopup1054";
    public const string POPUP_SUPER_FREESPIN_RESULT = "SuperFreeSpinPopup1054", POPUP_JACKPOT = "JackpotPopup1054";

    const float Dim = 0.75f;

    /// <summary>
    /// Both the caching and the release walk this list, so a new popup name has to be added here as
    /// well.
    /// </summary>
    static readonly string[] names = [POPUP_FREESPIN, POPUP_FREESPIN_RESULT, POPUP_SUPER_FREESPIN_RESULT, POPUP_JACKPOT];

    public SlotMachine1054 slotMachine;

    /// <summary>
    /// Read inside the initialize callbacks, so the hold type at the time of opening decides.
    /// </summary>
    bool AutoClose => slotMachine.holdType != SlotMachine.HoldType.On;

    /// <param name="onStartClosing">The popup still hides the machine.</param>
    public IEnumerator OpenFreespinPopup(int count, Action onStartClosing) =>
        Open<FreeSpinPopup>(POPUP_FREESPIN, popup => popup.Initialize(count, AutoClose, slotMachine.useVibrate, true), onStartClosing);

    /// <inheritdoc cref="OpenFreespinPopup"/>
    public IEnumerator OpenSuperFreespinPopup(int count, Action onStartClosing) =>
        Open<SuperFreeSpinPopup1054>(POPUP_SUPER_FREESPIN_RESULT, popup => popup.Open(count, AutoClose, slotMachine.useVibrate, true), onStartClosing);

    public IEnumerator OpenFreespinResultPopup(long coins) => Open<ResultWinPopup>(POPUP_FREESPIN_RESULT, popup => popup.Initialize(coins, AutoClose, null));

    public IEnumerator OpenJackpotPopup(int grade, long coins, long multiple) =>
        Open<JackpotPopup1054>(POPUP_JACKPOT, popup => popup.Open(grade, coins, multiple, AutoClose, slotMachine.useVibrate, null));

    IEnumerator Open<T>(string name, Action<T> initialize, Action? onStartClosing = null) where T : PopupBehaviour
    {
        // If no popup comes back, the routine ends at once and onStartClosing is never attached,
        // so callers can't count on it having run.
        if (slotMachine.OpenOwnPopup(name, initialize, Dim)?.OnStartClosing(onStartClosing) is { } popup)
            yield return popup.WaitForClose();
    }

    void OnSlotMachineAwake() => Array.ForEach(names, name => PopupSystem.Instance.AddCachedPopup<PopupBehaviour>(slotMachine.slotAssets!, name));

    /// <summary>
    /// On exit the popup system may already be gone, and then there is nothing to release.
    /// </summary>
    void OnSlotMachineExit() => Array.ForEach(names, name => PopupSystem.InstanceOrNull?.RemoveCachedPopup(name));
}
