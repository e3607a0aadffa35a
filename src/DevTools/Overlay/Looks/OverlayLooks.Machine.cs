/*
 * Builds the cheat, reel strip and symbol panels in code: each builder makes a panel with Panel,
 * lays out its parts and stores them in the fields the panel's own class works with. Parts meant
 * as patterns go under Templates and into the reference fields. SymbolsPanel calls SymbolCell and
 * MainView, and the grid it makes is shared by the main and the mini view, so it has to be
 * complete before they are built.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using static ToolParts;

/// <summary>The panels that work on a machine.</summary>
partial class OverlayLooks
{
    const float Cell = 110;
    const int StripCells = 17;

    static CheatContents CheatPanel(Component parent)
    {
        CheatContents panel = Panel<CheatContents>(parent, "Cheats");
        // The area starts Gap below the top of the screen, so an offset of Gap - MenuTop puts the
        // body's top at MenuTop, level with the menu and clear of the game's top bar.
        RectTransform body = panel.target.Sized(888, 520).Pinned(Side.TopLeft, 0, Gap - MenuTop).WhenUpright(tall => tall.Sized(600, 760));
        AddHint(body, "For the next spin. Shift + 1 ... 0 applies one of the first ten.");
        // The bottom margin of Line + 24 leaves room for the Apply button, which stands 12 above
        // the edge.
        panel.cheatRoot = ButtonGrid(body.Page().Filling(16, Line + 24, 16, TitleHeight), uprightColumns: 2);
        body.FlatButton("Apply", 160, Go).Pinned(Side.BottomRight, -16, 12).Click(panel.OnApplyButtonClickHandler);

        Toggle toggle = panel.Templates().FlatToggle("", 280, false);
        panel.itemReference = toggle.Add<CheatContentsItem>();
        panel.itemReference.toggle = toggle;
        panel.itemReference.nameText = toggle.Words();

        // The notice hangs on the panel and not on its body, so hiding the body leaves it free to
        // show.
        panel.miniView = Notice(panel, 320, 56);
        panel.miniVewCheatNameText = panel.miniView.Caption("", 22);
        return panel;
    }

    /// <summary>
    /// A small box that starts hidden, under the game's top bar. It lets touches through, so it can
    /// stay up during play without covering what lies below it.
    /// </summary>
    static CanvasGroup Notice(Component parent, float width, float height)
    {
        CanvasGroup notice = parent.Patch(Ground, "notice").Sized(width, height).Pinned(Side.TopLeft, 0, Gap - MenuTop).Hidden().Add<CanvasGroup>();
        notice.blocksTouches = false;
        return notice;
    }

    static ReelStripsContents StripPanel(Component parent)
    {
        ReelStripsContents panel = Panel<ReelStripsContents>(parent, "");
        // Has no fixed size: the layout and the fitter make the body as large as the reels in it,
        // plus the padding.
        HorizontalLayout row = panel.target.Pinned(Side.TopLeft, 0, Gap - MenuTop).Add<HorizontalLayout>();
        row.padding = new Vector4(Gap);
        row.spacing = 3;
        row.Add<ContentFitter>().With(fitter => fitter.horizontal = fitter.vertical = FitMode.Preferred);
        const float Width = 40, Height = 27, Space = 2;
        // The last cell has no space after it, so one Space is taken off: 17 * (27 + 2) - 2 = 491.
        VerticalLayout column = panel.Templates().Child<VerticalLayout>("reel").Sized(Width, StripCells * (Height + Space) - Space);
        column.spacing = Space;
        panel.reelReference = column.Add<ReelStripsContentsReel>();
        // The pattern reel already holds its 17 cells, so the count is settled here and not by the
        // length of a strip.
        for (int i = 0; i < StripCells; i++)
        {
            Image ground = column.Patch(Well, "symbol").Sized(Width, Height);
            ReelStripsContentsSymbol symbol = ground.Add<ReelStripsContentsSymbol>();
            symbol.bg = ground;
            symbol.idText = ground.Caption("", 16);
        }
        return panel;
    }

    static SymbolsContents SymbolsPanel(Component parent)
    {
        SymbolsContents panel = Panel<SymbolsContents>(parent, "Symbols");
        AddHint(panel.target, "1 ... 0 and the arrows choose a preset; while this is closed, a digit applies it.");
        panel.reelGroupNameText = panel.target.Caption("", 17, TextAlign.MiddleLeft).Sized(300, 24).Pinned(Side.TopLeft, 124, -17)
            .WhenUpright(name => name.Sized(170, 24));
        panel.contentView = panel.target.Box("views").Filling(16, 12, 16, TitleHeight);
        panel.messageText = panel.target.Caption("", 15).Sized(840, 42).Pinned(Side.Bottom, 120, 2 * Line + 26)
            .WhenUpright(message => message.At(0, 2 * Line + 16, 620, 42));
        // A child of the panel beside the body, so the mini views don't vanish when the body is
        // hidden.
        panel.contentMiniView = panel.Box("mini views").Filling();

        RectTransform templates = panel.Templates();
        SymbolsContentReelView grid = templates.Box("grid").Add<SymbolsContentReelView>();
        // Must be set before MainView is called, which reads it from the grid to give the palette
        // the same cell.
        grid.symbolItemReference = SymbolCell(templates);
        grid.reelItemRefrence = templates.Column(0, "reel").Add<SymbolsContentsReelItem>();
        panel.contentViewReference = MainView(templates, grid);

        SymbolsContentsMiniView mini = panel.contentMiniViewReference = templates.Box("mini view").Filling().Add<SymbolsContentsMiniView>();
        // The notice is both the group to fade or pass touches through and, by its SceneObject,
        // the root of the mini view.
        mini.miniView = Notice(mini, 300, 230);
        mini.root = mini.miniView.SceneObject;
        mini.reelGroupView = mini.miniView.Box("grids", 284, 180).At(0, -17);
        mini.reelViewReference = grid;
        mini.miniVewPresetText = mini.miniView.Label("10", 26).Pinned(Side.Top, 0, -Gap);
        return panel;
    }

    static SymbolsContentView MainView(Component templates, SymbolsContentReelView grid)
    {
        // Two cells side by side with a gap before, between and after them; Left is where
        // everything to the right of the palette begins.
        const float Palette = 2 * Cell + 3 * Gap, Left = Palette + 12;
        SymbolsContentView view = templates.Box("view").Add<SymbolsContentView>();
        view.root = view.SceneObject;
        view.reelViewReference = grid;
        // Moved right by half of Left, which centres the grids in the room beside the palette
        // instead of in the whole body.
        view.reelGroupView = view.Box("grids", 840, 450).At(Left / 2, 42).WhenUpright(grids => grids.At(78, 40, 470, 800));

        Image palette = view.Patch(Well, "palette").Filling();
        // With both anchors on the left edge, the right offset becomes the width: a strip Palette
        // wide over the full height. Upright it is laid out 1400 high and scaled by 0.6, so it
        // takes 840.
        palette.RectTransform.AnchorMax = new Vector2(0, 1);
        palette.RectTransform.OffsetMax = new Vector2(Palette, 0);
        palette.WhenUpright(narrow => narrow.Pinned(Side.TopLeft, 0, -Line).Sized(Palette, 1400).Scaled(0.6f));
        view.symbolMenu = palette.Add<SymbolsContentSymbolMenu>();
        view.symbolMenu.root = palette.Page().Filling(Gap).content;
        view.symbolMenu.symbolItemReference = grid.symbolItemReference;
        view.symbolMenu.symbolContainerRefrence = templates.Child<HorizontalLayout>("palette row").Sized(0, Cell).With(row => row.spacing = Gap).RectTransform;

        // The upright variants of these rows are scaled by UprightRows because at full size they
        // are too long for a narrow window.
        view.tabMenu = view.Row(Gap, "presets").Pinned(Side.TopLeft, Left).WhenUpright(row => row.At(0, 0).Scaled(UprightRows)).Add<SymbolsContentTabMenu>();
        view.tabMenu.tabItemReference = PresetTab(templates, 78, Lit);
        view.Caption("Last spins", 15, TextAlign.MiddleLeft).Tinted(Faint).Sized(80, Line).Pinned(Side.BottomLeft, Left, Line + Gap)
            .WhenUpright(words => words.At(0, Line).Scaled(UprightRows));
        view.historyMenu = view.Row(5, "history").Pinned(Side.BottomLeft, Left + 84, Line + Gap)
            .WhenUpright(row => row.At(64, Line).Scaled(UprightRows)).Add<SymbolsContentsHistoryMenu>();
        // History tabs are built like the preset tabs, but narrower and in another colour, which
        // tells the two rows apart.
        view.historyMenu.historyItemReference = PresetTab(templates, 46, Face);

        HorizontalLayout bar = view.Row(Gap, "bar").Pinned(Side.BottomLeft, Left).WhenUpright(row => row.At(0, 0).Scaled(UprightRows));
        view.symsInputField = bar.FlatField("Or type ids from the top left, such as 3,,5", 468);
        bar.FlatButton("Clear", 110).Click(view.ClearSymbols);
        bar.FlatButton("Save (S)", 120).Click(view.OnSaveButtonClickHandler);
        bar.FlatButton("Apply (A)", 130, Go).Click(view.OnApplyButtonClickHandler);
        return view;
    }

    static SymbolsContentsSymbolItem SymbolCell(Component templates)
    {
        Image ground = templates.Patch(Face, "cell").Sized(Cell, Cell);
        SymbolsContentsSymbolItem cell = ground.Add<SymbolsContentsSymbolItem>();
        cell.button = ground.Pressable();
        cell.bg = ground;
        // The picture covers nearly the whole cell, so it must not take the touch meant for the
        // button on the ground below.
        cell.image = ground.Child<Image>("picture").Filling(4).With(picture => picture.HitTarget = false);
        cell.idText = ground.Label("000", 30).Right().Pinned(Side.BottomRight, -5, 2);
        cell.randomMark = ground.Caption("?", 46).Tinted(Faint).Hidden().SceneObject;
        return cell;
    }

    /// <summary>
    /// The item, the button and the canvas group sit on one object, so they are copied, shown and
    /// hidden together.
    /// </summary>
    static SymbolsContentsTabItem PresetTab(Component templates, float width, Color color)
    {
        Button button = templates.FlatButton("", width, color);
        SymbolsContentsTabItem tab = button.Add<SymbolsContentsTabItem>();
        tab.button = button;
        tab.canvasGroup = button.Add<CanvasGroup>();
        tab.idText = button.Words();
        return tab;
    }
}
