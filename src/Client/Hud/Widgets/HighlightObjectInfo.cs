namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>How an object and its copy change places.</summary>
public enum HighlightVisibleType
{
    Active = 0,

    /// <summary>The object keeps its place unseen, and the copy fades.</summary>
    Alpha = 1,
}

/// <summary>An object that a <see cref="HighlightPanel"/> shows above itself, as a copy that can't be touched.</summary>
public class HighlightObjectInfo(RectTransform originTransform, HighlightVisibleType visibleType, bool initialActive)
{
    const float FadeDuration = 0.3f;

    CanvasGroup? originCanvasGroup;
    CanvasGroup? clonedCanvasGroup;

    public RectTransform originTransform { get; } = originTransform;

    public HighlightVisibleType visibleType { get; } = visibleType;

    /// <summary>Whether the copy shows from the start.</summary>
    public bool initialActive { get; } = initialActive;

    public RectTransform? clonedTransform { get; private set; }

    public void Clone(Transform parent)
    {
        if (clonedTransform.Exists())
            return;
        if (visibleType == HighlightVisibleType.Alpha)
            originCanvasGroup = originTransform.SceneObject.GetOrAddComponent<CanvasGroup>();
        clonedTransform = originTransform.CopyObject(parent);
        clonedTransform.Position = Vector3.Zero;
        clonedCanvasGroup = clonedTransform.SceneObject.GetOrAddComponent<CanvasGroup>();
        clonedCanvasGroup.interactable = clonedCanvasGroup.blocksTouches = false;
    }

    /// <param name="keepFade">Lets the copy be seen until it has faded out.</param>
    public void SetCloneActive(bool isOn, bool keepFade)
    {
        if (visibleType == HighlightVisibleType.Active)
        {
            originTransform.OrNull()?.SceneObject.SetActive(!isOn);
            clonedTransform.OrNull()?.SceneObject.SetActive(isOn);
        }
        else if (visibleType == HighlightVisibleType.Alpha)
        {
            if (originCanvasGroup.Exists())
            {
                originCanvasGroup.alpha = isOn ? 0 : 1;
                originCanvasGroup.interactable = originCanvasGroup.blocksTouches = !isOn;
            }
            Fade(isOn, keepFade);
        }
    }

    public void Dispose()
    {
        clonedTransform.OrNull()?.SceneObject.Destroy();
        clonedTransform = null;
    }

    void Fade(bool isOn, bool keepFade)
    {
        // A copy that has never been seen has nothing to fade from.
        if (!clonedCanvasGroup.Exists() || (!isOn && !clonedCanvasGroup.SceneObject.ActiveSelf))
            return;
        CanvasGroup group = clonedCanvasGroup;
        Tweens.Kill(group);
        group.alpha = isOn ? 0 : 1;
        Tween fade = group.TweenFade(isOn ? 1 : 0, FadeDuration);
        if (keepFade)
            fade.OnUpdate(() => group.SceneObject.SetActive(group.alpha > 0));
        else
            group.SceneObject.SetActive(isOn);
    }
}
