namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

/// <summary>What the bar shows of boosters, deals and sales.</summary>
partial class TestTopUIandLevelUp
{
    const int UsualSeconds = 15;

    public long bonusEndRemainingSec = 10;
    public long saleStartRemainingSec = 10;
    public long saleEndRemainingSec = 30;

    public void GetBooster()
    {
        Fake.LoadedUserCore = () =>
        {
            long end = FakeTime.Now + saleEndRemainingSec;
            LevelData level = new() { current = MyInfo.Level, xp = MyInfo.CurrentXP, xp_base = MyInfo.BaseXP, next_xp = MyInfo.NextXP, booster_end_ts = end };
            return new UserCoreResponse
            {
                user = new UserData { level = level, pearl_booster_end_ts = end, alarms = new AlarmsData { inbox = 2 }, vip_class = (int)MyInfo.VipClass.Type },
            };
        };
        StartRoutine(Take(Fake.UserCore(), answer => MyInfo.Booster.Update(answer.user)));
    }

    public void GetDeal()
    {
        MakeDeal();
        StartRoutine(Take(Fake.Deal(), answer => MyInfo.Deal.Update(answer.deal)));
    }

    public void GetSale()
    {
        FakeShopDataLoader.Instance.ResetShopResponse();
        QueueShop(Chance.Range(1f, 3f), saleEndRemainingSec, saleStartRemainingSec);
        StartRoutine(Take(Fake.Shop(), answer =>
        {
            MyInfo.Shop.CoinSale.Update(answer.sale);
            MyInfo.Shop.Bonus.Update(answer.bonus);
        }));
    }

    public void SetEmtpy()
    {
        MyInfo.Deal.Update(null);
        MyInfo.Shop.CoinSale.Update(null);
    }

    static IEnumerator Take<T>(FakeRequest<T> request, Action<T> use) where T : ClientResponse, new()
    {
        yield return request.WaitForResponse();
        use(request.data!);
    }

    static void Init()
    {
        FakeSeaStoryDataLoader.Instance.LoadSeaStoryResponse();
        OfferSystem.Instance.Initialize();
        OfferSystem.Instance.RunAsFake = true;
        FakeOfferDataLoader.Instance.InitUsualOffers(UsualSeconds, "", TestPictures.Url("offer-starter"), "", "", "", "");
    }

    void MakeDeal()
    {
        FakeOfferDataLoader.Instance.SetupDealResponse(OfferSystem.CATEGORY_STARTER, saleEndRemainingSec);
        FakeOfferDataLoader.Instance.SetupOfferResponse(OfferSystem.CATEGORY_STARTER, saleEndRemainingSec);
    }

    void QueueShop(float multiplier, long endsIn, long startsIn)
    {
        FakeShopDataLoader shop = FakeShopDataLoader.Instance;
        shop.MakeSale(multiplier, endsIn, startsIn);
        shop.MakeShopCoinDatas(MyInfo.VipClass.Type);
        shop.MakeShopBonusData(bonusEndRemainingSec);
        shop.SetupShopResponse(MyInfo.VipClass.Type);
    }
}
