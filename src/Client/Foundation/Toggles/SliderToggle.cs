namespace SlotGame;

using Pelmora.Engine;

/// <summary>A switch drawn as a slider: a press anywhere on it throws it over.</summary>
public sealed class SliderToggle : Component, IPointerDown
{
    public Ease ease = Ease.OutCubic;
    public float duration = 0.245f;
    public BoundEvent<bool> OnValueChanged = new();
    Slider? slider;

    /// <summary>Setting it changes neither the look nor tells anybody.</summary>
    public bool IsOn { get; set; }

    /// <summary>Only shows the state; it takes no touches itself.</summary>
    public Slider? Slider
    {
        get
        {
            if (slider is null && GetComponent<Slider>() is { } found)
            {
                slider = found;
                slider.Interactable = false;
            }
            return slider;
        }
    }

    public void UpdateValue(bool isOn, bool animation, bool ignoreEvent)
    {
        IsOn = isOn;
        if (!ignoreEvent)
            OnValueChanged.Invoke(isOn);
        if (Slider is not { } shown)
            return;
        float end = IsOn ? shown.MaxValue : 0;
        Tweens.Kill(shown);
        if (animation)
            shown.TweenValue(end, duration).SetEase(ease);
        else
            shown.Value = end;
    }

    public void OnPointerDown(PointerEvent e) => UpdateValue(!IsOn, true, false);

    protected override void Awake() => _ = Slider;
}
