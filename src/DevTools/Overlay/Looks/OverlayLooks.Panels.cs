/*
 * Builds the speed, system, log and action panels, wiring their buttons and toggles to methods of
 * the panel classes. Each builder starts from Panel, shapes its body for a flat window, and adds
 * WhenUpright where a tall one needs another layout. LogPanel also builds the row pattern and,
 * through LogDetail, the detail view. ButtonGrid is shared with the cheat panel.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.DeveloperTools;
using SlotGame.UI;
using static ToolParts;

/// <summary>The panels that need no machine.</summary>
partial class OverlayLooks
{
    static TimeScaleContents TimeScalePanel(Component parent)
    {
        TimeScaleContents panel = Panel<TimeScaleContents>(parent, "Speed");
        RectTransform body = panel.target.Sized(660, 170).Pinned(Side.TopLeft, 0, Gap - MenuTop);
        // Eight buttons 71 wide take 568 of the body's 660, leaving 92 for gaps and margins; a
        // ninth speed would need narrower buttons or a wider body.
        panel.timeScales = [0, 0.1f, 0.5f, 1, 2, 5, 10, 30];
        panel.timeScaleText = body.Label("x 1", 24).Right().Sized(120, 30).Pinned(Side.TopRight, -16, -14);
        panel.timeScaleSlider = body.Slide(626, Tone.Blue).At(0, 8);
        Button button = body.Row(Gap).At(0, -50).FlatButton("", 71);
        panel.item = button.Add<TimeScaleContentItem>();
        panel.item.button = button;
        panel.item.text = button.Words();
        panel.item.toggle = button.Add<DisplayToggle>();
        panel.item.toggle.ActivationToggleItem.targetObject = button.Highlight().SceneObject;
        return panel;
    }

    static SystemContents SystemPanel(Component parent)
    {
        SystemContents panel = Panel<SystemContents>(parent, "System");
        // Takes the left 62 percent of the area, so the game stays visible on the right. An
        // upright window is too narrow for that, and the body fills it.
        panel.target.AnchorMax = new Vector2(0.62f, 1);
        panel.target.WhenUpright(body => body.Filling());
        panel.systemText = panel.target.Page().Filling(16, 12, 16, TitleHeight).LongText(16);
        panel.systemText.RichText = true;
        return panel;
    }

    static LogContents LogPanel(Component parent)
    {
        // No title, because the filter bar takes its place at the top.
        LogContents panel = Panel<LogContents>(parent, "");
        HorizontalLayout bar = panel.target.Row(Gap).Pinned(Side.TopLeft, 12, -10);
        (panel.messageToggle, panel.messageCountText) = Filter("Messages");
        (panel.warningToggle, panel.warningCountText) = Filter("Warnings");
        (panel.errorToggle, panel.errorCountText) = Filter("Errors");
        // Three toggles of 160 from 12 on end at 492 plus two gaps, so the tools start at 516.
        // Upright they move to a second row, and the list below gets a larger top margin to make
        // room for it.
        HorizontalLayout tools = panel.target.Row(Gap, "tools").Pinned(Side.TopLeft, 516, -10).WhenUpright(second => second.At(12, -10 - Line - Gap));
        panel.searchInputField = tools.FlatField("Search", 310);
        panel.searchInputField.changed.BindValue(panel, nameof(panel.Search));
        tools.FlatButton("Clear", 90).Click(panel.Clear);
        tools.FlatButton("Copy", 90).Click(panel.CopyToClipboard);
        tools.FlatButton("Write", 90).Click(panel.WriteToFile);

        panel.listView = panel.target.Patch(Well).Filling(12, 12, 12, TitleHeight + 4)
            .WhenUpright(well => well.Filling(12, 12, 12, TitleHeight + Line + 12)).List<RecyclerListView>(0, 0, 3).Filling(4);
        panel.listView.Add<TouchCatcher>();
        // The pattern for a row. Its width of 900 doesn't last: LogContentsItem sets it from the
        // list, and the height from the message.
        Button row = panel.Templates().Patch(Face.WithAlpha(0.45f), "row").Sized(900, Line).Pressable();
        LogContentsItem item = panel.itemReference = row.Add<LogContentsItem>();
        row.Click(item.OnClickHandler);
        item.list = panel.listView.RectTransform;
        // The margins of 4 above and below are what LogContentsItem adds to the measured height of
        // the text.
        item.text = row.Caption("", 15, TextAlign.MiddleLeft).Filling(Gap, 4, Gap, 4).With(text => text.Fit = false);

        panel.detailView = LogDetail(panel.target);
        // Starts hidden; ShowMessagePopup fills and shows it, and hides it again after a delay.
        Image notice = panel.target.Patch(Go, "notice").Sized(520, Line).Pinned(Side.Bottom, 0, 30).Hidden();
        panel.messagePopup = notice.SceneObject;
        panel.messagePopupText = notice.Caption("");
        return panel;

        (Toggle, Text) Filter(string kind)
        {
            // The toggle is on before its handler is bound, so building it doesn't call into a
            // panel whose list isn't set yet. All three kinds are thus shown at first.
            Toggle toggle = bar.FlatToggle(kind, 160, true);
            toggle.changed.Bind(panel, nameof(panel.UpdateFiltersAndLogList));
            return (toggle, toggle.Caption("0", align: TextAlign.MiddleRight, margin: 12));
        }
    }

    static LogContentsDetailView LogDetail(Component body)
    {
        // Lies inside the log's body with a margin around it, so the log stays visible at the
        // edges and closes together with it.
        LogContentsDetailView view = body.Patch(Color.Hex("14243a"), "detail").Filling(60, 30, 60, 90).Hidden().Add<LogContentsDetailView>();
        HorizontalLayout tabs = view.Row(Gap).Pinned(Side.TopLeft, 12, -10), buttons = view.Row(Gap).Pinned(Side.TopRight, -12, -10);
        view.originalTab = Tab("Original", view.OnOriginalTabClicked);
        view.prettyTab = Tab("Pretty", view.OnPrettyTabClicked);
        buttons.FlatButton("Copy", 90).Click(view.CopyToClipboard);
        buttons.FlatButton("Close", 90).Click(view.Close);
        view.scrollRect = view.Page().Filling(16, 12, 16, TitleHeight + 4);
        view.text = view.scrollRect.LongText(15);
        return view;

        // One marker for on and one for off, of which the off one is an empty box: an unchosen tab
        // simply lacks the highlight.
        VisibleToggle Tab(string words, Action onClick) => tabs.FlatButton(words, 110).Click(onClick).Add<VisibleToggle>().With(tab =>
        {
            tab.onTarget = tab.Highlight().SceneObject;
            tab.offTarget = tab.Box("off").SceneObject;
        });
    }

    static TestActionContents ActionPanel(Component parent)
    {
        const float Left = 220;
        TestActionContents panel = Panel<TestActionContents>(parent, "Actions");
        AddHint(panel.target, "Whatever is added to the TestActionSystem is listed here.");
        RectTransform templates = panel.Templates();
        panel.poolRoot = panel.Box("pool").SceneObject;
        panel.testActionCategoryRef = Category(templates);
        // Stands above the scrolled categories, not among them, so it stays in reach while they
        // scroll.
        panel.recentCategory = Category(panel.target).Pinned(Side.TopLeft, 16, -TitleHeight);
        panel.recentCategory.Caption("last", 12, TextAlign.MiddleRight, Gap);
        RectTransform categories = panel.target.Box("categories").Filling(16, 12, 0, TitleHeight + Line + 2 * Gap);
        // Turns the filled box into a column on the left: its right edge lies at 16 + 220 = 236,
        // and the grid starts at 220 + 32 = 252, which leaves 16 between them. Replacing X alone
        // keeps the top margin set by Filling.
        categories.AnchorMax = new Vector2(0, 1);
        categories.OffsetMax = categories.OffsetMax with { X = 16 + Left };
        panel.categoryRoot = categories.Page().content;
        panel.actionItemRoot = ButtonGrid(panel.target.Page().Filling(Left + 32, 12, 16, TitleHeight), uprightColumns: 1);

        Button button = templates.FlatButton("", Left);
        panel.testActionItemRef = button.Add<TestActionItem>();
        // The item must exist before this line, since the click handler is one of its methods.
        panel.testActionItemRef.text = button.Click(panel.testActionItemRef.InvokeAction).Words();
        return panel;

        // Makes both the pattern for the listed categories and the one for recent actions, so they
        // look and react alike.
        static TestActionCategory Category(Component holder)
        {
            Button button = holder.FlatButton("", Left);
            TestActionCategory category = button.Add<TestActionCategory>();
            category.text = button.Click(category.Select).Words();
            category.onGraphic = button.Highlight();
            return category;
        }
    }

    /// <summary>Three in a row while the window lies flat.</summary>
    static RectTransform ButtonGrid(ScrollView page, int uprightColumns)
    {
        // The page's own column layout would stretch the grid to the full width; with that off,
        // the grid keeps its size and sits at the upper left.
        page.content.GetComponent<VerticalLayout>()!.With(column => column.controlWidth = column.expandWidth = false).childAlign = TextAlign.UpperLeft;
        // Three columns of 280 take 840 plus two gaps, which is why a body using it needs nearly
        // 900 flat, and upright fewer columns.
        GridLayout grid = page.content.Grid(280, Line, 3, Gap);
        grid.alignLastLine = false;
        grid.childAlign = TextAlign.UpperLeft;
        return grid.WhenUpright(narrow => narrow.constraintCount = uprightColumns).RectTransform;
    }
}
