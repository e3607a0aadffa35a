namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// A reel whose symbols lie round the front of a drum. The line that they run along is bent there, and goes straight back
/// behind both ends of the arc.
/// </summary>
public class VerticalReel3D : VerticalReel
{
    /// <summary>Which symbols are drawn over their neighbours.</summary>
    public enum SortingOrderType
    {
        NONE = 0,

        /// <summary>The higher ones.</summary>
        ASCENDING = 1,

        /// <summary>The lower ones.</summary>
        DESCENDING = 2,
    }

    const int DEFAULT_SORTING_ORDER = -10;
    const float ToRadians = MathF.PI / 180;

    public float radius = 5;

    /// <summary>From the front of the drum to either end of the arc.</summary>
    public float arcAngle = 90;

    /// <summary>How much symbols turn with the drum.</summary>
    public float roationFactor = 1;

    public SortingOrderType orderType;

    /// <summary>The way from the front to either end of the arc.</summary>
    float circumferenceQuater;

    public override void OnSlotMachineStart()
    {
        CalculateCircumferenceQuater();
        base.OnSlotMachineStart();
    }

    public void CalculateCircumferenceQuater() => circumferenceQuater = arcAngle * ArcPerDegree;

    public Vector3 CalculatePositionByAngle(float angle)
    {
        (float sin, float cos) = MathF.SinCos((angle + 180) * ToRadians);
        return new Vector3(0, radius * sin, radius + radius * cos);
    }

    public float CalculateAngleByPosition(Vector3 position, bool convertAbs)
    {
        float angle = MathF.Atan2(position.Y, position.Z - radius) / ToRadians + 180;
        return convertAbs ? AbsAngle(angle) : angle;
    }

    public float CalculateAngleByDistance(float dist, bool convertAbs)
    {
        float angle = -dist / ArcPerDegree;
        return convertAbs ? AbsAngle(angle) : angle;
    }

    public float AbsAngle(float angle)
    {
        while (angle < 0)
            angle += 360;
        return angle;
    }

    public float CalculateRotation(float z1, float y1, float z2, float y2) =>
        roationFactor * (MathF.Atan2(z2 - z1, y2 - y1) / ToRadians - 90);

    /// <summary>Orders a symbol by its height, from its next look on.</summary>
    public static void SetSortingOrder(SortingOrderType orderType, Symbol symbol, float y)
    {
        if (orderType == SortingOrderType.NONE)
            return;
        int step = (int)MathF.Round(y);
        int order = orderType == SortingOrderType.DESCENDING ? DEFAULT_SORTING_ORDER - step : 2 * DEFAULT_SORTING_ORDER + step;
        foreach (SymbolVisualGroup group in symbol.visualGroups)
            foreach (SymbolVisualElement element in group.elements)
            {
                element.changeSortingOrder = true;
                element.sortingOrder = order;
            }
    }

    protected override IEnumerator OnIdleState()
    {
        CalculateCircumferenceQuater();
        return base.OnIdleState();
    }

    public override void SetSymbolLocalPosition(Symbol symbol, float y)
    {
        float onArc = Math.Clamp(y, -circumferenceQuater, circumferenceQuater);
        float behind = Math.Abs(y - onArc);
        Vector3 position = CalculatePositionByAngle(CalculateAngleByDistance(onArc, true));
        position.Z += behind;
        symbol.Transform.LocalPosition = position;
        float turn = behind > 0 ? 90 * Math.Sign(y) : CalculateRotation(position.Z, position.Y, radius, 0);
        symbol.Transform.Euler = new Vector3(turn, 0, 0);
        SetSortingOrder(orderType, symbol, position.Y);
    }

    public override float CalculatePositionY(Vector3 localPosition)
    {
        if (localPosition.LengthSquared() < 1e-10f)
            return 0;
        float behind = localPosition.Z - radius;
        if (behind > 0)
            return localPosition.Y < 0 ? -behind - circumferenceQuater : behind + circumferenceQuater;
        float angle = CalculateAngleByPosition(localPosition, true);
        return ArcPerDegree * (localPosition.Y > 0 ? 360 - angle : -angle);
    }

    float ArcPerDegree => radius * ToRadians;
}
