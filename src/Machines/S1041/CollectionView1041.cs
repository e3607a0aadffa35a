/*
 * Drives the bar animators of one reel and the animator of its counter. Awake wraps the three bar
 * fields in slots that remember whether their bar is on, so it has to run before the other bar
 * methods. A bar changes only through SetGoldbarActive, which turns the wanted state and the
 * choice of animation into one of four triggers. The counter's number is not kept here: it goes
 * straight to the animator.
 */
namespace SlotGame.Machine.S1041;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The gold bars of one reel, and the counter of its golden spins.</summary>
public sealed class CollectionView1041 : Component
{
    const string TRIGGER_GOLDBAR_ON = "on", TRIGGER_GOLDBAR_OFF = "off", TRIGGER_GOLDBAR_IDLE = "idle", TRIGGER_GOLDBAR_OFF_IDLE = "offIdle";
    const string TRIGGER_COUNTER_COUNT = "count", TRIGGER_COUNTER_OFF = "off";
    const string TRIGGER_COUNTER_IDLE_3 = "idle3", TRIGGER_COUNTER_IDLE_2 = "idle2", TRIGGER_COUNTER_IDLE_1 = "idle1", TRIGGER_COUNTER_IDLE_0 = "idle0";

    public Animator? goldbar1;
    public Animator? goldbar2;
    public Animator? goldbar3;

    [Plays(TRIGGER_COUNTER_COUNT, TRIGGER_COUNTER_OFF, TRIGGER_COUNTER_IDLE_3, TRIGGER_COUNTER_IDLE_2, TRIGGER_COUNTER_IDLE_1, TRIGGER_COUNTER_IDLE_0)]
    public Animator counter;

    GoldbarInfo[] goldbars = [];

    public void SetGoldbarActive(int index, bool isOn, bool animation, bool forceUpdate)
    {
        // An index out of range falls on the nearest slot: -1 means the first bar and 7 the third.
        GoldbarInfo slot = goldbars[Math.Clamp(index, 0, goldbars.Length - 1)];
        // An unchanged slot gets no trigger, so its clip does not start over; forceUpdate sends
        // the trigger regardless.
        if (slot.isOn == isOn && !forceUpdate)
            return;
        slot.isOn = isOn;
        slot.animator?.SetTrigger(isOn ? animation ? TRIGGER_GOLDBAR_ON : TRIGGER_GOLDBAR_IDLE : animation ? TRIGGER_GOLDBAR_OFF : TRIGGER_GOLDBAR_OFF_IDLE);
    }

    public void SetGoldbarsActiveAll(bool isOn, bool animation)
    {
        for (int i = 0; i < goldbars.Length; i++)
            SetGoldbarActive(i, isOn, animation, false);
    }

    public bool IsGoldbarActive(int index) => goldbars[Math.Clamp(index, 0, goldbars.Length - 1)].isOn;

    /// <summary>
    /// A slot without an animator is not counted, so a rack with goldbar3 left empty gives 2.
    /// </summary>
    public int GetGoldbarMaxCount() => goldbars.Count(slot => slot.animator is not null);

    public int GetGoldbarActiveCount() => goldbars.Count(slot => slot.isOn);

    public void SetCounter(long count, bool animation)
    {
        // Set before the return, because with animation this number alone makes the animator
        // change its clip.
        counter.SetInt(TRIGGER_COUNTER_COUNT, (int)count);
        if (animation)
            return;
        // Triggers still waiting are dropped first, so that none of them can override the idle
        // one. Counts outside 0 to 3 turn the counter off.
        counter.ResetAllTriggers();
        counter.SetTrigger(count switch
        {
            3 => TRIGGER_COUNTER_IDLE_3,
            2 => TRIGGER_COUNTER_IDLE_2,
            1 => TRIGGER_COUNTER_IDLE_1,
            0 => TRIGGER_COUNTER_IDLE_0,
            _ => TRIGGER_COUNTER_OFF,
        });
    }

    public Vector3 GetCounterPosition() => counter.Transform.Position;

    protected override void Awake()
    {
        counter.SceneObject.SetActive(true);
        SetupGoldbars();
    }

    void SetupGoldbars()
    {
        goldbars = [new(goldbar1), new(goldbar2), new(goldbar3)];
        foreach (GoldbarInfo slot in goldbars)
            slot.animator?.SceneObject.SetActive(true);
    }

    sealed class GoldbarInfo(Animator? shown)
    {
        public readonly Animator? animator = shown;
        public bool isOn;
    }
}
