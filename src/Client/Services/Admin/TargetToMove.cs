namespace Keltro;

/// <summary>The screen that a notice or banner leads to.</summary>
public enum TargetToMove
{
    None = 0,
    Shop = 10,
    Grow = 11,
    Inbox = 12,
    Url = 13,
    PiggyBank = 14,
    MissionPass = 15,
    DailyMission = 16,
    ClamHarvest = 17,
    TidorBlitz = 18,
    VipBenefit = 19,
    RewardsCenter = 20,
    OceanStory = 100,
    Slot = 1000,
}
