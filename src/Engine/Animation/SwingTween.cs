namespace Pelmora.Engine;

using System.Numerics;

enum SwingKind
{
    Position,
    Rotation,
    Scale,
}

/// <summary>Swings an object around the state in which it found it, and leaves it in that state.</summary>
abstract class SwingTween(Transform transform, SwingKind kind, float duration, int vibrato, bool snapping) : Tween(transform, duration)
{
    const int FewestSwings = 3;

    Vector3[] offsets = [];
    Vector3 start;
    Quaternion startRotation;

    private protected override void Capture()
    {
        start = kind == SwingKind.Scale ? transform.LocalScale : transform.LocalPosition;
        startRotation = transform.LocalRotation;
        offsets = new Vector3[Math.Max(FewestSwings, (int)MathF.Round(vibrato * duration))];
        Plan(offsets.AsSpan(..^1));
    }

    /// <summary>Fills in how far each swing goes; the last one, which comes back, is left out.</summary>
    private protected abstract void Plan(Span<Vector3> swings);

    /// <summary>Each swing is eased by itself.</summary>
    private protected override void Show(float share)
    {
        if (offsets.Length == 0)
            return;
        float at = share * offsets.Length;
        int swing = Math.Min((int)at, offsets.Length - 1);
        Vector3 from = swing == 0 ? Vector3.Zero : offsets[swing - 1];
        Vector3 offset = share >= 1 ? Vector3.Zero : from + (offsets[swing] - from) * Eased(at - swing);
        if (snapping)
            offset = new Vector3(MathF.Round(offset.X), MathF.Round(offset.Y), MathF.Round(offset.Z));
        switch (kind)
        {
            case SwingKind.Position: transform.LocalPosition = start + offset; break;
            case SwingKind.Scale: transform.LocalScale = start + offset; break;
            default: transform.LocalRotation = startRotation * Angles.FromEuler(offset); break;
        }
    }

    /// <summary>How much of its strength a swing has when they get weaker one by one.</summary>
    private protected static float Fading(int swing, int count) => 1 - swing / (float)count;
}

/// <summary>Swings in changing directions.</summary>
sealed class ShakeTween(Transform transform, SwingKind kind, float duration, Vector3 strength, int vibrato, float randomness, bool snapping, bool fadeOut)
    : SwingTween(transform, kind, duration, vibrato, snapping)
{
    private protected override void Plan(Span<Vector3> swings)
    {
        bool isPlane = strength.X != 0 && strength.Y != 0;
        float angle = Chance.Range(0f, 360f);
        for (int i = 0; i < swings.Length; i++)
        {
            float turn = Chance.Range(-randomness, randomness), side = (i & 1) == 0 ? 1 : -1;
            angle += 180 + turn;
            (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
            float alone = side * (1 - MathF.Abs(turn) / 360);
            Vector3 direction = isPlane ? new Vector3(cos, sin, alone) : new Vector3(alone);
            swings[i] = direction * strength * (fadeOut ? Fading(i, swings.Length) : 1);
        }
    }
}

/// <summary>Leaps one way and springs back and forth until it rests.</summary>
sealed class PunchTween(Transform transform, SwingKind kind, float duration, Vector3 punch, int vibrato, float elasticity)
    : SwingTween(transform, kind, duration, vibrato, false)
{
    private protected override void Plan(Span<Vector3> swings)
    {
        for (int i = 0; i < swings.Length; i++)
            swings[i] = punch * Fading(i, swings.Length) * ((i & 1) == 0 ? 1 : -elasticity);
    }
}
