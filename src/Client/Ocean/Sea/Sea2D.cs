namespace Keltro.Ocean;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

public enum SeaMode
{
    Full = 0,

    /// <summary>Fish without their scenery.</summary>
    AR = 1,

    /// <summary>As a background that costs little.</summary>
    Casino = 2,
}

/// <summary>One sea with its scenery, its own swimmers, its animations and its texts.</summary>
public sealed partial class Sea2D : Component
{
    /// <summary>Its children whose names begin with "Depth" hold what fish swim around.</summary>
    public Transform depthRoot;

    public Transform bgRoot;
    public Color fogColor = new(8 / 255f, 165 / 255f, 227 / 255f);
    public Transform? npcRoot;
    public SoundPlayer? bgm;
    public SoundPlayer? bgmOneStar;
    public string mission = "";
    public string introMessage = "";

    public Transform DepthRoot => depthRoot;
    public Transform BgRoot => bgRoot;
    public Color FogColor => fogColor;
    public SoundPlayer? Bgm => bgm;
    public SoundPlayer? BgmOneStar => bgmOneStar;
    public string Mission => mission;
    public string IntroMessage => introMessage;
    public List<BaseAgent> Obstacles { get; } = [];

    public void Setup(int seaID, Camera oceanCamera, Camera oceanBgCamera, bool isFirstVisitToSea)
    {
        SetupObstacles();
        SetupContainers(depthRoot, oceanCamera);
        FlockWaypointInfos.Setup(flockWaypointInfoList);
        for (int i = 0; i < npcRoot?.ChildCount; i++)
            npcRoot.GetChild(i).Name = $"Npc{i + 1}";
        SetNpcState(NpcFlockState.Idle, 0);
        SetInitialTrigger(isFirstVisitToSea, MyInfo.Ocean.GetSea(seaID)?.Star == MyOcean.MAX_STARS);
        SetupContainers(bgRoot, oceanBgCamera);
    }

    public void Clear()
    {
        Obstacles.Clear();
        OnFlockWaypointState = null;
    }

    public void SetMode(SeaMode mode)
    {
        depthRoot.SceneObject.SetActive(mode != SeaMode.AR);
        bgRoot.SceneObject.SetActive(mode != SeaMode.AR);
        foreach (Particles particles in GetComponentsInChildren<Particles>())
            particles.emits = mode != SeaMode.Casino;
    }

    /// <summary>Fish find an obstacle by its name, so each gets one of its own.</summary>
    void SetupObstacles()
    {
        foreach ((int depth, Transform layer) in depthRoot.Children.Index())
        {
            if (!layer.Name.StartsWith("Depth", StringComparison.Ordinal))
                continue;
            foreach ((int index, Collider collider) in layer.GetComponentsInChildren<Collider>().Index())
            {
                if (collider.Name.StartsWith("Clam", StringComparison.Ordinal) || collider.GetComponent<ObstacleAgent>() is not null)
                    continue;
                Obstacles.Add(collider.SceneObject.AddComponent<ObstacleAgent>());
                collider.Name = $"Depth{depth}_Obstacle{index}";
            }
        }
    }

    void SetNpcState(NpcFlockState state, float duration)
    {
        foreach (Transform npc in npcRoot?.Children ?? [])
            npc.GetComponent<NpcFlockAgent>()?.SetState(state, duration);
    }

    static void SetupContainers(Transform root, Camera camera)
    {
        foreach (SpriteContainer container in root.GetComponentsInChildren<SpriteContainer>())
        {
            container.Camera = camera;
            container.Distance = container.Transform.Position.Z - camera.Transform.Position.Z;
        }
    }
}
