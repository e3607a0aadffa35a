/*
 * Tests the shop that sells a feature: its look, its popup, the payment and the presses it turns
 * down. OpenWithOffer sets up the popup system and the popup's template, then opens a machine with
 * a shop and an offer at its bet. A press on Shop opens the cached Popup, whose purchase button
 * starts the paid spin with the answers queued in Table. Look sums up the shop in words, so that a
 * test can compare it at any moment, even from within a state change.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>How a player buys a feature, and what keeps him from it.</summary>
public class BuyFeatureTests : MachineTest
{
    /// <summary>
    /// The order counts: Look lists the raised flags in it, and the expected texts follow it. The
    /// same names become the animator's parameters.
    /// </summary>
    static readonly string[] flags = ["spin", "unlock", "enoughCoin", "touchAction"];

    BuyFeatureUI Shop => Machine.GetComponentInChildren<BuyFeatureUI>(true)!;

    BuyFeaturePopup Popup => (BuyFeaturePopup)PopupSystem.Instance.GetCachedPopup(BuyFeatureUI.POPUP_NAME)!;

    void OpenWithOffer(long price = 5000, int unlock = 1)
    {
        // The popup system and the bundle have to be ready before a press opens the popup.
        Layers.Define(5, "S_Popup");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        SlotGameAsset.slotAsset = Wired.Bundle(Wired.Template<BuyFeaturePopup>("BuyFeaturePopup"));
        Open<SlotMachine>(bet: new BetData { bet = Bet, progs = [], buy = Offer(price, unlock) }, author: machine =>
        {
            BuyFeatureUI shop = new SceneObject("shop", machine.Transform, rect: true).AddComponent<BuyFeatureUI>();
            shop.normalRoot = new SceneObject("normal", shop.Transform, rect: true);
            shop.normalAnimator = shop.normalRoot.AddComponent<Animator>();
            shop.normalAnimator.Controller = new AnimatorController
            {
                parameters = [.. flags.Select(flag => new AnimatorParameter { name = flag, kind = ParameterKind.Bool })],
                states = [new AnimatorState { name = "Idle" }],
            };
            Wired.Fill(shop, shop.Transform);
        });
        PlayOn();
    }

    static BuyData Offer(long price, int unlock) => new() { unlock = unlock, list = [new BuyDataItem { feature = "free", coin = price }] };

    /// <summary>
    /// The roots are asked first: the flags matter only while the shop is shown and nothing is
    /// bought.
    /// </summary>
    string Look() => !Shop.root.ActiveSelf ? "hidden" : Shop.activeRoot.ActiveSelf ? "bought"
        : string.Join(' ', flags.Where(Shop.normalAnimator.GetBool).Prepend("normal"));

    [Fact]
    public void ABoughtFeatureIsPlayedAndPaidOnce()
    {
        OpenWithOffer();
        Assert.Equal(("normal unlock enoughCoin", "5K", "100"), (Look(), Shop.priceText!.Content, Shop.betUpCoinText!.Content));
        Shop.Click();
        Host.Run(0.2);
        Assert.True(PopupSystem.Instance.IsCachedPopupOpen(BuyFeatureUI.POPUP_NAME));
        Assert.Equal("5K", Popup.priceText.Content);
        Popup.cancelButton.clicked.Invoke();
        Host.Run(0.2);
        // Cancelling costs nothing and leaves the shop ready for another press.
        Assert.Equal(("normal unlock enoughCoin", 10_000L), (Look(), Table.Coins));

        Shop.Click();
        Host.Run(0.2);
        foreach (SpinData answer in (SpinData[])[Free(0, 2, 2, true), Free(0, 1, 2), Free(0, 0, 2)])
        {
            // Each answer brings the offer along, so that the shop is back with its price once the
            // free spins are over.
            answer.buy = Offer(5000, 1);
            Table.Answers.Enqueue(answer);
        }
        Machine.OnStateChange.Add(_ => Story.Add($"<{Look()}>"));
        Story.Take();
        Popup.purchaseButton.clicked.Invoke();
        // The shop looks bought and the button is locked at once, before any answer has been
        // played, so a second press can't buy again.
        Assert.Equal(("bought", false), (Look(), Popup.purchaseButton.Interactable));
        string story = PlayOn();
        Assert.StartsWith("BuyFeature <bought> SpinStart <bought>", story);
        Assert.Contains("Idle <hidden> free:1/2", story);
        // Of 10,000 coins 5,000 are left: the price was taken once for all three answers. What is
        // left equals the price, and that still counts as enough.
        Assert.Equal(("normal unlock enoughCoin", 5000L), (Look(), Table.Coins));
    }

    [Fact]
    public void ARefusedPurchaseLooksBoughtNoLonger()
    {
        OpenWithOffer();
        Shop.Click();
        Host.Run(0.2);
        // The machine reports this answer as an error instead of playing it, which TakeErrors
        // confirms below. The shop must then drop its bought look, and the full 10,000 coins must
        // be there.
        Table.Answers.Enqueue(new SpinData { syms = [1] });
        Popup.Purchase();
        PlayOn();
        Assert.NotEmpty(TakeErrors());
        Assert.Equal(("normal unlock enoughCoin", 10_000L), (Look(), Table.Coins));
    }

    [Fact]
    public void APressThatCantBuyIsAnswered()
    {
        // An unlock of 2 isn't met at a bet of 100 but is at 200, so the press only raises
        // touchAction.
        OpenWithOffer(unlock: 2);
        Shop.Click();
        Assert.Equal("normal enoughCoin touchAction", Look());
        // The answer to a press lasts about two seconds: it is still up after 1.9 and gone after
        // 2.1.
        Host.Run(1.9);
        Assert.Equal("normal enoughCoin touchAction", Look());
        Host.Run(0.2);
        Assert.Equal("normal enoughCoin", Look());

        // Now the bet is high enough, but 20,000 is more than the 10,000 coins in hand, so the
        // other flag is missing.
        Machine.SetBet(new BetData { bet = 200, progs = [], buy = Offer(20_000, 2) });
        Assert.Equal("normal unlock", Look());
        Shop.Click();
        Assert.Equal("normal unlock touchAction", Look());
        // A bet that comes without an offer hides the shop.
        Machine.SetBet(new BetData { bet = 200, progs = [] });
        Assert.Equal("hidden", Look());
    }

    /// <summary>A pause may bring another bet, and with it another price.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingIsSoldDuringAutoSpinOrAPause(bool isAuto)
    {
        OpenWithOffer();
        // One case has auto spin without a pause, the other a pause without auto spin, so each is
        // shown to be enough by itself.
        Machine.AutoSpin = isAuto;
        Machine.SetPause(!isAuto);
        Shop.Click();
        Host.Run(0.2);
        Assert.False(PopupSystem.Instance.IsCachedPopupOpen(BuyFeatureUI.POPUP_NAME));
        Assert.True(Shop.normalAnimator.GetBool("touchAction"));
    }

    [Fact]
    public void TheHostWritesPricesAndSellsCoins()
    {
        OpenWithOffer();
        BuyFeatureUI other = Wired.Template<BuyFeatureUI>("other").CopyObject(Machine.Transform);
        // Ten coins can't pay 5,000, so the press goes to onNeedMoreCoins. The texts come from the
        // host's own functions, which get the bare numbers 5000 and 100.
        Machine.SetCoins(10);
        other.Initialize(new SlotMachine.BuyFeatureOptions
        {
            coinDisplay = new() { price = coins => $"{coins} c", bet = bet => $"{bet} b" },
            onNeedMoreCoins = () => Story.Add("shop"),
        });
        other.Click();
        // Only the last word of the story is compared, since other events may have been told
        // before the press.
        Assert.Equal(("5000 c", "100 b", "shop"), (other.priceText!.Content, other.betUpCoinText!.Content, Story.Take().Split(' ')[^1]));
    }
}
