/*
 * Opens the popup that sells levels of the pass. Each press makes a fake pass with levels on
 * offer, loads it as the player's missions and then opens the popup in fake mode. A purchase gets
 * an empty answer that changes no pass, so the next press begins at currentLevel again.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Net.Client;
using Keltro.Popup;
using SlotGame;

public sealed class TestMissionPassReachLevelPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestMissionPassReachLevelPopup>("Buying levels of the pass", (scene, desk) => desk.Button("OPEN", scene.Open));

    public int currentLevel = 20;
    public float startingPrice = 2.99f;

    public static void OpenMissionPassReachLevel() => Popups.MissionPassReachLevel(popup => popup.RunAsFake = true, null).Async();

    public void Open() => RoutineGroup.Create(this).Add(LoadMissionData).Add(PassSteps.LoadMission()).Add(OpenMissionPassReachLevel).Sequence();

    public void LoadMissionData()
    {
        MissionDataMaker maker = MissionDataMaker.Instance;
        // The false stands where TestMissionPassPanel passes whether the super pass is owned, so
        // the levels are made for a player without it.
        maker.LoadMissionResponse(maker.NewMissionPass(maker.NewMissionPassReachLevelInfos(currentLevel, startingPrice, false)));
        Fake.LoadedPurchaseMissionPassReachLevelResponse = _ => new ClientResponse();
    }

    protected override void Start() => StartRoutine(SetupAndLoad(new LoginLoadingItem()));
}
