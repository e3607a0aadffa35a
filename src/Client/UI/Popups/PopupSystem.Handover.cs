namespace SlotGame.Popup;

/// <summary>One popup can give way to the next without the game showing in between.</summary>
partial class PopupSystem
{
    /// <summary>Seconds after which a popup goes even if none has taken over.</summary>
    const float LongestHandover = 1;

    /// <summary>It has closed, and stays in sight until the next popup covers the screen.</summary>
    PopupInfo? handingOver;

    internal void HandOver(PopupBehaviour popup) => Find(popup)?.handsOver = true;

    internal void EndHandover()
    {
        CancelCalls(nameof(EndHandover));
        if (handingOver is not { } info)
            return;
        handingOver = null;
        PutAway(info);
        info.popup.Release(false);
    }

    void BeginHandover(PopupInfo info)
    {
        EndHandover();
        handingOver = info;
        info.popup.SetSortingOrder(-1);
        CallLater(nameof(EndHandover), LongestHandover);
    }

    /// <summary>Back to where it is kept, or gone for good.</summary>
    void PutAway(PopupInfo info)
    {
        if (!info.useCache || info.Instance is not { } popup || GetCachedPopup(info.cacheID) != popup || !ReturnCachedPopup(info.cacheID))
            info.popup.Release(true);
    }
}
