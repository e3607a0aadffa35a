namespace Keltro.Popup;

using Keltro.UI;
using SlotGame.Popup;

/// <summary>Hands over the reward of a finished daily mission, over the mission hub.</summary>
public class DailyMissionRewardPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    /// <summary>The hub that the popup has opened below itself.</summary>
    public MissionPassPopup? MissionPassPopup { get; private set; }

    /// <summary>The gauge of the week's points.</summary>
    public DailyMissionPointGauge? OriginPointGauge { get; private set; }

    public void Open(DailyMissionDisplay originDisplay, bool autoContinueEnabled)
    {
    }

    /// <summary>Tells once that the reward of the week came with it.</summary>
    public bool ConsumePointRewarded() => false;
}
