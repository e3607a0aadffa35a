namespace SlotGame.Popup;

/// <summary>Whether popups keep a fixed size in pixels instead of growing with the screen.</summary>
public sealed class PopupScaleMode
{
    public bool UseConstantPixelSize { get; private set; }

    public float ScaleFactor { get; private set; } = 1;

    public void SetConstantPixelSize(float scaleFactor)
    {
        UseConstantPixelSize = true;
        ScaleFactor = scaleFactor;
    }

    public void Clear() => UseConstantPixelSize = false;
}
