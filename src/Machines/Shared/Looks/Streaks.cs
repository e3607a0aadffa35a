/*
 * Hangs a trail on a flying component as a child, drawn by a line that narrows to nothing and
 * fades out along its length.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

public static class Streaks
{
    /// <summary>A streak of light behind something that flies.</summary>
    public static TrailRenderer Streak(this Component flying, float width) => flying.Child<TrailRenderer>("streak").With(trail =>
    {
        trail.line = trail.Add<LineRenderer>();
        trail.line.width = width * Placing.Unit;
        trail.line.widthCurve = Curves.Through((0, 1), (1, 0));
        trail.line.colors = Fading("ffe070", "ff5010");
        trail.line.SharedMaterial = LightParts.Shining();
        // One below the effect order, so sprites drawn at that order cover the streak.
        trail.line.SortingOrder = SortingOrders.Effect - 1;
    });

    public static Gradient Fading(string head, string tail) => new(Color.Hex(head).WithAlpha(0.85f), Color.Hex(tail).WithAlpha(0));
}
