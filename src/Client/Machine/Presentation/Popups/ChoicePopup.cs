namespace SlotGame.Popup;

using Pelmora.Engine;

/// <summary>
/// Lets the player choose between features; one who doesn't choose gets the default. Somebody has to listen for the choice, show
/// it, and then close the popup.
/// </summary>
public class ChoicePopup : FeaturePopup
{
    public BoundEvent<(Button[] choices, int selectedIndex)> onChoiceReady = new();
    public BoundEvent<(Button choice, int index)> onChoiceClicked = new();

    [Authored(Min = 1)] public Button[] choices = [];

    /// <summary>What a player gets who doesn't choose, then what was chosen.</summary>
    public int selectedIndex;

    Action<int>? onSelected;
    bool isClicked;

    /// <param name="onSelected">Told the choice when the popup closes.</param>
    public void Initialize(Action<int>? onSelected, bool enableAutoClose, bool useVibrate)
    {
        Initialize(enableAutoClose, useVibrate);
        this.onSelected = onSelected;
        isClicked = false;
        for (int i = 0; i < choices.Length; i++)
        {
            int index = i;
            choices[i].clicked.RemoveAll();
            choices[i].clicked.Add(() => Choose(index));
        }
        onChoiceReady.Invoke((choices, selectedIndex));
    }

    public override void Close()
    {
        Action<int>? report = onSelected;
        onSelected = null;
        foreach (Button choice in choices)
            choice.clicked.RemoveAll();
        report?.Invoke(selectedIndex);
        base.Close();
    }

    protected override void OnTimesUp() => choices[selectedIndex].clicked.Invoke();

    void Choose(int index)
    {
        if (isClicked)
            return;
        isClicked = true;
        selectedIndex = index;
        onChoiceClicked.Invoke((choices[index], index));
    }
}
