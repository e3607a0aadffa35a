/*
 * Shows the multiplier sign that fits the spin: Idle goes back to the sign for 1, and the symbol's
 * switch to its Hit visual, which Init listens for, brings up the one in extra.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>The wild in the middle. Its win animation reveals the spin's multiplier.</summary>
public sealed class BaseWildSymbol1053 : Component
{
    public Symbol symbol;

    /// <summary>From the multiplier 1 upwards.</summary>
    public SceneObject[] multipleArr = [];

    ExtraManager1053? extraManager;

    public void Init(ExtraManager1053 manager)
    {
        extraManager = manager;
        symbol.onVisualActivationChange += (_, visual, isOn) =>
        {
            if (isOn && visual == SymbolVisualType.Hit)
                ChangeMultiple();
        };
    }

    public void Idle()
    {
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        multipleArr.ShowOnly(0);
    }

    public void ChangeMultiple()
    {
        // Multiplier 3 shows index 2; below 1, or before Init, the sign stays as it is.
        if (extraManager?.extra.wildMultiple is >= 1 and int multiple)
            multipleArr.ShowOnly(multiple - 1);
    }
}
