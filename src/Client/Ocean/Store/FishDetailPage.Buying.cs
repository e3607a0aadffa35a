/*
 * Sells the fish shown on the page. Each purchase is paid from the local balances at once and
 * counted in itemCountDiff, and LoadFishBuy later sends the whole count in one request; a refusal
 * goes through RevertMyInfo, which gives the price back. ResetBuyingRoutine has to run before the
 * first purchase, as it makes the pool of effects. Each step takes the fish from nextBookInfo, so
 * purchases must be sent before the page turns to another fish, or their count is looked up under
 * the wrong id.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.Effect;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

partial class FishDetailPage
{
    const float ReasonTime = 3;
    const int PooledEffects = 5;

    // Only the store's page has these.
    public Button? buyButton, buyDisabledButton;
    public PurchaseComplete? purchaseCompleteRef;
    public SoundPlayer? buySound, clickSound;
    public RectTransform? happyIconSource, happyIconTarget;
    public MsgTooltip? msgTooltip;

    /// <summary>What was bought here and not yet sent.</summary>
    readonly ItemCountDiff itemCountDiff = new();
    readonly List<PurchaseComplete> purchaseCompleteList = [];
    SceneObjectPool<PurchaseComplete>? purchaseCompletePool;
    Func<BaseBookInfo, bool>? checkNeedMoreResources;
    bool buyDisabled;
    /// <summary>
    /// Purchases since the last ResetBuyingRoutine, sent or not, less those refused. itemCountDiff,
    /// by contrast, is emptied with each request.
    /// </summary>
    int boughtCount;

    /// <summary>Tells the story points of each purchase.</summary>
    public event Action<long>? onBuy;

    /// <summary>Tells the story points of purchases that the server didn't take.</summary>
    public event Action<long>? onRevert;

    static bool IsSeaFinished => MyInfo.Ocean.CurrentStar == MyOcean.MAX_STARS;

    public void OnBuyClick()
    {
        // Both buttons lead here, so a press on the disabled one explains itself instead of doing
        // nothing.
        if (!buyDisabled)
        {
            Buy();
            return;
        }
        clickSound?.Play();
        ShowReasonNotToBuy();
    }

    public void Buy()
    {
        BaseBookInfo entry = nextBookInfo;
        // Only a plain false lets the purchase go on. If something is still needed, or no check
        // was given, the page goes back instead.
        if (checkNeedMoreResources?.Invoke(entry) != false)
        {
            clickSound?.Play();
            Back();
            return;
        }
        Pay(entry, 1);
        itemCountDiff.Write(entry.ID, 1);
        PurchaseComplete effect = purchaseCompletePool!.Get();
        purchaseCompleteList.Add(effect);
        effect.Play(() => ReturnEffect(effect));
        buySound?.Play();
        // Counted before the button is updated, because FindReasonNotToBuy reads boughtCount to
        // stop a second free fish or a second swimmer.
        status?.UpdateCountOffset(++boughtCount);
        UpdateBuyButton();
        // The points are told only when the first icon arrives. They come from the entry held
        // here, even if the page has turned to another fish by then.
        EffectSystem.Instance.Happy(happyIconSource!.FlatPosition(), happyIconTarget!.FlatPosition(), onFirstArrived: () => onBuy?.Invoke(entry.Point));
    }

    /// <summary>Sends what was bought. If the server doesn't take it, its price comes back, whoever listens.</summary>
    public void LoadFishBuy(Action<bool>? onLoading, Action<string>? onError, Action? onComplete)
    {
        if (itemCountDiff.TotalCount < 1)
        {
            onComplete?.Invoke();
            return;
        }
        BaseBookInfo entry = nextBookInfo;
        // Three presses become one request with a count of 3. The diff is emptied before the
        // answer, so presses made meanwhile belong to the next request, and count stays here for a
        // refund.
        int count = itemCountDiff.Consume(entry.ID);
        onLoading?.Invoke(true);
        // The request for a swimmer carries no count, since the button turns off after the first
        // one.
        if (entry.Type == SeaItemType.s)
            NetworkSystem.HTTPRequester.SwimmerBuy(entry.ID, Answer);
        else
            NetworkSystem.HTTPRequester.FishBuy(entry.ID, count, Answer);

        void Answer(SeaItemBuyResponse reply)
        {
            onLoading?.Invoke(false);
            if (reply is { isSuccess: true, ret: 0 })
            {
                MyInfo.Ocean.SeaItemSync.Add(entry.Type, entry.ID, count);
                MyInfo.Ocean.Inventory.HasRecentlyBought = true;
                // Cleared only once the server has agreed. After a refusal, Pay must still see the
                // fish as free, or it would give back a price that was never taken.
                entry.IsFree = false;
            }
            else
            {
                RevertMyInfo(entry, count);
                onError?.Invoke(reply.error ?? "");
            }
            onComplete?.Invoke();
        }
    }

    public IEnumerator LoadFishBuyRoutine()
    {
        bool isDone = false;
        LoadFishBuy(SeaRequests.ShowLoading, error => Popups.Error(error, ErrorPopup.ActionType.None, Back), () => isDone = true);
        while (!isDone)
            yield return null;
    }

    /// <summary>Once more, when the balances have been read anew.</summary>
    public void PayForUnsent()
    {
        // Balances from the server don't include unsent purchases: with two of them at 100 coins
        // each, 200 come off again.
        if (itemCountDiff.TotalCount > 0)
            Pay(nextBookInfo, itemCountDiff.TotalCount);
    }

    /// <summary>
    /// A negative count gives the price back: -2 at 100 coins adds 200. A free fish changes nothing
    /// in either direction.
    /// </summary>
    static void Pay(BaseBookInfo entry, long count)
    {
        if (entry.IsFree)
            return;
        MyInfo.Coin -= entry.Coin * count;
        MyInfo.Pearl -= entry.Pearl * count;
        MyInfo.Ticket -= entry.Ticket * count;
    }

    void RevertMyInfo(BaseBookInfo entry, int count)
    {
        Pay(entry, -count);
        // The answer may come when the page is gone. The refund above is done by then, as it needs
        // only the player's balances; what follows needs the page.
        if (!this.Exists())
            return;
        boughtCount -= count;
        status?.UpdateCountOffset(boughtCount);
        // Widened before multiplying, so that the product is not worked out in int.
        onRevert?.Invoke((long)entry.Point * count);
        if (IsActiveAndEnabled)
            UpdateBuyButton();
    }

    IEnumerator ResetBuyingRoutine()
    {
        itemCountDiff.Clear();
        boughtCount = 0;
        purchaseCompletePool ??= purchaseCompleteRef!.CreatePool("PurchaseCompletePool", defaultView, PooledEffects, autoPooling: true, autoActivating: true);
        // Runs over a copy, because ReturnEffect removes from the list, which would break the
        // loop.
        foreach (PurchaseComplete effect in purchaseCompleteList.ToArray())
            ReturnEffect(effect);
        UpdateBuyButton();
        yield break;
    }

    void ReturnEffect(PurchaseComplete effect)
    {
        // An effect can come back twice, from its own end and from a reset. Only the first call
        // finds it in the list, so it enters the pool once.
        if (purchaseCompleteList.Remove(effect))
            purchaseCompletePool!.Return(effect);
    }

    void UpdateBuyButton()
    {
        bool wasDisabled = buyDisabled;
        buyDisabled = FindReasonNotToBuy() is not null;
        buyButton!.Interactable = !buyDisabled;
        buyDisabledButton!.SceneObject.SetActive(buyDisabled);
        // Whoever has just been given a fish needs no reason before the next press.
        if (wasDisabled || !nextBookInfo.IsFree || IsSeaFinished)
            ShowReasonNotToBuy();
    }

    /// <summary>
    /// Null means that the fish can be bought. The order matters: a finished sea outweighs
    /// everything, and a free fish is judged before its lock, so it can be taken even below its
    /// level.
    /// </summary>
    string? FindReasonNotToBuy()
    {
        BaseBookInfo entry = nextBookInfo;
        return IsSeaFinished ? MsgSet.ClearOfSea()
            : entry.IsFree ? (boughtCount > 0 ? "Only the first one is free." : null)
            : entry.IsLocked ? MsgSet.LevelLock(entry.MinLevel)
            : entry.Type == SeaItemType.s && (boughtCount > 0 || entry.IsOwned) ? MsgSet.FullOfUniqueSwimmer()
            : null;
    }

    void ShowReasonNotToBuy()
    {
        if (FindReasonNotToBuy() is { } reason)
            msgTooltip!.Show(reason, IsSeaFinished ? float.MaxValue : ReasonTime, 0);
    }
}
