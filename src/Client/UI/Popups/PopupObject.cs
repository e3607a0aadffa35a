namespace SlotGame.Popup;

using System.Collections;

/// <summary>The handle of one requested popup: its options, its callbacks, and the popup itself once it is there.</summary>
public sealed class PopupObject<T> where T : PopupBehaviour
{
    readonly PopupSystem.PopupInfo popupInfo;

    internal PopupObject(PopupSystem.PopupInfo popupInfo) => this.popupInfo = popupInfo;

    /// <summary>Called with the popup once it is on its canvas, before it counts as open.</summary>
    public PopupObject<T> OnInitialize(Action<T>? handler) => Set(i => i.initMethod = handler is null ? null : popup => handler((T)popup));

    public PopupObject<T> OnOpen(Action? action) => Set(i => i.openAction = action);

    public PopupObject<T> OnStartClosing(Action? action) => Set(i => i.startClosingAction = action);

    public PopupObject<T> OnClose(Action? action) => Set(i => i.closeAction = action);

    /// <summary>Called when the popup can't be loaded, before the callbacks of its closing.</summary>
    public PopupObject<T> OnError(Action? action) => Set(i => i.errorAction = action);

    /// <summary>Called when the way to the content server is cut off and <see cref="OnError"/> has nobody who deals with it.</summary>
    public PopupObject<T> OnLost(Action? action) => Set(i => i.lostAction = action);

    /// <summary>Called when the popup ends without the callbacks of its closing, as with every change of scene.</summary>
    public PopupObject<T> OnDropped(Action? action) => Set(i => i.dropAction = action);

    public PopupObject<T> Async() => Set(i => i.useAsync = true);

    /// <summary>The popup waits until every sequenced popup before it has closed.</summary>
    public PopupObject<T> Sequence() => Sequence(int.MaxValue);

    public PopupObject<T> Sequence(int index) => Set(i => i.SequenceIndex = index);

    public PopupObject<T> SetDelay(float delay) => Set(i => i.delay = delay);

    public PopupObject<T> SetOrder(int order) => Set(i => i.order = order);

    /// <summary>How dark the screen behind the popup gets, and whether it still takes touches.</summary>
    public PopupObject<T> SetBackgroundAlpha(float alpha, bool raycast) => Set(i => (i.bgAlpha, i.bgRaycast) = (alpha, raycast));

    /// <summary>Keeps the popup after it has closed, for the next request of the same kind.</summary>
    public PopupObject<T> Cache() => Set(i => (i.useCache, i.cacheID) = (true, i.OwnCacheID));

    /// <summary>With <see cref="Cache"/>: an earlier use of the same popup isn't ended, the request waits for its close.</summary>
    internal PopupObject<T> AfterPrevious() => Set(i => i.afterPrevious = true);

    /// <summary>Whether the popup stays out of the count that holds back other parts of the game.</summary>
    public PopupObject<T> SetIgnoreCount(bool value) => Set(i => i.ignoreCount = value);

    public PopupObject<T> SetScreenMatchMode(ScreenMatchMode mode) => Set(i => i.screenMatchMode = mode);

    public PopupObject<T> SetLayer(string? layerName) => Set(i => i.layer = layerName);

    /// <summary>A callback set after the wait has begun takes its place, and the wait never ends.</summary>
    public IEnumerator WaitForStartClosing()
    {
        bool isDone = popupInfo.IsOver;
        popupInfo.startClosingAction += () => isDone = true;
        do
            yield return null;
        while (!isDone);
    }

    /// <inheritdoc cref="WaitForStartClosing"/>
    public IEnumerator WaitForClose()
    {
        bool isDone = popupInfo.IsOver;
        popupInfo.closeAction += () => isDone = true;
        do
            yield return null;
        while (!isDone);
    }

    /// <summary>The popup itself; null before it is there and after it is gone.</summary>
    public T? GetPopup() => popupInfo.Instance as T;

    PopupObject<T> Set(Action<PopupSystem.PopupInfo> change)
    {
        change(popupInfo);
        return this;
    }
}
