namespace SlotGame;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Decides about the screen as a whole: frame rate, bars around the picture, landscape or portrait.</summary>
public sealed partial class ScreenSystem : SceneSingleton<ScreenSystem>
{
    public const int DEFALUT_FRAME_RATE = 60;

    static readonly Rect wholeScreen = new(0, 0, 1, 1);

    readonly List<Camera> letterBoxCameras = [];
    LetterBox[] letterBoxes = [];
    LetterBox.BoxMode letterBoxMode;

    /// <summary>What the bars leave of the screen, whose sides count as 1.</summary>
    Rect view = wholeScreen;
    float letterBoxSingleSize;
    Vector2 currentScreenSize;
    Camera letterBoxCam1;
    Camera letterBoxCam2;
    bool isInit;
    Routine? turning;

    public enum ScreenMatchMode
    {
        None = 0,
        Width = 1,
        Height = 2,
    }

    public enum Orientation
    {
        Landscape = 0,
        Portrait = 1,
        None = 2,
    }

    public static bool IsLandscape => Asked == Orientation.Landscape;

    public static bool IsPortrait => Asked == Orientation.Portrait;

    /// <summary>Whether the picture stands upright, which a window of the other shape only gives bars.</summary>
    public static bool IsShownUpright => InstanceOrNull is { turning: not null } asked ? asked.CurrentOrienation == Orientation.Portrait : Screen.IsPortrait;

    /// <summary>The part of the screen that the bars leave, in pixels. What adapts to the screen's shape goes by this one.</summary>
    public static Rect Picture
    {
        get
        {
            Rect view = InstanceOrNull?.view ?? wholeScreen;
            return new Rect(view.Min * Screen.Size, view.Size * Screen.Size);
        }
    }

    /// <summary>The orientation asked for last. The screen follows at the end of the frame.</summary>
    public Orientation CurrentOrienation { get; private set; }

    /// <summary>The size in pixels that the picture was asked to have.</summary>
    public Vector2 Resolution { get; private set; }

    static Orientation Asked => InstanceOrNull?.CurrentOrienation ?? Orientation.Landscape;

    /// <param name="subscribeSceneLoadedEvent">Whether the cameras of every new scene leave room for the bars by themselves.</param>
    public void Initialize(bool subscribeSceneLoadedEvent)
    {
        if (isInit)
            return;
        isInit = true;
        if (subscribeSceneLoadedEvent)
            SubscribeSceneLoadedEvent(true);
        SetFrameRate(DEFALUT_FRAME_RATE);
        letterBoxCam1 = CreateBar();
        letterBoxCam2 = CreateBar();
    }

    public bool IsInit() => isInit;

    public void SubscribeSceneLoadedEvent(bool isOn)
    {
        Scenes.Loaded -= OnSceneLoaded;
        if (isOn)
            Scenes.Loaded += OnSceneLoaded;
    }

    public void SetFrameRate(int frameRate)
    {
        if (isInit)
            Clock.TargetFrameRate = frameRate;
    }

    /// <summary>Matching a side, the other one follows from the screen's shape.</summary>
    public void SetResolution(int width, int height, ScreenMatchMode screenMatchMode)
    {
        if (!isInit)
            return;
        if (screenMatchMode == ScreenMatchMode.Height)
            width = Screen.Width * height / Screen.Height;
        else if (screenMatchMode == ScreenMatchMode.Width)
            height = Screen.Height * width / Screen.Width;
        Resolution = new Vector2(width, height);
    }

    /// <summary>The first rule that covers the screen's shape holds.</summary>
    public void SetLetterBox(params LetterBox[] letterBoxes)
    {
        this.letterBoxes = letterBoxes;
        UpdateLetterBox();
    }

    public bool IsLetterBoxActive() => isInit && letterBoxCam1.IsActiveAndEnabled && letterBoxCam2.IsActiveAndEnabled;

    public LetterBox.BoxMode GetLetterBoxMode() => letterBoxMode;

