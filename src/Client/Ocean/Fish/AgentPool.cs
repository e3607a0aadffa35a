/*
 * Hands out pooled fish under a kind's key and finds fish, obstacles and other agents by name. A
 * kind must first be given its pattern with AddFlockAgentRef; GetFlockAgent then lends a fish
 * named after its flock and index, and Return takes it back. The name is the key in allAgents, so
 * each rename here goes together with a change to that dictionary.
 */
namespace Keltro.Ocean;

using Pelmora.Engine;
using SlotGame;

/// <summary>Lends out fish by their kind, and knows every fish and obstacle of the sea by the name of its object.</summary>
public sealed class AgentPool(SceneObject root)
{
    readonly SceneObjectPoolGroup<FlockAgent> poolGroup = new(root);
    readonly Dictionary<string, BaseAgent> allAgents = [];
    readonly List<SceneObject> references = [];

    public List<BaseAgent> AllObstacles { get; } = [];

    public bool HasFlockAgentRef(string agentKey) => poolGroup.Contains(agentKey);

    /// <param name="agentObject">A model, which becomes the pattern for the pool's fish.</param>
    public void AddFlockAgentRef(string agentKey, SceneObject agentObject, int count)
    {
        FlockAgent agent = agentObject.AddComponent<FlockAgent>();
        agentObject.Name = $"FlockAgentRef_{agentKey}";
        agentObject.Transform.SetParent(root.Transform, true);
        agentObject.SetActive(false);
        // Kept so that Release can destroy the pattern, which belongs to this class and not to the
        // caller.
        references.Add(agentObject);
        poolGroup.Add(agentKey, agent, count, autoPooling: true);
    }

    /// <summary>
    /// The kind must have a pool already; HasFlockAgentRef tells.
    /// </summary>
    public FlockAgent GetFlockAgent(string agentKey, string flockName, int agentIndex)
    {
        FlockAgent agent = poolGroup.Get(agentKey)!;
        // Return puts this scale back, so a fish resized while on loan goes into the pool at its
        // own size.
        agent.OriginSize = agent.Transform.LocalScale;
        Register(agent, flockName, agentIndex);
        return agent;
    }

    public void ReplaceFlockAgent(FlockAgent agent, string flockName, int agentIndex)
    {
        allAgents.Remove(agent.Name);
        Register(agent, flockName, agentIndex);
    }

    public void ReplaceFlockAgents(List<FlockAgent> agents, string flockName)
    {
        // All old names go before any new one is set. Renaming A_1 and A_0 one by one to A_0 and
        // A_1 would overwrite the second fish's entry, then remove the first's, and leave the
        // first unfindable.
        foreach (FlockAgent agent in agents)
            allAgents.Remove(agent.Name);
        for (int i = 0; i < agents.Count; i++)
            Register(agents[i], flockName, i);
    }

    public bool Return(string agentKey, FlockAgent? agent)
    {
        // Covers null as well as a fish already destroyed.
        if (!agent.Exists())
            return false;
        agent.Transform.LocalScale = agent.OriginSize;
        allAgents.Remove(agent.Name);
        return poolGroup.Return(agentKey, agent);
    }

    public BaseAgent? Peek(string name) => allAgents.GetValueOrDefault(name);

    public void AddObstacle(BaseAgent obstacle)
    {
        AllObstacles.Add(obstacle);
        AddAgent(obstacle);
    }

    /// <summary>
    /// The first agent of a name stays, whereas Register lets the latest replace it.
    /// </summary>
    public void AddAgent(BaseAgent agent) => allAgents.TryAdd(agent.Name, agent);

    /// <summary>Forgets the sea; the pools stay for the next one.</summary>
    public void Clear()
    {
        allAgents.Clear();
        AllObstacles.Clear();
    }

    public void Release()
    {
        poolGroup.Release();
        references.ForEach(reference => reference.Destroy());
        references.Clear();
    }

    void Register(FlockAgent agent, string flockName, int index)
    {
        agent.Name = $"{flockName}_{index}";
        allAgents[agent.Name] = agent;
    }
}
