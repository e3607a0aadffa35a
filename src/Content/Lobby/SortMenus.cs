/*
 * Builds the sort menu of the lobby and the button that toggles it. Add lays a dark sheet over the
 * screen, then the panel with its entries, then a waiting cover over those, and stores the pieces
 * in the SlotSortingMenu that works them. The button is made beside the menu, not inside it, and
 * is handed to the list view, so the list must exist before this is called.
 */
namespace Pelmora.Content;

using Keltro.Lobby;
using Pelmora.Engine;

/// <summary>The menu that slides in from the left, with one entry for each order of the cards.</summary>
static class SortMenus
{
    const float Width = 300;
    const float Height = 480;
    const float EntryHeight = 62;

    /// <summary>
    /// The order here is the order from top to bottom in the panel.
    /// </summary>
    static readonly (string Sort, string Icon, string Words)[] entries =
    [
        (SlotSortingMenu.SlotSortingType_Default, "slot-machine", "ALL"),
        (SlotSortingMenu.SlotSortingType_Video, "clapper-board", "VIDEO"),
        (SlotSortingMenu.SlotSortingType_Classic, "cherries", "CLASSIC"),
        (SlotSortingMenu.SlotSortingType_Popular, "fire", "FAVORITES"),
        (SlotSortingMenu.SlotSortingType_Latest, "sparkles", "NEWEST"),
        (SlotSortingMenu.SlotSortingType_Recent, "alarm-clock", "RECENT"),
    ];

    /// <summary>With the button that opens it, which the list moves.</summary>
    public static SlotSortingMenu Add(Component parent, SlotListView list)
    {
        SlotSortingMenu menu = parent.Child<SlotSortingMenu>("sort menu").Filling();
        menu.graphicsRaycaster = menu.Add<HitTester>();
        // The panel is pinned at -24 and 300 wide, so a shift of 290 to the left puts its right
        // edge at -14, out of view.
        menu.menuWidgetMoveDistance = Width - 10;
        // The menu fills only the safe area, so the sheet reaches 200 beyond it on each side. A
        // press on it closes the menu.
        Image behind = menu.Picture(Art.White(), "behind").Filling(-200).Tinted(Color.Hex("03123c66"));
        behind.HitTarget = true;
        Button close = behind.Add<Button>().Click(menu.Close);
        close.transition = ControlTransition.None;
        menu.closeButton = behind.SceneObject;

        Image panel = menu.Picture(Art.Popup(), Width, Height).Named("panel").Pinned(Side.Left, -24, 12);
        // Catches presses between the entries, which would otherwise fall through to the sheet and
        // close the menu.
        panel.HitTarget = true;
        menu.menuWidget = panel.RectTransform;
        // Centres run from 174 down in steps of 70 to -176, which fits the panel's lower edge at
        // -240. A seventh entry would land at -246, so Height has to grow with the list.
        menu.items = [.. entries.Select((entry, i) => AddEntry(menu, panel, entry, Height / 2 - 66 - i * (EntryHeight + 8)))];
        menu.clickSound = menu.Sound(Sounds.Toggle);
        Image waiting = panel.Picture(Art.Panel(), Width - 24, Height - 26).Named("waiting").At(0, 3).Tinted(Color.Hex("ffffffc0"));
        // The cover lies over the entries and takes their presses for as long as it shows.
        waiting.HitTarget = true;
        waiting.Picture(Art.Icon("spiral-shell"), 96, 96).Turning(1.6f);
        menu.loadingPanel = waiting.SceneObject;

        list.sortButtonTransform = parent.RoundButton("list", Tone.Purple, SlotLists.ButtonSize).Named("sort button").Pinned(Side.Left, 12, SlotLists.ButtonsY).Click(menu.Toggle).RectTransform;
        return menu;
    }

    /// <summary>
    /// The sort key names the row, goes to the click handler and is kept in the returned item, so
    /// the three always agree. The selector is added before icon and words to lie beneath them.
    /// </summary>
    static SlotSortingMenu.MenuItem AddEntry(SlotSortingMenu menu, Component panel, (string Sort, string Icon, string Words) entry, float height)
    {
        RectTransform row = panel.Box(entry.Sort, Width - 52, EntryHeight).At(10, height);
        Image ground = row.Picture(Art.Well(), Width - 52, EntryHeight);
        ground.HitTarget = true;
        ground.Add<Button>().Click(menu.OnItemClickHandler, entry.Sort);
        Image selector = row.Picture(Art.Plate(Tone.Gold), Width - 46, EntryHeight + 4).Named("selector");
        row.Picture(Art.Icon(entry.Icon, 48), 48, 48).At(-Width / 2 + 62, 2);
        row.Label(entry.Words, 27).Left().At(-Width / 2 + 94, 1, 128, 36);
        Image mark = row.Picture(Art.Sign("check", 40), 34, 34).Named("mark").At(Width / 2 - 52, 1);
        return new SlotSortingMenu.MenuItem { sort = entry.Sort, selector = selector.RectTransform, onObject = mark.RectTransform };
    }
}
