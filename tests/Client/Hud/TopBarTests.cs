/*
 * Checks the lobby's top bar against a live player state and simulated time. Before each test the
 * constructor sets the balances, builds a TopUI with a row of named rects and runs one step. The
 * tests then call the bar's own methods or change MyInfo, let Host run for a while where something
 * is animated, and read names, texts, positions and active flags back. Row turns the visible items
 * into one string, so a single comparison covers both which items show and their order.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

public sealed class TopBarTests : HudTest
{
    static readonly TopUiItem[] rowItems =
        [TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.PearlAndTicket, TopUiItem.Level, TopUiItem.PiggyBankGroup];

    readonly TopUI bar;

    public TopBarTests()
    {
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, SlotGame.ScreenMatchMode.Expand, 100, 50);
        (MyInfo.Coin, MyInfo.Pearl) = (5_000, 9_999);
        bar = Make<TopUI>(made =>
        {
            // The row comes first because the items take it as their parent. They are made as
            // coin, shop, profile, level, piggy, pearls, which isn't the default order, so a bar
            // that never sorted them would fail.
            made.infoRoot = MakeRow(made);
            (made.coin, made.shopButton, made.profileTransform, made.levelGroupTransform, made.piggyBankGroup, made.secondaryCurrenciesGroup) =
                (MakeRect("coin", made.infoRoot), MakeRect("shop", made.infoRoot), MakeRect("profile", made.infoRoot), MakeRect("level", made.infoRoot),
                    MakeRect("piggy", made.infoRoot), MakeRect("pearls", made.infoRoot));
            // Hangs on the bar and not on the row, so its name doesn't turn up in Row.
            made.myPearlText = MakeRect("pearl text", made.Transform).SceneObject.AddComponent<Text>();
        });
        Host.Step();
    }

    /// <summary>
    /// With rect set, the new object's Transform is a RectTransform, which the cast relies on.
    /// </summary>
    static RectTransform MakeRect(string name, Transform parent) => (RectTransform)new SceneObject(name, parent, rect: true).Transform;

    /// <summary>
    /// Inactive items are left out, and the rest come in sibling order.
    /// </summary>
    string Row => string.Join(' ', bar.infoRoot.Children.Where(item => item.SceneObject.ActiveSelf).Select(item => item.Name));

    [Fact]
    public void Items_come_and_go_and_stand_in_the_order_asked_for()
    {
        bar.Use([]);
        Assert.Equal(("", false, false), (Row, bar.settingButton.SceneObject.ActiveSelf, bar.homeButtonRoot.SceneObject.ActiveSelf));
        bar.Use(rowItems);
        bar.OrderAsDefault();
        Assert.Equal("profile coin shop pearls level piggy", Row);
        // Setting and Home aren't in the row. Coin and Profile move behind the items that aren't
        // named: "shop pearls level piggy" stays in front, then come coin and profile.
        bar.Order([TopUiItem.Setting, TopUiItem.Coin, TopUiItem.Home, TopUiItem.Profile]);
        Assert.Equal("shop pearls level piggy coin profile", Row);
        // The style sorts the row again and drops the pearls. The piggy object stays active
        // although UsePiggyBank is false, so both are checked.
        bar.SlotLobbyStyle();
        Assert.Equal(("profile coin shop level piggy", true, false), (Row, bar.UseSettingButton, bar.UsePiggyBank));
    }

    /// <summary>The bar was at a machine before.</summary>
    [Fact]
    public void Lobby_and_sea_have_no_pay_table()
    {
        SceneObject entry = new("pay table", bar.Transform);
        bar.settingMenuItemInfos.Add(new() { type = TopUI.SettingMenuItemType.Paytable, item = entry });
        foreach (Action style in (Action[])[bar.SlotLobbyStyle, bar.OceanLobbyStyle])
        {
            // Set anew for each style, since the first one has already hidden the entry and the
            // second would otherwise prove nothing.
            bar.SetSettingMenuItemType(TopUI.SettingMenuItemType.Paytable);
            style();
            Assert.False(entry.ActiveSelf);
        }
    }

    [Fact]
    public void Items_out_of_use_can_keep_their_place()
    {
        bar.IsKeepLayout = true;
        bar.Use([TopUiItem.Coin]);
        // An item out of use stays active but turns transparent, so the layout still counts it.
        Assert.Equal((1, 0), (bar.coin.SceneObject.GetComponent<CanvasGroup>()!.alpha, bar.shopButton.SceneObject.GetComponent<CanvasGroup>()!.alpha));
        Assert.Contains("shop", Row);
        bar.IsKeepLayout = false;
        bar.Use([TopUiItem.Coin]);
        Assert.Equal("coin", Row);
    }

    [Fact]
    public void Pearls_and_tickets_fly_to_the_player_where_the_bar_does_not_show_them()
    {
        bar.pearlIcon = MakeRect("pearl", bar.secondaryCurrenciesGroup!);
        bar.ticketIcon = MakeRect("ticket", bar.secondaryCurrenciesGroup!);
        // Three different places, so the position that comes back tells which object it was taken
        // from.
        bar.pearlIcon.Position = new(1, 2, 0);
        bar.ticketIcon.Position = new(3, 4, 0);
        bar.profileCenterPosition!.Position = new(5, 6, 0);

        bar.OceanLobbyStyle();
        Assert.Equal((new Vector2(1, 2), new Vector2(3, 4)), (bar.GetPearlIconPosition(), bar.GetTicketIconPosition()));
        bar.SlotLobbyStyle();
        Assert.Equal((new Vector2(5, 6), new Vector2(5, 6)), (bar.GetPearlIconPosition(), bar.GetTicketIconPosition()));
    }

    [Fact]
    public void Balances_count_to_their_new_value_and_only_gains_shine()
    {
        Assert.Equal(("5,000", "9,999"), (bar.myCoinText.Content, bar.myPearlText!.Content));
        MyInfo.Coin = 4_000;
        Host.Run(0.6);
        // A loss counts down without the effect; the gain below switches it on.
        Assert.Equal(("4,000", false), (bar.myCoinText.Content, bar.coinEffect.ActiveSelf));
        (MyInfo.Coin, MyInfo.Pearl) = (999_999_999_999, 10_000);
        Host.Run(0.6);
        // Coins are written out even with twelve digits, while pearls shorten from 9,999 to 10K.
        Assert.Equal(("999,999,999,999", true, "10K"), (bar.myCoinText.Content, bar.coinEffect.ActiveSelf, bar.myPearlText.Content));
    }

    [Fact]
    public void Hidden_twice_it_still_comes_back_to_its_place()
    {
        float home = bar.infoRoot.AnchoredPosition.Y;
        bar.Hide(false);
        bar.Hide(false);
        // The offset of 300 is added once; a second Hide that started from the hidden place would
        // give 600.
        Assert.Equal(home + 300, bar.infoRoot.AnchoredPosition.Y);
        bar.Show(true);
        Host.Run(1);
        Assert.Equal(home, bar.infoRoot.AnchoredPosition.Y);
        bar.Hide(true);
        Host.Run(0.1);
        // Cuts off a hide that has run for only 0.1 seconds. The second that follows would let a
        // leftover animation push the bar away again.
        bar.Show(false);
        Host.Run(1);
        Assert.Equal(home, bar.infoRoot.AnchoredPosition.Y);
    }

    [Fact]
    public void A_bar_that_was_put_away_follows_the_player_once_it_is_back()
    {
        bar.SceneObject.SetActive(false);
        MyInfo.Coin = 77;
        Host.Run(1);
        Assert.Equal("5,000", bar.myCoinText.Content);
        bar.SceneObject.SetActive(true);
        // No step runs in between: switching the bar on must itself bring the text up to date.
        Assert.Equal("77", bar.myCoinText.Content);
    }

    [Fact]
    public void The_menu_shows_what_belongs_to_the_screen_and_closes_in_its_time()
    {
        Assert.False(bar.settingMenu.ActiveSelf);
        bar.OpenSettingMenu();
        Assert.Equal((true, true), (bar.settingMenu.ActiveSelf, bar.settingMenuBlockPanel.ActiveSelf));
        bar.CloseSettingMenu();
        Assert.Equal((true, false), (bar.settingMenu.ActiveSelf, bar.settingMenuBlockPanel.ActiveSelf));
        Host.Run(0.2);
        // Reopened 0.2 seconds into the closing. The 0.5 seconds after it go past the end of that
        // closing, which must no longer hide the menu.
        bar.OpenSettingMenu();
        Host.Run(0.5);
        Assert.True(bar.settingMenu.ActiveSelf);
        bar.CloseSettingMenu();
        Host.Run(0.4);
        Assert.False(bar.settingMenu.ActiveSelf);
    }
}
