/*
 * Checks when the applause for a win may be on the screen: it must not share it with an opened
 * popup, the pay table's hint or the news. Each test runs in machine 1012 with the automatic
 * player switched off, calls PlayWinCongrats itself and then lets the host run while IsSeen is
 * watched.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Game;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Applause is for the win before it, and has the place of the news.</summary>
public class ApplauseTests : GamePlayTest
{
    const double Patience = 30;

    WinBroadcast News => UI.winBroadcast;

    /// <summary>
    /// Being spawned isn't enough: a CanvasGroup at the spawn position with an alpha of 0 hides the
    /// applause though its child is there.
    /// </summary>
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
        // A full wait without applause, and another after the popup closes, shows that it was
        // dropped and not put off.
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
            // Looked at anew in each check of the wait, so an overlap fails at once and not only
            // at the end.
            Assert.False(IsSeen && UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy);
            return UI.TopUI.PaytableGuideTooltip.ActiveInHierarchy;
        }, 40));
    }

    [Fact]
    public void It_takes_turns_with_the_news()
    {
        NotiData[] news = [.. "AB".Select((name, i) => new NotiData { ts = i + 1, type = "mega", nick = $"{name}", win = 1_000_000, sid = "1012", pic = 1 })];
        FakeHttpRequester.Instance.LoadedNotiResponse = () => new NotiResponse { data = news };
        (MyInfo.broadcastPollingTime, News.RunAsFake) = (10_000, true);
        MyInfo.Challenge.SetState(MyChallenge.ChallengeType.Broadcast, MyChallenge.State.CompleteNow);
        bool IsTold(string name) => News.winNoti.SceneObject.ActiveSelf && News.winNoti.normalNicknameText.Content == name;
        Assert.True(Host.RunUntil(() => IsTold("A"), 20));
        News.PlayWinCongrats(1);
        Assert.True(Host.RunUntil(() => IsSeen, 10));
        Assert.True(Host.RunUntil(() =>
        {
            Assert.False(IsSeen && News.winNoti.SceneObject.ActiveSelf);
            return IsTold("B");
        }, Patience));
    }
}
