namespace Pelmora.Content;

using System.Text;
using Pelmora.Engine;

/// <summary>What covers the screen while a feature takes over.</summary>
public enum WipeStyle
{
    Doors,
    Curtain,

    /// <summary>Blades that close like those of a lens.</summary>
    Iris,

    /// <summary>Waves that rise, of water or, in warm colours, of lava.</summary>
    Flood,
}

/// <summary>What parts before the stage on which a feature is announced, and frames it from then on.</summary>
public enum Entrance
{
    /// <summary>Two wings that swing open.</summary>
    Doors,
    Curtain,

    /// <summary>Blades that open like those of a lens.</summary>
    Iris,

    /// <summary>A wall of them that rises, and goes on to rise.</summary>
    Bubbles,

    /// <summary>Stone above and below.</summary>
    Slabs,
    Mist,

    /// <summary>An old sheet that unrolls from above, and is rolled up again.</summary>
    Scroll,
}

/// <summary>What reels and landing symbols sound as if they were made of.</summary>
public enum SoundFamily
{
    Mechanical,
    Wood,
    Glass,
    Electronic,
}

/// <summary>What the cabinet brings unasked, and a machine with code for it does better without.</summary>
[Flags]
public enum Unasked
{
    None = 0,

    /// <summary>Stays away by itself from a machine that has a field for its regular music.</summary>
    Music = 1,
    ReelSounds = 2,
    ScatterSounds = 4,
    Anticipation = 8,

    /// <summary>The surge of light before a good result.</summary>
    Signal = 16,

    /// <summary>The wipe at each change of the reel mode, for which the machine waits.</summary>
    Wipe = 32,

    /// <summary>The other hour and the lit frame in free spins and links.</summary>
    SecondLook = 64,
    FreeSpinSign = 128,
    LineAmounts = 256,

    /// <summary>Each further reel that is held runs longer. Code that changes an anticipation's duration needs it to have just one.</summary>
    RisingAnticipation = 512,
}

/// <summary>How a machine sounds, and how its features are staged.</summary>
partial record Theme
{
    /// <summary>Chooses melody, key, tempo and instruments within the mood. By default the name does.</summary>
    public int? Tune { get; init; }

    /// <summary>By default it goes with the frame.</summary>
    public SoundFamily? Sound { get; init; }

    /// <summary>By default it goes with scenery and frame.</summary>
    public WipeStyle? Wipe { get; init; }

    /// <summary>By default it goes with the scenery.</summary>
    public Entrance? Entrance { get; init; }

    /// <summary>Lies over the reels' ground in free spins and links. By default a clear colour that goes with the main one.</summary>
    public Color? FeatureTint { get; init; }

    public Unasked Without { get; init; }

    internal int TuneOrDefault => Tune ?? (int)(ContentHash.Of(Encoding.UTF8.GetBytes(Name)).High % 100_000);

    internal SoundFamily SoundOrDefault => Sound ?? Frame switch
    {
        FrameStyle.Wood or FrameStyle.Jade => SoundFamily.Wood,
        FrameStyle.Coral or FrameStyle.Ice or FrameStyle.Candy => SoundFamily.Glass,
        FrameStyle.Neon => SoundFamily.Electronic,
        _ => SoundFamily.Mechanical,
    };

    internal WipeStyle WipeOrDefault => Wipe ?? Scenery switch
    {
        Scenery.Reef or Scenery.Trench or Scenery.Kelp or Scenery.Lagoon or Scenery.Volcano => WipeStyle.Flood,
        Scenery.Stage or Scenery.CasinoNight or Scenery.Candy or Scenery.Enchanted => WipeStyle.Curtain,
        Scenery.Space or Scenery.Vault or Scenery.Winter => WipeStyle.Iris,
        _ => Frame == FrameStyle.Neon ? WipeStyle.Iris : WipeStyle.Doors,
    };

    public Entrance EntranceOrDefault => Entrance ?? Style.Entrance;

    /// <summary>The main colour, bright enough for rims and light however dark the reels are.</summary>
    internal Color Bright
    {
        get
        {
            float gain = 0.92f / MathF.Max(0.05f, MathF.Max(Main.R, MathF.Max(Main.G, Main.B)));
            return new Color(Main.R * gain, Main.G * gain, Main.B * gain, 1);
        }
    }

    /// <summary>The main colour as a ground for white and golden letters, however light the reels are.</summary>
    internal Color Dark => Color.Lerp(Bright, Color.Hex("05041a"), 0.72f);

    internal bool Brings(Unasked part) => (Without & part) == 0;
}
