namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Darkens the reels behind a feature or a win.</summary>
public class DimPanel : Component
{
    public float showDuration = 0.15f;
    public Ease showEase = Ease.Linear;
    public float hideDuration = 0.15f;
    public Ease hideEase = Ease.Linear;

    /// <summary>What darkens, each as far as it was authored.</summary>
    public SpriteRenderer[] targetList = [];

    readonly Dictionary<SpriteRenderer, float> defaultAlphaDic = [];

    /// <summary>How many pictures the panel fades; a panel without any is not used.</summary>
    public int GetCount() => targetList.Length;

    public void Show() => Show(showDuration);

    public void Show(float duration)
    {
        SetUp();
        foreach (SpriteRenderer target in targetList)
        {
            target.SceneObject.SetActive(true);
            Tweens.Kill(target);
            target.TweenFade(defaultAlphaDic[target], duration).SetEase(showEase);
        }
    }

    public void Hide() => Hide(hideDuration);

    public void Hide(float duration)
    {
        SetUp();
        foreach (SpriteRenderer target in targetList)
        {
            Tweens.Kill(target);
            target.TweenFade(0, duration).SetEase(hideEase).OnComplete(() => SwitchOff(target));
        }
    }

    protected override void Awake() => SetUp();

    /// <summary>A panel that sleeps may be asked to show before it wakes.</summary>
    void SetUp()
    {
        if (defaultAlphaDic.Count > 0)
            return;
        foreach (SpriteRenderer target in targetList)
        {
            defaultAlphaDic[target] = target.Color.A;
            target.Color = target.Color.WithAlpha(0);
            target.SceneObject.SetActive(false);
        }
    }

    /// <summary>The panel's own object stays.</summary>
    void SwitchOff(SpriteRenderer target)
    {
        if (target.SceneObject != SceneObject)
            target.SceneObject.SetActive(false);
    }
}
