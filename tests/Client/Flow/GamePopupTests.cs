namespace Pelmora.Tests;

using Keltro.LoadingScreen;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The popups that the scene of a machine opens, with their real content.</summary>
public class GamePopupTests : GamePlayTest
{
    const float Slide = 0.7f;

    public GamePopupTests() => EnterAndWait();

    [Fact]
    public void The_pay_table_turns_its_pages_in_a_ring()
    {
        Popups.Paytable("1012", true);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<PaytablePopup>() is not null));
        PaytablePopup popup = SceneObject.FindFirst<PaytablePopup>()!;
        Assert.Equal((false, false), (popup.CanBack(), popup.closeButton.ActiveSelf));
        Assert.True(Host.RunUntil(() => popup.CanBack()));
        Assert.Equal((true, true, true), (popup.closeButton.ActiveSelf, popup.prevButton.ActiveSelf, popup.nextButton.ActiveSelf));

        string first = popup.titleText.Content;
        popup.Prev();
        string last = popup.titleText.Content;
        Assert.NotEqual(first, last);
        popup.Prev();
        Assert.Equal(last, popup.titleText.Content);
        Host.Run(Slide);
        popup.Next();
        Assert.Equal(first, popup.titleText.Content);
        Host.Run(Slide);
        Image shown = Assert.Single(popup.pageRoot.SceneObject.GetComponentsInChildren<Image>());
        Assert.Equal(0, shown.RectTransform.Parent!.LocalPosition.X, 1);

        popup.GoBack();
        WaitForPlayer();
        Assert.Null(SceneObject.FindFirst<PaytablePopup>());
    }

    [Fact]
    public void A_machine_without_a_pay_table_shows_none()
    {
        bool hasClosed = false;
        Popups.Paytable("999999", true).OnClose(() => hasClosed = true);
        Assert.True(Host.RunUntil(() => hasClosed));
        Assert.False(PopupSystem.Instance.IsLoading());
        TakeErrors();
    }

    [Fact]
    public void The_bonus_of_a_level_is_paid_once()
    {
        long coins = MyInfo.Coin;
        Popups.TotalGrowth(12, 2_500_000, 10, 20, 30, 40, 50, 60);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<TotalGrowthPopup>() is not null));
        TotalGrowthPopup popup = SceneObject.FindFirst<TotalGrowthPopup>()!;
        Assert.Equal(("12", "2.5M", "+10%", "+60%"), (popup.levelText.Content, popup.bonusCoinText.Content, popup.shopText.Content, popup.congratText.Content));
        Host.Run(2);
        Assert.Equal(coins, MyInfo.Coin);
        popup.Close();
        popup.Close();
        WaitForPlayer();
        Host.Run(5);
        Assert.Equal(coins + 2_500_000, MyInfo.Coin);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(20, 4)]
    public void The_way_to_a_new_sea_is_gone_once(float delay, int seconds)
    {
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        List<string> scenes = [];
        Scenes.Loaded += scenes.Add;
        Popups.BackToLobby("A new sea", delay);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<BackToLobbyPopup>() is not null));
        Host.Run(seconds - 0.5);
        Assert.Empty(scenes);
        Host.Run(30);
        Assert.Single(scenes, SceneSystem.LoadingScene);
    }
}
