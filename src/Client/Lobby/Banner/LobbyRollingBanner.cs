/*
 * Turns the promotion pages in a ListView and keeps the dots of a Pagenation in step. OnEnable
 * starts Roll, which builds the pages once and then loops: wait for a quiet spell, drop pages that
 * no longer hold, go on to the next. Purchases and claimed coupons change the pages in between,
 * through the same RemoveItems. The list, the dots and pages must agree in order and count, so a
 * change to one has to reach all three.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>A page for everything that the server promotes, which turn by themselves while the player leaves them alone.</summary>
public sealed partial class LobbyRollingBanner : Component
{
    const float REMOVE_CHECK_TIME = 5;

    public float rollingInterval = 2;
    public float rollingMoveTime = 0.3f;
    public ListView listView;
    public Pagenation pagenation;
    public SoundPlayer clickSound;

    /// <summary>For a page whose picture can't be had.</summary>
    public Sprite defaultSprite;

    /// <summary>In the order of the list.</summary>
    readonly List<LobbyRollingBannerBaseItem> pages = [];
    /// <summary>
    /// Kept so that OnDisable leaves the same object that OnEnable joined, even if MyInfo.Shop
    /// holds another by then.
    /// </summary>
    MyShopCoinCoupon? coupons;
    bool isBuilt;

    public IReadOnlyList<LobbyRollingBannerBaseItem> Pages => pages;

    bool Rolls => pages.Count > 1 && rollingInterval > 0;

    public void OnListIndexChanged(int index) => pagenation.SetPageIndicator(index);

    public void OnPageIndexChanged(int index) => listView.GoTo(index);

    public void OnOfferPurchased(OfferInfo offerInfo)
    {
        if (pages.Find(page => page is LobbyRollingBannerOfferItem offer && offer.Info?.OfferID == offerInfo.OfferID) is not { } bought)
            return;
        RemoveItems(page => page == bought);
        ShowFromFirst();
    }

    public void OnCouponClaimed()
    {
        // The slot page only fills an empty banner, so it goes too; Settle brings it back if no
        // page is left.
        RemoveItems(page => page.type is LobbyRollingBannerType.Coupon or LobbyRollingBannerType.Slot);
        if (AddCouponItem())
            pagenation.AddOne(pages.Count - 1);
        Settle();
    }

    protected override void OnEnable()
    {
        StartRoutine(Roll());
        coupons = MyInfo.Shop.CoinCoupon;
        coupons.onCouponClaimed += OnCouponClaimed;
        OfferSystem.Instance.onOfferPurchased.Add(OnOfferPurchased);
    }

    protected override void OnDisable()
    {
        coupons?.onCouponClaimed -= OnCouponClaimed;
        OfferSystem.InstanceOrNull?.onOfferPurchased.Remove(OnOfferPurchased);
    }

    IEnumerator Roll()
    {
        // The list and the dots have to be awake first.
        yield return null;
        if (!isBuilt)
            Build();
        while (true)
        {
            if (!Rolls)
            {
                // With nothing to turn, pages that no longer hold are still looked for every 5
                // seconds, the visible one included.
                yield return Wait.Seconds(REMOVE_CHECK_TIME);
                RemoveInvalidItems(inactiveItemOnly: false);
                continue;
            }
            yield return WaitForQuiet();
            // An active page is spared here, so that it doesn't vanish while it is looked at. The
            // count is tested again because the removal may leave a single page.
            RemoveInvalidItems(inactiveItemOnly: true);
            if (pages.Count > 1)
                listView.GoToNext(rollingMoveTime);
        }
    }

    IEnumerator WaitForQuiet()
    {
        int page = listView.TargetIndex;
        // With the defaults this takes 2 + 0.3 = 2.3 seconds, as the move begun by the last turn
        // is counted in. A popup, a tutorial, a drag or a change of page sets it back to 0.
        for (float elapsed = 0; elapsed < rollingInterval + rollingMoveTime;)
        {
            yield return null;
            bool isBusy = PopupSystem.Instance.Count > 0 || TutorialSystem.Instance.IsInPlay || listView.IsDragging || listView.TargetIndex != page;
            elapsed = isBusy ? 0 : elapsed + Clock.Delta;
            page = listView.TargetIndex;
        }
    }

    void RemoveInvalidItems(bool inactiveItemOnly)
    {
        RemoveItems(page => !(inactiveItemOnly && page.SceneObject.ActiveInHierarchy) && !page.IsValid());
        Settle();
    }

    /// <summary>The dots follow by themselves, so they must not be told by the list as well.</summary>
    void RemoveItems(Predicate<LobbyRollingBannerBaseItem> isOver)
    {
        listView.onTargetIndexChanged -= OnListIndexChanged;
        // FindAll returns a list of its own, so pages can shrink inside the loop. RemoveItem gives
        // the index that the dots need.
        foreach (LobbyRollingBannerBaseItem page in pages.FindAll(isOver))
        {
            pagenation.RemoveOne(listView.RemoveItem(page.CachedTransform, destroy: true));
            pages.Remove(page);
        }
        listView.onTargetIndexChanged += OnListIndexChanged;
    }

    void Settle()
    {
        if (pages.Count == 0)
            ShowFromFirst();
        UpdateListViewBounce();
    }

    void ShowFromFirst()
    {
        if (pages.Count == 0)
            AddItem(slotItemRef).Initialize(null, null);
        UpdateListViewBounce();
        listView.GoToFirst();
        pagenation.Setup(pages.Count, 0, OnPageIndexChanged);
    }

    void UpdateListViewBounce() => listView.bounce = pages.Count > 1 ? BaseListView.Bounce.Infinity : BaseListView.Bounce.Clamped;
}
