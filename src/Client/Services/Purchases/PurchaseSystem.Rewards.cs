namespace Keltro;

using System.Collections;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using SlotGame.Popup;

/// <summary>What the last purchase has brought.</summary>
partial class PurchaseSystem
{
    readonly List<RewardData> rewardDatas = [];

    public bool ShowReward { get; set; }

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    /// <summary>The first reward of a kind, for callers who show it themselves.</summary>
    public RewardData? GetRewardData(RewardType rewardType) => rewardDatas.Find(reward => reward.Type == rewardType);

    public void ExtractRewardDatas(PurchaseResponse reply) => ExtractRewardDatas(
        reply.coin, reply.pearl, reply.ticket, reply.golden, reply.obsidian, reply.xp_booster, reply.pearl_booster, reply.fish, reply.bonus_coin, reply.vip_point);

    public void ExtractRewardDatas(
        long coin, long pearl, long ticket, long golden, long obsidian, long xpBooster, long pearlBooster, long fish, long bonusCoin, long vipPoint)
    {
        RewardData[] all =
        [
            new() { typeStr = RewardData.COIN, value = coin, additionalVipPoint = vipPoint },
            new() { typeStr = RewardData.PEARL, value = pearl },
            new() { typeStr = RewardData.TICKET, value = ticket },
            new() { typeStr = RewardData.GOLDEN, value = golden },
            new() { typeStr = RewardData.OBSIDIAN, value = obsidian },
            new() { typeStr = RewardData.XP_BOOSTER, value = xpBooster },
            new() { typeStr = RewardData.PEARL_TICKET_BOOSTER, value = pearlBooster },
            new() { typeStr = RewardData.FISH, value = fish, additionalCoin = bonusCoin },
            // With coins the points are shown beside them.
            new() { typeStr = RewardData.VIP_POINT, value = coin == 0 ? vipPoint : 0 },
        ];
        rewardDatas.Clear();
        rewardDatas.AddRange(all.Where(reward => reward.value > 0));
    }

    /// <summary>Shows the rewards, when that was asked for, until the player has taken them.</summary>
    public IEnumerator Reward()
    {
        if (IsFailed || !ShowReward || rewardDatas.Count == 0)
            yield break;
        // The view may still show a gift, under the popup that now waits for it.
        PopupSystem.Instance.Raise<RewardViewPopup>();
        PopupObject<RewardViewPopup>? view = null;
        view = Popups.RewardView(
            [.. rewardDatas], RewardViewPopup.OpenType.Normal, RewardViewPopup.Location.Purchase, null, () => view!.GetPopup()!.RunAsFake = RunAsFake, null);
        yield return view.WaitForClose();
        rewardDatas.Clear();
    }

    /// <summary>For test scenes: shows a made-up reply as if it had been bought.</summary>
    public IEnumerator RewardFake(PurchaseResponse reply)
    {
        Begin("", null, showReward: true);
        ExtractRewardDatas(reply);
        return Reward();
    }
}
