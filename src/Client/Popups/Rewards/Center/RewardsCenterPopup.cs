/*
 * Loads the state of the chests and free coins, and lets a list of panels show it. Open wires the
 * panels up once and starts the loading; when that completes, the panels are updated in parallel.
 * From then on they talk back through callbacks: OnRefresh queues another load and update, OnError
 * a dialog, OnClose the release. The state queue keeps these steps in order, and its states share
 * their names with the routines below.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Nibo.Popup;
using Nibo.System;
using SlotGame;
using SlotGame.Popup;

/// <summary>The chests and free coins that the player can open.</summary>
public class RewardsCenterPopup : PreLoadingPopup
{
    public ChestOpener chestOpener;
    public List<BaseRewardsCenterContentPanel> contentPanels = [];

    readonly StateQueue<RewardsCenterPopupState> stateQueue;
    bool initOnce;

    /// <summary>The first load has failed, and its dialog will close the popup.</summary>
    bool mustClose;

    public RewardsCenterPopup() => stateQueue = new(this);

    public enum RewardsCenterPopupState
    {
        None = 0,
        UpdateContent = 1,
        LoadRewardCenter = 2,
        OpenErrorPopup = 4,
        Release = 5,
    }

    public bool RunAsFake { get; set; }

    public void Open()
    {
        Init();
        mustClose = false;
        Interactable = true;
        StartLoading();
    }

    public override void Close() => stateQueue.Add(RewardsCenterPopupState.Release);

    /// <summary>Not while a chest opens either: its view would be left without anybody to open the next one.</summary>
    public override bool CanBack() =>
        !Popups.IsLoading() && contentPanels.TrueForAll(panel => panel.CanBack()) && !IsInLoading && !chestOpener.IsOpening;

    public void OpenInfo() => Popups.RewardsCenterInfo().Async();

    protected override IEnumerator OnLoading(Action<Result> onResult) => LoadRewardCenterRoutine();

    protected override void OnLoadComplete(Result? result) => stateQueue.Set(RewardsCenterPopupState.UpdateContent, UpdateContentType.First);

    void Init()
    {
        if (initOnce)
            return;
        initOnce = true;
        // Handed down on the first Open alone; a later change of RunAsFake reaches this popup's
        // own request, but not the panels or the opener.
        chestOpener.RunAsFake = RunAsFake;
        foreach (BaseRewardsCenterContentPanel panel in contentPanels)
        {
            panel.RunAsFake = RunAsFake;
            panel.Init();
            panel.OnRefresh = Refresh;
            panel.OnError = text => stateQueue.Add(RewardsCenterPopupState.OpenErrorPopup, text);
            panel.OnClose = Close;
            panel.OnInteractable = value => Interactable = value;
            panel.ChestOpener = chestOpener;
        }
    }

    void Refresh()
    {
        // With a Release in the queue the popup is about to go, so nothing is loaded behind it.
        if (stateQueue.Contains(RewardsCenterPopupState.Release))
            return;
        stateQueue.Add(RewardsCenterPopupState.LoadRewardCenter);
        stateQueue.Add(RewardsCenterPopupState.UpdateContent, UpdateContentType.Refresh);
    }

    /// <summary>
    /// Resets the queue first, so that an update queued behind a failed load is dropped. Errors of
    /// loads and of panels both end here, and closing the dialog asks for the popup to close.
    /// </summary>
    void OpenErrorPopup(string text)
    {
        stateQueue.Reset();
        Popups.Error(text, ErrorPopup.ActionType.None).Async().OnClose(() =>
        {
            mustClose = true;
            Close();
        });
    }

    IEnumerator LoadRewardCenterRoutine()
    {
        IRequest<RewardsCenterResponse> request = RunAsFake ? FakeHttpRequester.Instance.RewardCenter() : NetworkSystem.HTTPRequester.RewardCenter();
        yield return request.Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
    }

    IEnumerator UpdateContentRoutine(UpdateContentType updateType)
    {
        RoutineGroup updates = RoutineGroup.Create(this);
        foreach (BaseRewardsCenterContentPanel panel in contentPanels)
        {
            panel.Reset();
            updates.Add(panel.UpdateContent(updateType));
        }
        yield return updates.Parallel();
    }

    IEnumerator OpenErrorPopupRoutine(string message)
    {
        OpenErrorPopup(message);
        yield break;
    }

    /// <summary>
    /// A wish to close is checked once and dropped if something is still running, so the popup
    /// stays open. After an error it is waited out frame by frame instead, because the dialog asks
    /// just once.
    /// </summary>
    IEnumerator ReleaseRoutine()
    {
        while (mustClose && !CanBack())
            yield return null;
        if (!CanBack())
            yield break;
        foreach (BaseRewardsCenterContentPanel panel in contentPanels)
            panel.Close();
        base.Close();
    }
}

/// <summary>Tells how one chest leads to the next.</summary>
public class RewardsCenterInfoPopup : PopupBackable
{
    /// <summary>All that it shows is authored.</summary>
    public void Open()
    {
    }
}
