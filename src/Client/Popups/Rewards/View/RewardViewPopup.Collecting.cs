/*
 * Runs the reward view from opening the box to offering the next chest. OpenRoutine plays the box,
 * opens the items in turn and lets a VIP bonus count in; then it either collects by itself or
 * shows the collect button. Both ways lead through _Collect to CollectRoutine, which brings up the
 * bars, throws the rewards and hands the last reward to OfferAnother. The routines share items and
 * rewardDatas, and an open fish story holds collecting back.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.CustomYield;

/// <summary>From the closed box to the rewards in the bars.</summary>
partial class RewardViewPopup
{
    const float VipAddingDuration = 0.35f;
    const float BarsDuration = 0.3f;

    /// <summary>
    /// Set before the routine starts, so a second press can't throw the same rewards again.
    /// </summary>
    bool isCollecting;

    /// <summary>Too late to read a story.</summary>
    bool areItemsLeaving;

    public void Collect() => _Collect(0);

    public void _Collect(float delay)
    {
        if (isCollecting)
            return;
        isCollecting = true;
        StartRoutine(CollectRoutine(delay));
    }

    /// <summary>A chest without a fish names none, and then only its coins fly.</summary>
    static RewardType KindOf(RewardData data) => data is { Type: RewardType.fish, value: <= 0 } ? RewardType.none : data.Type;

    IEnumerator OpenRoutine()
    {
        yield return OpenBox();
        // Leaving here guarantees a last item for the code below.
        if (items.Count == 0)
        {
            Close();
            yield break;
        }
        for (int i = 0; i < items.Count; i++)
        {
            // The wait falls between items only: three items take two intervals.
            if (i > 0)
                yield return Wait.Seconds(openInterval);
            items[i].Open();
        }

        float collectDelay = autoCollectDelay;
        if (vipBonusBadge is { CanOpen: true } badge)
        {
            // The bonus counts up from numbers that the last item must have shown first.
            yield return items[^1].WaitForOpen();
            yield return badge.Show(VipAddingDuration, () => items.ForEach(item => item.ApplyVipBonus()), null);
            // Time spent on the badge comes off the delay: 2 seconds less 0.5 leaves 1.5, and a
            // badge that takes longer than the delay leaves 0.
            collectDelay = Math.Max(0, autoCollectDelay - badge.AddingDoneDelay);
        }
        // Here the collect button never appears in this routine; the rewards leave after the
        // delay.
        if (location == Location.RewardsCenter)
        {
            _Collect(collectDelay);
            yield break;
        }
        collectButton.SceneObject.SetActive(true);
        collectButton.Interactable = true;
        collectButtonShowAnimation.SetTrigger();
    }

    IEnumerator OpenBox()
    {
        // A type without a case, such as None, returns at once.
        switch (openType)
        {
            case OpenType.Normal:
                boxOpenSFX.Play();
                animator.SetTrigger(OpenTrigger);
                yield return null;
                break;
            case OpenType.MysteryBox:
                animator.SetTrigger(MysteryTrigger);
                yield return Wait.Seconds(mysteryDuration);
                break;
            case OpenType.GoldenChest:
                animator.SetTrigger(GoldTrigger);
                // The offset ends the wait early: a duration of 3 with an offset of 0.5 lets the
                // items open after 2.5 seconds. The obsidian chest works alike.
                yield return Wait.Seconds(goldDuration - reopenOffset);
                break;
            case OpenType.ObsidianChest:
                animator.SetTrigger(ObsidianTrigger);
                yield return Wait.Seconds(obsidianDuration - reopenOffset);
                break;
        }
    }

    IEnumerator CollectRoutine(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // Checked again after the bars have come in, because a story can be opened during that
        // wait. Only then are the items marked as leaving.
        yield return WaitForStory();
        animator.SetTrigger(CollectTrigger);
        labelPurchase.SetTrigger(CollectTrigger);
        collectButton.Interactable = false;
        ShowBars();
        yield return Wait.Seconds(BarsDuration);
        yield return WaitForStory();
        areItemsLeaving = true;
        // The bar that the rewards fly to comes up in its place.
        collectButton.SceneObject.SetActive(false);
        yield return ThrowItems();
        // The last reward data decides whether another chest is offered or the popup closes.
        OfferAnother(rewardDatas[^1]);
    }

    IWaitable WaitForStory() => Wait.While(() => isStoryOpened);

    void ShowBars()
    {
        // KindOf turns a fish without a number into none, so an empty chest doesn't call for the
        // fish bar. Extras of 1 or more add their own bars below.
        List<RewardType> kinds = [.. rewardDatas.Select(KindOf)];
        if (Array.Exists(rewardDatas, data => data.additionalVipPoint >= 1))
            kinds.Add(RewardType.vip_point);
        if (Array.Exists(rewardDatas, data => data.additionalCoin >= 1))
            kinds.Add(RewardType.coin);
        List<TopUiItem> topUiItems = RewardThrow.TopUiItemsFor(kinds);
        topUI!.Use(topUiItems);
        if (topUiItems.Count > 0)
            topUI.Show(true);

        // Both pickaxes share one flag, as either needs the same place in the bar.
        bottomUI!.Setup(
            kinds.Contains(RewardType.s_pickaxe) || kinds.Contains(RewardType.g_pickaxe),
            kinds.Contains(RewardType.obsidian), kinds.Contains(RewardType.golden), kinds.Contains(RewardType.fish));
        if (bottomUI.IsActive)
            bottomUI.Show();
    }

    IEnumerator ThrowItems()
    {
        // Takes the VIP class from before, in line with the badge on the items.
        RewardThrow rewardThrow = new(topUI!, bottomUI!, MyInfo.VipClass.TypeBefore, RunAsFake);
        List<WaitForComplete> flights = [];
        // The loop never yields, so the flights of all items start together; the wait comes after
        // it.
        foreach (RewardViewItem item in items)
        {
            RewardData data = item.Data!;
            InvokeCollect(MainFlight(rewardThrow, data), item.GetEffectStartPos());
            // The VIP bonus travels with the coins: 1000 and a bonus of 200 fly as 1200.
            if (data.additionalCoin > 0)
                InvokeCollect(RewardThrow.Coins(topUI!, data.additionalCoin + data.additionalVipCoin), item.GetAdditionalCoin_StartPos());
            if (data.additionalVipPoint > 0)
            {
                RewardFlight points = rewardThrow.FlightOf(RewardType.vip_point, data.additionalVipPoint)!;
                // The copy drops the first-arrival callback, so these extra points fly without
                // running it.
                InvokeCollect(points with { OnFirstArrived = null }, item.GetAdditionalVipPoint_StartPos());
            }
            item.Close();
        }
        if (vipBonusBadge is { CanOpen: true })
            vipBonusBadge.Hide();
        // Hiding the bars earlier would take the targets from flights still under way. With no
        // flights the wait ends at once.
        yield return Wait.While(() => flights.Exists(flight => flight.KeepWaiting));
        topUI!.Hide(true);
        bottomUI!.Hide();

        void InvokeCollect(RewardFlight? flight, Vector2 start)
        {
            // Kinds that have no flight come as null and are left out; their item still closes.
            if (flight is not null)
                flights.Add(flight.InvokeEffect(start));
        }
    }

    /// <summary>Keys count on from what they were at the throw, in case the server's word comes while they fly.</summary>
    static RewardFlight? MainFlight(RewardThrow rewardThrow, RewardData data)
    {
        // With 2 keys at the throw and 3 won, landing sets 5. Had the server's 5 arrived
        // meanwhile, adding at landing would show 8.
        long goldKeys = MyInfo.RewardsCenter.GoldChestKey;
        long epicKeys = MyInfo.RewardsCenter.EpicChestKey;
        return KindOf(data) switch
        {
            RewardType.golden => rewardThrow.ToChests(() => MyInfo.RewardsCenter.UpdateGoldChestKey(goldKeys + data.value)),
            RewardType.obsidian => rewardThrow.ToChests(() => MyInfo.RewardsCenter.UpdateEpicChestKey(epicKeys + data.value)),
            RewardType kind => rewardThrow.FlightOf(kind, data.value),
        };
    }
}
