namespace Pelmora.Engine;

/// <summary>Cuts everything below its object to the shape of the object's own graphic, where that is at least half opaque.</summary>
[NeedsRectTransform, Tracked]
public sealed class ShapeMask : Component
{
    /// <summary>Whether the graphic itself is drawn as well.</summary>
    public bool showGraphic = true;

    public Graphic? Graphic => SceneObject.GetComponent<Graphic>();
}
