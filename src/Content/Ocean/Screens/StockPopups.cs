/*
 * Builds the inventory popup: a window at the foot of the screen with one scrolling row for the
 * fish of this sea and one for the player's own, plus a hidden detail page over it. Make lays out
 * the window and calls Row twice, then Card once for each card width; the cards serve as templates
 * that the popup keeps in inventoryItemRefs. The bundle also carries the how-to popup made by
 * InventoryHowto.
 */
namespace Pelmora.Content;

using Keltro.Lobby;
using Keltro.Popup;
using Pelmora.Engine;

/// <summary>The inventory: two rows at the foot of the screen, under the sea that they fill.</summary>
public static class StockPopups
{
    const float Width = 1220, RowHeight = 160;

    /// <summary>By the size of the fish.</summary>
    static readonly float[] cardWidths = [140, 160, 184];

    public static readonly ContentBundle Bundle = new("popup_inventory", bundle =>
    {
        bundle.Add(Make());
        bundle.Add(InventoryHowto.Make());
    });

    /// <summary>
    /// Returned unplaced, so that the caller can position it on its own card.
    /// </summary>
    internal static Image NewFlag(Component parent)
    {
        Image flag = parent.Picture(Art.Badge(), 62, 32).Breathing(0.08f, 1.2f);
        flag.Label("NEW", 18).At(0, 1);
        return flag;
    }

    static InventoryPopup Make()
    {
        InventoryPopup popup = Template.Ui<InventoryPopup>();
        RectTransform content = popup.Box("content", Width, 480).Pinned(Side.Bottom, 0, 10);
        Image window = content.Picture(Art.Popup(), Width, 480);
        window.Ribbon("MY FISH", 420);
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 12).Click(popup.Close);
        popup.seaInventory = Row(window, "THIS SEA", Tone.Teal, 90);
        popup.myInventory = Row(window, "YOUR FISH", Tone.Blue, -110);
        popup.capacityText = window.Label("88/88", 38).At(-495, 70, 150, 48);
        window.Button("STORE", Tone.Green, 156).At(-495, -138).Click(popup.OpenGrow);
        window.Small("Tap a fish to move it to the other row.", 19).Tinted(SeaParts.Aqua).At(80, -10, 600, 28);
        popup.capacityTooltip = window.Tooltip(340, 90).At(-420, 215);
        // One template per entry of cardWidths and in the same order, so the index stands for the
        // size of the fish.
        popup.inventoryItemRefs = [.. cardWidths.Select(width => Card(popup, width))];
        popup.spawnEffectRef = popup.Box("arrival").Hidden();
        popup.spawnEffectRef.Glow(SeaParts.Aqua, 220);
        popup.spawnEffectRef.Sparkles(120, 120, 50);

        FishDetailPage page = popup.fishDetailPage = FishPages.Add(popup, sells: false).Hidden();
        // The backdrop is added to a page that already has its pieces, so it must become the first
        // sibling or it would cover them.
        page.Backdrop(Scenery.Reef, 0.55f).Transform.SetAsFirstSibling();
        page.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, -16, -10).Click(page.Back);
        // The story's open button and the share button may be null by type; this popup relies on
        // FishPages.Add having made both when sells is false.
        page.storyView.openButton!.Click(popup.OnFishStoryButtonClick);
        page.shareButton!.Click(popup.OnFishShareButtonClick);
        popup.Opening(content);
        return popup;
    }

    /// <summary>
    /// The y is the middle of the well, and the title stands 34 above it in the left margin. The
    /// well is 16 wider and 10 higher than the scroll area, which leaves a rim around the cards.
    /// </summary>
    static Inventory Row(Image window, string name, Tone tone, float y)
    {
        const float RowWidth = 970;
        window.Title(name, 28).At(-495, y + 34);
        Inventory row = window.Picture(Art.Well(tone), RowWidth + 16, RowHeight + 10).Named(name).At(80, y).Add<Inventory>();
        row.scrollRect = row.Child<TouchCatcher>("scroll").Sized(RowWidth, RowHeight).Add<ScrollView>();
        row.scrollRect.Add<ClipRect>();
        row.scrollRect.vertical = false;
        HorizontalLayout cards = row.scrollRect.Row(0).Pinned(Side.Left);
        // The layout takes over the cards' widths, which is why Card gives each a LayoutElement
        // with a preferred size.
        cards.controlWidth = true;
        row.contentRoot = row.scrollRect.content = cards.RectTransform;
        row.touchFishSound = row.Sound(Sounds.Pop);
        return row;
    }

    static InventoryItem Card(Component parent, float width)
    {
        InventoryItem card = parent.Item<InventoryItem>("card", width, RowHeight - 10);
        card.initialPreferredWidth = width;
        card.layoutElement = card.Add<LayoutElement>();
        card.layoutElement.preferredSize = card.RectTransform.Size;
        Image ground = card.Picture(SeaParts.Pane(Tone.Blue), width - 8, RowHeight - 14);
        // The ground catches the taps for the card.
        ground.HitTarget = true;
        InventoryIconContainer icon = card.manageIconContainer = ground.Add<InventoryIconContainer>();
        icon.iconImage = ground.Picture(SeaParts.Fish(1), width - 22, 104).At(0, 6);
        icon.iconImage.PreserveAspect = true;
        icon.countText = ground.Label("x88", 26).At(width / 2 - 40, -50);
        // Two alternatives share the lower left corner, chosen by name. Offsets count from the
        // card's middle, so they follow its width: on a card of 160 the flag sits at x -38 and the
        // search button at -50.
        icon.detailButtonToggle = ground.Choice([InventoryIconContainer.NewMark, InventoryIconContainer.DetailButton], (box, name) =>
        {
            if (name == InventoryIconContainer.NewMark)
                NewFlag(box).At(42 - width / 2, -50);
            else
                box.RoundButton("search", Tone.Teal, 42).At(30 - width / 2, -48).Click(icon.OnDetailClick);
        });
        return card;
    }
}
