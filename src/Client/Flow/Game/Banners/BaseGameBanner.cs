namespace Keltro.Game;

using Keltro.Transition;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>A banner of the column beside the machine. It slides in and out, and leaves its place to the others when it has nothing to tell.</summary>
public abstract class BaseGameBanner : Component
{
    public RectTransform? content;

    /// <summary>Where the hidden content lies.</summary>
    public float contentHidePosX = -250;
    public float conentEaseDuration = 0.5f;
    public Ease contentShowEase = Ease.OutCubic;
    public Ease contentHideEase = Ease.InCubic;
    public TransformShaker? shaker;
    public SoundPlayer? normalSFX;
    public SoundPlayer? lockSFX;

    protected SlotMachine? slot;
    protected GameUI gameUI;
    protected TopUI topUI;
    float contentOriginPosX;

    /// <summary>It has joined the column or left it.</summary>
    public event Action<BaseGameBanner>? OnActiveChanged;

    /// <summary>It takes a place in the column.</summary>
    public bool IsActiveBanner { get; private set; }

    public virtual void Initialize(SlotMachine? slot, GameUI gameUI, TopUI topUI)
    {
        this.slot = slot;
        this.gameUI = gameUI;
        this.topUI = topUI;
        IsActiveBanner = true;
        if (content.Exists())
            contentOriginPosX = content.AnchoredPosition.X;
    }

    /// <summary>The banner has come into view.</summary>
    public virtual void BannerStarted()
    {
    }

    public virtual void Show(bool animation, Action? onComplete = null) => Slide(contentOriginPosX, contentShowEase, animation, onComplete);

    public void Hide(bool animation, Action? onComplete = null) => Slide(contentHidePosX, contentHideEase, animation, onComplete);

    /// <summary>Leaves the column.</summary>
    public void Deactivate(bool animation)
    {
        if (!IsActiveBanner)
            return;
        IsActiveBanner = false;
        if (animation)
            Hide(true, () => SceneObject.SetActive(false));
        else
            SceneObject.SetActive(false);
        OnActiveChanged?.Invoke(this);
    }

    /// <summary>Joins the column again.</summary>
    public void Reactivate(bool animation)
    {
        if (IsActiveBanner)
            return;
        IsActiveBanner = true;
        SceneObject.SetActive(true);
        if (animation)
            Show(true);
        OnActiveChanged?.Invoke(this);
    }

    public void Shake() => shaker.OrNull()?.Do();

    public void PlaySound(bool isLocked) => (isLocked ? lockSFX : normalSFX).OrNull()?.Play();

    void Slide(float x, Ease ease, bool animation, Action? onComplete)
    {
        if (!content.Exists())
        {
            onComplete?.Invoke();
            return;
        }
        Tweens.Kill(content);
        if (animation)
        {
            content.TweenAnchoredX(x, conentEaseDuration).SetEase(ease).OnComplete(() => onComplete?.Invoke());
            return;
        }
        content.AnchoredPosition = content.AnchoredPosition with { X = x };
        onComplete?.Invoke();
    }
}
