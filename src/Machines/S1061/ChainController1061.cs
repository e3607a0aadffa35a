/*
 * Draws the outline of a group of cells with pooled line renderers. Outline turns cell numbers
 * into corners on a grid, and DrawLine scales these to the scene and hands them to a line.
 * Ordinary lines gather in activeRenderer until Initialize returns them, while upgradeRenderer
 * holds at most one line, replaced by the next upgrade. Awake makes the pool, which has to exist
 * before a line is drawn.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Lays a chain around cells of the link that hang together.</summary>
public sealed class ChainController1061 : Component
{
    public const float width = 1.28f, height = 1.02f;

    const float depth = 1, factorMax = 1.5f;
    const string shaderChainTile = "_TileValue", shaderFactor = "_Factor";
    const int ROW_COUNT = Sheet1061.LinkRows, COLUMN_COUNT = Sheet1061.Columns, PreparedLines = 20;

    public float lockingTime = 0.3f, factorMin;
    public LineRenderer lineRendererReference;
    public Sprite chainPicture;
    public SceneObject lineRendererPool;
    public Transform lineRendererTarget;

    readonly List<LineRenderer> activeRenderer = [];
    SceneObjectPool<LineRenderer> pool;
    LineRenderer? upgradeRenderer;

    /// <summary>The corners around the lowest of the leftmost cells and all that hang on it, clockwise.</summary>
    public static List<TilePos> Outline(IEnumerable<int> cells)
    {
        // Cells count from the top left, row by row, while y grows upwards, so cell 0 becomes (0,
        // ROW_COUNT). A tile goes by its lower left corner, which lets tiles and corners share one
        // type.
        HashSet<TilePos> tiles = [.. cells.Select(cell => new TilePos(cell % COLUMN_COUNT, ROW_COUNT - cell / COLUMN_COUNT))];
        if (tiles.Count == 0)
            return [];
        // No tile lies to the left of this one or directly below it, so its lower left corner is
        // on the outer edge and the walk passes it just once per round.
        TilePos start = tiles.MinBy(tile => (tile.x, tile.y)), corner = start, way = default;
        TilePos left = new(-1, 0), right = new(1, 0), up = new(0, 1), down = new(0, -1);
        List<TilePos> corners = [];
        // The corner equals the start at first, so the test has to come after the step. One cell
        // gives 4 corners and two side by side give 6, as points on straight edges are kept. Cells
        // not joined to the start by their sides are left out, and so are holes.
        do
        {
            corners.Add(corner);

            // The walk keeps the tiles on its right: upper left, upper right, lower left, lower right of the corner.
            way = (Has(-1, 0), Has(0, 0), Has(-1, -1), Has(0, -1)) switch
            {
                (true, false, false, true) => way == up ? right : left,
                (false, true, true, false) => way == right ? down : up,
                (true, _, false, _) => left,
                (false, true, _, _) => up,
                (_, _, true, false) => down,
                _ => right,
            };
            corner = new(corner.x + way.x, corner.y + way.y);
        }
        while (corner != start);
        return corners;

        bool Has(int x, int y) => tiles.Contains(new(corner.x + x, corner.y + y));
    }

    /// <summary>
    /// Empties each ordinary line before returning it, then gives back the upgrade line as well.
    /// DrawLine sets the points and shader values anew on whatever line it gets.
    /// </summary>
    public void Initialize()
    {
        foreach (LineRenderer line in activeRenderer)
        {
            line.Material.SetFloat(shaderFactor, factorMax);
            line.PointCount = 0;
            pool.Return(line);
        }
        activeRenderer.Clear();
        InitializeUpgradeLine();
    }

    public IEnumerator DrawLines(List<int> chainList)
    {
        Initialize();
        DrawLine(chainList, false);
        yield return Wait.Seconds(lockingTime);
    }

    /// <summary>
    /// An ordinary line joins those already drawn, while an upgrade replaces the previous upgrade.
    /// An empty list returns early and so leaves an earlier upgrade line in place.
    /// </summary>
    public void DrawLine(List<int> lockList, bool isUpgrade)
    {
        List<TilePos> corners = Outline(lockList);
        if (corners.Count == 0)
            return;
        LineRenderer line = pool.Get();
        line.Transform.SetParent(lineRendererTarget, false);
        line.texture = chainPicture.Texture;
        // A closed outline has as many unit sides as corners, so the value grows with the chain's
        // length.
        line.Material.SetFloat(shaderChainTile, corners.Count);
        line.Material.SetFloat(shaderFactor, factorMin);
        // Corner (1, 2) lands at (1.28, 2.04), with depth as z.
        line.SetPoints(corners.Select(corner => new Vector3(width * corner.x, height * corner.y, depth)));
        if (!isUpgrade)
        {
            activeRenderer.Add(line);
            return;
        }
        InitializeUpgradeLine();
        upgradeRenderer = line;
    }

    protected override void Awake() => pool = lineRendererReference.PoolOfCopies(lineRendererPool, PreparedLines);

    void InitializeUpgradeLine()
    {
        if (upgradeRenderer is not null)
            pool.Return(upgradeRenderer);
        upgradeRenderer = null;
    }

    /// <summary>
    /// Compared by value, on which both the set of tiles and the end of the walk rely.
    /// </summary>
    public readonly record struct TilePos(int x, int y);
}
