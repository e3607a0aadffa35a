/*
 * Shows wilds feeding the pot: a pooled coin effect flies from the symbol to the pot, and then the
 * pot plays its answer. Initialize must run before OnPotTrail, since it sets up the pool, the
 * routine group and the round's data. OnPotTrail runs the flight and the answer in sequence, and a
 * newer coin clears the sequence of the one before it. OnBurstEnd starts the way back to an empty
 * pot.
 */
namespace SlotGame.Machine.S1064;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The pot, and the coins that wilds throw into it.</summary>
public sealed class PotTrail1064 : Component
{
    const int PreparedTrails = 5;
    /// <summary>
    /// Names the integer parameter of the animator that holds the pot's level.
    /// </summary>
    const string Level = "Init";

    [Plays("Save", "Upgrade", "Pick", "Reset", Level)] public Animator anim;
    public SceneObject commonPoolRoot;
    public Transform movableEffectRoot;
    public MovableEffect effectRef;
    public Transform potTr;
    public float saveTime = 0.45f, upgradeTime = 0.7f, pickTime = 2, resetTime = 0.45f;
    public SoundPlayer trailSound;

    SceneObjectPool<MovableEffect> effectPool;
    RoutineGroup effectRoutines;
    ExtraInfo1064 extraInfo;

    public void Initialize(ExtraInfo1064 extraInfo)
    {
        this.extraInfo = extraInfo;
        effectRoutines = RoutineGroup.Create(this);
        effectPool = effectRef.PoolOfCopies(commonPoolRoot, PreparedTrails);
        anim.SetInt(Level, extraInfo.CurrentPotLevel);
    }

    /// <summary>Earlier coins fly on, but the pot answers only the last.</summary>
    public void OnPotTrail(Symbol symbol) => effectRoutines.Clear().Add(TrailPotBonuses(symbol)).Add(OnPotTrailCollect()).Sequence();

    /// <summary>Called by the end of the burst.</summary>
    public void OnBurstEnd() => StartRoutine(OnPotReset());

    IEnumerator OnPotReset()
    {
        // The level is emptied before the trigger is set, so that the Reset animation starts with
        // level 0.
        anim.SetInt(Level, 0);
        anim.SetTrigger("Reset");
        yield return Wait.Seconds(resetTime);
    }

    IEnumerator TrailPotBonuses(Symbol symbol)
    {
        bool hasArrived = false;
        MovableEffect effect = effectPool.Get();
        effect.Transform.SetParent(movableEffectRoot, false);
        trailSound.Play();
        // The effect goes back to the pool through its own callback, not through this routine. A
        // coin whose routine was cleared by a later one is therefore still returned.
        effect.Play(symbol.Transform.Position, potTr.Position, () => effectPool.Return(effect), state => hasArrived |= state == MovableEffect.State.EndEffect);
        while (!hasArrived)
            yield return null;
    }

    /// <summary>
    /// A burst wins over an upgrade, and an upgrade over a plain save, so a spin with both flags
    /// set plays Pick and waits for pickTime.
    /// </summary>
    IEnumerator OnPotTrailCollect()
    {
        (string trigger, float seconds) = extraInfo.IsPotFeature ? ("Pick", pickTime) : extraInfo.IsPotUpgrade ? ("Upgrade", upgradeTime) : ("Save", saveTime);

        // One spin can raise it by several levels.
        anim.SetInt(Level, extraInfo.CurrentPotLevel);
        anim.SetTrigger(trigger);
        yield return Wait.Seconds(seconds);
        yield return null;
    }
}
