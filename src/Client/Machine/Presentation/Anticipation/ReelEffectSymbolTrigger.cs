namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells when a landing reel brings a symbol that counts towards a feature, or ends the hope for it.</summary>
public class ReelEffectSymbolTrigger : Component
{
    public BoundEvent<ReelEffect.TriggeredInfo[]> onSymbolCanceled = new();
    public BoundEvent<ReelEffect.TriggeredInfo> onSymbolAppeared = new();
}
