/*
 * Switches off the enabled cameras that draw one of the chosen layers, and turns them on again
 * later. On starts the SwitchOff routine, which notes each camera it takes in the component's own
 * list and in a list shared by all instances. Off gives back the cameras of its own list. The
 * shared useCount weighs On against Off, and when it runs out Clear turns on whatever the shared
 * list still holds.
 */
namespace Nibo.Popup;

using global::System.Collections;
using Pelmora.Engine;

/// <summary>Switches off the cameras of a scene that a popup hides, so that they aren't drawn for nothing.</summary>
public sealed class CameraDisabler : Component
{
    static readonly List<Camera> allTargetCameras = [];
    static int useCount;

    /// <summary>The layers whose cameras are concerned, one bit each.</summary>
    public int targetLayers;
    public OnType onType = OnType.OnEnable;
    public OffType offType = OffType.OnDisable;
    public List<Camera> exceptCameras = [];
    public List<string> exceptCameraNames = [];
    public float delay;

    /// <summary>A camera belongs to the one who switched it off.</summary>
    readonly List<Camera> targetCameras = [];

    /// <summary>
    /// The shared state is only emptied here; unlike Clear, this turns no camera on.
    /// </summary>
    static CameraDisabler() => World.Beginning += () =>
    {
        useCount = 0;
        allTargetCameras.Clear();
    };

    public enum OnType
    {
        None,
        OnAwake,
        OnStart,
        OnEnable,
    }

    public enum OffType
    {
        None,
        OnDisable,
    }

    public bool IsOn { get; private set; }

    /// <summary>Every camera comes back, whoever switched it off.</summary>
    public static void Clear()
    {
        useCount = 0;
        foreach (Camera camera in allTargetCameras)
            if (camera.Exists())
                camera.Enabled = true;
        allTargetCameras.Clear();
    }

    public void On()
    {
        if (IsOn)
            return;
        IsOn = true;
        useCount++;
        StartRoutine(SwitchOff());
    }

    public void Off()
    {
        if (!IsOn)
            return;
        IsOn = false;
        useCount--;
        for (int i = targetCameras.Count - 1; i >= 0; i--)
        {
            if (targetCameras[i].Exists())
                targetCameras[i].Enabled = true;
            allTargetCameras.Remove(targetCameras[i]);
        }
        targetCameras.Clear();
        // A SwitchOff that still waits for its delay must end here, or it would take cameras after
        // Off has given them back.
        StopAllRoutines();
        // Clear sets the count to 0 even while an instance is on, so the Off of that instance can
        // bring it to -1.
        if (useCount <= 0)
            Clear();
    }

    protected override void Awake()
    {
        if (onType == OnType.OnAwake)
            On();
    }

    protected override void OnEnable()
    {
        if (onType == OnType.OnEnable)
            On();
    }

    protected override void Start()
    {
        if (onType == OnType.OnStart)
            On();
    }

    protected override void OnDisable()
    {
        if (offType == OffType.OnDisable)
            Off();
    }

    IEnumerator SwitchOff()
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        foreach (Camera camera in SceneObject.FindAll<Camera>())
        {
            // A camera that is off already is left out, so that Off doesn't turn on what this
            // component never switched off. One common layer is enough: with targetLayers 4, a
            // mask of 6 gives 4 and is taken, a mask of 3 gives 0 and is passed over.
            if (!camera.Enabled || (camera.Mask & targetLayers) == 0 || allTargetCameras.Contains(camera)
                || exceptCameras.Contains(camera) || exceptCameraNames.Contains(camera.Name))
                continue;
            camera.Enabled = false;
            allTargetCameras.Add(camera);
            targetCameras.Add(camera);
        }
    }
}
