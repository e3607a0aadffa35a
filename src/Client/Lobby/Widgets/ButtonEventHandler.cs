namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>Lets authored content answer a press as soon as the finger is down.</summary>
public class ButtonEventHandler : Component, IPointerDown
{
    public BoundEvent onDown = new();

    public void OnPointerDown(PointerEvent e) => onDown.Invoke();
}
