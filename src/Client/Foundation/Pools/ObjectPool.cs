namespace SlotGame;

/// <summary>Lends out plain objects instead of making them anew.</summary>
public sealed class ObjectPool<T>
{
    readonly Func<T> create;
    readonly Stack<T> pool = new();
    readonly bool autoPooling;
    int size;

    public ObjectPool(int size, Func<T> create, bool autoPooling = false)
    {
        this.create = create;
        this.autoPooling = autoPooling;
        Allocate(size);
    }

    /// <summary>How many objects the pool has made, idle or not.</summary>
    public int Size => size;

    public int IdleCount => pool.Count;

    public void Allocate(int n)
    {
        size += n;
        for (; n > 0; n--)
            pool.Push(create());
    }

    /// <summary>The object that came back last. Empty only from an empty pool that may not grow.</summary>
    public T Get()
    {
        if (pool.Count == 0)
        {
            if (!autoPooling)
                return default!;
            Allocate(1);
        }
        return pool.Pop();
    }

    /// <summary>To be called once for each object taken: the pool doesn't notice a second time.</summary>
    public void Return(T obj) => pool.Push(obj);
}
