/*
 * Runs a popup's opening and closing animations as routines and tells listeners when they end.
 * Awake puts OnClose into the popup's closeDelegate, so that PopupBehaviour.Close leads here
 * instead of straight to PopupSystem. StartState ends the running routine, notes the new state and
 * starts OpenState or CloseState. CloseState refuses touches, waits for the animation and ends in
 * FinishClosing, which has PopupSystem close the popup. The shared currentState keeps a state from
 * being started twice, and disabling the component resets it.
 */
namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;

/// <summary>Plays a popup's opening and closing, and puts off its real close until the latter has ended.</summary>
public sealed class PopupAnimator : Component
{
    public const string STATE_EMPTY = "";
    /// <summary>
    /// StartRoutine gets this text as the name of the routine, so it must match the method
    /// OpenState, just as STATE_CLOSE must match CloseState.
    /// </summary>
    public const string STATE_OPEN = "OpenState";
    public const string STATE_CLOSE = "CloseState";

    public bool playOnEnable = true;
    public Animator? animator;
    public string openAnimation = "Open";
    public string openTrigger = "";

    /// <summary>Several names are separated by commas.</summary>
    public string closeAnimation = "Close";
    public string closeTrigger = "Close";
    public BoundEvent onOpen = new();
    public BoundEvent onClose = new();

    /// <summary>Raised when the closing begins.</summary>
    public BoundEvent onCloseState = new();

    PopupBehaviour? popup;
    string currentState = STATE_EMPTY;
    string[] closeAnimations = [];
    CanvasGroup? untouchable;

    protected override void Awake()
    {
        popup = GetComponent<PopupBehaviour>();
        if (popup is not null && animator.Exists())
            popup.closeDelegate = OnClose;
        // "CloseA, CloseB" becomes two names without blanks. The split happens once, so names set
        // after Awake aren't waited for.
        closeAnimations = closeAnimation.Split(',', StringSplitOptions.TrimEntries);
    }

    protected override void OnEnable()
    {
        currentState = STATE_EMPTY;
        TakeTouchesAgain();
        if (playOnEnable)
            StartState(STATE_OPEN);
    }

    protected override void OnDisable() => StopState();

    public void Play()
    {
        // The state stays STATE_OPEN after the opening has ended, so Play does nothing more until
        // StopState or OnEnable has reset it.
        if (currentState == STATE_EMPTY)
            StartState(STATE_OPEN);
    }

    public void StartState(string state)
    {
        if (currentState == state)
            return;
        // An opening cut short by the closing ends here and never reaches its DispatchOpen.
        StopAllRoutines();
        currentState = state;
        TakeTouchesAgain();
        if (animator.Exists())
            StartRoutine(state);
        else
            DispatchOpen();
    }

    public void StopState()
    {
        currentState = STATE_EMPTY;
        StopAllRoutines();
    }

    /// <summary>Closes the popup in place of its own close. A second call while it is closing changes nothing.</summary>
    public void OnClose()
    {
        if (currentState == STATE_CLOSE || IsDestroyed)
            return;
        // An inactive object can't play the closing, so the popup is finished at once, provided
        // that PopupSystem still counts it as open.
        if (!animator.Exists())
            DispatchClose();
        else if (SceneObject.ActiveInHierarchy)
            StartState(STATE_CLOSE);
        else if (popup is not null && PopupSystem.InstanceOrNull?.IsOpen(popup) == true)
            FinishClosing();
    }

    public void DispatchOpen()
    {
        onOpen.Invoke();
        SceneObject.Send("OnAnimatorOpen");
    }

    public void DispatchClose()
    {
        onClose.Invoke();
        SceneObject.Send("OnAnimatorClose");
    }

    /// <summary>Whether the animation plays, or the way to the next one.</summary>
    public bool IsAnimationPlay(string name) => IsAnimationPlay([name]);

    /// <summary>
    /// In a named state the animation plays until its normalized time reaches 1: 0.4 gives true, 1
    /// gives false. In a state of another name only a transition counts as playing.
    /// </summary>
    public bool IsAnimationPlay(IEnumerable<string> names) =>
        animator.Exists() && (names.Contains(animator.State) ? animator.NormalizedTime < 1 : animator.IsInTransition);

    IEnumerator OpenState()
    {
        if (openAnimation.Length > 0)
        {
            if (openTrigger.Length > 0)
            {
                animator!.SetTrigger(openTrigger);
                // The trigger needs time to take effect. Asked too early, the animator could still
                // report the old state and no transition, and the loop below would end at once.
                yield return Wait.EndOfFrame;
            }
            while (IsAnimationPlay(openAnimation) && currentState == STATE_OPEN)
                yield return null;
        }
        DispatchOpen();
    }

    IEnumerator CloseState()
    {
        RefuseTouches();
        onCloseState.Invoke();
        if (closeAnimation.Length > 0 && closeTrigger.Length > 0)
        {
            animator!.SetTrigger(closeTrigger);
            yield return Wait.EndOfFrame;
            while (IsAnimationPlay(closeAnimations) && currentState == STATE_CLOSE)
                yield return null;
        }
        FinishClosing();
    }

    /// <summary>What a press began now, such as a purchase, would be cut off when the popup is gone.</summary>
    void RefuseTouches()
    {
        CanvasGroup group = GetComponent<CanvasGroup>() ?? SceneObject.AddComponent<CanvasGroup>();
        // A group that blocks no touches already isn't noted, so TakeTouchesAgain won't switch on
        // what was off before.
        if (!group.blocksTouches)
            return;
        untouchable = group;
        group.blocksTouches = false;
    }

    void TakeTouchesAgain()
    {
        untouchable?.blocksTouches = true;
        untouchable = null;
    }

    void FinishClosing()
    {
        // Listeners are told first, while the popup is still in place; PopupSystem may then
        // destroy it or put it back among the kept ones.
        DispatchClose();
        if (popup is not null)
            PopupSystem.InstanceOrNull?.Close(popup);
    }
}
