/*
 * Exercises the player's VIP class: how successive updates move the current and previous class and
 * raise a level-up, and how benefit values are picked from a table by class. Both tests work on
 * the one object at MyInfo.VipClass, so each update builds on what the earlier ones left there.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.User;

public class VipTests : PlayerTest
{
    [Theory]
    [InlineData(new[] { 3 }, VipClassType.gold, VipClassType.gold, false, "Gold")]
    [InlineData(new[] { 3, 5 }, VipClassType.diamond, VipClassType.gold, true, "Diamond")]
    [InlineData(new[] { 3, 5, 5 }, VipClassType.diamond, VipClassType.diamond, true, "Diamond")]
    [InlineData(new[] { 5, 4 }, VipClassType.platinum, VipClassType.platinum, false, "Platinum")]
    [InlineData(new[] { 6, 0 }, VipClassType.purple_diamond, VipClassType.purple_diamond, false, "Purple Diamond")]
    public void OnlyARiseIsCelebratedAndOnlyOnce(int[] classes, VipClassType type, VipClassType before, bool isLevelUp, string name)
    {
        MyVipClass vip = MyInfo.VipClass;
        foreach (int vipClass in classes)
            vip.Update(vipClass);
        // The tuple is read from left to right, so ConsumeLevelUp runs after both classes are
        // read. From 3 to 5 is a rise; a repeated 5 brings TypeBefore up to date but leaves the
        // rise waiting. A first class or a fall from 5 to 4 is no rise, and a 0 after 6 changes
        // nothing.
        Assert.Equal((type, before, isLevelUp, name), (vip.Type, vip.TypeBefore, vip.ConsumeLevelUp(), vip.Name));
        Assert.False(vip.ConsumeLevelUp());
    }

    [Fact]
    public void ThePlayerReadsTheRowOfTheOwnClass()
    {
        MyVipClass vip = MyInfo.VipClass;
        Assert.Equal(default, vip.GetVipBenefitTableItemInfo(VipBenefitTableItemType.Sea));
        vip.Update(
            new VipData { vip_class = 2, xp = 10, next_xp = 50 },
            [new VipResetData { coe = 0.5f }],
            [new VipBenefitTableData { sea = 1 }, new VipBenefitTableData { sea = 1.25f, coin_packages = 1.5f, daily_bonus = 1.1f }]);
        // An update without reset data or a table keeps the earlier ones, as the following checks
        // show.
        vip.Update(new VipData { vip_class = 2, xp = 10 }, []);
        Assert.Equal(0.5f, vip.GetVipResetInfo(0)?.coe);
        Assert.Equal(
            ["+25%", "X1.5", "+10%"],
            [Text(VipBenefitTableItemType.Sea), Text(VipBenefitTableItemType.ShopBonus), Text(VipBenefitTableItemType.FanPageGift)]);

        // Replacing the CoinPackages item leaves ShopBonus at X1.5, although that was filled from
        // coin_packages.
        vip.Update(VipBenefitTableItemType.CoinPackages, new VipBenefitTableItemData { bonus_rate = 2 }, VipBenefitTableItemDisplayType.mul);
        Assert.Equal("X2 X1.5", $"{Text(VipBenefitTableItemType.CoinPackages)} {Text(VipBenefitTableItemType.ShopBonus)}");

        // Class 2 read the second row; class 3 lies past the two rows given, so the item is the
        // default.
        vip.Update(3);
        Assert.Equal(default, vip.GetVipBenefitTableItemInfo(VipBenefitTableItemType.Sea));

        string Text(VipBenefitTableItemType type) => vip.GetVipBenefitTableItemInfo(type).ToString();
    }
}
