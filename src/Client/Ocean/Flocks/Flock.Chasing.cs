/*
 * Holds two routines of a flock: one hunts a target in phases, the other feeds on a cloud of
 * flakes. SetTargetInfo and SetFishFood supply what they work on. Both run once a frame over
 * activeAgents and only set targets and speeds, which the steering rules then turn into moves. The
 * hunt has no end of its own, while the meal ends itself and reports through fishFoodConsumed.
 */
namespace Keltro.Ocean;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public sealed partial class Flock
{
    const float SpeedEasing = 0.395f;
    /// <summary>
    /// Compared with a squared distance, so the reach is about 0.55.
    /// </summary>
    const float SqrBiteReach = 0.3f;
    const float ShortestMeal = 0.75f;
    const float LowestFood = -1;

    public BaseAgent? TargetAgent { get; private set; }
    public float TargetingCycle { get; private set; }
    public float TargetingSpeedMultiplier { get; private set; }
    public FishFood? FishFood { get; private set; }

    public void SetFishFood(FishFood food) => FishFood = food;

    public void ResetFishFood() => FishFood = null;

    public void SetTargetInfo(BaseAgent? targetAgent, float targetingCycle, float targetingSpeedMultiplier)
    {
        TargetAgent = targetAgent;
        TargetingCycle = targetingCycle;
        TargetingSpeedMultiplier = targetingSpeedMultiplier;
    }

    IEnumerator TargetChasingBigState()
    {
        // Raised before the target is read, so a handler can still choose it through
        // SetTargetInfo.
        targetingRequested?.Invoke(this);
        foreach (FlockAgent fish in activeAgents)
            fish.SetTargetAgent(TargetAgent, TargetingCycle);
        // Starts at the present time, so the first pass sets a goal at once.
        for (float nextGoal = Clock.Now; ;)
        {
            if (Clock.Now >= nextGoal)
            {
                nextGoal = Clock.Now + DrawIdleSeconds();
                SetGoalAsRegion(true, false);
            }
            foreach (FlockAgent fish in activeAgents)
                if (fish.TargetAgent is { } target)
                    Chase(fish, target.Transform);
            yield return null;
        }
    }

    /// <summary>Phases of chasing and of resting take turns.</summary>
    void Chase(FlockAgent fish, Transform target)
    {
        float time = Clock.Now - fish.TargetedTimeBegin, cycle = fish.TargetCycle;
        // With a cycle of 4, second 3 falls in phase 0 and chases, second 5 in phase 1 and rests.
        // A cycle of 0 chases without a break, and the checks for 0 avoid dividing by it.
        bool isChasing = cycle == 0 || (int)(time / cycle) % 2 == 0;
        fish.UpdateTargetInfo(
            isChasing, cycle == 0 ? 0 : time % cycle, target.Right * FlockAgentConfig.targetingCycle.v, target.Forward * FlockAgentConfig.targetingCycle.u);
        float eased = Math.Clamp((Clock.Now - fish.TargetedTimeTurning) / SpeedEasing, 0, 1);
        // With a multiplier of 2, a fish halfway through the easing swims at 1.5 times its own
        // speed, rising in a chase and falling in a rest.
        fish.MovementSpeed = fish.OriginMovementSpeed * float.Lerp(1, TargetingSpeedMultiplier, isChasing ? eased : 1 - eased);
    }

    IEnumerator FoodChasingSmallState()
    {
        // Without food the routine ends at once and reports nothing. The local variable keeps the
        // cloud even if ResetFishFood is called during the meal.
        if (FishFood is not { } food)
            yield break;
        foreach (FlockAgent fish in activeAgents)
            fish.ReadyToFeed();
        float start = Clock.Now;
        while (true)
        {
            // Comes first because Feed relies on the fresh middle and buffer.
            food.Rake();
            bool isAnyHungry = false;
            foreach (FlockAgent fish in activeAgents)
            {
                Feed(fish, food);
                isAnyHungry |= fish.Hungry > 0;
            }
            SetGoalAsGroup(new GoalPosition(food.Center), true);
            float elapsed = Clock.Now - start;
            // An eaten cloud ends the meal only after ShortestMeal; running out of time, hunger or
            // height ends it at any moment.
            if (food.LifeTime <= elapsed || elapsed >= ShortestMeal && food.IsAllConsumed || !isAnyHungry || food.Center.Y < LowestFood)
            {
                fishFoodConsumed?.Invoke(this, food, MathF.Max(0, food.LifeTime - elapsed));
                yield break;
            }
            yield return null;
        }
    }

    void Feed(FlockAgent fish, FishFood food)
    {
        if (fish.Hungry <= 0 || Clock.Now < fish.TimeToEat)
        {
            // A zero target switches ChasingFoodBehavior off for a fish that is full or must still
            // wait.
            fish.SetTargetPosition(Vector3.Zero, default);
            return;
        }
        fish.ConsumeEndurance();
        Vector3 position = fish.Transform.Position;
        // Reach is measured to the middle of the cloud, but the flake eaten is the one nearest to
        // the fish. Only a flake really eaten feeds it.
        if (Vector3.DistanceSquared(position, food.Center) < SqrBiteReach && food.Consume(position))
            fish.Feed();
        fish.SetTargetPosition(food.Center, FlockAgentConfig.goalChasingDelay);
    }
}
