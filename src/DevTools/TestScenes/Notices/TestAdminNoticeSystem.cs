/*
 * Shows one fake notice of the lobby. Start initializes AdminNoticeSystem and runs the login
 * loading. Each press installs a factory for the answer, requests it, passes the data to the
 * system and asks for the lobby notice. The factory reads the public fields when it runs, so
 * changed values show at the next press, and the times count from that moment.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;

public sealed class TestAdminNoticeSystem : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestAdminNoticeSystem>("A notice of the lobby that lasts 30 seconds", (scene, desk) =>
    {
        // Both flags are false by default, so without this line the notice would have neither its
        // popup nor its remaining time switched on.
        scene.popupVisible = scene.timeVisible = true;
        desk.Button("SHOW NOTICE", scene.ShowNotice);
    }) with
    { Rounds = 2 };

    public string noticeBanner1 = "notice-rewards";
    public AdminNoticeSystem.PlacementType pos = AdminNoticeSystem.PlacementType.Lobby;
    /// <summary>
    /// Seconds added to FakeTime.Now: with 0 here and 30 below, the notice begins at once and ends
    /// half a minute later.
    /// </summary>
    public long startRemainingSec;
    public long endRemainingSec = 30;
    public bool popupVisible;
    public bool timeVisible;

    /// <summary>A notice for the lobby that leads to the inbox, timed in seconds from now.</summary>
    public static AdminNoticeData MakeNotice(string picture, long start, long end, bool isPopupVisible) => new()
    {
        id = 101,
        pos = (int)AdminNoticeSystem.PlacementType.Lobby,
        img = TestPictures.Url(picture),
        rolling_banner_img = TestPictures.Url(picture),
        btn = "GO TO INBOX",
        target1 = (int)TargetToMove.Inbox,
        start_ts = FakeTime.Now + start,
        end_ts = FakeTime.Now + end,
        is_popup_visible = isPopupVisible,
    };

    public void ShowNotice() => StartRoutine(Show());

    protected override void Start()
    {
        AdminNoticeSystem.Instance.Initialize();
        StartRoutine(SetupAndLoad(new LoginLoadingItem()));
    }

    IEnumerator Show()
    {
        Fake.LoadedNotice = () =>
        {
            AdminNoticeData notice = MakeNotice(noticeBanner1, startRemainingSec, endRemainingSec, popupVisible);
            // MakeNotice fixes the place to the lobby and leaves the flag for the remaining time
            // unset, so both are filled in from the fields here.
            notice.pos = (int)pos;
            notice.is_time_remaining_visible = timeVisible;
            return new AdminNoticeResponse { data = [notice] };
        };
        FakeRequest<AdminNoticeResponse> request = Fake.AdminNotice();
        yield return request.WaitForResponse();
        AdminNoticeSystem.Instance.SetData(request.data!.data);
        // Called whatever pos holds: changing pos alters the data, not which kind of notice is
        // asked for.
        AdminNoticeSystem.Instance.ShowLobbyNotice(ignoreDontShow: false, ignoreFlag: true, null);
    }
}
