namespace Keltro.Tutorial;

/// <summary>The chapters of the tutorial; the server stores their numbers.</summary>
public enum TutorialChapter
{
    None = -100,
    Welcome = 1,
    PlaySlot = 3,
    UnlockSea = 6,
    NewSea = 100,
    FirstVisitToSea = 101,
    MissionPass = 200,
}
