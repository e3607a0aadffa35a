/*
 * Opens popups over a running machine and compares their texts, buttons and pages with what the
 * player should see, and for popups that pay also the balances before and after. The constructor
 * enters machine 1012, so each test starts with a resting machine; popups don't open at once, so a
 * test waits until FindFirst finds one before reading it. Where an answer has to be exact,
 * Answerer stands between client and server and replies to one kind of request itself.
 */
namespace Pelmora.Tests;

using System.Text;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The popups that the scene of a machine opens, with their real content.</summary>
public class GamePopupTests : GamePlayTest
{
    /// <summary>
    /// Longer than a page takes to slide in, since a turn during the slide is ignored.
    /// </summary>
    const float Slide = 0.7f;

    public GamePopupTests() => EnterAndWait();

    [Fact]
    public void The_pay_table_turns_its_pages_in_a_ring()
    {
        Popups.Paytable("1012", true);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<PaytablePopup>() is not null));
        PaytablePopup popup = SceneObject.FindFirst<PaytablePopup>()!;
        // The popup exists before it is ready: until then neither the back key nor a close button
        // gets rid of it.
        Assert.Equal((false, false), (popup.CanBack(), popup.closeButton.ActiveSelf));
        Assert.True(Host.RunUntil(() => popup.CanBack()));
        Assert.Equal((true, true, true), (popup.closeButton.ActiveSelf, popup.prevButton.ActiveSelf, popup.nextButton.ActiveSelf));

        string first = popup.titleText.Content;
        popup.Prev();
        string last = popup.titleText.Content;
        Assert.NotEqual(first, last);
        // The last page is still sliding in, so this second turn has to be ignored; otherwise the
        // title would be that of the page before it.
        popup.Prev();
        Assert.Equal(last, popup.titleText.Content);
        Host.Run(Slide);
        popup.Next();
        Assert.Equal(first, popup.titleText.Content);
        Host.Run(Slide);
        // After the slide only the present page may remain, resting in the middle.
        Image shown = Assert.Single(popup.pageRoot.SceneObject.GetComponentsInChildren<Image>());
        Assert.Equal(0, shown.RectTransform.Parent!.LocalPosition.X, 1);

        popup.GoBack();
        WaitForPlayer();
        Assert.Null(SceneObject.FindFirst<PaytablePopup>());
    }

    [Fact]
    public void The_pay_table_tells_what_is_paid_at_the_present_bet()
    {
        // Five mermaids pay 50 times the bet: 1,000 gives 50,000 and 6,000 gives 300,000.
        Assert.Equal(("50,000", "Coins at your bet of 1,000"), ReadAt(1_000));
        Assert.Equal(("300,000", "Coins at your bet of 6,000"), ReadAt(6_000));

        (string FiveMermaids, string Bet) ReadAt(long bet)
        {
            Machine.DispatchTotalBetRequest(bet);
            WaitForPlayer();
            Machine.DispatchPayTable();
            Assert.True(Host.RunUntil(() => SceneObject.FindFirst<PaytablePopup>() is { PageCount: > 0 }));
            PaytablePopup popup = SceneObject.FindFirst<PaytablePopup>()!;
            Text[] texts = [.. popup.pageRoot.SceneObject.GetComponentsInChildren<Text>()];
            popup.GoBack();
            WaitForPlayer();
            return (texts[0].Content, texts[^1].Content);
        }
    }

    [Fact]
    public void An_open_pay_table_follows_a_bet_that_is_confirmed_late()
    {
        Machine.DispatchPayTable();
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<PaytablePopup>() is { PageCount: > 0 }));
        // The bet is asked for while the popup is already open, so its texts must be written again
        // once the machine has the new bet.
        Machine.DispatchTotalBetRequest(6_000);
        Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() == 6_000));
        Host.Run(0.1);
        Text[] texts = SceneObject.FindFirst<PaytablePopup>()!.pageRoot.SceneObject.GetComponentsInChildren<Text>().ToArray();
        Assert.Equal(("300,000", "Coins at your bet of 6,000"), (texts[0].Content, texts[^1].Content));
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

    [Theory]
    [InlineData(5000, 0, 3, "Coin 5000 Ticket 3")]
    [InlineData(30_000, 50, 0, "Coin 30000 Pearl 50")]
    [InlineData(0, 0, 0, "")]
    public void The_clam_pays_its_rewards_one_by_one(long coins, long pearls, long tickets, string shown)
    {
        (long Coins, long Pearls, long Tickets) before = (MyInfo.Coin, MyInfo.Pearl, MyInfo.Ticket);
        QuestClamCollectData reward = new() { reward_coin = coins, reward_pearl = pearls, reward_ticket = tickets, next_mission = "wins", next_goal = 20 };
        // The reply is fixed, so the amounts shown and booked can be compared with it; Dispose of
        // the base class puts the old transport back.
        Web.Transport = new Answerer(Web.Transport, "quest_claim", Wire.Write(new QuestClamCollectResponse { data = reward }));
        bool hasClosed = false;
        Popups.QuestClam(MyQuestClam.MissionType.Spins, 30).OnClose(() => hasClosed = true);
        // With three rewards of 0 the popup closes by itself; otherwise it waits with its button
        // enabled.
        Assert.True(Host.RunUntil(() => hasClosed || SceneObject.FindFirst<QuestClamPopup>() is { claimButton.Interactable: true }));
        Assert.Equal(shown == "", hasClosed);
        if (hasClosed)
            return;
        QuestClamPopup popup = SceneObject.FindFirst<QuestClamPopup>()!;
        Host.Run(1);
        QuestClamItem[] items = [.. popup.GetComponentsInChildren<QuestClamItem>()];
        Assert.Equal(shown, string.Join(' ', items.Select(item => $"{item.CurrencyType} {item.text.Content.Replace(",", "")}")));
        // 30 is the goal just reached, as passed to QuestClam; 20 is next_goal from the reply,
        // already taken over before the player collects.
        Assert.Equal(("30", false, 20L), (popup.missionText.Content, popup.CanBack(), MyInfo.QuestClam.Max));
        popup.Collect();
        Host.Run(5);
        Assert.True(hasClosed);
        Assert.Equal((coins, pearls, tickets), (MyInfo.Coin - before.Coins, MyInfo.Pearl - before.Pearls, MyInfo.Ticket - before.Tickets));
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
        // A second close must not pay again: the coins may grow by 2,500,000 only once, and not
        // before the first close.
        popup.Close();
        WaitForPlayer();
        Host.Run(5);
        Assert.Equal(coins + 2_500_000, MyInfo.Coin);
    }

    /// <summary>
    /// Nothing may load within 0.5 seconds in the first row or 3.5 in the second; 30 seconds later
    /// exactly one scene has been loaded.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(20, 4)]
    public void The_way_to_a_new_sea_is_gone_once(float delay, int seconds)
    {
        LoadingScreenSystem.Instance.PreloadAndCaching(Assert.True);
        Keltro.Ocean.SeaSystem.Instance.Initialize();
        Scenes.Source = name => SceneObject.Blueprint(name);
        List<string> scenes = [];
        Scenes.Loaded += scenes.Add;
        Popups.BackToLobby("A new sea", delay);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<BackToLobbyPopup>() is not null));
        Host.Run(seconds - 0.5);
        Assert.Empty(scenes);
        Host.Run(30);
        Assert.Single(scenes, SceneSystem.LoadingScene);
    }

    /// <summary>Answers one request in place of the server.</summary>
    sealed class Answerer(IWebTransport server, string request, string answer) : IWebTransport
    {
        public async Task<WebReply> Send(WebRequest call, Action<float> progress, CancellationToken stopped)
        {
            // Matches the name in quotes anywhere in the body; a call without a body or with
            // another request goes on to the server unchanged.
            if (call.Body is null || !Encoding.UTF8.GetString(call.Body).Contains($"\"{request}\""))
                return await server.Send(call, progress, stopped);
            await Task.Yield();
            return new WebReply(200, Encoding.UTF8.GetBytes(answer));
        }
    }
}
