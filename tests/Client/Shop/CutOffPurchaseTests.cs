/*
 * Buys one coin package against a local server, breaks the purchase off at a chosen step and
 * compares the player's coins on the server with what was paid for. OpenStore comes first, because
 * it logs in and sets the billing answer; Arrange then plants the break and Buy makes the attempt.
 * Reopen restarts the client with the faults cleared, and FinishPending works off the purchases
 * left open. Run pumps the host until the purchase system's coroutines are done.
 */
namespace Pelmora.Tests;

using System.Collections;
using Keltro;
using Keltro.User;
using orvane.Client.IAP;
using orvane.Client.Util;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;

/// <summary>Whatever breaks a purchase off, what was paid for comes exactly once, and nothing else is celebrated.</summary>
public sealed class CutOffPurchaseTests : OnlineTest
{
    const string Handful = "shop.coins.2";
    const long CoinsInIt = 4_650_000;

    /// <summary>More often than any request is tried.</summary>
    const int Always = 99;

    /// <summary>
    /// Cancelled is brought about by the billing answer in OpenStore; the other breaks are planted
    /// by Arrange, as a server fault or a FailStep.
    /// </summary>
    public enum Cut
    {
        Nowhere,
        Cancelled,
        StoreFails,
        StoresReplyLost,
        GameEndsAfterPaying,
        RequestLost,
        Refused,
        ReplyLost,
        GameEndsBeforeConsuming,
        ConfirmationLost,
    }

    /// <summary>
    /// Crosses ten cuts with three stores into thirty rows. IsPaid decides whether coins are due
    /// after the restart, Succeeds whether the first attempt celebrates, and ShownAfterRestart how
    /// many pending purchases celebrate then. ReplyLost is paid for yet shows 0: its coins must be
    /// on the server although nothing is celebrated.
    /// </summary>
    public static TheoryData<StoreOption, Cut, bool, bool, int> Table
    {
        get
        {
            (Cut Cut, bool IsPaid, bool Succeeds, int ShownAfterRestart)[] cuts =
            [
                (Cut.Nowhere, true, true, 0),
                (Cut.Cancelled, false, false, 0),
                (Cut.StoreFails, false, false, 0),
                (Cut.StoresReplyLost, true, true, 0),
                (Cut.GameEndsAfterPaying, true, false, 1),
                (Cut.RequestLost, true, false, 1),
                (Cut.Refused, true, false, 1),
                (Cut.ReplyLost, true, false, 0),
                (Cut.GameEndsBeforeConsuming, true, false, 0),
                (Cut.ConfirmationLost, true, true, 0),
            ];
            StoreOption[] stores = [StoreOption.GooglePlayStore, StoreOption.AppleInAppStore, StoreOption.MicrosoftStore];
            return [.. stores.SelectMany(store => cuts.Select(row => (store, row.Cut, row.IsPaid, row.Succeeds, row.ShownAfterRestart)))];
        }
    }

    static PurchaseSystem Purchases => PurchaseSystem.Instance;

    /// <summary>
    /// Success alone is not enough: a coin reward has to be there as well.
    /// </summary>
    static bool IsCelebrated => Purchases.IsSuccess && Purchases.GetRewardData(RewardType.coin) is not null;

    /// <summary>
    /// Reads the server's own record, so coins that only the client shows do not count.
    /// </summary>
    long CoinsOnServer => Server.WithPlayer(long.Parse(MyInfo.ID), player => player.Coins);

    /// <summary>
    /// With GameEndsAfterPaying, for example, the first Buy celebrates nothing, the next start
    /// celebrates 1 and the balance is up by 4,650,000. A further start finds 0, and a new purchase
    /// brings the gain to 9,300,000.
    /// </summary>
    [Theory]
    [MemberData(nameof(Table))]
    public void What_was_paid_for_has_come_once_after_the_next_start(StoreOption store, Cut cut, bool isPaid, bool succeeds, int shownAfterRestart)
    {
        OpenStore(store, buys: cut != Cut.Cancelled);
        long before = CoinsOnServer;
        Arrange(cut);
        Buy();
        Assert.Equal((succeeds, cut == Cut.Cancelled), (IsCelebrated, Purchases.IsUserCancelled));

        Assert.Equal(shownAfterRestart, StartAgain(store));
        Assert.Equal(before + (isPaid ? CoinsInIt : 0), CoinsOnServer);

        // A second restart shows that the first one really closed the purchase. Billing accepts
        // again by now, even after Cancelled, so the next Buy has to count as a new purchase.
        Assert.Equal(0, StartAgain(store));
        Buy();
        Assert.True(IsCelebrated);
        Assert.Equal(before + (isPaid ? 2 : 1) * CoinsInIt, CoinsOnServer);
    }

    /// <summary>
    /// Buy runs twice but the balance may grow by one package only: the second call has to complete
    /// the refused purchase instead of starting another.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Buying_again_finishes_the_purchase_that_is_open(bool afterRestart)
    {
        OpenStore(StoreOption.GooglePlayStore);
        long before = CoinsOnServer;
        Arrange(Cut.Refused);
        Buy();
        // Without a restart nothing else takes the faults away before the second attempt.
        Server.Faults.Clear();
        if (afterRestart)
            Reopen(StoreOption.GooglePlayStore);
        Buy();
        Assert.True(IsCelebrated);
        Assert.Empty(Purchases.GetPendingPurchases());
        Assert.Equal(0, StartAgain(StoreOption.GooglePlayStore));
        Assert.Equal(before + CoinsInIt, CoinsOnServer);
    }

