namespace Pelmora.Content;

using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The face of one machine, from which its pictures and music are made. What it doesn't choose goes with its scenery.</summary>
public sealed partial record Theme(string Name)
{
    readonly TimeOfDay? time;
    readonly Weather? weather;
    readonly CabinetShape? shape;
    readonly ReelGround? ground;
    readonly Typeface? typeface;
    readonly Theme? inFeature;

    public Scenery Scenery { get; init; }

    public TimeOfDay Time { get => time ?? Style.Time; init => time = value; }

    public Weather Weather { get => weather ?? Style.Weather; init => weather = value; }

    public CabinetShape Shape { get => shape ?? Style.Shape; init => shape = value; }

    public FrameStyle Frame { get; init; }

    public ReelGround Ground { get => ground ?? Style.Ground; init => ground = value; }

    public Typeface Typeface { get => typeface ?? Style.Typeface; init => typeface = value; }

    public LogoSetting Setting { get; init; }

    public Mood Mood { get; init; }

    /// <summary>The colour that the machine is remembered by: reels, plates, light.</summary>
    public Color Main { get; init; } = Color.Hex("1b7fd6");

    /// <summary>The colour of what can be won.</summary>
    public Color Accent { get; init; } = Color.Hex("ffc83a");

    /// <summary>Colours the whole scene, so that two machines in one place look different.</summary>
    public Color? Light { get; init; }

    /// <summary>Moves everything that is placed by chance.</summary>
    public int Seed { get; init; }

    /// <summary>Who stands for the whole machine, on its poster and crest: a symbol's name or an <see cref="Emblem"/>.</summary>
    public string Hero { get; init; } = "";

    /// <summary>What the scenery is painted from while a feature runs. By default it is the same place at another hour.</summary>
    public Theme InFeature { get => inFeature ?? this with { Time = Time == TimeOfDay.Night ? TimeOfDay.Dusk : TimeOfDay.Night }; init => inFeature = value; }

    /// <summary>Light that is added to such reels hardly shows; what is to stand out on them needs a dark ground first.</summary>
    public bool HasLightReels => Ground is ReelGround.Paper or ReelGround.Pastel;

    /// <summary>A scenery that lives with its machine. <see cref="Scenery"/> still says in which hour it is painted, and what goes with it.</summary>
    internal Action<Landscape>? OwnScenery { get; init; }

    /// <summary>Paints what one reel runs on, in place of the <see cref="Ground"/>, which still says whether it is light.</summary>
    internal Action<SKCanvas, SKRect>? OwnGround { get; init; }

    internal SceneryStyle Style => SceneryStyle.Of(Scenery);

    /// <summary>What frames and letters are set in.</summary>
    internal Shades Metal => Frames.MetalOf(this);

    /// <summary>Stands for everything in the theme, for the names of pictures made from it.</summary>
    internal string Key
    {
        get
        {
            string choices = $"{Scenery} {Time} {Shape} {Frame} {Ground} {Typeface} {Setting} {Main} {Accent} {Light} {Seed} {Hero} {SymbolChoices}";
            return $"{Name}-{ContentHash.Of(Encoding.UTF8.GetBytes(choices)).High:x8}";
        }
    }

    /// <summary>The same for pictures that no hour changes.</summary>
    internal string TimelessKey => (this with { Time = TimeOfDay.Day }).Key;

    /// <summary>The hero as a picture that <see cref="Art.Icon"/> can draw.</summary>
    public string HeroIcon => Hero != "" ? IconOf(Hero) : Icons.Count > 0 ? Icons.First().Value : FindIcon(Name.Split(' ')[0]) ?? "gem-stone";
}
