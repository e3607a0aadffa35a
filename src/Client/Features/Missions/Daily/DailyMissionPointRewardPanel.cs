namespace Keltro.Popup;

/// <summary>The week's rewards.</summary>
public class DailyMissionPointRewardPanel : BaseDailyMissionRewardPanel;
