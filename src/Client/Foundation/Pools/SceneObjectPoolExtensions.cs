/*
 * Creates a root and a SceneObjectPool that fills itself with the first copies at once.
 */
namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

public static class SceneObjectPoolExtensions
{
    /// <summary>Pools copies of the component's whole object under a new root.</summary>
    public static SceneObjectPool<T> CreatePool<T>(this T poolRef, string rootName, Transform parent, int size, bool autoPooling, bool autoActivating) where T : Component
    {
        // The cast below needs the RectTransform that rect: true asks for.
        SceneObject root = new(rootName, parent, rect: true);
        ((RectTransform)root.Transform).SizeDelta = Vector2.Zero;
        // Growing copies poolRef again, so it must outlive a pool with autoPooling.
        return new SceneObjectPool<T>(root, size, () => poolRef.CopyObject(), autoPooling, autoActivating);
    }
}
