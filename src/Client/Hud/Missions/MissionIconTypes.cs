namespace Keltro.UI;

using Pelmora.Engine;

/// <summary>The kinds of mission icons; the numbers are those of the mission hub's tabs.</summary>
public enum MissionIconType
{
    MissionPass = 0,
    DailyMission = 1,
    ClamHarvest = 2,
    TidorBlitz = 3,
}

/// <summary>What holds all mission icons back, wherever they are.</summary>
[Flags]
public enum MissionIconState
{
    None = 0,

    /// <summary>One icon takes another's place.</summary>
    Switch = 1,

    /// <summary>The mission hub was opened from an icon.</summary>
    PopupOpen = 2,
}

public enum MissionTextState
{
    Next = 0,
    Reset = 1,
}

/// <summary>What is shown beside an icon in one case.</summary>
[AuthoredRecord]
public class MissionTextObject
{
    public MissionTextState state;
    public SceneObject gameObject;
}
