/*
 * Plays the figures that cover the screen and calls back when their animation raises the event for
 * a full cover, so that the caller can swap what lies beneath. In and Out both go through Begin,
 * which starts a routine unless one is running; Prepare and Finish frame that routine by switching
 * the figures and the event handler on and off. On the way in, a start event may freeze the
 * figures until StartButtonClicked, and the time spent frozen is added to the end of the
 * transition.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Engine;

/// <summary>Covers the screen on the way into the link and out of it. The way in can stand still until the player presses a button.</summary>
public abstract class PiggyLinkTransition : Component
{
    public enum TransitionMode
    {
        In = 0,
        Out = 1,
    }

    public const string EVENT_START = "start", EVENT_TRANSITION_IN = "transition_in", EVENT_TRANSITION_OUT = "transition_out";

    public SceneObject raycastBlocker;
    public SkeletonGraphic[] transitionIn = [];
    public SkeletonGraphic transitionInEventDispatcher;
    public float transitionInDuration;
    public string inAnimatioName = "In";

    /// <summary>Those figures of the way in that have a shorter form, for bets without the grand jackpot.</summary>
    public SkeletonGraphic[] transitionInShot = [];

    public float transitionInShotDuration;
    public string inShotAnimatioName = "InShort";
    public SkeletonGraphic[] transitionOut = [];
    public SkeletonGraphic transitionOutEventDispatcher;
    public float transitionOutDuration;
    public string outAnimatioName = "Out";
    public SkeletonGraphic startEventDispatcher;

    Action? onHold;
    Action? onTransitionComplete;
    TransitionMode mode;
    bool autoFreeGameAndFeature;
    bool wasStartButtonClicked;
    double holdStartTime;
    double holdTotalTime;

    public bool Running { get; private set; }

    /// <param name="onTransitionComplete">Called while everything is covered; at once when a transition runs already.</param>
    public Routine? In(bool grandJackpot, bool autoFreeGameAndFeature, Action onHold, Action onTransitionComplete)
    {
        this.autoFreeGameAndFeature = autoFreeGameAndFeature;
        this.onHold = onHold;
        // Without this the press from an earlier intro would end the new hold before it began.
        wasStartButtonClicked = false;
        return Begin(InRoutine(grandJackpot), onTransitionComplete);
    }

    /// <inheritdoc cref="In"/>
    public Routine? Out(Action onTransitionComplete) => Begin(OutRoutine(), onTransitionComplete);

    public void StartButtonClicked()
    {
        wasStartButtonClicked = true;
        // InRoutine adds this to its end time, so it has to be known by the time the flag lets
        // that routine go on.
        holdTotalTime = Clock.Now - holdStartTime;
        SetTimeScale(1);
    }

    protected override void Awake()
    {
        SetActive(transitionIn, false);
        SetActive(transitionOut, false);
        raycastBlocker.SetActive(false);
    }

    static void SetActive(SkeletonGraphic[] figures, bool isOn)
    {
        foreach (SkeletonGraphic figure in figures)
        {
            figure.SceneObject.SetActive(isOn);
            if (isOn)
                figure.Initialize(true);
        }
    }

    Routine? Begin(IEnumerator routine, Action onComplete)
    {
        onTransitionComplete = onComplete;
        raycastBlocker.SetActive(true);
        if (!Running)
            return StartRoutine(routine);
        // A running transition isn't disturbed: the caller's swap is done at once, and null tells
        // that there is no routine to wait for.
        TransitionComplete();
        return null;
    }

    IEnumerator InRoutine(bool grandJackpot)
    {
        yield return Prepare(TransitionMode.In, transitionIn, transitionInEventDispatcher);
        startEventDispatcher.EventRaised += OnStartButtonEvent;
        // Figures without a shorter form play the long animation for either kind of bet.
        foreach (SkeletonGraphic figure in transitionIn)
            figure.SetAnimation(0, grandJackpot || !transitionInShot.Contains(figure) ? inAnimatioName : inShotAnimatioName, false);
        double end = Clock.Now + (grandJackpot ? transitionInDuration : transitionInShotDuration);
        if (!autoFreeGameAndFeature)
        {
            yield return Wait.Until(() => wasStartButtonClicked);
            // The figures stood still while the clock ran on. An intro of 6 seconds begun at 100
            // would end at 106; held from 103 to 110, it ends at 113.
            end += holdTotalTime;
        }
        yield return Wait.Until(() => Clock.Now >= end);
        startEventDispatcher.EventRaised -= OnStartButtonEvent;
        Finish(transitionIn, transitionInEventDispatcher);
    }

    IEnumerator OutRoutine()
    {
        yield return Prepare(TransitionMode.Out, transitionOut, transitionOutEventDispatcher);
        foreach (SkeletonGraphic figure in transitionOut)
            figure.SetAnimation(0, outAnimatioName, false);
        yield return Wait.Seconds(transitionOutDuration);
        Finish(transitionOut, transitionOutEventDispatcher);
    }

    IEnumerator Prepare(TransitionMode way, SkeletonGraphic[] figures, SkeletonGraphic dispatcher)
    {
        Running = true;
        mode = way;
        SetActive(figures, true);
        // The figure was only just switched on, and its events are subscribed to once its state
        // exists.
        while (dispatcher.State is null)
            yield return null;
        dispatcher.EventRaised += OnTransitionEvent;
    }

    void Finish(SkeletonGraphic[] figures, SkeletonGraphic dispatcher)
    {
        // The handler must go with each run, or the next one would subscribe it twice and call
        // back twice for one event.
        dispatcher.EventRaised -= OnTransitionEvent;
        SetActive(figures, false);
        Running = false;
    }

    void OnStartButtonEvent(string name)
    {
        // When the intro plays through, the same event is raised but nothing stops, as InRoutine
        // doesn't wait for a press either.
        if (!autoFreeGameAndFeature && name == EVENT_START)
            WaitStartButtonClick();
    }

    void WaitStartButtonClick()
    {
        holdStartTime = Clock.Now;
        SetTimeScale(0);
        onHold?.Invoke();
    }

    void OnTransitionEvent(string name)
    {
        // Each way has its own event name; others that the animation raises are passed over.
        if (name == (mode == TransitionMode.In ? EVENT_TRANSITION_IN : EVENT_TRANSITION_OUT))
            TransitionComplete();
    }

    void TransitionComplete()
    {
        // The swap is done before the blocker goes, so no input reaches a half-changed screen. The
        // figures may still play on after that.
        onTransitionComplete?.Invoke();
        raycastBlocker.SetActive(false);
    }

    void SetTimeScale(float scale)
    {
        foreach (SkeletonGraphic figure in transitionIn)
            figure.timeScale = scale;
    }
}
