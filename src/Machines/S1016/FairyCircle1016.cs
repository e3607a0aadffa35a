/*
 * Shows one ring and reports through OnDisappear when it has closed. Disappear triggers the
 * closing animation, stops the particles and waits closeDuration before the event, on which
 * FairyCircleEffector1016 returns the ring to its pool.
 */
namespace SlotGame.Machine.S1016;

using System.Collections;
using Pelmora.Engine;

/// <summary>A ring of toadstools over one cell.</summary>
public sealed class FairyCircle1016 : Component
{
    public const string ANIM_SHOW = "Show", ANIM_CLOSE_TRIGGER = "Close";

    public Particles ptc;
    [Plays(ANIM_SHOW, ANIM_CLOSE_TRIGGER)] public Animator animator;
    public float closeDuration = 1;
    [NotAuthored] public SymbolPosition symbolPos;

    public event Action<FairyCircle1016>? OnDisappear;

    public void Appear()
    {
        animator.Play(ANIM_SHOW);
        ptc.Play();
    }

    public void Disappear() => StartRoutine(Close());

    public void DisappearComplete() => OnDisappear?.Invoke(this);

    protected override void Awake() => ptc.Stop();

    protected override void OnDisable()
    {
        ptc.OrNull()?.Stop();
        // A reused ring is subscribed to again in AddCircle, and an old handler left here would
        // return it twice.
        OnDisappear = null;
    }

    IEnumerator Close()
    {
        animator.SetTrigger(ANIM_CLOSE_TRIGGER);
        ptc.Stop();
        yield return Wait.Seconds(closeDuration);
        DisappearComplete();
    }
}
