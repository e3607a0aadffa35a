namespace SlotGame.UI;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The button that sells a machine's feature for coins.</summary>
public class BuyFeatureUI : Component
{
    public void Initialize(SlotMachine.BuyFeatureOptions options)
    {
    }
}
