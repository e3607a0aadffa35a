/*
 * Turns the wheel to a multiplier already decided, then carries it to the other tiles. ResultWheel
 * calls OnPlay first and OnResult after it, once the object is active. OnPlay waits on two flags:
 * isReadySpin, raised by an animator call, and isSpinning, cleared when the wheel has stopped.
 * OnResult takes its trails from a pool and switches the object off at the end.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Spins to the offer's multiplier, and sends that to every other tile of the offer.</summary>
public sealed class Wheel1055 : Component
{
    const string TRIGGER_CLOSE = "Close";
    /// <summary>
    /// An offer has at most four tiles and the wheel itself gets no trail, so no more than three
    /// are in use at once.
    /// </summary>
    const int TrailCount = 5;

    public Wheel wheel;
    [Plays(TRIGGER_CLOSE, Calls = [nameof(OnReadyToSpin)])] public Animator anim;

    /// <summary>The multipliers of the wheel's items.</summary>
    public int[] multiOrders = [];

    public WheelWin1055 wheelWinTemplate;
    public SceneObject winRoot;
    public float spinDuration = 1.2f;
    public float spinSpeed = 1;
    public float resultDuration = 1;
    public float wheelUpgradeTime = 1.1f;
    public SoundPlayer wheelOpenSound;
    public SoundPlayer wheelSpinSound;
    public SoundPlayer WheelShowSound;

    SceneObjectPool<WheelWin1055> wheelWinOP = null!;
    bool isReadySpin;
    bool isSpinning;

    /// <summary>
    /// With items 2, 3, 5 a multiplier of 5 gives index 2. One that isn't listed gives -1, which is
    /// raised to 0, so the wheel still stops on its first item.
    /// </summary>
    public int GetStopIndex(int multiValue) => Math.Max(0, Array.IndexOf(multiOrders, multiValue));

    public IEnumerator OnPlay(int multiValue)
    {
        // Lowered before waiting, or the call from an earlier opening would start the spin too
        // soon.
        isReadySpin = false;
        while (!isReadySpin)
            yield return null;
        StartSpin();
        yield return Wait.Seconds(spinDuration);
        // StartSpin has raised isSpinning before this, so the callback's false is the last word
        // and ends the loop below.
        wheel.Stop(GetStopIndex(multiValue), () => isSpinning = false);
        while (isSpinning)
            yield return null;
        anim.SetTrigger("Stopped");
        yield return Wait.Seconds(resultDuration);
    }

    public IEnumerator OnResult(List<TopDollar1055> rewards, int mul, Action<TopDollar1055> onUpgrade)
    {
        List<WheelWin1055> trails = [];
        foreach (TopDollar1055 tile in rewards.Where(tile => tile.TopDollarKind != TopDollar1055.Kind.Wheel))
        {
            WheelWin1055 trail = wheelWinOP.Get();
            trail.Transform.SetParent(winRoot.Transform, false);
            trail.Transform.LocalScale = Vector3.One;
            trail.Active(mul, tile);
            trails.Add(trail);
        }
        // The trails set out together, once all have their target.
        trails.ForEach(trail => trail.OnPlay());
        anim.SetTrigger(TRIGGER_CLOSE);
        yield return Wait.Seconds(wheelUpgradeTime);
        foreach (WheelWin1055 trail in trails)
        {
            // The target is read before the trail goes back to the pool, where it may be handed
            // out again.
            onUpgrade(trail.TargetDollar);
            wheelWinOP.Return(trail);
        }
        SceneObject.SetActive(false);
    }

    public void OnReadyToSpin() => isReadySpin = true;

    public void OnSoundIntro() => wheelOpenSound.Play();

    protected override void Awake() => wheelWinOP = wheelWinTemplate.PoolOfCopies(winRoot, TrailCount);

    void StartSpin()
    {
        isSpinning = true;
        WheelShowSound.Play();
        wheelSpinSound.Play();
        wheel.Spin(spinSpeed);
    }
}
