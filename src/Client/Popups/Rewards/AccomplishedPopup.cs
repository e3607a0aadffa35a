/*
 * Shows a coin reward with its VIP bonus and lets the player collect it. Open stores the amounts
 * and queues the Open state; the button or the back key leads to Collect, which queues Collect and
 * Release. The routines bear the names of these states. The top bar and the badge are borrowed in
 * OnEnable and given back in Close, so the routines rely on the popup having been enabled.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;

public enum AccomplishedPopupState
{
    None = 0,
    Open = 1,
    Collect = 2,
    Release = 3,
}

/// <summary>The coins for the last step of a sea's story.</summary>
public class AccomplishedPopup : PopupBackable
{
    public StyledText? bonusText;
    public Button? collectButton;
    public RectTransform? bonusTransform;
    public AnimatorParser openAnimation;
    public AnimatorParser closeAnimation;
    public AnimatorParser showCollectButtonAnimation;
    public RectTransform vipBonusBadgePosition;
    public float bonusCountingTime = 1.4f;

    readonly StateQueue<AccomplishedPopupState> stateQueue;
    long reward;
    long vipBonus;
    VipBenefitTableItemInfo tableItemInfo;
    TopUI? topUI;
    VipBonusBadge? vipBonusBadge;

    public AccomplishedPopup() => stateQueue = new(this);

    public void Open(long reward, long vipBonus, VipBenefitTableItemInfo tableItemInfo)
    {
        // The amounts are stored before the state is set, because OpenRoutine reads them.
        this.reward = reward;
        this.vipBonus = vipBonus;
        this.tableItemInfo = tableItemInfo;
        stateQueue.Set(AccomplishedPopupState.Open);
    }

    public void Collect()
    {
        // A second press, or a back key after a press, finds the states still queued and adds
        // nothing, so the coins aren't thrown twice.
        if (stateQueue.Contains(AccomplishedPopupState.Collect) || stateQueue.Contains(AccomplishedPopupState.Release))
            return;
        stateQueue.Add(AccomplishedPopupState.Collect);
        stateQueue.Add(AccomplishedPopupState.Release);
    }

    /// <summary>
    /// Back follows the button: it is refused until OpenRoutine has made the button interactable,
    /// and again once CollectRoutine has locked it.
    /// </summary>
    public override bool CanBack() => collectButton.Exists() && collectButton.Interactable && base.CanBack();

    public override void GoBack() => Collect();

    public override void Close()
    {
        BorrowedParts.Return(ref topUI);
        BorrowedParts.Return(ref vipBonusBadge);
        base.Close();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // What is still held from before is kept, so enabling again doesn't borrow a second one.
        topUI ??= TopUISetup.CoinBonusStyle(Transform);
        vipBonusBadge ??= VipBonusBadgeSystem.Instance.Get(vipBonusBadgePosition);
        collectButton.OrNull()?.Interactable = false;
    }

    IEnumerator OpenRoutine()
    {
        bonusText.CountUp(reward);
        yield return openAnimation.WaitForDuration(0);
        // The bonus is added to the text before the button appears, so the player collects from
        // the full sum.
        yield return vipBonusBadge!.AddTo(bonusText, reward, vipBonus, tableItemInfo);
        if (!collectButton.Exists())
            yield break;
        collectButton.SceneObject.SetActive(true);
        collectButton.Interactable = true;
        showCollectButtonAnimation.SetTrigger();
    }

    IEnumerator CollectRoutine()
    {
        collectButton.OrNull()?.Interactable = false;
        collectButton.OrNull()?.SceneObject.SetActive(false);
        topUI!.Show(true);
        // The coins wait until the top bar has had its time to come in, as they fly to it.
        yield return Wait.Seconds(RewardCounting.BarTime);
        bonusText.SetNumber(0, true, bonusCountingTime, EasingFunction.Ease.Linear);
        // Both parts fly together: a reward of 1000 with a bonus of 200 throws 1200, while the
        // text counts down to 0.
        RewardThrow.Coins(topUI, reward + vipBonus).InvokeEffect(bonusTransform.OrNull()?.FlatPosition() ?? Vector2.Zero);
        yield return Wait.Seconds(bonusCountingTime);
    }

    IEnumerator ReleaseRoutine()
    {
        vipBonusBadge!.Hide();
        closeAnimation.SetTrigger();
        yield return closeAnimation.WaitForDuration(0);
        // The closing animation is waited for first, since Close gives the borrowed parts back.
        Close();
    }
}
