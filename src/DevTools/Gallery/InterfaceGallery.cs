/*
 * Builds a scene of user interface samples and lends its small builders to the other galleries.
 * Build makes the camera, the canvas and the background, then fills the screen panel by panel.
 * Place lies under all the builders: AddImage and AddText call it, and AddTitle, AddPanel and
 * AddButton rest on those two. Each builder returns what it made, so the caller can change what
 * the builder set. AddAquarium hangs its objects on the scene root instead of the canvas and hands
 * its camera to AddPictures.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What user interfaces are made of: texts, controls, layouts, clips and masks.</summary>
static class InterfaceGallery
{
    public static SceneObject Build()
    {
        SceneObject root = SceneObject.Blueprint("interface gallery");
        Camera camera = new SceneObject("camera", root.Transform).AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        Canvas canvas = new SceneObject("canvas", root.Transform, true).AddComponent<Canvas>();
        canvas.camera = camera;
        canvas.SceneObject.AddComponent<HitTester>();
        CanvasScaler scaler = canvas.SceneObject.AddComponent<CanvasScaler>();
        scaler.matchMode = CanvasMatchMode.Expand;
        // The positions below are meant for 1000 by 700: the panels reach from -480 to 480 across
        // and down to -340, just inside the half sizes of 500 and 350. A panel placed further out
        // may be cut off.
        scaler.referenceSize = new Vector2(1000, 700);
        // The size is zero because the AspectFitter decides it: the picture keeps 16:9 and covers
        // the whole canvas, running over the edges where the shapes differ. It is added before the
        // panels so that it lies behind them.
        Image sea = AddImage(canvas.Transform, GalleryArt.Sea, 0, 0, 0, 0);
        AspectFitter fill = sea.SceneObject.AddComponent<AspectFitter>();
        (fill.mode, fill.ratio) = (AspectMode.EnvelopeParent, 16 / 9f);

        AddTitle(canvas.Transform, "Corals & Controls", 0, 306, 52);
        AddControls(AddPanel(canvas.Transform, "Controls", -330, 90, 300, 340));
        AddList(AddPanel(canvas.Transform, "Friends", 0, 90, 310, 340));
        AddPictures(AddPanel(canvas.Transform, "Pictures", 330, 90, 300, 340), AddAquarium(root));
        AddTexts(AddPanel(canvas.Transform, "Texts", -165, -225, 630, 230));
        AddFades(AddPanel(canvas.Transform, "Groups", 330, -225, 300, 230));
        return root;
    }

    /// <summary>
    /// The third argument of SceneObject asks for a RectTransform; without it the cast would throw.
    /// The position counts from the anchor, which stays at its default unless the caller changes it
    /// or calls Stretch.
    /// </summary>
    internal static RectTransform Place(Transform parent, string name, float x, float y, float width, float height)
    {
        RectTransform rect = (RectTransform)new SceneObject(name, parent, true).Transform;
        (rect.AnchoredPosition, rect.SizeDelta) = (new Vector2(x, y), new Vector2(width, height));
        return rect;
    }

    /// <summary>
    /// The object takes its name from the sprite, so a caller that needs a certain path must rename
    /// it. HitTarget is off to keep decoration from catching the pointer meant for a control;
    /// controls switch it on again. Callers pass a size of zero where Stretch or a fitter sets it
    /// afterwards.
    /// </summary>
    internal static Image AddImage(Transform parent, Sprite sprite, float x, float y, float width, float height, ImageType type = ImageType.Simple)
    {
        Image image = Place(parent, sprite.Name, x, y, width, height).SceneObject.AddComponent<Image>();
        (image.Sprite, image.Type, image.HitTarget) = (sprite, type, false);
        return image;
    }

    internal static Text AddText(Transform parent, string words, float x, float y, float width, float height, float size, string color = "#ffffff", TextAlign align = TextAlign.MiddleCenter)
    {
        Text text = Place(parent, "text", x, y, width, height).SceneObject.AddComponent<Text>();
        (text.Content, text.FontSize, text.Align, text.Color, text.HitTarget) = (words, size, align, Color.Hex(color), false);
        return text;
    }

    /// <summary>
    /// Outline, shadow and height grow with the font size: 52 gives an outline of 5.2 and a height
    /// of 72.8. The width is always 900, so a title that is aligned to a side or stands in a narrow
    /// place needs SetWidth afterwards.
    /// </summary>
    internal static Text AddTitle(Transform parent, string words, float x, float y, float size)
    {
        Text title = AddText(parent, words, x, y, 900, size * 1.4f, size);
        title.Style = new TextStyle
        {
            top = Color.Hex("#fffbe0"),
            bottom = Color.Hex("#ffc93c"),
            outline = Color.Hex("#0b2f78"),
            outlineWidth = size * 0.1f,
            shadow = Color.Hex("#041544a0"),
            shadowOffset = new Vector2(0, -size * 0.08f),
            shadowBlur = size * 0.08f,
        };
        return title;
    }

    /// <summary>
    /// The title sits 30 below the upper edge, at 140 for a height of 340. Children of the returned
    /// transform are placed from the middle of the panel, so they must leave that strip free.
    /// </summary>
    internal static Transform AddPanel(Transform parent, string name, float x, float y, float width, float height)
    {
        Transform panel = AddImage(parent, GalleryArt.Panel, x, y, width, height, ImageType.Sliced).Transform;
        AddTitle(panel, name, 0, height / 2 - 30, 24);
        return panel;
    }

    /// <summary>
    /// Only the face takes hits; the words on it do not, so they cannot get between the pointer and
    /// the button. The words have 30 less than the width: a button of 126 leaves them 96.
    /// </summary>
    internal static Button AddButton(Transform parent, string words, float x, float y, float width, Sprite look)
    {
        Image face = AddImage(parent, look, x, y, width, 56, ImageType.Sliced);
        face.HitTarget = true;
        AddText(face.Transform, words, 0, 3, width - 30, 40, 24, "#5a2400");
        Button button = face.SceneObject.AddComponent<Button>();
        button.targetGraphic = face;
        return button;
    }

    static void AddControls(Transform panel)
    {
        AddButton(panel, "Play", -66, 74, 126, GalleryArt.Pill);
        AddButton(panel, "Closed", 66, 74, 126, GalleryArt.TealPill).Interactable = false;
        ToggleGroup group = panel.SceneObject.AddComponent<ToggleGroup>();
        // The boxes stand at -84, 0 and 84, and the middle one starts switched on. The tuple
        // assigns from left to right, so a toggle has its group before IsOn is set.
        for (int i = 0; i < 3; i++)
        {
            Image box = AddImage(panel, GalleryArt.Slot, i * 84 - 84, 10, 48, 48, ImageType.Sliced);
            box.HitTarget = true;
            Toggle toggle = box.SceneObject.AddComponent<Toggle>();
            toggle.checkmark = AddImage(box.Transform, GalleryArt.Star, 0, 0, 36, 36);
            (toggle.targetGraphic, toggle.group, toggle.IsOn) = (box, group, i == 1);
        }
        Image track = AddImage(panel, GalleryArt.Slot, 0, -46, 240, 30, ImageType.Sliced);
        track.HitTarget = true;
        Slider slider = track.SceneObject.AddComponent<Slider>();
        // The size of zero is replaced by Stretch two lines on, which keeps the bar 2 inside the
        // track on each side.
        Image bar = AddImage(track.Transform, GalleryArt.TealPill, 0, 0, 0, 0, ImageType.Sliced);
        bar.PixelsPerUnitMultiplier = 2;
        slider.fill = bar.RectTransform.Stretch(2, 2, 2, 2);
        slider.handle = AddImage(track.Transform, GalleryArt.Coin, 0, 0, 40, 40).RectTransform;
        // Set after fill and handle, so that both are known when the value arrives.
        slider.Value = 0.6f;
        Image line = AddImage(panel, GalleryArt.Slot, 0, -108, 240, 48, ImageType.Sliced);
        line.HitTarget = true;
        TextField field = line.SceneObject.AddComponent<TextField>();
        field.targetGraphic = line;
        // The typed text and the placeholder share one place, size and alignment, so typing starts
        // just where the hint stood. 208 of the 240 leaves 16 free at either end.
        field.display = AddText(line.Transform, "", 0, 0, 208, 40, 22, "#ffffff", TextAlign.MiddleLeft);
        field.placeholder = AddText(line.Transform, "Your name", 0, 0, 208, 40, 22, "#8fc4ff", TextAlign.MiddleLeft);
    }

    /// <summary>
    /// Nests four layers: a back that takes the pointer, a window that clips, a content that grows,
    /// and the rows. ScrollView must be told which one is the window and which the content.
    /// </summary>
    static void AddList(Transform panel)
    {
        Image back = AddImage(panel, GalleryArt.Slot, 0, -20, 270, 258, ImageType.Sliced);
        // The rows are plain images without hits, so the back has to receive the dragging for the
        // whole list.
        back.HitTarget = true;
        ScrollView view = back.SceneObject.AddComponent<ScrollView>();
        RectTransform window = Place(back.Transform, "window", 0, 0, 0, 0).Stretch(6, 6, 6, 6);
        window.SceneObject.AddComponent<ClipRect>();
        // The anchors span the upper edge of the window and the pivot is at the top, so the
        // content is as wide as the window and grows downwards. Its height comes from the
        // ContentFitter: eight rows of 58, seven gaps of 8 and twice 8 of padding make 536, more
        // than the 246 of the window.
        RectTransform content = Place(window, "content", 0, 0, 0, 0);
        (content.AnchorMin, content.AnchorMax, content.Pivot, content.SizeDelta) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), Vector2.Zero);
        VerticalLayout column = content.SceneObject.AddComponent<VerticalLayout>();
        (column.spacing, column.padding, column.childAlign) = (8, new Vector4(8), TextAlign.UpperCenter);
        content.SceneObject.AddComponent<ContentFitter>().vertical = FitMode.Preferred;
        (view.viewport, view.content, view.horizontal) = (window, content, false);
        string[] names = ["Coralie", "Finn", "Marina", "Pearl", "Sandy", "Gil", "Nerissa", "Triton"];
        // The level is worked out from the place in the list, from 21 for the first row to 70 for
        // the last.
        for (int i = 0; i < names.Length; i++)
        {
            Transform row = AddImage(content, GalleryArt.Slot, 0, 0, 240, 58, ImageType.Sliced).Transform;
            AddPortrait(row, i % 2 == 0 ? GalleryArt.Fish : GalleryArt.BlueFish, -90, 0, 46);
            AddText(row, names[i], 8, 10, 130, 28, 20, "#ffffff", TextAlign.MiddleLeft);
            AddText(row, $"Level {(i + 3) * 7}", 8, -12, 130, 24, 15, "#a9dcff", TextAlign.MiddleLeft);
            AddImage(row, GalleryArt.Coin, 92, 0, 32, 32);
        }
    }

    /// <summary>A round hole with a picture behind it and a rim over its edge.</summary>
    internal static void AddPortrait(Transform parent, Sprite picture, float x, float y, float size)
    {
        // The picture is a child of the hole and gets cut by its mask; the ring is a sibling, so
        // it stays whole and covers the cut edge. The picture is wider than the hole on purpose:
        // for a size of 46 it is 55.2 wide and moved 5.52 to the right.
        Image hole = AddImage(parent, GalleryArt.Disc, x, y, size, size);
        hole.Color = Color.Hex("#2fb6e8");
        hole.SceneObject.AddComponent<ShapeMask>();
        AddImage(hole.Transform, picture, size * 0.12f, 0, size * 1.2f, size * 0.77f);
        AddImage(parent, GalleryArt.Ring, x, y, size * 1.06f, size * 1.06f);
    }

    /// <summary>A picture that another camera draws into: a masked sea with a solid fish.</summary>
    static Camera AddAquarium(SceneObject root)
    {
        // The aquarium camera draws this layer alone, so whatever is added to the aquarium must be
        // put on it too.
        const int AquariumLayer = 21;
        Camera camera = new SceneObject("aquarium camera", root.Transform).AddComponent<Camera>();
        // Camera, water and fish share the height of -50, away from the rest of the scene; move
        // one and the others must follow. A half height of 1.2 shows 2.4 units, and the clear
        // background leaves the corners around the disc transparent.
        camera.Transform.LocalPosition = new Vector3(0, -50, -10);
        (camera.HalfHeight, camera.Mask, camera.Background) = (1.2f, 1 << AquariumLayer, Color.Clear);
        SceneObject water = new("water", root.Transform);
        water.Transform.LocalPosition = new Vector3(0, -50, 0);
        // Mask and sea sit on one object, so the scale of 1.85 applies to both. The sea shows only
        // inside the disc and is sorted at -1 to stay behind the fish.
        SpriteMask window = water.AddComponent<SpriteMask>();
        window.sprite = GalleryArt.Disc;
        window.Transform.LocalScale = new Vector3(1.85f);
        SpriteRenderer sea = water.AddComponent<SpriteRenderer>();
        (sea.Sprite, sea.MaskInteraction, sea.SortingOrder) = (GalleryArt.Sea, MaskInteraction.VisibleInside, -1);
        SceneObject fish = PictureGallery.AddSolidFish(root, new Vector3(0, -50, 0), "#ff4f9a", 0);
        water.Layer = fish.Layer = AquariumLayer;
        return camera;
    }

    static void AddPictures(Transform panel, Camera aquarium)
    {
        // One coin for each fill method, 52 apart from -104 to 104, all filled to 0.7 so that the
        // methods can be compared.
        FillMethod[] methods = [FillMethod.Horizontal, FillMethod.Vertical, FillMethod.Radial90, FillMethod.Radial180, FillMethod.Radial360];
        for (int i = 0; i < methods.Length; i++)
        {
            Image gauge = AddImage(panel, GalleryArt.Coin, i * 52 - 104, 84, 48, 48, ImageType.Filled);
            (gauge.FillMethod, gauge.FillAmount) = (methods[i], 0.7f);
        }
        AddImage(panel, GalleryArt.Scale, 0, 22, 240, 60, ImageType.Tiled);
        // CameraWindow links the aquarium camera to this TextureImage. The ring added next is 2
        // larger and frames its round edge.
        TextureImage window = Place(panel, "aquarium", -74, -74, 110, 110).SceneObject.AddComponent<TextureImage>();
        window.SceneObject.AddComponent<CameraWindow>().camera = aquarium;
        AddImage(panel, GalleryArt.Ring, -74, -74, 112, 112);
        Image gem = AddImage(panel, GalleryArt.Gem, 64, -74, 110, 110);
        gem.PreserveAspect = true;
        gem.SceneObject.AddComponent<Sway>().way = new Vector3(0, 6, 0);
        Particles stars = Place(panel, "stars", 64, -74, 10, 10).SceneObject.AddComponent<Particles>();
        stars.sprites = [GalleryArt.Star];
        (stars.shape, stars.shapeSize, stars.rate) = (EmitterShape.Circle, new Vector3(40), 8);
        (stars.startSpeed, stars.startSize, stars.startLifetime, stars.spin) = (new FloatRange(10, 40), new FloatRange(10, 24), new FloatRange(0.8f, 1.6f), 90);
        // Fading to clear lets a star vanish softly instead of popping out at the end of its life.
        stars.colorOverLife = new Gradient(Color.White, Color.Clear);
    }

    static void AddTexts(Transform panel)
    {
        // The usual title width of 900 would reach far beyond this panel of 630.
        AddTitle(panel, "1,234,567,890", -150, 34, 38).RectTransform.SetWidth(310);
        AddText(panel, "Win <color=#ffe24a>50 free spins</color> and a <b>golden</b> pearl in the <size=130%>deep</size> blue.", -150, -42, 280, 80, 18);
        AddText(panel, "Small print stays sharp: 0123456789", -150, -92, 300, 20, 12, "#a9dcff");
        // Draws the word once for every value of TextAlign in the same rectangle, so a value added
        // to the enum shows up here by itself.
        TextAlign[] corners = Enum.GetValues<TextAlign>();
        Image field = AddImage(panel, GalleryArt.Slot, 155, -16, 280, 160, ImageType.Sliced);
        foreach (TextAlign corner in corners)
            AddText(field.Transform, "pearl", 0, 0, 256, 136, 18, "#d8f2ff", corner);
    }

    static void AddFades(Transform panel)
    {
        // Four columns of 56 with three gaps of 8 take 248 of the 260, and the eight cells fill
        // two rows of 120 together.
        GridLayout grid = Place(panel, "grid", 0, -16, 260, 150).SceneObject.AddComponent<GridLayout>();
        (grid.cellSize, grid.spacing, grid.constraint, grid.constraintCount, grid.childAlign) = (new Vector2(56), new Vector2(8), GridConstraint.FixedColumns, 4, TextAlign.MiddleCenter);
        for (int i = 0; i < 8; i++)
        {
            Image cell = AddImage(grid.Transform, GalleryArt.Slot, 0, 0, 56, 56, ImageType.Sliced);
            AddImage(cell.Transform, i % 2 == 0 ? GalleryArt.Gem : GalleryArt.Star, 0, 0, 42, 40);
            // The group fades the cell along with the picture in it. Alpha runs from 1 to 0 in
            // steps of a seventh, so the last cell cannot be seen; the f keeps the division from
            // being done in whole numbers.
            cell.SceneObject.AddComponent<CanvasGroup>().alpha = 1 - i / 7f;
        }
    }
}
