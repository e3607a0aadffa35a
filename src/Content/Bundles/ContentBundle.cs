namespace Pelmora.Content;

/// <summary>
/// One bundle that clients can ask for. Every public static field of this type (or an array of it) is found and listed by
/// itself; the build function runs when somebody first wants the bundle.
/// </summary>
public sealed class ContentBundle(string name, Action<BundleBuild> build)
{
    readonly Lazy<HashSet<string>> stock = new(() => []);

    /// <summary>What the client calls it, in lower case.</summary>
    public string Name => name;

    /// <summary>Whether it comes with the program and is there before anything is downloaded.</summary>
    public bool IsBuiltIn { get; init; }

    /// <summary>
    /// Calls <see cref="Art"/>, <see cref="Sounds"/> and <see cref="Faces"/> for everything that other bundles may take from this one.
    /// </summary>
    public Action? Stock { get; init; }

    /// <summary>Bundles that are open whenever this one is. What they have in stock is referred to, not made again.</summary>
    public ContentBundle[] LeansOn { get; init; } = [];

    internal void Fill(BundleBuild into) => build(into);
}
