namespace Keltro.Scene;

using System.Globalization;
using Keltro.Effect;
using Keltro.Lobby;
using Keltro.LoadingScreen;
using Keltro.Ocean;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>
/// The one way from scene to scene. All but the way back to the intro lead through a loading screen, and the scene that is
/// entered finds what it needs in <see cref="BaseScene.parameters"/>.
/// </summary>
public static partial class SceneSystem
{
    public const string SplashScene = "SplashScene";
    public const string IntroScene = "IntroScene";

    /// <summary>Empty: it stands between two scenes, so that they are never in memory together.</summary>
    public const string LoadingScene = "LoadingScene";
    public const string GameScene = "GameScene";
    public const string GameScenePortrait = "GameScenePortrait";
    public const string LobbyScene = "LobbyScene";
    public const string OceanScene = "OceanScene";

    static SceneLoad? latestLoad;
    static bool isInHold;

    static SceneSystem() => World.Beginning += Forget;

    /// <summary>Whenever a scene has been loaded, the empty one included.</summary>
    public static event Action? onSceneLoaded;

    public static string ActiveScene => Scenes.Active;

    /// <summary>The old scene is still there.</summary>
    public static bool IsChanging => latestLoad is { IsDone: false };

    public static bool IsGameSceneInActive => ActiveScene is GameScene or GameScenePortrait;

    public static void Initialize()
    {
        Scenes.Loaded -= OnSceneLoaded;
        Scenes.Loaded += OnSceneLoaded;
    }

    /// <summary>Starts the game anew, with the login and everything after it. Ignored while that is on hold.</summary>
    public static void LoadIntro()
    {
        if (!isInHold)
            Restart(IntroScene);
    }

    public static void LoadSplash() => Restart(SplashScene);

    /// <summary>Keeps others from starting the game anew until <see cref="Release"/> does so.</summary>
    public static void Hold() => isInHold = true;

    public static void Release()
    {
        if (!isInHold)
            return;
        isInHold = false;
        LoadIntro();
    }

    public static void LoadLobby()
    {
        ClearCurrentScene();
        LoadingScreenSystem.Instance.LobbyLoading(OnLoadStartHandler, OnLobbyLoaded, OnLoadEndHandler, LobbyScene);
    }

    /// <summary>Logs in and gets everything that the game needs on the way.</summary>
    public static void LoadLobbyWithLogin()
    {
        ClearCurrentScene();
        LoadingScreenSystem.Instance.IntroLoading(OnLoadStartHandler, OnLobbyLoaded, OnLoadEndHandler, LobbyScene);
    }

    /// <param name="poster">The face of the card that was touched. It belongs to the loading screen from now on.</param>
    public static void LoadGame(string slotID, SlotCardSkin? poster)
    {
        SeaThumbnailSystem.Instance.Unload(true);
        ClearCurrentScene();
        bool isLandscape = int.TryParse(slotID, CultureInfo.InvariantCulture, out int id) && MyInfo.SlotGame.SlotPresetList?.IsLandscape(id) == true;
        LoadingScreenSystem.Instance.GameLoading(slotID, isLandscape, poster, OnLoadStartHandler, result =>
        {
            if (result.isSuccess)
                SetParameters(result.slotID, result.enterData, result.betData, result.userBet, result.slotMachineTemplate, result.autoSpinCount);
            else
                ReturnToIntro();
        }, OnLoadEndHandler, isLandscape ? GameScene : GameScenePortrait);
    }

    public static void LoadOcean(int seaID)
    {
        ClearCurrentScene();
        LoadingScreenSystem.Instance.OceanLoading(seaID, OnLoadStartHandler, result =>
        {
            if (result.isSuccess)
                SetParameters(seaID);
            else
                ReturnToIntro();
        }, OnLoadEndHandler, OceanScene);
    }

    public static void LoadCurrentOcean() => LoadOcean(MyInfo.Ocean.CurrentSeaID);

    static void Restart(string scene)
    {
        if (scene == IntroScene)
            TutorialSystem.Instance.Clear();
        ClearCurrentScene();
        OnLoadStartHandler();
        LoadScene(scene);
    }

    static void OnLobbyLoaded(LoadingResult result)
    {
        if (!result.isSuccess)
            ReturnToIntro();
    }

    /// <summary>What couldn't be loaded leads back to the intro, unless somebody has gone there already.</summary>
    static void ReturnToIntro()
    {
        bool isOnWay = latestLoad is { Name: IntroScene, IsDone: false };
        if (isOnWay || ActiveScene == IntroScene)
            return;
        TutorialSystem.InstanceOrNull?.Clear();
        LoadScene(IntroScene);
    }

    static void LoadScene(string sceneName, params ReadOnlySpan<object?> parameters)
    {
        SetParameters(parameters);
        latestLoad = Scenes.Load(sceneName);
    }

    static void SetParameters(params ReadOnlySpan<object?> parameters)
    {
        BaseScene.parameters.Clear();
        BaseScene.parameters.AddRange(parameters);
    }

    /// <summary>Nothing of the old scene may keep the player from leaving it.</summary>
    static void ClearCurrentScene()
    {
        try
        {
            EffectSystem.Instance.Clear();
            PopupSystem.Instance.Clear(clearSequence: true, ignoreCloseAction: true);
        }
        catch (Exception e)
        {
            Log.Warning($"The old scene can't be cleared: {e}");
        }
    }

    static void Forget()
    {
        onSceneLoaded = null;
        latestLoad = null;
        isInHold = false;
        broadcastSceneEnter = false;
        BaseScene.parameters.Clear();
    }
}
