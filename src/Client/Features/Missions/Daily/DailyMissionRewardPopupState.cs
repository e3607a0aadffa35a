/*
 * Names the steps of DailyMissionRewardPopup's queue; each but None has a matching routine there.
 */
namespace Keltro.Popup;

public enum DailyMissionRewardPopupState
{
    None,
    OpenReward,
    OpenNext,
    OpenMissionPass,
    LoadItemClaim,
    SetItemRewardPanel,
    UpdateContent,
    Collect,
    CheckNext,
    LoadPointClaim,
    SetPointRewardPanel,
    WaitForAutoProgress,
    Release,
}
