namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Shows wins on every payline drawer of one machine item.</summary>
public class PaylinesHelper(IReadOnlyList<Paylines> paylinesList)
{
    public BoundEvent<SpinResult.WinInfo> OnPaylineDrawEvent { get; } = new();

    public BoundEvent OnPaylineDrawAllEvent { get; } = new();

    public void Clear()
    {
        foreach (Paylines paylines in paylinesList)
            paylines.Clear();
    }

    public void Draw(SpinResult.WinInfo winInfo, SlotMachine.PaylineIgnoreType paylineIgnoreType, bool wannaClear)
    {
    }

    public void DrawAll(SpinResult spinResult, SlotMachine.PaylineIgnoreType paylineIgnoreType)
    {
    }
}
