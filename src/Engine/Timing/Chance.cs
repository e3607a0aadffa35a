namespace Pelmora.Engine;

using System.Numerics;

/// <summary>The only source of chance in the client, seeded by the host so that a run can be repeated.</summary>
public static class Chance
{
    static Random Source => World.Current?.Random ?? throw new InvalidOperationException("There is no chance outside a running world");

    /// <summary>From 0 to 1.</summary>
    public static float Value => Source.NextSingle();

    /// <summary>Both ends can occur.</summary>
    public static float Range(float min, float max) => min + (max - min) * Source.NextSingle();

    /// <summary>The upper end never occurs.</summary>
    public static int Range(int min, int max) => max <= min ? min : Source.Next(min, max);

    public static Vector2 InsideUnitDisc
    {
        get
        {
            float angle = Range(0, MathF.Tau), radius = MathF.Sqrt(Value);
            return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
        }
    }

    public static Quaternion Rotation =>
        Quaternion.Normalize(new Quaternion(Gauss(), Gauss(), Gauss(), Gauss()));

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    public static void Shuffle<T>(IList<T> items)
    {
        for (int i = items.Count - 1; i > 0; i--)
        {
            int j = Range(0, i + 1);
            (items[i], items[j]) = (items[j], items[i]);
        }
    }

    static float Gauss() => MathF.Sqrt(-2 * MathF.Log(1 - Value)) * MathF.Cos(MathF.Tau * Value);
}
