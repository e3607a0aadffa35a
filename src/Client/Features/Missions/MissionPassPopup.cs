/*
 * Runs the mission hub, in which tabIndex names the selected panel. Open prepares the panels once
 * and starts loading; OnLoadComplete then shows the tab and queues its first update. Panels talk
 * back through the callbacks set in Init, and their reloads, errors and closing go through
 * stateQueue, behind the step that is running. UpdateProgressiveContent is run by its caller
 * outside the queue and ends by queueing the release.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Game;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Scene;
using Keltro.UI;
using Keltro.User;
using Nibo.Popup;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The mission hub: four tabs, whose updates, reloads and errors run one at a time.</summary>
public class MissionPassPopup : PreLoadingPopup
{
    const string NoSlot = "0";
    const int CloseButtonLog = 4;
    const float MusicFade = 1;

    public SceneObject tabBlock;
    public List<Toggle> tabToggles = [];
    public List<BaseMissionPassContentPanel> contentPanels = [];
    public SlotCard slotCardRef;
    public SoundPlayer playSlotSound;

    StateQueue<MissionPassPopupState> stateQueue;
    SceneObjectPool<SlotCard> slotCardPool;
    bool runAsFake;
    bool initOnce;
    int tabIndex;
    bool openingSync;

    public enum MissionPassPopupState
    {
        None = 0,
        UpdateContent = 1,
        LoadMission = 2,
        OpenErrorPopup = 3,
        Release = 4,
    }

    public TabTransformInfo TabTransformInfo { get; private set; }

    public bool RunAsFake
    {
        get => runAsFake;
        set
        {
            runAsFake = value;
            contentPanels.ForEach(panel => panel.RunAsFake = value);
        }
    }

    BaseMissionPassContentPanel Selected => contentPanels[tabIndex];

    public virtual void Open(MissionPassPopupTab tab, bool openingSync, bool interactable)
    {
        tabIndex = (int)tab;
        this.openingSync = openingSync;
        Interactable = interactable;
        tabBlock.SetActive(false);
        // Init creates the queue that OnLoadComplete writes to, so it must come before
        // StartLoading.
        Init();
        StartLoading();
    }

    public Vector2 GetPointGuagePosition(MissionPassPopupTab tab) => contentPanels[(int)tab].PointGaugePosition;

    public RectTransform? GetPointGaugeTransform(MissionPassPopupTab tab) => contentPanels[(int)tab].PointGaugeTransform;

    /// <summary>Shows what a claim has changed, reloads and closes.</summary>
    public IEnumerator UpdateProgressiveContent(MissionPassPopupTab tab, UpdateSpecificContentType contentType)
    {
        tabIndex = (int)tab;
        // An inactive hub skips the animation but still reloads and closes.
        if (IsActiveAndEnabled)
            yield return Selected.UpdateProgressiveContent(contentType);
        yield return LoadMissionRoutine();
        Close();
    }

    /// <summary>
    /// Queues the release behind what is already waiting; ReleaseRoutine may still refuse it.
    /// </summary>
    public override void Close() => stateQueue.Add(MissionPassPopupState.Release);

    public void OnCloseButtonClicked()
    {
        KeltroGameLog.Quenlo.ButtonMissionPass(CloseButtonLog);
        Close();
    }

    /// <summary>
    /// A panel hidden in the hierarchy can't block the way back; a visible one is asked.
    /// </summary>
    public override bool CanBack() => !Popups.IsLoading() && (!Selected.SceneObject.ActiveInHierarchy || Selected.CanBack());

    public void GoToSlot(string slotID, MissionPassPopupTab tab)
    {
        bool isInLobby = SceneSystem.ActiveScene == SceneSystem.LobbyScene;
        bool isInOtherSlot = SceneSystem.IsGameSceneInActive && slotID != MyInfo.SlotGame.currentSlotID;
        Close();
        // Slot "0", or the slot already being played, just closes the hub. From the lobby any
        // other slot is loaded, and from a game a different one is.
        if (slotID == NoSlot || !(isInLobby || isInOtherSlot))
            return;
        // A running game decides when it can be left, so the load is handed to it as a callback.
        if (SceneObject.FindFirst<GameManager>() is { } game)
            game.LeaveWhenFree(() => LoadSlot(slotID, tab));
        else
            LoadSlot(slotID, tab);
    }

    void LoadSlot(string slotID, MissionPassPopupTab tab)
    {
        if (tab == MissionPassPopupTab.TidorBlitz)
            MyInfo.TidorBlitz.UpdateMissionClicked(true);
        SoundSystem.Instance.StopBGM(MusicFade);
        playSlotSound.Play();
        if (SceneSystem.ActiveScene == SceneSystem.LobbyScene)
            SoundSystem.Instance.FadeOutWhenDestroyed(playSlotSound.Key);
        SceneSystem.LoadGame(slotID, MakeSlotCardSkin(slotID));
    }

    protected override IEnumerator OnLoading(Action<Result> onResult)
    {
        if (openingSync)
            yield return LoadMissionRoutine();
    }

    protected override void OnLoadComplete(Result? result)
    {
        UpdateTab();
        stateQueue.Set(MissionPassPopupState.UpdateContent, UpdateContentType.First);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The object may be disabled before the first Open, when Init hasn't made the queue yet.
        stateQueue?.Reset();
    }

    void Init()
    {
        if (initOnce)
            return;
        initOnce = true;
        stateQueue = new(this);
        TabTransformInfo = new([]);
        foreach ((int index, Toggle toggle) in tabToggles.Index())
        {
            toggle.changed.Add(_ => SelectTab(index));
            TabTransformInfo.tabTransforms[index] = toggle.RectTransform;
        }
        foreach (BaseMissionPassContentPanel panel in contentPanels)
        {
            panel.TabTransformInfo = TabTransformInfo;
            panel.Init();
            panel.OnRefresh = Refresh;
            panel.OnError = text => stateQueue.Add(MissionPassPopupState.OpenErrorPopup, text);
            panel.OnClose = Close;
            panel.OnGoToSlot = GoToSlot;
            panel.OnInteractable = value => Interactable = value;
            panel.TabBlock = tabBlock.SetActive;
        }
        slotCardPool = slotCardRef.CreatePool("SlotCardPool", Transform, 1, autoPooling: true, autoActivating: true);
    }

    /// <summary>A claim would end with its tab, and its rewards would be missed.</summary>
    void SelectTab(int index)
    {
        // A refused click is undone: clicking tab 2 while tab 0 is selected and can't go back
        // switches toggle 2 off again, and a click on the selected tab keeps it on.
        // SetWithoutEvent avoids calling this method anew.
        if (index == tabIndex || !Selected.CanBack())
        {
            tabToggles[index].SetWithoutEvent(index == tabIndex);
            return;
        }
        tabIndex = index;
        UpdateTab();
        stateQueue.Add(MissionPassPopupState.UpdateContent, UpdateContentType.First);
    }

    void UpdateTab()
    {
        foreach ((int index, Toggle toggle) in tabToggles.Index())
        {
            toggle.SetWithoutEvent(index == tabIndex);
            // The loop reverses the sibling order, and the selected tab then goes last: with four
            // tabs and tab 1 selected, the order is 3, 2, 0, 1.
            toggle.Transform.SetAsFirstSibling();
        }
        tabToggles[tabIndex].Transform.SetAsLastSibling();
        contentPanels.ForEach(panel => panel.SceneObject.SetActive(false));
        Selected.SceneObject.SetActive(true);
        if (tabIndex == (int)MissionPassPopupTab.TidorBlitz)
            KeltroGameLog.Quenlo.TidorBlitzTab();
    }

    void Refresh()
    {
        // Nothing is reloaded for a hub that is already waiting to close.
        if (stateQueue.Contains(MissionPassPopupState.Release))
            return;
        stateQueue.Add(MissionPassPopupState.LoadMission);
        stateQueue.Add(MissionPassPopupState.UpdateContent, UpdateContentType.Refresh);
    }

    SlotCardSkin? MakeSlotCardSkin(string slotID)
    {
        // A slot without data gets a card made from its id alone; if even that yields no info, the
        // game is loaded without a skin.
        if (MyInfo.SlotGame.CreateSlotCardInfo(MyInfo.SlotGame.GetSlotData(slotID) ?? new SlotData { slotid = slotID }) is not { } info)
            return null;
        SlotCard card = slotCardPool.Get();
        card.SetInfo(info, null);
        SlotCardSkin? skin = card.CurrentSkin;
        // Taken out of the card before the card is destroyed, or the skin would be destroyed with
        // it.
        skin?.Transform.SetParent(null, true);
        card.SceneObject.Destroy();
        return skin;
    }

    IEnumerator UpdateContentRoutine(UpdateContentType type)
    {
        // A refresh skips the reset and draws over what is shown.
        if (type == UpdateContentType.First)
            Selected.Reset();
        yield return Selected.UpdateContent(type);
    }

    IEnumerator LoadMissionRoutine()
    {
        IRequest<MissionResponse> request = runAsFake ? FakeHttpRequester.Instance.Mission() : NetworkSystem.HTTPRequester.Mission();
        yield return request.Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
    }

    IEnumerator OpenErrorPopupRoutine(string text)
    {
        OpenErrorPopup(text);
        yield break;
    }

    void OpenErrorPopup(string text)
    {
        // Drops the steps still waiting, such as the update queued behind a reload; closing the
        // error popup then queues the release.
        stateQueue.Reset();
        Popups.Error(text, ErrorPopup.ActionType.None, Close).Async();
    }

    IEnumerator ReleaseRoutine()
    {
        // The panel's Close is asked after CanBack has agreed. If either says no, the hub stays
        // open. base.Close does the real closing, because Close here just queues this routine.
        if (CanBack() && Selected.Close())
            base.Close();
        yield break;
    }
}
