namespace Pelmora.Engine;

/// <summary>Loads authored scenes by name; each replaces the one before. Kept objects stay.</summary>
public static class Scenes
{
    sealed class State
    {
        public string Active = "";
        public SceneLoad? Loading;
        public Action<string>? Loaded;
    }

    static readonly System.Runtime.CompilerServices.ConditionalWeakTable<World, State> states = new();

    static State Own => states.GetOrCreateValue(World.Current ?? throw new InvalidOperationException("No world runs on this thread"));

    /// <summary>Where scenes come from: a template by scene name. By default the built-in assets.</summary>
    public static Func<string, SceneObject?> Source { get; set; } = name => BuiltIn.Load<SceneObject>(name);

    public static string Active => Own.Active;

    /// <summary>After the new scene's objects have woken.</summary>
    public static event Action<string> Loaded
    {
        add => Own.Loaded += value;
        remove => Own.Loaded -= value;
    }

    /// <summary>Begins to load a scene; it takes over in a later frame, once it is allowed to.</summary>
    public static SceneLoad Load(string name, bool activate = true)
    {
        State state = Own;
        SceneLoad load = new(name) { MayActivate = activate };
        state.Loading?.Cancel();
        state.Loading = load;
        MainThread.Run(() => Task.FromResult(Source(name)), (template, failure) =>
        {
            if (failure is not null)
                Log.Exception(failure, null, $"loading the scene {name}");
            else if (template is null)
                Log.Error($"There is no scene \"{name}\"");
            load.Ready(template);
        });
        return load;
    }

    internal static void Advance(World world)
    {
        if (!states.TryGetValue(world, out State? state) || state.Loading is not { IsReady: true } load)
            return;
        if (load.Template is null)
        {
            state.Loading = null;
            load.End(false);
            return;
        }
        if (!load.MayActivate)
            return;
        state.Loading = null;
        world.ClearScene();
        GlyphAtlas.Current.BeginScene();
        state.Active = load.Name;
        TreeCopier.Copy(load.Template, null, false, load.Name);
        load.End(true);
        state.Loaded?.Invoke(load.Name);
    }
}

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoad(string name) : IWaitable
{
    public string Name => name;

    /// <summary>While false the load stops at a progress of 0.9 and the old scene stays.</summary>
    public bool MayActivate { get; set; }

    public float Progress => IsDone ? 1 : IsReady ? 0.9f : 0;

    public bool IsDone { get; private set; }

    public bool IsSuccess { get; private set; }

    public bool KeepWaiting => !IsDone;

    internal bool IsReady { get; private set; }

    internal SceneObject? Template { get; private set; }

    internal void Ready(SceneObject? template)
    {
        Template = template;
        IsReady = true;
    }

    internal void End(bool success)
    {
        IsSuccess = success;
        IsDone = true;
    }

    internal void Cancel() => End(false);
}
