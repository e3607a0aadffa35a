namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Darkens a button that stays locked. The locks between the steps of a spin, and between free spins, are too short to show.</summary>
public sealed class LockShade : Component
{
    public Button button;
    public Image shade;
    public float strength = 0.55f;
    public float patience = 3;
    public float fadeTime = 0.3f;

    float lockedTime;

    /// <summary>For a button that can be useless without a lock, or locked for a moment only.</summary>
    public Func<bool>? IsUseless { get; set; }

    protected override void OnEnable() => lockedTime = 0;

    protected override void LateUpdate()
    {
        lockedTime = IsUseless?.Invoke() ?? !button.Interactable ? lockedTime + Clock.Delta : 0;
        shade.Color = shade.Color.WithAlpha(strength * Math.Clamp((lockedTime - patience) / fadeTime, 0, 1));
    }
}
