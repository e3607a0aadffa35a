namespace SlotGame.Popup;

/// <summary>Ends free spins that won nothing.</summary>
public class ResultLosePopup : FeaturePopup
{
    public void Initialize(long coins, bool enableAutoClose) => Initialize(enableAutoClose, false);
}
