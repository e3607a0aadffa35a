/*
 * Fetches the offers for a trigger from the server, caches them by trigger and shows them as a
 * sequence of popups. The Open methods end in one private Open, which resets a shared waiter and
 * starts OfferRoutine; that requests, caches, filters and shows, then settles the waiter.
 * OpenOffers holds the routine while Running is set, which a purchase, the end of the sequence or
 * a change of scene clears. Initialize has to run before offers are opened, since it subscribes
 * the handlers for the last two.
 */
namespace Keltro;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.CustomYield;
using SlotGame.Popup;

/// <summary>Asks the server for the offers of a moment and shows them one after another.</summary>
public class OfferSystem : SceneSingleton<OfferSystem>
{
    /// <summary>
    /// The triggers are sent to the server with the request and are also the keys of the cache.
    /// </summary>
    public const string TRIGGER_SLOT_LOBBY = "slot_lobby";
    public const string TRIGGER_ALLIN = "allin";
    public const string TRIGGER_SHOP = "leave_shop";
    public const string TRIGGER_BIGWIN = "bigwin";
    public const string TRIGGER_SWIMMER = "swimmer";
    public const string TRIGGER_OCEAN = "newocean";

    public const string CATEGORY_ALLIN = "allin";
    public const string CATEGORY_STARTER = "starter";
    public const string CATEGORY_EVENT = "event";
    public const string CATEGORY_BIGWIN = "bigwin";
    public const string CATEGORY_OCEAN = "ocean";
    public const string CATEGORY_SWIMMER = "swimmer";

    public BoundEvent<OfferInfo> onOfferPurchased = new();

    /// <summary>
    /// Reused for each opening, so what a caller reads from it holds only until the next one.
    /// </summary>
    readonly WaitForOffer waitForComplete = new();
    readonly Dictionary<string, List<OfferInfo>> offerInfosDict = [];
    readonly HashSet<int> purchasedOfferIds = [];
    bool initOnce;

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    /// <summary>Whether this visit to the lobby has shown its offers.</summary>
    public bool GameLobbyOpened { get; private set; }

    /// <summary>Offers are being shown.</summary>
    public bool Running { get; private set; }

    public bool IsReady => !TutorialSystem.Instance.IsInPlay;

    public void Initialize()
    {
        // A second subscription would run both handlers twice for one event.
        if (initOnce)
            return;
        initOnce = true;
        PopupSystem.Instance.onSequeneceAllComplete += OnSequeneceComplete;
        Scenes.Loaded += OnSceneLoaded;
    }

    /// <summary>Some of the lobby's offers are only for its banner.</summary>
    public WaitForOffer OpenGameLobby(Action? onComplete)
    {
        // Set before the server is asked, so a request that fails still counts for this visit.
        GameLobbyOpened = true;
        return Open(TRIGGER_SLOT_LOBBY, onComplete, ignoreVisible: false);
    }

    public WaitForOffer OpenAllin(Action? onComplete) => Open(TRIGGER_ALLIN, onComplete);

    public WaitForOffer OpenShop(Action? onComplete) => Open(TRIGGER_SHOP, onComplete);

    public WaitForOffer OpenUniqueSwimmer(Action? onComplete) => Open(TRIGGER_SWIMMER, onComplete);

    public WaitForOffer OpenNewOcean(Action? onComplete) => Open(TRIGGER_OCEAN, onComplete);

    /// <param name="winMultiplier">The win divided by its total bet.</param>
    public WaitForOffer OpenBigwin(long winMultiplier, Action? onComplete) => Open(TRIGGER_BIGWIN, onComplete, winMultiplier);

    /// <summary>
    /// Puts a new list in place of the old one, so a list handed out earlier keeps its contents. A
    /// null array is stored as an empty list.
    /// </summary>
    public void CacheOffers(string trigger, OfferData[]? offerDatas) => offerInfosDict[trigger] = [.. (offerDatas ?? []).Select(data => new OfferInfo(data))];

    public List<OfferInfo> GetOffers(string trigger)
    {
        // A trigger that was never cached gets an empty list, so the lookup below can't throw.
        offerInfosDict.TryAdd(trigger, []);
        return offerInfosDict[trigger];
    }

    /// <summary>Whether the offer can still be bought.</summary>
    public bool IsValidInfo(OfferInfo? offerInfo) =>
        offerInfo is not null && !purchasedOfferIds.Contains(offerInfo.OfferID) && GlobalTime.Instance.SecondDiff(offerInfo.EndTs) > 0;

