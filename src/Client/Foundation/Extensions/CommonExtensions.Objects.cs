namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

partial class CommonExtensions
{
    /// <summary>Puts the object and all its descendants on the layer.</summary>
    public static void ToLayer(this Transform transform, string layerName) => transform.ToLayer(Layers.IndexOf(layerName));

    public static void ToLayer(this Transform transform, int layer)
    {
        transform.SceneObject.Layer = layer;
        foreach (Transform child in transform.Children)
            child.ToLayer(layer);
    }

    /// <summary>The nearest object from here up whose name begins with one of these.</summary>
    public static Transform? FindInParent(this Transform transform, params string[] nameStarts)
    {
        Transform? candidate = transform;
        while (candidate is not null && !candidate.Name.StartsWith(nameStarts))
            candidate = candidate.Parent;
        return candidate;
    }

    /// <summary>What an orthographic camera sees of the world.</summary>
    public static Vector2 ClippingSizeOfOrthographic(this Camera? camera, Vector2 defaultSize) =>
        camera.Exists() ? new Vector2(camera.Aspect, 1) * (2 * camera.HalfHeight) : defaultSize;

    /// <summary>What a perspective camera sees of the world at a distance.</summary>
    public static Vector2 ClippingSizeOfPerspective(this Camera? camera, float distance, Vector2 defaultSize) =>
        camera.Exists() ? new Vector2(camera.Aspect, 1) * (2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360) * distance) : defaultSize;
}
