namespace SlotGame.DeveloperTools;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Lays widgets out as what they stand for lies in the machine.</summary>
static class Mirroring
{
    /// <summary>Scaled so that a symbol of the reel becomes a cell, with the middle between the first and the last widget at 0.</summary>
    public static void Place(IReadOnlyList<Component> widgets, Func<int, Transform> originalOf, BaseReel reel, Vector2 cell)
    {
        Vector2 factor = cell / (reel.symbolSize * originalOf(0).LossyScale.AsVector2());
        // Reels that shrink to nothing during a transition have no places to follow.
        if (!float.IsFinite(factor.LengthSquared()))
            return;
        Vector3 middle = (originalOf(0).Position + originalOf(widgets.Count - 1).Position) / 2;
        for (int i = 0; i < widgets.Count; i++)
            widgets[i].Transform.LocalPosition = new Vector3((originalOf(i).Position - middle).AsVector2() * factor, 0);
    }

    static Vector2 AsVector2(this Vector3 value) => new(value.X, value.Y);
}
