/*
 * Follows the visual changes of the symbol above it and shows or hides the machine's shared dot
 * effect under its own transform as the hit visual starts or ends, while other visuals leave the
 * effect as it is.
 */
namespace SlotGame.Machine.S1015;

using Pelmora.Engine;

/// <summary>Shows the dot effect on its symbol for as long as that wins.</summary>
public sealed class DotEffectSpawner : Component
{
    DotEffect? dotEffect;

    protected override void Awake()
    {
        dotEffect = GetComponentInParent<SlotMachine1015>()?.dotEffect;
        if (GetComponentInParent<Symbol>() is { } symbol)
            symbol.onVisualActivationChange += OnVisualActivationChange;
    }

    void OnVisualActivationChange(Symbol symbol, SymbolVisualType visualType, bool activation)
    {
        if (visualType != SymbolVisualType.Hit)
            return;
        if (activation)
            dotEffect?.Show(Transform);
        else
            dotEffect?.Hide(Transform);
    }
}
