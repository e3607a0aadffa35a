/*
 * Puts a received link into an optional popup and hides it again once a countdown, run down frame
 * by frame in Update, reaches zero.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;
using Pelmora.StandIns;

/// <summary>Shows for a moment the link that the game was started with.</summary>
public sealed class DeepLinkHanlder : Component
{
    const float ShownSeconds = 3;

    [Authored(Optional = true)] public SceneObject? GoPopup;

    public float PopupTimer { get; private set; }

    public void OnReceiveDeeplink(string? url)
    {
        if (!string.IsNullOrEmpty(url))
            MakePopup($"DeepLink = {url}");
    }

    public void MakePopup(string deeplink)
    {
        if (GoPopup is null)
            return;
        GoPopup.SetActive(true);
        GoPopup.GetComponentInChildren<Text>()?.Content = deeplink;
        // A second link during the countdown replaces the text and starts the three seconds anew.
        PopupTimer = ShownSeconds;
    }

    protected override void Start() => OnReceiveDeeplink(DeviceLinks.LaunchUrl);

    protected override void Update()
    {
        // Once hidden the popup is left alone: SetActive(false) runs only in the frame that
        // crosses zero.
        if (PopupTimer <= 0)
            return;
        PopupTimer -= Clock.Delta;
        if (PopupTimer <= 0)
            GoPopup!.SetActive(false);
    }
}
