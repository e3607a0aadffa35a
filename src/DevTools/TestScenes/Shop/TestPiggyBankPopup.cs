/*
 * Opens the piggy bank popup either with the data it loads itself or in a look that is forced on
 * it. Open leaves the popup alone. The four other buttons go through OpenLocally, whose callback
 * starts a routine that waits for the popup's loading and then applies the full and sale flags.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Pelmora.Engine;

public sealed class TestPiggyBankPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestPiggyBankPopup>("The piggy bank as the server has it, and in each of its looks", (scene, desk) =>
    {
        desk.Button("AS IT IS", scene.Open);
        desk.Button("FILLING", scene.OpenWithTest);
        desk.Button("FULL", scene.OpenWithMaxTest);
        desk.Button("SALE", scene.OpenWithSaleTest);
        desk.Button("FULL, SALE", scene.OpenWithMaxAndSaleTest);
    });

    public void Open() => Popups.PiggyBank().Async().Cache();

    public void OpenWithTest() => OpenLocally(isMax: false, isSale: false);

    public void OpenWithMaxTest() => OpenLocally(isMax: true, isSale: false);

    public void OpenWithSaleTest() => OpenLocally(isMax: false, isSale: true);

    public void OpenWithMaxAndSaleTest() => OpenLocally(isMax: true, isSale: true);

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), new SettingsLoadingItem(), LoadingRequests.UserCore(), LoadingRequests.Profile(), TestSteps.Effects(),
        new GameBottomUILoadingItem(), new TopUILoadingItem(), new PurchaseInitLoadingItem()));

    /// <summary>Its loading ends any test, so the look is chosen after that.</summary>
    static IEnumerator TestWhenLoaded(PiggyBankPopup popup, bool isMax, bool isSale)
    {
        // The wait below ends at once if IsInLoading is still false, so the popup gets a frame in
        // which to begin.
        yield return null;
        yield return Wait.While(() => popup.IsInLoading);
        // The popup may have been closed while the routine waited.
        if (popup.IsActiveAndEnabled)
            popup.TestLocally(isMax, isSale);
    }

    void OpenLocally(bool isMax, bool isSale) => Popups.PiggyBank(popup => StartRoutine(TestWhenLoaded(popup, isMax, isSale))).Async().Cache();
}
