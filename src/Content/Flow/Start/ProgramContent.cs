namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Opens the content for the program in the order in which a start needs it.</summary>
public sealed class ProgramContent
{
    readonly Task rest;

    /// <summary>Returns with the first picture at hand. Everything else that comes with the program follows on other threads.</summary>
    /// <param name="folder">Where built content is kept.</param>
    public ProgramContent(string folder)
    {
        new ContentStore(folder, [TitleContent.Bundle], CodeVersion.All).MountBuiltIns();
        Store = new ContentStore(folder, ContentCatalogue.All.Where(bundle => bundle != TitleContent.Bundle), CodeVersion.All);
        rest = Task.Run(Store.MountBuiltIns);
    }

    /// <summary>For a server to hand out.</summary>
    public ContentStore Store { get; }

    /// <summary>The scene of that name. Not for the game's own thread: it may have to wait until the scene has been made.</summary>
    public SceneObject? FindScene(string name)
    {
        if (BuiltIn.Load<SceneObject>(name) is { } scene)
            return scene;
        rest.GetAwaiter().GetResult();
        return BuiltIn.Load<SceneObject>(name);
    }
}
