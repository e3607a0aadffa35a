/*
 * Applies one of two stored layouts, landscape or portrait, to the object's transform, going by
 * ScreenSystem.IsShownUpright. The field executeType picks the moment: once in Awake, once in
 * Start, or from Update whenever the screen changes. Execute does the work in each case and can
 * also be called from outside.
 */
namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Gives its object one place for landscape and another for portrait.</summary>
public sealed class ScreenOrienationTransform : Component
{
    public bool isUI;
    public ExecuteType executeType = ExecuteType.EveryFrame;

    public Vector3 localPosL;
    public Vector2 anchorMinL = new(0.5f);
    public Vector2 anchorMaxL = new(0.5f);
    public Vector2 pivotL = new(0.5f);
    public Vector2 anchoredPosL;
    public Vector3 localScaleL = Vector3.One;

    public Vector3 localPosP;
    public Vector2 anchorMinP = new(0.5f);
    public Vector2 anchorMaxP = new(0.5f);
    public Vector2 pivotP = new(0.5f);
    public Vector2 anchoredPosP;
    public Vector3 localScaleP = Vector3.One;

    /// <summary>For a user interface; by default the object's own.</summary>
    public RectTransform? rectTransform;

    (Vector2 Size, bool IsUpright) lastScreen;

    /// <summary>A square screen counts as landscape.</summary>
    public void Execute()
    {
        bool portrait = ScreenSystem.IsShownUpright;
        // Scale counts for both kinds of object, so it is set before the early return.
        Transform.LocalScale = portrait ? localScaleP : localScaleL;
        if (!isUI)
        {
            Transform.LocalPosition = portrait ? localPosP : localPosL;
            return;
        }
        RectTransform rect = rectTransform ?? RectTransform;
        rect.AnchorMin = portrait ? anchorMinP : anchorMinL;
        rect.AnchorMax = portrait ? anchorMaxP : anchorMaxL;
        rect.Pivot = portrait ? pivotP : pivotL;
        rect.AnchoredPosition = portrait ? anchoredPosP : anchoredPosL;
    }

    protected override void Awake()
    {
        if (executeType == ExecuteType.Created)
            Execute();
    }

    protected override void Start()
    {
        if (executeType == ExecuteType.FirstFrame)
            Execute();
    }

    protected override void Update()
    {
        (Vector2, bool) screen = (Screen.Size, ScreenSystem.IsShownUpright);
        // The orientation is compared along with the size, because a requested turn can flip
        // IsShownUpright while a window keeps its size. lastScreen starts at size zero, so the
        // first Update with a real screen applies the layout.
        if (executeType != ExecuteType.EveryFrame || screen == lastScreen)
            return;
        lastScreen = screen;
        Execute();
    }
}
