/*
 * Shows a newly opened sea with its name and thumbnail. Go reports the sea to the caller and
 * closes, while a plain Close reports nothing. Either way the sea list is fetched from the server
 * before the popup really closes.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Announces the sea that a finished story has opened.</summary>
public class NewSeaPopup : PopupBehaviour
{
    public SceneObject thumbnailRoot;
    public SceneObject goButton;
    public Text seaNameText;

    Action<int>? onClose;
    int seaID;

    public void Open(int seaID, Action<int>? onClose)
    {
        this.seaID = seaID;
        this.onClose = onClose;
        // Has to come first, because it also blanks the name and would destroy a thumbnail that is
        // delivered at once.
        Clear();
        seaNameText.Content = MyInfo.Ocean.GetSea(seaID)?.Name ?? "";
        SeaThumbnailSystem.Instance.Get(seaID, thumbnail =>
        {
            if (thumbnail is null)
                CreateEmptyThumbnailObject();
            else
                SetThumbnailObject(thumbnail);
        });
        goButton.SetActive(true);
    }

    public void Clear()
    {
        seaNameText.Content = "";
        foreach (Transform old in thumbnailRoot.Transform.Children)
            old.SceneObject.Destroy();
    }

    public void Go()
    {
        // The caller is told before the sea list is refreshed, so it may still see the old list.
        onClose?.Invoke(seaID);
        Close();
    }

    public override void Close() => StartRoutine(CloseWithNews());

    void CreateEmptyThumbnailObject()
    {
        // A sea that the player's list does not hold yet gets the coming variant of the empty
        // picture.
        if (MyInfo.Ocean.GetSea(seaID) is null)
            SeaThumbnailSystem.Instance.GetEmptyWithComing(SetThumbnailObject);
        else
            SeaThumbnailSystem.Instance.GetEmpty(SetThumbnailObject);
    }

    void SetThumbnailObject(SceneObject? thumbnail) => thumbnail?.PutInto(thumbnailRoot.Transform);

    IEnumerator CloseWithNews()
    {
        yield return NetworkSystem.HTTPRequester.SeaList().Take(reply => MyInfo.Ocean.UpdateSeaList(reply.data));
        base.Close();
    }
}
