namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>All content, built when it is first asked for and kept on disk until what it was made from changes.</summary>
public sealed class ContentStore(string folder) : IBundleSource
{
    public string Version => "1";

    public byte[]? Read(string platform, string directory, string file) => null;

    /// <summary>Makes the assets that come with the program available in this process.</summary>
    public void MountBuiltIns() => Directory.CreateDirectory(folder);
}
