namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>A sound still to be made.</summary>
sealed record SoundRecipe(string Name, Func<SoundClip> Render)
{
    public SoundClip Promise() => new([], 1, 32000) { Name = Name };
}
