/*
 * Owns the schools of one sea and drives them from a single routine. Awake builds the pool, Setup
 * brings the camera and the obstacles, UpdateFlocks fills the sea from the player's data, and
 * MoveAgents starts the movement. Setup must come before UpdateFlocks, because spawning reads the
 * camera. UpdateFlocks doesn't release schools that are already there, so ClearFlocks belongs
 * before a change of sea. Schools are kept in activeFlocksByID, and those of one kind share a
 * config in agentConfigsDict.
 */
namespace Keltro.Ocean;

using System.Collections;
using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Keeps all flocks of the sea that is shown, and moves them. The rest of the aquarium reaches the fish through it.</summary>
public sealed partial class FlockRoot : Component
{
    /// <summary>
    /// The size up to which AddFlock and OnMergeRequested fill a school.
    /// </summary>
    public const int AgentLimit = 10;

    const int PooledFlocks = 10;

    public List<CompositeBehaviorByState> behaviorByStates = [];
    public UserHit? userHit;
    public float nearCenterZ = -7;
    public CenterOffset centerOffsetUnder5 = new(5, -2, -2, 1);
    public CenterOffset centerOffsetUnder10 = new(10, -1, -1, 1);
    public CenterOffset centerOffsetUnder15 = new(15, 0, 0, 1);
    public CenterOffset centerOffsetCollisionDisabled = new(0, 0, 0, 1);

    /// <summary>
    /// Schools by asset ID, oldest first. Removal and the saved locations rely on that order.
    /// </summary>
    readonly Dictionary<string, List<Flock>> activeFlocksByID = [];
    readonly Dictionary<string, FlockAgentConfig> agentConfigsDict = [];
    readonly List<FishFlockCount> flockCounts = [];
    FishSystem fishSystem;
    SceneObject activeFlocksObject;
    SceneObjectPool<Flock> flockPool;
    Routine? moveRoutine;
    /// <summary>
    /// The first forces one move with a collision check on the next frame; the second selects the
    /// centre offset.
    /// </summary>
    bool checkCollisionOnce, enableCollision;
    int seaID;
    MySea? mySea;
    FlockWaypointInfos flockWaypointInfos = new();
    BaseOceanCamera oceanCamera;
    Color fogColor;

    /// <summary>The least seconds between two moves.</summary>
    public float TimeThreshold { get; set; }

    public bool IsInPlay => moveRoutine is not null;

    public float SpawningAngleX => -0.125f * oceanCamera.VFOV;

    /// <summary>
    /// Half of the horizontal view, the angle from its middle to its edge: 60 gives 30.
    /// </summary>
    public float SpawningAngleY => 0.5f * oceanCamera.HFOV;

    /// <summary>A copy, since schools come and go when they are told something.</summary>
    public List<Flock> Flocks => [.. activeFlocksByID.Values.SelectMany(flocks => flocks)];

    public bool EnableCollision
    {
        set
        {
            foreach (Flock flock in Flocks)
                flock.EnableCollision = value;
            checkCollisionOnce = true;
            enableCollision = value;
        }
    }

    public void Setup(List<BaseAgent> seaObstacles, FlockWaypointInfos flockWaypointInfos, BaseOceanCamera oceanCamera, Color fogColor)
    {
        this.flockWaypointInfos = flockWaypointInfos;
        this.oceanCamera = oceanCamera;
        this.fogColor = fogColor;
        // OfType also drops a null, so a camera without an obstacle agent is allowed.
        foreach (BaseAgent obstacle in seaObstacles.Append(oceanCamera.ObstacleAgent).OfType<BaseAgent>())
        {
            obstacle.SetCollisionOrder(int.MaxValue);
            fishSystem.AgentPool.AddObstacle(obstacle);
        }
        userHit?.Setup(oceanCamera.Camera);
    }

    /// <summary>Makes schools of the fish that the player has placed in the sea.</summary>
    public void UpdateFlocks(int seaID)
    {
        this.seaID = seaID;
        mySea = MyInfo.Ocean.GetSea(seaID);
        flockCounts.Clear();
        agentConfigsDict.Clear();
        if (mySea is null)
            return;
        for (int i = 0; i < mySea.ManageableItemInfoCount; i++)
            if (mySea.GetManageableItemInfo(i) is { } item)
                flockCounts.Add(new FishFlockCount(item.Type, item.ID, item.Count));
        // Placed fish go first, since the hidden story skips kinds that already have a school.
        flockCounts.ForEach(AddFlock);
        SetupHiddenStoryState();
    }

    public void MoveAgents()
    {
        // Stops the earlier routine, as two at once would move each fish twice.
        StopRoutine(moveRoutine);
        moveRoutine = StartRoutine(MoveRoutine());
    }

