namespace SlotGame.Popup;

using Pelmora.Engine;

partial class PopupSystem
{
    /// <summary>Tells everybody concerned that the popup is about to close, with an animation perhaps.</summary>
    public void StartClosing(PopupBehaviour popup)
    {
        if (Find(popup) is not { } info)
            return;
        Run(info.startClosingAction);
        Tell(onPopupStartClosing, popup);
    }

    /// <summary>Lights up what lies behind the popup while that still hides it. Touches are held off until the popup has gone.</summary>
    internal void Undim(PopupBehaviour popup)
    {
        if (popupInfoList is not [.., PopupInfo top] || top.Instance != popup)
            return;
        top.bgAlpha = 0;
        UpdateBackgroundPanel(false);
    }

    /// <summary>
    /// Takes the popup off the screen at once. A popup closes by its own <see cref="PopupBehaviour.Close"/>, which comes
    /// here in the end.
    /// </summary>
    public void Close(PopupBehaviour popup, bool ignoreCloseAction = false, bool updateBackgroundPanel = true)
    {
        if (Find(popup) is { } info)
        {
            End(info, ignoreCloseAction, updateBackgroundPanel);
            return;
        }
        bool isKept = cachedPopupInfoDic.ContainsValue(popup);
        if (!isKept)
            popup.SceneObject.Destroy();
        if (updateBackgroundPanel)
            UpdateBackgroundPanel(false);
    }

    /// <summary>
    /// Drops all waiting requests and closes every popup. Whoever is told nothing of its closing, because his request was
    /// still waiting or his callbacks are ignored, is expected to go with the scene, or to ask for <see cref="PopupObject{T}.OnDropped"/>.
    /// </summary>
    public void Clear(bool clearSequence, bool ignoreCloseAction)
    {
        if (canvasPool is null)
            return;
        HideLoading();
        // What somebody opens because his popup is dropped comes afterwards.
        PopupInfo[] waiting = [.. popupLoadBuffer];
        popupLoadBuffer.Clear();
        if (clearSequence)
            ClearSequence();
        foreach (PopupInfo info in waiting)
            Drop(info);
        foreach (PopupInfo info in popupInfoList.ToArray())
        {
            if (info.Instance is not { } popup)
                Drop(info);
            else if (!info.IsOver)
            {
                if (!ignoreCloseAction)
                    StartClosing(popup);
                End(info, ignoreCloseAction, false);
            }
        }
        EndHandover();
        Recount();
        UpdateBackgroundPanel(false);
        StartLoadPopups();
    }

    /// <summary>Forgets the rest of a sequence. Its popups never open.</summary>
    public void ClearSequence()
    {
        currentSequencePopupInfo = null;
        PopupInfo[] rest = [.. sequencePopupInfoList];
        sequencePopupInfoList.Clear();
        foreach (PopupInfo info in rest)
        {
            info.IsOver = true;
            TellDropped(info);
        }
        if (popupInfoList.Count == 0)
            UpdateBackgroundPanel(false);
    }

    void End(PopupInfo info, bool ignoreCloseAction = false, bool updateBackgroundPanel = true)
    {
        if (info.IsOver)
            return;
        info.IsOver = true;
        PopupBehaviour? popup = info.Instance;
        EndTurn(info);
        if (!ignoreCloseAction)
        {
            Run(info.closeAction);
            if (popup is not null)
                Tell(onPopupClose, popup);
        }
        if (info.handsOver && !ignoreCloseAction)
            BeginHandover(info);
        else
            PutAway(info);
        popupInfoList.Remove(info);
        Recount();
        if (updateBackgroundPanel)
            UpdateBackgroundPanel(false);
        if (ignoreCloseAction)
            TellDropped(info);
    }

    void Drop(PopupInfo info)
    {
        info.IsOver = true;
        sequencePopupInfoList.Remove(info);
        popupInfoList.Remove(info);
        EndTurn(info);
        info.popup.Release(true);
        TellDropped(info);
    }

    void TellDropped(PopupInfo info)
    {
        Run(info.dropAction);
        info.dropAction = null;
    }

    void EndTurn(PopupInfo info)
    {
        if (currentSequencePopupInfo != info)
            return;
        currentSequencePopupInfo = null;
        if (sequencePopupInfoList.Count == 0)
            Run(onSequeneceAllComplete);
    }
}
