/*
 * Runs a sea without OceanManager or lobby. Start initializes the SDK configuration and runs the
 * loading steps one after another; SetupFlocks then connects the Sea2D found under seaRoot with
 * the flocks and sets the fish moving. From then on the sea reports waypoint states to
 * OnFlockWaypointState, which removes or activates story fish.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;

/// <summary>A sea that stands alone: it signs in by itself, and shows the player's fish without any menu.</summary>
public class Ocean2D : Component
{
    public FlockRoot flockRoot;
    public Ocean2DCamera oceanCamera;
    public Camera oceanBgCamera;
    public Transform seaRoot;

    public void SetupFlocks()
    {
        if (seaRoot.GetComponentInChildren<Sea2D>() is not { } sea)
            return;
        sea.Setup(1, oceanCamera.Camera, oceanBgCamera, false);
        sea.OnFlockWaypointState = OnFlockWaypointState;
        // Old flocks go first, and the new sea's obstacles and waypoints are set before
        // UpdateFlocks brings in the current sea's fish.
        flockRoot.ClearFlocks();
        flockRoot.Setup(sea.Obstacles, sea.FlockWaypointInfos, oceanCamera, sea.FogColor);
        flockRoot.UpdateFlocks(MyInfo.Ocean.CurrentSeaID);
        flockRoot.MoveAgents();
    }

    /// <summary>
    /// Reset takes the fish of this asset out of the water; Activate prepares the story state
    /// before it sends them to their waypoint. Other states are ignored.
    /// </summary>
    public void OnFlockWaypointState(FlockWaypointState state, string assetID, SeaAnimation seaAnimation)
    {
        if (state == FlockWaypointState.Reset)
        {
            RemoveHiddenStory(assetID);
        }
        else if (state == FlockWaypointState.Activate)
        {
            flockRoot.SetupHiddenStoryState();
            flockRoot.ActivateWaypoint(assetID, seaAnimation);
        }
    }

    public void RemoveHiddenStory(string targetAssetID) => HiddenStoryFlocks.Remove(flockRoot, targetAssetID);

    protected override void Start()
    {
        SDKConfig.Initialize(SDKConfig.SDKType.Dev);
        StartRoutine(LoadRoutine());
    }

    IEnumerator LoadRoutine()
    {
        BaseLoadingItem[] steps = [new LoginLoadingItem(), LoadingRequests.UserCore(), LoadingRequests.SeaList(), LoadingRequests.SeaMine(),
    LoadingRequests.FishBookList(), LoadingRequests.SwimmerBookList(), LoadingRequests.SeaItemList(), new ABFishLoadingItem()];
        bool hasFailed = false;
        // TakeWhile is lazy and looks at hasFailed before each step: if the third step fails, the
        // fourth is not started.
        foreach (BaseLoadingItem step in steps.TakeWhile(_ => !hasFailed))
            yield return step.Load(null, result => hasFailed = !result.success);
        SetupFlocks();
    }
}
