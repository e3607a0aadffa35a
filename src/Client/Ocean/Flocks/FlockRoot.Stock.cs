/*
 * Creates schools, registers them by asset ID and gives them back to the pool. AddFlock gets the
 * kind's shared config from SetAgentConfig and splits the count into calls of SetupFlock;
 * RemoveFlock takes fish out and leaves empty schools to CleanActiveFlock. Hidden-story fish take
 * the same way in and are then linked to their companions. A kind without schools has no entry in
 * activeFlocksByID, and both adding and cleaning keep to that.
 */
namespace Keltro.Ocean;

using Keltro.User;
using Pelmora.Engine;

public sealed partial class FlockRoot
{
    /// <summary>In schools of ten. A kind that this version doesn't know stays away.</summary>
    public void AddFlock(FishFlockCount flockCount)
    {
        if (SetAgentConfig(flockCount) is not { } config)
        {
            Log.Warning($"There is no fish {fishSystem.GetAssetID(flockCount.type, flockCount.id)} to put into the sea");
            return;
        }
        if (flockCount.state == FlockState.NotAssigned)
            flockCount.state = config.state;
        // 25 fish become schools of 10, 10 and 5; a count of 0 makes none.
        for (int left = flockCount.count; left > 0; left -= AgentLimit)
            SetupFlock(config, Math.Min(left, AgentLimit), SpawningAngleY, SpawningAngleX, flockCount.state).CheckFlickerOn(flockCount.flickerDuration);
    }

    public void RemoveFlock(FishFlockCount flockCount) => RemoveFlock(FlocksOf(flockCount.type, flockCount.id), flockCount.count);

    public void SetupHiddenStoryState() => SetupHiddenStoryState(mySea?.Star == MyOcean.MAX_STARS ? HiddenStoryState.Unlocked : HiddenStoryState.Locked);

    /// <summary>Adds the fish of the sea's hidden story that show in this state and aren't there yet.</summary>
    public float SetupHiddenStoryState(HiddenStoryState hiddenStoryState)
    {
        foreach (FishHiddenStoryInfo info in SeaHiddenStorySystem.Instance.GetFishHiddenStory(seaID) ?? [])
        {
            // Checking for schools first lets this run again, for instance when the story is
            // unlocked, without doubling a kind.
            if (FlocksOf(info.FishType, info.FishID).Count > 0 || !info.IsVisible(hiddenStoryState != HiddenStoryState.Locked))
                continue;
            FishFlockCount count = new(info.FishType, info.FishID, info.FishCount, info.CoType, info.CoID);
            AddFlock(count);
            flockCounts.Add(count);
            // Repeated after each kind, since a companion may come later in the list than the fish
            // that needs it.
            SetupCoFlocks();
        }
        return 0;
    }

    /// <summary>
    /// Links only the first school of each kind, and only if both kinds are in the sea.
    /// </summary>
    void SetupCoFlocks()
    {
        foreach (FishFlockCount count in flockCounts)
            if (FlocksOf(count.type, count.id) is [var flock, ..] && FlocksOf(count.coType, count.coID) is [var companion, ..])
                flock.SetCoFlock(companion);
    }

    FlockAgentConfig? SetAgentConfig(FishFlockCount flockCount)
    {
        string assetID = fishSystem.GetAssetID(flockCount.type, flockCount.id);
        if (!agentConfigsDict.TryGetValue(assetID, out FlockAgentConfig? config))
        {
            // On failure nothing is stored, so the next call tries again.
            if (fishSystem.GetFishPreset(flockCount.type, flockCount.id) is not { } preset || !fishSystem.AddFlockAgent(flockCount.type, flockCount.id, 1))
                return null;
            agentConfigsDict[assetID] = config = new FlockAgentConfig(flockCount.type, preset.ui.sizeGrade, preset.flock);
        }
        // The config is shared, so schools of this kind that already swim lose their offsets too;
        // MoveFlocks hands the offset out again on its next pass.
        config.Reset();
        return config;
    }

    /// <summary>
    /// The kind must have a preset, which holds for a config from SetAgentConfig. The school is
    /// registered last, so FlocksOf doesn't find it while it is being set up.
    /// </summary>
    Flock SetupFlock(FlockAgentConfig config, int count, float spawningAngleY, float spawningAngleX, FlockState state)
    {
        string assetID = AssetIDOf(config);
        FishFlockPreset preset = fishSystem.GetFishPreset(config.fishType, config.fishId)!.flock;
        Flock flock = flockPool.Get();
        flock.SceneObject.Name = flock.Name = $"Flock_{assetID}_{Math.Abs(flock.InstanceId)}";
        flock.Transform.SetParent(activeFlocksObject.Transform, false);
        flock.Setup(
            behaviorByStates, config, Layers.Mask(DrawingLayers.BigFish, DrawingLayers.Land), preset.collisionOrder, fogColor,
            OnMergeRequested, OnTargetRequested, DeactivateWaypoint, OnFishFoodConsumed);
        flock.Spawn(oceanCamera, spawningAngleY, spawningAngleX, count, preset.fixedSize);
        flock.SetConfig(true, true);
        flock.SetState(state, false);
        activeFlocksByID.TryAdd(assetID, []);
        activeFlocksByID[assetID].Add(flock);
        return flock;
    }

    /// <summary>From the newest schools first.</summary>
    void RemoveFlock(List<Flock> activeFlocks, int removingCount)
    {
        // Backwards, because cleaning removes the emptied school from this same list. Taking 8
        // from schools of 10, 10 and 5 empties the last and leaves 10 and 7.
        for (int i = activeFlocks.Count - 1; i >= 0 && removingCount > 0; i--)
        {
            removingCount -= activeFlocks[i].Remove(removingCount);
            CleanActiveFlock(activeFlocks[i]);
        }
    }

    /// <summary>An empty school goes back to the pool.</summary>
    void CleanActiveFlock(Flock flock)
    {
        if (flock.ActiveAgentCount > 0)
            return;
        string assetID = AssetIDOf(flock.FlockAgentConfig);
        List<Flock> flocks = FlocksOf(assetID);
        flocks.Remove(flock);
        if (flocks.Count == 0)
            activeFlocksByID.Remove(assetID);
        // The pool may hand this object out again as another kind, so no school may keep it as its
        // companion.
        foreach (Flock other in Flocks.Where(other => other.CoFlock == flock))
            other.SetCoFlock(null);
        Release(flock);
    }

    /// <summary>
    /// Leaves activeFlocksByID alone; the caller has to drop the entry itself.
    /// </summary>
    void Release(Flock flock)
    {
        flock.Clear();
        flockPool.Return(flock);
    }

    string AssetIDOf(FlockAgentConfig config) => fishSystem.GetAssetID(config.fishType, config.fishId);

    List<Flock> FlocksOf(SeaItemType type, int id) => FlocksOf(fishSystem.GetAssetID(type, id));

    /// <summary>
    /// The live list for a kind that is present, but a detached empty one otherwise, so a school
    /// added to that would be lost.
    /// </summary>
    List<Flock> FlocksOf(string assetID) => activeFlocksByID.GetValueOrDefault(assetID) ?? [];
}
