namespace Nibo.UI;

using Pelmora.Engine;

/// <summary>A ring that fills up, with something shining at its end.</summary>
public sealed class RadialGauge : Component
{
    const float FULL_ANGLE = -360;

    /// <summary>An animated change begins.</summary>
    public BoundEvent onValueChanged = new();
    public float gaugeDelay;
    public float gaugeDuration = 0.3f;
    public Ease gaugeEase = Ease.Linear;
    public Image gaugeImage;

    /// <summary>Turned so that it lies at the end of the filling.</summary>
    public RectTransform? endEffect;
    public Particles? endParticle;

    public float Progress => gaugeImage.FillAmount;

    public float GaugeDelay { get => gaugeDelay; set => gaugeDelay = value; }

    public float GaugeDuration { get => gaugeDuration; set => gaugeDuration = value; }

    /// <summary>Going to 0 is never animated. What is shown already, or below 0, changes nothing and calls nobody.</summary>
    public void SetProgress(float value, bool animation, Action? onComplete = null)
    {
        Tweens.Kill(gaugeImage);
        if (value < 0 || value > 0 && value == Progress)
            return;
        if (value > 0 && animation)
        {
            onValueChanged.Invoke();
            Tween tween = gaugeImage.TweenFill(value, gaugeDuration).SetDelay(gaugeDelay).SetEase(gaugeEase).OnUpdate(SetEndEffect);
            if (onComplete is not null)
                tween.OnComplete(onComplete);
            return;
        }
        gaugeImage.FillAmount = value;
        SetEndEffect();
    }

    public void SetEndEffect()
    {
        if (endEffect.Exists())
            endEffect.LocalEuler = endEffect.LocalEuler with { Z = Progress * FULL_ANGLE };
    }

    protected override void Awake()
    {
        if (!endParticle.Exists())
            return;
        endParticle.SceneObject.SetActive(false);
        endParticle.duration = gaugeDuration;
    }
}
