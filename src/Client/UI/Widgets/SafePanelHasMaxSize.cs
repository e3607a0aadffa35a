namespace Nibo.UI;

using global::System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>A panel as wide as the safe part of the screen, up to a limit.</summary>
[NeedsRectTransform]
public sealed class SafePanelHasMaxSize : Component
{
    static SafePanel.SafeMargin customSafeMargin;
    static bool useCustomSafeArea;

    /// <summary>In units of the interface; 0 for no limit.</summary>
    public Vector2 maxSize;

    /// <summary>Custom margins are the same on opposite sides, the larger of the two.</summary>
    public bool onBothSides = true;

    Rect latestSafeArea;

    static SafePanelHasMaxSize() => World.Beginning += () => useCustomSafeArea = false;

    /// <summary>All such panels keep these distances instead of the device's own.</summary>
    public static void SetCustomSafeArea(SafePanel.SafeMargin margin) => (customSafeMargin, useCustomSafeArea) = (margin, true);

    protected override void Update()
    {
        Vector2 screen = Screen.Size;
        Rect area = !useCustomSafeArea ? Screen.SafeArea : onBothSides ? SafePanel.OnBothSides(customSafeMargin.Within(screen), screen) : customSafeMargin.Within(screen);
        Vector2 size = area.Size / (GetComponentInParent<Canvas>()?.RootCanvas.ScaleFactor ?? 1);
        area = new Rect(area.Min, new Vector2(Limit(size.X, maxSize.X), Limit(size.Y, maxSize.Y)));
        if (latestSafeArea == area)
            return;
        latestSafeArea = area;
        RectTransform.SetWidth(area.Width);

        static float Limit(float size, float max) => max != 0 ? MathF.Min(size, max) : size;
    }
}
