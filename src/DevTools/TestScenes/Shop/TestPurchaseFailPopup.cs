/*
 * Opens the popup for a failed purchase with a made-up transaction id. Start sets a made-up user
 * id before the set-up, which gets no loading items.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;

public sealed class TestPurchaseFailPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestPurchaseFailPopup>("A purchase that was paid and not delivered", (scene, desk) => desk.Button("OPEN", scene.Open));

    public void Open() => Popups.PurchaseFail("test_transaction_id").Async().Cache();

    protected override void Start()
    {
        MyInfo.ID = "test_uid";
        StartRoutine(SetupAndLoad());
    }
}
