/*
 * Lets one recycled list place appear as an ordinary step, a mission vault or a super vault. The
 * three Set methods go through Show, which stores the step, turns on the matching look and fits
 * the width, and then fill that look and wire its clicks. Clicks come together in DispatchClick,
 * which passes the stored step, the kind of click and the bonus flag to OnClick. The owner must
 * set OnTooltipVisibleChanged before filling a vault, because its value is handed over at that
 * moment.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>A place in the pass's list, which shows a step or one of the two vaults.</summary>
public class MissionPassItemContainer : Component
{
    public VisibleToggle itemVisibleToggle;
    public MissionPassNormalItem basicItem;
    public MissionPassVaultItem missionVaultItem;
    public MissionPassVaultItem superVaultItem;

    /// <summary>
    /// The names are also the names that itemVisibleToggle looks up, so renaming one here breaks
    /// the look it selects.
    /// </summary>
    public enum MissionPassItemType
    {
        SuperPassVaultItem = 0,
        MissionPassVaultItem = 1,
        MissionPassNormalItem = 2,
    }

    /// <summary>
    /// The numbers are sent to the server with a single claim, so they must not be renumbered.
    /// </summary>
    public enum ClickEventType
    {
        Free = 0,
        Bonus = 1,
        Chest = 2,
    }

    public Action<int, ClickEventType, bool>? OnClick { get; set; }
    public Action<bool>? OnTooltipVisibleChanged { get; set; }
    public int Step { get; private set; }
    public MissionPassNormalItem BasicItem => basicItem;
    public RectTransform CachedRectTransform => RectTransform;

    public void SetNormal(
        int step, int currentStep, MyMissionPass.ItemInfo bonusInfo, MyMissionPass.ItemInfo freeInfo, bool hasPurchasedPass,
        VipClassType vipClassType, bool isInReactive, MissionPassProductType latestPurchasedPass, bool isReachLevelPurchased)
    {
        Show(step, MissionPassItemType.MissionPassNormalItem, basicItem);
        // The purchase flag is captured here, so a pass bought later counts for clicks only after
        // the place is filled again.
        basicItem.OnClick = isBonus => DispatchClick(isBonus ? ClickEventType.Bonus : ClickEventType.Free, hasPurchasedPass);
        basicItem.Set(step, currentStep, bonusInfo, freeInfo, vipClassType, isInReactive, latestPurchasedPass, isReachLevelPurchased);
    }

    public void SetMissionVault(int step, int progressStep, MyMissionPass.ItemInfo bonusInfo, bool hasPurchasedPass)
    {
        Show(step, MissionPassItemType.MissionPassVaultItem, missionVaultItem);
        missionVaultItem.Set(step, progressStep, bonusInfo, hasPurchasedPass, MissionPassProductType.FreePass);
        missionVaultItem.Listen(() => DispatchClick(ClickEventType.Chest, hasPurchasedPass), OnTooltipVisibleChanged);
    }

    public void SetSuperVault(int step, int progressStep, MyMissionPass.ItemInfo bonusInfo, bool hasSuperPass, MissionPassProductType latestPurchasedPass)
    {
        Show(step, MissionPassItemType.SuperPassVaultItem, superVaultItem);
        superVaultItem.Set(step, progressStep, bonusInfo, hasSuperPass, latestPurchasedPass);
        superVaultItem.Listen(() => DispatchClick(ClickEventType.Chest, hasSuperPass), OnTooltipVisibleChanged);
    }

    public void DispatchClick(ClickEventType clickEventType, bool isBonusEnabled) => OnClick?.Invoke(Step, clickEventType, isBonusEnabled);

    public void CloseTooltip()
    {
        // Both vaults are told, whichever look is on, so the caller need not know what the place
        // shows.
        missionVaultItem.CloseTooltip();
        superVaultItem.CloseTooltip();
    }

    void Show(int step, MissionPassItemType type, MissionPassBaseItem item)
    {
        Step = step;
        itemVisibleToggle.TurnOnByNameInMultiple(type.ToString());
        // The looks can differ in width, so a reused place must take the width of the one it now
        // shows.
        RectTransform.SetWidth(item.CachedRectTransform.Size.X);
    }
}
