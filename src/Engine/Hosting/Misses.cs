namespace Pelmora.Engine;

/// <summary>Something that code asked for by name and the content doesn't have.</summary>
/// <param name="Owner">What was asked; none for a popup.</param>
/// <param name="Kind">In a word, such as "trigger".</param>
public readonly record struct Miss(Component? Owner, string Kind, string Name);

/// <summary>The game goes on without what it asks for in vain. Whoever tests content hears of it here.</summary>
public static class Misses
{
    public static event Action<Miss>? Noted;

    /// <summary>Only then is it worth putting a name together.</summary>
    public static bool AreHeard => Noted is not null;

    public static void Note(Component? owner, string kind, string name) => Noted?.Invoke(new Miss(owner, kind, name));
}
