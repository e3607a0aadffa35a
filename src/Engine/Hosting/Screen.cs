namespace Pelmora.Engine;

using System.Numerics;

public enum ScreenOrientation
{
    LandscapeLeft,
    LandscapeRight,
    Portrait,
    PortraitUpsideDown,

    /// <summary>The screen turns with the device, within what is allowed.</summary>
    Automatic,
}

/// <summary>The drawing surface in pixels. Its size is never zero, not even while the window is minimised.</summary>
public static class Screen
{
    internal sealed class State
    {
        public int Width = 1280;
        public int Height = 720;
        public ScreenOrientation Orientation = ScreenOrientation.LandscapeLeft;
        public Rect? SafeArea;
        public Action<bool>? Turn;

        /// <summary>The size that a window was given by hand while it showed the other orientation. Both then make do with it.</summary>
        public Vector2? KeptSize;
    }

    static readonly State none = new();

    static State Own => World.Current?.Screen ?? none;

    public static int Width => Own.Width;

    public static int Height => Own.Height;

    public static Vector2 Size => new(Width, Height);

    public static float Aspect => Width / (float)Height;

    /// <summary>The part that no notch or rounded corner covers.</summary>
    public static Rect SafeArea => Own.SafeArea ?? new Rect(0, 0, Width, Height);

    /// <summary>Dots per inch, for how far a finger has moved.</summary>
    public static float Dpi => 96;

    public static bool IsPortrait => Height > Width;

    /// <summary>
    /// Setting another one turns the window upright or lays it flat; the new value is readable at once. A window that already had
    /// the wanted shape stays as it is, also on the way back.
    /// </summary>
    public static ScreenOrientation Orientation
    {
        get => Own.Orientation;
        set
        {
            State state = Own;
            bool wasUpright = IsUpright(state.Orientation), isUpright = IsUpright(value);
            state.Orientation = value;
            if (value == ScreenOrientation.Automatic || isUpright == wasUpright)
                return;
            bool hasShape = isUpright == IsPortrait;
            if (hasShape)
            {
                state.KeptSize = Size;
            }
            else if (state.KeptSize != Size)
            {
                // Turned back, it may well get that size again.
                state.KeptSize = null;
                state.Turn?.Invoke(isUpright);
            }
        }
    }

    static bool IsUpright(ScreenOrientation orientation) => orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;
}
