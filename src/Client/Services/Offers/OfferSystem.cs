namespace Keltro;

using Pelmora.Engine;
using SlotGame;
using SlotGame.CustomYield;

/// <summary>Asks the server for the offers of a moment and shows them one after another.</summary>
public class OfferSystem : SceneSingleton<OfferSystem>
{
    public const string TRIGGER_SLOT_LOBBY = "slot_lobby";

    public BoundEvent<OfferInfo> onOfferPurchased = new();

    readonly WaitForOffer waitForComplete = new();

    /// <summary>Whether this visit to the lobby has shown its offers.</summary>
    public bool GameLobbyOpened { get; private set; }

    public void Initialize()
    {
    }

    public WaitForOffer OpenGameLobby(Action? onComplete)
    {
        GameLobbyOpened = true;
        return Open(onComplete);
    }

    public WaitForOffer OpenAllin(Action? onComplete) => Open(onComplete);

    public WaitForOffer OpenShop(Action? onComplete) => Open(onComplete);

    /// <param name="winMultiplier">The win divided by its total bet.</param>
    public WaitForOffer OpenBigwin(long winMultiplier, Action? onComplete) => Open(onComplete);

    public void CacheOffers(string trigger, OfferData[]? offerDatas)
    {
    }

    public List<OfferInfo> GetOffers(string trigger) => [];

    /// <summary>Whether the offer can still be bought.</summary>
    public bool IsValidInfo(OfferInfo? offerInfo) => false;

    WaitForOffer Open(Action? onComplete)
    {
        waitForComplete.Ready();
        waitForComplete.Done(0);
        onComplete?.Invoke();
        return waitForComplete;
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
