/*
 * Keeps two snapshots of a part's placing and swaps them when the window turns. WhenUpright in
 * ToolParts records both forms and shows the flat one; after that, Update compares the screen with
 * isUpright and calls Show only when the two differ.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Gives a part of the overlay another place while the window stands upright.</summary>
public sealed class UprightForm : Component
{
    public Form flat = new();
    public Form upright = new();

    bool isUpright;

    /// <summary>
    /// Checks at once, so a part that was disabled while the window turned takes its right place on
    /// being enabled.
    /// </summary>
    protected override void OnEnable() => Update();

    protected override void Update()
    {
        if (Screen.IsPortrait == isUpright)
            return;
        isUpright = !isUpright;
        Show(isUpright ? upright : flat);
    }

    internal void Show(Form form)
    {
        RectTransform rect = RectTransform;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (form.anchorMin, form.anchorMax, form.pivot);
        (rect.AnchoredPosition, rect.LocalScale) = (form.position, form.scale);
        // Otherwise the size may be a layout's business.
        if (flat.size != upright.size)
            rect.SizeDelta = form.size;
        // A part without a grid is skipped here, and Form.Of has stored 0 columns for it.
        GetComponent<GridLayout>()?.constraintCount = form.columns;
    }

    [AuthoredRecord]
    public sealed class Form
    {
        public Vector2 anchorMin, anchorMax, pivot, position, size;
        public Vector3 scale;
        public int columns;

        internal static Form Of(RectTransform rect) => new()
        {
            anchorMin = rect.AnchorMin,
            anchorMax = rect.AnchorMax,
            pivot = rect.Pivot,
            position = rect.AnchoredPosition,
            size = rect.SizeDelta,
            scale = rect.LocalScale,
            columns = rect.GetComponent<GridLayout>()?.constraintCount ?? 0,
        };
    }
}
