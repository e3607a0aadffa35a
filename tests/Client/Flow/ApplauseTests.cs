namespace Pelmora.Tests;

using Keltro.Game;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Applause is for the win before it, and has the place of the news.</summary>
public class ApplauseTests : GamePlayTest
{
    const double Patience = 30;

    WinBroadcast News => UI.winBroadcast;

    bool IsSeen => News.winCongratsSpawnPosition.ChildCount > 0 && News.winCongratsSpawnPosition.SceneObject.GetComponents<CanvasGroup>().All(group => group.alpha > 0);

    public ApplauseTests()
    {
        EnterAndWait();
        TakeHandsOff();
    }

    [Fact]
    public void It_makes_room_for_what_the_player_opens_and_is_not_kept_for_later()
    {
        News.PlayWinCongrats(1);
        Assert.True(Host.RunUntil(() => IsSeen, 10));
        Machine.DispatchPayTable();
        Assert.True(Host.RunUntil(() => PopupSystem.Instance.Count > 0, 10));
        Host.Run(0.5);
        Assert.False(Host.RunUntil(() => IsSeen, Patience));
        SceneObject.FindFirst<PaytablePopup>()!.Close();
        Assert.False(Host.RunUntil(() => IsSeen, Patience));
        News.PlayWinCongrats(2);
        Assert.True(Host.RunUntil(() => IsSeen, 10));
    }

    [Fact]
    public void The_hint_at_the_pay_table_waits_for_its_end()
    {
        Host.Run(6);
        News.PlayWinCongrats(1);
        Assert.True(Host.RunUntil(() =>
        {
            Assert.False(IsSeen && UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy);
            return UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy;
        }, 40));
    }
}
