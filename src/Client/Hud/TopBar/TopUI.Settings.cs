namespace Keltro.UI;

using System.Collections;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;

/// <summary>The settings button with its menu, and the hint at the pay table.</summary>
partial class TopUI
{
    const string ToSelectTrigger = "ToSelect";
    const string ToNormalTrigger = "ToNormal";
    const string CloseTrigger = "Close";

    public Button settingButton;
    [Plays(ToSelectTrigger, ToNormalTrigger)] public Animator? settingButtonAnimator;
    public SceneObject settingMenu;

    /// <summary>Catches touches beside the open menu.</summary>
    public SceneObject settingMenuBlockPanel;
    [Plays(CloseTrigger)] public Animator settingMenuAnimator;
    public List<SettingMenuItemInfo> settingMenuItemInfos = [];

    /// <summary>Seconds that the menu takes to close.</summary>
    public float settingMenuCloseDelay = 0.3f;
    public SceneObject paytableGuideTooltip;
    public AnimatorParser paytableGuideTooltipEndAnimation;

    /// <summary>Seconds that the hint stays.</summary>
    public float paytableGuideTooltipDuration = 6;

    /// <summary>The menu's entry for the pay table was chosen.</summary>
    public BoundEvent OnPayTable = new();

    Routine? closingMenu;

    [Flags]
    public enum SettingMenuItemType
    {
        Help = 1,
        System = 2,
        Paytable = 4,
    }

    public bool InteratableSettingButton { get => settingButton.Interactable; set => settingButton.Interactable = value; }

    public SceneObject PaytableGuideTooltip => paytableGuideTooltip;

    public AnimatorParser PaytableGuideTooltipEndAnimation => paytableGuideTooltipEndAnimation;

    public float PaytableGuideTooltipDuration => paytableGuideTooltipDuration;

    /// <summary>Shows these entries of the menu; each appears anew. The button goes when none is left to open.</summary>
    public void SetSettingMenuItemType(SettingMenuItemType mask)
    {
        foreach (SettingMenuItemInfo info in settingMenuItemInfos)
        {
            info.item.SetActive(false);
            info.item.SetActive((info.type & mask) != 0);
        }
        settingButton.SceneObject.SetActive(UseSettingButton && settingMenuItemInfos.Exists(info => info.item.ActiveSelf));
    }

    public void OpenSettingMenu()
    {
        closingMenu?.Stop();
        settingMenu.SetActive(false);
        settingMenu.SetActive(true);
        settingButtonAnimator.OrNull()?.SetTrigger(ToSelectTrigger);
        settingMenuBlockPanel.SetActive(true);
    }

    /// <summary>For the panel that is touched beside the menu.</summary>
    public void CloseSettingMenu() => CloseSettingMenu(true);

    public void CloseSettingMenu(bool animation)
    {
        if (settingMenuBlockPanel.ActiveSelf)
        {
            settingMenuBlockPanel.SetActive(false);
            settingButtonAnimator.OrNull()?.SetTrigger(ToNormalTrigger);
        }
        closingMenu?.Stop();
        if (animation)
            closingMenu = StartRoutine(CloseMenu());
        else
            settingMenu.SetActive(false);
    }

    public void OnPayTableClick()
    {
        if (!Interactable)
            return;
        OnPayTable.Invoke();
        CloseSettingMenu(false);
    }

    public void OnSystemClick() => OpenSettings(0);

    public void OnHelpClick() => OpenSettings(1);

    void OpenSettings(int tab)
    {
        if (!Interactable)
            return;
        Popups.GameSetting(tab).Async().Cache();
        CloseSettingMenu(false);
    }

    IEnumerator CloseMenu()
    {
        settingMenuAnimator.SetTrigger(CloseTrigger);
        yield return Wait.Seconds(settingMenuCloseDelay);
        settingMenu.SetActive(false);
    }

    /// <summary>One entry of the menu.</summary>
    [AuthoredRecord]
    public class SettingMenuItemInfo
    {
        public SettingMenuItemType type;
        public SceneObject item;
    }
}
