namespace SlotGame.Machine.S1052;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Announces a link, and has its board set up behind it.</summary>
public sealed class LinkStartPopup1052 : FeaturePopup
{
    public SoundPlayer openSound, transitionSound;
    public Text count, caption;

    Action? OnLinkTransition;

    public void Initialize(Action onLinkTranstion, bool enableAutoClose, bool useVibrate)
    {
        openSound.Play();
        OnLinkTransition = onLinkTranstion;
        Initialize(enableAutoClose, useVibrate);
    }

    /// <summary>A grid that is full from the start gets no spins.</summary>
    public void Announce(int spins, int fullGridCells)
    {
        count.Content = $"{(fullGridCells > 0 ? fullGridCells : spins)}";
        caption.Content = fullGridCells > 0 ? "MEDALS! A FULL GRID PAYS AT ONCE" : "SPINS! EVERY MEDAL STAYS AND PAYS";
    }

    public void OnTranstion()
    {
        transitionSound.Play();
        OnLinkTransition?.Invoke();
        OnLinkTransition = null;
    }

    public override void Close()
    {
        if (OnLinkTransition is not null)
            OnTranstion();
        base.Close();
    }
}
