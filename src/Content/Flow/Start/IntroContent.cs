/*
 * Builds the intro scene and the title screen that follows it, both of which LoadingContent puts
 * into its bundle. Each draws the same title picture, so the change from one to the other keeps
 * the view. On the title screen, the sign-in buttons and the loading gauge are two groups in the
 * same area, and the screen gets the root of each to switch between them.
 */
namespace Pelmora.Content;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Scene;
using Pelmora.Engine;

/// <summary>The intro, and the title over it that the player signs in and waits at.</summary>
static class IntroContent
{
    /// <summary>
    /// Each pair becomes one LoadingMessage in this order, its words unchanged, down to the space
    /// at their end.
    /// </summary>
    static readonly (string Words, int Count)[] messages =
    [
        ("Checking the air tanks ", 8),
        ("Counting your coins and pearls ", 8),
        ("Waking up the fish ", 8),
        ("Drawing the treasure map ", 8),
        ("Polishing the slot machines ", 9),
        ("Lighting the lanterns ", 5),
    ];

    public static IntroScene Scene()
    {
        IntroScene scene = Template.World<IntroScene>(SceneSystem.IntroScene);
        scene.attributionComponent = scene.Child<AttributionComponent>("attribution");
        RectTransform view = scene.Screen();
        view.Title();
        view.WaitingSign(1.2f);
        return scene;
    }

    public static IntroLoadingScreen Title()
    {
        IntroLoadingScreen screen = Template.Ui<IntroLoadingScreen>(LoadingScreenSystem.SCREEN_OBJECT_INTRO);
        RectTransform content = screen.Box("content").Filling();
        // In a box of its own, so that the screen can hide the picture through fallbackTitleView
        // while buttons and gauge stay.
        RectTransform title = content.Box("title").Filling();
        title.Title();
        content.Music(Sounds.TitleMusic);
        (screen.content, screen.fallbackTitleView) = (content.GetComponent<CanvasGroup>()!, title.SceneObject);

        RectTransform buttons = content.Box("buttons", 700, 220).At(0, -190);
        // Made before the button, so that it lies behind it.
        buttons.Glow(Color.Hex("8dff6a").WithAlpha(0.5f)).Sized(640, 260).Twinkling(0.5f, 2.2f);
        Button guest = buttons.Button("PLAY AS GUEST", Tone.Green, 380).Scaled(1.2f).Click(screen.GuestLogin);
        guest.GetComponentInChildren<Text>(true)!.FontSize = 40;
        HorizontalLayout others = buttons.Row(12, "sign-ins").At(0, -104).Scaled(0.86f);
        others.Button("SIGN IN", Tone.Blue, 260).Click(screen.FBLogin);
        // The screen keeps this object, so that the button can be taken away where that sign-in
        // isn't offered.
        screen.iosButton = others.Button("DEVICE SIGN-IN", Tone.Purple, 300).Click(screen.AppleLogin).SceneObject;
        // At 0.66 this is 198 wide and reaches from -609 to -411, left of the 700 wide box, whose
        // edge is at -350. It still belongs to the box and disappears with buttonRoot.
        buttons.Button("TERMS", Tone.Teal, 300).At(-510, -78).Scaled(0.66f).Click(screen.OpenTermsOfService);
        buttons.Button("PRIVACY POLICY", Tone.Teal, 300).At(-510, -132).Scaled(0.66f).Click(screen.OpenPrivacyPolicy);
        screen.buttonRoot = buttons.SceneObject;

        // Covers heights from -297 to -167, within the buttons' -300 to -80. Shown together, the
        // two would overlap.
        RectTransform gauge = content.Box("gauge", 700, 130).At(0, -232);
        screen.Gauge(gauge, 580);
        screen.message = gauge.Label("", 25).At(0, -46, 900, 36);
        (screen.gaugeRoot, screen.gaugeGroup) = (gauge.SceneObject, gauge.GetComponent<CanvasGroup>()!);
        screen.loadingMessages = [.. messages.Select(m => new IntroLoadingScreen.LoadingMessage { message = m.Words, count = m.Count })];
        return screen;
    }
}
