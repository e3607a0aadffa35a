namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>Leads to the list of what else a product brings.</summary>
public class ExtraBenefitsButton : Component
{
    List<RewardInfo> rewardInfos = [];

    public void Setup(List<RewardInfo> rewardInfos) => this.rewardInfos = rewardInfos;

    public void Open() => Popups.ExtraBenefits(rewardInfos).Async();
}
