/*
 * Keeps popups by id under cachedRoot, so that a later request can show them without loading. The
 * public AddCachedPopup forms that load describe the popup in a PopupInfo and pass it to the
 * private one, which starts LoadIntoCache. That routine gets the popup from Load, stores it and
 * reports success or failure to the caller. Loads under way stand in cacheLoads, from which
 * GiveUpCacheLoads reports those that were cut off. A popup on show stays in the dictionary, and
 * ReturnCachedPopup brings it back after its close.
 */
namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>Popups that are kept after they have closed, because loading them each time would take too long.</summary>
partial class PopupSystem
{
    readonly Dictionary<string, PopupBehaviour> cachedPopupInfoDic = [];
    readonly List<CacheLoad> cacheLoads = [];

    sealed record CacheLoad(PopupInfo Info, Action<bool>? OnComplete);

    public bool ContainsCachedPopup(string? id) => GetCachedPopup(id) is not null;

    /// <summary>
    /// A null or empty id is answered here, since the dictionary would throw on a null key.
    /// </summary>
    public PopupBehaviour? GetCachedPopup(string? id) =>
        string.IsNullOrEmpty(id) ? null : cachedPopupInfoDic.GetValueOrDefault(id).OrNull();

    /// <summary>
    /// A request for the kept popup that has no instance yet doesn't count as open.
    /// </summary>
    public bool IsCachedPopupOpen(string objectName) =>
        ContainsCachedPopup(objectName) && popupInfoList.Exists(info => info.cacheID == objectName && info.Instance is not null);

    /// <summary>Keeps the popup, hidden, unless there is one of that id already.</summary>
    public void AddCachedPopup(string id, PopupBehaviour popup)
    {
        if (ContainsCachedPopup(id))
            return;
        // The entry must be there first, because ReturnCachedPopup looks the popup up by its id.
        cachedPopupInfoDic[id] = popup;
        ReturnCachedPopup(id);
    }

    public void AddCachedPopup<T>(AssetBundle assetBundle, string objectName) where T : PopupBehaviour
    {
        if (!ContainsCachedPopup(objectName) && assetBundle.GetSceneObject(objectName, false) is { } template && CopyInactive(template) is { } popup)
            AddCachedPopup(objectName, popup);
    }

    public void AddCachedPopup<T>(string resourcePath, Action<bool>? onComplete = null) where T : PopupBehaviour =>
        AddCachedPopup(new PopupInfo(this) { resourcePath = resourcePath }, onComplete);

    /// <summary>
    /// The empty address means that nothing is fetched: TakeFromBundle then looks only for a bundle
    /// that is loaded already.
    /// </summary>
    public void AddCachedPopup<T>(string assetBundleName, string objectName, Action<bool>? onComplete = null) where T : PopupBehaviour =>
        AddCachedPopup<T>("", assetBundleName, objectName, onComplete);

    public void AddCachedPopup<T>(string assetBundleURL, string assetBundleName, string objectName, Action<bool>? onComplete = null) where T : PopupBehaviour =>
        AddCachedPopup(BundleRequest(assetBundleURL, assetBundleName, objectName), onComplete);

    public void AddCachedPopupAsync<T>(string resourcePath, Action<bool>? onComplete = null) where T : PopupBehaviour =>
        AddCachedPopup(new PopupInfo(this) { resourcePath = resourcePath, useAsync = true }, onComplete);

    public void AddCachedPopupAsync<T>(string assetBundleName, string objectName, Action<bool>? onComplete = null) where T : PopupBehaviour =>
        AddCachedPopupAsync<T>("", assetBundleName, objectName, onComplete);

    public void AddCachedPopupAsync<T>(string assetBundleURL, string assetBundleName, string objectName, Action<bool>? onComplete = null) where T : PopupBehaviour
    {
        PopupInfo info = BundleRequest(assetBundleURL, assetBundleName, objectName);
        info.useAsync = true;
        AddCachedPopup(info, onComplete);
    }

    /// <summary>Takes the kept popup off the screen. False when there is none of that id.</summary>
    public bool ReturnCachedPopup(string id)
    {
        if (GetCachedPopup(id) is not { } popup)
            return false;
        // A request that still shows the popup lets go of it before it moves under cachedRoot.
        Find(popup)?.popup.Release(false);
        popup.Transform.SetParent(cachedRoot, false);
        return true;
    }

    /// <summary>Forgets the kept popup. One that is open stays until it closes.</summary>
    public void RemoveCachedPopup(string objectName)
    {
        // An open popup is spared here, but its entry goes all the same. When it closes, PutAway
        // no longer finds it under its id and releases it for good.
        if (GetCachedPopup(objectName) is { } popup && Find(popup) is null)
            popup.SceneObject.Destroy();
        cachedPopupInfoDic.Remove(objectName);
    }

    public void RemoveAllCachedPopups()
    {
        // The keys are copied because each removal changes the dictionary they come from.
        foreach (string id in cachedPopupInfoDic.Keys.ToArray())
            RemoveCachedPopup(id);
    }

    void AddCachedPopup(PopupInfo info, Action<bool>? onComplete)
    {
        string id = info.OwnCacheID;
        // Both cases call back before this method returns: an empty id reports false, an id that
        // is already kept reports true without loading again.
        if (id.Length == 0 || ContainsCachedPopup(id))
        {
            onComplete?.Invoke(id.Length > 0);
            return;
        }
        info.useCache = true;
        info.cacheID = id;
        CacheLoad load = new(info, onComplete);
        cacheLoads.Add(load);
        StartRoutine(LoadIntoCache(load));
    }

    IEnumerator LoadIntoCache(CacheLoad load)
    {
        PopupBehaviour? popup = null;
        yield return Load(load.Info, loaded => popup = loaded);
        // Once off the list, this load can't be reported a second time by GiveUpCacheLoads.
        cacheLoads.Remove(load);
        if (popup is not null)
        {
            AddCachedPopup(load.Info.cacheID, popup);
            // Two loads of one id can run side by side, as the id is only taken when the first
            // ends. The second popup is then surplus and destroyed, yet its caller hears true,
            // because a popup of that id is kept.
            if (GetCachedPopup(load.Info.cacheID) != popup)
                popup.SceneObject.Destroy();
        }
        load.OnComplete?.Invoke(popup is not null);
    }

    /// <summary>The loads have ended with the manager's other routines; who waits for them must hear of it.</summary>
    void GiveUpCacheLoads()
    {
        // A callback may ask for a new load, which adds to cacheLoads. Working on a copy, with the
        // list cleared beforehand, keeps the loop intact and the new load listed.
        CacheLoad[] givenUp = [.. cacheLoads];
        cacheLoads.Clear();
        foreach (CacheLoad load in givenUp)
        {
            load.Info.IsOver = true;
            Run(() => load.OnComplete?.Invoke(false));
        }
    }
}
