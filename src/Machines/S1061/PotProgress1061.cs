/*
 * Drives the animators of the three pots from the levels in ExtraInfo1061. Initialize must come
 * first, because the other methods read the extraInfo that it stores. PotTrail1061 runs
 * OnCollectTrigger when a coin lands, and SlotMachine1061 runs OnHitTrigger as a link starts. The
 * routines set a trigger, wait a fixed time and go on, so the timing rests on the public float
 * fields and not on the animators.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The three pots: how full they look, and how they take a coin or burst.</summary>
public sealed class PotProgress1061 : Component
{
    public const string Collect = "collect", Hit = "hit", Upgrade = "upgrade", Idle = "idle", Step = "step";

    [Plays(Collect, Hit, Upgrade, Idle, Step)] public Animator PurplePot, RedPot, BluePot;
    public PandaFollow[] pandaFollow = [];
    public float collectTime = 0.45f, upgradeTime = 0.5f, hitDelayTime = 1.05f;
    public SoundPlayer upgradeSound, coinShowerSound;

    ExtraInfo1061 extraInfo;

    public void Initialize(ExtraInfo1061 extraInfo)
    {
        this.extraInfo = extraInfo;
        UpdatePotLevel(true);
    }

    public void UpdatePotLevel(bool init)
    {
        if (init)
        {
            ResetAllTriggers();
            Array.ForEach(pandaFollow, follower => follower.obj.SetActive(false));
        }
        PurplePot.SetInt(Step, extraInfo.PurplePotLevel);
        RedPot.SetInt(Step, extraInfo.RedPotLevel);
        BluePot.SetInt(Step, extraInfo.BluePotLevel);
    }

    /// <param name="level">As it was told along with the coin: another spin may have begun since.</param>
    public IEnumerator OnCollectTrigger(PotFeatureType type, bool onIdle, bool upgrade, int level)
    {
        if (PotOf(type) is { } pot)
        {
            pot.ResetTrigger(Idle);
            yield return Play(pot, Collect, collectTime);
        }

        // The start of a link takes the pots over.
        if (extraInfo.CurrentPotFeature != PotFeatureType.None)
            yield break;
        // A rise outranks idling, so onIdle counts for nothing when upgrade is true.
        if (upgrade)
            yield return OnUpgradeTrigger(type);
        else if (onIdle)
            OnIdleTrigger(type);

        // The coins of the others may still be on their way.
        PotOf(type)?.SetInt(Step, level);
    }

    public IEnumerator OnHitTrigger(PotFeatureType type)
    {
        ResetAllTriggers();
        yield return Wait.Seconds(hitDelayTime);
        coinShowerSound.Play();
        // None is among the values, but PotOf gives null for it. With Purple and Blue, 5, the
        // masks give 0, 1, 0 and 4, so two pots are hit.
        foreach (PotFeatureType pot in Enum.GetValues<PotFeatureType>())
            PotOf(pot & type)?.SetTrigger(Hit);
    }

    public IEnumerator OnUpgradeTrigger(PotFeatureType type)
    {
        if (PotOf(type) is not { } pot)
            yield break;
        upgradeSound.Play();
        yield return Play(pot, Upgrade, upgradeTime);
    }

    public void OnIdleTrigger(PotFeatureType type) => PotOf(type)?.SetTrigger(Idle);

    /// <summary>
    /// The first entry that holds all bits of the current feature is shown. An entry for Purple
    /// alone must therefore stand before one for Purple and Red.
    /// </summary>
    public void OnHitAction() => Array.Find(pandaFollow, follower => follower.type.HasFlag(extraInfo.CurrentPotFeature))?.obj.SetActive(true);

    static IEnumerator Play(Animator pot, string trigger, float seconds)
    {
        pot.SetTrigger(trigger);
        yield return Wait.Seconds(seconds);
        // A trigger that the animator has not used by now could fire at some later moment.
        pot.ResetTrigger(trigger);
    }

    void ResetAllTriggers()
    {
        PurplePot.ResetAllTriggers();
        RedPot.ResetAllTriggers();
        BluePot.ResetAllTriggers();
    }

    /// <summary>
    /// Matches single bits. None and combinations give null, which callers take as nothing to
    /// animate.
    /// </summary>
    Animator? PotOf(PotFeatureType type) => type switch
    {
        PotFeatureType.Purple => PurplePot,
        PotFeatureType.Red => RedPot,
        PotFeatureType.Blue => BluePot,
        _ => null,
    };

    /// <summary>What the panda conjures up when these pots burst.</summary>
    [AuthoredRecord]
    public sealed class PandaFollow
    {
        public PotFeatureType type;
        public SceneObject obj;
    }
}
