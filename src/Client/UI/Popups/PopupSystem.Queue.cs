/*
 * Runs the queue as one endless routine that takes requests from popupLoadBuffer and shows them
 * one after another. A request passes TakeTurn, enters popupInfoList in Show, gets its popup from
 * the cache or a load, and is then set up and announced. FinishLoading ends one that came back
 * without a popup. Callbacks and waits can end a request midway, so IsOver is checked again after
 * them.
 */
namespace SlotGame.Popup;

using System.Collections;
using Pelmora.Engine;

partial class PopupSystem
{
    /// <summary>The request that the queue is busy with.</summary>
    PopupInfo? loadingInfo;

    protected override void OnEnable() => StartLoadPopups();

    /// <summary>Starts the queue afresh. A popup that it was loading is given up.</summary>
    public void StartLoadPopups()
    {
        StopLoadPopups();
        if (loadingInfo is { IsOver: false })
            HideLoading();
        // The routine that would have called this is stopped, so the interrupted request is failed
        // here, unless its popup is already there.
        FinishLoading();
        StartRoutine(LoadPopups());
    }

    public void StopLoadPopups()
    {
        StopAllRoutines();
        GiveUpCacheLoads();
    }

    IEnumerator LoadPopups()
    {
        while (true)
        {
            if (!popupLoadBuffer.TryDequeue(out PopupInfo? info))
            {
                yield return null;
                continue;
            }
            if (info.IsOver)
                continue;
            if (!TakeTurn(info))
            {
                // It goes to the back, so requests behind it can pass; the one-frame wait keeps a
                // buffer of only waiting requests from looping without end.
                popupLoadBuffer.Enqueue(info);
                yield return null;
                continue;
            }
            loadingInfo = info;
            yield return Show(info);
            FinishLoading();
        }
    }

    /// <summary>A request that got no popup, for whatever reason, ends.</summary>
    void FinishLoading()
    {
        PopupInfo? info = loadingInfo;
        // Cleared before Fail, whose callbacks may start the queue again and would otherwise find
        // the same request here.
        loadingInfo = null;
        if (info is { IsOver: false, Instance: null })
            Fail(info);
    }

    /// <summary>A sequenced request waits until all those before it have closed.</summary>
    bool TakeTurn(PopupInfo info)
    {
        if (info.afterPrevious && IsCachedPopupOpen(info.cacheID))
            return false;
        if (!info.UseSequence)
            return true;
        if (currentSequencePopupInfo is not null || sequencePopupInfoList.FirstOrDefault() != info)
            return false;
        currentSequencePopupInfo = info;
        sequencePopupInfoList.RemoveAt(0);
        return true;
    }

    IEnumerator Show(PopupInfo info)
    {
        // Goes below the first request with a higher order and above its equals: with orders 0, 0,
        // 5 a new 0 lands at index 2.
        int above = popupInfoList.FindIndex(other => other.order > info.order);
        popupInfoList.Insert(above < 0 ? popupInfoList.Count : above, info);
        Recount();
        UpdateBackgroundPanel(info.delay > 0);
        if (info.delay > 0)
            yield return Wait.Seconds(info.delay);
        if (info.IsOver)
            yield break;

        PopupBehaviour? popup = TakeCached(info) ?? info.Instance;
        if (popup is null && !info.IsOver)
        {
            ShowLoading(true);
            yield return Load(info, loaded => popup = loaded);
            HideLoading();
            if (popup is not null && info.useCache)
                AddCachedPopup(info.cacheID, popup);
        }
        if (popup is null && !info.IsOver && !info.isLost)
            Misses.Note(null, "popup", info.OwnCacheID);
        if (info.IsOver || popup is null)
            yield break;

        info.popup.UpdateView(popup, info.screenMatchMode, info.layer);
        UpdateBackgroundPanel(false);
        // The second IsOver check covers an initMethod that closed the popup before it threw; that
        // request has ended already.
        if (!info.IsOver && !Run(() => info.initMethod?.Invoke(popup)) && !info.IsOver)
        {
            // Half set up, it might never let the player go.
            Run(info.errorAction);
            StartClosing(popup);
            End(info);
        }
        yield return null;

        UpdateBackgroundPanel(false);
        while (!info.IsOver && !popup.SceneObject.ActiveInHierarchy)
        {
            if (popup.IsDestroyed)
                End(info);
            else
                yield return null;
        }
        if (!info.IsOver)
            Run(info.openAction);
        if (!info.IsOver)
            Tell(onPopupOpen, popup);
    }

    /// <summary>The kept popup that the request asks for. If it is still open for an earlier request, that one ends.</summary>
    PopupBehaviour? TakeCached(PopupInfo info)
    {
        if (GetCachedPopup(info.cacheID) is { } cached && Find(cached) is { } earlier)
            End(earlier);
        if (info.useCache && handingOver?.cacheID == info.cacheID)
            EndHandover();
        return GetCachedPopup(info.cacheID);
    }

    /// <summary>
    /// Marks the request over and ends its turn before any callback runs. The closing callbacks run
    /// as well, so a caller that waits for the close goes on even though nothing opened.
    /// </summary>
    void Fail(PopupInfo info)
    {
        info.IsOver = true;
        info.popup.Release(false);
        popupInfoList.Remove(info);
        Recount();
        UpdateBackgroundPanel(false);
        EndTurn(info);
        Run(info.errorAction ?? (info.isLost ? info.lostAction : null));
        Run(info.startClosingAction);
        Run(info.closeAction);
    }
}
