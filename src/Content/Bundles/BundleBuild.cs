namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>
/// A bundle in the making. While its function runs, <see cref="Art"/>, <see cref="Sounds"/> and <see cref="Faces"/> put what they
/// are asked for into it; drawing and rendering happen afterwards, on all cores.
/// </summary>
public sealed class BundleBuild
{
    [ThreadStatic] static BundleBuild? current;

    readonly BundleWriter writer;

    BundleBuild(BundleWriter writer) => this.writer = writer;

    internal static BundleBuild? Current => current;

    /// <summary>The part of the path after the last slash is what the game asks for.</summary>
    public void Add(string path, SceneObject template) => writer.Add(path, template);

    public void Add(string path, DataAsset asset) => writer.Add(path, asset);

    public void AddText(string path, string text) => writer.AddText(path, text);

    /// <summary>Gives a picture a name that the game can ask for.</summary>
    public void Add(string path, Sprite sprite) { }

    /// <summary>Gives a sound a name that the game can ask for.</summary>
    public void Add(string path, SoundClip sound) { }

    internal static byte[] Run(ContentBundle bundle, ContentHash inputs)
    {
        BundleBuild build = new(new BundleWriter(bundle.Name, inputs));
        BundleBuild? before = current;
        current = build;
        try { bundle.Fill(build); }
        finally { current = before; }
        return build.writer.ToArray();
    }
}
