/*
 * Plays one bonus as a routine: the sum appears, the VIP badge adds its share while the sum counts
 * up, and then both hide. On the way an animation calls HandleReward, which tells the caller where
 * the coins start. Play and Stop share the callback and the borrowed badge, and a run begins and
 * ends with Stop.
 */
namespace Keltro.UI;

using System.Collections;
using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Presents the coins of one step of a sea's story. Booking them is up to the caller.</summary>
[Plays(Calls = [nameof(HandleReward)])]
public class SeaStoryBonusEffect : Component
{
    const float VipAddingTime = 0.35f;

    public SceneObject rewardPosition;
    public Text bonusText;
    public SetNumberPlayer numberPlayer;
    public SoundPlayer appearSFX, openSFX;
    public RectTransform vipBonusBadgePosition;
    public AnimatorParser showAnimation, hideAnimation;

    Action<Vector2>? onReward;
    VipBonusBadge? vipBonusBadge;

    /// <param name="onReward">Is told from where the coins should fly.</param>
    public IEnumerator Play(long reward, long vipBonus, VipBenefitTableItemInfo tableItemInfo, Action<Vector2>? onReward)
    {
        // Clears what an interrupted run left behind. It must come before the callback is stored,
        // because Stop empties that field.
        Stop();
        this.onReward = onReward;
        SceneObject.SetActive(true);
        bonusText.Content = reward.ToComma();
        numberPlayer.startValue = reward;
        // A reward of 1000 with a bonus of 200 counts from 1000 to 1200.
        numberPlayer.endValue = reward + vipBonus;
        VipBonusBadge badge = vipBonusBadge = VipBonusBadgeSystem.Instance.Get(vipBonusBadgePosition);
        badge.Setup(bonusText.RectTransform, vipBonus, tableItemInfo);
        yield return showAnimation.WaitForDuration(0);
        // The count is handed over as a callback, so the badge decides when it starts.
        yield return badge.Show(VipAddingTime, numberPlayer.Play, null);
        badge.Hide();
        hideAnimation.SetTrigger();
        yield return hideAnimation.WaitForDuration(0);
        Stop();
    }

    public void Stop()
    {
        // An animation call that arrives after the end then finds no callback and does nothing.
        onReward = null;
        SceneObject.SetActive(false);
        BorrowedParts.Return(ref vipBonusBadge);
    }

    public void HandleReward() => onReward?.Invoke(rewardPosition.Transform.FlatPosition());

    public void PlayAppearSFX() => appearSFX.Play();

    public void PlayOpenSFX() => openSFX.Play();
}
