/*
 * Opens and closes the explanation, keeping it active until its closing animation has ended.
 */
namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame;

/// <summary>Tells how the piggy bank works.</summary>
public class PiggyBankInfoView : Component
{
    public const string ANIM_TRIGGER_CLOSE = "Close";

    public AnimatorParser closeAnimatorParser;

    bool isClosing;

    public void Open()
    {
        if (SceneObject.ActiveSelf)
            return;
        // CloseRoutine leaves the flag on, so it must be cleared here or the view could be closed
        // only once.
        isClosing = false;
        SceneObject.SetActive(true);
    }

    public void Close()
    {
        // The popup calls this even when the view is hidden, and a second call during the
        // animation must not start another routine.
        if (!SceneObject.ActiveInHierarchy || isClosing)
            return;
        isClosing = true;
        StartRoutine(CloseRoutine());
    }

    IEnumerator CloseRoutine()
    {
        closeAnimatorParser.SetTrigger(ANIM_TRIGGER_CLOSE);
        yield return closeAnimatorParser.WaitForDuration(0);
        SceneObject.SetActive(false);
    }
}
