/*
 * Opens the tracking consent popup at the press of a button. Start loads nothing but the login,
 * and the popup call takes no arguments.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Popup;

public sealed class TestIosAttConsentPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestIosAttConsentPopup>(
        "What a phone shows before it asks for leave to track", (scene, desk) => desk.Button("OPEN", scene.OpenIosAttConsentPopup));

    public void OpenIosAttConsentPopup() => Popups.IosAttConsent();

    protected override void Start() => StartRoutine(SetupAndLoad(new LoginLoadingItem()));
}
