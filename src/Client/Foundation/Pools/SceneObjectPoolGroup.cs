namespace SlotGame;

using Pelmora.Engine;

/// <summary>Pools of scene objects under one root, by id.</summary>
public sealed class SceneObjectPoolGroup<T>(SceneObject root) where T : Component
{
    readonly Dictionary<string, SceneObjectPool<T>> poolDic = [];

    /// <summary>Pools copies of an object under the id. An id that has a pool keeps it.</summary>
    public void Add(string id, T referenceObj, int size, bool autoPooling) => Add(id, () => referenceObj.CopyObject(), size, autoPooling);

    public void Add(string id, SceneObjectPool<T>.CreateFunc createFunc, int size, bool autoPooling)
    {
        if (!poolDic.ContainsKey(id))
            poolDic[id] = new SceneObjectPool<T>(root, size, createFunc, autoPooling, autoActivating: true);
    }

    /// <summary>Ends a pool. Instances that are out stay alive.</summary>
    public void Remove(string id)
    {
        if (poolDic.Remove(id, out SceneObjectPool<T>? pool))
            pool.Release();
    }

    public bool Contains(string id) => poolDic.ContainsKey(id);

    public int Size(string id) => poolDic.GetValueOrDefault(id)?.Size ?? 0;

    public int IdleCount(string id) => poolDic.GetValueOrDefault(id)?.IdleCount ?? 0;

    public T? Get(string id) => poolDic.GetValueOrDefault(id)?.Get();

    /// <summary>False when the id has no pool; the object then stays where it is.</summary>
    public bool Return(string id, T obj)
    {
        if (!poolDic.TryGetValue(id, out SceneObjectPool<T>? pool))
            return false;
        pool.Return(obj);
        return true;
    }

    public void Release()
    {
        foreach (SceneObjectPool<T> pool in poolDic.Values)
            pool.Release();
        poolDic.Clear();
    }
}
