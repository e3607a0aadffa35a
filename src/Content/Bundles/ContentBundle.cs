namespace Pelmora.Content;

using Pelmora.Contract;
using SkiaSharp;

/// <summary>
/// One bundle that clients can ask for. Every public static field of this type, or with a list of them, is found by
/// itself; the build function runs when somebody first wants the bundle.
/// </summary>
public sealed class ContentBundle
{
    readonly Action<BundleBuild> build;
    readonly Lazy<IReadOnlySet<string>> stock;

    /// <summary>
    /// Before this call the drawing library leaves out what newer processors can do, and takes twice the time. It comes before anything is
    /// drawn: colours that are taken from a drawing would differ a little between one made before and one made after.
    /// </summary>
    static ContentBundle() => SKGraphics.Init();

    public ContentBundle(string name, Action<BundleBuild> build)
    {
        Name = name;
        this.build = build;
        stock = new(() => BundleBuild.List(this));
    }

    /// <summary>What the client calls it: lower case letters, digits and underscores.</summary>
    public string Name { get; }

    /// <summary>Whether it comes with the program and is there before anything is downloaded.</summary>
    public bool IsBuiltIn { get; init; }

    /// <summary>
    /// Asks <see cref="Art"/>, <see cref="Sounds"/> and <see cref="Fonts"/> for everything that other bundles may take from here.
    /// </summary>
    public Action? Stock { get; init; }

    /// <summary>Who asks for that bundle will want this one next, so it is made meanwhile.</summary>
    public string? After { get; init; }

    /// <summary>
    /// Bundles beside <see cref="SharedBundle"/> that are open whenever this one is. What they have in stock is referred to, not made again.
    /// </summary>
    public ContentBundle[] LeansOn { get; init; } = [];

    /// <summary>Which machine it holds, for pictures of it in other bundles.</summary>
    public (MachineSheet Sheet, Theme Theme)? Machine { get; init; }

    /// <summary>The bundle that this one gets the asset from, if any has it in stock.</summary>
    internal ContentBundle? HomeOf(string path) =>
        this == SharedBundle.Bundle ? null : SharedBundle.Bundle.stock.Value.Contains(path) ? SharedBundle.Bundle : Array.Find(LeansOn, other => other.stock.Value.Contains(path));

    internal void Fill(BundleBuild into)
    {
        Stock?.Invoke();
        build(into);
    }
}
