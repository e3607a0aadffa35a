/*
 * Plays a visit to a machine with staged answers and shows what it does to the mission icons.
 * Start runs Begin, which loads the basics, has the subclass stage its missions, loads those, has
 * it stage the visit, then takes the enter answer and sets up the icons. From then on a subclass
 * calls SpinWith, which stages one spin answer and plays it through LoadSpin. Both answers go into
 * the shared MyInfo before the icons are told to update. The layout has to call AddBar first,
 * because Setup works on the manager and the button that it creates.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>Plays the mission icons of a machine's bar without a machine: entering and spinning are answered by the fake requester.</summary>
public abstract class MissionIconScene : BaseTestScene
{
    protected const int Unlocked = 2, DaySteps = 5;

    public MissionIconManager missionIconManager;
    public RectTransform paytableButtonTransform;
    public int level = 58;

    protected static MissionDataMaker Maker => MissionDataMaker.Instance;

    /// <summary>
    /// Empty until Begin fills it, just before PrepareMissions. Mission data built earlier would
    /// carry no points.
    /// </summary>
    protected long[] MissionPassPoints { get; private set; } = [];

    /// <summary>Whether the buttons come back after a spin.</summary>
    protected virtual bool HasMoreSpins => true;

    /// <summary>
    /// Five missions, of which the first stands at firstMission and the other four at 2. With curr
    /// 3300 and all 3500 the event is 200 points short of its goal.
    /// </summary>
    protected static TidorBlitzData NewBlitz(long curr, long all, int firstMission = 4) =>
        Maker.NewTidorBlitz(5, [2, 2, 1, 1, 0, 0, 0, 0, 0, 0, 0], curr, all, [firstMission, 2, 2, 2, 2], 120, 60);

    /// <summary>
    /// Needs a blitz that has missions, since it copies the first of them with curr as its
    /// progress.
    /// </summary>
    protected static TidorBlitzMissionSpinData FirstMissionAt(TidorBlitzData blitz, long curr) => Maker.CloneTidorBlitzMissionSpin(blitz.mission![0], 0, curr);

    /// <summary>So that spins count for the event's first mission.</summary>
    protected static void PlayOnFirstMachine(TidorBlitzData blitz) => MyInfo.SlotGame.currentSlotID = $"{blitz.mission![0].slotid}";

    /// <param name="drawnRewards">Beside the three that every claim brings.</param>
    protected static DailyMissionClaimData MakeDailyMissionClaimData(int prevStep, int drawnRewards, DailyMissionData dailyMission)
    {
        // Writes into the mission that was passed in, so hand over one that no other answer uses.
        // prevStep is the step being claimed: a claim for step 1 usually carries the mission of
        // step 2.
        dailyMission.prev_step = prevStep;
        return new(FakeRewardData.ToWire(FakeRewardDataMaker.Instance.GetDailyMissionRewards(drawnRewards)), dailyMission);
    }

    /// <summary>
    /// A null claim is allowed and gives an answer with neither reward nor mission, which is what a
    /// subclass sends when its claims have run out.
    /// </summary>
    protected static DailyMissionItemClaimResponse MakeClaimResponse(DailyMissionClaimData? claim) => FakeResponseTimeStamper.New<DailyMissionItemClaimResponse>(response =>
    {
        response.reward = claim?.reward;
        response.daily_quest = claim?.daily_quest;
    });

    /// <summary>
    /// Belongs in PrepareVisit, because LoadEnter sends the request right after it.
    /// </summary>
    protected static void MakeEnterResponse(DailyMissionData mission, TidorBlitzMissionSpinData blitz) =>
        Fake.LoadedGameEnterResponse = FakeResponseTimeStamper.New<GameEnterResponse>(response =>
        {
            response.daily_quest = mission;
            response.tidor_blitz_mission = blitz;
        });

    /// <summary>Stages the first answer to the request for the missions.</summary>
    protected abstract void PrepareMissions();

    /// <summary>Stages entering, and whatever comes after it.</summary>
    protected abstract void PrepareVisit();

    protected override void Start() => StartRoutine(Begin());

    /// <summary>
    /// Keeps the field and MyInfo.Level equal. Change the level through here, or the two drift
    /// apart.
    /// </summary>
    protected virtual void SetLevel(int value) => MyInfo.Level = level = value;

    /// <summary>
    /// The answer has to be in place before LoadSpin starts, since that sends its request in its
    /// first step. A null blitz stands for a spin without a mission of the point event.
    /// </summary>
    protected void SpinWith(DailyMissionData mission, TidorBlitzMissionSpinData? blitz)
    {
        Fake.LoadedGameSpinResponse = FakeResponseTimeStamper.New<GameSpinResponse>(response =>
        {
            response.daily_quest = mission;
            response.tidor_blitz_mission = blitz;
        });
        StartRoutine(LoadSpin());
    }

    /// <summary>The left end of a machine's bar.</summary>
    protected void AddBar(TestDesk desk)
    {
        Image bar = desk.Stage.Picture(Art.Panel(), 320, 150).Pinned(Side.BottomLeft, 20, 10);
        paytableButtonTransform = bar.RoundButton("info").At(-70, 0).RectTransform;
        missionIconManager = desk.Stage.Child<MissionIconManager>("mission icons");
        MissionIcons.Fill(missionIconManager, isPlaying: true);
        // Out of sight until SetupExternalIcon has moved it to its place and switched it on.
        missionIconManager.Hidden();
    }

    IEnumerator Begin()
    {
        // The points come first because the missions that PrepareMissions and PrepareVisit build
        // take them in.
        MissionPassPoints = [.. FakeRewardDataMaker.Instance.GetMissionPassPoints(DaySteps)];
        yield return SetupAndLoad(new LoginLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.FishBookList(), LoadingRequests.CasinoBonus());
        PrepareMissions();
        yield return JustLoad(
            TestSteps.FakeMission(), LoadingRequests.SeaMine(), LoadingRequests.SeaStory(), new ABFishLoadingItem(), new ABFishIconLoadingItem(),
            new SlotIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem());
        // Comes after the missions are loaded, so a subclass can stage a new answer here without
        // changing the one that has just been read.
        PrepareVisit();
        yield return LoadEnter();
        Setup();
    }

    IEnumerator LoadEnter()
    {
        SetButtonInteractable(false);
        FakeRequest<GameEnterResponse> request = Fake.GameEnter();
        yield return request.WaitForResponse();
        SetButtonInteractable(true);
        // A failed request leaves MyInfo as it was, with the buttons already back on. Begin still
        // goes on to Setup.
        if (!request.isSuccess)
            yield break;
        MyInfo.DailyMission.Update(request.data!.ts, request.data.daily_quest);
        MyInfo.TidorBlitz.Update(checkUpdateTs: false, request.data.ts, request.data.tidor_blitz_mission);
    }

    void Setup()
    {
        SetupExternalIcon(missionIconManager.CachedTransform);
        missionIconManager.Setup(null);
        // Two loops, so that every display there is has been marked as fake before the first icon
        // updates. An icon without a display is skipped.
        foreach (BaseMissionIcon icon in missionIconManager.missionIcons)
            icon.Display?.RunAsFake = true;
        foreach (BaseMissionIcon icon in missionIconManager.missionIcons)
            icon.UpdateInfo(false);
        SetLevel(level);
        missionIconManager.Show(false);
    }

    void SetupExternalIcon(RectTransform externalIcon)
    {
        paytableButtonTransform.SceneObject.SetActive(false);
        // The container takes over the button's parent, place among its siblings and position, so
        // the icons stand exactly where the hidden button stood.
        RectTransform container = (RectTransform)new SceneObject("ExternalIconContainer", paytableButtonTransform.Parent, true).Transform;
        container.SiblingIndex = paytableButtonTransform.SiblingIndex;
        container.AnchoredPosition = paytableButtonTransform.AnchoredPosition;
        externalIcon.SetParent(container, false);
        externalIcon.SceneObject.SetActive(true);
    }

    IEnumerator LoadSpin()
    {
        SetButtonInteractable(false);
        FakeRequest<GameSpinResponse> request = Fake.GameSpin();
        yield return request.WaitForResponse();
        // HasMoreSpins is read only now, after the subclass has taken this spin's data from its
        // queue, so the buttons stay off after the last spin.
        SetButtonInteractable(HasMoreSpins);
        if (!request.isSuccess)
            yield break;
        MyInfo.DailyMission.Update(request.data!.ts, request.data.daily_quest);
        MyInfo.TidorBlitz.Update(checkUpdateTs: true, request.data.ts, request.data.tidor_blitz_mission);
        // The unlock is played to its end before the icons update, so that the new mission does
        // not show on an icon that is still locked.
        if (MyInfo.DailyMission.DisplayInfo!.ConsumeJustUnlockState())
        {
            yield return missionIconManager.GetIcon(MissionIconType.DailyMission).UnlockRoutine();
            missionIconManager.Unlock();
        }
        // Started without waiting, so the icons update side by side and the claim below can begin
        // while they still run.
        foreach (BaseMissionIcon icon in missionIconManager.missionIcons)
            StartRoutine(icon.UpdateInfoRoutine());
        // A progress of 1 is a finished mission, such as 3 of 3. Only then is the reward fetched,
        // which uses the claim answer that the subclass has staged.
        if (MyInfo.DailyMission.DisplayInfo.Progress >= 1)
            yield return missionIconManager.DailyMissionIcon.GetReward(missionIconManager.IsInPlay, missionIconManager.GetActiveMissionIcon);
    }
}
