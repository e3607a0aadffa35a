/*
 * Places pooled copies of a template over reels and takes each back after the duration.
 * SpawnReelEffect starts a Show routine per call, so several effects can be up at once;
 * shownEffects lists them until Hide returns them to the pool. Hide is reached from Show when the
 * time is up, or from OnDisable when the object goes inactive.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Shows an effect over a reel for a while.</summary>
public sealed class ReelTemplateSpawner : Component
{
    /// <summary>How many effects are made in advance.</summary>
    public int poolSize = 5;

    /// <summary>What is shown.</summary>
    public SceneObject template;

    /// <summary>Seconds.</summary>
    public float duration = 1;
    public Vector3 offsetPosition;

    ReelGroup? reelGroup;
    ObjectPool<SceneObject>? pool;
    readonly List<SceneObject> shownEffects = [];

    /// <summary>From the first effect until one has ended.</summary>
    public bool IsPlaying { get; private set; }

    public ReelGroup? ReelGroup => reelGroup ??= GetComponentInParent<SlotMachine>()?.GetComponentInChildren<ReelGroup>(true);

    public ReelTemplateSpawner SetOffsetPosition(Vector3 offset)
    {
        offsetPosition = offset;
        return this;
    }

    public void SpawnReelEffect(int reelIndex)
    {
        if (ReelGroup?.GetReel(reelIndex) is { } reel)
            SpawnReelEffect(reel);
    }

    public void SpawnReelEffect(BaseReel reel) => StartRoutine(Show(reel));

    /// <summary>
    /// An effect may have been asked for before Start, and then Show has made the pool already.
    /// </summary>
    protected override void Start() => pool ??= CreatePool();

    /// <summary>Nobody would hide the effects later.</summary>
    protected override void OnDisable()
    {
        if (SceneObject.ActiveInHierarchy)
            return;
        // Hide takes the effect off the list, which is what ends this loop.
        while (shownEffects.Count > 0)
            Hide(shownEffects[^1]);
    }

    ObjectPool<SceneObject> CreatePool() => new(poolSize, CreateEffect, true);

    SceneObject CreateEffect()
    {
        SceneObject effect = template.Copy(Transform);
        effect.SetActive(false);
        return effect;
    }

    IEnumerator Show(BaseReel reel)
    {
        IsPlaying = true;
        SceneObject effect = (pool ??= CreatePool()).Get();
        shownEffects.Add(effect);
        // A reused effect still has its last place. Without this reset, offsetPosition.Z would add
        // up with each use, as the depth below builds on the effect's own.
        effect.Transform.LocalPosition = template.Transform.LocalPosition;
        Vector3 position = reel.Transform.Position + offsetPosition;
        // X and Y follow the reel, while the reel's depth plays no part.
        effect.Transform.Position = position with { Z = effect.Transform.Position.Z + offsetPosition.Z };
        effect.SetActive(true);
        yield return Wait.Seconds(duration);
        Hide(effect);
    }

    void Hide(SceneObject effect)
    {
        shownEffects.Remove(effect);
        effect.SetActive(false);
        pool!.Return(effect);
        IsPlaying = false;
    }
}
