namespace Keltro.Popup;

/// <summary>What has changed on a tab of the mission hub.</summary>
public enum UpdateSpecificContentType
{
    Point = 0,
    Mission = 1,
}
