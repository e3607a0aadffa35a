/*
 * Opens the mission pass with rewards to collect, one by one or all together, for a player about
 * to rise in VIP class. Begin loads the reward items and then has PrepareVipLevelUp set the class.
 * Each press makes a new pass and installs the fake answers for buying, previewing and claiming
 * before the hub opens on the pass tab. Those answers share that one pass object, so what a
 * purchase or claim changes in it is there for the next answer.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using ClickEventType = Keltro.Popup.MissionPassItemContainer.ClickEventType;

public sealed class TestMissionPassCollectAllPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestMissionPassCollectAllPopup>(
        "Collecting steps of the pass; the first rewards lift the VIP class", (scene, desk) => desk.Button("OPEN", scene.OpenMissionPassCollectAllPopup)) with
    { Rounds = 2, PressesFirst = "COLLECT ALL", Shows = typeof(MissionPassFreeRewardPopup) };

    const int OfferSeconds = 300;

    public int step = 10;
    public bool everBought;
    public float missionPassPrice = 9.99f;
    public bool bonus;
    public bool boost;
    public bool super;

    static MissionDataMaker Maker => MissionDataMaker.Instance;

    /// <summary>
    /// Sets the player to bronze now and leaves the rise to silver, with 0 points, to the moment
    /// when the fake user core is asked for.
    /// </summary>
    public static void PrepareVipLevelUp()
    {
        VipData vip = new() { vip_class = (int)VipClassType.bronze, next_xp = 500 };
        MyInfo.VipClass.Update(vip, null, null);
        Fake.LoadedUserCore = () =>
        {
            vip.vip_class = (int)VipClassType.silver;
            vip.xp = 0;
            return new UserCoreResponse { user = new UserData { vip_class = vip.vip_class } };
        };
        Fake.LoadedProfileResponse = new ProfileResponse { data = new ProfileData { vip = vip } };
    }

    public void OpenMissionPassCollectAllPopup()
    {
        MissionPassData pass = Maker.NewMissionPass(step, everBought, missionPassPrice, bonus, boost, super, OfferSeconds, null);
        // The product is ignored: whatever is bought, the pass is marked as owning the mission
        // pass.
        Fake.LoadedPurchaseMissionPassResponse = _ =>
        {
            pass.buy!.missionpass = true;
            return new PurchaseResponse();
        };
        // The preview and the claim differ only in the maker's method; BothTracks applies it to
        // the free track and the bought one.
        Fake.LoadedMissionPassClaimAllPreviewResponse = () => BothTracks(Maker.NewMissionPassPreviewDatas);
        Fake.LoadedMissionPassClaimAllResponse = () => BothTracks(Maker.NewMissionPassClaimDatas);
        // A single claim goes to the track that was clicked. Bonus and chest both belong to the
        // bought track, and any other type gets an answer whose pass is null.
        Fake.LoadedMissionPassClaimResponse = (claimed, type) => new MissionPassClaimResponse
        {
            pass = (ClickEventType)type switch
            {
                ClickEventType.Free => Maker.NewMissionPassClaimData(pass.free!, claimed),
                ClickEventType.Bonus or ClickEventType.Chest => Maker.NewMissionPassClaimData(pass.buy!, claimed),
                _ => null,
            },
        };
        Maker.LoadMissionResponse(pass);
        MissionHub.OpenAsFake(MissionPassPopupTab.MissionPass);

        MissionPassClaimAllResponse BothTracks(Func<MissionPassItemData, MissionPassClaimData[]> rewardsOf) => new() { free = rewardsOf(pass.free!), buy = rewardsOf(pass.buy!) };
    }

    protected override void Start() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        yield return SetupAndLoad(GetRewardLoadingItems());
        // Comes after the loading, so that a user core request made there can't bring on the rise
        // to silver too early.
        PrepareVipLevelUp();
    }
}