    /// <summary>Each way through the intro sets the store up anew.</summary>
    [Fact]
    public void A_store_that_could_not_be_reached_sells_again_once_it_can()
    {
        OpenStore(StoreOption.GooglePlayStore);
        Server.Faults.Add(new(FaultKind.LoseAnswer, BackendRoutes.PathOf("title", BackendRoutes.Catalogue), Always));
        Purchases.InitStoreItems();
        // The wait ends although the catalogue's answer is lost, so IsDone tells that the attempt
        // is over, not that it worked.
        Assert.True(Host.RunUntil(() => Purchases.WaitForInit.IsDone));
        Server.Faults.Clear();
        Buy();
        Assert.True(IsCelebrated);
    }

    /// <summary>
    /// The 100 percent coupon doubles the package, hence 2 * CoinsInIt at the end. The purchase is
    /// refused once when bought and once when resumed, and only the third session completes it,
    /// still with the coupon.
    /// </summary>
    [Fact]
    public void A_coupon_outlasts_any_number_of_failed_exchanges()
    {
        OpenStore(StoreOption.GooglePlayStore);
        long before = CoinsOnServer;
        Server.ChangePlayer(long.Parse(MyInfo.ID), player => player.Store.Coupons.Add(new() { Place = 1, Percent = 100, Target = "all", Count = 1, Ends = long.MaxValue }));
        Arrange(Cut.Refused);
        Buy(coupon: 1);
        Reopen(StoreOption.GooglePlayStore);
        // Reopen has cleared the faults, so the refusal must be planted again before the pending
        // purchase is tried.
        Arrange(Cut.Refused);
        Assert.Equal(0, FinishPending());
        Assert.Equal(1, StartAgain(StoreOption.GooglePlayStore));
        Assert.Equal(before + 2 * CoinsInIt, CoinsOnServer);
    }

    /// <summary>
    /// Adds at most one fault and leaves earlier ones in place. FailStep is written on each call,
    /// so a step set before does not linger.
    /// </summary>
    void Arrange(Cut cut)
    {
        static string Backend(string route) => BackendRoutes.PathOf("title", route);
        Fault? fault = cut switch
        {
            Cut.StoreFails => new(FaultKind.LoseRequest, Backend(BackendRoutes.Pay), Always),
            Cut.StoresReplyLost => new(FaultKind.LoseAnswer, Backend(BackendRoutes.Pay), Always),
            Cut.RequestLost => new(FaultKind.LoseRequest, "purchase", Always),
            Cut.Refused => new(FaultKind.Refuse, "purchase"),
            Cut.ReplyLost => new(FaultKind.LoseAnswer, "purchase", Always),
            Cut.ConfirmationLost => new(FaultKind.LoseRequest, Backend(BackendRoutes.Confirm), Always),
            _ => null,
        };
        if (fault is not null)
            Server.Faults.Add(fault);
        Purchases.FailStep = cut switch
        {
            Cut.GameEndsAfterPaying => PurchaseFailStep.StorePurchaseAndQuit,
            Cut.GameEndsBeforeConsuming => PurchaseFailStep.ConsumeFail,
            _ => PurchaseFailStep.None,
        };
    }

    /// <summary>
    /// The value of buys is the answer billing gives to each purchase. MarketStore has to be set
    /// before the store is checked, and an error reported by that check fails the test.
    /// </summary>
    void OpenStore(StoreOption store, bool buys = true)
    {
        LogIn();
        StoreBilling.Current = new LocalBilling((_, _, answer) => answer(buys));
        Purchases.MarketStore = store;
        Run(Purchases.CheckIfStoreInit(Assert.Fail));
        Host.Run(2);
    }

    /// <summary>
    /// Faults go first so that the restart and login are not broken too. Billing accepts after
    /// this, whatever it answered before.
    /// </summary>
    void Reopen(StoreOption store)
    {
        Server.Faults.Clear();
        Restart();
        Begin();
        OpenStore(store);
    }

    /// <returns>How many purchases were celebrated.</returns>
    int StartAgain(StoreOption store)
    {
        Reopen(store);
        return FinishPending();
    }

    /// <summary>
    /// The queue is asked for anew each round, so the loop ends only if a failed purchase is not
    /// queued again in the same session. IsCelebrated tells of the latest purchase and must be read
    /// before the next one runs.
    /// </summary>
    int FinishPending()
    {
        int celebrated = 0;
        while (Purchases.GetPendingPurchases().TryDequeue(out PurchaseInfo? paid))
        {
            Run(Purchases.PendingPurchase(Handful, paid, showReward: false));
            celebrated += IsCelebrated ? 1 : 0;
        }
        return celebrated;
    }

    void Buy(int coupon = -1) => Run(Purchases.Purchase(Handful, null, null, coupon, "", null, showReward: false));

    /// <summary>
    /// A routine that does not finish within the limit of 120 fails the test instead of hanging it.
    /// The extra half second lets work that follows the routine settle.
    /// </summary>
    void Run(IEnumerator steps)
    {
        Routine routine = Purchases.StartRoutine(steps);
        Assert.True(Host.RunUntil(() => routine.IsDone, 120));
        Host.Run(0.5f);
    }
}
