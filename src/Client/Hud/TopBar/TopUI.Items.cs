/*
 * Records which items are in use and carries that over to their scene objects. The properties and
 * the lobby styles all end in Use for a single item, which updates the set and then switches the
 * element that ElementOf finds. Order only moves siblings and leaves visibility alone. A style
 * picks its items, orders them and sets the entries of the settings menu last, because that step
 * reads the set.
 */
namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Which items the bar shows, and in which order.</summary>
partial class TopUI
{
    /// <summary>Only a machine has a pay table.</summary>
    const SettingMenuItemType LobbySettings = SettingMenuItemType.Help | SettingMenuItemType.System;

    static readonly TopUiItem[] defaultOrder =
        [TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.PearlAndTicket, TopUiItem.Level, TopUiItem.PiggyBankGroup];

    /// <summary>
    /// Holds what was last asked for through Use, not what is active in the scene; an item counts
    /// as unused until then, even if its object is showing.
    /// </summary>
    readonly HashSet<TopUiItem> used = [];
    LineLayout? layoutGroup;
    float originLayoutSpacing;
    Vector4 originPadding;

    /// <summary>Items that aren't used keep their place in the row, unseen.</summary>
    public bool IsKeepLayout { get; set; }

    public LineLayout LayoutGroup => layoutGroup ??= infoRoot.SceneObject.GetComponent<LineLayout>()!;

    public bool UseHomeButton { get => IsUsed(TopUiItem.Home); set => Use(TopUiItem.Home, value); }

    public bool UseCoin { get => IsUsed(TopUiItem.Coin); set => Use(TopUiItem.Coin, value); }

    public bool UseShopButton { get => IsUsed(TopUiItem.Shop); set => Use(TopUiItem.Shop, value); }

    public bool UseProfile { get => IsUsed(TopUiItem.Profile); set => Use(TopUiItem.Profile, value); }

    public bool UseLevel { get => IsUsed(TopUiItem.Level); set => Use(TopUiItem.Level, value); }

    public bool UsePiggyBankGroup { get => IsUsed(TopUiItem.PiggyBankGroup); set => Use(TopUiItem.PiggyBankGroup, value); }

    public bool UsePiggyBank { get => IsUsed(TopUiItem.PiggyBank); set => Use(TopUiItem.PiggyBank, value); }

    /// <summary>
    /// Also decides whether flying pearls and tickets go to their own icons or to the player's
    /// picture.
    /// </summary>
    public bool UseSecondaryCurrencies { get => IsUsed(TopUiItem.PearlAndTicket); set => Use(TopUiItem.PearlAndTicket, value); }

    public bool UseSettingButton { get => IsUsed(TopUiItem.Setting); set => Use(TopUiItem.Setting, value); }

    /// <summary>Shows these items and no others.</summary>
    public void Use(IReadOnlyList<TopUiItem> items)
    {
        // Clearing each item first also drops those from earlier calls. An item listed twice does
        // no harm, since the set holds it once.
        foreach (TopUiItem item in Enum.GetValues<TopUiItem>())
            Use(item, false);
        foreach (TopUiItem item in items)
            Use(item, true);
    }

    public void Use(TopUiItem item, bool value)
    {
        if (value)
            used.Add(item);
        else
            used.Remove(item);
        // These elements are taken to exist. For the others a null element is passed over, and
        // they are switched on or off outright, whatever IsKeepLayout says.
        if (item is TopUiItem.Coin or TopUiItem.Shop or TopUiItem.Profile or TopUiItem.Level or TopUiItem.PiggyBankGroup)
            ShowInRow(ElementOf(item)!.SceneObject, value);
        else
            ElementOf(item).OrNull()?.SceneObject.SetActive(value);
    }

    /// <summary>Moves the items to the end of the row in this order. Those that have no place in it are passed over.</summary>
    public void Order(IReadOnlyList<TopUiItem> items)
    {
        // Each item goes behind the one before it, so the listed ones end up last, in list order,
        // and the rest stay in front. Coin, Shop, Profile ordered by [Profile, Coin] becomes Shop,
        // Profile, Coin.
        foreach (TopUiItem item in items)
            if (item is not (TopUiItem.Home or TopUiItem.PiggyBank or TopUiItem.Setting))
                ElementOf(item).OrNull()?.SetAsLastSibling();
    }

    public void OrderAsDefault() => Order(defaultOrder);

    public void SlotLobbyStyle()
    {
        Use([TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.Level, TopUiItem.Setting, TopUiItem.PiggyBankGroup]);
        OrderAsDefault();
        // Has to follow Use: the settings button stays only if UseSettingButton is already true
        // and at least one entry of the menu is active.
        SetSettingMenuItemType(LobbySettings);
    }

    public void OceanLobbyStyle()
    {
        Use([TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.PearlAndTicket, TopUiItem.PiggyBankGroup, TopUiItem.Setting]);
        Order([TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.PearlAndTicket, TopUiItem.PiggyBankGroup]);
        SetSettingMenuItemType(LobbySettings);
    }

    bool IsUsed(TopUiItem item) => used.Contains(item);

    RectTransform? ElementOf(TopUiItem item) => item switch
    {
        TopUiItem.Home => homeButtonRoot,
        TopUiItem.Coin => coin,
        TopUiItem.Shop => shopButton,
        TopUiItem.Profile => profileTransform,
        TopUiItem.Level => levelGroupTransform,
        TopUiItem.PiggyBankGroup => piggyBankGroup,
        TopUiItem.PiggyBank => piggyBankTransform,
        TopUiItem.PearlAndTicket => secondaryCurrenciesGroup,
        TopUiItem.Setting => settingButton.RectTransform,
        _ => null,
    };

    /// <summary>
    /// IsKeepLayout is read at the moment of the call, so changing it shows no effect until the
    /// item is next used or unused.
    /// </summary>
    void ShowInRow(SceneObject element, bool value)
    {
        element.SetActive(value || IsKeepLayout);
        // An unseen item stays active at alpha 0, so that the row still reserves its space.
        // Without IsKeepLayout, a group left over from such a call goes back to 1, or the item
        // would stay invisible though active; no group is added for that.
        if (IsKeepLayout)
            element.GetOrAddComponent<CanvasGroup>().alpha = value ? 1 : 0;
        else if (element.GetComponent<CanvasGroup>() is { } group)
            group.alpha = 1;
    }

    /// <summary>
    /// Has to run before the first RestoreLayout, which would otherwise write zeros. Together they
    /// undo changes that users of the bar make through LayoutGroup.
    /// </summary>
    void RememberLayout() => (originLayoutSpacing, originPadding) = (LayoutGroup.spacing, LayoutGroup.padding);

    void RestoreLayout() => (LayoutGroup.spacing, LayoutGroup.padding) = (originLayoutSpacing, originPadding);
}
