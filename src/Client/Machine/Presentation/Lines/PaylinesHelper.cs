namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Shows wins on every payline drawer of one machine item.</summary>
public class PaylinesHelper(IReadOnlyList<Paylines>? paylinesList)
{
    /// <summary>A single win is about to be shown.</summary>
    public BoundEvent<SpinResult.WinInfo> OnPaylineDrawEvent { get; } = new();

    /// <summary>All wins are about to be shown.</summary>
    public BoundEvent OnPaylineDrawAllEvent { get; } = new();

    /// <summary>Nothing is shown any more.</summary>
    public BoundEvent OnPaylineClearEvent { get; } = new();

    public void Clear()
    {
        OnPaylineClearEvent.Invoke();
        foreach (Paylines paylines in paylinesList ?? [])
            paylines.Clear();
    }

    /// <param name="wannaClear">Takes away first what is drawn.</param>
    public void Draw(SpinResult.WinInfo winInfo, SlotMachine.PaylineIgnoreType paylineIgnoreType, bool wannaClear)
    {
        if (paylinesList is null || IsIgnored(winInfo, paylineIgnoreType))
            return;
        OnPaylineDrawEvent.Invoke(winInfo);
        foreach (Paylines paylines in paylinesList)
            paylines.Draw(winInfo.paylineIndex, winInfo.paylineHitLength, winInfo.reversePayline, wannaClear);
    }

    /// <param name="machineIndex">Only the wins of this machine item; those of all without one.</param>
    public void DrawAll(SpinResult spinResult, SlotMachine.PaylineIgnoreType paylineIgnoreType, int? machineIndex = null)
    {
        if (paylinesList is null)
            return;
        OnPaylineDrawAllEvent.Invoke();
        foreach (Paylines paylines in paylinesList)
        {
            paylines.Clear();
            int count = machineIndex is null ? spinResult.GetWinInfoCountOfAllMachines() : spinResult.GetWinInfoCount(machineIndex.Value);
            for (int i = 0; i < count; i++)
            {
                SpinResult.WinInfo win = machineIndex is null ? spinResult.GetWinInfoFromAllMachines(i) : spinResult.GetWinInfo(machineIndex.Value, i)!;
                if (!IsIgnored(win, paylineIgnoreType))
                    paylines.Draw(win.paylineIndex, win.paylineHitLength, win.reversePayline, false);
            }
        }
    }

    static bool IsIgnored(SpinResult.WinInfo winInfo, SlotMachine.PaylineIgnoreType paylineIgnoreType) =>
        ((int)paylineIgnoreType & 1 << winInfo.feature) != 0;
}
