/*
 * Keeps three things in step: the children of the school's object, the list activeAgents and the
 * names by which the pool finds fish. Spawn fetches new fish, Migrate takes them over from another
 * school, and Remove and Clear give them back through ReturnChild. Code that changes the list
 * therefore also has to look after names and the displayed count. Spawn needs Setup before it, and
 * the debut states need the camera that Spawn stores.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Keltro.Lobby;
using Pelmora.Engine;

public sealed partial class Flock
{
    BaseOceanCamera oceanCamera;

    public IReadOnlyList<FlockAgent> ActiveAgents => activeAgents;

    public int ActiveAgentCount => activeAgents.Count;

    string AgentKey => fishSystem.GetAgentKey(FlockAgentConfig.fishType, FlockAgentConfig.fishId);

    public int IndexOf(FlockAgent agent) => activeAgents.IndexOf(agent);

    public FlockAgent GetActiveAgent(int index) => activeAgents[index];

    /// <summary>Puts new fish just outside the view, to its left and right.</summary>
    public void Spawn(BaseOceanCamera oceanCamera, float spawningAngleY, float spawningAngleX, int agentCount, float sizeMultiplier)
    {
        this.oceanCamera = oceanCamera;
        // The debut and front points are measured from SpawningPosition, so it has to be written
        // first.
        WriteSpawningPosition();
        WriteDebutPosition();
        WriteCallToFrontPosition();
        WriteFirstStopPosition();
        string key = AgentKey;
        if (!fishSystem.AddFlockAgent(FlockAgentConfig.fishType, FlockAgentConfig.fishId, 1))
            return;
        for (int i = 0; i < agentCount; i++)
        {
            FlockAgent fish = Pool.GetFlockAgent(key, Name, i);
            // Starts from OriginSize, not from the current scale, so that a reused fish doesn't
            // drift in size with each spawning.
            fish.Transform.LocalScale = fish.OriginSize * Chance.Range(0.95f, 1.05f) * sizeMultiplier;
            fish.Transform.Rotation = Chance.Rotation;
            float pitch = Chance.Range(-7f, 15f) + spawningAngleX, yaw = Chance.Range(0, 2) == 0 ? spawningAngleY : -spawningAngleY;
            // Swings the debut point around the spawning position to one side. The next line moves
            // the fish further out, away from the debut point, by its own size.
            Vector3 edge = SpawningPosition + Vector3.Transform(DebutPosition - SpawningPosition, Angles.FromEuler(pitch, yaw, 0));
            fish.Transform.Position = edge - (DebutPosition - edge).Direction() * fish.Size;
            SetChild(fish.Transform);
            activeAgents.Add(fish);
        }
    }

    public void SetChild(Transform child)
    {
        child.SetParent(Transform, true);
        WriteNameAndCount();
    }

    public void WriteNameAndCount() => SceneObject.Name = $"{Name}({Transform.ChildCount})";

    /// <summary>
    /// Leaves the fish in activeAgents, so a caller can loop over the list but must drop the fish
    /// itself.
    /// </summary>
    public void ReturnChild(string agentKey, FlockAgent agent)
    {
        agent.ClearSourceDatas();
        Pool.Return(agentKey, agent);
        WriteNameAndCount();
    }

    /// <summary>Takes fish from the end of another school, at least one.</summary>
    public void Migrate(Flock migrantFlock, int migrantCount)
    {
        List<FlockAgent> migrants = migrantFlock.activeAgents;
        for (int left = Math.Max(1, migrantCount); left > 0 && migrants.Count > 0; left--)
        {
            Migrate(migrants[^1]);
            migrants.RemoveAt(migrants.Count - 1);
            migrantFlock.WriteNameAndCount();
        }
    }

    /// <summary>The caller takes the fish out of its old school.</summary>
    public void Migrate(FlockAgent migrantAgent)
    {
        SetChild(migrantAgent.Transform);
        migrantAgent.SetBehavior(State, flockBehaviorDict[State], UsualBlend);
        migrantAgent.ChangeBehavior();
        migrantAgent.Setup(FlockAgentConfig, weightMultipliers, materialPropertyBlock, collisionOrder);
        Pool.ReplaceFlockAgent(migrantAgent, Name, activeAgents.Count);
        activeAgents.Add(migrantAgent);
    }

    public void RemoveAt(int index)
    {
        activeAgents.RemoveAt(index);
        // The fish behind the gap have moved up one place, so their numbers are given anew.
        Pool.ReplaceFlockAgents(activeAgents, Name);
    }

    /// <summary>Gives fish back to the pool, at least one, and tells how many.</summary>
    public int Remove(int count)
    {
        // With 3 fish, a count of 0 removes 1 and a count of 5 removes 3; an empty school gives 0.
        int removed = Math.Min(Math.Max(1, count), activeAgents.Count);
        for (int i = 0; i < removed; i++)
        {
            ReturnChild(AgentKey, activeAgents[^1]);
            activeAgents.RemoveAt(activeAgents.Count - 1);
        }
        return removed;
    }

    /// <summary>Leaves nothing that the next school from the pool could inherit.</summary>
    public void Clear()
    {
        foreach (FlockAgent fish in activeAgents)
            ReturnChild(AgentKey, fish);
        activeAgents.Clear();
        flockBehaviorDict.Clear();
        // Setup keeps a multiplier that is already there, so old ones would outlast the next
        // config.
        weightMultipliers.Clear();
        GoalRegions.Clear();
        ResetWaypoint();
        ResumeWaypoint();
        ResetFishFood();
        SetCoFlock(null);
        SetTargetInfo(null, -1, -1);
        StopAllRoutines();
    }
}
