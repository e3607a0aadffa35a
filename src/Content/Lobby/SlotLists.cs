namespace Pelmora.Content;

using System.Numerics;
using Keltro.Lobby;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The row of cards with what stands before, between and beside them.</summary>
static class SlotLists
{
    /// <summary>Above the middle of the screen, which leaves a row for buttons below the cards.</summary>
    public const float Height = 50;

    /// <summary>The middle of that row, and the size of its buttons.</summary>
    public const float ButtonsY = -206, ButtonSize = 76;

    const float Gap = 12;
    const float SignWidth = RollingBanners.Width;
    const float DividerWidth = 36;
    const float Margin = 16;

    public static SlotListView Add(Component parent)
    {
        SlotListView view = parent.Child<SlotListView>("slots");
        view.RectTransform.Stretch(0, 70 + 2 * Height, 0, 70);
        view.listView = view.Child<RecyclerListView>("list").Filling();
        (view.listView.space, view.listView.margin) = (Gap, new BaseListView.Margin(0, 0, SignWidth + Margin + Gap, Margin));
        view.slotItemContainerRef = AddItem(view);
        view.slotCategoryItemRef = AddSign(view);
        view.slotCategoryItemOffet = -Gap;
        return view;
    }

    /// <summary>Items mean their left end by their place, so that the sign before them needn't know how wide the first one is.</summary>
    static SlotItemContainer AddItem(Component view)
    {
        SlotItemContainer item = view.Child<SlotItemContainer>("item").Sized(SlotCards.Width, SlotCards.Height);
        item.RectTransform.Pivot = new Vector2(0, 0.5f);
        SlotCard card = SlotCards.Add(item).Named(nameof(SlotItemType.SlotCard));
        RectTransform divider = AddDivider(item);
        (item.slotCard, item.slotDivider) = (card.RectTransform, divider);
        item.visibleToggle = item.Add<VisibleToggle>();
        (item.visibleToggle.type, item.visibleToggle.targets) = (VisibleToggleType.Multiple, [card.SceneObject, divider.SceneObject]);
        return item.Hidden();
    }

    /// <summary>A string of pearls between the special machines and the others.</summary>
    static RectTransform AddDivider(Component item)
    {
        RectTransform divider = item.Box(nameof(SlotItemType.SlotDivider), DividerWidth, SlotCards.Height);
        const int Pearls = 13;
        for (int i = 0; i < Pearls; i++)
        {
            int fromMiddle = Math.Abs(i - Pearls / 2);
            divider.Picture(Art.Pearl(), 28 - fromMiddle, 28 - fromMiddle).At(0, (i - Pearls / 2) * 24);
        }
        divider.Picture(Art.Gem(Tone.Coral, 96), 54, 54).At(0, 0).Breathing(0.07f);
        return divider;
    }

    /// <summary>Carries the banner at the beginning of the row.</summary>
    static SlotCategoryItem AddSign(Component view)
    {
        SlotCategoryItem sign = view.Child<SlotCategoryItem>("sign").Sized(SignWidth, SlotCards.Height);
        sign.RectTransform.Pivot = new Vector2(1, 0.5f);
        RollingBanners.Add(sign);
        return sign.Hidden();
    }
}
