/*
 * Shows fake admin events in a test scene. Begin initializes the event system, loads what the
 * scene needs and then fixes one start and one end time for all events. The button has
 * LoadAdminEvent install a fake answer; Show requests it, hands the data to AdminEventSystem and
 * shows the events if there are any. The times are set once per scene load, so a press after the
 * end still sends events, but with an end that has passed.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;

public sealed class TestAdminEventSystem : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestAdminEventSystem>("Two events, which end 30 seconds after the scene has loaded", (scene, desk) =>
    {
        // OnMachine takes what the player had before what he needs: the first event stands at 1 of
        // 3, the second at 0 of 1.
        scene.fakeDatas = [OnMachine(1012, BigwinType.big, 1, 3, 5_000_000), OnMachine(1008, BigwinType.epic, 0, 1, 100_000_000)];
        desk.Button("SHOW EVENTS", scene.LoadAdminEvent);
    });

    const int DontShowSeconds = 10;

    public bool useFakeData = true;
    public List<AdminEventFakeData> fakeDatas = [];
    public long remainingSec = 30;

    long beginningTime, nextDay;

    public void LoadAdminEvent()
    {
        // A lambda, so the events are built from fakeDatas when the answer is made, and edits to
        // the list between presses count.
        Fake.LoadedAdminEventResponse = () => new AdminEventResponse { data = [.. fakeDatas.Select(MakeEvent)] };
        StartRoutine(Show());
    }

    protected override void Start() => StartRoutine(Begin());

    static AdminEventFakeData OnMachine(int machine, BigwinType win, long had, long needed, long reward) => new()
    {
        id = (uint)machine,
        pos = machine,
        img = $"notice-machine-{machine}",
        btn = "PLAY NOW",
        target1 = TargetToMove.Slot,
        target2 = machine,
        win_type = win,
        cur = had,
        win_count = needed,
        reward = reward,
    };

    IEnumerator Begin()
    {
        AdminEventSystem.Instance.Initialize();
        yield return SetupAndLoad(new LoginLoadingItem(), new SlotIconLoadingItem(), new TopUILoadingItem(), TestSteps.Effects());
        // Read after the loading, so that a slow load doesn't use up remainingSec.
        beginningTime = FakeTime.Now;
        nextDay = beginningTime + remainingSec;
        AdminEventSystem.Instance.DontShowSetting.CoolTime = DontShowSeconds;
    }

    /// <summary>
    /// The two enums travel differently: target1 as its number, win_type as its name, so
    /// BigwinType.big becomes "big".
    /// </summary>
    AdminEventData MakeEvent(AdminEventFakeData fake) => new()
    {
        id = fake.id,
        pos = fake.pos,
        img = TestPictures.Url(fake.img),
        btn = fake.btn,
        target1 = (int)fake.target1,
        target2 = fake.target2,
        win_type = $"{fake.win_type}",
        cur = fake.cur,
        win_count = fake.win_count,
        reward = fake.reward,
        start_ts = beginningTime,
        end_ts = nextDay,
        is_popup_visible = true,
    };

    IEnumerator Show()
    {
        // With useFakeData off, the answer installed by LoadAdminEvent is left aside and the
        // request goes through NetworkSystem.
        IRequest<AdminEventResponse> request = useFakeData ? Fake.AdminEvent() : NetworkSystem.HTTPRequester.Event();
        yield return request.WaitForResponse();
        AdminEventSystem events = AdminEventSystem.Instance;
        events.SetData(request.data!.data);
        if (events.HasData)
            yield return events.Show();
    }
}
