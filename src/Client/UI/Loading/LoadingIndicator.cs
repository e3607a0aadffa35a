namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>A spinner over a panel that fades in. Whoever waits for something borrows one.</summary>
public sealed class LoadingIndicator : BaseLoadingIndicator
{
    const string ROOT_NAME = "SingletonObjects";
    const string TemplateName = "LoadingIndicator";
    const float IconFadeDuration = 0.1f;

    static SceneObjectPool<LoadingIndicator>? pool;

    public Image icon;

    /// <summary>Short waits don't show the spinner at all.</summary>
    public float iconDelay = 0.6f;
    public CanvasGroup canvasGroup;
    public Properties defaultProperteis = new();

    Properties? overridedProperties;
    bool autoReturn = true;
    bool isActvie;

    static LoadingIndicator() => World.Beginning += () => pool = null;

    public override bool IsActive => isActvie;

    Properties CurrentProperteis => overridedProperties ?? defaultProperteis;

    /// <summary>Makes the first ones, so that none has to be made in a hurry.</summary>
    public static void Initialize()
    {
        LoadingIndicator template = BuiltIn.Load<LoadingIndicator>(TemplateName)
            ?? throw new InvalidOperationException($"The program comes without its {TemplateName}");
        SceneObject root = SceneObject.Find(ROOT_NAME) ?? new SceneObject(ROOT_NAME);
        root.KeepAcrossScenes();
        pool = template.CreatePool("LoadingIndicatorPool", root.Transform, 2, autoPooling: true, autoActivating: true);
    }

    /// <param name="autoReturn">It goes back by itself when it is hidden.</param>
    public static LoadingIndicator Get(Transform? parent = null, bool autoReturn = true)
    {
        if (pool is null)
            Initialize();
        LoadingIndicator indicator = pool!.Get();
        if (parent is not null)
            indicator.SetParent(parent);
        indicator.autoReturn = autoReturn;
        return indicator;
    }

    /// <summary>Also while it shows: whoever gets it next finds it as new.</summary>
    public static void Return(LoadingIndicator indicator)
    {
        indicator.Reset();
        pool?.Return(indicator);
    }

    /// <summary>Gives it back, if it is still there, and forgets it.</summary>
    public static void Return(ref LoadingIndicator? indicator)
    {
        if (indicator.Exists())
            Return(indicator);
        indicator = null;
    }

    /// <summary>Sets how it comes and goes until it is returned.</summary>
    public void SetProperteis(float showDuration, Ease showEase, float hideDuration, Ease hideEase) =>
        overridedProperties = new Properties { showDuration = showDuration, showEase = showEase, hideDuration = hideDuration, hideEase = hideEase };

    public override BaseLoadingIndicator Show(bool blocksRaycast)
    {
        SceneObject.SetActive(true);
        isActvie = true;
        canvasGroup.blocksTouches = blocksRaycast;
        Tweens.Kill(canvasGroup);
        canvasGroup.TweenFade(1, CurrentProperteis.showDuration).SetEase(CurrentProperteis.showEase);
        Tweens.Kill(icon);
        icon.TweenColor(Color.White, IconFadeDuration).SetDelay(icon.Color.A == 0 ? iconDelay : 0);
        return this;
    }

    public override void Hide(Action? onComplete = null)
    {
        isActvie = false;
        Tweens.Kill(icon);
        Tweens.Kill(canvasGroup);
        canvasGroup.TweenFade(0, CurrentProperteis.hideDuration).SetEase(CurrentProperteis.hideEase).OnComplete(() =>
        {
            icon.Color = icon.Color.WithAlpha(0);
            if (autoReturn)
                Return(this);
            else
                SceneObject.SetActive(false);
            onComplete?.Invoke();
        });
    }

    protected override void Awake() => Reset();

    void Reset()
    {
        isActvie = false;
        overridedProperties = null;
        Tweens.Kill(icon);
        Tweens.Kill(canvasGroup);
        canvasGroup.alpha = 0;
        icon.Color = Color.White.WithAlpha(0);
    }

    /// <summary>How it comes and goes.</summary>
    [AuthoredRecord]
    public sealed class Properties
    {
        public float showDuration = 0.25f;
        public Ease showEase = Ease.InCubic;
        public float hideDuration = 0.2f;
        public Ease hideEase = Ease.OutCubic;
    }
}
