namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Celebrates a big win: its coins count up for as long as its jingle plays.</summary>
public class BigWinPopup : PopupBehaviour
{
    /// <summary>Seconds until the buttons can be pressed, so that nobody closes the popup with the press that stopped the reels.</summary>
    public float buttonActivationDelay = 1;
    public SetNumberPlayer coinsText;

    /// <summary>Seconds without a jingle.</summary>
    public float autoCloseTime = 8;
    public Button? share;
    public Button? confirm;

    /// <summary>Without a jingle.</summary>
    public SoundPlayer winSoundOrigin;

    /// <summary>Along with a jingle, and gone with it.</summary>
    public SoundPlayer winSoundNew;

    /// <summary>When the player doesn't wait for the end of a jingle.</summary>
    public SoundPlayer skipSound;

    protected Action? onShare;
    protected bool enableAutoClose;
    protected WinSoundInfo? winSoundInfo;

    SoundPlayer? winSound;
    float? textDurationOrigin;

    /// <summary>Seconds of the count-up.</summary>
    public float TextDuration => coinsText.duration;

    /// <param name="onShare">Without it there is no share button.</param>
    public void Initialize(long coins, bool enableAutoClose, Action? onShare, bool vibrate, WinSoundInfo? winSoundInfo)
    {
        (this.onShare, this.enableAutoClose, this.winSoundInfo) = (onShare, enableAutoClose, winSoundInfo);
        textDurationOrigin ??= coinsText.duration;
        share.OrNull()?.SceneObject.SetActive(onShare is not null);
        Unbind();
        CallLater(nameof(ActivateButtons), buttonActivationDelay);
        if (vibrate)
            this.Vibrate();

        float closeTime = winSoundInfo?.duration ?? autoCloseTime;
        winSound = winSoundInfo is null ? winSoundOrigin : winSoundNew;
        (coinsText.startValue, coinsText.endValue, coinsText.duration) = (0, coins, winSoundInfo?.duration ?? textDurationOrigin.Value);
        coinsText.Play();
        winSound.Play();
        if (enableAutoClose)
            StartRoutine(CloseAfter(closeTime));
    }

    /// <summary>The popup stays open.</summary>
    public void OnShare()
    {
        coinsText.Stop(false);
        onShare?.Invoke();
    }

    public virtual void OnConfirm() => End(false);

    public void End(bool fromAutoClose)
    {
        coinsText.Stop(false);
        if (winSoundInfo is not null)
        {
            winSound.OrNull()?.Stop();
            if (!fromAutoClose)
                skipSound.Play();
        }
        Close();
    }

    public override void Close()
    {
        StopAllRoutines();
        Unbind();
        base.Close();
    }

    void ActivateButtons()
    {
        share.OrNull()?.clicked.Add(OnShare);
        confirm.OrNull()?.clicked.Add(OnConfirm);
    }

    void Unbind()
    {
        CancelCalls(nameof(ActivateButtons));
        share.OrNull()?.clicked.Remove(OnShare);
        confirm.OrNull()?.clicked.Remove(OnConfirm);
    }

    IEnumerator CloseAfter(float seconds)
    {
        for (float time = 0; time < seconds; time += Clock.Delta)
            yield return null;
        End(true);
    }
}
