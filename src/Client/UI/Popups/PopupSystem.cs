namespace SlotGame.Popup;

/// <summary>The one queue through which every popup of the game is loaded, stacked and closed.</summary>
public sealed partial class PopupSystem : CanvasSingleton<PopupSystem>
{
    public int Count { get; private set; }

    /// <summary>A popup that comes with the program. Null when the queue takes no more.</summary>
    public PopupObject<T>? Open<T>(string resourcePath) where T : PopupBehaviour =>
        new(new PopupInfo { resourcePath = resourcePath });

    /// <summary>A popup from a bundle that is loaded already.</summary>
    public PopupObject<T>? Open<T>(string assetBundleName, string objectName) where T : PopupBehaviour =>
        Open<T>("", assetBundleName, objectName);

    /// <summary>A popup from a bundle, which is loaded from the address when it isn't there yet.</summary>
    public PopupObject<T>? Open<T>(string assetBundleURL, string assetBundleName, string objectName) where T : PopupBehaviour =>
        new(new PopupInfo { assetBundleObject = objectName });

    public void StartClosing(PopupBehaviour popup) { }

    public void Close(PopupBehaviour popup) => Close(popup, false, true);

    public void Close(PopupBehaviour popup, bool ignoreCloseAction, bool updateBackgroundPanel) { }

    public void ShowLoading(bool blocksRaycasts) { }

    public void HideLoading() { }

    public bool IsLoading() => false;
}
