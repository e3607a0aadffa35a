/*
 * Adds up the moves of several steering rules for one fish. Rules and weights are paired by index,
 * so weights needs at least as many entries as behaviors. The fish's own multiplier, looked up by
 * the rule's name, scales each weight.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The sum of several rules, each cut to its weight. The sum isn't normalised, so the weights also set the pace.</summary>
public sealed class CompositeBehavior : FlockBehavior
{
    public FlockBehavior[] behaviors = [];
    public float[] weights = [];

    public override float TotalWeight(FlockAgent agent)
    {
        float total = 0;
        for (int i = 0; i < behaviors.Length; i++)
            total += WeightAt(i, agent);
        return total;
    }

    public override Vector3 CalculateMove(FlockAgent agent)
    {
        Vector3 sum = Vector3.Zero;
        for (int i = 0; i < behaviors.Length; i++)
        {
            float weight = WeightAt(i, agent);
            Vector3 move = behaviors[i].CalculateMove(agent) * weight;
            // With weight 2, a move of length 3 becomes 6 and is cut to 2, while one of 0.5
            // becomes 1 and stays.
            if (!move.IsZero())
                sum += move.LengthSquared() > weight * weight ? move.Direction() * weight : move;
        }
        return sum;
    }

    float WeightAt(int index, FlockAgent agent) => weights[index] * agent.GetWeightMultiplier(behaviors[index].CachedName);
}

[AuthoredRecord]
public sealed class CompositeBehaviorByState
{
    public FlockState state;
    public CompositeBehavior behavior;
}
