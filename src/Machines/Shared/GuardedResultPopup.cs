/*
 * Shows a win popup that ignores Close until openTime seconds have passed and then lets a single
 * Close through. Initialize clears both flags, so a popup that is shown again is guarded again. It
 * also points closeDelegate at OnClosed, which plays the closing animation, waits closeTime and
 * only then removes the popup.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The win of a link. It can't be closed before its opening has played.</summary>
public abstract class GuardedResultPopup : ResultWinPopup
{
    [Plays("Close")] public Animator anim;
    public float closeTime = 0.7f, openTime = 0.6f;

    bool isClosed, isPlayedIntro;

    public override void Initialize(long coins, bool enableAutoClose, Action? onShare)
    {
        isClosed = isPlayedIntro = false;
        closeDelegate = () => StartRoutine(OnClosed());
        StartRoutine(WaitForIntro());
        base.Initialize(coins, enableAutoClose, onShare);
    }

    public override void Close()
    {
        if (isClosed || !isPlayedIntro)
            return;
        // Set before the base closes, so a second tap or a late timer can't start the closing
        // animation again.
        isClosed = true;
        base.Close();
    }

    protected override void OnTimesUp()
    {
        if (!isClosed)
            base.OnTimesUp();
    }

    IEnumerator WaitForIntro()
    {
        yield return Wait.Seconds(openTime);
        isPlayedIntro = true;
    }

    IEnumerator OnClosed()
    {
        anim.SetTrigger("Close");
        yield return Wait.Seconds(closeTime);
        PopupSystem.Instance.Close(this);
        PopupSystem.Instance.BackgroundHideImmediate();
    }
}
