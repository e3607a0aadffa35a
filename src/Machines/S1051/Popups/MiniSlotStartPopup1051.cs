namespace SlotGame.Machine.S1051;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Announces the mini slots. The machine goes on as soon as it begins to close.</summary>
public sealed class MiniSlotStartPopup1051 : FeaturePopup
{
    public Button button;
    public Text countText;

    /// <summary>For one mini slot, two, and so on.</summary>
    public SoundPlayer[] beginSoundArr = [];

    SlotMachine1051? slotMachine;

    public void Open(SlotMachine1051 slotMachine, int miniSlotCount, bool enableAutoClose, bool useVibrate)
    {
        this.slotMachine = slotMachine;
        slotMachine.isPopupClose = false;
        countText.Content = $"{miniSlotCount}";
        Initialize(enableAutoClose, useVibrate);
        PlayBeginSound(miniSlotCount);
    }

    public override void Close()
    {
        base.Close();
        slotMachine?.isPopupClose = true;
    }

    public void PlayBeginSound(int miniSlotCount) => beginSoundArr.ElementAtOrDefault(miniSlotCount - 1)?.Play();

    protected override void Awake() => button.clicked.Add(Close);
}
