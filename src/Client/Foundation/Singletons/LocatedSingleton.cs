using Pelmora.Engine;

/// <summary>A service that may have been placed in a scene; it is only made when none is found there.</summary>
public abstract class LocatedSingleton<T> : Component where T : LocatedSingleton<T>, new()
{
    static T? _instance;

    static LocatedSingleton() => World.Beginning += () => _instance = null;

    /// <summary>Nothing is made any more once the program ends: code that may run then has to expect null.</summary>
    public static T Instance
    {
        get
        {
            if (_instance.Exists())
                return _instance;
            _instance = SceneObject.FindFirst<T>();
            if (_instance is null && World.Current is { IsQuitting: false })
                Create();
            return _instance!;
        }
    }

    static void Create()
    {
        SceneObject holder = new("");
        _instance = holder.AddComponent<T>();
        holder.Name = "(singleton) " + typeof(T).FullName;
        holder.KeepAcrossScenes();
    }
}
