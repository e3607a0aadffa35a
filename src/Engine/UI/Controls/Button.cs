/*
 * Raises clicked for a click or a submit while pressing is allowed; only a submit flashes the
 * pressed look first.
 */
namespace Pelmora.Engine;

public sealed class Button : Control, IPointerClick, ISubmit
{
    public BoundEvent clicked = new();

    public void OnPointerClick(PointerEvent e) => Press(false);

    public void OnSubmit() => Press(true);

    void Press(bool flash)
    {
        if (!IsActiveAndEnabled || !IsInteractable)
            return;
        if (flash)
            Flash();
        clicked.Invoke();
    }
}
