namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Pelmora.Engine;

/// <summary>For popups that open once their picture has come from the server.</summary>
static class LatePicture
{
    static readonly Color unseen = new(1, 1, 1, 0);

    public static void Blank(this ImageLoader loader)
    {
        loader.sprite = null;
        loader.color = unseen;
    }

    /// <summary>A picture that doesn't come stays unseen.</summary>
    public static IEnumerator LoadBehindIndicator(this ImageLoader loader, string url)
    {
        Popups.ShowLoading(true);
        loader.LoadFromRemote(url);
        while (loader.IsLoading)
            yield return null;
        Popups.HideLoading();
        loader.color = loader.sprite is null ? unseen : Color.White;
    }
}
