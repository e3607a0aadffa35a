namespace Keltro.Net;

/// <summary>Where the servers of the game are found.</summary>
public static class Address
{
    /// <summary>The folder above all bundles. Empty while nobody has set one, and then nothing can be downloaded.</summary>
    public static string CDN_ASSETBUNDLES => "";
}
