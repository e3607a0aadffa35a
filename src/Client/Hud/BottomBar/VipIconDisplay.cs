/*
 * Shows the player's VIP class in one of two ways: Show jumps to it with a trigger named like the
 * class, while ToVipClass plays the change through an integer parameter and waits for it. Both set
 * vipClassState, so whichever comes first takes the change.
 */
namespace Keltro.UI;

using System.Collections;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;

/// <summary>The player's VIP class, and the way to what it brings.</summary>
public class VipIconDisplay : BaseMetaFeatureDisplay
{
    public const string TRIGGER_TO_VIP_CLASS = "to_vip_class";

    [Plays(TRIGGER_TO_VIP_CLASS, "none", "bronze", "silver", "gold", "platinum", "diamond", "purple_diamond", "black_diamond")]
    public Animator animator;

    /// <summary>Seconds that the change to another class takes.</summary>
    public float toVipClassDuration = 1;

    readonly EnumState<VipClassType> vipClassState = new();

    public override void Show(bool isProgressive, Action? onComplete = null)
    {
        vipClassState.Set(MyInfo.VipClass.Type);
        // Clears the number that ToVipClass leaves behind, so the animator doesn't take it for
        // another celebration.
        animator.SetInt(TRIGGER_TO_VIP_CLASS, 0);
        if (vipClassState.IsStateChanged)
            animator.SetTrigger(vipClassState.CurrStateStr!);
    }

    /// <summary>Celebrates a new class.</summary>
    public IEnumerator ToVipClass()
    {
        vipClassState.Set(MyInfo.VipClass.Type);
        if (!vipClassState.IsStateChanged)
            yield break;
        animator.SetInt(TRIGGER_TO_VIP_CLASS, (int)vipClassState.CurrState);
        yield return Wait.Seconds(toVipClassDuration);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Forgets the class, so the next Show counts a real class as a change and triggers the
        // animator again.
        vipClassState.Set(VipClassType.none);
    }
}
