/*
 * Shows one of three titles and a copy of an item template for each reward in the list. Initialize
 * does it all in one pass and keeps no reference to the list.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The whole of a list of rewards that was too long for its popup.</summary>
public class MissionPassSeeMorePopup : PopupBackable
{
    public SceneObject titleFreePass;
    public SceneObject titleMissionPass;
    public SceneObject titleMissionPassBenefit;
    public RectTransform rewardItemRoot;
    public SimpleRewardItem freeRewardItemRef;
    public SimpleRewardItem bonusRewardItemRef;

    public enum TitleType
    {
        FreePass = 0,
        MissionPass = 1,
        MissionPassBenefit = 2,
    }

    /// <summary>
    /// Copies are added under rewardItemRoot and none are removed, so one instance is filled once.
    /// </summary>
    public void Initialize(TitleType titleType, List<RewardInfo> rewardInfos)
    {
        titleFreePass.SetActive(titleType == TitleType.FreePass);
        titleMissionPass.SetActive(titleType == TitleType.MissionPass);
        titleMissionPassBenefit.SetActive(titleType == TitleType.MissionPassBenefit);
        foreach (RewardInfo info in rewardInfos)
        {
            // The skin index decides between the bonus look and the free one.
            SimpleRewardItem template = info.skinIndex == MissionPassPanel.ITEM_SKIN_INDEX_BONUS ? bonusRewardItemRef : freeRewardItemRef;
            template.ShowCopy(rewardItemRoot, info.type, info.value, info.additionalValue);
        }
    }
}
