/*
 * Loads a player's data and icons at the start, and then opens one of three popups from buttons.
 * The profile and inbox buttons open the same popup at different tabs, with RunAsFake set for the
 * inbox only. The VIP button runs a routine that loads a made-up profile before its popup opens.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using SlotGame.Popup;

public sealed class TestGameProfilePopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestGameProfilePopup>("The player's profile, his VIP benefits, and an inbox with one of everything", (scene, desk) =>
    {
        desk.Button("PROFILE", scene.OpenGameProfilePopup);
        desk.Button("VIP BENEFITS", scene.OpenVipBenenfitPopup);
        desk.Button("INBOX", scene.OpenInboxPopup);
    });

    const int CurrentTab = -1, InboxTab = 2;

    public void OpenGameProfilePopup() => Popups.GameProfile(CurrentTab).Async().Cache();

    public void OpenVipBenenfitPopup() => StartRoutine(OpenVipBenefitPopup());

    public void OpenInboxPopup()
    {
        // Declared ahead of the call because the callback captures it. The callback may run only
        // after the assignment, since until then the variable is null.
        PopupObject<GameProfilePopup>? popup = null;
        popup = Popups.GameProfile(InboxTab, () => popup!.GetPopup()!.RunAsFake = true).Async().Cache();
    }

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), new SettingsLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.SeaList(), LoadingRequests.FishBookList(),
        LoadingRequests.SwimmerBookList(), LoadingRequests.Profile(), new ABFishLoadingItem(), new ABFishIconLoadingItem(), new ProfileIconLoadingItem(),
        new SeaProfileIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem(), new ProfileFirstPicLoadingItem()));

    static IEnumerator OpenVipBenefitPopup()
    {
        // The made-up profile has to be in place before LoadProfile runs.
        FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, VipClassType.gold, null);
        yield return FakeProfileDataLoader.Instance.LoadProfile();
        Popups.VipBenefit().Async().Cache();
    }
}
