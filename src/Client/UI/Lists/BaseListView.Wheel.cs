namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>The mouse wheel pushes a list like a flick of the finger.</summary>
partial class BaseListView : IWheel
{
    /// <summary>In units a frame: what one step of the wheel adds, which glides about as far as a card is wide, and the most.</summary>
    const float WheelPush = 13, FastestWheelGlide = 80;

    public void OnWheel(PointerEvent e)
    {
        if (!enableDrag || IsDragging || movement != Movement.Default || !IsActiveAndEnabled)
            return;
        if (moveTotalTime > 0 || scrollOffset * e.Wheel < 0)
            Stop();
        scrollOffset = Math.Clamp(scrollOffset + e.Wheel * WheelPush, -FastestWheelGlide, FastestWheelGlide);
    }
}
