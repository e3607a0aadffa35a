/*
 * Builds the recipes for a spin in each family: the start, the running loop, the stops, the
 * landing of a symbol and a small win. All maps names to functions that draw nothing until they
 * are called; Sounds merges it into its own table and looks them up there. Most recipes hand a
 * tape to Start, Run or Stop, which mix the family's knock with filtered noise and drums. Static
 * fields are set from top to bottom, so the voices must stand above families, and families above
 * All.
 */
namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>What is heard in every spin, once for each family. All landings begin with a click, which small speakers play too.</summary>
static class ReelSounds
{
    /// <summary>How many landings there are, each a little higher than the one before.</summary>
    public const int Stops = 5;

    const float Tick = 0.06f;
    /// <summary>
    /// Has to stay a multiple of 4, the length of the accent pattern in Run: 16 ticks of 0.06 s
    /// loop after 0.96 s, right where the next strong tick is due.
    /// </summary>
    const int Ticks = 16;

    /// <summary>
    /// Semitones above the family's Pitch. Stop indexes it by reel, so it needs at least Stops
    /// entries; Start uses just its length.
    /// </summary>
    static readonly int[] rising = [0, 2, 5, 7, 9];
    static readonly Voice block = Voice.Marimba with { Decay = 0.1f, BendRatio = 2.7f, Bend = 1.1f };
    static readonly Voice metal = Voice.Bell with { Decay = 0.09f, BendRatio = 2.41f, Bend = 2.6f, Release = 0.1f };
    static readonly Voice blip = new() { Timbre = Timbre.Square, Decay = 0.16f, Release = 0.06f, Filter = (3.5f, 1.2f, 0.08f), Level = 0.6f };

    /// <param name="Knock">What the reels are made of.</param>
    /// <param name="Chime">What plays the small wins.</param>
    /// <param name="Pitch">Of the first reel's knock.</param>
    /// <param name="Thud">How much weight lands with a reel.</param>
    /// <param name="Click">The lowest frequency of the click.</param>
    sealed record Family(Voice Knock, Voice Chime, int Pitch, float Thud, float Click);

    static readonly Dictionary<SoundFamily, Family> families = new()
    {
        [SoundFamily.Mechanical] = new(metal, Voice.Bell, 69, 0.6f, 1400),
        [SoundFamily.Wood] = new(block, Voice.Guitar, 72, 0.4f, 900),
        [SoundFamily.Glass] = new(Voice.Glass with { Decay = 0.2f }, Voice.Glass, 79, 0.3f, 3200),
        [SoundFamily.Electronic] = new(blip, blip with { Decay = 0.35f }, 67, 0.45f, 4200),
    };

    public static Dictionary<string, Func<string, SoundClip>> All { get; } = new(families.SelectMany(family => List(family.Key, family.Value)));

    static Dictionary<string, Func<string, SoundClip>> List(SoundFamily kind, Family family)
    {
        // Keys keep the enum's casing, as in "land-Wood". Sounds still finds them because its
        // table ignores case.
        Dictionary<string, Func<string, SoundClip>> sounds = new()
        {
            [$"spin-start-{kind}"] = name => Effects.Make(name, 0.5f, Effects.Plain, tape => Start(tape, family)),
            [$"reel-run-{kind}"] = name => Effects.Make(name, Ticks * Tick, Effects.Quiet, tape => Run(tape, family), loop: true),
            [$"land-{kind}"] = name => Effects.Make(name, 0.7f, Effects.Plain, tape =>
            {
                Stop(tape, family, 0);
                Effects.Run(tape, family.Chime, [79, 84], 0.01f, 0.05f, 0.7f);
            }),
            [$"win-normal-{kind}"] = name => Effects.Make(name, 1.4f, Jingles.Small, tape =>
            {
                Effects.Run(tape, family.Chime, [67, 72, 76, 79, 84], 0, 0.085f, 0.6f);
                Effects.Run(tape, family.Knock, [79, 84, 88, 91, 96], 0, 0.085f, 0.25f);
                Room.Around(tape, 0.4f, 0.25f);
            }, stereo: true),
        };
        // Each pass of foreach has its own reel for the lambda to capture. The counter of a for
        // loop would be shared, and stand at 5, beyond the end of rising, by the time a recipe
        // runs.
        foreach (int reel in Enumerable.Range(0, Stops))
            sounds[$"reel-stop-{kind}-{reel}"] = name => Effects.Make(name, 0.3f, Effects.Plain - 3, tape => Stop(tape, family, reel));
        return sounds;
    }

    static void Start(Tape tape, Family family)
    {
        tape.Mix(Drums.Kick(), 0, family.Thud);
        for (int i = 0; i < rising.Length; i++)
        {
            // Five knocks climb by 3 semitones, 0.04 s apart: with a Pitch of 69 they are 62, 65,
            // 68, 71 and 74, the last at 0.18 s.
            tape.Mix(family.Knock.Play(family.Pitch - 7 + i * 3, 0.04f), 0.02f + i * 0.04f, 0.6f);
            tape.Mix(Click(family, i), 0.02f + i * 0.04f, 0.5f);
        }
        tape.Mix(Drums.Air(0.42f, 250, 1900, 0.5f), 0, 0.55f);
    }

    static void Run(Tape tape, Family family)
    {
        for (int i = 0; i < Ticks; i++)
        {
            bool isStrong = i % 4 == 0;
            tape.Mix(family.Knock.Play(family.Pitch - (isStrong ? 12 : 5), 0.02f, 0.4f), i * Tick, isStrong ? 0.5f : 0.3f, i % 2 == 0 ? -0.3f : 0.3f);
            tape.Mix(Click(family, i % 4), i * Tick, 0.3f);
        }
    }

    static void Stop(Tape tape, Family family, int reel)
    {
        // The tom is tuned in hertz, 96 to 128 from first to last reel, while the knock counts in
        // semitones.
        tape.Mix(Drums.Tom(96 + reel * 8), 0, family.Thud);
        tape.Mix(family.Knock.Play(family.Pitch + rising[reel], 0.06f), 0, 1.1f);
        tape.Mix(Click(family, reel), 0, 1.3f);
    }

    /// <summary>
    /// The band scales with the family, 1400 to 4760 Hz for Mechanical. The number changes only the
    /// seed, so neighbouring clicks differ in grain but not in colour.
    /// </summary>
    static float[] Click(Family family, int number) => Drums.Noise(0.04f, family.Click, family.Click * 3.4f, 0.0005f, 0.012f, 1, (uint)number + 5);
}
