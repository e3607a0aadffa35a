/*
 * Passes each call on to the event of the same moment, so that listeners can react without being
 * known here. It keeps no state and imposes no order on the calls.
 */
namespace SlotGame.Machine.S1042;

using Pelmora.Engine;

/// <summary>Hands on the moments of the golden piñata's fall.</summary>
[Plays(Calls = [nameof(SetMergeSymbol), nameof(SetSpinCountAdd)])]
public sealed class LinkMultiplePinata1042 : Component
{
    public BoundEvent onAppearMerge = new();
    public BoundEvent onSetMergeSymbol = new();
    public BoundEvent onSpinCountAdd = new();
    public BoundEvent onEnd = new();

    public void AppearMerge() => onAppearMerge.Invoke();

    public void SetMergeSymbol() => onSetMergeSymbol.Invoke();

    public void SetSpinCountAdd() => onSpinCountAdd.Invoke();

    public void OnEnd() => onEnd.Invoke();
}
