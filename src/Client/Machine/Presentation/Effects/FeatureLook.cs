namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>
/// Gives free spins and links a look of their own. It changes behind the popup that opens the feature, or else behind a wipe, for which
/// the machine waits.
/// </summary>
public sealed class FeatureLook : Component
{
    /// <summary>The wipe's clips: into free spins, into a link, and back from either.</summary>
    public const string ToFree = "Free", ToLink = "Link", Back = "Back";

    /// <summary>What is only there outside of features.</summary>
    public SceneObject[] regular = [];
    public SceneObject[] feature = [];

    [Plays(ToFree, ToLink, Back)] public Animator? wipe;

    /// <summary>Seconds until the wipe covers everything.</summary>
    public float coverTime = 0.5f;

    /// <summary>Free spins that a popup has opened need no wipe. Off where the machine's own code leads into them.</summary>
    public bool changesBehindPopup;
    public BoundEvent onWipe = new();

    /// <summary>The look has changed behind the popup or the wipe. What else changes now isn't seen either.</summary>
    public BoundEvent onCovered = new();

    SlotMachine machine;
    ReelMode shown = ReelMode.Regular;

    /// <summary>A feature that the player comes back to is there at once.</summary>
    bool hasSpun;

    /// <summary>The machine has waited for the wipe before it changed.</summary>
    bool isCovered;

    /// <summary>For free spins that are about to begin, while something else covers the machine.</summary>
    public void ChangeUnseen()
    {
        if (shown != ReelMode.Regular)
            return;
        ChangeInView(ReelMode.Free);
        onCovered.Invoke();
    }

    /// <summary>For a machine that shows another feature than its reel mode says: only the next change needs the wipe.</summary>
    public void ChangeInView(ReelMode next)
    {
        shown = next;
        Show();
    }

    void OnSlotMachineAwake()
    {
        machine = GetComponentInParent<SlotMachine>()!;
        machine.OnChangeReelMode.Add(OnChangeReelMode);
        machine.OnStateChange.Add(OnStateChange);
        machine.coverBefore = Cover;
        if (changesBehindPopup)
            PopupSystem.Instance.onPopupStartClosing += OnPopupStartClosing;
    }

    protected override void OnDestroy()
    {
        if (PopupSystem.InstanceOrNull is { } popups)
            popups.onPopupStartClosing -= OnPopupStartClosing;
    }

    void OnStateChange(string state)
    {
        hasSpun |= state == SlotMachineState.SPIN_START;

        // A choice needn't lead to free spins. A machine whose reel mode had changed before it was covered is seen again before it rests.
        if (state == SlotMachineState.IDLE || isCovered)
            OnChangeReelMode(machine.CurrentReelMode);
    }

    /// <summary>It still covers the machine.</summary>
    void OnPopupStartClosing(PopupBehaviour popup)
    {
        if (popup is FeaturePopup && machine.CurrentState is (SlotMachineState.FREESPIN_START or SlotMachineState.CHOICE_START))
            ChangeUnseen();
    }

    void OnChangeReelMode(ReelMode mode)
    {
        mode = LookOf(mode);
        if (mode == shown)
            return;
        string clip = ClipTo(mode);
        shown = mode;
        if (wipe.Exists() && hasSpun)
            StartRoutine(Change(wipe, clip));
        else
            Show();
    }

    static ReelMode LookOf(ReelMode mode) => mode switch { ReelMode.RespinOnFree => ReelMode.Free, ReelMode.RespinOnRegular => ReelMode.Regular, _ => mode };

    string ClipTo(ReelMode mode) => mode == ReelMode.LinkRespin ? ToLink : shown == ReelMode.Regular ? ToFree : Back;

    IEnumerator Cover(ReelMode next)
    {
        if (isCovered || LookOf(next) == shown || !wipe.Exists() || !hasSpun)
            yield break;
        yield return Shut(wipe, ClipTo(LookOf(next)));
        isCovered = true;
    }

    IEnumerator Shut(Animator wipe, string clip)
    {
        wipe.SetTrigger(clip);
        onWipe.Invoke();
        yield return Wait.Seconds(coverTime);
    }

    IEnumerator Change(Animator wipe, string clip)
    {
        machine.Pause();
        if (!isCovered)
            yield return Shut(wipe, clip);
        isCovered = false;
        Show();
        onCovered.Invoke();
        yield return Wait.Seconds(wipe.ClipLength(clip) - coverTime);
        machine.Resume();
    }

    void Show()
    {
        foreach (SceneObject part in regular)
            part.SetActive(shown == ReelMode.Regular);
        foreach (SceneObject part in feature)
            part.SetActive(shown != ReelMode.Regular);
    }
}
