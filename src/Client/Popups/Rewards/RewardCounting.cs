namespace Keltro.Popup;

using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>How a reward in coins counts up, first by itself and then by its VIP bonus.</summary>
static class RewardCounting
{
    /// <summary>Seconds that a top bar gets to slide in before coins fly to it.</summary>
    public const float BarTime = 0.25f;

    const float CountingTime = 0.7f;
    const float AddingTime = 0.35f;

    public static void CountUp(this StyledText? text, long reward, float seconds = CountingTime)
    {
        text.SetNumber(0, true);
        text.SetNumber(reward, true, seconds, EasingFunction.Ease.Linear);
    }

    /// <summary>The result waits until the bonus is added; not at all without one.</summary>
    public static IWaitable AddTo(this VipBonusBadge badge, StyledText? text, long reward, long vipBonus, VipBenefitTableItemInfo tableItemInfo)
    {
        badge.Setup(text.OrNull()?.RectTransform, vipBonus, tableItemInfo);
        return badge.Show(AddingTime, () => text.SetNumber(reward + vipBonus, true, AddingTime, EasingFunction.Ease.Linear), null);
    }
}
