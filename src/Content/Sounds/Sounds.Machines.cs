namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>The sounds that differ from machine to machine.</summary>
static partial class Sounds
{
    /// <summary>A machine's own tune, as a loop.</summary>
    public static SoundClip Music(Theme theme, Arrangement arrangement = Arrangement.Regular)
    {
        int tune = theme.TuneOrDefault;
        string name = $"music-{theme.Mood}-{tune}-{arrangement}".ToLowerInvariant();
        return Take(new SoundRecipe(name, () => Content.Music.Compose(name, theme.Mood, tune, arrangement)));
    }

    /// <summary>The pitch at which bells and jingles, which all are in c major, go with the machine's tune.</summary>
    public static float Tuning(Theme theme) => MathF.Pow(2, Content.Music.FindTuning(theme.Mood, theme.TuneOrDefault) / 12f);

    public static SoundClip SpinStart(Theme theme) => Get($"spin-start-{theme.SoundOrDefault}");

    /// <summary>Running reels, to be looped.</summary>
    public static SoundClip ReelRun(Theme theme) => Get($"reel-run-{theme.SoundOrDefault}");

    /// <param name="reel">From 0; each one a little higher than the one before, up to the fifth.</param>
    public static SoundClip ReelStop(Theme theme, int reel) => Get($"reel-stop-{theme.SoundOrDefault}-{Math.Clamp(reel, 0, ReelSounds.Stops - 1)}");

    /// <summary>A symbol that matters has landed.</summary>
    public static SoundClip Land(Theme theme) => Get($"land-{theme.SoundOrDefault}");

    public static SoundClip SmallWin(Theme theme) => Get($"win-normal-{theme.SoundOrDefault}");
}
