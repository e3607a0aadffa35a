namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>How large a win is celebrated.</summary>
public enum WinGrade
{
    Normal,
    Mini,
    Big,
    Huge,
    Mega,
    Epic,
}

/// <summary>Every sound of the game. Ask for them while a bundle is built; they are made afterwards.</summary>
public static partial class Sounds
{
    static readonly Dictionary<string, Func<string, SoundClip>> recipes =
        new([.. Effects.All, .. ReelSounds.All, .. Jingles.All, .. Content.Music.All], StringComparer.OrdinalIgnoreCase);

    public static SoundClip Click => Get("click");
    public static SoundClip Toggle => Get("toggle");
    public static SoundClip Pop => Get("pop");
    public static SoundClip Whoosh => Get("whoosh");
    public static SoundClip Error => Get("error");
    public static SoundClip PopupOpen => Get("popup-open");
    public static SoundClip PopupClose => Get("popup-close");
    public static SoundClip LevelUp => Get("level-up");
    public static SoundClip Bubbles => Get("bubbles");
    public static SoundClip Splash => Get("splash");

    public static SoundClip Coin => Get("coin");
    public static SoundClip CoinShower => Get("coin-shower");
    public static SoundClip Collect => Get("collect");
    public static SoundClip ChestOpen => Get("chest-open");
    public static SoundClip Unlock => Get("unlock");

    /// <summary>Links that rattle.</summary>
    public static SoundClip Chain => Get("chain");

    /// <summary>The tick of a number that counts up, to be looped.</summary>
    public static SoundClip CountUp => Get("count-up");
    public static SoundClip CountEnd => Get("count-end");

    /// <summary>Rises for three seconds, while a last reel may bring something, and fades after <see cref="AnticipationTop"/>.</summary>
    public static SoundClip Anticipation => Get("anticipation");
    public static float AnticipationTop => Effects.AnticipationTop;
    public static SoundClip WildLand => Get("wild-land");
    public static SoundClip FreeSpinsStart => Get("free-spins-start");
    public static SoundClip FreeSpinsEnd => Get("free-spins-end");
    public static SoundClip Transition => Get("transition");
    public static SoundClip Jackpot => Get("jackpot");

    /// <summary>Something on its way through the air.</summary>
    public static SoundClip Fly => Get("fly");
    public static SoundClip Magic => Get("magic");
    public static SoundClip Boom => Get("boom");
    public static SoundClip Lightning => Get("lightning");

    /// <summary>Smaller bolts, of which any may be played.</summary>
    public static SoundClip[] Sparks => [.. Enumerable.Range(1, Effects.Sparks).Select(number => Get($"spark-{number}"))];
    public static SoundClip Flip => Get("flip");
    public static SoundClip WheelTick => Get("wheel-tick");

    /// <summary>Something heavy falls shut.</summary>
    public static SoundClip Slam => Get("slam");

    /// <summary>The bell that rings when a feature or a jackpot is won.</summary>
    public static SoundClip Alarm => Get("alarm");

    /// <summary>Short: it has to be there as soon as the title.</summary>
    public static SoundClip TitleMusic => Get("music-title");

    /// <summary>For celebrations that stand longer than their fanfare, which it goes on from in the same key.</summary>
    public static SoundClip Afterglow => Get("music-afterglow");
    public static SoundClip LobbyMusic => Get("music-lobby");
    public static SoundClip AquariumMusic => Get("music-aquarium");
    public static SoundClip GalleonMusic => Get("music-galleon");
    public static SoundClip SunkenCityMusic => Get("music-sunken-city");
    public static SoundClip SeaStoryMusic => Get("music-sea-story");

    /// <summary>All names that <see cref="Get"/> knows.</summary>
    public static IReadOnlyCollection<string> Names => recipes.Keys;

    /// <param name="count">How many have landed, from 1 to 5; the sound rises with them.</param>
    public static SoundClip ScatterLand(int count) => Get($"scatter-land-{Math.Clamp(count, 1, 5)}");

    public static SoundClip Win(WinGrade grade) => Get($"win-{grade}");

    /// <summary>A quiet loop for a screen that has no theme.</summary>
    public static SoundClip Music(Mood mood) => Get($"music-{mood}");

    /// <summary>Seconds of a jingle that is still to be made; 0 for other sounds.</summary>
    internal static float LengthOf(SoundClip? jingle) => jingle is null ? 0 : Jingles.Lengths.GetValueOrDefault(jingle.Name);

    /// <summary>Any sound by its name.</summary>
    public static SoundClip Get(string name)
    {
        name = name.ToLowerInvariant();
        if (!recipes.TryGetValue(name, out Func<string, SoundClip>? render))
            throw new ArgumentException($"There is no sound \"{name}\"");
        return Take(new SoundRecipe(name, () => render(name)));
    }

    static SoundClip Take(SoundRecipe recipe) => BundleBuild.Current?.Take(recipe) ?? recipe.Promise();
}
