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
    public static SoundClip Click => Get("click");
    public static SoundClip Toggle => Get("toggle");
    public static SoundClip Pop => Get("pop");
    public static SoundClip Whoosh => Get("whoosh");
    public static SoundClip Error => Get("error");
    public static SoundClip PopupOpen => Get("popup-open");
    public static SoundClip PopupClose => Get("popup-close");
    public static SoundClip LevelUp => Get("level-up");
    public static SoundClip Coin => Get("coin");
    public static SoundClip CoinShower => Get("coin-shower");

    /// <summary>The tick of a number that counts up, to be looped.</summary>
    public static SoundClip CountUp => Get("count-up");
    public static SoundClip CountEnd => Get("count-end");

    public static SoundClip SpinStart => Get("spin-start");

    /// <summary>Running reels, to be looped.</summary>
    public static SoundClip ReelRun => Get("reel-run");

    /// <summary>A rising loop while a last reel may bring something.</summary>
    public static SoundClip Anticipation => Get("anticipation");
    public static SoundClip SymbolLand => Get("symbol-land");
    public static SoundClip WildLand => Get("wild-land");
    public static SoundClip FreeSpinsStart => Get("free-spins-start");
    public static SoundClip FreeSpinsEnd => Get("free-spins-end");
    public static SoundClip Transition => Get("transition");
    public static SoundClip Jackpot => Get("jackpot");

    public static SoundClip LobbyMusic => Get("music-lobby");
    public static SoundClip FreeSpinsMusic => Get("music-free-spins");
    public static SoundClip AquariumMusic => Get("music-aquarium");

    /// <param name="reel">From 0; each one lower than the one before, for five and more reels.</param>
    public static SoundClip ReelStop(int reel) => Get($"reel-stop-{Math.Clamp(reel, 0, 4)}");

    /// <param name="count">How many have landed, from 1; the sound rises with them.</param>
    public static SoundClip ScatterLand(int count) => Get($"scatter-land-{Math.Clamp(count, 1, 5)}");

    public static SoundClip Win(WinGrade grade) => Get($"win-{grade}");

    /// <summary>A machine's own quiet loop.</summary>
    public static SoundClip Music(Mood mood) => Get($"music-{mood}");

    /// <summary>Any sound by its name, lower case with hyphens.</summary>
    public static SoundClip Get(string name)
    {
        SoundRecipe recipe = new(name, () => new SoundClip([], 1, 32000));
        return BundleBuild.Current?.Take(recipe) ?? recipe.Promise();
    }
}
