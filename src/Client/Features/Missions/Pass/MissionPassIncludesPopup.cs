/*
 * Fills a list with the rewards of a whole pass, one entry per kind. Initialize gathers the free
 * and bonus reward of each step, adds the super rewards for a super pass, has the pass merge them,
 * and shows a copy of rewardItemRef for each that remains.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>All that a pass holds, added up by kind.</summary>
public class MissionPassIncludesPopup : PopupBackable
{
    public VisibleToggle titleVisibleToggle;
    public RectTransform rewardItemRoot;
    public SimpleRewardItem rewardItemRef;

    public void Initialize(MissionPassProductType productType)
    {
        titleVisibleToggle.TurnOnByNameInMultiple(productType.ToString());
        MyMissionPass pass = MyInfo.MissionPass;
        List<MyMissionPass.ItemInfo> items = [];
        for (int step = 0; step < pass.GetItemCount(); step++)
            items.AddRange(pass.GetFreeInfo(step), pass.GetBonusInfo(step));
        if (productType == MissionPassProductType.SuperPass)
            items.AddRange(Enumerable.Range(0, pass.SuperItemCount).Select(pass.GetSuperInfo));
        // Merging comes after all the gathering, so that super rewards join the sums too. It works
        // on the list itself, which the loop then reads.
        pass.MergeItemInfo(items);
        foreach (MyMissionPass.ItemInfo item in items.Where(item => item.type != RewardType.none))
            rewardItemRef.ShowCopy(rewardItemRoot, item.type, item.value, item.extraValue);
    }
}
