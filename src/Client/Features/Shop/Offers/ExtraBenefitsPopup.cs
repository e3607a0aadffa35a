namespace Keltro.Popup;

using Keltro.User;
using SlotGame.Popup;

/// <summary>The kinds of benefit that come with a product, without their amounts.</summary>
public class ExtraBenefitsPopup : PopupBackable
{
    public const string Bundle = "popup_extra_benefits";

    public List<ExtraBenefitsItem> items = [];

    public void Open(List<RewardInfo> rewardInfos)
    {
        items.ForEach(item => item.SceneObject.SetActive(false));
        foreach (RewardInfo reward in rewardInfos)
            items.Find(item => item.RewardType == reward.type)?.SceneObject.SetActive(true);
    }
}
