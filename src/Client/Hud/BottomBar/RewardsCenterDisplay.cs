/*
 * Feeds the total of the player's rewards center to the badge, and shows itself anew whenever that
 * total changes while it is enabled.
 */
namespace Keltro.UI;

using Keltro.User;

/// <summary>The way to chests and free coins, with how many are waiting.</summary>
public class RewardsCenterDisplay : BadgeFeatureDisplay
{
    MyRewardsCenter? rewardsCenter;

    protected override long Count => MyInfo.RewardsCenter.TotalCount;

    protected override void OnEnable()
    {
        rewardsCenter = MyInfo.RewardsCenter;
        rewardsCenter.onTotalCountChanged += OnTotalCountChanged;
    }

    protected override void OnDisable()
    {
        // Clears the animation state, so the next Show triggers the animator again even if the
        // count is the same.
        base.OnDisable();
        Unsubscribe();
    }

    protected override void OnDestroy() => Unsubscribe();

    void OnTotalCountChanged() => Show(false);

    void Unsubscribe()
    {
        if (rewardsCenter is not null)
            rewardsCenter.onTotalCountChanged -= OnTotalCountChanged;
        rewardsCenter = null;
    }
}
