/*
 * Opens offers of chosen categories through the offer system, with fake data. Start switches the
 * system to fake, fills the data maker from the public fields and then loads. Each button goes
 * through Open, which prepares an answer for its categories and then calls the opener it was
 * given.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Pelmora.Engine;

public sealed partial class TestOfferPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestOfferPopup>("Offers of each category", (scene, desk) =>
    {
        // Start hands this list to the maker, so it has to be filled before then.
        scene.benefitInfos = [new(OfferBenefitType.golden, 2), new(OfferBenefitType.xp_booster, 60), new(OfferBenefitType.pearl, 500)];
        desk.Button("ALL IN", scene.AllIn);
        desk.Button("STARTER", scene.Starter);
        desk.Button("EVENT", scene.Event);
        desk.Button("BIG WIN", scene.BigWin);
        desk.Button("OCEAN", scene.Ocean);
        desk.Button("SWIMMER", scene.Swimmier);
        desk.Button("SEVERAL", scene.Multiple);
    });

    const int RemainingSeconds = 15;

    public long vipPoint = 56_700;
    public long loungePoint = 100;
    public float priceWas = 49.9f;
    public float price = 4.99f;
    public long coin = 987_654_321;
    public int endsInSeconds = 20;
    public List<OfferBenefitInfo> benefitInfos = [];
    public string allInUrl = "offer-allin";
    public string starterUrl = "offer-starter";
    public string eventUrl = "offer-event";
    public string bigwinUrl = "offer-bigwin";
    public string oceanUrl = "offer-ocean";
    public string swimmerUrl = "offer-swimmer";

    static OfferSystem Offers => OfferSystem.Instance;

    static FakeOfferDataLoader Maker => FakeOfferDataLoader.Instance;

    public void AllIn() => Open(Offers.OpenAllin, OfferSystem.CATEGORY_ALLIN);

    public void Starter() => Open(Offers.OpenGameLobby, OfferSystem.CATEGORY_STARTER);

    public void Event() => Open(Offers.OpenGameLobby, OfferSystem.CATEGORY_EVENT);

    /// <summary>
    /// OpenBigwin takes an argument ahead of the callback, so a lambda fits it to the shape that
    /// Open expects.
    /// </summary>
    public void BigWin() => Open(onComplete => Offers.OpenBigwin(1, onComplete), OfferSystem.CATEGORY_BIGWIN);

    public void Ocean() => Open(Offers.OpenNewOcean, OfferSystem.CATEGORY_OCEAN);

    public void Swimmier() => Open(Offers.OpenUniqueSwimmer, OfferSystem.CATEGORY_SWIMMER);

    /// <summary>
    /// Uses the same opener as the starter and event buttons; only the categories differ. Each
    /// category is a separate draw, with no check for repeats.
    /// </summary>
    public void Multiple() => Open(Offers.OpenGameLobby, [.. Enumerable.Range(0, Chance.Range(2, 4)).Select(_ => Maker.GetOfferTypeRandomly())]);

    protected override void Start()
    {
        Offers.Initialize();
        Offers.RunAsFake = true;
        // The urls, points and prices are read here once, so changing those fields later doesn't
        // alter the offers.
        Maker.InitOfferDataMaker(
            TestPictures.Url(allInUrl), TestPictures.Url(starterUrl), TestPictures.Url(eventUrl), TestPictures.Url(bigwinUrl), TestPictures.Url(oceanUrl),
            TestPictures.Url(swimmerUrl), vipPoint, loungePoint, priceWas, price, coin, endsInSeconds);
        Maker.InitBenefitDataMakers(benefitInfos);
        StartRoutine(SetupAndLoad(
            new LoginLoadingItem(), LoadingRequests.Profile(), new TopUILoadingItem(), new GameBottomUILoadingItem(), TestSteps.Effects(), LoadingRequests.ExtraBenefitsButtons()));
    }

    static void Open(Func<Action?, OfferSystem.WaitForOffer> opener, params string[] categories)
    {
        // The answer has to be ready before the opener runs. The opener's result is dropped, so
        // nothing here waits for the offer.
        Maker.SetupOfferResponse(categories, RemainingSeconds, true);
        opener(null);
    }
}
