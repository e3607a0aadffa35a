namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Whether a machine's ordinary symbols are lit, for all of them to follow. See <see cref="DimmedSymbol"/>.</summary>
[AuthoredRecord]
public class DimSwitch
{
    public Color onColor = Color.Hex("4a5078"), offColor = Color.White;
    public float onDuration = 0.2f, offDuration = 0.2f;
    public Curve onCurve = Curve.Linear(), offCurve = Curve.Linear();

    bool enable = true;

    public event Action<bool>? onActive;

    /// <summary>True while the symbols are lit.</summary>
    public bool Enable
    {
        get => enable;
        set
        {
            enable = value;
            onActive?.Invoke(value);
        }
    }

    /// <summary>The tint of the symbols for a value of <see cref="Enable"/>.</summary>
    public virtual Color ShadeFor(bool isEnabled) => isEnabled ? offColor : onColor;
}
