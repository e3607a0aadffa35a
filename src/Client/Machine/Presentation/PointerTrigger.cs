namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Lets authored content hear when its object is pressed, let go or left, where a button only tells of clicks.</summary>
public sealed class PointerTrigger : Component, IPointerDown, IPointerUp, IPointerExit
{
    public BoundEvent onDown = new();
    public BoundEvent onUp = new();
    public BoundEvent onExit = new();

    public void OnPointerDown(PointerEvent e) => onDown.Invoke();

    public void OnPointerUp(PointerEvent e) => onUp.Invoke();

    public void OnPointerExit(PointerEvent e) => onExit.Invoke();
}
