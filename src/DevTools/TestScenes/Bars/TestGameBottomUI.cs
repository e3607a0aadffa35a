namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;

public sealed class TestGameBottomUI : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestGameBottomUI>("The bottom bar of a made-up player", (scene, desk) =>
    {
        scene.gameBottomUI = desk.Stage.Child<GameBottomUI>("bottom bar").With(BottomBars.Fill);
        desk.Button("VIP LEVEL UP", scene.VipLevelUp);
    });

    const int SeaID = 1, CaughtFish = 10;

    public GameBottomUI gameBottomUI;
    public int level = 20;
    public int fishCount = 2;
    public VipClassType vipClass = VipClassType.bronze;

    public void VipLevelUp()
    {
        vipClass = vipClass.Next();
        MyInfo.VipClass.Update((int)vipClass);
        LoadProfile();
        StartRoutine(Popups.VipLevelUpRoutine(true, false));
    }

    protected override void Start() => StartRoutine(Begin());

    static void LoadSeaMine() => Fake.LoadedSeaMine = new SeaMineResponse { data = new SeaMineData { sea = SeaID, name = "hi", unlock = 14, capa = 80 } };

    IEnumerator Begin()
    {
        gameBottomUI.SceneObject.SetActive(false);
        LoadUserCore();
        LoadSeaMine();
        LoadProfile();
        LoadSeaStory();
        yield return SetupAndLoad(
            new LoginLoadingItem(), TestSteps.FakeUserCore(), new HTTPLoadingItem<SeaMineResponse>(() => Fake.SeaMine(), NetworkSystem.HTTPHandler.Do),
            TestSteps.FakeProfile(), new HTTPLoadingItem<SeaStoryResponse>(() => Fake.SeaStory(SeaID), NetworkSystem.HTTPHandler.Do));
        gameBottomUI.SceneObject.SetActive(true);
        gameBottomUI.ResetFeatureDisplays();
        gameBottomUI.ShowFeatureDisplays();
    }

    void LoadUserCore() => Fake.LoadedUserCore = () => new UserCoreResponse
    {
        user = new UserData
        {
            vip_class = (int)vipClass,
            level = new LevelData { current = level, xp = 4066, xp_base = 3946, next_xp = 4262 },
            alarms = new AlarmsData { inbox = 2 },
        },
    };

    void LoadProfile() => FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, vipClass, null);

    void LoadSeaStory()
    {
        FakeSeaStoryDataLoader.Instance.LoadSeaStoryResponse();
        for (; fishCount > 0; fishCount--)
            FakeSeaStoryDataLoader.Instance.LoadSeaStoryResponse(CaughtFish);
    }
}
