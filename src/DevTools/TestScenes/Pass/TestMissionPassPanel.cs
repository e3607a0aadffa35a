/*
 * Opens the mission pass in the hub for each product the player may own, and answers the purchases
 * made there. The product buttons go through OpenAs, which writes the wanted state into the public
 * fields and calls Open. Open makes a pass from those fields, installs purchase answers that
 * change this same pass, and shows it. AS BEFORE and TUTORIAL call Open directly and so use
 * whatever the fields hold, while SEASON ENDS makes its pass from LastSeconds alone.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;

public sealed class TestMissionPassPanel : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestMissionPassPanel>("The mission pass in the hub, with each of its products", (scene, desk) =>
    {
        desk.Button("FREE PASS", scene.OpenAsFreePass);
        desk.Button("MISSION PASS", scene.OpenAsMissionPass);
        desk.Button("BOOST PASS", scene.OpenAsBoostPass);
        desk.Button("SUPER PASS", scene.OpenAsSuperPass);
        desk.Button("AS BEFORE", scene.Open);
        desk.Button("TUTORIAL", scene.RunTutorial);
        desk.Button("SEASON ENDS", scene.TimeExpired);
    }) with
    { Watch = 12 };

    const int SuperStep = 130, BoostSteps = 20, OfferSeconds = 300, LastSeconds = 10;
    const float FirstLevelPrice = 2.99f;

    public int step = 1;
    public float missionPassPrice = 9.99f;
    public bool everPurchased;
    public bool basic;
    public bool boost;
    public bool super;

    bool loadOnce;
    /// <summary>
    /// The step as it was at Start. OpenAs overwrites step, so without this copy FREE PASS would
    /// open at 130 instead of 1 after SUPER PASS.
    /// </summary>
    int initialStep;

    static MissionDataMaker Maker => MissionDataMaker.Instance;

    public void OpenAsFreePass() => OpenAs(MissionPassProductType.FreePass, initialStep);

    public void OpenAsMissionPass() => OpenAs(MissionPassProductType.MissionPass, initialStep);

    public void OpenAsBoostPass() => OpenAs(MissionPassProductType.BoostPass, initialStep);

    public void OpenAsSuperPass() => OpenAs(MissionPassProductType.SuperPass, SuperStep);

    public void RunTutorial() => Open();

    public void Open()
    {
        MissionDataMaker.MissionPassBuyInfo buyInfo = Maker.NewMissionPassBuyInfo(everPurchased, missionPassPrice, basic, boost, super, OfferSeconds);
        MissionPassData pass = Maker.NewMissionPass(step, buyInfo, Maker.NewMissionPassReachLevelInfos(step, FirstLevelPrice, super));
        // At most one of the three flags is true afterwards, so a new purchase replaces the
        // product owned before.
        Fake.LoadedPurchaseMissionPassResponse = product =>
        {
            pass.buy!.missionpass = product == MissionPassProductType.MissionPass;
            pass.buy.boostpass = product == MissionPassProductType.BoostPass;
            pass.buy.superpass = product == MissionPassProductType.SuperPass;
            // Raised before the updates below, which work from the pass with its new step: bought
            // at step 1, a boost pass leads to step 21.
            if (pass.buy.boostpass || pass.buy.superpass)
                pass.step += BoostSteps;
            Maker.UpdateMissionPassItemData(pass);
            Maker.UpdateMissionPassBuyItemData(pass, buyInfo);
            // Start leaves the player at 249 of 250 points, so a purchase carries him into silver
            // with 10 points.
            return new PurchaseResponse { vip_class = (int)VipClassType.silver, vip_point = 10 };
        };
        // Here the level replaces the step and isn't added to it: level 8 bought at step 1 gives
        // step 8. The levels on sale are then made anew from there, beginning again at
        // FirstLevelPrice.
        Fake.LoadedPurchaseMissionPassReachLevelResponse = level =>
        {
            pass.step = level;
            Maker.UpdateMissionPassItemData(pass);
            Maker.UpdateMissionPassReachLevelData(pass, Maker.NewMissionPassReachLevelInfos(level, FirstLevelPrice, super));
            return new ClientResponse();
        };
        Show(pass);
    }

    /// <summary>Only the first press makes the season; later ones show what was made last.</summary>
    public void TimeExpired()
    {
        // The other buttons don't reset the flag. After a first press here and then FREE PASS, the
        // next press shows the free pass and not a season about to end.
        if (loadOnce)
        {
            MissionHub.OpenAsFake(MissionPassPopupTab.MissionPass);
            return;
        }
        loadOnce = true;
        Show(Maker.NewMissionPass(LastSeconds));
    }

    public void UpdateProperties(int step, bool everPurchased, bool basic, bool boost, bool super)
    {
        this.step = step;
        this.everPurchased = everPurchased;
        this.basic = basic;
        this.boost = boost;
        this.super = super;
    }

    protected override void Start()
    {
        initialStep = step;
        // One point short of the next class.
        FakeProfileDataLoader.Instance.SetupProfileResponse(249, 250, VipClassType.bronze, null);
        StartRoutine(SetupAndLoad(
            new LoginLoadingItem(), new SettingsLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.FishBookList(), TestSteps.FakeProfile(),
            new ABFishLoadingItem(), new ABFishIconLoadingItem(), new SlotIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem()));
    }

    static void Show(MissionPassData pass)
    {
        // Loaded before the hub opens, so that it shows this pass and not the one made before.
        Maker.LoadMissionResponse(pass);
        MissionHub.OpenAsFake(MissionPassPopupTab.MissionPass);
    }

    /// <summary>
    /// The comparisons set one flag for the product owned, and none for FreePass. everPurchased is
    /// passed back unchanged, so a value set by hand survives the product buttons.
    /// </summary>
    void OpenAs(MissionPassProductType owned, int atStep)
    {
        UpdateProperties(atStep, everPurchased, owned == MissionPassProductType.MissionPass, owned == MissionPassProductType.BoostPass, owned == MissionPassProductType.SuperPass);
        Open();
    }
}
