namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Opens the content for the program in the order in which a start needs it.</summary>
public sealed class ProgramContent
{
    readonly Task first, rest;

    /// <summary>Begins to open everything that comes with the program, the first picture before all the rest.</summary>
    /// <param name="folder">Where built content is kept.</param>
    /// <param name="buildElsewhere">See <see cref="ContentStore.BuildElsewhere"/>.</param>
    /// <param name="buildAheadElsewhere">See <see cref="ContentStore.BuildAheadElsewhere"/>.</param>
    public ProgramContent(string folder, Func<string, bool>? buildElsewhere = null, Action<IEnumerable<string>>? buildAheadElsewhere = null)
    {
        Store = new ContentStore(folder, ContentCatalogue.All.Where(bundle => bundle != TitleContent.Bundle), CodeVersion.All)
        {
            BuildElsewhere = buildElsewhere,
            BuildAheadElsewhere = buildAheadElsewhere,
        };
        first = Task.Run(new ContentStore(folder, [TitleContent.Bundle], CodeVersion.All) { BuildElsewhere = buildElsewhere }.MountBuiltIns);
        rest = MountRest();
    }

    /// <summary>For a server to hand out.</summary>
    public ContentStore Store { get; }

    /// <summary>Whether <see cref="WaitForFirst"/> would return at once.</summary>
    public bool IsFirstDone => first.IsCompleted;

    /// <summary>Afterwards the game can begin.</summary>
    public void WaitForFirst() => first.GetAwaiter().GetResult();

    /// <summary>Afterwards everything that comes with the program is there.</summary>
    public void WaitForAll() => rest.GetAwaiter().GetResult();

    /// <summary>The scene of that name. Not for the game's own thread: it may have to wait until the scene has been made.</summary>
    public SceneObject? FindScene(string name)
    {
        if (BuiltIn.Load<SceneObject>(name) is { } scene)
            return scene;
        WaitForAll();
        return BuiltIn.Load<SceneObject>(name);
    }

    async Task MountRest()
    {
        await first.ConfigureAwait(false);
        Store.MountBuiltIns();
    }
}
