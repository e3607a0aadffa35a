namespace SlotGame;

using Pelmora.Engine;

/// <summary>
/// A process-wide service that is a component, made at its first use on an object of its own that outlives scenes.
/// While it is being made it can't be asked for: a service does its set-up in an explicit call after the first use.
/// </summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>, new()
{
    public const string ROOT_NAME = "SingletonObjects";

    static readonly Lock syncObj = new();
    static T? instance;
    static bool isCreating;
    static bool isApplicationQuit;

    static SceneSingleton() => World.Beginning += Forget;

    /// <summary>
    /// The service, made when there is none. It is typed as always there, since it is for everybody but code that may
    /// run while the program ends: after that has begun nothing is made again and this can be null, so OnDisable,
    /// OnDestroy and the like go through <see cref="InstanceOrNull"/> or <see cref="IsActive"/>.
    /// </summary>
    public static T Instance
    {
        get
        {
            if (!instance.Exists() && !isApplicationQuit)
                Create();
            return instance.OrNull()!;
        }
    }

    /// <summary>The service if it is there. Never makes it.</summary>
    public static T? InstanceOrNull => instance.OrNull();

    public static bool IsActive => instance.Exists();

    /// <summary>Removes the service; the next use makes a new one.</summary>
    public virtual void Release()
    {
        if (instance.Exists())
            SceneObject.Destroy();
        instance = null;
    }

    protected override void OnApplicationQuit() => isApplicationQuit = true;

    static void Create()
    {
        lock (syncObj)
        {
            if (instance.Exists())
                return;
            if (isCreating)
                throw new InvalidOperationException($"{typeof(T)} is asked for while it is being made");
            isCreating = true;
            try
            {
                SceneObject holder = new(typeof(T).FullName!, FindRoot().Transform);
                instance = holder.AddComponent<T>();
            }
            finally { isCreating = false; }
        }
    }

    static SceneObject FindRoot()
    {
        if (SceneObject.Find(ROOT_NAME) is { } existing)
            return existing;
        SceneObject root = new(ROOT_NAME);
        root.KeepAcrossScenes();
        return root;
    }

    static void Forget()
    {
        instance = null;
        isApplicationQuit = false;
    }
}
