namespace SlotGame.Popup;

/// <summary>Lets the player choose between features; a player who does not choose gets the default.</summary>
public class ChoicePopup : FeaturePopup
{
    public int selectedIndex;

    Action<int>? onSelected;

    public void Initialize(Action<int>? onSelected, bool enableAutoClose, bool useVibrate)
    {
        this.onSelected = onSelected;
        Initialize(enableAutoClose, useVibrate);
    }

    public override void Close()
    {
        onSelected?.Invoke(selectedIndex);
        base.Close();
    }
}
