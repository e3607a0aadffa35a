namespace SlotGame;

using Pelmora.Engine;

/// <summary>A process-wide service without a scene object, made at its first use. Its constructor may be private.</summary>
public abstract class Singleton<T> where T : Singleton<T>
{
    static readonly Lock syncObject = new();
    static T? instance;

    static Singleton() => World.Beginning += () => instance = null;

    public static T Instance
    {
        get
        {
            if (instance is { } existing)
                return existing;
            lock (syncObject)
                return instance ??= (T)Activator.CreateInstance(typeof(T), true)!;
        }
    }

    /// <summary>Forgets the service; the next use makes a new one.</summary>
    public virtual void Release() => instance = null;
}
