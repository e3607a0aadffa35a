/*
 * Plays one trail in three steps that the caller runs in turn: Appear places it, Move carries it
 * to the target, DisAppear lets it fade. The animator and the particles are optional, and a
 * missing one is skipped.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A trail that carries points between a piggy and the counter.</summary>
public abstract class PiggyLinkEffect : Component
{
    public const string ANIM_HIDE = "Hide";

    [Plays(ANIM_HIDE)] public Animator? anim;
    public Particles? startParticle;
    public Particles? moveParticle;
    public Particles? endParticle;
    public float disAppearDuration = 0.3f;

    public IEnumerator Appear(Vector3 startPos)
    {
        Transform.Position = startPos;
        startParticle.OrNull()?.Play();
        yield break;
    }

    public IEnumerator Move(Vector3 targetPos, float moveTime, Curve curve)
    {
        moveParticle.OrNull()?.Play();
        Transform.TweenMove(targetPos, moveTime).SetEase(curve);
        // The tween runs by itself; this wait keeps the caller until it should have arrived.
        yield return Wait.Seconds(moveTime);
    }

    public IEnumerator DisAppear()
    {
        // Fixed before the end particles play, so the longer of the two times counts: with 0.3 s
        // here, particles of 0.2 s end after 0.3 s, those of 0.5 s after 0.5 s.
        double end = Clock.Now + disAppearDuration;
        moveParticle.OrNull()?.Stop();
        anim.OrNull()?.SetTrigger(ANIM_HIDE);
        if (endParticle.Exists())
        {
            endParticle.Play();
            yield return Wait.Seconds(endParticle.duration);
        }
        while (Clock.Now < end)
            yield return null;
    }
}
