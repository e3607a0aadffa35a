namespace Pelmora.Tests;

using SlotGame.Machine.S1064;

public sealed class PickTests1064 : GamePlayTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(4, 3)]
    public void The_paid_jackpot_is_the_first_to_show_three_times_with_all_its_upgrades(int target, int upgrades)
    {
        for (int deal = 0; deal < 50; deal++)
        {
            List<PickFeature1064.Coin> coins = PickFeature1064.Deal(target, upgrades);
            PickFeature1064.Coin[] picked = [.. coins.Take(coins.FindLastIndex(coin => coin.jackpotGrade == target) + 1)];
            Assert.Equal(15, coins.Count);
            Assert.Equal([target], picked.CountBy(coin => coin.jackpotGrade).Where(grade => grade.Value == 3).Select(grade => grade.Key));
            Assert.Equal(upgrades, picked.Count(coin => coin.jackpotGrade == target && coin.upgrade));
        }
    }
}
