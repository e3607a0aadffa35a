/*
 * Plays the opening effect for the pass that was bought, and delays the actual closing until the
 * matching closing effect has ended. Open picks one animation pair by product and keeps it for
 * CloseRoutine, so both effects belong to the same pass. The caller's callback is only stored by
 * Open; OnSuperVaultAnimEnd passes it on.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Celebrates the pass that was just bought.</summary>
public class MissionPassPurchaseCompletePopup : InstantMessagePopup
{
    public MissionPassPurchaseCompleteAnimPair missionPassPurchaseCompleteAnimPair = new();
    public MissionPassPurchaseCompleteAnimPair boostPassPurchaseCompleteAnimPair = new();
    public MissionPassPurchaseCompleteAnimPair superPass20PurchaseCompleteAnimPair = new();

    Action? onSuperVaultAnimEnd;
    MissionPassPurchaseCompleteAnimPair? currentAnimPair;

    public void Open(MissionPassProductType purchasedProduct, Action? onSuperVaultAnimEnd)
    {
        this.onSuperVaultAnimEnd = onSuperVaultAnimEnd;
        Open("", null);
        // A product without a pair, such as FreePass, leaves null here; the popup then opens and
        // closes without effects.
        currentAnimPair = purchasedProduct switch
        {
            MissionPassProductType.SuperPass => superPass20PurchaseCompleteAnimPair,
            MissionPassProductType.BoostPass => boostPassPurchaseCompleteAnimPair,
            MissionPassProductType.MissionPass => missionPassPurchaseCompleteAnimPair,
            _ => null,
        };
        currentAnimPair?.openSound.OrNull()?.Play();
        currentAnimPair?.openAnimation.OrNull()?.SetTrigger();
    }

    public void OnSuperVaultAnimEnd() => onSuperVaultAnimEnd?.Invoke();

    /// <summary>
    /// The base class closes the popup only at the end of CloseRoutine, so that the closing
    /// animation is still seen.
    /// </summary>
    public override void Close()
    {
        Clear();
        StartRoutine(CloseRoutine());
    }

    IEnumerator CloseRoutine()
    {
        currentAnimPair?.closeSound.OrNull()?.Play();
        // Without a closing animation there is nothing to wait for, and the routine goes straight
        // on to the base Close.
        if (currentAnimPair?.closeAnimation.OrNull() is { } closing)
        {
            closing.SetTrigger();
            yield return closing.WaitForDuration(0);
        }
        base.Close();
    }
}

[AuthoredRecord]
public class MissionPassPurchaseCompleteAnimPair
{
    public AnimatorParser? openAnimation;
    public SoundPlayer? openSound;
    public AnimatorParser? closeAnimation;
    public SoundPlayer? closeSound;
}
