/*
 * Runs authored events when a symbol's look changes. While enabled, the component listens to the
 * symbol. Each activation is compared by look type and index with the authored actions: remembered
 * ones that no longer match are cancelled, then matching ones fire and are remembered.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Does something when a symbol shows a certain look, and something else when it shows another one.</summary>
public sealed class SymbolVisualTrigger : Component
{
    [AuthoredRecord]
    public sealed class TriggerAction
    {
        public SymbolVisualType visualType;
        public int visualIndex;
        public BoundEvent OnTrigger = new();
        public BoundEvent OnCancel = new();

        public bool CheckCondition(SymbolVisualType visualType, int visualIndex) =>
            this.visualType == visualType && this.visualIndex == visualIndex;

        public void Trigger() => OnTrigger.Invoke();

        public void Cancel() => OnCancel.Invoke();
    }

    public Symbol symbol;
    public TriggerAction[] actions = [];

    readonly List<TriggerAction> triggeredActions = [];

    protected override void OnEnable() => symbol.onVisualActivationChange += OnVisualActivationChange;

    protected override void OnDisable() => symbol.onVisualActivationChange -= OnVisualActivationChange;

    void OnVisualActivationChange(Symbol symbol, SymbolVisualType visualType, bool activation)
    {
        // A look that merely goes off cancels nothing; its actions stay triggered until another
        // look comes on.
        if (!activation)
            return;
        int visualIndex = symbol.GetVisual().index;
        // Cancels come before triggers, so the old look is undone first. An action that still
        // matches isn't cancelled, but is triggered again below.
        foreach (TriggerAction action in triggeredActions)
            if (!action.CheckCondition(visualType, visualIndex))
                action.Cancel();
        triggeredActions.Clear();
        foreach (TriggerAction action in actions)
            if (action.CheckCondition(visualType, visualIndex))
            {
                action.Trigger();
                triggeredActions.Add(action);
            }
    }
}
