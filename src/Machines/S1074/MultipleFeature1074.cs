/*
 * Plays the shooting of the bottles that reveals a spin's multiplier. Play is a coroutine that
 * cracks every bottle but the target, one after another, then selects the target and shows the
 * verdict. Setting skip while it runs cuts the waits short, and IsPlay tells that it is under way.
 * Reset makes the row whole again and must come before the next Play, since broken bottles stay
 * broken until then.
 */
namespace SlotGame.Machine.S1074;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The row of bottles, which break until only that of the spin's multiplier is left.</summary>
public sealed class MultipleFeature1074 : Component
{
    [AuthoredRecord]
    public sealed class BottleInfo
    {
        public int multiply;

        /// <summary>Where the multiplier sets off.</summary>
        public Transform target;

        [Plays(BOTTLE_ANIM_TRIGGER_CRACK, BOTTLE_ANIM_TRIGGER_SELECT, BOTTLE_ANIM_TRIGGER_SELECT_X1)]
        public Animator anim;
    }

    /// <summary>
    /// The clips built for each bottle bear these names, so the triggers find them.
    /// </summary>
    public const string BOTTLE_ANIM_TRIGGER_CRACK = "Crack", BOTTLE_ANIM_TRIGGER_SELECT = "Select", BOTTLE_ANIM_TRIGGER_SELECT_X1 = "SelectX1";

    public BottleInfo[] bottleInfos = [];

    /// <summary>Before the first, second, third ... bottle to open.</summary>
    public float[] bottleOpenDelayList = [];
    public float selectBottomDelayOnSkip = 1;
    public SoundPlayer bottleSFX;

    /// <summary>Tells what the last bottle does to the win, until the next spin.</summary>
    public MultiplyView1074 verdict;
    [NotAuthored] public bool skip;

    public bool IsPlay { get; private set; }

    /// <summary>
    /// Gives the first match, or null if no bottle has that multiplier.
    /// </summary>
    public BottleInfo? GetBottleInfoWithMultiply(int multiply) => Array.Find(bottleInfos, bottle => bottle.multiply == multiply);

    public void Reset()
    {
        foreach (BottleInfo bottle in bottleInfos)
        {
            // Triggers still waiting are dropped first, so that none fires once the animator
            // starts over.
            bottle.anim.ResetAllTriggers();
            bottle.anim.SceneObject.SetActive(false);
            bottle.anim.SceneObject.SetActive(true);
        }
        verdict.Set(1);
        IsPlay = skip = false;
    }

    /// <param name="pace">The share of the usual time between the shots.</param>
    public IEnumerator Play(int targetMultiply, float pace)
    {
        IsPlay = true;
        // The multiplier must be that of a bottle in the row, as nothing below allows for a
        // missing target.
        BottleInfo target = GetBottleInfoWithMultiply(targetMultiply)!;
        List<BottleInfo> others = [.. bottleInfos.Where(bottle => bottle != target)];
        // One bottle at random is moved to the end to stand against the target as the last pair.
        // With others A, B, C, D and rival B, the order becomes A, C, D, B.
        BottleInfo rival = Chance.Pick(others);
        others.Remove(rival);
        others.Add(rival);
        foreach ((int place, BottleInfo bottle) in others.Index())
        {
            // With the delays 0, 0.3, 0.3, 0.8 and 0.35 at pace 1, the shots fall at 0, 0.3, 0.6
            // and 1.4 s, and the choice at 1.75 s.
            yield return WaitForSeconds(bottleOpenDelayList[place] * pace);
            bottle.anim.SetTrigger(BOTTLE_ANIM_TRIGGER_CRACK);
            bottleSFX.Play();
        }
        yield return WaitForSeconds(bottleOpenDelayList[others.Count] * pace);
        // After a skip the remaining bottles break at once, so this pause keeps the choice apart
        // from them. It is not scaled by pace and skip does not shorten it.
        if (skip)
            yield return Wait.Seconds(selectBottomDelayOnSkip);
        target.anim.SetTrigger(targetMultiply == 1 ? BOTTLE_ANIM_TRIGGER_SELECT_X1 : BOTTLE_ANIM_TRIGGER_SELECT);
        verdict.Set(targetMultiply);
        // Clearing skip here keeps it from rushing the next round.
        IsPlay = skip = false;
    }

    /// <summary>
    /// Looks at skip on each frame, which a plain timed wait would not do. With zero seconds, or
    /// skip already set, it ends without waiting for a frame of its own.
    /// </summary>
    IEnumerator WaitForSeconds(float seconds)
    {
        for (float time = 0; time < seconds && !skip; time += Clock.Delta)
            yield return null;
    }
}
