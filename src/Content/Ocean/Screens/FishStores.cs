/*
 * Assembles two popups and hands them over as content bundles: a store with lists of fish and a
 * page that sells them, and a navigator with arrows, a number and a page that doesn't sell. Make
 * builds the store's frame, Lists fills in the tabs and their inventories, and Card makes the card
 * templates. Tab words, toggles, tab looks and inventories are matched by position alone, so a
 * change to one order has to be made in all of them. Couple joins two looks of one thing into an
 * on and off pair.
 */
namespace Pelmora.Content;

using Keltro.Lobby;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The fish store, and the developers' way to leaf through its books.</summary>
public static class FishStores
{
    /// <summary>
    /// Lists derives its heights from this: two rows of cards and 30 spare make a list 502 high,
    /// and two cards with a gap of 10 make a pair 482 high.
    /// </summary>
    const float CardHeight = 236;

    /// <summary>By the size of the fish.</summary>
    static readonly float[] pictureScales = [1, 1.06f, 1.12f];

    /// <summary>
    /// Make is called inside the callback, so ContentBundle decides when the popup is built.
    /// </summary>
    public static readonly ContentBundle Store = new("popup_fishstore", bundle => bundle.Add(Make()));

    public static readonly ContentBundle Navigator = new("popup_fishnavigator", bundle =>
    {
        FishNaviagtorPopup popup = Template.Ui<FishNaviagtorPopup>("FishNavigatorPopup");
        popup.Backdrop(Scenery.Reef, 0.55f);
        popup.fishDetailPage = FishPages.Add(popup, sells: false);
        popup.leftButton = popup.RoundButton("back").At(-330, -290);
        popup.rightButton = popup.RoundButton("next").At(-100, -290);
        popup.idText = popup.Number("888").At(-215, -290);
        ToggleGroup group = popup.Row(150).At(-60, 310).Add<ToggleGroup>();
        // Only FISH starts ticked. The group is set on each tick so that the three exclude one
        // another.
        popup.toggles = [.. ((string[])["FISH", "SWIMMERS", "OTHERS"]).Select(words => group.Tick(words, words == "FISH").With(tick => tick.group = group))];
        popup.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, -16, -12).Click(popup.Close);
        bundle.Add(popup);
    });

    static FishStorePopup Make()
    {
        FishStorePopup popup = Template.Ui<FishStorePopup>();
        RectTransform all = popup.Box("all").Filling();
        all.Backdrop(Scenery.Reef, 0.55f);
        popup.bottomLine = all.Picture(Art.Glow(), 1500, 26).Pinned(Side.Bottom, 0, -8).Tinted(SeaParts.Aqua);
        popup.contentVisibleToggle = all.Box("content").Filling().Add<VisibleToggle>();
        // This toggle chooses among a list of targets, unlike the on and off pairs that Couple
        // makes.
        popup.contentVisibleToggle.type = VisibleToggleType.Multiple;
        popup.growInventoryRoot = Lists(popup, popup.contentVisibleToggle);
        popup.fishDetailPage = FishPages.Add(popup.contentVisibleToggle, sells: true).Hidden();
        // The lists come first and the detail page second. The page was hidden when it was made,
        // so the popup starts on the lists.
        popup.contentVisibleToggle.targets = [popup.growInventoryRoot.SceneObject, popup.fishDetailPage.SceneObject];
        // The page is already hidden here, so the search has to include inactive objects, which is
        // what true asks for; without it nothing would be found.
        popup.rotationIndicator = popup.fishDetailPage.GetComponentInChildren<RotationIndicator>(true)!;
        popup.seaStoryHudRoot = all.Box("story's place").Pinned(Side.Bottom, -215, 66);
        popup.seaStoryHudReference = StoryBars.Add(all).Hidden();
        popup.safePanel = LobbyScenes.SafeArea(all, "top");
        popup.growInfoButton = popup.safePanel.RoundButton("help", Tone.Blue, 64).Pinned(Side.TopLeft, 16, -10).Click(popup.OpenGrowInfoPopup);
        popup.closeButtonTransform = popup.safePanel.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, -16, -10).Click(popup.Close).RectTransform;
        // The fade works on the box that holds everything, so a piece added straight to the popup
        // would not fade with the rest.
        popup.FadesIn(all);
        return popup;
    }

    static FishStoreInventoryRoot Lists(FishStorePopup popup, Component parent)
    {
        FishStoreInventoryRoot root = parent.Box(FishStorePopup.ListsName).Filling().Add<FishStoreInventoryRoot>();
        string[] tabs = ["FISH", "UNIQUE SWIMMERS"];
        ToggleGroup group = root.Row(14, "tabs").At(0, 218).Add<ToggleGroup>();
        // The group is passed twice: once as the parent that lays the tabs out in a row, once as
        // the group that lets a single tab be on.
        popup.toggles = [.. tabs.Select(_ => group.TabToggle(group, 290))];
        popup.tabVisibleToggles = [.. popup.toggles.Zip(tabs, (toggle, words) => toggle.TabLook(words, 290))];
        // The callback builds one inventory per tab and appends it to root.inventories, so that
        // list follows the order of the tabs.
        root.inventoryVisibleToggle = root.Choice(tabs, (box, tab) =>
        {
            FishStoreInventory inventory = box.Add<FishStoreInventory>();
            inventory.listView = box.List<RecyclerListView>(1280, 2 * CardHeight + 30, 10, sideways: true).At(0, -82);
            // The swimmers are few, and stand in the middle.
            inventory.listView.margin = new BaseListView.Margin(0, 0, tab == tabs[0] ? 30 : 193, 30);
            root.inventories.Add(inventory);
        });
        // A column of two cards, one above the other: 2 * 236 + 10 = 482 high, the 10 being the
        // spacing set below.
        VerticalLayout pair = root.Item<VerticalLayout>("pair", 216, 2 * CardHeight + 10);
        pair.spacing = 10;
        pair.childAlign = TextAlign.UpperCenter;
        root.inventoryItemGroupRef = pair.RectTransform;
        // One template per scale, in the order of pictureScales, so the index of a template stands
        // for the size of the fish.
        root.inventoryItemRefs = [.. pictureScales.Select(scale => Card(root, scale))];
        return root;
    }

    /// <summary>
    /// Builds one card template. The scale enlarges only the picture of the fish; the card itself
    /// stays 216 by 236, so cards of different sizes still line up in the list.
    /// </summary>
    static FishStoreInventoryItem Card(Component parent, float scale)
    {
        // Lock, cost, owned and free views all sit at FootY on the same dark pill, so two of them
        // shown together would overlap.
        const float Width = 216, FootY = -88;
        FishStoreInventoryItem card = parent.Item<FishStoreInventoryItem>("card", Width, CardHeight);
        FishStoreInventoryItemForm form = card.formView = card.Add<FishStoreInventoryItemForm>();
        form.blueLockToggle = Ground(Tone.Blue);
        form.purpleLockToggle = Ground(Tone.Purple);
        // Two toggles are nested here: this one picks purple when on and blue when off, and the
        // one inside each ground picks the open or the locked look.
        form.bgToggle = Couple(card, form.purpleLockToggle, form.blueLockToggle);
        form.iconContainer = card.Child<TouchCatcher>("touch").Sized(Width, CardHeight).Add<FishStoreIconContainer>();
        form.iconContainer.iconImage = form.iconContainer.Box("swim").At(0, 10).Scaled(scale).Floating(4, 2 + scale).Picture(SeaParts.Fish(1));
        form.pointText = card.Value(SeaParts.Heart, 22, "+8,888").At(-42, 94).valueText;
        card.Picture(Art.Pill(), Width - 20, 42).At(0, FootY);

        card.lockView = card.Row(6, "lock").At(0, FootY).Add<FishStoreInventoryItemLock>();
        card.lockView.Picture(Art.Icon("locked", 64), 28, 28);
        card.lockView.levelText = card.lockView.Label("LV. 100", 24);
        FishStoreInventoryItemCost cost = card.costView = card.Row(2, "cost").At(0, FootY).Add<FishStoreInventoryItemCost>();
        cost.coinValue = cost.Value(Art.Coin(), 22);
        cost.ticketValue = cost.Value(Art.Ticket(), 22, "88");
        cost.pearlValue = cost.Value(Art.Pearl(), 22);
        card.ownedView = card.Label("IN THIS SEA", 22).Tinted(SeaParts.Aqua).At(0, FootY).SceneObject;
        card.freeView = card.Title("FREE!", 28).At(0, FootY).Breathing(0.08f, 1).SceneObject;
        card.countView = card.Picture(Art.Badge(Tone.Teal), 44, 36).At(76, -44).Add<ValueText>();
        card.countView.valueText = card.countView.Label("88", 20).At(0, 1);
        card.newFlag = StockPopups.NewFlag(card).At(70, 94).SceneObject;
        return card;

        // Makes a ground in one tone with two looks: on is the bright pane with a glow behind the
        // fish, off is a greyed pane of the deep tone.
        VisibleToggle Ground(Tone tone)
        {
            RectTransform ground = card.Box(tone.ToString());
            Image open = ground.Picture(SeaParts.Pane(tone), Width, CardHeight);
            open.Glow(SeaParts.Aqua.WithAlpha(0.45f), 210).At(0, 10);
            return Couple(ground, open, ground.Picture(SeaParts.Pane(Tone.Deep), Width, CardHeight).Tinted(Color.Hex("8090b8")));
        }
    }

    /// <summary>
    /// Stores the two targets without showing or hiding either; which one is seen is settled when
    /// the toggle is set.
    /// </summary>
    static VisibleToggle Couple(Component holder, Component on, Component off) => holder.Add<VisibleToggle>().With(toggle =>
    {
        toggle.onTarget = on.SceneObject;
        toggle.offTarget = off.SceneObject;
    });
}
