/*
 * Shows, widens and hides the laser beam. The caller uses Show first, then Up for each further
 * step, waiting on what it returns, and at last Hide, which lets the particles die out before the
 * object goes.
 */
namespace SlotGame.Machine.S1019;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>The beam that widens over the reels that merge.</summary>
public sealed class ExpandingLazer1019 : Component
{
    public const string UpTrigger = "up";

    public Animator anim;
    public float hideDuration = 1;
    public Particles[] startPtcs = [];
    public float upDuration = 0.3f;

    public void Show(Vector3 position)
    {
        Transform.Position = position;

        // It may not have gone yet.
        SceneObject.SetActive(false);
        SceneObject.SetActive(true);
        // A trigger left from the last use would widen the new beam at once.
        anim.ResetTrigger(UpTrigger);
        Array.ForEach(startPtcs, particles => particles.Play());
    }

    public Wait Up()
    {
        anim.SetTrigger(UpTrigger);
        return Wait.Seconds(upDuration);
    }

    public void Hide() => StartRoutine(HideSlowly());

    IEnumerator HideSlowly()
    {
        Array.ForEach(startPtcs, particles => particles.Stop());
        yield return Wait.Seconds(hideDuration);
        SceneObject.SetActive(false);
    }
}
