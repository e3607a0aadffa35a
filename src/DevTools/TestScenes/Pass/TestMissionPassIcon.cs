/*
 * Plays the unlocking of the mission pass icon in the bottom bar. Begin queues two records, one
 * locked and one just unlocked, and takes the first itself so that the loading sees a locked pass.
 * The button takes the second: LoadMission loads it, shows the popups and unlocks the icon, and
 * ProgressMissionPass then refreshes the icon. Once the queue is empty, a press does nothing.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;

public sealed class TestMissionPassIcon : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestMissionPassIcon>("The pass unlocks in the bottom bar, once", (scene, desk) =>
    {
        scene.gameBottomUI = desk.Stage.Child<GameBottomUI>("bottom bar").With(BottomBars.Fill);
        desk.Button("UNLOCK", scene.OpenMissionPass);
    }) with
    { Shows = typeof(MissionPassPopup) };

    const int UnlockLevel = 60;

    public GameBottomUI gameBottomUI;

    readonly Queue<(MissionPassData Pass, DailyMissionData Daily)> records = new();

    static MissionDataMaker MissionDataMaker => MissionDataMaker.Instance;

    BaseMissionIcon Icon => gameBottomUI.MissionIconManager.GetIcon(MissionIconType.MissionPass);

    public void OpenMissionPass()
    {
        // LoadMission may end early when nothing was unlocked; that is a normal end for the
        // sequence, and ProgressMissionPass still follows.
        if (TakeNextRecords())
            RoutineGroup.Create(this).Cache().Add(LoadMission()).Add(ProgressMissionPass()).Sequence();
    }

    public IEnumerator LoadMission()
    {
        bool isUnlocked = false;
        // The callback runs only on a good answer, and ?? turns a missing DisplayInfo into false,
        // so a failed request and a pass that wasn't just unlocked both stop below. The result is
        // kept in a local because asking for the state consumes it.
        yield return PassSteps.LoadMission(() => isUnlocked = MyInfo.DailyMission.DisplayInfo?.ConsumeJustUnlockState() ?? false);
        if (!isUnlocked)
            yield break;
        // Each wait holds back the next step: the icon unlocks after the opening popup has closed,
        // and the pass opens after the icon has been updated.
        yield return Popups.MissionPassOpen().WaitForClose();
        yield return Icon.UnlockRoutine();
        Icon.UpdateInfo(false);
        yield return Popups.MissionPass(MissionPassPopupTab.MissionPass, true, true).Async().Cache().WaitForClose();
    }

    public IEnumerator ProgressMissionPass()
    {
        Icon.Switch(false);
        yield return Wait.Seconds(0.5f);
        yield return Icon.UpdateInfoRoutine();
        yield return Wait.Seconds(1);
    }

    protected override void Start() => StartRoutine(Begin());

    /// <summary>
    /// Used for the loading only, and takes just the daily missions and the pass from the answer. A
    /// press goes through PassSteps.LoadMission and the HTTP handler instead.
    /// </summary>
    static void TakeMissions(MissionResponse response)
    {
        MyInfo.DailyMission.Update(response.ts, response.data!.daily_quest);
        MyInfo.MissionPass.Update(response.data.ocean_pass);
    }

    IEnumerator Begin()
    {
        // An icon without a Display is passed over, as an assignment through ?. does nothing on
        // null.
        foreach (BaseMissionIcon icon in gameBottomUI.MissionIconManager.MissionIcons)
            icon.Display?.RunAsFake = true;
        yield return SetupAndLoad(new LoginLoadingItem());
        gameBottomUI.ResetFeatureDisplays();
        // The order matters: Lock is taken a few lines below, and JustUnlock waits for the button.
        // The two records differ only in this state.
        foreach (FeatureDisplayUnlockState state in (FeatureDisplayUnlockState[])[FeatureDisplayUnlockState.Lock, FeatureDisplayUnlockState.JustUnlock])
            records.Enqueue((MissionDataMaker.NewMissionPass(0, 0, 1000, 300), MissionDataMaker.NewDailyMission((int)state, UnlockLevel, 0, 0, 0, 0, [], 0, 0, 0, 0)));
        // Has to come before JustLoad, whose mission request is answered with the record loaded
        // here.
        TakeNextRecords();
        yield return JustLoad(
            LoadingRequests.UserCoreWithAlarms(), LoadingRequests.FishBookList(), LoadingRequests.CasinoBonus(),
            new HTTPLoadingItem<MissionResponse>(() => Fake.Mission(), TakeMissions), LoadingRequests.SeaMine(), LoadingRequests.SeaStory(),
            new ABFishLoadingItem(), new ABFishIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem());
    }

    /// <summary>
    /// Only sets the next answer and requests nothing. On an empty queue it returns false and
    /// leaves the last answer in place.
    /// </summary>
    bool TakeNextRecords()
    {
        if (!records.TryDequeue(out var next))
            return false;
        MissionDataMaker.LoadMissionResponse(next.Pass, next.Daily);
        return true;
    }
}
