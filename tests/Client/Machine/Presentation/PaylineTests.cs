/*
 * Draws paylines over a small set of reels and turns the resulting renderers back into short
 * strings of cell names, so that an expectation reads like a path. Create has to run first in each
 * test: it builds the reels, lets the test adjust the Paylines component, and stores the live one
 * in a field that the helpers read. Draw then takes a payline index into the table, the number of
 * winning cells, whether to count from the right, and whether to clear earlier drawings. Shown,
 * Drawn, Name and Cell translate geometry into names by comparing points with the symbols' current
 * positions.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What is drawn over which cells. Cells are 1.5 wide and 1 high with gaps between the reels; a cell's name is its column and row.</summary>
public class PaylineTests : GameTest
{
    /// <summary>A bottom row, a valley, a steep one that leaves out reel 2, and a top row.</summary>
    static readonly int[][] table = [[0, 0, 0, 0, 0], [2, 1, 0, 1, 2], [0, 2, -1, 2, 0], [2, 2, 2, 2, 2]];

    /// <summary>
    /// Set by Create. While Create runs the author callback this is not assigned yet, so callbacks
    /// must use their own parameter.
    /// </summary>
    Paylines lines;

    /// <summary>
    /// Drawing the same payline twice leaves one line, and a length of 3 still runs to the last
    /// reel. In payline 2 the -1 drops reel 2, so the line goes straight from 12 to 32, and it
    /// lists its points from the left even when counted from the right.
    /// </summary>
    [Fact]
    public void ALineRunsThroughAllCellsFromEdgeToEdge()
    {
        Create();
        lines.Draw(1, 3, false, false);
        lines.Draw(1, 3, false, false);
        Assert.Equal("<02 02 11 20 31 42 42>", Drawn());
        lines.Draw(2, 5, true, true);
        Assert.Equal("<00 00 12 32 40 40>", Drawn());
        // The depth is the payline index times 0.01, here 0.02 for payline 2, which keeps crossing
        // lines apart.
        Assert.Equal(2 * 0.01f, lines.GetComponentInChildren<LineRenderer>()![0].Z, 0.0001f);
        lines.Clear();
        Assert.Equal("", Drawn());
    }

    /// <summary>
    /// Types without "OnlyHit" box the whole payline, the others only the winning cells, counted
    /// from the right when reversed. A length of 9 is cut to the four cells payline 2 has. In the
    /// edge-line row, 01&gt;^ is the lower right corner of box 02, because Name calls a shared
    /// corner after the cell below it; its line runs level to the upper left corner of 11. The
    /// harmony row links the winning boxes and then runs on plainly to the right edge.
    /// </summary>
    [Theory]
    [InlineData(Paylines.LineType.Box, 0, 3, true, "[00] [10] [20] [30] [40]")]
    [InlineData(Paylines.LineType.BoxOnlyHit, 0, 3, false, "[00] [10] [20]")]
    [InlineData(Paylines.LineType.BoxOnlyHit, 1, 3, true, "[42] [31] [20]")]
    [InlineData(Paylines.LineType.BoxOnlyHit, 2, 9, false, "[00] [12] [32] [40]")]
    [InlineData(Paylines.LineType.BoxAndCenterLine, 3, 1, true, "[02] [12] [22] [32] [42] 02>-<12 12>-<22 22>-<32 32>-<42")]
    [InlineData(Paylines.LineType.BoxAndCenterLineOnlyHit, 1, 3, false, "[02] [11] [20] 02>-<11 11>-<20")]
    [InlineData(Paylines.LineType.BoxAndCenterLineOnlyHit, 1, 2, true, "[42] [31] <42-31>")]
    [InlineData(Paylines.LineType.BoxAndEdgeLineOnlyHit, 1, 4, false, "[02] [11] [20] [31] 01>^-<11^ 10>^-<20^ 20>^-<30^")]
    [InlineData(Paylines.LineType.BoxAndHarmonyLine, 0, 3, false, "[00] [10] [20] 00>-<10 10>-<20 20>-30-40-40>")]
    public void BoxesStandAroundWinningCells(Paylines.LineType type, int payline, int length, bool reverse, string expected)
    {
        Create(l => l.lineType = type);
        lines.Draw(payline, length, reverse, false);
        // Points within one line are joined by dashes, so the spaces separate whole lines and
        // boxes.
        Assert.Equal(expected, string.Join(' ', Shown().Select(line => Drawn(line).Replace(' ', '-'))));
    }

    /// <summary>
    /// From 00 to 12 the line climbs 2 over a width of 2. It therefore leaves the first box through
    /// its top, 0.5 right and 0.5 up from the centre, before reaching the side at 0.75, and enters
    /// the second through its bottom. Name knows no such points, so the offsets are measured
    /// directly.
    /// </summary>
    [Fact]
    public void LinesBetweenBoxesMeetTheirEdges()
    {
        Create(l => l.lineType = Paylines.LineType.BoxAndHarmonyLine);
        lines.Draw(2, 4, false, false);
        LineRenderer steep = Shown().First(line => !line.loop);
        Assert.Equal(new Vector2(0.5f, 0.5f), From(steep[0], Place(0, 0)));
        Assert.Equal(new Vector2(-0.5f, -0.5f), From(steep[1], Place(1, 2)));

        static Vector2 From(Vector3 point, Vector3 cell) => new(MathF.Round(point.X - cell.X, 3), MathF.Round(point.Y - cell.Y, 3));
    }

    /// <summary>
    /// Five cells leave four gaps, each with one dash 0.2 long. The first is checked to lie midway
    /// between its two cells.
    /// </summary>
    [Fact]
    public void DashesLieBetweenTheCells()
    {
        Create(l => l.lineType = Paylines.LineType.Dotline);
        lines.Draw(0, 5, false, false);
        Assert.Equal(4, Shown().Length);
        Assert.Equal((Place(0, 0).X + Place(1, 0).X) / 2, (Shown()[0][0].X + Shown()[0][1].X) / 2, 0.001f);
        Assert.All(Shown(), dash => Assert.Equal(0.2f, Vector3.Distance(dash[0], dash[1]), 0.001f));
    }

    /// <summary>
    /// Both paylines touch 02 and 42, so 5 + 5 cells make 8 boxes.
    /// </summary>
    [Fact]
    public void PaylinesShareTheBoxOfACell()
    {
        Create(l => (l.lineType, l.colors) = (Paylines.LineType.Box, [Color.Hex("ff0000"), Color.Hex("00ff00"), Color.Hex("0000ff")]));
        lines.Draw(1, 3, false, false);
        lines.Draw(3, 3, false, false);
        Assert.Equal(8, Shown().Length);
        // Payline 3 wraps round the three colours to the first one, and the shared box takes the
        // colour of the payline drawn last. Box 11 belongs to payline 1 alone and keeps the second
        // colour.
        Assert.Equal(Color.Hex("ff0000"), Shown().First(box => Drawn(box) == "[02]").colors.Evaluate(0.5f));
        Assert.Equal(Color.Hex("00ff00"), Shown().First(box => Drawn(box) == "[11]").colors.Evaluate(0.5f));
        lines.Clear();
        lines.Draw(0, 5, false, false);
        Assert.Equal("[00] [10] [20] [30] [40]", Drawn());
    }

    /// <summary>Here the last reel stands for a big one that covers the second and the third.</summary>
    [Fact]
    public void CellsBehindABigSymbolShareItsBox()
    {
        // Of the four winning cells, 10 and 20 both resolve to the symbol at 40, so its box
        // appears once, between 00 and 30. No links are drawn between these boxes; only the tail
        // behind 30 remains.
        Create(l => (l.lineType, l.colors) = (Paylines.LineType.BoxAndHarmonyLine, [Color.White]));
        lines.bigReel = lines.reelGroup!.GetReel(4)!;
        foreach (int column in (int[])[1, 2])
            lines.reelGroup.GetReel(column)!.GetMainSymbol(0).SetVisualDelegate(lines.bigReel.GetMainSymbol(0));
        lines.Draw(0, 4, false, false);
        Assert.Equal("[00] [40] [30] 30>-40-40>", string.Join(' ', Shown().Select(line => Drawn(line).Replace(' ', '-'))));
    }

    /// <summary>
    /// An empty colour list suppresses drawing altogether, unless useRootColor is set, which makes
    /// the list unnecessary.
    /// </summary>
    [Fact]
    public void WithoutColoursThereAreNoLines()
    {
        Create(l => l.colors = []);
        lines.Draw(0, 3, false, false);
        Assert.Equal("", Drawn());
        lines.useRootColor = true;
        lines.Draw(0, 3, false, false);
        Assert.Equal("<00 00 10 20 30 40 40>", Drawn());
    }

    /// <summary>
    /// The third argument of Draw is the side the win counts from. A drawer bound to the other side
    /// has to ignore the call and leave nothing behind.
    /// </summary>
    [Theory]
    [InlineData(Paylines.DirectionType.Both, true, true)]
    [InlineData(Paylines.DirectionType.LeftToRight, true, false)]
    [InlineData(Paylines.DirectionType.RightToLeft, false, true)]
    public void ADrawerCanTakeOneDirectionOnly(Paylines.DirectionType direction, bool fromLeft, bool fromRight)
    {
        Create(l => l.directionType = direction);
        lines.Draw(0, 3, false, false);
        Assert.Equal(fromLeft, Shown().Length > 0);
        lines.Clear();
        lines.Draw(0, 3, true, false);
        Assert.Equal(fromRight, Shown().Length > 0);
    }

    /// <summary>
    /// Cell 11 gets no marker because invalidIdList names its symbol's id. The second win covers 02
    /// and 12, but 02 is marked already, so only 12 is added. The last call clears these and counts
    /// two cells from the right.
    /// </summary>
    [Fact]
    public void MarkersLieOnWinningCells()
    {
        Create(l => (l.paylinesType, l.invalidIdList) = (Paylines.PaylinesType.Object, ["2"]));
        lines.Draw(1, 3, false, false);
        lines.Draw(3, 2, false, false);
        Assert.Equal("02 20 12", Markers());
        lines.Draw(0, 2, true, true);
        Assert.Equal("40 30", Markers());
    }

    /// <summary>
    /// The first marker comes within the call and the next about a tenth of a second later.
    /// Clearing in between must also cancel the third, or it would turn up on an empty field.
    /// </summary>
    [Fact]
    public void MarkersCanComeOneByOne()
    {
        Create(l => (l.paylinesType, l.objectType) = (Paylines.PaylinesType.Object, Paylines.ObjectType.SequentialByReel));
        lines.Draw(0, 3, false, false);
        Assert.Equal("00", Markers());
        Host.Run(0.12);
        Assert.Equal("00 10", Markers());
        lines.Clear();
        Host.Run(0.3);
        Assert.Equal("", Markers());
    }

    /// <summary>
    /// Reel 2 has no cell in this payline, but the straight way from 12 to 32 leads over 22, so
    /// that cell is passed too. The marker starts and ends 1 beyond the centres of the outer cells.
    /// </summary>
    [Theory]
    [InlineData(false, "00 12 22 32 40")]
    [InlineData(true, "40 32 22 12 00")]
    public void AMarkerRunsAlongTheWholePayline(bool reverse, string cells)
    {
        Create(l => (l.paylinesType, l.railwayMoveDuration) = (Paylines.PaylinesType.Railway, 1.2f));
        lines.Draw(2, 3, reverse, false);
        Host.Step();
        List<string> passed = [];
        float last = Marker().X, outside = reverse ? Place(4, 0).X + 1 : Place(0, 0).X - 1;
        Assert.Equal(outside, last, 0.2f);
        for (int i = 0; i < 80; i++)
        {
            Host.Step();
            float x = Marker().X;
            // Measured in the running direction, each step may go forward by at most 0.25, so the
            // marker neither turns back nor jumps.
            Assert.InRange((x - last) * (reverse ? -1 : 1), -0.001f, 0.25f);
            last = x;
            // The tolerance has to be more than half of what the marker travels in a step, or it
            // could skip a centre between two samples. A cell seen in successive steps is noted
            // once.
            if (Cell(Marker(), 0.09f) is { } cell && passed.LastOrDefault() != cell)
                passed.Add(cell);
        }
        Assert.Equal(cells, string.Join(' ', passed));
        Assert.Equal(reverse ? Place(0, 0).X - 1 : Place(4, 0).X + 1, last, 0.001f);
        lines.Clear();
        Assert.Empty(lines.GetComponentsInChildren<SpriteRenderer>());

        Vector3 Marker() => Assert.Single(lines.GetComponentsInChildren<SpriteRenderer>()).Transform.Position;
    }

    /// <summary>
    /// With a lengthOffset of 1, a length of 3 shows the child at index 1 and a length of 5 the one
    /// at index 3. Index 7 has no authored payline and must leave what is shown alone.
    /// </summary>
    [Fact]
    public void AuthoredPaylinesShowThePartForTheirLength()
    {
        Create(l =>
        {
            l.paylinesType = Paylines.PaylinesType.ObjectArray;
            l.paylineObjects = [.. Enumerable.Range(0, 2).Select(i =>
            {
                PaylineObjectArrayElement payline = new SceneObject($"payline{i}", l.Transform).AddComponent<PaylineObjectArrayElement>();
                (payline.initializeType, payline.lengthOffset) = (PaylineObjectArrayElement.InitializeType.Children, 1);
                foreach (string name in (string[])["two", "three", "four", "five"])
                    new SceneObject(name, payline.Transform).AddComponent<SpriteRenderer>();
                return payline.SceneObject;
            })];
        });
        Assert.Equal("", Names());
        lines.Draw(1, 3, false, true);
        lines.Draw(7, 3, false, false);
        Assert.Equal("payline1/three", Names());
        lines.Draw(0, 5, false, true);
        Assert.Equal("payline0/five", Names());

        string Names() => string.Join(' ', lines.GetComponentsInChildren<SpriteRenderer>().Select(s => $"{s.Transform.Parent!.Name}/{s.Name}"));
    }

    /// <summary>
    /// With reel 0 moved to x = 50, its cell 02 is now the rightmost and has to come last, although
    /// its column number is still the lowest.
    /// </summary>
    [Fact]
    public void CellsCanBeOrderedByWhereTheReelsStand()
    {
        Create();
        Transform first = lines.reelGroup!.GetReel(0)!.Transform;
        first.Position = first.Position with { X = 50 };
        lines.SetDrawOrder(Paylines.DrawOrder.Position, false);
        lines.Draw(1, 3, false, false);
        Assert.Equal("<11 11 20 31 42 02 02>", Drawn());
    }

    /// <summary>
    /// The ignored win must neither draw nor raise the event. Both wins have index 3, so an event
    /// for the first would make the story "3 3".
    /// </summary>
    [Fact]
    public void TheHelperLeavesOutWinsOfIgnoredKinds()
    {
        Create();
        PaylinesHelper helper = new([lines]);
        helper.OnPaylineDrawEvent.Add(win => Story.Add(win.paylineIndex));
        helper.Draw(new() { paylineIndex = 3, feature = 1 }, SlotMachine.PaylineIgnoreType.Feature1, false);
        Assert.Equal("", Drawn());
        helper.Draw(new() { paylineIndex = 3 }, SlotMachine.PaylineIgnoreType.Feature1, false);
        Assert.Equal("<02 02 12 22 32 42 42>", Drawn());
        Assert.Equal("3", Story.Take());
    }

    /// <summary>A shining line grows to the whole way that was drawn, and one of another win begins anew.</summary>
    [Fact]
    public void LightFollowsWhatIsDrawn()
    {
        Create(l =>
        {
            LineRenderer source = l.template.GetComponent<LineRenderer>()!;
            source.Enabled = false;
            LineLight light = l.template.AddComponent<LineLight>();
            (light.source, light.coats) = (source, [new() { line = new SceneObject("coat", l.template.Transform).AddComponent<LineRenderer>() }]);
            light.spark = new SceneObject("spark", l.template.Transform).AddComponent<SpriteRenderer>();
        });
        for (int payline = 0; payline < 2; payline++)
        {
            lines.Draw(payline, 3, false, true);
            LineLight light = Assert.Single(lines.GetComponentsInChildren<LineLight>());
            LineRenderer coat = light.coats[0].line;
            Host.Step(3);
            // After three steps the tip of the coat is still short of the fourth reel. This also
            // holds in the second round, so the new win doesn't inherit the full length of the one
            // before.
            Assert.InRange(coat[coat.PointCount - 1].X, Place(0, 0).X - 0.75f, Place(3, 0).X);
            Host.Run(0.5);
            Assert.Equal(Drawn(light.source), Drawn(coat));
            HashSet<bool> seen = [];
            for (int i = 0; i < 150; i++)
            {
                Host.Step();
                seen.Add(light.spark!.Enabled);
            }
            // Both values turn up within 150 steps, so the spark goes on and off instead of
            // staying in one state.
            Assert.Equal(2, seen.Count);
        }
    }

    /// <summary>
    /// Reels stand 2 apart and cells are 1.5 wide, which leaves gaps of 0.5 for links and dashes.
    /// The author callback runs after the defaults are set, so it can override them, and before the
    /// first steps, so the component starts with the test's settings.
    /// </summary>
    void Create(Action<Paylines>? author = null)
    {
        TestMachine.CreateReels(reels =>
        {
            for (int i = 0; i < reels.Column; i++)
                reels.GetReel(i)!.Transform.LocalPosition = new Vector3(i * 2, 0, 0);
            Paylines drawer = new SceneObject("Lines", reels.Transform.Parent).AddComponent<Paylines>();
            drawer.colors = [Color.White];
            drawer.template = SceneObject.Blueprint("piece");
            drawer.template.AddComponent<LineRenderer>();
            drawer.template.AddComponent<SpriteRenderer>();
            author?.Invoke(drawer);
        });
        Host.Step(2);
        lines = SceneObject.FindFirst<Paylines>()!;
        lines.SetPaylinesData(false, [.. table.Select(rows => rows.ToList())]);
    }

    LineRenderer[] Shown() => [.. lines.GetComponentsInChildren<LineRenderer>()];

    string Markers() => string.Join(' ', lines.GetComponentsInChildren<SpriteRenderer>().Select(marker => Cell(marker.Transform.Position, 0.01f)));

    string Drawn() => string.Join(' ', Shown().Select(Drawn));

    /// <summary>A box by its cell, or the points of a line.</summary>
    string Drawn(LineRenderer line)
    {
        Vector3[] points = [.. Enumerable.Range(0, line.PointCount).Select(i => line[i])];
        if (!line.loop)
            return string.Join(' ', points.Select(Name));
        // Corners 1 and 3 have to be the upper right and the lower left, or the size would come
        // out negative. The box is smaller than the cell by one line width, so the outer side of
        // the stroke lies on the cell's edge. The other two corners give the centre.
        Vector3 size = points[1] - points[3];
        Assert.Equal((1.5f - line.width, 1 - line.width), (MathF.Round(size.X, 3), MathF.Round(size.Y, 3)));
        return $"[{Cell((points[0] + points[2]) / 2, 0.01f)}]";
    }

    /// <summary>The middle of a cell, or a point of its edge: "&lt;" and "&gt;" for the sides, "^" and "v" for above and below.</summary>
    string Name(Vector3 point)
    {
        // The order decides the name where several would fit: centre and sides come first, then
        // above before below, so a corner between two stacked cells is named after the lower one.
        // The middle of a top or bottom edge is left out and gives "?".
        foreach (int y in (int[])[0, 1, -1])
            foreach (int x in (int[])[0, 1, -1])
                if (Cell(point - new Vector3(x * 0.75f, y * 0.5f, 0), 0.01f) is { } cell && (x != 0 || y == 0))
                    return (x < 0 ? "<" : "") + cell + (x > 0 ? ">" : "") + (y > 0 ? "^" : y < 0 ? "v" : "");
        return "?";
    }

    /// <summary>
    /// Compares x and y only, because drawings are shifted in depth by payline. Returns null when
    /// no centre is near enough; the tolerances in use are far smaller than the spacing of cells,
    /// so at most one can match.
    /// </summary>
    string? Cell(Vector3 point, float tolerance)
    {
        for (int column = 0; column < TestMachine.Columns; column++)
            for (int row = 0; row < TestMachine.Rows; row++)
                if (Vector2.Distance(new Vector2(point.X, point.Y), new Vector2(Place(column, row).X, Place(column, row).Y)) <= tolerance)
                    return $"{column}{row}";
        return null;
    }

    /// <summary>
    /// Reads the symbol's current position, so names stay right after a test has moved a reel.
    /// </summary>
    Vector3 Place(int column, int row) => lines.reelGroup!.GetReel(column)!.GetMainSymbol(row).Transform.Position;
}
