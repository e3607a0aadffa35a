namespace Keltro.UI;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.CustomYield;
using SlotGame.Sound;

/// <summary>
/// A badge beside a reward that adds the player's VIP bonus to it. Its animation says when, and the caller how long that
/// takes.
/// </summary>
[Plays(Calls = [nameof(AddVipBonus)])]
public class VipBonusBadge : Component
{
    /// <summary>A symbol for each VIP class, named after it.</summary>
    public VisibleToggle classVisibleToggle;
    public Text itemValueText;
    public Text classNameText;
    public AnimatorParser stayAnimation;

    /// <summary>Has to call <see cref="AddVipBonus"/>.</summary>
    public AnimatorParser showAnimation;
    public AnimatorParser hideAnimation;

    /// <summary>Seconds before the badge shows.</summary>
    public float showAnimDelay = 0.1f;

    /// <summary>Seconds after the adding before it counts as done.</summary>
    public float addingDoneDelay = 0.5f;
    public SoundPlayer showSound;
    public SoundPlayer addSound;

    readonly SimpleWaitForDone waitForVipBonusAdding = new();
    float addingDoneDuration;
    Action? onVipBonusAdding;
    Action? onVipBonusAddingDone;

    /// <summary>There is a bonus to show.</summary>
    public bool CanOpen { get; private set; }

    public float AddingDoneDelay => addingDoneDelay;

    /// <summary>What the bonus is added to.</summary>
    public RectTransform? targetTransform { get; private set; }

    public long vipBonus { get; private set; }

    public VipBenefitTableItemInfo tableItemInfo { get; private set; }

    public void Setup(RectTransform? targetTransform, long vipBonus, VipBenefitTableItemInfo tableItemInfo)
    {
        (this.targetTransform, this.vipBonus, this.tableItemInfo) = (targetTransform, vipBonus, tableItemInfo);
        CanOpen = tableItemInfo.bonusRate > 1;
        classVisibleToggle.TurnOnByNameInMultiple(MyInfo.VipClass.Type.ToString());
        itemValueText.Content = tableItemInfo.ToString();
        classNameText.Content = MyInfo.VipClass.Name;
        stayAnimation.SetTrigger();
    }

    /// <summary>Whoever waits for the result goes on when the bonus has been added, at once when there is none.</summary>
    /// <param name="addingDoneDuration">Seconds that the caller needs to add the bonus.</param>
    public SimpleWaitForDone Show(float addingDoneDuration, Action? onVipBonusAdding, Action? onVipBonusAddingDone)
    {
        (this.addingDoneDuration, this.onVipBonusAdding, this.onVipBonusAddingDone) = (addingDoneDuration, onVipBonusAdding, onVipBonusAddingDone);
        if (CanOpen)
        {
            waitForVipBonusAdding.Ready();
            StartRoutine(RunAnimationRoutine(showAnimation, showAnimDelay));
            showSound.Play();
        }
        else
            waitForVipBonusAdding.Done();
        return waitForVipBonusAdding;
    }

    /// <summary>The moment of the show animation at which the bonus goes over to the reward.</summary>
    public void AddVipBonus()
    {
        addSound.Play();
        onVipBonusAdding?.Invoke();
        CallLater(nameof(VipBonusAddingDone), addingDoneDuration + addingDoneDelay);
    }

    public void VipBonusAddingDone()
    {
        onVipBonusAddingDone?.Invoke();
        waitForVipBonusAdding.Done();
    }

    /// <summary>One without a bonus never came up.</summary>
    public void Hide()
    {
        if (CanOpen)
            StartRoutine(RunAnimationRoutine(hideAnimation, 0));
    }

    public IEnumerator RunAnimationRoutine(AnimatorParser animation, float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        animation.SetTrigger();
        yield return animation.WaitForDuration(0);
    }
}
