/*
 * Shows one bubble that answers a single click. It is blank and locked when enabled, gets an index
 * and a click handler from outside, and reports that index when clicked. What it holds comes from
 * outside too, through OnPick or SetCoreInfo, and OnHit or OnDimd plays its ending.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A closed bubble of the pick, and the jackpot that it turns out to hold.</summary>
public sealed class PickBubble1048 : Component
{
    public const string TRIGGER_PICK = "pick", TRIGGER_DIMD = "dimd", TRIGGER_HIT = "hit", TRIGGER_IDLE = "idle";

    [Plays(TRIGGER_PICK, TRIGGER_DIMD, TRIGGER_HIT, TRIGGER_IDLE)]
    public Animator anim;

    public Button col;
    public float idleWaitTime = 1;

    /// <summary>From the best number down.</summary>
    public SceneObject[] nums = [];

    public SceneObject[] colors = [];
    public SoundPlayer bubblePickSound;

    Action<int>? onClick;
    int bubbleIndex = -1;
    BubbleCoreValue core;

    /// <summary>
    /// Only stores the handler; the button stays locked until OnEnableCollider.
    /// </summary>
    public void SetActive(Action<int> callbackOnClick) => onClick = callbackOnClick;

    public void InitializeInfo(int index)
    {
        bubbleIndex = index;
        core = default;
    }

    public void SetCoreInfo(BubbleCoreValue core)
    {
        this.core = core;
        nums.ShowOnlyAt(core.Badge);
        colors.ShowOnlyAt(core.Color);
    }

    public BubbleCoreValue GetCoreInfo() => core;

    public bool IsMatchedPickResult(BubbleCoreValue other) => core.IsSameKind(other);

    public void OnPick(BubbleCoreValue core, int count)
    {
        SetCoreInfo(core);
        // Counts above 2 are passed on as 2, so a third match plays like the second.
        anim.SetInt(TRIGGER_PICK, Math.Min(count, 2));
        bubblePickSound.Play();
    }

    public void OnHit() => End(TRIGGER_HIT);

    public void OnDimd() => End(TRIGGER_DIMD);

    /// <summary>A pair trembles for its third.</summary>
    public void SetIdleTrigger() => StartRoutine(SetIdleAfterTrigger());

    public void OnEnableCollider() => col.Interactable = true;

    /// <summary>
    /// The handler goes too, because OnClicked can also be called from code, where a locked button
    /// stops nothing.
    /// </summary>
    public void DisableCollider()
    {
        onClick = null;
        col.Interactable = false;
    }

    public void OnClicked()
    {
        // Reported first, since DisableCollider clears the handler and the click would be lost.
        onClick?.Invoke(bubbleIndex);
        DisableCollider();
    }

    protected override void OnEnable()
    {
        nums.ShowOnlyAt(-1);
        colors.ShowOnlyAt(-1);
        col.Interactable = false;
    }

    /// <summary>
    /// Stops a waiting SetIdleAfterTrigger, which would otherwise set the idle trigger after the
    /// ending has begun.
    /// </summary>
    void End(string trigger)
    {
        StopAllRoutines();
        anim.SetTrigger(trigger);
    }

    IEnumerator SetIdleAfterTrigger()
    {
        yield return Wait.Seconds(idleWaitTime);
        anim.SetTrigger(TRIGGER_IDLE);
    }
}

/// <summary>Flies from a picked bubble to its place in the display.</summary>
public sealed class PickEffect1048 : Component
{
    /// <summary>One for each colour.</summary>
    public SceneObject[] particles = [];

    public void OnEffect(int colorIndex) => particles.ShowOnlyAt(colorIndex);
}
