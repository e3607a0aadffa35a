namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Fits the interface of a machine to the screen, whether the machine lies flat or stands upright.</summary>
public sealed class SlotCanvasScaler : Component
{
    /// <summary>The shape of an upright tablet.</summary>
    const float ASPECT_PORTRAIT_4_3 = 0.75f;

    /// <summary>Empty for the one on the same object.</summary>
    public CanvasScaler? canvasScaler;

    /// <summary>Empty for that of the canvas on the same object.</summary>
    public Camera? canvasCamera;
    public Vector2 referenceSize = new(1280, 720);
    public SlotOrientationType slotOrientationType;

    /// <summary>How much the height counts on an upright tablet.</summary>
    public float matchWidthOrHeight_4_3 = 0.25f;

    Vector2 screenSize;

    public bool IsValid() => canvasScaler.Exists() && canvasCamera.Exists();

    public void UpdateCanvas()
    {
        if (!IsValid())
            return;
        bool isUpright = slotOrientationType == SlotOrientationType.Portrait;
        Vector2 size = isUpright ? new Vector2(referenceSize.Y, referenceSize.X) : referenceSize;
        canvasScaler!.scaleMode = CanvasScaleMode.ScaleWithScreen;
        canvasScaler.referenceSize = size;
        canvasScaler.matchMode = isUpright ? CanvasMatchMode.WidthOrHeight : CanvasMatchMode.Expand;
        if (isUpright)
            canvasScaler.matchWidthOrHeight = GetPortraitMatchWidthOrHeight(canvasCamera!.Aspect, size, matchWidthOrHeight_4_3);
    }

    public void SetReferenceSize(float referenceWidth, float referenceHeight) => referenceSize = new Vector2(referenceWidth, referenceHeight);

    public void SetOrientation(SlotOrientationType orientation) => slotOrientationType = orientation;

    /// <summary>Whether the picture has another size than when this was asked last.</summary>
    public bool ScreenSizeChanged()
    {
        Vector2 before = screenSize;
        screenSize = ScreenSystem.Picture.Size;
        return screenSize != before;
    }

    /// <summary>0 keeps the width, 1 the height. From the reference's shape on, wider screens let the height count more.</summary>
    public static float GetPortraitMatchWidthOrHeight(float camAspect, Vector2 referenceSize, float matchWidthOrHeight)
    {
        float aspect = referenceSize.Y == 0 ? 1 : referenceSize.X / referenceSize.Y;
        return camAspect <= aspect || aspect == ASPECT_PORTRAIT_4_3 ? 0
            : Math.Clamp((camAspect - aspect) / (ASPECT_PORTRAIT_4_3 - aspect), 0, 1) * matchWidthOrHeight;
    }

    protected override void Awake()
    {
        canvasScaler = canvasScaler.OrNull() ?? GetComponent<CanvasScaler>();
        canvasCamera = canvasCamera.OrNull() ?? GetComponent<Canvas>()?.camera;
    }

    protected override void Start()
    {
        if (IsValid())
            UpdateCanvas();
        else
            SceneObject.Destroy();
    }

    protected override void Update()
    {
        if (ScreenSizeChanged())
            UpdateCanvas();
    }
}
