namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>A font among the fetched packages.</summary>
sealed record FontFile(string Name)
{
    string Path => MaterialFiles.PathOf(Name + ".ttf");

    public byte[] Read() => File.ReadAllBytes(Path);

    /// <summary>The font itself, since texts are measured while templates are built.</summary>
    public Font Promise() => new(Read()) { Name = Name };
}
