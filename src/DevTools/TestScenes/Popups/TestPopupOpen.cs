/*
 * Opens three popups straight from buttons. Nothing is loaded first: the class derives from
 * Component and has no Start, and the figures come from its public fields.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Pelmora.Engine;

public sealed class TestPopupOpen : Component
{
    public static readonly TestScene Layout = TestScene.Of<TestPopupOpen>("Popups that need no player", (scene, desk) =>
    {
        desk.Button("TOTAL GROWTH", scene.OpenTotalGrowthPopup);
        desk.Button("SHOP GROWTH", scene.OpenShopGrowthPopup);
        desk.Button("MISSIONS OPEN", scene.OpenDailyQuestUnlock);
    });

    /// <summary>
    /// Read at each press, so a changed value shows the next time the popup is opened.
    /// </summary>
    public long level = 100;
    public long bonusCoin = 1_150_000;
    public int shop = 25, daily = 50, free = 75, feed = 100, chest = 125, congrat = 150;
    public int percent = 111;

    public void OpenTotalGrowthPopup() => Popups.TotalGrowth(level, bonusCoin, shop, daily, free, feed, chest, congrat);

    public void OpenShopGrowthPopup() => Popups.ShopGrowth(percent, null);

    public void OpenDailyQuestUnlock() => Popups.DailyQuestUnlock();
}
