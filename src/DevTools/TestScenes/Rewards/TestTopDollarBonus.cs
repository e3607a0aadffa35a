/*
 * Opens the top dollar bonus popup from a button, after loading the player, the settings, the
 * effects, both bars and the purchases. It sets no fake answers and leaves RunAsFake alone.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Popup;

public sealed class TestTopDollarBonus : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestTopDollarBonus>(
        "The bonus game against the server; the test account has earned one", (scene, desk) => desk.Button("OPEN", scene.Open));

    public void Open() => Popups.TopDollarBonus().Async();

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), new SettingsLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.Profile(),
        TestSteps.Effects(), new GameBottomUILoadingItem(), new TopUILoadingItem(), new PurchaseInitLoadingItem()));
}
