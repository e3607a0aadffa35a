namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>What the pass's popups do with their lists of rewards.</summary>
static class RewardLists
{
    /// <summary>Shows the first rewards, and a button for the rest; all of them fly.</summary>
    public static void LayOut(this SimpleRewardItemCollector collector, List<RewardInfo> rewards, SimpleRewardItemValueType valueType, int most, Button seeMore)
    {
        seeMore.SceneObject.SetActive(rewards.Count > most);
        collector.Reset();
        collector.Setup(rewards, valueType, false);
        for (int i = 0; i < rewards.Count; i++)
            collector.UpdateVisible(i, i < most);
    }

    public static void ReleaseAll(this List<RewardInfo> rewards)
    {
        rewards.ForEach(reward => reward.Release());
        rewards.Clear();
    }

    public static void ShowCopy(this SimpleRewardItem template, Transform parent, RewardType type, long value, long additionalValue)
    {
        SimpleRewardItem item = template.CopyObject(parent);
        item.SceneObject.SetActive(true);
        item.UpdateContent(type, value, additionalValue, SimpleRewardItemValueType.Simple, MyInfo.VipClass.Type);
    }
}
