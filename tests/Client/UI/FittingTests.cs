/*
 * Checks three layout helpers: one shrinks text to its rect, one picks a row's spacing by its
 * active children and one centres the last line of a grid. Each test sets a component up, steps
 * the host so that layout runs, and reads the resulting transforms.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

public sealed class FittingTests : InterfaceTest
{
    /// <summary>
    /// The scale is the rect's size divided by the preferred size, along the chosen axis only. The
    /// pivot moves to the upper left so that the left edge stays at -50, half the width of 100.
    /// Text that already fits keeps a scale of one and is not enlarged.
    /// </summary>
    [Theory]
    [InlineData(TextFit.FitType.Horizontal)]
    [InlineData(TextFit.FitType.Vertical)]
    public void A_text_too_large_for_its_rect_shrinks_as_a_whole(TextFit.FitType type)
    {
        Text text = NewUi<Text>(100, 20);
        text.Font = new Font(Font.Default.Data) { IsDynamic = false };
        (text.FontSize, text.Align) = (40, TextAlign.UpperLeft);
        text.Content = "A long line of letters";
        TextFit fit = text.SceneObject.AddComponent<TextFit>();
        fit.fitType = type;
        text.Content += "!";
        Host.Step();
        Vector2 share = text.RectTransform.Size / text.PreferredSize;
        Near(type == TextFit.FitType.Horizontal ? share.X : share.Y, text.Transform.LocalScale.Y, 1e-4f);
        Near(-50, text.Transform.LocalPosition.X);
        Assert.Equal((new Vector2(0, 1), false), (text.RectTransform.Pivot, text.Wrap));
        (text.Content, text.FontSize) = ("x", 10);
        Host.Step();
        Assert.Equal(Vector3.One, text.Transform.LocalScale);
    }

    /// <summary>
    /// One active child takes the first entry, two the second; five run past the list and take the
    /// last, 20. With none active the row keeps its own 7.
    /// </summary>
    [Theory]
    [InlineData(1, 40)]
    [InlineData(2, 30)]
    [InlineData(5, 20)]
    [InlineData(0, 7)]
    public void A_row_has_a_gap_for_each_number_of_children(int children, float spacing)
    {
        HorizontalLayout row = NewUi<HorizontalLayout>(400, 100);
        row.spacing = 7;
        for (int i = 0; i < 6; i++)
            NewRect(10, 10, parent: row.Transform).SceneObject.SetActive(false);
        row.SceneObject.AddComponent<LayoutGroupAutoSpacing>().spacingList.AddRange([40, 30, 20]);
        Host.Step();
        for (int i = 0; i < children; i++)
            row.Transform.GetChild(i + 1).SceneObject.SetActive(true);
        Host.Step();
        Assert.Equal(spacing, row.spacing);
    }

    /// <summary>
    /// Seven cells in three columns leave one over, which stands at x 0 instead of under the first
    /// column. Neighbours are 110 apart, spacing of 10 included, and the opposite corner mirrors
    /// both axes.
    /// </summary>
    [Theory]
    [InlineData(GridCorner.UpperLeft, "-110,110 0,110 110,110 -110,0 0,0 110,0 0,-110")]
    [InlineData(GridCorner.LowerRight, "110,-110 0,-110 -110,-110 110,0 0,0 -110,0 0,110")]
    public void A_last_line_that_is_not_full_stands_in_the_middle(GridCorner corner, string places)
    {
        GridLayoutGroupCenter grid = NewUi<GridLayoutGroupCenter>(400, 400);
        (grid.constraint, grid.constraintCount, grid.spacing, grid.childAlign, grid.startCorner) = (GridConstraint.FixedColumns, 3, new Vector2(10), TextAlign.MiddleCenter, corner);
        for (int i = 0; i < 7; i++)
            NewRect(10, 10, parent: grid.Transform);
        Host.Step();
        Assert.Equal(places, string.Join(' ', grid.Transform.Children.Select(c => FormattableString.Invariant($"{c.LocalPosition.X:0},{c.LocalPosition.Y:0}"))));
    }
}
