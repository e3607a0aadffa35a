namespace Pelmora.Engine;

/// <summary>Where this installation keeps its files. The host chooses the top folder before anything is read.</summary>
public static class Folders
{
    /// <summary>The top folder, ours alone.</summary>
    public static string Root { get; set; } = Path.Combine(Path.GetTempPath(), "pelmora");

    /// <summary>The game's own lasting files. It lies below <see cref="Root"/>, so that its parent is ours as well.</summary>
    public static string Persistent => Path.Combine(Root, "data");

    public static string BundleCache => Path.Combine(Root, "bundles");

    /// <summary>Bundles that come with the program.</summary>
    public static string BuiltInBundles { get; set; } = Path.Combine(AppContext.BaseDirectory, "bundles");
}
