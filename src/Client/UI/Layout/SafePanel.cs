namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Keeps its rect within the part of the screen that no notch or rounded corner covers.</summary>
[NeedsRectTransform]
public sealed class SafePanel : Component
{
    static SafeMargin customSafeMargin;
    static bool useCustomSafeArea;

    public Direction direction;

    /// <summary>Opposite sides keep the same distance, the larger of the two.</summary>
    public bool onBothSides = true;

    (Rect Area, Vector2 Screen, Direction Direction) last = (default, Vector2.One, default);

    static SafePanel() => World.Beginning += SetDefaultSafeArea;

    /// <summary>Which sides keep their distance.</summary>
    public enum Direction
    {
        Horizontal = 0,
        Vertical = 1,
        All = 2,

        /// <summary>The panel fills its parent.</summary>
        None = 3,
    }

    /// <summary>Distances from the edges of the screen, in pixels.</summary>
    public record struct SafeMargin(int left, int right, int top, int bottom)
    {
        /// <summary>What they leave free of a screen.</summary>
        internal readonly Rect Within(Vector2 screen) => Rect.FromEdges(left, bottom, screen.X - right, screen.Y - top);
    }

    /// <summary>All panels keep these distances instead of the device's own.</summary>
    public static void SetCustomSafeArea(SafeMargin margin) => (customSafeMargin, useCustomSafeArea) = (margin, true);

    public static void SetDefaultSafeArea() => useCustomSafeArea = false;

    /// <summary>The larger of the distances at the left and right.</summary>
    public static float GetLargerMarginX(Rect safeArea, Vector2 screenSize) => MathF.Max(safeArea.XMin, screenSize.X - safeArea.XMax);

    /// <summary>The larger of the distances at the bottom and top.</summary>
    public static float GetLargerMarginY(Rect safeArea, Vector2 screenSize) => MathF.Max(safeArea.YMin, screenSize.Y - safeArea.YMax);

    internal static Rect OnBothSides(Rect safeArea, Vector2 screenSize)
    {
        Vector2 margin = new(GetLargerMarginX(safeArea, screenSize), GetLargerMarginY(safeArea, screenSize));
        return new Rect(margin, screenSize - margin * 2);
    }

    public void Refresh()
    {
        Vector2 screen = Screen.Size;
        Rect area = useCustomSafeArea ? customSafeMargin.Within(screen) : Screen.SafeArea;
        area = WithoutLetterBox(onBothSides ? OnBothSides(area, screen) : area, screen);
        if (last == (area, screen, direction))
            return;
        last = (area, screen, direction);
        ApplySafeArea(area, screen);
    }

    protected override void Awake() => Refresh();

    protected override void Update() => Refresh();

    /// <summary>The bars around the picture cover a part of the margins already.</summary>
    static Rect WithoutLetterBox(Rect area, Vector2 screen)
    {
        if (ScreenSystem.InstanceOrNull is not { } system || !system.IsLetterBoxActive())
            return area;
        bool isPillar = system.GetLetterBoxMode() == ScreenSystem.LetterBox.BoxMode.Pillar;
        Vector2 bar = system.GetLetterBoxSingleSize() * (isPillar ? Vector2.UnitX : Vector2.UnitY);
        Vector2 min = Vector2.Max(Vector2.Zero, area.Min - bar), max = screen - Vector2.Max(Vector2.Zero, screen - area.Max - bar);
        return new Rect(min, max - min);
    }

    void ApplySafeArea(Rect area, Vector2 screen)
    {
        Vector2 min = area.Min / screen, max = area.Max / screen;
        if (direction is Direction.Horizontal or Direction.None)
            (min.Y, max.Y) = (0, 1);
        if (direction is Direction.Vertical or Direction.None)
            (min.X, max.X) = (0, 1);
        RectTransform rect = RectTransform;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (min, max, new Vector2(0.5f));
        rect.AnchoredPosition = rect.SizeDelta = Vector2.Zero;
        rect.LocalScale = Vector3.One;
        Canvas.ForceUpdate();
    }
}
