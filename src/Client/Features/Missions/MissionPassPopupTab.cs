namespace Keltro.Popup;

/// <summary>The tabs of the mission hub.</summary>
public enum MissionPassPopupTab
{
    MissionPass = 0,
    DailyMission = 1,
    ClamHarvest = 2,
    TidorBlitz = 3,
}
