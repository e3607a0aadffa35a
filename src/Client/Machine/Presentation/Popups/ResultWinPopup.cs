/*
 * Counts a sum up from 0 and closes through OnConfirm, which the confirm button and the auto-close
 * timer share. Initialize stores the sum before it starts the count. With autoCounting off,
 * Counting must be called after Initialize, because it reads the stored sum.
 */
namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>Tells what a feature has won in all.</summary>
public class ResultWinPopup : FeaturePopup
{
    /// <summary>Counts up as soon as it opens; otherwise somebody else calls <see cref="Counting"/>.</summary>
    public bool autoCounting = true;
    public float countingDuration = 0.416666f;
    public Text coinsText;
    public Button? share;
    public Button? confirm;
    public SoundPlayer? beginSound;

    protected bool isClosing;
    protected Action? onShare;
    protected long coins;

    /// <param name="onShare">Without it there is no share button.</param>
    public virtual void Initialize(long coins, bool enableAutoClose, Action? onShare)
    {
        Initialize(enableAutoClose, false);
        (this.coins, this.onShare, isClosing) = (coins, onShare, false);
        // Without this, a popup that is initialized again would hold its handlers twice.
        Unbind();
        share.OrNull()?.SceneObject.SetActive(onShare is not null);
        share.OrNull()?.clicked.Add(OnShare);
        confirm.OrNull()?.clicked.Add(OnConfirm);
        beginSound.OrNull()?.Play();
        coinsText.SetNumber(0, true);
        if (autoCounting)
            Counting(countingDuration);
    }

    public virtual void Counting(float duration) => coinsText.SetNumber(coins, true, duration, Ease.Linear);

    public override void Close()
    {
        isClosing = true;
        Unbind();
        base.Close();
    }

    protected override void OnTimesUp() => OnConfirm();

    protected void OnConfirm()
    {
        // Puts the full sum in place, so that closing in the middle of the count doesn't leave a
        // partial one.
        coinsText.SetNumber(coins, true);
        if (!isClosing)
            Close();
    }

    protected void OnShare()
    {
        // Sharing doesn't close the popup by itself, and does nothing once closing has begun.
        if (!isClosing)
            onShare?.Invoke();
    }

    void Unbind()
    {
        share.OrNull()?.clicked.Remove(OnShare);
        confirm.OrNull()?.clicked.Remove(OnConfirm);
    }
}
