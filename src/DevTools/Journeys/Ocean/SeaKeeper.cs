/*
 * Holds the touches and checks shared by the journeys that play in the sea. A visit starts in the
 * lobby with GoToSea, goes on with AwaitSea, which answers popups until IsFree has held for a
 * while, and leads back with GoToLobby. CheckSea then compares what the client shows with the
 * server's books. The store's methods build on each other: Buy needs the page that OpenFish has
 * opened. Almost every step lets game time pass through Player, so their order matters.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.Popup;

/// <summary>A player with a sea, and the touches that it takes.</summary>
abstract class SeaKeeper(Traveller player) : RewardJourney(player)
{
    protected const int Small = 1, Swimmer = 101;

    /// <summary>High enough for the second sea.</summary>
    protected const int Level = 24;

    protected static OceanManager Manager => SceneObject.FindFirst<OceanManager>()!;

    protected static MyOcean Ocean => MyInfo.Ocean;

    /// <summary>
    /// The scene is asked first, so that nothing of the sea is read while another scene is active.
    /// A single popup, reward or busy story bar makes the answer false.
    /// </summary>
    protected static bool IsFree =>
        Scenes.Active == SceneSystem.OceanScene && !LoadingScreenSystem.Instance.IsLoading && Manager is { IsSeaStoryRewardRunning: false } manager && manager.CanBack()
        && PopupSystem.Instance.Count == 0 && !Ocean.CurrentSeaStory.HasCollection && !manager.OceanLobby.SeaStoryHUD.IsBusy;

    public override ServerOptions Arrange(ServerOptions usual) => usual with
    {
        Features = usual.Features with { Notices = false, WelcomeBack = false, DailyMissions = false, MissionPass = false, ClamHarvest = false, PointEvent = false },
    };

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        newcomer.Level = Level;
        newcomer.Pearls = 20_000;
        newcomer.Tickets = 30;
        newcomer.Coins = 20_000_000;
    }

    /// <summary>
    /// Returns right after the press, while the sea may still be loading; callers wait with
    /// AwaitSea, WipeGlass or a condition of their own.
    /// </summary>
    protected void GoToSea() => Press(SceneObject.FindFirst<AqualiumDisplay>()!.GetComponentInChildren<Button>()!);

    protected void GoToLobby()
    {
        Press(Manager.GetComponentsInChildren<Button>().First(button => button.Name == "home"));
        AwaitLobby();
    }

    /// <summary>Says yes to whatever the sea shows, until the player is free to act.</summary>
    /// <param name="isThere">What to wait for instead.</param>
    protected void AwaitSea(Action<PopupBehaviour>? onPopup = null, Func<bool>? isThere = null)
    {
        PopupBehaviour? seen = null;
        // Calm grows by 0.25 with each free pass and falls back to 0 with one that isn't, so four
        // free passes in a row end the loop: 0.25, 0.5, 0.75, 1. With isThere calm doesn't count,
        // and only that condition ends it.
        for (double end = Clock.RealNow + 300, calm = 0; isThere is not null || calm < 1; calm = IsFree ? calm + 0.25 : 0)
        {
            // With no time to wait, the condition has to hold at once; this limits the whole loop
            // to 300 seconds.
            Player.Await("the sea comes to rest", () => Clock.RealNow < end, 0);
            Player.Pass(0.25);
            if (isThere?.Invoke() == true)
                return;
            // A popup that is kept comes again as the same one.
            if (PopupSystem.Instance.Count == 0)
                seen = null;
            // Only the last popup found is answered, and once for as long as it stays. The
            // callback gets it before the answer can close it.
            if (SceneObject.FindAll<PopupBehaviour>().LastOrDefault() is { } popup && popup != seen)
            {
                seen = popup;
                onPopup?.Invoke(popup);
                Answer(popup);
            }
        }
    }

    protected void WipeGlass()
    {
        const int Finger = 1, Strokes = 5, Steps = 12;
        Player.Await("the dirty glass", () => SceneObject.FindFirst<CleanBonusView>() is not null, LoadingTime);
        Player.Look("dirty", 1);
        InputState input = Player.Host.Input;
        input.SetFinger(Finger, true, Screen.Size * 0.05f);
        for (int i = 0; i < Strokes * Steps; i++)
        {
            // Along runs from 0.04 to 0.96 of the width in 12 steps. Even strokes go right and odd
            // ones left, at heights 0.1, 0.3, 0.5, 0.7 and 0.9, so the finger zigzags over the
            // glass without being lifted.
            float along = 0.04f + 0.92f * (i % Steps) / (Steps - 1);
            input.MoveFinger(Finger, Screen.Size * new Vector2(i / Steps % 2 == 0 ? along : 1 - along, (i / Steps + 0.5f) / Strokes));
            Player.Pass(0.03);
            // Step 29 is in the midst of the third of five strokes, when part of the glass is
            // wiped.
            if (i == 2 * Steps + 5)
                Player.Look("wiping");
        }
        input.SetFinger(Finger, false, Screen.Size * 0.9f);
    }

    protected T Open<T>(string button) where T : PopupBehaviour
    {
        Press(button);
        T popup = AwaitPopup<T>();
        Player.Pass(1);
        return popup;
    }

    protected void OpenFish(int id)
    {
        FishStorePopup store = AwaitPopup<FishStorePopup>();
        // A page left open from the fish before would hide the list, and would also fulfil the
        // last wait below too early.
        Player.Await("the store's lists", () => !store.FishDetailPage.IsActiveAndEnabled, Patience);
        store.SelectedInventory!.GoTo(id, 0.2f);
        // Longer than the 0.2 that the list is given to scroll, so the card stands still when it
        // is pressed.
        Player.Pass(0.6);
        Player.Press($"fish {id}", store.GetComponentsInChildren<FishStoreInventoryItem>().First(card => card.BookInfo?.ID == id).formView.iconContainer, Patience);
        Player.Await("its page", () => store.FishDetailPage.IsActiveAndEnabled, Patience);
    }

    protected void Buy(int count)
    {
        FishDetailPage page = AwaitPopup<FishStorePopup>().FishDetailPage;
        // The button is chosen anew for each press, since a purchase may disable it. Buy(3)
        // therefore makes three presses, even if some land on the disabled button.
        for (int i = 0; i < count; i++)
            Player.Press("the buy button", page.buyButton!.Interactable ? page.buyButton : page.buyDisabledButton!, Patience);
    }

    /// <summary>The store's cross leads from a fish's page to the list, and from there out.</summary>
    protected void PressStoreCross()
    {
        Press(AwaitPopup<FishStorePopup>().closeButtonTransform.GetComponent<Button>()!);
        Player.Pass(0.3);
    }

    protected void Move(Inventory row, SeaItemType type, int id)
    {
        Player.Press($"fish {id} in {row.Name}", row.Find(type, id)!.manageIconContainer, Patience);
        Player.Pass(0.5);
    }

    protected void Vote(SocialPopup contest) => Press(contest.content.left.button);

    /// <summary>A tour skips the drawing of most frames, but the game's own camera needs them.</summary>
    protected void WhileDrawn(Action shoot)
    {
        // The former value is put back, not simply false, so a run that draws all frames goes on
        // doing so.
        bool drewAll = Player.Host.DrawsAll;
        Player.Host.DrawsAll = true;
        shoot();
        // The press only starts the picture; drawing has to stay on for the frames that follow.
        Player.Pass(0.7);
        Player.Host.DrawsAll = drewAll;
    }

    protected void TakePicture(SocialPopup contest)
    {
        Press("TAKE A PICTURE");
        Player.Look("camera", 0.6);
        WhileDrawn(() => Press(contest.capture.captureScreen.GetComponentInChildren<Button>()!));
        Player.Await("the picture", () => contest.capture.IsEditMode, Patience);
        Player.Pass(1.2);
    }

    /// <summary>Balances, fish and story are what the server has.</summary>
    protected void CheckSea()
    {
        CheckWallet();
        MySea sea = Ocean.GetCurrentSea()!;
        // The client's sea is checked first, because its ID selects what is read from the server
        // below.
        Player.Check("the sea", ReadOnServer(books => books.Seas.Current), sea.ID);
        // Only the client's side is sorted here, so the server's Life has to list its kinds by
        // rising ID for the texts to match.
        Player.Check("its fish", FishOnServer(sea.ID), string.Join(' ', sea.ItemInfoDict.Values.OrderBy(kind => kind.ID).Select(kind => $"{kind.ID}x{kind.Count}")));
        Player.Check("their number", (long)ReadOnServer(books => books.Seas.At(sea.ID).Life.Total), Ocean.CurrentFishCount);
        Player.Check("the stock", (long)ReadOnServer(books => books.Seas.Stock.Total), Ocean.Inventory.ManageableItemCount);
        Player.Check("the story", ReadOnServer(books => books.Seas.At(sea.ID).StoryPoints), Ocean.CurrentSeaStory.Point);
    }

    /// <summary>
    /// Two of fish 1 and one of fish 101 give "1x2 101x1".
    /// </summary>
    protected string FishOnServer(int sea) => ReadOnServer(books => string.Join(' ', books.Seas.At(sea).Life.Select(kind => $"{kind.Key}x{kind.Value}")));

    void Answer(PopupBehaviour popup)
    {
        // The callback of AwaitSea may have closed the popup already. One without a case below is
        // left alone, and as long as it is open IsFree stays false.
        if (!popup.Exists() || !popup.IsActiveAndEnabled)
            return;
        if (popup is SeaStoryCollectionPopup { content.ActiveSelf: true } collection)
            Press(collection.collectButton);
        else if (popup is SeaMissionPopup)
            Press("OK");
        else if (popup is NewSeaPopup)
            Press("GO!");
        else if (popup is StoryMapPopup map)
            GoOn(map);
        else if (popup is AccomplishedPopup)
            Press("COLLECT");
        else if (popup is RateusPopup or IosNotiConsentPopup)
            Press(popup.GetComponentsInChildren<Button>().First(button => button.Name == "close"));
    }

    /// <summary>A sea that has just opened is pointed at by the captain.</summary>
    void GoOn(StoryMapPopup map)
    {
        Button sea = ChooseSea(map, Ocean.CurrentSeaID + 1);
        // The pause gives the captain time to appear. If he has a button it is pressed, otherwise
        // that of the next sea, such as sea 2 from sea 1.
        Player.Pass(1);
        Press(SceneObject.FindFirst<Keltro.Tutorial.NewSeaTutorial>()?.GetComponentInChildren<Button>() ?? sea);
    }

    protected Button ChooseSea(StoryMapPopup map, int sea)
    {
        // Waits until the map can be left, and returns the button unpressed, so that the caller
        // decides when to press.
        Player.Await("the map", map.CanBack, Patience);
        return map.FindItem(sea)!.GetComponentsInChildren<Button>().First(button => button.Name == "enter");
    }
}