    /// <summary>The thickness of one bar in pixels.</summary>
    public float GetLetterBoxSingleSize() => letterBoxSingleSize;

    /// <summary>The camera leaves room for the bars from their next change on.</summary>
    public void AddLetterBoxCam(Camera cam)
    {
        if (!letterBoxCameras.Contains(cam))
            letterBoxCameras.Add(cam);
    }

    public void RemoveLetterBoxCam(Camera cam) => letterBoxCameras.Remove(cam);

    public Routine SetLandscape() => Turn(Orientation.Landscape);

    public Routine SetPortrait() => Turn(Orientation.Portrait);

    protected override void LateUpdate()
    {
        if (isInit && Screen.Size != currentScreenSize)
            UpdateLetterBox();
    }

    Camera CreateBar()
    {
        SceneObject bar = new("LetterBox", Transform);
        bar.SetActive(false);
        bar.AddComponent<IgnoreLetterBox>();
        Camera camera = bar.AddComponent<Camera>();
        camera.Mask = 0;
        camera.Clear = CameraClear.Color;
        camera.Background = Color.Black;
        camera.Depth = float.MaxValue;
        return camera;
    }

    void OnSceneLoaded(string scene)
    {
        foreach (Camera camera in SceneObject.FindAll<Camera>(includeInactive: true))
            if (camera.GetComponent<IgnoreLetterBox>() is null)
                camera.SceneObject.GetOrAddComponent<LetterBoxCamera>();
        UpdateLetterBox();
    }

    void UpdateLetterBox()
    {
        if (!isInit)
            return;
        currentScreenSize = Screen.Size;
        float shape = ShapeAskedFor();
        LetterBox rule = Array.Find(letterBoxes, rule => rule.Covers(shape));
        letterBoxMode = rule.boxMode;
        Rect bar1 = wholeScreen, bar2 = wholeScreen;
        view = wholeScreen;
        if (letterBoxMode == LetterBox.BoxMode.Pillar)
        {
            float width = rule.Aspect / Screen.Aspect, bar = (1 - width) / 2;
            view = new Rect(bar, 0, width, 1);
            bar1 = new Rect(0, 0, bar, 1);
            bar2 = new Rect(1 - bar, 0, bar, 1);
            letterBoxSingleSize = Screen.Width * bar;
        }
        else if (letterBoxMode == LetterBox.BoxMode.Letter)
        {
            float height = Screen.Aspect / rule.Aspect, bar = (1 - height) / 2;
            view = new Rect(0, bar, 1, height);
            bar1 = new Rect(0, 0, 1, bar);
            bar2 = new Rect(0, 1 - bar, 1, bar);
            letterBoxSingleSize = Screen.Height * bar;
        }
        else
            letterBoxSingleSize = 0;

        foreach (Camera camera in letterBoxCameras)
            camera.Viewport = view;
        SetBar(letterBoxCam1, bar1);
        SetBar(letterBoxCam2, bar2);
    }

    /// <summary>A window can be drawn upright while a flat picture is shown, or the other way round; then the picture gets the bars of a square one.</summary>
    static float ShapeAskedFor() => IsShownUpright ? MathF.Min(Screen.Aspect, MathF.BitDecrement(1)) : MathF.Max(Screen.Aspect, 1);

    void SetBar(Camera bar, Rect place)
    {
        bar.Viewport = place;
        bar.SceneObject.SetActive(letterBoxMode != LetterBox.BoxMode.None);
    }

    Routine Turn(Orientation orientation)
    {
        CurrentOrienation = orientation;
        StopRoutine(turning);
        return turning = StartRoutine(TurnScreen());
    }

    IEnumerator TurnScreen()
    {
        yield return Wait.EndOfFrame;
        Screen.Orientation = CurrentOrienation == Orientation.Landscape ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

        // A window that has the wanted shape already doesn't change, but its bars do.
        UpdateLetterBox();
    }
}
