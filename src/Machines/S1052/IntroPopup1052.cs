namespace SlotGame.Machine.S1052;

using SlotGame.Popup;

/// <summary>Tells a player who enters the base game what the medals do.</summary>
public sealed class IntroPopup1052 : FeaturePopup
{
    public void Initialize(bool isAuto, bool enableAutoClose, bool useVibrate) => Initialize(enableAutoClose, useVibrate);
}
