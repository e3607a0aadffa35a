/*
 * Shows a product's rewards as pooled icons and switches between a short and a long list. A tap
 * goes through SetState, which starts the routine that plays the animation and refills the board.
 * The long list falls back to the short one by itself after extendingDuration. Refill reads the
 * state to choose the capacity, so the state has to change before it runs.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>What comes with a product: the first few things, and after a tap all of them for a while.</summary>
public class ShopProductBenefitsBoard : Component
{
    public RectTransform rewardItemRoot;
    public int itemCapacityBasic = 3;
    public int itemCapacityExtended = 12;
    public float extendingDuration = 5;
    public AnimatorParser toExtendAnimation;
    public AnimatorParser toNormalAnimation;
    public SoundPlayer extendSound;

    readonly List<SimpleRewardItem> rewardItems = [];
    SceneObjectPool<SimpleRewardItem>? pool;
    List<RewardInfo>? rewardInfos;
    VipClassType vipClassType;
    ShopProductBenefitsBoardState state;

    public enum ShopProductBenefitsBoardState
    {
        Normal = 0,
        Extend = 1,
    }

    bool IsExtended => state == ShopProductBenefitsBoardState.Extend;

    public void UpdateContent(SceneObjectPool<SimpleRewardItem> pool, List<RewardInfo>? rewardInfos, VipClassType vipClassType)
    {
        this.pool = pool;
        this.rewardInfos = rewardInfos;
        this.vipClassType = vipClassType;
        // The state is left alone here, so an extended board stays extended with the new rewards.
        Refill();
    }

    public void ResizeClick() => SetState(IsExtended ? ShopProductBenefitsBoardState.Normal : ShopProductBenefitsBoardState.Extend);

    public void SetState(ShopProductBenefitsBoardState next)
    {
        if (next == state)
            return;
        state = next;
        // Ends the countdown or shrinking that is still under way; otherwise an old countdown
        // could close a board that was extended again.
        StopAllRoutines();
        StartRoutine(IsExtended ? Extend() : Shrink());
    }

    /// <summary>
    /// Leaves the icons as they are; the next UpdateContent brings them back to the basic capacity.
    /// </summary>
    public void ResetItemCapacity()
    {
        StopAllRoutines();
        state = ShopProductBenefitsBoardState.Normal;
    }

    protected override void OnDisable() => ResetItemCapacity();

    IEnumerator Extend()
    {
        toExtendAnimation.SetTrigger();
        extendSound.Play();
        Refill();
        yield return Wait.Seconds(extendingDuration);
        // SetState stops this routine too, which is at its end, and starts Shrink as a new one.
        SetState(ShopProductBenefitsBoardState.Normal);
    }

    IEnumerator Shrink()
    {
        toNormalAnimation.SetTrigger();
        // The extra icons stay until the wait is over and are only then taken away by Refill.
        yield return toNormalAnimation.WaitForDuration(0);
        Refill();
    }

    void Refill()
    {
        foreach (SimpleRewardItem item in rewardItems)
        {
            item.Reset();
            pool!.Return(item);
        }
        rewardItems.Clear();
        // With 5 rewards and the default capacities, 3 show normally and all 5 when extended. Null
        // rewards leave the board empty.
        foreach (RewardInfo reward in rewardInfos?.Take(IsExtended ? itemCapacityExtended : itemCapacityBasic) ?? [])
        {
            SimpleRewardItem item = pool!.Get();
            rewardItems.Add(item);
            item.UpdateContent(reward, SimpleRewardItemValueType.Simple, vipClassType);
            item.Transform.SetParent(rewardItemRoot, false);
            item.Transform.LocalScale = Vector3.One;
        }
    }
}
