namespace Nibo.Interaction;

using global::System.Numerics;
using Pelmora.Engine;

/// <summary>The mouse's wheel in place of two fingers: they lie around the pointer and move apart with each step.</summary>
static class WheelPinch
{
    const float Span = 400;

    static readonly TouchInfo left = new(-1), right = new(-2);

    /// <summary>The two fingers, if the wheel turns in this frame and nobody touches the screen.</summary>
    public static (TouchInfo First, TouchInfo Second)? Read()
    {
        if (Input.Wheel == 0 || Input.Touches.Count > 0)
            return null;
        Vector2 step = new(MathF.Max(1 - Span, Input.Pinch) / 2, 0), reach = new Vector2(Span / 2, 0) + step;
        left.Update(Input.MousePosition - reach, -step);
        right.Update(Input.MousePosition + reach, step);
        return (left, right);
    }
}
