namespace Pelmora.Tests;

using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

public sealed class LevelTests : HudTest
{
    LevelUpView MakeBanner()
    {
        LevelUpView banner = Make<LevelUpView>(view => view.levelUpTime = 2);
        banner.onClaim.Add(claim => Story.Add($"claim:{claim.bonusCoin}/{claim.vipPoint}"));
        banner.onClaim.Add(Make<LevelUpResultView>().OnClaim);
        return banner;
    }

    [Fact]
    public void Two_levels_in_a_row_both_bring_their_coins()
    {
        LevelUpView banner = MakeBanner();
        banner.Show(12, 500, VipClassType.gold, 3, null);
        Host.Run(1);
        Assert.Equal((0, "12"), (MyInfo.Coin, banner.levelText.Content));

        banner.Show(13, 700, VipClassType.gold, 4, null);
        Assert.Equal((500, "13", "claim:500/0"), (MyInfo.Coin, banner.levelText.Content, Story.Take()));
        Host.Run(2.1);
        Assert.Equal((1200, "claim:700/4"), (MyInfo.Coin, Story.Take()));
        Host.Run(5);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void Coins_of_a_banner_that_goes_with_its_bar_are_booked_once()
    {
        LevelUpView banner = MakeBanner();
        banner.Show(12, 500, VipClassType.none, 0, null);
        Host.Run(0.5);
        banner.SceneObject.SetActive(false);
        Assert.Equal((500, ""), (MyInfo.Coin, Story.Take()));

        banner.SceneObject.SetActive(true);
        banner.Show(13, 0, VipClassType.none, 0, null);
        Host.Run(3);
        Assert.Equal((500, "claim:0/0"), (MyInfo.Coin, Story.Take()));
    }

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(100, 100, 300, 0)]
    [InlineData(100, 150, 300, 0.25)]
    [InlineData(100, 300, 300, 1)]
    public void The_gauge_shows_how_much_of_the_level_is_done(double begin, double now, double end, float share)
    {
        LevelHUD level = Make<LevelHUD>();
        level.SetXP(begin, now, end, false);
        Assert.Equal(share, level.xpGauge.Value);
    }

    [Fact]
    public void A_new_value_takes_the_place_of_one_that_the_gauge_is_still_moving_to()
    {
        LevelHUD level = Make<LevelHUD>();
        level.SetXP(0.8f, true);
        Host.Run(0.1);
        level.SetXP(0.1f, false);
        Host.Run(1);
        Assert.Equal(0.1f, level.xpGauge.Value);
    }
}
