/*
 * Builds the page that shows one fish, either for sale or just to look at. Add lays out the
 * model's stage on the left and calls Status for the panel on the right; if the page sells,
 * AddBuying then adds the button, the tooltip and the thanks. The texts are made blank or with
 * sample figures and handed to fields of the page and its status view, which fill them later.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Popup;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>The page of one fish: its model in a spot of light, and its figures to the right.</summary>
static class FishPages
{
    /// <summary>
    /// The stage leaves StatusRoom free on the right. The panel is 50 narrower than that, which
    /// remains as a margin at the edge.
    /// </summary>
    const float StatusWidth = 380, StatusRoom = 430;

    public static FishDetailPage Add(Component parent, bool sells)
    {
        FishDetailPage page = parent.Box(FishStorePopup.DetailName).Filling().Add<FishDetailPage>();
        RectTransform view = page.defaultView = page.Box("view").Filling(0, 0, StatusRoom, 0);
        RectTransform turner = page.itemRotatorTransform = view.Child<TouchCatcher>("turner").At(0, -20, 700, 380).RectTransform;
        turner.Rays(SeaParts.Aqua.WithAlpha(0.22f), 680);
        turner.Glow(SeaParts.Aqua.WithAlpha(0.5f), 640);
        // The outer box bobs and the inner one holds the fish, so the floating doesn't disturb a
        // place or scale set on the root.
        page.fishRoot = turner.Box("float").Floating(9).Box("fish");
        page.fishRoot.LocalScale = new Vector3(1.35f);
        page.itemRotator = turner.Add<UIDragRotator>();
        page.itemRotator.relativeTo = UIDragRotator.Space.World;
        page.itemRotator.revealRotation = new Vector3(0, 20, 0);
        page.titleText = view.Title("", 52).At(0, 205, 640, 64);
        RotationIndicator hint = view.Box("hint").At(0, -185).Add<RotationIndicator>();
        hint.uiDragRotator = page.itemRotator;
        hint.images = [hint.Picture(Art.Sign("back")).At(-80, 0), hint.Picture(Art.Icon("backhand-index-pointing-up", 80)).Swaying(16, 1.2f), hint.Picture(Art.Sign("next")).At(80, 0)];

        page.shareButton = view.RoundButton("share", Tone.Blue, 64).Pinned(Side.Left, 36, -10);
        page.storyView = page.FishStory(900, 210);
        page.storyView.openButton = view.RoundButton("info", Tone.Teal, 64).Pinned(Side.Left, 36, 70);
        page.storyView.openButtonSFX = page.Sound(Sounds.Flip);
        RectTransform status = page.statusView = page.Box("status", StatusWidth, 460).Pinned(Side.Right);
        // With the pivot on its left edge, the panel's position below says where it begins,
        // exactly where the stage ends.
        status.Pivot = new Vector2(0, 0.5f);
        status.At(-StatusRoom, -50);
        page.status = Status(status, sells);
        if (sells)
            AddBuying(page, status);
        // Records these three parts as visible in their original state, for the snapshot to go
        // back to.
        page.Add<ObjectVisibleSnapshot>().snapshots = [.. ((Component[])[page.shareButton, page.storyView.openButton, status])
    .Select(part => new VisibleSnapshot { target = part.SceneObject, originState = SlotGame.VisibleState.On })];
        return page;
    }

    static FishStatusView Status(RectTransform panel, bool sells)
    {
        FishStatusView status = panel.Add<FishStatusView>();
        // Without a sale the pane ends 100 higher, as there is no buy button to stand on it.
        panel.Picture(SeaParts.Pane(Tone.Deep)).Filling(0, sells ? 0 : 100, 0, 0);
        panel.Label("STORY POINTS", 22).Tinted(SeaParts.Aqua).At(0, 196);
        status.happinessText = panel.Value(SeaParts.Heart, 44, "+888").At(0, 148);
        // Runs once for each of the two boards. The swimmer's has only words and returns early, so
        // both count texts come from the fish board.
        status.countVisibleToggle = panel.Choice([FishStatusView.FishBoard, FishStatusView.SwimmerBoard], (board, name) =>
        {
            board.At(0, 52).Picture(Art.Well(), 330, 104);
            if (name == FishStatusView.SwimmerBoard)
            {
                board.Title("UNIQUE SWIMMER", 30).At(0, 18);
                board.Small("Only one lives in each sea.", 20).At(0, -20, 300, 30);
                return;
            }
            status.seaCountText = Count(board, "IN THIS SEA", -80);
            status.totalCountText = Count(board, "IN TOTAL", 80);
        });
        panel.Label("PRICE", 22).Tinted(SeaParts.Aqua).At(0, -30);
        HorizontalLayout prices = panel.Row(8).At(0, -76);
        status.coinText = prices.Value(Art.Coin(), 34);
        status.ticketText = prices.Value(Art.Ticket(), 34, "88");
        status.pearlText = prices.Value(Art.Pearl(), 34);
        // Shares its place with the row of prices, so only one of the two should be visible at a
        // time.
        status.freeView = panel.Title("FREE!", 44).At(0, -76).Breathing().SceneObject;
        return status;
    }

    static Text Count(RectTransform board, string words, float x)
    {
        board.Small(words, 18).At(x, 27, 150, 28);
        return board.Number("", 42).At(x, -14, 120, 52);
    }

    /// <summary>
    /// Must run after Status has been assigned to the page, because the flying hearts start from
    /// its happiness text.
    /// </summary>
    static void AddBuying(FishDetailPage page, RectTransform status)
    {
        page.buyButton = status.Button("BUY", Tone.Green, 280).At(0, -166);
        // Covers the same spot as the buy button and is hidden until buying isn't possible, when
        // it takes the taps in its place.
        page.buyDisabledButton = status.TouchArea("why not").At(0, -166, 280, 76).Hidden();
        page.msgTooltip = status.Tooltip(StatusWidth - 10, 116).At(0, -56);
        page.happyIconSource = page.status!.happinessText.RectTransform;
        // Half of StatusRoom to the left of the middle is the centre of the stage, not of the
        // page.
        page.happyIconTarget = page.Box("story bar").Pinned(Side.Bottom, -StatusRoom / 2, 50);
        page.buySound = page.Sound(Sounds.Collect);
        page.clickSound = page.Sound(Sounds.Error);
        PurchaseComplete word = page.purchaseCompleteRef = page.Box("bought").Hidden().Add<PurchaseComplete>();
        word.canvasGroup = word.GetComponent<CanvasGroup>()!;
        word.Sparkles(420, 220, 40);
        word.Title("WELCOME ABOARD!", 46).At(0, -150);
    }
}
