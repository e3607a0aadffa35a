/*
 * Builds made-up offers and places them in FakeHttpRequester as the replies to come.
 * InitOfferDataMaker stores one maker per category and InitBenefitDataMakers the benefits;
 * InitUsualOffers does both with fixed numbers. This has to happen before a set-up, since
 * MakeOffer looks the category up among the makers. SetupDealResponse prepares a single deal,
 * while the SetupOfferResponse overloads and SetupRandomOffers prepare a list of offers together
 * with the purchase reply that Sell works out.
 */
namespace Keltro.Net;

using Keltro.Net.Client;
using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>Makes up offers of every category, and sells them.</summary>
public sealed class FakeOfferDataLoader : FakeService<FakeOfferDataLoader>
{
    /// <summary>
    /// The order is that of the addresses in InitOfferDataMaker, which are paired with these by
    /// position.
    /// </summary>
    static readonly string[] offerTypes =
    [
        OfferSystem.CATEGORY_ALLIN, OfferSystem.CATEGORY_STARTER, OfferSystem.CATEGORY_EVENT,
        OfferSystem.CATEGORY_BIGWIN, OfferSystem.CATEGORY_OCEAN, OfferSystem.CATEGORY_SWIMMER,
    ];

    readonly Dictionary<string, Func<OfferData>> offerDataMakers = [];
    /// <summary>
    /// Replaced by each offer set-up and emptied by InitOfferDataMaker; a deal doesn't enter it.
    /// </summary>
    List<OfferData> offerDataList = [];
    List<TestOfferPopup.OfferBenefitInfo> benefitInfos = [];

    public int OfferDataCount => offerDataMakers.Count;

    /// <summary>Those of the last set-up.</summary>
    public OfferData[] OfferDatas => [.. offerDataList];

    public static CommonRewardData MakeBenefitData(string rwd, long value) => new(rwd, value);

    public void InitOfferDataMaker(
        string allInUrl, string starterUrl, string eventUrl, string bigwinUrl, string oceanUrl, string swimmerUrl,
        long vipPoint, long loungePoint, float priceWas, float price, long coin, int endsInSeconds)
    {
        offerDataList.Clear();
        // These functions run when an offer is made, not now. So each offer draws its own id and
        // takes the benefits that are set at that moment, and a second call replaces the makers of
        // the first.
        foreach ((string type, string url) in offerTypes.Zip([allInUrl, starterUrl, eventUrl, bigwinUrl, oceanUrl, swimmerUrl]))
            offerDataMakers[type] = () => new OfferData
            {
                type = type,
                offer_id = Chance.Range(1, int.MaxValue),
                img_path = url,
                rolling_banner_img_path = url,
                item_id = "item_id_" + type,
                vip_point = vipPoint,
                lounge_point = loungePoint,
                price_was = priceWas,
                price = price,
                coin = coin,
                more = "100%",
                end_ts = FakeTime.GetRandomTimeStamp(0, 0, 0, endsInSeconds),
                benefit = MakeDummyBenefits(),
            };
    }

    /// <summary>
    /// Keeps the caller's list itself, which is read whenever an offer is made. Offers that exist
    /// already keep their benefits.
    /// </summary>
    public void InitBenefitDataMakers(List<TestOfferPopup.OfferBenefitInfo> benefitInfos) => this.benefitInfos = benefitInfos;

    public string GetOfferTypeRandomly() => Chance.Pick(offerTypes);

    /// <summary>Lounge points are left out: an offer has a field for them.</summary>
    public CommonRewardData[] MakeDummyBenefits() =>
    [
        .. from info in benefitInfos
           where info.type != TestOfferPopup.OfferBenefitType.lounge_point
           select MakeBenefitData(info.type == TestOfferPopup.OfferBenefitType.pearl_ticket_booster ? RewardData.PEARL_TICKET_BOOSTER : $"{info.type}", info.value),
    ];

    /// <summary>
    /// Leaves OfferDatas and the purchase reply as they were.
    /// </summary>
    public void SetupDealResponse(string offerType, long remainingSec) =>
        FakeHttpRequester.Instance.LoadedDealResponse = new DealResponse { deal = MakeOffer(offerType, remainingSec, false) };

    public void SetupOfferResponse(string offerType, long remainingSec) => SetupOfferResponse([offerType], remainingSec, true);

    /// <summary>
    /// A category may be named more than once and then gives several offers, each with an id of its
    /// own draw.
    /// </summary>
    public void SetupOfferResponse(IEnumerable<string> offerTypes, long remainingSec, bool offerPopupVisible)
    {
        // Turned into a list at once, so that the reply and OfferDatas hold the same offers; a
        // lazy query would make new ones at each reading.
        offerDataList = [.. offerTypes.Select(type => MakeOffer(type, remainingSec, offerPopupVisible))];
        FakeHttpRequester.Instance.LoadedOfferResponse = new OfferResponse { offer = OfferDatas };
        FakeHttpRequester.Instance.LoadedPurchaseOfferResponse = Sell;
    }

    /// <summary>The offers that scenes want which are about something else.</summary>
    /// <param name="urls">One for each category.</param>
    public void InitUsualOffers(int endsInSeconds, params string[] urls)
    {
        // Needs at least six addresses, in the order of offerTypes; fewer throw an
        // IndexOutOfRangeException.
        InitOfferDataMaker(urls[0], urls[1], urls[2], urls[3], urls[4], urls[5], 100, 200, 4.99f, 2.99f, 3_400_000_000, endsInSeconds);
        InitBenefitDataMakers(
            [new(TestOfferPopup.OfferBenefitType.golden, 3), new(TestOfferPopup.OfferBenefitType.obsidian, 3), new(TestOfferPopup.OfferBenefitType.xp_booster, 30)]);
    }

    /// <summary>One offer or two, of any category.</summary>
    public void SetupRandomOffers(long remainingSec, bool offerPopupVisible) =>
        SetupOfferResponse(Enumerable.Range(0, Chance.Range(1, 3)).Select(_ => GetOfferTypeRandomly()), remainingSec, offerPopupVisible);

    /// <summary>
    /// Answers a purchase from the offer's own contents, so that the player is paid what the offer
    /// showed.
    /// </summary>
    static PurchaseResponse Sell(OfferInfo offer)
    {
        return new PurchaseResponse
        {
            coin = offer.Coins,
            vip_point = offer.VipPoint,
            golden = Amount(RewardData.GOLDEN),
            obsidian = Amount(RewardData.OBSIDIAN),
            pearl = Amount(RewardData.PEARL),
            ticket = Amount(RewardData.TICKET),
            xp_booster = Amount(RewardData.XP_BOOSTER),
            pearl_booster = Amount(RewardData.PEARL_TICKET_BOOSTER),
        };

        // A kind that the offer lacks gives 0. When a kind occurs twice, the later one counts and
        // the amounts aren't added: 3 and then 5 give 5.
        long Amount(string rwd) => Enumerable.Range(0, offer.BenefitCount).Select(offer.GetBenefit).LastOrDefault(benefit => benefit.rwd == rwd)?.val ?? 0;
    }

    OfferData MakeOffer(string type, long remainingSec, bool isPopupVisible)
    {
        OfferData offer = offerDataMakers[type]();
        // Replaces the random end that the maker chose, so the offer ends exactly remainingSec
        // after the present fake time.
        offer.end_ts = FakeTime.Now + remainingSec;
        offer.is_popup_visible = isPopupVisible;
        return offer;
    }
}
