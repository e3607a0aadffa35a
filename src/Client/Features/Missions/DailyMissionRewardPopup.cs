namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Hands over the reward of a finished daily mission, over the mission hub.</summary>
public class DailyMissionRewardPopup : PopupBackable
{
    public bool RunAsFake { get; set; }

    /// <summary>The hub that the popup has opened below itself.</summary>
    public MissionPassPopup? MissionPassPopup { get; private set; }

    /// <summary>Tells once that the reward of the week came with it.</summary>
    public bool ConsumePointRewarded() => false;
}
