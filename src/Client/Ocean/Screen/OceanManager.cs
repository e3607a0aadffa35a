namespace Keltro.Lobby;

using System.Collections;
using Keltro.Ocean;
using Pelmora.Engine;

/// <summary>Runs the aquarium scene.</summary>
public class OceanManager : Component
{
    public enum State
    {
        None = 0,
        Enter = 1,
        Execute = 2,
        ChangeSea = 3,
    }

    [Authored] OceanLobby oceanLobby = null!;
    [Authored] OceanView oceanView = null!;

    public State CurrentState { get; private set; }

    public OceanLobby OceanLobby => oceanLobby;

    public OceanView OceanView => oceanView;

    public bool IsSeaStoryRewardRunning => false;

    /// <summary>Claims what the sea's story has collected, and shows it.</summary>
    public IEnumerator SeaStoryReward()
    {
        yield break;
    }
}
