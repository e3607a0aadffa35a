/*
 * Draws the vault's gauge, lock and badges from the player's progress, and reports presses and
 * tooltip changes to whoever called Listen. Set derives the whole look from its arguments on each
 * call. The tooltip runs in steps: OpenTooltip marks it open, CloseTooltip only starts the
 * animation, and OnTooltipClose completes the closing.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The vault at the end of the pass.</summary>
public class MissionPassVaultItem : MissionPassBaseItem
{
    public MissionPassVaultType type;
    public Button button;
    public SceneObject rewardBadge;
    public SceneObject lockBadge;

    /// <summary>On once the reward has been taken.</summary>
    public VisibleToggle emptiedToggle;
    public float unlockAnimDelay = 0.5f;
    public AnimatorParser? lockAnimation;
    public AnimatorParser? unlockAnimation;
    public AnimatorParser openTooltipAnimation;
    public AnimatorParser closeTooltipAnimation;

    bool isOpened;
    Action? onClick;
    Action<bool>? onTooltipVisibleChanged;

    public enum MissionPassVaultType
    {
        MissionPass = 0,
        SuperPass = 1,
    }

    public void Set(int step, int progressStep, MyMissionPass.ItemInfo bonusInfo, bool isBonusEnabled, MissionPassProductType latestPurchasedPass)
    {
        // The super pass vault shows neither gauge background until its bonus is enabled; the
        // mission pass vault shows one of the two in any case.
        bool hasGauge = type == MissionPassVaultType.MissionPass || isBonusEnabled;
        bool isReached = step == progressStep;

        // The vault that only advertises the super pass holds nothing, but its padlock leads to the purchase like any other.
        button.Interactable = !isBonusEnabled || bonusInfo.status is MyMissionPass.Status.Reward or MyMissionPass.Status.Lock;
        gaugeLockBg.SetActive(hasGauge && !isReached);
        gaugeUnlockBg.SetActive(hasGauge && isReached);
        emptiedToggle.IsOn = bonusInfo.status == MyMissionPass.Status.Complete;
        lockBadge.SetActive(!isBonusEnabled);
        // The badge needs all three: the step is the current one, the bonus is enabled and the
        // reward is still to be taken.
        rewardBadge.SetActive(isReached && isBonusEnabled && bonusInfo.status == MyMissionPass.Status.Reward);
        if (!isBonusEnabled)
            lockAnimation.OrNull()?.SetTrigger();
        // The existence check here is what lets Unlock use the animation without one of its own.
        if (latestPurchasedPass == MissionPassProductType.SuperPass && unlockAnimation.Exists())
            CallLater(nameof(Unlock), unlockAnimDelay);
    }

    public void Listen(Action? onClick, Action<bool>? onTooltipVisibleChanged)
    {
        this.onClick = onClick;
        this.onTooltipVisibleChanged = onTooltipVisibleChanged;
    }

    public void OnClickHandler() => onClick?.Invoke();

    public void OpenTooltip()
    {
        openTooltipAnimation.SetTrigger();
        isOpened = true;
        onTooltipVisibleChanged?.Invoke(true);
    }

    public void CloseTooltip()
    {
        // isOpened stays true while the closing animation runs; listeners hear false only from
        // OnTooltipClose.
        if (isOpened)
            closeTooltipAnimation.SetTrigger();
    }

    public void OnTooltipClose()
    {
        isOpened = false;
        onTooltipVisibleChanged?.Invoke(false);
    }

    void Unlock() => unlockAnimation!.SetTrigger();
}
