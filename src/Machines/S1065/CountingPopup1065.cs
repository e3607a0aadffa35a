/*
 * Ties a coin count to a close button through one flag, isSetText: CountTo clears it, and either
 * the full duration or a first click sets it. Subclasses supply Counter and start CountTo.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>A popup whose button first ends its count, and then lets its animation close it.</summary>
public abstract class CountingPopup1065 : PopupBehaviour
{
    protected const string SKIP_TRIGGER_NAME = "Skip";

    [Plays(SKIP_TRIGGER_NAME)] public Animator ani;
    public Button closeButton;
    public float winTextDuration = 2.4f;

    bool isSetText;

    protected abstract SetNumberPlayer Counter { get; }

    public virtual void OnClickCloseButton()
    {
        // The flag is tested before it is set, so a click during the count only stops it, and the
        // next one sends Skip.
        if (isSetText && ani.State != "Close")
            ani.SetTrigger(SKIP_TRIGGER_NAME);
        isSetText = true;
        Counter.Stop(false);
    }

    protected override void Awake() => closeButton.clicked.Add(OnClickCloseButton);

    protected IEnumerator CountTo(long coins)
    {
        isSetText = false;
        Counter.startValue = 0;
        Counter.endValue = coins;
        Counter.duration = winTextDuration;
        Counter.Play();
        yield return Wait.Seconds(winTextDuration);
        isSetText = true;
    }
}
