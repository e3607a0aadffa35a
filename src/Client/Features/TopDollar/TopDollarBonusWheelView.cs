/*
 * Spins the wheel to a given multiplier and then hands it to the other cards. OnPlay waits until
 * the opening animation calls OnReadyToSpin, spins for a set time and stops at the index found in
 * multiOrders. OnResult then sends one win to each card that isn't a wheel, reports the cards for
 * their upgrade and hides the view.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>The wheel, which stops on the server's multiplier and sends it to the other cards of the offer.</summary>
public class TopDollarBonusWheelView : Component
{
    const int WinsAtFirst = 5;

    public Wheel wheel;
    [Plays("Close", Calls = [nameof(OnReadyToSpin)])] public Animator anim;
    /// <summary>
    /// The multiplier at each stop of the wheel, in the order of the stop indexes.
    /// </summary>
    public int[] multiOrders = [];
    public TopDollarBonusWheelWin winRef;
    public RectTransform winRoot;
    public float spinDuration = 1.2f;
    public float spinSpeed = 0.8f;
    public float resultDuration = 0.8f;
    public float wheelUpgradeTime = 0.9f;
    public SoundPlayer wheelOpenSound;
    public SoundPlayer wheelSpinSound;
    public SoundPlayer WheelShowSound;

    /// <summary>
    /// Created at the first OnResult and kept for later ones.
    /// </summary>
    SceneObjectPool<TopDollarBonusWheelWin>? wheelWinOP;
    bool isReadySpin;
    bool isSpinning;

    /// <summary>
    /// With orders 2, 5, 3 a value of 3 gives index 2. A value that isn't there gives -1 from
    /// FindIndex, raised to 0.
    /// </summary>
    public int GetStopIndex(long multiValue) => Math.Max(0, Array.FindIndex(multiOrders, order => order == multiValue));

    public IEnumerator OnPlay(long multiValue)
    {
        // Cleared first, so that a signal from an earlier showing doesn't start the spin.
        isReadySpin = false;
        yield return Wait.Until(() => isReadySpin);
        StartSpin();
        yield return Wait.Seconds(spinDuration);
        // The callback comes when the wheel has stopped; StartSpin has set isSpinning, so the next
        // wait lasts until then.
        wheel.Stop(GetStopIndex(multiValue), () => isSpinning = false);
        yield return Wait.While(() => isSpinning);
        yield return Wait.Seconds(resultDuration);
    }

    public void StartSpin()
    {
        isSpinning = true;
        WheelShowSound.Play();
        wheelSpinSound.Play();
        wheel.Spin(spinSpeed);
    }

    public IEnumerator OnResult(List<TopDollarBonusItem> rewards, long mul, Action<TopDollarBonusItem>? onUpgrade)
    {
        wheelWinOP ??= winRef.CreatePool("wins", winRoot, WinsAtFirst, autoPooling: true, autoActivating: true);
        List<TopDollarBonusWheelWin> wins = [];
        foreach (TopDollarBonusItem card in rewards.Where(card => card.kind != TopDollarBonusItem.Kind.Wheel))
        {
            TopDollarBonusWheelWin win = wheelWinOP.Get();
            win.Transform.SetParent(winRoot, false);
            win.Transform.LocalScale = Vector3.One;
            // Sets the target first, because OnPlay reads its kind.
            win.Active(mul, card);
            win.OnPlay();
            wins.Add(win);
        }
        anim.SetTrigger("Close");
        // Gives the wins time to reach their cards before the upgrades are reported.
        yield return Wait.Seconds(wheelUpgradeTime);
        foreach (TopDollarBonusWheelWin win in wins)
        {
            // The target is read before the win goes back to the pool, where it can be taken for
            // another card.
            onUpgrade?.Invoke(win.TargetDollar!);
            wheelWinOP.Return(win);
        }
        SceneObject.SetActive(false);
    }

    public void OnReadyToSpin() => isReadySpin = true;

    public void OnSoundIntro() => wheelOpenSound.Play();
}
