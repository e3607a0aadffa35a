/*
 * Checks how rows, columns, grids and fitters place and size rectangles, and what an unchanged
 * interface costs. A typical case builds a group with Filled or New, sets its fields, lets the
 * layout run in Host.Step and compares the text from Places or PlaceOf with places worked out by
 * hand. Those places count from the parent's upper left corner, with y growing downwards. Changed
 * fields reach the rectangles in a step or in Canvas.ForceUpdate, so a new expectation needs one
 * of them first.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class UiLayoutTests : UiTest
{
    /// <summary>
    /// Keeps the order of the children even where the group places them in reverse. Inactive
    /// children are skipped, ignored ones are not.
    /// </summary>
    static string Places(LayoutGroup group) =>
        string.Join(" | ", group.Transform.Children.Where(c => c.SceneObject.ActiveSelf).Select(c => PlaceOf((RectTransform)c)));

    /// <summary>
    /// The children share one name, so tests reach them by index, in the order of the tuples.
    /// </summary>
    T Filled<T>(float width, float height, params (float Width, float Height)[] children) where T : LayoutGroup, new()
    {
        T group = New<T>(width, height);
        foreach ((float w, float h) in children)
            NewRect("child", w, h, group.Transform);
        return group;
    }

    /// <summary>
    /// The padding is left, bottom, right, top. The children with their gap are 50 + 5 + 30 = 85
    /// wide, so centred they start at 10 + (185 - 85) / 2 = 60. Across the row each child is
    /// aligned by itself: 4 + (94 - 20) / 2 = 41 and 4 + (94 - 40) / 2 = 31.
    /// </summary>
    [Theory]
    [InlineData(TextAlign.UpperLeft, "10,4 50x20 | 65,4 30x40")]
    [InlineData(TextAlign.MiddleCenter, "60,41 50x20 | 115,31 30x40")]
    [InlineData(TextAlign.LowerRight, "110,78 50x20 | 165,58 30x40")]
    public void A_row_aligns_its_children(TextAlign align, string expected)
    {
        HorizontalLayout row = Filled<HorizontalLayout>(200, 100, (50, 20), (30, 40));
        row.padding = new Vector4(10, 2, 5, 4);
        row.spacing = 5;
        row.childAlign = align;
        Host.Step();
        Assert.Equal(expected, Places(row));
        // 85 + 10 + 5 wide, and the highest child with its padding, 40 + 2 + 4, high.
        Near(new Vector2(100, 46), row.PreferredSize);
    }

    [Fact]
    public void A_column_shares_its_room_by_what_children_ask_for()
    {
        VerticalLayout column = Filled<VerticalLayout>(100, 200, (10, 10), (10, 10), (10, 10));
        column.controlWidth = column.controlHeight = column.expandWidth = true;
        // The preferred heights take 120 of 200. The spare 80 is split by the shares 0, 1 and 3
        // into 0, 20 and 60, which gives 40, 60 and 100.
        Ask(0, 20, 40, 0);
        Ask(1, 20, 40, 1);
        Ask(2, 0, 40, 3);
        Host.Step();
        Assert.Equal("0,0 100x40 | 0,40 100x60 | 0,100 100x100", Places(column));
        // 80 lies between the smallest heights, 40 in all, and the preferred ones, 120. So each
        // child gets half of its own difference: 20 + 10, 20 + 10 and 0 + 20.
        column.RectTransform.SetHeight(80);
        Host.Step();
        Assert.Equal("0,0 100x30 | 0,30 100x30 | 0,60 100x20", Places(column));
        // The last child now stands on top, while Places still lists the first one first.
        column.reverse = true;
        Host.Step();
        Assert.Equal("0,50 100x30 | 0,20 100x30 | 0,0 100x20", Places(column));

        void Ask(int child, float min, float preferred, float share)
        {
            LayoutElement element = column.Transform.GetChild(child).SceneObject.AddComponent<LayoutElement>();
            // Just the heights are asked for here; the width of 100 comes from expandWidth.
            element.minSize = new Vector2(-1, min);
            element.preferredSize = new Vector2(-1, preferred);
            element.flexibleSize = new Vector2(-1, share);
        }
    }

    [Fact]
    public void Hidden_and_ignored_children_take_no_room()
    {
        // The four widths differ, so a child that is counted by mistake shifts the others by a sum
        // that tells which one it was.
        HorizontalLayout row = Filled<HorizontalLayout>(200, 20, (10, 20), (20, 20), (30, 20), (40, 20));
        row.Transform.GetChild(0).SceneObject.SetActive(false);
        LayoutElement ignored = row.Transform.GetChild(1).SceneObject.AddComponent<LayoutElement>();
        ignored.ignoreLayout = true;
        Host.Step();
        // The ignored child stays where NewRect put it, in the middle of the row: (200 - 20) / 2 =
        // 90. The other two start at 0 as if it weren't there.
        Assert.Equal("90,0 20x20 | 0,0 30x20 | 30,0 40x20", Places(row));
        row.Transform.GetChild(0).SceneObject.SetActive(true);
        ignored.ignoreLayout = false;
        Host.Step();
        Assert.Equal("0,0 10x20 | 10,0 20x20 | 30,0 30x20 | 60,0 40x20", Places(row));
    }


    /// <summary>
    /// A cell and its gap take 45 x 25. Flexible fits three columns into 150, as 3 * 40 + 2 * 5 =
    /// 130. The fixed cases run with a count of two that the test leaves unset: two columns are 85
    /// wide and start at (150 - 85) / 2 = 32.5. With alignLastLine the single cell of the last line
    /// is centred by itself, at (150 - 40) / 2 = 55.
    /// </summary>
    [Theory]
    [InlineData(GridConstraint.Flexible, GridAxis.Horizontal, GridCorner.UpperLeft, TextAlign.UpperLeft, false, "0,0 45,0 90,0 0,25 45,25")]
    [InlineData(GridConstraint.FixedColumns, GridAxis.Horizontal, GridCorner.UpperLeft, TextAlign.UpperCenter, false, "32.5,0 77.5,0 32.5,25 77.5,25 32.5,50")]
    [InlineData(GridConstraint.FixedColumns, GridAxis.Horizontal, GridCorner.UpperLeft, TextAlign.UpperCenter, true, "32.5,0 77.5,0 32.5,25 77.5,25 55,50")]
    [InlineData(GridConstraint.FixedRows, GridAxis.Vertical, GridCorner.UpperLeft, TextAlign.LowerRight, true, "20,55 20,80 65,55 65,80 110,80")]
    [InlineData(GridConstraint.FixedRows, GridAxis.Vertical, GridCorner.LowerRight, TextAlign.UpperLeft, false, "90,25 90,0 45,25 45,0 0,25")]
    public void A_grid_fills_its_cells_in_order(GridConstraint constraint, GridAxis axis, GridCorner corner, TextAlign align, bool alignLast, string expected)
    {
        GridLayout grid = Filled<GridLayout>(150, 100, (1, 1), (2, 2), (3, 3), (4, 4), (5, 5));
        grid.cellSize = new Vector2(40, 20);
        grid.spacing = new Vector2(5, 5);
        (grid.constraint, grid.startAxis, grid.startCorner, grid.childAlign, grid.alignLastLine) = (constraint, axis, corner, align, alignLast);
        Host.Step();
        // Cuts off the sizes, which are the same for all cells and are checked below.
        Assert.Equal(expected, string.Join(' ', grid.Transform.Children.Select(c => PlaceOf((RectTransform)c).Split(' ')[0])));
        // The children were made 1 to 5 units large, so this shows that the cell size replaces
        // their own.
        Assert.All(grid.Transform.Children, c => Near(new Vector2(40, 20), ((RectTransform)c).Size));
    }

    [Fact]
    public void A_fixed_grid_tells_its_size()
    {
        GridLayout grid = Filled<GridLayout>(10, 10, (1, 1), (1, 1), (1, 1), (1, 1), (1, 1));
        grid.cellSize = new Vector2(40, 20);
        grid.spacing = new Vector2(5, 5);
        grid.padding = new Vector4(1, 2, 3, 4);
        grid.constraint = GridConstraint.FixedColumns;
        grid.constraintCount = 3;
        // Five children in three columns make two rows: 3 * 40 + 2 * 5 + 1 + 3 = 134 wide and 2 *
        // 20 + 5 + 2 + 4 = 51 high. No step is needed before reading it, and the 10 x 10 of the
        // grid itself has no part in it.
        Near(new Vector2(134, 51), grid.PreferredSize);
    }

    /// <summary>
    /// Heights here depend on widths: the text can't know its lines before the bubble has given it
    /// 120 - 20 = 100. One step has to carry widths down, heights up and places down again.
    /// </summary>
    [Fact]
    public void Nested_groups_settle_in_one_frame()
    {
        VerticalLayout bubble = New<VerticalLayout>(120, 10);
        bubble.padding = new Vector4(10);
        bubble.controlWidth = bubble.controlHeight = bubble.expandWidth = true;
        bubble.SceneObject.AddComponent<ContentFitter>().vertical = FitMode.Preferred;
        Text text = NewText("one two three", 10, 10, bubble.Transform);
        HorizontalLayout row = New<HorizontalLayout>(10, 10, bubble.Transform);
        row.controlWidth = row.controlHeight = true;
        Text price = NewText("W", 10, 10, row.Transform);
        Host.Step();
        // "one two three" is 120 wide and wraps into two lines, so the height is 10 + 40 + 20 + 10
        // = 80.
        Near(new Vector2(120, 80), bubble.RectTransform.Size);
        Assert.Equal("10,10 100x40", PlaceOf(text.RectTransform));
        Assert.Equal("10,50 100x20", PlaceOf(row.RectTransform));
        Assert.Equal("0,0 20x20", PlaceOf(price.RectTransform));
        // Now three lines, "one two", "three four" and "five", push the row down by 20 and make
        // the bubble 20 higher.
        text.Content = "one two three four five";
        Host.Step();
        Near(new Vector2(120, 100), bubble.RectTransform.Size);
        Assert.Equal("10,70 100x20", PlaceOf(row.RectTransform));
    }

    /// <summary>
    /// The row doesn't control widths, so the fitter on the first text must set its width before
    /// the row places the second one behind it.
    /// </summary>
    [Fact]
    public void Children_that_fit_themselves_are_placed_by_their_new_size()
    {
        HorizontalLayout row = New<HorizontalLayout>(300, 50);
        Text first = NewText("abc", 10, 20, row.Transform), second = NewText("d", 10, 20, row.Transform);
        first.SceneObject.AddComponent<ContentFitter>().horizontal = FitMode.Preferred;
        Host.Step();
        Assert.Equal("0,0 30x20 | 30,0 10x20", Places(row));
        first.Content = "abcdef";
        // Lays out at once, without a frame.
        Canvas.ForceUpdate();
        Assert.Equal("0,0 60x20 | 60,0 10x20", Places(row));
        Assert.Equal("d", second.Content);
    }

    /// <summary>
    /// The ratio is width by height, in a parent of 300 x 200. FitInParent takes the largest size
    /// inside it, 300 x 150, and EnvelopeParent the smallest that covers it, 400 x 200. None keeps
    /// the 100 x 40 that the rectangle was made with.
    /// </summary>
    [Theory]
    [InlineData(AspectMode.WidthControlsHeight, 100, 50)]
    [InlineData(AspectMode.HeightControlsWidth, 80, 40)]
    [InlineData(AspectMode.FitInParent, 300, 150)]
    [InlineData(AspectMode.EnvelopeParent, 400, 200)]
    [InlineData(AspectMode.None, 100, 40)]
    public void Proportions_are_kept(AspectMode mode, float width, float height)
    {
        RectTransform parent = NewRect("parent", 300, 200);
        AspectFitter fitter = New<AspectFitter>(100, 40, parent);
        fitter.ratio = 2;
        fitter.mode = mode;
        Host.Step();
        Near(new Vector2(width, height), fitter.RectTransform.Size);
    }

    [Fact]
    public void A_layout_leaves_moved_children_alone_until_something_changes()
    {
        HorizontalLayout row = Filled<HorizontalLayout>(200, 20, (10, 20), (20, 20));
        Host.Step();
        RectTransform first = (RectTransform)row.Transform.GetChild(0);
        // Moving a child by hand doesn't ask for a new layout, so the 7 must survive the next
        // step.
        first.AnchoredPosition += new Vector2(7, 0);
        Host.Step();
        Assert.Equal("7,0 10x20", PlaceOf(first));
        row.Enabled = false;
        // A disabled group takes the new value but applies it no sooner than it is enabled again.
        // Then the first child goes back to 0 and the second to 10 + 3.
        row.spacing = 3;
        Host.Step();
        Assert.Equal("7,0 10x20 | 10,0 20x20", Places(row));
        row.Enabled = true;
        Host.Step();
        Assert.Equal("0,0 10x20 | 13,0 20x20", Places(row));
    }

    [Fact]
    public void An_idle_interface_costs_next_to_nothing()
    {
        // 50 rows of 20 make 1000 images, each with a LayoutElement for its row to ask.
        for (int i = 0; i < 50; i++)
        {
            HorizontalLayout row = New<HorizontalLayout>(500, 20);
            for (int k = 0; k < 20; k++)
                New<Image>(20, 20, row.Transform).SceneObject.AddComponent<LayoutElement>();
        }
        Host.World.Graphics = null;
        // Lets everything settle first, so that what is measured below is updates with nothing to
        // do.
        Host.Step(200);
        // 1000 bytes for 400 updates is less than one small object for each, so even a single
        // allocation per update fails.
        Yardstick.AssertAllocates(1000, () =>
        {
            for (int i = 0; i < 400; i++)
                Canvas.ForceUpdate();
        });
        Yardstick.AssertUnder(0.3, Canvas.ForceUpdate);
    }
}
