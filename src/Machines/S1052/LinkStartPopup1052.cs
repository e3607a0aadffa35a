namespace SlotGame.Machine.S1052;

using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Announces a link, and has its board set up behind it.</summary>
public sealed class LinkStartPopup1052 : FeaturePopup
{
    public SoundPlayer openSound, transitionSound;

    Action? OnLinkTransition;

    public void Initialize(Action onLinkTranstion, bool enableAutoClose, bool useVibrate)
    {
        openSound.Play();
        OnLinkTransition = onLinkTranstion;
        Initialize(enableAutoClose, useVibrate);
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