    public void SetAsPurchased(OfferInfo offerInfo)
    {
        // Recorded before the event is raised, so that listeners who call IsValidInfo already get
        // false.
        purchasedOfferIds.Add(offerInfo.OfferID);
        onOfferPurchased.Invoke(offerInfo);
    }

    protected override void OnDestroy()
    {
        // The popup system may have been destroyed first, and then there is nothing to unsubscribe
        // from.
        if (PopupSystem.InstanceOrNull is { } popups)
            popups.onSequeneceAllComplete -= OnSequeneceComplete;
        Scenes.Loaded -= OnSceneLoaded;
    }

    WaitForOffer Open(string trigger, Action? onComplete, long winMultiplier = 0, bool ignoreVisible = true)
    {
        // The reset comes before the routine starts, which can fail before its first yield; the
        // other way round would wipe that result.
        waitForComplete.Ready();
        StartRoutine(OfferRoutine(trigger, winMultiplier, ignoreVisible, onComplete));
        return waitForComplete;
    }

    IEnumerator OfferRoutine(string trigger, long winMultiplier, bool ignoreVisible, Action? onComplete)
    {
        // Attached ahead of the first exit, so that it is in place whichever way the routine ends.
        waitForComplete.OnCompleteEvent += _ => onComplete?.Invoke();
        if (!IsReady)
        {
            waitForComplete.Fail("Not ready");
            yield break;
        }
        Popups.ShowLoading(true);
        IRequest<OfferResponse> request = RunAsFake ? FakeHttpRequester.Instance.Offer() : NetworkSystem.HTTPRequester.Offer(trigger, winMultiplier);
        yield return request.WaitForResponse();
        Popups.HideLoading();
        if (!request.isSuccess)
        {
            string error = request.data?.error ?? "";
            yield return Popups.Warning(error, WarningPopup.ActionType.None, WarningPopup.TitleType.Network, "", false).WaitForClose();
            waitForComplete.Fail(error);
            yield break;
        }
        // The whole answer is cached before filtering, so GetOffers also returns offers that get
        // no popup.
        CacheOffers(trigger, request.data!.offer);
        // The scene that is being left would take their pictures with it.
        bool isLeaving = LoadingScreenSystem.Instance.IsLoading;
        // With three offers, one of them not visible as a popup, the lobby shows two and other
        // triggers show three. While leaving, the list is empty and the waiter ends in failure.
        List<OfferInfo> offers = isLeaving ? [] : GetOffers(trigger).FindAll(offer => ignoreVisible || offer.IsPopupVisible);
        if (offers.Count > 0)
            yield return OpenOffers(offers);
        // A purchase has brought a newer deal with its own reply, which this older one would
        // overwrite.
        if (!waitForComplete.Purchased)
            MyInfo.Deal.Update(request.data.deal);
        waitForComplete.Done(offers.Count);
    }

    IEnumerator OpenOffers(List<OfferInfo> offers)
    {
        Running = true;
        foreach (OfferInfo offer in offers)
        {
            // Declared apart from its assignment because the callback captures it; the callback
            // may only run once the chain has returned.
            PopupObject<OfferPopup>? popup = null;
            popup = Popups.Offer(offer, OnPurchased, () => popup!.GetPopup()!.RunAsFake = RunAsFake).Async().Sequence();
        }
        // Both conditions are needed: a purchase clears Running while popups may still be open.
        while (Running || PopupSystem.Instance.Count > 0)
            yield return null;
    }

    /// <summary>Who has bought one is spared the others.</summary>
    void OnPurchased()
    {
        waitForComplete.Purchased = true;
        PopupSystem.Instance.ClearSequence();
        Running = false;
    }

    void OnSequeneceComplete() => Running = false;

    /// <summary>A change of scene drops the offers in their sequence, whose end is then never told.</summary>
    void OnSceneLoaded(string name)
    {
        Running = false;
        if (name == SceneSystem.LobbyScene)
            GameLobbyOpened = false;
        // Another player may log in, whose offers have the same numbers.
        if (name == SceneSystem.IntroScene)
            purchasedOfferIds.Clear();
    }

    /// <summary>Ends when the offers of a moment have closed; having none counts as a failure.</summary>
    public class WaitForOffer : WaitForComplete
    {
        public bool Purchased { get; set; }

        public int OfferedCount { get; private set; }

        public override void Ready()
        {
            Purchased = false;
            base.Ready();
        }

        /// <summary>
        /// The count is stored before completion, so listeners read the current one. A count of 0
        /// ends in Fail, 2 in the inherited Done without arguments.
        /// </summary>
        public void Done(int count)
        {
            OfferedCount = count;
            if (count < 1)
                Fail();
            else
                Done();
        }
    }
}
