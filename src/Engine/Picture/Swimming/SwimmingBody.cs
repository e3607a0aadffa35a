namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// A body that swims: a wave runs down its spine, and it leans into the turns of its object by itself. It looks along its object's
/// forward axis. Its material gives the beat of the tail ("_MoveSpeed") and of the fins ("_TailSpeedRed").
/// </summary>
public sealed class SwimmingBody : SkinnedMeshRenderer
{
    /// <summary>The place of the body that lies at its object's origin.</summary>
    public const float Shoulder = 0.48f;

    const float MostBend = 1.3f, BendEasing = 7;
    const float UsualBeat = 7, UsualFinBeat = 5.6f;

    public BodyShape shape = new();

    /// <summary>One that has its texture for itself.</summary>
    public Sprite? skin;

    readonly BodyRings?[] levels = new BodyRings?[BodyRings.Levels.Length];
    Vector3 lastForward;

    /// <summary>In radians over the body's length.</summary>
    public float Bend { get; private set; }

    internal float Phase { get; private set; }

    internal float FinPhase { get; private set; }

    private protected override Bounds OwnBounds => new(new Vector3(-shape.halfWidth, -shape.Reach, Shoulder - shape.Length), new Vector3(shape.halfWidth, shape.Reach, Shoulder));

    protected internal override void OnEnable()
    {
        FinPhase = Phase = Chance.Range(0, MathF.Tau);
        lastForward = Vector3.Zero;
    }

    protected internal override void LateUpdate()
    {
        float seconds = Clock.Delta;
        if (seconds <= 0)
            return;
        Vector3 forward = Transform.Forward;
        float turnRate = Vector3.Cross(lastForward, forward).Y / seconds;
        lastForward = forward;
        Bend += (Math.Clamp(turnRate * 0.9f, -MostBend, MostBend) - Bend) * MathF.Min(1, seconds * BendEasing);
        // It beats harder in a turn.
        Phase += seconds * Value("_MoveSpeed", UsualBeat) * (1 + 0.57f * MathF.Abs(Bend));
        FinPhase += seconds * Value("_TailSpeedRed", UsualFinBeat);
    }

    internal override void Draw(QuadBatch batch)
    {
        float size = MathF.Abs(Transform.LossyScale.X);
        if (size <= 0 || !batch.View.Orthographic && batch.View.Distance(Transform.Position) < -size)
            return;
        float pixels = size / batch.View.PixelAt(Transform.Position);
        int level = 0;
        while (pixels > BodyRings.Levels[level].Pixels)
            level++;
        Begin(batch, skin.OrNull()?.Texture);
        new BodyPainter(batch, this, levels[level] ??= new BodyRings(shape, level), size).Paint();
        batch.End();
    }

    float Value(string name, float usual) => Material.Value(SharedMaterial, ActiveOverrides, name, new Color(usual, 0, 0)).R;
}
