/*
 * Loads a sea, places it under seaRoot and passes its surroundings to flockRoot, which handles the
 * fish. Setup has to succeed first: until then zooming, modes, music and UpdateFishes do nothing.
 * Later changes to the stock of fish arrive through the OnUpdate event of SeaItemDiff, to which
 * the view listens from Awake until OnDestroy.
 */
namespace Keltro.Ocean;

using System.Collections;
using System.Numerics;
using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Shows a sea with its fish and moves the camera before it.</summary>
public class OceanView : Component
{
    const int INVALID_SEA_ID = -1;
    const int PooledFood = 3;
    const float DebutFlicker = 3;
    const float CasinoInterval = 1 / 31f;

    public FlockRoot flockRoot;
    public Transform seaRoot;
    public BaseOceanCamera oceanCamera;
    public Camera oceanBgCamera;
    public FishFood fishFoodRef;
    public Canvas canvas;
    public SceneObject completeMessageTemplate;
    public float completeMessageDuration = 5;
    public Vector3 defaultCamPoint;
    public float zoomDefaultValue = -9.5f;
    public Ease zoomDefaultEase = Ease.OutQuint;
    public float zoomInValue = -5;
    public Ease zoomInEase = Ease.OutQuint;
    public float zoomOutValue = -10;
    public Ease zoomOutEase = Ease.OutQuint;

    /// <summary>
    /// Set once a sea has loaded; Zoom leaves the camera alone before that.
    /// </summary>
    int currentSeaID = INVALID_SEA_ID;
    SceneObjectPool<FishFood> fishFoodPool;
    MySeaItemDiff? itemDiff;

    public FlockRoot FlockRoot => flockRoot;

    public BaseOceanCamera OceanCamera => oceanCamera;

    public Sea2D? Sea { get; private set; }

    public FishFood? SeaFoodLatest { get; private set; }

    public void SetupOceanCamera() => oceanCamera.SetPoint(defaultCamPoint);

    /// <summary>When the sea can't be had, the view keeps what it shows.</summary>
    public void Setup(int seaID, Func<bool> isFirstVisitToSea) => SeaSystem.Instance.LoadSea(seaID, sea =>
    {
        if (sea is null || !this.Exists())
            return;
        // Done in the callback, after the checks, so a failed load leaves the old ID in place both
        // here and in the player's data.
        currentSeaID = seaID;
        MyInfo.Ocean.UpdateSeaID(seaID);
        // A reload can bring the same sea again. It must then not be destroyed, nor get a second
        // handler that would show the text twice.
        if (sea != Sea)
        {
            Sea?.Clear();
            Sea?.SceneObject.Destroy();
            sea.onComplete += () => StartRoutine(PlayCompleteText());
        }
        Sea = sea;
        sea.Transform.SetParent(seaRoot, false);
        sea.SceneObject.SetActive(true);
        sea.Setup(seaID, oceanCamera.Camera, oceanBgCamera, isFirstVisitToSea());
        sea.OnFlockWaypointState = OnFlockWaypointState;
    }, null);

    /// <summary>
    /// Rebuilds the whole flock. The old fish go first, and the new ones need the obstacles and
    /// waypoints from Setup before they are added and moved.
    /// </summary>
    public void UpdateFishes()
    {
        if (Sea is null)
            return;
        flockRoot.ClearFlocks();
        flockRoot.Setup(Sea.Obstacles, Sea.FlockWaypointInfos, oceanCamera, Sea.FogColor);
        flockRoot.UpdateFlocks(currentSeaID);
        flockRoot.MoveAgents();
    }

    public void PlayBGM() => Sea?.Bgm?.Play();

    public void ZoomDefault(float duration) => ZoomDefault(duration, zoomDefaultEase);

    public void ZoomDefault(float duration, Ease ease) => Zoom(zoomDefaultValue, duration, ease);

    public void ZoomIn(float duration) => Zoom(zoomInValue, duration, zoomInEase);

    public void ZoomOut(float duration) => Zoom(zoomOutValue, duration, zoomOutEase);

    /// <summary>
    /// The value is the camera's local Z. A running tween is stopped first, or it would go on
    /// pulling the camera towards its old goal. A duration of zero or less jumps there at once.
    /// </summary>
    public void Zoom(float value, float duration, Ease ease)
    {
        if (currentSeaID == INVALID_SEA_ID)
            return;
        Transform eye = oceanCamera.CamTransform;
        Tweens.Kill(eye);
        if (duration <= 0)
            eye.LocalPosition = new Vector3(0, 0, value);
        else
            eye.TweenLocalMoveZ(value, duration).SetEase(ease);
    }

