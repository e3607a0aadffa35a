namespace SlotGame;

using Pelmora.Engine;

/// <summary>Lends out scene objects by one of their components instead of making them anew. Idle ones are parked under a root.</summary>
public sealed class SceneObjectPool<T> where T : Component
{
    public delegate T CreateFunc();

    readonly SceneObject root;
    readonly CreateFunc create;
    readonly Stack<T> pool = new();
    readonly bool autoPooling;
    readonly bool autoActivating;

    /// <param name="root">The parent of idle instances.</param>
    /// <param name="size">How many are made at once.</param>
    /// <param name="create">Makes one more.</param>
    /// <param name="autoPooling">Grows when it has run empty.</param>
    /// <param name="autoActivating">Activates what it lends out and deactivates what comes back.</param>
    public SceneObjectPool(SceneObject root, int size, CreateFunc create, bool autoPooling = false, bool autoActivating = false)
    {
        this.root = root;
        this.create = create;
        this.autoPooling = autoPooling;
        this.autoActivating = autoActivating;
        Allocate(size);
    }

    /// <summary>How many instances the pool has made, idle or not.</summary>
    public int Size { get; private set; }

    public int IdleCount => pool.Count;

    public int BusyCount => Size - IdleCount;

    /// <summary>
    /// The instance that came back last, still under the pool's root. Null only from an empty pool that may not grow.
    /// </summary>
    public T Get()
    {
        while (true)
        {
            if (pool.Count == 0)
            {
                if (!autoPooling)
                    return null!;
                Allocate(1);
            }
            T instance = pool.Pop();
            if (!instance.Exists())
                continue;
            if (autoActivating)
                instance.SceneObject.SetActive(true);
            return instance;
        }
    }

    /// <summary>Parks the instance. One that is parked already stays as it is, as long as parked instances are inactive.</summary>
    public void Return(T obj)
    {
        if (obj.Exists() && (obj.Transform.Parent != root.Transform || obj.SceneObject.ActiveInHierarchy))
            Park(obj);
    }

    /// <summary>Destroys the idle instances. Those lent out belong to their users.</summary>
    public void Release()
    {
        while (pool.TryPop(out T? instance))
            if (instance.Exists())
                instance.SceneObject.Destroy();
    }

    /// <summary>Another component of each idle instance, the last returned first; null where there is none.</summary>
    public List<K?> ToList<K>() where K : class => [.. pool.Select(instance => instance.GetComponent<K>())];

    void Allocate(int size)
    {
        Size += size;
        for (; size > 0; size--)
            Park(create());
    }

    void Park(T obj)
    {
        obj.Transform.SetParent(root.Transform, false);
        if (autoActivating)
            obj.SceneObject.SetActive(false);
        pool.Push(obj);
    }
}
