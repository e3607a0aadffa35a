namespace Pelmora.Content;

using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The face of one machine, from which its pictures and music are made.</summary>
public sealed partial record Theme(string Name)
{
    static readonly Tone[] grounds = [Tone.Blue, Tone.Coral, Tone.Green, Tone.Purple, Tone.Gold, Tone.Teal, Tone.Pink, Tone.Deep];

    public Scenery Scenery { get; init; }

    public FrameStyle Frame { get; init; }

    public PlateShape Plate { get; init; }

    public Mood Mood { get; init; }

    /// <summary>The colour that the machine is remembered by: reels, plates, light.</summary>
    public Color Main { get; init; } = Color.Hex("1b7fd6");

    /// <summary>The colour of what can be won.</summary>
    public Color Accent { get; init; } = Color.Hex("ffc83a");

    /// <summary>Colours the whole scene, so that two machines in one place look different.</summary>
    public Color? Light { get; init; }

    /// <summary>Moves everything that is placed by chance.</summary>
    public int Seed { get; init; }

    /// <summary>Vector pictures for symbols whose names don't say which to take.</summary>
    public Dictionary<string, string> Icons { get; init; } = [];

    /// <summary>The vector picture that stands for the whole machine on its poster.</summary>
    public string Hero { get; init; } = "";

    internal PlateShape PlateOrAny => Plate == PlateShape.Any ? PlateShape.Tile + Math.Abs(Seed) % 5 : Plate;

    /// <summary>What frames and letters are set in.</summary>
    internal Shades Metal => Frames.MetalOf(this);

    /// <summary>The ground of coins that carry a value.</summary>
    internal Tone OrbTone => grounds[Math.Abs(Seed) % grounds.Length];

    /// <summary>Stands for everything in the theme, for the names of pictures made from it.</summary>
    internal string Key => $"{Name}-{ContentHash.Of(Encoding.UTF8.GetBytes($"{Scenery} {Frame} {Plate} {Main} {Accent} {Light} {Seed} {Hero} {string.Join(' ', Icons)}")).High:x8}";

    internal string HeroIcon => Hero != "" ? IconOf(Hero) : Icons.Count > 0 ? Icons.First().Value : IconOf(Name.Split(' ')[0]);

    /// <summary>The vector picture for a symbol's name.</summary>
    internal string IconOf(string name)
    {
        if (Icons.TryGetValue(name, out string? chosen))
            return chosen;
        string plain = name.ToLowerInvariant().Replace(' ', '-');
        return VectorSet.Has(plain) ? plain : VectorSet.Names.FirstOrDefault(known => known.Split('-').Contains(plain)) ?? "gem-stone";
    }

    /// <summary>The ground that sets a picture off; its number spreads equal ones.</summary>
    internal Tone ToneOf(SymbolSheet symbol, string icon)
    {
        SKColor main = MainColor.Of(icon);
        return Enumerable.Range(0, 7).Select(i => grounds[(symbol.Id + i) % 7])
            .Select((tone, order) => (tone, score: Math.Min(0.5f, MainColor.Distance(Shades.Of(tone).Main, main)) - order * 0.04f))
            .MaxBy(choice => choice.score).tone;
    }
}
