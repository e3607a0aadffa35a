/*
 * Opens like its base, but keeps the back key and the OK button off while the opening animation
 * runs. Without an animation both work from the start.
 */
namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame;

/// <summary>A message whose entrance the player can't cut short.</summary>
public class InstantOpenAnimationPopup : InstantMessagePopup
{
    public AnimatorParser? openAnimation;

    public override void Open(string message, Action? onOK)
    {
        // Starts the countdown to closing as well, so the entrance counts towards duration.
        base.Open(message, onOK);
        if (openAnimation.Exists())
            StartRoutine(WaitForOpening());
    }

    public void Interactable(bool value)
    {
        allowBackButton = value;
        if (okButton.Exists())
            okButton.Interactable = value;
    }

    IEnumerator WaitForOpening()
    {
        Interactable(false);
        yield return openAnimation!.WaitForDuration(0);
        Interactable(true);
    }
}
