namespace Keltro.Lobby;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Skin;
using SlotGame.Sound;

/// <summary>
/// Runs the slot lobby: shows what waits for the player on arrival, lets him choose, and sends him to his slot. Whatever
/// starts a slot from the lobby goes through <see cref="PlayGame"/>.
/// </summary>
public partial class LobbyManager : Component
{
    /// <summary>Where the top bar goes.</summary>
    public RectTransform commonUiRoot;

    /// <summary>While it is there, the lobby takes no touches.</summary>
    public SceneObject raycastBlock;
    public GameLobby gameLobby;
    public SceneObjectSkin? bgEffectSkin;

    /// <summary>Shown when a slot is started.</summary>
    public SceneObject playGameEffect;
    public SoundPlayer lobbyBgm;
    public SoundPlayer welcomeSfx;
    public SoundPlayer playGameSfx;

    static bool playWelcomeOnce;

    State currentState;
    string selectedSlotID = "";

    static LobbyManager() => World.Beginning += () => playWelcomeOnce = openClamHarvestOnce = false;

    public enum State
    {
        None = 0,
        Enter = 1,
        Execute = 2,
        PlayGame = 3,
    }

    public State CurrentState => currentState;

    public GameLobby GameLobby => gameLobby;

    /// <summary>None once the lobby has been left.</summary>
    public TopUI? TopUI { get; private set; }

    /// <summary>Whether the lobby takes touches.</summary>
    public bool Interactable { get => !raycastBlock.ActiveSelf; set => raycastBlock.SetActive(!value); }

    public void Initialize(IReadOnlyList<SlotData> slotList)
    {
        Interactable = true;
        SetupTopUI();
        checkOnceStates.Clear();
        gameLobby.Initialize(slotList);
        gameLobby.Hide(false);
        StartFSM();
        SetupBgSkins();
        playGameEffect.SetActive(false);
    }

    public void SetupTopUI()
    {
        TopUI = TopUISystem.Instance.Get(commonUiRoot, isLandscape: true, bgVisible: true);
        TopUI.Hide(false);
    }

    public void SetupBgSkins() =>
        bgEffectSkin.OrNull()?.SetSkin(MyInfo.SlotGame.ContainsSkin(SkinType.Christmas) ? SkinType.Christmas : SkinType.None);

    /// <summary>Ignored while another slot is being started, or the lobby isn't ready.</summary>
    public void PlayGame(string slotID)
    {
        if (currentState != State.Execute)
            return;
        selectedSlotID = slotID;
        SetState(State.PlayGame);
    }

    public void PlayBgm()
    {
        if (!lobbyBgm.IsInPlay())
            lobbyBgm.Play();
    }

    public void GoBack()
    {
        if (currentState == State.Execute && gameLobby.SortingMenu.IsOpened)
            gameLobby.SortingMenu.Close();
        else
            Popups.ExitApp();
    }

    /// <summary>The player leaves for another scene.</summary>
    public void OnSceneExit()
    {
        if (TopUI.Exists())
            TopUISystem.Instance.Return(TopUI);
        TopUI = null;
        AdminNoticeSystem.Instance.ClearLobbyFlag();
    }
}
