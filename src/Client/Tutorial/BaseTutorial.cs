namespace Keltro.Tutorial;

using System.Collections;
using Pelmora.Engine;

/// <summary>
/// A chapter: panels that explain one thing each, shown step by step. A step ends when the player goes on, which the
/// buttons of its panel tell through <see cref="NextStep"/>.
/// </summary>
public abstract class BaseTutorial : Component
{
    /// <summary>The panels in the order of their steps.</summary>
    public List<SceneObject> stepList = [];

    /// <summary>Seconds that a panel takes to fade out.</summary>
    public float hideDuration = 0.2f;

    protected SceneObject background;
    List<CanvasGroup> stepCanvasGroupList = [];
    Action? onComplete;
    bool nextStep;
    bool isStepSkipped;

    /// <param name="background">What keeps touches from the game below.</param>
    public void Init(SceneObject background) => this.background = background;

    public void Play(Action? onComplete)
    {
        this.onComplete = onComplete;
        StartRoutine(PlayRoutine());
    }

    /// <summary>The player goes on. Before the step is ready to be left this does nothing.</summary>
    public void NextStep() => nextStep = true;

    public void HideAll() => HideAll(0);

    public void HideAll(float duration)
    {
        foreach (CanvasGroup group in stepCanvasGroupList)
        {
            if (!group.SceneObject.ActiveSelf)
                continue;
            Tweens.Kill(group.SceneObject);
            if (duration > 0)
                group.TweenFade(0, duration).OnComplete(() => group.SceneObject.SetActive(false));
            else
                group.SceneObject.SetActive(false);
            SetInteractable(group, true);
        }
    }

    /// <summary>Shows one panel alone; false when there is none for that step.</summary>
    public bool Show(int index)
    {
        HideAll(0);
        if (GetStep(index) is not { } step)
            return false;
        stepCanvasGroupList[index].alpha = 1;
        step.SetActive(true);
        return true;
    }

    public SceneObject? GetStep(int index) => stepList.ElementAtOrDefault(index);

    public void SetInteractable(int index, bool value)
    {
        if (stepCanvasGroupList.ElementAtOrDefault(index) is { } group)
            SetInteractable(group, value);
    }

    public void SetInteractable(CanvasGroup canvasGroup, bool value) => canvasGroup.interactable = canvasGroup.blocksTouches = value;

    public void SetInteractableAll(bool value)
    {
        foreach (CanvasGroup group in stepCanvasGroupList)
            SetInteractable(group, value);
    }

    public void SetActiveBackground(bool isOn) => background.SetActive(isOn);

    public void SendGameLogForStep(int stepID) => KeltroGameLog.Quenlo.TutorialStep(stepID);

    public void SendGameLogForSeaStep(int stepID) => KeltroGameLog.Quenlo.TutorialSeaStep(stepID);

    protected override void Awake()
    {
        stepCanvasGroupList = [.. stepList.Select(step => step.GetOrAddComponent<CanvasGroup>())];
        HideAll();
    }

    protected abstract IEnumerator PlaySteps();

    /// <summary>Lets the step that is being prepared end by itself, when there is nothing in it for the player to do.</summary>
    protected void SkipStep() => isStepSkipped = true;

    /// <param name="step">Shows the step. Only when it has ended can the player go on.</param>
    /// <param name="execute">Follows when the player has gone on.</param>
    protected IEnumerator PlayStep(IEnumerator step, Action? execute = null, bool hideChapter = true)
    {
        isStepSkipped = false;
        yield return step;
        nextStep = isStepSkipped;
        while (!nextStep)
            yield return null;
        if (hideChapter)
        {
            HideAll(hideDuration);
            yield return Wait.Seconds(hideDuration);
        }
        execute?.Invoke();
    }

    /// <summary>A chapter that breaks off counts as played, or the player would be locked in with it.</summary>
    IEnumerator PlayRoutine()
    {
        yield return StartRoutine(PlaySteps());
        onComplete?.Invoke();
    }
}
