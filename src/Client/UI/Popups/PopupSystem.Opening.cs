namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.AssetBundle;

partial class PopupSystem
{
    /// <summary>A popup that comes with the program. Like every form, null when the queue takes no more.</summary>
    public PopupObject<T>? Open<T>(string resourcePath) where T : PopupBehaviour =>
        Open<T>(new PopupInfo(this) { resourcePath = resourcePath });

    /// <summary>A popup from a bundle that is loaded already.</summary>
    public PopupObject<T>? Open<T>(string assetBundleName, string objectName) where T : PopupBehaviour =>
        Open<T>("", assetBundleName, objectName);

    /// <summary>A popup from a bundle, which is loaded from the address when it isn't there yet.</summary>
    public PopupObject<T>? Open<T>(string assetBundleURL, string assetBundleName, string objectName) where T : PopupBehaviour =>
        Open<T>(BundleRequest(assetBundleURL, assetBundleName, objectName));

    public PopupObject<T>? Open<T>(AssetBundle assetBundle, string objectName) where T : PopupBehaviour =>
        Open<T>(new PopupInfo(this) { assetBundle = assetBundle, assetBundleName = assetBundle.Name, assetBundleObject = objectName });

    /// <summary>A popup that exists already. It shows at once, and counts as open when its turn has come.</summary>
    public PopupObject<T>? Open<T>(T popupObject) where T : PopupBehaviour
    {
        PopupInfo info = new(this);
        PopupObject<T>? handle = Open<T>(info);
        if (handle is not null)
            info.popup.UpdateView(popupObject, ScreenMatchMode.Expand, null);
        return handle;
    }

    PopupInfo BundleRequest(string assetBundleURL, string assetBundleName, string objectName) =>
        new(this) { assetBundleURL = assetBundleURL, assetBundleName = assetBundleName, assetBundleObject = objectName };

    PopupObject<T>? Open<T>(PopupInfo info) where T : PopupBehaviour
    {
        if (popupInfoList.Count >= MAX_POPUP_COUNT)
        {
            Log.Warning($"Too many popups: {info.OwnCacheID} is not opened");
            return null;
        }
        popupLoadBuffer.Enqueue(info);
        return new PopupObject<T>(info);
    }
}
