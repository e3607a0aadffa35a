/*
 * Opens the ads reward popup on prepared answers. Each opening sets the answers first and then
 * creates the popup, whose callback sets RunAsFake.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net.Client;
using Keltro.Popup;
using SlotGame.Popup;

public sealed class TestAdsRewardPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestAdsRewardPopup>(
        "The wheel that a film turns, four times at each opening", (scene, desk) => desk.Button("OPEN", scene.OpenAdsRewardPopup));

    const int Wheels = 4;

    public void OpenAdsRewardPopup()
    {
        // Captured by the answer below, and so counted anew at each opening. The answer holds the
        // count from before it rises: requests one to four carry 0 to 3 and a wheel, the fifth
        // carries 4 and a null wheel.
        int dailycnt = 0;
        Fake.LoadedAdsNextResponse = () => new AdsNextResponse
        {
            data = new AdsNextData { wheel = dailycnt < Wheels ? [100_000, 200_000, 300_000, 500_000, 700_000, 1_000_000] : null, dailycnt = dailycnt++ },
        };
        Fake.LoadedAdsClaimResponse = new AdsClaimResponse { data = new AdsClaimData { reward = 1_000_000 } };
        PopupObject<AdsRewardPopup>? popup = null;
        popup = Popups.AdsReward(() => popup!.GetPopup()!.RunAsFake = true).Async();
    }

    protected override void Start() => StartRoutine(SetupAndLoad(new LoginLoadingItem(), new TopUILoadingItem(), TestSteps.Effects(), new AdsInitializingLoadingItem()));
}
