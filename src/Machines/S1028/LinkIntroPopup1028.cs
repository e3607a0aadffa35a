/*
 * Shows the announcement until its button calls Close or, in automatic play, until
 * linkIntroAutoStart seconds have passed. Open waits in a loop on isOpen, which Close clears, and
 * then calls Close itself for the case that time ran out.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Engine;

/// <summary>Announces the link, and waits for its button.</summary>
public sealed class LinkIntroPopup1028 : Component
{
    const string ANIM_HIDE = "Hide";
    const float ClosingTime = 0.2f;

    public float linkIntroAutoStart = 10;
    public Button linkIntroButton;
    [Plays(ANIM_HIDE)] public Animator anim;

    bool isOpen;
    Action? onCloseStart;

    public IEnumerator Open(bool autoFreeGameAndFeature, Action onCloseStart)
    {
        isOpen = true;
        this.onCloseStart = onCloseStart;
        SceneObject.SetActive(true);
        anim.ResetTrigger(ANIM_HIDE);
        for (float time = 0; isOpen && (!autoFreeGameAndFeature || time < linkIntroAutoStart); time += Clock.Delta)
            yield return null;
        Close();
        yield return Wait.Seconds(ClosingTime);
    }

    public void Close()
    {
        // After a click Open calls this a second time, and the test keeps onCloseStart to one call
        // per opening.
        if (!isOpen)
            return;
        isOpen = false;
        anim.SetTrigger(ANIM_HIDE);
        onCloseStart?.Invoke();
    }
}
