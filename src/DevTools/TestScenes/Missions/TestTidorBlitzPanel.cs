/*
 * Opens the mission hub on the point event in a chosen state. Most buttons build one event with
 * Running and pass it to Open, which also sets the mission that was played last. The two endings
 * build three answers, each cloned from the one before, and stage them as a queue through
 * OpenInTurn. Both ways stage the answer before they open the hub.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

public sealed class TestTidorBlitzPanel : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestTidorBlitzPanel>("The point event in the mission hub", (scene, desk) =>
    {
        desk.Button("TOOLTIP", scene.PointRewardTooltip);
        desk.Button("POINT REWARD", scene.CollectPointReward);
        desk.Button("LAST REWARD", scene.CollectPointRewardTail);
        desk.Button("MISSION REWARD", scene.CollectMissionReward);
        desk.Button("IN PROGRESS", scene.ShowMissionInProgress);
        desk.Button("EVENT ENDS", scene.BlitzTimeExpired);
        desk.Button("MISSIONS END", scene.MissionTimeExpired);
    }) with
    { Watch = 25 };

    /// <summary>
    /// PointSteps has to match the length of the status arrays below, which hold one entry per
    /// step. NoMission lies outside the valid indexes 0 to 4.
    /// </summary>
    const int Step = 5, Points = 3300, Goal = 3500, PointSteps = 11, Missions = 5, NoMission = -1;

    static MissionDataMaker Maker => MissionDataMaker.Instance;

    /// <summary>
    /// Makes a new array at each read, so events built from it do not share their status.
    /// </summary>
    static int[] FourCollected => [2, 2, 2, 2, 0, 0, 0, 0, 0, 0, 0];

    static int[] TwoToCollect => [2, 2, 1, 1, 0, 0, 0, 0, 0, 0, 0];

    static int[] FirstReached => [10, 2, 2, 2, 2];

    public void PointRewardTooltip() => Open(null, Running(Step, FourCollected, null), NoMission);

    public void CollectPointReward() => Open(null, Running(Step, TwoToCollect, null), NoMission);

    /// <summary>
    /// Ten steps are collected and the event stands at step 11, so only the last reward is left.
    /// </summary>
    public void CollectPointRewardTail() => Open(Maker.NewMissionPass(1, 0, 1000, 300), Running(PointSteps, [2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 0], FirstReached), NoMission);

    public void CollectMissionReward() => Open(Maker.NewMissionPass(1, 900, 1000, 300), Running(Step, FourCollected, FirstReached), NoMission);

    /// <summary>
    /// Draws one of the indexes 0 to 4 as the mission played last.
    /// </summary>
    public void ShowMissionInProgress() => Open(null, Running(Step, FourCollected, null), Chance.Range(0, Missions));

    public void BlitzTimeExpired()
    {
        // The last two numbers are seconds: the event ends after 10, before its missions would
        // after 20. MissionTimeExpired swaps them.
        TidorBlitzData ending = Maker.NewTidorBlitz(Step, TwoToCollect, Points, Goal, FirstReached, 10, 20);
        // The new event starts over at step 1, with 0 of 3500 points and eleven steps untouched.
        TidorBlitzData newEvent = Maker.CloneTidorBlitz(ending, 1, new int[PointSteps], 0, Goal, FirstReached, 300, 0);
        OpenInTurn(ending, newEvent, Maker.CloneTidorBlitz(newEvent, 1, new int[PointSteps], 0, Goal, null, 0, 300));
    }

    public void MissionTimeExpired()
    {
        TidorBlitzData ending = Maker.NewTidorBlitz(Step, TwoToCollect, Points, Goal, FirstReached, 20, 10);
        // Only the missions are replaced here, so step, status and points stay as they were. The
        // answer after it starts the event over.
        TidorBlitzData newMissions = Maker.CloneTidorBlitz(ending, Step, TwoToCollect, Points, Goal, null, 0, 300);
        OpenInTurn(ending, newMissions, Maker.CloneTidorBlitz(newMissions, 1, new int[PointSteps], 0, Goal, new int[Missions], 300, 0));
    }

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), LoadingRequests.FishBookList(), new ABFishLoadingItem(), new ABFishIconLoadingItem(), new ProfileIconLoadingItem(),
        new SlotIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem()));

    static TidorBlitzData Running(int step, int[] status, int[]? missionCurrs) => Maker.NewTidorBlitz(step, status, Points, Goal, missionCurrs, 120, 60);

    static void Open(MissionPassData? pass, TidorBlitzData blitz, int latestMission)
    {
        Maker.LoadMissionResponse(pass, null, null, blitz);
        // MyInfo outlives the popup, so the index is set at each opening. NoMission clears what an
        // earlier press has left there.
        MyInfo.TidorBlitz.UpdateLatestMissionSpinIndex(latestMission);
        MissionHub.OpenAsFake(MissionPassPopupTab.TidorBlitz);
    }

    /// <summary>
    /// The order of the arguments is the order of the answers, so the event that is about to end
    /// comes first.
    /// </summary>
    static void OpenInTurn(params TidorBlitzData[] answers)
    {
        Maker.LoadMissionResponse(null, null, null, new Queue<TidorBlitzData>(answers));
        MissionHub.OpenAsFake(MissionPassPopupTab.TidorBlitz);
    }
}
