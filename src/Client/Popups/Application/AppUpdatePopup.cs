/*
 * Opens in two steps: Open sets the button and the callback, then a coroutine fetches the picture
 * behind the loading display and starts the opening animation when it has arrived. Later runs the
 * callback and closes, while UpdateNow opens the store and leaves the popup standing.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Asks the player to update the game. One who has to can't get past it.</summary>
public class AppUpdatePopup : PopupBehaviour
{
    const string TRIGGER_OPEN = "Open";

    public ImageLoader imageLoader;
    [Plays(TRIGGER_OPEN)] public Animator anim;
    public SceneObject laterButton;

    Action? onLater;
    string imgURL = "";

    public void Open(bool force, string img, Action? onLater)
    {
        imgURL = img;
        this.onLater = onLater;
        // A forced update hides the button that leads to Later.
        laterButton.SetActive(!force);
        StartRoutine(OpenWithImage());
    }

    public void Later()
    {
        onLater?.Invoke();
        Close();
    }

    public void UpdateNow() => AppService.OpenStore();

    IEnumerator OpenWithImage()
    {
        Popups.ShowLoading(true);
        imageLoader.SetSprite(null);
        // Set by the download's callback; the loop below checks it once a frame.
        bool isDone = false;
        DownloadSystem.Instance.GetSprite(imgURL, picture =>
        {
            isDone = true;
            imageLoader.SetSprite(picture);
        });
        while (!isDone)
            yield return null;
        Popups.HideLoading();
        anim.SetTrigger(TRIGGER_OPEN);
    }
}
