namespace Keltro;

/// <summary>How far an ad has come.</summary>
public enum AdsState
{
    None = 0,
    Load = 1,
    FailedToLoad = 2,
    Loaded = 3,
    Show = 4,
    Completed = 5,
    FailedToShow = 6,
    Skipped = 7,
    Unknown = 8,
}
