/*
 * Keeps one copy of each loading screen under an inactive holder and moves the wanted one to the
 * visible root while it runs. PreloadAndCaching has to come first, since Show does nothing without
 * the cache. The loading methods turn the display and call Show, which puts away the former
 * screen, starts the new one and subscribes the caller's callbacks. When the screen exits, End
 * hides the background, parks the screen and then tells the caller.
 */
namespace Keltro.LoadingScreen;

using Keltro.Lobby;
using Keltro.Scene;
using Pelmora.Engine;
using SlotGame;

/// <summary>Keeps the loading screens, shows the right one over everything, and holds off touches meanwhile.</summary>
public sealed class LoadingScreenSystem : CanvasSingleton<LoadingScreenSystem>
{
    public const string SCREEN_OBJECT_INTRO = "IntroLoadingScreen";
    public const string SCREEN_OBJECT_GAME_LANDSCAPE = "GameLoadingScreen";
    public const string SCREEN_OBJECT_GAME_PORTRAIT = "GameLoadingScreenPortrait";
    public const string SCREEN_OBJECT_LOBBY = "LobbyLoadingScreen";
    public const string SCREEN_OBJECT_OCEAN = "OceanLoadingScreen";

    /// <summary>
    /// Each name is the built-in template to load, the name of the copy and its key in cacheList,
    /// so Show can find only screens listed here.
    /// </summary>
    static readonly string[] names =
        [SCREEN_OBJECT_INTRO, SCREEN_OBJECT_GAME_LANDSCAPE, SCREEN_OBJECT_GAME_PORTRAIT, SCREEN_OBJECT_LOBBY, SCREEN_OBJECT_OCEAN];

    Dictionary<string, SceneObject>? cacheList;
    SceneObject cacheObjects;
    SceneObject? currentLoadingScreenObject;
    Image backgroundImage;

    /// <summary>Stops listening to the screen that was shown last.</summary>
    Action? detach;

    /// <summary>
    /// Turns true as soon as the first preload starts, so it doesn't tell that all screens are
    /// there; the answer to PreloadAndCaching does.
    /// </summary>
    public bool IsPreload => cacheList is not null;

    /// <summary>A screen is on show.</summary>
    public bool IsLoading => currentLoadingScreenObject.Exists();

    /// <summary>Makes the screens that aren't there yet, and tells whether all are there then.</summary>
    public void PreloadAndCaching(Action<bool> onComplete)
    {
        cacheList ??= [];
        foreach (string name in names)
        {
            // Screens from an earlier call are kept, so after a failure another call makes only
            // what is still missing.
            if (cacheList.ContainsKey(name))
                continue;
            if (BuiltIn.Load<SceneObject>(name) is not { } template)
            {
                Log.Error($"The program comes without its {name}");
                onComplete(false);
                return;
            }
            // Made directly under the inactive holder, the copy isn't active in the hierarchy
            // until Show moves it out.
            SceneObject screen = template.Copy(cacheObjects.Transform);
            screen.Name = name;
            cacheList[name] = screen;
        }
        onComplete(true);
    }

    public void IntroLoading(Action? onLoadBegin, Action<LoadingResult>? onLoadComplete, Action? onEnd, string SceneName)
    {
        SetOrientation(ScreenSystem.Orientation.Landscape);
        Show<IntroLoadingScreen, LoadingResult>(
            SCREEN_OBJECT_INTRO, screen => screen.Initialize(() => screen.Run(SceneName)), onLoadBegin, onLoadComplete, onEnd);
    }

    public void LobbyLoading(Action? onLoadBegin, Action<LoadingResult>? onLoadComplete, Action? onEnd, string SceneName)
    {
        SetOrientation(ScreenSystem.Orientation.Landscape);
        Show<LobbyLoadingScreen, LoadingResult>(
            SCREEN_OBJECT_LOBBY, screen => screen.Initialize(() => screen.Run(SceneName)), onLoadBegin, onLoadComplete, onEnd);
    }

    public void GameLoading(
        string slotID, bool isLandscape, SlotCardSkin? poster, Action? onLoadBegin, Action<GameLoadingResult>? onLoadComplete, Action? onEnd, string SceneName)
    {
        SetOrientation(isLandscape ? ScreenSystem.Orientation.Landscape : ScreenSystem.Orientation.Portrait);
        // Each orientation has its own screen object, and both must carry a GameLoadingScreen, or
        // Show goes to the intro instead.
        Show<GameLoadingScreen, GameLoadingResult>(
            isLandscape ? SCREEN_OBJECT_GAME_LANDSCAPE : SCREEN_OBJECT_GAME_PORTRAIT,
            screen => screen.Initialize(slotID, poster, () => screen.Run(SceneName)), onLoadBegin, onLoadComplete, onEnd);
    }

