/*
 * Base for a row of rewards with a collect button that fades in and out. Setup stores the rewards
 * and the event callback, and UpdateContent then hands the rewards to the collector. Animation
 * events go out through that callback, and OpenButton shows the button when it is given "reward".
 * Collect fades the button out and runs the collector.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>A row of rewards with the button that collects them.</summary>
public abstract class BaseDailyMissionRewardPanel : Component
{
    public float buttonFadeTime = 0.2f;
    public SimpleRewardItemCollector itemCollector;
    public Button collectButton;
    public CanvasGroup collectButtonGroup;
    public AnimatorParser collectAnimation;

    List<RewardInfo> rewardInfos = [];
    Action<string>? onAnimationEvent;

    public SimpleRewardItemCollector ItemCollector => itemCollector;

    public void Init() => itemCollector.Init();

    public void Setup(List<RewardInfo> rewardInfos, Action<string> onAnimationEvent)
    {
        this.rewardInfos = rewardInfos;
        this.onAnimationEvent = onAnimationEvent;
    }

    public virtual void Reset()
    {
        itemCollector.Reset();
        Hide(collectButton, collectButtonGroup);
    }

    public virtual bool CanBack() => !Popups.IsLoading() && collectButton.Interactable;

    public virtual void GoBack()
    {
        // Going back does just what a click does, and nothing while the button is off.
        if (collectButton.Interactable)
            collectButton.clicked.Invoke();
    }

    public virtual IEnumerator UpdateContent()
    {
        itemCollector.Setup(rewardInfos, SimpleRewardItemValueType.Simple, false);
        yield break;
    }

    public virtual void OpenButton(string name)
    {
        if (name == "reward")
            Fade(collectButton, collectButtonGroup, true);
    }

    public IEnumerator Collect()
    {
        Fade(collectButton, collectButtonGroup, false);
        collectAnimation.SetTrigger();
        yield return itemCollector.CollectRoutine();
    }

    public virtual IEnumerator Release()
    {
        yield break;
    }

    public void OnAnimationEvent(string name) => onAnimationEvent?.Invoke(name);

    /// <summary>
    /// Hides at once, without a fade, and leaves the object inactive, which is why Fade activates
    /// it again.
    /// </summary>
    protected static void Hide(Button button, CanvasGroup group)
    {
        button.Interactable = false;
        button.SceneObject.SetActive(false);
        group.alpha = 0;
    }

    protected void Fade(Button button, CanvasGroup group, bool isOn)
    {
        // Changes at once rather than after the fade, so that a button fading out takes no second
        // click.
        button.Interactable = isOn;
        if (isOn)
            button.SceneObject.SetActive(true);
        // A fade still running on the group would compete with the new one for the same alpha.
        Tweens.Kill(group);
        group.TweenFade(isOn ? 1 : 0, buttonFadeTime);
    }
}
