namespace Pelmora.Desktop;

/// <summary>How soon a bundle is wanted, the most urgent first.</summary>
public enum Haste
{
    /// <summary>The game waits for it.</summary>
    Now,

    /// <summary>The game will wait for it before anything can be played.</summary>
    Soon,

    /// <summary>Somebody may come to it later.</summary>
    Ahead,
}
