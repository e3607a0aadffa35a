/*
 * Cycles through groups of graphics by fading their alpha and switching their objects on and off.
 * Play runs a single routine that shows the current group at once, then adds up frame time and
 * moves on when delayTime has passed. Each change goes through ShowTransitionGroup, which tells
 * Show for every graphic whether it is in or out. The position is kept in currentIndex, so Play
 * after Stop goes on from the group last reached.
 */
namespace Nibo.UI;

using global::System.Collections;
using Pelmora.Engine;

/// <summary>Shows groups of pictures in turn and fades from one to the next.</summary>
public sealed class GraphicsTransition : Component
{
    public bool autoPlay = true;

    /// <summary>How long a group stays, in seconds.</summary>
    public float delayTime = 3;
    public float durationTime = 0.3f;
    public TransitionGroup[] transitionGroups = [];

    int currentIndex;
    Routine? routine;

    [AuthoredRecord]
    public sealed class TransitionGroup
    {
        public Graphic[] graphics = [];
    }

    public void Play()
    {
        StopRoutine(routine);
        routine = StartRoutine(ShowInTurn());
    }

    public void Stop() => Stop(currentIndex);

    /// <summary>Stops and shows this group.</summary>
    public void Stop(int groupIndex)
    {
        StopRoutine(routine);
        ShowTransitionGroup(groupIndex, 0);
    }

    public void ShowTransitionGroup(int index, float duration)
    {
        for (int i = 0; i < transitionGroups.Length; i++)
            foreach (Graphic graphic in transitionGroups[i].graphics)
                Show(graphic, i == index, duration);
    }

    protected override void Start()
    {
        if (autoPlay)
            Play();
    }

    static void Show(Graphic graphic, bool isShown, float duration)
    {
        // An earlier fade has to go first, or its completion could still switch the object to the
        // state that fade was started for.
        Tweens.Kill(graphic);
        if (duration > 0)
        {
            if (isShown)
                graphic.SceneObject.SetActive(true);
            graphic.TweenFade(isShown ? 1 : 0, duration).OnComplete(() => graphic.SceneObject.SetActive(isShown));
            return;
        }
        graphic.Color = graphic.Color.WithAlpha(isShown ? 1 : 0);
        graphic.SceneObject.SetActive(isShown);
    }

    IEnumerator ShowInTurn()
    {
        ShowTransitionGroup(currentIndex, 0);
        for (float time = 0; ; time += Clock.Delta)
        {
            // A delayTime of 0 or less keeps the first group on show, and the length check keeps
            // the remainder below from dividing by zero.
            if (delayTime > 0 && time >= delayTime && transitionGroups.Length > 0)
            {
                currentIndex = (currentIndex + 1) % transitionGroups.Length;
                ShowTransitionGroup(currentIndex, durationTime);
                // The wait counts from the start of the fade: with 3 and 0.3 seconds, a group
                // stands fully shown for about 2.7.
                time = 0;
            }
            yield return null;
        }
    }
}
