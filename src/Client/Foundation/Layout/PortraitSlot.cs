namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Lays out a portrait machine along the edges of its camera's view, and draws it together on wide screens.</summary>
public sealed class PortraitSlot : ResolutionBehaviour
{
    const float ASPECT_4_3 = 0.75f;

    public Vector2 referenceSize = new(720, 1280);
    public int pixelsPerUnit = 100;
    public Camera cam;
    public CameraMatchMode camMatchMode = CameraMatchMode.Width;

    /// <summary>How far the elements follow the width rather than the height on a screen of 3:4.</summary>
    public float matchWidthOrHeight_4_3 = 0.25f;
    public Element[] elements = [];

    Vector2 screenSize;

    public enum CameraMatchMode
    {
        Height = 0,
        Width = 1,
    }

    public enum Anchor
    {
        TL = 0,
        T = 1,
        TR = 2,
        L = 3,
        C = 4,
        R = 5,
        BL = 6,
        B = 7,
        BR = 8,
    }

    public float ScreenAspect => screenSize.X / screenSize.Y;

    public override void ResetElement() { }

    public override void UpdateElement(bool force)
    {
        if (!force && !HasChanged())
            return;
        screenSize = CurrentScreenSize();
        UpdateCamera();
        foreach (Element element in elements)
            if (element.target.Exists())
                Place(element, element.target);
    }

    /// <summary>The screen has another size, or something else has scaled an element.</summary>
    public bool HasChanged() =>
        screenSize != CurrentScreenSize()
        || Array.Exists(elements, e => e.target.Exists() && Vector3.DistanceSquared(e.target.LossyScale, e.lastLossyScale) >= 1e-10f);

    void UpdateCamera()
    {
        if (cam.Orthographic)
            cam.HalfHeight = 0.5f / pixelsPerUnit * (camMatchMode == CameraMatchMode.Width ? referenceSize.X / ScreenAspect : referenceSize.Y);
    }

    void Place(Element element, Transform target)
    {
        float unit = 1f / pixelsPerUnit;
        Vector2 size = element.pixelSize * unit, offset = element.offset * unit;
        Vector2 place = element.AnchorSide * new Vector2(size.X / 2, cam.HalfHeight);
        float scale = 1;

        float reference = referenceSize.Y == 0 ? 1 : referenceSize.X / referenceSize.Y;
        if (ScreenAspect > reference)
        {
            float wide = reference == ASPECT_4_3 ? 0 : Math.Clamp((ScreenAspect - reference) / (ASPECT_4_3 - reference), 0, 1);
            float match = Math.Clamp(matchWidthOrHeight_4_3 * wide, 0, 1);
            place.Y += wide * element.ypos_4_3;
            scale = (1 + (element.scale_4_3 - 1) * wide) * (1 + (reference / ScreenAspect - 1) * match);
        }

        target.LocalScale = new Vector3(scale);
        element.lastLossyScale = target.LossyScale;
        Vector2 fromPivot = new Vector2(element.lastLossyScale.X, element.lastLossyScale.Y) * size * (new Vector2(0.5f) - element.pivot);
        place += new Vector2(offset.X, scale * offset.Y) + fromPivot;
        target.Position = new Vector3(place.X, Math.Max(place.Y, element.minPosY), target.Position.Z);
    }

    /// <summary>One part of the machine, with its size in the reference picture.</summary>
    [AuthoredRecord]
    public sealed class Element
    {
        public Transform? target;
        public Vector2 pixelSize = new(720, 1280);
        public Anchor anchor = Anchor.B;
        public Vector2 pivot = new(0.5f);
        public Vector2 offset;

        /// <summary>The element never lies lower in the world.</summary>
        public float minPosY;
        public float scale_4_3 = 0.8f;
        public float ypos_4_3 = 0.35f;

        internal Vector3 lastLossyScale;

        /// <summary>-1, 0 or 1 for left, middle and right, and for bottom, middle and top.</summary>
        internal Vector2 AnchorSide => Enum.IsDefined(anchor) ? new Vector2((int)anchor % 3 - 1, 1 - (int)anchor / 3) : Vector2.Zero;
    }
}
