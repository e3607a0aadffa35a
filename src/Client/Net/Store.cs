namespace Keltro;

/// <summary>The app stores that the game is built for.</summary>
public enum Store
{
    Empty = 0,
    Android = 1,
    iOS = 2,
    Etc = 3,
}
