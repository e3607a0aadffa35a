/*
 * Checks the bottom bar, its lock button and the VIP display. For a borrowed bar the rewards
 * decide which parts show, and the calls go in the order Reset, Setup, Show, Hide. The other tests
 * change MyInfo and look at presses or at the animator's state. Several repeat their steps,
 * because a display that is used again must neither keep old state nor restart what already runs.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>The bar with the ways to everything beside the machines, as lobbies have it and as popups borrow it.</summary>
public sealed class BottomBarTests : HudTest
{
    /// <summary>
    /// The mission icons are set before the bar is ready to use, since Setup and GetIcon work on
    /// that group.
    /// </summary>
    static GameBottomUI MakeBar() => Make<GameBottomUI>(made =>
    {
        MissionIconManager group = made.missionIconManager = new SceneObject("missions", made.Transform, rect: true).AddComponent<MissionIconManager>();
        group.missionIcons = [Add<DailyMissionIcon>(group), Add<TidorBlitzIcon>(group), Add<MissionPassIcon>(group), Add<ClamHarvestIcon>(group)];
    });

    static T Add<T>(Component parent) where T : Component, new() => new SceneObject(typeof(T).Name, parent.Transform, rect: true).AddComponent<T>();

    /// <summary>
    /// Pickaxes go to the missions, fish to the sea, golden and obsidian rewards to the chests.
    /// Coins have no place here, so the bar is then not active at all.
    /// </summary>
    [Theory]
    [InlineData("coin", false, false, false)]
    [InlineData("g_pickaxe", true, false, false)]
    [InlineData("s_pickaxe fish", true, false, true)]
    [InlineData("golden obsidian", false, true, false)]
    public void A_borrowed_bar_shows_only_where_rewards_fly_to(string rewards, bool missions, bool chests, bool sea)
    {
        GameBottomUI bar = MakeBar();
        // Turns the displays on first, so that Reset and Setup have something to hide.
        bar.ShowFeatureDisplays();
        // The second round shows that a bar can be borrowed again after Hide.
        for (int i = 0; i < 2; i++)
        {
            bar.Reset();
            // Reset moves the bar away by the full distance, and Show brings it back to 0 within
            // half a second.
            Assert.Equal((GameBottomUI.BOTTOMUI_MOVE_DISTANCE, false), (bar.CachedTransform.AnchoredPosition.Y, bar.RewardsCenter.SceneObject.ActiveSelf));
            bar.Setup([.. rewards.Split(' ').Select(name => RewardInfo.New(RewardTypes.FromName(name), 1))]);
            Assert.Equal((missions, chests, sea, missions || chests || sea), (bar.MissionIconManager.SceneObject.ActiveSelf,
                bar.RewardsCenter.SceneObject.ActiveSelf, bar.Aqualium.SceneObject.ActiveSelf, bar.IsActive));
            Assert.Equal((false, false), (bar.inboxObject.ActiveSelf, bar.VipIcon.SceneObject.ActiveSelf));
            bar.Show();
            Host.Run(0.5);
            Assert.Equal(0, bar.CachedTransform.AnchoredPosition.Y);
            if (missions)
            {
                // The icon is fully visible and its display is active, but it takes no presses
                // while the bar is borrowed.
                BaseMissionIcon clams = bar.MissionIconManager.GetIcon(MissionIconType.ClamHarvest);
                Assert.Equal((1, false, true), (clams.CanvasGroup.alpha, clams.CanvasGroup.interactable, clams.Display!.SceneObject.ActiveInHierarchy));
            }
            bar.Hide();
            Host.Run(0.5);
        }
    }

    [Fact]
    public void Only_an_open_feature_can_be_pressed()
    {
        MyInfo.Ocean.UpdateSeaMine(new SeaMineData { sea = 1, unlock = 5 });
        AqualiumDisplay sea = Make<AqualiumDisplay>(made => made.SceneObject.AddComponent<MetaFeatureLockButton>());
        MetaFeatureLockButton gate = sea.GetComponent<MetaFeatureLockButton>()!;
        gate.OnClick.Add(() => Story.Add("open"));
        // The level is looked up at the press: the same button does nothing below level 5 and
        // opens at 5, with no update in between.
        gate.button.clicked.Invoke();
        Assert.Equal("", Story.Take());
        MyInfo.Level = 5;
        gate.button.clicked.Invoke();
        Assert.Equal("open", Story.Take());
    }

    [Fact]
    public void The_VIP_class_shows_again_after_the_display_was_away()
    {
        MyInfo.VipClass.Update((int)VipClassType.gold);
        VipIconDisplay vip = Make<VipIconDisplay>(made => made.animator = States(made, "none", "gold"));
        for (int i = 0; i < 2; i++)
        {
            vip.Show(false);
            Host.Step();
            Assert.Equal("gold", vip.animator.State);
            // Playing another state by hand reveals whether Show starts the animation anew. For
            // the same class it must not, but after the object was inactive the second round
            // expects "gold" again.
            vip.animator.Play("none");
            vip.Show(false);
            Host.Step();
            Assert.Equal("none", vip.animator.State);
            vip.SceneObject.SetActive(false);
            vip.SceneObject.SetActive(true);
        }
    }

    /// <summary>Otherwise the animation of the class before would start again.</summary>
    [Fact]
    public void The_celebration_of_a_VIP_class_is_over_when_the_next_one_shows()
    {
        MyInfo.VipClass.Update((int)VipClassType.silver);
        // The celebration is a clip that starts while its animator parameter has the value 2. A
        // value left standing would start it again.
        VipIconDisplay vip = Make<VipIconDisplay>(made => made.animator = made.Animate(new Clip("none"), new Clip("silver"), new Clip("gold"), new Clip("to silver").When(VipIconDisplay.TRIGGER_TO_VIP_CLASS, 2)));
        vip.StartRoutine(vip.ToVipClass());
        Host.Run(2);
        Assert.Equal("to silver", vip.animator.State);
        MyInfo.VipClass.Update((int)VipClassType.gold);
        vip.Show(false);
        // A full second gives the old celebration time to return if its parameter were still set.
        Host.Run(1);
        Assert.Equal("gold", vip.animator.State);
    }
}
