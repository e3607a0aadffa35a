namespace SlotGame.Popup;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The root component of every popup: whoever wants a popup gone calls its <see cref="Close"/>.</summary>
[NeedsRectTransform]
public class PopupBehaviour : Component
{
    public PopupOrientationType orientation;

    /// <summary>Closes in place of the popup itself, such as an animation that ends in the final close.</summary>
    public Action? closeDelegate;

    RectTransform? cachedRect;

    public RectTransform CachedRect => cachedRect ??= RectTransform;

    public virtual void Close()
    {
        PopupSystem? system = PopupSystem.InstanceOrNull;
        system?.StartClosing(this);
        if (closeDelegate is not null)
            closeDelegate();
        else
            system?.Close(this);
    }

    /// <summary>For a popup that covers the screen and then uncovers it, so that nothing dark is behind it.</summary>
    public void Undim() => PopupSystem.InstanceOrNull?.Undim(this);

    /// <summary>For a popup that is closing while another one is sure to follow: it stays in sight until that one takes over.</summary>
    public void HandOver() => PopupSystem.InstanceOrNull?.HandOver(this);

    /// <summary>For a popup that covers the screen from now on: the one that has handed over to it can go.</summary>
    public void EndHandover() => PopupSystem.InstanceOrNull?.EndHandover();

    public void StretchToFit()
    {
        CachedRect.AnchorMin = Vector2.Zero;
        CachedRect.AnchorMax = Vector2.One;
        CachedRect.AnchoredPosition = Vector2.Zero;
        CachedRect.SizeDelta = Vector2.Zero;
    }
}
