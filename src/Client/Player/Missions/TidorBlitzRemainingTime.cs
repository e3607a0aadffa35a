namespace Keltro.User;

/// <summary>What a time of the point event is about.</summary>
public enum TidorBlitzRemainingTime
{
    Point = 0,
    Mission = 1,
}