    public void OceanLoading(int seaID, Action? onLoadBegin, Action<LoadingResult>? onLoadComplete, Action? onEnd, string SceneName)
    {
        SetOrientation(ScreenSystem.Orientation.Landscape);
        Show<OceanLoadingScreen, LoadingResult>(
            SCREEN_OBJECT_OCEAN, screen => screen.Initialize(seaID, () => screen.Run(SceneName)), onLoadBegin, onLoadComplete, onEnd);
    }

    /// <summary>Takes the place of a screen that is still on show. Nothing happens before the screens have been made.</summary>
    public void Show<S, T>(string screenObjectName, Action<S>? onInit, Action? onLoadBegin, Action<T>? onLoadComplete, Action? onEnd)
        where S : BaseLoadingScreen<T> where T : LoadingResult, new()
    {
        if (cacheList is null)
            return;
        // Takes the listeners off the old screen first, so that its exit can't hide the new one or
        // call the former caller's onEnd.
        Hide();
        ShowBg();
        if (!cacheList.TryGetValue(screenObjectName, out SceneObject? target) || target.GetComponent<S>() is not { } screen)
        {
            // Without a usable screen the intro scene is loaded instead, and the caller's
            // callbacks are not subscribed, so onEnd isn't called either.
            SceneSystem.LoadIntro();
            return;
        }
        // Leaving the holder makes the screen active before onInit works with it; false lets it
        // keep its local layout under the new parent.
        target.Transform.SetParent(root, false);
        currentLoadingScreenObject = target;
        if (onInit is not null)
            onInit(screen);
        else
            screen.Run("");
        // Subscribing comes after the start, so the callbacks hear only events raised from here
        // on.
        Listen(screen, onLoadBegin, onLoadComplete, onEnd);
    }

    /// <summary>Whatever the screen was doing ends with it.</summary>
    public void Hide()
    {
        detach?.Invoke();
        detach = null;
        // Under the inactive holder the screen is disabled, which makes GameLoadingScreen destroy
        // its poster in OnDisable.
        currentLoadingScreenObject.OrNull()?.Transform.SetParent(cacheObjects.Transform, false);
        currentLoadingScreenObject = null;
    }

    public void ShowBg() => backgroundImage.SceneObject.SetActive(true);

    public void HideBg() => backgroundImage.SceneObject.SetActive(false);

    /// <summary>Turns the screen, and the layer with it.</summary>
    public void SetOrientation(ScreenSystem.Orientation orientation)
    {
        bool isPortrait = orientation == ScreenSystem.Orientation.Portrait;
        if (isPortrait)
            ScreenSystem.Instance.SetPortrait();
        else
            ScreenSystem.Instance.SetLandscape();
        CanvasScaler scaler = Canvas.GetComponent<CanvasScaler>()!;
        // Swaps the sides only if they don't fit yet: for portrait, 1920 x 1080 becomes 1080 x
        // 1920, and asking for portrait again changes nothing.
        if (isPortrait != scaler.referenceSize.Y > scaler.referenceSize.X)
            scaler.referenceSize = new(scaler.referenceSize.Y, scaler.referenceSize.X);
    }

    protected override void OnInitialize(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        base.OnInitialize(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);
        cacheObjects = new SceneObject("CacheObjects", Transform, rect: true);
        cacheObjects.SetActive(false);
        SceneObject panel = new("BackgroundPanel", root, rect: true) { Layer = Layers.IndexOf(popupLayerName) };
        ((RectTransform)panel.Transform).Stretch();
        backgroundImage = panel.AddComponent<Image>();
        // With alpha 0 the panel covers the layer without darkening it; ShowBg and HideBg merely
        // switch it on and off.
        backgroundImage.Color = Color.Black.WithAlpha(0);
        HideBg();
    }

    void Listen<T>(BaseLoadingScreen<T> screen, Action? onLoadBegin, Action<T>? onLoadComplete, Action? onEnd) where T : LoadingResult, new()
    {
        screen.OnLoadBegin += onLoadBegin;
        screen.OnLoadComplete += onLoadComplete;
        screen.OnExit += End;
        // Removing needs the very delegates that were added, so the closure holds them. It also
        // lets Hide detach a screen without knowing its T.
        detach = () =>
        {
            screen.OnLoadBegin -= onLoadBegin;
            screen.OnLoadComplete -= onLoadComplete;
            screen.OnExit -= End;
        };

        void End()
        {
            HideBg();
            Hide();
            // Comes last, when the screen is already parked and detached, so the caller can show
            // another one from here without having it hidden again.
            onEnd?.Invoke();
        }
    }
}