    public void SetSeaMode(SeaMode mode)
    {
        if (Sea is null)
            return;
        // Other modes restore the threshold and the collisions, so leaving the casino needs no
        // reset of its own.
        flockRoot.TimeThreshold = mode == SeaMode.Casino ? CasinoInterval : 0;
        flockRoot.EnableCollision = mode != SeaMode.Casino;
        Sea.SetMode(mode);
    }

    /// <summary>Throws food into the upper middle of the view, between two depths of the world.</summary>
    public FishFood FeedFishFood(float frontEnd, float backEnd)
    {
        float z = Chance.Range(frontEnd, backEnd);
        // The height of the view at the food's depth is twice the tangent of half the angle, times
        // the distance. With 90 degrees, the camera at -10 and the food at 0 it is 20, so the food
        // appears at a height of 5 to 7.5 and up to 5 times the aspect to either side.
        float height = 2 * MathF.Tan(float.DegreesToRadians(oceanCamera.VFOV) / 2) * (z - oceanCamera.CamTransform.Position.Z);
        SeaFoodLatest = fishFoodPool.Get();
        SeaFoodLatest.Spawn(new Vector3(Chance.Range(-0.25f, 0.25f) * height * oceanCamera.Camera.Aspect, Chance.Range(0.25f, 0.375f) * height, z));
        return SeaFoodLatest;
    }

    public void ReturnFishFood(FishFood fishFood) => fishFoodPool.Return(fishFood);

    public void OnFlockWaypointState(FlockWaypointState state, string assetID, SeaAnimation seaAnimation)
    {
        if (state != FlockWaypointState.Activate)
            return;
        // The intro tells of fish that are lost, so only the hidden story itself lets them in.
        if (seaAnimation == SeaAnimation.First)
            flockRoot.SetupHiddenStoryState();
        else
            flockRoot.SetupHiddenStoryState(HiddenStoryState.Activated);
        flockRoot.ActivateWaypoint(assetID, seaAnimation);
    }

    /// <summary>Lets go what the player has taken out, then lets in what is new.</summary>
    public void OnItemEntering()
    {
        if (!flockRoot.IsInPlay)
            return;
        List<SeaItemDifference> diffs = MyInfo.Ocean.SeaItemDiff.Diffs;
        // Removals have negative counts, while RemoveFlock gets the number of fish: -2 takes out
        // 2.
        foreach (SeaItemDifference diff in diffs.Where(diff => diff.count < 0))
            flockRoot.RemoveFlock(new FishFlockCount(diff.type, diff.id, -diff.count));
        if (!diffs.Exists(diff => diff.count > 0))
            return;
        foreach (SeaItemDifference diff in diffs.Where(diff => diff.count >= 0))
            flockRoot.AddFlock(new FishFlockCount(diff.type, diff.id, diff.count, state: FlockState.Debut, flickerDuration: DebutFlicker));
    }

    /// <summary>
    /// Works on a copy, so the template remains for the next time.
    /// </summary>
    public IEnumerator PlayCompleteText()
    {
        canvas.SceneObject.SetActive(true);
        SceneObject message = completeMessageTemplate.Copy(canvas.Transform);
        message.SetActive(true);
        yield return Wait.Seconds(completeMessageDuration);
        message.Destroy();
        canvas.SceneObject.SetActive(false);
    }

    protected override void Awake()
    {
        fishFoodPool = fishFoodRef.CreatePool("FishFoodPool", Transform, PooledFood, autoPooling: true, autoActivating: true);
        canvas.SceneObject.SetActive(false);
        SetupOceanCamera();
        // The object is kept so that OnDestroy unsubscribes from the same one. Changes still
        // pending from before are cancelled ahead of subscribing, so that they don't reach this
        // view.
        itemDiff = MyInfo.Ocean.SeaItemDiff;
        itemDiff.Cancel();
        itemDiff.OnUpdate += OnItemEntering;
    }

    /// <summary>
    /// The player's data outlives the view, and without unsubscribing it would go on calling a
    /// destroyed one.
    /// </summary>
    protected override void OnDestroy()
    {
        itemDiff?.OnUpdate -= OnItemEntering;
        // By now the way into the next sea may have loaded that one.
        if (SeaSystem.InstanceOrNull is { } seas && seas.CurrentSea == Sea)
            seas.UnloadSea();
    }
}
