namespace Pelmora.Content;

using SkiaSharp;

/// <summary>The colours that controls, panels and treasures come in.</summary>
public enum Tone
{
    Gold,
    Coral,
    Teal,
    Blue,
    Purple,
    Green,
    Red,
    Pink,
    White,

    /// <summary>For what can't be used at the moment.</summary>
    Grey,

    /// <summary>The deep blue of the house's panels.</summary>
    Deep,
}

/// <summary>A tone from its brightest light to its outline.</summary>
readonly record struct Shades(SKColor Shine, SKColor Light, SKColor Main, SKColor Dark, SKColor Edge)
{
    static readonly Dictionary<Tone, Shades> all = new()
    {
        [Tone.Gold] = Of("fffbd0", "ffe052", "ffb114", "d96c00", "6a2a00"),
        [Tone.Coral] = Of("ffe3cf", "ff9a6b", "ff5b45", "c9233a", "5e0a28"),
        [Tone.Teal] = Of("dcfff6", "5cf0d2", "14c4b8", "078292", "043f58"),
        [Tone.Blue] = Of("dcf6ff", "5cc8ff", "1e8df2", "1156c2", "0a2468"),
        [Tone.Purple] = Of("f6e2ff", "cd8bff", "9a49ee", "6422b8", "2c0a62"),
        [Tone.Green] = Of("f0ffc8", "a8ee4a", "52c41e", "22880f", "0c4210"),
        [Tone.Red] = Of("ffdcd2", "ff7a63", "ee2f34", "aa0f2c", "4c0420"),
        [Tone.Pink] = Of("ffe8f4", "ff9ed2", "ff5aa8", "c42880", "5c0a46"),
        [Tone.White] = Of("ffffff", "ffffff", "e2f3ff", "a5c8e6", "28507e"),
        [Tone.Grey] = Of("e4ecf4", "b6c4d4", "8c9db2", "5e7088", "28364c"),
        [Tone.Deep] = Of("8adcff", "2b86dc", "1257ac", "0a3480", "061a4c"),
    };

    public static Shades Of(Tone tone) => all[tone];

    /// <summary>A control at rest keeps its colour, as if it lay in the shade.</summary>
    public static Shades Of(Tone tone, Press press)
    {
        Shades s = all[tone];
        return press != Press.Disabled ? s : new(Rest(s.Light, 0.35f), Rest(s.Main, 0.45f), Rest(s.Main, 0.62f), Rest(s.Dark, 0.62f), Rest(s.Edge, 0.4f));

        static SKColor Rest(SKColor color, float depth) => Ink.Mix(color, Ink.Rgb("1d3f78"), depth);
    }

    /// <summary>The same steps around any colour.</summary>
    public static Shades Of(SKColor main) => new(main.Lighter(0.8f), main.Lighter(0.35f), main, main.Darker(0.35f), main.Darker(0.72f));

    static Shades Of(string shine, string light, string main, string dark, string edge) =>
        new(Ink.Rgb(shine), Ink.Rgb(light), Ink.Rgb(main), Ink.Rgb(dark), Ink.Rgb(edge));
}
