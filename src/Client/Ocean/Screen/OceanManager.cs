namespace Keltro.Lobby;

using Keltro.LoadingScreen;
using Keltro.Lobby.NPC;
using Keltro.Ocean;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Runs the aquarium: enters the sea, attends to whatever comes up while the player is there, and leaves for another sea.</summary>
public partial class OceanManager : Component, IRewardShow
{
    public RectTransform commonUiRoot;
    public OceanLobby oceanLobby;
    public OceanView oceanView;
    public CleanBonusView cleanBonusView;
    public SceneObject raycastBlock;
    public LobbyNpcManager npcManager;

    readonly Dictionary<CheckOnceState, bool> checkOnceStates = [];
    int changeSeaID = -1;
    TopUI? topUI;

    public enum State
    {
        None = 0,
        Enter = 1,
        Execute = 2,
        ChangeSea = 3,
    }

    /// <summary>Things that happen once for each time that they are asked for.</summary>
    public enum CheckOnceState
    {
        RewardCoin = 0,
        FeedFood = 1,
        ShowFeedNoti = 2,
        ShowFeedNotiNeedFish = 3,
        HiddenStoryReplay = 4,
        IntroReplay = 5,
        CasinoBonus = 6,
        ShowAdminEvent = 7,
        VipResetNotice = 8,
    }

    public State CurrentState { get; private set; }

    public OceanLobby OceanLobby => oceanLobby;

    public OceanView OceanView => oceanView;

    public LobbyNpcManager NpcManager => npcManager;

    /// <summary>Borrowed for as long as the scene lasts.</summary>
    public TopUI? TopUI => topUI;

    public bool Interactable
    {
        get => !raycastBlock.ActiveSelf;
        set => raycastBlock.SetActive(!value);
    }

    static MyOcean Ocean => MyInfo.Ocean;

    public void Initialize()
    {
        MyInfo.Position = MyInfo.POSITION_LOBBY_OCEAN;
        topUI = TopUISystem.Instance.Get(commonUiRoot, true, true);
        topUI.OceanLobbyStyle();
        topUI.Hide(false);
        oceanView.Setup(Ocean.CurrentSeaID, IsFirstVisitToSea);
        cleanBonusView.SceneObject.SetActive(false);
        checkOnceStates.Clear();
        oceanLobby.Initialize(this);
        oceanLobby.Hide(false);
        StartFSM();
    }

    public void OnSceneExit()
    {
        // The fish are found again where they were, unless the player moves to another sea.
        if (CurrentState == State.Execute)
            oceanView.FlockRoot.SaveFlockLocations();
        BorrowedParts.Return(ref topUI);
        // Whoever went from the store straight to the machines brings fish that he hasn't seen.
        Ocean.Inventory.HasRecentlyBought = false;
        AdminNoticeSystem.Instance.ClearOceanFlag();
    }

    public void SetState(State state) => CurrentState = state;

    /// <summary>The player is free to look at the sea, and doesn't leave it just now.</summary>
    public bool IsInExecuteOcean() => CurrentState == State.Execute && !TutorialSystem.Instance.IsInPlay && !LoadingScreenSystem.Instance.IsLoading;

    public bool CanBack() => Interactable && CurrentState == State.Execute;

    public bool HasNpcAnyInfo() => npcManager.CurrentRunType > LobbyNpcRunType.Smalltalk;

    public bool IsFirstVisitToSea() =>
        Ocean.CurrentSeaStory.Point == 0 && MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot) && Ocean.IsFirstVisitToCurrentSea && Ocean.CurrentSeaID > 1;

    public void SaveFirstVisitToSea() => Ocean.IsFirstVisitToCurrentSea = false;

    public void SetCheckOnceState(CheckOnceState check, bool value) => checkOnceStates[check] = value;

    public bool ConsumeCheckOnceState(CheckOnceState check) => checkOnceStates.Remove(check, out bool isArmed) && isArmed;

    public void ChangeSea(int seaID)
    {
        if (CurrentState != State.Execute || seaID == Ocean.CurrentSeaID)
            return;
        changeSeaID = seaID;
        SetState(State.ChangeSea);
    }

    public void Feed()
    {
        SetCheckOnceState(Ocean.CurrentFishCount != 0 ? CheckOnceState.FeedFood : CheckOnceState.ShowFeedNotiNeedFish, true);
        SetCheckOnceState(CheckOnceState.ShowFeedNoti, false);
    }

    public void SetHiddenStoryReplay() => SetCheckOnceState(CheckOnceState.HiddenStoryReplay, true);

    public void PrepareIntroReplay() => Ocean.ClearSeaVisit();

    public void ShowIntroReplay()
    {
        oceanView.Sea?.SetupIntro();
        SetCheckOnceState(CheckOnceState.IntroReplay, true);
    }

    void HideMenus()
    {
        oceanLobby.Hide(true);
        npcManager.Hide();
        topUI?.Hide(true);
    }

    void ShowMenus()
    {
        oceanLobby.Show(true);
        npcManager.Show();
        topUI?.Show(true);
    }

    /// <summary>Does nothing while the guide is busy already.</summary>
    void StartSmalltalk() => npcManager.Run(LobbyNpcRunType.Smalltalk, true, null);
}
