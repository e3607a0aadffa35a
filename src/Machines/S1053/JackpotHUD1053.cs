/*
 * Plays a hit on the plate of one grade together with the shared background, and passes a new
 * jackpot amount on to the list and the listeners.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

public sealed class JackpotHUD1053 : Component
{
    /// <summary>By grade.</summary>
    public Animator[] animators = [];

    [Plays("Hit")]
    public Animator backgroundAnimator;

    public SlotMachine1053 slotMachine;

    public void Hit(int jackpotGrade)
    {
        animators[jackpotGrade].Fire("Hit");
        backgroundAnimator.Fire("Hit");
    }

    public void ResetJackpotUnit(long jackpotCoins, int jackpotIndex)
    {
        List<long> shown = slotMachine.Info.GetSuggestJackpotCoins();
        // An index past the end changes no entry of the list, yet the event below is still raised.
        if (jackpotIndex < shown.Count)
            shown[jackpotIndex] = jackpotCoins;
        slotMachine.OnChangeJackpotCoins.Invoke((jackpotIndex, jackpotCoins, false));
    }
}
