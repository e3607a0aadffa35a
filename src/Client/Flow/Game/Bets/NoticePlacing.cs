namespace Keltro.Game;

using System.Numerics;
using Pelmora.Engine;

static class NoticePlacing
{
    /// <summary>Puts a part of a panel to a place in the world, whatever the panel's own scale.</summary>
    public static void PlaceAt(this Component panel, Transform part, Vector2 place, Vector2 offset = default)
    {
        Vector3 local = panel.Transform.InverseTransformPoint(new Vector3(place, panel.Transform.Position.Z));
        part.LocalPosition = new Vector3(local.X + offset.X, local.Y + offset.Y, 0);
    }
}
