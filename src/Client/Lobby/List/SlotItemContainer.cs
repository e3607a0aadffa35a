namespace Keltro.Lobby;

using Pelmora.Engine;
using SlotGame;

/// <summary>What an item of the slot list can show; its objects are called like these.</summary>
public enum SlotItemType
{
    SlotCard = 0,
    SlotDivider = 1,
}

/// <summary>An item of the slot list: a card, or the divider between special slots and the others.</summary>
[NeedsRectTransform]
public class SlotItemContainer : Component
{
    public VisibleToggle visibleToggle;
    public RectTransform slotCard;
    public RectTransform slotDivider;

    SlotCard? card;

    public SlotCard SlotCard => card ??= slotCard.GetComponent<SlotCard>()!;

    /// <summary>The item becomes as wide as what it shows.</summary>
    public void ToggleItem(SlotItemType type)
    {
        visibleToggle.TurnOnByNameInMultiple(type.ToString());
        UpdateWidth((type == SlotItemType.SlotCard ? slotCard : slotDivider).Size.X);
    }

    public void UpdateWidth(float value) => RectTransform.SizeDelta = RectTransform.SizeDelta with { X = value };
}
