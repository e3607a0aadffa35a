namespace Nibo.Interaction;

using global::System.Numerics;
using Pelmora.Engine;

/// <summary>Questions to ask before a tap is taken as one on the world behind the interface.</summary>
public static class Interaction
{
    static readonly List<PointerHit> hits = [];

    public static bool IsTouchOrMouseDown() => Input.Touches is [{ Phase: TouchPhase.Began }, ..];

    public static bool IsPointerOverUIObject() => Input.Touches.Count > 0 && Pointers.IsOverInterface(Input.Touches[0].Id);

    internal static bool IsInterfaceAt(Vector2 position)
    {
        Pointers.HitsAt(position, hits);
        return hits.Exists(static hit => hit.Object.GetComponent<Graphic>() is not null);
    }
}
