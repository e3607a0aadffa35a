/*
 * Builds the lobby's menus along the bottom, left and right edges and stores the pieces in the
 * OceanLobby that runs them. The constructor does all the work: it sets the lobby and the safe
 * area, adds the three sides, then registers each side in the menu list. The Store, Stock and Map
 * buttons stay available as properties, which Guide uses for its highlights. The toggle made on
 * the left also carries the count of news from the badges at the bottom.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.Transition;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The three sides of the aquarium's menus.</summary>
sealed class OceanMenus
{
    /// <summary>
    /// Buttons at the bottom stand at 335, 453 and 571 on both sides of the centre, which leaves
    /// the middle free for the story bar.
    /// </summary>
    const float Row = 70, Step = 118, Nearest = 335;

    readonly RectTransform safe;

    /// <summary>
    /// Lobby and safe have to be set before the Add methods run, because those read them instead of
    /// taking them as parameters.
    /// </summary>
    public OceanMenus(OceanLobby lobby, RectTransform screen, RectTransform front)
    {
        Lobby = lobby;
        lobby.canvas = screen.GetComponent<Canvas>()!;
        safe = LobbyScenes.SafeArea(screen, "safe area");
        // AddLeft also gives out the view toggle, which AddCounter needs further down once the
        // badges exist.
        RectTransform left = AddLeft(out Toggle view), right = AddBanners(), bottom = safe.Box("bottom").Pinned(Side.Bottom);
        Store = lobby.storeButton = bottom.OrbButton(SeaParts.Fish(2), "STORE").At(-Nearest, Row).Click(lobby.OpenFishStore, FishStorePopupTabIndex.None);
        Stock = bottom.OrbButton(Art.Icon("amphora"), "MY FISH").At(-Nearest - Step, Row).Click(lobby.OpenInventory);
        AddCounter(view, AddMark(Store, Keltro.Lobby.Badge.FlagType.AppearNewFish), AddMark(Stock, Keltro.Lobby.Badge.FlagType.GetNewFish));
        AddWaysOut(bottom);
        Map = bottom.OrbButton(Art.Icon("world-map"), "MAP").At(Nearest + Step, Row).Click(lobby.OpenStoryMap);
        bottom.OrbButton(Art.Icon("trophy"), "CONTEST").At(Nearest + 2 * Step, Row).Click(lobby.OpenSocial);
        lobby.oceanButtonPos = Map.SceneObject;
        lobby.feedView = CareViews.Feeding(lobby, bottom.Box("feeding").At(Nearest, Row), front);
        // Taken from the feeding view, so it can only be set after the line above.
        lobby.itemGainTransform = lobby.feedView.itemGainTransform;
        lobby.seaStoryHUD = StoryBars.Add(bottom).At(0, Row - 8);
        // The growing delays bring the sides in one after another: bottom at once, left after 0.08
        // and right after 0.16.
        lobby.menuList = [Menu(bottom, OceanLobby.MenuPosition.Bottom, 0), Menu(left, OceanLobby.MenuPosition.Left, 0.08f), Menu(right, OceanLobby.MenuPosition.Right, 0.16f)];
    }

    public OceanLobby Lobby { get; }

    public Button Store { get; }

    public Button Stock { get; }

    public Button Map { get; }

    /// <summary>The menus stay awake while they are away: their counters and bars go on.</summary>
    static OceanLobby.MenuInfo Menu(Component menu, OceanLobby.MenuPosition side, float delay) =>
        new() { menuObject = menu.SceneObject, menuPosition = side, showDelay = delay, autoActivateObject = false, hideDistance = 260 };

    /// <summary>
    /// CountBadge returns the number's text, while the whole mark is its parent. That parent starts
    /// hidden and is what the badge gets as its flag object.
    /// </summary>
    static Keltro.Lobby.Badge AddMark(Button button, Keltro.Lobby.Badge.FlagType news)
    {
        Keltro.Lobby.Badge badge = button.Add<Keltro.Lobby.Badge>();
        badge.flagType = news;
        badge.countText = button.CountBadge(38, 38);
        badge.flagObejct = badge.countText.Transform.Parent!.Hidden().SceneObject;
        return badge;
    }

    /// <summary>While the menus are away, the button that brings them back tells how many of them have news.</summary>
    static void AddCounter(Toggle view, params List<Keltro.Lobby.Badge> badges)
    {
        BadgeCounter counter = view.Child<BadgeCounter>("news").Hidden();
        counter.badges = badges;
        counter.countText = counter.CountBadge(22, 22);
        counter.root = counter.countText.Transform.Parent!.SceneObject;
        // The toggle's new value goes straight to SetActive, so the counter is shown while the
        // toggle is on. It starts hidden.
        view.changed.BindValue(counter.SceneObject, nameof(SceneObject.SetActive));
    }

    /// <summary>
    /// Two ways out share one spot at -571: the lobby button and a small slot card that leads back
    /// to the machine. Both are handed to the lobby as scene objects, and both at once would cover
    /// each other.
    /// </summary>
    void AddWaysOut(RectTransform bottom)
    {
        const float X = -Nearest - 2 * Step;
        Lobby.gameButton = bottom.OrbButton(Art.Icon("slot-machine"), "LOBBY").At(X, Row).Click(Lobby.OpenGame).SceneObject;
        BackToSlotButton back = bottom.Box("back to the machine").At(X, Row).Add<BackToSlotButton>();
        back.slotCard = SlotCards.Add(back).At(0, 34).Scaled(0.4f);
        foreach (Component panel in (Component[])[back.slotCard.jackpotPanel!, back.slotCard.tagPanel!, back.slotCard.lockPanel!])
            panel.Hidden();
        // Cleared only after the loop above has hidden the panel, since the loop still reads this
        // field.
        back.slotCard.jackpotPanel = null;
        back.TouchArea("play").At(0, 14, 112, 150).Click(back.Play).NamePlate("BACK").At(0, -62);
        Lobby.backToSlotButton = back.SceneObject;
    }

    RectTransform AddLeft(out Toggle view)
    {
        const float Size = 56, Gap = 64;
        RectTransform side = safe.Box("left").Pinned(Side.Left, 44, 120);
        Image eye = side.Picture(Art.RoundButton(Tone.Blue, "search", Size), "view").At(0, Gap);
        // A picture needs this to receive touches, and the toggle on it would not react without
        // them.
        eye.HitTarget = true;
        view = eye.Add<Toggle>();
        view.transition = ControlTransition.None;
        view.checkmark = eye.Picture(Art.RoundButton(Tone.Gold, "menu", Size));
        eye.Add<ScaleBounce>().startValue = new Vector3(0.9f);
        view.changed.Bind(eye.Sound(Sounds.Whoosh), nameof(SoundPlayer.Play));
        // From top to bottom the column stands at 64, 0, -64 and -128. The home button at the end
        // is not among the items, so LeftUI is not given it.
        side.Add<LeftUI>().items =
        [
            eye.Add<LeftViewToggle>(),
            side.RoundButton("camera", Tone.Blue, Size).Add<LeftShareButton>(),
            side.RoundButton("help", Tone.Blue, Size).At(0, -Gap).Add<LeftSeaStoryInfoButton>(),
        ];
        side.RoundButton("home", Tone.Blue, Size).At(0, -2 * Gap).Click(Lobby.OpenGame);
        return side;
    }

    RectTransform AddBanners()
    {
        RectTransform side = safe.Box("right").Pinned(Side.Right, -84, 150);
        LobbyBannerUI banners = side.Add<LobbyBannerUI>();
        // The lobby gets the whole column, while banners.root is only the box for the story
        // banner.
        Lobby.bannerUI = side;
        banners.root = side.Box("story banner").At(0, -125);
        // The outer box is switched on and off and carries the animator; the inner body is what
        // the clips scale, so the two don't interfere.
        RectTransform coin = side.Box("film").Hidden(), body = coin.Box("body");
        body.Glow(SeaParts.Sunlight, 190).Twinkling();
        banners.rewardCoin = coin.SceneObject;
        banners.rewardCoinButton = body.OrbButton(Art.Coin(96), "FREE COINS");
        // The closing clip takes its name from LobbyBannerUI's own constant, whereas the opening
        // name is written out here and must be kept as it is for whatever plays it.
        banners.rewardCoinAnimator = coin.Animate(
            new Clip("Reward_Open", 0.5f).Scale(body, 0, 1, Ease.OutBack), new Clip(LobbyBannerUI.CoinClosing).Scale(body, 1, 0, Ease.InBack));
        return side;
    }
}
