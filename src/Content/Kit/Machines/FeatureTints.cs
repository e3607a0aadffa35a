namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>
/// What colours the reels' ground in free spins and links. Mixing two of a machine's colours gives grey or brown, so each of its main
/// colours has clear ones of its own here.
/// </summary>
static class FeatureTints
{
    /// <summary>As much as leaves the ground's pattern to be seen.</summary>
    const float Strength = 0.62f;

    /// <param name="Hue">In degrees.</param>
    /// <param name="Same">The colour itself, for a ground of wood or stone, which hasn't shown it yet.</param>
    /// <param name="Next">Its neighbour, for a ground that already has the colour.</param>
    sealed record Family(float Hue, string Same, string Next, string LightSame, string LightNext);

    /// <summary>A dark yellow is brown, so that one gets the blue that goes with gold.</summary>
    static readonly Family[] families =
    [
        new(352, "a01028", "7818a8", "ffc0c0", "ffb8dc"),
        new(28, "1c4cb8", "1c4cb8", "ffd08c", "ffd08c"),
        new(130, "0a7434", "007884", "b4ecb4", "a4e8e0"),
        new(175, "007884", "1850c0", "a4e8e0", "b8d8ff"),
        new(214, "1850c0", "6420c0", "b8d8ff", "d8c8ff"),
        new(268, "6420c0", "a01080", "d8c8ff", "ffc0ec"),
        new(328, "a01080", "6420c0", "ffc0ec", "d8c8ff"),
    ];

    public static Color For(Theme theme)
    {
        Ink.Rgb(theme.Main).ToHsv(out float hue, out _, out _);
        Family family = families.MinBy(other => MathF.Abs(MathF.IEEERemainder(hue - other.Hue, 360)))!;
        string color = theme.Ground switch
        {
            ReelGround.Paper => family.LightSame,
            ReelGround.Pastel => family.LightNext,
            ReelGround.Planks or ReelGround.Slate => family.Same,
            _ => family.Next,
        };
        return Color.Hex(color).WithAlpha(Strength);
    }
}
