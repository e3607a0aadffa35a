namespace Keltro.User;

/// <summary>Whether clams can be opened now.</summary>
public enum ClamHarvestTimeState
{
    None = 0,
    Wait = 1,
    InProgress = 2,
    TimesUp = 3,
}
