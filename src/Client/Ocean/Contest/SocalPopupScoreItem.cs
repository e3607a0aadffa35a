/*
 * Shows the title, votes and remotely loaded picture of one entry, and clears the loader when the
 * item is destroyed.
 */
namespace Keltro.Popup;

using Keltro.UI;
using Pelmora.Engine;

/// <summary>One of the player's own pictures with its votes.</summary>
public class SocalPopupScoreItem : Component
{
    const float FadeTime = 0.2f;

    public Text title, like;
    public ImageLoader loader;

    public void UpdateItem(SocialPopupContent.MyScoreData data)
    {
        title.Content = data.title;
        like.Content = $"{data.score}";
        // Invisible until the load is done, so that no earlier picture shows before the fade.
        loader.color = Color.Clear;
        loader.LoadFromRemote(data.url, loaded => SocialPopupSeaLoader.FadeIn(loaded, FadeTime));
    }

    protected override void OnDestroy() => loader.Clear();
}
