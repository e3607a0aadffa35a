/*
 * Builds the bundle of scenes, loading screens and trouble dialogs that must be at hand before
 * other content is. The callback adds them one by one, some from IntroContent, Dialogs and
 * StandInPopups, the rest from the methods below. Each of those methods makes a main box that
 * fills the screen, paints the sea, lays its own parts over it and stores in the screen's fields
 * whatever has to move, fade or change. Gauge is shared with the title screen, while the lobby's
 * screen has only a text.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Scene;
using Pelmora.Engine;

/// <summary>What comes with the program beyond its first picture: the intro, all loading screens, and the dialogs that tell of trouble.</summary>
public static class LoadingContent
{
    /// <summary>
    /// Built in, because a loading screen or an error dialog is needed just when other content is
    /// still missing. FirstHour.Beginning lists it by this name, so the two must agree.
    /// </summary>
    public static readonly ContentBundle Bundle = new("loading_screens", bundle =>
    {
        bundle.Add(IntroContent.Scene());
        // A bare object under the scene's name: what the player sees while loading comes from the
        // screens below.
        bundle.Add(SceneSystem.LoadingScene, SceneObject.Blueprint(SceneSystem.LoadingScene));
        bundle.Add(IntroContent.Title());
        // The same screen is built twice, since the places and sizes differ between the
        // orientations. The names tell them apart.
        bundle.Add(Machine(LoadingScreenSystem.SCREEN_OBJECT_GAME_LANDSCAPE, isUpright: false));
        bundle.Add(Machine(LoadingScreenSystem.SCREEN_OBJECT_GAME_PORTRAIT, isUpright: true));
        bundle.Add(Lobby());
        bundle.Add(Ocean());
        bundle.Add(Dialogs.Error());
        bundle.Add(Dialogs.Warning());
        bundle.Add(StandInPopups.WebPage());
        bundle.Add(StandInPopups.TestProfiles());
    })
    { IsBuiltIn = true, LeansOn = [TitleContent.Bundle] };

    /// <summary>The poster lands in the middle, with a symbol on each side of it.</summary>
    static GameLoadingScreen Machine(string name, bool isUpright)
    {
        GameLoadingScreen screen = Template.Ui<GameLoadingScreen>(name);
        RectTransform main = screen.Box("main").Filling();
        screen.mainCanvasGroup = main.GetComponent<CanvasGroup>()!;
        main.OpenSea();
        // Has its own canvas group, so that the scenery can fade while the sea behind it stays.
        // The group on main fades everything at once.
        RectTransform scenery = main.Box("scenery").Filling();
        screen.sceneryCanvasGroup = scenery.GetComponent<CanvasGroup>()!;
        // The tint multiplies the picture's colours, down to 184 / 255, or about 72%, in red and
        // green, so that the poster stands out from it.
        screen.sceneryImage = scenery.Picture(Art.White()).Tinted(Color.Hex("b8b8c8")).Filling();
        RectTransform middle = main.Box("middle").At(0, isUpright ? 170 : 60);
        middle.Rays(Color.Hex("ffe9a0").WithAlpha(0.35f), isUpright ? 900 : 820);
        middle.Glow(Color.Hex("fff2c0").WithAlpha(0.45f), 620);
        // Left empty for the poster, which takes on this scale and lies over the rays and the glow
        // made before it.
        screen.posterContainer = middle.Box("poster").Scaled(isUpright ? 1.5f : 1.3f);

        // In landscape the symbols stand at the poster's height, 430 to each side. Upright there
        // is no room beside it, so they go below: at 170 to each side, plates 300 wide leave 40
        // between them.
        RectTransform symbols = main.Box("symbols").Filling();
        screen.symbolCanvasGroup = symbols.GetComponent<CanvasGroup>()!;
        (screen.symbol1Image, screen.symbol1Text) = Symbol(symbols, isUpright ? new(-170, -290) : new(-430, 60));
        (screen.symbol2Image, screen.symbol2Text) = Symbol(symbols, isUpright ? new(170, -290) : new(430, 60));

        screen.gaugeRoot = main.Box("gauge", 660, 90).At(0, isUpright ? -520 : -270);
        screen.Gauge(screen.gaugeRoot, isUpright ? 540 : 620);
        return screen;
    }

    /// <summary>
    /// Only the picture floats; the plate and the label stay still. The caller stores the returned
    /// pair in the screen's fields.
    /// </summary>
    static (Image, Text) Symbol(RectTransform parent, Vector2 place)
    {
        RectTransform side = parent.Box("symbol", 300, 300).At(place.X, place.Y);
        side.Picture(Art.Panel(), "plate").Filling();
        Image picture = side.Picture(Art.Gem(Tone.Teal), "picture").At(0, 54).Scaled(1.2f).Floating();
        return (picture, side.Label("", 27).At(0, -84, 260, 106).With(text => (text.Wrap, text.Align) = (true, TextAlign.MiddleCenter)));
    }

    static LobbyLoadingScreen Lobby()
    {
        LobbyLoadingScreen screen = Template.Ui<LobbyLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_LOBBY);
        RectTransform main = screen.Box("main").Filling();
        screen.canvasGroup = main.GetComponent<CanvasGroup>()!;
        main.OpenSea();
        main.GameLogo().At(0, 70);
        Text text = main.Label("LOADING  . . .", 40).Left();
        // Moved left by half its width, so that the whole text is centred although it is aligned
        // left. At a width of 400 it would start at -200, and the word keeps its place when the
        // number of dots changes.
        screen.loadingText = text.At(-text.RectTransform.Size.X / 2, -180);
        return screen;
    }

    /// <summary>The sea that is being entered, seen through a porthole.</summary>
    static OceanLoadingScreen Ocean()
    {
        OceanLoadingScreen screen = Template.Ui<OceanLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_OCEAN);
        RectTransform main = screen.Box("main").Filling();
        screen.content = main.GetComponent<CanvasGroup>()!;
        main.OpenSea();
        main.Glow(Color.Hex("aef6ff").WithAlpha(0.6f), 900).At(0, 60);
        screen.thumbnailRoot = main.Box("thumbnail").At(0, 60).SceneObject;
        screen.Gauge(main.Box("gauge", 660, 90).At(0, -270), 620);
        // Hidden at first and listed in effects, so the bubbles appear only once something shows
        // them.
        Particles air = main.Bubbles(1200, 900, 60).Pinned(Side.Bottom, 0, -20).Hidden();
        screen.effects = [air.SceneObject];
        screen.changeSound = screen.Sound(Sounds.Whoosh);
        return screen;
    }

    /// <summary>A gauge with its number, which the screen moves.</summary>
    internal static void Gauge<T>(this GaugeLoadingScreen<T> screen, RectTransform place, float width) where T : LoadingResult, new()
    {
        // The gauge has to be stored first, since the number is made as its child. The width is
        // that of the gauge, not of its place: the title puts one of 580 into a box of 700.
        screen.gauge = place.Gauge(width, Tone.Gold, 38);
        screen.gaugeText = screen.gauge.Label("100%", 24).At(0, 1);
        screen.gaugeText.Align = TextAlign.MiddleCenter;
    }
}
