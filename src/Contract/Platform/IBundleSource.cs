namespace Pelmora.Contract;

/// <summary>Where the server finds the content that clients download, so that it need not know who makes it.</summary>
public interface IBundleSource
{
    /// <summary>The content version in force. The manifest bundle is called "assetbundles_" and this.</summary>
    string Version { get; }

    /// <summary>The file as clients ask for it, or null when there is none.</summary>
    byte[]? Read(string platform, string directory, string file);

    /// <summary>A picture of a notice, an offer or a profile as a PNG file, or null when there is none of that name.</summary>
    byte[]? ReadPicture(string name) => null;
}