    public void ClearFlocks()
    {
        // Release doesn't touch the dictionary, so it is emptied afterwards.
        Flocks.ForEach(Release);
        activeFlocksByID.Clear();
        fishSystem.AgentPool.Clear();
        StopAllRoutines();
        // IsInPlay reads this field, so it has to be cleared along with the routines.
        moveRoutine = null;
    }

    /// <summary>
    /// Limits are inclusive and have to rise from one offset to the next. With collisions on and
    /// the default values, 5 fish get a depth of -2, 7 get -1.6, 12 get -0.6, and 15 or more get 0.
    /// </summary>
    public CenterOffset ReadCenterOffset(int fishCount)
    {
        if (!enableCollision)
            return centerOffsetCollisionDisabled;
        if (fishCount <= centerOffsetUnder5.count)
            return centerOffsetUnder5;
        if (fishCount <= centerOffsetUnder10.count)
            return Between(centerOffsetUnder5, centerOffsetUnder10, fishCount);
        return fishCount <= centerOffsetUnder15.count ? Between(centerOffsetUnder10, centerOffsetUnder15, fishCount) : centerOffsetUnder15;
    }

    public void SaveFlockLocations() => MyInfo.Ocean.SaveFlockLocations(activeFlocksByID.ToDictionary(
        kind => kind.Key,
        kind => FishOf(kind.Value).Select(fish => new FlockLocationInfo(fish.Transform.Position, fish.Transform.Rotation)).ToList()));

    /// <summary>Fish without a saved place stay where they have entered.</summary>
    public void LoadFlockLocations()
    {
        // Fish are matched by their order alone, and Zip stops at the shorter side: with 7 saved
        // places and 10 fish, the last 3 aren't moved.
        foreach ((string assetID, List<FlockLocationInfo> locations) in MyInfo.Ocean.ComsumeFlockLocations() ?? [])
            foreach ((FlockAgent fish, FlockLocationInfo location) in FishOf(FlocksOf(assetID)).Zip(locations))
            {
                fish.Transform.Position = location.position;
                fish.Transform.Rotation = location.rotation;
            }
    }

    protected override void Awake()
    {
        fishSystem = FishSystem.Instance;
        activeFlocksObject = new SceneObject("ActiveFlocks", Transform);
        flockPool = new SceneObjectPool<Flock>(new SceneObject("FlockPool", Transform), PooledFlocks, CreateFlock, autoPooling: true, autoActivating: true);
        userHit?.onAgentHit.Add(CallToFront);
    }

    /// <summary>
    /// Undoes the subscription from Awake, so that the event doesn't call a destroyed root.
    /// </summary>
    protected override void OnDestroy() => userHit?.onAgentHit.Remove(CallToFront);

    IEnumerator MoveRoutine()
    {
        yield return null;
        for (float timeBefore = Clock.Now; ;)
        {
            float passed = Clock.Now - timeBefore;
            // Time adds up until the threshold is passed: with 0.05 and frames of 0.02 seconds the
            // schools move on the third frame, by 0.06.
            if (passed > TimeThreshold || checkCollisionOnce)
            {
                timeBefore = Clock.Now;
                MoveFlocks(passed);
                // Cleared only now, because MoveFlocks reads it.
                checkCollisionOnce = false;
            }
            yield return null;
        }
    }

    /// <summary>
    /// Walks the live lists, so nothing called from here may add or remove a school. The fish count
    /// is the one the player's sea reports, or 0 without a sea.
    /// </summary>
    void MoveFlocks(float passed)
    {
        int fishCount = mySea?.ManageableItemCount ?? 0;
        CenterOffset offset = ReadCenterOffset(fishCount);
        foreach (List<Flock> flocks in activeFlocksByID.Values)
            foreach (Flock flock in flocks)
            {
                // Schools on the road are left out entirely, so they get no new centre offset here
                // either.
                if (flock.Waypoint is { Type: FlockWaypointType.OnTheRoad })
                    continue;
                flock.Move(fishCount, passed, checkCollisionOnce);
                flock.UpdateCenterOffset(offset, nearCenterZ);
                flock.CheckFlickerOff();
            }
    }

    static Flock CreateFlock() => new SceneObject(nameof(Flock)).AddComponent<Flock>();

    static IEnumerable<FlockAgent> FishOf(List<Flock> flocks) => flocks.SelectMany(flock => flock.ActiveAgents);

    static CenterOffset Between(CenterOffset from, CenterOffset to, int fishCount)
    {
        // The caller has ruled out counts up to the lower limit, so the divisor is above 0. The
        // cast prevents integer division: 7 between 5 and 10 gives 0.4, not 0.
        float share = (fishCount - from.count) / (float)(to.count - from.count);
        return new CenterOffset(
            -1, float.Lerp(from.z, to.z, share), float.Lerp(from.radius, to.radius, share), float.Lerp(from.idleResetMultiplier, to.idleResetMultiplier, share));
    }
}
