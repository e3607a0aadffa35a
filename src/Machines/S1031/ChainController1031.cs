namespace SlotGame.Machine.S1031;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using static CoinManager1031;

/// <summary>Draws a chain around the locked cells, and around the empty ones that they enclose.</summary>
public sealed class ChainController1031 : Component
{
    public const string shaderChainTile = "_TileValue", shaderFactor = "_Factor";

    const int PreparedLines = 3, FewestPoints = 4;
    const float SoundStart = 0.3f, UndrawingTime = 0.4f;

    /// <summary>Rings of locked cells, and a cell of each hole in them.</summary>
    static readonly (int[] Locked, int[] Starts)[] matchTypes =
    [
        ([0, 1, 2, 5, 7, 10, 11, 12], [6]),
        ([1, 2, 3, 6, 8, 11, 12, 13], [7]),
        ([2, 3, 4, 7, 9, 12, 13, 14], [8]),
        ([0, 1, 2, 3, 5, 8, 10, 11, 12, 13], [6]),
        ([1, 2, 3, 4, 6, 9, 11, 12, 13, 14], [7]),
        ([0, 1, 2, 3, 4, 5, 9, 10, 11, 12, 13, 14], [6]),
        ([0, 1, 2, 3, 4, 5, 7, 9, 10, 11, 12, 13, 14], [6, 8]),
    ];

    /// <summary>Seconds for each corner of a line.</summary>
    public float lockingTimePerDot = 0.05f;
    public LineRenderer lineRendererReference;
    public SceneObject lineRendererPool;
    /// <summary>Stands on the lower left corner of the grid.</summary>
    public Transform lineRendererTarget;
    public SoundPlayer lockingChainSound, lockingExtraChainSound;
    public float width = 1, height = 1, depth = 1;
    /// <summary>The factors of a line before and after it is drawn.</summary>
    public float factorMax = 1.5f, factorMin;

    readonly List<LineRenderer> activeRenderer = [];
    SceneObjectPool<LineRenderer> lineRendererOP;

    /// <summary>A cell counted from the lower left, or its lower left corner.</summary>
    public readonly record struct TilePos(int x, int y)
    {
        public static TilePos Of(int cell) => new(cell % ROW_COUNT, COLUMN_COUNT - 1 - cell / ROW_COUNT);
    }

    /// <summary>The corners of the outline, and then those of every hole.</summary>
    public static List<List<TilePos>> CalculateLinePosition(IReadOnlyCollection<int> cells)
    {
        HashSet<TilePos> tiles = [.. cells.Select(TilePos.Of)];
        return tiles.Count == 0 ? [] : [Walk(tiles, tiles.MinBy(tile => (tile.x, tile.y))), .. ReturnDrawLineList(cells).Select(hole => Walk(tiles, TilePos.Of(hole)))];
    }

    public void Initialize()
    {
        foreach (LineRenderer line in activeRenderer)
        {
            Tweens.Kill(line.Material);
            line.Material.SetFloat(shaderFactor, factorMax);
            line.PointCount = 0;
            lineRendererOP.Return(line);
        }
        activeRenderer.Clear();
    }

    public IEnumerator DrawLine(List<int> cells)
    {
        Initialize();
        List<List<TilePos>> lines = CalculateLinePosition(cells);
        foreach (List<TilePos> hole in lines.Skip(1))
            StartRoutine(Draw(hole, lockingExtraChainSound));
        if (lines.Count > 0)
            yield return Draw(lines[0], lockingChainSound);
    }

    /// <summary>Takes the chain off the way it was put on.</summary>
    public IEnumerator Undraw()
    {
        foreach (LineRenderer line in activeRenderer)
            line.Material.TweenFloat(shaderFactor, factorMax, UndrawingTime).SetEase(Ease.Linear);
        yield return Wait.Seconds(UndrawingTime);
        Initialize();
    }

    protected override void Awake() => lineRendererOP = lineRendererReference.PoolOfCopies(lineRendererPool, PreparedLines);

    static int[] ReturnDrawLineList(IReadOnlyCollection<int> cells) =>
        matchTypes.LastOrDefault(type => type.Locked.All(cells.Contains) && !type.Starts.Any(cells.Contains)).Starts ?? [];

    /// <summary>Keeps the locked tiles on its right hand until it is back, or can't go on.</summary>
    static List<TilePos> Walk(HashSet<TilePos> tiles, TilePos start)
    {
        List<TilePos> corners = [];
        TilePos at = start, step = default;
        do
        {
            corners.Add(at);
            step = GetNextVector(tiles.Contains(new(at.x - 1, at.y)), tiles.Contains(at), tiles.Contains(new(at.x - 1, at.y - 1)), tiles.Contains(new(at.x, at.y - 1)), step);
            at = new(at.x + step.x, at.y + step.y);
        }
        while (at != start && step != default);
        return corners;
    }

    /// <summary>Where two tiles touch only at the corner, the walk turns back onto the one that it came along.</summary>
    static TilePos GetNextVector(bool upperLeft, bool upperRight, bool lowerLeft, bool lowerRight, TilePos prevVector) => (upperLeft, upperRight, lowerLeft, lowerRight) switch
    {
        (true, false, false, true) => new(prevVector.y, 0),
        (false, true, true, false) => new(0, -prevVector.x),
        (true, _, false, _) => new(-1, 0),
        (false, true, _, _) => new(0, 1),
        (_, _, true, false) => new(0, -1),
        (_, false, _, true) => new(1, 0),
        _ => default,
    };

    IEnumerator Draw(List<TilePos> corners, SoundPlayer sound)
    {
        if (corners.Count < FewestPoints)
            yield break;
        float time = lockingTimePerDot * corners.Count;
        LineRenderer line = lineRendererOP.Get();
        activeRenderer.Add(line);
        line.Transform.SetParent(lineRendererTarget, false);
        line.SetPoints(corners.Select(corner => new Vector3(width * corner.x, height * corner.y, depth)));
        line.Material.SetFloat(shaderFactor, factorMax);
        line.Material.SetFloat(shaderChainTile, corners.Count);
        line.Material.TweenFloat(shaderFactor, factorMin, time).SetEase(Ease.Linear);
        yield return Wait.Seconds(time * SoundStart);
        sound.Play();
        yield return Wait.Seconds(time * (1 - SoundStart));
        sound.Stop();
    }
}
