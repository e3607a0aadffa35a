/*
 * Opens the popup that announces VIP, after the usual loading steps; the button clears the popup's
 * IsOpened flag first, so that an earlier showing doesn't block the next.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Popup;

public sealed class TestVipOpen : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestVipOpen>("The news that VIP has opened", (scene, desk) => desk.Button("OPEN", scene.OpenVipOpenPopup));

    public void OpenVipOpenPopup()
    {
        VipOpenPopup.IsOpened = false;
        if (!VipOpenPopup.IsOpened)
            StartRoutine(Popups.VipOpenRoutine());
    }

    protected override void Start() => StartRoutine(SetupAndLoad(new LoginLoadingItem(), new SettingsLoadingItem()));
}
