namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>A sound still to be made.</summary>
sealed record SoundRecipe(string Name, Func<SoundClip> Render)
{
    public bool IsMusic => Name.StartsWith("music-", StringComparison.Ordinal);

    /// <summary>How coarsely it is stored. Music covers the hiss, 60 dB below the loudest, that shrinks it to a fifth; effects end in silence.</summary>
    public int Step => IsMusic ? 128 : 8;

    public SoundClip Promise() => new([], 1, 32000) { Name = Name };
}
