/*
 * Turns a click into onFinish or onFail, with an ad in between if the mode asks for one. Awake
 * hooks up OnButtonClick; a plain button finishes at once, while an ad reports back through
 * OnAdsStateChanged. Without a loaded ad the click fails at once.
 */
namespace Keltro.UI;

using Pelmora.Engine;

/// <summary>A button that shows an ad first, or just a button.</summary>
public class AdsRewardButton : Component
{
    const AdsPlacement Placement = AdsPlacement.RewardKey;

    public BoundEvent onFinish = new();
    public BoundEvent onFail = new();

    Button? button;

    public enum ButtonMode
    {
        AdsReward = 0,
        JustButton = 1,
    }

    public ButtonMode Mode { get; private set; }

    public bool Interactable { set => Button.Interactable = value; }

    /// <summary>An ad can be shown at once.</summary>
    public bool IsLoaded => AdsSystem.Instance.IsLoaded(Placement);

    /// <summary>
    /// Looked up at first use, so Interactable can be set even before Awake has run.
    /// </summary>
    Button Button => button ??= GetComponent<Button>()!;

    public void SetMode(ButtonMode mode) => Mode = mode;

    public void OnButtonClick()
    {
        if (Mode == ButtonMode.JustButton)
            onFinish.Invoke();
        else if (IsLoaded)
            AdsSystem.Instance.Show(Placement, OnAdsStateChanged);
        else
            onFail.Invoke();
    }

    protected override void Awake() => Button.clicked.Add(OnButtonClick);

    void OnAdsStateChanged(AdsPlacement placement, AdsState state)
    {
        // Other states raise neither event.
        if (state == AdsState.Completed)
            onFinish.Invoke();
        else if (state is AdsState.FailedToShow or AdsState.Skipped or AdsState.Unknown)
            onFail.Invoke();
    }
}
