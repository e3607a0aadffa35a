namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// Makes a plain line shine that other code draws on the same object: it grows from its start in several coats of its colour, and a
/// light runs along it.
/// </summary>
public sealed class LineLight : Component
{
    /// <summary>A line along the same way with a width and a look of its own.</summary>
    [AuthoredRecord]
    public sealed class Coat
    {
        public LineRenderer line;

        /// <summary>Lies across the line. It needs a texture to itself.</summary>
        public Sprite? picture;

        /// <summary>0 keeps the line's colour, 1 is white.</summary>
        public float whiteness;
        public float opacity = 1;
    }

    /// <summary>What other code draws. It is switched off itself.</summary>
    public LineRenderer source;
    public Coat[] coats = [];
    public SpriteRenderer? spark;

    /// <summary>Seconds in which the line grows to its end.</summary>
    public float growTime = 0.3f;

    /// <summary>Units that the light runs in a second, and how many it lies behind the end before it comes again.</summary>
    public float sparkSpeed = 7;
    public float sparkGap = 5;

    readonly List<Vector3> way = [];
    Gradient? dye;
    float length;
    float time;
    bool isGrown;

    protected override void Awake()
    {
        foreach (Coat coat in coats)
            coat.line.texture = coat.picture?.Texture;
    }

    protected override void OnEnable()
    {
        (time, isGrown, dye) = (0, false, null);
        way.Clear();
        foreach (Coat coat in coats)
            coat.line.PointCount = 0;
    }

    protected override void LateUpdate()
    {
        if (source.PointCount < 2)
            return;
        if (way.Count == 0)
            Measure();
        if (dye != source.colors)
            Dye();
        time += Clock.Delta;
        if (!isGrown)
            Grow();
        if (spark.Exists())
            RunSpark(spark);
    }

    /// <summary>A box begins in the middle of a side, where its ends meet without a seam.</summary>
    void Measure()
    {
        for (int i = 0; i < source.PointCount; i++)
            way.Add(source[i]);
        if (source.loop)
        {
            Vector3 seam = (way[0] + way[^1]) / 2;
            way.Insert(0, seam);
            way.Add(seam);
        }
        length = 0;
        for (int i = 1; i < way.Count; i++)
            length += Vector3.Distance(way[i - 1], way[i]);
    }

    void Dye()
    {
        dye = source.colors;
        Color color = dye.Evaluate(0);
        foreach (Coat coat in coats)
        {
            Color own = Color.Lerp(color, Color.White, coat.whiteness).WithAlpha(coat.opacity);
            coat.line.colors = new Gradient(own, own);
        }
        if (spark.Exists())
            spark.Color = Color.Lerp(color, Color.White, 0.6f);
    }

    void Grow()
    {
        isGrown = time >= growTime;
        (Vector3 end, int passed) = FindPlace(GrownLength);
        foreach (Coat coat in coats)
        {
            coat.line.PointCount = passed + 1;
            for (int i = 0; i < passed; i++)
                coat.line[i] = way[i];
            coat.line[passed] = end;
        }
    }

    void RunSpark(SpriteRenderer light)
    {
        float at = isGrown ? (length + (time - growTime) * sparkSpeed) % (length + sparkGap) : GrownLength;
        light.Enabled = at <= length;
        light.Transform.Position = FindPlace(at).Place;
    }

    float GrownLength => isGrown ? length : length * (1 - MathF.Pow(1 - time / growTime, 2));

    /// <summary>The place at a distance from the start, and how many points of the way lie before it.</summary>
    (Vector3 Place, int Passed) FindPlace(float distance)
    {
        for (int i = 1; i < way.Count; i++)
        {
            float step = Vector3.Distance(way[i - 1], way[i]);
            if (distance < step)
                return (Vector3.Lerp(way[i - 1], way[i], distance / step), i);
            distance -= step;
        }
        return (way[^1], way.Count - 1);
    }
}
