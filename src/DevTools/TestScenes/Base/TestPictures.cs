namespace Pelmora.DevTools;

using Keltro.Net;

/// <summary>Pictures for made-up notices and offers: those that the content server has anyway.</summary>
public static class TestPictures
{
    /// <param name="picture">The name of one of them, or a whole address.</param>
    public static string Url(string picture) => picture == "" || picture.Contains("://", StringComparison.Ordinal)
        ? picture
        : new Uri(new Uri(Address.CDN_ASSETBUNDLES), $"/pictures/{picture}.png").AbsoluteUri;
}
