namespace Keltro.User;

/// <summary>The passes, each including those before it.</summary>
public enum MissionPassProductType
{
    FreePass = 0,
    MissionPass = 1,
    BoostPass = 2,
    SuperPass = 3,
}
