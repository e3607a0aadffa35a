namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>Stands before the first card of the slot list and moves with it.</summary>
[NeedsRectTransform]
public class SlotCategoryItem : Component
{
    public RectTransform CachedTransform => RectTransform;
}
