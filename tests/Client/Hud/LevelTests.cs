/*
 * Checks the level banner, the flight of a bonus fish and the XP gauge. A banner holds its coins
 * back until its time is up, another banner follows or it is disabled, and the tests watch
 * MyInfo.Coin to see that each amount is booked exactly once.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

public sealed class LevelTests : HudTest
{
    LevelUpView MakeBanner()
    {
        LevelUpView banner = Make<LevelUpView>(view => view.levelUpTime = 2);
        // Added before OnClaim, so the story records each claim ahead of its handling by the
        // result view.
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

        // The second Show settles the first banner at once. That claim carries its 500 coins but 0
        // points, not the 3 it was shown with; the second brings its own 4 after the 2 seconds of
        // levelUpTime.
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
        // Disabling books the coins without calling onClaim. The next banner brings 0 coins, so a
        // total of still 500 shows that the first amount is not booked again.
        banner.SceneObject.SetActive(false);
        Assert.Equal((500, ""), (MyInfo.Coin, Story.Take()));

        banner.SceneObject.SetActive(true);
        banner.Show(13, 0, VipClassType.none, 0, null);
        Host.Run(3);
        Assert.Equal((500, "claim:0/0"), (MyInfo.Coin, Story.Take()));
    }

    [Fact]
    public void Without_a_pot_a_fish_flies_home()
    {
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, SlotGame.ScreenMatchMode.Expand, 100, 50);
        TopUI bar = Make<TopUI>(made => made.infoRoot = MakeRow(made));
        // Gives the flight a goal away from its start at (-1, 0, 0). The fish rests there for the
        // first second, and the button is enlarged once it has arrived.
        bar.homeButtonBasic.Transform.Position = new Vector3(4, 2, 0);
        LevelUpResultView result = Make<LevelUpResultView>();
        result.topUI = bar;
        result.Result(0, new LevelUpFishBonusInfo { icon = new Sprite(new Texture(4, 4, null), new Rect(0, 0, 4, 4)), position = new Vector3(-1, 0, 0), size = new Vector2(50) }, VipClassType.none, 0);
        Host.Run(1);
        Assert.Equal((true, new Vector3(-1, 0, 0)), (result.fishItemEffect.SceneObject.ActiveSelf, result.fishItemEffect.Transform.Position));
        Assert.True(Host.RunUntil(() => !result.fishItemEffect.SceneObject.ActiveSelf, 1));
        Assert.True(bar.homeButtonBasic.Transform.LocalScale.X > 1);
    }

    /// <summary>
    /// The share is (now - begin) / (end - begin), such as (150 - 100) / (300 - 100) = 0.25. A
    /// level without extent, 0 to 0, must give 0 and not a division by zero.
    /// </summary>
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
        // Set without animation, this must also stop the move towards 0.8, which would otherwise
        // overwrite it.
        level.SetXP(0.1f, false);
        Host.Run(1);
        Assert.Equal(0.1f, level.xpGauge.Value);
    }
}
