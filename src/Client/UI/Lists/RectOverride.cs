/*
 * Lets a rect differ by platform: when enabled, RectOverride looks up the value for currentOs and
 * writes it to the part of the rect that overrideType names. RectOverrideSimulate watches an
 * authored platform and passes each change on to its event's listeners.
 */
namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

public enum RectOverrideType
{
    Position = 0,
    Size = 1,
    Scale = 2,

    /// <summary>The distances from the left and right edges of the parent.</summary>
    LeftAndRight = 3,
}

public enum RectOverrideOS
{
    Default = 0,
    iOS = 1,
    MS = 2,
}

[AuthoredRecord]
public sealed class RectOverrideValue
{
    public RectOverrideOS os = RectOverrideOS.iOS;
    public Vector2 value;
}

/// <summary>Gives a rect another place or size on one platform.</summary>
[NeedsRectTransform]
public sealed class RectOverride : Component
{
    public RectOverrideType overrideType;
    public List<RectOverrideValue> overrideValues = [];
    public RectOverrideOS currentOs;

    protected override void OnEnable()
    {
        // The first entry for the platform wins; without one the rect keeps its authored values.
        if (overrideValues.Find(entry => entry.os == currentOs)?.value is not { } value)
            return;
        RectTransform rect = RectTransform;
        switch (overrideType)
        {
            case RectOverrideType.Position: rect.AnchoredPosition = value; break;
            case RectOverrideType.Size: rect.SizeDelta = value; break;
            case RectOverrideType.Scale: rect.LocalScale = new Vector3(value, 1); break;
            // X is the left distance and Y the right one, negated because offsets grow to the
            // right: (20, 30) sets OffsetMin.X to 20 and OffsetMax.X to -30.
            case RectOverrideType.LeftAndRight:
                rect.OffsetMin = rect.OffsetMin with { X = value.X };
                rect.OffsetMax = rect.OffsetMax with { X = -value.Y };
                break;
        }
    }
}

/// <summary>Raises its event when the authored platform changes, to try out overrides.</summary>
public sealed class RectOverrideSimulate : Component
{
    public RectOverrideOS targetOS;
    public BoundEvent<RectOverrideOS> onTargetOsChanged = new();

    /// <summary>
    /// Starts as Default, so any other authored platform raises the event in the first Update.
    /// </summary>
    RectOverrideOS valueBefore;

    protected override void Update()
    {
        if (valueBefore == targetOS)
            return;
        valueBefore = targetOS;
        onTargetOsChanged.Invoke(targetOS);
    }
}
