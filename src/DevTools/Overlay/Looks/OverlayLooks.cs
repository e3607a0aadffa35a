/*
 * Assembles the developer overlay: its icons, camera, canvas, menu and panels, offered as one
 * content bundle. Overlay makes the viewer first, then a row with the menu on the left and an area
 * for panels beside it. The four panels under the contents root are part of the overlay from the
 * start, while cheats, symbols, strips and the recorder are built under the templates and handed
 * over as references. Panel, MenuItem and AddHint are the shared building blocks, and sizes are
 * worked out for a canvas of 1280 by 720.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Nibo.DeveloperTools;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using static ToolParts;
using IconType = SlotGame.DeveloperTools.DeveloperToolsIcon.IconType;

/// <summary>The overlay's frame and menu.</summary>
public static partial class OverlayLooks
{
    /// <summary>No camera of the game draws this layer.</summary>
    const int OwnLayer = 30;
    const float AboveTheGame = 1000, IconSize = 28, TitleHeight = 56;

    /// <summary>Leaves the game's top bar free.</summary>
    const float MenuTop = 96;

    /// <summary>How far down panels reach in an upright window, and how much their long rows shrink there.</summary>
    const float UprightHeight = 1100, UprightRows = 0.73f;

    /// <summary>
    /// Stands before Bundle because static fields are set in written order and the bundle's builder
    /// reads it. MenuItem looks up its first picture here too.
    /// </summary>
    static readonly Dictionary<IconType, string> icons = new()
    {
        [IconType.Play] = "play-button",
        [IconType.Pause] = "pause-button",
        [IconType.Time] = "stopwatch",
        [IconType.Info] = "information",
        [IconType.Tools] = "hammer-and-wrench",
        [IconType.Star] = "star",
        [IconType.Paper] = "page-facing-up",
        [IconType.Symbol] = "slot-machine",
        [IconType.Exit] = "door",
    };

    public static readonly ContentBundle Bundle = new("developer_tools", bundle =>
    {
        // Each picture is filed under the path its type gives, so a new IconType needs an entry
        // here to have a picture in the bundle.
        foreach ((IconType type, string picture) in icons)
            bundle.Add(DeveloperToolsIcon.PathOf(type), Art.Icon(picture, IconSize));
        bundle.Add(Overlay());
    });

    static DeveloperOverlay Overlay()
    {
        DeveloperOverlay overlay = Template.World<DeveloperOverlay>();
        overlay.SceneObject.Layer = OwnLayer;
        DeveloperToolsViewer viewer = overlay.viewer = overlay.Box("canvas", 1280, 720).Add<DeveloperToolsViewer>();
        viewer.canvas = AddCanvas(viewer, overlay.Child<Camera>("camera"));
        RectTransform templates = viewer.Templates();

        // The row is as high as the menu needs; the panels beside it reach over the whole screen.
        HorizontalLayout row = viewer.Child<HorizontalLayout>("areas").Filling(4, 0, Gap, 0);
        row.controlWidth = true;
        row.spacing = Gap;
        // W is the top side, so the menu and the area beside it begin 96 below the top of the
        // screen.
        row.padding.W = MenuTop;
        AddMenu(viewer, row, templates);
        LayoutElement beside = row.Child<LayoutElement>("beside");
        // The menu has no flexible width, so what it leaves of the row goes to this element, also
        // after the menu changes its width.
        beside.flexibleSize.X = 1;
        RectTransform area = beside.Box("area").Filling();
        // Anchored to the top edge of its parent, which lies at MenuTop, so the offsets alone give
        // the height. The top goes up by MenuTop - Gap, to Gap below the screen's top; the bottom
        // comes to 720 - Gap. The area thus keeps one Gap from both edges, however low the menu
        // row is.
        area.AnchorMin = new Vector2(0, 1);
        area.OffsetMin = new Vector2(0, MenuTop - 720 + Gap);
        area.OffsetMax = new Vector2(0, MenuTop - Gap);
        area.WhenUpright(tall => tall.OffsetMin = new Vector2(0, MenuTop - UprightHeight));
        viewer.rightPanel = area.Box("right panel").Filling().SceneObject;
        RectTransform contents = area.Box("contents").Filling();
        viewer.contentsRoot = contents.SceneObject;

        overlay.timeScale = TimeScalePanel(contents);
        overlay.log = LogPanel(contents);
        overlay.system = SystemPanel(contents);
        overlay.testActions = ActionPanel(contents);
        // Unlike the four above, these sit under the templates and don't show by themselves; the
        // overlay gets them as references.
        overlay.cheatsReference = CheatPanel(templates);
        overlay.symbolsReference = SymbolsPanel(templates);
        overlay.stripsReference = StripPanel(templates);
        overlay.recorderReference = Recorder(templates);
        return overlay;
    }

    static Canvas AddCanvas(Component holder, Camera camera)
    {
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        // Nothing is cleared, so the game's picture stays behind the overlay; the high depth draws
        // this camera after the game's, and the mask limits it to bit 30, the overlay's layer.
        camera.Clear = CameraClear.Nothing;
        camera.Depth = AboveTheGame;
        camera.Mask = 1 << OwnLayer;
        Canvas canvas = holder.Add<Canvas>();
        canvas.camera = camera;
        canvas.Add<HitTester>();
        canvas.Add<CanvasScaler>().matchMode = CanvasMatchMode.Expand;
        return canvas;
    }

    static void AddMenu(DeveloperToolsViewer viewer, Component parent, Component templates)
    {
        VerticalLayout column = parent.Patch(Ground, "menu").Add<VerticalLayout>();
        column.controlWidth = column.expandWidth = true;
        column.padding = new Vector4(3);
        column.spacing = 3;
        column.Add<ContentFitter>().vertical = FitMode.Preferred;
        viewer.menu = column.Add<LayoutElement>();
        // With minimum and flexible width at 0, the preferred width decides how wide the menu is.
        // It starts at sizeMin, and so does the button that toggles the size.
        viewer.menu.minSize.X = viewer.menu.flexibleSize.X = 0;
        viewer.menu.preferredSize.X = viewer.sizeMin;
        viewer.sizeControllerText = column.FlatButton(">>>", 0).Sized(viewer.sizeMin, 28).Click(viewer.OnSizeControllerToggle).Words();

        viewer.actionMenuItemReference = MenuItem(templates);
        // Gets a highlight as its on-mark, which the action item does without, since an action has
        // no open state to show.
        viewer.contentsMenuItemReference = MenuItem(templates).With(item => item.onTarget = item.Highlight().SceneObject);
        // Labels and separators use the same item class but have no button, so they don't react to
        // clicks.
        viewer.LabelMenuItemReference = templates.Box("label", 0, 24).Add<DeveloperToolsMenuItem>().With(item => item.nameFullText = item.Caption("", 13, margin: 0));
        viewer.seperatorReference = templates.Child<Image>("separator").Tinted(Faint).Sized(0, 2).Add<DeveloperToolsMenuItem>();
    }

    static DeveloperToolsMenuItem MenuItem(Component templates)
    {
        Button button = templates.Patch(Face, "item").Sized(0, Line).Pressable();
        DeveloperToolsMenuItem item = button.Add<DeveloperToolsMenuItem>();
        button.Click(item.OnClickHandler);
        item.icon = item.Picture(Art.Icon(icons[IconType.Play], IconSize), "icon").Pinned(Side.Left, Gap);
        RectTransform texts = item.Box("texts").Filling();
        item.textRoot = texts.SceneObject;
        // Two texts share the space: this one starts at 28 + 14 = 42, clear of the icon, while
        // nameFullText spans the whole item.
        item.nameText = texts.Caption("", 16, TextAlign.MiddleLeft).Filling(IconSize + 14, 0, 2, 0);
        item.nameFullText = texts.Caption("", 16);
        return item;
    }

    /// <summary>A panel whose body fills the area until it is given a size.</summary>
    static T Panel<T>(Component parent, string title) where T : DeveloperToolsContents, new()
    {
        // The panel itself stays active and only its body starts hidden, so the component can go
        // on working while closed. With an empty title no label is made, which leaves the top free
        // for the caller.
        T panel = parent.Child<T>(typeof(T).Name).Filling();
        panel.target = panel.Patch(Ground, "body").Filling().Hidden().RectTransform;
        if (title != "")
            panel.target.Label(title, 24).Pinned(Side.TopLeft, 16, -14);
        return panel;
    }

    /// <summary>Says in one line what is not to be seen from the buttons.</summary>
    static void AddHint(Component body, string words) =>
        body.Caption(words, 15, TextAlign.MiddleRight).Tinted(Faint).Sized(760, 24).Pinned(Side.TopRight, -16, -16)
            .WhenUpright(hint => hint.At(-16, -6, 340, 44));

    static SpinRecorder Recorder(Component templates)
    {
        Image ground = templates.Patch(Ground.WithAlpha(0.8f), "recorder").Sized(178, 164).Pinned(Side.Right, 0, -90);
        // The ground lets touches through to the game; the Reset button still takes its own.
        ground.HitTarget = false;
        NiboSpinRecorder recorder = ground.Add<NiboSpinRecorder>();
        recorder.text = ground.Caption("", 12, TextAlign.UpperRight).Filling(4, 0, Gap, 6);
        recorder.text.RichText = true;
        // With fitting and wrapping off, the lines keep their size and breaks whatever their
        // length.
        recorder.text.Fit = recorder.text.Wrap = false;
        ground.FlatButton("Reset", 0).Sized(70, 26).Pinned(Side.BottomRight, -6, 6).Click(recorder.ResetData);
        return recorder;
    }
}
