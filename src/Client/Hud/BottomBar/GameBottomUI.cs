/*
 * Slides the bottom bar in and out, passes show, hide and reset on to its feature displays, and
 * opens what its buttons lead to. ResetFeatureDisplays has to run before the others, since it
 * collects the displays that they walk through. A popup that borrows the bar calls Setup with its
 * rewards, which shows only the matching places and turns the buttons off through Interactable.
 */
namespace Keltro.UI;

using System.Numerics;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;

/// <summary>
/// The bar along the lower edge with the ways to everything beside the machines. Over popups a borrowed one shows only
/// where the rewards fly to, and doesn't take presses.
/// </summary>
public class GameBottomUI : Component
{
    /// <summary>Where the bar hides.</summary>
    public const float BOTTOMUI_MOVE_DISTANCE = -220;

    const float MoveDuration = 0.3f;
    /// <summary>
    /// These two numbers tell the log which button was pressed; InboxTab instead picks the page of
    /// the profile popup.
    /// </summary>
    const int AqualiumButton = 3;
    const int InboxButton = 4;
    const int InboxTab = 2;

    /// <summary>What <see cref="CloseAll"/> switches off beside the displays.</summary>
    public List<SceneObject?> closingTargets = [];
    public RewardsCenterDisplay rewardsCenter;
    public MissionIconManager missionIconManager;
    public AqualiumDisplay aqualium;
    public SceneObject inboxObject;
    public VipIconDisplay vipIcon;
    public PiggyBankDisplay piggyBank;

    /// <summary>
    /// Empty until ResetFeatureDisplays fills it, so before that showing, hiding and closing reach
    /// no display.
    /// </summary>
    BaseMetaFeatureDisplay[] featureDisplays = [];
    IReadOnlyList<RewardInfo> rewardInfos = [];

    public RectTransform CachedTransform => RectTransform;

    public MissionIconManager MissionIconManager => missionIconManager;

    public RewardsCenterDisplay RewardsCenter => rewardsCenter;

    public AqualiumDisplay Aqualium => aqualium;

    public VipIconDisplay VipIcon => vipIcon;

    /// <summary>Whether the buttons do anything.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Any of the places that rewards fly to is there.</summary>
    public bool IsActive =>
        missionIconManager.SceneObject.ActiveSelf || rewardsCenter.SceneObject.ActiveSelf || aqualium.SceneObject.ActiveSelf;

    public void ResetFeatureDisplays()
    {
        missionIconManager.Setup();
        missionIconManager.GetIcon(MissionIconType.MissionPass).Switch(false);
        // Includes switched-off objects, since CloseAll switches the displays off and a later
        // Reset has to find them again.
        featureDisplays = [.. GetComponentsInChildren<BaseMetaFeatureDisplay>(true)];
        foreach (BaseMetaFeatureDisplay display in featureDisplays)
            display.Reset();
    }

    public void CloseAll()
    {
        foreach (SceneObject? target in closingTargets)
            target.OrNull()?.SetActive(false);
        foreach (BaseMetaFeatureDisplay display in featureDisplays)
            display.SceneObject.SetActive(false);
        inboxObject.SetActive(false);
    }

    /// <summary>Makes a borrowed bar as new, hidden and empty.</summary>
    public void Reset()
    {
        // Comes before CloseAll, which can only switch off the displays collected here.
        ResetFeatureDisplays();
        CloseAll();
        RectTransform.AnchoredPosition = new Vector2(0, BOTTOMUI_MOVE_DISTANCE);
    }

    /// <summary>Gets the places ready that these rewards will fly to.</summary>
    public void Setup(IReadOnlyList<RewardInfo> rewardInfos)
    {
        // Stored first, because RewardContains searches this list for the arguments below.
        this.rewardInfos = rewardInfos;
        Setup(
            RewardContains(RewardType.s_pickaxe) || RewardContains(RewardType.g_pickaxe),
            RewardContains(RewardType.obsidian),
            RewardContains(RewardType.golden),
            RewardContains(RewardType.fish));
    }

    public void Setup(bool clamHarvestVisible, bool obsidianChestVisible, bool goldenChestVisible, bool gotoSeaVisible)
    {
        // Nothing in this class sets it back to true, so whoever wants presses again has to do so.
        Interactable = false;
        missionIconManager.SceneObject.SetActive(clamHarvestVisible);
        if (clamHarvestVisible)
        {
            BaseMissionIcon icon = missionIconManager.GetIcon(MissionIconType.ClamHarvest);
            icon.Switch(true);
            // The icon doesn't ask Interactable, so its presses are stopped at its own canvas
            // group.
            icon.CanvasGroup.interactable = false;
        }
        // One display stands for both kinds of chest: golden alone is enough to show it, and it
        // goes only when neither is among the rewards.
        rewardsCenter.SceneObject.SetActive(obsidianChestVisible || goldenChestVisible);
        aqualium.SceneObject.SetActive(gotoSeaVisible);
    }

    /// <summary>
    /// False for an empty list, so a setup without rewards hides all three places.
    /// </summary>
    public bool RewardContains(RewardType rewardType) => rewardInfos.Any(info => info.type == rewardType);

    public void Show()
    {
        RectTransform.TweenAnchoredY(0, MoveDuration).SetEase(Ease.OutSine);
        // Runs at once, not after the slide, so the displays are up to date while the bar is still
        // coming in.
        ShowFeatureDisplays();
    }

    public void ShowFeatureDisplays()
    {
        // Displays that are switched off, themselves or by a parent, are skipped and keep their
        // state.
        foreach (BaseMetaFeatureDisplay display in featureDisplays)
            if (display.SceneObject.ActiveInHierarchy)
                display.Show(false);
    }

    /// <summary>
    /// The displays are reset only once the bar has arrived below, 0.3 seconds later, so the change
    /// isn't seen during the slide.
    /// </summary>
    public void Hide() => RectTransform.TweenAnchoredY(BOTTOMUI_MOVE_DISTANCE, MoveDuration).SetEase(Ease.OutSine).OnComplete(HideFeatureDisplays);

    public void HideFeatureDisplays()
    {
        foreach (BaseMetaFeatureDisplay display in featureDisplays)
            display.Hide();
    }

    public void OpenRewardsCenter()
    {
        if (Interactable)
            Popups.RewardsCenter().Async().Cache();
    }

    public void OpenAqualium()
    {
        if (!Interactable)
            return;
        // Logged before the scene starts to change.
        KeltroGameLog.Quenlo.ButtonLobbyMenu(AqualiumButton);
        SceneSystem.LoadCurrentOcean();
    }

    public void OpenInbox()
    {
        if (!Interactable)
            return;
        Popups.GameProfile(InboxTab).Async().Cache();
        KeltroGameLog.Quenlo.ButtonLobbyMenu(InboxButton);
    }

    public void OpenVipBenefit()
    {
        if (Interactable)
            Popups.VipBenefit().Async().Cache();
    }

    public void OpenPiggyBank()
    {
        if (Interactable)
            Popups.PiggyBank().Async().Cache();
    }
}

/// <summary>The bar's spacing for one width of the screen.</summary>
[AuthoredRecord]
public class GameBottomUiSpaceInfo
{
    public float referenceWidth;
    public float sideSpace;
    public float centerSpace;
}
