/*
 * Visits the aquarium's rarer situations on one account that starts with a full first sea and few
 * pearls. The order in Run matters: MakeRoom needs the sea still full, RunShortOfPearls ends in
 * the lobby from where WinFish enters a machine, and WinFish returns to the sea for ShopAgain.
 * ShowSeaAlone comes last, because it leaves for the lobby and builds a second sea there. Some
 * views are opened or loaded straight from code, others by pressing their buttons.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Ocean;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Seas;
using SlotGame.Popup;

/// <summary>What a keeper meets less often: a full sea, an empty purse, films, a second picture; and the developers' views of fish and seas.</summary>
sealed class AquariumByways(Traveller player) : SeaKeeper(player)
{
    const int Finger = 1, Other = 2, Slot = 1008, RoomForWinnings = 5;

    InputState Input => Player.Host.Input;

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Pearls = 150;
        // The how-to counts as seen, so MakeRoom can move fish at once with no message in the way.
        newcomer.Settings[InventoryPopup.KEY_HOWTO_OPEN_COUNT] = "1";
        // Filled to the last place, which is what makes the sea refuse another fish in MakeRoom.
        newcomer.Seas.At(1).Life.Change(Small, SeaTable.At(1).Room);
        newcomer.Seas.Stock.Change(Other, 2);
    }

    public override void Run()
    {
        LogInAsGuest();
        GoToSea();
        WipeGlass();
        AwaitSea();
        Splash();
        MakeRoom();
        WatchFilms();
        EnterPicture(isSecond: false);
        EnterPicture(isSecond: true);
        LeafThroughFish();
        CoverSea();
        MeetUnknownSeas();
        RunShortOfPearls();
        WinFish();
        ShopAgain();
        ShowSeaAlone();
    }

    void Splash()
    {
        // Places are given as shares of the screen, so the touch lands on the same spot at any
        // size. Finger down and up at one place make a tap and not a drag.
        Input.SetFinger(Finger, true, Screen.Size * new Vector2(0.4f, 0.7f));
        Player.Look("splash", 0.2);
        Input.SetFinger(Finger, false, Screen.Size * new Vector2(0.4f, 0.7f));
        Player.Pass(1);
    }

    /// <summary>
    /// Tries to move a fish into the full sea, makes a place and tries again. It also covers two
    /// ways in which the inventory hands its moves to the server: on a pause, and when the store is
    /// opened from it.
    /// </summary>
    void MakeRoom()
    {
        InventoryPopup inventory = Open<InventoryPopup>("MY FISH");
        Move(inventory.myInventory, SeaItemType.f, Other);
        Player.Look("no-room");
        // The refused fish must not be listed on the sea's side.
        Player.Check("what a full sea has taken in", null, inventory.seaInventory.Find(SeaItemType.f, Other));
        Move(inventory.seaInventory, SeaItemType.f, Small);
        // Stands in for the app going to the background. The inventory stays open and still has to
        // send what was moved so far.
        inventory.SceneObject.Send("OnApplicationPause", true);
        // One of the 40 has been taken out. The other kind isn't there yet, as its first move was
        // refused.
        Player.Await("a pause sends the moves", () => FishOnServer(1) == "1x39", Patience);
        Move(inventory.myInventory, SeaItemType.f, Other);
        Open<FishStorePopup>("STORE");
        // 39 and 1 fill the 40 places again, and opening the store has sent the second move
        // without the inventory being closed.
        Player.Check("the fish on the way to the store", "1x39 2x1", FishOnServer(1));
        OpenFish(Small);
        Buy(1);
        PressStoreCross();
        // The first cross leaves the fish's page, the second the store.
        PressStoreCross();
        AwaitClosed<FishStorePopup>();
        AwaitClosed<InventoryPopup>();
        AwaitSea();
        CheckSea();
        // Counts the swimming fish themselves, since right books alone wouldn't show that the fish
        // has appeared in the water.
        Player.Check("the clownfish in the water", 1, SceneObject.FindAll<FlockAgent>().Count(fish => fish.FlockAgentConfig.fishId == Other));
    }

    void WatchFilms()
    {
        AdsRewardPopup wheel = Open<AdsRewardPopup>("FREE COINS");
        for (int film = 0; film < AdsTable.FilmsPerDay; film++)
        {
            // The first film's wheel turns on opening; the later ones have to be asked for.
            if (film > 0)
                Press(wheel.repeatButton);
            Player.Await("the wheel stops", () => wheel.collectButton.Interactable, 60);
            Press(wheel.collectButton);
            CheckWallet();
        }
        Player.Look("last-film", 4);
        // The wheel's cross and buttons change after the last film, so the last button that can be
        // touched at this moment is taken.
        Press(wheel.GetComponentsInChildren<Button>().Last(Traveller.CanTouch));
        Player.Await("the spent coin goes", () => !Manager.OceanLobby.BannerUiComponent.rewardCoin.ActiveSelf, Patience);
        AwaitSea();
    }

    /// <summary>
    /// Enters a picture in the contest, once as a first entry and once in place of an earlier one.
    /// The second time the picture is also zoomed and moved, and a warning has to be confirmed.
    /// </summary>
    void EnterPicture(bool isSecond)
    {
        SocialPopup contest = Open<SocialPopup>("CONTEST");
        TakePicture(contest);
        if (isSecond)
        {
            Frame(contest.capture.seaImage.RectTransform);
            Press("NO TITLE");
            Player.Look("replace", 0.8);
            // Closing the warning must cancel the entry and leave the form usable. The next press
            // calls the warning up again, and this time it gets its OK.
            PressCross<WarningPopup>();
            Press("NO TITLE");
        }
        WhileDrawn(() => Press(isSecond ? "OK" : "SUBMIT"));
        AwaitClosed<SocialPopup>();
        AwaitSea();
    }

    /// <summary>
    /// Zooms with the wheel and drags with a finger, then checks both on the picture's own
    /// transform.
    /// </summary>
    void Frame(RectTransform shot)
    {
        // The position is noted before zoom and drag, so the check at the end measures the whole
        // shift.
        Vector2 from = Screen.Size / 2, before = shot.AnchoredPosition;
        Input.MoveMouse(from);
        for (int i = 0; i < 6; i++)
        {
            Input.TurnWheel(1);
            Player.Pass(0.1);
        }
        Player.Check("the wheel has zoomed the picture", true, shot.LocalScale.X > 1.1f);
        Input.SetFinger(Finger, true, from);
        // Ten steps of 10 pixels with a pause before each, so that the drag is seen as a movement
        // over several frames and not as one jump.
        for (int i = 1; i <= 10; i++)
        {
            Player.Pass(0.05);
            Input.MoveFinger(Finger, from + new Vector2(10 * i, 0));
        }
        Player.Pass(0.1);
        Input.SetFinger(Finger, false, from + new Vector2(100, 0));
        Player.Look("framed", 0.2);
        // Half of the finger's 100 pixels is enough; the exact shift isn't asked for.
        Player.Check("the picture has followed the finger", true, shot.AnchoredPosition.X - before.X > 50);
    }

    void LeafThroughFish()
    {
        PopupSystem.Instance.Open<FishNaviagtorPopup>(Keltro.Net.Address.CDN_ASSETBUNDLES, "popup_fishnavigator", "FishNavigatorPopup")!.OnInitialize(popup => popup.Open(SeaItemType.f));
        FishNaviagtorPopup navigator = AwaitPopup<FishNaviagtorPopup>();
        Press(navigator.leftButton);
        // Going left from the first fish wraps round to the last row of the table.
        Player.Check("the fish before the first", $"{FishTable.Rows[^1].Id}", navigator.idText.Content);
        Player.Press("the others", navigator.toggles[^1], Patience);
        Player.Check("the first of the others", "67", navigator.idText.Content);
        Player.Look("navigator", 1.2);
        PressCross<FishNaviagtorPopup>();
    }

    void CoverSea()
    {
        SeaLoadingView cover = SceneObject.FindFirst<SeaLoadingView>()!;
        Sea2D? loaded = null;
        cover.Load(1, sea => loaded = sea);
        Player.Look("cover", 0.4);
        // Both must hold: the callback has delivered the very sea that the view shows, and the
        // cover's content is switched off.
        Player.Await("the cover hands over the sea and goes", () => loaded == Manager.OceanView.Sea && !cover.content.SceneObject.ActiveSelf, Patience);
    }

    /// <summary>Without their thumbnails, the seas are like those of a later version.</summary>
    void MeetUnknownSeas()
    {
        SeaThumbnailSystem.Instance.Unload(false);
        StoryMapPopup map = Open<StoryMapPopup>("MAP");
        Player.Check("the first unknown sea", StoryMapPopupListItem.State.Update, map.FindItem(1)!.GetState());
        Player.Check("the way to an update", true, Player.CanPress("UPDATE"));
        PressCross<StoryMapPopup>();
    }

    void WinFish()
    {
        // Takes five fish out of the full sea, so that those won at the machine find a place.
        ChangeOnServer(books => books.Seas.At(1).Life.Change(Small, -RoomForWinnings));
        Enter(Slot);
        // One point short of the next level. If the level began at 1000 and takes 500, this is
        // 1499, and the next spin that earns any experience completes it.
        ChangeOnServer(books => books.Experience = books.LevelBegan + LevelTable.At(books.Level).Experience - 1);
        PressSpin(0);
        AwaitEnd("the level is celebrated");
        Player.Check("a fish was won", true, ReadOnServer(books => books.Seas.Catch.Total) > 0);
        SpinUntilFishComes();
        GoHome();
        GoToSea();
        AwaitPopup<SeaStoryCollectionPopup>();
        // Both counts are taken before the fish are let in. The growth in the books and the growth
        // in the water are compared afterwards, which leaves out whatever swam there already.
        long fish = Ocean.CurrentFishCount, inWater = CountInWater();
        Press("LET THEM IN");
        AwaitSea();
        CheckSea();
        Player.Check("new fish have come", true, Ocean.CurrentFishCount > fish);
        Player.Check("those that have swum in", Ocean.CurrentFishCount - fish, CountInWater() - inWater);
    }

    static long CountInWater() => Manager.OceanView.FlockRoot.Flocks.Sum(flock => flock.ActiveAgentCount);

    /// <summary>
    /// Spins until a fish arrives that doesn't come with a new level. The loop has no condition of
    /// its own; the check at its head carries the limit of 900 spins.
    /// </summary>
    void SpinUntilFishComes()
    {
        const int MostSpins = 900;
        for (int spins = 0; ; spins++)
        {
            Player.Check("a fish has come by chance", true, spins < MostSpins);
            (int fish, long level) = ReadOnServer(books => (books.Seas.Catch.Total, books.Level));
            PressSpin(0);
            Player.Pass(0.2);
            // Asked right after the spin, while the reels still turn. An unchanged level rules out
            // the fish that a new level brings, so a spin that gives both doesn't count.
            bool comes = ReadOnServer(books => books.Seas.Catch.Total > fish && books.Level == level);
            if (comes)
            {
                AwaitAsPlayer("the fish is shown", () => SceneObject.FindAll<Keltro.Game.RandomBonusView>().Any(view => view.animator.IsActiveAndEnabled), Patience);
                Player.Look("a fish by chance", 0.6);
            }
            // The spin is seen to its end before the method returns, so the machine is free when
            // the caller goes home.
            AwaitEnd("the spin ends");
            if (comes)
                return;
        }
    }

    /// <summary>
    /// Builds a sea view outside the aquarium's own scene from borrowed parts, and waits until it
    /// is as full as the player's sea.
    /// </summary>
    void ShowSeaAlone()
    {
        GoToLobby();
        Ocean2D alone = Template.World<Ocean2D>("sea alone");
        OceanView parts = alone.Aquarium();
        alone.flockRoot = parts.flockRoot;
        alone.oceanCamera = (Ocean2DCamera)parts.oceanCamera;
        alone.oceanBgCamera = parts.oceanBgCamera;
        alone.seaRoot = parts.seaRoot;
        Sea2D? sea = null;
        SeaSystem.Instance.LoadSea(1, loaded => sea = loaded, null);
        Player.Await("the sea's bundle", () => sea is not null, LoadingTime);
        // Copied once the parts are assigned, so the copy starts out with its flock root, cameras
        // and sea root. From here on the variable means the copy.
        alone = alone.CopyObject();
        // With false the sea keeps its local position and scale under the new parent.
        sea!.Transform.SetParent(alone.seaRoot, false);
        Player.Await("the sea that stands alone has its fish", () => alone.flockRoot.Flocks.Sum(flock => flock.ActiveAgentCount) >= Ocean.CurrentFishCount, LoadingTime);
    }

    /// <summary>
    /// Spends the pearls down until a fish can't be paid for. The popup that follows leads to the
    /// slots, so this ends in the lobby and not at the sea.
    /// </summary>
    void RunShortOfPearls()
    {
        Open<FishStorePopup>("STORE");
        // The fish that are won next are news all the same.
        OpenFish(FishTable.Free);
        Buy(1);
        PressStoreCross();
        OpenFish(Small);
        Buy(1);
        AwaitPopup<NeedMorePopup>();
        Player.Look("need-more", 0.8);
        Press("PLAY SLOTS");
        AwaitLobby();
        CheckWallet();
    }

    void ShopAgain()
    {
        Open<FishStorePopup>("STORE");
        Player.Look("store-again");
        PressStoreCross();
        AwaitSea();
        CheckSea();
    }
}
