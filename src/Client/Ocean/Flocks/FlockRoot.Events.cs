/*
 * Passes events of the aquarium on to the schools and answers what the schools ask for. Food,
 * waypoints and taps come in through the public methods, which pick the schools concerned and
 * change their state. The On... methods and DeactivateWaypoint are handed to each school in
 * SetupFlock, so a school reaches its neighbours through them and not directly. Whoever takes fish
 * out of a school must end with CleanActiveFlock, so that an empty one is released.
 */
namespace Keltro.Ocean;

using Keltro.User;
using Pelmora.Engine;

public sealed partial class FlockRoot
{
    /// <summary>The state that a school takes when its path begins. Schools in other states take no path.</summary>
    static readonly Dictionary<FlockState, FlockState> pathSettingByIdleState = new()
    {
        [FlockState.PathSetting] = FlockState.PathSetting,
        [FlockState.IdleBig] = FlockState.PathSetting,
        [FlockState.TargetChasingBig] = FlockState.PathSetting,
    };

    Action<float>? onReturnFishFood;

    /// <summary>
    /// Filtered from the copy that Flocks makes, so a school may be added or released while a
    /// caller loops over it.
    /// </summary>
    List<Flock> SmallFlocks => Flocks.FindAll(flock => flock.IsSmallFish());

    List<Flock> FlocksWithPaths => Flocks.FindAll(flock => flockWaypointInfos.Contains(AssetIDOf(flock.FlockAgentConfig)));

    public bool HasSmallFish() => SmallFlocks.Count > 0;

    /// <summary>
    /// Each school counts once, whatever its size: depths of -4 and 2 give -1. Without small fish
    /// the result is 0.
    /// </summary>
    public float GetCenterZOfSmallFlocks() => SmallFlocks.Select(flock => flock.FlockAgentConfig.stayingCenter.Z).DefaultIfEmpty().Average();

    /// <param name="onReturnFishFood">Called for each school that has eaten, with the seconds that the food still lasts.</param>
    public void SetFishFood(FishFood fishFood, Action<float>? onReturnFishFood)
    {
        this.onReturnFishFood = onReturnFishFood;
        foreach (Flock flock in SmallFlocks)
        {
            flock.SetFishFood(fishFood);
            flock.SetState(FlockState.FoodChasingSmall, false);
        }
    }

    public void ActivateWaypoint(string assetID, SeaAnimation seaAnimation)
    {
        if (flockWaypointInfos.Get(assetID, seaAnimation) is not { } waypoint)
            return;
        // FlocksOf hands out the live list; the copy keeps the loop valid if a change of state
        // adds or removes a school.
        foreach (Flock flock in FlocksOf(assetID).ToArray())
            if (pathSettingByIdleState.TryGetValue(flock.State, out FlockState state))
            {
                flock.SetWaypoint(waypoint);
                flock.SetState(state, false);
            }
    }

    public void PauseWaypoint() => FlocksWithPaths.ForEach(flock => flock.PauseWaypoint());

    public void ResumeWaypoint() => FlocksWithPaths.ForEach(flock => flock.ResumeWaypoint());

    public void ConsumeWaypoint() => FlocksWithPaths.ForEach(flock => flock.ConsumeWaypoint());

    /// <summary>A kind that was only there for its path leaves the sea with it.</summary>
    public void DeactivateWaypoint(Flock flock)
    {
        FlockAgentConfig config = flock.FlockAgentConfig;
        List<Flock> flocks = FlocksOf(AssetIDOf(config));
        if (flocks.Count == 0 || flock.Waypoint is null)
            return;
        flock.ResetWaypoint();
        flock.ResumeWaypoint();
        // The kind stays if the hidden story shows it or the player's current sea holds it;
        // without a current sea only the story counts.
        if (SeaHiddenStorySystem.Instance.IsFishHiddenStoryEnabled(seaID, config.fishType, config.fishId)
            || MyInfo.Ocean.GetCurrentSea()?.Exists(config.fishType, config.fishId) == true)
            flock.SetState(config.state, true);
        else
            RemoveFlock(flocks, flock.ActiveAgentCount);
    }

    /// <summary>Tapped fish, all of one kind, come forward as a school of their own.</summary>
    public void CallToFront(List<FlockAgent> agents)
    {
        Flock? called = null;
        foreach (FlockAgent fish in agents)
        {
            // Skips fish that are in no school or already in front.
            if (FlocksOf(AssetIDOf(fish.FlockAgentConfig)).FindLast(flock => flock.IndexOf(fish) >= 0) is not { State: not FlockState.CallToFront } old)
                continue;
            // Made at the first fish that qualifies, and with no fish of its own; if none
            // qualifies, no empty school is left behind.
            called ??= SetupFlock(fish.FlockAgentConfig, 0, 0, 0, FlockState.CallToFront);
            called.Migrate(fish);
            old.RemoveAt(old.IndexOf(fish));
            old.WriteNameAndCount();
            CleanActiveFlock(old);
        }
    }

    /// <summary>Newcomers fill up the other schools of their kind; those left over are a school themselves.</summary>
    void OnMergeRequested(Flock targetFlock)
    {
        // With 6 newcomers and schools of 8 and 7, 2 and 3 find room and 1 stays behind. Cleaning
        // waits until after the loop because it changes the list being walked.
        foreach (Flock flock in FlocksOf(AssetIDOf(targetFlock.FlockAgentConfig)))
            if (flock != targetFlock && flock.ActiveAgentCount < AgentLimit)
                flock.Migrate(targetFlock, AgentLimit - flock.ActiveAgentCount);
        if (targetFlock.ActiveAgentCount > 0)
            targetFlock.SetState(targetFlock.FlockAgentConfig.state, true);
        else
            CleanActiveFlock(targetFlock);
    }

    void OnTargetRequested(Flock sourceFlock)
    {
        SlotGame.Float6 cycle = sourceFlock.FlockAgentConfig.targetingCycle;
        // The prey is the first fish of the kind's oldest school. If there is none, the source
        // gets no target.
        if (FlocksOf(cycle.x == 0 ? SeaItemType.f : SeaItemType.s, (int)cycle.y) is [{ ActiveAgents: [var prey, ..] }, ..])
            sourceFlock.SetTargetInfo(prey, cycle.z, cycle.w);
    }

    void OnFishFoodConsumed(Flock sourceFlock, FishFood fishFood, float remainingLifeTime)
    {
        // A school that has meanwhile taken another state, such as CallToFront, keeps it.
        if (sourceFlock.State == FlockState.FoodChasingSmall)
        {
            sourceFlock.ResetFishFood();
            sourceFlock.SetState(sourceFlock.FlockAgentConfig.state, true);
        }
        // Once the food is gone or hidden, further schools that report it no longer reach the
        // callback.
        if (fishFood.Exists() && fishFood.SceneObject.ActiveSelf)
            onReturnFishFood?.Invoke(remainingLifeTime);
    }
}
