namespace Pelmora.DevTools;

/// <summary>The names of what <see cref="TestDailyMissionTooltip"/> can show.</summary>
public enum TestDailyQuestMissionTextType
{
    Item = 0,
    Banner = 1,
    Tooltip = 2,
}
