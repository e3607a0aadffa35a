namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>The part of a card that is touched; its fish ducks under the finger.</summary>
public class FishStoreIconContainer : Component, IPointerDown, IPointerClick
{
    const float Pressed = 0.9f;

    public Image iconImage;

    Action? onButtonClick;

    public void SetIcon(Sprite? sprite) => iconImage.Sprite = sprite;

    public void SetAlpha(float alpha) => iconImage.Color = iconImage.Color.WithAlpha(alpha);

    public void WaitToClick(Action? onClick) => onButtonClick = onClick;

    public void OnPointerDown(PointerEvent e) => InventoryIconContainer.Bounce(iconImage.Transform, Pressed);

    public void OnPointerClick(PointerEvent e) => onButtonClick?.Invoke();
}
