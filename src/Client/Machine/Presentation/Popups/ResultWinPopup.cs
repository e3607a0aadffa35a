namespace SlotGame.Popup;

/// <summary>Tells what a feature has won in all.</summary>
public class ResultWinPopup : FeaturePopup
{
    public virtual void Initialize(long coins, bool enableAutoClose, Action? onShare) => Initialize(enableAutoClose, false);
}
