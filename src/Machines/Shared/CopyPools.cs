namespace SlotGame.Machine;

using Pelmora.Engine;

public static class CopyPools
{
    /// <summary>Copies of a template below a root. They grow in number when they run out, and are shown when they are taken.</summary>
    public static SceneObjectPool<T> PoolOfCopies<T>(this T template, SceneObject root, int size) where T : Component =>
        new(root, size, () => template.CopyObject(root.Transform), true, true);
}
