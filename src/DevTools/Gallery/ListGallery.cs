/*
 * Builds a screen whose lists, numbers, gauge and coins are handed to a ListShow component. The
 * Add methods return a part for Build to store in the show, or write into the show themselves. Two
 * cameras share the screen: one draws the page, the other lays the purse and the coins over it.
 * Layers are given out last, because SetLayer reaches only objects that already exist. Rows, news
 * pages and the coin are made once as patterns and switched off.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro.Effect;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame.UI;
using static InterfaceGallery;

/// <summary>Lists, counting numbers, coins on their way between two canvases, and popups: a screen that plays by itself.</summary>
static class ListGallery
{
    /// <summary>What lies above the rest has a camera of its own.</summary>
    const int TopLayer = 6;

    public static SceneObject Build()
    {
        SceneObject root = SceneObject.Blueprint("list gallery");
        // Made before the parts, since AddTreasure and AddPurse fill its fields and bind buttons
        // to it.
        ListShow show = root.AddComponent<ListShow>();
        Transform page = AddCanvas(root, "canvas", 0), top = AddCanvas(root, "top", TopLayer);
        Image sea = AddImage(page, GalleryArt.Sea, 0, 0, 0, 0);
        AspectFitter fill = sea.SceneObject.AddComponent<AspectFitter>();
        (fill.mode, fill.ratio) = (AspectMode.EnvelopeParent, 16 / 9f);

        show.friends = AddFriends(AddPanel(page, "10,000 friends", -425, -36, 380, 620));
        show.news = AddNews(AddPanel(page, "News", 15, 118, 460, 312));
        show.jackpots = AddJackpots(AddPanel(page, "Jackpots", 15, -196, 460, 300));
        Transform treasure = AddPanel(page, "Treasure", 440, -36, 350, 620);
        AddTreasure(treasure, show);
        show.road = AddRoad(Place(treasure, "road", 0, -244, 280, 80));
        AddPurse(top, show);
        // The coins hang on the root and are drawn by a SpriteRenderer, outside both canvases.
        // Only their layer brings them before the top camera.
        show.coins = AddCoins(root);
        // Must stay after everything that is added to top; a later child would keep its own layer
        // and be missed by the top camera.
        SetLayer(top, TopLayer);
        SetLayer(show.coins.Transform, TopLayer);
        return root;
    }

    /// <summary>
    /// Gives each canvas a camera of its own. The layer also serves as the depth, so the top camera
    /// at 6 draws after the page camera at 0.
    /// </summary>
    static Transform AddCanvas(SceneObject root, string name, int layer)
    {
        Camera camera = new SceneObject($"{name} camera", root.Transform).AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        // The page camera sees all layers but TopLayer and the popup layer, which would otherwise
        // be drawn twice or under the page. The top camera sees one layer: 1 << 6 is 64. It clears
        // nothing, so the page stays visible beneath it.
        camera.Mask = layer == 0 ? ~(1 << TopLayer | 1 << ListShow.PopupLayer) : 1 << layer;
        (camera.Depth, camera.Clear) = (layer, layer == 0 ? CameraClear.Color : CameraClear.Nothing);
        Canvas canvas = new SceneObject(name, root.Transform, true).AddComponent<Canvas>();
        canvas.camera = camera;
        canvas.SceneObject.AddComponent<HitTester>();
        canvas.SceneObject.AddComponent<CanvasScaler>().matchMode = CanvasMatchMode.Expand;
        return canvas.Transform;
    }

    /// <summary>
    /// Goes down through all the children, since a layer set on a parent alone would leave them
    /// where they were.
    /// </summary>
    static void SetLayer(Transform transform, int layer)
    {
        transform.SceneObject.Layer = layer;
        foreach (Transform child in transform.Children)
            SetLayer(child, layer);
    }

    static RecyclerListView AddFriends(Transform panel)
    {
        RectTransform frame = AddImage(panel, GalleryArt.Slot, 0, 6, 340, 470, ImageType.Sliced).RectTransform;
        // The list lies 6 inside the frame, and ClipRect cuts off rows that stand partly outside.
        RectTransform window = Place(frame, "list", 0, 0, 0, 0).Stretch(6, 6, 6, 6);
        window.SceneObject.AddComponent<ClipRect>();
        RecyclerListView list = window.SceneObject.AddComponent<RecyclerListView>();
        (list.direction, list.space, list.margin) = (BaseListView.Direction.Vertical, 8, new BaseListView.Margin(8, 8, 0, 0));

        // A pattern for the rows, which FriendList receives as its template. It is 312 wide, which
        // leaves 8 on either side in the window of 328. The texts start empty; FriendRow holds
        // them so that they can be filled for each friend.
        Image row = AddImage(panel, GalleryArt.Slot, 0, 0, 312, 66, ImageType.Sliced);
        FriendRow friend = row.SceneObject.AddComponent<FriendRow>();
        friend.portrait = AddImage(row.Transform, GalleryArt.Fish, -118, 0, 58, 38);
        friend.friendName = AddText(row.Transform, "", -10, 12, 150, 28, 22, "#ffffff", TextAlign.MiddleLeft);
        (friend.friendName.Wrap, friend.friendName.Fit) = (false, true);
        friend.level = AddText(row.Transform, "", -10, -14, 150, 24, 16, "#a9dcff", TextAlign.MiddleLeft);
        friend.coins = AddText(row.Transform, "", 92, 0, 90, 30, 20, "#ffe27a", TextAlign.MiddleRight);
        // Switched off so that the pattern itself does not show on the panel.
        row.SceneObject.SetActive(false);
        FriendList provider = window.SceneObject.AddComponent<FriendList>();
        (provider.list, provider.template) = (list, row.RectTransform);

        ListViewControlPanel buttons = panel.SceneObject.AddComponent<ListViewControlPanel>();
        (buttons.target, buttons.autoPageCount, buttons.defaultMoveDuration) = (list, true, 0.5f);
        (string Words, ButtonBehaviour Behaviour)[] ways = [("First", ButtonBehaviour.First), ("Back", ButtonBehaviour.Prev), ("Next", ButtonBehaviour.Next), ("Last", ButtonBehaviour.Last)];
        // The buttons stand at -129, -43, 43 and 129, and each gets its behaviour from the same
        // entry as its words.
        for (int i = 0; i < ways.Length; i++)
        {
            Button button = AddButton(panel, ways[i].Words, i * 86 - 129, -264, 84, GalleryArt.TealPill);
            // AddButton has just put a text under the face, so the search finds one. The words
            // have only 54 of the 84, too little to risk a line break.
            button.GetComponentInChildren<Text>()!.Wrap = false;
            buttons.buttonInfoList.Add(new ButtonInfo { button = button, behaviour = ways[i].Behaviour, disableType = ButtonDisableType.Noninteractive });
        }
        return list;
    }

    static ListView AddNews(Transform panel)
    {
        // The window is as large as a page, 420 by 226, so one page fills it exactly; change both
        // together.
        RectTransform window = Place(panel, "news", 0, -14, 420, 226);
        window.SceneObject.AddComponent<ClipRect>();
        ListView list = window.SceneObject.AddComponent<ListView>();
        (list.movement, list.bounce) = (BaseListView.Movement.Page, BaseListView.Bounce.Infinity);
        (string Words, Sprite Picture, string Color)[] pages = [("Pearl hunt", GalleryArt.Gem, "#c04aff"), ("Double coins", GalleryArt.Coin, "#ff9a2a"), ("New friends", GalleryArt.BlueFish, "#2ff0d0")];
        NewsPages holder = window.SceneObject.AddComponent<NewsPages>();
        // Each page is built on the panel, switched off and kept in the holder, in the order of
        // the array. The list itself is not given any page here.
        foreach ((string words, Sprite picture, string color) in pages)
        {
            Image page = AddImage(panel, GalleryArt.Panel, 0, 0, 420, 226, ImageType.Sliced);
            AddImage(page.Transform, GalleryArt.Glow, 0, 10, 400, 210).Color = Color.Hex(color);
            AddImage(page.Transform, GalleryArt.Glow, 0, 22, 200, 200).Color = Color.White.WithAlpha(0.45f);
            AddImage(page.Transform, picture, 0, 24, 130, 130).PreserveAspect = true;
            AddTitle(page.Transform, words, 0, -74, 34);
            page.SceneObject.SetActive(false);
            holder.pages.Add(page.RectTransform);
        }
        return list;
    }

    /// <summary>
    /// Returns the numbers from Grand down to Mini; whoever fills them must keep to that order.
    /// </summary>
    static List<Text> AddJackpots(Transform panel)
    {
        List<Text> numbers = [];
        (string Name, string Color)[] ranks = [("Grand", "#ff5a7a"), ("Major", "#c07aff"), ("Minor", "#4fb4ff"), ("Mini", "#4fe0a0")];
        for (int i = 0; i < ranks.Length; i++)
        {
            // The rows stand at 66, 10, -46 and -102, which leaves 6 between rows of 50.
            Transform row = AddImage(panel, GalleryArt.Slot, 0, 66 - i * 56, 412, 50, ImageType.Sliced).Transform;
            AddText(row, ranks[i].Name, -138, 0, 110, 40, 24, ranks[i].Color, TextAlign.MiddleLeft);
            // Right alignment, even digits and no wrapping keep the number steady while it counts.
            // The width is cut from 900 to 270 to fit the row, as alignment works against the edge
            // of the rectangle.
            Text number = AddTitle(row, "0", 56, 0, 30);
            (number.Align, number.Wrap, number.Style.evenDigits) = (TextAlign.MiddleRight, false, true);
            number.RectTransform.SetWidth(270);
            numbers.Add(number);
        }
        return numbers;
    }

    /// <summary>
    /// Stacks glow, dark ring and filled ring around one centre, so the dark ring shows through as
    /// the part not yet filled. Writes the gauge and the gem into the show.
    /// </summary>
    static void AddTreasure(Transform panel, ListShow show)
    {
        AddImage(panel, GalleryArt.Glow, 0, 110, 330, 330).Color = Color.Hex("#8fe8ff80");
        AddImage(panel, GalleryArt.Ring, 0, 110, 230, 230).Color = Color.Hex("#0a3f94");
        Image ring = AddImage(panel, GalleryArt.Ring, 0, 110, 230, 230, ImageType.Filled);
        (ring.FillMethod, ring.FillOrigin, ring.FillAmount) = (FillMethod.Radial360, 2, 0.2f);
        RadialGauge gauge = ring.SceneObject.AddComponent<RadialGauge>();
        (gauge.gaugeImage, gauge.gaugeDuration, gauge.gaugeEase) = (ring, 0.6f, Ease.OutCubic);
        // An empty holder in the middle of the ring, with the star 108 above it. Turning the
        // holder carries the star around the rim, whose radius is 115.
        gauge.endEffect = Place(ring.Transform, "end", 0, 0, 10, 10);
        AddImage(gauge.endEffect, GalleryArt.Star, 0, 108, 40, 40);
        show.gauge = gauge;
        Image gem = AddImage(panel, GalleryArt.Gem, 0, 110, 120, 108);
        gem.SceneObject.AddComponent<Sway>().way = new Vector3(0, 6, 0);
        show.source = gem.RectTransform;
        Button collect = AddButton(panel, "Collect", 0, -70, 220, GalleryArt.Pill), popups = AddButton(panel, "Surprise", 0, -136, 220, GalleryArt.TealPill);
        // Bound by method name; nameof makes the compiler catch a renamed method.
        collect.clicked.Bind(show, nameof(ListShow.Collect));
        popups.clicked.Bind(show, nameof(ListShow.OpenPopups));
    }

    static UIRoad AddRoad(RectTransform holder)
    {
        // Made before the stars so that the lines run beneath them.
        RectTransform lines = Place(holder, "lines", 0, 0, 10, 10);
        UIRoad road = lines.SceneObject.AddComponent<UIRoad>();
        (road.generalWidth, road.generalColor) = (14, new Gradient(Color.Hex("#ffe27a"), Color.Hex("#ff9a2a")));
        for (int i = 0; i < 5; i++)
        {
            // The stars zigzag from -128 to 128 in steps of 64, at -20 and 20 in turn.
            float x = i * 64 - 128, y = i % 2 * 40 - 20;
            UIRoad.RoadInfo info = new() { node = AddImage(holder, GalleryArt.Star, x, y, 38, 38).Transform };
            // The first star has nothing before it and so gets no line. A line belongs to the star
            // at its end.
            if (i > 0)
            {
                info.line = Place(lines, "line", 0, 0, 10, 10).SceneObject.AddComponent<UILine>();
                // The two middle points bend the line: it leaves 18 beyond the last star and
                // arrives 18 before this one, near the height of each. For the second star, at
                // (-64, 20), they are (-110, -18) and (-82, 18). The outer points are given only
                // their width.
                info.line.SetPoints(new LinePoint(default, 14), new LinePoint(new Vector3(x - 46, -y * 0.9f, 0), 14), new LinePoint(new Vector3(x - 18, y * 0.9f, 0), 14), new LinePoint(default, 14));
            }
            road.roadList.Add(info);
        }
        return road;
    }

    static void AddPurse(Transform top, ListShow show)
    {
        Transform purse = AddImage(top, GalleryArt.Slot, 15, 318, 360, 60, ImageType.Sliced).Transform;
        show.purse = AddTitle(purse, "0", 14, 0, 34);
        (show.purse.Wrap, show.purse.Style.evenDigits) = (false, true);
        // The magnet sits on the number and has the coin as its target, to the left with a space
        // of 32. The show gets the same coin as purseIcon.
        Magnet magnet = show.purse.SceneObject.AddComponent<Magnet>();
        (magnet.direction, magnet.space) = (Magnet.Direction.Left, 32);
        magnet.target = AddImage(purse, GalleryArt.Coin, -130, 2, 52, 52).RectTransform;
        show.purseIcon = magnet.target;
    }

    static ItemGainEffect AddCoins(SceneObject root)
    {
        SceneObject holder = new("coins", root.Transform);
        ItemGainEffect coins = holder.AddComponent<ItemGainEffect>();
        // The coin is a pattern for the effect, kept under its holder so that SetLayer reaches it
        // too, and switched off below so that it does not lie on the screen.
        SceneObject coin = coins.refernceObject = new SceneObject("coin", holder.Transform);
        SpriteRenderer picture = coin.AddComponent<SpriteRenderer>();
        (picture.Sprite, picture.SortingOrder) = (GalleryArt.Coin, 10);
        coin.SetActive(false);
        // A coin starts at 0.75, swells to 1.1 at 0.4 of the curve and shrinks to 0.7 at the end.
        coins.sizeOverLifetime = new Curve(new CurveKey(0, 0.75f, 0, 0.8f), new CurveKey(0.4f, 1.1f), new CurveKey(1, 0.7f, -0.8f, 0));
        coins.autoRatation = ItemGainEffect.AutoRotationType.Zero;
        return coins;
    }
}
