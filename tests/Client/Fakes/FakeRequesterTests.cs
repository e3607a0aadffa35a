/*
 * Checks the requester that answers without a server, and the loaders that prepare its answers. A
 * test or a loader puts a reply, or a function that gives one, into a Loaded property of the
 * shared FakeHttpRequester; a request then delivers it after a short delay. Other tests read these
 * properties directly to see what the loaders have built.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;

public class FakeRequesterTests : PlayerTest
{
    static FakeHttpRequester Fake => FakeHttpRequester.Instance;

    [Fact]
    public void WhatWasPreparedAtTheRequestComesAfterADelayAsASuccess()
    {
        OfferResponse first = Fake.LoadedOfferResponse = new() { ret = 1 };
        OfferResponse? told = null;
        FakeRequest<OfferResponse> request = Fake.OfferBuy(response => told = response);
        // Replaced after the request was made: if the reply were looked up when the delay ends,
        // this one would arrive and the checks for the first would fail.
        Fake.LoadedOfferResponse = new();
        Host.Run(0.05);
        Assert.False(request.isDone || request.isSuccess);
        // The delay must end between 0.05 and 0.15 seconds after the request.
        Host.Run(0.1);
        Assert.True(request.isSuccess);
        Assert.Same(first, request.data);
        Assert.Same(first, told);
    }

    [Fact]
    public void WithNothingPreparedTheWaitEndsInAFailure()
    {
        // Starts with a value, so that null at the end proves that the callback was called, and
        // called with null.
        DealResponse? told = new();
        FakeRequest<DealResponse> request = Fake.Deal(response => told = response);
        Wait(1);
        Assert.False(request.WaitForResponse().MoveNext() || request.isSuccess);
        Assert.Contains(nameof(DealResponse), request.data!.error);
        Assert.Null(told);
    }

    [Fact]
    public void DrawnRewardsNeverRepeatAKind()
    {
        FakeRewardDataMaker maker = FakeRewardDataMaker.Instance;
        // Ten are asked for, but there are five kinds, so five come. They are sorted because the
        // draw has no fixed order.
        Assert.Equal("coin fish golden obsidian xp_booster", string.Join(' ', Kinds(maker.GetCommonRewards(10)).Order()));
        Assert.Equal(["mp_point", "weekly_point", "g_pickaxe"], Kinds(maker.GetDailyMissionRewards(0)));
        // The draws are random, so a single round could pass by luck.
        for (int i = 0; i < 50; i++)
        {
            Assert.DoesNotContain(Kinds(maker.GetShopRewards(5)), kind => kind is "coin" or "fish");
            string[] harvest = Kinds(maker.GetHarvestRewards(5));
            // Coins come first and mission points last; what is drawn lies between them.
            Assert.Equal(("coin", "mp_point"), (harvest[0], harvest[^1]));
            Assert.Distinct(harvest);
        }

        static string[] Kinds(List<FakeRewardData> rewards) => [.. rewards.Select(reward => $"{reward.type}")];
    }

    [Fact]
    public void ShopsComeInTheirOrderWithVipRateSaleAndCoupons()
    {
        FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, VipClassType.silver, null);
        NetworkSystem.HTTPHandler.Do(Fake.LoadedProfileResponse!);
        FakeShopDataLoader shop = FakeShopDataLoader.Instance;
        shop.MakeShopCoinDatas(VipClassType.bronze);
        shop.MakeShopOfferDatas(1);
        // Closes the first reply with what was made so far. The sale and the coupon come later and
        // belong to the second.
        shop.SetupShopResponse(VipClassType.bronze);
        shop.MakeShopSaleData(1.509f, 30, 1, "", "", 0, false);
        shop.MakeShopCoinDatas(VipClassType.silver);
        shop.MakeShopCouponDatas(45, "");
        shop.SetupShopResponse(VipClassType.silver);

        ShopResponse plain = Fake.LoadedShop!()!, sale = Fake.LoadedShop()!;
        // Once the queue is down to its last reply, that one is given again and again.
        Assert.Same(sale, Fake.LoadedShop());
        Assert.Equal([1_001_299_968, 333_700_000, 106_750_000, 43_350_000, 16_650_000, 4_650_000], plain.coin!.Select(package => package.coin));
        Assert.Equal(["sale", "today"], plain.offer!.Select(offer => offer.type));
        // The coupon's 18,135,000 is twice the 9,067,500 that the sale gives for the smallest
        // package.
        Assert.Equal((9_067_500, 18_135_000, Now + 30), (sale.coin![^1].coin, sale.coupon![0].apply![^1].coin, sale.sale!.end_dt));
    }

    [Fact]
    public void CatchesAddUpInTheStory()
    {
        // Each call adds to what was caught before, so the last reply holds the totals: fish 7
        // three times, fish 9 once.
        foreach (int fish in (int[])[7, 7, 9, 7])
            FakeSeaStoryDataLoader.Instance.LoadSeaStoryResponse(fish);
        SeaStoryCollectedData caught = Fake.LoadedSeaStory!.data!.collected!;
        // Ids, counts and types are parallel lists, where one index describes one fish.
        Assert.Equal([(7, 3, 1), (9, 1, 1)], caught.ids!.Zip(caught.cnts!, caught.types!));
    }
}
