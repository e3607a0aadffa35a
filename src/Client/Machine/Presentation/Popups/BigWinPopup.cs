namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Celebrates a big win.</summary>
public class BigWinPopup : PopupBehaviour
{
    const float ShowTime = 1f;

    public void Initialize(long coins, bool enableAutoClose, Action? onShare, bool vibrate, WinSoundInfo? winSoundInfo) =>
        StartRoutine(CloseLater(winSoundInfo?.duration ?? ShowTime));

    IEnumerator CloseLater(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Close();
    }
}
