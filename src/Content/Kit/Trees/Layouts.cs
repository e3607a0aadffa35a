namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>What places its children by itself. Hidden ones leave no gap.</summary>
public static class Layouts
{
    extension(Component parent)
    {
        /// <summary>Side by side, each with its own size.</summary>
        public HorizontalLayout Row(float spacing = 12, string name = "row") => Fitted(parent.Child<HorizontalLayout>(name), spacing);

        /// <summary>One below the other.</summary>
        public VerticalLayout Column(float spacing = 12, string name = "column") => Fitted(parent.Child<VerticalLayout>(name), spacing);

        /// <summary>In cells of one size; a last line that isn't full stands in the middle.</summary>
        public GridLayout Grid(float cellWidth, float cellHeight, int columns, float spacing = 12)
        {
            GridLayout grid = parent.Child<GridLayout>("grid");
            (grid.cellSize, grid.spacing, grid.childAlign, grid.alignLastLine) = (new Vector2(cellWidth, cellHeight), new Vector2(spacing), TextAlign.MiddleCenter, true);
            (grid.constraint, grid.constraintCount) = (GridConstraint.FixedColumns, columns);
            Fit(grid);
            return grid;
        }

        /// <summary>A window onto content that may be longer than it. Put a <see cref="Column"/> or <see cref="Grid"/> into its content.</summary>
        public ScrollView Scroll(float width, float height, bool sideways = false)
        {
            ScrollView scroll = parent.Child<TouchCatcher>("scroll").Sized(width, height).Add<ScrollView>();
            scroll.Add<ClipRect>();
            (scroll.horizontal, scroll.vertical) = (sideways, !sideways);
            VerticalLayout content = scroll.Column(0, "content").Pinned(sideways ? Side.Left : Side.Top);
            scroll.content = content.RectTransform;
            return scroll;
        }

        /// <summary>A list whose items code makes from a template; drags, flicks and pages are its own business.</summary>
        public T List<T>(float width, float height, float space = 10, bool sideways = false) where T : BaseListView, new()
        {
            T list = parent.Child<T>("list").Sized(width, height);
            list.Add<ClipRect>();
            (list.space, list.direction) = (space, sideways ? BaseListView.Direction.Horizontal : BaseListView.Direction.Vertical);
            return list;
        }

        /// <summary>Something that code makes copies of; it doesn't show itself.</summary>
        public T Item<T>(string name, float width, float height) where T : Component, new() => parent.Child<T>(name).Sized(width, height).Hidden();
    }

    static T Fitted<T>(T line, float spacing) where T : LineLayout
    {
        (line.spacing, line.childAlign) = (spacing, TextAlign.MiddleCenter);
        Fit(line);
        return line;
    }

    static void Fit(Component layout)
    {
        ContentFitter fitter = layout.Add<ContentFitter>();
        (fitter.horizontal, fitter.vertical) = (FitMode.Preferred, FitMode.Preferred);
    }
}
