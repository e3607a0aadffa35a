namespace Keltro.Ocean;

/// <summary>What a school is doing. Each state has a steering rule, and a routine of its name with "State" behind it.</summary>
public enum FlockState
{
    IdleSmall = 0,
    IdleBig = 1,
    PathSetting = 2,
    PathChasingSmall = 3,
    Stop = 4,
    Debut = 5,
    FirstStop = 6,
    Nomad = 7,
    NomadMoving = 8,
    NomadFloating = 9,
    TargetChasingBig = 10,
    FoodChasingSmall = 11,
    CallToFront = 12,

    /// <summary>No state; in a count of fish it stands for the kind's own.</summary>
    NotAssigned = 13,
}
