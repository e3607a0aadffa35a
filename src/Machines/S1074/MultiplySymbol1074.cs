/*
 * Shows the multiplier badge while the symbol is in its Hit look and hides it at any other change
 * of look. SlotMachine1074 also calls ShowMultiplyView directly, for symbols that were in Hit
 * before the multiplier was known.
 */
namespace SlotGame.Machine.S1074;

using Pelmora.Engine;

/// <summary>Lets a symbol wear the spin's multiplier for as long as it wins.</summary>
public sealed class MultiplySymbol1074 : Component
{
    public MultiplyView1074 multiplyView;

    SlotMachine1074? slotMachine;

    public void ShowMultiplyView()
    {
        slotMachine ??= GetComponentInParent<SlotMachine1074>();
        HideMultiplyView();
        multiplyView.SceneObject.SetActive(true);
        // Without a machine above it, the symbol asks for 0, the value for no multiplier.
        multiplyView.Set(slotMachine?.GetCurrentMultiply() ?? 0);
    }

    public void HideMultiplyView() => multiplyView.SceneObject.SetActive(false);

    protected override void Awake()
    {
        GetComponent<Symbol>()!.onVisualActivationChange += OnVisualActivationChange;
        HideMultiplyView();
    }

    void OnVisualActivationChange(Symbol symbol, SymbolVisualType visualType, bool activation)
    {
        if (visualType == SymbolVisualType.Hit && activation)
            ShowMultiplyView();
        else
            HideMultiplyView();
    }
}
