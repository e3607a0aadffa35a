/*
 * Plays a sound and closes by way of OnConfirm, which the confirm button and the auto-close timer
 * share.
 */
namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Ends free spins that won nothing.</summary>
public class ResultLosePopup : FeaturePopup
{
    public Button confirm;
    public SoundPlayer soundPlayer;

    bool isClosing;

    public void Initialize(long coins, bool enableAutoClose)
    {
        Initialize(enableAutoClose, false);
        isClosing = false;
        confirm.clicked.Remove(OnConfirm);
        confirm.clicked.Add(OnConfirm);
        soundPlayer.Play();
    }

    public override void Close()
    {
        // Set first, so that OnConfirm ignores a click or a time-up that comes once closing has
        // begun.
        isClosing = true;
        confirm.clicked.Remove(OnConfirm);
        base.Close();
    }

    protected override void OnTimesUp() => OnConfirm();

    void OnConfirm()
    {
        if (!isClosing)
            Close();
    }
}
